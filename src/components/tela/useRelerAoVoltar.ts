import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { ultimaEscrita } from '@/services/escritas';

import type { CargaPainel } from './useCargaPainel';

type Carga = Pick<CargaPainel, 'carregadoEm' | 'carregando' | 'recarregar'>;

/**
 * For a screen that others are opened from: whoever comes back to it finds what was done there. Where nothing was
 * done, nothing is read.
 */
export function useRelerAoVoltar({ carregadoEm, carregando, recarregar }: Carga) {
  const navegacao = useNavigation();
  const conferir = useEffectEvent((escritaEm: number) => {
    if (carregadoEm && !carregando && escritaEm > carregadoEm) void recarregar();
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
