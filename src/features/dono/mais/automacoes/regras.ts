/*
 * Fills the gaps in a reply about automations so that a screen gets complete settings, words the
 * delays, and checks the welcome text before a save.
 */
import { acharFalta } from '@/lib/falta';
import { comoLista, numeroSeguro, paraBoolean } from '@/lib/valores';
import type { AutomacoesDono, ConfigAutomacoes } from '@/services/dono/conta';

/**
 * In minutes. Used when the reply's `atrasos` is not an array, so an empty array stays empty.
 */
const ATRASOS = [0, 2, 10, 30, 60];
const ROTULOS: Record<number, string> = { 0: 'Na hora', 60: '1 hora' };

/**
 * 60 gives "1 hora", while 10 has no words of its own and gives "10 min".
 */
export const rotuloAtraso = (minutos: number): string => ROTULOS[minutos] ?? `${minutos} min`;

/** Fails for a reply without the settings: what isn't known can't be saved over. */
export function lerAutomacoes(dados: AutomacoesDono) {
  const { config, padrao_boas_vindas, atrasos, variaveis, whatsapp_conectado } = dados;
  if (!config) throw new Error();
  // An empty template falls back to this too, because of the `||` below; a delay of 0 is kept, as
  // `??` replaces just null and undefined.
  const padrao = padrao_boas_vindas ?? '';
  return {
    config: {
      notificar_cadastro: paraBoolean(config.notificar_cadastro, true),
      boas_vindas_auto: paraBoolean(config.boas_vindas_auto, false),
      boas_vindas_atraso_min: numeroSeguro(config.boas_vindas_atraso_min ?? 2),
      boas_vindas_modelo: config.boas_vindas_modelo || padrao,
    } satisfies ConfigAutomacoes,
    padrao,
    atrasos: Array.isArray(atrasos) ? atrasos.map(numeroSeguro) : ATRASOS,
    variaveis: comoLista(variaveis),
    conectado: paraBoolean(whatsapp_conectado, true),
  };
}

/** Why they can't be saved yet. */
export const conferirAutomacoes = ({ boas_vindas_modelo }: ConfigAutomacoes) =>
  acharFalta([[!boas_vindas_modelo.trim(), 'boas_vindas_modelo', 'Escreva a mensagem de boas-vindas.']]);
