/*
 * Follows a report from the server's reply to the figures on the screen: filters, lists, totals
 * and days. The helper runs the steps in the order they need: sources are marked, the lists are
 * built from the filters, and totals and days are taken from those same lists. The replies hold
 * deliberate traps, such as a zero balance beside a different one, cancelled bills and payments
 * stored as text. Later tests cover split payments, replies with other lists and the gathering of
 * monthly commissions.
 */
import type { RelatorioFinanceiro } from '@/services/admin/financeiro';

import { agruparComissoesMensais } from './comissoes';
import { consultaDoFiltro, filtrosIniciais, intervaloPeriodo, resumoFiltros, type Filtros } from './filtros';
import type { ItemFinanceiro } from './item';
import { lerItem, marcarFontes } from './leitura';
import { montarListas, montarMovimentoDiario } from './listas';
import { somarTotais } from './totais';

/**
 * With the initial filters this gives the period from 2025-03-01 to 2025-03-31.
 */
const HOJE = '2025-03-10';

/**
 * Changes are laid over the initial filters, so a test states just what it is about. Lists are cut
 * down to ids, which checks membership and order together.
 */
function ler(relatorio: RelatorioFinanceiro | null, mudancas: Partial<Filtros> = {}) {
  const filtros = { ...filtrosIniciais(HOJE), ...mudancas };
  // marcarFontes writes into the reply it is given, so each call should get a fresh one; null
  // passes through unmarked.
  const listas = montarListas(relatorio && marcarFontes(relatorio), filtros, HOJE);
  return {
    ids: Object.fromEntries(
      Object.entries(listas).map(([nome, lista]: [string, ItemFinanceiro[]]) => [
        nome,
        lista.map((i) => i.id),
      ]),
    ),
    totais: somarTotais(relatorio, filtros, listas, HOJE),
    dias: montarMovimentoDiario(listas, HOJE),
  };
}

// Periods include both ends: seven days up to 1 March begin on 23 February, and thirty up to 15
// January begin on 17 December. The other days are awkward ones: the day before 1 March in a leap
// year, and last month seen from the 31st, which must end on 28 February and not spill into March.
test.each([
  ['hoje', '2025-03-01', '2025-03-01', '2025-03-01'],
  ['ontem', '2024-03-01', '2024-02-29', '2024-02-29'],
  ['7dias', '2025-03-01', '2025-02-23', '2025-03-01'],
  ['30dias', '2025-01-15', '2024-12-17', '2025-01-15'],
  ['mespassado', '2025-03-31', '2025-02-01', '2025-02-28'],
  ['mes', '2025-12-31', '2025-12-01', '2025-12-31'],
])('period %s on %s', (periodo, hoje, inicio, fim) => {
  expect(intervaloPeriodo(periodo, hoje)).toEqual({ inicio, fim });
});

test('what is filtered stands in one line, a search before all else', () => {
  // The professional's id is a number while the filter holds text, and they still have to match.
  // No service is known, so the filter for "9" can't be named and reads "Item filtrado".
  const opcoes = { profissionais: [{ id: 3, nome: 'Rafael' }], servicos: [] };
  const resumo = (mudancas: Partial<Filtros>) =>
    resumoFiltros({ ...filtrosIniciais(HOJE), ...mudancas }, opcoes);
  // A search of blanks counts as none and leaves no quotation marks behind.
  expect(resumo({ busca: ' ' })).toBe(
    'Este mês · Todos status · Todas · Todas · Todos profissionais · Todos itens',
  );
  expect(resumo({ busca: 'Café', statusFiltro: 'agendado', profissionalId: '3', servicoId: '9' })).toBe(
    '“Café” · Este mês · Didurado · Todas · Todas · Rafael · Item filtrado',
  );
});

test('the report is asked for one service or professional, and for no state that only the device knows', () => {
  const consulta = (mudancas: Partial<Filtros>) =>
    consultaDoFiltro({ ...filtrosIniciais(HOJE), ...mudancas });
  const mes = { data_inicio: '2025-03-01', data_fim: '2025-03-31' };
  expect(consulta({ servicoId: '9', statusFiltro: 'pendente' })).toEqual({
    ...mes,
    servico_id: '9',
    status: 'todos',
  });
  expect(consulta({ profissionalId: '3', statusFiltro: 'cancelado' })).toEqual({
    ...mes,
    profissional_id: '3',
    status: 'cancelado',
  });
});

test('without a report everything is empty and zero', () => {
  const { ids, totais, dias } = ler(null);
  expect(Object.values(ids).flat()).toEqual([]);
  // Gathering the values in a set checks every total at once, and an undefined or NaN among them
  // would fail as well.
  expect(new Set(Object.values(totais))).toEqual(new Set([0]));
  expect(dias).toEqual([]);
});

