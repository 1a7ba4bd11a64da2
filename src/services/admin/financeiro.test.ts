/** @jest-environment node */
import { usarServico } from '../../../local-service/paraTestes';
import {
  buscarFinanceiroAdminMobile,
  criarContaPagarFinanceiraAdminMobile,
  criarContaReceberFinanceiraAdminMobile,
  criarMovimentacaoFinanceiraAdminMobile,
  editarContaPagarFinanceiraAdminMobile,
  editarContaReceberFinanceiraAdminMobile,
  excluirComissaoFinanceiraAdminMobile,
  excluirContaPagarFinanceiraAdminMobile,
  excluirContaReceberFinanceiraAdminMobile,
  excluirMovimentacaoFinanceiraAdminMobile,
  marcarComissoesComoPagasEmLoteAdminMobile,
  marcarContaPagarComoPagaAdminMobile,
  type FiltroFinanceiro,
  type LancamentoFinanceiro,
  type LancamentoPayload,
} from './financeiro';

const SLUG = 'studio-aurora';
const MARCO = { data_inicio: '2025-03-01', data_fim: '2025-03-31' };

/**
 * The service's clock stands inside `MARCO`, so the default report covers its current day.
 */
const servico = usarServico({ agora: '2025-03-12T10:30' });
const { token } = servico.sessao('admin');

const relatorio = (filtro: FiltroFinanceiro = MARCO) => buscarFinanceiroAdminMobile(SLUG, token, filtro);
/**
 * The cash balance is accumulated and does not depend on the filter, so the default month will do.
 * A missing figure turns into `NaN`, which fails a `toBeCloseTo` check instead of passing as zero.
 */
const saldo = async () => Number((await relatorio()).resumo?.saldo_em_caixa);
/**
 * A missing list or field counts as 0, since each source of an entry fills only some of the
 * amounts.
 */
const somar = (lista: LancamentoFinanceiro[] | null | undefined, campo: keyof LancamentoFinanceiro) =>
  (lista ?? []).reduce((total, item) => total + Number(item[campo] ?? 0), 0);

/**
 * A complete payload that serves movements, bills and receivables alike, with the same person
 * under all three names. The due date is the 31st so that a monthly series runs into shorter
 * months. A test that changes the amount has to change `valor` and `valor_total` together.
 */
const conta = (mudancas: Partial<LancamentoPayload> = {}): LancamentoPayload => ({
  descricao: 'Contador',
  categoria: 'Contas fixas',
  pessoa: 'Escritório Minas',
  fornecedor: 'Escritório Minas',
  cliente_nome: 'Escritório Minas',
  valor: 333.33,
  valor_total: 333.33,
  valor_pago: 0,
  valor_recebido: 0,
  data_movimento: '2025-01-31',
  data_vencimento: '2025-01-31',
  forma_pagamento: 'pix',
  status: 'pendente',
  observacao: null,
  recorrente: false,
  recorrencia: null,
  quantidade_recorrencias: 1,
  escopo: 'este',
  ...mudancas,
});
/**
 * Picks the test's own bills out of those the service already has, by the default description of
 * `conta`.
 */
const doContador = async (filtro: FiltroFinanceiro) =>
  ((await relatorio(filtro)).contas_pagar ?? []).filter((c) => c.descricao === 'Contador');

it('sends only the filters that are set', async () => {
  await relatorio({ ...MARCO, profissional_id: '', servico_id: 0, status: 'todos' });
  // The empty start date is dropped, and the number 7 arrives as the text "7".
  await relatorio({ data_inicio: '', servico_id: 7, status: 'cancelado' });
  expect(servico.pedidos.map((p) => p.query)).toEqual([MARCO, { servico_id: '7', status: 'cancelado' }]);
});

it('lists records only, whatever came in their place', async () => {
  const corpo = { movimentacoes: ['x', 3], a_receber: [{ id: 7 }, null] };
  // Replaces the report's answer with lists that hold texts, a number and a null.
  servico.ajustar({ caminho: '/financeiro', status: 200, corpo });
  // A list with no records left stays as an empty list, and lists that did not come are not added.
  expect(await relatorio()).toEqual({ movimentacoes: [], a_receber: [{ id: 7 }] });
});

