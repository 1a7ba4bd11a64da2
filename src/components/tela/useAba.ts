import { useState } from 'react';

let trocas = 0;

/** Changes whenever the user goes to another tab. */
export const trocasDeAba = () => trocas;

/** For tabs that aren't kept by `useAba`. */
export const contarTroca = () => {
  trocas++;
};

/**
 * The tab that a page shows, as `useState` does. An editor whose record is still being read when the tab changes doesn't
 * open over the next one.
 */
export function useAba<A>(inicial: A) {
  const [aba, setAba] = useState(inicial);
  const trocar = (nova: A) => {
    if (nova !== aba) contarTroca();
    setAba(nova);
  };
  return [aba, trocar] as const;
}
