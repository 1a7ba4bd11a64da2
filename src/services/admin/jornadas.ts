/*
 * Reads and saves professionals' weekly hours and the periods in which they can't be booked. The
 * lists, the whole-week save and the changes to blocks go through `chamar`, while a single weekday
 * is posted straight through `api`, so that its failure can be rebuilt with the reply that callers
 * read. Both saves of hours log their request and their failures through `anotar`. Nothing is kept
 * between calls.
 */
import { isAxiosError } from 'axios';

import { mensagemLegivel } from '@/lib/falhas';
import { api } from '@/services/api';
import { segmento } from '@/services/nucleo/moduloApi';
import { comoRegistro, comoRegistros } from '@/services/nucleo/respostas';

import { chamar, criarAuthHeaders, normalizarSlug, type Marcador, type Numerico } from './chamada';

/** A professional's hours on one weekday; 0 is Sunday. */
export interface JornadaProfissional {
  id?: number;
  profissional_id: number;
  dia_semana: number;
  hora_inicio?: string | null;
  hora_fim?: string | null;
  intervalo_inicio?: string | null;
  intervalo_fim?: string | null;
  ativo?: Marcador;
}

/** A period in which a professional can't be booked. */
export interface BloqueioProfissional {
  id?: number;
  profissional_id: number;
  profissional_nome?: string | null;
  data_inicio: string;
  data_fim: string;
  dia_inteiro?: Marcador;
  hora_inicio?: string | null;
  hora_fim?: string | null;
  motivo?: string | null;
  ativo?: Marcador;
}

/** A weekday as it is saved by itself. */
export type HorarioDia = Omit<JornadaProfissional, 'id'>;

/**
 * A falsy id, such as 0 or an empty string, becomes undefined, so the filter of either list
 * carries no such value.
 */
const doProfissional = (profissionalId?: Numerico) => ({
  params: { profissional_id: profissionalId || undefined },
});

export const listarJornadasProfissionaisAdminMobile = async (
  slug: string,
  token: string,
  profissionalId?: Numerico,
): Promise<JornadaProfissional[]> =>
  comoRegistros(await chamar(slug, token, 'profissionais-horarios', doProfissional(profissionalId)));

/**
 * Whatever is passed here ends up in the console as indented JSON, so callers hand over paths and
 * data but neither the token nor the headers.
 */
const anotar = (titulo: string, dados: unknown) =>
  console.log(`===== ${titulo} =====\n${JSON.stringify(dados, null, 2)}\n=====`);

export async function aplicarJornadaSemanalAdminMobile(
  slug: string,
  token: string,
  profissionalId: number,
  jornadas: JornadaProfissional[],
) {
  // Used only for the log: `chamar` gets the route without slug and prefix, so a change of route
  // has to be made in both places.
  const path = `/${normalizarSlug(slug)}/mobile-admin/profissionais-horarios/aplicar-semanal`;
  anotar('JORNADA SEMANAL', { path, profissional_id: profissionalId, jornadas });
  try {
    return await chamar(slug, token, 'profissionais-horarios/aplicar-semanal', {
      metodo: 'POST',
      corpo: { profissional_id: profissionalId, jornadas },
      repetivel: true,
    });
  } catch (falha) {
    // `status` and `data` may be missing; `JSON.stringify` then leaves them out of the log.
    const { message, status, data } = falha as Error & { status?: number; data?: unknown };
    anotar('ERRO NA JORNADA SEMANAL', { message, status, data, path, method: 'POST' });
    throw falha;
  }
}

/** What saving a single weekday throws: callers read the reply, a plain text included. */
export interface ErroHorario extends Error {
  /**
   * Absent when the request got no reply.
   */
  response?: { status: number; data: unknown };
  config: { url: string; method: 'post' };
  /**
   * Keeps the failure's own message even where the error's `message` came from the reply.
   */
  originalError: { message: string; code?: string };
}

export async function salvarHorarioProfissionalAdminMobile(slug: string, token: string, horario: HorarioDia) {
  // Stands before the `try`, so a failure here would reach the caller without the shape of
  // `ErroHorario`.
  const url = `/${normalizarSlug(slug)}/mobile-admin/profissionais-horarios`;
  anotar('HORÁRIO DO PROFISSIONAL', { path: url, horario });
  try {
    const { status, data } = await api.post<unknown>(url, horario, { headers: criarAuthHeaders(token) });
    anotar('RESPOSTA DO HORÁRIO', { status, data });
    return data;
  } catch (falha) {
    const erro = erroDoHorario(falha, url);
    // Without a reply `erro.response` is undefined and its spread adds nothing; otherwise it adds
    // `status` and `data`.
    anotar('ERRO NO HORÁRIO', {
      message: erro.originalError.message,
      ...erro.response,
      path: url,
      method: 'POST',
      horario,
    });
    throw erro;
  }
}

/** The HTTP client's own failure holds the bearer token, so only what callers read is taken from it. */
function erroDoHorario(falha: unknown, url: string): ErroHorario {
  // For anything but an Axios failure, `response` and `code` stay undefined and the text can only
  // come from the failure itself.
  const http = isAxiosError(falha) ? falha : undefined;
  const data: unknown = http?.response?.data;
  const corpo = comoRegistro<Record<string, unknown>>(data);
  const message = mensagemLegivel(falha instanceof Error && falha.message);
  // The first readable text wins: `error`, then `message` from the reply, then the failure's
  // message. A reply of `{ error: 'Horário inválido' }` gives that text, while `originalError`
  // still holds the client's.
  const texto = mensagemLegivel(corpo.error) || mensagemLegivel(corpo.message) || message;
  return Object.assign(new Error(texto || 'Erro ao salvar jornada do profissional.'), {
    response: http?.response && {
      status: http.response.status,
      data: typeof data === 'string' ? mensagemLegivel(data) : data,
    },
    config: { url, method: 'post' as const },
    originalError: { message, code: http?.code },
  });
}

export const listarBloqueiosProfissionaisAdminMobile = async (
  slug: string,
  token: string,
  profissionalId?: Numerico,
): Promise<BloqueioProfissional[]> =>
  comoRegistros(await chamar(slug, token, 'profissionais-bloqueios', doProfissional(profissionalId)));

/** Updates the block with that id; without one it creates a block. */
export const salvarBloqueioProfissionalAdminMobile = (
  slug: string,
  token: string,
  bloqueio: BloqueioProfissional,
  id?: number | null,
) =>
  chamar(slug, token, id ? `profissionais-bloqueios/${segmento(id)}` : 'profissionais-bloqueios', {
    metodo: id ? 'PUT' : 'POST',
    corpo: bloqueio,
  });

export const excluirBloqueioProfissionalAdminMobile = (slug: string, token: string, id: number) =>
  chamar(slug, token, `profissionais-bloqueios/${segmento(id)}`, { metodo: 'DELETE' });
