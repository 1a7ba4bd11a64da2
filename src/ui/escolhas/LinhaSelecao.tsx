import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icone } from '../Icone';
import { cores } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

interface Props {
  titulo: string;
  /** A text, or a small comb with its text. */
  apoio?: ReactNode;
  /** Read out after the title, where `apoio` is no text. */
  rotuloApoio?: string;
  /** A photo (44). */
  antes?: ReactNode;
  /** Beside the title: a tag. */
  etiqueta?: ReactNode;
  /** Before the tick: a price. */
  valor?: string;
  escolhido: boolean;
  /** Several can be chosen. */
  varias?: boolean;
  /** What stands at the right of one that isn't chosen: nothing, a plus or an empty box. */
  marca?: keyof typeof MARCAS;
  aoTocar: () => void;
  aoEncostar?: () => void;
  style?: StyleProp<ViewStyle>;
}

const MARCAS = {
  nada: { vazia: null, cheia: 'checkmark', cor: cores.apoio },
  mais: { vazia: 'add', cheia: 'checkmark', cor: cores.apoio },
  caixa: { vazia: 'square-outline', cheia: 'checkbox', cor: cores.linhaCampo },
} as const;

/** A row to choose, tinted and ticked once it is. */
export function LinhaSelecao({
  titulo,
  apoio,
  rotuloApoio,
  antes,
  etiqueta,
  valor,
  escolhido,
  varias,
  marca = 'nada',
  aoTocar,
  aoEncostar,
  style,
}: Props) {
  const { vazia, cheia, cor } = MARCAS[marca];
  const simbolo = escolhido ? cheia : vazia;
  const detalhe = rotuloApoio ?? (typeof apoio === 'string' ? apoio : '');
  return (
    <Toque
      papel={varias ? 'checkbox' : 'radio'}
      rotulo={[titulo, detalhe, valor].filter(Boolean).join(', ')}
      marcado={escolhido}
      onPressIn={aoEncostar}
      onPress={aoTocar}
      style={[estilos.linha, escolhido && estilos.escolhida, style]}
    >
      {antes}
      <View style={estilos.textos}>
        <View style={estilos.nome}>
          <Texto papel="nome" peso={antes || escolhido ? 700 : 500} style={estilos.encolhe}>
            {titulo}
          </Texto>
          {etiqueta}
        </View>
        {typeof apoio === 'string' ? <Texto papel="apoio">{apoio}</Texto> : apoio}
      </View>
      {valor ? <Texto papel="nome">{valor}</Texto> : null}
      <View style={estilos.simbolo}>
        {simbolo && <Icone nome={simbolo} tamanho={24} cor={escolhido ? cores.iconeEscolhido : cor} />}
      </View>
    </Toque>
  );
}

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
  simbolo: { width: 24 },
});
