import { useEffect, useState } from 'react';

/** About as long as the second tap of a double tap takes. */
const ASSENTAR = 350;

/**
 * The last value that has held for a moment. What follows from its user's own choice (`escolha`) is expected, and counts
 * at once.
 */
export function useUltimoAssentado<T>(valor: T, escolha?: unknown): T {
  const [assentado, setAssentado] = useState(valor);
  const [escolhida, setEscolhida] = useState(escolha);
  if (escolhida !== escolha) {
    setEscolhida(escolha);
    setAssentado(valor);
  }
  useEffect(() => {
    if (assentado === valor) return;
    const espera = setTimeout(() => setAssentado(valor), ASSENTAR);
    return () => clearTimeout(espera);
  }, [valor, assentado]);
  return assentado;
}

/**
 * Whether a value has held for a moment. What it brings to the finger's place must not be pressed by the rest of
 * a double tap.
 */
export const useAssentado = (valor: unknown): boolean => useUltimoAssentado(valor) === valor;
