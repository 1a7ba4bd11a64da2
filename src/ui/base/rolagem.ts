import { createContext, useState } from 'react';

type Ouvinte = () => void;

/** Tells a piece of a page or a sheet whenever that is scrolled; gives the way to stop it. */
export const AoRolar = createContext<(ouvinte: Ouvinte) => () => void>(() => () => {});

/** For what scrolls: `ouvir` goes to `AoRolar`, `rolou` is called at each scroll. */
export function useOuvintesRolagem() {
  const [ouvintes] = useState(() => new Set<Ouvinte>());
  const [ouvir] = useState(() => (ouvinte: Ouvinte) => {
    ouvintes.add(ouvinte);
    return () => void ouvintes.delete(ouvinte);
  });
  return { ouvir, rolou: () => ouvintes.forEach((ouvinte) => ouvinte()) };
}
