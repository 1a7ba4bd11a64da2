/*
 * Pins down how finance items are read, mostly as tables of a record and the result it must give.
 * Each table becomes one test over one reading function, and the last two tests check prizes and
 * keys directly. The rows cover the overlaps between fields, where the order of the checks decides
 * the result.
 */
import { descricaoFormaPagamentoFinanceiroItem } from './formas';
import type { ItemFinanceiro } from './item';
import * as item from './item';

/**
 * A fixed today, so that the overdue cases don't depend on the day the tests run.
 */
const HOJE = '2025-03-10';
type Caso<R> = [registro: ItemFinanceiro | null, esperado: R];

const tabela = <R>(nome: string, ler: (registro: ItemFinanceiro | null) => R, casos: Caso<R>[]) =>
  test(nome, () => {
    // The rows share one test, so the first that fails hides those after it.
    for (const [registro, esperado] of casos) {
      // The record stands on both sides only so that a failure shows which row it was.
      expect({ registro, lido: ler(registro) }).toEqual({ registro, lido: esperado });
    }
  });

/**
 * Capitals and the trailing space check that the method is normalised; the amounts of 90 check
 * that a courtesy reads as zero even when sums are recorded.
 */
const CORTESIA = { forma_pagamento: 'CORTESIA ', valor: 90, valor_pago: 90, status: 'pago' };

// An empty string is there, so it stops the search and reads as 0, while null is passed over and
// "80.50" is used.
tabela('value: the first field that is there, even as 0', item.obterValorFinanceiroItem, [
  [{ valor_total: 0, valor: 80 }, 0],
  [{ valor_total: '', valor: 80 }, 0],
  [{ valor_total: null, valor: '80.50' }, 80.5],
  [{ valor: 'x' }, 0],
  [CORTESIA, 0],
  [null, 0],
]);

// A settled status beats a recorded 50 still pending. Otherwise a positive recorded balance wins,
// 25 rather than 100 − 10 = 90, and without one the rest is worked out: 100 − 30 = 70, while 100 −
// 130 is held at 0.
tabela('open balance', item.obterSaldoAbertoFinanceiroItem, [
  [{ status: 'pago', valor_pendente: 50 }, 0],
  [{ status: 'Cancelado', valor: 50 }, 0],
  [{ status: 'pendente', valor: 100, valor_pago: 30 }, 70],
  [{ status: 'pendente', valor: 100, valor_pago: 130 }, 0],
  [{ status: 'parcial', valor: 100, valor_pago: 10, saldo: 25 }, 25],
  [{ ...CORTESIA, status: 'pendente' }, 0],
]);

// A paid item without any paid-amount field counts in full, 80. Once such a field exists, even as
// null, the status no longer fills in, so the same 80 gives 0. Card payments give 0 whatever was
// recorded.
tabela('money that went through the cash', item.obterValorRecebidoRealFinanceiroItem, [
  [{ cartao_aguardando_repasse: 1, valor_pago: 100 }, 0],
  [{ pagamento_transacao_id: 5, valor_pago: 100 }, 0],
  [{ status: 'pago', valor: 80 }, 80],
  [{ status: 'pendente', valor: 80 }, 0],
  [{ status: 'pago', valor: 80, valor_pago: null }, 0],
  [{ status: 'pago', valor_pago: null, valor_recebido: 40 }, 40],
  [CORTESIA, 0],
]);

// Wrapped to pass the fixed day, as the function would otherwise take the real one. An item due
// today is not overdue yet, a missing status reads as pending, and "agendado" never turns overdue
// however old its day.
tabela('status', (registro) => item.obterStatusComVencimentoFinanceiro(registro, HOJE), [
  [{ status: 'pendente', data_vencimento: '2025-03-09' }, 'vencido'],
  [{ status: 'pendente', data_vencimento: HOJE }, 'pendente'],
  [{ status: 'pendente' }, 'pendente'],
  [{ data_movimento: '2025-03-01 10:00:00' }, 'vencido'],
  [{ status: 'Concluído' }, 'concluido'],
  [{ status: 'agendado', data_agendamento: '2025-01-01' }, 'agendado'],
  // A part paid in February neither brings the due day forward nor puts it off.
  [
    { status: 'parcial', valor_pago: 5, data_pagamento: '2025-02-10', data_vencimento: '2025-04-10' },
    'parcial',
  ],
  [{ status: 'parcial', valor_pago: 5, data_pagamento: HOJE, data_vencimento: '2025-01-10' }, 'vencido'],
]);

// The payment day counts only when the paid amount is above 0; times are cut off after ten
// characters.
tabela('day', item.obterDataFinanceiroItem, [
  [{ valor_pago: 5, data_pagamento: '2025-03-02T09:00', data_movimento: '2025-03-01' }, '2025-03-02'],
  [{ valor_pago: 0, data_pagamento: '2025-03-02', data_vencimento: '2025-03-01' }, '2025-03-01'],
  [{}, ''],
]);

