/*
 * Times the finance area's main calculations on 20,000 made-up items and returns the milliseconds
 * under a label for each. The steps share one report and run in a set order, because reading or
 * searching an item once spares later steps that work.
 */
import type { LancamentoFinanceiro, RelatorioFinanceiro } from '@/services/admin/financeiro';

import { linhasDasSecoes, secoesDaAba } from './lista/secoes';
import { montarCSV } from './modelo/csv';
import { filtrosIniciais, type Filtros } from './modelo/filtros';
import { lerItem, marcarFontes } from './modelo/leitura';
import { montarListas } from './modelo/listas';
import { rankingsDosRelatorios } from './modelo/rankings';
import { somarTotais } from './modelo/totais';

/**
 * Fixed, so that a run on any day does the same work. The items fall on days 1 to 28 of this same
 * month.
 */
const HOJE = '2026-03-18';
const FORMAS = ['pix', 'dinheiro', 'cartao_credito', 'cartao_debito'];

/**
 * The fields cycle at different lengths, so their values mix. For i = 45: id 46, a product (45 % 5
 * is 0), an expense (45 % 9 is 0), worth 145 with 100 paid, in "dinheiro", on 2026-03-18.
 */
const movimentos = (quantidade: number): LancamentoFinanceiro[] =>
  Array.from({ length: quantidade }, (_, i) => ({
    id: i + 1,
    origem: i % 5 ? 'servico' : 'produto',
    tipo: i % 9 ? 'receita' : 'despesa',
    servico_nome: `Coloração ${i % 40}`,
    cliente_nome: `João Conceição ${i % 900}`,
    valor_total: 100 + (i % 70),
    valor_pago: 100,
    data_movimento: `2026-03-${String(1 + (i % 28)).padStart(2, '0')}`,
    forma_pagamento: FORMAS[i % 4],
    pagamentos: [{ forma_pagamento: FORMAS[i % 4], valor: 100 }],
    status: 'pago',
  }));

/**
 * Fit for synchronous work only: a promise would come back before its work was done. That is why
 * the CSV is timed by hand at the end.
 */
function cronometrar(executar: () => unknown): number {
  const inicio = performance.now();
  executar();
  return performance.now() - inicio;
}

/** A month of twenty thousand items: read once, then filtered, listed and ranked. */
export async function medir(): Promise<Record<string, number>> {
  const relatorio: RelatorioFinanceiro = marcarFontes({ movimentacoes: movimentos(20_000), saidas: [] });
  const base = filtrosIniciais(HOJE);
  const montar = (mudancas: Partial<Filtros> = {}) => {
    const filtros = { ...base, ...mudancas };
    const listas = montarListas(relatorio, filtros, HOJE);
    const totais = somarTotais(relatorio, filtros, listas, HOJE);
    return { relatorio, listas, totais, filtros, hoje: HOJE, regrasPagamento: [] };
  };
  // Runs before the first `montar`, so this step bears the cost of reading and the lists after it
  // do not.
  const ler = cronometrar(() => relatorio.movimentacoes!.forEach((item) => lerItem(item, HOJE)));
  let financas = montar();
  // Entries are evaluated in the order written: the first search has to precede the next one, and
  // the list and rankings use the `financas` reassigned above them.
  const tempos = {
    'finance, 20,000 items: reading them (in small bites)': ler,
    'finance, 20,000 items: lists and totals': cronometrar(() => (financas = montar())),
    'finance, 20,000 items: another method': cronometrar(() => montar({ pagamentoFiltro: 'pix' })),
    'finance, 20,000 items: first search': cronometrar(() => montar({ busca: 'joão' })),
    'finance, 20,000 items: next search': cronometrar(() => montar({ busca: 'coloração 7' })),
    'finance, 20,000 items: opening a list': cronometrar(() =>
      linhasDasSecoes(secoesDaAba('receitas', financas)),
    ),
    'finance, 20,000 items: rankings': cronometrar(() => rankingsDosRelatorios(financas.listas, HOJE)),
  };
  const inicio = performance.now();
  await montarCSV(financas.listas, HOJE);
  return { ...tempos, 'finance, 20,000 items: the file (in small bites)': performance.now() - inicio };
}
