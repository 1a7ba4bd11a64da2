import { fireEvent, render, screen } from '@testing-library/react-native';

import { Toque } from './Toque';

const tocadas: string[] = [];
const Tecla = ({ nome }: { nome: string }) => <Toque rotulo={nome} onPress={() => tocadas.push(nome)} />;

/** A finger comes down at that time and place. */
const tocar = (name: string, timestamp: number, pageX = 100) =>
  fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { pageX, pageY: 50, timestamp } });

test('the rest of a double tap reaches only the key that took the first', () => {
  render(
    <>
      <Tecla nome="fechar" />
      <Tecla nome="abaixo" />
    </>,
  );
  tocar('fechar', 1000);
  tocar('fechar', 1100);
  tocar('abaixo', 1300);
  expect(tocadas).toEqual(['fechar', 'fechar']);
  // Refused ones don't count: whoever taps impatiently gets through.
  tocar('abaixo', 1460);
  tocar('fechar', 1500, 160);
  // A screen reader's press has no place.
  fireEvent.press(screen.getByRole('button', { name: 'abaixo' }));
  expect(tocadas.slice(2)).toEqual(['abaixo', 'fechar', 'abaixo']);
});
