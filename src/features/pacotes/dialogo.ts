import { useEffect, useRef, useState } from 'react';

import type { PropsJanela } from '@/ui/janelas/Janela';

/** What a dialog does once its own write has ended: it closes, or shows why it stays. */
export interface RetornoDialogo {
  aoConcluir: () => void;
  aoFalhar: (texto: string) => void;
}

/**
 * A dialog's own message, where its user can see it. What a write has to say after its dialog was closed goes to
 * the screen.
 */
export function useMensagemDialogo({ visivel, aoFechar }: PropsJanela, avisar: (texto: string) => void) {
  const [mensagem, dizer] = useState('');
  const aberta = useRef(visivel);
  useEffect(() => {
    aberta.current = visivel;
    return () => {
      aberta.current = false;
    };
  }, [visivel]);
  const retorno: RetornoDialogo = {
    aoConcluir: aoFechar,
    aoFalhar: (texto) => (aberta.current ? dizer(texto) : avisar(texto)),
  };
  return { mensagem, dizer, retorno };
}
