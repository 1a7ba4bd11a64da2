/*
 * Checks the rules that decide which record a financial row stands for, what may be done to it,
 * and what is sent when it is created or edited. The first half follows a row through
 * `obterAcaoExclusaoFinanceira`, `obterBaixa` and `acharAlvo`, then from a payment to its bill.
 * The second half takes drafts, new or opened from such a target, through `montarPayload`,
 * `conferirLancamento` and `avisoForaDoPeriodo`. Days are fixed strings, so the results don't
 * depend on when the tests run.
 */
import {
  acharAlvo,
  acharDeNovo,
  avisoContaInteira,
  obterAcaoExclusaoFinanceira,
  obterBaixa,
  resumoDaBaixa,
  tipoDoAlvo,
  type Baixa,
} from './acoes';
import type { Fonte, ItemFinanceiro } from './item';
import {
  avisoForaDoPeriodo,
  conferirLancamento,
  editarLancamento,
  montarPayload,
  novoLancamento,
  podeTrocarTipo,
} from './lancamento';
import type { Aba } from './tabelas';

/**
 * Handed to the drafts as the current day; it lies inside the March period used by the last table.
 */
const HOJE = '2025-03-10';
/**
 * An open item with a due day and a `valor_recebido` key, the two things `obterBaixa` asks for
 * before it answers 'receber' or 'pacote'. Cases spread their own fields over it.
 */
const ABERTA = { valor: 100, valor_recebido: 0, status: 'pendente', data_vencimento: '2025-03-20' };

// Every one of them has the number 7, each in a table of its own.
test.each<[string, Fonte, Aba, ItemFinanceiro, string, string | null]>([
  ['a bill', 'conta_pagar', 'a_pagar', { origem: 'conta_pagar' }, 'conta_pagar', 'pagar'],
  ['a bill typed by hand', 'conta_pagar', 'a_pagar', { origem: 'manual' }, 'conta_pagar', 'pagar'],
  [
    'a bill made by a purchase',
    'conta_pagar',
    'a_pagar',
    { referencia_id: 3, referencia_tipo: 'compra' },
    'conta_pagar',
    'pagar',
  ],
  ['a product commission', 'comissao', 'a_pagar', { origem: 'produto' }, 'comissao', 'comissao'],
  ['a cancelled commission', 'comissao', 'comissoes', { status: 'cancelado' }, 'comissao', null],
  ['a commission paid already', 'comissao', 'comissoes', { status: 'pago' }, 'comissao', null],
  ['a receivable', 'a_receber', 'em_aberto', { origem: 'manual' }, 'conta_receber', 'receber'],
  [
    'a visit on credit',
    'a_receber',
    'em_aberto',
    { origem: 'servico', referencia_tipo: 'agendamento_fiado' },
    'bloqueado',
    'receber',
  ],
  [
    "a visit's balance",
    'a_receber',
    'em_aberto',
    { origem: 'agendamento', agendamento_id: 7 },
    'bloqueado',
    'receber',
  ],
  [
    'a forecast',
    'a_receber',
    'em_aberto',
    { grupo_receber: 'previsto_didura', origem: 'servico_previsto', valor_recebido: undefined },
    'bloqueado',
    null,
  ],
  [
    'a card transfer',
    'a_receber',
    'em_aberto',
    { origem: 'cartao_operadora', referencia_tipo: 'pagamento_transacao' },
    'bloqueado',
    'receber',
  ],
  ['a package', 'a_receber', 'em_aberto', { origem: 'pacote' }, 'bloqueado', 'pacote'],
  [
    'a product order',
    'a_receber',
    'em_aberto',
    { origem: 'produto', referencia_tipo: 'produto_a_receber' },
    'bloqueado',
    'produto',
  ],
  ['a debt of unknown kind', 'a_receber', 'em_aberto', { origem: 'fiado' }, 'bloqueado', 'receber'],
  [
    'a sale to be paid later',
    'a_receber',
    'em_aberto',
    { origem: 'venda', forma_pagamento: 'fiado' },
    'bloqueado',
    'receber',
  ],
  [
    "a product sale's rest on credit",
    'a_receber',
    'em_aberto',
    { origem: 'produto', referencia_tipo: 'produto_fiado' },
    'bloqueado',
    'receber',
  ],
  [
    'a product on credit',
    'a_receber',
    'em_aberto',
    { origem: 'produto_fiado', referencia_tipo: 'conta_receber' },
    'conta_receber',
    'receber',
  ],
  [
    'a debt typed by hand',
    'a_receber',
    'em_aberto',
    { origem: 'manual', referencia_id: 3, referencia_tipo: 'manual', forma_pagamento: 'fiado' },
    'conta_receber',
    'receber',
  ],
  [
    'an entry that refers to itself',
    'movimento',
    'receitas',
    { origem: 'manual', referencia_id: 3, referencia_tipo: 'manual', status: 'pago' },
    'movimentacao',
    null,
  ],
  ['an entry', 'movimento', 'receitas', { origem: 'manual', status: 'pago' }, 'movimentacao', null],
  ['a service paid', 'movimento', 'receitas', { origem: 'servico', status: 'pago' }, 'bloqueado', null],
  ['a commission paid', 'saida', 'despesas', { origem: 'produto', tipo: 'despesa' }, 'bloqueado', null],
])('%s', (_nome, fonte, aba, registro, acao, baixa) => {
  // `fonte` comes last so that no case can override the list it is said to come from, while a case
  // may still replace the status or the amounts of `ABERTA`.
  const item: ItemFinanceiro = { id: 7, ...ABERTA, ...registro, fonte };
  // Spreading an undefined value leaves the key in place, and `obterBaixa` tests for the key with
  // `in`. Without the delete, the forecast would come out as 'receber' instead of null. Cases that
  // don't mention the key keep the 0 of `ABERTA`.
  if (registro.valor_recebido === undefined && 'valor_recebido' in registro) delete item.valor_recebido;
  expect([obterAcaoExclusaoFinanceira(item, aba), obterBaixa(item, aba)]).toEqual([acao, baixa]);
  // Commissions and locked rows have no target. The others must give 7 even where `referencia_id`
  // is 3, because a reference of kind 'compra' or 'manual' doesn't name the record's own table.
  expect(acharAlvo(item, aba, null)?.id).toBe(['comissao', 'bloqueado'].includes(acao) ? undefined : 7);
});

