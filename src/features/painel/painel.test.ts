/*
 * Checks the calculations and wording behind the admin home: period bounds, text formats, money
 * figures, menu badges, summary sentences and rankings. The inputs are small hand-made objects
 * shaped like server replies, often incomplete or with numbers sent as text, so many cases settle
 * what becomes of missing, zero and malformed values. Figures come from calcularFiguras first and
 * are then handed to montarIndicadores or frasesResumo. Dates are passed in, so no result hangs on
 * the day the tests run.
 */
import { formatarData, formatarPercentual, formatarTelefone } from './formatos';
import { calcularFiguras, contasReceberAbertas, distribuicaoStatus, montarIndicadores } from './indicadores';
import { atalhosMenu, quantidadeBadgeAtalho, rotuloAcessivel, textoBadge, totalBadgesMais } from './menu';
import { intervaloDashboard, type PeriodoPainel } from './periodos';
import { frasesResumo, linhaVendaPendente, topClientes, topProfissionais, vendasPendentes } from './resumo';

/**
 * Some texts hold no-break spaces, such as the one topProfissionais puts after "ticket"; turning
 * them into plain ones lets the expected strings be typed normally.
 */
const semEspacoFixo = (texto: string) => texto.replaceAll('\u00a0', ' ');
/**
 * Both ends belong to the period: a bill due on 2026-03-31 still counts in the cases below.
 */
const marco = { inicio: '2026-03-01', fim: '2026-03-31', rotulo: 'Mês atual' };

describe('the period', () => {
  // These times carry no zone, so they are read as local time, just as intervaloDashboard reads
  // them, and the cases hold in any time zone. Stepping back from 31 March is the tricky one: the
  // same day in February doesn't exist and would spill over into March.
  test.each<[PeriodoPainel, string, string, string]>([
    ['mes_passado', '2026-01-15T12:00', '2025-12-01', '2025-12-31'],
    ['mes_passado', '2026-03-31T12:00', '2026-02-01', '2026-02-28'],
    ['proximo_mes', '2026-01-31T12:00', '2026-02-01', '2026-02-28'],
    ['mes_atual', '2028-02-10T12:00', '2028-02-01', '2028-02-29'],
    ['amanha', '2025-12-31T23:30', '2026-01-01', '2026-01-01'],
    ['hoje', '2025-12-31T23:30', '2025-12-31', '2025-12-31'],
  ])('%s at %s', (periodo, agora, inicio, fim) => {
    expect(intervaloDashboard(periodo, new Date(agora))).toMatchObject({ inicio, fim });
  });
});

test('dates, phones and percents as the page shows them', () => {
  // map also hands each formatter the index as a second argument, so an optional second parameter
  // added to one of them would be filled here.
  expect(['2026-03-09T23:50:00Z', '', 'ontem', null].map(formatarData)).toEqual([
    '09/03/2026',
    '-',
    '-',
    '-',
  ]);
  // 55 is both Brazil's country code and an area code. With 12 digits it is dropped as the country
  // code; with 11 it stays as the area code.
  expect(['+55 (11) 98765-4321', '551133334444', '55987654321', '123', ''].map(formatarTelefone)).toEqual([
    '(11) 98765-4321',
    '(11) 3333-4444',
    '(55) 98765-4321',
    '123',
    'Telefone não informado',
  ]);
  // One decimal at most, and none when it rounds to zero: 12.96 becomes 13,0 and is shown as 13%.
  expect([12.5, 12.96, 7, 33.333, 99.97].map(formatarPercentual)).toEqual([
    '12,5%',
    '13%',
    '7%',
    '33,3%',
    '100%',
  ]);
});

