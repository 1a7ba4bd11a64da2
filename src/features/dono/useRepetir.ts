import { useEffect, useRef } from 'react';

/**
 * Does something again and again while there is a reason to; each reason begins with a full wait. A turn is skipped while
 * the last one is still under way: on a slow line none would ever end.
 */
export function useRepetir(motivo: unknown, ms: number, repetir: () => unknown) {
  const atual = useRef(repetir);
  const emCurso = useRef(false);
  useEffect(() => {
    atual.current = repetir;
  });
  useEffect(() => {
    if (!motivo) return;
    const relogio = setInterval(async () => {
      if (emCurso.current) return;
      emCurso.current = true;
      try {
        await atual.current();
      } finally {
        emCurso.current = false;
      }
    }, ms);
    return () => clearInterval(relogio);
  }, [motivo, ms]);
}
