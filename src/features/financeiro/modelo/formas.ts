/*
 * Reads how an item was paid, from its split payment lines or from its single method field, and
 * turns that into keys and labels. Labels and the effective method both start from
 * obterPagamentosFinanceiroItem, which gives a list whatever form the lines were kept in.
 */
import type { PagamentoComposicao } from '@/services/admin/agenda';
import type { LancamentoFinanceiro } from '@/services/admin/financeiro';

import { normalizarChaveFinanceira, normalizarTextoFinanceiro } from './item';

/** How an item was paid: by one method, or by several lines of a split payment. */
type Item = LancamentoFinanceiro | null | undefined;

const VAZIO: LancamentoFinanceiro = {};

type LinhaPaga = Partial<PagamentoComposicao>;

export function obterPagamentosFinanceiroItem(item: Item): LinhaPaga[] {
  const i = item ?? VAZIO;
  // An empty array counts as set and ends the search here, so later fields are not read; an empty
  // string or null passes on to the next.
  const linhas = i.pagamentos || i.pagamentos_detalhados || i.composicao_pagamento;
  if (typeof linhas !== 'string') return Array.isArray(linhas) ? linhas : [];
  try {
    const lidas: unknown = JSON.parse(linhas);
    // Entries such as null or bare numbers are dropped, since callers take forma_pagamento
    // straight from each line.
    return Array.isArray(lidas) ? lidas.filter((linha) => linha && typeof linha === 'object') : [];
  } catch {
    // Broken JSON reads as no lines, and the item's single method field then decides.
    return [];
  }
}

export const formaDaLinha = ({ forma_pagamento }: LinhaPaga): string =>
  normalizarChaveFinanceira(forma_pagamento) || 'nao_informado';

/** Card lines wait for their operator, and these two bring no money at all. */
const FORA_DO_CAIXA = ['fiado', 'cortesia', 'cartao_debito', 'cartao_credito'];

export const entrouNoCaixa = ({ forma_pagamento }: LinhaPaga): boolean =>
  !FORA_DO_CAIXA.includes(normalizarTextoFinanceiro(forma_pagamento));

/**
 * A reference to credit sales wins over any lines. Two or more lines give "multiplo", even when
 * they share one method.
 */
export function formaPagamentoEfetivaFinanceiroItem(item: Item): string {
  const i = item ?? VAZIO;
  if (normalizarTextoFinanceiro(i.referencia_tipo) === 'agendamento_fiado') return 'fiado';
  const linhas = obterPagamentosFinanceiroItem(i);
  if (linhas.length > 1) return 'multiplo';
  if (linhas.length === 1) return String(linhas[0]!.forma_pagamento || 'nao_informado');
  return String(i.forma_pagamento || i.pagamento || 'nao_informado');
}

const ROTULOS_FORMA_PAGAMENTO_FINANCEIRO: Record<string, string> = {
  dinheiro: 'Dinheiro',
  pix: 'Pix',
  cartao_debito: 'Cartão débito',
  cartao_credito: 'Cartão crédito',
  transferencia: 'Transferência',
  fiado: 'Fiado',
  multiplo: 'Múltiplas formas',
  boleto: 'Boleto',
  cortesia: 'Cortesia',
  fidelidade: 'Fidelidade',
  outro: 'Outro',
  nao_informado: 'Não informado',
};

export function rotuloFormaPagamentoFinanceiro(forma: unknown): string {
  const chave = normalizarChaveFinanceira(forma);
  // Only the table's own keys count: a method typed as "constructor" would otherwise find what
  // every object inherits.
  if (Object.hasOwn(ROTULOS_FORMA_PAGAMENTO_FINANCEIRO, chave)) {
    return ROTULOS_FORMA_PAGAMENTO_FINANCEIRO[chave]!;
  }
  return forma ? String(forma) : 'Não informado';
}

/**
 * Lines come first here, so a credit sale that has a Pix line reads "Pix", while the effective
 * method still says "fiado".
 */
export function descricaoFormaPagamentoFinanceiroItem(item: Item): string {
  const linhas = obterPagamentosFinanceiroItem(item);
  if (!linhas.length) return rotuloFormaPagamentoFinanceiro(formaPagamentoEfetivaFinanceiroItem(item));
  // Repeated labels merge but the count is of lines: Pix, cash and Pix give "3 formas · Pix +
  // Dinheiro".
  const rotulos = new Set(linhas.map((linha) => rotuloFormaPagamentoFinanceiro(linha.forma_pagamento)));
  const nomes = [...rotulos].join(' + ');
  return linhas.length === 1 ? nomes : `${linhas.length} formas · ${nomes}`;
}
