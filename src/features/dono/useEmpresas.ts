import { useEffect, useRef } from 'react';

import { listarEmpresasDono } from '@/services/dono/empresas';
import { ultimaEscrita } from '@/services/nucleo/escritas';

import { useCargaDono } from './useCargaDono';

/** The companies of the platform: one list, whichever tab shows it. */
export const useEmpresas = () =>
  useCargaDono({
    chave: ['dono-empresas'],
    carregar: (token) => listarEmpresasDono(token),
    falha: 'Erro ao carregar as empresas.',
  });

/** Reads again whenever the tab comes back; its first load is its own. */
export function useAoVoltar(ativa: boolean, recarregar: () => unknown) {
  const antes = useRef(ativa);
  useEffect(() => {
    if (ativa && !antes.current) void recarregar();
    antes.current = ativa;
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [ativa]);
}

/** The same for what other tabs change by the way, as a partner's name: only where something was written since. */
export const useNovidades = (ativa: boolean, lidoEm: number, recarregar: () => unknown) =>
  useAoVoltar(ativa, async () => {
    // What was begun there may still be under way.
    if ((await ultimaEscrita()) > lidoEm) await recarregar();
  });
