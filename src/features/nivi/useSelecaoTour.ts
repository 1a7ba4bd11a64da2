import { useState } from 'react';

import type { Assistente } from './useAssistente';

/** The resources marked in the tour: the saved ones, under the marks that were set or taken away since. */
export function useSelecaoTour({ status: { interesses } }: Assistente) {
  const [mudados, setMudados] = useState<Record<string, boolean>>({});
  const novos = Object.keys(mudados).filter((id) => mudados[id] && !interesses.includes(id));
  const ids = [...interesses.filter((id) => mudados[id] !== false), ...novos];
  return {
    ids,
    mudou: novos.length > 0 || ids.length < interesses.length,
    alternar: (id: string) => setMudados((antes) => ({ ...antes, [id]: !ids.includes(id) })),
  };
}

export type SelecaoTour = ReturnType<typeof useSelecaoTour>;
