/*
 * Makes the calls around a signed-in user: login, who the user is, push registration, log-out,
 * appointments, commissions and the partner dashboard. They share one set of helpers from
 * `criarModuloApi`: `pedir` sends the request and `tentar` wraps the whole attempt, slug check
 * included. Paths begin with the company's normalized slug, except at login and on the partner
 * dashboard. Push registration and log-out may fall back to a path without a company. No state is
 * kept here, so callers pass slug and token each time.
 */
import { criarModuloApi, ErroApi, segmento } from './nucleo/moduloApi';
import { comoRegistros } from './nucleo/respostas';
import type { Sessao, Usuario } from './session';

/**
 * With `sufixoHttp` a message ends in its status, as in "| HTTP 401". `campos` names what an error
 * carries besides its message; `enviarAoDispositivo` needs `status` among them to choose its
 * fallback.
 */
export const { normalizarSlug, criarAuthHeaders, tratarErroApi, tentar, pedir } = criarModuloApi({
  mensagens: ['error', 'message'],
  sufixoHttp: true,
  campos: ['status', 'data', 'isNetworkError'],
  // A professional's commission summary has an amount of this name, the finances a list.
  especies: { a_receber: 'valor' },
});

/**
 * Every field may be missing. The company's slug has three possible places, `empresa.slug`,
 * `empresa_slug` and `slug`, and nothing here picks one.
 */
export interface RespostaLogin {
  token?: string;
  usuario?: Usuario;
  perfil?: string;
  parceiro?: Sessao['parceiro'];
  success?: boolean;
  autenticado?: boolean;
  empresa?: { slug?: string; nome?: string } | null;
  empresa_slug?: string | null;
  slug?: string | null;
}

export interface RespostaUsuario {
  autenticado?: boolean;
  usuario?: Usuario;
}

/**
 * A reply with `success: false` comes back as an answer, so the caller must look at it before
 * using the token. The login is trimmed, while the password goes out exactly as typed.
 */
export const loginMobile = (login: string, senha: string) =>
  tentar(() =>
    pedir<RespostaLogin>({
      metodo: 'POST',
      caminho: '/mobile-auth/login',
      corpo: { login: login.trim(), senha },
      leSucesso: true,
    }),
  );

/**
 * A missing token is handed on as null, not left out as at login. The slug is normalized inside
 * the async callback, so a missing one rejects the promise instead of throwing at the caller.
 */
export const buscarUsuarioMobile = (slug: string | null | undefined, token: string | null | undefined) =>
  tentar(async () =>
    pedir<RespostaUsuario>({
      caminho: `/${normalizarSlug(slug)}/mobile-auth/me`,
      token: token ?? null,
      // Whoever isn't known any more may get nothing.
      le: false,
      leSucesso: true,
    }),
  );

/** The company's path; the global one without a company, or when the company's refuses. */
async function enviarAoDispositivo<T>(
  final: 'push-token' | 'logout',
  slug: string | null | undefined,
  token: string,
  corpo: object,
): Promise<T> {
  // `tentar` wraps each attempt by itself, so that the `catch` below meets an `ErroApi` with its
  // status and can still decide on a second one.
  const enviar = (prefixo: string) =>
    tentar(() =>
      pedir<T>({
        metodo: 'POST',
        caminho: `${prefixo}/mobile-auth/${final}`,
        token,
        corpo,
        leSucesso: true,
      }),
    );

  // Takes blanks and slashes off both ends: " / " leaves nothing and goes straight to the global
  // path, where `normalizarSlug` would have thrown.
  if (!String(slug ?? '').replace(/^[\s/]+|[\s/]+$/g, '')) return enviar('');
  try {
    // Without this `await` a rejection would leave the function past the `catch`, and the global
    // path would never be tried.
    return await enviar(`/${normalizarSlug(slug)}`);
  } catch (falha) {
    const status = falha instanceof ErroApi ? falha.status : undefined;
    // A 404 for the company's path leads to one more request without the prefix. After a 500 or no
    // reply the first request may have been carried out all the same, so it isn't repeated.
    if (status && [400, 401, 403, 404].includes(status)) return enviar('');
    throw falha;
  }
}

export const salvarPushTokenMobile = (
  slug: string | null | undefined,
  token: string,
  pushToken: string,
  plataforma: string,
) =>
  enviarAoDispositivo<Record<string, unknown>>('push-token', slug, token, {
    expo_push_token: pushToken,
    token: pushToken,
    platform: plataforma,
    plataforma,
  });

export const logoutMobile = (slug: string | null | undefined, token: string, pushToken: string) =>
  enviarAoDispositivo<Record<string, unknown>>('logout', slug, token, {
    expo_push_token: pushToken,
    token: pushToken,
  });

/** The day's appointments for a user who is neither an administrator nor a professional. */
export const buscarDiduraMobile = <T extends object = Record<string, unknown>>(
  slug: string,
  token: string,
  data: string,
) =>
  tentar(async (): Promise<T[]> => {
    const corpo = await pedir<{ agendamentos?: unknown; data?: unknown }>({
      caminho: `/${normalizarSlug(slug)}/mobile-didura`,
      params: { data },
      token,
    });
    // Takes the first list among the reply itself, `agendamentos` and `data`. Where none is a
    // list, the result is an empty one.
    return comoRegistros([corpo, corpo.agendamentos, corpo.data].find(Array.isArray));
  });

export const buscarResumoComissaoProfissionalMobile = <T = Record<string, unknown>>(
  slug: string,
  token: string,
) =>
  tentar(async () =>
    pedir<T>({ caminho: `/${normalizarSlug(slug)}/mobile-admin/minhas-comissoes/resumo`, token }),
  );

/**
 * Builds the body from the status and those extras that belong to it. Fields of another status,
 * unknown names and values of the wrong type are dropped silently, so a caller learns nothing of
 * them.
 */
function montarCorpoStatus(status: string, extras: Record<string, unknown>): Record<string, unknown> {
  const corpo: Record<string, unknown> = { status };
  const levar = (campo: string, serve: (valor: unknown) => boolean) => {
    if (serve(extras[campo])) corpo[campo] = extras[campo];
  };
  if (status === 'cancelado') levar('bloqueia_horario', (v) => typeof v === 'boolean');
  if (status === 'concluido') {
    // Any truthy value passes here, while null and an empty text stay out.
    levar('forma_pagamento', Boolean);
    levar('valor_pago', (v) => typeof v === 'number');
    levar('observacao_pagamento', (v) => typeof v === 'string');
    levar('servicos_realizados_ids', Array.isArray);
    levar('valor_servicos_realizados', (v) => typeof v === 'number');
  }
  return corpo;
}

export const atualizarStatusDiduramentoMobile = (
  slug: string,
  token: string,
  id: number | string,
  status: string,
  extras: object = {},
) =>
  tentar(async () =>
    pedir<Record<string, unknown>>({
      metodo: 'PATCH',
      caminho: `/${normalizarSlug(slug)}/mobile-didura/${segmento(id)}/status`,
      corpo: montarCorpoStatus(status, { ...extras }),
      token,
    }),
  );

export const buscarDashboardParceiroMobile = (token: string) =>
  tentar(() =>
    pedir<Record<string, unknown>>({
      caminho: '/api/mobile-parceiro/dashboard',
      token,
      // It only tells that the login still holds.
      le: false,
      leSucesso: true,
    }),
  );
