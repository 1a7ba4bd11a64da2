/*
 * Renders one labelled amount as a pressable card, built from two layers: a coloured strip at the
 * bottom and a face drawn over it. The tone picks a palette and the alert flag decides how much of
 * it is used, from a tinted icon up to a tinted face with dark text. The card holds no state and
 * hands the tap to its parent.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { formatarMoeda } from '@/lib/dinheiro';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { cores, petala, raios, tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

interface Props {
  rotulo: string;
  valor: number;
  /**
   * Shown under the amount and also read out as the accessibility hint. When it is absent or
   * empty, no line is drawn for it.
   */
  dica?: string;
  icone: NomeIcone;
  tom: Tom;
  /** Something is overdue: the one strong colour of the page. */
  alerta?: boolean;
  aoTocar: () => void;
  /**
   * Applied after the card's own style, so a caller's value wins where both set the same property.
   */
  style?: StyleProp<ViewStyle>;
}

/** A sum that leads to the list it was made of. */
export function CartaoMetrica({ rotulo, valor, dica, icone, tom, alerta, aoTocar, style }: Props) {
  const cor = tons[tom];
  // Undefined without an alert, which leaves the label and the hint to Texto's own colour. The
  // amount takes the tone's text colour in both cases.
  const escura = alerta ? cor.texto : undefined;
  return (
    <Toque
      rotulo={`${rotulo}: ${formatarMoeda(valor)}`}
      accessibilityHint={dica}
      onPress={aoTocar}
      style={[estilos.cartao, style]}
    >
      <View style={[estilos.aro, { backgroundColor: alerta ? cor.forte : cor.linha }]} />
      <View style={[estilos.face, alerta && { backgroundColor: cor.fundo, borderColor: cor.linha }]}>
        <View style={estilos.cabeca}>
          <View style={[estilos.petala, { backgroundColor: alerta ? cores.branco : cor.palido }]}>
            <Icone nome={icone} tamanho={17} cor={cor.forte} />
          </View>
          <Texto papel="pilula" cor={escura} linhas={2} style={estilos.rotulo}>
            {rotulo}
          </Texto>
          <Icone nome="chevron-forward" tamanho={14} cor={cores.linhaCampo} />
        </View>
        <Texto papel="tituloSecao" cor={cor.texto} encolher style={estilos.valor}>
          {formatarMoeda(valor)}
        </Texto>
        {dica ? (
          <Texto papel="dica" cor={escura}>
            {dica}
          </Texto>
        ) : null}
      </View>
    </Toque>
  );
}

/**
 * The order of the layers matters: aro is absolute and comes first, so the face covers it except
 * for the 3 points of paddingBottom on cartao. Its height of 40 only has to reach up behind the
 * rounded corners. The face has no bottom border, as the strip serves as its edge, and flexGrow
 * lets it fill a card that is stretched taller than its content.
 */
const estilos = StyleSheet.create({
  cartao: { flexGrow: 1, paddingBottom: 3, borderRadius: raios.indicador },
  aro: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 40, borderRadius: raios.indicador },
  face: {
    flexGrow: 1,
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: cores.linha,
    borderRadius: raios.indicador,
    paddingVertical: 8,
    paddingHorizontal: 10,
  },
  cabeca: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 6 },
  petala: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', ...petala(28) },
  rotulo: { flex: 1, lineHeight: 14 },
  valor: { marginTop: 2 },
});
