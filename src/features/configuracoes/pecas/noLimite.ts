import { lerPercentual } from '@/lib/dinheiro';

/** A typed number as it will be saved: beyond its range, the field shows the range's end at once. */
export function noLimite(texto: string, maximo: number): string {
  const numero = lerPercentual(texto) ?? 0;
  return numero > maximo ? String(maximo) : numero < 0 ? '0' : texto;
}
