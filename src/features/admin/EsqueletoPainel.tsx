/*
 * Draws a page that doesn't scroll, with three stacked placeholder blocks and a last row of two,
 * all inside one `EsqueletoPulsante`.
 */
import { StyleSheet, View } from 'react-native';

import { Esqueleto, EsqueletoPulsante } from '@/ui/Esqueleto';
import { Tela } from '@/ui/Tela';

/** The page's own shapes, while it has nothing to show. */
export function EsqueletoPainel() {
  return (
    <Tela rolavel={false}>
      <EsqueletoPulsante style={estilos.corpo}>
        <Esqueleto altura={104} raio={28} />
        <Esqueleto altura={96} raio={20} />
        <Esqueleto altura={96} raio={20} />
        <View style={estilos.linha}>
          <Esqueleto altura={72} raio={20} style={estilos.meio} />
          <Esqueleto altura={72} raio={20} style={estilos.meio} />
        </View>
      </EsqueletoPulsante>
    </Tela>
  );
}

/**
 * `meio` gives both blocks of the row the same flex, so they share evenly what the gap of 8
 * leaves.
 */
const estilos = StyleSheet.create({
  corpo: { padding: 16, gap: 8 },
  linha: { flexDirection: 'row', gap: 8 },
  meio: { flex: 1 },
});
