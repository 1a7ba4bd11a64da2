import type { Cliente } from '@/services/admin/clientes';
import type { PacoteCliente } from '@/services/admin/pacotes';
import { Janela } from '@/ui/Janela';
import { useAbertura } from '@/ui/useAbertura';

import type { DadosPacotes } from '../carregar';
import type { Quem } from '../consultas';
import { Guardada } from '../Guardada';
import type { TelaPacotes } from '../useTelaPacotes';
import { Catalogo } from './Catalogo';
import { Clientes } from './Clientes';
import { Compras } from './Compras';
import { EditorPacote } from './EditorPacote';
import { HistoricoCompras } from './HistoricoCompras';
import type { RascunhoPacote } from './rascunhoPacote';
import { ReceberPacote } from './ReceberPacote';
import { RenovarPacote } from './RenovarPacote';
import { useAcoesPacotes, type AcoesPacotes } from './useAcoesPacotes';
import { VenderPacote } from './VenderPacote';

/** What opens above the lists, each with the records that it is for. */
export type Aberto =
  | { tipo: 'pacote'; rascunho: RascunhoPacote }
  | { tipo: 'venda' | 'historico'; cliente: Cliente }
  | { tipo: 'renovacao'; cliente: Cliente; contrato: PacoteCliente }
  | { tipo: 'recebimento'; compra: PacoteCliente };

/** What every segment works with. */
export interface PropsSegmento {
  acesso: Quem;
  tela: TelaPacotes;
  dados: DadosPacotes;
  acoes: AcoesPacotes;
  abrir: (aberto: Aberto) => void;
  abrirVendaPacote: (cliente: Cliente) => void;
  abrirRenovacaoPacote: (cliente: Cliente, contrato: PacoteCliente) => void;
  abrirRecebimentoPacote: (compra: PacoteCliente) => void;
}

export function SecaoPacotes({ acesso, tela, dados }: Pick<PropsSegmento, 'acesso' | 'tela' | 'dados'>) {
  const acoes = useAcoesPacotes(tela);
  const aberto = useAbertura<Aberto>();
  const { segmentoPacotes: segmento } = tela;
  const { abrir } = aberto;
  const partes: PropsSegmento = {
    acesso,
    tela,
    dados,
    acoes,
    abrir,
    abrirVendaPacote: (cliente) => abrir({ tipo: 'venda', cliente }),
    abrirRenovacaoPacote: (cliente, contrato) => abrir({ tipo: 'renovacao', cliente, contrato }),
    abrirRecebimentoPacote: (compra) => abrir({ tipo: 'recebimento', compra }),
  };
  return (
    <>
      <Guardada aberta={segmento === 'catalogo'}>
        <Catalogo {...partes} />
      </Guardada>
      <Guardada aberta={segmento === 'clientes'}>
        <Clientes {...partes} />
      </Guardada>
      <Guardada aberta={segmento === 'compras'}>
        <Compras key={tela.pedidos.compras} {...partes} />
      </Guardada>
      <Janela de={aberto}>
        {(valor, janela) => {
          const comum = { janela, dados, acoes };
          switch (valor.tipo) {
            case 'pacote':
              return <EditorPacote {...comum} acesso={acesso} inicial={valor.rascunho} />;
            case 'venda':
              return <VenderPacote {...comum} cliente={valor.cliente} />;
            case 'renovacao':
              return <RenovarPacote {...comum} cliente={valor.cliente} contrato={valor.contrato} />;
            case 'recebimento':
              return <ReceberPacote {...comum} acesso={acesso} compra={valor.compra} />;
            case 'historico':
              return <HistoricoCompras janela={janela} acesso={acesso} cliente={valor.cliente} />;
          }
        }}
      </Janela>
    </>
  );
}
