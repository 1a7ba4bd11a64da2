import { useContext, useEffect, useRef, useState, type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { medirNaTela } from '@/lib/device/teclado';

import { AoRolar } from '../base/rolagem';

interface Props<T> {
  itens: readonly T[];
  /**
   * In a form, whose checks and choices jump to what lies below: the parts follow each other by themselves, so that
   * nothing gives way after such a jump.
   */
  ateOFim?: boolean;
  /** The index of what is to be seen first: the list is there down to it from the start. */
  aberta?: number;
  /** One item, with a key. */
  children: (item: T) => ReactNode;
}

const PARTE = 20;

/**
 * A list within a page or a form, which can't draw only what is in sight: a long one comes a part at a time as one
 * scrolls. The next part is there before the end of the last one can be seen, so that what follows never gives way before
 * one's eyes. For another filter it starts afresh with another `key`.
 */
export function AosPoucos<T>({ itens, ateOFim, aberta = 0, children }: Props<T>) {
  const [mostrados, setMostrados] = useState(aberta + PARTE);
  const fim = useRef<View>(null);
  const aoRolar = useContext(AoRolar);
  const { height } = useWindowDimensions();
  const faltam = itens.length > mostrados;
  useEffect(() => {
    if (!faltam) return;
    const olhar = () =>
      medirNaTela(fim.current, ({ y }) => {
        if (ateOFim || y < 2 * height) setMostrados(mostrados + PARTE);
      });
    // Once this part is laid out: it may be short.
    const prazo = setTimeout(olhar, 60);
    const parar = aoRolar(olhar);
    return () => {
      clearTimeout(prazo);
      parar();
    };
  }, [faltam, mostrados, ateOFim, height, aoRolar]);
  return (
    <>
      {itens.slice(0, mostrados).map(children)}
      {faltam && <View ref={fim} collapsable={false} />}
    </>
  );
}
