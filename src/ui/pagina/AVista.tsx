import { useEffect, useRef, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { useMostrar } from '../base/AcimaDoTeclado';

/**
 * Laid out; once what came with it has taken its room (keys that slide in, a keyboard that goes); and once the scrolling
 * has ended on a slow phone too.
 */
const OLHADAS = [60, 500, 1000];

/**
 * Scrolls to the piece that holds the ref, for every new value of `quando` but an empty one; then for every one of
 * `empurrada`, until a finger has come down.
 */
export function useAVista(quando: unknown, noTopo = false, empurrada?: unknown) {
  const peca = useRef<View>(null);
  const { mostrar, toques } = useMostrar();
  const desde = useRef<{ quando: unknown; toques: number }>(null);
  useEffect(() => {
    if (!quando) {
      desde.current = null;
      return;
    }
    const nova = desde.current?.quando !== quando;
    if (nova) desde.current = { quando, toques: toques.current };
    const antes = desde.current!.toques;
    const olhar = (primeira: boolean) => {
      // A finger that has come down since then moves the page itself, or taps what lies below it.
      if (primeira || toques.current === antes) mostrar(peca.current, noTopo);
    };
    const prazos = OLHADAS.map((ms, i) => setTimeout(olhar, ms, nova && i === 0));
    return () => prazos.forEach(clearTimeout);
  }, [quando, noTopo, empurrada, mostrar, toques]);
  return peca;
}

interface Props {
  /** Scrolls there when it becomes true, and for every new value of a count, where the same can be asked again. */
  quando: unknown;
  /** Up to the page's top, wherever it stood: a list that was filtered from further down. */
  noTopo?: boolean;
  /** Another value when something that came late may have pushed it away. */
  empurrada?: unknown;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** What a tap opens, changes or points to: the page or sheet that it lies in scrolls until it is in view. */
export function AVista({ quando, noTopo, empurrada, style, children }: Props) {
  return (
    <View ref={useAVista(quando, noTopo, empurrada)} collapsable={false} style={style}>
      {children}
    </View>
  );
}
