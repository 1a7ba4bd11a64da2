/*
 * Shows a short text with an optional icon in a rounded box, which is a plain view or, given
 * `aoTocar`, a key. Colours are settled first, then the content is built once and put into
 * whichever of the two applies.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Icone, type NomeIcone } from '../Icone';
import { cores, raios, tons, type Tom } from '../tema';
import { Texto } from '../Texto';
import { Toque } from '../teclas/Toque';

type Props = {
  texto: string;
  icone?: NomeIcone;
  corIcone?: string;
  /** Without a tone: the quiet grey. */
  tom?: Tom;
  escolhido?: boolean;
  /** White with a line: it opens something. */
  contorno?: boolean;
  /**
   * Its presence alone makes the pill a key; `rotulo` has no effect without it.
   */
  aoTocar?: () => void;
  rotulo?: string;
  style?: StyleProp<ViewStyle>;
};

/** A 28 high pill: a phone, a value, a state. */
export function Pilula({ texto, icone, corIcone, tom, escolhido, contorno, aoTocar, rotulo, style }: Props) {
  // The first match wins: chosen, outlined, toned, quiet. A chosen pill with a tone is therefore
  // navy, not the tone's colour.
  const cor = escolhido
    ? cores.marinho
    : contorno
      ? cores.destaque
      : tom
        ? tons[tom].texto
        : cores.apoioForte;
  // Later entries win. `contorno` comes after the chosen and toned grounds, so an outlined pill
  // stays on the card colour even when chosen, and only its text turns navy.
  const estilo: StyleProp<ViewStyle> = [
    estilos.pilula,
    escolhido ? estilos.escolhida : tom && { backgroundColor: tons[tom].fundo },
    contorno && estilos.contorno,
    style,
  ];
  const conteudo = (
    <>
      {icone && <Icone nome={icone} tamanho={contorno ? 17 : 15} cor={corIcone ?? cor} />}
      <Texto papel="pilula" cor={cor} linhas={2} style={estilos.texto}>
        {texto}
      </Texto>
    </>
  );
  // For the key, `altura` repeats the `minHeight` of the styles, 36 outlined and 28 otherwise;
  // change both together.
  if (!aoTocar) return <View style={estilo}>{conteudo}</View>;
  return (
    <Toque rotulo={rotulo ?? texto} altura={contorno ? 36 : 28} onPress={aoTocar} style={estilo}>
      {conteudo}
    </Toque>
  );
}

const estilos = StyleSheet.create({
  pilula: {
    minHeight: 28,
    maxWidth: '100%',
    borderRadius: raios.pilula,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    backgroundColor: cores.quieto,
  },
  escolhida: { backgroundColor: cores.escolhido },
  contorno: {
    minHeight: 36,
    borderRadius: 12,
    paddingHorizontal: 10,
    gap: 6,
    backgroundColor: cores.cartao,
    borderWidth: 1,
    borderColor: cores.linha,
  },
  texto: { flexShrink: 1 },
});
