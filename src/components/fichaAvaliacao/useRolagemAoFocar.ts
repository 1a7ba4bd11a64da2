/*
 * Scrolls a form so that the focused field stays readable above the keyboard. Layout events fill a
 * table of block positions, and a focus turns one into a target. The scroll then runs either at
 * once, with the keyboard already up, or shortly after it appears.
 */
import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import { aoEsconderTeclado, aoMostrarTeclado } from '@/lib/device/teclado';

const ACIMA = 12;
const TOPO_DO_CORPO = 16;

/** Brings the block of the focused field to the top once the keyboard is up, so that its question can be read. */
export function useRolagemAoFocar() {
  const rolagem = useRef<ScrollView>(null);
  const posicoes = useRef<Record<string, number>>({});
  const alvoRolagem = useRef<number | null>(null);
  const tecladoAberto = useRef(false);

  const rolar = () => {
    if (alvoRolagem.current !== null)
      rolagem.current?.scrollTo({ y: Math.max(0, alvoRolagem.current - ACIMA), animated: true });
  };

  // The effect keeps the first render's `rolar`, which still works because it reads nothing but
  // refs.
  useEffect(() => {
    let espera: ReturnType<typeof setTimeout> | undefined;
    const pararMostrar = aoMostrarTeclado(() => {
      tecladoAberto.current = true;
      clearTimeout(espera);
      espera = setTimeout(rolar, 120);
    });
    const pararEsconder = aoEsconderTeclado(() => {
      tecladoAberto.current = false;
      // Without this, the keyboard's next opening could scroll to a field left earlier.
      alvoRolagem.current = null;
    });
    return () => {
      clearTimeout(espera);
      pararMostrar();
      pararEsconder();
    };
  }, []);

  return {
    rolagem,
    medir: (chave: string) => (evento: LayoutChangeEvent) => {
      posicoes.current[chave] = evento.nativeEvent.layout.y;
    },
    /** `dentro` is a block measured inside the first one. */
    aoFocar(chave: string, dentro?: string) {
      const posicao = posicoes.current[chave] ?? 0;
      // A block at 200 gives 216, and `rolar` scrolls to 204; with an inner block at 90 it is 276,
      // then 264.
      alvoRolagem.current = TOPO_DO_CORPO + posicao + (dentro ? (posicoes.current[dentro] ?? 0) - 30 : 0);
      if (tecladoAberto.current) rolar();
    },
  };
}

export type Foco = Pick<ReturnType<typeof useRolagemAoFocar>, 'medir' | 'aoFocar'>;
