import { useState, type ReactNode } from 'react';
import { PixelRatio, type TextLayoutLine, type TextProps, type TextStyle } from 'react-native';

/** What has to fit: the whole text on one line, or each of its words. */
export type Caber = 'linha' | 'palavras' | null;

/** How much of a word stood on its line before it was broken; 1 when all are whole. */
export function parteDaPalavra(linhas: readonly Pick<TextLayoutLine, 'text'>[]): number {
  const partes = linhas.slice(1).map(({ text }, i) => {
    const antes = /[\p{L}\p{N}(]+$/u.exec(linhas[i]!.text)?.[0].length ?? 0;
    const depois = /^[\p{L}\p{N}).]+/u.exec(text)?.[0].length ?? 0;
    return antes && depois ? antes / (antes + depois) : 1;
  });
  return Math.min(1, ...partes);
}

/**
 * The phone shrinks a text by itself (`adjustsFontSizeToFit`), but then it draws many texts smaller that did
 * fit. So it is asked to only once a text has turned out to need a second line. It doesn't do so for a word that
 * it broke: that text gets the size at which the word fits. And it shrinks on until nobody can read it: what would need
 * that gets the smallest size and ends in "…".
 */
export function useEncolher(
  caber: Caber,
  tamanho: number,
  minimo: number,
  conteudo: ReactNode,
  /** How much larger than drawn the text grows with the phone's own setting. */
  aumento = 1,
) {
  const texto = String(conteudo);
  const [longo, setLongo] = useState({ texto: '', altura: 0, linhas: 0 });
  const [cortado, setCortado] = useState<string | null>(null);
  const [reduzido, setReduzido] = useState({ texto, tamanho });
  const atual = reduzido.texto === texto ? Math.min(reduzido.tamanho, tamanho) : tamanho;
  // Where texts are larger, the smallest size is smaller before it grows.
  const menor = minimo / Math.min(aumento, Math.max(1, PixelRatio.getFontScale()));
  let ligacao: TextProps = {};
  if (caber === 'linha' && cortado === texto) {
    return { ligacao: { ellipsizeMode: 'tail' } as TextProps, estilo: { fontSize: menor }, conteudo };
  }
  if (caber === 'linha' && longo.texto === texto) {
    ligacao = {
      adjustsFontSizeToFit: true,
      onTextLayout: ({ nativeEvent: { lines } }) => {
        const lido = (tamanho * (lines[0]?.capHeight ?? 0)) / longo.altura;
        // Where a line comes out a hair higher than its box, the phone tells 4 and draws the right size. What took
        // two lines never needs so little.
        const medido = longo.linhas > 2 || lido > 5;
        // The phone rounds its sizes.
        if (medido && lido < menor - 0.5) setCortado(texto);
      },
    };
  } else if (caber === 'linha') {
    ligacao = {
      // Cut off with "…", a text would count as one line.
      ellipsizeMode: 'clip',
      onTextLayout: ({ nativeEvent }) => {
        const { length: linhas, 0: primeira } = nativeEvent.lines;
        if (primeira && linhas > 1) setLongo({ texto, altura: primeira.capHeight, linhas });
      },
    };
  } else if (caber === 'palavras') {
    ligacao = {
      onTextLayout: ({ nativeEvent }) => {
        const parte = parteDaPalavra(nativeEvent.lines);
        if (parte < 1 && atual > menor) setReduzido({ texto, tamanho: Math.max(menor, atual * parte) });
      },
    };
  }
  const estilo: TextStyle | undefined = atual < tamanho ? { fontSize: atual } : undefined;
  return { ligacao, estilo, conteudo };
}
