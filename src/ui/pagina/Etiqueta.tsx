/*
 * Draws a small bordered tag with an optional icon, its line, background and text all from one
 * tone.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Icone, type NomeIcone } from '../Icone';
import { tons, type Tom } from '../tema';
import { Texto } from '../Texto';

type Props = { texto: string; icone?: NomeIcone; tom?: Tom; style?: StyleProp<ViewStyle> };

/** A 26 high tag with a line: what is known about a client. */
export function Etiqueta({ texto, icone, tom = 'cinza', style }: Props) {
  // The icon and the words share the tone's text colour. The words keep to one line and shrink
  // before they push past the tag, and the caller's `style` overrides the measures below.
  const cor = tons[tom];
  return (
    <View
      style={[
        {
          minHeight: 26,
          borderRadius: 9,
          borderWidth: 1,
          borderColor: cor.linha,
          backgroundColor: cor.fundo,
          paddingHorizontal: 8,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 4,
        },
        style,
      ]}
    >
      {icone && <Icone nome={icone} tamanho={13} cor={cor.texto} />}
      <Texto papel="tecla" cor={cor.texto} linhas={1} style={{ flexShrink: 1 }}>
        {texto}
      </Texto>
    </View>
  );
}
