import axios, { AxiosError, isAxiosError, type AxiosResponse } from 'axios';

import { URL_SERVICO } from '@/lib/configuracao';
import { enviarArquivo, type ArquivoParaEnviar } from '@/lib/device/envio';
import { ehPagina } from '@/lib/falhas';

import { comecarEscrita, terminarEscrita } from './nucleo/escritas';
import type { especieDe } from './nucleo/especies';
import { comoRegistro, dizQueNao, lerResposta, lerRespostaLonga } from './nucleo/respostas';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** Tells the kinds of the reply's fields where the names alone don't. */
    especieDe?: typeof especieDe;
    /** Its caller reads `success` itself: false is an answer like any other. */
    leSucesso?: boolean;
  }
}

const SEM_CONEXAO = 'Sem conexão com o servidor. Verifique sua internet e tente novamente.';

/** The one HTTP client. Each call adds its own bearer header. */
export const api = axios.create({ baseURL: URL_SERVICO, timeout: 60_000 });

/**
 * A page in place of data, as a Wi-Fi's sign-in page is, means that the service never saw the request. A reply
 * cut short says as little, but only a reading has failed by it: a change was made.
 */
function ehIlegivel({ data, config, headers }: AxiosResponse<unknown>): boolean {
  if (data === '' || data === null || data === undefined || typeof data === 'object') return false;
  const tipo = String(headers['content-type'] ?? '');
  if (tipo && !/json|html/.test(tipo)) return false;
  return ehPagina(data) || config.method === 'get';
}

const ehEscrita = (pedido?: { method?: string }) => pedido !== undefined && pedido.method !== 'get';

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
    if (dizQueNao(resposta.data) && !resposta.config.leSucesso) {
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
        ? `O servidor não ${semSaber ? 'confirmou o pedido' : 'conseguiu atender ao pedido'}.`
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

/** Sends a file. It goes around the client: a picture may take longer than its time-out. */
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
