import { useEffect, useRef } from 'react';

/** Tells, when a save ends, whether its editor is still open on what the save was for. */
export function useAindaMostra(aberto: unknown, visivel: boolean) {
  const atual = useRef<unknown>(null);
  useEffect(() => {
    atual.current = visivel ? aberto : null;
    return () => {
      atual.current = null;
    };
  }, [aberto, visivel]);
  return (salvo: unknown): boolean => atual.current === salvo;
}
