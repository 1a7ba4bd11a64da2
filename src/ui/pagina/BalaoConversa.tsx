import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { cores, sombras } from '../tema';
import { Texto } from '../Texto';

interface Props {
  texto: string;
  /** The small line at its foot: when, and whether it was read. */
  hora?: string;
  style?: StyleProp<ViewStyle>;
}

/** A message as it stands in the chat of the person who gets it. */
export function BalaoConversa({ texto, hora, style }: Props) {
  return (
    <View style={[estilos.balao, style]}>
      <Texto papel="corpo" peso={400}>
        {texto}
      </Texto>
      {hora ? (
        <Texto papel="dica" style={estilos.hora}>
          {hora}
        </Texto>
      ) : null}
    </View>
  );
}

const estilos = StyleSheet.create({
  balao: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    backgroundColor: cores.cartao,
    borderRadius: 20,
    borderTopLeftRadius: 6,
    paddingHorizontal: 14,
    paddingVertical: 10,
    ...sombras.cartao,
  },
  hora: { textAlign: 'right' },
});
