/*
 * Draws one service as a row that acts as a checkbox, with picture, name, detail and a closing
 * icon. The caller owns the choice: the row shows `escolhido` and reports touches, but toggles
 * nothing itself.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { Servico } from '@/services/admin/catalogo';
import { Etiqueta } from '@/ui/Etiqueta';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

import { FotoPequena } from './FotoPequena';

interface Props {
  servico: Servico;
  /**
   * Shown under the name, and read out after it as part of the row's label.
   */
  detalhe: string;
  escolhido: boolean;
  /**
   * Not derived from `escolhido`: the caller has to pass the icon that fits the state.
   */
  icone: NomeIcone;
  /**
   * Gives way to the chosen colour once the row is ticked.
   */
  corIcone?: string;
  /** The one that names the appointment. */
  principal?: boolean;
  aoTocar: () => void;
  /**
   * Called as soon as the finger lands, even if the touch then turns into a scroll, so it must not
   * count as a choice.
   */
  aoEncostar?: () => void;
  /**
   * Comes last in the style list, so it overrides the row's own styles.
   */
  style?: StyleProp<ViewStyle>;
}

/** A service among those that can be ticked. */
export function LinhaServico({
  servico,
  detalhe,
  escolhido,
  icone,
  corIcone = cores.apoio,
  principal,
  aoTocar,
  aoEncostar,
  style,
}: Props) {
  return (
    <Toque
      papel="checkbox"
      rotulo={`${servico.nome}, ${detalhe}`}
      marcado={escolhido}
      onPressIn={aoEncostar}
      onPress={aoTocar}
      style={[estilos.linha, escolhido && estilos.escolhida, style]}
    >
      <FotoPequena registro={servico} tipo="servico" ativo={escolhido} />
      <View style={estilos.textos}>
        <View style={estilos.nome}>
          <Texto papel="nome" style={estilos.encolhe}>
            {servico.nome}
          </Texto>
          {principal && <Etiqueta texto="Principal" tom="petroleo" />}
        </View>
        <Texto papel="apoio">{detalhe}</Texto>
      </View>
      <Icone nome={icone} tamanho={24} cor={escolhido ? cores.iconeEscolhido : corIcone} />
    </Toque>
  );
}

/**
 * `encolhe` lets a long name wrap and leave room for the badge beside it.
 */
const estilos = StyleSheet.create({
  linha: {
    minHeight: 56,
    paddingHorizontal: 6,
    paddingVertical: 5,
    borderRadius: 18,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
  },
  escolhida: { backgroundColor: cores.escolhido },
  textos: { flex: 1, minWidth: 0 },
  nome: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  encolhe: { flexShrink: 1 },
});
