interface ComId {
  id?: unknown;
}

/**
 * The record with this id out of the one list that holds it, read now and shown by the screen from now on. An empty list
 * doesn't say that the record is gone.
 */
export async function lerDaLista<T extends ComId>(
  id: unknown,
  listar: () => Promise<T[]>,
  mostrar: (lista: T[]) => void,
): Promise<T | undefined> {
  const lista = await listar();
  if (!lista.length) throw new Error();
  mostrar(lista);
  return lista.find((registro) => Number(registro.id) === Number(id));
}

/** The list with what was just saved of one record: a reload that fails doesn't bring the old one back. */
export const comSalvo = <T extends ComId>(lista: readonly T[], id: unknown, salvo: Partial<T>): T[] =>
  lista.map((registro) => (Number(registro.id) === Number(id) ? { ...registro, ...salvo } : registro));
