/*
 * Builds the short rankings of customers, services, payment methods, expenses and products out of
 * the lists from montarListas. Sales and bills are first rid of payments that belong to something
 * already counted, then turned into pairs of name and value that agrupar sums, sorts and cuts.
 * Payment methods skip that step, because there the money received counts and not the sale.
 */
import { comoLista, numeroSeguro } from '@/lib/valores';
import type { Produto } from '@/services/admin/produtos';
import type { RelatorioFinanceiro } from '@/services/admin/financeiro';

import {
  entrouNoCaixa,
  formaPagamentoEfetivaFinanceiroItem,
  obterPagamentosFinanceiroItem,
  rotuloFormaPagamentoFinanceiro,
} from './formas';
import {
  ehDaOperadora,
  obterCategoriaDespesaFinanceiraItem,
  obterPessoaFinanceiroItem,
  obterTituloFinanceiroItem,
  obterVencimentoFinanceiroItem,
  type ItemFinanceiro,
} from './item';
import { lerItem } from './leitura';
import type { Listas } from './listas';
import { semPagamentosDe, vendasUmaVez } from './umaVez';

export interface LinhaRanking {
  nome: string;
  valor: number;
  qtd: number;
}

const LINHAS = 8;

type Parcela = readonly [nome: string, valor: number];

/** Sums by name, largest first; equal sums keep the order of their first ones. */
function agrupar(parcelas: Iterable<Parcela>): LinhaRanking[] {
  const grupos = new Map<string, LinhaRanking>();
  for (const [nome, valor] of parcelas) {
    // Names are compared exactly, so 'Ana' and 'ana' are two groups.
    let grupo = grupos.get(nome);
    if (!grupo) grupos.set(nome, (grupo = { nome, valor: 0, qtd: 0 }));
    grupo.valor += valor;
    // Counts pairs, not items: a payment split over two methods adds one to each of them.
    grupo.qtd++;
  }
  return [...grupos.values()].sort((a, b) => b.valor - a.valor).slice(0, LINHAS);
}

function recebimentos(item: ItemFinanceiro, recebido: number): Parcela[] {
  const linhas = obterPagamentosFinanceiroItem(item);
  // Without payment lines the whole amount goes to the item's own method. With lines, recebido is
  // ignored and only lines that entered the cash count.
  if (!linhas.length) {
    return [[rotuloFormaPagamentoFinanceiro(formaPagamentoEfetivaFinanceiroItem(item)), recebido]];
  }
  return linhas
    .filter(entrouNoCaixa)
    .map((linha) => [rotuloFormaPagamentoFinanceiro(linha.forma_pagamento), numeroSeguro(linha.valor)]);
}

export function rankingsDosRelatorios(listas: Listas, hoje: string) {
  const ler = (item: ItemFinanceiro) => lerItem(item, hoje);
  /** Neither deposits, nor credits used, nor what operators transfer. */
  const doCliente = (item: ItemFinanceiro) =>
    !['pacote_credito', 'sinal'].includes(ler(item).origem) && !ehDaOperadora(item);
  const entradas = listas.entradas.filter(doCliente);
  // A visit can appear as a payment and again as what is still owed; this leaves it in once, at
  // its value.
  const vendas = vendasUmaVez(entradas, listas.aReceber.filter(doCliente), hoje);
  return {
    topClientes: agrupar(vendas.map((item) => [obterPessoaFinanceiroItem(item), ler(item).valor])),
    topServicos: agrupar(
      vendas
        .filter((item) => ler(item).origem === 'servico')
        .map((item) => [obterTituloFinanceiroItem(item), ler(item).valor]),
    ),
    formasPagamento: agrupar(
      entradas
        .filter((item) => ler(item).recebido > 0)
        .flatMap((item) => recebimentos(item, ler(item).recebido)),
    ),
  };
}

export function rankingsDasSaidas({ saidasRealizadas, aPagar }: Listas, hoje: string) {
  // Payments of bills that are still in aPagar are taken out, because the open bill counts with
  // its whole value: a bill of 90 with 40 paid counts 90, not 130.
  return {
    despesasCategorias: agrupar(
      [...semPagamentosDe(aPagar, saidasRealizadas), ...aPagar].map((item) => [
        obterCategoriaDespesaFinanceiraItem(item),
        lerItem(item, hoje).valor,
      ]),
    ),
    proximasDespesas: aPagar
      .map((item) => ({ item, dia: obterVencimentoFinanceiroItem(item) }))
      .sort((a, b) => (a.dia === b.dia ? 0 : a.dia < b.dia ? -1 : 1))
      .slice(0, LINHAS)
      .map(({ item }) => item),
  };
}

export function rankingsDosProdutos(
  { produtosVendasFiltrados }: Listas,
  relatorio: RelatorioFinanceiro,
  hoje: string,
) {
  // A product without ativo counts as active. A minimum of 0 means it is never reported, while
  // stock exactly at the minimum is.
  const faltando = (produto: Partial<Produto>) =>
    numeroSeguro(produto.ativo ?? 1) === 1 &&
    numeroSeguro(produto.estoque_minimo) > 0 &&
    numeroSeguro(produto.estoque_atual) <= numeroSeguro(produto.estoque_minimo);
  return {
    produtosRanking: agrupar(
      produtosVendasFiltrados.map((item) => [
        item.produto_nome || item.item_nome || 'Produto',
        lerItem(item, hoje).valor,
      ]),
    ),
    baixoEstoque: comoLista(relatorio.produtos_catalogo)
      .filter(faltando)
      .sort((a, b) => numeroSeguro(a.estoque_atual) - numeroSeguro(b.estoque_atual)),
  };
}
