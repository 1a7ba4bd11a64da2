/*
 * Reads the finance report and writes what feeds it: movements, bills to pay, receivables,
 * commissions and categories. Most exported functions only name a resource and hand over to
 * `criar`, `editar`, `excluir` or `baixar`, which build the path and call `chamar`; the report,
 * the category list and the batch payment call it directly. One wide type, `LancamentoFinanceiro`,
 * describes the items of nearly all the money lists, while `LancamentoPayload` is the single shape
 * for writing movements and bills. A write does not touch a report already read, so figures such
 * as the cash balance change only when the report is fetched again.
 */
import { segmento } from '@/services/nucleo/moduloApi';
import { comoRegistros } from '@/services/nucleo/respostas';

import type { PagamentoComposicao } from './agenda';
import { criarChamada, type Marcador, type Numerico } from './chamada';
import type { Produto } from './produtos';

/**
 * Made once when the module loads; every request below goes through it.
 */
const chamar = criarChamada({ financeiro: 'registro', saldo: 'valor' });

/**
 * A finance item, whatever made it: a movement, a bill, a commission, a sale, a deposit, a card payment that
 * the operator still owes. Each source fills its own fields.
 */
export interface LancamentoFinanceiro {
  /**
   * May be text, while the functions that edit, settle or delete take a number, so a caller
   * converts it first.
   */
  id?: number | string;
  referencia_id?: Numerico;
  referencia_tipo?: string | null;
  agendamento_id?: Numerico;
  venda_id?: Numerico;
  conta_id?: Numerico;
  comissao_id?: Numerico;
  servico_id?: Numerico;
  produto_id?: Numerico;
  produto_venda_id?: Numerico;
  venda_produto_id?: Numerico;
  profissional_id?: Numerico;
  /** The card payment whose money the operator still owes. */
  pagamento_transacao_id?: Numerico;
  fidelidade_resgate_id?: Numerico;
  recorrencia_origem_id?: Numerico;
  recorrente?: Marcador;
  recorrencia?: string | null;
  recorrencia_tipo?: string | null;

  /**
   * Tells which area made the entry. One that came from a service ("servico") cannot be deleted
   * through the movements; the service answers 409.
   */
  origem?: string | null;
  /** "receita", "despesa" or "informativo"; missing counts as "receita". */
  tipo?: string | null;
  /** "previsto_didura" for money forecast from the agenda. */
  grupo_receber?: string | null;
  movimento_sinal?: Marcador;
  movimento_sem_valor?: Marcador;
  motivo_sem_valor?: string | null;
  /**
   * While this is set the money has not arrived, and the entry is left out of `recebido_periodo`
   * although its `valor_pago` may be filled.
   */
  cartao_aguardando_repasse?: Marcador;
  tipo_comissao?: string | null;
  comissao_tipo?: string | null;
  origem_comissao?: string | null;
  /** "individual" or "mensal". */
  pagamento_modo?: string | null;
  pagamento_dia?: Numerico;

  /**
   * For money to receive, the part still open is this less `valor_pago`: 100 with 40 paid leaves
   * 60.
   */
  valor_total?: Numerico;
  valor?: Numerico;
  valor_servico?: Numerico;
  valor_comissao?: Numerico;
  valor_unitario?: Numerico;
  saldo?: Numerico;
  valor_pendente?: Numerico;
  /**
   * Used in both directions: it is what came in on a "receita" and what went out on an entry of
   * `saidas`.
   */
  valor_pago?: Numerico;
  valor_recebido?: Numerico;
  total_pago?: Numerico;
  valor_comissao_pago?: Numerico;
  quantidade?: Numerico;
  custo_total?: Numerico;
  custo?: Numerico;
  desconto_fidelidade?: Numerico;
  valor_bruto?: Numerico;
  fidelidade_valor_desconto?: Numerico;

  forma_pagamento?: string | null;
  pagamento?: string | null;
  formaPagamento?: string | null;
  /** A list, or its JSON text; the same holds for the next two. */
  pagamentos?: Partial<PagamentoComposicao>[] | string | null;
  pagamentos_detalhados?: Partial<PagamentoComposicao>[] | string | null;
  composicao_pagamento?: Partial<PagamentoComposicao>[] | string | null;

  data_recebimento?: string | null;
  data_pagamento?: string | null;
  data_movimento?: string | null;
  data_vencimento?: string | null;
  data_agendamento?: string | null;
  vendido_em?: string | null;
  confirmado_em?: string | null;
  criado_em?: string | null;

