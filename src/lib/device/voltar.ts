import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** What the system's back button does while this screen is in front, in place of leaving it; null leaves it. */
export function useTeclaVoltar(aoVoltar: (() => void) | null): void {
  const atual = useRef(aoVoltar);
  useEffect(() => {
    atual.current = aoVoltar;
  });
  const prende = aoVoltar !== null;
  useFocusEffect(
    useCallback(() => {
      if (!prende) return;
      const escuta = BackHandler.addEventListener('hardwareBackPress', () => {
        atual.current?.();
        return true;
      });
      return () => escuta.remove();
    }, [prende]),
  );
}
