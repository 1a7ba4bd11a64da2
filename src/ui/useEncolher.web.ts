import { useLayoutEffect, useState } from 'react';
import type { TextProps, TextStyle } from 'react-native';

/** At its full size: a box that is as wide as its text would get narrower with it, again and again. */
function medidas(elemento: HTMLElement, tamanho: number) {
  const vezes = Number(elemento.dataset.vezes ?? 1);
  const { fontSize } = elemento.style;
  elemento.style.fontSize = `${tamanho * vezes}px`;
  const largura = parseFloat(getComputedStyle(elemento).width);
  const faixa = document.createRange();
  faixa.selectNodeContents(elemento);
  // What comes in growing is drawn smaller than it is.
  const escala = elemento.getBoundingClientRect().width / largura || 1;
  const precisa = faixa.getBoundingClientRect().width / escala;
  const tem = elemento.parentElement?.clientWidth ? largura : precisa;
  elemento.style.fontSize = fontSize;
  return { vezes, precisa, tem };
}

/** The browser has no shrinking text: measure what the text needs and set the size that fits. */
export function useEncolher(ativo: boolean, tamanho: number, minimo: number) {
  const [elemento, setElemento] = useState<HTMLElement | null>(null);
  const [cabe, setCabe] = useState(tamanho);

  useLayoutEffect(() => {
    if (!ativo || !elemento) return;
    const medir = () => {
      const { vezes, precisa, tem } = medidas(elemento, tamanho);
      // A text's width doesn't follow its size to the last pixel, and a part of one too many cuts it off.
      setCabe(
        precisa > tem + 0.05
          ? Math.max(minimo / vezes, Math.floor((tamanho * (tem - 1) * 10) / precisa) / 10)
          : tamanho,
      );
    };
    medir();
    const tamanhos = new ResizeObserver(medir);
    const conteudo = new MutationObserver(medir);
    tamanhos.observe(elemento);
    conteudo.observe(elemento, { childList: true, characterData: true, subtree: true });
    return () => {
      tamanhos.disconnect();
      conteudo.disconnect();
    };
  }, [ativo, elemento, minimo, tamanho]);

  const estilo: TextStyle | undefined = ativo ? { fontSize: cabe, width: '100%' } : undefined;
  return { ligacao: (ativo ? { ref: setElemento } : {}) as TextProps, estilo };
}
