/*
 * Reads and saves what the company manages for its public pages, through one shared API module.
 * Each call goes through a local helper that puts the resource under the settings path. Reads then
 * take the part they need out of the reply and normalise it, so callers get lists and records even
 * where the reply leaves them out. Saves send the caller's data as it is and return the service's
 * reply.
 */
import { criarModuloApi, segmento, type PedidoApi } from './nucleo/moduloApi';
import { comoRegistros, comoRegistro } from './nucleo/respostas';

/** What the company's public pages show: opening hours, the head of the booking page, visitors' reviews. */

const modulo = criarModuloApi({ mensagens: ['error', 'message'], campos: [] });

/**
 * The path and the token are left out of the options, so a caller cannot override the ones set
 * here.
 */
const chamar = <T>(
  slug: string,
  token: string,
  recurso: string,
  pedido?: Omit<PedidoApi, 'caminho' | 'token'>,
) => modulo.chamar<T>(slug, token, `mobile-admin/configuracoes/${recurso}`, pedido);

/** One opening of a weekday; a day with a break has two. */
export interface HorarioFuncionamento {
  /** 0 is Sunday. */
  dia_semana: number;
  hora_inicio: string;
  hora_fim: string;
}

/**
 * A yes or no as the service may send it; 0, "0" and false can all occur, so test it with care:
 * "0" is truthy.
 */
type Marcador = boolean | number | string | null;

/** The head of the booking page. */
export interface TopoDiduramento {
  agendamento_saudacao?: string | null;
  agendamento_titulo?: string | null;
  agendamento_subtitulo?: string | null;
  agendamento_selo_texto?: string | null;
  agendamento_mostrar_status?: Marcador;
  agendamento_mostrar_endereco?: Marcador;
}

export type StatusAvaliacao = 'pendente' | 'aprovada' | 'rejeitada';

/** A review that a visitor sent through the landing page. */
export interface AvaliacaoLanding {
  id: number;
  nome?: string | null;
  nota?: number | string | null;
  comentario?: string | null;
  criado_em?: string | null;
}

export interface AvaliacoesLanding {
  avaliacoes: AvaliacaoLanding[];
  /**
   * A status may be missing, and a count may be text: convert it before doing sums.
   */
  contagem: Partial<Record<StatusAvaliacao, number | string | null>>;
}

/**
 * A confirmed reply without hours gives an empty list; a reply that was not confirmed rejects, so
 * that a failed read is not taken for a company without hours.
 */
export const buscarHorariosFuncionamentoAdminMobile = async (slug: string, token: string) =>
  comoRegistros<HorarioFuncionamento>(
    (await chamar<{ horarios?: unknown }>(slug, token, 'horarios-funcionamento')).horarios,
  );

/**
 * Takes the whole week in one request, with both openings of a day that has a break.
 */
export const salvarHorariosFuncionamentoAdminMobile = (
  slug: string,
  token: string,
  horarios: HorarioFuncionamento[],
) => chamar(slug, token, 'horarios-funcionamento', { metodo: 'PUT', corpo: { horarios } });

/**
 * Texts come back as strings, so a 7 is read as "7"; a reply without a header gives an empty
 * record.
 */
export const buscarTopoDiduramentoAdminMobile = async (slug: string, token: string) =>
  comoRegistro<TopoDiduramento>((await chamar<{ topo?: unknown }>(slug, token, 'agendamento-topo')).topo);

export const salvarTopoDiduramentoAdminMobile = (slug: string, token: string, topo: TopoDiduramento) =>
  chamar(slug, token, 'agendamento-topo', { metodo: 'PUT', corpo: topo });

export async function listarAvaliacoesLandingAdminMobile(
  slug: string,
  token: string,
  status: StatusAvaliacao,
): Promise<AvaliacoesLanding> {
  // The fields are typed as unknown because nothing has checked them yet; the two conversions
  // below do.
  const { avaliacoes, contagem } = await chamar<Record<string, unknown>>(slug, token, 'avaliacoes-landing', {
    params: { status },
  });
  return { avaliacoes: comoRegistros(avaliacoes), contagem: comoRegistro(contagem) };
}

/**
 * Changes the status alone. Lists and counts already fetched stay as they were, so they have to be
 * asked for again.
 */
export const moderarAvaliacaoLandingAdminMobile = (
  slug: string,
  token: string,
  id: number,
  status: StatusAvaliacao,
) => chamar(slug, token, `avaliacoes-landing/${segmento(id)}`, { metodo: 'PUT', corpo: { status } });
