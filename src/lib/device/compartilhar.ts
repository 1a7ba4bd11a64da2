import { Share } from 'react-native';

export interface Compartilhamento {
  titulo?: string;
  texto: string;
  url?: string;
}

/** Opens the share sheet. False when the user gave up; rejects when it can't be opened. */
export async function compartilharTexto({ titulo, texto, url }: Compartilhamento): Promise<boolean> {
  // Android's sheet carries one text and no address of its own.
  const message = url && !texto.includes(url) ? [texto, url].filter(Boolean).join('\n') : texto;
  const { action } = await Share.share({ title: titulo, message }, { dialogTitle: titulo });
  return action !== Share.dismissedAction;
}
