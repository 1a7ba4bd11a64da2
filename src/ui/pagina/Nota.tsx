/*
 * Renders a tinted box with an icon beside a column of title, text and children, and a small
 * button below that row when there is an action. The kind given in `tipo` picks ground, text
 * colour and default icon together through `coresFaixa`, the same source `FaixaMensagem` offers to
 * others.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Botao } from '../teclas/Botao';
import { coresFaixa, type TipoFaixa } from './FaixaMensagem';
import { Icone, type NomeIcone } from '../Icone';
import { cores } from '../tema';
import { Texto } from '../Texto';

type Props = {
  /** "neutra": a remark beside the content. */
  tipo?: TipoFaixa;
  /**
   * Replaces the kind's icon only; its colour still follows `tipo`.
   */
  icone?: NomeIcone;
  titulo?: string;
  /**
   * Takes the kind's colour when it stands alone. Under a title it turns to `apoioForte`, so that
   * the title carries the colour.
   */
  texto?: string;
  /** The way to settle it. */
  acao?: Pick<ComponentProps<typeof Botao>, 'texto' | 'icone' | 'ocupado' | 'aoTocar'>;
  /**
   * Comes last in the box's style, so it can override the ground and the spacing.
   */
  style?: StyleProp<ViewStyle>;
  /** Below the text. */
  children?: ReactNode;
};

/** Something to know before going on. It is part of the page; `FaixaMensagem` tells what has just happened. */
export function Nota({ tipo = 'info', icone, titulo, texto, acao, style, children }: Props) {
  const cor = coresFaixa(tipo);
  return (
    <View style={[estilos.caixa, { backgroundColor: cor.fundo }, style]}>
      <View style={estilos.linha}>
        <Icone nome={icone ?? cor.icone} tamanho={22} cor={cor.texto} />
        <View style={estilos.textos}>
          {titulo ? (
            <Texto papel="rotulo" cor={cor.texto}>
              {titulo}
            </Texto>
          ) : null}
          {texto ? (
            <Texto papel="apoio" cor={titulo ? cores.apoioForte : cor.texto}>
              {texto}
            </Texto>
          ) : null}
          {children}
        </View>
      </View>
      {acao && <Botao variante="pequeno" {...acao} />}
    </View>
  );
}

const estilos = StyleSheet.create({
  caixa: { gap: 10, padding: 12, borderRadius: 18 },
  linha: { flexDirection: 'row', gap: 10 },
  textos: { flex: 1, minWidth: 0, gap: 1 },
});
