/*
 * Manages the sales partners for the platform's owner, along with their commissions, payout
 * requests and receipts. Most calls only join a path and a body and leave the rest to the helpers
 * of `./chamada`. Marking something as paid is the exception: both kinds meet in
 * `marcarPagoComArquivo`, which uploads a receipt if there is one and judges the reply itself. A
 * stored receipt is opened later through a link asked for by kind and id.
 */
import { ehPagina } from '@/lib/falhas';
import type { Marcador, Numerico } from '@/services/admin/chamada';
import { comoEnviado, segmento } from '@/services/nucleo/moduloApi';

import { enviar, enviarArquivoDono, ErroDono, lerLista, textoRecusa } from './chamada';

/** A sales partner. */
export interface Parceiro {
  id: number;
  nome?: string | null;
  email?: string | null;
  telefone?: string | null;
  codigo_indicacao?: string | null;
  status?: string | null;
  valor_base_mensal?: Numerico;
  preco_minimo_venda?: Numerico;
  preco_sugerido?: Numerico;
  pix_tipo?: string | null;
  pix_chave?: string | null;
  pix_nome_titular?: string | null;
  pix_banco?: string | null;
  total_empresas?: Numerico;
  assinaturas_ativas?: Numerico;
  comissoes_abertas?: Numerico;
  comissoes_pagas?: Numerico;
}

/**
 * Prices are texts here and `Numerico` in `Parceiro`, so a form that is filled from a partner has
 * to convert them first.
 */
export interface DadosParceiro {
  nome: string;
  email: string;
  telefone: string;
  codigo_indicacao: string;
  status: string;
  valor_base_mensal: string;
  preco_minimo_venda: string;
  preco_sugerido: string;
  /** Only for a new partner; empty for one that the server makes. */
  senha?: string;
}

/** A partner's way in: `senha_provisoria` for a new one, `senha` after a reset. */
export interface AcessoParceiro {
  url_painel?: string | null;
  email?: string | null;
  senha_provisoria?: string | null;
  senha?: string | null;
}

/**
 * `valor_comissao` is the partner's share and stands apart from `valor_pagamento`; the two must
 * not be mixed up when amounts are totalled.
 */
export interface ComissaoDono {
  id: number;
  parceiro_id?: number | null;
  parceiro_nome?: string | null;
  empresa_id?: number | null;
  empresa_nome?: string | null;
  logo_url?: string | null;
  pagamento_id?: number | null;
  status?: string | null;
  valor_comissao?: Numerico;
  valor_pagamento?: Numerico;
  valor_base_plataforma?: Numerico;
  criado_em?: string | null;
  pago_em?: string | null;
  observacao?: string | null;
  comprovante_url?: string | null;
  em_solicitacao_ativa?: Marcador;
  pix_chave?: string | null;
}

/** A partner's payout request. */
export interface SolicitacaoDono {
  id: number;
  parceiro_id?: number | null;
  parceiro_nome?: string | null;
  status?: string | null;
  valor?: Numerico;
  total_comissoes?: Numerico;
  solicitado_em?: string | null;
  criado_em?: string | null;
  pago_em?: string | null;
  pix_tipo?: string | null;
  pix_chave?: string | null;
  pix_nome_titular?: string | null;
  pix_banco?: string | null;
  observacao_parceiro?: string | null;
  observacao_admin?: string | null;
  comprovante_url?: string | null;
}

/** A receipt that was picked: a picture or a PDF. */
export interface ArquivoComprovante {
  uri: string;
  mime: string;
  nome: string;
}

export interface LinksComprovante {
  visualizar?: string | null;
  baixar?: string | null;
}

/**
 * Path of one partner; `resto` adds an action such as "/redefinir-senha".
 */
const doParceiro = (id: number, resto = '') => `/parceiros/${segmento(id)}${resto}`;

export const listarParceirosDono = (token: string) => lerLista<Parceiro>(token, '/parceiros', 'parceiros');

export const criarParceiroDono = (token: string, dados: DadosParceiro) =>
  enviar<{ acesso?: AcessoParceiro | null }>(token, 'post', '/parceiros', dados);

/**
 * Takes the same full set of fields as a new partner, so the caller has to fill in the unchanged
 * ones too.
 */
