import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';

import { FaixaMensagem, type PropsFaixa } from '../pagina/FaixaMensagem';
import { useToqueInteiro } from '../teclas/useToqueInteiro';
import { useCobrir } from './AcimaDoTeclado';
import { useNativeDriver } from './plataforma';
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

/**
 * What there is to say about a page, over its foot: it moves nothing, whatever the page was scrolled to. Where it
 * would cover the key that was pressed last, it stands above that. It stays until it is tapped, anywhere but on its retry
 * key, or the next one takes its place.
 */
export function MensagemPagina({ mensagem: { chave: _, ...faixa }, base, lerToque, aoMedir }: Props) {
  const [toque] = useState(lerToque);
  const [altura, setAltura] = useState(0);
  // Android's screen reader passes over what appears unseen.
  const [opacity] = useState(() => new Animated.Value(0.01));
  useEffect(() => {
    if (altura) Animated.timing(opacity, { toValue: 1, duration: 180, useNativeDriver }).start();
  }, [altura, opacity]);
  const peca = useRef<View>(null);
  const cobrir = useCobrir();
  // Before the next message has told its place.
  useLayoutEffect(() => () => cobrir(null), [cobrir]);
  const fechar = useToqueInteiro(faixa.aoFechar);
  const cobriria = toque < base + altura + FOLGA_DO_DEDO;
  return (
    <Animated.View style={[estilos.lugar, { opacity }]}>
      <Pressable
        ref={peca}
        accessible={false}
        tabIndex={-1}
        onPress={fechar}
        onLayout={({ nativeEvent: { layout } }) => {
          setAltura(layout.height);
          aoMedir(layout.height);
          cobrir(peca.current);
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
