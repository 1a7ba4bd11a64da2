import { keepPreviousData, useQuery, useQueryClient } from '@tanstack/react-query';

import { useAtrasado } from '@/lib/useAtrasado';
import { montarPublicoDono, type FiltroPublico } from '@/services/dono/mensagens';

import { useDono } from '../../contexto';
import { comSessao } from '../../sessao';
import { useAoVoltar } from '../../useEmpresas';
import { useFicou } from '../../useFicou';

const PAUSA_MS = 550;
/** How long a count is good for the question before a send: the service counts again as it sends. */
const VALE_MS = 30_000;

interface Pedido {
  filtro: FiltroPublico;
  mensagem: string;
}

/** Whom a message reaches, and how one of them will read it; asked at each pause in the owner's changes. */
export function usePublico(pedido: Pedido, ativa: boolean) {
  const { token } = useDono();
  const consultas = useQueryClient();
  // As text, so that equal wishes are one.
  const escrito = JSON.stringify(pedido);
  const parado = useAtrasado(escrito, PAUSA_MS);
  const consultaDe = (texto: string) => ({
    queryKey: ['dono-publico', token, texto],
    queryFn: async () => {
      const { filtro, mensagem } = JSON.parse(texto) as Pedido;
      const publico = await comSessao(token, () => montarPublicoDono(token, filtro, mensagem));
      return { publico, para: JSON.stringify(filtro) };
    },
  });
  const { data, isFetching, isError, refetch } = useQuery({
    ...consultaDe(parado),
    placeholderData: keepPreviousData,
  });
  // Companies may have come or gone while another page was on show.
  useAoVoltar(ativa, refetch);
  const ficou = useFicou(ativa && escrito);
  return {
    publico: isError || !data ? null : data.publico,
    /** The count is of this audience, not of the one chosen before. */
    confere: !isError && data?.para === JSON.stringify(pedido.filtro),
    calculando: parado !== escrito || isFetching,
    falhou: isError && !isFetching,
    tentar: () => void refetch(),
    /**
     * The answer for exactly what stands there now, waited for where it is on its way and asked for where it is old; null
     * for an owner who changed it or left meanwhile.
     */
    conferir: async () => {
      const aindaAqui = ficou();
      try {
        const staleTime = isFetching ? 0 : VALE_MS;
        const { publico } = await consultas.fetchQuery({ ...consultaDe(escrito), staleTime });
        return aindaAqui() ? publico : null;
      } catch (falha) {
        if (aindaAqui()) throw falha;
        return null;
      }
    },
  };
}
