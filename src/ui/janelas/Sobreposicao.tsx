import { useEffect, useId, useRef, useState, type ReactNode } from 'react';
import { Animated, Modal, Pressable, StyleSheet } from 'react-native';
import { esconderTeclado } from '@/lib/device/teclado';
import { CamadaToast } from '../base/CamadaToast';
import { JanelaDaqui, janelas } from '../base/janelas';
import { JanelaPronta } from '../base/janelaPronta';
import { navegador, querMenosMovimento, suave, useNativeDriver } from '../base/plataforma';
import { cores } from '../tema';
import { useToqueInteiro } from '../teclas/useToqueInteiro';
import { saidaDe } from './saidaDe';

/** The second half of a double tap on what opened this must not press anything here. */
const TOQUE_ATRASADO_MS = 300;

type Props = {
  /** For a frame that has to know it. */
  id?: string;
  /** What a screen reader calls it when it opens: its title. */
  rotulo: string;
  visivel?: boolean;
  /** The system's back button, or a tap outside. */
  aoPedirFechar: () => void;
  /** False where a tap outside does nothing. */
  foraFecha?: boolean;
  /**
   * Nothing that is filled in here would be lost: it is kept elsewhere, or being saved. Else the system's back asks first,
   * and a tap outside does nothing.
   */
  semPerda?: boolean;
  /** Once it is gone from the screen, after `visivel` became false. */
  aoSumir?: () => void;
  /** Where it stands, and from where it comes. */
  lugar: 'centro' | 'baixo' | 'tela';
  /** How far above the bottom a toast shows while this is on top. */
  distanciaToast?: number;
  children: ReactNode;
};

/**
 * What lies above everything that was open before it. Each is a window of its own: the last one opened is on
 * top, gets the back button, and keeps the screen reader inside.
 */
export function Sobreposicao({
  id,
  rotulo,
  visivel = true,
  aoPedirFechar,
  foraFecha = true,
  semPerda,
  aoSumir,
  lugar,
  distanciaToast,
  children,
}: Props) {
  const propria = useId();
  const janela = id ?? propria;
  const { perderia, sair } = saidaDe(janela, aoPedirFechar, semPerda);
  useEffect(() => () => janelas.esquecer(janela), [janela]);
  const [montada, setMontada] = useState(visivel);
  if (visivel && !montada) setMontada(true);
  const [progresso] = useState(() => new Animated.Value(0));
  const [parada] = useState(querMenosMovimento);
  const [pronta, setPronta] = useState(navegador);
  const [conteudo, setConteudo] = useState(children);
  // While it leaves, it shows what it showed last.
  if (visivel && conteudo !== children) setConteudo(children);

  const avisarSumico = useRef(aoSumir);
  const estavaMontada = useRef(montada);
  useEffect(() => {
    avisarSumico.current = aoSumir;
  });

  const abertaEm = useRef(0);
  useEffect(() => {
    if (montada) abertaEm.current = performance.now();
  }, [montada]);
  const cedoDemais = () => performance.now() - abertaEm.current < TOQUE_ATRASADO_MS;

  const aoTocarFora = useToqueInteiro(() => {
    if (foraFecha && !cedoDemais() && !perderia()) aoPedirFechar();
  });

  // A field left focused below would get the keyboard back, without a word, when this closes. The browser
  // moves its focus by itself.
  useEffect(() => {
    if (montada && !navegador) esconderTeclado();
  }, [montada]);

  useEffect(() => {
    if (!montada) return;
    const animacao = Animated.timing(progresso, {
      toValue: visivel ? 1 : 0,
      duration: visivel ? 220 : 150,
      easing: suave,
      useNativeDriver,
    });
    animacao.start(({ finished }) => {
      if (!finished) return;
      setPronta(visivel || navegador);
      if (!visivel) setMontada(false);
    });
    return () => animacao.stop();
  }, [montada, progresso, visivel]);

  useEffect(() => {
    if (estavaMontada.current && !montada) avisarSumico.current?.();
    estavaMontada.current = montada;
  }, [montada]);

  if (!montada) return null;
  const deslocamento = progresso.interpolate({
    inputRange: [0, 1],
    outputRange: [parada ? 0 : lugar === 'centro' ? 16 : lugar === 'baixo' ? 320 : 48, 0],
  });
  return (
    <Modal
      transparent
      visible
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={rotulo}
      onRequestClose={sair}
    >
      {lugar !== 'tela' && (
        <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: cores.veu, opacity: progresso }]}>
          <Pressable
            accessible={false}
            aria-hidden
            tabIndex={-1}
            style={StyleSheet.absoluteFill}
            onPress={aoTocarFora}
          />
        </Animated.View>
      )}
      <JanelaDaqui value={janela}>
        <Animated.View
          onStartShouldSetResponderCapture={cedoDemais}
          pointerEvents={visivel ? 'box-none' : 'none'}
          style={{
            flex: 1,
            opacity: lugar === 'baixo' && !parada ? 1 : progresso,
            transform: [{ translateY: deslocamento }],
          }}
        >
          <JanelaPronta value={pronta}>{visivel ? children : conteudo}</JanelaPronta>
        </Animated.View>
        {/* Once it leaves, what there is to say is said below. */}
        {visivel && <CamadaToast distanciaFundo={distanciaToast} />}
      </JanelaDaqui>
    </Modal>
  );
}
