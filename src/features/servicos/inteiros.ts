/**
 * What a whole number's field stands for. It cuts a stored fraction: while nobody has changed it, the record's own number
 * goes back.
 */
export function numeroDoCampo(texto: string, guardado: unknown): number {
  const numero = Number(texto);
  return Math.trunc(Number(guardado)) === numero ? Number(guardado) : numero;
}
