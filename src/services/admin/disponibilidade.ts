/*
 * Asks the service for the free start times of a service and gives them in one shape, whatever
 * names the reply used. Both lookups build their query with `parametros` and read the reply with
 * `montarDisponibilidade`, which fills gaps from the query itself. The company's lookup calls
 * `api` directly, because it needs the status of a failure to decide on a second attempt at the
 * older path. The professional's lookup goes through `chamar`, makes one attempt and leaves errors
 * as they come.
 */
import { isAxiosError } from 'axios';

import { mensagemLegivel } from '@/lib/falhas';
import { api } from '@/services/api';
import { comEspecies, type Especies } from '@/services/nucleo/especies';
import { comoRegistro } from '@/services/nucleo/respostas';

import { criarAuthHeaders, criarChamada, normalizarSlug, type Numerico } from './chamada';

/** What free start times are asked for. */
export interface ConsultaDisponibilidade {
  data: string;
  servico_id: number;
  profissional_id?: number | null;
  servico_configuracao_id?: number | null;
  /** An appointment that is being moved: its own slot counts as free. */
  ignorar_agendamento_id?: number | null;
  /** The service that an evaluation appointment is for. */
  avaliacao_para_servico_id?: number | null;
}

export interface DisponibilidadeDidura {
  data: string;
  servico_id: number;
  profissional_id: number;
  servico?: unknown;
  profissional?: unknown;
  duracao_minutos: number;
  /** Start times as "HH:MM". */
  horarios: string[];
  [campo: string]: unknown;
}

type Parametros = Record<string, Numerico | undefined>;

/** What the company's availability call throws. */
export interface ErroDisponibilidade extends Error {
  /**
   * Null when the failure carried no HTTP response, so it can't be mistaken for a 404.
   */
  status: number | null;
  /** The HTTP client's own failure code. */
  code: string | null;
  endpoint: string;
  payload: unknown;
  params: Parametros;
  /**
   * The error is a plain `Error` with fields added, so this mark identifies it, not `instanceof`.
   */
  isDiduraDisponibilidadeError: true;
}

/** Texts, records and what is neither stand side by side in one reply. */
const especies: Especies = { horarios: 'mista', horarios_disponiveis: 'mista', disponiveis: 'mista' };
const chamar = criarChamada(especies);
/**
 * The company's lookup bypasses `chamar`, so it passes the same table of kinds to `api` by hand.
 */
const especieDe = comEspecies(especies);

const comoObjeto = comoRegistro<Record<string, unknown>>;

/** The same value under each of the names that the service's versions read. */
function sob(nomes: string[], valor: Numerico | undefined): Parametros {
  // Zero counts as present; only null, undefined and empty text leave the names out of the query.
  const presente = valor !== null && valor !== undefined && valor !== '';
  // With 7 for `servico_id` and `servicoId`, both names are sent with 7.
  return presente ? Object.fromEntries(nomes.map((nome) => [nome, valor])) : {};
}

const parametros = (consulta: ConsultaDisponibilidade): Parametros => ({
  data: consulta.data,
  ...sob(['servico_id', 'servicoId'], consulta.servico_id),
  ...sob(['profissional_id', 'profissionalId'], consulta.profissional_id),
  ...sob(
    ['servico_configuracao_id', 'servicoConfiguracaoId', 'configuracao_id', 'configuracaoId'],
    consulta.servico_configuracao_id,
  ),
  ...sob(['ignorar_agendamento_id', 'ignorarDiduramentoId'], consulta.ignorar_agendamento_id),
  avaliacao_para_servico_id:
    Number(consulta.avaliacao_para_servico_id) > 0 ? consulta.avaliacao_para_servico_id : undefined,
});

/** The free start times of a reply, in its order; the service's versions name and shape them differently. */
export function extrairHorariosDisponibilidadeDidura(resposta: unknown): string[] {
  const corpo = comoObjeto(resposta);
  // The first name that isn't null or undefined wins, so an empty `horarios` ends the search and
  // gives no times.
  const origem = Array.isArray(resposta)
    ? resposta
    : (corpo.horarios ?? corpo.horarios_disponiveis ?? corpo.disponiveis ?? comoObjeto(corpo.data).horarios);
  if (!Array.isArray(origem)) return [];
  // Seconds are cut off: "09:30:00" becomes "09:30". "9:30" fails the pattern and is dropped, as
  // is a record with neither `hora` nor `horario`.
  return origem
    .map((item) => String(comoObjeto(item).hora || comoObjeto(item).horario || (item ?? '')).slice(0, 5))
    .filter((hora) => /^\d{2}:\d{2}$/.test(hora));
}