it('adds up: the figures are those of the lists', async () => {
  const r = await relatorio();
  const entradas = r.movimentacoes?.filter((m) => m.tipo === 'receita') ?? [];
  // A card payment that the operator still owes is a receipt on paper only and is no part of
  // `recebido_periodo`. A missing flag converts to `NaN`, which counts as not waiting.
  const emCaixa = entradas.filter((m) => !Number(m.cartao_aguardando_repasse));
  // Sums of decimals differ in their last binary digits, hence closeness to six places rather than
  // equality.
  expect(somar(emCaixa, 'valor_pago')).toBeCloseTo(Number(r.resumo?.recebido_periodo), 6);
  expect(Number(r.resumo?.recebido_periodo) - somar(r.saidas, 'valor_pago')).toBeCloseTo(
    Number(r.resumo?.caixa_liquido),
    6,
  );
  // The finance screen tells the agenda's forecast from what is owed already by these names.
  const devidos = r.a_receber?.filter((c) => !/(_previsto|_didura)$/.test(c.grupo_receber || c.origem || ''));
  // What is owed is the total less what was paid: 100 with 40 paid leaves 60. Forecast entries
  // were left out above, because this figure does not include them.
  expect(somar(devidos, 'valor_total') - somar(devidos, 'valor_pago')).toBeCloseTo(
    Number(r.resumo?.a_receber_em_aberto),
    6,
  );
  // There is no fallback to 0 here: a line without the figure makes the sum `NaN` and fails the
  // test.
  const faturado = (lista: { entrada_consolidada?: unknown }[] | null | undefined) =>
    (lista ?? []).reduce((total, linha) => total + Number(linha.entrada_consolidada), 0);
  // The same income is split by service and then by professional, so both splits must add up to
  // the one total.
  expect(faturado(r.por_servico)).toBeCloseTo(Number(r.resumo?.entrada_consolidada), 6);
  expect(faturado(r.por_profissional)).toBeCloseTo(Number(r.resumo?.entrada_consolidada), 6);
  const dias = (r.serie_status ?? []).reduce((total, linha) => total + Number(linha.quantidade), 0);
  expect(dias).toBe(r.resumo?.total_agendamentos);

  // The filter narrows the breakdown to one professional but must leave the accumulated cash
  // alone.
  const umProfissional = await relatorio({ ...MARCO, profissional_id: 2 });
  expect(umProfissional.por_profissional?.map((p) => p.nome)).toEqual(['Rafael Lima']);
  expect(umProfissional.resumo?.saldo_em_caixa).toBe(r.resumo?.saldo_em_caixa);
});

it('keeps a series of bills on the last day of short months, and reaches only what is asked', async () => {
  const serie = { recorrente: true, recorrencia: 'mensal', quantidade_recorrencias: 5 };
  await criarContaPagarFinanceiraAdminMobile(SLUG, token, conta(serie));
  const ano = { data_inicio: '2025-01-01', data_fim: '2025-12-31' };
  const vencimentos = async () => (await doContador(ano)).map((c) => c.data_vencimento);
  // March returns to the 31st after 28 February, so each date is counted from the first one;
  // counted from the one before, March would fall on the 28th.
  expect(await vencimentos()).toEqual(['2025-01-31', '2025-02-28', '2025-03-31', '2025-04-30', '2025-05-31']);

  // Skips January and relies on the report listing the bills by due date, as just checked.
  const [, fevereiro, marco, abril] = (await doContador(ano)).map((c) => Number(c.id));
  // Empties the log so that the deletion is its first entry.
  servico.pedidos = [];
  await excluirContaPagarFinanceiraAdminMobile(SLUG, token, fevereiro!);
  expect(servico.pedidos[0]?.query).toEqual({ escopo: 'este' });
  // Starting from April, "proximos" takes April and May away and leaves January, which is earlier,
  // and March.
  await excluirContaPagarFinanceiraAdminMobile(SLUG, token, abril!, 'proximos');
  expect(await vencimentos()).toEqual(['2025-01-31', '2025-03-31']);

  const novoValor = conta({ valor: 350, valor_total: 350, data_vencimento: '2025-03-20', escopo: 'todos' });
  await editarContaPagarFinanceiraAdminMobile(SLUG, token, marco!, novoValor);
  expect((await doContador(ano)).map((c) => [c.valor_total, c.data_vencimento])).toEqual([
    [350, '2025-01-31'],
    [350, '2025-03-20'],
  ]);

  const antes = await saldo();
  // No amount is given, so the bill is settled for its own, by now 350.
  await marcarContaPagarComoPagaAdminMobile(SLUG, token, marco!);
  await expect(marcarContaPagarComoPagaAdminMobile(SLUG, token, marco!)).rejects.toMatchObject({
    status: 409,
  });
  // Only one payment may have left the cash, although two were tried.
  expect(await saldo()).toBeCloseTo(antes - 350, 6);
});

