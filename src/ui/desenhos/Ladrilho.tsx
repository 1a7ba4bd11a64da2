/*
 * Draws small decorative tiles: a name picks its shapes from a table that is built once, when the
 * module loads, and the component scales them to the asked size. Every drawing is laid out on a
 * grid of 88 by 88, which the viewBox maps onto `tamanho`, so the coordinates hold at any size.
 * Tiles that fill the whole square get their round corners from the frame; the others have their
 * outline in their own paths.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { cores, coresDesenho, gradienteMarca } from '../tema';

/**
 * A new name needs a drawing in `desenhos`, which the Record type enforces. If it fills the square
 * it also belongs in `quadrados`, which nothing enforces.
 */
export type NomeLadrilho =
  'listras' | 'pente' | 'espelho' | 'tesoura' | 'esmalte' | 'petalas' | 'calendario' | 'clinica' | 'presente';

/**
 * Taken by position: reordering the gradient in the theme would recolour the tiles.
 */
const [verde, teal, azul] = gradienteMarca;
const branco = cores.branco;
const marinho = cores.marinho;

/**
 * One closed outline: a back 22 deep with corners of radius 24, and six teeth. Teeth and gaps are
 * 8 wide each, 6 × 8 + 5 × 8 = 88, and the arcs of radius 4 round the tips from 84 down to 88.
 */
const PENTE =
  'M24 0H64A24 24 0 0 1 88 24V84A4 4 0 0 1 80 84V22H72V84A4 4 0 0 1 64 84V22H56V84A4 4 0 0 1 48 84V22H40V84A4 4 0 0 1 32 84V22H24V84A4 4 0 0 1 16 84V22H8V84A4 4 0 0 1 0 84V24A24 24 0 0 1 24 0Z';

const desenhos: Record<NomeLadrilho, ReactNode> = {
  listras: (
    <>
      <Rect width={88} height={88} fill={branco} />
      <Path
        fill={azul}
        d="M0 -2L88 -46V-26L0 18ZM0 38L88 -6V14L0 58ZM0 78L88 34V54L0 98ZM0 118L88 74V94L0 138Z"
      />
    </>
  ),
  pente: <Path fill={teal} d={PENTE} />,
  espelho: (
    <>
      <Circle cx={44} cy={44} r={44} fill={teal} />
      <Circle cx={44} cy={44} r={27} fill={branco} />
      <Path
        d="M32 49L49 32M42 54L54 42"
        fill="none"
        stroke={coresDesenho.brilho}
        strokeWidth={6}
        strokeLinecap="round"
      />
    </>
  ),
  tesoura: (
    <>
      <Path fill={marinho} d="M44 0H78A10 10 0 0 1 88 10V44A44 44 0 0 1 0 44A44 44 0 0 1 44 0Z" />
      <G fill="none" stroke={branco} strokeWidth={6.5}>
        <Circle cx={29} cy={62} r={8.5} />
        <Circle cx={59} cy={62} r={8.5} />
      </G>
      <Path fill={branco} d="M31 55L54.4 17.6A4.4 4.4 0 0 1 62 22L39 59Z" />
      <Path fill={branco} d="M57 55L33.6 17.6A4.4 4.4 0 0 0 26 22L49 59Z" />
      <Circle cx={44} cy={42} r={2.6} fill={marinho} />
    </>
  ),
  esmalte: (
    <>
      <Path fill={marinho} d="M44 0A44 44 0 0 1 88 44V78A10 10 0 0 1 78 88H44A44 44 0 0 1 44 0Z" />
      <Path fill={branco} d="M41 14H47A5 5 0 0 1 52 19L53 38H35L36 19A5 5 0 0 1 41 14Z" />
      <Rect x={23} y={42} width={42} height={32} rx={12} fill={branco} />
      <Path fill={teal} d="M28 54H60V62A7 7 0 0 1 53 69H35A7 7 0 0 1 28 62Z" />
    </>
  ),
  presente: (
    <>
      <Path fill={marinho} d="M44 0A44 44 0 0 1 88 44V78A10 10 0 0 1 78 88H44A44 44 0 0 1 44 0Z" />
      <Path
        fill={verde}
        d="M31 14A12 12 0 0 1 43 26V35H31A10.5 10.5 0 0 1 31 14ZM57 14A12 12 0 0 0 45 26V35H57A10.5 10.5 0 0 0 57 14Z"
      />
      <Path
        fill={branco}
        d="M25 37H40V47H21V41A4 4 0 0 1 25 37ZM48 37H63A4 4 0 0 1 67 41V47H48ZM25 51H40V71H31A6 6 0 0 1 25 65ZM48 51H63V65A6 6 0 0 1 57 71H48Z"
      />
      <Path fill={verde} d="M41 37H47V71H41Z" />
    </>
  ),
  petalas: (
    <>
      <Path
        fill={verde}
        d="M44 0A44 44 0 0 1 88 44A44 44 0 0 1 44 88H10A10 10 0 0 1 0 78V44A44 44 0 0 1 44 0Z"
      />
      <Path
        fill={coresDesenho.verdeMedio}
        d="M30 28A30 30 0 0 1 60 58A30 30 0 0 1 30 88H10A10 10 0 0 1 0 78V58A30 30 0 0 1 30 28Z"
      />
      <Path
        fill={coresDesenho.verdeClaro}
        d="M16 56A16 16 0 0 1 32 72A16 16 0 0 1 16 88H10A10 10 0 0 1 0 78V72A16 16 0 0 1 16 56Z"
      />
    </>
  ),
  calendario: (
    <>
      <Rect width={88} height={88} fill={verde} />
      <Path fill={branco} d="M9 28H79V62A17 17 0 0 1 62 79H26A17 17 0 0 1 9 62Z" />
      <Path d="M30 11V18M58 11V18" stroke={branco} strokeWidth={6} strokeLinecap="round" />
      <Path
        d="M26 44H26.1M44 44H44.1M62 44H62.1M26 62H26.1M44 62H44.1"
        stroke={coresDesenho.verdePonto}
        strokeWidth={11}
        strokeLinecap="round"
      />
      <Circle cx={62} cy={62} r={5.5} fill={marinho} />
    </>
  ),
  clinica: (
    <>
      <Rect width={88} height={88} fill={azul} />
      <Path
        fill={branco}
        d="M37 19H51A5 5 0 0 1 56 24V32H64A5 5 0 0 1 69 37V51A5 5 0 0 1 64 56H56V64A5 5 0 0 1 51 69H37A5 5 0 0 1 32 64V56H24A5 5 0 0 1 19 51V37A5 5 0 0 1 24 32H32V24A5 5 0 0 1 37 19Z"
      />
    </>
  ),
};

/**
 * Those whose ground is a Rect over the full 88, with sharp corners. The frame rounds them in
 * proportion: at the default 44 the radius is 44 × 0.295, about 13.
 */
const quadrados: NomeLadrilho[] = ['listras', 'calendario', 'clinica'];

/** A salon tile of the heroes. The two navy ones (tesoura, esmalte) only go on light grounds. */
export function Ladrilho({ nome, tamanho = 44 }: { nome: NomeLadrilho; tamanho?: number }) {
  // Mere decoration, so screen readers are told to pass over it.
  return (
    <View
      aria-hidden
      style={{
        width: tamanho,
        height: tamanho,
        overflow: 'hidden',
        borderRadius: quadrados.includes(nome) ? tamanho * 0.295 : 0,
      }}
    >
      <Svg width={tamanho} height={tamanho} viewBox="0 0 88 88">
        {desenhos[nome]}
      </Svg>
    </View>
  );
}
