/*
 * Small presentational pieces shared by the cards and lists of forms: a boxed figure, a labelled
 * line and a list summary. They hold no state and show the texts they are given.
 */
import { StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';

import { cores, LARGURA_ESTREITA } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

/** A figure on the ground colour, inside a card. */
export function Figura({
  rotulo,
  valor,
  style,
}: {
  rotulo: string;
  valor: string;
  style?: StyleProp<ViewStyle>;
}) {
  // Read through the hook, so the figure adapts when the window is resized or turned. Narrow
  // windows get less padding and a smaller text role for the value.
  const estreita = useWindowDimensions().width < LARGURA_ESTREITA;
  return (
    <View style={[estilos.figura, estreita && { paddingHorizontal: 8 }, style]}>
      <Texto papel="dica" encolher>
        {rotulo}
      </Texto>
      <Texto papel={estreita ? 'pilula' : 'rotulo'} peso={700} encolher={!estreita}>
        {valor}
      </Texto>
    </View>
  );
}

/** A line with a bold start. */
export function LinhaDetalhe({ rotulo, valor }: { rotulo: string; valor: string }) {
  // The label is nested in the outer text, so both wrap as one paragraph.
  return (
    <Texto papel="apoio">
      <Texto papel="apoio" peso={600} cor={cores.texto}>
        {rotulo}
      </Texto>
      {` ${valor}`}
    </Texto>
  );
}

/** How many rows a list shows, and a hint about them. */
export function LinhaResumoLista({ total, dica }: { total: string; dica: string }) {
  return (
    <View style={estilos.resumo}>
      <Texto papel="subrotulo" peso={700} cor={cores.marinho}>
        {total}
      </Texto>
      <Texto papel="apoio">{dica}</Texto>
    </View>
  );
}

/**
 * flex: 1 with minWidth: 0 lets figures in a row share the width whatever their text.
 */
const estilos = StyleSheet.create({
  figura: {
    flex: 1,
    minWidth: 0,
    gap: 2,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: cores.fundo,
  },
  resumo: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'baseline', gap: 12 },
});
