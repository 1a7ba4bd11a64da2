import { useLayoutEffect, useState } from 'react';
import type { TextProps, TextStyle } from 'react-native';

/** The browser has no shrinking text: measure what the text needs and set the size that fits. */
export function useEncolher(ativo: boolean, tamanho: number, minimo: number) {
  const [elemento, setElemento] = useState<HTMLElement | null>(null);
  const [cabe, setCabe] = useState(tamanho);

  useLayoutEffect(() => {
    if (!ativo || !elemento) return;
    const medir = () => {
      const vezes = Number(elemento.dataset.vezes ?? 1);
      const { fontSize, width } = getComputedStyle(elemento);
      const atual = parseFloat(fontSize) / vezes;
      const largura = parseFloat(width);
      const faixa = document.createRange();
      faixa.selectNodeContents(elemento);
      // What comes in growing is measured at its full size.
      const escala = elemento.getBoundingClientRect().width / largura || 1;
      const precisa = (faixa.getBoundingClientRect().width / escala / atual) * tamanho;
      const tem = elemento.parentElement?.clientWidth ? largura : precisa;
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
