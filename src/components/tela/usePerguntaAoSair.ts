import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useRef } from 'react';

import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { marcarSessao } from '@/services/session';
import { perguntarSair } from '@/ui/dialogos/perguntarSair';

/**
 * For a page that is itself a form: whatever leaves it asks first while something would be lost, which `mensagem` names.
 * Null: nothing would.
 */
export function usePerguntaAoSair(mensagem: string | null): void {
  const navegacao = useNavigation();
  const perderia = mensagem !== null;
  // A page that a link opens is there before the session has been read.
  const daSessao = useRef<() => boolean>(() => true);
  useEffect(() => {
    if (perderia) daSessao.current = marcarSessao();
  }, [perderia]);
  const [sair] = useAcaoUnica(async (seguir: () => void) => {
    if (await perguntarSair(mensagem ?? undefined)) seguir();
  });
  usePreventRemove(perderia, ({ data }) => {
    const seguir = () => navegacao.dispatch(data.action);
    // Whoever has signed out, or in, has nothing here any more.
    if (!daSessao.current()) seguir();
    else void sair(seguir);
  });
}
