import type { TextStyle } from 'react-native';

/** The phone shrinks a text by itself (`adjustsFontSizeToFit`). */
export function useEncolher(_ativo: boolean, _tamanho: number, _minimo: number) {
  return { ref: undefined, estilo: undefined as TextStyle | undefined };
}