export const atualizarParceiroDono = (token: string, id: number, dados: DadosParceiro) =>
  enviar<unknown>(token, 'put', doParceiro(id), dados);

/** Without a password the server makes one; the newest counts. */
export const redefinirSenhaParceiroDono = (token: string, id: number, senha?: string) =>
  enviar<{ acesso?: AcessoParceiro | null }>(
    token,
    'post',
    doParceiro(id, '/redefinir-senha'),
    senha ? { senha } : {},
    { repetivel: true },
  );

/**
 * The reply counts the companies that were detached from the partner, which a screen can tell the
 * owner afterwards.
 */
export const excluirParceiroDono = (token: string, id: number) =>
  enviar<{ empresas_desvinculadas?: Numerico }>(token, 'delete', doParceiro(id));

/**
 * Both filters are optional; without them the query stays empty.
 */
export const listarComissoesDono = (
  token: string,
  filtros: { q?: string; parceiro_id?: number | string } = {},
) => lerLista<ComissaoDono>(token, '/comissoes', 'comissoes', filtros);

export const listarSolicitacoesDono = (token: string) =>
  lerLista<SolicitacaoDono>(token, '/solicitacoes-pagamento', 'solicitacoes');

/**
 * Shared by commissions and payout requests, which differ in their path and in the name of the
 * note. Values are texts, so the filter drops just the empty ones and a "0" stays: `{ pago_em:
 * '2026-03-18 12:00', observacao: '' }` sends only `pago_em`. It resolves with the reply's record,
 * or rejects when the payment can't be taken as registered.
 */
async function marcarPagoComArquivo(
  token: string,
  caminho: string,
  dados: Record<string, string>,
  arquivo?: ArquivoComprovante | null,
): Promise<Record<string, unknown>> {
  // What was left empty isn't sent.
  const campos = Object.fromEntries(Object.entries(dados).filter(([, valor]) => valor));
  // With no receipt this is an ordinary post, and the checks on the upload below don't apply to
  // it.
  if (!arquivo) return enviar(token, 'post', caminho, campos);
  // The spread gives the file's address, type and name; `campo` is the form field it is sent
  // under, and `campos` are the texts beside it. A reply is judged further down, while a call that
  // rejects goes through the `catch`.
  const { status, aceito, corpo, texto } = await enviarArquivoDono(token, caminho, {
    ...arquivo,
    campo: 'comprovante',
    campos,
  }).catch((falha: ErroDono) => {
    // Thrown again with its status through `comoEnviado`, as a refused reply is below, so that
    // both ways of failing give the caller the same sort of error.
    throw comoEnviado(falha, falha.status);
  });
  // A page in place of data, as while the service is being maintained: nobody has registered anything.
  if (!aceito || ehPagina(texto)) {
    // The general sentence is for a reply that says nothing usable, as an HTML page. The status is
    // kept as it came, so this error can carry 200.
    const falha = new ErroDono(textoRecusa(corpo, 'Não foi possível registrar o pagamento.'), status);
    throw comoEnviado(falha, status, corpo);
  }
  // An empty reply counts as success and gives `{}`, so callers always have a record to read.
  return corpo ?? {};
}

export const marcarComissaoPagaDono = (
  token: string,
  id: number,
  campos: { pago_em: string; observacao: string },
  arquivo?: ArquivoComprovante | null,
) => marcarPagoComArquivo(token, `/comissoes/${segmento(id)}/marcar-paga`, campos, arquivo);

/**
 * The note is called `observacao_admin` here and `observacao` for a commission; the name is sent
 * as it stands, so the two can't be swapped.
 */
export const marcarSolicitacaoPagaDono = (
  token: string,
  id: number,
  campos: { pago_em: string; observacao_admin: string },
  arquivo?: ArquivoComprovante | null,
) => marcarPagoComArquivo(token, `/solicitacoes-pagamento/${segmento(id)}/marcar-paga`, campos, arquivo);

/**
 * `tipo` is needed because the id alone is ambiguous: commission 3 and payout request 3 are
 * different records. It is posted but marked as a read with `le`.
 */
export const linkComprovanteDono = (token: string, tipo: 'comissao' | 'solicitacao', id: number) =>
  enviar<LinksComprovante>(token, 'post', '/comprovantes/link', { tipo, id }, { le: true });
