import { prepararImagem, type ImagemEscolhida, type Retangulo } from '@/lib/device/imagens';

import type { PerfilFoto } from './perfis';

/** A local file, ready for its upload. */
export interface FotoPreparada {
  uri: string;
  type: string;
}

/** The middle of a picture in another proportion; undefined within one per cent of it, or without a size. */
export function recorteCentral(
  { largura, altura }: { largura: number; altura: number },
  alvo: { largura: number; altura: number },
): Retangulo | undefined {
  if (!(largura > 0 && altura > 0)) return undefined;
  const proporcao = alvo.largura / alvo.altura;
  const atual = largura / altura;
  if (Math.abs(atual - proporcao) / proporcao <= 0.01) return undefined;
  const corte =
    atual > proporcao ? { largura: altura * proporcao, altura } : { largura, altura: largura / proporcao };
  return {
    x: Math.round((largura - corte.largura) / 2),
    y: Math.round((altura - corte.altura) / 2),
    largura: Math.round(corte.largura),
    altura: Math.round(corte.altura),
  };
}

function medidas(imagem: ImagemEscolhida, preparo: NonNullable<PerfilFoto['preparo']>) {
  if ('altura' in preparo) {
    return { largura: preparo.largura, altura: preparo.altura, recorte: recorteCentral(imagem, preparo) };
  }
  if ('largura' in preparo) return { largura: preparo.largura };
  return { largura: Math.min(imagem.largura || preparo.larguraMaxima, preparo.larguraMaxima) };
}

/**
 * Always written anew: the picker copies into its own file where, when and with which phone a photo was taken.
 * Only drawings, which tell none of it, stay as they are where no size is asked for: a JPEG has neither
 * transparency nor movement.
 */
export async function prepararFoto(
  imagem: ImagemEscolhida,
  {
    preparo,
    qualidadeGaleria,
    transparente,
  }: Pick<PerfilFoto, 'preparo' | 'qualidadeGaleria' | 'transparente'>,
): Promise<FotoPreparada> {
  const { uri, tipo = '' } = imagem;
  if (!preparo && ['image/png', 'image/gif'].includes(tipo)) return { uri, type: tipo };
  const png = transparente === true && tipo === 'image/png';
  const nova = await prepararImagem(uri, {
    ...(preparo && medidas(imagem, preparo)),
    qualidade: preparo?.qualidade ?? qualidadeGaleria,
    png,
  });
  return { uri: nova.uri, type: png ? 'image/png' : 'image/jpeg' };
}
