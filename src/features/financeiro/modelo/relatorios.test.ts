/*
 * Checks the financial model from the raw report to what is shown: the status series, production
 * rates, rankings and the exported file. Tests that need lists build them through listar, so they
 * cover the reading and filtering of rows as well as the step they name. The expected numbers are
 * worked out by hand from small reports, and several rows share a number on purpose of the case,
 * to show which rows belong together.
 */
import type { LancamentoFinanceiro, RelatorioFinanceiro } from '@/services/admin/financeiro';

import { montarCSV, nomeDoArquivo } from './csv';
import { filtrosIniciais } from './filtros';
import { marcarFontes } from './leitura';
import { montarListas } from './listas';
import { formatarPercentual, metricasRelatorio } from './metricas';
import { rankingsDasSaidas, rankingsDosProdutos, rankingsDosRelatorios } from './rankings';
import { montarAreaPath, montarSerieStatus, pontosDoGrafico } from './serie';

/**
 * A fixed day, passed in wherever the model asks for today, keeps the results independent of the
 * clock.
 */
const HOJE = '2025-03-10';
/**
 * Rows go through marcarFontes before they are sorted into lists. The initial filters let through
 * the undated rows used below as well as those of 2025-03-01.
 */
const listar = (relatorio: RelatorioFinanceiro) =>
  montarListas(marcarFontes(relatorio), filtrosIniciais(HOJE), HOJE);

describe('series of concluded and cancelled', () => {
  // A null leaves that day out of the report altogether, which differs from a day reported with 0.
  // The period still covers it, so the series must fill the gap.
  const serie = (valores: (number | null)[], qtd_concluidos?: number, dias = valores.length) =>
    montarSerieStatus(
      {
        resumo: { qtd_concluidos },
        status_por_dia: valores.flatMap((concluidos, i) =>
          concluidos === null ? [] : { data: `2025-03-${String(i + 1).padStart(2, '0')}`, concluidos },
        ),
      },
      { dataInicio: '2025-03-01', dataFim: `2025-03-${String(dias).padStart(2, '0')}` },
    ).map((ponto) => ponto.concluidos);

  // The result is a running total, whichever way the report tells it. Without a count, 2, 0, 3
  // falls, so it must be single days and becomes 2, 2, 5, while 1, 2, 3 is left as already summed
  // up. With a count of 6, the same 1, 2, 3 adds up to it and becomes 1, 3, 6. With a count of 5,
  // the row 2, gap, 5, 5 already ends there and stays, the gap carrying the 2 forward.
  test.each([
    ['single days', [2, 0, 3], undefined, [2, 2, 5]],
    ['already summed up', [2, null, 5, 5], 5, [2, 2, 5, 5]],
    ['growing single days', [1, 2, 3], 6, [1, 3, 6]],
    ['one day at the end', [null, null, 4], 4, [0, 0, 4]],
    ['nothing told about the period', [1, 2, 3], undefined, [1, 2, 3]],
  ])('%s', (_nome, valores, contagem, esperado) => {
    expect(serie(valores, contagem)).toEqual(esperado);
  });

  test('the last 21 days carry what came before them', () => {
    // Thirty days with 1 each: the series keeps days 10 to 30, which is 21 points. The first
    // stands at 10 because the nine days cut off are still in the sum.
    const pontos = serie(Array(30).fill(1), 30);
    expect([pontos.length, pontos[0], pontos.at(-1)]).toEqual([21, 10, 30]);
  });

  test('rows by status; an empty list hides the others; a period the wrong way round is empty', () => {
    const periodo = { dataInicio: '2025-03-01', dataFim: '2025-03-01' };
    // The time after the date must not keep a row from its day, and both the accented 'Concluído'
    // and the feminine 'cancelada' must be recognised. 'pendente' adds to none of the four counts.
    const linhas = ['Concluído', 'cancelada', 'pendente'].map((status) => ({
      dia: '2025-03-01 10:00',
      status,
      qtd: 2,
    }));
    const [ponto] = montarSerieStatus({ por_dia: linhas }, periodo);
    expect(ponto).toEqual({
      data: '2025-03-01',
      label: '01/03',
      agendados: 0,
      confirmados: 0,
      concluidos: 2,
      cancelados: 2,
    });
    // With one point the area shrinks to a vertical line at x 24, from the top at 10 to the base
    // at 118.
    expect(montarAreaPath(pontosDoGrafico([ponto!], 'concluidos'))).toBe(
      'M 24.00 10.00 L 24.00 118.00 L 24.00 118.00 Z',
    );
    // An empty serie_status is still an answer, so por_dia isn't consulted.
    expect(montarSerieStatus({ serie_status: [], por_dia: linhas }, periodo)).toEqual([]);
    expect(montarSerieStatus({ por_dia: linhas }, { ...periodo, dataFim: '2025-02-01' })).toEqual([]);
  });
});

