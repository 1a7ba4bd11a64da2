import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { useTentarDeNovo } from '@/components/tela/useTentarDeNovo';
import { listarClientesAdminMobile, type Cliente } from '@/services/admin/clientes';
import { adiantarBusca, filtrarClientesBusca } from '@/services/buscaClientes';

/** Where a client search finds people. */
export interface FonteClientes<C> {
  /** How many are shown. */
  limite: number;
  /** One more than these, where there are more. */
  procurar: (texto: string) => readonly C[];
  /** While there is no list to search: how to get it, by itself and where its user tries again, and whether that has failed. */
  pendente?: { carregar: () => void; tentar: () => void; falhou: boolean };
}

/**
 * The company's clients, for a sale, a form or a sheet: called where that is opened, so that its steps share one
 * list and its next opening finds who was registered meanwhile. Nothing is loaded before the first search.
 */
export function useClientesBusca(
  { slug, token }: { slug: string; token: string },
  limite: number,
  opcoes?: Parameters<typeof filtrarClientesBusca>[3],
): FonteClientes<Cliente> {
  const [abertura] = useState(() => Date.now());
  const tentarDeNovo = useTentarDeNovo();
  const { data, error, isFetching, isError, refetch } = useQuery({
    queryKey: ['clientes', 'busca', { slug, token, abertura }],
    queryFn: async () => {
      const clientes = await listarClientesAdminMobile(slug, token);
      await adiantarBusca(clientes);
      return clientes;
    },
    enabled: false,
    gcTime: 0,
  });
  return {
    limite,
    procurar: (texto) => filtrarClientesBusca(data, texto, limite + 1, opcoes),
    pendente: data
      ? undefined
      : {
          carregar: () => void refetch({ cancelRefetch: false }),
          tentar: () => void tentarDeNovo({ error, refetch }),
          falhou: isError && !isFetching,
        },
  };
}
