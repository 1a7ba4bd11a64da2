/*
 * Holds the shapes and calls of the partner's area: portfolio, commissions, payouts, Pix data and
 * receipts. Nearly all calls go through `chamar`, which completes the path and runs `pedir` inside
 * `tentar`; reading the Pix data goes to `pedir` directly because it needs another option. A
 * payout starts from commission ids, shows up in the payment history as a request, and has its
 * receipt confirmed by that request's id. A failure's text prefers `error` to `message` and ends
 * with the HTTP status where the server answered.
 */
import type { Numerico } from './admin/chamada';
import type { AcessoProvisorio } from './cadastro';
import { criarModuloApi, segmento } from './nucleo/moduloApi';
import type { ConfiguracaoSuporte } from './suporte';

/** What a sales partner asks of the service: by the partner's token alone, without a company. */

const { tentar, pedir } = criarModuloApi({ mensagens: ['error', 'message'], sufixoHttp: true, campos: [] });

/**
 * All five are required when saving. `Parceiro` reuses the same keys as optional and nullable, so
 * a field added here appears there too.
 */
export interface DadosPix {
  pix_tipo: string;
  pix_chave: string;
  pix_nome_titular: string;
  pix_documento_titular: string;
  pix_banco: string;
}

export interface Parceiro extends Partial<Record<keyof DadosPix, string | null>> {
  nome?: string | null;
  /** "ativo", "inativo" or "bloqueado". */
  status?: string | null;
  /** What a client is asked for a month, and what the platform keeps of it. */
  preco_sugerido?: Numerico;
  valor_base_mensal?: Numerico;
}

/** A customer company of the partner's portfolio. */
export interface Empresa {
  id?: number;
  slug?: string | null;
  nome?: string | null;
  logo_url?: string | null;
  assinatura_status?: string | null;
  plano_nome?: string | null;
  valor_cliente_final?: Numerico;
  proxima_cobranca_em?: string | null;
  responsavel_nome?: string | null;
  responsavel_telefone?: string | null;
}

/** What the partner earns on one payment of a company. */
export interface ComissaoParceiro {
  /**
   * This is the id that goes into `comissaoIds` when a payout is requested, and into a receipt
   * link of type `comissao`.
   */
  id?: number;
  empresa_id?: Numerico;
  empresa_nome?: string | null;
  pagamento_id?: number | null;
  /**
   * The commission's own state, separate from that of the request below: an id can be held by a
   * request and be refused for a second one.
   */
  status?: string | null;
  /** Of the payout request that holds it. */
  solicitacao_status?: string | null;
  valor_comissao?: Numerico;
  valor_pagamento?: Numerico;
  criado_em?: string | null;
  pago_em?: string | null;
  comprovante_url?: string | null;
}

export interface SolicitacaoPagamento {
  /**
   * Confirming the receipt takes this id, and so does a receipt link of type `solicitacao`.
   */
  id?: number;
  status?: string | null;
  valor_solicitado?: Numerico;
  valor?: Numerico;
  total_comissoes?: Numerico;
  total_comissoes_vinculadas?: Numerico;
  solicitado_em?: string | null;
  criado_em?: string | null;
  aprovado_em?: string | null;
  pago_em?: string | null;
  recebimento_confirmado_em?: string | null;
  pix_nome_titular?: string | null;
  pix_chave?: string | null;
  observacao_admin?: string | null;
  comprovante_url?: string | null;
  comprovante_url_resolvido?: string | null;
}

/**
 * Turns a list of names into optional figures: `Contagens<'confirmados'>` is `{ confirmados?:
 * Numerico }`. Reading a name outside the list fails to compile.
 */
type Contagens<Nome extends string> = { [nome in Nome]?: Numerico };

/**
 * Each part may be absent or null, so a screen has to supply its own empty list or zero.
 */
export interface DashboardParceiro {
  parceiro?: Parceiro | null;
  indicadores?: Contagens<
    | 'total_empresas'
    | 'assinaturas_ativas'
    | 'empresas_ativas'
    | 'comissoes_abertas'
    | 'comissoes_pagas'
    | 'total_clientes'
  > | null;
  empresas?: Empresa[] | null;
  comissoes?: ComissaoParceiro[] | null;
}

