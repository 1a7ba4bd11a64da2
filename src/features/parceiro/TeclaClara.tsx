/*
 * A pressable key made of a short text and an 18-point icon, whose fixed look leaves the caller
 * just the words, the icon and the action.
 */
import { StyleSheet } from 'react-native';

import { Icone, type NomeIcone } from '@/ui/Icone';
import { cores } from '@/ui/tema';
import { Texto } from '@/ui/Texto';
import { Toque } from '@/ui/Toque';

interface Props {
  texto: string;
  icone: NomeIcone;
  /**
   * What Toque takes as its label; it repeats texto unless the caller gives a fuller one.
   */
  rotulo?: string;
  aoTocar: () => void;
}

/** The tinted key at the right of what it belongs to. */
export const TeclaClara = ({ texto, icone, rotulo = texto, aoTocar }: Props) => (
  <Toque rotulo={rotulo} onPress={aoTocar} style={estilos.tecla}>
    <Texto papel="rotulo">{texto}</Texto>
    <Icone nome={icone} tamanho={18} />
  </Toque>
);

const estilos = StyleSheet.create({
  tecla: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    borderRadius: 15,
    borderBottomLeftRadius: 5,
    backgroundColor: cores.proximoPasso,
  },
});