// Covers whose name is shown: the client for a receivable, the description for a bill without a
// person, the professional for a commission. A card transfer goes by its title although it carries
// a client's name.
test.each<[Baixa, ItemFinanceiro, string]>([
  [
    'receber',
    { cliente_nome: 'Mariana Alves', valor_recebido: 50 },
    'Mariana Alves: R$ 450,00, de uma vez só.',
  ],
  ['pagar', { descricao: 'Aluguel' }, 'Aluguel: R$ 500,00, de uma vez só.'],
  ['comissao', { cliente_nome: 'Ana', profissional_nome: 'Camila' }, 'Camila: R$ 500,00, de uma vez só.'],
  [
    'receber',
    { cliente_nome: 'Ana', origem: 'cartao_operadora', descricao: 'Repasse' },
    'Repasse: R$ 500,00, de uma vez só.',
  ],
])('before it is settled (%s) %j is named as %s', (baixa, campos, texto) => {
  // The amount is what remains open: 500 less 50 received gives R$ 450,00. Formatted money may
  // hold a no-break space, which `\s` matches, so it is turned into a plain one before comparing.
  expect(resumoDaBaixa({ ...ABERTA, valor: 500, ...campos }, baixa).replace(/\s/g, ' ')).toBe(texto);
});

test('a reference counts only with its kind; a payment leads to its bill', () => {
  const conta = { id: 7, ...ABERTA, origem: 'manual', fonte: 'conta_pagar' } as const;
  // The reference 9 has no kind here, so the row's own 7 wins; the next check adds the kind and
  // gets 9.
  expect(acharAlvo({ ...conta, referencia_id: 9 }, 'a_pagar', null)?.id).toBe(7);
  expect(acharAlvo({ ...conta, referencia_id: 9, referencia_tipo: 'conta_pagar' }, 'a_pagar', null)?.id).toBe(
    9,
  );

  // A payment of 40 with its own number, 70, that points to bill 7. Its `fonte` is 'saida', not
  // one of the bill's own lists, so the reference decides.
  const pagamento = { id: 70, referencia_id: 7, referencia_tipo: 'conta_pagar', origem: 'manual', valor: 40 };
  const paga = { ...pagamento, tipo: 'despesa', fonte: 'saida' } as const;
  const alvo = acharAlvo(paga, 'despesas', { contas_pagar: [conta] });
  // The amount must be the bill's 100, not the payment's 40: the target carries the record found
  // in `contas_pagar`, and the editor is filled from it.
  expect(alvo).toMatchObject({ tabela: 'conta_pagar', id: 7, item: { valor: 100 } });
  expect(tipoDoAlvo(alvo!, 'despesas')).toBe('conta_pagar');
  expect(avisoContaInteira(alvo!, paga).replace('\u00a0', ' ')).toMatch(
    /inteira.* R\$ 100,00 ainda em aberto/,
  );
  // Without a report the bill can't be looked up and the target holds the payment itself. The
  // warning still says the whole bill goes, but names no open amount, since the payment's figures
  // aren't the bill's.
  expect(avisoContaInteira(acharAlvo(paga, 'despesas', null)!, paga)).toMatch(/inteira será removida\.$/);
  // The row is the bill itself, so nothing goes besides what the user sees.
  expect(avisoContaInteira(acharAlvo(conta, 'a_pagar', null)!, conta)).toBe('');
  // Only rows with the same `fonte` as the one tapped are searched, so bill 7 is reached again
  // through payment 70 and not directly.
  expect(acharDeNovo(alvo!, paga, 'despesas', { saidas: [paga], contas_pagar: [conta] })).toEqual(alvo);
  // The payment alone says nothing of the bill's whole amount.
  expect(acharDeNovo(alvo!, paga, 'despesas', { saidas: [paga] })).toBeUndefined();
});

