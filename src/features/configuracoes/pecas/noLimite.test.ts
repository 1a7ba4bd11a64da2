/*
 * Checks what a field shows for numbers inside, above and below its range.
 */
import { noLimite } from './noLimite';

it.each([
  ['5,25', '5,25'],
  ['525', '99.99'],
  ['-2', '0'],
  ['5,', '5,'],
  ['x', 'x'],
  ['', ''],
])('a percentage typed as "%s" shows as "%s"', (texto, mostrado) => {
  expect(noLimite(texto, 99.99)).toBe(mostrado);
});
