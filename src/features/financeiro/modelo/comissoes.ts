/*
 * Folds monthly commissions into batches and leaves the others as they are, then puts both in one
 * list with the latest due day first. A map holds each batch while the commissions are read once;
 * every further commission with the same key adds its amounts, counts and numbers to that batch.
 * Batches are new objects, and the commissions themselves are not changed.
 */
import { arredondarCentavos } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';

import { normalizarChaveFinanceira, type ItemFinanceiro } from './item';

/** The monthly commissions of one professional that fall due together: paid with one tap, never on the server. */
export interface LoteComissao extends ItemFinanceiro {
  id: string;
  lote_comissao: true;
  valor_total: number;
  valor_comissao: number;
  valor_pago: number;
  ids_comissoes: number[];
  /**
   * The part of ids_comissoes that came from commissions not yet paid; it stays empty in a paid
   * batch.
   */
  ids_comissoes_pendentes: number[];
  quantidade_comissoes: number;
  quantidade_servicos: number;
  quantidade_produtos: number;
}

export const ehLoteComissao = (item: ItemFinanceiro): item is LoteComissao =>
  'lote_comissao' in item && item.lote_comissao === true;

/**
 * The payment's own status wins over the general one, and a commission with neither counts as
 * pending.
 */
const statusDe = (item: ItemFinanceiro) =>
  normalizarChaveFinanceira(item.status_pagamento || item.status) || 'pendente';

/** Nobody owes it any more, and nobody has paid it. */
export const ehComissaoSemEfeito = (item: ItemFinanceiro): boolean =>
  ['cancelado', 'consumido'].includes(statusDe(item));

const diaDe = (valor: unknown) => String(valor || '').slice(0, 10);

/**
 * Starts with zero totals and empty lists, which the caller fills, the first commission included.
 * Name, payment day and method come from that first commission alone.
 */
function novoLote(chave: string, dia: string, paga: boolean, primeira: ItemFinanceiro): LoteComissao {
  return {
    id: `lote-comissao-${chave}`,
    fonte: 'comissao',
    lote_comissao: true,
    origem: 'comissao',
    referencia_tipo: 'comissao_lote',
    profissional_id: numeroSeguro(primeira.profissional_id) || null,
    profissional_nome: primeira.profissional_nome || 'Profissional',
    descricao_exibicao: 'Pagamento mensal de comissões',
    data_movimento: dia || primeira.data_movimento || null,
    data_vencimento: dia || null,
    pagamento_modo: 'mensal',
    pagamento_dia: primeira.pagamento_dia ?? null,
    valor_total: 0,
    valor_comissao: 0,
    valor_pago: 0,
    status: paga ? 'pago' : 'pendente',
    forma_pagamento: (paga && primeira.forma_pagamento) || 'nao_informado',
    ids_comissoes: [],
    ids_comissoes_pendentes: [],
    quantidade_comissoes: 0,
    quantidade_servicos: 0,
    quantidade_produtos: 0,
  };
}

/** The individual commissions and, for each professional, day and state, one batch of the monthly ones. */
export function agruparComissoesMensais(comissoes: readonly ItemFinanceiro[]): ItemFinanceiro[] {
  const individuais: ItemFinanceiro[] = [];
  const lotes = new Map<string, LoteComissao>();
  for (const comissao of comissoes) {
    const mensal =
      String(comissao.pagamento_modo || '')
        .trim()
        .toLowerCase() === 'mensal';
    // Cancelled and consumed commissions stay out of the batches, so their amounts never reach a
    // total.
    if (!mensal || ehComissaoSemEfeito(comissao)) {
      individuais.push(comissao);
      continue;
    }
    const paga = ['pago', 'recebido', 'concluido'].includes(statusDe(comissao));
    const dia = diaDe(comissao.data_vencimento || comissao.data_movimento);
    // Somebody who was deleted has no number, but still a name.
    const quem = numeroSeguro(comissao.profissional_id) || comissao.profissional_nome || 0;
    // Paid and open commissions of one day are kept apart: professional 7 on 2025-03-10 may have
    // "7|2025-03-10|pago" and "7|2025-03-10|aberto".
    const chave = [quem, dia || 'sem-data', paga ? 'pago' : 'aberto'].join('|');
    let lote = lotes.get(chave);
    if (!lote) lotes.set(chave, (lote = novoLote(chave, dia, paga, comissao)));

    const valor = numeroSeguro(comissao.valor_comissao ?? comissao.valor_total ?? comissao.valor);
    const pago = numeroSeguro(comissao.valor_pago);
    // Both totals are the same sum, rounded at each step so that float leftovers don't pile up.
    lote.valor_total = lote.valor_comissao = arredondarCentavos(lote.valor_total + valor);
    lote.valor_pago = arredondarCentavos(lote.valor_pago + pago);
    lote.quantidade_comissoes++;
    if (String(comissao.origem || '').toLowerCase() === 'produto') lote.quantidade_produtos++;
    else lote.quantidade_servicos++;
    const id = numeroSeguro(comissao.id);
    // A commission without a positive number still counts in the totals and quantities, so this
    // list can be shorter than quantidade_comissoes.
    if (id > 0) lote.ids_comissoes.push(id);
    if (id > 0 && !paga) lote.ids_comissoes_pendentes.push(id);
    // One part payment is enough to make the open batch partial, and later unpaid commissions
    // don't set it back.
    if (!paga && pago > 0) lote.status = 'parcial';
  }
  const vencimento = (item: ItemFinanceiro) => String(item.data_vencimento || item.data_movimento || '');
  // Days are compared as text, which works for year-first dates; items without one come last. The
  // sort is stable, so on equal days the individual commissions stay ahead of the batches.
  return [...individuais, ...lotes.values()]
    .map((item) => ({ item, dia: vencimento(item) }))
    .sort((a, b) => (a.dia === b.dia ? 0 : a.dia < b.dia ? 1 : -1))
    .map(({ item }) => item);
}
