import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { Icone, type NomeIcone } from './Icone';
import { cores, raios, tons, type Tom } from './tema';
import { Texto } from './Texto';
import { Toque } from './Toque';

type Props = {
  texto: string;
  icone?: NomeIcone;
  corIcone?: string;
  /** Without a tone: the quiet grey. */
  tom?: Tom;
  escolhida?: boolean;
  /** White with a line: it opens something. */
  contorno?: boolean;
  aoTocar?: () => void;
  rotulo?: string;
  style?: StyleProp<ViewStyle>;
};

/** A 28 high pill: a phone, a value, a state. */
export function Pilula({ texto, icone, corIcone, tom, escolhida, contorno, aoTocar, rotulo, style }: Props) {
  const cor = escolhida
    ? cores.marinho
    : contorno
      ? cores.destaque
      : tom
        ? tons[tom].texto
        : cores.apoioForte;
  const estilo: StyleProp<ViewStyle> = [
    {
      minHeight: contorno ? 36 : 28,
      maxWidth: '100%',
      borderRadius: contorno ? 12 : raios.pilula,
      paddingHorizontal: contorno ? 10 : 8,
      flexDirection: 'row',
      alignItems: 'center',
      gap: contorno ? 6 : 5,
      backgroundColor: escolhida ? cores.escolhido : tom ? tons[tom].fundo : cores.quieto,
    },
    contorno && { backgroundColor: cores.cartao, borderWidth: 1, borderColor: cores.linha },
    style,
  ];
  const conteudo = (
    <>
      {icone && <Icone nome={icone} tamanho={contorno ? 17 : 15} cor={corIcone ?? cor} />}
      <Texto papel="pilula" cor={cor} linhas={2} style={{ flexShrink: 1 }}>
        {texto}
      </Texto>
    </>
  );
  if (!aoTocar) return <View style={estilo}>{conteudo}</View>;
  return (
    <Toque rotulo={rotulo ?? texto} altura={contorno ? 36 : 28} onPress={aoTocar} style={estilo}>
      {conteudo}
    </Toque>
  );
}
