/*
 * Draws a checkbox row and takes the tap on box and text alike, with the box as a part of its own
 * for other rows. A tap only reports the opposite of `marcado`; the tick changes when the parent
 * passes the new value.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { Icone } from '../Icone';
import { cores } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type Props = {
  texto: string;
  /**
   * Shown below the text and also given as the accessibility hint.
   */
  apoio?: string;
  marcado: boolean;
  aoMudar: (marcado: boolean) => void;
  desabilitado?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A checkbox with its text. */
export function Marcador({ texto, apoio, marcado, aoMudar, desabilitado, style }: Props) {
  return (
    <Toque
      papel="checkbox"
      rotulo={texto}
      accessibilityHint={apoio}
      marcado={marcado}
      desabilitado={desabilitado}
      onPress={() => aoMudar(!marcado)}
      style={[
        {
          minHeight: 44,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 10,
          opacity: desabilitado ? 0.55 : 1,
        },
        style,
      ]}
    >
      <FormaMarcador marcado={marcado} />
      <View style={{ flexShrink: 1 }}>
        <Texto papel="corpo" cor={cores.apoioForte}>
          {texto}
        </Texto>
        {apoio ? <Texto papel="apoio">{apoio}</Texto> : null}
      </View>
    </Toque>
  );
}

/** The box alone, in a row that takes the tap itself. */
export function FormaMarcador({ marcado }: { marcado: boolean }) {
  // Filled, the box needs no border. Losing it doesn't shift the row, since React Native counts
  // borders within width and height: the box stays 26 either way.
  return (
    <View
      style={{
        width: 26,
        height: 26,
        borderRadius: 9,
        borderBottomRightRadius: 4,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: marcado ? cores.destaque : cores.cartao,
        borderWidth: marcado ? 0 : 1.5,
        borderColor: cores.linhaCampo,
      }}
    >
      {marcado && <Icone nome="checkmark" tamanho={18} cor={cores.branco} />}
    </View>
  );
}