function montarDisponibilidade(resposta: unknown, consulta: ConsultaDisponibilidade): DisponibilidadeDidura {
  const corpo = comoObjeto(resposta);
  // The reply is spread first so that the checked fields replace its raw ones. `data` may be a
  // record that wraps the times; the date then comes from the query. An id that is missing in both
  // places becomes 0.
  return {
    ...corpo,
    data: String(corpo.data && typeof corpo.data !== 'object' ? corpo.data : consulta.data),
    servico_id: Number(corpo.servico_id || consulta.servico_id) || 0,
    profissional_id: Number(corpo.profissional_id || consulta.profissional_id) || 0,
    servico: corpo.servico,
    profissional: corpo.profissional,
    duracao_minutos: Number(corpo.duracao_minutos) || 0,
    horarios: extrairHorariosDisponibilidadeDidura(resposta),
  };
}

/**
 * Prefers the service's own words: `error`, then `message`, then the failure's message, then
 * `reserva`. What isn't an axios error has null status, code and response.
 */
function descreverFalha(falha: unknown, reserva: string) {
  const http = isAxiosError(falha) ? falha : undefined;
  const corpo = comoObjeto(http?.response?.data);
  return {
    status: http?.response?.status ?? null,
    code: http?.code ?? null,
    message:
      mensagemLegivel(corpo.error) ||
      mensagemLegivel(corpo.message) ||
      mensagemLegivel(falha instanceof Error && falha.message) ||
      reserva,
    resposta: http?.response?.data ?? null,
  };
}

function registrarErroDisponibilidadeDiduraAdminMobile(
  etapa: 'principal' | 'legado',
  endpoint: string,
  falha: unknown,
  params: Parametros,
) {
  // Runs for each failed attempt, so a 404 that leads to the older path leaves a warning too.
  const { resposta, ...descricao } = descreverFalha(falha, 'Erro desconhecido');
  console.warn('[Duzava][Disponibilidade] falha no servidor', {
    etapa,
    endpoint,
    ...descricao,
    response: resposta,
    params,
  });
}

function montarErroDisponibilidadeDiduraAdminMobile(
  endpoint: string,
  falha: unknown,
  params: Parametros,
): ErroDisponibilidade {
  const { status, code, message, resposta } = descreverFalha(falha, 'Erro ao consultar disponibilidade.');
  return Object.assign(new Error(message), {
    status,
    code,
    endpoint,
    payload: resposta,
    params,
    isDiduraDisponibilidadeError: true as const,
  });
}

/** Companies whose service is older answer 404 and have the same under another path. */
export async function buscarDisponibilidadeDiduraAdminMobile(
  slug: string,
  token: string,
  consulta: ConsultaDisponibilidade,
): Promise<DisponibilidadeDidura> {
  const raiz = `/${normalizarSlug(slug)}/mobile-admin`;
  const params = parametros(consulta);
  // The `try` also covers reading the reply, so whatever fails in here leaves as an
  // `ErroDisponibilidade`. The cast in the `catch` further down relies on that.
  const consultar = async (endpoint: string, etapa: 'principal' | 'legado') => {
    try {
      const { data } = await api.get(endpoint, {
        headers: criarAuthHeaders(token),
        params,
        especieDe,
      });
      return montarDisponibilidade(data, consulta);
    } catch (falha) {
      registrarErroDisponibilidadeDiduraAdminMobile(etapa, endpoint, falha, params);
      throw montarErroDisponibilidadeDiduraAdminMobile(endpoint, falha, params);
    }
  };

  const principal = `${raiz}/disponibilidade`;
  const legado = `${raiz}/didura-disponibilidade`;
  try {
    // Without `await` the rejection would pass by this `catch`, and the older path would never be
    // tried.
    return await consultar(principal, 'principal');
  } catch (erro) {
    if ((erro as ErroDisponibilidade).status !== 404) throw erro;
  }
  // A failure here goes to the caller as it is, with the older path as its `endpoint`; the note
  // below is written only after a success.
  const disponibilidade = await consultar(legado, 'legado');
  console.info('[Duzava][Disponibilidade] endpoint V2 indisponível; usando rota legada.', {
    principal,
    legado,
  });
  return disponibilidade;
}

export const buscarDisponibilidadeDiduraProfissionalMobile = async (
  slug: string,
  token: string,
  consulta: ConsultaDisponibilidade,
): Promise<DisponibilidadeDidura> =>
  montarDisponibilidade(
    await chamar(slug, token, 'disponibilidade', {
      area: 'mobile-didura/manual',
      params: parametros(consulta),
    }),
    consulta,
  );
