import { useImperativeHandle, useRef, useState, type ReactElement, type ReactNode, type Ref } from 'react';
import {
  FlatList,
  RefreshControl,
  ScrollView,
  StyleSheet,
  View,
  type FlatListProps,
  type GestureResponderEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { StatusBar } from 'expo-status-bar';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { medirNaTela } from '@/lib/device/teclado';
import { AcimaDoTeclado, useTecladoAberto, type Rolagem as RolagemDoTeclado } from '../base/AcimaDoTeclado';
import { Gradiente } from '../Gradiente';
import { MensagemPagina, type Mensagem } from '../base/MensagemPagina';
import { AoRolar, useOuvintesRolagem } from '../base/rolagem';
import { cores, espaco, gradienteMarca } from '../tema';
import { ComFaltas, type Faltas } from '../campos/useFaltas';

type Comum = {
  /** `Hero`, or the area's own. It scrolls away with the content. */
  hero?: ReactElement;
  /** The navy head, whose ground goes on below the status bar too. */
  noite?: boolean;
  /** A head that stays. It goes below the status bar by itself (`insets.top`). */
  topo?: ReactNode;
  /** `BarraInferior`. Gone while the keyboard is open. */
  barra?: ReactNode;
  /** `Rodape`: what stays at the bottom, above the keyboard too. */
  rodape?: ReactNode;
  /** What there is to say about the page, until it is put away. */
  mensagem?: Mensagem | null;
  /** Pull to refresh: the wheel turns until the promise settles. */
  aoAtualizar?: () => unknown;
  fundo?: string;
  /** Where the page is a form: what it misses. */
  faltas?: Faltas;
};

type Rolagem = {
  hero: ReactElement | undefined;
  onScroll: (evento: NativeSyntheticEvent<NativeScrollEvent>) => void;
  refreshControl: ReactElement<React.ComponentProps<typeof RefreshControl>> | undefined;
  fim: number;
};

/** What all screens share: ground, status bar, docked parts, keyboard, pull to refresh. */
function useMoldura(
  { hero, aoAtualizar, barra, rodape }: Comum,
  outroOnScroll?: ScrollViewProps['onScroll'] | null,
) {
  const insets = useSafeAreaInsets();
  const posicao = useRef(0);
  const [alturaHero, setAlturaHero] = useState(104);
  const [passouHero, setPassouHero] = useState(false);
  const [atualizando, setAtualizando] = useState(false);
  const [alturaMensagem, setAlturaMensagem] = useState(0);
  const { ouvir, rolou } = useOuvintesRolagem();

  async function atualizar() {
    setAtualizando(true);
    try {
      await aoAtualizar?.();
    } catch {
      // The screen shows its own failure.
    }
    setAtualizando(false);
  }

  const rolagem: Rolagem = {
    hero: hero && <View onLayout={(evento) => setAlturaHero(evento.nativeEvent.layout.height)}>{hero}</View>,
    onScroll: (evento) => {
      const { y } = evento.nativeEvent.contentOffset;
      posicao.current = y;
      const passou = y > alturaHero - 20;
      if (hero && passou !== passouHero) setPassouHero(passou);
      rolou();
      outroOnScroll?.(evento);
    },
    refreshControl: aoAtualizar ? (
      <RefreshControl
        refreshing={atualizando}
        onRefresh={atualizar}
        colors={[gradienteMarca[1]]}
        progressBackgroundColor={cores.cartao}
      />
    ) : undefined,
    fim: espaco.p6 + (barra ? 28 : 0) + (barra || rodape ? 0 : insets.bottom) + alturaMensagem,
  };
  // The status bar's ground: the hero's own while it is there.
  const faixa = hero && !passouHero ? alturaHero : 0;
  /** The page's end can be scrolled clear of a message. The room stays: taken back, it would move what is there. */
  const aoMedirMensagem = (altura: number) => setAlturaMensagem((antes) => Math.max(antes, altura));
  return { rolagem, posicao, moldura: { faixa, aoMedirMensagem, ouvir } };
}

type PropsMoldura = Comum & {
  faixa: number;
  aoMedirMensagem: (altura: number) => void;
  ouvir: ReturnType<typeof useOuvintesRolagem>['ouvir'];
  rolagem?: () => RolagemDoTeclado;
  children: ReactNode;
};

function Moldura({
  topo,
  barra,
  rodape,
  fundo = cores.fundo,
  noite,
  mensagem,
  faixa,
  aoMedirMensagem,
  ouvir,
  rolagem,
  faltas,
  children,
}: PropsMoldura) {
  const insets = useSafeAreaInsets();
  const pagina = useRef<View>(null);
  const toque = useRef(Infinity);
  const lembrarToque = ({ nativeEvent: { pageY } }: GestureResponderEvent) => {
    medirNaTela(pagina.current, ({ y, altura }) => {
      toque.current = y + altura - pageY;
    });
    return false;
  };
  return (
    <View style={[estilos.tela, { backgroundColor: fundo }]}>
      {noite && faixa > 0 && <StatusBar style="light" />}
      {topo ?? (
        <View style={{ height: insets.top, overflow: 'hidden' }}>
          {faixa > 0 && <Gradiente tipo={noite ? 'noite' : 'hero'} style={{ height: insets.top + faixa }} />}
        </View>
      )}
      <AcimaDoTeclado rolagem={rolagem}>
        <View
          ref={pagina}
          collapsable={false}
          onStartShouldSetResponderCapture={lembrarToque}
          style={estilos.cheia}
        >
          <AoRolar value={ouvir}>
            <ComFaltas de={faltas}>{children}</ComFaltas>
          </AoRolar>
          {mensagem && (
            <MensagemPagina
              key={mensagem.chave}
              mensagem={mensagem}
              base={barra ? 36 : rodape ? espaco.p5 : insets.bottom + espaco.p2}
              lerToque={() => toque.current}
              aoMedir={aoMedirMensagem}
            />
          )}
        </View>
        {rodape}
        {barra && <SemTeclado>{barra}</SemTeclado>}
      </AcimaDoTeclado>
    </View>
  );
}

function SemTeclado({ children }: { children: ReactNode }) {
  return useTecladoAberto() ? null : children;
}

type TelaProps = Comum & {
  children?: ReactNode;
  /** Children that stick to the top while scrolling (the hero counts as the first child when there is one). */
  fixos?: number[];
  /** False for a screen that fits as it is. */
  rolavel?: boolean;
  refRolagem?: Ref<ScrollView>;
  semIndicador?: boolean;
  /** A tap beside the controls leaves the keyboard open. */
  tecladoFica?: boolean;
  onScroll?: ScrollViewProps['onScroll'];
  estiloConteudo?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A screen. Content isn't indented, so that rows can run off the edge: use `Pilha` for what is. */
export function Tela({
  children,
  fixos,
  rolavel = true,
  refRolagem,
  semIndicador,
  tecladoFica,
  onScroll,
  estiloConteudo,
  testID,
  ...comum
}: TelaProps) {
  const { rolagem, posicao, moldura } = useMoldura(comum, onScroll);
  const propria = useRef<ScrollView | null>(null);
  useImperativeHandle(refRolagem, () => propria.current as ScrollView);
  const aoTeclado = () => ({
    visor: propria.current?.getNativeScrollRef(),
    rolar: (pontos: number) => propria.current?.scrollTo({ y: posicao.current + pontos }),
  });
  return (
    <Moldura {...comum} {...moldura} rolagem={aoTeclado}>
      {rolavel ? (
        <ScrollView
          ref={propria}
          testID={testID}
          style={estilos.cheia}
          contentContainerStyle={[{ paddingBottom: rolagem.fim, flexGrow: 1 }, estiloConteudo]}
          keyboardShouldPersistTaps={tecladoFica ? 'always' : 'handled'}
          showsVerticalScrollIndicator={!semIndicador}
          stickyHeaderIndices={fixos}
          onScroll={rolagem.onScroll}
          scrollEventThrottle={32}
          refreshControl={rolagem.refreshControl}
        >
          {rolagem.hero}
          {children}
        </ScrollView>
      ) : (
        <View testID={testID} style={[estilos.cheia, estiloConteudo]}>
          {rolagem.hero}
          {children}
        </View>
      )}
    </Moldura>
  );
}

function Cabecalho({
  hero,
  lista,
}: {
  hero?: ReactElement;
  lista: FlatListProps<unknown>['ListHeaderComponent'];
}) {
  const Lista = lista;
  return (
    <>
      {hero}
      {typeof Lista === 'function' ? <Lista /> : (Lista as ReactNode)}
    </>
  );
}

type Excluidas = 'refreshControl' | 'refreshing' | 'onRefresh' | 'ref';
type TelaListaProps<T> = Comum & Omit<FlatListProps<T>, Excluidas> & { refLista?: Ref<FlatList<T>> };

/** A screen whose content is one long list. Rows are indented 16 and 8 apart by themselves. */
export function TelaLista<T>(props: TelaListaProps<T>) {
  const { hero, noite, topo, barra, rodape, mensagem, aoAtualizar, fundo, faltas, refLista, ...lista } =
    props;
  const comum = { hero, noite, topo, barra, rodape, mensagem, aoAtualizar, fundo, faltas };
  const { rolagem, posicao, moldura } = useMoldura(comum, lista.onScroll);
  const propria = useRef<FlatList<T> | null>(null);
  useImperativeHandle(refLista, () => propria.current as FlatList<T>);
  const aoTeclado = () => ({
    visor: propria.current?.getNativeScrollRef() as RolagemDoTeclado['visor'],
    rolar: (pontos: number) => propria.current?.scrollToOffset({ offset: posicao.current + pontos }),
  });
  return (
    <Moldura {...comum} {...moldura} rolagem={aoTeclado}>
      <FlatList
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={32}
        initialNumToRender={8}
        // Few rows at a time and soon more: a tap or a key never waits for a whole screenful.
        maxToRenderPerBatch={3}
        updateCellsBatchingPeriod={16}
        windowSize={9}
        {...lista}
        ref={propria}
        style={[estilos.cheia, lista.style]}
        contentContainerStyle={[{ paddingBottom: rolagem.fim, flexGrow: 1 }, lista.contentContainerStyle]}
        onScroll={rolagem.onScroll}
        refreshControl={rolagem.refreshControl}
        ListHeaderComponent={<Cabecalho hero={rolagem.hero} lista={lista.ListHeaderComponent} />}
        CellRendererComponent={lista.CellRendererComponent ?? CelulaRecuada}
      />
    </Moldura>
  );
}

function CelulaRecuada({
  style,
  children,
  ...resto
}: {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}) {
  return (
    <View {...resto} style={[style, estilos.celula]}>
      {children}
    </View>
  );
}

const estilos = StyleSheet.create({
  tela: { flex: 1 },
  cheia: { flex: 1 },
  celula: { paddingHorizontal: espaco.tela, paddingBottom: espaco.entreCartoes },
});
