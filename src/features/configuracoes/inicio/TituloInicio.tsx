/*
 * Draws a section's heading with the small line above it, if there is one, and the support text on
 * the same baseline.
 */
import { StyleSheet, View } from 'react-native';

import { espaco } from '@/ui/tema';
import { Texto } from '@/ui/Texto';

interface Props {
  /**
   * Left out or empty, it takes no room.
   */
  sobretitulo?: string;
  titulo: string;
  apoio: string;
}

/** A heading with its support line at the right. */
export function TituloInicio({ sobretitulo, titulo, apoio }: Props) {
  return (
    <View style={estilos.titulo}>
      {sobretitulo ? <Texto papel="sobretitulo">{sobretitulo}</Texto> : null}
      <View style={estilos.linha}>
        <Texto papel="tituloSecao" titulo style={estilos.texto}>
          {titulo}
        </Texto>
        <Texto papel="dica">{apoio}</Texto>
      </View>
    </View>
  );
}

/**
 * The title may shrink, so that a long one makes way for the support text.
 */
const estilos = StyleSheet.create({
  titulo: { paddingTop: 12, paddingBottom: 8, paddingHorizontal: espaco.tela },
  linha: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 8 },
  texto: { flexShrink: 1 },
});
