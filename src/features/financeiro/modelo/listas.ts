/*
 * Sorts the rows of a financial report into the lists shown on screen, then folds some of those
 * lists into totals per day. montarListas reads rows through lerItem, drops what the filters
 * exclude and falls back on other fields of the report where the preferred ones are missing.
 * montarMovimentoDiario works on its finished result, so the day totals rest on rows that are
 * already filtered. Both should get the same hoje, since it goes into the reading of the rows.
 */
import { arredondarCentavos } from '@/lib/dinheiro';
import { comoLista, numeroSeguro } from '@/lib/valores';
import type { RelatorioFinanceiro } from '@/services/admin/financeiro';

import { agruparComissoesMensais } from './comissoes';
import { filtroFinanceiroAtivo, type Filtros } from './filtros';
import { entrouNoCaixa, formaDaLinha, obterPagamentosFinanceiroItem } from './formas';
import { normalizarTextoFinanceiro, type ItemFinanceiro } from './item';
import { lerItem } from './leitura';

/** The lists that the tabs show, out of a report and the filters that act on the device. */
export interface Listas {
  entradas: ItemFinanceiro[];
  saidasRealizadas: ItemFinanceiro[];
  /** Told for information: no money moved. */
  movimentosInformativos: ItemFinanceiro[];
  pacoteConsumos: ItemFinanceiro[];
  aReceber: ItemFinanceiro[];
  aReceberRealizado: ItemFinanceiro[];
  previstoDidura: ItemFinanceiro[];
  aPagar: ItemFinanceiro[];
  comissoesAgrupadas: ItemFinanceiro[];
  produtosPeriodo: ItemFinanceiro[];
  produtosVendasFiltrados: ItemFinanceiro[];
  vencidos: ItemFinanceiro[];
}

/** Money that the agenda promises: the visit hasn't happened yet. */
export function ehPrevistoDiduraFinanceiro(item: ItemFinanceiro): boolean {
  // A filled grupo_receber decides alone; the ending of origem counts only when there is no group.
  // So 'servico_previsto' without a group is a forecast, but with some other group it isn't.
  const grupo = normalizarTextoFinanceiro(item.grupo_receber);
  return grupo ? grupo === 'previsto_didura' : normalizarTextoFinanceiro(item.origem).endsWith('_previsto');
}

const deProduto = (item: ItemFinanceiro) => String(item.origem ?? '').includes('produto');

/** Open receivables of older replies come in three lists. */
function receberDeVariasListas(r: RelatorioFinanceiro): ItemFinanceiro[] {
  const servicos = comoLista<ItemFinanceiro>(r.a_receber_servicos);
  // The services list may hold product rows as well. When a_receber_produtos is present, the
  // products among the services are dropped instead of added, otherwise the same product could
  // count twice.
  return [
    ...(r.a_receber_servicos_reais ?? servicos.filter((item) => !deProduto(item))),
    ...(r.a_receber_produtos ?? servicos.filter(deProduto)),
    ...comoLista<ItemFinanceiro>(r.contas_receber).filter(
      (item) =>
        !['pago', 'recebido'].includes(String(item.status_pagamento || item.status || '').toLowerCase()),
    ),
  ];
}

/**
 * Only a null or missing produtos_vendas_todos leads to the sum of sales and open product rows; an
 * empty list is taken as the answer.
 */
function vendasTodas(r: RelatorioFinanceiro): ItemFinanceiro[] {
  return (
    r.produtos_vendas_todos ?? [
      ...comoLista(r.produtos_vendas),
      ...(r.a_receber_produtos ?? comoLista<ItemFinanceiro>(r.a_receber_servicos).filter(deProduto)),
    ]
  );
}

/** Filtered by a method, a split payment counts with what came by that one, as the reports count it. */
function naForma(forma: string, hoje: string): (item: ItemFinanceiro) => ItemFinanceiro {
  if (forma === 'todas') return (item) => item;
  return (item) => {
    const linhas = obterPagamentosFinanceiroItem(item);
    // A row with a single payment line, or with nothing received, has nothing to split and goes
    // back as it is.
    if (linhas.length < 2 || lerItem(item, hoje).recebido <= 0) return item;
    // For a row paid with pix 50, credit card 20 and debit card 30, the filter 'pix' gives 50.
    const soma = linhas
      .filter((linha) => entrouNoCaixa(linha) && formaDaLinha(linha) === forma)
      .reduce((total, { valor }) => total + numeroSeguro(valor), 0);
    // A copy, so the report's own row stays as it was and can be listed again under another
    // method.
    return { ...item, recebidoNaForma: arredondarCentavos(soma) };
  };
}

