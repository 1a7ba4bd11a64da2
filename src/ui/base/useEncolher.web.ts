import { useLayoutEffect, useState, type ReactNode } from 'react';
import type { TextProps, TextStyle } from 'react-native';

import type { Caber } from './useEncolher';

/** Where a line may end that the browser, unlike the phone, doesn't know of: after the slash of "pagos/devolvidos". */
const FIM_DE_LINHA = '\u200b';
const comFins = (conteudo: ReactNode): ReactNode =>
  typeof conteudo === 'string' ? conteudo.replace(/\/(?=\p{L})/gu, `/${FIM_DE_LINHA}`) : conteudo;

/** How wide the longest word is: one that is broken counts with all its parts. */
function maiorPalavra(elemento: HTMLElement): number {
  const faixa = document.createRange();
  const larguras = [...elemento.childNodes].flatMap((no) =>
    [...(no.nodeValue ?? '').matchAll(/[^\s\u200b-]+-?/g)].map(({ 0: palavra, index }) => {
      faixa.setStart(no, index);
      faixa.setEnd(no, index + palavra.length);
      return [...faixa.getClientRects()].reduce((soma, { width }) => soma + width, 0);
    }),
  );
  return Math.max(0, ...larguras);
}

function larguraDoTexto(elemento: HTMLElement): number {
  const faixa = document.createRange();
  faixa.selectNodeContents(elemento);
  return faixa.getBoundingClientRect().width;
}

/** At its full size: a box that is as wide as its text would get narrower with it, again and again. */
function medidas(elemento: HTMLElement, tamanho: number, caber: Caber) {
  const vezes = Number(elemento.dataset.vezes ?? 1);
  const { fontSize } = elemento.style;
  elemento.style.fontSize = `${tamanho * vezes}px`;
  const { width, paddingLeft, paddingRight } = getComputedStyle(elemento);
  const largura = parseFloat(width);
  // What comes in growing is drawn smaller than it is.
  const escala = elemento.getBoundingClientRect().width / largura || 1;
  const precisa = (caber === 'palavras' ? maiorPalavra : larguraDoTexto)(elemento) / escala;
  const livre = largura - parseFloat(paddingLeft) - parseFloat(paddingRight);
  const tem = elemento.parentElement?.clientWidth ? livre : precisa;
  elemento.style.fontSize = fontSize;
  return { vezes, precisa, tem };
}

/** The browser has no shrinking text: measure what the text needs and set the size that fits. */
export function useEncolher(caber: Caber, tamanho: number, minimo: number, conteudo: ReactNode) {
  const [elemento, setElemento] = useState<HTMLElement | null>(null);
  const [cabe, setCabe] = useState(tamanho);

  useLayoutEffect(() => {
    if (!caber || !elemento) return;
    const medir = () => {
      const { vezes, precisa, tem } = medidas(elemento, tamanho, caber);
      // A text's width doesn't follow its size to the last pixel, and a part of one too many cuts it off.
      setCabe(
        precisa > tem + 0.05
          ? Math.max(minimo / vezes, Math.floor((tamanho * (tem - 1) * 10) / precisa) / 10)
          : tamanho,
      );
    };
    medir();
    const tamanhos = new ResizeObserver(medir);
    const mudancas = new MutationObserver(medir);
    tamanhos.observe(elemento);
    mudancas.observe(elemento, { childList: true, characterData: true, subtree: true });
    return () => {
      tamanhos.disconnect();
      mudancas.disconnect();
    };
  }, [caber, elemento, minimo, tamanho]);

  const estilo: TextStyle | undefined = caber
    ? { fontSize: cabe, ...(caber === 'linha' && { width: '100%' }) }
    : undefined;
  return {
    ligacao: (caber ? { ref: setElemento } : {}) as TextProps,
    estilo,
    conteudo: caber === 'palavras' ? comFins(conteudo) : conteudo,
  };
}
