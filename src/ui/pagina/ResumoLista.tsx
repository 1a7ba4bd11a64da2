/*
 * Sets a bold count, with an optional icon, at the left of a row and a quieter remark at the
 * right. The announcing props sit on the outer view, so they span both texts.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Icone, type NomeIcone } from '../Icone';
import { emVozAlta } from '../base/plataforma';
import { cores, espaco } from '../tema';
import { Texto } from '../Texto';

interface Props {
  /** "23 clientes encontrados" */
  texto: string;
  icone?: NomeIcone;
  /** At the right: "Página 1 de 3". */
  apoio?: string;
  /**
   * Merged after the row's own layout, so a caller can replace its paddings.
   */
  style?: StyleProp<ViewStyle>;
}

/** How much a list holds, in the line above it. Read out when it changes. */
export function ResumoLista({ texto, icone, apoio, style }: Props) {
  // Only the left group may shrink: when the row is tight, the count wraps while `apoio` keeps its
  // width. Without `apoio` the count simply stays at the left.
  return (
    <View
      {...emVozAlta}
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
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 1 }}>
        {icone && <Icone nome={icone} tamanho={18} cor={cores.destaque} />}
        <Texto papel="apoio" peso={700} cor={cores.marinho} style={{ lineHeight: 20, flexShrink: 1 }}>
          {texto}
        </Texto>
      </View>
      {apoio ? (
        <Texto papel="apoio" style={{ lineHeight: 20 }}>
          {apoio}
        </Texto>
      ) : null}
    </View>
  );
}
