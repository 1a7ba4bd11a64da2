import { useEffect, useRef } from 'react';

import { listarEmpresasDono } from '@/services/dono/empresas';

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
