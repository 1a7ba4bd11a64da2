import { dentroDe } from '@/lib/dentroDe';
import { alertar } from '@/lib/device/alertas';
import { recomecarEm } from '@/lib/navegacao';

import { desvincularPushNotificationsMobile } from '../pushNotifications';
import { esquecerSessao, marcarSessao, sessaoAtual, soltarSessao, type Sessao } from '../session';

/** How long a logout waits for the server to forget this device. */
const ESPERA_DESVINCULO = 4_000;

/**
 * Logout, the same wherever it is offered. The remembered login stays; records and dialogs go with
 * the session.
 */
export async function sair(): Promise<void> {
  let sessao: Sessao | null;
  try {
    // First of all: the app may be closed while the server is being told.
    sessao = await soltarSessao();
  } catch {
    alertar('Não foi possível sair', 'Tente novamente em instantes.');
    return;
  }
  const daSessao = marcarSessao();
  if (sessao?.token) {
    const desvinculo = desvincularPushNotificationsMobile(sessao.slug ?? null, sessao.token);
    // The user leaves whether or not the server could be told.
    await dentroDe(ESPERA_DESVINCULO, desvinculo).catch(() => undefined);
  }
  // Whoever has signed in meanwhile stays.
  if (!daSessao() && sessaoAtual()?.token) return;
  esquecerSessao();
  recomecarEm('/login');
}
