import { naoFoiFeito, semResposta } from './moduloApi';

/**
 * A write on a record that is known by its id, whose answer may get lost after the server has done it: then that
 * record tells. `jaFeito` reads it; undefined is given where it shows what was asked for. Where it shows that nothing
 * was done, nobody needs to be asked before the next try. A record that is only like what was sent may be somebody
 * else's, and is never asked here.
 */
export async function enviarUmaVez<R>(
  enviar: () => Promise<R>,
  jaFeito: () => Promise<boolean>,
): Promise<R | undefined> {
  try {
    return await enviar();
  } catch (falha) {
    if (!semResposta(falha)) throw falha;
    const feito = await jaFeito().catch(() => null);
    if (feito) return undefined;
    if (feito === false) naoFoiFeito(falha);
    throw falha;
  }
}

/**
 * A `jaFeito` for a record that a list holds whole: it is gone from there, or stands there as `como` says, which gets
 * undefined for one that is gone.
 */
export const conferirNaLista =
  <T extends { id?: unknown }>(
    id: unknown,
    listar: () => Promise<readonly T[]>,
    como: (registro: T | undefined) => boolean = (registro) => !registro,
  ) =>
  async (): Promise<boolean> =>
    como((await listar()).find((registro) => Number(registro.id) === Number(id)));
