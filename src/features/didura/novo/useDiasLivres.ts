import { useQuery } from '@tanstack/react-query';

import type { ContextoDidura } from '../contexto';
import {
  buscarDiasDisponiveis,
  buscarHorariosComFallbackMobile,
  type DiasLivres,
  type PedidoHorarios,
} from '../disponibilidade';

import type { EstadoNovo } from './tipos';

/** What to ask free times for, whatever the day. */
export type PedidoDoNovo = Omit<PedidoHorarios, 'data'>;

/** Free times serve this long: the server checks the chosen one again. */
export const FRESCOR = 30_000;

/** Every look-up of free times of one opening of the wizard. */
export const chaveHorarios = (abertura: number) => ['novoDiduramento', abertura, 'horarios'] as const;

export const carregarHorariosNovoDiduramento = (
  contexto: ContextoDidura,
  pedido: PedidoDoNovo,
  data: string,
) => buscarHorariosComFallbackMobile(contexto, { ...pedido, data });

/**
 * The next days with free times. The search begins while the services are chosen and goes on into step 3, which
 * opens with them.
 */
export function useDiasLivres(
  contexto: ContextoDidura,
  { abertura, etapa, hora }: EstadoNovo,
  pedido: PedidoDoNovo | null,
) {
  const { slug, papel, hoje } = contexto;
  // The loaded agenda only stands in for a failing server: it is no part of what is asked.
  // eslint-disable-next-line @tanstack/query/exhaustive-deps
  return useQuery({
    queryKey: [...chaveHorarios(abertura), 'dias', { slug, papel, hoje, pedido }],
    queryFn: function carregarDiasDisponiveisNovo({ signal, client, queryKey }) {
      return buscarDiasDisponiveis(
        hoje,
        (data) => carregarHorariosNovoDiduramento(contexto, pedido!, data),
        signal,
        // The first week shows while the next ones are asked. It is old already: a search that is left goes on later.
        (parcial) =>
          client.setQueryData<DiasLivres>(queryKey, (anterior) => anterior ?? parcial, { updatedAt: 1 }),
      );
    },
    enabled: pedido !== null && etapa > 1 && (etapa < 4 || !hora),
    staleTime: FRESCOR,
  });
}
