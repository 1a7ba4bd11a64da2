import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useRef } from 'react';

import { marcarSessao } from '@/services/session';
import { perguntarSair } from '@/ui/dialogos/perguntarSair';

/** For a key that sends messages by what is saved, while something else stands on the screen. */
export const MUDANCA_SEM_EFEITO = 'O que você mudou aqui ainda não foi salvo, e não vale para elas.';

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
  usePreventRemove(perderia, async ({ data }) => {
    // Whoever has signed out, or in, has nothing here any more.
    if (!daSessao.current() || (await perguntarSair(mensagem ?? undefined))) navegacao.dispatch(data.action);
  });
}
