import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useReducer } from 'react';

import { comoLista } from '@/lib/valores';
import type { ContextoDidura, InicioNovo } from '../contexto';
import { abrirNovo, acharEntregue } from './inicio';
import { reduzir } from './estado';
import { resumir, servicoPersonalizavel, servicosSelecionados } from './resumo';
import type { Evento } from './tipos';
import { useDiasLivres } from './useDiasLivres';
import { useFichas } from './useFichas';
import { usePacotes } from './usePacotes';
import { usePersonalizacao } from './usePersonalizacao';

/** The wizard's state, the records it loads, and everything that follows from both. */
export function useNovoAgendamento(contexto: ContextoDidura, inicial: InicioNovo | null) {
  const [estado, despachar] = useReducer(reduzir, null, () => abrirNovo(contexto, inicial, new Date()));
  const enviar = (evento: Evento) => despachar({ ...evento, agora: new Date() });

  const { abertura } = estado;
  const consultas = useQueryClient();
  // What was asked for this opening alone would hold its list of clients for minutes more.
  useEffect(
    () => () =>
      queueMicrotask(() =>
        consultas.removeQueries({ queryKey: ['novoDiduramento', abertura], type: 'inactive' }),
      ),
    [consultas, abertura],
  );

  const { clientes, estadoClientes } = contexto;
  useEffect(() => {
    const cliente = estado.entregue && acharEntregue(clientes, estado.entregue, estadoClientes === 'lidos');
    if (cliente) enviar({ tipo: 'cadastro', cliente });
    // Once for each list of clients that comes while the wizard is open.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [clientes, estadoClientes]);

  const selecionados = servicosSelecionados(estado, comoLista(contexto.servicos));
  const personalizacao = usePersonalizacao(contexto, estado, servicoPersonalizavel(estado, selecionados));
  const pacotes = usePacotes(contexto, estado);
  const fichas = useFichas(contexto, estado, selecionados, enviar);
  const resumo = resumir(estado, {
    contexto,
    personalizacao: personalizacao.registro,
    pacotes: pacotes.lista,
    itens: fichas.itens,
  });
  const diasLivres = useDiasLivres(contexto, estado, resumo.pedidoHorarios);
  return { contexto, estado, enviar, resumo, personalizacao, pacotes, fichas, diasLivres };
}

export type Novo = ReturnType<typeof useNovoAgendamento>;
