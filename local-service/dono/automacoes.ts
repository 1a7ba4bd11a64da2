/*
 * Keeps the owner's settings for the notice of a new registration and the welcome message. They
 * live in one slice of the platform; reading adds the choices and placeholders that a form needs,
 * and saving overwrites all four settings.
 */
import type { AutomacoesDono } from '@/services/dono/conta';

import { fatiaDaPlataforma } from '../nucleo/estado';
import { ligado, numero } from '../nucleo/registros';
import { exigirTexto, rotas, type Rota } from '../nucleo/rotas';
import { conectado } from './whatsapp';

/** What the platform does by itself when a company registers. */

const BOAS_VINDAS =
  'Olá, {responsavel}! Boas-vindas à QAV Duzava.\n\nA agenda de {empresa} já está no ar. Entre no seu painel: {link}\n\nPrecisa de ajuda para começar? É só responder aqui.';

/**
 * The starting delay of 10 is one of the atrasos offered by the GET below.
 */
const automacoes = fatiaDaPlataforma(() => ({
  notificar_cadastro: true,
  boas_vindas_auto: false,
  boas_vindas_atraso_min: 10,
  boas_vindas_modelo: BOAS_VINDAS,
}));

export const rotasAutomacoesDono: Rota[] = rotas(['dono'], '/api/mobile-dono/automacoes', {
  'GET ': ({ plataforma }): AutomacoesDono => ({
    config: automacoes(plataforma),
    padrao_boas_vindas: BOAS_VINDAS,
    atrasos: [0, 2, 10, 30, 60],
    variaveis: [
      { chave: '{responsavel}', descricao: 'Primeiro nome' },
      { chave: '{empresa}', descricao: 'Nome da empresa' },
      { chave: '{link}', descricao: 'Painel da empresa' },
    ],
    whatsapp_conectado: conectado(plataforma),
  }),
  'PUT ': ({ plataforma, corpo }) => {
    // The new values are worked out before Object.assign runs, so a message that exigirTexto
    // refuses leaves the old settings whole.
    Object.assign(automacoes(plataforma), {
      notificar_cadastro: ligado(corpo.notificar_cadastro),
      boas_vindas_auto: ligado(corpo.boas_vindas_auto),
      boas_vindas_atraso_min: numero(corpo.boas_vindas_atraso_min),
      boas_vindas_modelo: exigirTexto(corpo.boas_vindas_modelo, 'Escreva a mensagem de boas-vindas.'),
    });
    return { success: true };
  },
});
