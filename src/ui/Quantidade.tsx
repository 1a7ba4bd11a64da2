import { View } from 'react-native';

import { cores, petala } from './tema';
import { Texto } from './Texto';

interface Props {
  texto: string | number;
  /** Within a chip, which may itself be chosen. */
  noChip?: 'solto' | 'escolhido';
}

/** How many there are behind a segment, a chip or a heading. */
export function Quantidade({ texto, noChip }: Props) {
  if (noChip) {
    const escolhido = noChip === 'escolhido';
    return (
      <View
        style={[
          { minWidth: 22, height: 22, paddingHorizontal: 5, marginRight: -6 },
          { alignItems: 'center', justifyContent: 'center', ...petala(22) },
          { backgroundColor: escolhido ? cores.branco : cores.quieto },
        ]}
      >
        <Texto papel="pilula" cor={escolhido ? cores.marinho : undefined} maxFontSizeMultiplier={1}>
          {texto}
        </Texto>
      </View>
    );
  }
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
