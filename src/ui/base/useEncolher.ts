import { useState, type ReactNode } from 'react';
import { PixelRatio, type TextLayoutLine, type TextProps, type TextStyle } from 'react-native';

/** What has to fit: the whole text on one line, or each of its words. */
export type Caber = 'linha' | 'palavras' | null;

/** How much larger than drawn a text grows with the phone's own setting. */
const AUMENTO = 1.25;

/** How much of a word stood on its line before it was broken; 1 when all are whole. */
export function parteDaPalavra(linhas: readonly Pick<TextLayoutLine, 'text'>[]): number {
  const partes = linhas.slice(1).map(({ text }, i) => {
    const antes = /[\p{L}\p{N}]+$/u.exec(linhas[i]!.text)?.[0].length ?? 0;
    const depois = /^[\p{L}\p{N}]+/u.exec(text)?.[0].length ?? 0;
    return antes && depois ? antes / (antes + depois) : 1;
  });
  return Math.min(1, ...partes);
}

/**
 * The phone shrinks a text by itself (`adjustsFontSizeToFit`), but then it draws many texts smaller that did
 * fit. So it is asked to only once a text has turned out to need a second line. It doesn't do so for a word that
 * it broke: that text gets the size at which the word fits.
 */
export function useEncolher(caber: Caber, tamanho: number, minimo: number, conteudo: ReactNode) {
  const texto = String(conteudo);
  const [longo, setLongo] = useState<string | null>(null);
  const [reduzido, setReduzido] = useState({ texto, tamanho });
  const atual = reduzido.texto === texto ? Math.min(reduzido.tamanho, tamanho) : tamanho;
  let ligacao: TextProps = {};
  if (caber === 'linha' && longo === texto) ligacao = { adjustsFontSizeToFit: true };
  else if (caber === 'linha') {
    ligacao = {
      // Cut off with "…", a text would count as one line.
      ellipsizeMode: 'clip',
      onTextLayout: ({ nativeEvent }) => {
        if (nativeEvent.lines.length > 1) setLongo(texto);
      },
    };
  } else if (caber === 'palavras') {
    ligacao = {
      onTextLayout: ({ nativeEvent }) => {
        const parte = parteDaPalavra(nativeEvent.lines);
        // Where texts are larger, the smallest size is smaller before it grows.
        const menor = minimo / Math.min(AUMENTO, Math.max(1, PixelRatio.getFontScale()));
        if (parte < 1 && atual > menor) setReduzido({ texto, tamanho: Math.max(menor, atual * parte) });
      },
    };
  }
  const estilo: TextStyle | undefined = atual < tamanho ? { fontSize: atual } : undefined;
  return { ligacao, estilo, conteudo };
}
