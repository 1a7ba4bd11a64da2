import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { DeviceEventEmitter, Text, TextInput, View } from 'react-native';
import { AcimaDoTeclado, useCobrir, useMostrar, useTecladoAberto } from './AcimaDoTeclado';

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
