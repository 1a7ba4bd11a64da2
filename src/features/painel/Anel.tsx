import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { cores, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

const LADO = 60;
const TRACO = 8;

/** A rate within its ring, which is always whole: it draws the eye, and measures nothing. */
export function Anel({ texto, rotulo }: { texto: string; rotulo: string }) {
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={rotulo} style={estilos.anel}>
      <Svg width={LADO} height={LADO} style={StyleSheet.absoluteFill}>
        <Circle
          cx={LADO / 2}
          cy={LADO / 2}
          r={(LADO - TRACO) / 2}
          fill="none"
          stroke={tons.vermelho.linha}
          strokeWidth={TRACO}
        />
      </Svg>
      <Texto papel="apoio" peso={700} cor={cores.marinho} maxFontSizeMultiplier={1}>
        {texto}
      </Texto>
    </View>
  );
}

const estilos = StyleSheet.create({
  anel: { width: LADO, height: LADO, alignItems: 'center', justifyContent: 'center' },
});
