import * as Device from 'expo-device';
import Constants, { ExecutionEnvironment } from 'expo-constants';
import type { Notification, NotificationResponse } from 'expo-notifications';

export type {
  Notification as Notificacao,
  NotificationResponse as ToqueNotificacao,
} from 'expo-notifications';
export type SituacaoPermissao = 'granted' | 'denied' | 'undetermined';

// Loaded at the first use: the module is heavy, and the store's generic client warns as soon as it loads.
// eslint-disable-next-line @typescript-eslint/no-require-imports
const carregar = () => require('expo-notifications') as typeof import('expo-notifications');

/** True inside the store's generic client app, which has no push. */
export function noAplicativoGenerico(): boolean {
  return (
    Constants.executionEnvironment === ExecutionEnvironment.StoreClient || Constants.appOwnership === 'expo'
  );
}

/** False on an emulator. */
export function aparelhoFisico(): boolean {
  return Device.isDevice;
}

export function podeReceberPush(): boolean {
  return aparelhoFisico() && !noAplicativoGenerico();
}

/** Creates or updates the channel through which every notification arrives. */
export async function prepararCanal(): Promise<void> {
  const notificacoes = carregar();
  await notificacoes.setNotificationChannelAsync('default', {
    name: 'QAV Duzava',
    importance: notificacoes.AndroidImportance.MAX,
    vibrationPattern: [0, 250, 250, 250],
    sound: 'default',
  });
}

/** The permission as it stands; the user is not asked. */
export async function lerPermissao(): Promise<SituacaoPermissao> {
  return (await carregar().getPermissionsAsync()).status;
}

/** Asks the user unless the permission is already given. */
export async function pedirPermissao(): Promise<boolean> {
  if ((await lerPermissao()) === 'granted') return true;
  return (await carregar().requestPermissionsAsync()).status === 'granted';
}

export async function obterTokenPush(projectId: string): Promise<string> {
  return (await carregar().getExpoPushTokenAsync({ projectId })).data;
}

/** A notification that arrives while the app is open sounds, shows as a banner and stays in the list. */
export async function apresentarComAppAberto(): Promise<void> {
  carregar().setNotificationHandler({
    handleNotification: async () => ({
      shouldPlaySound: true,
      shouldShowBanner: true,
      shouldShowList: true,
      shouldSetBadge: false,
    }),
  });
}

/** Notifications that arrive while the app is open. Returns the function that stops listening. */
export function aoReceber(fn: (notificacao: Notification) => void): () => void {
  return assinar((notificacoes) => notificacoes.addNotificationReceivedListener(fn));
}

/** Notifications that the user taps. Returns the function that stops listening. */
export function aoTocar(fn: (toque: NotificationResponse) => void): () => void {
  return assinar((notificacoes) => notificacoes.addNotificationResponseReceivedListener(fn));
}

/** The last tap on a notification, also the one that opened the app. */
export async function ultimoToque(): Promise<NotificationResponse | null> {
  return carregar().getLastNotificationResponse();
}

function assinar(ouvir: (notificacoes: ReturnType<typeof carregar>) => { remove(): void }): () => void {
  const assinatura = ouvir(carregar());
  return () => assinatura.remove();
}