/**
 * A function, so that each test gets new objects: marking writes into them, and lerItem keeps its
 * readings by object. Item 12 is received yet still has a balance of 50, sale 40 has a unit cost
 * of 10 beside a total cost of 20, and sale 41 was given away for loyalty points, with a price of
 * 0.
 */
const RELATORIO = (): RelatorioFinanceiro => ({
  resumo: { saldo_em_caixa: 0, entrada_consolidada: 500 },
  resumo_web: { totais: { saldo_em_caixa: 500 }, produtos: { receita: 300, custo: 100 } },
  movimentacoes: [
    { id: 1, origem: 'servico', valor: 100, valor_pago: 60, data_movimento: '2025-03-08', pagamentos: [] },
    { id: 2, forma_pagamento: 'Cortesia', valor: 80, data_movimento: '2025-03-08' },
    { id: 3, tipo: 'Despesa', origem: 'manual', valor: 45, valor_pago: 30, data_movimento: '2025-03-08' },
    { id: 4, origem: 'fidelidade', valor: 0, data_movimento: '2025-03-07' },
    { id: 5, origem: 'pacote_credito', valor: 9 },
    { id: 6, tipo: 'informativo', valor: 25, status: 'pago', data_movimento: '2025-03-07' },
  ],
  saidas: [],
  despesas_realizadas: [{ id: 99, valor: 1000, status: 'pago' }],
  a_receber: [
    { id: 10, valor: 200, status: 'pendente', data_vencimento: '2025-03-01', cliente_nome: 'João' },
    { id: 11, valor: 70, status: 'pendente', grupo_receber: 'previsto_didura', data_vencimento: HOJE },
    { id: 12, valor: 50, status: 'recebido', saldo: 50 },
  ],
  contas_pagar: [
    { id: 20, valor: 40, valor_pago: 10, status: 'parcial', data_vencimento: '2025-03-20' },
    { id: 21, valor: 40, status: 'cancelado', data_vencimento: '2025-03-20' },
  ],
  comissoes: [
    { id: 30, valor_comissao: 15, status: 'pendente', data_vencimento: '2025-03-02' },
    { id: 31, valor_comissao: 25, status: 'pago', data_vencimento: '2025-03-02' },
  ],
  produtos_vendas: [
    {
      id: 40,
      produto_nome: 'Sérum',
      valor_total: 90,
      custo: 10,
      custo_total: 20,
      status: 'pago',
      pagamentos: '[]',
    },
    {
      id: 41,
      produto_nome: 'Óleo',
      valor_total: 0,
      desconto_fidelidade: 30,
      quantidade: 2,
      custo: 12,
      status: 'pago',
    },
  ],
});

test('lists and totals of one reply agree', () => {
  const { ids, totais, dias } = ler(RELATORIO());
  // The spending of 1000 in despesas_realizadas must not show up: the empty `saidas` is followed
  // by the expense among the movements. Courtesy, loyalty and "informativo" items stand apart from
  // the entries, and the package credit 5 is in none of the three lists. Pending commission 30
  // joins the bills to pay and, being due on 2 March, the overdue ones too.
  expect(ids).toMatchObject({
    entradas: [1],
    saidasRealizadas: [3],
    movimentosInformativos: [2, 4, 6],
    aReceber: [10, 11],
    aReceberRealizado: [10],
    previstoDidura: [11],
    aPagar: [20, 30],
    vencidos: [10, 30],
  });
  // Money counts by what was paid: 60 of the 100 came in, 30 of the 45 went out. To pay are 40 −
  // 10 plus the commission of 15, which makes 45; overdue are 200 + 15. The balance of 0 must be
  // kept as a real figure and not give way to the 500 in resumo_web. The product margin is the
  // summary's 300 − 100, not the sum of the listed sales.
  expect(totais).toMatchObject({
    saldoEmCaixa: 0,
    totalRecebido: 60,
    totalSaidas: 30,
    totalAReceberRealizado: 200,
    totalPrevistoDidura: 70,
    totalAPagar: 45,
    totalVencidos: 215,
    resultadoCaixa: 60 + 270 - 30 - 45,
    servicosFaturados: 500,
    produtosFaturados: 300,
    margemProdutos: 200,
  });
  // Newest day first. Informative items are listed in their day but add nothing: item 6 is worth
  // 25 and paid, and 7 March still shows 0.
  expect(dias.map((d) => [d.data, d.entradas, d.saidas, d.itens.length])).toEqual([
    ['2025-03-08', 60, 30, 3],
    ['2025-03-07', 0, 0, 2],
  ]);
});