it('changes and deletes one receivable of a series, and leaves the others and the bills to pay', async () => {
  const serie = { recorrente: true, recorrencia: 'mensal', quantidade_recorrencias: 3 };
  await criarContaReceberFinanceiraAdminMobile(SLUG, token, conta({ ...serie, descricao: 'Cadeira' }));
  // Finds the receivables by client, because the description changes during the test. The bills to
  // pay are counted too, to show that the two kinds do not touch each other.
  const ler = async () => {
    const { contas_receber, contas_pagar } = await relatorio();
    const cadeiras = (contas_receber ?? []).filter((c) => c.cliente_nome === 'Escritório Minas');
    return { cadeiras, aPagar: contas_pagar?.length };
  };
  const { cadeiras, aPagar } = await ler();
  const [janeiro, fevereiro] = cadeiras.map((c) => Number(c.id));
  const mudada = conta({ descricao: 'Cadeira 2', data_vencimento: '2025-01-30' });
  await editarContaReceberFinanceiraAdminMobile(SLUG, token, janeiro!, mudada);
  await excluirContaReceberFinanceiraAdminMobile(SLUG, token, fevereiro!);
  // Checked before `ler` runs again, as that would put another request last in the log.
  expect(servico.pedidos.at(-1)?.query).toEqual({ escopo: 'este' });
  const depois = await ler();
  // January is listed although the report is for March: unpaid receivables from earlier months
  // stay in view.
  expect(depois.cadeiras.map((c) => [c.descricao, c.data_vencimento])).toEqual([
    ['Cadeira 2', '2025-01-30'],
    ['Cadeira', '2025-03-31'],
  ]);
  expect(depois.aPagar).toBe(aPagar);
});

it('pays commissions together, and undoes one', async () => {
  const abertas = ((await relatorio()).comissoes ?? []).filter((c) => c.status === 'pendente').slice(0, 3);
  const ids = abertas.map((c) => Number(c.id));
  const antes = await saldo();
  // The stray `ids` is there on purpose: the ids given as an argument must win over it.
  const baixa = { data_movimento: '2025-03-12', forma_pagamento: 'pix', ids: [999] };
  await marcarComissoesComoPagasEmLoteAdminMobile(SLUG, token, ids, baixa);
  expect(servico.pedidos.at(-1)?.corpo).toEqual({ ...baixa, ids });
  expect(await saldo()).toBeCloseTo(antes - somar(abertas, 'valor_comissao'), 6);
  // Undoing the first payment returns only its amount, so the cash is then short by the other two.
  await excluirComissaoFinanceiraAdminMobile(SLUG, token, ids[0]!);
  expect(await saldo()).toBeCloseTo(antes - somar(abertas.slice(1), 'valor_comissao'), 6);
  expect((await relatorio()).comissoes?.find((c) => c.id === ids[0])).toMatchObject({ status: 'pendente' });
});

it('deletes a typed entry, and refuses to delete what another area made', async () => {
  const antes = await saldo();
  // Already paid, so the cash must rise at once by the full amount.
  const entrada = conta({
    tipo: 'receita',
    valor_pago: 333.33,
    status: 'pago',
    data_movimento: '2025-03-11',
  });
  await criarMovimentacaoFinanceiraAdminMobile(SLUG, token, entrada);
  expect(await saldo()).toBeCloseTo(antes + 333.33, 6);
  const { movimentacoes } = await relatorio();
  const criada = movimentacoes?.find((m) => m.descricao === 'Contador' && m.tipo === 'receita');
  await excluirMovimentacaoFinanceiraAdminMobile(SLUG, token, Number(criada?.id));
  expect(await saldo()).toBeCloseTo(antes, 6);
  // Taken from the same report, read before the deletion; an entry that came from a service
  // belongs to the agenda and is refused with 409.
  const servicoPago = movimentacoes?.find((m) => m.origem === 'servico');
  await expect(
    excluirMovimentacaoFinanceiraAdminMobile(SLUG, token, Number(servicoPago?.id)),
  ).rejects.toMatchObject({ status: 409 });
});
