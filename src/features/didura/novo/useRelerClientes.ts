import { useQueryClient } from '@tanstack/react-query';

import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';

/** Reads the agenda's clients again where the wizard's user tries again. */
export function useRelerClientes() {
  const consultas = useQueryClient();
  const tentarDeNovo = useTentarDeNovo();
  return () => {
    const clientes = { queryKey: ['didura', 'clientes'], type: 'active' } as const;
    const falha = () => ({ error: consultas.getQueryCache().findAll(clientes)[0]?.state.error });
    const refetch = () => consultas.refetchQueries(clientes, { cancelRefetch: false }).then(falha);
    void tentarDeNovo({ ...falha(), refetch });
  };
}