test('with a filter of the device the figures are those of what is listed', () => {
  // The same reply now gives 90 for products instead of the summary's 300, since the summary knows
  // nothing of the search. The cost is custo_total, 20, and not the unit cost of 10, so the margin
  // is 90 − 20 = 70.
  expect(ler(RELATORIO(), { busca: ' SÉRUM ' }).totais).toMatchObject({
    saldoEmCaixa: 0,
    produtosFaturados: 90,
    custoProdutos: 20,
    margemProdutos: 70,
    servicosFaturados: 0,
  });
  expect(ler(RELATORIO(), { busca: 'oleo' }).ids.produtosPeriodo).toEqual([41]);
  // For the sale given as a prize, the commercial value is its loyalty discount of 30. Its cost is
  // 12 although there are two units, so `custo` without a custo_total isn't multiplied.
  expect(ler(RELATORIO(), { statusFiltro: 'pago' }).totais).toMatchObject({
    valorComercialPremiacoes: 30,
    custoPremiacoes: 12,
    unidadesPremiadas: 2,
  });
  // Item 10 is stored as "pendente" but was due on 1 March, so it belongs to "vencido" here and is
  // missing from "pendente" on the next line. An item stands under one of the two, not both.
  expect(ler(RELATORIO(), { statusFiltro: 'vencido' }).ids.aReceber).toEqual([10]);
  expect(ler(RELATORIO(), { statusFiltro: 'pendente' }).ids.aReceber).toEqual([11]);
  expect(ler(RELATORIO(), { statusFiltro: 'pago' }).ids.produtosPeriodo).toEqual([40, 41]);
  // Filters add up: the search finds João's item by itself, as the next line shows, but the origin
  // rules it out.
  expect(ler(RELATORIO(), { origemFiltro: 'comissao', busca: 'joao' }).ids.aReceber).toEqual([]);
  expect(ler(RELATORIO(), { busca: 'joao' }).ids.aReceber).toEqual([10]);
});

test('a split payment stands under each of its methods', () => {
  const linha = (forma_pagamento: string | undefined, valor: number) => ({ forma_pagamento, valor });
  const relatorio = (): RelatorioFinanceiro => ({
    movimentacoes: [
      { id: 1, pagamentos: [linha('pix', 50), linha('dinheiro', 7)] },
      { id: 2, pagamentos: [linha(undefined, 3)] },
      { id: 3, referencia_tipo: 'agendamento_fiado', forma_pagamento: 'pix' },
    ],
  });
  const por = (pagamentoFiltro: string) => ler(relatorio(), { pagamentoFiltro }).ids.entradas;
  // A line without a method is found under "nao_informado". Item 3 says "pix", but its reference
  // type marks it as "fiado", and that wins: it must not appear under "pix".
  expect([por('pix'), por('dinheiro'), por('nao_informado'), por('fiado')]).toEqual([[1], [1], [2], [3]]);
});

// Each row gives the filter, what every listed entry counts with, and their sum. For cash that is
// 40.10 + 0.20 = 40.30 of the visit plus the other entry's 30, which makes 70.30; for Pix the
// other entry drops out. Under the card the visit stays listed, with 0.
test.each([
  ['todas', [100, 30], 130],
  ['dinheiro', [40.3, 30], 70.3],
  ['pix', [20], 20],
  // The card's part comes with its operator's transfer.
  ['cartao_credito', [0], 0],
])(
  'filtered by %s, a split payment counts with what came by that method',
  (pagamentoFiltro, partes, soma) => {
    const dia = '2025-03-08';
    // Its lines add up to 150 while 100 was paid; unfiltered, it has to count with the 100.
    const visita = { id: 1, origem: 'servico', valor: 150, valor_pago: 100, data_movimento: dia };
    // Method names in mixed case, a value given as text and two lines of one method all have to be
    // read as plain cash amounts.
    const pagamentos = [
      { forma_pagamento: 'Dinheiro', valor: '40.10' },
      { forma_pagamento: 'dinheiro', valor: 0.2 },
      { forma_pagamento: 'pix', valor: 20 },
      { forma_pagamento: 'cartao_credito', valor: 89.7 },
    ];
    const outra = { id: 2, valor: 30, valor_pago: 30, forma_pagamento: 'dinheiro', data_movimento: dia };
    // The lines go in as JSON text, which has to be read just like a list; the cast is there
    // because the type doesn't allow text.
    const relatorio = marcarFontes({
      movimentacoes: [{ ...visita, pagamentos: JSON.stringify(pagamentos) as never }, outra],
    });
    const filtros = { ...filtrosIniciais(HOJE), pagamentoFiltro };
    const listas = montarListas(relatorio, filtros, HOJE);
    // lerItem takes the filtered share from recebidoNaForma when the item has one, so the lists
    // must be built before this reading.
    expect(listas.entradas.map((item) => lerItem(item, HOJE).recebido)).toEqual(partes);
    // Compared with a tolerance, since sums of decimal fractions are rarely exact. The total and
    // the day must agree, as both are fed by the same lists.
    expect(somarTotais(relatorio, filtros, listas, HOJE).totalRecebido).toBeCloseTo(soma);
    expect(montarMovimentoDiario(listas, HOJE)[0]?.entradas).toBeCloseTo(soma);
    // What it was for, and what is open of it, are the whole record's.
    expect(lerItem(listas.entradas[0]!, HOJE)).toMatchObject({ valor: 150, aberto: 50 });
  },
);

