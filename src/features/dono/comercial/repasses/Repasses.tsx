/*
 * Shows the partners' payout requests as waiting, closed or all, and leads from a card to the
 * sheet that confirms the payment. The requests come from the parent in `carga`, and the three
 * lists are worked out from it at each render, so a request moves between them as soon as the data
 * changes. usePagamentos runs the payment, and this component hands it the calls, the wording and
 * the tests that suit payout requests.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import {
  listarSolicitacoesDono,
  marcarSolicitacaoPagaDono,
  type SolicitacaoDono,
} from '@/services/dono/parceiros';
import { Chips } from '@/ui/escolhas/Chips';
import { EstadoVazio } from '@/ui/pagina/EstadoVazio';
import { Pilha } from '@/ui/pagina/Pilha';

import { EstadoLista, mensagemDaLista } from '../../EstadoLista';
import { JanelaAba } from '../../JanelaAba';
import { TelaAbaLista } from '../../TelaAba';
import type { useCargaDono } from '../../useCargaDono';
import type { PropsVisao } from '../../visoes';
import { PagarFolha } from '../pagar/PagarFolha';
import { encerrado } from '../pagar/relato';
import { usePagamentos } from '../pagar/usePagamentos';
import { CartaoRepasse, estaAberto, estaPago } from './CartaoRepasse';

interface Props extends PropsVisao {
  /** Held by the tab, which tells how many wait. */
  carga: ReturnType<typeof useCargaDono<SolicitacaoDono[]>>;
}

/**
 * These are also the keys of `listas`, which the chosen filter indexes directly: a new one needs a
 * list there and a chip below.
 */
type Filtro = 'abertas' | 'encerradas' | 'todas';

const oQue = ({ valor, parceiro_nome }: SolicitacaoDono) =>
  `${formatarMoeda(numeroSeguro(valor))} para ${parceiro_nome || 'o parceiro'}`;

/**
 * Undefined stands for a request that can still be paid. A closed one yields what encerrado makes
 * of it, told whether it was paid, since cancelled and refused ones are closed too.
 */
const foraDaqui = (pedido: SolicitacaoDono) => (estaAberto(pedido) ? undefined : encerrado(estaPago(pedido)));

/** The partners' wishes to be paid. */
export function Repasses({ carga, cabeca, visoes }: Props) {
  const [filtro, setFiltro] = useState<Filtro>('abertas');
  // Empty before the first read, which isn't the same as having no requests. That is why the
  // chip's count and the empty state look at `carga.dados` and not at the length.
  const todas = carga.dados ?? [];
  const abertas = todas.filter(estaAberto);
  // Open and closed split the whole without overlap: of pendente, aprovado, pago and cancelado,
  // the first two are open, the other two closed, and "todas" holds all 4.
  const listas = { abertas, todas, encerradas: todas.filter((pedido) => !estaAberto(pedido)) };
  const pagamentos = usePagamentos({
    carga,
    listar: listarSolicitacoesDono,
    oQue,
    foraDaqui,
    estaPago,
    // Renames the form's fields to those of the service; the receipt file travels as an argument
    // apart from them.
    marcarPago: (token, id, { pagoEm: pago_em, observacao: observacao_admin, arquivo }) =>
      marcarSolicitacaoPagaDono(token, id, { pago_em, observacao_admin }, arquivo),
    // The fields that a request takes on once paid. The status has to be "pago" for estaPago to
    // hold and for estaAberto to let go of the request; date and remark match what marcarPago
    // sends.
    comoPago: ({ pagoEm: pago_em, observacao: observacao_admin }) => ({
      status: 'pago',
      pago_em,
      observacao_admin,
    }),
  });

  return (
    <>
      <TelaAbaLista
        {...cabeca}
        data={listas[filtro]}
        keyExtractor={({ id }) => String(id)}
        aoAtualizar={carga.atualizar}
        mensagem={mensagemDaLista(carga)}
        cabecalho={
          <View style={estilos.cabecalho}>
            {visoes}
            <Chips<Filtro>
              opcoes={[
                {
                  valor: 'abertas',
                  texto: 'Aguardando',
                  contagem: carga.dados ? String(abertas.length) : '—',
                },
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
          <CartaoRepasse pedido={item} pagando={pagamentos.ocupado(item.id)} aoPagar={pagamentos.abrir} />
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
      <JanelaAba de={pagamentos.folha}>
        {(pedido, janela) => (
          <PagarFolha {...janela} titulo="Confirmar repasse" aberto={pedido} pagamentos={pagamentos} />
        )}
      </JanelaAba>
    </>
  );
}

const estilos = StyleSheet.create({ cabecalho: { gap: 10, paddingTop: 8, paddingBottom: 12 } });
