import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { LinhaAbaixo } from './Campo';
import { cores, raios } from '../tema';
import { useFalta } from './useFaltas';

interface Props {
  /** As the form's checks call it: what they find missing shows here. */
  nome: string;
  /** What is chosen: the mark goes when it changes. */
  valor: unknown;
  /** How far the red line runs outside: 0 on a `Cartao`, more around what has no edge of its own. */
  folga?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What a form asks for without a `Campo`: a card with a list to choose from, a row of chips, a day. */
export function ParteFormulario({ nome, valor, folga = 0, style, children }: Props) {
  const { mensagem, peca } = useFalta(nome, valor);
  return (
    <View ref={peca} collapsable={false} style={style}>
      <View>
        {children}
        {mensagem ? (
          <View
            style={[estilos.linha, { inset: -folga, borderRadius: folga ? raios.campo : raios.cartao }]}
          />
        ) : null}
      </View>
      {/* Clear of the red line. */}
      <View style={mensagem ? { paddingTop: folga } : undefined}>
        <LinhaAbaixo erro={mensagem} />
      </View>
    </View>
  );
}

const estilos = StyleSheet.create({
  linha: { position: 'absolute', borderWidth: 2, borderColor: cores.erro, pointerEvents: 'none' },
});
