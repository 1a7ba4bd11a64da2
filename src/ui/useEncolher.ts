import { useState, type ReactNode } from 'react';
import type { TextProps, TextStyle } from 'react-native';

/**
 * The phone shrinks a text by itself (`adjustsFontSizeToFit`), but then it draws many texts smaller that did
 * fit. So it is asked to only once a text has turned out to need a second line.
 */
export function useEncolher(ativo: boolean, _tamanho: number, _minimo: number, conteudo: ReactNode) {
  const [longo, setLongo] = useState<string | null>(null);
  const texto = String(conteudo);
  let ligacao: TextProps = {};
  if (ativo && longo === texto) ligacao = { adjustsFontSizeToFit: true };
  else if (ativo) {
    ligacao = {
      // Cut off with "…", a text would count as one line.
      ellipsizeMode: 'clip',
      onTextLayout: ({ nativeEvent }) => {
        if (nativeEvent.lines.length > 1) setLongo(texto);
      },
    };
  }
  return { ligacao, estilo: undefined as TextStyle | undefined };
}
