import { createContext, use, useEffect, useRef, useState, type ReactNode, type RefObject } from 'react';
import { TextInput, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { medirNaTela, useTeclado } from '@/lib/device/teclado';

const FOLGA = 20;
/** Left above a piece that is brought up to the top. */
const NO_TOPO = 4;
/** Room for the label above a field. */
const ROTULO = 36;

export type Rolagem = {
  /** The scrolling view, whose lower edge the field must not cross. */
  visor: Parameters<typeof medirNaTela>[0];
  rolar: (pontos: number) => void;
};

type Props = {
  /** What scrolls within, when something does. */
  rolagem?: () => Rolagem;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const Aberto = createContext(false);

/** True while the keyboard serves a field of the area that this lies in. */
export const useTecladoAberto = () => use(Aberto);

type Achados = RefObject<View | null>;
const AoAchar = createContext<(achados: Achados) => void>(() => {});

/** Brings what a field has found above the keyboard too, as far as the field itself stays in view. */
export const useMostrarAchados = () => use(AoAchar);

interface Mostrar {
  mostrar: (peca: View | null, noTopo?: boolean) => void;
  /** How often a finger has come down on what scrolls. */
  toques: RefObject<number>;
}
const semToques = { current: 0 };
const AoMostrar = createContext<Mostrar>({ mostrar: () => {}, toques: semToques });

/** Scrolls the page or sheet that this lies in until a piece of it is in view: what to do so with is `AVista`. */
export const useMostrar = () => use(AoMostrar);

const AoCobrir = createContext<(faixa: View | null) => void>(() => {});

/** Tells what lies over the foot of the page, a message: what is typed in or shown stays above it. Null when it goes. */
export const useCobrir = () => use(AoCobrir);

/** What is to be seen of the scrolling view, above what lies over its foot. */
function medirVista(
  visor: Rolagem['visor'],
  faixa: View | null,
  fn: (vista: { y: number; altura: number }) => void,
) {
  medirNaTela(visor, (vista) => {
    if (!faixa) return fn(vista);
    medirNaTela(faixa, ({ y }) => fn({ ...vista, altura: Math.min(vista.altura, y - vista.y) }));
  });
}

function rolarAte(
  { visor, rolar }: Partial<Rolagem>,
  peca: View | null,
  noTopo?: boolean,
  faixa: View | null = null,
) {
  medirVista(visor, faixa, (vista) =>
    medirNaTela(peca, ({ y, altura }) => {
      const acima = y - vista.y - (noTopo ? NO_TOPO : FOLGA);
      const abaixo = y + altura + FOLGA - vista.y - vista.altura;
      // A piece higher than the view shows its beginning.
      const falta = noTopo || acima < 0 ? acima : Math.min(acima, Math.max(0, abaixo));
      if (Math.abs(falta) >= 1) rolar?.(falta);
    }),
  );
}

/** For a page that keeps its fields above the keyboard in its own way: what `AVista` and missing fields scroll. */
export function RolagemPropria({ rolagem, children }: { rolagem: () => Rolagem; children: ReactNode }) {
  const [mostrar] = useState((): Mostrar => ({
    mostrar: (peca, noTopo) => rolarAte(rolagem(), peca, noTopo),
    toques: semToques,
  }));
  return <AoMostrar value={mostrar}>{children}</AoMostrar>;
}

/** The innermost area with the focused field. The others, below a sheet or on a covered screen, stay as they are. */
let areaEmFoco: object | null = null;

/** Ends where the keyboard begins, and keeps the focused field in view. */
export function AcimaDoTeclado({ rolagem, style, children }: Props) {
  const teclado = useTeclado();
  const area = useRef<View>(null);
  /** How much of it the keyboard covers: null until that is measured, or while it serves another area. */
  const [coberto, setCoberto] = useState<number | null>(null);
  const aberto = teclado.visivel && coberto !== null;

  const trazerCampo = useRef(() => {});
  const espera = useRef<ReturnType<typeof setTimeout>>(undefined);
  const trazerCampoEm = (ms: number) => {
    clearTimeout(espera.current);
    espera.current = setTimeout(() => trazerCampo.current(), ms);
  };
  const achados = useRef<Achados>(null);
  const [aoAchar] = useState(() => (novos: Achados) => {
    achados.current = novos;
    // After the scrolling that brings the field itself.
    trazerCampoEm(350);
  });
  const coberta = useRef<View>(null);
  const [aoCobrir] = useState(() => (faixa: View | null) => {
    coberta.current = faixa;
    if (faixa) trazerCampoEm(80);
  });
  const lerRolagem = useRef(rolagem);
  const toques = useRef(0);
  const [mostrar] = useState((): Mostrar => ({
    mostrar: (peca, noTopo) => rolarAte(lerRolagem.current?.() ?? {}, peca, noTopo, coberta.current),
    toques,
  }));
  useEffect(() => {
    lerRolagem.current = rolagem;
    trazerCampo.current = () => {
      const { visor, rolar } = (aberto && rolagem?.()) || {};
      medirVista(visor, coberta.current, (vista) =>
        medirNaTela(TextInput.State.currentlyFocusedInput(), (campo) => {
          const fim = vista.y + vista.altura - FOLGA;
          const falta = campo.y + campo.altura - fim;
          const lista = achados.current?.current;
          if (!lista) return falta > 0 && rolar?.(falta);
          medirNaTela(lista, ({ y, altura }) => {
            const tudo = Math.max(falta, Math.min(y + altura - fim, campo.y - ROTULO - vista.y));
            if (tudo > 0) rolar?.(tudo);
          });
        }),
      );
    };
  });

  useEffect(
    () => () => {
      clearTimeout(espera.current);
      if (areaEmFoco === area) areaEmFoco = null;
    },
    [],
  );

  useEffect(() => {
    if (!teclado.visivel || (areaEmFoco && areaEmFoco !== area)) return setCoberto(null);
    medirNaTela(area.current, ({ y, altura }) => setCoberto(Math.max(0, y + altura - teclado.topo)));
    trazerCampoEm(80);
  }, [teclado]);

  // Outer areas hear of it first, so the innermost one has the last word.
  const foco = {
    onFocusCapture: () => {
      areaEmFoco = area;
      // After the scrolling that a screen may do of its own.
      if (aberto) trazerCampoEm(350);
    },
  } as ViewProps;

  return (
    <View
      ref={area}
      collapsable={false}
      {...foco}
      onStartShouldSetResponderCapture={() => {
        toques.current++;
        return false;
      }}
      style={[{ flex: 1, paddingBottom: aberto ? coberto : 0 }, style]}
    >
      <Aberto value={aberto}>
        <AoAchar value={aoAchar}>
          <AoMostrar value={mostrar}>
            <AoCobrir value={aoCobrir}>{children}</AoCobrir>
          </AoMostrar>
        </AoAchar>
      </Aberto>
    </View>
  );
}
