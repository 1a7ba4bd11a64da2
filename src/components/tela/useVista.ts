import { useEffect, useState } from 'react';

/** The longest that a page waits for what belongs on its top. */
const ESPERA = 3_000;

/** Whether the page shows: it waits a little for what is still `chegando` and would push it down. Once open, it stays. */
export function usePrimeiraVista(pronta: boolean, chegando: boolean): boolean {
  const [aberta, setAberta] = useState(false);
  if (pronta && !chegando && !aberta) setAberta(true);
  useEffect(() => {
    if (!pronta || aberta) return;
    const espera = setTimeout(() => setAberta(true), ESPERA);
    return () => clearTimeout(espera);
  }, [pronta, aberta]);
  return aberta;
}

/** What came too late for this look at the page is left for the next one; what goes, goes at once. */
export function useSemEmpurrar(tem: boolean, aVista: boolean): boolean {
  const [antes, setAntes] = useState(false);
  const [cabe, setCabe] = useState(false);
  if (aVista !== antes) {
    setAntes(aVista);
    if (aVista) setCabe(tem);
  }
  return tem && cabe;
}
