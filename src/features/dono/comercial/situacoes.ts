/*
 * Turns the raw status of a partner, a commission or a payout request into the label and tone to
 * show. One reader is bound to each of the tables, so a word can read differently by record:
 * "pendente" is "Pendente" for a commission and "Aguardando" for a request.
 */
import { comMaiuscula } from '@/lib/texto';
import type { Tom } from '@/ui/tema';

type Tabela = Record<string, readonly [rotulo: string, tom: Tom]>;

const STATUS_PARCEIRO: Tabela = {
  ativo: ['Ativo', 'verde'],
  inativo: ['Inativo', 'cinza'],
  bloqueado: ['Bloqueado', 'vermelho'],
};

const STATUS_COMISSAO: Tabela = {
  pendente: ['Pendente', 'ambar'],
  liberada: ['Liberada', 'violeta'],
  paga: ['Paga', 'verde'],
  cancelada: ['Cancelada', 'cinza'],
};

const STATUS_SOLICITACAO: Tabela = {
  pendente: ['Aguardando', 'ambar'],
  solicitado: ['Aguardando', 'ambar'],
  aprovado: ['Aprovado', 'ciano'],
  pago: ['Pago', 'verde'],
  recusado: ['Recusado', 'vermelho'],
  cancelado: ['Cancelado', 'cinza'],
};

/** How a record's state is called, and its colour; one that isn't known is shown as the server calls it. */
const lerDe = (tabela: Tabela) => (status: unknown) => {
  const texto = String(status ?? '');
  // Table keys must be lower case, as "PAGO" is looked up as "pago". The own-key test shuts out
  // inherited names: "constructor" would otherwise find a function, which can't be destructured as
  // a pair.
  const conhecido = Object.hasOwn(tabela, texto.toLowerCase()) && tabela[texto.toLowerCase()];
  const [rotulo, tom] = conhecido || [comMaiuscula(texto) || '—', 'cinza' as const];
  return { rotulo, tom };
};

export const statusParceiro = lerDe(STATUS_PARCEIRO);
export const statusComissao = lerDe(STATUS_COMISSAO);
export const statusSolicitacao = lerDe(STATUS_SOLICITACAO);
