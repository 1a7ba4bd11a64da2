/*
 * Shows the assistant's picture cropped to a circle, hidden from screen readers on both platforms,
 * and passes on her two images for use elsewhere.
 */
import { View } from 'react-native';

import NIVI_AVATAR from '@assets/nivi-avatar.webp';
import NIVI_RETRATO from '@assets/nivi-retrato.webp';
import { Imagem } from '@/ui/Imagem';
import { cores } from '@/ui/tema';

export { NIVI_AVATAR, NIVI_RETRATO };

/** Nivi, the assistant, in a circle. */
export function NiviAvatar({ tamanho = 44 }: { tamanho?: number }) {
  // Half the side as radius makes the circle: 44 gives 22. The border lies within that size, which
  // leaves 40 for the picture.
  return (
    <View
      aria-hidden
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
      style={{
        width: tamanho,
        height: tamanho,
        borderRadius: tamanho / 2,
        borderWidth: 2,
        borderColor: cores.branco,
        backgroundColor: cores.marca,
        overflow: 'hidden',
      }}
    >
      <Imagem source={NIVI_AVATAR} contentFit="cover" accessible={false} style={{ flex: 1 }} />
    </View>
  );
}
