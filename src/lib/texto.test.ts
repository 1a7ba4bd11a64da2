/*
 * Checks how texts are made comparable, cleaned after pasting, searched, and shortened to initials
 * or counts. `semAcentos` ignores accents, while `algumContem` ignores only case, and their tests
 * hold that difference in place.
 */
import { algumContem, comoDigitado, contar, iniciais, semAcentos } from './texto';

test('names compare without accents, whichever way these are stored', () => {
  expect([' JOÃO ', 'joa\u0303o', 'Joao', null].map(semAcentos)).toEqual(['joao', 'joao', 'joao', '']);
  expect(['Ana  Lima', 'Ana\u00a0Lima', 'Ana \u00a0 Lima'].map(semAcentos)).toEqual(
    Array(3).fill('ana lima'),
  );
  expect(["D'Ávila", 'D’Ávila', 'd´avila'].map(semAcentos)).toEqual(Array(3).fill("d'avila"));
});

test.each([
  ['\u202a+55 11 98765\u20114321\u202c', '+55 11 98765-4321'],
  ['R$\u00a0129,90\u200b ', 'R$ 129,90 '],
  ['Ana 👩\u200d🦰 – maçã', 'Ana 👩\u200d🦰 – maçã'],
])('what is pasted becomes "%s" as typed', (colado, digitado) => expect(comoDigitado(colado)).toBe(digitado));

test('a search finds one piece of one text, in any case', () => {
  // ' salao ' finds nothing because accents count here, and 'salão beleza' would need two texts
  // joined. A blank search is trimmed to nothing and finds everything.
  const achados = ['salÃO', ' salao ', 'salão beleza', '11 9', ' '].map((busca) =>
    algumContem(['Salão Bela', null, 'Beleza', 1198], busca),
  );
  expect(achados).toEqual([true, false, false, false, true]);
});

test('initials by each rule', () => {
  expect(iniciais('  ana  lima souza ')).toBe('AL');
  expect(iniciais('ana lima souza', { palavras: 'extremos' })).toBe('AS');
  // With one word there is no last word to pair, so `deUmaPalavra` decides, even under 'extremos'.
  expect(iniciais('ana', { palavras: 'extremos', deUmaPalavra: 2 })).toBe('AN');
  expect(iniciais('ana')).toBe('A');
  expect(iniciais(' ana lima', { palavras: 'uma' })).toBe('A');
  expect(iniciais('  ', { vazio: 'PF' })).toBe('PF');
});

test('only one takes the singular', () => {
  expect([0, 1, 2].map((n) => contar(n, 'serviço'))).toEqual(['0 serviços', '1 serviço', '2 serviços']);
});