  status_pagamento?: string | null;
  status?: string | null;

  descricao_exibicao?: string | null;
  item_nome?: string | null;
  descricao?: string | null;
  servico_nome?: string | null;
  produto_nome?: string | null;
  nome_servico?: string | null;
  categoria?: string | null;
  produto_categoria?: string | null;
  pacote_nome?: string | null;
  cliente_nome?: string | null;
  pessoa?: string | null;
  fornecedor?: string | null;
  profissional_nome?: string | null;
  nome_cliente?: string | null;
  telefone?: string | null;
  observacao?: string | null;
}

export interface CategoriaFinanceira {
  id?: number | string;
  nome: string;
  /** "entrada", "saida" or "ambos"; none for both. */
  tipo?: string | null;
  icone?: string | null;
}

/** A professional or a service that the report can be limited to. */
export interface OpcaoFiltroFinanceiro {
  id: number;
  nome?: string | null;
  ativo?: Marcador;
  foto_url?: string | null;
  profissional_foto_url?: string | null;
  servico_foto_url?: string | null;
  avatar_url?: string | null;
  imagem_url?: string | null;
  foto?: string | null;
  imagem?: string | null;
}

/** The consolidated figures of the period. */
export interface TotaisFinanceiros {
  totais?: {
    saldo_em_caixa_geral?: Numerico;
    saldo_em_caixa?: Numerico;
    saldo_caixa_geral?: Numerico;
    caixa_liquido?: Numerico;
    faturamento_bruto?: Numerico;
    receita_bruta?: Numerico;
    receita_recebida?: Numerico;
    previsto_receber?: Numerico;
    custo_produtos?: Numerico;
    margem_comercial_produtos?: Numerico;
    desconto_fidelidade_produtos?: Numerico;
    valor_comercial_premiacoes_fidelidade?: Numerico;
    custo_premiacoes_fidelidade?: Numerico;
  } | null;
  servicos?: { faturamento?: Numerico } | null;
  produtos?: {
    receita?: Numerico;
    faturamento?: Numerico;
    custo?: Numerico;
    margem_comercial?: Numerico;
    desconto_fidelidade?: Numerico;
    valor_comercial_premiacoes_fidelidade?: Numerico;
    custo_premiacoes_fidelidade?: Numerico;
    unidades_premiadas_fidelidade?: Numerico;
  } | null;
}

export interface ResumoFinanceiro {
  /**
   * Equals the counts of `serie_status` added up over all days and statuses.
   */
  total_agendamentos?: Numerico;
  qtd_concluidos?: Numerico;
  qtd_cancelados?: Numerico;
  valor_cancelado?: Numerico;
  /**
   * The lines of `por_servico` add up to this, and so do those of `por_profissional`, so the two
   * splits must not be added together.
   */
  entrada_consolidada?: Numerico;
  /** The accumulated cash, whatever the period. */
  saldo_em_caixa?: Numerico;
  saldo_caixa_geral?: Numerico;
  /**
   * What was received in the period less what was paid out in it: 500 in and 200 out give 300.
   * Unlike `saldo_em_caixa`, it follows the dates of the filter.
   */
  caixa_liquido?: Numerico;
  /**
   * The `valor_pago` of the period's "receita" movements, without card payments that the operator
   * still owes.
   */
  recebido_periodo?: Numerico;
  /**
   * The open part of what is already owed. Money only forecast from the agenda is not in it.
   */
  a_receber_em_aberto?: Numerico;
  em_aberto?: Numerico;
  a_receber_previsto_didura?: Numerico;
}

export interface LinhaStatus {
  status?: string | null;
  quantidade?: Numerico;
  total_agendamentos?: Numerico;
  qtd?: Numerico;
  total?: Numerico;
}

export interface ServicoMaisAgendado {
  id?: Numerico;
  nome?: string | null;
  servico_nome?: string | null;
  quantidade?: Numerico;
  total?: Numerico;
  agendamentos?: Numerico;
}

export interface LinhaProfissional {
  nome?: string | null;
  quantidade?: Numerico;
  entrada_consolidada?: Numerico;
  qtd_concluidos?: Numerico;
  concluidos?: Numerico;
  total_concluidos?: Numerico;
  valor_previsto?: Numerico;
  valor_cancelado?: Numerico;
  ticket_medio?: Numerico;
  /**
   * This key and the four after it share one type, so a reader can treat whichever is filled in
   * the same way.
   */
  top_servicos?: ServicoMaisAgendado[] | null;
  servicos_top?: ServicoMaisAgendado[] | null;
  servicos_mais_agendados?: ServicoMaisAgendado[] | null;
  top_3_servicos?: ServicoMaisAgendado[] | null;
  topServicos?: ServicoMaisAgendado[] | null;
}

