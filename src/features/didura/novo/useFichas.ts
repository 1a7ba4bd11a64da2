import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import { pausar } from '@/lib/consultas';
import type { Servico } from '@/services/admin/catalogo';
import { consultarElegibilidadeFicha, type ItemElegibilidadeFicha } from '@/services/fichas';

import type { ContextoDidura } from '../contexto';
import { estimativasDasFichas, obrigatoriaPendente, servicosAVerificar } from './avaliacao';
import { clienteIdDe } from './estadoCliente';
import type { EstadoNovo, Evento } from './tipos';

/** Services, client and day change in quick succession: one query per pause. */
const PAUSA = 300;
const NENHUM: ItemElegibilidadeFicha[] = [];

/** Which of the chosen services still lack a valid evaluation form of this client on this day. */
export function useFichas(
  { sessaoFichas: sessao, exigenciasFicha }: ContextoDidura,
  estado: EstadoNovo,
  selecionados: readonly Servico[],
  enviar: (evento: Evento) => void,
) {
  const ids = selecionados.map((servico) => Number(servico.id));
  const servicoIds = sessao ? servicosAVerificar(ids, exigenciasFicha, estado.avaliacaoPara) : [];
  const clienteId = clienteIdDe(estado);
  const { abertura, data } = estado;

  const consulta = useQuery({
    queryKey: ['novoDiduramento', abertura, 'fichas', clienteId, { sessao, servicoIds, data }],
    queryFn: async ({ signal }) =>
      (await pausar(PAUSA, signal))
        ? consultarElegibilidadeFicha(sessao!, { clienteId, servicoIds, data })
        : NENHUM,
    enabled: servicoIds.length > 0,
    // The notices of the same client stay while they are checked again; another client's never show.
    placeholderData: (anteriores, consultaAnterior) =>
      consultaAnterior?.queryKey[3] === clienteId ? anteriores : undefined,
  });

  // A check that fails shows nothing and takes nothing back: the service has the last word.
  const itens = servicoIds.length && consulta.isSuccess ? consulta.data : NENHUM;
  const respondida = servicoIds.length > 0 && consulta.isSuccess && !consulta.isPlaceholderData;
  const pendente = itens.some(obrigatoriaPendente);
  const duracoes = [...estimativasDasFichas(itens)]
    .filter(([, { duracao }]) => duracao > 0)
    .map(([id, { duracao }]) => `${id}:${duracao}`)
    .join();
  useEffect(() => {
    if (respondida) enviar({ tipo: 'fichas', duracoes, pendente });
    // `enviar` only forwards to the reducer: the event is about what was found.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [respondida, duracoes, pendente]);

  return {
    clienteId,
    itens,
    carregando: servicoIds.length > 0 && consulta.isFetching,
    /** Another with each answer or failure. */
    resposta: consulta.dataUpdatedAt + consulta.errorUpdatedAt,
    atualizar: () => void consulta.refetch(),
  };
}
