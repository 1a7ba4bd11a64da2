import type { Href } from 'expo-router';

import { recomecarEm } from '@/lib/navegacao';

import { registrarPushNotificationsMobile } from '../pushNotifications';
import { salvarSessao, type Sessao } from '../session';

/**
 * Everybody who signs in, wherever that happens, begins the session here: it is kept, and the phone tied to it.
 * With `esperarPergunta` it ends once the user has answered the system's question about notifications.
 */
export async function comecarSessao(sessao: Sessao, { esperarPergunta = false } = {}): Promise<void> {
  await salvarSessao(sessao);
  const respondida = new Promise<void>((aoResponder) => {
    registrarPushNotificationsMobile(sessao.slug ?? null, sessao.token, aoResponder).catch((erro: unknown) =>
      console.log('Erro ao registrar push após login:', String(erro)),
    );
  });
  if (esperarPergunta) await respondida;
}

/** The way into an area after a sign-in: nothing that was open before stays below it. */
export const abrirArea = (rota: Href = '/') => recomecarEm(rota);
