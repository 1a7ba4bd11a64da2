import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Text, TextInput, View } from 'react-native';
import { AcimaDoTeclado, useTecladoAberto } from './AcimaDoTeclado';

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

  act(() => void DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(screen.getByText('folha fica')).toBeTruthy();

  fireEvent(screen.getByTestId('página'), 'focusCapture');
  mostrar(600);
  expect(screen.getByText('página cede')).toBeTruthy();
  expect(screen.getByText('folha fica')).toBeTruthy();
});
