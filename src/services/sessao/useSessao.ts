import { useEffect, useState, useSyncExternalStore } from 'react';

import { carregarSessao, observarSessao, sessaoAtual, type Sessao } from '../session';

/**
 * Whose session it is: undefined until the storage has been read, null for nobody. A storage that can't be read
 * gives null too: whoever then needs the session reads it again and reports the failure.
 */
export function useSessao(): Sessao | null | undefined {
  const sessao = useSyncExternalStore(observarSessao, sessaoAtual, sessaoAtual);
  const [ilegivel, setIlegivel] = useState(false);
  useEffect(() => {
    if (sessao === undefined) carregarSessao().catch(() => setIlegivel(true));
  }, [sessao]);
  return sessao === undefined && ilegivel ? null : sessao;
}
