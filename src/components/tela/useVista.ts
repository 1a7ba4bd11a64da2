import { useEffect, useState } from 'react';

/**
 * Whether the page shows: it waits a little, `ms` at the longest, for what is still `chegando` and would push it down.
 * Once open, it stays: what comes later shows when it comes.
 */
export function usePrimeiraVista(pronta: boolean, chegando: boolean, ms = 1_000): boolean {
  const [aberta, setAberta] = useState(false);
  if (pronta && !chegando && !aberta) setAberta(true);
  useEffect(() => {
    if (!pronta || aberta) return;
    const espera = setTimeout(() => setAberta(true), ms);
    return () => clearTimeout(espera);
  }, [pronta, aberta, ms]);
  return aberta;
}
