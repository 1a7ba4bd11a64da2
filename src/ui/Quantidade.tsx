import { View } from 'react-native';

import { cores } from './tema';
import { Texto } from './Texto';

/** How many there are behind a segment, a chip or a heading. */
export function Quantidade({ texto }: { texto: string | number }) {
  return (
    <View
      style={{
        minWidth: 20,
        height: 20,
        borderRadius: 10,
        paddingHorizontal: 5,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: cores.marinho,
      }}
    >
      <Texto papel="tecla" peso={700} cor={cores.branco} maxFontSizeMultiplier={1}>
        {texto}
      </Texto>
    </View>
  );
}
