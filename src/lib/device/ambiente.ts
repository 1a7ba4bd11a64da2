import Constants from 'expo-constants';

/** The platform's name as the service knows it. */
export const PLATAFORMA = 'android';

export function emDesenvolvimento(): boolean {
  return __DEV__;
}

/** The build's own settings: `extra` of app.config.ts. */
export function ajustesDoBuild(): Record<string, unknown> {
  return Constants.expoConfig?.extra ?? {};
}

/** The push project named by the build service, for a build whose own settings name none. */
export function projetoDoServicoDeBuild(): string {
  return Constants.easConfig?.projectId ?? '';
}

/**
 * The computer that serves this development build, without a port ("http://192.168.0.10"), so that a phone
 * finds the service that runs beside it. Null in a build that needs no computer.
 */
export function urlDoComputador(): string | null {
  const maquina = Constants.expoConfig?.hostUri?.replace(/^\w+:\/\//, '').split(/[:/]/)[0];
  if (maquina) return `http://${maquina}`;
  return __DEV__ ? 'http://localhost' : null;
}
