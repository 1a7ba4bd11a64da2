/*
 * Draws two accumulated lines with shaded areas, a grid, point marks and the closing values, in a
 * fixed space of 308 by 142 units. The points of each series are turned into coordinates once, and
 * the paths, circles and labels are all drawn from those. The same shapes are painted twice
 * through two clips that meet at today's point, full on the left and faint on the right. The day
 * labels are ordinary text below the SVG.
 */
import { Fragment, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, {
  Circle,
  ClipPath,
  Defs,
  G,
  LinearGradient,
  Path,
  Rect,
  Stop,
  Text as TextoSvg,
} from 'react-native-svg';

import { useEstreita } from '@/ui/larguras';
import { cores, fontes, tons } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { montarAreaPath, montarLinhaPath, pontosDoGrafico, type PontoSerieStatus } from '../modelo/serie';

interface Props {
  pontos: readonly PontoSerieStatus[];
  /**
   * Compared as text with each point's date, so both must be written in the same form, and one
   * that sorts by time, such as year-month-day.
   */
  hoje: string;
}

/**
 * The order counts: the index here is also the index into the label heights, and the second series
 * is painted over the first. `opacidade` holds the top and bottom strength of the shading.
 */
const SERIES = [
  { campo: 'concluidos', cor: tons.verde.forte, texto: tons.verde.texto, opacidade: [0.28, 0.03] },
  { campo: 'cancelados', cor: tons.rosa.forte, texto: tons.rosa.texto, opacidade: [0.22, 0.02] },
] as const;

const GRADE = [10, 46, 82, 118];

/** Concluded against cancelled, summed up. What lies after today is pale: nothing has happened there yet. */
export function GraficoStatus({ pontos, hoje }: Props) {
  // Prefixes the clip and gradient ids, so two charts on one screen don't pick up each other's
  // definitions.
  const id = useId();
  const estreita = useEstreita();
  const desenhos = SERIES.map((serie) => ({ ...serie, lugares: pontosDoGrafico(pontos, serie.campo) }));
  // Finds the first later day, which marks the border only if the points are in date order.
  const depois = pontos.findIndex(({ data }) => data > hoje);
  // The cut falls on the last point that is not after today: if index 3 is the first later day,
  // the x of point 2 is used. With no later day it is 308, the full width, and the faint part has
  // no width. If all days are later, the index is held at 0 and the cut is at the first point. The
  // x comes from the first series and serves both.
  const corte = depois < 0 ? 308 : (desenhos[0]!.lugares[Math.max(0, depois - 1)]?.x ?? 308);
  // These heights are for the labels alone; the circles stay at their true y.
  const valores = afastar(desenhos.map(({ lugares }) => lugares.at(-1)?.y ?? 0));
  return (
    <View>
      <Svg width="100%" height={142} viewBox="0 0 308 142" aria-hidden>
        <Defs>
          <ClipPath id={`${id}passado`}>
            <Rect x={0} y={0} width={corte} height={142} />
          </ClipPath>
          <ClipPath id={`${id}futuro`}>
            <Rect x={corte} y={0} width={308 - corte} height={142} />
          </ClipPath>
          {desenhos.map(({ campo, cor, opacidade: [cima, baixo] }) => (
            <LinearGradient key={campo} id={id + campo} x1="0" y1="0" x2="0" y2="1">
              <Stop offset="0" stopColor={cor} stopOpacity={cima} />
              <Stop offset="1" stopColor={cor} stopOpacity={baixo} />
            </LinearGradient>
          ))}
        </Defs>
        {GRADE.map((y) => (
          <Path key={y} d={`M24 ${y}H296`} stroke={cores.marinho} strokeOpacity={0.1} />
        ))}
        {(['passado', 'futuro'] as const).map((parte) => (
          <G key={parte} clipPath={`url(#${id}${parte})`} opacity={parte === 'futuro' ? 0.3 : 1}>
            {desenhos.map(({ campo, lugares }) => (
              <Path key={campo} d={montarAreaPath(lugares)} fill={`url(#${id}${campo})`} />
            ))}
            {desenhos.map(({ campo, cor, lugares }) => (
              <Path
                key={campo}
                d={montarLinhaPath(lugares)}
                fill="none"
                stroke={cor}
                strokeWidth={3}
                strokeLinecap="round"
                strokeLinejoin="round"
              />
            ))}
          </G>
        ))}
        {desenhos.map(({ campo, cor, texto, lugares }, serie) =>
          lugares.map(({ x, y, valor }, i) => {
            const ultimo = i === lugares.length - 1;
            // Earlier points get a small dot when their value is above 0, so a flat start at zero
            // stays bare. The last point is marked whatever its value.
            if (!ultimo)
              return valor > 0 && <Circle key={campo + i} cx={x} cy={y} r={1.4} fill={cores.marinho} />;
            return (
              <Fragment key={campo + i}>
                <Circle cx={x} cy={y} r={4.5} fill={cores.marinho} stroke={cor} strokeWidth={3} />
                {!estreita && (
                  <TextoSvg
                    x={x + 8}
                    y={valores[serie]! + 4}
                    fontFamily={fontes[700]}
                    fontSize={12}
                    fill={texto}
                  >
                    {valor}
                  </TextoSvg>
                )}
              </Fragment>
            );
          }),
        )}
      </Svg>
      <View pointerEvents="none" style={estilos.eixo}>
        {marcas(pontos).map(({ data, label }) => (
          <Texto key={data} papel="dica">
            {label}
          </Texto>
        ))}
      </View>
    </View>
  );
}

/** The two last values side by side, never one over the other. */
function afastar([a = 0, b = 0]: number[]): [number, number] {
  // Labels need 14 units between them, and the missing part is shared equally. For 50 and 56, 8
  // are missing, so each moves 4 and they land on 46 and 60.
  const falta = 14 - Math.abs(a - b);
  if (falta <= 0) return [a, b];
  const meio = falta / 2;
  // The one already higher up (smaller y) goes further up, so the labels never swap sides. Equal
  // values count as the first being higher: 50 and 50 become 43 and 57.
  return a <= b ? [a - meio, b + meio] : [a + meio, b - meio];
}

/** With many days only the first, the middle and the last are named. */
const marcas = (pontos: readonly PontoSerieStatus[]) =>
  pontos.length <= 6
    ? pontos
    : [pontos[0]!, pontos[Math.floor(pontos.length / 2)]!, pontos[pontos.length - 1]!];

/**
 * The width limit matches the 308 units of the drawing, and the negative margin lifts the labels
 * into its bottom strip, below the last grid line: 142 - 18 = 124, against 118.
 */
const estilos = StyleSheet.create({
  eixo: {
    width: '100%',
    maxWidth: 308,
    alignSelf: 'center',
    paddingLeft: 9,
    marginTop: -18,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
});
