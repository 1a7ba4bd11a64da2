/*
 * Manages a company's packages: the catalogue, what clients have bought and the offers to renew.
 * Requests go through `chamarPacotes`, which puts the path below the company's packages and runs
 * it with this module's own `pedir` and `tentar`. The catalogue reads and the list of all
 * purchases then make pictures absolute and turn some amounts into numbers. The reads of one
 * client's purchases or of a single purchase leave pictures and amounts as they came from the
 * call.
 */
import { criarModuloApi, segmento, type PedidoApi } from '@/services/nucleo/moduloApi';
import { comoRegistro, comoRegistros } from '@/services/nucleo/respostas';

import type { Marcador, Numerico } from './chamada';
import { normalizarUrlImagem } from './imagens';

/**
 * These helpers are the packages' own; only types come from `./chamada`. `saldo`, declared here as
 * a record along with `cliente`, is a nested object in `SaldoServicoPacote`.
 */
const { normalizarSlug, pedir, tentar } = criarModuloApi({
  especies: { cliente: 'registro', saldo: 'registro' },
});

/** The credits that a client's package holds for one service. */
export interface SaldoServicoPacote {
  servico_id?: Numerico;
  servico_nome?: string | null;
  disponivel?: Numerico;
  /**
   * The available credits may stand in here or directly in `disponivel`, so a reader has to allow
   * for both.
   */
  saldo?: { disponivel?: Numerico } | null;
}

/** A package that a client bought. */
export interface PacoteCliente {
  id: number;
  cliente_id?: Numerico;
  cliente_nome?: string | null;
  cliente_telefone?: string | null;
  cliente_foto_url?: string | null;
  pacote_id?: Numerico;
  pacote_nome_snapshot?: string | null;
  pacote_nome_atual?: string | null;
  pacote_foto_url_snapshot?: string | null;
  pacote_foto_url_atual?: string | null;
  /** "ativo", "pendente", "esgotado", "expirado" or "cancelado", in any case. */
  status?: string | null;
  /** "pendente", "parcial" or "pago", in any case. */
  pagamento_status?: string | null;
  valor_contratado?: Numerico;
  valor_pago?: Numerico;
  /**
   * May be missing; `listarComprasPacotesAdminMobile` then works it out from the two amounts
   * above.
   */
  saldo_pendente?: Numerico;
  data_compra?: string | null;
  data_inicio?: string | null;
  data_validade?: string | null;
  totais?: { disponivel?: Numerico; reservado?: Numerico; consumido?: Numerico } | null;
  renovado_de_cliente_pacote_id?: Numerico;
  servicos?: SaldoServicoPacote[] | null;
  permitir_qualquer_profissional?: Marcador;
  permitir_qualquer_profissional_snapshot?: Marcador;
  profissionais?: { id?: Numerico; profissional_id?: Numerico }[] | null;
}

/** A package of the catalogue. */
export interface Pacote {
  id: number;
  nome?: string | null;
  descricao?: string | null;
  foto_url?: string | null;
  valor?: Numerico;
  /** Empty or 0: the credits never expire. */
  validade_dias?: Numerico;
  ativo?: Marcador;
  permitir_qualquer_profissional?: Marcador;
  profissionais?: { profissional_id?: Numerico }[] | null;
  /** The catalogue list may leave it out; `buscarPacoteAdminMobile` always brings it. */
  servicos?: { servico_id?: Numerico; quantidade?: Numerico }[] | null;
  total_servicos?: Numerico;
  total_sessoes?: Numerico;
  clientes_em_aberto?: Numerico;
  total_compras?: Numerico;
}

/** What is sent to create or change a package: all of the record but what the service works out. */
export interface PacotePayload extends Required<
  Omit<
    Pacote,
    'id' | 'profissionais' | 'total_servicos' | 'total_sessoes' | 'clientes_em_aberto' | 'total_compras'
  >
> {
  /**
   * The fields from here on narrow the optional ones of `Pacote`. A field added to `Pacote`
   * becomes required in this payload too, unless it is also named in the `Omit`.
   */
  nome: string;
  descricao: string | null;
  foto_url: string | null;
  valor: number;
  /**
   * Null stands for credits that never expire.
   */
  validade_dias: number | null;
  permitir_qualquer_profissional: boolean;
  /**
   * Plain ids, where a package that is read carries records in `profissionais`.
   */
  profissionais_ids: number[];
  ativo: boolean;
  /**
   * Each service also needs its place in the display order, which the services of a package that
   * is read don't declare.
   */
  servicos: { servico_id: number; quantidade: number; ordem_exibicao: number }[];
}

