/*
 * Checks the account security screen when its record can't be read. Each test makes GET seguranca
 * answer 500, opens the screen by its route, and expects a later read to bring the record.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico();

test('a record that cannot be loaded leaves the form usable; the next opening reads it anew', async () => {
  servico.ajustar({ caminho: 'seguranca', metodo: 'GET', status: 500, corpo: { error: 'Fora do ar.' } });
  const { unmount } = abrirTela('/admin-seguranca');
  expect(await screen.findByText('Fora do ar.')).toBeTruthy();
  // The pattern fits both texts of the pill, 'Cadastrada' and 'Não cadastrada': neither may be
  // claimed without a record.
  expect(screen.queryByText(/cadastrada$/i)).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Salvar pergunta de segurança' }));
  // Above the key, and below the field.
  expect(await screen.findAllByText('Escolha uma pergunta.')).toHaveLength(2);
  unmount();

  abrirTela('/admin-seguranca');
  expect(await screen.findByText(/Usada em .*\(login /)).toBeTruthy();
  expect(screen.queryByText('Fora do ar.')).toBeNull();
});

test('what was typed beside a record that failed outlives the next try', async () => {
  servico.ajustar({ caminho: 'seguranca', metodo: 'GET', status: 500 });
  abrirTela('/admin-seguranca');
  fireEvent.changeText(await screen.findByLabelText('Resposta'), 'Totó');
  await tocar('Tentar novamente');
  expect(await screen.findByText('Pergunta atual:', { exact: false })).toBeTruthy();
  // The answer lives in the card's own state, so this fails if the retry mounts the card anew.
  expect(screen.getByDisplayValue('Totó')).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Tentar novamente' })).toBeNull();
});
