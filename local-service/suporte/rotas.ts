/*
 * Answers a company's admin with the same fixed support texts for every slug.
 */
import { ADMIN, rotas, type Rota } from '../nucleo/rotas';
import { SUPORTE_EMPRESAS } from './amostra';

export const rotasSuporte: Rota[] = rotas(ADMIN, '/:slug/mobile-admin', {
  'GET /suporte': () => ({ success: true, suporte: SUPORTE_EMPRESAS }),
});
