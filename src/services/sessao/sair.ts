import { dentroDe } from '@/lib/dentroDe';
import { alertar } from '@/lib/device/alertas';
import { recomecarEm } from '@/lib/navegacao';

import { desvincularPushNotificationsMobile } from '../pushNotifications';
import { carregarSessao, limparSessao } from '../session';

/** How long a logout waits for the server to forget this device. */
const ESPERA_DESVINCULO = 4_000;

/**
 * Logout, the same wherever it is offered. The remembered login stays; records and dialogs go with
 * the session.
 */
export async function sair(): Promise<void> {
  try {
    const sessao = await carregarSessao();
    if (sessao?.token) {
      await dentroDe(
        ESPERA_DESVINCULO,
        desvincularPushNotificationsMobile(sessao.slug ?? null, sessao.token),
      );
    }
  } catch {
    // The user leaves whether or not the server could be told.
  }
  try {
    await limparSessao();
  } catch {
    alertar('Não foi possível sair', 'Tente novamente em instantes.');
    return;
  }
  recomecarEm('/login');
}
