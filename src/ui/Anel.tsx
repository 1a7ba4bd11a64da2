/*
 * Draws a ring with a text in its middle, filled clockwise from the top by `valor`. From 1 up a
 * single circle in `cor` is enough; between 0 and 1 an arc lies over the track, and at 0 the track
 * is left alone.
 */
import { View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { cores, tons } from './tema';
import { Texto } from './Texto';

type Props = {
  /** Written inside: "6,3%". */
  texto: string;
  /** 0 to 1; the ring is whole by itself. */
  valor?: number;
  tamanho?: number;
  cor?: string;
  trilho?: string;
  rotulo?: string;
};

export function Anel({
  texto,
  valor = 1,
  tamanho = 60,
  cor = tons.vermelho.linha,
  trilho = cores.trilho,
  rotulo,
}: Props) {
  // Half of the 8-point stroke falls outside the radius: 60 / 2 - 4 = 26 keeps it within the box.
  const raio = tamanho / 2 - 4;
  // The dash is a share of this length: with a radius of 26 it is about 163, so 0.25 draws about
  // 41.
  const volta = 2 * Math.PI * raio;
  const centro = tamanho / 2;
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={rotulo ?? texto}
      style={{ width: tamanho, height: tamanho, alignItems: 'center', justifyContent: 'center' }}
    >
      <Svg width={tamanho} height={tamanho} style={{ position: 'absolute' }}>
        <Circle
          cx={centro}
          cy={centro}
          r={raio}
          fill="none"
          stroke={valor >= 1 ? cor : trilho}
          strokeWidth={8}
        />
        {valor > 0 && valor < 1 && (
          <Circle
            cx={centro}
            cy={centro}
            r={raio}
            fill="none"
            stroke={cor}
            strokeWidth={8}
            strokeLinecap="round"
            strokeDasharray={`${volta * valor} ${volta}`}
            transform={`rotate(-90 ${centro} ${centro})`}
          />
        )}
      </Svg>
      <Texto papel="apoio" peso={700} cor={cores.marinho} maxFontSizeMultiplier={1}>
        {texto}
      </Texto>
    </View>
  );
}
