/*
 * Draws the dark head of a screen in layers: the gradient first, then the decorative tiles or what
 * the caller gives instead, then the content, which so lies on top. It keeps no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { G, Path } from 'react-native-svg';
import { Gradiente } from './Gradiente';
import { cores, espaco, gradienteMarca, raios } from './tema';

type Props = {
  /** Where the three pale tiles stand, below the status bar. */
  topoLadrilhos?: number;
  /** In their place. */
  ladrilhos?: ReactNode;
  /**
   * They alone, with the padding, give the head its height when the tiles are the built-in ones,
   * as those and the gradient are placed absolutely.
   */
  children: ReactNode;
};

/** The navy head of those who look after several companies. Its screen takes `noite`. */
export function HeroNoite({ topoLadrilhos = 52, ladrilhos, children }: Props) {
  const insets = useSafeAreaInsets();
  return (
    <View style={estilos.hero}>
      <Gradiente tipo="noite" style={[estilos.fundo, { top: -insets.top }]} />
      {ladrilhos ?? (
        <Svg
          aria-hidden
          width={140}
          height={44}
          viewBox="0 0 280 88"
          style={[estilos.ladrilhos, { top: topoLadrilhos }]}
        >
          <Path
            d="M44 0A44 44 0 0 1 88 44V78A10 10 0 0 1 78 88H44A44 44 0 0 1 44 0Z"
            fill={cores.branco}
            fillOpacity={0.05}
          />
          <G x={96}>
            <Path d={LISTRAS} fill={gradienteMarca[1]} fillOpacity={0.4} />
          </G>
          <G x={192}>
            <Path d={PENTE} fill={gradienteMarca[1]} fillOpacity={0.75} />
          </G>
        </Svg>
      )}
      {children}
    </View>
  );
}

/**
 * Three diagonal bands cut from a rounded square of 88 units. The drawing is shown at half its
 * size, so a tile is 44 points wide. These constants may stand below the component because they
 * are read only when it renders.
 */
const LISTRAS =
  'M26 0H62L3.6 29.2A26 26 0 0 1 26 0ZM82.6 10.2A26 26 0 0 1 88 26V29.5L0 73.5V51.5ZM88 51.5V62A26 26 0 0 1 62 88H26A26 26 0 0 1 16.2 87.4Z';
/**
 * A bar 22 units high with six teeth below it, each 8 wide and 8 apart.
 */
const PENTE =
  'M24 0H64A24 24 0 0 1 88 24V84A4 4 0 0 1 80 84V22H72V84A4 4 0 0 1 64 84V22H56V84A4 4 0 0 1 48 84V22H40V84A4 4 0 0 1 32 84V22H24V84A4 4 0 0 1 16 84V22H8V84A4 4 0 0 1 0 84V24A24 24 0 0 1 24 0Z';

const estilos = StyleSheet.create({
  hero: {
    paddingTop: 4,
    paddingBottom: 14,
    paddingHorizontal: espaco.tela,
    overflow: 'hidden',
    borderBottomLeftRadius: raios.hero,
    borderBottomRightRadius: raios.hero,
  },
  fundo: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  ladrilhos: { position: 'absolute', right: espaco.tela },
});
