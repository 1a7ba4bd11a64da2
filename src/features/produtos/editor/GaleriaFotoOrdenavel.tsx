/*
 * Draws one row of the gallery and lets its handle drag the row to another place. While the finger
 * moves, the row follows it through animated values, and the list hears only of the place it would
 * take, so that the other rows can make room. The order changes once, on release. Assistive
 * technology moves the row one place at a time through the same `onMover`.
 */
import { useRef, useState } from 'react';
import { Animated, StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { Etiqueta } from '@/ui/pagina/Etiqueta';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { Imagem } from '@/ui/Imagem';
import { useNativeDriver } from '@/ui/base/plataforma';
import { cores, petala, sombras } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/teclas/Toque';

import { destinoDoArrasto, PASSO } from './arrasto';

interface Props {
  url: string;
  /**
   * Counted from 0, and 0 is the cover; the labels on the screen count from 1.
   */
  index: number;
  total: number;
  /** It waits for the save. */
  pendente: boolean;
  /** How far it makes room for the photo being dragged. */
  desvio: number;
  /** Where it would go if it were let go now; null when the drag is over. */
  onArrastar: (para: number | null) => void;
  /**
   * Called at the end of a drag that changed the place, not during it.
   */
  onMover: (de: number, para: number) => void;
  onCapa: (index: number) => void;
  /**
   * The list removes by `url` and takes no notice of the index.
   */
  onRemover: (index: number) => void;
}

/** One photo of the gallery, put in its place by its handle. */
export function GaleriaFotoOrdenavel(props: Props) {
  const { url, index, pendente, desvio, onCapa, onRemover } = props;
  // The handle is made in the hook, next to the touch functions it needs, and placed by the row.
  const { arrastando, deslocamento, escala, alca } = useArrasto(props);
  const capa = index === 0;
  const titulo = capa ? 'Capa do produto' : `Foto ${index + 1}`;
  // While dragging, the hint tells how to finish, whatever the place. The buttons for cover and
  // removal are disabled meanwhile, as they would act on an index that is about to change.
  const dica = arrastando
    ? 'Solte na posição desejada.'
    : capa
      ? 'Esta será a imagem principal no catálogo.'
      : 'Você pode definir esta imagem como capa.';
  return (
    <Animated.View
      style={[
        estilos.linha,
        arrastando && estilos.acima,
        // It makes room by `top`: on Android a transform that an animation has set outlasts later renders.
        { top: desvio, transform: [{ translateY: deslocamento }, { scale: escala }] },
      ]}
    >
      <View>
        <View style={estilos.foto}>
          <Imagem source={url} contentFit="cover" style={StyleSheet.absoluteFill} />
        </View>
        <View style={estilos.posicao}>
          <Texto papel="tecla" peso={700} cor={cores.branco} maxFontSizeMultiplier={1}>
            {index + 1}
          </Texto>
        </View>
        {pendente && <Etiqueta texto="NOVA" tom="petroleo" style={estilos.nova} />}
      </View>
      <View style={estilos.textos}>
        <Texto papel="subrotulo" cor={cores.marinho} encolher maxFontSizeMultiplier={1}>
          {titulo}
        </Texto>
        <Texto papel="dica" linhas={3} maxFontSizeMultiplier={1}>
          {dica}
        </Texto>
      </View>
      {capa ? (
        <View
          style={[estilos.tecla, estilos.capa]}
          accessible
          accessibilityRole="image"
          accessibilityLabel="Capa atual"
        >
          <Acao icone="star" texto="Capa atual" cor={cores.iconeEscolhido} />
        </View>
      ) : (
        <Toque
          rotulo={`Usar como capa: ${titulo}`}
          desabilitado={arrastando}
          onPress={() => onCapa(index)}
          style={[estilos.tecla, estilos.capa]}
        >
          <Acao icone="star-outline" texto="Usar como capa" cor={cores.apoioForte} />
        </Toque>
      )}
      <Toque
        rotulo={`Remover: ${titulo}`}
        desabilitado={arrastando}
        onPress={() => onRemover(index)}
        style={estilos.tecla}
      >
        <Acao icone="trash-outline" texto="Remover" cor={cores.textoErro} />
      </Toque>
      {alca}
    </Animated.View>
  );
}

/**
 * Only the look of a button. The touch belongs to the parent, so the current cover can show the
 * same content without being a button.
 */
const Acao = ({ icone, texto, cor }: { icone: NomeIcone; texto: string; cor: string }) => (
  <>
    <Icone nome={icone} tamanho={20} cor={cor} />
    <Texto papel="tecla" cor={cor} maxFontSizeMultiplier={1} style={estilos.acao}>
      {texto}
    </Texto>
  </>
);

/** The handle takes the touch as soon as it starts, and never hands it over to the list that would scroll. */
function useArrasto({ index, total, onArrastar, onMover }: Props) {
  const [arrastando, setArrastando] = useState(false);
  // Made once and kept between renders; a new value on each render would lose the position in the
  // middle of a drag.
  const [deslocamento] = useState(() => new Animated.Value(0));
  const [escala] = useState(() => new Animated.Value(1));
  // A ref, because moves read it at once and nothing on the screen depends on it.
  const inicio = useRef(0);
  // The last place reported to the list. The initial index matters little, as `pegar` sets it
  // again at each start.
  const para = useRef(index);

  function pegar({ nativeEvent }: GestureResponderEvent) {
    // Page coordinates don't depend on the row, which itself moves under the finger.
    inicio.current = nativeEvent.pageY;
    para.current = index;
    setArrastando(true);
    onArrastar(index);
    Animated.spring(escala, { toValue: 1.035, speed: 28, bounciness: 4, useNativeDriver }).start();
    // Tells React Native to keep native components, such as the scroll view, from taking the touch
    // over.
    return true;
  }
  function levar({ nativeEvent }: GestureResponderEvent) {
    const dy = nativeEvent.pageY - inicio.current;
    deslocamento.setValue(dy);
    const destino = destinoDoArrasto(dy, index, total);
    // Moves arrive many times a second, but the list has to render again only when the place
    // changes. From the first of five rows, 30 to 113 points all give place 1, and 114 gives 2.
    if (destino !== para.current) onArrastar(destino);
    para.current = destino;
  }
  // Puts the row back to rest. Also used alone when the system ends the touch, and then the order
  // stays as it was.
  function largar() {
    // After a short touch the spring from `pegar` may still be running.
    escala.stopAnimation();
    escala.setValue(1);
    deslocamento.setValue(0);
    setArrastando(false);
    onArrastar(null);
  }
  function soltar({ nativeEvent }: GestureResponderEvent) {
    // Clears the offsets before the order changes: the row gets its new place from the list, and
    // an offset left over would be added to it.
    largar();
    // Calculated from the release point itself, not from the last move reported.
    const destino = destinoDoArrasto(nativeEvent.pageY - inicio.current, index, total);
    if (destino !== index) onMover(index, destino);
  }

  // The adjustable role offers raise and lower: raising moves the photo one place towards the end,
  // lowering one towards the cover. The aria values count from 1, while `onMover` counts from 0.
  const alca = (
    <View
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={pegar}
      onResponderMove={levar}
      onResponderRelease={soltar}
      onResponderTerminate={largar}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={`Ordem da foto ${index + 1}`}
      aria-valuemin={1}
      aria-valuemax={total}
      aria-valuenow={index + 1}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent: { actionName } }) =>
        onMover(index, index + (actionName === 'increment' ? 1 : -1))
      }
      style={estilos.alca}
    >
      <Icone nome="reorder-three" tamanho={24} cor={cores.destaque} />
      <Texto papel="tecla" cor={cores.destaque} maxFontSizeMultiplier={1}>
        {arrastando ? 'SOLTE' : 'SEGURE'}
      </Texto>
    </View>
  );
  return { arrastando, deslocamento, escala, alca };
}

