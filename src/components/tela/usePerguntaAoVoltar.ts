import type { Href } from 'expo-router';

import { useTeclaVoltar } from '@/lib/device/voltar';
import { voltarOu } from '@/lib/navegacao';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { dialogos } from '@/ui/dialogos/dialogos';

export const perguntarSair = (mensagem: string): Promise<boolean> =>
  dialogos.confirmar({
    titulo: 'Sair sem salvar?',
    mensagem,
    textoConfirmar: 'Sair sem salvar',
    perigo: true,
  });

/**
 * For a page that is itself a form: what its back keys do in place of leaving while something would be lost, which
 * `mensagem` names. Null: nothing would.
 */
export function usePerguntaAoVoltar(mensagem: string | null, para: Href): (() => void) | undefined {
  const [sair] = useAcaoUnica(async () => {
    if (mensagem && (await perguntarSair(mensagem))) voltarOu(para);
  });
  const aoVoltar = mensagem ? () => void sair() : undefined;
  useTeclaVoltar(aoVoltar ?? null);
  return aoVoltar;
}
