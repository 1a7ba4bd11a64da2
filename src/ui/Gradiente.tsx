import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { gradienteCheio, gradienteHero, gradienteMarca, gradienteNoite } from './tema';

type Props = {
  tipo: 'marca' | 'cheio' | 'hero' | 'inicio' | 'noite';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

const coresDe = {
  marca: gradienteMarca,
  cheio: gradienteCheio,
  hero: gradienteHero,
  inicio: gradienteHero,
  noite: gradienteNoite,
};
const direcoes = {
  marca: { start: { x: 0, y: 0.5 }, end: { x: 1, y: 0.5 } },
  cheio: { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } },
  hero: { start: { x: -0.012, y: 0.22 }, end: { x: 1.012, y: 0.78 } },
  noite: { start: { x: -0.012, y: 0.22 }, end: { x: 1.012, y: 0.78 } },
  inicio: { start: { x: 0.12, y: 0.02 }, end: { x: 0.88, y: 0.98 } },
};

/** The brand's gradient, the dark one under white text, the pale one of heroes, the navy one of the platform's people, and the pale one that fills a whole screen. */
export function Gradiente({ tipo, style, children }: Props) {
  return (
    <LinearGradient colors={coresDe[tipo]} {...direcoes[tipo]} style={style}>
      {children}
    </LinearGradient>
  );
}
