import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { ultimaEscrita } from '@/services/api';

import type { CargaPainel } from './useCargaPainel';

type Carga = Pick<CargaPainel, 'carregadoEm' | 'carregando' | 'recarregar'>;

/**
 * For a screen that others are opened from: whoever comes back to it finds what was done there. Where nothing was
 * done, nothing is read.
 */
export function useRelerAoVoltar({ carregadoEm, carregando, recarregar }: Carga) {
  const navegacao = useNavigation();
  const aoVoltar = useEffectEvent(() => {
    if (carregadoEm && !carregando && ultimaEscrita() > carregadoEm) void recarregar();
  });
  useEffect(() => navegacao.addListener('focus', () => aoVoltar()), [navegacao]);
}
