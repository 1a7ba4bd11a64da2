const LONGA_DEMAIS = 600;

/** What engines, networks, databases and the phone's own modules say among themselves. */
const DE_MAQUINA =
  /cannot (read|set|convert|destructure)|is not (a function|callable|defined|iterable|an object)|property '.*' doesn't exist|unexpected (token|end|character)|invalid time value|date value out of bounds|maximum call stack|network error|undefined|^call to function|caused by:|\bER_[A-Z]|\bE(CONN|TIMEDOUT|NOTFOUND)|\bat \S+:\d/i;

const MARCACAO = /<[!?/]?[a-z]/i;

/** A text that is a page instead of data. */
export const ehPagina = (valor: unknown): boolean =>
  typeof valor === 'string' && valor.trimStart().search(MARCACAO) === 0;

/** A message as people may see it; empty for whatever was never written for them. */
export function mensagemLegivel(valor: unknown): string {
  const texto = typeof valor === 'string' ? valor.trim() : '';
  return texto.length > LONGA_DEMAIS || MARCACAO.test(texto) || DE_MAQUINA.test(texto) ? '' : texto;
}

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

/**
 * The same for a list that something may have been done to since: one that alone couldn't be read again must not pass for
 * today's. Null where it was never read, which isn't the same as none.
 */
export const comIdade = <T>(pedido: Promise<T>, antes: T | null | undefined, aviso?: string) =>
  dispensavel<{ lista: T | null; velha: boolean }, { lista: T | null; velha: boolean }>(
    pedido.then((lista) => ({ lista, velha: false })),
    { lista: antes ?? null, velha: true },
    aviso,
  );
