/*
 * Draws one selectable answer as a bordered row with a round or square mark, a text and an
 * optional second line. Opcao passes role, label and checked state to the touchable and picks the
 * colours, while Marca draws the mark in the same colour. Neither keeps the choice: the parent
 * passes escolhido and changes it when aoTocar fires.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Icone } from '@/ui/Icone';
import { cores, raios } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

interface Props {
  texto: string;
  /**
   * Also joined to the touchable's label: "A" with the detail "B" becomes "A, B".
   */
  detalhe?: string;
  escolhido: boolean;
  aoTocar?: () => void;
  /** One of several that may hold together: a box in place of the round mark. */
  multipla?: boolean;
  /** The chosen option's own colours. */
  tom?: { cor: string; fundo: string };
  /**
   * Applied last, so it overrides the base look and the chosen colours too.
   */
  style?: StyleProp<ViewStyle>;
}

/** One answer of a choice, with its mark at the left. */
export function Opcao({ texto, detalhe, escolhido, aoTocar, multipla, tom, style }: Props) {
  // Used for the border and the mark. The text has another fallback, marinho, when no tom is
  // given.
  const cor = tom?.cor ?? cores.linhaEscolhido;
  return (
    <Toque
      papel={multipla ? 'checkbox' : 'radio'}
      rotulo={detalhe ? `${texto}, ${detalhe}` : texto}
      marcado={escolhido}
      onPress={aoTocar}
      style={[
        {
          minHeight: 48,
          flexDirection: 'row',
          alignItems: 'center',
          gap: 10,
          paddingHorizontal: 12,
          paddingVertical: 8,
          borderRadius: raios.chip,
          borderWidth: 2,
          borderColor: cores.linhaChip,
          backgroundColor: cores.cartao,
        },
        escolhido && { borderColor: cor, backgroundColor: tom?.fundo ?? cores.escolhido },
        style,
      ]}
    >
      <Marca escolhido={escolhido} multipla={multipla} cor={cor} />
      <View style={{ flex: 1, minWidth: 0 }}>
        <Texto papel="rotulo" cor={escolhido ? (tom?.cor ?? cores.marinho) : cores.apoioForte}>
          {texto}
        </Texto>
        {detalhe ? <Texto papel="apoio">{detalhe}</Texto> : null}
      </View>
    </Toque>
  );
}

/**
 * Half of 22 is 11, which makes the single choice a circle; 7 leaves a box with rounded corners. A
 * chosen box is filled, drops its border and shows a tick. A chosen circle keeps its border and
 * gets a 10-wide dot.
 */
function Marca({ escolhido, multipla, cor }: { escolhido: boolean; multipla?: boolean; cor: string }) {
  return (
    <View
      style={{
        width: 22,
        height: 22,
        borderRadius: multipla ? 7 : 11,
        borderWidth: escolhido && multipla ? 0 : 2,
        borderColor: escolhido ? cor : cores.linhaCampo,
        backgroundColor: escolhido && multipla ? cor : cores.cartao,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      {escolhido && multipla && <Icone nome="checkmark" tamanho={16} cor={cores.branco} />}
      {escolhido && !multipla && (
        <View style={{ width: 10, height: 10, borderRadius: 5, backgroundColor: cor }} />
      )}
    </View>
  );
}
