import { createContext, useContext, useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { useNativeDriver } from '../base/plataforma';
import { Cartao } from './Cartao';
import { cores, petala } from '../tema';

type Props = {
  largura?: DimensionValue;
  altura?: number;
  raio?: number;
  /** The shape of a photo, a time or an icon; `raio` tames the corners of a large one. */
  emPetala?: boolean;
  style?: StyleProp<ViewStyle>;
};

const Pulso = createContext<Animated.Value | number>(1);

/** One shape of what is still loading. Put them inside `EsqueletoPulsante`. */
export function Esqueleto({ largura = '100%', altura = 12, raio, emPetala, style }: Props) {
  const opacity = useContext(Pulso);
  return (
    <Animated.View
      style={[
        { opacity, width: largura, height: altura, borderRadius: raio ?? altura / 2 },
        { backgroundColor: cores.esqueleto },
        emPetala && (raio ? { borderBottomRightRadius: Math.round(raio * 0.35) } : petala(altura)),
        style,
      ]}
    />
  );
}

/** Pulses its shapes together, and says "Carregando" to the screen reader. */
export function EsqueletoPulsante({
  style,
  children,
}: {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  const [pulso] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const passo = (toValue: number) =>
      Animated.timing(pulso, { toValue, duration: 700, easing: Easing.inOut(Easing.quad), useNativeDriver });
    const ciclo = Animated.loop(Animated.sequence([passo(0.55), passo(1)]));
    ciclo.start();
    return () => ciclo.stop();
  }, [pulso]);
  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel="Carregando" style={style}>
      <Pulso value={pulso}>{children}</Pulso>
    </View>
  );
}

/** Cards with a photo and three lines: what most lists look like while they load. */
export function EsqueletoLista({ itens = 4 }: { itens?: number }) {
  return (
    <EsqueletoPulsante style={{ gap: 8 }}>
      {Array.from({ length: itens }, (_, i) => (
        <Cartao key={i}>
          <View style={{ flexDirection: 'row', gap: 12 }}>
            <Esqueleto largura={56} altura={56} emPetala />
            <View style={{ flex: 1, paddingTop: 4, gap: 7 }}>
              <Esqueleto largura="62%" altura={16} />
              <Esqueleto largura="34%" />
              <Esqueleto largura="88%" />
            </View>
          </View>
        </Cartao>
      ))}
    </EsqueletoPulsante>
  );
}
