/*
 * Lets the platform's owner read the dashboard and find, register, inspect, welcome and delete
 * customer companies. Calls made for the owner take a token first and pass through the helpers of
 * `./chamada`: `ler` for a record, `lerLista` for a list, `enviar` for what carries a body. The
 * list of business lines is public and goes through `modulo` without a token. Deletion and the
 * welcome message each have a preview to ask for first, but nothing here enforces that order.
 * Fields of a reply are mostly optional and nullable, so a screen has to cope with gaps.
 */
import type { Marcador, Numerico } from '@/services/admin/chamada';
import type { SegmentoEmpresa } from '@/services/cadastro';
import { segmento } from '@/services/nucleo/moduloApi';
import { comoRegistros } from '@/services/nucleo/respostas';

import { enviar, ler, lerLista, modulo } from './chamada';

/**
 * A row of `trials_vencendo` in the dashboard. It names its company by `empresa_id`, while
 * `EmpresaDono` uses `id`.
 */
export interface TrialVencendo {
  empresa_id: number;
  empresa_nome?: string | null;
  empresa_slug?: string | null;
  logo_url?: string | null;
  parceiro_nome?: string | null;
  trial_fim?: string | null;
  dias_restantes?: Numerico;
  responsavel_telefone?: string | null;
}

/**
 * Turns a union of names into a record of optional figures: `Contas<'ativas' | 'trial'>` is `{
 * ativas?: Numerico; trial?: Numerico } | null`. A new figure only needs its name added to the
 * union.
 */
type Contas<Nome extends string> = { [nome in Nome]?: Numerico } | null;

/**
 * Each group may be absent or null as a whole, and each figure within it as well, so both levels
 * need a fallback before anything is shown or added up.
 */
export interface DashboardDono {
  empresas?: Contas<'total_empresas'>;
  assinaturas?: Contas<'ativas' | 'trial'>;
  trials?: Contas<'trial_total' | 'trial_vence_hoje' | 'trial_vence_3_dias' | 'trial_vencidos'>;
  pagamentos?: Contas<'receita_mes' | 'confirmados' | 'pendente' | 'vencido'>;
  comissoes?: Contas<
    | 'comissoes_abertas'
    | 'solicitacoes_pagas_mes'
    | 'comissoes_pagas_mes'
    | 'solicitacoes_abertas'
    | 'comissoes_em_solicitacao'
  >;
  trials_vencendo?: TrialVencendo[] | null;
}

/** A customer company, as the platform's owner sees it. */
export interface EmpresaDono {
  id: number;
  nome?: string | null;
  slug?: string | null;
  logo_url?: string | null;
  assinatura_status?: string | null;
  plano_nome?: string | null;
  valor_cliente_final?: Numerico;
  trial_fim?: string | null;
  proxima_cobranca_em?: string | null;
  criado_em?: string | null;
  parceiro_id?: number | null;
  parceiro_nome?: string | null;
  responsavel_nome?: string | null;
  responsavel_email?: string | null;
  responsavel_telefone?: string | null;
}

export interface AssinaturaDono {
  status?: string | null;
  valor_cliente_final?: Numerico;
  valor_base_plataforma?: Numerico;
  valor_comissao_parceiro?: Numerico;
  trial_fim?: string | null;
  proxima_cobranca_em?: string | null;
  ultimo_pagamento_em?: string | null;
}

export interface MensalidadeDono {
  id: number;
  status?: string | null;
  valor?: Numerico;
  vencimento?: string | null;
  pago_em?: string | null;
  forma_pagamento?: string | null;
}

export interface UsuarioEmpresaDono {
  id: number;
  nome?: string | null;
  login?: string | null;
  ativo?: Marcador;
}

/**
 * The four parts are separate, and a company may come without a subscription, payments or users.
 */
export interface DetalheEmpresaDono {
  empresa?: EmpresaDono | null;
  assinatura?: AssinaturaDono | null;
  pagamentos?: MensalidadeDono[] | null;
  usuarios?: UsuarioEmpresaDono[] | null;
}

