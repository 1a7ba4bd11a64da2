import { useDeferredValue } from 'react';

import type { EstadoLista } from './estadoLista';
import type { Pessoa } from './pessoa';
import type { TelaClientes } from './useTelaClientes';

export interface ConsultaClientes {
  /** What the results belong to: a step behind what is being typed. */
  mostrada: EstadoLista;
  clientesOrdenados: readonly Pessoa[];
}

const NINGUEM: readonly Pessoa[] = [];

/** Who fits the search, the filter and the order. Fields and keys answer first, the cards follow. */
export function useConsulta({ carga, lista, hoje }: TelaClientes): ConsultaClientes {
  const mostrada = useDeferredValue(lista);
  const { filtro, ordenacao, buscaAplicada: busca } = mostrada;
  const clientesOrdenados = carga.dados?.consultar({ filtro, ordenacao, busca }, hoje) ?? NINGUEM;
  return { mostrada, clientesOrdenados };
}
