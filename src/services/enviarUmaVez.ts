import { semResposta } from './moduloApi';

/**
 * A write on a record that is known by its id, whose answer may get lost after the server has done it: then that
 * record tells. `jaFeito` reads it; undefined is given where it shows what was asked for. A record that is only like
 * what was sent may be somebody else's, and is never asked here.
 */
export async function enviarUmaVez<R>(
  enviar: () => Promise<R>,
  jaFeito: () => Promise<boolean>,
): Promise<R | undefined> {
  try {
    return await enviar();
  } catch (falha) {
    if (semResposta(falha) && (await jaFeito().catch(() => false))) return undefined;
    throw falha;
  }
}
