/*
 * Joins the three segments of the packages section with the single window they share. Each segment
 * gets the same bundle of props; a tap in one calls abrir with a tagged value, which Janela hands
 * to the switch below to pick the dialog. The actions come from one hook call here, so segments
 * and dialogs work with the same acoes.
 */
import { Janela } from '@/ui/janelas/Janela';
import { useAbertura } from '@/ui/janelas/useAbertura';

import { Guardada } from '../Guardada';
import { Catalogo } from './Catalogo';
import { Clientes } from './Clientes';
import { Compras } from './Compras';
import { EditorPacote } from './EditorPacote';
import { HistoricoCompras } from './HistoricoCompras';
import { ReceberPacote } from './ReceberPacote';
import { RenovarPacote } from './RenovarPacote';
import type { Aberto, PropsSegmento } from './segmento';
import { useAcoesPacotes } from './useAcoesPacotes';
import { VenderPacote } from './VenderPacote';

export function SecaoPacotes({ acesso, tela, dados }: Pick<PropsSegmento, 'acesso' | 'tela' | 'dados'>) {
  const acoes = useAcoesPacotes(tela);
  // Holds one value for all the dialogs, so two of them can't be open from here at once.
  const aberto = useAbertura<Aberto>();
  const { segmentoPacotes: segmento } = tela;
  const { abrir } = aberto;
  // The three shortcuts add the tag themselves, so a segment only supplies the client, contract or
  // purchase. The kinds 'pacote' and 'historico' have no shortcut and go through abrir.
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
  // Compras is keyed by tela.pedidos.compras: when that value changes, React mounts it afresh and
  // its local state is dropped.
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
          // The tag narrows the type, so each case can read only its own fields, such as contrato
          // for 'renovacao'. A kind without a case here would draw nothing in the window.
          switch (valor.tipo) {
            case 'pacote':
              return (
                <EditorPacote
                  janela={janela}
                  dados={dados}
                  acoes={acoes}
                  acesso={acesso}
                  inicial={valor.rascunho}
                />
              );
            case 'venda':
              return <VenderPacote janela={janela} dados={dados} acoes={acoes} cliente={valor.cliente} />;
            case 'renovacao':
              return (
                <RenovarPacote
                  janela={janela}
                  dados={dados}
                  acoes={acoes}
                  cliente={valor.cliente}
                  contrato={valor.contrato}
                />
              );
            case 'recebimento':
              return (
                <ReceberPacote
                  janela={janela}
                  dados={dados}
                  acoes={acoes}
                  acesso={acesso}
                  compra={valor.compra}
                />
              );
            case 'historico':
              return <HistoricoCompras janela={janela} acesso={acesso} cliente={valor.cliente} />;
          }
        }}
      </Janela>
    </>
  );
}
