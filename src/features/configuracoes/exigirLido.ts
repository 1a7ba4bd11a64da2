/** The replies that tell by `success` whether they hold anything. A server that isn't ready for it yet was read too. */
export function exigirLido<T extends { success: boolean; migration_pendente: boolean }>(resposta: T): T {
  if (!resposta.success && !resposta.migration_pendente) throw new Error();
  return resposta;
}
