import type { Rota } from '../nucleo/rotas';
import { rotasAutomacoesDono } from './automacoes';
import { rotasContaDono } from './conta';
import { rotasConteudo } from './conteudo';
import { rotasDestaques } from './destaques';
import { rotasEmpresasDono } from './empresas';
import { rotasInadimplentes } from './inadimplentes';
import { rotasMensagens } from './mensagens';
import { rotasPainelDono } from './painel';
import { rotasParceirosDono } from './parceiros';
import { rotasRepasses } from './repasses';
import { rotasWhatsappDono } from './whatsapp';

/** What the platform's owner looks after: collections, partners, messages, the platform's own settings. */
export const rotasDono: Rota[] = [
  ...rotasPainelDono,
  ...rotasEmpresasDono,
  ...rotasContaDono,
  ...rotasConteudo,
  ...rotasDestaques,
  ...rotasAutomacoesDono,
  ...rotasInadimplentes,
  ...rotasMensagens,
  ...rotasParceirosDono,
  ...rotasRepasses,
  ...rotasWhatsappDono,
];
