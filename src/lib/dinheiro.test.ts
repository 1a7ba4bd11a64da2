import * as dinheiro from './dinheiro';

test.each([
  [1.005, 1],
  [0.995, 0.99],
  [1.255, 1.25],
  [2.675, 2.67],
  [0.1 + 0.2, 0.3],
  [-0.001, 0],
])('%d is rounded from its exact value', (valor, centavos) => {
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

const TEXTOS = ['1.234,56', '1,234.56', '12.5', ' R$ 80 ', '', 'abc', '1,2,3', '1.234'];
test.each([
  [dinheiro.numeroTexto, [1234.56, 1.23456, 12.5, NaN, null, NaN, NaN, 1.234]],
  [dinheiro.numeroTextoReais, [1234.56, 1.23456, 12.5, 80, null, NaN, NaN, 1.234]],
  [dinheiro.valorTextoParaNumero, [1234.56, 1.23, 12.5, 80, 0, 0, 1.23, 1.23]],
  [dinheiro.numeroDecimal, [1234.56, NaN, 12.5, 80, 0, NaN, NaN, NaN]],
  [dinheiro.numeroComVirgula, [NaN, NaN, 12.5, NaN, 0, NaN, NaN, 1.234]],
] as const)('%p reads typed amounts by its own rule', (ler, esperados) => {
  expect(TEXTOS.map((texto) => ler(texto))).toEqual(esperados);
});

test('money that could mean two things is typed again', () => {
  const ilegiveis = ['1.200', '1,200', '1.2.3', 'abc', 'R$ 1.200', '12,5,0'];
  const claras = ['', ' ', '1.200,00', '1200', '12.5', ',5', 'R$ 80', '-3', '1.234.567,8', '7,'];
  expect(ilegiveis.filter((texto) => !dinheiro.dinheiroIlegivel(texto))).toEqual([]);
  expect(claras.filter(dinheiro.dinheiroIlegivel)).toEqual([]);
});

test('money fields take shape while they are typed', () => {
  expect(['12.5', '1,2,3', '12,999', 'R$ 7'].map(dinheiro.mascaraMoedaInput)).toEqual([
    '12,5',
    '1,23',
    '12,99',
    '7',
  ]);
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
