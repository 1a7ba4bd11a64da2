/** Reading what was sent, and keeping records in lists. */

export const numero = (valor: unknown): number => Number(valor) || 0;

/** A switch, however it was sent: true, 1 or "1". */
export const ligado = (valor: unknown): boolean => valor === true || numero(valor) === 1;

export const proximoId = (lista: readonly { id: number }[]): number =>
  lista.reduce((maior, { id }) => Math.max(maior, id), 0) + 1;

/** The record with this id. Ids rise along most lists: there it stands where its id says, or before. */
export function porId<T extends { id: number }>(lista: readonly T[], id: unknown): T | undefined {
  const alvo = numero(id);
  let i = Math.min(alvo, lista.length) - 1;
  while (i >= 0 && lista[i]!.id > alvo) i--;
  return lista[i]?.id === alvo ? lista[i] : lista.find((r) => r.id === alvo);
}

/** Adds a record to a list that is only ever added to here, so that its last id is its highest. */
export function incluir<T extends { id: number }>(lista: T[], registro: Omit<T, 'id'>): T {
  const novo = { ...registro, id: (lista.at(-1)?.id ?? 0) + 1 } as T;
  lista.push(novo);
  return novo;
}

/** The records that share a key, in the order of their first ones. */
export function agrupar<T, C>(lista: readonly T[], chave: (item: T) => C): Map<C, T[]> {
  const grupos = new Map<C, T[]>();
  for (const item of lista) {
    const k = chave(item);
    const grupo = grupos.get(k);
    if (grupo) grupo.push(item);
    else grupos.set(k, [item]);
  }
  return grupos;
}
