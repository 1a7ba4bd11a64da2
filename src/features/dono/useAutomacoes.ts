import { buscarAutomacoesDono, type AutomacoesDono } from '@/services/dono/conta';
import { ultimaEscrita } from '@/services/nucleo/escritas';

import { useCargaDono } from './useCargaDono';

/** The platform's automations for the sheet that is opened. */
export function useAutomacoes<T>(ler: (dados: AutomacoesDono) => T, falha: string) {
  return useCargaDono({
    chave: ['dono-automacoes'],
    carregar: async (token) => {
      // The save of an opening before this one may still be on its way.
      await ultimaEscrita();
      return ler(await buscarAutomacoesDono(token));
    },
    falha,
  });
}