describe('figures', () => {
  const financeiro = {
    financeiro: { totais: { faturamento_bruto: 900, saldo_em_caixa: -5 } },
    resumo: { a_receber_em_aberto: 0 },
    contas_receber: [{ data_vencimento: '2026-03-31', status: 'pendente', valor_total: 50 }],
  };

  test('without the finance reply the money cards show a dash, and the dashboard still gives what was invoiced', () => {
    // A reply that arrives with text where the finance block belongs counts the same as no reply.
    for (const ausente of [null, { financeiro: 'indisponível' }]) {
      const figuras = calcularFiguras({ mes: { valor_concluido: 300 } }, ausente as never, marco);
      // The balance is 0 here although nobody knows it, so only financeiroDisponivel can tell an
      // unknown amount from a real zero.
      expect(figuras).toMatchObject({ financeiroDisponivel: false, faturadoLiquido: 300, saldoCaixa: 0 });
      expect(
        montarIndicadores(figuras, 'Hoje')
          .map(({ value }) => value)
          .slice(3),
      ).toEqual(['—', '—', '—', '—', '—']);
    }
  });

  test('a present zero counts, a missing figure goes on to the next', () => {
    const figuras = calcularFiguras({}, financeiro as never, marco);
    // The 0 in resumo wins over the bill of 50 in contas_receber, which would show up here if zero
    // were taken for missing.
    expect(figuras).toMatchObject({ faturadoLiquido: 900, aReceberAberto: 0, saldoCaixa: -5 });
    expect(montarIndicadores(figuras, 'Hoje').at(-1)?.tone).toBe('danger');
    // With the figure gone from resumo, the open bills are added up instead: one of 50, due on the
    // period's last day.
    const semResumo = calcularFiguras({}, { ...financeiro, resumo: {} } as never, marco);
    expect(semResumo.aReceberAberto).toBe(50);
  });

  test('visits of last month that were never concluded are told, where that is known', () => {
    const dica = (mes: object, rotulo: string) =>
      montarIndicadores(calcularFiguras({ mes }, null, marco), rotulo)[0]?.hint;
    // The concluded count is sent as text and still subtracted: 40 - 33 leaves 7.
    const mes = { total_agendamentos: 40, total_concluidos: '33' };
    expect(dica(mes, 'Mês passado')).toBe('Mês passado · 7 sem concluir');
    expect(dica(mes, 'Mês atual')).toBe('Mês atual · pela data agendada');
    // Nothing left over (40 of 40) and an unknown count both fall back to the ordinary hint.
    for (const total_concluidos of [40, undefined])
      expect(dica({ ...mes, total_concluidos }, 'Mês passado')).toBe('Mês passado · pela data agendada');
  });

  test('open receivables: due in the period, not paid, never negative', () => {
    // Only two bills add to the sum: 100 - 40 = 60 from the part-paid one, whose status has stray
    // spaces and a capital, and 7.5 from the one with an empty status. The overpaid bill gives 0
    // and not -20, which would eat into the others; the rest are due after the period, already
    // received or without a readable date.
    const contas = [
      { data_vencimento: '2026-03-31T23:00:00', status: ' Parcial ', valor_total: 100, valor_recebido: 40 },
      { data_vencimento: '2026-04-01', valor_total: 100 },
      { data_vencimento: '2026-03-02', valor_total: 10, valor_recebido: 30 },
      { data_vencimento: '2026-03-02', status: 'recebido', valor_total: 10 },
      { data_vencimento: 'logo', valor_total: 10 },
      { data_vencimento: '2026-03-01', status: '', valor_total: '7.5' },
    ];
    expect(contasReceberAbertas(contas, marco)).toBe(67.5);
  });

  test('rates are worked out when the server has none, and stay within the bar', () => {
    // 2 cancelled of 8 make 25%. 250 concluded against 100 expected would be 250%, and is held at
    // 100.
    const mes = {
      total_cancelados: 2,
      total_agendamentos_bruto: 8,
      valor_previsto: 100,
      valor_concluido: 250,
    };
    expect(calcularFiguras({ mes }, null, marco)).toMatchObject({
      taxaCancelamento: 25,
      realizacaoPrevisto: 100,
    });
  });

  // The inputs are waiting, confirmed, cancelled and the gross total; then come the teeth for each
  // part and for the whole comb. In the first row the parts add up to 10, more than the gross 8,
  // so 10 is the base and each appointment gets 2 of the 20 teeth. In the last, 2.5 counts as 2: 1
  // and 2 out of 3 give 4 and 8 of 12.
  test.each([
    ['few appointments end where a tooth ends', [0, 8, 2, 8], [0, 16, 4], 20],
    ['one among hundreds still shows', [1, 399, 1, 401], [1, 18, 1], 20],
    ['the rest stays empty', [1, 1, 0, 13], [1, 1, 0], 13],
    ['nothing at all', [0, 0, 0, 0], [0, 0, 0], 12],
    ['a count that isn’t whole', [1, 2.5, 0, 3.5], [4, 8, 0], 12],
  ])('the comb of statuses: %s', (_caso, [aguardando, confirmados, cancelados, bruto], partes, dentes) => {
    const mes = {
      aguardando_confirmacao: aguardando,
      total_confirmados: confirmados,
      total_cancelados: cancelados,
      total_agendamentos_bruto: bruto,
    };
    expect(distribuicaoStatus({ mes })).toMatchObject({ partes, dentes });
  });
});

