/*
 * Pins down how logins are normalised, made unique among colleagues and suggested anew after a
 * refusal. The expected values are exact, so the order of the suggestions counts too.
 */
import { gerarSugestoesLoginLocais, montarLoginUnico, normalizarLogin, sugestoesDoConflito } from './logins';

const equipe = (...logins: string[]) => logins.map((login, i) => ({ id: i + 1, login }));

test.each([
  [' Ábc Dêf ', 'abc.def'],
  ['abc__ghi', 'abc.ghi'],
  ['abc_ghi', 'abc_ghi'],
  ['abc-_ghi', 'abc.ghi'],
  ['abc.', 'abc'],
  ['ana@salao.com', 'anasalao.com'],
  [null, ''],
])('the login %p is %p', (texto, login) => expect(normalizarLogin(texto)).toBe(login));

// Comparison is by normal form, so Abc.Ghi takes abc.ghi and, with abc.ghi1 gone as well, 2 is
// next. Once 1 to 999 are all used, the number passed as the clock, 1700, is appended.
test.each([
  ['Ábc Dêf Ghi', [], 'abc.ghi'],
  ['Ábc', [], 'abc'],
  ['Abc Abc', [], 'abc'],
  ['Abc-Def Ghi', [], 'abcdef.ghi'],
  ['Abc 2', [], 'abc.2'],
  ['***', [], ''],
  ['Abc Ghi', ['Abc.Ghi', 'abc.ghi1'], 'abc.ghi2'],
  ['Abc Ghi', ['abc.ghi', ...Array.from({ length: 999 }, (_, i) => `abc.ghi${i + 1}`)], 'abc.ghi1700'],
])('%s, beside some colleagues, signs in with its own login', (nome, logins, login) =>
  expect(montarLoginUnico(nome, equipe(...logins), null, 1700)).toBe(login),
);

test("one's own login isn't taken", () =>
  expect(montarLoginUnico('Abc Ghi', equipe('abc.ghi'), 1)).toBe('abc.ghi'));

test.each([
  ['', 'Abc Ghi', ['abc.ghi', 'abc_ghi', 'abc.ghi_1']],
  ['', 'Abc', ['abc', 'abc_1', 'abc_2']],
  ['', '', ['usuario', 'usuario_1', 'usuario_2']],
])('suggestions for %p, %p', (login, nome, esperadas) =>
  expect(gerarSugestoesLoginLocais(login, nome)).toEqual(esperadas),
);

// Of the server's suggestions '@' normalises to nothing and is dropped; without a list, local ones
// are made from the name.
test.each([
  [{ data: { error: 'LOGIN_JA_EXISTE', sugestoes: ['Ána.B', '@'] } }, ['ana.b']],
  [{ data: { message: 'Login já está em uso' } }, ['abc.ghi', 'abc_ghi', 'abc.ghi_1']],
  [new Error('Este usuário já está em uso.'), ['abc.ghi', 'abc_ghi', 'abc.ghi_1']],
  [{ data: { error: 'Sem permissão' } }, null],
  [undefined, null],
])('a refusal is about the login or not: %p', (falha, esperadas) =>
  expect(sugestoesDoConflito(falha, '', 'Abc Ghi')).toEqual(esperadas),
);
