import { hojeLocal } from '@/lib/datas';
import { semAcentos } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import type { LancamentoFinanceiro } from '@/services/admin/financeiro';

/** The list that brought an item tells which table it is kept in: its texts only say what it is about. */
export type Fonte = 'movimento' | 'saida' | 'a_receber' | 'conta_receber' | 'conta_pagar' | 'comissao';

export interface ItemFinanceiro extends LancamentoFinanceiro {
  fonte?: Fonte;
  /** Of a split payment, while a method is filtered by: what came by that one. */
  recebidoNaForma?: number;
}

/**
 * What a finance item says, whatever made it: every list, total, filter and export reads it here alone. "||" takes
 * the first field that is set, "??" the first that is there, even as 0.
 */
type Item = ItemFinanceiro | null | undefined;

const VAZIO: ItemFinanceiro = {};

export const STATUS_QUITADOS_FINANCEIRO = new Set(['pago', 'recebido', 'concluido', 'confirmado']);
/** Nothing is left open. */
export const STATUS_ENCERRADOS_FINANCEIRO = new Set([
  ...STATUS_QUITADOS_FINANCEIRO,
  'cancelado',
  'consumido',
]);
const STATUS_VENCIVEIS_FINANCEIRO = new Set(['pendente', 'parcial', 'vencido']);

/** Kinds, states and methods are few words, which twenty thousand items repeat: each is read once. */
function lembrar(ler: (valor: unknown) => string): (valor: unknown) => string {
  const lidos = new Map<unknown, string>();
  return (valor) => {
    if (!valor) return '';
    let lido = lidos.get(valor);
    if (lido === undefined) lidos.set(valor, (lido = ler(valor)));
    return lido;
  };
}

export const normalizarTextoFinanceiro = lembrar(semAcentos);
export const normalizarChaveFinanceira = lembrar((valor) =>
  semAcentos(valor)
    .replace(/[^a-z0-9]+/g, '_')
    .replace(/^_|_$/g, ''),
);

/** The same record in a newer report: bills, card transfers, forecasts and sales share their lists, not their numbers. */
export const ehOMesmo = (um: ItemFinanceiro, outro: ItemFinanceiro): boolean =>
  um.id === outro.id &&
  um.fonte === outro.fonte &&
  (['referencia_tipo', 'referencia_id', 'origem', 'grupo_receber'] as const).every(
    (campo) => normalizarTextoFinanceiro(um[campo]) === normalizarTextoFinanceiro(outro[campo]),
  );

export const estaQuitado = (item: LancamentoFinanceiro): boolean =>
  STATUS_QUITADOS_FINANCEIRO.has(normalizarChaveFinanceira(item.status_pagamento || item.status));

export function ehCortesiaFinanceiraItem(item: Item): boolean {
  const i = item ?? VAZIO;
  return normalizarChaveFinanceira(i.forma_pagamento || i.pagamento || i.formaPagamento) === 'cortesia';
}

export function ehFidelidadeFinanceiraItem(item: Item): boolean {
  const i = item ?? VAZIO;
  return (
    normalizarTextoFinanceiro(i.motivo_sem_valor) === 'fidelidade' ||
    normalizarTextoFinanceiro(i.origem || i.referencia_tipo).includes('fidelidade') ||
    normalizarTextoFinanceiro(i.forma_pagamento || i.pagamento) === 'fidelidade' ||
    numeroSeguro(i.fidelidade_resgate_id) > 0
  );
}

/** A prize handed out for nothing: told, but no money. */
export function ehPremiacaoFidelidadeFinanceiraItem(item: Item): boolean {
  const i = item ?? VAZIO;
  return (
    numeroSeguro(i.valor_total ?? i.valor ?? i.valor_recebido ?? i.valor_pago) <= 0.009 &&
    ehFidelidadeFinanceiraItem(i)
  );
}

export function ehRecebivelCartaoFinanceiroItem(item: Item): boolean {
  const i = item ?? VAZIO;
  return Boolean(i.pagamento_transacao_id) || ehDaOperadora(i);
}

/** Named as the operator's by its origin or its reference. */
export const ehDaOperadora = (i: LancamentoFinanceiro): boolean =>
  normalizarTextoFinanceiro(i.origem) === 'cartao_operadora' ||
  normalizarTextoFinanceiro(i.referencia_tipo) === 'pagamento_transacao';

