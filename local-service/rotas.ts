import { rotasAgenda } from './agenda/rotas';
import { rotasCampanhas } from './campanhas/rotas';
import { rotasCatalogo } from './catalogo/rotas';
import { rotasClientes } from './clientes/rotas';
import { rotasConfiguracoes } from './configuracoes/rotas';
import { rotasCupons } from './cupons/rotas';
import { rotasDono } from './dono/rotas';
import { rotasEquipe } from './equipe/rotas';
import { rotasFichas } from './fichas/rotas';
import { rotasFidelidade } from './fidelidade/rotas';
import { rotasFinanceiro } from './financeiro/rotas';
import { rotasImagens } from './imagens/rotas';
import { rotasListaEspera } from './listaEspera/rotas';
import type { Rota } from './nucleo/rotas';
import { rotasPacotes } from './pacotes/rotas';
import { rotasPainel } from './painel/rotas';
import { rotasParceiro } from './parceiro/rotas';
import { rotasPlataforma } from './plataforma/rotas';
import { rotasPrimeirosPassos } from './primeirosPassos/rotas';
import { rotasProdutos } from './produtos/rotas';
import { rotasRelacionamento } from './relacionamento/rotas';
import { rotasSuporte } from './suporte/rotas';
import { rotasVales } from './vales/rotas';

/**
 * The routes of every concern. Each has a folder: `rotas` answers, `amostra` holds its records and what the sample
 * company begins with, and the other files are its rules.
 */
export const todasAsRotas: Rota[] = [
  ...rotasAgenda,
  ...rotasCampanhas,
  ...rotasCatalogo,
  ...rotasClientes,
  ...rotasConfiguracoes,
  ...rotasCupons,
  ...rotasDono,
  ...rotasEquipe,
  ...rotasFichas,
  ...rotasFidelidade,
  ...rotasFinanceiro,
  ...rotasImagens,
  ...rotasListaEspera,
  ...rotasPacotes,
  ...rotasPainel,
  ...rotasParceiro,
  ...rotasPlataforma,
  ...rotasPrimeirosPassos,
  ...rotasProdutos,
  ...rotasRelacionamento,
  ...rotasSuporte,
  ...rotasVales,
];
