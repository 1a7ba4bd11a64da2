import { useEffect, useRef } from 'react';

import { marcarSessao } from '@/services/session';

/**
 * Whether the owner has stayed with what was begun: whoever leaves while it is being prepared, or changes it (`aqui`), has
 * changed their mind, also when they come back. Called at the tap, it gives the question for later.
 */
export function useFicou(aqui: boolean | string) {
  const saidas = useRef(0);
  useEffect(
    () => () => {
      saidas.current += 1;
    },
    [aqui],
  );
  return () => {
    const [antes, daSessao] = [saidas.current, marcarSessao()];
    return () => saidas.current === antes && daSessao();
  };
}
