import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { CamadaDialogos } from '../dialogos/CamadaDialogos';
import { Folha } from '../janelas/Folha';
import type { Mensagem } from './MensagemPagina';
import { Tela } from '../pagina/Tela';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
const passar = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));

const aoFechar = jest.fn();
const dita = { chave: 1, tipo: 'success', texto: 'Cupom atualizado.', aoFechar } as const;

function Pagina({ mensagem, folha = false }: { mensagem: Mensagem; folha?: boolean }) {
  return (
    <>
      <CamadaDialogos />
      <Tela mensagem={mensagem}>{null}</Tela>
      <Folha visivel={folha} aoFechar={jest.fn()} titulo="Extrato">
        {null}
      </Folha>
    </>
  );
}

async function mostrar(mensagem: Mensagem, folha = false) {
  aoFechar.mockClear();
  render(<Pagina mensagem={mensagem} folha={folha} />);
  const texto = screen.getByText(mensagem.texto, { includeHiddenElements: true });
  fireEvent(texto, 'layout', { nativeEvent: { layout: { height: 48 } } });
  await passar(0);
}

test('what went well leaves once it could be read; a failure waits for its user', async () => {
  await mostrar(dita);
  await passar(3500);
  expect(aoFechar).not.toHaveBeenCalled();
  await passar(1500);
  expect(aoFechar).toHaveBeenCalledTimes(1);

  await mostrar({ ...dita, tipo: 'error', texto: 'Não foi possível atualizar.' });
  await passar(60_000);
  expect(aoFechar).not.toHaveBeenCalled();
});

test('the time to read it begins when nothing lies above the page', async () => {
  await mostrar(dita, true);
  await passar(60_000);
  expect(aoFechar).not.toHaveBeenCalled();
  screen.rerender(<Pagina mensagem={dita} />);
  await passar(3500);
  expect(aoFechar).not.toHaveBeenCalled();
  await passar(1500);
  expect(aoFechar).toHaveBeenCalledTimes(1);
});

test('with a screen reader on it stays until it is put away', async () => {
  const leitor = jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  await mostrar(dita);
  await passar(60_000);
  expect(aoFechar).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Fechar mensagem' }));
  expect(aoFechar).toHaveBeenCalledTimes(1);
  leitor.mockRestore();
});
