import { useState } from 'react';

import { alternar } from '@/lib/valores';
import type { Assistente } from './useAssistente';

/** The resources marked in the tour: the saved ones, until the next status, with the marks not sent yet. */
export function useSelecaoTour({ status, carregadoEm }: Assistente) {
  const [marcados, setMarcados] = useState({ em: 0, ids: [] as string[] });
  const ids = marcados.em === carregadoEm ? marcados.ids : status.interesses;
  return {
    ids,
    alternar: (id: string) =>
      setMarcados({
        em: carregadoEm,
        ids: alternar(ids, id),
      }),
  };
}

export type SelecaoTour = ReturnType<typeof useSelecaoTour>;
