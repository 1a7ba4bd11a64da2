/*
 * Checks which taps `Toque` lets through, by pressing at chosen times and places. `tocadas`
 * collects the names of the keys that were reached, across both tests. The last press that counted
 * is kept in the hook's module and outlives a render too, so the times within each test must keep
 * rising.
 */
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
  // 200 ms after the last press that counted, at the same place: refused. The next, at 1460, is
  // 360 ms after 1100 and passes.
  tocar('abaixo', 1300);
  expect(tocadas).toEqual(['fechar', 'fechar']);
  // Refused ones don't count: whoever taps impatiently gets through.
  tocar('abaixo', 1460);
  // Only 40 ms later, but 60 points away, beyond the 24 that make it the same place.
  tocar('fechar', 1500, 160);
  // A screen reader's press has no place.
  fireEvent.press(screen.getByRole('button', { name: 'abaixo' }));
  expect(tocadas.slice(2)).toEqual(['abaixo', 'fechar', 'abaixo']);
});

test('what takes the place of a key whose work has ended, or that has gone, takes no tap for a moment', () => {
  const agora = jest.spyOn(performance, 'now').mockReturnValue(50_000);
  const Lista = ({ nomes, ocupado }: { nomes: string[]; ocupado?: boolean }) =>
    nomes.map((nome) => (
      <Toque key={nome} rotulo={nome} ocupado={ocupado} onPress={() => tocadas.push(nome)} />
    ));
  tocadas.length = 0;
  render(<Lista nomes={['Ana', 'Bia']} />);
  // Ties the two clocks: the finger's time is 45 000 behind `performance.now()`.
  tocar('Ana', 5000);
  agora.mockReturnValue(52_000);
  screen.rerender(<Lista nomes={['Bia']} />);
  // Ana went at 52 000, which is 7000 in the finger's time. So 7100 is too soon, and 7400 is late
  // enough.
  tocar('Bia', 7100);
  tocar('Bia', 7400);
  expect(tocadas).toEqual(['Ana', 'Bia']);

  screen.rerender(<Lista nomes={['Bia', 'Concluir']} ocupado />);
  agora.mockReturnValue(54_000);
  screen.rerender(<Lista nomes={['Bia', 'Concluir']} />);
  // The work ended at 9400 in the finger's time. This tap came down before that, and a negative
  // gap is refused too.
  tocar('Concluir', 9200);
  expect(tocadas).toHaveLength(2);

  // React may keep the key itself, with another meaning.
  const Registro = ({ nome, ocupado }: { nome: string; ocupado?: boolean }) => (
    <Toque rotulo={nome} ocupado={ocupado} onPress={() => tocadas.push(nome)} />
  );
  render(<Registro nome="Cadastrar" />);
  tocar('Cadastrar', 12_000);
  screen.rerender(<Registro nome="Cadastrar" ocupado />);
  agora.mockReturnValue(55_000);
  screen.rerender(<Registro nome="Fechar" />);
  // The id is the same, but the work ended at 13 000 and the label has changed, so the key counts
  // as another one.
  tocar('Fechar', 13_100);
  expect(tocadas.slice(2)).toEqual(['Cadastrar']);
  tocar('Fechar', 13_600);
  expect(tocadas.slice(3)).toEqual(['Fechar']);
  agora.mockRestore();
});
