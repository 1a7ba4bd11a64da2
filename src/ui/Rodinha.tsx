import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useNativeDriver } from './base/plataforma';
import { cores } from './tema';

type Props = { tamanho?: number; cor?: string; trilho?: string };

/** The busy mark. */
export function Rodinha({ tamanho = 22, cor = cores.destaque, trilho = cores.trilhoRodinha }: Props) {
  const [giro] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const volta = Animated.loop(
      Animated.timing(giro, { toValue: 1, duration: 900, easing: Easing.linear, useNativeDriver }),
    );
    volta.start();
    return () => volta.stop();
  }, [giro]);
  const rotate = giro.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View aria-hidden style={{ width: tamanho, height: tamanho, transform: [{ rotate }] }}>
      <Svg width={tamanho} height={tamanho} viewBox="0 0 24 24" fill="none">
        <Circle cx={12} cy={12} r={9.6} stroke={trilho} strokeWidth={3.2} />
        <Path d="M12 2.4A9.6 9.6 0 0 1 21.6 12" stroke={cor} strokeWidth={3.2} strokeLinecap="round" />
      </Svg>
    </Animated.View>
  );
}
