import { useEffect } from 'react';

import { useDono, type IdAba, type PedidoAba } from './contexto';

/** Hands a request to the tab that it is for, once, as soon as that tab is on show. */
export function usePedido(aba: IdAba, ativa: boolean, atender: (pedido: PedidoAba) => unknown) {
  const { pedido, consumirPedido } = useDono();
  useEffect(() => {
    if (!ativa || pedido?.aba !== aba) return;
    atender(pedido);
    consumirPedido();
    // Only a new request, or the tab's coming, is an occasion.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [ativa, pedido]);
}
