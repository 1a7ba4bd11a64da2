import { useState } from 'react';

import type { Faltas } from '@/ui/campos/useFaltas';

/** A folded part that opens by itself when a check points to one of its fields. */
export function useDobra({ lista }: Faltas, campos: readonly string[]) {
  const [aberta, abrir] = useState(false);
  const [vista, setVista] = useState(lista);
  if (vista !== lista) {
    setVista(lista);
    if (lista.some(({ campo }) => campos.includes(campo))) abrir(true);
  }
  return [aberta, abrir] as const;
}
