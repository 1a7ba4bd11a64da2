/*
 * Pins the edge cases of four small helpers: the date fields both ways, the WhatsApp connection
 * check, subscription labels and password strength. Most cases come as tables, so a new input
 * needs just one more row.
 */
import { whatsappConectado } from './contexto';
import { dataDigitadaParaMysql, mysqlParaDigitada } from './formatos';
import { forcaSenha } from './mais/forcaSenha';
import { statusAssinatura } from './statusAssinatura';

// Three refusals differ: 5/1/2026 misses the two-digit shape, while 05/13 and 31/02 fit it and
// fail as calendar days. A missing time takes the 12:00 passed below.
test.each([
  ['  ', ''],
  ['05/01/2026', '2026-01-05 12:00'],
  ['05/01/2026   14:30', '2026-01-05 14:30'],
  ['5/1/2026', null],
  ['05/13/2026', null],
  ['31/02/2026', null],
  ['05/01/2026 25:00', null],
  ['05/01/2026 14', null],
])('the typed date %p goes as %p', (texto, esperado) => {
  expect(dataDigitadaParaMysql(texto, '12:00')).toBe(esperado);
});

// The clock is copied as text: 23:30 with a Z stays 23:30, with no shift to the device's zone.
test('a stored date comes back into its field as it was written', () => {
  expect(mysqlParaDigitada('2026-01-05T23:30:00Z')).toBe('05/01/2026 23:30');
  expect(mysqlParaDigitada('2026-01-05 23:30', false)).toBe('05/01/2026');
  expect(mysqlParaDigitada('05/01/2026')).toBe('');
});

test.each([
  [{ status_conexao: 'CONNECTED' }, true],
  [{ status: { status_conexao: 'conectado' } }, true],
  [{ status_conexao: 'desconectado', status: { conectado: 1 } }, true],
  [{ status_conexao: 'erro' }, false],
  [{ status: 'conectado' }, false],
  [null, false],
])('the number %j can send: %p', (estado, esperado) => {
  expect(whatsappConectado(estado)).toBe(esperado);
});

// A plain object lookup would find the inherited "constructor" member instead of falling back to
// the text received.
test('subscriptions outside the table show as they came', () => {
  expect(statusAssinatura('ATIVA').rotulo).toBe('Ativa');
  expect(statusAssinatura('pausada')).toEqual({ rotulo: 'Pausada', tom: 'cinza' });
  expect(statusAssinatura('constructor').rotulo).toBe('Constructor');
  expect(statusAssinatura(null).rotulo).toBe('Sem assinatura');
});

test.each([
  ['abcdef', 0, 'Fraca'],
  ['abcdefgh', 1, 'Fraca'],
  ['abcd1!', 2, 'Média'],
  ['Abcdefg1', 3, 'Forte'],
  ['Abcdef1 ', 4, 'Forte'],
])('the password %p scores %d', (senha, pontos, rotulo) => {
  expect(forcaSenha(senha)).toMatchObject({ pontos, rotulo });
});
