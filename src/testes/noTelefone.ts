/*
 * Works out with Yoga, outside any device, where the rendered tree would lie in the window, and
 * throws when a text or a field is mostly out of sight. `caberNoTelefone` takes the tree as JSON,
 * `montar` turns it into engine nodes with their styles and text measures, the engine computes the
 * layout, and `semLugar` walks the result with the area still visible. Open modals go into a
 * shared list and are laid out as windows of their own. The engine loads in `beforeAll`, so the
 * check works only within tests.
 */
import { screen } from '@testing-library/react-native';
import { Dimensions, PixelRatio, StyleSheet, type TextStyle } from 'react-native';
import type { ReactTestRendererJSON as Peca } from 'react-test-renderer';
import * as motor from 'yoga-layout/load';

const { flatten } = StyleSheet;

let yoga: motor.Yoga;
let ajustes: motor.Config;
beforeAll(async () => {
  yoga = await motor.loadYoga();
  ajustes = yoga.Config.create();
  // As React Native sets it.
  ajustes.setErrata(motor.Errata.All);
  // Positions are rounded to whole pixels of the device, not to whole points.
  ajustes.setPointScaleFactor(PixelRatio.get());
});

/** "space-between" is the engine's SpaceBetween. */
const opcao = <T extends object>(opcoes: T, valor: string) =>
  opcoes[valor.replace(/(^|-)./g, (letra) => letra.slice(-1).toUpperCase()) as keyof T];

/** How the engine takes each style. */
const estilos: Record<string, (no: motor.Node, valor: never) => void> = {
  alignContent: (no, valor) => no.setAlignContent(opcao(motor.Align, valor)),
  alignItems: (no, valor) => no.setAlignItems(opcao(motor.Align, valor)),
  alignSelf: (no, valor) => no.setAlignSelf(opcao(motor.Align, valor)),
  aspectRatio: (no, valor) => no.setAspectRatio(valor),
  display: (no, valor) => no.setDisplay(opcao(motor.Display, valor)),
  flex: (no, valor) => no.setFlex(valor),
  flexBasis: (no, valor) => no.setFlexBasis(valor),
  flexDirection: (no, valor) => no.setFlexDirection(opcao(motor.FlexDirection, valor)),
  flexGrow: (no, valor) => no.setFlexGrow(valor),
  flexShrink: (no, valor) => no.setFlexShrink(valor),
  flexWrap: (no, valor) => no.setFlexWrap(opcao(motor.Wrap, valor)),
  justifyContent: (no, valor) => no.setJustifyContent(opcao(motor.Justify, valor)),
  overflow: (no, valor) => no.setOverflow(opcao(motor.Overflow, valor)),
  position: (no, valor) => no.setPositionType(opcao(motor.PositionType, valor)),
};
// "Width" yields `width`, `minWidth` and `maxWidth`, and "Height" likewise.
for (const lado of ['Width', 'Height'] as const) {
  estilos[lado.toLowerCase()] = (no, valor) => no[`set${lado}`](valor);
  estilos[`min${lado}`] = (no, valor) => no[`setMin${lado}`](valor);
  estilos[`max${lado}`] = (no, valor) => no[`setMax${lado}`](valor);
}
// The engine counts sides and gaps in this order.
['Left', 'Top', 'Right', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical', ''].forEach((lado, numero) => {
  // The place in the list is the engine's edge number: "Left" is 0 and the empty name, which gives
  // plain `margin`, is 8, all edges. Changing the order would silently move styles to other sides.
  estilos[`margin${lado}`] = (no, valor) => no.setMargin(numero, valor);
  estilos[`padding${lado}`] = (no, valor) => no.setPadding(numero, valor);
  estilos[`border${lado}Width`] = (no, valor) => no.setBorder(numero, valor);
  // The empty name has no position style of its own, so it stands for `inset`.
  estilos[lado.toLowerCase() || 'inset'] = (no, valor) => no.setPosition(numero, valor);
});
['columnGap', 'rowGap', 'gap'].forEach((vao, numero) => {
  estilos[vao] = (no, valor) => no.setGap(numero, valor);
});

const palavras = (peca: Peca | string): string =>
  typeof peca === 'string' ? peca : (peca.children ?? []).map(palavras).join('');

/**
 * The mode is the index: 0 is no limit, 1 exactly the limit, 2 at most the limit. A text of 427
 * against 300 gives 427, 300 and 300.
 */
const limitar = (valor: number, limite: number, modo: motor.MeasureMode) =>
  [valor, limite, Math.min(valor, limite)][modo]!;

/** Letters half as wide as high: near enough to tell whether a text has room. */
function medir(texto: string, { fontSize = 14, lineHeight = fontSize * 1.2 }: TextStyle, maximo: number) {
  const frases = texto.split('\n').map((frase) => Math.ceil((frase.length * fontSize) / 2));
  return (...[largura, modoLargura, altura, modoAltura]: Parameters<motor.MeasureFunction>) => {
    const width = limitar(Math.max(...frases), largura, modoLargura);
    // A line of 427 in a width of 300 wraps to 2. An empty line counts as 1, and the width is
    // taken as at least 1 so that nothing is divided by zero.
    const linhas = frases.reduce((soma, frase) => soma + (Math.ceil(frase / Math.max(width, 1)) || 1), 0);
    return { width, height: limitar(Math.min(linhas, maximo) * lineHeight, altura, modoAltura) };
  };
}

interface Bloco {
  no: motor.Node;
  estilo: TextStyle;
  /** A text's words; a field's label, or that of the key that an icon is on. */
  nome?: string;
  rola?: 'row' | 'column';
  dentro: Bloco[];
}