export function montarListas(
  relatorio: RelatorioFinanceiro | null | undefined,
  filtros: Filtros,
  hoje: string,
): Listas {
  const r = relatorio ?? {};
  const passa = filtroFinanceiroAtivo(filtros, hoje);
  const ler = (item: ItemFinanceiro) => lerItem(item, hoje);
  const aberto = (item: ItemFinanceiro) => ler(item).aberto > 0;

  const movimentacoes = comoLista<ItemFinanceiro>(r.movimentacoes).filter(passa);
  // Parts entradas from movimentosInformativos, so no row lands in both. An expense with money
  // lands in neither.
  const comDinheiro = (item: ItemFinanceiro) => !ler(item).semValor && ler(item).tipo !== 'informativo';
  const semPacote = movimentacoes.filter((item) => ler(item).origem !== 'pacote_credito');
  // If this list is empty, the expenses among the movements stand in for it below. If it has rows
  // but the filters drop them all, the result stays empty and nothing stands in.
  const saidas = comoLista<ItemFinanceiro>(r.saidas ?? r.despesas_realizadas);
  const comissoes = comoLista<ItemFinanceiro>(r.comissoes).filter(passa);

  // An a_receber that is present, even empty, hides the older lists. The forecasts and the
  // realised receivables are both cut from this one list by the same test, so together they make
  // up the whole.
  const aReceber = comoLista<ItemFinanceiro>(r.a_receber ?? receberDeVariasListas(r)).filter(
    (item) => aberto(item) && passa(item),
  );
  // Commissions are narrowed to the open ones before they are grouped, so settled ones don't enter
  // what is due. comissoesAgrupadas groups them without that cut.
  const aPagar = [
    ...comoLista<ItemFinanceiro>(r.contas_pagar).filter((item) => aberto(item) && passa(item)),
    ...agruparComissoesMensais(comissoes.filter(aberto)),
  ];
  return {
    entradas: semPacote
      .filter((item) => comDinheiro(item) && ler(item).tipo !== 'despesa')
      .map(naForma(filtros.pagamentoFiltro, hoje)),
    saidasRealizadas: saidas.length
      ? saidas.filter(passa)
      : movimentacoes.filter((item) => ler(item).tipo === 'despesa'),
    movimentosInformativos: semPacote.filter((item) => !comDinheiro(item)),
    pacoteConsumos: comoLista<ItemFinanceiro>(r.pacote_consumos).filter(passa),
    aReceber,
    aReceberRealizado: aReceber.filter((item) => !ehPrevistoDiduraFinanceiro(item)),
    previstoDidura: aReceber.filter(ehPrevistoDiduraFinanceiro),
    aPagar,
    comissoesAgrupadas: agruparComissoesMensais(comissoes),
    produtosPeriodo: vendasTodas(r).filter(passa),
    produtosVendasFiltrados: comoLista<ItemFinanceiro>(r.produtos_vendas).filter(passa),
    vencidos: [...aReceber, ...aPagar].filter((item) => ler(item).status === 'vencido'),
  };
}

export interface DiaFinanceiro {
  data: string;
  entradas: number;
  saidas: number;
  /**
   * Holds informative rows too, so a day can have items while both sums are 0.
   */
  itens: { item: ItemFinanceiro; fluxo: Fluxo }[];
}
export type Fluxo = 'entrada' | 'saida' | 'informativo';

const DIAS_MOSTRADOS = 10;

/** The money of the latest days on which some moved, or was told of. */
export function montarMovimentoDiario(listas: Listas, hoje: string): DiaFinanceiro[] {
  const dias = new Map<string, DiaFinanceiro>();
  const juntar = (itens: ItemFinanceiro[], fluxo: Fluxo) => {
    for (const item of itens) {
      const { data, recebido } = lerItem(item, hoje);
      // Without a date there is no day to put the row on, so it is missing from the sums as well.
      if (!data) continue;
      let dia = dias.get(data);
      if (!dia) dias.set(data, (dia = { data, entradas: 0, saidas: 0, itens: [] }));
      if (fluxo === 'entrada') dia.entradas += recebido;
      if (fluxo === 'saida') dia.saidas += recebido;
      dia.itens.push({ item, fluxo });
    }
  };
  // The order of these calls is the order of the items within a day.
  juntar(listas.entradas, 'entrada');
  juntar(listas.saidasRealizadas, 'saida');
  juntar(listas.movimentosInformativos, 'informativo');
  juntar(listas.pacoteConsumos, 'informativo');
  // Comparing as text gives date order as long as data is written year first. The cut has to
  // follow the sort, or the first days met would stay instead of the latest.
  return [...dias.values()].sort((a, b) => (a.data < b.data ? 1 : -1)).slice(0, DIAS_MOSTRADOS);
}