/**
 * Amounts are texts here, although replies give them as `Numerico`; they are posted as the caller
 * filled them in.
 */
export interface NovaEmpresaDono {
  nome: string;
  documento: string;
  segmento_id: number | string | null;
  responsavel_nome: string;
  responsavel_telefone: string;
  responsavel_email: string;
  admin_nome: string;
  admin_login: string;
  parceiro_id: number | null;
  valor_cliente_final: string;
  valor_base_plataforma: string;
}

/**
 * `senha_provisoria` is part of this reply and of no other type in this module, so a caller that
 * wants to show it must take it from here.
 */
export interface RespostaNovaEmpresa {
  empresa?: { id?: number; nome?: string | null; slug?: string | null; url_admin?: string | null } | null;
  usuario_admin?: { login?: string | null; senha_provisoria?: string | null } | null;
}

export interface PreviaExclusao {
  /** Why the company can't be deleted; empty when it can. */
  bloqueio?: string | null;
  total_registros?: Numerico;
  itens?: { tabela?: string | null; total?: Numerico }[] | null;
}

export interface PreviaBoasVindas {
  previa?: { texto?: string | null; whatsapp_valido?: Marcador } | null;
  ultima?: { em?: string | null } | null;
}

export const buscarDashboardDono = (token: string) => ler<DashboardDono>(token, '/dashboard');

/**
 * `'empresas'` names the field of the reply that holds the list. Empty filters are left out of the
 * query: `{ q: 'bela', status: '' }` sends only `q=bela`.
 */
export const listarEmpresasDono = (
  token: string,
  filtros: { q?: string; status?: string; parceiro_id?: number | string } = {},
) => lerLista<EmpresaDono>(token, '/empresas', 'empresas', filtros);

/**
 * Builds the path of one company, with `resto` for what lies below it, as "/exclusao". Without
 * `resto` it is the company itself, which the detail reads and the deletion removes.
 */
const daEmpresa = (id: number | string, resto = '') => `/empresas/${segmento(id)}${resto}`;

export const buscarEmpresaDono = (token: string, id: number) => ler<DetalheEmpresaDono>(token, daEmpresa(id));

export const criarEmpresaDono = (token: string, dados: NovaEmpresaDono) =>
  enviar<RespostaNovaEmpresa>(token, 'post', '/empresas', dados);

/**
 * Worth asking before `excluirEmpresaDono`: a filled `bloqueio` tells the owner the reason before
 * anything is typed.
 */
export const previaExclusaoEmpresa = (token: string, id: number) =>
  ler<PreviaExclusao>(token, daEmpresa(id, '/exclusao'));

/** `confirmacao` is what the owner typed: the company's slug. */
export const excluirEmpresaDono = (token: string, id: number, confirmacao: string) =>
  enviar<unknown>(token, 'delete', daEmpresa(id), { confirmacao });

/**
 * Posted because the draft travels in the body, though it only asks for a preview; `le` marks it
 * as a read. `enviarBoasVindasDono`, which really sends, goes without that mark.
 */
export const previaBoasVindasDono = (token: string, id: number, mensagem: string) =>
  enviar<PreviaBoasVindas>(token, 'post', daEmpresa(id, '/boas-vindas/previa'), { mensagem }, { le: true });

export const enviarBoasVindasDono = (token: string, id: number, mensagem: string) =>
  enviar<unknown>(token, 'post', daEmpresa(id, '/boas-vindas'), { mensagem });

/** The public list of business lines. Never fails: a company can be registered without one. */
export async function listarSegmentos(): Promise<SegmentoEmpresa[]> {
  try {
    // The `await` has to stay inside the `try`: a promise handed back unawaited would reject past
    // the `catch`.
    const corpo = await modulo.pedir<{ segmentos?: unknown }>({ caminho: '/api/publico/segmentos' });
    // Takes the list from `segmentos` or, where that is absent or null, the reply itself, so a
    // bare list works too.
    return comoRegistros(corpo.segmentos ?? corpo);
  } catch {
    // A caller can't tell a failed request from a list that is really empty.
    return [];
  }
}
