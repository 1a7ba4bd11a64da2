/*
 * Draws a tinted box with an icon, a title, a text and, if given, a button below them. It keeps no
 * state: the colours come from `tom` and the tap goes to the caller.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Botao } from '@/ui/Botao';
import { Icone, type NomeIcone } from '@/ui/Icone';
import { tons, type Tom } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  titulo: string;
  texto: string;
  icone: NomeIcone;
  tom: Tom;
  /**
   * Spread into `Botao` as it is, so its fields must keep the names of that component's props.
   * Without it no button is drawn.
   */
  acao?: { texto: string; icone?: NomeIcone; aoTocar: () => void };
  style?: StyleProp<ViewStyle>;
}

/** What the owner should know before going on, with the way to settle it. */
export function Aviso({ titulo, texto, icone, tom, acao, style }: Props) {
  const cor = tons[tom];
  return (
    <View style={[estilos.caixa, { backgroundColor: cor.palido, borderColor: cor.linha }, style]}>
      <View style={estilos.linha}>
        <Icone nome={icone} tamanho={22} cor={cor.texto} />
        <View style={estilos.textos}>
          <Texto papel="rotulo">{titulo}</Texto>
          <Texto papel="apoio">{texto}</Texto>
        </View>
      </View>
      {acao && <Botao variante="pequeno" {...acao} />}
    </View>
  );
}

/**
 * `minWidth: 0` with `flex: 1` lets long texts wrap beside the icon.
 */
const estilos = StyleSheet.create({
  caixa: { borderWidth: 1, borderRadius: 20, padding: 12, gap: 10 },
  linha: { flexDirection: 'row', gap: 10 },
  textos: { flex: 1, minWidth: 0, gap: 2 },
});
