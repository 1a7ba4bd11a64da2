/*
 * Checks `calcularRolagem` for a window of 800 and a keyboard of 300, where the visible band runs
 * from 84 to 474.
 */
import { calcularRolagem } from './useTecladoScroll';

// Second case: 500 + 60 - 474 + 22 = 108, added to 100. Third: 84 - 40 + 18 = 62, taken from 100.
test.each([
  ['already in view', 100, { y: 200, altura: 60 }, 100],
  ['below the keyboard: ends 48 above it', 100, { y: 500, altura: 60 }, 208],
  ['above the band', 100, { y: 40, altura: 60 }, 38],
  ['never above the start', 20, { y: 40, altura: 60 }, 0],
])('a field %s', (_caso, atual, campo, esperado) => {
  expect(calcularRolagem(atual, campo, 800, 300)).toBe(esperado);
});
