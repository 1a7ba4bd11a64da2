import { useState } from 'react';

/** What is open in the summary. It stays open while other tabs are looked at. */
export function useResumo() {
  const [diaExpandido, setDiaExpandido] = useState<string | null>(null);
  const [pontosAtencaoAbertos, setPontosAtencaoAbertos] = useState(false);
  return { diaExpandido, setDiaExpandido, pontosAtencaoAbertos, setPontosAtencaoAbertos };
}
export type EstadoResumo = ReturnType<typeof useResumo>;
