import { useState } from 'react';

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

/**
 * The record that a window was opened on, as the page has it by now: it was read again where something was refused. Until
 * then the row that was tapped holds, which may be newer than the page's list. `mesmo` tells which one it is where a list
 * holds records of several kinds, whose numbers overlap.
 */
export function useComoAgora<T extends { id: number }>(
  registro: T,
  lista: readonly T[] | null | undefined,
): T;
export function useComoAgora<T>(
  registro: T,
  lista: readonly T[] | null | undefined,
  mesmo: (um: T, outro: T) => boolean,
): T;
export function useComoAgora<T extends ComId>(
  registro: T,
  lista: readonly T[] | null | undefined,
  mesmo = (um: T, outro: T) => Number(um.id) === Number(outro.id),
): T {
  const [daAbertura] = useState(lista);
  const relido = lista === daAbertura ? undefined : lista?.find((outro) => mesmo(registro, outro));
  return relido ?? registro;
}
