import Constants from 'expo-constants';

/** The service knows one app, and this is it: the browser only runs it for development. */
export const PLATAFORMA = 'android';

export const emDesenvolvimento = (): boolean => __DEV__;
export const ajustesDoBuild = (): Record<string, unknown> => Constants.expoConfig?.extra ?? {};
export const projetoDoServicoDeBuild = (): string => Constants.easConfig?.projectId ?? '';

/** The page's own machine, also for an exported page as long as it is served from the local network. */
export function urlDoComputador(): string | null {
  const { hostname } = window.location;
  const local =
    /^(localhost|\[::1\]|127\.|10\.|192\.168\.|172\.(1[6-9]|2\d|3[01])\.)/.test(hostname) ||
    hostname.endsWith('.local');
  return local || __DEV__ ? `http://${hostname}` : null;
}
