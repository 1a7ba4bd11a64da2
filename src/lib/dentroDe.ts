/** What comes within so many milliseconds; undefined where it takes longer. */
export async function dentroDe<T>(ms: number, pedido: Promise<T>): Promise<T | undefined> {
  let relogio: ReturnType<typeof setTimeout> | undefined;
  const limite = new Promise<undefined>((passou) => {
    relogio = setTimeout(() => passou(undefined), ms);
  });
  try {
    return await Promise.race([pedido, limite]);
  } finally {
    clearTimeout(relogio);
  }
}