test('production rates', () => {
  // The 0 in the summary gives way to the rows: 4 + 3 = 7 concluded of 12, or 58,3%. Confirmed and
  // concluded make 9 of 12, or 75,0%. One cancelled of 12 is 8,3%, as 'cancelada' isn't matched
  // here. Two of the three customers came at least twice, hence 66,7%.
  const metricas = metricasRelatorio({
    resumo: { total_agendamentos: 12, qtd_concluidos: 0 },
    por_status: [
      { status: 'concluído', quantidade: 4 },
      { status: 'concluido', qtd: 3 },
      { status: 'confirmado', quantidade: 2 },
      { status: 'Cancelado', total_agendamentos: 1 },
      { status: 'cancelada', quantidade: 9 },
    ],
    top_clientes: [{ quantidade: 2 }, { quantidade: 1 }, { quantidade: 5 }],
  });
  const taxas = [metricas.taxaConversao, metricas.taxaConfirmacao, metricas.taxaCancelamento];
  expect([...taxas, metricas.taxaRecorrenciaTopClientes].map(formatarPercentual)).toEqual([
    '58,3%',
    '75,0%',
    '8,3%',
    '66,7%',
  ]);
  // An empty report has a total of 0, and the rate must still be a number.
  expect(formatarPercentual(metricasRelatorio({}).taxaConversao)).toBe('0,0%');
});

test('rankings', () => {
  // Spread into rows below; a valor written after the spread replaces the 100, while valor_pago
  // stays 100.
  const pago = { status: 'pago', valor_pago: 100, valor: 100 };
  const listas = listar({
    movimentacoes: [
      {
        id: 1,
        origem: 'servico',
        servico_nome: 'Corte',
        cliente_nome: 'Ana',
        ...pago,
        pagamentos: [
          { forma_pagamento: 'pix', valor: 50 },
          { forma_pagamento: 'cartao_credito', valor: 20 },
          { forma_pagamento: 'cartao_debito', valor: 30 },
        ],
      },
      {
        id: 8,
        origem: 'servico',
        servico_nome: 'Unhas',
        cliente_nome: 'Bia',
        ...pago,
        forma_pagamento: 'cartao_debito',
        cartao_aguardando_repasse: 1,
        valor: 40,
      },
      { id: 2, origem: 'servico_sinal', cliente_nome: 'Ana', ...pago },
      { id: 3, origem: 'cartao_operadora', cliente_nome: 'Ana', ...pago },
      { id: 4, origem: 'manual', cliente_nome: 'ana', forma_pagamento: 'PIX', ...pago, valor: 110 },
    ],
    a_receber: [{ id: 5, origem: 'servico', servico_nome: 'Corte', cliente_nome: 'Ana', valor: 30 }],
    contas_pagar: [
      { id: 6, valor: 10, data_vencimento: '2025-04-01', categoria: 'Aluguel' },
      { id: 7, valor: 20 },
    ],
  });
  // Ana's 130 is the paid 100 of row 1 plus the open 30 of row 5; rows 2 and 3 are left out. Pix
  // is 50 from the split payment plus the 100 paid in row 4, whose value is 110. The card amounts
  // appear under no method, though Bia's 40 still counts as a sale.
  expect(rankingsDosRelatorios(listas, HOJE)).toEqual({
    topClientes: [
      { nome: 'Ana', valor: 130, qtd: 2 },
      { nome: 'ana', valor: 110, qtd: 1 },
      { nome: 'Bia', valor: 40, qtd: 1 },
    ],
    topServicos: [
      { nome: 'Corte', valor: 130, qtd: 2 },
      { nome: 'Unhas', valor: 40, qtd: 1 },
    ],
    formasPagamento: [{ nome: 'Pix', valor: 150, qtd: 2 }],
  });
  const saidas = rankingsDasSaidas(listas, HOJE);
  expect(saidas.despesasCategorias.map((l) => l.nome)).toEqual(['Sem categoria', 'Aluguel']);
  // Bill 7 has no due date and comes before the one that has.
  expect(saidas.proximasDespesas.map((i) => i.id)).toEqual([7, 6]);
  const produtos = [
    { id: 1, estoque_atual: 5, estoque_minimo: 5 },
    { id: 2, estoque_atual: 0, estoque_minimo: 0 },
    { id: 3, estoque_atual: 1, estoque_minimo: 2 },
    { id: 4, estoque_atual: 1, estoque_minimo: 2, ativo: 0 },
  ];
  const { baixoEstoque } = rankingsDosProdutos(listas, { produtos_catalogo: produtos }, HOJE);
  // Product 1 sits exactly at its minimum and counts. Product 2 has no minimum and 4 is inactive.
  // The lowest stock comes first.
  expect(baixoEstoque.map((p) => p.id)).toEqual([3, 1]);
});

