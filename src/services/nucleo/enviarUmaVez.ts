import { dentroDe } from '@/lib/dentroDe';

import { naoFoiFeito, semResposta } from './moduloApi';

/**
 * What the record that a write was about tells of it: it shows what was sent, it was read and doesn't, or nobody can
 * say.
 */
export type Conferido = boolean | null | undefined;

/** Longer than this nobody is left without a word on how it went. */
export const ESPERA_FALHA = 3_000;

/** What the record has yet to tell, or has told, of the writes that failed. */
const conferencias = new WeakMap<object, Promise<Conferido>>();
export const conferenciaDe = (falha: unknown): Promise<Conferido> | undefined =>
  conferencias.get(Object(falha));

/**
 * A write on a record that is known by its id, whose answer may get lost after the server has done it: then that
 * record tells. `jaFeito` reads it, and compares all that was sent; undefined is given where it shows it. Where it shows
 * that nothing was done, nobody needs to be asked before the next try. A record that is only like what was sent may be
 * somebody else's, and is never asked here.
 *
 * What the record tells later than its user waits comes by `conferenciaDe`, which a screen's actions see to. Whoever
 * can't hear of it then waits for it: `ateSaber`.
 */
export async function enviarUmaVez<R>(
  enviar: () => Promise<R>,
  jaFeito: () => Promise<Conferido>,
  { ateSaber = false } = {},
): Promise<R | undefined> {
  try {
    return await enviar();
  } catch (falha) {
    if (!semResposta(falha)) throw falha;
    const conferencia = jaFeito().then(
      (feito) => {
        if (feito === false) naoFoiFeito(falha);
        return feito;
      },
      () => undefined,
    );
    conferencias.set(Object(falha), conferencia);
    if (await (ateSaber ? conferencia : dentroDe(ESPERA_FALHA, conferencia))) return undefined;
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
