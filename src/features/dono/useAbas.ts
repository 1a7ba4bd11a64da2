/*
 * Keeps which tab is on show, which have been visited and the request waiting for one of them.
 * abrir only changes tab and leaves a waiting request in place; irPara changes tab and puts in a
 * new request, which stays until consumirPedido clears it.
 */
import { useState } from 'react';

import { contarTroca } from '@/components/tela/useAba';

import type { IdAba, PedidoAba } from './contexto';

interface Estado {
  atual: IdAba;
  /** A tab is made on its first visit, and stays. */
  visitadas: readonly IdAba[];
  pedido: PedidoAba | null;
}

const visitar = (visitadas: Estado['visitadas'], aba: IdAba) =>
  visitadas.includes(aba) ? visitadas : [...visitadas, aba];

export function useAbas() {
  const [estado, setEstado] = useState<Estado>({ atual: 'inicio', visitadas: ['inicio'], pedido: null });
  return {
    ...estado,
    abrir: (aba: IdAba) => {
      if (aba !== estado.atual) contarTroca();
      setEstado(({ visitadas, pedido }) => ({ atual: aba, visitadas: visitar(visitadas, aba), pedido }));
    },
    irPara: (pedido: Omit<PedidoAba, 'chave'>) => {
      contarTroca();
      setEstado(({ visitadas }) => ({
        atual: pedido.aba,
        visitadas: visitar(visitadas, pedido.aba),
        pedido: { ...pedido, chave: Date.now() },
      }));
    },
    // With no request the same object goes back, so React has nothing to update.
    consumirPedido: () => setEstado((antes) => (antes.pedido ? { ...antes, pedido: null } : antes)),
  };
}