/**
 * No report is passed, so the draft is filled from the item given. The `!` holds only for items
 * that can be edited; a commission or a locked row would have no target.
 */
const editar = (item: ItemFinanceiro, aba: Aba) => editarLancamento(acharAlvo(item, aba, null)!, aba, HOJE);

describe('editing', () => {
  test('a new name leaves a paid bill as it was, on its own two days', () => {
    const rascunho = editar(
      {
        id: 7,
        fonte: 'conta_pagar',
        valor: 100,
        valor_pago: 100,
        status: 'pago',
        data_pagamento: '2025-03-02',
        data_vencimento: '2025-04-20',
        descricao: 'Luz',
        categoria: 'Contas fixas',
        fornecedor: 'Companhia',
        forma_pagamento: 'boleto',
        observacao: 'Nota 12',
        recorrencia_tipo: 'anual',
      },
      'a_pagar',
    );
    // The day in the form is the due day, not the day of payment.
    expect(rascunho).toMatchObject({ descricao: 'Luz', dataMovimento: '2025-04-20' });
    // Only the name was changed, so the payment has to survive: still paid, 100, on 2025-03-02,
    // with the due day apart in `data_vencimento`. `recorrencia_tipo` alone is enough for the bill
    // to count as recurring.
    expect(montarPayload({ ...rascunho, descricao: 'Luz do salão', escopo: 'proximos' })).toMatchObject({
      descricao: 'Luz do salão',
      categoria: 'Contas fixas',
      fornecedor: 'Companhia',
      forma_pagamento: 'boleto',
      observacao: 'Nota 12',
      recorrente: true,
      recorrencia: 'anual',
      escopo: 'proximos',
      status: 'pago',
      valor_pago: 100,
      data_movimento: '2025-03-02',
      data_vencimento: '2025-04-20',
    });
  });

  test('a corrected entry is paid with its new amount', () => {
    const entrada = { id: 7, fonte: 'movimento', origem: 'manual', valor: 80, valor_pago: 80 } as const;
    const rascunho = editar(entrada, 'receitas');
    // The old paid amount equals the old total, so it follows the correction from 80 to 90 instead
    // of leaving the entry partly paid.
    expect(montarPayload({ ...rascunho, valor: '90' })).toMatchObject({
      status: 'pago',
      valor_pago: 90,
      tipo: 'receita',
    });
    // A paid amount that differs from the total is kept in the field, and so is a 0 that was
    // really recorded. In the third case nothing is recorded as paid, and the field stays empty.
    expect(editar({ ...entrada, valor_pago: 30.5 }, 'receitas').valorPago).toBe('30,50');
    expect(editar({ ...entrada, valor_pago: 0 }, 'receitas').valorPago).toBe('0,00');
    expect(editar({ ...entrada, valor_pago: null, valor_recebido: 0 }, 'receitas').valorPago).toBe('');
    // The sum is 0.30000000000000004 in floating point; the form must show two decimals.
    expect(editar({ ...entrada, valor: 0.1 + 0.2 }, 'receitas').valor).toBe('0,30');
    // Money in and money out are both 'movimentacao', so an entry may change between them. A bill
    // is another table's record, which the same number would not find.
    expect(podeTrocarTipo(rascunho, 'despesa')).toBe(true);
    expect(podeTrocarTipo(rascunho, 'conta_pagar')).toBe(false);
  });

  test('a bill keeps its kind', () => {
    const rascunho = editar({ id: 7, fonte: 'conta_pagar', valor: 5 }, 'a_pagar');
    expect(podeTrocarTipo(rascunho, 'conta_pagar')).toBe(true);
    expect(podeTrocarTipo(rascunho, 'despesa')).toBe(false);
  });
});

