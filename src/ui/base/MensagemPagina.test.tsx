import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Tela } from '../pagina/Tela';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('what there is to say stays until a tap, on its cross or anywhere else but its retry key', async () => {
  const aoFechar = jest.fn();
  const aoTentar = jest.fn();
  const dita = { chave: 1, tipo: 'success', texto: 'Cupom atualizado.', aoFechar } as const;
  render(<Tela mensagem={dita}>{null}</Tela>);
  fireEvent(screen.getByText(dita.texto), 'layout', { nativeEvent: { layout: { height: 48 } } });
  await act(async () => void (await jest.advanceTimersByTimeAsync(600_000)));
  expect(aoFechar).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Fechar mensagem' }));
  expect(aoFechar).toHaveBeenCalledTimes(1);

  screen.rerender(<Tela mensagem={{ ...dita, chave: 2, tipo: 'error', aoTentar }}>{null}</Tela>);
  fireEvent.press(screen.getByRole('button', { name: 'Tentar novamente' }));
  expect([aoFechar.mock.calls.length, aoTentar.mock.calls.length]).toEqual([1, 1]);
  fireEvent.press(screen.getByText(dita.texto));
  expect(aoFechar).toHaveBeenCalledTimes(2);
});
