import { ADMIN, rotas, type Rota } from '../nucleo/rotas';

/** The lines of business that a company can choose. */
export const SEGMENTOS = [
  ['Salão de beleza', 'salao'],
  ['Barbearia', 'barbearia'],
  ['Clínica de estética', 'estetica'],
  ['Esmalteria', 'esmalteria'],
  ['Estúdio de sobrancelhas e cílios', 'sobrancelhas'],
  ['Spa e massagem', 'spa'],
  ['Estúdio de tatuagem', 'tatuagem'],
  ['Clínica de saúde', 'saude'],
  ['Pet shop', 'pet'],
  ['Outro', 'outro'],
].map(([nome = '', slug = ''], i) => ({ id: i + 1, nome, slug }));

const listar = () => ({ segmentos: SEGMENTOS });

export const rotasSegmentos: Rota[] = [
  ...rotas(ADMIN, '/:slug/mobile-admin', { 'GET /segmentos-empresas': listar }),
  ...rotas(null, '/api/publico', { 'GET /segmentos': listar, 'GET /empresas/segmentos': listar }),
];
