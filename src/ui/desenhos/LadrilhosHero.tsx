/*
 * Draws a decorative patchwork of flat shapes in the top right corner of its parent, from fixed
 * lists of pieces. Each shape is a path on an 88-unit square, and a piece adds its grid cell,
 * colour and opacity. The component picks one list by name and moves each path to its cell, so a
 * new arrangement needs data only.
 */
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { cores, gradienteMarca } from '../tema';

const [, teal, azul] = gradienteMarca;
const branco = cores.branco;

/**
 * The two inner arcs run against the outer ones, so the default nonzero fill leaves a round hole:
 * radius 25 inside 44, a band 19 wide. Drawn the same way round, the disc would be solid.
 */
const ARO = 'M44 0A44 44 0 0 1 44 88A44 44 0 0 1 44 0ZM44 19A25 25 0 0 0 44 69A25 25 0 0 0 44 19Z';
const PETALA = 'M44 0A44 44 0 0 1 88 44V78A10 10 0 0 1 78 88H44A44 44 0 0 1 44 0Z';
const PETALA_VIRADA = 'M44 0A44 44 0 0 1 88 44A44 44 0 0 1 44 88H10A10 10 0 0 1 0 78V44A44 44 0 0 1 44 0Z';
/**
 * The rounded corners are part of the stripes' own outlines, so the tile needs no clip.
 */
const LISTRAS =
  'M26 0H62L3.6 29.2A26 26 0 0 1 26 0ZM82.6 10.2A26 26 0 0 1 88 26V29.5L0 73.5V51.5ZM88 51.5V62A26 26 0 0 1 62 88H26A26 26 0 0 1 16.2 87.4Z';
const PENTE =
  'M24 0H64A24 24 0 0 1 88 24V84A4 4 0 0 1 80 84V22H72V84A4 4 0 0 1 64 84V22H56V84A4 4 0 0 1 48 84V22H40V84A4 4 0 0 1 32 84V22H24V84A4 4 0 0 1 16 84V22H8V84A4 4 0 0 1 0 84V24A24 24 0 0 1 24 0Z';

/**
 * `coluna` runs 0 to 3 and `linha` 0 to 1; beyond that a piece lies outside the viewBox. One piece
 * to a cell, since the two together are its React key.
 */
interface Peca {
  coluna: number;
  linha: number;
  d: string;
  cor: string;
  opacidade: number;
}

const DIA: readonly Peca[] = [
  { coluna: 0, linha: 0, d: ARO, cor: branco, opacidade: 0.35 },
  { coluna: 1, linha: 0, d: PETALA, cor: branco, opacidade: 0.5 },
  { coluna: 2, linha: 0, d: LISTRAS, cor: teal, opacidade: 0.26 },
  { coluna: 3, linha: 0, d: PENTE, cor: teal, opacidade: 0.5 },
  { coluna: 1, linha: 1, d: PENTE, cor: branco, opacidade: 0.36 },
  { coluna: 2, linha: 1, d: ARO, cor: branco, opacidade: 0.55 },
  { coluna: 3, linha: 1, d: PETALA_VIRADA, cor: azul, opacidade: 0.34 },
];

/** On navy: beside the title alone, below the keys. */
const NOITE_TITULO: readonly Peca[] = [
  { coluna: 0, linha: 1, d: PETALA, cor: branco, opacidade: 0.05 },
  { coluna: 1, linha: 1, d: LISTRAS, cor: teal, opacidade: 0.45 },
  { coluna: 2, linha: 1, d: ARO, cor: branco, opacidade: 0.14 },
  { coluna: 3, linha: 1, d: PENTE, cor: teal, opacidade: 0.8 },
];
const NOITE: readonly Peca[] = [
  { coluna: 1, linha: 0, d: ARO, cor: branco, opacidade: 0.05 },
  { coluna: 2, linha: 0, d: LISTRAS, cor: teal, opacidade: 0.45 },
  { coluna: 3, linha: 0, d: PENTE, cor: teal, opacidade: 0.8 },
  { coluna: 2, linha: 1, d: PETALA, cor: branco, opacidade: 0.12 },
  { coluna: 3, linha: 1, d: PETALA_VIRADA, cor: azul, opacidade: 0.7 },
];
/** The same, quieter: beside a greeting. */
const NOITE_SAUDACAO: readonly Peca[] = [
  { coluna: 1, linha: 1, d: PETALA, cor: branco, opacidade: 0.05 },
  { coluna: 2, linha: 1, d: LISTRAS, cor: teal, opacidade: 0.4 },
  { coluna: 3, linha: 1, d: PENTE, cor: teal, opacidade: 0.75 },
];
const DESENHOS = {
  dia: DIA,
  noite: NOITE,
  noiteTitulo: NOITE_TITULO,
  noiteSaudacao: NOITE_SAUDACAO,
};
export type DesenhoHero = keyof typeof DESENHOS;

/** The pale tiles behind a hero without a refresh key: they fade out towards the text on the left. */
export function LadrilhosHero({ desenho = 'dia' }: { desenho?: DesenhoHero }) {
  // Cells are 96 apart: 88 of tile and 8 of gap. Column 3, row 1 moves by 288 and 96 and ends at
  // 376 and 184, the viewBox's far corner. The Svg is half that size, so a tile measures 44.
  // Touches pass through to what lies beneath.
  return (
    <View aria-hidden style={{ position: 'absolute', right: 16, top: 4, pointerEvents: 'none' }}>
      <Svg width={188} height={92} viewBox="0 0 376 184">
        {DESENHOS[desenho].map(({ coluna, linha, d, cor, opacidade }) => (
          <Path
            key={`${coluna}-${linha}`}
            d={d}
            fill={cor}
            fillOpacity={opacidade}
            transform={`translate(${coluna * 96} ${linha * 96})`}
          />
        ))}
      </Svg>
    </View>
  );
}
