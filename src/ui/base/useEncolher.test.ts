import { parteDaPalavra } from './useEncolher';

test.each([
  ['whole words', ['Sem ', 'vencimento'], 1],
  ['a slash, where a line may end', ['compra(s)/', 'atendimento(s)'], 1],
  ['a word that lost its end', ['Sem ', 'vencimen', 'to'], 0.8],
  ['the worst of two', ['Pendênci', 'as ', 'con', 'cluído'], 1 / 3],
])('%s', (_caso, linhas, parte) => {
  expect(parteDaPalavra(linhas.map((text) => ({ text })))).toBeCloseTo(parte);
});
