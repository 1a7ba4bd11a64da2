import { useRef } from 'react';

import { semResposta } from './moduloApi';

/**
 * A write on a record that is known by its id, whose answer may get lost after the server has done it: then that
 * record tells. `jaFeito` reads it; undefined is given where it shows what was asked for. A record that is only like
 * what was sent may be somebody else's, and is never asked here.
 */
export async function enviarUmaVez<R>(
  enviar: () => Promise<R>,
  jaFeito: () => Promise<unknown>,
): Promise<R | undefined> {
  try {
    return await enviar();
  } catch (falha) {
    if (semResposta(falha) && (await jaFeito().catch(() => false))) return undefined;
    throw falha;
  }
}

export { semResposta };
type Conferir = () => Promise<unknown>;

/**
 * The same for what a second try would do twice, such as a sale: after a try without an answer the next one looks
 * first, and sends nothing while the records can't be read. What it finds is as it was sent then: `atualizar` brings it
 * to what the user has made of it since.
 */
export function useEnvioUnico() {
  const incerto = useRef<Conferir | null>(null);
  return async function enviar<R, F>(
    fazer: () => Promise<R>,
    jaFeito: () => Promise<F>,
    atualizar?: (feito: NonNullable<F>) => Promise<R | undefined>,
  ): Promise<R | undefined> {
    const deAntes = incerto.current && (await incerto.current());
    const resposta = deAntes
      ? await atualizar?.(deAntes as NonNullable<F>)
      : await enviarUmaVez(fazer, jaFeito).catch((falha: unknown) => {
          incerto.current = semResposta(falha) ? jaFeito : null;
          throw falha;
        });
    // Done: what comes next, as in an editor that stays open, is another record.
    incerto.current = null;
    return resposta;
  };
}

/**
 * The record by which a list shows that something was made all the same: it wasn't there before, and is like what was
 * sent. Without knowing the older ones, one of them could be taken for it.
 */
export function acharNovo<T extends { id?: unknown }>(
  antes: readonly { id?: unknown }[] | null | undefined,
  agora: readonly T[],
  comoEnviado: (registro: T) => boolean,
): T | undefined {
  if (!antes) return undefined;
  const conhecidos = new Set(antes.map(({ id }) => id));
  return agora.find((registro) => !conhecidos.has(registro.id) && comoEnviado(registro));
}