/** Windows that are open in it join the others: each fills the screen. */
function montar(peca: Peca, janelas: Peca[], estilo: TextStyle, rotulo = ''): Bloco {
  const { type, props } = peca;
  const rola = type !== 'RCTScrollView' ? undefined : props.horizontal ? 'row' : 'column';
  // The scroll view's own style is spread last, so it overrides these defaults.
  if (rola) estilo = { flexGrow: 1, flexShrink: 1, flexDirection: rola, overflow: 'scroll', ...estilo };
  const no = yoga.Node.create(ajustes);
  for (const nome in estilo) {
    const valor = estilo[nome as keyof TextStyle];
    // Styles that the table lacks, such as colours, don't reach the engine.
    if (valor != null) estilos[nome]?.(no, valor as never);
  }
  const dentro: Bloco[] = [];
  // A label passes down to all that lies within, until a nearer one replaces it.
  rotulo = props.accessibilityLabel ?? rotulo;
  if (type === 'Text' || type === 'TextInput') {
    const texto = type === 'Text' ? palavras(peca) : props.value || props.placeholder || '';
    const linhas = props.numberOfLines || (type === 'Text' || props.multiline ? Infinity : 1);
    // The engine allows a measure function only on a node without children, so texts and fields
    // return before any are added.
    no.setMeasureFunc(medir(texto, estilo, linhas));
    // A text with private-use characters is an icon's glyph, unreadable in a message, so the
    // inherited label names it.
    return { no, estilo, nome: type === 'Text' && !/\p{Co}/u.test(texto) ? texto : rotulo, dentro };
  }
  for (const filha of peca.children ?? []) {
    if (typeof filha === 'string' || filha.type === 'RCTRefreshControl') continue;
    if (filha.type === 'Modal') janelas.push(filha);
    else {
      // Jest's scroll view leaves its content without its style.
      const seu = rola ? [{ flexDirection: rola }, props.contentContainerStyle] : filha.props.style;
      const bloco = montar(filha, janelas, flatten(seu) ?? {}, rotulo);
      // `push` returns the new length, so the first child goes in at 1 - 1 = 0, and both trees
      // keep the same order.
      no.insertChild(bloco.no, dentro.push(bloco) - 1);
    }
  }
  return { no, estilo, rola, dentro };
}

/**
 * `ateX` and `ateY` are the far edges in window coordinates, not sizes; `Infinity` means that
 * scrolling reaches any distance.
 */
interface Area {
  x: number;
  y: number;
  ateX: number;
  ateY: number;
}

/** Names the texts of which less than half can be seen, however far one scrolls. */
function semLugar({ no, estilo, nome, rola, dentro }: Bloco, x: number, y: number, vista: Area): string[] {
  if (estilo.display === 'none') return [];
  const { left, top, width, height } = no.getComputedLayout();
  // The engine gives places relative to the parent, so they add up on the way down.
  x += left;
  y += top;
  const visto = {
    x: Math.max(vista.x, x),
    y: Math.max(vista.y, y),
    ateX: Math.min(vista.ateX, x + width),
    ateY: Math.min(vista.ateY, y + height),
  };
  const largura = Math.max(0, visto.ateX - visto.x);
  const altura = Math.max(0, visto.ateY - visto.y);
  if (nome !== undefined) {
    const letra = (estilo.fontSize ?? 14) / 3;
    // Besides half its size, a third of the font size must show each way: a 427-point text needs
    // 213.5 points of width, a very short one at size 14 at least 4.7.
    const cabe = largura >= Math.max(letra, width / 2) && altura >= Math.max(letra, height / 2);
    // A blank text, or an icon without any label, is not reported.
    if (cabe || !nome.trim()) return [];
    const [l, a, w, h] = [largura, altura, width, height].map(Math.round);
    return [`“${nome}” (${l} × ${a} of its ${w} × ${h} points in view)`];
  }
  const some = !largura || !altura;
  // Only the far edge opens, and only along the scrolling direction; across it the content stays
  // bound to the box.
  if (rola && !some) visto[rola === 'row' ? 'ateX' : 'ateY'] = Infinity;
  const corta = rola || estilo.overflow === 'hidden';
  return dentro.flatMap((filho) => {
    // What a box without room holds lies over its neighbours, unless it has a place of its own.
    const preso = corta || (some && filho.estilo.position !== 'absolute');
    return semLugar(filho, x, y, preso ? visto : vista);
  });
}

/** Lays the screen out as a phone does, and fails for what nobody could read there. */
export function caberNoTelefone() {
  const { width, height } = Dimensions.get('window');
  const janelas = [{ type: 'View', props: {}, children: [screen.toJSON() ?? []].flat() } as Peca];
  const faltam: string[] = [];
  // `montar` appends open modals to this same array while the loop runs, so they get their turn
  // too, even one within another.
  for (const janela of janelas) {
    const bloco = montar(janela, janelas, { width, height });
    bloco.no.calculateLayout(width, height);
    faltam.push(...semLugar(bloco, 0, 0, { x: 0, y: 0, ateX: width, ateY: height }));
    // The nodes live in the engine's own memory, which isn't garbage collected; they can go only
    // after `semLugar` has read their layout.
    bloco.no.freeRecursive();
  }
  const outros = faltam.length > 5 ? ` and ${faltam.length - 5} more` : '';
  if (faltam.length) throw new Error(`No room on a phone for ${faltam.slice(0, 5).join(', ')}${outros}`);
}
