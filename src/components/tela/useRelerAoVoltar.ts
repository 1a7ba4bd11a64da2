import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { ultimaEscrita } from '@/services/escritas';

import type { CargaPainel } from './useCargaPainel';

type Carga = Pick<CargaPainel, 'carregadoEm' | 'carregando' | 'recarregar'>;

/**
 * For a screen that others are opened from: whoever comes back to it finds what was done there. Where nothing was
 * done, nothing is read; `sempre` is for what others change as well, and the screens above have read anew.
 */
export function useRelerAoVoltar({ carregadoEm, carregando, recarregar }: Carga, sempre = false) {
  const navegacao = useNavigation();
  const conferir = useEffectEvent((escritaEm: number) => {
    if (carregadoEm && !carregando && (sempre || escritaEm > carregadoEm)) void recarregar();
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
