/*
 * Sends deep links into the running app and checks where it ends up. Links that arrive while a
 * screen is open go through chegarLink, which calls the handlers recorded on the mocked
 * Linking.addEventListener, so abrirTela has to run first. The last test uses the link as the
 * starting address instead, with the session saved beforehand.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { Linking } from 'react-native';

import { salvarSessao, sessaoAtual } from '@/services/session';

import { usarServico } from '../../local-service/paraTestes';
import { abrirTela } from './abrirTela';

const servico = usarServico({ agora: '2026-03-18T10:07' });

/** As the phone hands one over while the app is open. */
function chegarLink(url: string) {
  // The mock keeps each registration until it is cleared, so a handler whose subscription was
  // removed is still called.
  for (const [, ouvir] of jest.mocked(Linking.addEventListener).mock.calls) ouvir({ url });
}

test('a link from outside waits for the open wizard, and ends no session', async () => {
  const { caminho } = abrirTela('/didura');
  fireEvent.press(await screen.findByLabelText('Criar agendamento manual'));
  fireEvent.changeText(await screen.findByLabelText('Nome do cliente'), 'Zuleica');

  for (const rota of ['login', 'didura', '__proto__']) chegarLink(`qavduzava://${rota}`);
  // Nothing happening cannot be awaited, so real time has to pass before the checks.
  await new Promise((pronto) => setTimeout(pronto, 700));
  expect(screen.getByDisplayValue('Zuleica')).toBeTruthy();
  expect(caminho()).toBe('/didura');

  // Closing the wizard is what lets the held link through; no new link is sent.
  fireEvent.press(screen.getByLabelText('Fechar'));
  expect(await screen.findByText('Não encontramos esta página')).toBeTruthy();
  expect(sessaoAtual()?.token).toBeTruthy();
});

test('a link into another role’s area leaves what was being typed, and hands nothing over', async () => {
  await salvarSessao(servico.sessao('admin'));
  const { caminho } = abrirTela('/admin-seguranca');
  const campo = await screen.findByLabelText('Resposta');
  fireEvent.changeText(campo, 'Rex');
  // The spy still calls the real replace, so the navigation takes place.
  const trocar = jest.spyOn(router, 'replace');
  chegarLink('qavduzava://parceiro');
  await waitFor(() => expect(trocar).toHaveBeenCalledWith('/login'));
  await waitFor(() => expect(caminho()).toBe('/login'));
  // One step back, the text is there.
  act(() => router.back());
  await waitFor(() => expect(caminho()).toBe('/admin-seguranca'));
  expect(screen.getByDisplayValue('Rex')).toBeTruthy();

  chegarLink('qavduzava://admin-campanhas?origem=clientes&abrir=1&assunto=Pague');
  await waitFor(() => expect(caminho()).toBe('/admin-campanhas'));
});

test.each([
  ['parceiro', '/didura', '/parceiro'],
  ['parceiro', '/admin-nivi', '/parceiro'],
  ['admin', '/login', '/login'],
  ['admin', '/a/b/c', '/a/b/c'],
] as const)('%s, from %s to %s', async (quem, link, destino) => {
  const sessao = servico.sessao(quem);
  // As a registration in the app writes it: a company's name, which no company has.
  await salvarSessao(quem === 'parceiro' ? { ...sessao, slug: 'parceiro' } : sessao);
  const { caminho } = abrirTela(link);
  await waitFor(() => expect(caminho()).toBe(destino));
  // An unknown address keeps its path, so only the text shows which page was drawn.
  if (link === '/a/b/c') expect(await screen.findByText('Não encontramos esta página')).toBeTruthy();
  expect(sessaoAtual()?.token).toBeTruthy();
});
