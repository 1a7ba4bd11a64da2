import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { mensagemDaPagina } from '@/components/tela/mensagemDaPagina';
import { formatarMoeda } from '@/lib/dinheiro';
import { marcarSolicitacaoPagaDono, type SolicitacaoDono } from '@/services/dono/parceiros';
import { Chips } from '@/ui/Chips';
import { EstadoVazio } from '@/ui/EstadoVazio';
import { Pilha } from '@/ui/Pilha';
import { useAbertura } from '@/ui/useAbertura';

import { useDono } from '../../contexto';
import { EstadoLista } from '../../EstadoLista';
import { num } from '../../formatos';
import { JanelaAba } from '../../JanelaAba';
import { TelaAbaLista } from '../../TelaAba';
import { useAcoesToast } from '../../useAcoesToast';
import type { CargaDono } from '../../useCargaDono';
import type { PropsVisao } from '../../visoes';
import { PagarFolha, type Pagamento } from '../pagar/PagarFolha';
import { CartaoRepasse, estaAberto } from './CartaoRepasse';

interface Props extends PropsVisao {
  /** Held by the tab, which tells how many wait. */
  carga: CargaDono<SolicitacaoDono[]>;
}

type Filtro = 'abertas' | 'encerradas' | 'todas';

/** The partners' wishes to be paid. */
export function Repasses({ carga, cabeca, visoes }: Props) {
  const { token, recarregarResumo } = useDono();
  const [filtro, setFiltro] = useState<Filtro>('abertas');
  const todas = carga.dados ?? [];
  const abertas = todas.filter(estaAberto);
  const listas = { abertas, todas, encerradas: todas.filter((pedido) => !estaAberto(pedido)) };
  const pagamento = useAbertura<SolicitacaoDono>();
  const { executar, ocupado } = useAcoesToast(carga.recarregar);

  const pagar = ({ id }: SolicitacaoDono, dados: Pagamento, fechar: () => void) =>
    void executar(id, {
      chamar: () => {
        const campos = { pago_em: dados.pagoEm, observacao_admin: dados.observacao };
        return marcarSolicitacaoPagaDono(token, id, campos, dados.arquivo);
      },
      aoConcluir: () => {
        fechar();
        void recarregarResumo();
      },
      sucesso: 'Pagamento registrado.',
      falha: 'Erro ao registrar o pagamento.',
    });

  return (
    <>
      <TelaAbaLista
        {...cabeca}
        data={listas[filtro]}
        keyExtractor={({ id }) => String(id)}
        aoAtualizar={carga.atualizar}
        mensagem={mensagemDaPagina(carga)}
        cabecalho={
          <View style={estilos.cabecalho}>
            {visoes}
            <Chips<Filtro>
              opcoes={[
                { valor: 'abertas', texto: 'Aguardando', contagem: String(abertas.length) },
                { valor: 'encerradas', texto: 'Encerradas' },
                { valor: 'todas', texto: 'Todas' },
              ]}
              escolhido={filtro}
              aoEscolher={setFiltro}
            />
            <EstadoLista carga={carga} linhas={3} />
          </View>
        }
        renderItem={({ item }) => (
          <CartaoRepasse pedido={item} pagando={ocupado(item.id)} aoPagar={pagamento.abrir} />
        )}
        ListEmptyComponent={
          carga.dados ? (
            <Pilha>
              <EstadoVazio
                icone="wallet-outline"
                titulo="Nenhum repasse aqui"
                texto="Quando um parceiro pede o pagamento das comissões liberadas, o pedido aparece aqui."
              />
            </Pilha>
          ) : null
        }
      />
      <JanelaAba de={pagamento}>
        {(pedido, janela) => (
          <PagarFolha
            {...janela}
            titulo="Confirmar repasse"
            apoio={`${formatarMoeda(num(pedido.valor))} para ${pedido.parceiro_nome || 'o parceiro'}`}
            pixChave={pedido.pix_chave}
            pagando={ocupado(pedido.id)}
            aoConfirmar={(dados) => pagar(pedido, dados, janela.aoFechar)}
          />
        )}
      </JanelaAba>
    </>
  );
}

const estilos = StyleSheet.create({ cabecalho: { gap: 10, paddingTop: 8, paddingBottom: 12 } });