/**
 * Written the way a user types: spaces around the name, a currency sign and a thousands dot.
 * `SEMPRE` below holds what these must become in every payload, whatever the kind.
 */
const NOVO = { ...novoLancamento(HOJE), descricao: ' Aluguel ', valor: 'R$ 1.200,00' };
const SEMPRE = { descricao: 'Aluguel', valor: 1200, valor_total: 1200, pessoa: null, cliente_nome: null };

// Bills take their status from what was paid: nothing gives 'pendente', 200 of 1200 gives
// 'parcial', 1200 gives 'pago'. Money in is always 'pago', even with a typed 0, and counts as paid
// in full when no amount is typed. The number of repeats is 1 while the switch is off, even if 9
// was typed, and 12 when it is on and the field is empty.
test.each([
  [{ tipoLancamento: 'receita' }, { status: 'pago', valor_pago: 1200, valor_recebido: 0, tipo: 'receita' }],
  [{ tipoLancamento: 'conta_pagar' }, { status: 'pendente', valor_pago: 0, recorrente: false }],
  [
    { tipoLancamento: 'conta_pagar', valorPago: '200' },
    { status: 'parcial', valor_recebido: 200 },
  ],
  [{ tipoLancamento: 'conta_receber', valorPago: '1200' }, { status: 'pago' }],
  [
    { tipoLancamento: 'receita', valorPago: '0' },
    { status: 'pago', valor_pago: 0 },
  ],
  [{ recorrente: true }, { recorrente: false, recorrencia: 'mensal', quantidade_recorrencias: 12 }],
  [{ quantidadeRecorrencias: '9' }, { recorrencia: null, quantidade_recorrencias: 1 }],
  [{ recorrente: true, quantidadeRecorrencias: '' }, { quantidade_recorrencias: 12 }],
] as const)('%j sends %j', (mudancas, esperado) => {
  const rascunho = { ...NOVO, ...mudancas };
  const payload = montarPayload(rascunho);
  expect(payload).toMatchObject({ ...SEMPRE, ...esperado });
  const conta = ['conta_pagar', 'conta_receber'].includes(rascunho.tipoLancamento);
  // Checked apart because `toMatchObject` ignores extra keys and would not notice a `tipo` sent
  // with a bill.
  expect(payload.tipo).toBe(conta ? undefined : rascunho.tipoLancamento);
});

