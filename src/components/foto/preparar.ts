import { prepararJpeg, type ImagemEscolhida, type Retangulo } from '@/lib/device/imagens';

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

export async function prepararFoto(
  imagem: ImagemEscolhida,
  { preparo }: Pick<PerfilFoto, 'preparo'>,
): Promise<FotoPreparada> {
  if (!preparo) return { uri: imagem.uri, type: imagem.tipo || 'image/jpeg' };
  const { qualidade } = preparo;
  const medidas =
    'altura' in preparo
      ? { largura: preparo.largura, altura: preparo.altura, recorte: recorteCentral(imagem, preparo) }
      : 'largura' in preparo
        ? { largura: preparo.largura }
        : { largura: Math.min(imagem.largura || preparo.larguraMaxima, preparo.larguraMaxima) };
  const { uri } = await prepararJpeg(imagem.uri, { ...medidas, qualidade });
  return { uri, type: 'image/jpeg' };
}
