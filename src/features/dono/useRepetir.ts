import { useEffect, useRef } from 'react';

/** Does something again and again while there is a reason to; each reason begins with a full wait. */
export function useRepetir(motivo: unknown, ms: number, repetir: () => unknown) {
  const atual = useRef(repetir);
  useEffect(() => {
    atual.current = repetir;
  });
  useEffect(() => {
    if (!motivo) return;
    const relogio = setInterval(() => void atual.current(), ms);
    return () => clearInterval(relogio);
  }, [motivo, ms]);
}
