import { numeroTextoReais } from '@/lib/dinheiro';

/**
 * An amount of money typed in a form: null when empty, NaN when it is none. "1.200" without a comma is none
 * either: nobody means R$ 1,20 by it.
 */
export function lerQuantia(texto: string): number | null {
  return /[.,]\d{3,}\s*$/.test(texto) ? NaN : numeroTextoReais(texto);
}

/** A stored decimal in a field: "12.5" gives "12,5"; nothing or 0 leaves it empty. */
export const decimalNoCampo = (valor: unknown): string =>
  Number(valor) ? String(valor).replace('.', ',') : '';