export function obterValorFinanceiroItem(item: Item): number {
  const i = item ?? VAZIO;
  if (ehCortesiaFinanceiraItem(i)) return 0;
  return numeroSeguro(
    i.valor_total ?? i.valor ?? i.valor_servico ?? i.valor_comissao ?? i.saldo ?? i.valor_unitario,
  );
}

export function obterValorPagoFinanceiroItem(item: Item): number {
  const i = item ?? VAZIO;
  if (ehCortesiaFinanceiraItem(i)) return 0;
  return numeroSeguro(i.valor_pago ?? i.valor_recebido ?? i.total_pago ?? i.valor_comissao_pago);
}

const diaDe = (valor: unknown): string => (valor ? String(valor).slice(0, 10) : '');

/** The day that the item counts on: that of its payment, once something was paid. */
export function obterDataFinanceiroItem(item: Item): string {
  const i = item ?? VAZIO;
  const pagaEm =
    numeroSeguro(i.valor_pago ?? i.valor_recebido) > 0 && (i.data_recebimento || i.data_pagamento);
  return diaDe(
    pagaEm ||
      i.data_movimento ||
      i.data_vencimento ||
      i.data_agendamento ||
      i.vendido_em ||
      i.confirmado_em ||
      i.criado_em,
  );
}

/** The day by which what is open has to be paid. A part paid earlier doesn't move it. */
export const obterVencimentoFinanceiroItem = (item: Item): string =>
  diaDe(item?.data_vencimento) || obterDataFinanceiroItem(item);

export function obterStatusComVencimentoFinanceiro(item: Item, hoje = hojeLocal()): string {
  const i = item ?? VAZIO;
  const status = normalizarChaveFinanceira(i.status_pagamento || i.status) || 'pendente';
  if (!STATUS_VENCIVEIS_FINANCEIRO.has(status)) return status;
  const vencimento = obterVencimentoFinanceiroItem(i);
  return vencimento && vencimento < hoje ? 'vencido' : status;
}

export function obterSaldoAbertoFinanceiroItem(item: Item): number {
  const i = item ?? VAZIO;
  const status = normalizarChaveFinanceira(i.status_pagamento || i.status);
  if (STATUS_ENCERRADOS_FINANCEIRO.has(status) || ehCortesiaFinanceiraItem(i)) return 0;
  const aberto = numeroSeguro(i.valor_pendente ?? i.saldo);
  return aberto > 0 ? aberto : Math.max(0, obterValorFinanceiroItem(i) - obterValorPagoFinanceiroItem(i));
}

/** What really went through the cash. A card payment is owed by its operator until the transfer has come. */
export function obterValorRecebidoRealFinanceiroItem(item: Item): number {
  const i = item ?? VAZIO;
  if (numeroSeguro(i.cartao_aguardando_repasse) === 1 || i.pagamento_transacao_id) return 0;
  if (ehCortesiaFinanceiraItem(i)) return 0;
  if ('valor_pago' in i || 'valor_recebido' in i || 'total_pago' in i || 'valor_comissao_pago' in i) {
    return Math.max(0, obterValorPagoFinanceiroItem(i));
  }
  const quitado = STATUS_QUITADOS_FINANCEIRO.has(normalizarChaveFinanceira(i.status_pagamento || i.status));
  return quitado ? obterValorFinanceiroItem(i) : 0;
}

const ORIGEM_DA_LISTA: Partial<Record<Fonte, string>> = {
  conta_pagar: 'conta_pagar',
  conta_receber: 'conta_receber',
  a_receber: 'conta_receber',
};

/** The origin as the filters know it. A bill typed by hand calls itself money in or out: its list knows better. */
export function obterOrigemFinanceiraItem(item: Item): string {
  const origem = origemDosTextos(item ?? VAZIO);
  if (origem !== 'receita_manual' && origem !== 'despesa') return origem;
  return (item?.fonte && ORIGEM_DA_LISTA[item.fonte]) ?? origem;
}

