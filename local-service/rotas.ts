import { rotasAgenda } from './agenda/rotas';
import { rotasCatalogo } from './catalogo/rotas';
import { rotasCampanhas } from './clientes/campanhas';
import { rotasClientes } from './clientes/rotas';
import { rotasPagina } from './configuracoes/pagina';
import { rotasConfiguracoes } from './configuracoes/rotas';
import { rotasWhatsapp } from './configuracoes/whatsapp';
import { rotasCupons } from './cupons/rotas';
import { rotasDono } from './dono/rotas';
import { rotasEquipe } from './equipe/rotas';
import { rotasFichas } from './fichas/rotas';
import { rotasFidelidade } from './fidelidade/rotas';
import { rotasFinanceiro } from './financeiro/rotas';
import { rotasImagens } from './imagens/imagens';
import { rotasListaEspera } from './listaEspera/rotas';
import type { Rota } from './nucleo/rotas';
import { rotasPacotes } from './pacotes/rotas';
import { rotasParceiro } from './parceiro/rotas';
import { rotasPendencias } from './painel/pendencias';
import { rotasPainel } from './painel/rotas';
import { rotasAcesso } from './plataforma/acesso';
import { rotasCadastro } from './plataforma/cadastro';
import { rotasComunicacoes } from './plataforma/comunicacoes';
import { rotasConta } from './plataforma/conta';
import { rotasSegmentos } from './plataforma/segmentos';
import { rotasPrimeirosPassos } from './primeirosPassos/rotas';
import { rotasProdutos } from './produtos/rotas';
import { rotasRelacionamento } from './relacionamento/rotas';
import { rotasSuporte } from './suporte/rotas';
import { rotasVales } from './vales/rotas';

/** Every concern adds its routes here. */
export const todasAsRotas: Rota[] = [
  ...rotasAcesso,
  ...rotasCadastro,
  ...rotasConta,
  ...rotasDono,
  ...rotasFichas,
  ...rotasCupons,
  ...rotasFidelidade,
  ...rotasFinanceiro,
  ...rotasPacotes,
  ...rotasParceiro,
  ...rotasPendencias,
  ...rotasPrimeirosPassos,
  ...rotasProdutos,
  ...rotasRelacionamento,
  ...rotasSegmentos,
  ...rotasSuporte,
  ...rotasVales,
  ...rotasWhatsapp,
  ...rotasAgenda,
  ...rotasCatalogo,
  ...rotasClientes,
  ...rotasConfiguracoes,
  ...rotasPagina,
  ...rotasEquipe,
  ...rotasImagens,
  ...rotasComunicacoes,
  ...rotasPainel,
  ...rotasCampanhas,
  ...rotasListaEspera,
];