// Each case spoils one field of a draft that is otherwise valid. '1.200' is refused because the
// dot could mark thousands or decimals, while '1234.5' passes in the test further down.
test.each([
  [{ descricao: ' ' }, 'descricao', /^Informe a descrição\.$/],
  [{ valor: '0,00' }, 'valor', /^Informe um valor maior que zero\.$/],
  [{ valor: '' }, 'valor', /^Informe um valor maior que zero\.$/],
  [{ valor: '1.200' }, 'valor', /^Valor: confira/],
  [{ valorPago: 'cem' }, 'valorPago', /^Valor recebido: confira/],
  [{ valorPago: '-5', tipoLancamento: 'conta_pagar' as const }, 'valorPago', /^Valor já pago: confira/],
  [{ dataMovimento: '10/03/2025' }, 'dataMovimento', /AAAA-MM-DD/],
  [
    { tipoLancamento: 'conta_pagar' as const, recorrente: true, quantidadeRecorrencias: '1' },
    'quantidadeRecorrencias',
    /^Quantidade de lançamentos: de 2 a 60\.$/,
  ],
])('%j stops at %s', (mudancas, campo, mensagem) => {
  const falta = conferirLancamento({ ...NOVO, ...mudancas });
  // `toEqual` demands exactly one field and its message, which is what the form needs to point at
  // the place to correct.
  expect(falta).toEqual({ campo, mensagem: expect.stringMatching(mensagem) });
});

test('an entry that can be saved misses nothing', () => {
  expect(conferirLancamento({ ...NOVO, valor: '1234.5', valorPago: '0,5' })).toBeNull();
});

/**
 * The presence of `alvo` is what makes a draft an edit rather than a new entry.
 */
const EDITADA = { alvo: { tabela: 'conta_pagar', id: 7, item: {} } } as const;

test.each([
  [{}, '2025-04-05', true],
  [{}, '2025-02-28', true],
  [{}, '2025-03-31', false],
  // What is still to be received is listed whatever its day.
  [{ tipoLancamento: 'conta_receber', valorPago: '200' }, '2025-04-05', false],
  [{ tipoLancamento: 'conta_receber', valorPago: '1200' }, '2025-04-05', true],
  [{ tipoLancamento: 'conta_pagar', recorrente: true }, '2025-02-28', false],
  [{ tipoLancamento: 'conta_pagar', recorrente: true }, '2025-04-05', true],
  // The switch of another kind, which money in and out don't have.
  [{ recorrente: true }, '2025-02-28', true],
  [{ ...EDITADA, tipoLancamento: 'conta_pagar', recorrente: true }, '2025-02-28', true],
  [{ ...EDITADA, tipoLancamento: 'conta_pagar', recorrente: true, escopo: 'todos' }, '2025-02-28', false],
  [{ ...EDITADA, tipoLancamento: 'conta_pagar' }, '2025-04-05', true],
  // Overdue, and listed as such.
  [{ ...EDITADA, tipoLancamento: 'conta_pagar' }, '2025-01-20', false],
] as const)('%j for %s is out of March: %s', (mudancas, dataMovimento, fora) => {
  const periodo = { dataInicio: '2025-03-01', dataFim: '2025-03-31' };
  const aviso = avisoForaDoPeriodo({ ...NOVO, ...mudancas, dataMovimento }, '2025-01-20', periodo);
  // Turns '2025-04-05' into '05/04/2025' by text alone, with no `Date` whose time zone could shift
  // the day.
  const dia = dataMovimento.split('-').reverse().join('/');
  expect(aviso).toBe(fora ? `A data dele, ${dia}, está fora do período da tela.` : '');
});