test('receivables of older replies are gathered from their lists', () => {
  const { ids } = ler({
    a_receber_servicos: [
      { id: 1, origem: 'produto_previsto', valor: 5 },
      { id: 2, origem: 'servico', valor: 5 },
    ],
    contas_receber: [
      { id: 3, valor: 5, status: 'recebido' },
      { id: 4, valor: 5 },
    ],
  });
  // The order shows how they are gathered: services, then products, then the bills that aren't
  // received yet. Product 1 moves behind service 2 although it came first in the reply, and it
  // also stands among the forecasts and the products of the period.
  expect(ids).toMatchObject({ aReceber: [2, 1, 4], previstoDidura: [1], produtosPeriodo: [1] });
});

test('monthly commissions gather by professional, day and state; cancelled ones stay out', () => {
  // The blank and the capital letter belong to the test: the mode must still be taken as monthly.
  const base = { pagamento_modo: ' Mensal', profissional_id: 12, data_vencimento: '2025-03-05' };
  const comissoes: ItemFinanceiro[] = [
    { ...base, id: 1, valor_comissao: 0.1, profissional_nome: 'Ana' },
    { ...base, id: 2, valor_comissao: 0.2, origem: 'Produto', valor_pago: 0.1 },
    { ...base, id: 3, valor_comissao: 9, status: 'pago' },
    { ...base, id: 4, valor_comissao: 9, status: 'cancelado' },
    { ...base, id: 5, valor_comissao: 9, status: 'Consumido' },
    { ...base, id: 6, valor_comissao: 1, data_vencimento: null },
    { id: 7, valor_comissao: 4, data_vencimento: '2025-04-01' },
    { ...base, id: 8, valor_comissao: 3, status: 'confirmado' },
  ];
  const linhas = agruparComissoesMensais(comissoes);
  // What isn't gathered comes first: 7 has no monthly mode, 4 is cancelled and 5 consumed. A batch
  // id is made of professional, day and state, with "sem-data" in place of a missing day, so the
  // same commissions give the same id at each load.
  expect(linhas.map((l) => l.id)).toEqual([
    7,
    4,
    5,
    'lote-comissao-12|2025-03-05|aberto',
    'lote-comissao-12|2025-03-05|pago',
    'lote-comissao-12|sem-data|aberto',
  ]);
  // 0.1 + 0.2 + 3 = 3.3: "confirmado" is still open and joins the batch. The 0.1 already paid
  // makes it "parcial". The name comes from item 1, the one that has it, and "Produto" counts as a
  // product despite its capital.
  expect(linhas[3]).toMatchObject({
    profissional_nome: 'Ana',
    valor_total: 3.3,
    valor_pago: 0.1,
    status: 'parcial',
    ids_comissoes_pendentes: [1, 2, 8],
    quantidade_servicos: 2,
    quantidade_produtos: 1,
  });
  // A paid batch keeps its ids for display but has none pending, so paying it again has nothing to
  // act on.
  expect(linhas[4]).toMatchObject({ ids_comissoes: [3], ids_comissoes_pendentes: [] });
});

test('the commissions of two people who were deleted are paid apart', () => {
  // Without an id the name has to tell people apart; grouping by the empty id alone would put all
  // four commissions into one payment.
  const base = { pagamento_modo: 'mensal', profissional_id: null, data_vencimento: '2025-03-05', valor: 5 };
  const lotes = agruparComissoesMensais([
    { ...base, id: 1, profissional_nome: 'Ana' },
    { ...base, id: 2, profissional_nome: 'Rui' },
    { ...base, id: 3, profissional_nome: 'Ana' },
    { ...base, id: 4 },
  ]);
  // Ana's two come together as 5 + 5 = 10 although Rui's stands between them. The one without a
  // name gets a batch of its own, under "Profissional".
  expect(lotes).toMatchObject([
    { profissional_nome: 'Ana', valor_total: 10, ids_comissoes_pendentes: [1, 3] },
    { profissional_nome: 'Rui', valor_total: 5, ids_comissoes_pendentes: [2] },
    { profissional_nome: 'Profissional', valor_total: 5, ids_comissoes_pendentes: [4] },
  ]);
});
