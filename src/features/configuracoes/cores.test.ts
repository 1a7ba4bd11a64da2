/*
 * Pins down how colours are cleaned and given an opacity, unusable input included.
 */
import { corHexComAlpha, sanitizarCorHex } from './cores';

test.each([
  [' #1D4ED8 ', '#1d4ed8'],
  ['2563EB', '#2563eb'],
  ['#fff', 'reserva'],
  ['vermelho', 'reserva'],
  [null, 'reserva'],
])('%p is the colour %s', (valor, esperada) => {
  expect(sanitizarCorHex(valor, 'reserva')).toBe(esperada);
});

// "azul" falls back to #0f172a (15, 23, 42), 2 is capped at 1.
test.each([
  ['#2f0f1f', 0.55, 'rgba(47, 15, 31, 0.55)'],
  ['azul', 2, 'rgba(15, 23, 42, 1)'],
  ['2f0f1f', 'muito', 'rgba(47, 15, 31, 0)'],
])('%s at %s', (cor, opacidade, esperada) => {
  expect(corHexComAlpha(cor, opacidade)).toBe(esperada);
});
