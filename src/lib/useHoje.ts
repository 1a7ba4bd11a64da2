import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { hojeLocal } from './datas';

/** How long today still lasts, in milliseconds. */
function ateMeiaNoite(): number {
  const agora = new Date();
  return new Date(agora.getFullYear(), agora.getMonth(), agora.getDate() + 1).getTime() - agora.getTime();
}

/** Today, also on a device that stays on overnight, or spends the night in the background. */
export function useHoje(): string {
  const [hoje, setHoje] = useState(() => hojeLocal());
  useEffect(() => {
    let relogio: ReturnType<typeof setTimeout>;
    const olhar = () => {
      setHoje(hojeLocal());
      clearTimeout(relogio);
      // A clock that is set, or rings early, is looked at again.
      relogio = setTimeout(olhar, ateMeiaNoite());
    };
    olhar();
    const escuta = AppState.addEventListener('change', (estado) => {
      if (estado === 'active') olhar();
    });
    return () => {
      clearTimeout(relogio);
      escuta.remove();
    };
  }, []);
  return hoje;
}