test('rankings count a visit and a bill once, though payments and what is left of them are listed too', () => {
  const pago = (valor: number) => ({ valor, valor_pago: valor, status: 'pago', forma_pagamento: 'dinheiro' });
  const corte = { agendamento_id: 7, servico_nome: 'Corte', cliente_nome: 'Ana' };
  // Row 10 below keeps this referencia_id of 7 but has agendamento_id 3, and it must still count
  // as a sale of its own.
  const fiado = { ...corte, origem: 'servico_fiado', referencia_tipo: 'agendamento_fiado', referencia_id: 7 };
  const curso = { origem: 'conta_receber', descricao: 'Curso', cliente_nome: 'Bia' };
  const luz = { origem: 'manual', categoria: 'Luz' };
  const comissao = { origem: 'comissao', referencia_tipo: 'comissao', servico_nome: 'Corte' };
  const mensal = { ...comissao, pagamento_modo: 'mensal', referencia_id: 7 };
  // The number 7 stands for a visit, a bill to pay and a forecast at once, and 70 for both an
  // entry and an outflow. Matching by number alone would join rows that have nothing to do with
  // one another.
  const listas = listar({
    movimentacoes: [
      {
        ...corte,
        id: 1,
        origem: 'servico',
        valor: 100,
        valor_pago: 50,
        referencia_id: 7,
        pagamentos: [
          { forma_pagamento: 'pix', valor: 50 },
          { forma_pagamento: 'fiado', valor: 40 },
          { forma_pagamento: 'cortesia', valor: 10 },
        ],
      },
      { ...corte, id: 70, origem: 'fiado', referencia_tipo: 'fiado', referencia_id: 8, ...pago(20) },
      // Of a visit that isn't listed, and of a bill that was paid whole.
      {
        ...curso,
        id: 71,
        agendamento_id: 3,
        origem: 'fiado',
        referencia_tipo: 'fiado',
        referencia_id: 10,
        ...pago(5),
      },
      { ...curso, id: 90, referencia_tipo: 'conta_receber', referencia_id: 9, ...pago(120) },
      { ...curso, id: 91, referencia_tipo: 'conta_receber', referencia_id: 7, ...pago(30) },
      { ...curso, id: 92, referencia_tipo: 'conta_receber', referencia_id: 11, ...pago(10) },
    ],
    saidas: [
      { ...luz, id: 70, referencia_tipo: 'conta_pagar', referencia_id: 7, ...pago(40) },
      { ...luz, id: 80, referencia_tipo: 'conta_pagar', referencia_id: 8, ...pago(60) },
      { ...comissao, id: 81, referencia_id: 8, ...pago(3) },
    ],
    a_receber: [
      { ...fiado, id: 8, origem: 'servico', valor: 50, valor_pago: 20, status: 'parcial' },
      { ...corte, id: 13, origem: 'servico_fiado', valor: 10 },
      { ...curso, id: 9, valor: 320, valor_pago: 120, status: 'parcial' },
      { ...fiado, id: 10, agendamento_id: 3, cliente_nome: 'Caio', valor: 45, valor_pago: 5 },
      // A product taken along with a visit is a sale of its own.
      { id: 12, origem: 'produto_fiado', agendamento_id: 7, cliente_nome: 'Ana', valor: 15 },
      // An order's number is no bill's.
      { id: 11, origem: 'produto', referencia_tipo: 'produto_a_receber', cliente_nome: 'Ana', valor: 25 },
      // A forecast has the number of its visit.
      { id: 7, origem: 'servico_previsto', agendamento_id: 7, servico_nome: 'Unhas', valor: 60 },
    ],
    contas_pagar: [{ ...luz, id: 7, valor: 90, valor_pago: 40, status: 'parcial' }],
    comissoes: [{ ...mensal, id: 8, valor_comissao: 15, valor_pago: 3 }],
  });
  const linha = (nome: string, valor: number, qtd: number) => ({ nome, valor, qtd });
  // Bia has 320 + 30 + 10: the 120 belongs to open bill 9, and the 5 to row 10, which counts for
  // Caio. Ana has the visit at 100 plus the products at 15 and 25. Cash still adds up all five
  // payments, 20 + 5 + 120 + 30 + 10 = 185, since money received isn't merged with sales.
  expect(rankingsDosRelatorios(listas, HOJE)).toEqual({
    topClientes: [
      linha('Bia', 360, 3),
      linha('Ana', 140, 3),
      linha('Não informado', 60, 1),
      linha('Caio', 45, 1),
    ],
    topServicos: [linha('Corte', 145, 2), linha('Unhas', 60, 1)],
    formasPagamento: [linha('Dinheiro', 185, 5), linha('Pix', 50, 1)],
  });
  // Luz is the open bill of 90 plus the 60 of bill 8; the 40 already paid on bill 7 is inside the
  // 90. In the same way the commission counts 15 without its payment of 3.
  expect(rankingsDasSaidas(listas, HOJE).despesasCategorias).toEqual([
    linha('Luz', 150, 2),
    linha('Comissões', 15, 1),
  ]);
});

