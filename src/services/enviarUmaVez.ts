import { useRef } from 'react';

import { ErroApi, statusRespondido } from './moduloApi';

type Conferir = () => Promise<boolean>;

/** What stands in front of the service answers so when it gave up waiting for it. */
const SEM_SERVICO = [502, 504];

/** No answer came: the server may have done it all the same. */
export function semResposta(falha: unknown): boolean {
  if (!(falha instanceof ErroApi)) return false;
  const status = statusRespondido(falha);
  return !status || SEM_SERVICO.includes(status);
}

/**
 * A write whose answer may get lost after the server has done it: then the records tell. Undefined where they tell
 * that it was done.
 */
export async function enviarUmaVez<R>(enviar: () => Promise<R>, jaFeito: Conferir): Promise<R | undefined> {
  try {
    return await enviar();
  } catch (falha) {
    if (semResposta(falha) && (await jaFeito().catch(() => false))) return undefined;
    throw falha;
  }
}

/**
 * The same for what a second try would do twice, such as a sale: after a try without an answer the next one looks
 * first, and sends nothing while the records can't be read.
 */
export function useEnvioUnico() {
  const incerto = useRef<Conferir | null>(null);
  return async function enviar<R>(fazer: () => Promise<R>, jaFeito: Conferir): Promise<R | undefined> {
    if (incerto.current && (await incerto.current())) return undefined;
    incerto.current = null;
    return enviarUmaVez(async () => {
      try {
        return await fazer();
      } catch (falha) {
        if (semResposta(falha)) incerto.current = jaFeito;
        throw falha;
      }
    }, jaFeito);
  };
}
