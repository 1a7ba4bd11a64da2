import { dinheiroIlegivel, numeroTextoReais } from '@/lib/dinheiro';

/** An amount of money typed in a form: null when empty, NaN when it is none. */
export const lerQuantia = (texto: string): number | null =>
  dinheiroIlegivel(texto) ? NaN : numeroTextoReais(texto);

/** A stored decimal in a field: "12.5" gives "12,5"; nothing or 0 leaves it empty. */
export const decimalNoCampo = (valor: unknown): string =>
  Number(valor) ? String(valor).replace('.', ',') : '';
