import { useEffect, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type TextInput,
} from 'react-native';

import { aoEsconderTeclado, aoMostrarTeclado, medirNaTela } from '@/lib/device/teclado';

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

/** What `campo` gives to a text field: `<Campo {...teclado.campo('login')} />`. */
export interface LigacaoCampo {
  refCampo: (elemento: TextInput | null) => void;
  onFocus: () => void;
}

/** What lives as long as the screen, apart from what it draws. */
function criarRolagem() {
  let rolagem: ScrollView | null = null;
  let posicao = 0;
  let teclado = { altura: 0, topo: 0 };
  let focado: string | null = null;
  const campos = new Map<string, TextInput>();

  const mostrarCampo = (chave: string, atraso: number) => {
    setTimeout(() => {
      const campo = campos.get(chave);
      if (!campo || !teclado.altura || !rolagem) return;
      medirNaTela(campo, (lugar) => {
        // The window as far as it reaches without the system's bar, which the keyboard covers too.
        const janela = teclado.topo + teclado.altura;
        const alvo = calcularRolagem(posicao, lugar, janela, teclado.altura);
        if (alvo !== posicao) rolagem?.scrollTo({ y: alvo, animated: true });
      });
    }, atraso);
  };

  return {
    scrollRef: (elemento: ScrollView | null) => {
      rolagem = elemento;
    },
    onScroll: (evento: NativeSyntheticEvent<NativeScrollEvent>) => {
      posicao = evento.nativeEvent.contentOffset.y;
    },
    /** What the page's own scrolling is to whatever has to be in view. */
    rolagem: () => ({
      visor: rolagem?.getNativeScrollRef(),
      rolar: (pontos: number) => rolagem?.scrollTo({ y: posicao + pontos, animated: true }),
    }),
    campo: (chave: string): LigacaoCampo => ({
      refCampo: (elemento) => {
        if (elemento) campos.set(chave, elemento);
      },
      onFocus: () => {
        focado = chave;
        [220, 450].forEach((atraso) => mostrarCampo(chave, atraso));
      },
    }),
    mudarTeclado: (altura: number, topo: number) => {
      teclado = { altura, topo };
      const chave = focado;
      if (altura && chave) [60, 260].forEach((atraso) => mostrarCampo(chave, atraso));
    },
  };
}

/** Keeps the focused field of a scrolling form above the keyboard. */
export function useTecladoScroll() {
  const [{ scrollRef, onScroll, rolagem, campo, mudarTeclado }] = useState(criarRolagem);
  const [altura, setAltura] = useState(0);

  useEffect(() => {
    const mudar = (valor: number, topo: number) => {
      setAltura(valor);
      mudarTeclado(valor, topo);
    };
    const pararDeVer = aoMostrarTeclado(mudar);
    const pararDeEsconder = aoEsconderTeclado(() => mudar(0, 0));
    return () => {
      pararDeVer();
      pararDeEsconder();
    };
  }, [mudarTeclado]);

  return {
    scrollRef,
    onScroll,
    rolagem,
    campo,
    /** Empty space to leave below the content. */
    espacoInferior: (base = 32) => (altura > 0 ? altura + 120 : base),
    tecladoAberto: altura > 0,
  };
}

export type TecladoScroll = ReturnType<typeof useTecladoScroll>;
