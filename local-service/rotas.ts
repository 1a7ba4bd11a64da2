import { rotasAcesso } from './acesso';
import { rotasConta } from './conta';
import { rotasFichas } from './fichasRotas';
import { rotasCupons } from './cupons';
import { rotasFidelidade } from './fidelidadeRotas';
import { rotasFinanceiro } from './financeiro';
import { rotasPacotes } from './pacotesRotas';
import { rotasPendencias } from './pendencias';
import { rotasProdutos } from './produtosRotas';
import { rotasSegmentos } from './segmentos';
import { rotasVales } from './valesPresente';
import { rotasWhatsapp } from './whatsapp';
import { rotasAgenda } from './agenda';
import { rotasCatalogo } from './catalogo';
import { rotasClientes } from './clientes';
import { rotasConfiguracoes } from './configuracoes';
import { rotasEquipe } from './equipe';
import { rotasImagens } from './imagens';
import { rotasComunicacoes } from './comunicacoes';
import { rotasPainel } from './painel';
import { rotasCampanhas } from './campanhas';
import type { Rota } from './nucleo';

/** Every concern adds its routes here. */
export const todasAsRotas: Rota[] = [
  ...rotasAcesso,
  ...rotasConta,
  ...rotasFichas,
  ...rotasCupons,
  ...rotasFidelidade,
  ...rotasFinanceiro,
  ...rotasPacotes,
  ...rotasPendencias,
  ...rotasProdutos,
  ...rotasSegmentos,
  ...rotasVales,
  ...rotasWhatsapp,
  ...rotasAgenda,
  ...rotasCatalogo,
  ...rotasClientes,
  ...rotasConfiguracoes,
  ...rotasEquipe,
  ...rotasImagens,
  ...rotasComunicacoes,
  ...rotasPainel,
  ...rotasCampanhas,
];