// The operator's reference beats "servico", but a card transaction number alone doesn't change the
// origin. The item's list is asked only when the texts give no more than money in or out: "manual"
// from conta_pagar becomes "conta_pagar", while "produto" stays.
tabela('origin: the order settles the overlaps', item.obterOrigemFinanceiraItem, [
  [{ origem: 'servico', referencia_tipo: 'pagamento_transacao' }, 'conta_receber'],
  [{ origem: 'servico', pagamento_transacao_id: 4 }, 'servico'],
  [{ origem: 'pacote_credito_servico' }, 'pacote_credito'],
  [{ referencia_tipo: 'cliente_pacotes' }, 'pacote'],
  [{ origem: 'pacote_sinal' }, 'sinal'],
  [{ origem: 'servico', movimento_sinal: '1' }, 'sinal'],
  [{ origem: 'comissao_servico' }, 'comissao'],
  [{ origem: 'Serviço_previsto' }, 'servico'],
  [{ origem: 'manual', tipo: 'Despesa' }, 'despesa'],
  [{ origem: 'ajuste', tipo: 'receita' }, 'receita_manual'],
  [{ origem: 'conta a pagar' }, 'conta a pagar'],
  [{ origem: 'manual', fonte: 'conta_pagar' }, 'conta_pagar'],
  [{ tipo: 'receita', fonte: 'a_receber' }, 'conta_receber'],
  [{ origem: 'produto', fonte: 'conta_pagar' }, 'produto'],
  [{}, 'outro'],
]);

const PIX = { forma_pagamento: 'pix', valor: 50 };
const DINHEIRO = { forma_pagamento: 'dinheiro', valor: 20 };

// The broken "{" falls back to the single method, whose accent and hyphen are normalised to
// cartao_credito. An unknown method keeps its text as typed.
tabela('payment label', descricaoFormaPagamentoFinanceiroItem, [
  [{ pagamentos: [PIX, DINHEIRO, PIX] }, '3 formas · Pix + Dinheiro'],
  [{ pagamentos: JSON.stringify([PIX, DINHEIRO]) }, '2 formas · Pix + Dinheiro'],
  [{ pagamentos: '{', forma_pagamento: 'cartão-crédito' }, 'Cartão crédito'],
  [{ pagamentos: [], composicao_pagamento: [PIX] }, 'Não informado'],
  [{ referencia_tipo: 'agendamento_fiado', forma_pagamento: 'pix' }, 'Fiado'],
  [{ referencia_tipo: 'agendamento_fiado', pagamentos: [PIX] }, 'Pix'],
  [{ forma_pagamento: 'multiplo' }, 'Múltiplas formas'],
  [{ forma_pagamento: 'Crediário' }, 'Crediário'],
  [{ forma_pagamento: 'constructor' }, 'constructor'],
]);

// Product is tested before service, so the first row, which names both, counts as product. A
// commission's own category is used only when neither is found, and a blank one counts as missing.
tabela('category of an expense', item.obterCategoriaDespesaFinanceiraItem, [
  [{ origem: 'comissao', produto_nome: 'Sérum', servico_nome: 'Corte' }, 'Comissão de produtos'],
  [{ origem: 'comissao', agendamento_id: 3, categoria: 'Equipe' }, 'Comissão de serviços'],
  [{ origem: 'comissao', categoria: 'Equipe' }, 'Equipe'],
  [{ origem: 'conta_pagar', categoria: ' ' }, 'Contas a pagar'],
  [{ tipo: 'despesa' }, 'Outras despesas'],
]);

// Only a card transfer whose text ends in an appointment number is shortened; the same text on
// another item, or one ending in "Pacote", stays whole.
tabela('title', item.obterTituloFinanceiroItem, [
  [{ descricao_exibicao: ' Aluguel ', item_nome: 'x' }, 'Aluguel'],
  [
    { origem: 'cartao_operadora', descricao: 'repasse parcela 2 / 3 - atendimento #481 ' },
    'Repasse do cartão • parcela 2 / 3',
  ],
  [{ descricao: 'Repasse parcela 2/3 - Atendimento #481' }, 'Repasse parcela 2/3 - Atendimento #481'],
  [{ origem: 'cartao_operadora', descricao: 'Repasse parcela 2/3 - Pacote' }, 'Repasse parcela 2/3 - Pacote'],
  [{}, 'Lançamento financeiro'],
]);

test('a prize is a loyalty item that cost nothing', () => {
  const premio = { motivo_sem_valor: 'fidelidade', valor: 0 };
  expect(item.ehPremiacaoFidelidadeFinanceiraItem(premio)).toBe(true);
  // A value of 5 is above the limit of 0.009, so loyalty alone doesn't make it a prize.
  expect(item.ehPremiacaoFidelidadeFinanceiraItem({ ...premio, valor: 5 })).toBe(false);
  expect(item.ehPremiacaoFidelidadeFinanceiraItem({ valor: 0 })).toBe(false);
});

test('keys', () => {
  const conta = { id: 7, origem: 'Conta Pagar', data_vencimento: '2025-03-10T00:00:00' };
  // The parts are prefix, kind, number, day and position; the time is cut from the day.
  expect(item.obterChaveFinanceiraItem(conta, 'a_pagar', 2)).toBe('a_pagar-conta_pagar-7-2025-03-10-2');
  expect(item.obterChaveFinanceiraItem(null, 'csv', 0)).toBe('csv-item-sem_id-sem_data-0');
  // The number 0 is kept as an id, and only null or undefined would move on to the next field.
  expect(item.obterChaveFinanceiraItem({ id: 0 }, 'x', 0)).toBe('x-item-0-sem_data-0');
});
