import { lerPercentual } from '@/lib/dinheiro';

/** A typed number as it will be saved: beyond its range, the field shows the range's end at once. */
export function noLimite(texto: string, maximo: number): string {
  const numero = lerPercentual(texto) ?? 0;
  return numero > maximo ? String(maximo) : numero < 0 ? '0' : texto;
}

/** The same for a whole number that starts at one: a nought shows as one. */
export const desdeUm = (texto: string, maximo: number): string =>
  noLimite(texto.replace(/^0+(?=\d)/, '').replace(/^0$/, '1'), maximo);
