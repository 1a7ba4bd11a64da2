import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import { ultimaEscrita } from '@/services/nucleo/escritas';

import type { CargaPainel } from './useCargaPainel';

type Carga = Pick<CargaPainel, 'carregadoEm' | 'carregando' | 'falhou' | 'recarregar'>;

/** When what is on the screen was asked for; 0 where that has failed. What was done while it came may be missing from it. */
export function usePedidaEm({ carregando, falhou }: Pick<Carga, 'carregando' | 'falhou'>) {
  const pedidaEm = useRef(0);
  useEffect(() => {
    if (carregando) pedidaEm.current = Date.now();
    else if (falhou) pedidaEm.current = 0;
  }, [carregando, falhou]);
  return pedidaEm;
}

/**
 * For a screen that others are opened from: whoever comes back to it finds what was done there. Where nothing was
 * done, nothing is read.
 */
export function useRelerAoVoltar({ carregadoEm, recarregar, ...leitura }: Carga) {
  const navegacao = useNavigation();
  const pedidaEm = usePedidaEm(leitura);
  const conferir = useEffectEvent((escritaEm: number) => {
    // Nobody can tell where the phone's clock was set back since.
    const voltouRelogio = pedidaEm.current > Date.now();
    if (carregadoEm && (escritaEm > pedidaEm.current || voltouRelogio)) void recarregar();
  });
  useEffect(
    () =>
      navegacao.addListener('focus', () => {
        // What was begun there may still be under way.
        void ultimaEscrita().then((em) => navegacao.isFocused() && conferir(em));
      }),
    [navegacao],
  );
}
