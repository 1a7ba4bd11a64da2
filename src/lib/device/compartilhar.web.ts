import { copiarTexto } from './areaTransferencia';
import type { Compartilhamento } from './compartilhar';

export type { Compartilhamento } from './compartilhar';

export async function compartilharTexto({ titulo, texto, url }: Compartilhamento): Promise<boolean> {
  const completo = url && !texto.includes(url) ? [texto, url].filter(Boolean).join('\n') : texto;
  if (!navigator.share) {
    await copiarTexto(completo);
    return true;
  }
  try {
    await navigator.share({ title: titulo, text: completo });
    return true;
  } catch (erro) {
    if ((erro as Error).name === 'AbortError') return false;
    throw erro;
  }
}
