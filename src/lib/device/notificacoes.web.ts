import type { Notification, NotificationResponse } from 'expo-notifications';
import type { SituacaoPermissao } from './notificacoes';

/** The browser receives no push. */
export type {
  Notification as Notificacao,
  NotificationResponse as ToqueNotificacao,
} from 'expo-notifications';
export type { SituacaoPermissao } from './notificacoes';

const semPush = () => new Error('O navegador não recebe notificações push.');

export const noAplicativoGenerico = () => false;
export const aparelhoFisico = () => false;
export const podeReceberPush = () => false;
export const prepararCanal = async () => {};
export const lerPermissao = async (): Promise<SituacaoPermissao> => 'denied';
export const pedirPermissao = async () => false;
export const obterTokenPush = async (_projectId: string): Promise<string> => {
  throw semPush();
};
export const apresentarComAppAberto = async () => {};
export const aoReceber = (_fn: (notificacao: Notification) => void) => () => {};
export const aoTocar = (_fn: (toque: NotificationResponse) => void) => () => {};
export const ultimoToque = async (): Promise<NotificationResponse | null> => null;
