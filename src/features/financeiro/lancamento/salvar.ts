import {
  criarContaPagarFinanceiraAdminMobile,
  criarContaReceberFinanceiraAdminMobile,
  criarMovimentacaoFinanceiraAdminMobile,
  editarContaPagarFinanceiraAdminMobile,
  editarContaReceberFinanceiraAdminMobile,
  editarMovimentacaoFinanceiraAdminMobile,
} from '@/services/admin/financeiro';

import { montarPayload, type RascunhoLancamento } from '../modelo/lancamento';

const CHAMADAS = {
  movimentacao: [criarMovimentacaoFinanceiraAdminMobile, editarMovimentacaoFinanceiraAdminMobile],
  conta_pagar: [criarContaPagarFinanceiraAdminMobile, editarContaPagarFinanceiraAdminMobile],
  conta_receber: [criarContaReceberFinanceiraAdminMobile, editarContaReceberFinanceiraAdminMobile],
} as const;

/** A new entry goes to the table of its kind; a changed one to the table that it came from. */
export function salvarLancamentoFinanceiro(slug: string, token: string, rascunho: RascunhoLancamento) {
  const { tipoLancamento: tipo, alvo } = rascunho;
  const tabela = alvo?.tabela ?? (tipo === 'receita' || tipo === 'despesa' ? 'movimentacao' : tipo);
  const [criar, editar] = CHAMADAS[tabela];
  const payload = montarPayload(rascunho);
  return alvo ? editar(slug, token, alvo.id, payload) : criar(slug, token, payload);
}
