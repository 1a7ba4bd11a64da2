import { useEffect, useRef, useState, type RefObject } from 'react';
import {
  Dimensions,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type TextInput,
} from 'react-native';

import { aoEsconderTeclado, aoMostrarTeclado } from '@/lib/device/teclado';

const FOLGA_TECLADO = 26;
const TOPO_VISIVEL = 84;

/**
 * The scroll offset that brings a field into the band between the window's top and the keyboard. `y` and
 * `altura` are the field's place in the window.
 */
export function calcularRolagem(
  atual: number,
  { y, altura }: { y: number; altura: number },
  janela: number,
  teclado: number,
): number {
  const limite = janela - teclado - FOLGA_TECLADO;
  let alvo = atual;
  if (y + altura > limite) alvo = atual + (y + altura - limite + 22);
  else if (y < TOPO_VISIVEL) alvo = atual - (TOPO_VISIVEL - y + 18);
  return Math.max(0, alvo);
}

/** What `campo` gives to a text field. */
export interface LigacaoCampo {
  ref: (elemento: TextInput | null) => void;
  onFocus: () => void;
}

export interface TecladoScroll {
  scrollRef: RefObject<ScrollView | null>;
  onScroll: (evento: NativeSyntheticEvent<NativeScrollEvent>) => void;
  campo: (chave: string) => LigacaoCampo;
  espacoInferior: (base?: number) => number;
  tecladoAberto: boolean;
}

/** Keeps the focused field of a scrolling form above the keyboard. */
export function useTecladoScroll(): TecladoScroll {
  const scrollRef = useRef<ScrollView>(null);
  const campos = useRef(new Map<string, TextInput>());
  const posicao = useRef(0);
  const focado = useRef<string | null>(null);
  const alturaAgora = useRef(0);
  const [altura, setAltura] = useState(0);

  const rolarParaCampo = (chave: string, atraso: number) => {
    setTimeout(() => {
      const elemento = campos.current.get(chave);
      if (!elemento || !alturaAgora.current || !scrollRef.current) return;
      elemento.measureInWindow((_x, y, _largura, alturaCampo) => {
        const janela = Dimensions.get('window').height;
        const alvo = calcularRolagem(
          posicao.current,
          { y, altura: alturaCampo },
          janela,
          alturaAgora.current,
        );
        if (alvo !== posicao.current) scrollRef.current?.scrollTo({ y: alvo, animated: true });
      });
    }, atraso);
  };

  useEffect(() => {
    const definir = (valor: number) => {
      alturaAgora.current = valor;
      setAltura(valor);
    };
    const pararDeVer = aoMostrarTeclado((valor) => {
      definir(valor);
      if (focado.current) [60, 260].forEach((atraso) => rolarParaCampo(focado.current ?? '', atraso));
    });
    const pararDeEsconder = aoEsconderTeclado(() => definir(0));
    return () => {
      pararDeVer();
      pararDeEsconder();
    };
  }, []);

  return {
    scrollRef,
    onScroll: (evento) => {
      posicao.current = evento.nativeEvent.contentOffset.y;
    },
    campo: (chave) => ({
      ref: (elemento) => {
        if (elemento) campos.current.set(chave, elemento);
      },
      onFocus: () => {
        focado.current = chave;
        [220, 450].forEach((atraso) => rolarParaCampo(chave, atraso));
      },
    }),
    espacoInferior: (base = 32) => (altura > 0 ? altura + 120 : base),
    tecladoAberto: altura > 0,
  };
}
