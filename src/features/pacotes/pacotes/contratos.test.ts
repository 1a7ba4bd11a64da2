/*
 * Fixes the rules for purchases, renewals, client filters and card receipts on small hand-made
 * records. Most lists are compared by id and in order, so the sorting is tested along with the
 * choice. Amounts, counts and flags appear both as numbers and as text, since the functions have
 * to read either. The day for the renewal rule is passed in, which keeps its results independent
 * of the clock.
 */
import type { PacoteCliente } from '@/services/admin/pacotes';

import {
  aguardaRecebimento,
  candidatoARenovar,
  compraRenovavel,
  contratosAtuais,
  ehMaisNovoDoPacote,
  filtrarClientes,
  filtrarCompras,
  idsParaOferta,
  indicePorCliente,
  maisRecentes,
  podeReceber,
  precoParaRenovar,
  textoInsight,
  textoOfertasEnviadas,
} from './contratos';
import { dentesDosCreditos } from './creditos';
import { estimarRecebimento } from './estimativa';

/**
 * An active purchase of 100 with nothing paid. The given fields are spread last and win, so each
 * case names only what makes it special.
 */
const compra = (campos: Partial<PacoteCliente>): PacoteCliente => ({
  id: 1,
  status: 'ativo',
  pagamento_status: 'pendente',
  valor_contratado: 100,
  valor_pago: 0,
  ...campos,
});

// The two flags are podeReceber and aguardaRecebimento, in that order. They differ in one case: 50
// is missing, so it can be received, but its state says paid, so it isn't awaited. For the limit,
// 100 less 99,99 leaves 0.01 and is open, while 100 less 99.995 leaves 0.005 and is settled.
test.each([
  ['nothing received', {}, true, true],
  ['one cent open', { valor_pago: '99,99', pagamento_status: 'Parcial' }, true, true],
  ['half a cent counts as settled', { valor_pago: 99.995 }, false, false],
  ['paid by its state, but money is missing', { pagamento_status: 'pago', valor_pago: 50 }, true, false],
  ['cancelled, in capitals', { status: 'CANCELADO' }, false, false],
  ['more received than agreed', { valor_pago: 120 }, false, false],
])('what can be received: %s', (_caso, campos, recebe, aguarda) => {
  expect([podeReceber(compra(campos)), aguardaRecebimento(compra(campos))]).toEqual([recebe, aguarda]);
});

test('a client sees all contracts in force, and can renew the newest of each package', () => {
  const compras = [
    compra({ id: 1, pacote_id: 7, data_compra: '2026-01-10' }),
    compra({ id: 9, pacote_id: 7, data_compra: '2026-03-01' }),
    compra({ id: 10, pacote_id: 7, data_compra: '2026-03-01', status: 'Pendente' }),
    compra({ id: 2, pacote_id: 8, data_inicio: '2026-02-01', status: 'esgotado' }),
    compra({ id: 3, pacote_id: null }),
    compra({ id: 4, pacote_id: null }),
  ];
  const recentes = maisRecentes(compras);
  // Newest first. 10 and 9 share a date, so the higher id leads; 2 has only data_inicio, which
  // places it between March and January; 4 and 3 have no date and go last, again by falling id.
  expect(recentes.map(({ id }) => id)).toEqual([10, 9, 2, 1, 4, 3]);
  const atuais = contratosAtuais(recentes);
  // Only 2 drops out, being 'esgotado'. 'Pendente' counts as in force, whatever its capitals.
  expect(atuais.map(({ id }) => id)).toEqual([10, 9, 1, 4, 3]);
  const renovaveis = atuais.filter((contrato) => ehMaisNovoDoPacote(contrato, atuais));
  // 10, 9 and 1 all belong to package 7, so only the first of them stays. 4 and 3 have no package,
  // and neither is taken for an older cycle of the other.
  expect(renovaveis.map(({ id }) => id)).toEqual([10, 4, 3]);
  // Without 10 and 9 the newest left is 2: a used-up contract is no longer in force but can still
  // be renewed. A cancelled one can't, even when it is all there is.
  expect(compraRenovavel(recentes.slice(2))?.id).toBe(2);
  expect(compraRenovavel([compra({ pacote_id: 7, status: 'Cancelado' })])).toBeUndefined();
});

