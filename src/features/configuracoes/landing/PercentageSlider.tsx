/*
 * Sets a fraction from 0 to 1 by touch, by dragging or by the actions of a screen reader. During a
 * drag the thumb moves through an animated value without drawing the component anew, while the
 * written figure follows at a slower pace through state. The parent hears nothing until the finger
 * leaves; then the rounded value goes out and `value` rules again. Touch, moves and release share
 * one `gesto` ref, which `tocar` must fill before the others read it.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import { limitarFracao } from '../cores';

interface Props {
  label: string;
  /** 0 to 1. */
  value: number;
  /** Told once, when the finger leaves. */
  onChange: (valor: number) => void;
  hint?: string;
}

/**
 * The least time between two redraws of the figure in a drag: about twenty a second at most.
 */
const RITMO_MS = 48;
/**
 * One step of a screen reader's action: from 50% to 55%, say.
 */
const PASSO = 0.05;
const porCento = (valor: number) => `${Math.round(valor * 100)}%`;
/**
 * Whole percents only, as the figure shows them: 0.437 goes out as 0.44.
 */
const doisDecimais = (valor: number) => Math.round(limitarFracao(valor) * 100) / 100;

/** A share that is set by touching or dragging along a track. */
export function PercentageSlider({ label, value, onChange, hint }: Props) {
  const atual = limitarFracao(value);
  // Null when no finger is down. It holds the figure shown, which may lag behind the thumb.
  const [arrastado, setArrastado] = useState<number | null>(null);
  const [posicao] = useState(() => new Animated.Value(atual));
  const largura = useRef(0);
  // `x` is where on the page the finger came down, `inicio` the fraction at that point, `valor`
  // the latest one, not yet rounded.
  const gesto = useRef({ x: 0, inicio: 0, valor: 0 });
  // Undefined means that no redraw is waiting; `ir` relies on this to start a new one.
  const espera = useRef<ReturnType<typeof setTimeout>>(undefined);
  const arrastando = arrastado !== null;
  // The parent's value moves the thumb only when no drag is on, or it would pull it from under the
  // finger. It also runs as a drag ends, so the thumb returns to the old place if the parent
  // didn't take the new value.
  useEffect(() => {
    if (!arrastando) posicao.setValue(atual);
  }, [posicao, atual, arrastando]);

  // Clearing the ref is what lets the next move set a timer again.
  const mostrar = () => {
    clearTimeout(espera.current);
    espera.current = undefined;
    setArrastado(gesto.current.valor);
  };
  /** The thumb follows the finger; the figure now and then. */
  const ir = (valor: number) => {
    gesto.current.valor = limitarFracao(valor);
    posicao.setValue(gesto.current.valor);
    // Sets a timer only if none is waiting. The moves in between aren't lost: `mostrar` reads the
    // latest value when it runs.
    espera.current ??= setTimeout(mostrar, RITMO_MS);
  };
  const tocar = ({ nativeEvent }: GestureResponderEvent) => {
    // `locationX` counts from the touched view. The track and the thumb take no touches, so that
    // is the whole strip whose width was measured.
    const inicio = limitarFracao(nativeEvent.locationX / largura.current);
    gesto.current = { x: nativeEvent.pageX, inicio, valor: inicio };
    posicao.setValue(inicio);
    mostrar();
    // Or the page scrolls away under the finger.
    return true;
  };
  const arrastar = ({ nativeEvent }: GestureResponderEvent) => {
    const { inicio, x } = gesto.current;
    // Measured from the starting point on the page, so the finger may leave the strip. On a track
    // 300 wide, touched at 150, `inicio` is 0.5; 60 further right gives 0.5 + 60 / 300 = 0.7.
    ir(inicio + (nativeEvent.pageX - x) / largura.current);
  };
  const soltar = () => {
    // A timer left waiting would set `arrastado` again after the release, and the slider would
    // think itself dragged and stop following the parent.
    clearTimeout(espera.current);
    espera.current = undefined;
    const valor = doisDecimais(gesto.current.valor);
    posicao.setValue(valor);
    setArrastado(null);
    onChange(valor);
  };
  const mostrado = porCento(arrastado ?? atual);
  // In percents, so that the filled part's width and the thumb's place come from one value without
  // knowing the track's width.
  const left = posicao.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });

  return (
    <View>
      <View style={estilos.cabeca}>
        <Texto papel="rotulo" style={estilos.rotulo}>
          {label}
        </Texto>
        <View style={estilos.valor}>
          <Texto papel="status" cor={cores.marinho}>
            {mostrado}
          </Texto>
        </View>
      </View>
      {hint ? <Texto papel="apoio">{hint}</Texto> : null}
      <View
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(atual * 100)}
        aria-valuetext={mostrado}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          onChange(doisDecimais(atual + (nativeEvent.actionName === 'increment' ? PASSO : -PASSO)))
        }
        onLayout={({ nativeEvent }) => {
          // Kept in a ref, as only the gestures need it and a new width calls for no redraw.
          largura.current = nativeEvent.layout.width;
        }}
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={tocar}
        onResponderMove={arrastar}
        onResponderRelease={soltar}
        onResponderTerminate={soltar}
        style={estilos.toque}
      >
        <View style={estilos.trilho}>
          <Animated.View style={[estilos.cheio, { width: left }]} />
        </View>
        <Animated.View style={[estilos.pega, { left }]} />
      </View>
      <View style={estilos.escala}>
        {[0, 0.5, 1].map((marca) => (
          <Texto key={marca} papel="dica">
            {porCento(marca)}
          </Texto>
        ))}
      </View>
    </View>
  );
}

/**
 * Half of it is taken off at the left, so the thumb's centre and not its edge stands at the value;
 * at 0% and 100% it juts 13 beyond the track.
 */
const PEGA = 26;
const estilos = StyleSheet.create({
  cabeca: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  rotulo: { flex: 1 },
  valor: {
    minWidth: 52,
    borderRadius: 10,
    paddingHorizontal: 8,
    paddingVertical: 4,
    alignItems: 'center',
    backgroundColor: cores.quieto,
  },
  toque: { height: 44, justifyContent: 'center' },
  trilho: {
    height: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: cores.trilho,
    pointerEvents: 'none',
  },
  cheio: { height: 8, backgroundColor: cores.linhaEscolhido },
  pega: {
    position: 'absolute',
    width: PEGA,
    height: PEGA,
    marginLeft: -PEGA / 2,
    borderRadius: PEGA / 2,
    borderWidth: 3,
    borderColor: cores.cartao,
    backgroundColor: cores.marinho,
    boxShadow: '0px 1px 4px rgba(7, 29, 70, 0.3)',
    pointerEvents: 'none',
  },
  escala: { flexDirection: 'row', justifyContent: 'space-between', marginTop: -4 },
});
