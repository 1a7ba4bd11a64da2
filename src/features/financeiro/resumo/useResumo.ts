import { useState } from 'react';
import { Animated } from 'react-native';

import { querMenosMovimento, suave, useNativeDriver } from '@/ui/base/plataforma';

/** What is open in the summary, and how far its figures have come up. All of it outlasts a look at another tab. */
export function useResumo() {
  const [diaExpandido, setDiaExpandido] = useState<string | null>(null);
  const [pontosAtencaoAbertos, setPontosAtencaoAbertos] = useState(false);
  const [opacidadeResumo] = useState(() => new Animated.Value(querMenosMovimento() ? 1 : 0));
  const [escalaResumo] = useState(() => new Animated.Value(querMenosMovimento() ? 1 : 0.95));
  return {
    diaExpandido,
    setDiaExpandido,
    pontosAtencaoAbertos,
    setPontosAtencaoAbertos,
    entrada: { opacity: opacidadeResumo, transform: [{ scale: escalaResumo }] },
    /** The first time only: from then on both are where they end. */
    entrar: () =>
      Animated.parallel([
        Animated.timing(opacidadeResumo, { toValue: 1, duration: 600, easing: suave, useNativeDriver }),
        Animated.spring(escalaResumo, { toValue: 1, friction: 8, tension: 40, useNativeDriver }),
      ]).start(),
  };
}
export type EstadoResumo = ReturnType<typeof useResumo>;
