import { View } from 'react-native';

import { cores, petala } from '../tema';
import { Texto } from '../Texto';

interface Props {
  texto: string | number;
  /** Within a chip, which may itself be chosen. */
  noChip?: 'solto' | 'escolhido';
  /** Within a segment, where nobody waits for what is counted. */
  noSegmento?: 'solto' | 'escolhido';
}

const FUNDOS_NO_CHIP = { solto: cores.quieto, escolhido: cores.branco };
const FUNDOS_NO_SEGMENTO = { solto: cores.trilho, escolhido: cores.escolhido };

/** How many there are behind a segment, a chip or a heading. */
export function Quantidade({ texto, noChip, noSegmento }: Props) {
  const estado = noChip ?? noSegmento;
  if (estado) {
    const fundos = noChip ? FUNDOS_NO_CHIP : FUNDOS_NO_SEGMENTO;
    return (
      <View
        style={[
          { minWidth: 22, height: 22, paddingHorizontal: 5, marginRight: noSegmento ? 0 : -6 },
          { alignItems: 'center', justifyContent: 'center', ...petala(22) },
          { backgroundColor: fundos[estado] },
        ]}
      >
        <Texto
          papel="pilula"
          cor={estado === 'escolhido' ? cores.marinho : undefined}
          maxFontSizeMultiplier={1}
        >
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
