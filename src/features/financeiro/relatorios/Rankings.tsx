/*
 * Prepares the rankings for three areas of the finance screens: expenses, products and reports.
 * Each component asks the model for its ranked lists, turns the rows into the name, amount and
 * detail that BlocoRanking expects, and adds fixed texts. Choice and order of rows belong to the
 * model, the cut to the number shown and the scale of the bars to BlocoRanking.
 */
import { useMemo } from 'react';

import { formatarData } from '@/lib/datas';
import { numeroSeguro } from '@/lib/valores';

import {
  obterPessoaFinanceiroItem,
  obterTituloFinanceiroItem,
  obterVencimentoFinanceiroItem,
} from '../modelo/item';
import { lerItem } from '../modelo/leitura';
import {
  rankingsDasSaidas,
  rankingsDosProdutos,
  rankingsDosRelatorios,
  type LinhaRanking,
} from '../modelo/rankings';
import type { FinancasDoPeriodo } from '../useFinancas';
import { BlocoRanking } from './BlocoRanking';

interface Props {
  financas: FinancasDoPeriodo;
}

/**
 * Fits rankings that already have a name, amount and count. A row with `qtd` 3 and the unit
 * 'venda(s)' gets the detail "3 venda(s)"; the amount passes through untouched.
 */
const com = (linhas: readonly LinhaRanking[], unidade: string) =>
  linhas.map(({ nome, valor, qtd }) => ({ nome, valor, detalhe: `${qtd} ${unidade}` }));

export function RankingsSaidas({ financas: { listas, hoje } }: Props) {
  // `hoje` is a dependency beside the lists, so the ranking is worked out again when the day
  // changes even if the data does not.
  const { despesasCategorias, proximasDespesas } = useMemo(
    () => rankingsDasSaidas(listas, hoje),
    [listas, hoje],
  );
  // The upcoming expenses are single items and not grouped rows, so they are mapped by hand. The
  // amount is what is still open on the item according to lerItem, not its full value. They come
  // in order of due date, which means that the full bar belongs to the largest open amount and may
  // stand in any row.
  return (
    <>
      <BlocoRanking
        icone="pie-chart-outline"
        tom="rosa"
        titulo="Despesas por categoria"
        apoio="Onde o dinheiro está saindo no período."
        linhas={com(despesasCategorias, 'lançamento(s)')}
        vazio="Nenhuma despesa por categoria no período."
      />
      <BlocoRanking
        icone="calendar-outline"
        tom="vermelho"
        titulo="Próximas despesas"
        apoio="Contas abertas ordenadas pelo vencimento."
        linhas={proximasDespesas.map((item) => ({
          nome: obterTituloFinanceiroItem(item),
          valor: lerItem(item, hoje).aberto,
          detalhe: `${formatarData(obterVencimentoFinanceiroItem(item), { vazio: 'Não informado' })} · ${obterPessoaFinanceiroItem(item)}`,
        }))}
        vazio="Nenhuma despesa aberta."
      />
    </>
  );
}

export function RankingsProdutos({ financas: { listas, relatorio, hoje } }: Props) {
  // The one ranking here that also needs the report, so the report is passed on and listed as a
  // dependency; leaving it out would keep old products on screen after a reload.
  const { produtosRanking, baixoEstoque } = useMemo(
    () => rankingsDosProdutos(listas, relatorio, hoje),
    [listas, relatorio, hoje],
  );
  // In the low stock block the amount, and so the bar, is the sale price; the stock and its
  // minimum appear just in the detail. A long bar therefore means an expensive product, not a
  // scarce one.
  return (
    <>
      <BlocoRanking
        icone="trophy-outline"
        tom="petroleo"
        titulo="Produtos mais vendidos"
        apoio="Quantidade e receita dos produtos no período."
        linhas={com(produtosRanking, 'venda(s)')}
        vazio="Nenhum produto vendido no período."
      />
      <BlocoRanking
        icone="alert-circle-outline"
        tom="ambar"
        titulo="Baixo estoque"
        apoio="Produtos que podem faltar para venda."
        linhas={baixoEstoque.map((produto) => ({
          nome: produto.nome || 'Produto',
          valor: numeroSeguro(produto.preco_venda),
          detalhe: `Estoque ${numeroSeguro(produto.estoque_atual)} · mínimo ${numeroSeguro(produto.estoque_minimo)}`,
        }))}
        vazio="Nenhum produto com baixo estoque."
      />
    </>
  );
}

export function RankingsRelatorios({ financas: { listas, hoje } }: Props) {
  // One memo gives all three lists, so they are always taken from the same `listas` and the same
  // day.
  const { topClientes, topServicos, formasPagamento } = useMemo(
    () => rankingsDosRelatorios(listas, hoje),
    [listas, hoje],
  );
  // The three blocks share one shape and differ in the unit of the count. Each scales its bars by
  // itself, so lengths can't be compared between blocks.
  return (
    <>
      <BlocoRanking
        icone="people-outline"
        tom="ciano"
        titulo="Top clientes por valor"
        apoio="Clientes que mais movimentaram no período."
        linhas={com(topClientes, 'compra(s)/atendimento(s)')}
        vazio="Nenhum cliente no período."
      />
      <BlocoRanking
        icone="cut-outline"
        tom="violeta"
        titulo="Serviços mais utilizados"
        apoio="Quantidade e valor por serviço."
        linhas={com(topServicos, 'atendimento(s)')}
        vazio="Nenhum serviço no período."
      />
      <BlocoRanking
        icone="wallet-outline"
        tom="petroleo"
        titulo="Formas de pagamento"
        apoio="Pix, dinheiro, cartão e outros meios usados no período."
        linhas={com(formasPagamento, 'recebimento(s)')}
        vazio="Nenhum pagamento no período."
      />
    </>
  );
}
