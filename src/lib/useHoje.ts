import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

import { hojeLocal } from './datas';

/**
 * Today, taken anew when the app comes back to the front: it may have spent the night in the background. The
 * second value takes it anew at once, as at a reload, and gives it.
 */
export function useHoje(): [hoje: string, conferir: () => string] {
  const [hoje, setHoje] = useState(() => hojeLocal());
  useEffect(() => {
    const escuta = AppState.addEventListener('change', (estado) => {
      if (estado === 'active') setHoje(hojeLocal());
    });
    return () => escuta.remove();
  }, []);
  const conferir = () => {
    const agora = hojeLocal();
    setHoje(agora);
    return agora;
  };
  return [hoje, conferir];
}