/** A package's sale to a client, or its renewal. */
export interface VendaPacotePayload {
  valor_contratado: number;
  /**
   * A purchase that is read can also be "parcial", a status that this type doesn't let a sale
   * state.
   */
  pagamento_status: 'pendente' | 'pago';
  valor_pago: number;
  forma_pagamento: string;
}

export interface RecebimentoPacotePayload {
  valor_recebido: number;
  forma_pagamento: string;
  parcelas: number;
}

/** How a client stands with packages. */
export interface InsightPacotesCliente {
  id: number;
  renovacao_sugerida?: Marcador;
  total_contratos?: Numerico;
  creditos_disponiveis?: Numerico;
  pagamentos_pendentes?: Numerico;
}

/** The path of the packages, or of `caminho` below them. */
export function urlPacotesAdminMobile(slug: string, caminho = ''): string {
  // Leading slashes go, so `compras` and `/compras` give the same address. An empty or null
  // `caminho` gives the packages' own path, without a slash at the end.
  const resto = String(caminho ?? '').replace(/^\/+/, '');
  return `/${normalizarSlug(slug)}/mobile-admin/pacotes${resto ? `/${resto}` : ''}`;
}

/** One call of the packages or of the loyalty programme, which lives below them. */
export const chamarPacotes = <T = unknown>(
  slug: string,
  token: string,
  caminho: string,
  pedido: Omit<PedidoApi, 'caminho' | 'token'> = {},
): Promise<T> =>
  tentar(() => pedir<T>({ ...pedido, caminho: urlPacotesAdminMobile(slug, caminho), token: token ?? null }));

/**
 * Null covers both a missing address and one of blanks alone, which `normalizarUrlImagem` trims to
 * an empty string.
 */
const absolutaOuNula = (slug: string, url: string | null | undefined, pasta: 'clientes' | 'pacotes') =>
  (url && normalizarUrlImagem(slug, url, pasta)) || null;

/**
 * Amounts may come as text: "12.5" becomes 12.5, while null, undefined or text that isn't a number
 * becomes 0. Negative numbers pass unchanged.
 */
const valorNumerico = (valor: unknown): number => Number(valor) || 0;

/**
 * Expects a slug that is already normalized, because `normalizarUrlImagem` compares and inserts it
 * as given. A missing `total_compras` becomes 0; fields not named here pass through.
 */
export const normalizarPacoteAdminMobile = (slug: string, pacote: Pacote): Pacote => ({
  ...pacote,
  foto_url: absolutaOuNula(slug, pacote.foto_url, 'pacotes'),
  total_compras: valorNumerico(pacote.total_compras),
});

export async function listarPacotesAdminMobile(slug: string, token: string, incluirInativos = true) {
  const params = { incluir_inativos: incluirInativos ? 1 : 0 };
  const corpo = await chamarPacotes(slug, token, 'catalogo-mobile', { params });
  // Normalized once for the whole list, since each record's picture needs the same slug.
  const s = normalizarSlug(slug);
  return comoRegistros<Pacote>(corpo).map((pacote) => normalizarPacoteAdminMobile(s, pacote));
}

export async function buscarPacoteAdminMobile(slug: string, token: string, id: number): Promise<Pacote> {
  const corpo = await chamarPacotes<Pacote>(slug, token, segmento(id));
  return normalizarPacoteAdminMobile(normalizarSlug(slug), comoRegistro(corpo));
}

/**
 * The empty path posts to the packages themselves. The request isn't marked `repetivel`, as a
 * second one could create a second package.
 */
export const criarPacoteAdminMobile = (slug: string, token: string, pacote: PacotePayload) =>
  chamarPacotes(slug, token, '', { metodo: 'POST', corpo: pacote });

export const atualizarPacoteAdminMobile = (slug: string, token: string, id: number, pacote: PacotePayload) =>
  chamarPacotes(slug, token, segmento(id), { metodo: 'PUT', corpo: pacote });

export const desativarPacoteAdminMobile = (slug: string, token: string, id: number) =>
  chamarPacotes(slug, token, segmento(id), { metodo: 'DELETE' });

/**
 * Marked `repetivel`, unlike creating or selling a package: it asks for a state, not for a new
 * record.
 */
export const reativarPacoteAdminMobile = (slug: string, token: string, id: number) =>
  chamarPacotes(slug, token, `${segmento(id)}/reativar`, { metodo: 'POST', corpo: {}, repetivel: true });

