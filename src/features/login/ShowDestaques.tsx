/*
 * Plays the slides one after another and then hands over through abrirArea. Each slide starts a
 * timer; when it fires, the avancar ref either fades to the next slide or, on the last, leaves.
 * The skip key leaves by the same function, and the saindo flag makes the exit happen once. Two
 * animated slides take about 1900 + 180 + 1900 = 3980 ms, since the second timer starts only when
 * the slide changes.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { DebugLoginBotao } from '@/components/diagnostico/DebugLoginBotao';
import { registrarPasso } from '@/services/debugLogin';
import { abrirArea } from '@/services/sessao/entrada';
import { querMenosMovimento, suave, useNativeDriver } from '@/ui/base/plataforma';
import { Marca } from '@/ui/desenhos/Marca';
import { Rodinha } from '@/ui/Rodinha';
import { Tecla } from '@/ui/teclas/Tecla';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

import type { SlideDestaque } from './destaques';
import { Slide } from './Slide';

const TEMPO_SLIDE = 1_900;

type Props = {
  slides: readonly SlideDestaque[];
  /** Where the login reply leads; only noted, since the start screen decides. */
  destino: string;
};

/** Plays after a sign-in, and ends by handing over to the start screen. */
export function ShowDestaques({ slides, destino }: Props) {
  const insets = useSafeAreaInsets();
  const [atual, setAtual] = useState(0);
  // The state initialiser creates the two animated values once per mount; later renders reuse
  // them, so a running animation keeps driving the view.
  const [progresso] = useState(() => ({ opacidade: new Animated.Value(1), desvio: new Animated.Value(0) }));
  // A ref, since the skip key and the timer can both fire before the next render, and the second
  // call must see the change at once.
  const saindo = useRef(false);
  const animacao = useRef<Animated.CompositeAnimation | null>(null);
  // The list can get shorter while playing: with atual 2 and two slides left, the first is shown.
  // An empty list gives no slide, and the timer then leaves after 1900 ms.
  const posicao = atual < slides.length ? atual : 0;
  const slide = slides[posicao];

  const sairDosDestaques = () => {
    if (saindo.current) {
      registrarPasso('login: saída ignorada (já saindo)');
      return;
    }
    saindo.current = true;
    registrarPasso('login: saindo dos destaques → replace("/")', {
      destino_previsto: destino,
      slide: atual + 1,
    });
    // Stopping ends the animation with finished false, so a half-done fade does not go on to
    // change the slide.
    animacao.current?.stop();
    animacao.current = null;
    abrirArea();
  };

  const animar = (opacidade: number, desvio: number, duration: number, depois?: () => void) => {
    const para = (valor: Animated.Value, toValue: number) =>
      Animated.timing(valor, { toValue, duration, easing: suave, useNativeDriver });
    animacao.current = Animated.parallel([
      para(progresso.opacidade, opacidade),
      para(progresso.desvio, desvio),
    ]);
    animacao.current.start(({ finished }) => {
      if (finished) depois?.();
    });
  };

  const trocarSlide = () => {
    if (saindo.current) return;
    // Counts from 1, as the exit log does: from atual 0 the next slide is number 2.
    registrarPasso('login: troca para o slide', atual + 2);
    if (querMenosMovimento()) return setAtual(atual + 1);
    animar(0, -14, 180, () => {
      if (saindo.current) return;
      setAtual(atual + 1);
      // The old slide moved 14 to the left while fading out; the new one starts 14 to the right,
      // still invisible, and moves in to 0.
      progresso.desvio.setValue(14);
      animar(1, 0, 260);
    });
  };

  const avancar = useRef(() => {});
  useEffect(() => {
    // Refreshed after each render and declared before the timer's effect, so the timer calls
    // functions that see the current slide and list, not those of the render that set it.
    avancar.current = atual < slides.length - 1 ? trocarSlide : sairDosDestaques;
  });
  useEffect(() => {
    const relogio = setTimeout(() => avancar.current(), TEMPO_SLIDE);
    return () => clearTimeout(relogio);
  }, [atual, slides.length]);
  useEffect(() => () => animacao.current?.stop(), []);

  return (
    <View style={[estilos.tela, { paddingTop: insets.top, paddingBottom: insets.bottom + 16 }]}>
      <View style={estilos.topo}>
        <Marca altura={44} comNome />
        <Tecla
          rotulo="Pular"
          texto="Pular"
          canto="baixoEsquerda"
          aoTocar={() => {
            registrarPasso('login: Pular tocado', { slide: atual + 1 });
            sairDosDestaques();
          }}
          style={estilos.pular}
        />
      </View>
      <Animated.View
        style={[
          estilos.meio,
          { opacity: progresso.opacidade, transform: [{ translateX: progresso.desvio }] },
        ]}
      >
        {slide && <Slide slide={slide} />}
      </Animated.View>
      <View style={estilos.pe}>
        <View style={estilos.pontos} aria-hidden>
          {slides.map((item, i) => (
            <View key={item.id} style={[estilos.ponto, i === posicao && estilos.pontoAtual]} />
          ))}
        </View>
        <View style={estilos.preparando}>
          <Rodinha tamanho={18} />
          <Texto papel="corpo" cor={cores.apoio}>
            Preparando seu painel...
          </Texto>
        </View>
      </View>
      <DebugLoginBotao />
    </View>
  );
}

const estilos = StyleSheet.create({
  tela: { flex: 1, backgroundColor: cores.branco },
  topo: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 4,
    paddingHorizontal: 16,
    paddingBottom: 12,
  },
  pular: { paddingHorizontal: 18 },
  meio: { flex: 1 },
  pe: { alignItems: 'center', gap: 14, paddingTop: 12 },
  pontos: { flexDirection: 'row', gap: 6 },
  ponto: { width: 7, height: 7, borderRadius: 4, backgroundColor: cores.ponto },
  pontoAtual: { width: 24, backgroundColor: cores.linhaEscolhido },
  preparando: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
