import type { Href } from 'expo-router';

import { recomecarEm } from '@/lib/navegacao';

import { registrarPushNotificationsMobile } from '../pushNotifications';
import { salvarSessao, type Sessao } from '../session';

/** Everybody who signs in, wherever that happens, begins the session here: it is kept, and the phone tied to it. */
export async function comecarSessao(sessao: Sessao): Promise<void> {
  await salvarSessao(sessao);
  registrarPushNotificationsMobile(sessao.slug ?? null, sessao.token).catch((erro: unknown) =>
    console.log('Erro ao registrar push após login:', String(erro)),
  );
}

/** The way into an area after a sign-in: nothing that was open before stays below it. */
export const abrirArea = (rota: Href = '/') => recomecarEm(rota);
