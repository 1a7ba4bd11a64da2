import { fireEvent, screen } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico();

test('a record that cannot be loaded leaves the form usable; the next opening reads it anew', async () => {
  servico.ajustar({ caminho: 'seguranca', metodo: 'GET', status: 500, corpo: { error: 'Fora do ar.' } });
  const { unmount } = abrirTela('/admin-seguranca');
  expect(await screen.findByText('Fora do ar.')).toBeTruthy();
  expect(screen.queryByText(/cadastrada$/i)).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Salvar pergunta de segurança' }));
  // Above the key, and below the field.
  expect(await screen.findAllByText('Escolha uma pergunta.')).toHaveLength(2);
  unmount();

  abrirTela('/admin-seguranca');
  expect(await screen.findByText(/Usada em .*\(login /)).toBeTruthy();
  expect(screen.queryByText('Fora do ar.')).toBeNull();
});
