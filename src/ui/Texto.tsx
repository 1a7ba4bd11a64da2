import type { ReactNode } from 'react';
import {
  PixelRatio,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { emVozAlta } from './base/plataforma';
import { fontes, papeis, type Papel, type Peso } from './tema';
import { useEncolher } from './base/useEncolher';

const TAMANHO_MINIMO = 12;
/** How much a text grows with the phone's own setting, unless it says less. */
const AUMENTO = 1.25;

const estilos = StyleSheet.create({
  texto: { fontVariant: ['tabular-nums'], includeFontPadding: false },
  centro: { textAlign: 'center' },
});

const porCor = new Map<string, TextStyle>();

/** One style for each colour: lists draw hundreds of texts, and the browser is slow with styles made on the spot. */
function daCor(color: string): TextStyle {
  let estilo = porCor.get(color);
  if (!estilo) porCor.set(color, (estilo = StyleSheet.create({ cor: { color } }).cor));
  return estilo;
}

type Props = Omit<TextProps, 'style' | 'children'> & {
  papel?: Papel;
  cor?: string;
  peso?: Peso;
  centro?: boolean;
  /** Keeps the text on one line and shrinks it to fit, never below 12. For money and figures. */
  encolher?: boolean;
  /** Over several lines, shrinks it until its longest word fits one: for short labels in narrow places. */
  palavrasInteiras?: boolean;
  /** At most this many lines, then "…". */
  linhas?: number;
  /** Read out as a heading. */
  titulo?: boolean;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
};

export function Texto({
  papel = 'corpo',
  cor,
  peso,
  centro,
  encolher = false,
  palavrasInteiras = false,
  linhas,
  titulo,
  style,
  children,
  ...resto
}: Props) {
  const base = papeis[papel];
  const tamanho = base.fontSize ?? TAMANHO_MINIMO;
  // What was made to fit its lines at the usual size gets half as many more where texts are larger.
  const maiores = !resto.maxFontSizeMultiplier && PixelRatio.getFontScale() > 1.05;
  const cortadas = linhas && maiores ? linhas + Math.ceil(linhas / 2) : linhas;
  const caber = encolher ? 'linha' : palavrasInteiras ? 'palavras' : null;
  const { ligacao, estilo, conteudo } = useEncolher(
    caber,
    tamanho,
    TAMANHO_MINIMO,
    children,
    resto.maxFontSizeMultiplier || AUMENTO,
  );
  const texto = (
    <Text
      // Android draws a text anew when its words or its box change. One that begins to shrink has to be another view.
      key={ligacao.adjustsFontSizeToFit ? 'encolhe' : 'inteiro'}
      accessibilityRole={titulo ? 'header' : undefined}
      maxFontSizeMultiplier={AUMENTO}
      // Android would give letters that don't grow larger lines all the same.
      allowFontScaling={resto.maxFontSizeMultiplier !== 1}
      numberOfLines={encolher ? 1 : cortadas}
      {...ligacao}
      {...resto}
      style={[
        estilos.texto,
        base,
        peso && { fontFamily: fontes[peso] },
        cor ? daCor(cor) : null,
        centro && estilos.centro,
        estilo,
        style,
      ]}
    >
      {conteudo}
    </Text>
  );
  // Android's screen reader says no alert by itself.
  return resto.accessibilityRole === 'alert' ? <View {...emVozAlta}>{texto}</View> : texto;
}
