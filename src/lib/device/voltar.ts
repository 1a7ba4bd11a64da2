import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { BackHandler } from 'react-native';

/** What the system's back button does on the screen in front, in place of leaving it; null leaves it. */
export function useTeclaVoltar(aoVoltar: (() => void) | null) {
  useFocusEffect(
    useCallback(() => {
      if (!aoVoltar) return;
      const escuta = BackHandler.addEventListener('hardwareBackPress', () => {
        aoVoltar();
        return true;
      });
      return () => escuta.remove();
    }, [aoVoltar]),
  );
}
