import { View } from 'react-native';

import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  valor: number;
  /** White, on the ground's colour. */
  claro?: boolean;
  /** How many there are, beside a title. */
  destaque?: boolean;
}

/** The small number before a row. */
export const Numero = ({ valor, claro, destaque }: Props) => (
  <View
    style={{
      minWidth: 24,
      height: 24,
      paddingHorizontal: 5,
      borderRadius: 9,
      borderBottomRightRadius: 4,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: destaque ? cores.escolhido : claro ? cores.cartao : cores.quieto,
    }}
  >
    <Texto papel="status" cor={destaque ? cores.destaqueHero : undefined} maxFontSizeMultiplier={1}>
      {valor}
    </Texto>
  </View>
);
