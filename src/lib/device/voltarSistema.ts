import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** The system's back does this in place of leaving the screen, for as long as the screen is the one in front. */
export function useVoltarSistema(aoVoltar: () => void): void {
  const atual = useRef(aoVoltar);
  useEffect(() => {
    atual.current = aoVoltar;
  });
  useFocusEffect(
    useCallback(() => {
      const assinatura = BackHandler.addEventListener('hardwareBackPress', () => {
        atual.current();
        return true;
      });
      return () => assinatura.remove();
    }, []),
  );
}
