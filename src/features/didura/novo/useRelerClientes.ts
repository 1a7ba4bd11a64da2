import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';

import type { ContextoDidura } from '../contexto';

/** Reads the agenda's clients again, for the search and for whoever tries again. */
export function useRelerClientes({ relerClientes }: ContextoDidura) {
  const consultas = useQueryClient();
  const tentarDeNovo = useTentarDeNovo();
  const buscada = useRef('');

  function tentar() {
    const clientes = { queryKey: ['didura', 'clientes'], type: 'active' } as const;
    const falha = () => ({ error: consultas.getQueryCache().findAll(clientes)[0]?.state.error });
    const refetch = () => consultas.refetchQueries(clientes, { cancelRefetch: false }).then(falha);
    void tentarDeNovo({ ...falha(), refetch });
  }
  return {
    tentar,
    /** The search asks by itself for each text that is typed: asked again for the same one, it is its user who tries. */
    buscar(texto: string) {
      if (texto === buscada.current) return tentar();
      buscada.current = texto;
      relerClientes();
    },
  };
}