test('badges count what waits in each area', () => {
  // More appointments are concluded than booked today, which must not give a negative badge. The
  // total of 5 is the 2 reviews plus the 3 in the queue, sent as text.
  const fontes = {
    dashboard: { hoje: { total_agendamentos: 5, total_concluidos: 7 }, pacotes: { pendentes: 120 } },
    pendencias: { configuracoes: { avaliacoes_pendentes: 2 }, cupons: {}, lista_espera: { na_fila: '3' } },
    vendasProdutosPendentes: 1,
  } as never;
  // Shortcuts are found by their visible title, so renaming one in the menu breaks this lookup.
  const contagem = (titulo: string) =>
    quantidadeBadgeAtalho(
      atalhosMenu.find((atalho) => atalho.titulo === titulo)!,
      fontes,
    );
  expect(['Duzava', 'Pacotes e Fidelidade', 'Produtos', 'Financeiro'].map(contagem)).toEqual([0, 120, 1, 0]);
  expect(totalBadgesMais(fontes)).toBe(5);
  // Zero gives undefined, hence no badge, and fractions are cut, not rounded.
  expect([0, 99, 100, 2.7].map(textoBadge)).toEqual([undefined, '99', '99+', '2']);
  expect(rotuloAcessivel('Pacotes', 1)).toBe('Pacotes, 1 pendência');
});

test('the summary says only what the period has', () => {
  const vazio = calcularFiguras(null, null, marco);
  expect(frasesResumo(null, vazio, 'Hoje').map(({ texto }) => semEspacoFixo(texto))).toEqual([
    'Hoje: — atendimentos concluídos e — em valor faturado.',
  ]);
  // The day is "-", which counts as not given, but the hour alone is enough for the sentence.
  // Available minutes without an occupancy still say 0%.
  const dashboard = {
    mes: { total_concluidos: 1 },
    gestao: {
      minutos_disponiveis_periodo: 480,
      dia_mais_forte: '-',
      horario_mais_forte: '14h',
      clientes_sem_retorno_45d: 4,
    },
  };
  const lidas = calcularFiguras(dashboard, null, marco);
  const frases = frasesResumo(dashboard, lidas, 'Mês atual').map(({ texto }) => semEspacoFixo(texto));
  // The clients without a return add a further sentence, so only the first three are compared.
  expect(frases.slice(0, 3)).toEqual([
    'Mês atual: 1 atendimento concluído e R$ 0,00 em valor faturado.',
    'A ocupação da agenda no mês atual está em 0%.',
    'Maior procura no mês atual: -, principalmente 14h.',
  ]);
  expect(frasesResumo(dashboard, lidas, 'Amanhã')[1]?.texto).toMatch(/^A ocupação da agenda amanhã está/);
});

test('rankings and pending sales keep the server order and their limits', () => {
  // Each quantity equals its index, so the details reveal both the order and the cut at five.
  const dashboard = {
    top_clientes: Array.from({ length: 12 }, (_, i) => ({ id: i, quantidade: i, telefone: '' })),
    top_profissionais: [{ id: 1, nome: 'Ana', atendimentos: 1, atendimentos_pacote: 2, ticket_medio: 80 }],
    vendas_produtos_pendentes: [],
    produtos: { vendas_pendentes: [{ id: 1 }] },
  } as never;
  expect(topClientes(dashboard).map(({ detalhe }) => detalhe.split(' · ')[1])).toEqual([
    '0 agendas',
    '1 agenda',
    '2 agendas',
    '3 agendas',
    '4 agendas',
  ]);
  expect(semEspacoFixo(topProfissionais(dashboard)[0]!.detalhe)).toBe(
    '1 atendimento · 2 via pacote · ticket R$ 80,00',
  );
  // An empty list is an answer: the sale under produtos must not take its place.
  expect(vendasPendentes(dashboard)).toEqual([]);
  const venda = { data_agendamento: '2026-03-09', hora_agendamento: '14:30:00', valor_total: 10 };
  expect(semEspacoFixo(linhaVendaPendente(venda as never).quando)).toBe('09/03/2026 às 14:30 · R$ 10,00');
  expect(linhaVendaPendente({} as never).quando).toContain('Sem data vinculada');
});
