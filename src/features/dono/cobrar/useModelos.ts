import { useQuery } from '@tanstack/react-query';

import { comoLista } from '@/lib/valores';
import { buscarModelosMensagem, type VariavelMensagem } from '@/services/dono/mensagens';

import { useDono } from '../contexto';

/**
 * The server's collection text, and what can be put into a message. Both stay empty until they have come; that they
 * can't be had is no failure to speak of.
 */
export function useModelos() {
  const { token } = useDono();
  const { data, refetch } = useQuery({
    queryKey: ['dono-modelos', token],
    queryFn: () => buscarModelosMensagem(token),
    staleTime: Infinity,
  });
  return {
    cobranca: String(data?.cobranca_padrao ?? ''),
    variaveis: comoLista<VariavelMensagem>(data?.variaveis),
    /** Asks again where they are still missing. */
    insistir: () => void (data?.cobranca_padrao || refetch({ cancelRefetch: false })),
  };
}
