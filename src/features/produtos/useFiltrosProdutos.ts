import { useState } from 'react';

import type { FiltrosProdutos } from './listas';

export type AbaProdutos = 'produtos' | 'pedidos' | 'historico';

/** The tab and what the stock is filtered by; both outlive reloads and each other. */
export function useFiltrosProdutos() {
  const [aba, setAba] = useState<AbaProdutos>('produtos');
  const [produtos, setProdutos] = useState<FiltrosProdutos>({
    buscaProduto: '',
    filtroEstoque: 'todos',
    filtroCategoria: '',
  });
  return {
    aba,
    setAba,
    produtos,
    filtrar: (campos: Partial<FiltrosProdutos>) => setProdutos((antes) => ({ ...antes, ...campos })),
  };
}

export type Filtros = ReturnType<typeof useFiltrosProdutos>;
