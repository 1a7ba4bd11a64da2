import { useEffect, useRef, type Ref } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { medirNaTela } from '@/lib/device/teclado';

const FOLGA = 4;
/** About what the system takes to scroll there. */
const DURACAO = 500;

/** Brings a part of a long page up to its top: what was chosen further down, or up, has changed it. */
export function useRolagemAte<T>() {
  const { top } = useSafeAreaInsets();
  const pagina = useRef<FlatList<T>>(null);
  const alvo = useRef<View>(null);
  const posicao = useRef(0);
  const saiuEm = useRef(0);
  const depois = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(depois.current), []);

  function mostrarAlvo() {
    clearTimeout(depois.current);
    // On its way it can't be measured, and a page that changes under it may stop it: it is looked at again then.
    const aCaminho = saiuEm.current + DURACAO - Date.now();
    if (aCaminho > 0) {
      depois.current = setTimeout(mostrarAlvo, aCaminho);
      return;
    }
    medirNaTela(alvo.current, ({ y }) => {
      const falta = y - top - FOLGA;
      if (Math.abs(falta) < 1) return;
      saiuEm.current = Date.now();
      pagina.current?.scrollToOffset({ offset: Math.max(0, posicao.current + falta) });
    });
  }

  return {
    refPagina: pagina as Ref<FlatList<T>>,
    refAlvo: alvo as Ref<View>,
    aoRolar: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      posicao.current = nativeEvent.contentOffset.y;
    },
    mostrarAlvo,
  };
}
