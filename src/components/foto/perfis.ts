/** What the phone makes of a picked picture before it is sent. */
type Preparo =
  /** At most this wide; a narrower picture keeps its width. */
  | { larguraMaxima: number; qualidade: number }
  /** Always this wide. */
  | { largura: number; qualidade: number }
  /** Exactly this large, cropped around the centre where the proportion differs. */
  | { largura: number; altura: number; qualidade: number };

export interface PerfilFoto {
  /** The proportion that the gallery's own crop offers. Left out: no crop. */
  recorte?: [number, number];
  qualidadeGaleria: number;
  /** Left out: neither cropped nor resized. */
  preparo?: Preparo;
  /** A PNG stays one: a JPEG would be black wherever a logo is cut out. Any other picture becomes a JPEG. */
  transparente?: true;
  /** How often the upload is tried in all. */
  tentativas: 1 | 3;
}

const empresa = (
  recorte: [number, number] | undefined,
  qualidadeGaleria: number,
  [largura, altura, qualidade]: [number, number, number],
): PerfilFoto => ({
  recorte,
  qualidadeGaleria,
  preparo: { largura, altura, qualidade },
  tentativas: 3,
});

/** Each kind of picture with its crop, its size and its patience. */
export const perfisFoto = {
  assistente: {
    recorte: [1, 1],
    qualidadeGaleria: 0.8,
    preparo: { largura: 900, qualidade: 0.78 },
    tentativas: 1,
  },
  servico: {
    recorte: [4, 3],
    qualidadeGaleria: 0.65,
    preparo: { larguraMaxima: 1200, qualidade: 0.72 },
    tentativas: 3,
  },
  profissional: {
    recorte: [1, 1],
    qualidadeGaleria: 0.7,
    preparo: { larguraMaxima: 900, qualidade: 0.78 },
    tentativas: 3,
  },
  pacote: {
    recorte: [16, 9],
    qualidadeGaleria: 0.82,
    preparo: { larguraMaxima: 1400, qualidade: 0.78 },
    tentativas: 1,
  },
  produto: { qualidadeGaleria: 0.86, tentativas: 1 },
  logo: { ...empresa([1, 1], 0.72, [900, 900, 0.78]), transparente: true },
  capa: empresa([5, 2], 0.72, [1600, 640, 0.74]),
  landingWeb: empresa([96, 31], 0.88, [1920, 620, 0.74]),
  landingMobile: empresa([9, 10], 0.88, [1080, 1200, 0.74]),
  landingSobre: empresa([42, 43], 1, [840, 860, 0.82]),
  landingContato: empresa([170, 153], 1, [680, 612, 0.82]),
  landingGaleria: empresa(undefined, 0.78, [1600, 640, 0.74]),
  comunicacao: { qualidadeGaleria: 0.8, tentativas: 1 },
  destaqueLogin: { recorte: [4, 5], qualidadeGaleria: 0.8, tentativas: 1 },
} as const satisfies Record<string, PerfilFoto>;
