/** @jest-environment node */
import { removerTexto } from '@/lib/device/armazenamento';
import * as aparelho from '@/lib/device/notificacoes';

import { usarServico } from '../../local-service/paraTestes';
import { desvincularPushNotificationsMobile, registrarPushNotificationsMobile } from './pushNotifications';

// A phone with push: the real one can't be had here.
jest.mock('@/lib/device/notificacoes', () => ({
  noAplicativoGenerico: () => false,
  aparelhoFisico: () => true,
  podeReceberPush: () => true,
  apresentarComAppAberto: async () => undefined,
  prepararCanal: async () => undefined,
  aoReceber: () => undefined,
  aoTocar: () => undefined,
  lerPermissao: jest.fn(async () => 'granted'),
  pedirPermissao: jest.fn(async () => true),
  obterTokenPush: jest.fn(async () => ' push-1 '),
}));
// PROJETO_PUSH must not be empty here, or the registration would stop before asking for a token.
jest.mock('@/lib/configuracao', () => ({ PROJETO_PUSH: 'projeto', URL_SERVICO: '' }));

// Keeps the output quiet and records the calls, which the first test searches for the token.
jest.spyOn(console, 'log').mockImplementation(() => undefined);

const servico = usarServico();
const { token } = servico.sessao('admin');
// A token kept by one test would otherwise be found by the next one's logout, which would then
// send a request where none is expected.
beforeEach(() => removerTexto('@qav_didura_expo_push_token'));

const registrar = () => registrarPushNotificationsMobile('studio-aurora', token);
const desvincular = () => desvincularPushNotificationsMobile('studio-aurora', token);

test('the phone is tied to the user, and untied at logout', async () => {
  expect(await registrar()).toBe('push-1');
  expect(await desvincular()).toMatchObject({ push_desvinculado: true });
  expect(servico.pedidos.map((p) => p.corpo)).toEqual([
    { expo_push_token: 'push-1', token: 'push-1', platform: 'android', plataforma: 'android' },
    { expo_push_token: 'push-1', token: 'push-1' },
  ]);
  expect(JSON.stringify(jest.mocked(console.log).mock.calls)).not.toContain('push-1');
});

test('a refused permission ends it quietly, and logout asks nothing', async () => {
  jest.mocked(aparelho.pedirPermissao).mockResolvedValueOnce(false);
  // Two answers for two readers: the registration reads the permission after the refusal, and the
  // logout reads it again because no token is stored.
  jest.mocked(aparelho.lerPermissao).mockResolvedValueOnce('denied').mockResolvedValueOnce('denied');
  expect(await registrar()).toBeNull();
  expect(await desvincular()).toMatchObject({ success: true, push_desvinculado: false });
  expect(servico.pedidos).toEqual([]);
});

test('the question is answered before the push service is, and even where nothing is asked', async () => {
  const esperar = () =>
    new Promise<void>((aoResponder) => {
      void registrarPushNotificationsMobile('studio-aurora', token, aoResponder);
    });
  // This token never arrives, so the registration hangs and its `finally` is not reached: only the
  // call right after the permission can end the wait.
  jest.mocked(aparelho.obterTokenPush).mockReturnValueOnce(new Promise(() => undefined));
  await esperar();
  // Here the rejection skips that call, and the one in `finally` ends the wait.
  jest.mocked(aparelho.pedirPermissao).mockRejectedValueOnce(new Error('sem janela'));
  await esperar();
  expect(servico.pedidos).toEqual([]);
});

test('a failing server does not disturb the login; the token is there for the logout', async () => {
  // The token is stored before it is sent, so it outlives the 500 and the logout can name it.
  servico.ajustar({ caminho: '/push-token', status: 500, corpo: {} });
  expect(await registrar()).toBeNull();
  await desvincular();
  expect(servico.pedidos.at(-1)?.caminho).toBe('/studio-aurora/mobile-auth/logout');
});

test('a logout that overtakes the registration wins', async () => {
  // Not awaited: the registration takes its number at once, the logout then raises the counter,
  // and the numbers no longer match when the token is there.
  const registro = registrar();
  await desvincular();
  expect(await registro).toBeNull();
  expect(servico.pedidos.filter((p) => p.caminho.endsWith('/push-token'))).toEqual([]);
});