/** Every purchase of the company, with absolute pictures and amounts as numbers. */
export async function listarComprasPacotesAdminMobile(slug: string, token: string, status = 'todas') {
  // The default "todas" is sent as a value of its own; the parameter isn't left out.
  const corpo = await chamarPacotes(slug, token, 'compras', { params: { status } });
  const s = normalizarSlug(slug);
  return comoRegistros<PacoteCliente>(corpo).map((compra) => {
    const contratado = valorNumerico(compra.valor_contratado);
    const pago = valorNumerico(compra.valor_pago);
    // The spread comes first so that the computed fields replace the raw ones. With 300 contracted
    // and 120 paid, a missing balance becomes 180; with 100 and 130, the -30 is raised to 0. `??`
    // keeps a balance of 0 that the service sent instead of working it out again.
    return {
      ...compra,
      cliente_foto_url: absolutaOuNula(s, compra.cliente_foto_url, 'clientes'),
      pacote_foto_url_snapshot: absolutaOuNula(s, compra.pacote_foto_url_snapshot, 'pacotes'),
      pacote_foto_url_atual: absolutaOuNula(s, compra.pacote_foto_url_atual, 'pacotes'),
      valor_contratado: contratado,
      valor_pago: pago,
      saldo_pendente: Math.max(0, valorNumerico(compra.saldo_pendente ?? contratado - pago)),
    };
  });
}

/**
 * Pictures may still be relative and amounts text here, unlike in
 * `listarComprasPacotesAdminMobile`.
 */
export const listarPacotesClienteAdminMobile = async (
  slug: string,
  token: string,
  clienteId: number,
  incluirEncerrados = true,
) =>
  comoRegistros<PacoteCliente>(
    await chamarPacotes(slug, token, `clientes/${segmento(clienteId)}`, {
      params: { incluir_encerrados: incluirEncerrados ? 1 : 0 },
    }),
  );

/**
 * `pacoteId` is the catalogue package and goes in the path; the buyer goes in the body as
 * `cliente_id`.
 */
export const venderPacoteClienteAdminMobile = (
  slug: string,
  token: string,
  pacoteId: number,
  venda: VendaPacotePayload & { cliente_id: number },
) => chamarPacotes(slug, token, `${segmento(pacoteId)}/aderir`, { metodo: 'POST', corpo: venda });

/**
 * Shared by receiving, renewing, adjusting and cancelling. `id` is that of the purchase, not of
 * the catalogue package. None of these is marked `repetivel`: a payment sent twice could count
 * twice.
 */
const alterarCompra = (slug: string, token: string, id: number, acao: string, corpo: object) =>
  chamarPacotes(slug, token, `cliente-pacotes/${segmento(id)}/${acao}`, { metodo: 'POST', corpo });

export const buscarClientePacoteAdminMobile = (slug: string, token: string, id: number) =>
  chamarPacotes<PacoteCliente>(slug, token, `cliente-pacotes/${segmento(id)}`);

export const receberPacoteClienteAdminMobile = (
  slug: string,
  token: string,
  id: number,
  recebimento: RecebimentoPacotePayload,
) => alterarCompra(slug, token, id, 'receber', recebimento);

/** Starts a new cycle of the package; the renewed purchase stays as it is. */
export const renovarPacoteClienteAdminMobile = (
  slug: string,
  token: string,
  id: number,
  renovacao: Partial<VendaPacotePayload> & { observacoes?: string } = {},
) => alterarCompra(slug, token, id, 'renovar', renovacao);

/**
 * The shape of `ajuste` isn't checked here, so the caller answers for its fields.
 */
export const ajustarPacoteClienteAdminMobile = (slug: string, token: string, id: number, ajuste: object) =>
  alterarCompra(slug, token, id, 'ajustes', ajuste);

export const cancelarPacoteClienteAdminMobile = (slug: string, token: string, id: number, dados = {}) =>
  alterarCompra(slug, token, id, 'cancelar', dados);

export const listarInsightsPacotesClientesAdminMobile = async (slug: string, token: string) =>
  comoRegistros<InsightPacotesCliente>(await chamarPacotes(slug, token, 'insights/clientes'));

export const enviarOfertaRenovacaoPacoteAdminMobile = (
  slug: string,
  token: string,
  oferta: { cliente_id: number; cliente_pacote_id: number | null },
) =>
  chamarPacotes<{ message?: string | null }>(slug, token, 'insights/renovacao/whatsapp', {
    metodo: 'POST',
    corpo: oferta,
  });

/**
 * The batch is marked `repetivel`, while the single offer above isn't. Both counts are optional,
 * so callers have to allow for a reply without them.
 */
export const enviarOfertasRenovacaoLoteAdminMobile = async (
  slug: string,
  token: string,
  ofertas: { cliente_ids: number[] },
) =>
  comoRegistro<{ enviados?: Numerico; ignorados?: Numerico }>(
    await chamarPacotes(slug, token, 'insights/renovacao/whatsapp-lote', {
      metodo: 'POST',
      corpo: ofertas,
      repetivel: true,
    }),
  );
