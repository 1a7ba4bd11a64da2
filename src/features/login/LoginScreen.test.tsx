/*
 * Checks that a 401 arriving late for the owner page, after the login was opened over it, ends the
 * session without clearing the e-mail already typed.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { sessaoAtual } from '@/services/session';
import { abrirTela, tudoLido } from '@/testes/abrirTela';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico({ quem: 'dono' });

test('a login that a link opened over a page keeps what is typed when that page’s own login ends', async () => {
  // Holds the 401 until recusar is called, so that the session ends only after the text is typed.
  const recusar = servico.segurar({ caminho: '/dashboard', status: 401, corpo: {} });
  abrirTela('/dono');
  await waitFor(() => expect(servico.ajustes).toHaveLength(0));
  act(() => router.navigate('/login'));
  fireEvent.changeText(await screen.findByLabelText('E-mail ou telefone'), 'ana@salao.com');
  recusar();
  await waitFor(() => expect(sessaoAtual()).toBeNull());
  await tudoLido();
  expect(screen.getByLabelText('E-mail ou telefone')).toHaveDisplayValue('ana@salao.com');
});
