/*
 * Checks how amounts are rounded, shown, read from typing and given shape in a field. Inputs and
 * results are paired by row, by key or by position in a list. The functions under test keep no
 * state, so the order of the tests doesn't matter.
 */
import * as dinheiro from './dinheiro';

test.each([
  [1.005, 1],
  [0.995, 0.99],
  [1.255, 1.25],
  [2.675, 2.67],
  [0.1 + 0.2, 0.3],
  [-0.001, 0],
])('%d is rounded from its exact value', (valor, centavos) => {
  // `toBe` tells -0 from 0: (-0.001).toFixed(2) is "-0.00", which becomes -0, and only the `|| 0`
  // in `arredondarCentavos` makes it plain 0.
  expect(dinheiro.arredondarCentavos(valor)).toBe(centavos);
});

test('money is shown in the Brazilian way, with a no-break space', () => {
  expect([1234.5, '12.5', null, 'abc', -3, -0, 1e21].map(dinheiro.formatarMoeda)).toEqual([
    'R$\u00a01.234,50',
    'R$\u00a012,50',
    'R$\u00a00,00',
    'R$\u00a00,00',
    '-R$\u00a03,00',
    'R$\u00a00,00',
    'R$\u00a00,00',
  ]);
  const daPlataforma = new Intl.NumberFormat('pt-BR', { style: 'currency', currency: 'BRL' });
  for (const valor of [0.5, 999.99, 1000, 1234567.891, -98765.4]) {
    expect(dinheiro.formatarMoeda(valor)).toBe(daPlataforma.format(valor));
  }
});

test('typed money and percentages: the sign and blanks are taken, points only where they separate thousands', () => {
  const claros = {
    'R$\u00a01.234.567,8': 1234567.8,
    ' r$ 80 ': 80,
    ',5': 0.5,
    '7,': 7,
    '-3': -3,
    '0,99': 0.99,
  };
  for (const [texto, valor] of Object.entries(claros)) {
    expect([dinheiro.lerDinheiro(texto), dinheiro.lerPercentual(texto)]).toEqual([valor, valor]);
  }
  // Without a comma, the points of '1.234.567' stay and the number pattern refuses them; in
  // '12.5,00' the group after the point is too short.
  for (const texto of [
    '1.2.3',
    '12.5,00',
    '1.23,00',
    '1,234.56',
    '1,2,3',
    '1.234.567',
    '12-5',
    ',',
    '.',
    '1e3',
  ]) {
    expect([texto, dinheiro.lerDinheiro(texto), dinheiro.lerPercentual(texto)]).toEqual([texto, NaN, NaN]);
  }
  expect([dinheiro.lerDinheiro('1,255'), dinheiro.lerPercentual('1,255')]).toEqual([NaN, 1.255]);
});

test("a record's number: one comma is its decimal point", () => {
  const textos = ['12.5', '12,5', '', 'abc', '1.234,56', '1,2,3'];
  expect(textos.map(dinheiro.numeroComVirgula)).toEqual([12.5, 12.5, 0, NaN, NaN, NaN]);
});

test('money fields take shape while they are typed', () => {
  // Only digits count: '1.234,567' is read as 1234567, whose last two become the cents.
  expect(['', '0', '5', '123456', '1.234,567', '123456789'].map(dinheiro.mascaraMoeda)).toEqual([
    '',
    '0,00',
    '0,05',
    '1.234,56',
    '12.345,67',
    '1.234.567,89',
  ]);
  expect([1234.5, '129.9', 240, 0, null, ''].map(dinheiro.numeroParaValorTexto)).toEqual([
    '1234,50',
    '129,90',
    '240,00',
    '0,00',
    '',
    '',
  ]);
});
