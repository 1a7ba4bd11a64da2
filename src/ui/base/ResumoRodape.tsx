import { View } from 'react-native';

import { Texto } from '../Texto';

export interface PropsResumoRodape {
  rotulo: string;
  apoio?: string;
  valor: string;
}

/** What it comes to, in a row above the keys at the bottom. */
export function ResumoRodape({ rotulo, apoio, valor }: PropsResumoRodape) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, paddingBottom: 8 }}>
      <View style={{ flex: 1, minWidth: 0 }}>
        <Texto papel="rotulo">{rotulo}</Texto>
        {apoio ? <Texto papel="apoio">{apoio}</Texto> : null}
      </View>
      <Texto papel="numero" linhas={1}>
        {valor}
      </Texto>
    </View>
  );
}
