import * as Clipboard from 'expo-clipboard';

/** Rejects when the clipboard didn't take the text. */
export async function copiarTexto(texto: string): Promise<void> {
  if (!(await Clipboard.setStringAsync(texto))) throw new Error('Não foi possível copiar o texto.');
}
