import { useEffect, useState } from 'react';

/** A value as it last rested for this long: what is typed asks the service once, at the pause. */
export function useAtrasado<T>(valor: T, ms: number): T {
  const [parado, setParado] = useState(valor);
  useEffect(() => {
    const espera = setTimeout(() => setParado(() => valor), ms);
    return () => clearTimeout(espera);
  }, [valor, ms]);
  return parado;
}
