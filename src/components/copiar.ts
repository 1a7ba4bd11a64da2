import { copiarTexto } from '@/lib/device/areaTransferencia';
import { textoFalha } from '@/lib/falhas';
import { dialogos } from '@/ui/dialogos/dialogos';

/** Puts a text on the clipboard, and says so. Tells whether it is there. */
export async function copiar(texto: string, feito: string): Promise<boolean> {
  try {
    await copiarTexto(String(texto));
  } catch (falha) {
    dialogos.toast({ tipo: 'error', texto: textoFalha(falha, 'Não foi possível copiar o texto.') });
    return false;
  }
  dialogos.toast({ tipo: 'success', texto: feito });
  return true;
}
