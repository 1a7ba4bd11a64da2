/*
 * Sorts commissions into open and paid by their status, says why one can't be paid on its own and
 * adds up what is owed and what has been paid. The status is lowercased before each comparison, so
 * 'Paga' and 'paga' are the same, and a commission in neither group appears only under 'todas'.
 */
import { numeroSeguro } from '@/lib/valores';
import type { ComissaoDono } from '@/services/dono/parceiros';

import { encerrado } from '../pagar/relato';

export type FiltroComissoes = 'abertas' | 'pagas' | 'todas';

const status = (comissao: ComissaoDono) => String(comissao.status ?? '').toLowerCase();
export const estaAberta = (comissao: ComissaoDono) => ['pendente', 'liberada'].includes(status(comissao));
export const estaPaga = (comissao: ComissaoDono) => status(comissao) === 'paga';

/** Why a commission isn't paid by itself; nothing where it is. */
export function foraDaqui(comissao: ComissaoDono): string | undefined {
  if (!estaAberta(comissao)) return encerrado(estaPaga(comissao));
  return numeroSeguro(comissao.em_solicitacao_ativa) === 0
    ? undefined
    : 'Em uma solicitação de repasse do parceiro — pague pela aba Repasses.';
}

const somar = (lista: readonly ComissaoDono[]) =>
  lista.reduce((soma, { valor_comissao }) => soma + numeroSeguro(valor_comissao), 0);

/** The list that the filters leave; the sums are the partner's, whichever state is shown. */
export function filtrarComissoes(
  lista: readonly ComissaoDono[],
  { parceiro, filtro }: { parceiro: string; filtro: FiltroComissoes },
) {
  // An empty parceiro lets every partner through. Ids are compared as text because the filter
  // holds a string: 7 matches '7'.
  const doParceiro = lista.filter(({ parceiro_id }) => !parceiro || String(parceiro_id) === parceiro);
  const [abertas, pagas] = [doParceiro.filter(estaAberta), doParceiro.filter(estaPaga)];
  return {
    lista: { abertas, pagas, todas: doParceiro }[filtro],
    aPagar: somar(abertas),
    jaPagas: somar(pagas),
  };
}
