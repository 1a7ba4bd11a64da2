/** The replies that tell by `success` whether they hold anything. */
export function exigirLido<T extends { success: boolean }>(resposta: T): T {
  if (!resposta.success) throw new Error();
  return resposta;
}
