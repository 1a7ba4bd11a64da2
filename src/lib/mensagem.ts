const LONGA_DEMAIS = 600;

/** What engines, networks and databases say among themselves. */
const DE_MAQUINA =
  /cannot (read|set|convert|destructure)|is not (a function|defined|iterable|an object)|unexpected (token|end)|invalid time value|network error|undefined|\bER_[A-Z]|\bE(CONN|TIMEDOUT|NOTFOUND)|\bat \S+:\d/i;

const MARCACAO = /<[!?/]?[a-z]/i;

/** A text that is a page instead of data. */
export const ehPagina = (valor: unknown): boolean =>
  typeof valor === 'string' && valor.trimStart().search(MARCACAO) === 0;

/** A message as people may see it; empty for whatever was never written for them. */
export function mensagemLegivel(valor: unknown): string {
  const texto = typeof valor === 'string' ? valor.trim() : '';
  return texto.length > LONGA_DEMAIS || MARCACAO.test(texto) || DE_MAQUINA.test(texto) ? '' : texto;
}
