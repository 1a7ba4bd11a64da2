import type { Rota } from '../nucleo/rotas';
import { rotasAcesso } from './acesso';
import { rotasCadastro } from './cadastro';
import { rotasComunicacoes } from './comunicacoes';
import { rotasConta } from './conta';
import { rotasSegmentos } from './segmentos';

/** What everybody shares, whatever their company. */
export const rotasPlataforma: Rota[] = [
  ...rotasAcesso,
  ...rotasCadastro,
  ...rotasComunicacoes,
  ...rotasConta,
  ...rotasSegmentos,
];