export interface LinhaServico {
  nome?: string | null;
  categoria_nome?: string | null;
  quantidade?: Numerico;
  entrada_consolidada?: Numerico;
  percentual_faturamento?: Numerico;
  valor_previsto?: Numerico;
  ticket_medio?: Numerico;
  valor_cancelado?: Numerico;
}

export interface LinhaCliente {
  nome?: string | null;
  telefone?: string | null;
  quantidade?: Numerico;
  ultima_visita?: string | null;
  total_gasto?: Numerico;
}

/**
 * One day of one status (`status` with a count), or one day with a count per status. Both come under several
 * names; the finance screen's reader lists them.
 */
export type LinhaSerieStatus = Record<string, Numerico | undefined>;

/** The whole finance report of a period. Fields with two names are read in the order in which they stand. */
export interface RelatorioFinanceiro {
  resumo?: ResumoFinanceiro | null;
  /**
   * Has the same type as `financeiro` and, by the order rule above, is read before it.
   */
  resumo_web?: TotaisFinanceiros | null;
  financeiro?: TotaisFinanceiros | null;
  movimentacoes?: LancamentoFinanceiro[] | null;
  pacote_consumos?: LancamentoFinanceiro[] | null;
  saidas?: LancamentoFinanceiro[] | null;
  despesas_realizadas?: LancamentoFinanceiro[] | null;
  a_receber?: LancamentoFinanceiro[] | null;
  a_receber_servicos_reais?: LancamentoFinanceiro[] | null;
  a_receber_produtos?: LancamentoFinanceiro[] | null;
  a_receber_servicos?: LancamentoFinanceiro[] | null;
  contas_pagar?: LancamentoFinanceiro[] | null;
  contas_receber?: LancamentoFinanceiro[] | null;
  comissoes?: LancamentoFinanceiro[] | null;
  produtos_vendas?: LancamentoFinanceiro[] | null;
  produtos_vendas_todos?: LancamentoFinanceiro[] | null;
  produtos_catalogo?: Partial<Produto>[] | null;
  categorias?: CategoriaFinanceira[] | null;
  opcoes?: {
    profissionais?: OpcaoFiltroFinanceiro[] | null;
    servicos?: OpcaoFiltroFinanceiro[] | null;
  } | null;
  por_status?: LinhaStatus[] | null;
  por_profissional?: LinhaProfissional[] | null;
  por_servico?: LinhaServico[] | null;
  top_clientes?: LinhaCliente[] | null;
  serie_status?: LinhaSerieStatus[] | null;
  status_por_dia?: LinhaSerieStatus[] | null;
  por_dia?: LinhaSerieStatus[] | null;
  evolucao_status?: LinhaSerieStatus[] | null;
  didura_por_dia?: LinhaSerieStatus[] | null;
}

/**
 * A field that is empty, null, 0 or missing sets no limit. The limits narrow the lists and the
 * period's figures, but not the accumulated cash.
 */
export interface FiltroFinanceiro {
  data_inicio?: string | null;
  data_fim?: string | null;
  profissional_id?: Numerico;
  servico_id?: Numerico;
  /** "todos" is the same as none. */
  status?: string | null;
}

/** A movement or a bill, as the finance screen writes it. `tipo` goes with movements only. */
export interface LancamentoPayload {
  /**
   * Movements, bills and receivables share this shape, so the person and the amounts appear under
   * several names, and all of them have to be filled whichever kind is written.
   */
  descricao: string;
  categoria: string | null;
  pessoa: string | null;
  fornecedor: string | null;
  cliente_nome: string | null;
  /**
   * Goes together with `valor_total`; a changed amount has to be written to both.
   */
  valor: number;
  valor_total: number;
  valor_pago: number;
  valor_recebido: number;
  data_movimento: string;
  data_vencimento: string;
  forma_pagamento: string;
  status: string;
  observacao: string | null;
  recorrente: boolean;
  recorrencia: string | null;
  /**
   * Counts the first entry too: 5 with "mensal" from 31 January gives five entries, up to 31 May,
   * with the one in February on the 28th. A single entry has 1.
   */
  quantidade_recorrencias: number;
  /**
   * Travels in the body when an entry is edited, but in the query when one is deleted.
   */
  escopo: EscopoRecorrencia;
  tipo?: string;
}

