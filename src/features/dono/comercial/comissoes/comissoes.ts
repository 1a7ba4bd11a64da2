import { numeroSeguro } from '@/lib/valores';
import type { ComissaoDono } from '@/services/dono/parceiros';

export type FiltroComissoes = 'abertas' | 'pagas' | 'todas';

const status = (comissao: ComissaoDono) => String(comissao.status ?? '').toLowerCase();
export const estaAberta = (comissao: ComissaoDono) => ['pendente', 'liberada'].includes(status(comissao));
export const estaPaga = (comissao: ComissaoDono) => status(comissao) === 'paga';

const somar = (lista: readonly ComissaoDono[]) =>
  lista.reduce((soma, { valor_comissao }) => soma + numeroSeguro(valor_comissao), 0);

/** The list that the filters leave; the sums are the partner's, whichever state is shown. */
export function filtrarComissoes(
  lista: readonly ComissaoDono[],
  { parceiro, filtro }: { parceiro: string; filtro: FiltroComissoes },
) {
  const doParceiro = lista.filter(({ parceiro_id }) => !parceiro || String(parceiro_id) === parceiro);
  const [abertas, pagas] = [doParceiro.filter(estaAberta), doParceiro.filter(estaPaga)];
  return {
    lista: { abertas, pagas, todas: doParceiro }[filtro],
    aPagar: somar(abertas),
    jaPagas: somar(pagas),
  };
}
