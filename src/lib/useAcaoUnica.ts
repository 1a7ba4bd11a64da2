import { useRef, useState } from 'react';

/**
 * An action that runs once however often it is tapped: latched at the tap itself, not by a button that
 * is disabled after the next redraw. A tap while it runs gives undefined.
 */
export function useAcaoUnica<A extends unknown[], R>(acao: (...args: A) => Promise<R>) {
  const emCurso = useRef(false);
  const [ocupado, setOcupado] = useState(false);

  const executar = async (...args: A): Promise<R | undefined> => {
    if (emCurso.current) return undefined;
    emCurso.current = true;
    setOcupado(true);
    try {
      return await acao(...args);
    } finally {
      emCurso.current = false;
      setOcupado(false);
    }
  };

  return [executar, ocupado] as const;
}
