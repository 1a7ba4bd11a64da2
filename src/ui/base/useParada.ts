import { useEffect } from 'react';
import type { ViewStyle } from 'react-native';

import { esconderTeclado } from '@/lib/device/teclado';

const PARADA: ViewStyle = { pointerEvents: 'none' };

/**
 * The style of what is being saved: until that has ended it takes no touch, and the keyboard is closed. So what is saved
 * is what stands on the screen.
 */
export function useParada(salvando = false): ViewStyle | undefined {
  useEffect(() => {
    if (salvando) esconderTeclado();
  }, [salvando]);
  return salvando ? PARADA : undefined;
}
