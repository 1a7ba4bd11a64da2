import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import { montarDiaDisponivel, type DiaDisponivel } from '../disponibilidade';
import { carregarHorariosNovoDiduramento, chaveHorarios, FRESCOR } from './useDiasLivres';
import type { Novo } from './useNovoAgendamento';

const NENHUM: DiaDisponivel[] = [];
const SEM_HORARIOS: string[] = [];

/** The free times of step 3. They fill in the day and the time while the user has chosen none. */
export function useHorarios({ contexto, estado, resumo, diasLivres, enviar }: Novo) {
  const { data, hora } = estado;
  const pedido = resumo.pedidoHorarios;
  const { slug, papel, hoje } = contexto;

  const livres = pedido ? diasLivres.data : undefined;
  const dias = livres?.dias ?? NENHUM;
  const achado = dias.find(({ iso }) => iso === data);
  // The search answers for the days that it covers, once it has: one slow day of its first week holds up none else.
  const coberto = livres !== undefined && data >= hoje && data <= livres.ate;
  // eslint-disable-next-line @tanstack/query/exhaustive-deps
  const doDia = useQuery({
    queryKey: [...chaveHorarios(estado.abertura), data, { slug, papel, hoje, pedido }],
    queryFn: () => carregarHorariosNovoDiduramento(contexto, pedido!, data),
    enabled: pedido !== null && Boolean(data) && !coberto,
    staleTime: FRESCOR,
  });

  const daConsulta = pedido && !coberto ? doDia.data : undefined;
  const horarios = achado?.horarios ?? daConsulta?.horarios ?? SEM_HORARIOS;
  const propostos = (achado ?? daConsulta)?.propostos;
  const sabidos = coberto || daConsulta !== undefined;
  const prontos = livres !== undefined && sabidos;
  useEffect(() => {
    if (prontos) enviar({ tipo: 'horarios', daData: montarDiaDisponivel(data, horarios, propostos), dias });
    // `enviar` only forwards to the reducer.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [prontos, data, hora, horarios, propostos, dias]);

  return {
    dias,
    horarios,
    /** Those within the hours of work, where not all of them are. */
    propostos,
    buscandoDias: diasLivres.isFetching,
    buscandoHorarios: pedido !== null && !sabidos,
    carregando: diasLivres.isFetching || doDia.isFetching,
    calculados: livres?.origem === 'fallback' || daConsulta?.origem === 'fallback',
  };
}
