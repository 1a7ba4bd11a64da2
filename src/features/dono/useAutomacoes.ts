import { buscarAutomacoesDono, type AutomacoesDono } from '@/services/dono/conta';
import { ultimaEscrita } from '@/services/nucleo/escritas';

import { useCargaDono } from './useCargaDono';

/** The platform's automations for the sheet that is opened; each sheet reads them in a shape of its own. */
export function useAutomacoes<T>(folha: string, ler: (dados: AutomacoesDono) => T, falha: string) {
  return useCargaDono({
    chave: ['dono-automacoes', folha],
    carregar: async (token) => {
      // The save of an opening before this one may still be on its way.
      await ultimaEscrita();
      return ler(await buscarAutomacoesDono(token));
    },
    falha,
  });
}
