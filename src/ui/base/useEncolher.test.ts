/*
 * Checks what share of a broken word stood on its line, and what the hook gives a text too long
 * for one. The hook needs two layouts in order: at full size, then shrunk.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { TextLayoutLine } from 'react-native';

import { parteDaPalavra, useEncolher } from './useEncolher';

test.each([
  ['whole words', ['Sem ', 'vencimento'], 1],
  ['a slash, where a line may end', ['compra(s)/', 'atendimento(s)'], 1],
  ['a word that lost its end', ['Sem ', 'vencimen', 'to'], 0.8],
  ['a word that lost its closing bracket', ['10 ', 'movimentação(ões', ')'], 16 / 17],
  ['the worst of two', ['Pendênci', 'as ', 'con', 'cluído'], 1 / 3],
])('%s', (_caso, linhas, parte) => {
  expect(parteDaPalavra(linhas.map((text) => ({ text })))).toBeCloseTo(parte);
});

const REDUZIDO = [{ adjustsFontSizeToFit: true }, undefined] as const;
const CORTADO = [{ ellipsizeMode: 'tail' }, { fontSize: 12 }] as const;

// At size 20, full capitals are 14 high. A height of 9 reads as 20 * 9 / 14 = 12.9, over the limit
// of 12 - 0.5, so the text stays shrunk; 5 reads as 7.1 and is cut. 2.8 reads as 4, which counts
// only after more than two lines.
test.each([
  ['shrinks to fit', 2, 9, REDUZIDO],
  ['shrinks to fit, also where the phone tells its smallest size for another reason', 2, 2.8, REDUZIDO],
  ['is cut where nobody could read it', 2, 5, CORTADO],
  ['is cut where it needs the smallest size', 5, 2.8, CORTADO],
])('a text too long for its line %s', (_caso, linhas, alturaReduzida, [ligacao, estilo]) => {
  const { result } = renderHook(() => useEncolher('linha', 20, 12, 'Salão de nome longo'));
  const desenhar = (...alturas: number[]) =>
    act(() => {
      const lines = alturas.map((capHeight) => ({ capHeight }) as TextLayoutLine);
      result.current.ligacao.onTextLayout?.({ nativeEvent: { lines } } as never);
    });
  desenhar(...Array<number>(linhas).fill(14));
  expect(result.current.ligacao.adjustsFontSizeToFit).toBe(true);
  desenhar(alturaReduzida);
  expect(result.current).toMatchObject({ ligacao, estilo });
});