/** This entry of a series, this one and the later ones, or the whole series. */
export type EscopoRecorrencia = 'este' | 'proximos' | 'todos';

/**
 * Everything is optional: a bill settled with an empty object is paid for its own full amount.
 */
export interface BaixaPayload {
  valor_pago?: number;
  valor_recebido?: number;
  forma_pagamento?: string;
  data_movimento?: string;
}

/**
 * These are the path segments after "financeiro/", so a misspelt one fails to compile.
 */
type Recurso = 'movimentacoes' | 'contas-pagar' | 'contas-receber' | 'comissoes' | 'categorias';

/**
 * Takes any object as the body; the exported functions are what hold each resource to its payload
 * type.
 */
const criar = (recurso: Recurso, slug: string, token: string, corpo: object) =>
  chamar(slug, token, `financeiro/${recurso}`, { metodo: 'POST', corpo });

/**
 * A PUT to the item's own path; how far it reaches into a series is up to `escopo` in the body.
 */
const editar = (recurso: Recurso, slug: string, token: string, id: number, corpo: object) =>
  chamar(slug, token, `financeiro/${recurso}/${segmento(id)}`, { metodo: 'PUT', corpo });

/**
 * `params` is left out for resources without series, and then the DELETE carries no query.
 */
const excluir = (recurso: Recurso, slug: string, token: string, id: number, params?: { escopo: string }) =>
  chamar(slug, token, `financeiro/${recurso}/${segmento(id)}`, { metodo: 'DELETE', params });

/**
 * Settling is a POST to an action below the item, such as "financeiro/contas-pagar/12/pagar", not
 * an edit of its status.
 */
const baixar = (recurso: string, slug: string, token: string, id: number, acao: string, corpo: object) =>
  chamar(slug, token, `financeiro/${recurso}/${segmento(id)}/${acao}`, { metodo: 'POST', corpo });

/**
 * Without a filter no dates are sent, and the period is left to the service.
 */
export async function buscarFinanceiroAdminMobile(
  slug: string,
  token: string,
  filtro: FiltroFinanceiro = {},
): Promise<RelatorioFinanceiro> {
  // The fields use `||` and not `??` so that an empty text or a 0 from an unset picker becomes
  // `undefined` and stays out of the query. With `??`, an unset professional would be sent as an
  // empty value.
  const relatorio = await chamar<RelatorioFinanceiro>(slug, token, 'financeiro', {
    params: {
      data_inicio: filtro.data_inicio || undefined,
      data_fim: filtro.data_fim || undefined,
      profissional_id: filtro.profissional_id || undefined,
      servico_id: filtro.servico_id || undefined,
      status: filtro.status && filtro.status !== 'todos' ? filtro.status : undefined,
    },
  });
  // Every list of a report holds records, also one that came with nothing but texts in it.
  for (const [nome, lista] of Object.entries(relatorio ?? {})) {
    // Replaces each list in the report itself: `['x', 3]` becomes an empty list and `[{ id: 7 },
    // null]` keeps the one record. `Object.entries` took its copy of the keys beforehand, so
    // changing the report inside the loop does not disturb it. Only lists at the top level are
    // covered; those inside `opcoes` stay as they came.
    if (Array.isArray(lista)) Object.assign(relatorio, { [nome]: comoRegistros(lista) });
  }
  // The same object that came in, changed in place. An empty answer passes through untouched, as
  // the `?? {}` above serves only the loop.
  return relatorio;
}

/**
 * A movement with the status "pago" and its `valor_pago` filled moves the cash balance at once.
 */
export const criarMovimentacaoFinanceiraAdminMobile = (
  slug: string,
  token: string,
  lancamento: LancamentoPayload,
) => criar('movimentacoes', slug, token, lancamento);

export const editarMovimentacaoFinanceiraAdminMobile = (
  slug: string,
  token: string,
  id: number,
  lancamento: LancamentoPayload,
) => editar('movimentacoes', slug, token, id, lancamento);

/**
 * Meant for typed entries, and takes no series scope. One that another area made is refused with
 * 409, so callers have to handle the rejection.
 */
export const excluirMovimentacaoFinanceiraAdminMobile = (slug: string, token: string, id: number) =>
  excluir('movimentacoes', slug, token, id);

export const criarContaPagarFinanceiraAdminMobile = (slug: string, token: string, conta: LancamentoPayload) =>
  criar('contas-pagar', slug, token, conta);

