import { useEffect, useRef, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { useMostrar } from '../base/AcimaDoTeclado';

/**
 * Laid out; once what came with it has taken its room (keys that slide in, a keyboard that goes); and once the scrolling
 * has ended on a slow phone too.
 */
const OLHADAS = [60, 500, 1000];

/** Scrolls to the piece that holds the ref, for every new value of `quando` but an empty one. */
export function useAVista(quando: unknown, noTopo = false) {
  const peca = useRef<View>(null);
  const { mostrar, toques } = useMostrar();
  useEffect(() => {
    if (!quando) return;
    const antes = toques.current;
    const olhar = (primeira: boolean) => {
      // A finger that has come down since then moves the page itself, or taps what lies below it.
      if (primeira || toques.current === antes) mostrar(peca.current, noTopo);
    };
    const prazos = OLHADAS.map((ms, i) => setTimeout(olhar, ms, i === 0));
    return () => prazos.forEach(clearTimeout);
  }, [quando, noTopo, mostrar, toques]);
  return peca;
}

interface Props {
  /** Scrolls there when it becomes true, and for every new value of a count, where the same can be asked again. */
  quando: unknown;
  /** Up to the page's top, wherever it stood: a list that was filtered from further down. */
  noTopo?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What a tap opens, changes or points to: the page or sheet that it lies in scrolls until it is in view. */
export function AVista({ quando, noTopo, style, children }: Props) {
  return (
    <View ref={useAVista(quando, noTopo)} collapsable={false} style={style}>
      {children}
    </View>
  );
}
