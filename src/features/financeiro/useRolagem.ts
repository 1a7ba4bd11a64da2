import { useRef } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';

import { medirNaTela } from '@/lib/device/teclado';

/** Left above a piece that is brought into view. */
const FOLGA = 12;

/** Scrolls the page to a piece of it that was opened out of sight. */
export function useRolagem<T>() {
  const refLista = useRef<FlatList<T>>(null);
  const posicao = useRef(0);
  return {
    refLista,
    aoRolar: (evento: NativeSyntheticEvent<NativeScrollEvent>) => {
      posicao.current = evento.nativeEvent.contentOffset.y;
    },
    mostrar: (peca: View) => {
      const visor = refLista.current?.getNativeScrollRef() as Parameters<typeof medirNaTela>[0];
      medirNaTela(peca, (lugar) =>
        medirNaTela(visor, ({ y }) =>
          refLista.current?.scrollToOffset({ offset: posicao.current + lugar.y - y - FOLGA, animated: true }),
        ),
      );
    },
  };
}
