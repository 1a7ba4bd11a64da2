import type { FotoPreparada } from './preparar';

/** One picture of a gallery; the first is the cover. */
export interface FotoGaleria {
  /** Its address; for a picture that waits for the save, its local file. */
  url: string;
  pendente?: FotoPreparada;
}

const semRepetir = (fotos: readonly FotoGaleria[], limite: number) =>
  fotos
    .filter(({ url }, i) => url !== '' && fotos.findIndex((outra) => outra.url === url) === i)
    .slice(0, limite);

export const fotosDeEnderecos = (
  urls: readonly (string | null | undefined)[],
  limite: number,
): FotoGaleria[] =>
  semRepetir(
    urls.map((url) => ({ url: (url ?? '').trim() })),
    limite,
  );

export const juntarFotos = (fotos: readonly FotoGaleria[], novas: readonly FotoPreparada[], limite: number) =>
  semRepetir([...fotos, ...novas.map((pendente) => ({ url: pendente.uri, pendente }))], limite);

/** The same list when there is nothing to move. */
export function moverFoto(fotos: readonly FotoGaleria[], de: number, para: number): readonly FotoGaleria[] {
  const foto = fotos[de];
  if (!foto || !fotos[para] || de === para) return fotos;
  const outras = fotos.filter((_foto, i) => i !== de);
  return [...outras.slice(0, para), foto, ...outras.slice(para)];
}
