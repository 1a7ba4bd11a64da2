/*
 * Draws a petal-shaped badge in the accent colour, with the logo inset in it or, where there is
 * none, the initials.
 */
import { StyleSheet, View } from 'react-native';

import { Imagem } from '@/ui/Imagem';
import { petala } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { sobreCor } from '../pecas/contraste';

interface Props {
  tamanho: number;
  borda: number;
  logo: string;
  iniciais: string;
  cor: string;
}

/** The logo on the accent colour, which shows around it. */
export function LogoPrevia({ tamanho, borda, logo, iniciais, cor }: Props) {
  // The border is the outer view's padding, so it comes off on both sides: 72 with a border of 4
  // leaves 64. The logo's own outline is made for this inner size, not for the outer one.
  const dentro = tamanho - 2 * borda;
  return (
    <View
      style={[{ width: tamanho, height: tamanho, padding: borda, backgroundColor: cor }, petala(tamanho)]}
    >
      {logo ? (
        <View style={[{ width: dentro, height: dentro, overflow: 'hidden' }, petala(dentro)]}>
          <Imagem source={logo} contentFit="cover" style={StyleSheet.absoluteFill} />
        </View>
      ) : (
        <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
          <Texto papel={tamanho > 50 ? 'numero' : 'rotulo'} cor={sobreCor(cor)}>
            {iniciais}
          </Texto>
        </View>
      )}
    </View>
  );
}
