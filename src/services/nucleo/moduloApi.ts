import { isAxiosError, type Method } from 'axios';

import { mensagemLegivel } from '@/lib/falhas';

import { api, ehEscrita } from '../api';
import { comEspecies, type Especies } from './especies';
import { dizQueNao, ehRegistro } from './respostas';

type CampoMensagem = 'error' | 'message' | 'mensagem';
type CampoErro = 'status' | 'code' | 'data' | 'isNetworkError';

/** What a failed service call throws. Which fields it carries is each module's own choice. */
export class ErroApi extends Error {
  name = 'ErroApi';
  status?: number;
  code?: string;
  data?: unknown;
  isNetworkError?: boolean;
}

/**
 * What became of a failed call: the server refused it, or its login had ended; or a write left and got no answer, as no
 * status came, or one with which whatever stands in front of the service, or the service itself, gave up. That one may
 * have been done: a second try would do it again ("incerta") or does no harm ("repetivel").
 */
type Desfecho = 'recusada' | 'semLogin' | 'incerta' | 'repetivel';
/** By the error: not every module's carries the status. */
const desfechos = new WeakMap<object, Desfecho>();
const desfechoDe = (falha: unknown) => desfechos.get(Object(falha));
const recusa = (status: number): Desfecho => (status === 401 ? 'semLogin' : 'recusada');

/** What was asked about isn't as the screen has it: gone, or no longer this user's. An ended login says nothing of it. */
export const foiRecusada = (falha: unknown): boolean => desfechoDe(falha) === 'recusada';
/** The login has ended. */
export const semLogin = (falha: unknown): boolean => desfechoDe(falha) === 'semLogin';

/** A part of the service that this company or user doesn't have: there is nothing of it to read. */
export const naoOferecida = (falha: unknown): boolean =>
  falha instanceof ErroApi && (falha.status === 403 || falha.status === 404);

/** The server may have done it all the same. */
export const semResposta = (falha: unknown): boolean =>
  desfechoDe(falha) === 'incerta' || desfechoDe(falha) === 'repetivel';
/** It may have been done, and a second try would do it again. */
export const fariaDeNovo = (falha: unknown): boolean => desfechoDe(falha) === 'incerta';

/** The record that the write was about shows by now that nothing was done: a second try does it once. */
export function naoFoiFeito(falha: unknown): void {
  if (semResposta(falha)) desfechos.set(Object(falha), 'repetivel');
}

/** For a write that makes its error itself, as after an upload: it had left. */
export function comoEnviado<E extends Error>(erro: E, status = 0, corpo?: unknown): E {
  const recusado = status < 500 && (status >= 400 || dizQueNao(corpo));
  desfechos.set(erro, recusado ? recusa(status) : 'incerta');
  return erro;
}

export interface OpcoesModulo {
  /** Whose slug is missing, as the module words it. */
  semSlug?: 'Slug do salão não informado.' | 'Slug da empresa não informado.';
  /** Fields of the reply body that may hold the message, in the order in which they are tried. */
  mensagens?: readonly CampoMensagem[];
  /** The text when neither the reply nor the failure has one. */
  reserva?: string;
  /** Appends " | HTTP <status>" to the message when a status came. */
  sufixoHttp?: boolean;
  /** What the error carries besides its message. */
  campos?: readonly CampoErro[];
  /** Sends the token without surrounding blanks. */
  aparaToken?: boolean;
  /** False for modules that send the header whatever the token holds. */
  exigeToken?: boolean;
  /** The error class to throw. */
  Erro?: new (mensagem: string) => ErroApi;
  /** What the module's own fields hold, where their names alone don't tell. */
  especies?: Especies;
}

export interface PedidoApi {
  metodo?: Method;
  /** Path below the base URL, beginning with "/". Ids go through `segmento`. */
  caminho: string;
  /** Absent and null values are left out of the query. */
  params?: Record<string, unknown>;
  corpo?: unknown;
  /** Further request headers. */
  cabecalhos?: Record<string, string>;
  /** It may come twice without harm. Left out, everything but a POST may; a POST that sets what it was told says so. */
  repetivel?: boolean;
  /**
   * It changes nothing, and an answer that holds nothing has failed. Left out, only a GET reads: a POST that checks or
   * previews says true. False for a GET whose empty answer means something.
   */
  le?: boolean;
  /**
   * The caller reads the reply's `success`; left out, false there is a refusal, whatever the status. With `comDados` it
   * still is one where the reply holds nothing but why.
   */
  leSucesso?: boolean | 'comDados';
  /** Absent for public calls. */
  token?: string | null;
}

