import type { ImageStyle, StyleProp } from 'react-native';

import { useImagemPrivada } from '@/lib/device/imagemPrivada';
import { fonteFotoFicha, type SessaoFichas } from '@/services/fichas';
import { Imagem } from '@/ui/Imagem';

interface Props {
  sessao: SessaoFichas;
  fichaId: number;
  fotoId: number;
  /** The whole photo, with room around it; without it, a square's worth of it. */
  inteira?: boolean;
  rotulo?: string;
  style?: StyleProp<ImageStyle>;
}

/** A photo of a form. It is never written to the phone's storage. */
export function FotoPrivada({ sessao, fichaId, fotoId, inteira, rotulo, style }: Props) {
  const { cacheKey, ...origem } = fonteFotoFicha(sessao, fichaId, fotoId);
  // Another company, entered later on the same phone, may have forms and photos with the same ids.
  const fonte = useImagemPrivada({ ...origem, cacheKey: `${sessao.slug}-${cacheKey}` });
  return (
    <Imagem
      source={fonte}
      cachePolicy="memory"
      recyclingKey={`${fichaId}-${fotoId}`}
      contentFit={inteira ? 'contain' : 'cover'}
      transition={150}
      accessibilityLabel={rotulo}
      style={style}
    />
  );
}
