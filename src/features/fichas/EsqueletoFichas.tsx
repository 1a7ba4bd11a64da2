/*
 * Draws placeholder blocks in the rough shape of the forms screen; it takes no props and reads no
 * data.
 */
import { View } from 'react-native';

import { Esqueleto, EsqueletoLista, EsqueletoPulsante } from '@/ui/Esqueleto';
import { Pilha } from '@/ui/Pilha';
import { Tela } from '@/ui/Tela';

/** The hero, two indicators and two cards, while the first load runs. */
export function EsqueletoFichas() {
  // Both indicator blocks have flex: 1, so they split the row evenly at any width.
  return (
    <Tela>
      <Pilha espacamento={12} style={{ paddingTop: 8 }}>
        <EsqueletoPulsante style={{ gap: 12 }}>
          <Esqueleto altura={104} raio={28} />
          <View style={{ flexDirection: 'row', gap: 8 }}>
            <Esqueleto altura={84} raio={20} style={{ flex: 1 }} />
            <Esqueleto altura={84} raio={20} style={{ flex: 1 }} />
          </View>
        </EsqueletoPulsante>
        <EsqueletoLista itens={2} />
      </Pilha>
    </Tela>
  );
}
