import axios, { AxiosError, isAxiosError, type AxiosRequestConfig, type AxiosResponse } from 'axios';

import { URL_SERVICO } from '@/lib/configuracao';
import { enviarArquivo, type ArquivoParaEnviar } from '@/lib/device/envio';
import { ehPagina } from '@/lib/falhas';

import { comecarEscrita, terminarEscrita } from './nucleo/escritas';
import type { especieDe } from './nucleo/especies';
import {
  comoRegistro,
  dizQueNao,
  ehRegistro,
  lerResposta,
  lerRespostaLonga,
  soRecusa,
} from './nucleo/respostas';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Tells the kinds of the reply's fields where the names alone don't. */
    especieDe?: typeof especieDe;
    /**
     * Its caller reads `success` itself: false is an answer like any other, `comDados` only where the reply holds more
     * than why it was refused.
     */
    leSucesso?: boolean | 'comDados';
    /**
     * It reads: an answer that holds nothing has failed. Left out, a GET does; a POST that only reads says true, and a
     * GET whose empty answer means something says false.
     */
    le?: boolean;
  }
}

const SEM_CONEXAO = 'Sem conexão com o servidor. Verifique sua internet e tente novamente.';

/**
 * The one HTTP client. Each call adds its own bearer header. Unless told so, the phone keeps the answers in plain files,
 * also after a log-out, and may give them to whoever signs in next.
 */
export const api = axios.create({
  baseURL: URL_SERVICO,
  timeout: 60_000,
  headers: { 'Cache-Control': 'no-store' },
  // Nor are cookies kept, which the phone would send for whoever signs in next.
  withCredentials: false,
});

const ehLeitura = ({ method, le = method === 'get' }: AxiosRequestConfig) => le;

/**
 * A page in place of data, as a Wi-Fi's sign-in page is, means that the service never saw the request. A reply that was
 * cut short, or holds neither a list nor a field, says as little, but only a reading has failed by it: a change was made.
 */
function ehIlegivel({ data, config, headers }: AxiosResponse<unknown>): boolean {
  if (ehRegistro(data) ? !Object.keys(data).length : (data ?? '') === '') return ehLeitura(config);
  if (typeof data === 'object') return false;
  const tipo = String(headers['content-type'] ?? '');
  if (tipo && !/json|html/.test(tipo)) return false;
  return ehPagina(data) || !ehEscrita(config);
}

/** What may change something on the service. */
export const ehEscrita = (pedido?: AxiosRequestConfig): boolean =>
  pedido !== undefined && pedido.method !== 'get' && !pedido.le;

api.interceptors.request.use((pedido) => {
  if (ehEscrita(pedido)) comecarEscrita();
  return pedido;
});

// The transport's own words reach the user where the server gives none.
api.interceptors.response.use(
  async (resposta) => {
    if (ehEscrita(resposta.config)) terminarEscrita();
    // Without a text of its own, so that each module says what failed.
    if (ehIlegivel(resposta)) throw new AxiosError('', AxiosError.ERR_BAD_RESPONSE, resposta.config);
    await lerRespostaLonga(resposta.data, resposta.config.especieDe);
    // A refusal, whatever its status. Its own text is what is shown.
    const { leSucesso } = resposta.config;
    if (leSucesso === 'comDados' ? soRecusa(resposta.data) : dizQueNao(resposta.data) && !leSucesso) {
      const { config, request } = resposta;
      throw new AxiosError('', AxiosError.ERR_BAD_REQUEST, config, request, resposta);
    }
    return resposta;
  },
  (falha: unknown) => {
    if (isAxiosError(falha)) {
      if (ehEscrita(falha.config)) terminarEscrita();
      lerResposta(falha.response?.data, falha.config?.especieDe);
      const demorou = falha.code === 'ECONNABORTED' || falha.code === 'ETIMEDOUT';
      // With 5xx a write may have been done all the same.
      const semSaber = ehEscrita(falha.config) && (falha.response?.status ?? 0) >= 500;
      falha.message = falha.response
        ? `O servidor não ${semSaber ? 'confirmou a operação' : 'conseguiu concluir a operação'}.`
        : demorou
          ? 'O servidor demorou a responder. Tente novamente.'
          : SEM_CONEXAO;
    }
    return Promise.reject(falha);
  },
);

/** The service's base URL without trailing "/", for absolute addresses of pictures and uploads. */
export function baseUrlApi(): string {
  return String(api.defaults.baseURL ?? '').replace(/\/+$/, '');
}

export interface EnvioAoServico extends Omit<ArquivoParaEnviar, 'url'> {
  /** Below the base URL, beginning with "/". */
  caminho: string;
}

/** Sends a file. It goes around `api`: a picture may take longer than its time-out. */
export async function enviarAoServico({ caminho, cabecalhos, ...arquivo }: EnvioAoServico) {
  const { status, corpo: texto } = await enviarArquivo({
    ...arquivo,
    url: baseUrlApi() + caminho,
    cabecalhos: { ...cabecalhos, Accept: 'application/json' },
  }).catch(() => {
    throw new Error(SEM_CONEXAO);
  });
  const corpo = lerTextoJson(texto);
  return { status, aceito: status >= 200 && status <= 299 && !dizQueNao(corpo), texto, corpo };
}

/** The record that a reply's text holds, an empty one for an empty text; null when it is no JSON. */
function lerTextoJson(texto: string): Record<string, unknown> | null {
  try {
    return comoRegistro(lerResposta(JSON.parse(texto || 'null')));
  } catch {
    return null;
  }
}
