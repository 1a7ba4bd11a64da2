import type { StyleProp, TextStyle } from 'react-native';

import { cores } from '../tema';
import { Texto } from '../Texto';

interface Props {
  /** With its colon: "Validade:". */
  inicio: string;
  texto: string;
  /** Longer text is cut after so many lines. */
  linhas?: number;
  style?: StyleProp<TextStyle>;
}

/** What a card tells in a line, its beginning bold: "Validade: 10/11/2026". */
export function LinhaForte({ inicio, texto, linhas, style }: Props) {
  return (
    <Texto papel="apoio" linhas={linhas} style={style}>
      <Texto papel="apoio" peso={600} cor={cores.texto}>
        {inicio}
      </Texto>
      {` ${texto}`}
    </Texto>
  );
}