// Seen from 2026-03-18, an end date from one day past to six days ahead suggests a renewal, and
// the dates just outside, the 16th and the 25th, don't. A date that can't be read suggests
// nothing, and a pending purchase is left out even with no credits.
test.each([
  ['one credit left', { totais: { disponivel: 1 } }, true],
  ['a month to go', { data_validade: '2026-04-18' }, false],
  ['ends today', { data_validade: '2026-03-18 00:00:00' }, true],
  ['six days to go', { data_validade: '2026-03-24' }, true],
  ['seven days to go', { data_validade: '2026-03-25' }, false],
  ['ended yesterday', { data_validade: '2026-03-17' }, true],
  ['ended two days ago', { data_validade: '2026-03-16' }, false],
  ['no date at all', { data_validade: 'sem fim' }, false],
  ['not paid yet', { status: 'pendente', totais: { disponivel: 0 } }, false],
])('a renewal is suggested: %s', (_caso, campos, esperado) => {
  // The case's fields come after the four credits, so the date cases keep all four and are judged
  // by their date alone.
  expect(candidatoARenovar(compra({ totais: { disponivel: 4 }, ...campos }), '2026-03-18')).toBe(esperado);
});

// The price is read with a decimal comma, '180,50' as 180.5. Text that is no number and null both
// fall back to the 150 agreed in the contract, so neither turns into a price of zero.
test("a renewal costs today's price of the catalogue", () => {
  const contrato = compra({ pacote_id: 7, valor_contratado: 150 });
  expect(precoParaRenovar(contrato, [{ id: 7, valor: '180,50' }])).toBe(180.5);
  expect(precoParaRenovar(contrato, [{ id: 7, valor: 'a combinar' }])).toBe(150);
  expect(precoParaRenovar(contrato, [{ id: 7, valor: null }])).toBe(150);
});

test('clients are told apart by their packages, and found by whatever is known of them', () => {
  const clientes = [
    { id: 1, nome: 'Ana Paula de Souza' },
    {
      id: 2,
      nome: 'Bia',
      telefones_relacionados: [{ numero: '11 9999-1234' }],
      emails_relacionados: ['b@x.com'],
    },
    { id: 3, nome: 'Célia' },
  ];
  // Client 3 has no entry and so counts as one without packages. The entry with id 0 matches no
  // client, and is there to show that its renewal flag is ignored.
  const insights = [
    { id: 1, total_contratos: 2, creditos_disponiveis: 3, pagamentos_pendentes: 1 },
    { id: 2, total_contratos: '1', creditos_disponiveis: 1, renovacao_sugerida: '1' },
    { id: 0, renovacao_sugerida: 1 },
  ];
  const indice = indicePorCliente(insights);
  const achar = (filtro: Parameters<typeof filtrarClientes>[2], busca = '') =>
    filtrarClientes(clientes, indice, filtro, busca).map(({ id }) => id);
  expect(achar('com_pacotes')).toEqual([1, 2]);
  expect(achar('sem_pacotes')).toEqual([3]);
  expect(achar('pendente')).toEqual([1]);
  expect(achar('renovacao')).toEqual([2]);
  // The search leaves aside outer spaces, capitals and accents, and looks in e-mails and phones as
  // well as names.
  expect([achar('todos', ' B@X '), achar('todos', '9999'), achar('todos', 'celia')]).toEqual([[2], [2], [3]]);
  // The words may come in any order, and a number typed with the country code finds one stored
  // without it.
  expect([achar('todos', 'souza ana'), achar('todos', '+55 11 9999-1234')]).toEqual([[1], [2]]);
  // Each count picks its own singular or plural, and the part about pending payments is left out
  // when there are none.
  expect([1, 2, 3].map((id) => textoInsight(indice.get(id)))).toEqual([
    '2 pacotes · 3 créditos disponíveis · 1 pendência',
    '1 pacote · 1 crédito disponível',
    'Ainda não contratou pacote',
  ]);
  // 1 has no renewal flag, and the flagged entry with id 0 is no client to send an offer to.
  expect(idsParaOferta(insights)).toEqual([2]);
});

