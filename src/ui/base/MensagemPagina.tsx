import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';

import { FaixaMensagem, type PropsFaixa } from '../pagina/FaixaMensagem';
import { useJanelaNoTopo } from './janelas';
import { useNativeDriver } from './plataforma';
import { useFecharSozinho } from './prazo';
import { espaco, raios, sombras } from '../tema';

export interface Mensagem extends Omit<PropsFaixa, 'style'> {
  /** Tells one message from the next, also when both say the same. */
  chave: number;
}

interface Props {
  mensagem: Mensagem;
  /** How far above the page's foot it stands: clear of what is docked there. */
  base: number;
  /** How far above the foot the finger came down last. */
  lerToque: () => number;
  aoMedir: (altura: number) => void;
}

/** Half a key, and a little more. */
const FOLGA_DO_DEDO = 30;

/** In milliseconds: as long as a toast that has something to tell, and longer for more to read. */
const tempoDeLeitura = (texto: string) => Math.max(4200, texto.length * 70);

/**
 * What there is to say about a page, over its foot: it moves nothing, whatever the page was scrolled to. Where it
 * would cover the key that was pressed last, it stands above that. A tap anywhere on it puts it away. Only a failure
 * waits for that: the rest leaves once it could be read.
 */
export function MensagemPagina({ mensagem: { chave: _, ...faixa }, base, lerToque, aoMedir }: Props) {
  const [toque] = useState(lerToque);
  const [altura, setAltura] = useState(0);
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (altura) Animated.timing(opacity, { toValue: 1, duration: 180, useNativeDriver }).start();
  }, [altura, opacity]);
  const passa = useJanelaNoTopo() && faixa.tipo !== 'error';
  useFecharSozinho(passa ? tempoDeLeitura(faixa.texto) : undefined, () =>
    // Cut short when a newer message takes its place, which must not be put away with it.
    Animated.timing(opacity, { toValue: 0, duration: 220, useNativeDriver }).start(
      ({ finished }) => finished && faixa.aoFechar?.(),
    ),
  );
  const cobriria = toque < base + altura + FOLGA_DO_DEDO;
  return (
    <Animated.View style={[estilos.lugar, { opacity }]}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={faixa.aoFechar}
        onLayout={({ nativeEvent: { layout } }) => {
          setAltura(layout.height);
          aoMedir(layout.height);
        }}
        style={estilos.faixa}
      >
        <FaixaMensagem {...faixa} />
      </Pressable>
      {/* Gives way where a long message would not fit above the finger. */}
      <View style={[estilos.pe, { minHeight: base, height: cobriria ? toque + FOLGA_DO_DEDO : base }]} />
    </Animated.View>
  );
}

const estilos = StyleSheet.create({
  lugar: {
    position: 'absolute',
    inset: 0,
    justifyContent: 'flex-end',
    paddingHorizontal: espaco.tela,
    pointerEvents: 'box-none',
  },
  faixa: {
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    borderRadius: raios.chip,
    ...sombras.sobrePagina,
  },
  pe: { flexShrink: 1, pointerEvents: 'none' },
});
