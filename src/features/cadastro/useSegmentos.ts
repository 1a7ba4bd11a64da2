/*
 * Fetches the business segments through a cached query and returns a list that can be shown at any
 * moment, with flags for loading and failure beside it.
 */
import { useQuery } from '@tanstack/react-query';

import { textoFalha } from '@/lib/falhas';
import { buscarSegmentosEmpresaMobile, type SegmentoEmpresa } from '@/services/cadastro';

import { SEGMENTOS_PADRAO } from './segmentos';

export interface Segmentos {
  lista: readonly SegmentoEmpresa[];
  carregando: boolean;
  erro: string;
}

/** The server's lines of business, or the known ones. */
export function useSegmentos(): Segmentos {
  const { data, isFetching, isError } = useQuery({
    queryKey: ['cadastro', 'segmentos'],
    queryFn: async () => {
      try {
        return await buscarSegmentosEmpresaMobile();
      } catch (falha) {
        console.warn('Erro ao carregar segmentos:', textoFalha(falha));
        // Thrown again after logging: swallowed here, the failure would count as a success and
        // `isError` would stay false.
        throw falha;
      }
    },
  });
  // An empty answer is treated like none, so the built-in list stays.
  return {
    lista: data?.length ? data : SEGMENTOS_PADRAO,
    carregando: isFetching,
    erro: isError ? 'Não foi possível carregar segmentos. Usando opções padrão.' : '',
  };
}
