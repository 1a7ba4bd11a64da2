/*
 * Checks what CampoNumero shows for each text the keyboard reports, inside a small form that holds
 * the value as a real screen would. The pasted amounts also go through lerDinheiro and
 * lerPercentual, so that the three readings of one text stand side by side.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';

import { lerDinheiro, lerPercentual } from '@/lib/dinheiro';

import { CampoNumero } from './CampoNumero';

type Opcoes = Pick<ComponentProps<typeof CampoNumero>, 'maxDigitos' | 'zero'>;

function Formulario(opcoes: Opcoes) {
  const [valor, setValor] = useState('');
  return <CampoNumero rotulo="Pontos" valor={valor} aoMudar={setValor} {...opcoes} />;
}

/** What the field shows after each text that the phone tells of. */
function digitar(textos: string[], opcoes: Opcoes = {}) {
  // Each call mounts a field of its own, as CampoNumero remembers the last text between keys. It
  // has to be unmounted, or the next call in the same test would find two fields labelled
  // "Pontos".
  const { unmount } = render(<Formulario {...opcoes} />);
  const mostrados = textos.map((texto) => {
    fireEvent.changeText(screen.getByLabelText('Pontos'), texto);
    return screen.getByLabelText('Pontos').props.value;
  });
  unmount();
  return mostrados;
}

test.each([
  // as money, as a percentage, pasted into a whole number
  ['1.200,00', 1200, 1200, '1200'],
  ['1.200', NaN, 1.2, '1200'],
  ['1200', 1200, 1200, '1200'],
  ['1.000', NaN, 1, '1000'],
  ['12,5', 12.5, 12.5, '12'],
  ['12.5', 12.5, 12.5, '125'],
  ['0', 0, 0, '0'],
  ['', null, null, ''],
  ['abc', NaN, NaN, ''],
])('"%s" is the number that was typed, or is typed again', (texto, dinheiro, percentual, inteiro) => {
  expect([lerDinheiro(texto), lerPercentual(texto)]).toEqual([dinheiro, percentual]);
  // The 7 gives "abc" and the empty text something to clear. "12,5" isn't "7" plus one key, so it
  // counts as pasted and ends at the comma: 12.
  expect(digitar(['7', texto])).toEqual(['7', inteiro]);
});

test('a comma that is typed into a whole number is dropped, however fast the next key comes', () => {
  expect(digitar(['1', '12', '12,', '125'])).toEqual(['1', '12', '12', '125']);
  // The comma is still there when the 5 comes: "12,5" is the last text plus one key, so it counts
  // as typed and gives 125.
  expect(digitar(['1', '12', '12,', '12,5', '12,50'])).toEqual(['1', '12', '12', '125', '1250']);
});

test('a whole number is cut by its digits, not by the points of a pasted text', () => {
  expect(digitar(['1.440', '14405'], { maxDigitos: 4 })).toEqual(['1440', '1440']);
});

test('a number that starts at one shows a nought as one, until the next digit takes its place', () => {
  expect(digitar(['0', '15', '150'], { zero: '1' })).toEqual(['1', '5', '150']);
  expect(digitar(['00', '10', '', '1', '15'], { zero: '1' })).toEqual(['1', '1', '', '1', '15']);
  expect(digitar(['0', '1,', '15'], { zero: '1' })).toEqual(['1', '1', '5']);
  expect(digitar(['0', '20'], { zero: '' })).toEqual(['', '20']);
});

test.each(['1', ''] as const)('a first digit can be corrected where a nought shows as "%s"', (zero) => {
  // "0" is the tail of the "60" shown before, so it counts as a deletion and stays on screen,
  // while the form already holds `zero`.
  expect(digitar(['60', '0', '90'], { zero })).toEqual(['60', '0', '90']);
  expect(digitar(['105', '05', '205'], { zero })).toEqual(['105', '05', '205']);
});