/** An id as one path segment. */
export function segmento(id: string | number): string {
  return encodeURIComponent(String(id));
}

const texto = (valor: unknown): string => (typeof valor === 'string' ? valor : '');

/** Makes the small helpers that every service module has, with the module's own wording. */
export function criarModuloApi(opcoes: OpcoesModulo = {}) {
  const {
    semSlug = 'Slug do salão não informado.',
    mensagens = ['error', 'message', 'mensagem'],
    reserva = 'Erro inesperado ao comunicar com o servidor.',
    sufixoHttp = false,
    campos = ['status', 'code', 'data'],
    aparaToken = false,
    exigeToken = true,
    Erro = ErroApi,
    especies,
  } = opcoes;
  const especieDe = especies && comEspecies(especies);

  function normalizarSlug(slug: string | null | undefined): string {
    const limpo = String(slug ?? '')
      .trim()
      .replace(/^\/+|\/+$/g, '');
    if (!limpo) throw new Error(semSlug);
    return encodeURIComponent(limpo);
  }

  function criarAuthHeaders(token: string | null | undefined): { Authorization: string } {
    const valor = String(token ?? '');
    if (exigeToken && !valor.trim()) throw new Error('Token não informado.');
    return { Authorization: `Bearer ${aparaToken ? valor.trim() : valor}` };
  }

  /** Throws the module's error. The failure itself is dropped: its request holds the bearer token. */
  function tratarErroApi(falha: unknown): never {
    if (falha instanceof ErroApi) throw falha;
    const resposta = isAxiosError(falha) ? falha.response : undefined;
    const corpo = resposta?.data as Record<string, unknown> | string | undefined;
    const campo = (nome: string) => (corpo && typeof corpo === 'object' ? corpo[nome] : undefined);
    const status = resposta?.status || undefined;

    const mensagem =
      mensagens.map((nome) => mensagemLegivel(campo(nome))).find(Boolean) ||
      mensagemLegivel(falha instanceof Error && falha.message) ||
      reserva;
    // With a good status the body has refused.
    const comStatus = sufixoHttp && status && status >= 400;
    const erro = new Erro(comStatus ? `${mensagem} | HTTP ${status}` : mensagem);
    const pedido = isAxiosError(falha) ? falha.config : undefined;
    if (status && status < 500) desfechos.set(erro, recusa(status));
    else if (ehEscrita(pedido))
      desfechos.set(erro, desfechoDe(falha) ?? (pedido?.method === 'post' ? 'incerta' : 'repetivel'));
    if (campos.includes('status')) erro.status = status;
    if (campos.includes('code')) erro.code = texto(campo('code')) || undefined;
    if (campos.includes('data')) erro.data = resposta?.data;
    if (campos.includes('isNetworkError')) erro.isNetworkError = !status;
    throw erro;
  }

  /** Runs one call of the module; whatever fails in it becomes the module's error. */
  async function tentar<T>(chamada: () => Promise<T>): Promise<T> {
    try {
      return await chamada();
    } catch (falha) {
      return tratarErroApi(falha);
    }
  }

  /**
   * One request; gives the parsed body, its fields already sound (see `respostas`), and an empty record for an
   * empty one. To be called inside `tentar`.
   */
  async function pedir<T>({
    metodo = 'GET',
    caminho,
    params,
    corpo,
    cabecalhos,
    repetivel,
    le,
    leSucesso,
    token,
  }: PedidoApi): Promise<T> {
    const headers = { ...cabecalhos, ...(token === undefined ? {} : criarAuthHeaders(token)) };
    const resposta = await api
      .request<T>({ method: metodo, url: caminho, params, data: corpo, headers, especieDe, le, leSucesso })
      .catch((falha: object) => {
        // What the request itself says of its coming twice.
        if (repetivel !== undefined) desfechos.set(falha, repetivel ? 'repetivel' : 'incerta');
        throw falha;
      });
    return (ehRegistro(resposta.data) || Array.isArray(resposta.data) ? resposta.data : {}) as T;
  }

  /** One call of a company's user; `recurso` is the path below the slug. The slug is checked before the token. */
  const chamar = <T = unknown>(
    slug: string,
    token: string,
    recurso: string,
    pedido: Omit<PedidoApi, 'caminho' | 'token'> = {},
  ): Promise<T> =>
    tentar(() =>
      pedir<T>({ ...pedido, caminho: `/${normalizarSlug(slug)}/${recurso}`, token: token ?? null }),
    );

  return { normalizarSlug, criarAuthHeaders, tratarErroApi, tentar, pedir, chamar };
}
