/** A list, or none where the service sent something else. */
export const comoLista = <T>(valor: readonly T[] | T[] | null | undefined): T[] =>
  Array.isArray(valor) ? (valor as T[]) : [];

/** A flag that the service writes as true, 1 or "1". */
export const ligado = (valor: unknown): boolean => valor === true || String(valor) === '1';

/** The same with a reserve for whatever is neither on nor off: a missing flag, a word. */
export const paraBoolean = (valor: unknown, padrao: boolean): boolean =>
  ligado(valor) || (valor === false || String(valor) === '0' ? false : padrao);

/** A figure of the service: what is missing, or no finite number, counts as 0. */
export function numeroSeguro(valor: unknown): number {
  const numero = Number(valor ?? 0);
  return Number.isFinite(numero) ? numero : 0;
}

/** The positive whole ids of a list, each once; none where it is no list. */
export const normalizarIdsNumericos = (ids: unknown): number[] =>
  Array.isArray(ids) ? [...new Set(ids.map(Number))].filter((id) => Number.isInteger(id) && id > 0) : [];

/** Takes a value out of what is chosen, or puts it at the end. */
export const alternar = <T>(escolhidos: readonly T[], valor: T): T[] =>
  escolhidos.includes(valor) ? escolhidos.filter((outro) => outro !== valor) : [...escolhidos, valor];

/** The same values, in whichever order they were chosen. */
export function mesmos<T>(uns: readonly T[], outros: readonly T[]): boolean {
  if (uns === outros || uns.length !== outros.length) return uns === outros;
  const escolhidos = new Set(outros);
  return uns.every((valor) => escolhidos.has(valor));
}

/** A stored whole number as it stands in its field, which holds digits only: "45.00" gives "45". 0 gives `zero`. */
export const inteiroNoCampo = (valor: unknown, zero = ''): string =>
  valor === null || valor === undefined ? '' : String(Math.trunc(Number(valor)) || zero);
