import axios from 'axios';

import { URL_SERVICO } from '@/lib/configuracao';

/** The one HTTP client. Each call adds its own bearer header. */
export const api = axios.create({ baseURL: URL_SERVICO, timeout: 60_000 });

/** The service's base URL without trailing "/", for absolute addresses of pictures and uploads. */
export function baseUrlApi(): string {
  return String(api.defaults.baseURL ?? '').replace(/\/+$/, '');
}
