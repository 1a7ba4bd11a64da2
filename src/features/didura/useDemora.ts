import { useEffect, useState } from 'react';

/** True once something has been going on for a moment: what is over at once needn't be announced. */
export function useDemora(ativo: boolean, espera = 250): boolean {
  const [demorado, setDemorado] = useState(false);
  useEffect(() => {
    if (!ativo) return;
    const aviso = setTimeout(() => setDemorado(true), espera);
    return () => {
      clearTimeout(aviso);
      setDemorado(false);
    };
  }, [ativo, espera]);
  return demorado;
}