test('purchases are found by client, package and number, phones in whichever form', () => {
  const compras = [
    compra({ id: 12, cliente_nome: 'Ana', cliente_telefone: '5511982220000', pacote_nome_atual: 'Clube' }),
    compra({ id: 34, cliente_telefone: '(11) 97430-1188', pagamento_status: 'PAGO', valor_pago: 100 }),
  ];
  const achar = (...args: [Parameters<typeof filtrarCompras>[1], string]) =>
    filtrarCompras(compras, ...args).map(({ id }) => id);
  // The text '34' is in neither phone, so it finds the purchase by its number. The states are told
  // apart without regard to capitals, as 'PAGO' shows.
  expect([achar('todas', 'clube'), achar('todas', '34'), achar('pendentes', ''), achar('pagas', '')]).toEqual(
    [[12], [34], [12], [34]],
  );
  // The first phone is stored with the country code and sought without it; the second is stored
  // with punctuation and sought as bare digits.
  expect([achar('todas', '(11) 98222-0000'), achar('todas', '974301188')]).toEqual([[12], [34]]);
});

// The type depends on the number sent: none gives 'info' even though two were skipped. When
// ignorados is absent, the second half of the text goes too.
test.each([
  [{ enviados: 3, ignorados: 1 }, '3 ofertas adicionadas à fila · 1 ignorada.', 'ok'],
  [{ enviados: 0, ignorados: 2 }, '0 ofertas adicionadas à fila · 2 ignoradas.', 'info'],
  [{ enviados: 1 }, '1 oferta adicionada à fila.', 'ok'],
])('offers sent: %o', (resposta, texto, tipo) => {
  expect(textoOfertasEnviadas(resposta)).toEqual({ texto, tipo });
});

// Four credits make four teeth, a hundred are scaled down to twenty, and null gives an empty list
// rather than an error.
test('credits are a tooth each, or twenty in proportion', () => {
  expect(dentesDosCreditos({ disponivel: 2, reservado: 1, consumido: 1 })).toHaveLength(4);
  expect(dentesDosCreditos({ disponivel: 50, reservado: 25, consumido: 25 })).toHaveLength(20);
  expect(dentesDosCreditos(null)).toEqual([]);
});

test('a card receipt tells what is paid, what it costs and in how many transfers it comes', () => {
  const regra = { ativo: 1, forma_pagamento: 'cartao_credito', parcelas: 3, taxa_operadora_percentual: 4.5 };
  // Lays the case's fields over one rule for three instalments at 4.5%, and joins the lines so
  // that the expected text also fixes where they break.
  const linhas = (campos: object) =>
    estimarRecebimento(100, 'cartao_credito', 3, [{ ...regra, ...campos }] as never).linhas.join('\n');
  expect(linhas({})).toBe(
    'Cliente paga R$\u00a0100,00 · líquido estimado R$\u00a095,50\nTaxa 4,5% · 3 repasses em "A receber" no Financeiro',
  );
  // The anticipation fee is taken from what is left after the first fee: 2% of 95.50 is 1.91, not
  // 2.00. Paid in advance, the three instalments arrive as one transfer.
  expect(linhas({ modelo_recebimento: 'antecipado', taxa_antecipacao_percentual: 2 })).toContain(
    'Taxa 4,5% + antecipação R$\u00a01,91 · 1 repasse em',
  );
  // A rule that is switched off counts as no rule, even when its form and instalments match.
  expect(linhas({ ativo: 0 })).toContain('Sem regra de cartão configurada');
});
