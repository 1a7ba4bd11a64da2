import { perguntarSair } from '@/components/tela/usePerguntaAoVoltar';
import { useAcaoUnica } from '@/lib/useAcaoUnica';

/** A slip beside a sheet, or a key that leads elsewhere, asks first while something written there would be lost. */
export function useSairSemSalvar(perderia: boolean) {
  const [sair] = useAcaoUnica(async (seguir: () => void) => {
    if (!perderia || (await perguntarSair('O que você escreveu aqui será perdido.'))) seguir();
  });
  return (seguir: () => void) => void sair(seguir);
}