describe('the file', () => {
  // Index 0 holds the titles, so the first item is at index 1.
  const linhas = async (movimentacoes: LancamentoFinanceiro[], mais: RelatorioFinanceiro = {}) =>
    (await montarCSV(listar({ movimentacoes, ...mais }), HOJE)).split('\n');
  const PAGO = { status: 'pago', data_movimento: '2025-03-01' };

  test('empty: the byte-order mark and the titles', async () => {
    // The byte-order mark lets spreadsheet programs recognise UTF-8 and show the accents. There is
    // no line break after the last line, or the split would give one more entry.
    expect(await linhas([])).toEqual([
      '\ufeff"Data";"Tipo";"Origem";"Descrição";"Categoria";"Pessoa";"Status";"Pagamento";"Quantidade";"Valor total";"Valor pago";"Valor pendente";"Custo";"Lucro"',
    ]);
  });

  // In the first row custo_total wins over custo, so the profit is 90 - 30.5 = 59.5, and nothing
  // is pending because the status is paid, although 10 is missing. In the second a quantity of 0
  // becomes 1, and the value stands in for the absent valor_pago. A courtesy carries no money at
  // all. In the last, texts that begin with =, @ or - get an apostrophe, so that a spreadsheet
  // shows them instead of calculating; the number -80 gets none.
  test.each<[LancamentoFinanceiro, string]>([
    [
      {
        descricao: 'Sérum "novo"',
        origem: 'produto',
        valor: 100,
        valor_pago: 90,
        custo: 10,
        custo_total: 30.5,
        forma_pagamento: 'pix',
        ...PAGO,
      },
      '"2025-03-01";"receita";"produto";"Sérum ""novo""";"";"Não informado";"pago";"Pix";"1";"100";"90";"0";"30.5";"59.5"',
    ],
    [
      { descricao: 'Luz', tipo: 'despesa', valor: 80, quantidade: 0, ...PAGO },
      '"2025-03-01";"despesa";"despesa";"Luz";"";"Não informado";"pago";"Não informado";"1";"80";"80";"0";"0";"-80"',
    ],
    [
      { descricao: 'Corte', forma_pagamento: 'cortesia', valor: 80, ...PAGO },
      '"2025-03-01";"informativo";"outro";"Corte";"";"Não informado";"pago";"Cortesia";"1";"0";"0";"0";"0";"0"',
    ],
    [
      { descricao: '-5% de desconto', cliente_nome: '=HYPERLINK("x")', categoria: '@a', valor: 0, ...PAGO },
      `"2025-03-01";"receita";"outro";"'-5% de desconto";"'@a";"'=HYPERLINK(""x"")";"pago";"Não informado";"1";"0";"0";"0";"0";"0"`,
    ],
  ])('%j', async (item, linha) => {
    expect((await linhas([item]))[1]).toBe(linha);
  });

  test('the same item once; records of different tables with one number both', async () => {
    const conta = { id: 7, origem: 'manual', descricao: 'Luz', valor: 5, data_vencimento: '2025-03-01' };
    const mais = { a_receber: [conta, conta], contas_pagar: [{ ...conta, descricao: 'Água' }] };
    // The titles, the receivable once and the payable: the repeated row is dropped, but the equal
    // id 7 in another table isn't a repetition.
    expect(await linhas([], mais)).toHaveLength(3);
  });

  test('its name', () => {
    // Months count from 0 in Date, so 2 is March. Single digits are padded, which keeps names in
    // order of time when sorted as text.
    expect(nomeDoArquivo(new Date(2025, 2, 5, 23, 4, 9))).toBe('financeiro-2025-03-05-230409');
  });
});