/** The order settles the overlaps. */
function origemDosTextos(i: LancamentoFinanceiro): string {
  const origem = normalizarTextoFinanceiro(i.origem || i.referencia_tipo || i.tipo);
  const referencia = normalizarTextoFinanceiro(i.referencia_tipo);
  const despesa = normalizarTextoFinanceiro(i.tipo) === 'despesa';
  if (ehDaOperadora(i) || origem === 'cartao_operadora') return 'conta_receber';
  if (origem.includes('pacote_credito')) return 'pacote_credito';
  if (origem === 'pacote' || origem.includes('cliente_pacote')) return 'pacote';
  const sinal = (texto: string) => texto === 'sinal' || texto.startsWith('sinal_');
  if (
    numeroSeguro(i.movimento_sinal) === 1 ||
    sinal(origem) ||
    origem.includes('_sinal') ||
    sinal(referencia)
  ) {
    return 'sinal';
  }
  for (const classe of ['comissao', 'servico', 'produto', 'conta_pagar', 'conta_receber']) {
    if (origem.includes(classe)) return classe;
  }
  if (origem === 'manual' || origem === 'ajuste') return despesa ? 'despesa' : 'receita_manual';
  if (despesa || origem.includes('despesa')) return 'despesa';
  if (origem.includes('receita')) return 'receita_manual';
  return origem || 'outro';
}

/** The category under which the item's spending is ranked. */
export function obterCategoriaDespesaFinanceiraItem(item: Item): string {
  const i = item ?? VAZIO;
  const categoria = String(i.categoria || '').trim();
  const classe = obterOrigemFinanceiraItem(i);
  if (classe !== 'comissao') {
    if (categoria) return categoria;
    if (classe === 'conta_pagar') return 'Contas a pagar';
    return classe === 'despesa' ? 'Outras despesas' : 'Sem categoria';
  }
  const sobre = semAcentos(
    [
      i.tipo_comissao,
      i.comissao_tipo,
      i.origem_comissao,
      i.referencia_tipo,
      i.descricao,
      i.item_nome,
      i.produto_nome,
      i.servico_nome,
    ]
      .filter(Boolean)
      .join(' '),
  );
  if (
    i.produto_id ||
    i.produto_venda_id ||
    i.venda_produto_id ||
    i.produto_nome ||
    sobre.includes('produto')
  ) {
    return 'Comissão de produtos';
  }
  if (i.servico_id || i.agendamento_id || i.servico_nome || sobre.includes('servico')) {
    return 'Comissão de serviços';
  }
  return categoria || 'Comissões';
}

const REPASSE = /^repasse\s+parcela\s+(\d+\s*\/\s*\d+)\s*-\s*atendimento\s*#\d+\s*$/i;

export function obterTituloFinanceiroItem(item: Item): string {
  const i = item ?? VAZIO;
  const exibicao = String(i.descricao_exibicao || '').trim();
  if (exibicao) return exibicao;
  const titulo = String(
    i.item_nome ||
      i.descricao ||
      i.servico_nome ||
      i.produto_nome ||
      i.nome_servico ||
      i.categoria ||
      'Lançamento financeiro',
  );
  const parcela = ehRecebivelCartaoFinanceiroItem(i) && REPASSE.exec(titulo)?.[1];
  return parcela ? `Repasse do cartão • parcela ${parcela}` : titulo;
}

export const SEM_PESSOA = 'Não informado';

export function obterPessoaFinanceiroItem(item: Item): string {
  const i = item ?? VAZIO;
  return String(
    i.cliente_nome || i.pessoa || i.fornecedor || i.profissional_nome || i.nome_cliente || SEM_PESSOA,
  );
}

/** Names the item itself: its kind, its number and its day. */
export function identidadeFinanceiraItem(item: Item): string {
  const i = item ?? VAZIO;
  const tipo = normalizarChaveFinanceira(
    i.origem || i.referencia_tipo || i.tipo || i.categoria || i.status || 'item',
  );
  const id =
    i.id ??
    i.referencia_id ??
    i.agendamento_id ??
    i.venda_id ??
    i.conta_id ??
    i.comissao_id ??
    i.data_vencimento ??
    i.data_movimento ??
    i.data_agendamento ??
    'sem_id';
  const data = diaDe(
    i.data_vencimento ||
      i.data_movimento ||
      i.data_agendamento ||
      i.data_pagamento ||
      i.vendido_em ||
      i.confirmado_em,
  ).replace(/[^\d-]/g, '');
  return `${tipo || 'item'}-${id}-${data || 'sem_data'}`;
}

/** A key within one list. `posicao` tells apart what reads the same. */
export const obterChaveFinanceiraItem = (item: Item, prefixo: string, posicao: number): string =>
  `${prefixo}-${identidadeFinanceiraItem(item)}-${posicao}`;
