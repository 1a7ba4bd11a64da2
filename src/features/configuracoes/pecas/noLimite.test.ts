import { desdeUm, noLimite } from './noLimite';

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

it('a number that starts at one shows a nought as one', () => {
  const mostrados = ['', '0', '00', '05', '10', '400'].map((texto) => desdeUm(texto, 365));
  expect(mostrados).toEqual(['', '1', '1', '5', '10', '365']);
});
