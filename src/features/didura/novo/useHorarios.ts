import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import { somarDias } from '@/lib/datas';

import type { ContextoDidura } from '../contexto';
import {
  buscarDiasDisponiveis,
  buscarHorariosComFallbackMobile,
  montarDiaDisponivel,
  type DiaDisponivel,
  type DiasLivres,
  type PedidoHorarios,
} from '../disponibilidade';
import type { Novo } from './useNovoAgendamento';

const FRESCOR = 30_000;
const NENHUM: DiaDisponivel[] = [];
const SEM_HORARIOS: string[] = [];

type Pedido = Omit<PedidoHorarios, 'data'>;

const carregarHorariosNovoDiduramento = (contexto: ContextoDidura, pedido: Pedido, data: string) =>
  buscarHorariosComFallbackMobile(contexto, { ...pedido, data });

const carregarDiasDisponiveisNovo = (
  contexto: ContextoDidura,
  pedido: Pedido,
  sinal: AbortSignal,
  aoAvancar: (parcial: DiasLivres) => void,
) =>
  buscarDiasDisponiveis(
    contexto.hoje,
    (data) => carregarHorariosNovoDiduramento(contexto, pedido, data),
    sinal,
    aoAvancar,
  );

/** The next days with free times. Asked already while the services are chosen, so that step 3 opens with them. */
export function useDiasLivres({ contexto, estado, resumo }: Novo) {
  const pedido = resumo.pedidoHorarios;
  const { slug, papel, hoje } = contexto;
  // The loaded agenda only stands in for a failing server: it is no part of what is asked.
  // eslint-disable-next-line @tanstack/query/exhaustive-deps
  return useQuery({
    queryKey: ['novoDiduramento', estado.abertura, 'dias', { slug, papel, hoje, pedido }],
    queryFn: ({ signal, client, queryKey }) =>
      carregarDiasDisponiveisNovo(contexto, pedido!, signal, (parcial) => {
        // The first week shows while the next ones are asked.
        client.setQueryData<DiasLivres>(queryKey, (anterior) => anterior ?? parcial);
      }),
    enabled: pedido !== null,
    staleTime: FRESCOR,
  });
}

/** The free times of step 3. They fill in the day and the time while the user has chosen none. */
export function useHorarios(novo: Novo) {
  const { contexto, estado, resumo, enviar } = novo;
  const { data } = estado;
  const pedido = resumo.pedidoHorarios;
  const { slug, papel, hoje } = contexto;

  const busca = useDiasLivres(novo);
  const livres = pedido ? busca.data : undefined;
  const dias = livres?.dias ?? NENHUM;
  const achado = dias.find(({ iso }) => iso === data);
  // The search answers for the days that it covers; its first week is worth waiting for.
  const coberto = data >= hoje && data <= (livres?.ate ?? somarDias(hoje, 6));
  // eslint-disable-next-line @tanstack/query/exhaustive-deps
  const doDia = useQuery({
    queryKey: ['novoDiduramento', estado.abertura, 'horarios', data, { slug, papel, hoje, pedido }],
    queryFn: () => carregarHorariosNovoDiduramento(contexto, pedido!, data),
    enabled: pedido !== null && Boolean(data) && !coberto,
    staleTime: FRESCOR,
  });

  const daConsulta = pedido && !coberto ? doDia.data : undefined;
  const horarios = achado?.horarios ?? daConsulta?.horarios ?? SEM_HORARIOS;
  const prontos = livres !== undefined && (coberto || daConsulta !== undefined);
  useEffect(() => {
    if (prontos) enviar({ tipo: 'horarios', daData: montarDiaDisponivel(data, horarios), dias });
    // `enviar` only forwards to the reducer.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [prontos, data, horarios, dias]);

  return {
    dias,
    horarios,
    buscandoDias: busca.isFetching,
    buscandoHorarios: pedido !== null && !prontos,
    carregando: busca.isFetching || doDia.isFetching,
    calculados: livres?.origem === 'fallback' || daConsulta?.origem === 'fallback',
  };
}
