import { PROJETO_PUSH } from '@/lib/configuracao';
import { emDesenvolvimento, PLATAFORMA } from '@/lib/device/ambiente';
import { gravarTexto, lerTexto } from '@/lib/device/armazenamento';
import * as notificacoes from '@/lib/device/notificacoes';

import { logoutMobile, salvarPushTokenMobile } from './auth';
import { registrarPasso } from './debugLogin';

const CHAVE_TOKEN_PUSH = '@qav_didura_expo_push_token';

let ouvintesInstalados = false;
/** Counts registrations and logouts: a registration that a logout overtakes must not tie the phone again. */
let vez = 0;

/** True inside the store's generic client app, where push is not available. */
export const rodandoNoExpoGo = notificacoes.noAplicativoGenerico();

function passo(rotulo: string, dados: string): null {
  console.log(`[PUSH] ${rotulo}`, dados);
  registrarPasso(`push: ${rotulo}`, dados);
  return null;
}

function instalarOuvintes(): void {
  if (ouvintesInstalados) return;
  ouvintesInstalados = true;
  // A notification carries names of clients: nothing of it is printed on a user's phone.
  const imprimir = (rotulo: string) => (evento: unknown) => {
    if (emDesenvolvimento()) console.log(rotulo, JSON.stringify(evento, null, 2));
  };
  notificacoes.aoReceber(imprimir('[PUSH_RECEBIDO_FOREGROUND]'));
  notificacoes.aoTocar(imprimir('[PUSH_CLICADO]'));
}

async function apresentar(): Promise<void> {
  await notificacoes.apresentarComAppAberto();
  instalarOuvintes();
}

/** At every start: without it, what arrives while the app is open is lost. Never fails. */
export async function apresentarNotificacoes(): Promise<void> {
  if (rodandoNoExpoGo) return;
  await apresentar().catch((erro: unknown) => passo('Erro push', String(erro)));
}

async function guardarTokenPush(recebido: string): Promise<string> {
  const token = recebido.trim();
  if (token) await gravarTexto(CHAVE_TOKEN_PUSH, token);
  return token;
}

async function registrar(
  slug: string | null | undefined,
  token: string,
  aoResponder?: () => void,
): Promise<string | null> {
  const minhaVez = ++vez;
  passo('Push', 'Iniciando registro de notificações...');
  if (rodandoNoExpoGo) {
    return passo('Push ignorado', 'O push só funciona no aplicativo instalado, não no cliente genérico.');
  }
  await apresentar();
  if (!notificacoes.aparelhoFisico()) {
    return passo('Push não registrado', 'Notificações push precisam de aparelho físico.');
  }
  await notificacoes.prepararCanal();
  passo('Push', 'Canal Android criado.');

  const permissao = (await notificacoes.pedirPermissao()) ? 'granted' : await notificacoes.lerPermissao();
  aoResponder?.();
  passo('Permissão push', `Status: ${permissao}`);
  if (permissao !== 'granted')
    return passo('Push não autorizado', 'Permissão de notificação negada pelo usuário.');
  if (!PROJETO_PUSH) return passo('Erro push', 'Identificador do projeto de push não encontrado no app.');
  passo('Push', `Project ID encontrado: ${PROJETO_PUSH}`);

  const tokenPush = await guardarTokenPush(await notificacoes.obterTokenPush(PROJETO_PUSH));
  passo('Token push', 'gerado');
  if (minhaVez !== vez) return passo('Push ignorado', 'A sessão terminou antes do registro.');
  await salvarPushTokenMobile(slug, token, tokenPush, PLATAFORMA);
  passo('Push salvo', 'Token enviado para o backend com sucesso.');
  return tokenPush;
}

/**
 * Ties this device to the signed-in user. Gives the device's push token, or null; never fails. `aoResponder` is
 * called once nothing is asked any more, which doesn't wait for the push service.
 */
export async function registrarPushNotificationsMobile(
  slug: string | null | undefined,
  token: string,
  aoResponder?: () => void,
): Promise<string | null> {
  try {
    return await registrar(slug, token, aoResponder);
  } catch (erro) {
    const mensagem = (erro instanceof Error && erro.message) || 'Erro desconhecido ao registrar push.';
    console.log('Erro ao registrar push notification:', mensagem);
    registrarPasso('push: Erro push', mensagem);
    return null;
  } finally {
    aoResponder?.();
  }
}

/** The stored token, else a fresh one when that needs no question to the user. */
async function obterTokenAtual(): Promise<string> {
  const guardado = (await lerTexto(CHAVE_TOKEN_PUSH))?.trim();
  if (guardado) return guardado;
  if (!notificacoes.podeReceberPush() || !PROJETO_PUSH) return '';
  if ((await notificacoes.lerPermissao()) !== 'granted') return '';
  return guardarTokenPush(await notificacoes.obterTokenPush(PROJETO_PUSH));
}

export async function desvincularPushNotificationsMobile(
  slug: string | null | undefined,
  token: string,
): Promise<Record<string, unknown>> {
  vez++;
  const tokenPush = await obterTokenAtual();
  if (tokenPush) return logoutMobile(slug, token, tokenPush);
  return {
    success: true,
    push_desvinculado: false,
    motivo: 'Nenhum token de notificação disponível neste aparelho.',
  };
}