/**
 * A row is 68 points high, and the list's gap of 8 completes the step of 76. `acima` lifts the
 * dragged row over its neighbours, and `capa` comes after `tecla` in the style list so that its
 * width of 50 wins over 56.
 */
const estilos = StyleSheet.create({
  linha: {
    height: PASSO - 8,
    paddingLeft: 8,
    paddingRight: 4,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 20,
    borderWidth: 1,
    borderColor: cores.linha,
    backgroundColor: cores.cartao,
  },
  acima: { zIndex: 2, borderColor: cores.linhaEscolhido, ...sombras.inicio },
  foto: { width: 50, height: 50, overflow: 'hidden', backgroundColor: cores.quieto, ...petala(50) },
  posicao: {
    position: 'absolute',
    left: -4,
    top: -4,
    minWidth: 20,
    height: 20,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: cores.marinho,
  },
  textos: { flex: 1, minWidth: 0, marginLeft: 10 },
  nova: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: -5,
    minHeight: 18,
    paddingHorizontal: 0,
    justifyContent: 'center',
  },
  tecla: { width: 56, height: 60, alignItems: 'center', justifyContent: 'center' },
  capa: { width: 50 },
  acao: { textAlign: 'center' },
  alca: { width: 48, height: 56, alignItems: 'center', justifyContent: 'center' },
});
