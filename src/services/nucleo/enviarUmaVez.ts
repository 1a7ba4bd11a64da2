import { naoFoiFeito, semResposta } from './moduloApi';

/**
 * What the record that a write was about tells of it: it shows what was sent, it was read and doesn't, or nobody can
 * say.
 */
export type Conferido = boolean | null | undefined;

/**
 * A write on a record that is known by its id, whose answer may get lost after the server has done it: then that
 * record tells. `jaFeito` reads it, and compares all that was sent; undefined is given where it shows it. Where it shows
 * that nothing was done, nobody needs to be asked before the next try. A record that is only like what was sent may be
 * somebody else's, and is never asked here.
 */
export async function enviarUmaVez<R>(
  enviar: () => Promise<R>,
  jaFeito: () => Promise<Conferido>,
): Promise<R | undefined> {
  try {
    return await enviar();
  } catch (falha) {
    if (!semResposta(falha)) throw falha;
    const feito = await jaFeito().catch(() => undefined);
    if (feito) return undefined;
    if (feito === false) naoFoiFeito(falha);
    throw falha;
  }
}

/**
 * A `jaFeito` for a record that a list holds whole. `como` tells whether it stands there as it was sent; left out, it
 * was to be deleted. That it is missing proves only a deletion, and only in a list that still holds others: `some` says
 * that it may have been deleted, or else stands there as `como` says.
 */
export const conferirNaLista =
  <T extends { id?: unknown }>(
    id: unknown,
    listar: () => Promise<readonly T[]>,
    como?: (registro: T) => Conferido,
    { some = !como } = {},
  ) =>
  async (): Promise<Conferido> => {
    const lista = await listar();
    const registro = lista.find((este) => Number(este.id) === Number(id));
    if (registro) return como ? como(registro) : false;
    return some && lista.length > 0 ? true : undefined;
  };
