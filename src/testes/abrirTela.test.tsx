/*
 * Shows that `abrirTela` runs real screens on the local service: the forms page opens with its
 * data, and the same address opened by a professional ends at `/didura`.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { setNotificationHandler } from 'expo-notifications';

import { salvarSessao } from '@/services/session';

import { usarServico } from '../../local-service/paraTestes';
import { abrirTela } from './abrirTela';

const servico = usarServico({ agora: '2026-03-18T10:07' });

test('a route opens on real replies, and leaves for another one when it must', async () => {
  abrirTela('/admin-fichas');
  expect(await screen.findByText('Avaliação para Mechas')).toBeTruthy();
  // Whoever was signed in before sees what arrives while the app is open.
  expect(setNotificationHandler).toHaveBeenCalled();
  await salvarSessao(servico.sessao('profissional'));
  const { caminho } = abrirTela('/admin-fichas');
  // The redirect comes after the first drawing, so the address is polled instead of read once.
  await waitFor(() => expect(caminho()).toBe('/didura'));
  expect(await screen.findByText('João Pedro Martins')).toBeTruthy();
});
