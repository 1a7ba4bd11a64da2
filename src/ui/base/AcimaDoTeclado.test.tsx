import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { DeviceEventEmitter, ScrollView, Text, TextInput, View } from 'react-native';
import { AcimaDoTeclado, useCobrir, useMostrar, useTecladoAberto } from './AcimaDoTeclado';
import { Dialogo } from './Dialogo';

function Parte({ nome }: { nome: string }) {
  return (
    <>
      <Text>{`${nome} ${useTecladoAberto() ? 'cede' : 'fica'}`}</Text>
      <TextInput testID={nome} />
    </>
  );
}

test('only the area of the focused field gives way to the keyboard, not the page below a sheet', () => {
  const medir = jest.fn((fn) => fn(0, 0, 412, 915, 0, 0));
  jest.spyOn(View.prototype as unknown as TextInput, 'measure').mockImplementation(medir);
  render(
    <AcimaDoTeclado>
      <Parte nome="página" />
      <AcimaDoTeclado>
        <Parte nome="folha" />
      </AcimaDoTeclado>
    </AcimaDoTeclado>,
  );
  const mostrar = (screenY: number) =>
    act(() => {
      DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 915 - screenY, screenY } });
    });

  fireEvent(screen.getByTestId('folha'), 'focusCapture');
  mostrar(600);
  expect(screen.getByText('folha cede')).toBeTruthy();
  expect(screen.getByText('página fica')).toBeTruthy();

  // A higher keyboard for another field: the page doesn't close and open again while it is measured.
  medir.mockImplementationOnce(() => {});
  mostrar(560);
  expect(screen.getByText('folha cede')).toBeTruthy();

  act(() => void DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(screen.getByText('folha fica')).toBeTruthy();

  fireEvent(screen.getByTestId('página'), 'focusCapture');
  mostrar(600);
  expect(screen.getByText('página cede')).toBeTruthy();
  expect(screen.getByText('folha fica')).toBeTruthy();
});

test('what is brought into view stops above a message that lies over the foot', () => {
  const em = (y: number, altura: number) =>
    ({ measure: (fn: (...lugar: number[]) => void) => fn(0, 0, 412, altura, 0, y) }) as unknown as View;
  const rolar = jest.fn();
  const Pagina = ({ children }: PropsWithChildren) => (
    <AcimaDoTeclado rolagem={() => ({ visor: em(0, 600), rolar })}>{children}</AcimaDoTeclado>
  );
  const { result } = renderHook(() => ({ mostrar: useMostrar(), cobrir: useCobrir() }), { wrapper: Pagina });
  const {
    mostrar: { mostrar },
    cobrir,
  } = result.current;
  const peca = em(500, 60);
  mostrar(peca);
  expect(rolar).not.toHaveBeenCalled();
  cobrir(em(540, 48));
  mostrar(peca);
  expect(rolar).toHaveBeenCalledWith(40);
});

test('a dialog scrolls its field above the keyboard', async () => {
  const em = (y: number, altura: number) =>
    ({ measure: (fn: (...lugar: number[]) => void) => fn(0, 0, 320, altura, 0, y) }) as never;
  const lugar = (fn: (...lugar: number[]) => void) => fn(0, 0, 360, 640, 0, 0);
  jest.spyOn(View.prototype as unknown as TextInput, 'measure').mockImplementation(lugar);
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(em(190, 60));
  render(
    <Dialogo visivel titulo="Nova categoria" acoes={[]}>
      <TextInput testID="campo" />
    </Dialogo>,
  );
  const rolagem = screen.UNSAFE_getByType(ScrollView).instance as ScrollView;
  const rolar = jest.spyOn(rolagem, 'scrollTo');
  jest.spyOn(rolagem, 'getNativeScrollRef').mockReturnValue(em(30, 120));
  fireEvent.scroll(screen.getByTestId('campo'), { nativeEvent: { contentOffset: { y: 10 } } });
  fireEvent(screen.getByTestId('campo'), 'focusCapture');
  act(() => {
    DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 310, screenY: 330 } });
  });
  await waitFor(() => expect(rolar).toHaveBeenCalledWith({ y: 130 }));
});
