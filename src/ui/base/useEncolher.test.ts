import { act, renderHook } from '@testing-library/react-native';
import type { TextLayoutLine } from 'react-native';

import { parteDaPalavra, useEncolher } from './useEncolher';

test.each([
  ['whole words', ['Sem ', 'vencimento'], 1],
  ['a slash, where a line may end', ['compra(s)/', 'atendimento(s)'], 1],
  ['a word that lost its end', ['Sem ', 'vencimen', 'to'], 0.8],
  ['the worst of two', ['Pendênci', 'as ', 'con', 'cluído'], 1 / 3],
])('%s', (_caso, linhas, parte) => {
  expect(parteDaPalavra(linhas.map((text) => ({ text })))).toBeCloseTo(parte);
});

test.each([
  ['shrinks to fit', 9, 'R$ 1.234.567,89', {}, undefined],
  [
    'is cut where nobody could read it',
    5,
    'Salão de nome longo',
    { ellipsizeMode: 'tail' },
    { fontSize: 12 },
  ],
])('a text too long for its line %s', (_caso, alturaReduzida, texto, ligacao, estilo) => {
  const { result } = renderHook(() => useEncolher('linha', 20, 12, texto));
  const desenhar = (...alturas: number[]) =>
    act(() => {
      const lines = alturas.map((capHeight) => ({ capHeight }) as TextLayoutLine);
      result.current.ligacao.onTextLayout?.({ nativeEvent: { lines } } as never);
    });
  desenhar(14, 14);
  expect(result.current.ligacao.adjustsFontSizeToFit).toBe(true);
  desenhar(alturaReduzida);
  expect(result.current).toMatchObject({ ligacao, estilo });
});
