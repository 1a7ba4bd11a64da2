/*
 * Keeps the chosen tab and the search fields of the three tabs in one hook, above the tabs
 * themselves. It starts on the models with nothing filtered.
 */
import { useState } from 'react';

import { useAba } from '@/components/tela/useAba';

import type { FiltroServicos } from './listas';

export type AbaFichas = 'modelos' | 'servicos' | 'fichas';

/** The tab and what is searched in each; all of it outlives a change of tab. */
export function useFiltrosFichas() {
  const [aba, setAba] = useAba<AbaFichas>('modelos');
  const [buscaModelo, setBuscaModelo] = useState('');
  const [servicos, setServicos] = useState<FiltroServicos>({ busca: '', categoria: '', soComFicha: false });
  const [buscaFicha, setBuscaFicha] = useState('');
  const [statusFicha, setStatusFicha] = useState('');
  return {
    aba,
    setAba,
    buscaModelo,
    setBuscaModelo,
    servicos,
    // Takes just the fields that change and lays them over the latest state: `{ busca: 'corte' }`
    // leaves `categoria` and `soComFicha` as they were.
    filtrarServicos: (campos: Partial<FiltroServicos>) => setServicos((antes) => ({ ...antes, ...campos })),
    buscaFicha,
    setBuscaFicha,
    statusFicha,
    setStatusFicha,
  };
}

export type FiltrosFichas = ReturnType<typeof useFiltrosFichas>;
