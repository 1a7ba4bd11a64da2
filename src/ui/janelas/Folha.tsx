import { useId, useRef, useState, type ReactNode } from 'react';
import { Animated, PanResponder, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AcimaDoTeclado, useTecladoAberto } from '../base/AcimaDoTeclado';
import { useNativeDriver } from '../base/plataforma';
import { AoRolar, useOuvintesRolagem } from '../base/rolagem';
import { Sobreposicao } from './Sobreposicao';
import { Tecla } from '../teclas/Tecla';
import { cores, raios } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';
import { ComFaltas, type Faltas } from '../campos/useFaltas';
import { useParada } from '../base/useParada';
import { saidaDe } from './saidaDe';

type Props = {
  visivel?: boolean;
  aoFechar: () => void;
  aoSumir?: () => void;
  /** The small capitals at the top. */
  sobretitulo?: string;
  titulo?: string;
  /** What it is called, when the content brings its own title. */
  rotulo?: string;
  apoio?: string;
  /** Keys that stay below the scrolling content. */
  rodape?: ReactNode;
  /** False when the content brings its own list. */
  rolavel?: boolean;
  /** The scrolling content's greatest height, where a long list shouldn't fill the screen. */
  alturaLista?: number;
  /** It has a cross, and no handle to drag it down by. */
  guardaTexto?: boolean;
  /** Nothing that is filled in here would be lost: it is kept elsewhere. */
  semPerda?: boolean;
  /** What is filled in here is being saved. */
  salvando?: boolean;
  /** Where it holds a form: what is missing there. */
  faltas?: Faltas;
  children: ReactNode;
};

const PUXAO_QUE_FECHA = 90;

/** A sheet from below. Its handle can be dragged down or pressed to close it. */
export function Folha({
  visivel = true,
  aoFechar,
  aoSumir,
  sobretitulo,
  titulo,
  rotulo = titulo ?? sobretitulo ?? 'Opções',
  apoio,
  rodape,
  rolavel = true,
  alturaLista,
  guardaTexto = false,
  semPerda,
  salvando = false,
  faltas,
  children,
}: Props) {
  const insets = useSafeAreaInsets();
  const rolagem = useRef<ScrollView>(null);
  const posicao = useRef(0);
  const { ouvir, rolou } = useOuvintesRolagem();
  const id = useId();
  const { sair } = saidaDe(id, aoFechar, semPerda);
  const parada = useParada(salvando);
  // A save may fail: no slip takes away what it was for.
  const deslizar = () => {
    if (!salvando) sair();
  };
  const { deslocamento, gestos } = useArrasto(deslizar);
  return (
    <Sobreposicao
      id={id}
      rotulo={rotulo}
      lugar="baixo"
      visivel={visivel}
      aoPedirFechar={aoFechar}
      foraFecha={!guardaTexto && !salvando}
      semPerda={semPerda || salvando}
      aoSumir={aoSumir}
      distanciaToast={rodape ? 96 : 24}
    >
      <AcimaDoTeclado
        rolagem={() => ({
          visor: rolagem.current?.getNativeScrollRef(),
          rolar: (pontos) => rolagem.current?.scrollTo({ y: posicao.current + pontos }),
        })}
        style={[estilos.lugar, { paddingTop: insets.top + 24 }]}
      >
        <Animated.View
          accessibilityViewIsModal
          accessibilityLabel={rotulo}
          style={[estilos.folha, { transform: [{ translateY: deslocamento }] }]}
        >
          <View {...(guardaTexto ? null : gestos)} style={guardaTexto && estilos.comCruz}>
            {!guardaTexto && (
              <Toque rotulo="Fechar" altura={24} onPress={deslizar} style={estilos.alca}>
                <View style={estilos.tracoAlca} />
              </Toque>
            )}
            {(sobretitulo || titulo || apoio) && (
              <View style={estilos.cabeca}>
                {sobretitulo ? <Texto papel="sobretitulo">{sobretitulo}</Texto> : null}
                {titulo ? (
                  <Texto papel="tituloSecao" titulo>
                    {titulo}
                  </Texto>
                ) : null}
                {apoio ? <Texto papel="apoio">{apoio}</Texto> : null}
              </View>
            )}
            {guardaTexto && <Tecla rotulo="Fechar" icone="close" aoTocar={aoFechar} />}
          </View>
          {rolavel ? (
            <ScrollView
              ref={rolagem}
              style={[estilos.rolagem, { maxHeight: alturaLista }]}
              contentContainerStyle={parada}
              keyboardShouldPersistTaps="handled"
              scrollEventThrottle={32}
              onScroll={(evento) => {
                posicao.current = evento.nativeEvent.contentOffset.y;
                rolou();
              }}
            >
              <AoRolar value={ouvir}>
                <ComFaltas de={faltas}>{children}</ComFaltas>
              </AoRolar>
            </ScrollView>
          ) : (
            <View style={[estilos.rolagem, parada]}>{children}</View>
          )}
          {rodape ? <View style={estilos.rodape}>{rodape}</View> : null}
          <Beirada />
        </Animated.View>
      </AcimaDoTeclado>
    </Sobreposicao>
  );
}

/** The blank at the foot: the system's bar, unless the keyboard covers it. */
function Beirada() {
  const { bottom } = useSafeAreaInsets();
  return <View style={{ height: useTecladoAberto() ? 12 : Math.max(bottom, 12) }} />;
}

function useArrasto(aoFechar: () => void) {
  const [deslocamento] = useState(() => new Animated.Value(0));
  const voltar = () => Animated.spring(deslocamento, { toValue: 0, bounciness: 0, useNativeDriver }).start();
  const respondente = PanResponder.create({
    onMoveShouldSetPanResponder: (_evento, gesto) => gesto.dy > 6 && gesto.dy > Math.abs(gesto.dx),
    onPanResponderMove: (_evento, gesto) => deslocamento.setValue(Math.max(0, gesto.dy)),
    onPanResponderRelease: (_evento, gesto) => {
      if (gesto.dy > PUXAO_QUE_FECHA || gesto.vy > 0.8) aoFechar();
      voltar();
    },
    onPanResponderTerminate: voltar,
  });
  return { deslocamento, gestos: respondente.panHandlers };
}

const estilos = StyleSheet.create({
  lugar: { justifyContent: 'flex-end', pointerEvents: 'box-none' },
  folha: {
    flexShrink: 1,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    backgroundColor: cores.cartao,
    borderTopLeftRadius: raios.dialogo,
    borderTopRightRadius: raios.dialogo,
    paddingHorizontal: 12,
  },
  alca: { height: 22, paddingTop: 8, alignItems: 'center' },
  tracoAlca: { width: 44, height: 5, borderRadius: 3, backgroundColor: cores.alca },
  cabeca: { flexShrink: 1, paddingHorizontal: 10, paddingTop: 3, paddingBottom: 6 },
  comCruz: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 8,
    paddingTop: 14,
  },
  rolagem: { flexGrow: 0, flexShrink: 1 },
  rodape: { paddingTop: 12, gap: 8 },
});