export const editarContaPagarFinanceiraAdminMobile = (
  slug: string,
  token: string,
  id: number,
  conta: LancamentoPayload,
) => editar('contas-pagar', slug, token, id, conta);

/**
 * The default is sent explicitly as "este", so leaving out the scope removes one bill and not the
 * series. "proximos" removes this bill and the later ones; the earlier ones stay.
 */
export const excluirContaPagarFinanceiraAdminMobile = (
  slug: string,
  token: string,
  id: number,
  escopo: EscopoRecorrencia = 'este',
) => excluir('contas-pagar', slug, token, id, { escopo });

/**
 * Takes the amount out of the cash balance. Paying the same bill a second time is rejected with
 * 409 and takes nothing more.
 */
export const marcarContaPagarComoPagaAdminMobile = (
  slug: string,
  token: string,
  id: number,
  baixa: BaixaPayload = {},
) => baixar('contas-pagar', slug, token, id, 'pagar', baixa);

/**
 * Follows the same series rules as the bills to pay, under a resource of its own, so a change to
 * one kind leaves the other alone.
 */
export const criarContaReceberFinanceiraAdminMobile = (
  slug: string,
  token: string,
  conta: LancamentoPayload,
) => criar('contas-receber', slug, token, conta);

export const editarContaReceberFinanceiraAdminMobile = (
  slug: string,
  token: string,
  id: number,
  conta: LancamentoPayload,
) => editar('contas-receber', slug, token, id, conta);

/**
 * As with bills to pay, only the one entry goes unless a wider scope is given.
 */
export const excluirContaReceberFinanceiraAdminMobile = (
  slug: string,
  token: string,
  id: number,
  escopo: EscopoRecorrencia = 'este',
) => excluir('contas-receber', slug, token, id, { escopo });

/**
 * The action here is "receber", where bills to pay and commissions use "pagar".
 */
export const marcarContaReceberComoRecebidaAdminMobile = (
  slug: string,
  token: string,
  id: number,
  baixa: BaixaPayload = {},
) => baixar('contas-receber', slug, token, id, 'receber', baixa);

/**
 * Settles one commission; `excluirComissaoFinanceiraAdminMobile` is the way back.
 */
export const marcarComissaoComoPagaAdminMobile = (
  slug: string,
  token: string,
  id: number,
  baixa: BaixaPayload = {},
) => baixar('comissoes', slug, token, id, 'pagar', baixa);

/**
 * One request for all the commissions, with the same date and method for each. `ids` stands after
 * the spread so that it replaces an `ids` that slipped in with `baixa`; in the other order the
 * wrong commissions could be paid.
 */
export const marcarComissoesComoPagasEmLoteAdminMobile = (
  slug: string,
  token: string,
  ids: number[],
  baixa: BaixaPayload = {},
) => chamar(slug, token, 'financeiro/comissoes/pagar-lote', { metodo: 'POST', corpo: { ...baixa, ids } });

/** Undoes the payment: the commission itself stays, pending again. */
export const excluirComissaoFinanceiraAdminMobile = (slug: string, token: string, id: number) =>
  excluir('comissoes', slug, token, id);

/**
 * Accepts only one direction, although a category that is read may also be "ambos" or have no
 * type.
 */
export const criarCategoriaFinanceiraAdminMobile = (
  slug: string,
  token: string,
  categoria: { nome: string; tipo: 'entrada' | 'saida' },
) => criar('categorias', slug, token, categoria);

/**
 * An empty or missing `tipo` is left out of the query, so the list is not limited to one
 * direction. The optional chaining lets an empty answer through to `comoRegistros` instead of
 * failing on `categorias`.
 */
export async function listarCategoriasFinanceirasAdminMobile(
  slug: string,
  token: string,
  tipo?: string | null,
) {
  const params = { tipo: tipo || undefined };
  const corpo = await chamar<{ categorias?: unknown }>(slug, token, 'financeiro/categorias', { params });
  return comoRegistros<CategoriaFinanceira>(corpo?.categorias);
}

/**
 * Takes just the fields to change. The `id` argument picks the category; one inside `categoria`
 * would only travel in the body.
 */
export const editarCategoriaFinanceiraAdminMobile = (
  slug: string,
  token: string,
  id: number,
  categoria: Partial<CategoriaFinanceira>,
) => editar('categorias', slug, token, id, categoria);

/**
 * Sends no scope, since categories do not form series.
 */
export const excluirCategoriaFinanceiraAdminMobile = (slug: string, token: string, id: number) =>
  excluir('categorias', slug, token, id);
