import { mensagemLegivel } from './mensagem';

/** A failure's own text, or the reserve where it has none that people could read. */
export function textoFalha(falha: unknown, reserva = ''): string {
  return mensagemLegivel(falha instanceof Error ? falha.message : falha) || reserva;
}

/**
 * A request that a screen can do without: its failure is logged, by its text alone, and the reserve takes its
 * place. On a reload the reserve is what was read before, so that a list doesn't empty by itself.
 */
export async function dispensavel<T, R>(pedido: Promise<T>, reserva: R, aviso?: string): Promise<T | R> {
  try {
    return await pedido;
  } catch (falha) {
    if (aviso) console.warn(aviso, textoFalha(falha));
    return reserva;
  }
}
