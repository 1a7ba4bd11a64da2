import { View, type StyleProp, type ViewStyle } from 'react-native';

import { cores, espaco } from '../tema';
import { Texto } from '../Texto';

interface Props {
  /** "23 clientes encontrados" */
  texto: string;
  /** At the right: "Página 1 de 3". */
  apoio?: string;
  style?: StyleProp<ViewStyle>;
}

/** How much a list holds, in the line above it. Read out when it changes. */
export function ResumoLista({ texto, apoio, style }: Props) {
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[
        {
          flexDirection: 'row',
          justifyContent: 'space-between',
          gap: 12,
          paddingTop: 4,
          paddingBottom: 8,
          paddingHorizontal: espaco.tela,
        },
        style,
      ]}
    >
      <Texto papel="apoio" peso={700} cor={cores.marinho} style={{ lineHeight: 20, flexShrink: 1 }}>
        {texto}
      </Texto>
      {apoio ? (
        <Texto papel="apoio" style={{ lineHeight: 20 }}>
          {apoio}
        </Texto>
      ) : null}
    </View>
  );
}
