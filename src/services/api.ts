import axios, { isAxiosError } from 'axios';

import { URL_SERVICO } from '@/lib/configuracao';
import { enviarArquivo, type ArquivoParaEnviar } from '@/lib/device/envio';

const SEM_CONEXAO = 'Sem conexão com o servidor. Verifique sua internet e tente novamente.';

/** The one HTTP client. Each call adds its own bearer header. */
export const api = axios.create({ baseURL: URL_SERVICO, timeout: 60_000 });

// The transport's own words reach the user where the server gives none.
api.interceptors.response.use(undefined, (falha: unknown) => {
  if (isAxiosError(falha)) {
    const demorou = falha.code === 'ECONNABORTED' || falha.code === 'ETIMEDOUT';
    falha.message = falha.response
      ? 'O servidor não conseguiu atender ao pedido.'
      : demorou
        ? 'O servidor demorou a responder. Tente novamente.'
        : SEM_CONEXAO;
  }
  return Promise.reject(falha);
});

/** Uploads go around the client: a picture may take longer than its time-out. */
export const enviarAoServico = (envio: ArquivoParaEnviar) =>
  enviarArquivo(envio).catch(() => {
    throw new Error(SEM_CONEXAO);
  });

/** The service's base URL without trailing "/", for absolute addresses of pictures and uploads. */
export function baseUrlApi(): string {
  return String(api.defaults.baseURL ?? '').replace(/\/+$/, '');
}
