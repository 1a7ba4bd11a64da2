import { useState } from 'react';

import { clienteConsultas } from '@/lib/consultas';

const RAIZ = 'dono-lembrado';
// Until the login ends, which empties everything that was read.
clienteConsultas.setQueryDefaults([RAIZ], { gcTime: Infinity });

/** A choice that outlives its place: opened again, it is as it was left. */
export function useLembrado<T>(nome: string, inicial: T) {
  const [valor, setValor] = useState<T>(() => clienteConsultas.getQueryData<T>([RAIZ, nome]) ?? inicial);
  const mudar = (novo: T) => {
    clienteConsultas.setQueryData<T>([RAIZ, nome], novo);
    setValor(novo);
  };
  return [valor, mudar] as const;
}
