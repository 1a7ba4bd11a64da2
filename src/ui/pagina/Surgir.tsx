/*
 * Fades its children in while a spring brings them from a slightly smaller size to full size.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated } from 'react-native';

import { querMenosMovimento, useNativeDriver } from '../base/plataforma';

interface Props {
  duracao?: number;
  /** Its size at the start. */
  de?: number;
  friction?: number;
  tension?: number;
  children: ReactNode;
}

/** A screen's figures as they come up, once. */
export function Surgir({ duracao = 600, de = 0.95, friction = 8, tension = 40, children }: Props) {
  // Asked once, on mount. If less motion is wanted, both values start at 1 and the animation below
  // has nothing to move.
  const [parada] = useState(querMenosMovimento);
  const [opacity] = useState(() => new Animated.Value(parada ? 1 : 0));
  const [scale] = useState(() => new Animated.Value(parada ? 1 : de));
  // `duracao` times the fade alone; the spring follows `friction` and `tension`. Unmounting stops
  // both.
  useEffect(() => {
    const entrada = Animated.parallel([
      Animated.timing(opacity, { toValue: 1, duration: duracao, useNativeDriver }),
      Animated.spring(scale, { toValue: 1, friction, tension, useNativeDriver }),
    ]);
    entrada.start();
    return () => entrada.stop();
  }, [opacity, scale, duracao, friction, tension]);
  return <Animated.View style={{ opacity, transform: [{ scale }] }}>{children}</Animated.View>;
}
