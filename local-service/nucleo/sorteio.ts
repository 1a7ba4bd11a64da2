/** A repeatable choice of "random" sample data. */
export function sorteio(semente: number) {
  // The seed becomes an unsigned 32-bit integer, and 0 becomes 1.
  let estado = semente >>> 0 || 1;
  const proximo = () => {
    estado = (Math.imul(estado, 1664525) + 1013904223) >>> 0;
    // Dividing by 2 ** 32 keeps the result below 1, so list indexes stay in range.
    return estado / 2 ** 32;
  };
  return {
    numero: (minimo: number, maximo: number) => minimo + Math.floor(proximo() * (maximo - minimo + 1)),
    um: <T>(lista: readonly T[]): T => lista[Math.floor(proximo() * lista.length)] as T,
    chance: (p: number) => proximo() < p,
  };
}
