import { useEffect, useState } from 'react';

/** About as long as the second tap of a double tap takes. */
const ASSENTAR = 350;

/**
 * Whether a value has held for a moment. What it brings to the finger's place must not be pressed by the rest of
 * a double tap.
 */
export function useAssentado(valor: unknown): boolean {
  const [assentado, setAssentado] = useState(valor);
  useEffect(() => {
    const espera = setTimeout(() => setAssentado(valor), ASSENTAR);
    return () => clearTimeout(espera);
  }, [valor]);
  return assentado === valor;
}