export interface HistoricoPagamentos {
  solicitacoes?: SolicitacaoPagamento[] | null;
  resumo?: Contagens<'valor_pago' | 'aguardando_confirmacao' | 'confirmados' | 'em_aberto'> | null;
}

/**
 * Sent as it stands, so these names are the request's field names; renaming one changes what the
 * server receives. Nothing is trimmed or checked on the way.
 */
export interface NovaEmpresa {
  nome: string;
  responsavel_nome: string;
  responsavel_email: string;
  responsavel_telefone: string;
  documento: string;
  segmento: string;
  segmento_id: number;
  /**
   * A number here, unlike the `Numerico` that comes back in `Empresa`, so a typed amount has to be
   * converted first.
   */
  valor_cliente_final: number;
  admin_nome: string;
  admin_login: string;
}

/**
 * The provisional access has two possible places, and either can be missing; a reader has to look
 * at both.
 */
export interface RespostaNovaEmpresa {
  empresa?: { nome?: string | null; slug?: string | null } | null;
  usuario_admin?: AcessoProvisorio | null;
  acesso?: AcessoProvisorio | null;
}

/** Addresses of one receipt, made anew each time. */
export interface LinksComprovante {
  visualizar?: string | null;
  baixar?: string | null;
}

/**
 * `recurso` is put into the path as given, so an id in it must go through `segmento` first. `T` is
 * only a promise to the compiler: this function doesn't compare the answer with it.
 */
const chamar = <T>(token: string, metodo: 'GET' | 'POST' | 'PUT', recurso: string, corpo?: object) =>
  tentar(() => pedir<T>({ metodo, caminho: `/api/mobile-parceiro/${recurso}`, corpo, token }));

export const buscarDashboardParceiroMobile = (token: string) =>
  chamar<DashboardParceiro>(token, 'GET', 'dashboard');

/** The released commissions that may go into a payout request. */
export const buscarComissoesDisponiveisParceiroMobile = (token: string) =>
  chamar<{ comissoes?: ComissaoParceiro[] | null }>(token, 'GET', 'comissoes-disponiveis');

/**
 * An empty or missing note goes as null, but blanks are kept. The list isn't checked for being
 * empty or for repeated ids.
 */
export const solicitarPagamentoParceiroMobile = (
  token: string,
  comissaoIds: readonly number[],
  observacao?: string | null,
) =>
  chamar<unknown>(token, 'POST', 'solicitar-pagamento', {
    comissao_ids: comissaoIds,
    observacao_parceiro: observacao || null,
  });

export const buscarHistoricoPagamentosParceiroMobile = (token: string) =>
  chamar<HistoricoPagamentos>(token, 'GET', 'historico-pagamentos');

/**
 * Here the note is trimmed first, so one made only of blanks is sent as null.
 */
export const confirmarRecebimentoPagamentoParceiroMobile = (
  token: string,
  solicitacaoId: number,
  observacao?: string | null,
) =>
  chamar<unknown>(token, 'POST', `solicitacoes-pagamento/${segmento(solicitacaoId)}/confirmar-recebimento`, {
    observacao_recebimento: observacao?.trim() || null,
  });

export const cadastrarEmpresaParceiroMobile = (token: string, empresa: NovaEmpresa) =>
  chamar<RespostaNovaEmpresa>(token, 'POST', 'empresas', empresa);

export const buscarSuporteParceiroMobile = (token: string) =>
  chamar<{ suporte?: ConfiguracaoSuporte | null; parceiro?: Parceiro | null }>(token, 'GET', 'suporte');

/**
 * `chamar` has no way to pass `le`, hence the path written out in full.
 */
export const buscarPixParceiroMobile = (token: string) =>
  tentar(() =>
    // Without anything in it, what the dashboard knows stands in.
    pedir<{ parceiro?: Parceiro | null }>({ caminho: '/api/mobile-parceiro/pix', token, le: false }),
  );

/**
 * The type asks for the whole set, so a form that changes only the key must still send the other
 * four fields.
 */
export const salvarPixParceiroMobile = (token: string, pix: DadosPix) =>
  chamar<unknown>(token, 'PUT', 'pix', pix);

/** `id` is that of a paid commission or of a paid payout request. */
export const gerarLinkComprovanteParceiroMobile = (
  token: string,
  tipo: 'comissao' | 'solicitacao',
  id: number,
) => chamar<LinksComprovante>(token, 'POST', 'comprovantes/link', { tipo, id });
