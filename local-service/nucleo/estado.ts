/** Where the service keeps its data: each company its own, and what all of them share. */

interface Guarda {
  /** The service's clock; tests set it. */
  agora: () => Date;
  fatias: Map<symbol, unknown>;
}

/** What the companies share: users and their logins, the companies themselves, partners. */
export interface Plataforma extends Guarda {
  /** Whether the sample company is a large salon. */
  grande: boolean;
  /** By slug; filled when a company is first looked into. */
  estados: Map<string, Estado>;
}

/** One company's data. */
export interface Estado extends Guarda {
  plataforma: Plataforma;
  slug: string;
  /** Whether it starts with the sample company's data; any other company starts with nothing. */
  amostra: boolean;
}

export const criarPlataforma = (agora: () => Date = () => new Date()): Plataforma => ({
  agora,
  grande: process.env.QAV_AMOSTRA === 'grande',
  fatias: new Map(),
  estados: new Map(),
});

function guardar<G extends Guarda, T>(semear: (guarda: G) => T): (guarda: G) => T {
  const chave = Symbol('fatia');
  return (guarda) => {
    if (!guarda.fatias.has(chave)) guarda.fatias.set(chave, semear(guarda));
    return guarda.fatias.get(chave) as T;
  };
}

/**
 * A concern's own part of a company's data, seeded when it is first asked for. Other concerns read it through
 * the accessor that this gives back.
 */
export const fatia = <T>(semear: (estado: Estado) => T) => guardar(semear);

/** The same for what all companies share. */
export const fatiaDaPlataforma = <T>(semear: (plataforma: Plataforma) => T) => guardar(semear);
