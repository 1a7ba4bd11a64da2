/*
 * Builds a fixed list once, at load, and hands the same array, wrapped as { segmentos }, to one
 * path under ADMIN and two under /api/publico. An id is the row's position plus one, so inserting
 * a row before 'Outro' would turn its 10 into 11.
 */
import { ADMIN, rotas, type Rota } from '../nucleo/rotas';

/** The lines of business that a company can choose. */
export const SEGMENTOS = [
  ['Salão de beleza', 'salao', 'sparkles-outline'],
  ['Barbearia', 'barbearia', 'cut-outline'],
  ['Clínica de estética', 'estetica', 'rose-outline'],
  ['Esmalteria', 'esmalteria', 'color-palette-outline'],
  ['Estúdio de sobrancelhas e cílios', 'sobrancelhas', 'eye-outline'],
  ['Spa e massagem', 'spa', 'leaf-outline'],
  ['Estúdio de tatuagem', 'tatuagem', 'brush-outline'],
  ['Clínica de saúde', 'saude', 'medical-outline'],
  ['Pet shop', 'pet', 'paw-outline'],
  ['Outro', 'outro'],
].map(([nome = '', slug = '', icone], i) => ({ id: i + 1, nome, slug, icone }));

const listar = () => ({ segmentos: SEGMENTOS });

export const rotasSegmentos: Rota[] = [
  ...rotas(ADMIN, '/:slug/mobile-admin', { 'GET /segmentos-empresas': listar }),
  ...rotas(null, '/api/publico', { 'GET /segmentos': listar, 'GET /empresas/segmentos': listar }),
];
