import { iguais } from './iguais';

/*
 * A form over a record that may be read again at any time: only what the user changed is held apart.
 */

/** The newest record that was read, with the user's unsaved edits over it. */
export const comEdicoes = <T extends object>(lido: T | null, edicoes: Partial<T>): T | null =>
  lido && { ...lido, ...edicoes };

/** Without what was typed or ticked back to what it was: that is no edit. */
export const edicoesFeitas = <T extends object>(lido: T | null, edicoes: Partial<T>): Partial<T> =>
  Object.fromEntries(
    Object.entries(edicoes).filter(([campo, valor]) => !iguais(valor, lido?.[campo as keyof T])),
  ) as Partial<T>;

/** What is left to be saved: an edit made again while the last one was on its way stays. */
export const edicoesRestantes = <T extends object>(edicoes: T, enviadas: T): T =>
  Object.fromEntries(
    Object.entries(edicoes).filter(
      ([campo, valor]) => !(campo in enviadas) || enviadas[campo as keyof T] !== valor,
    ),
  ) as T;
