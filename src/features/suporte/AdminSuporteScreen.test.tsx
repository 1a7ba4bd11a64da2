/*
 * Checks that the support screen hides its channels after a failed refresh and during the next
 * attempt, and shows them again only once that attempt has succeeded.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico();

test('channels that could not be read again stay away until they have been', async () => {
  abrirTela('/admin-suporte');
  await screen.findByText('Encontre o assunto certo');
  servico.ajustar({ caminho: '/suporte', status: 503, corpo: { error: 'Fora do ar.' } });
  fireEvent.press(screen.getByLabelText('Atualizar suporte'));
  await screen.findByText('Fora do ar.');
  // The answer is held back so that the state in the middle of loading can be looked at.
  const soltar = servico.segurar({ caminho: '/suporte' });
  const pedidos = servico.pedidos.length;
  fireEvent.press(screen.getByLabelText('Atualizar suporte'));
  // Waits until the new request is really out; otherwise the next check might only see the failure
  // from before.
  await waitFor(() => expect(servico.pedidos.length).toBeGreaterThan(pedidos));
  expect(screen.queryByText('Encontre o assunto certo')).toBeNull();
  soltar();
  await screen.findByText('Encontre o assunto certo');
});
