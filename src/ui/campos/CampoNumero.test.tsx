import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { lerDinheiro, lerPercentual } from '@/lib/dinheiro';

import { CampoNumero } from './CampoNumero';

function Formulario({ maxDigitos }: { maxDigitos?: number }) {
  const [valor, setValor] = useState('');
  return <CampoNumero rotulo="Pontos" valor={valor} aoMudar={setValor} maxDigitos={maxDigitos} />;
}

/** What the field shows after each text that the phone tells of. */
function digitar(textos: string[], maxDigitos?: number) {
  const { unmount } = render(<Formulario maxDigitos={maxDigitos} />);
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
  expect(digitar(['7', texto])).toEqual(['7', inteiro]);
});

test('a comma that is typed into a whole number is dropped, however fast the next key comes', () => {
  expect(digitar(['1', '12', '12,', '125'])).toEqual(['1', '12', '12', '125']);
  expect(digitar(['1', '12', '12,', '12,5', '12,50'])).toEqual(['1', '12', '12', '125', '1250']);
});

test('a whole number is cut by its digits, not by the points of a pasted text', () => {
  expect(digitar(['1.440', '14405'], 4)).toEqual(['1440', '1440']);
});
