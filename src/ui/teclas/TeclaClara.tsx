/*
 * Draws a text with an icon after it on a tinted ground, and leaves presses to `Toque`.
 */
import { StyleSheet } from 'react-native';

import { Icone, type NomeIcone } from '../Icone';
import { cores, petala } from '../tema';
import { Texto } from '../Texto';
import { Toque } from './Toque';

interface Props {
  texto: string;
  icone: NomeIcone;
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

/**
 * `petala` gets the same 44 as `minHeight`; change them together. It gives corners of 16, and 6 at
 * the lower left.
 */
const estilos = StyleSheet.create({
  tecla: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    ...petala(44, 'baixoEsquerda'),
    backgroundColor: cores.proximoPasso,
  },
});
