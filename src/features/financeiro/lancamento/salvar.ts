import {
  criarContaPagarFinanceiraAdminMobile,
  criarContaReceberFinanceiraAdminMobile,
  criarMovimentacaoFinanceiraAdminMobile,
  editarContaPagarFinanceiraAdminMobile,
  editarContaReceberFinanceiraAdminMobile,
  editarMovimentacaoFinanceiraAdminMobile,
} from '@/services/admin/financeiro';
import { semResposta } from '@/services/nucleo/moduloApi';

import type { Alvo } from '../modelo/acoes';
import {
  normalizarChaveFinanceira,
  obterSaldoAbertoFinanceiroItem,
  obterValorFinanceiroItem,
  obterValorPagoFinanceiroItem,
} from '../modelo/item';
import { montarPayload, type RascunhoLancamento } from '../modelo/lancamento';

const CHAMADAS = {
  movimentacao: [criarMovimentacaoFinanceiraAdminMobile, editarMovimentacaoFinanceiraAdminMobile],
  conta_pagar: [criarContaPagarFinanceiraAdminMobile, editarContaPagarFinanceiraAdminMobile],
  conta_receber: [criarContaReceberFinanceiraAdminMobile, editarContaReceberFinanceiraAdminMobile],
} as const;

/** What a payment changes, a correction of the amount, or a deletion that leaves the record as cancelled. */
const dinheiroDe = ({ item }: Pick<Alvo, 'item'>): string =>
  [
    obterValorFinanceiroItem(item),
    obterValorPagoFinanceiroItem(item),
    obterSaldoAbertoFinanceiroItem(item),
    normalizarChaveFinanceira(item.status_pagamento || item.status) === 'cancelado',
  ].join();
/** The same as an opened record's last save sent it: that may have arrived, and its answer got lost. */
const enviados = new WeakMap<Alvo, string>();

/**
 * A new entry goes to the table of its kind; a changed one to the table that it came from, unless `reler` shows that its
 * money has changed since it was opened: the save would take a colleague's payment back.
 */
export async function salvarLancamentoFinanceiro(
  slug: string,
  token: string,
  rascunho: RascunhoLancamento,
  reler?: () => Promise<Alvo | undefined>,
) {
  const { tipoLancamento: tipo, alvo } = rascunho;
  const payload = montarPayload(rascunho);
  if (alvo && reler) {
    const agora = await reler();
    // One that is gone since this window's own last save was moved by that, to another month or out of the open ones.
    const comoEstava = agora
      ? [dinheiroDe(alvo), enviados.get(alvo)].includes(dinheiroDe(agora))
      : enviados.has(alvo);
    if (!comoEstava) {
      throw new Error('Este lançamento foi alterado ou pago enquanto estava aberto. Feche e abra de novo.');
    }
  }
  const tabela = alvo?.tabela ?? (tipo === 'receita' || tipo === 'despesa' ? 'movimentacao' : tipo);
  const [criar, editar] = CHAMADAS[tabela];
  if (!alvo) return criar(slug, token, payload);
  return editar(slug, token, alvo.id, payload).catch((falha: unknown) => {
    if (semResposta(falha)) enviados.set(alvo, dinheiroDe({ item: payload }));
    throw falha;
  });
}
