import { useState } from 'react';

import { buscarAutomacoesDono, type AutomacoesDono } from '@/services/dono/conta';
import { ultimaEscrita } from '@/services/nucleo/escritas';

import { useCargaDono } from './useCargaDono';

let aberturas = 0;

/** The platform's automations for the sheet that is opened: never what an earlier opening has read. */
export function useAutomacoes<T>(ler: (dados: AutomacoesDono) => T, falha: string) {
  const [abertura] = useState(() => ++aberturas);
  return useCargaDono({
    chave: ['dono-automacoes', abertura],
    carregar: async (token) => {
      // The save of an opening before this one may still be on its way.
      await ultimaEscrita();
      return ler(await buscarAutomacoesDono(token));
    },
    falha,
  });
}
