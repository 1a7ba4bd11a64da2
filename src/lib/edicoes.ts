import { iguais } from './iguais';

/*
 * A form over a record that may be read again at any time: only what the user touched is held apart. A save sends all of
 * that as it stands on the screen, changed back or not: the last one may have been done without an answer, and then the
 * record isn't what it was. That what was changed back is no edit holds for "Sair sem salvar?", the marks and the checks.
 *
 * Settings and products are changed elsewhere meanwhile, by a sale or a partner: there what was typed back is no change,
 * from that moment on, unless a save was sent since the last success.
 */

/** The newest record that was read, with the user's unsaved edits over it. */
export const comEdicoes = <T extends object>(lido: T | null, edicoes: Partial<T>): T | null =>
  lido && { ...lido, ...edicoes };

/** Without what was typed or ticked back to what it was. For a save only where none may have been done meanwhile. */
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

/**
 * Whether these fields of a form stand as they were stored. Then no check of theirs keeps anybody from correcting another
 * one. `guardado` is null for a new record: nothing of it is stored.
 */
export const intocados = <T extends object>(agora: T, guardado: T | null, ...campos: (keyof T)[]): boolean =>
  guardado !== null && campos.every((campo) => iguais(agora[campo], guardado[campo]));

/** Not as it is stored: a date may come with a time that its column refuses, and a password would be set anew. */
const refeito = (campo: string, guardado: string) => campo === 'senha' || /^\d{4}-\d{2}-\d{2}/.test(guardado);

/**
 * A record as it is sent, in which the texts that its user left alone are as they are stored, however the form writes
 * them. `intocado` is what the form sends while nothing was changed.
 */
export const comTextosGuardados = <T extends object>(enviado: T, intocado: T, registro: object): T =>
  Object.fromEntries(
    Object.entries(enviado).map(([campo, valor]) => {
      const guardado = registro[campo as keyof typeof registro] as unknown;
      const fica =
        typeof valor === 'string' &&
        valor === intocado[campo as keyof T] &&
        typeof guardado === 'string' &&
        !refeito(campo, guardado);
      return [campo, fica ? guardado : valor];
    }),
  ) as T;
