import { router, useIsFocused } from 'expo-router';
import { useEffect, useRef } from 'react';

import { semLogin } from '@/services/nucleo/moduloApi';
import { janelas } from '@/ui/base/janelas';
import { perguntarSair, SERA_PERDIDO } from '@/ui/dialogos/perguntarSair';

/** Its user has only tried again: why is she asked about leaving? */
const ACESSO_EXPIROU = `Seu acesso expirou, e é preciso entrar de novo. ${SERA_PERDIDO}`;

/** A reading and why it failed last, as `useQuery` gives them. */
export interface Tentavel<R extends { error: unknown } = { error: unknown }> {
  error: unknown;
  refetch: () => Promise<R>;
}

/**
 * For a retry of its user's own. A login that is refused again has ended: the start screen sees to it. The page asks by
 * itself about what is unsaved there; a window's is asked about here, unless with `semPerda` the page keeps that too.
 */
export function useTentarDeNovo({ semPerda = false } = {}) {
  const emVista = useIsFocused();
  const aVista = useRef(false);
  useEffect(() => {
    aVista.current = emVista;
    return () => {
      aVista.current = false;
    };
  }, [emVista]);
  const sair = async () => {
    if (semPerda || !janelas.algumaMexida() || (await perguntarSair(ACESSO_EXPIROU))) router.replace('/');
  };
  return async <R extends { error: unknown }>({ error, refetch }: Tentavel<R>): Promise<R> => {
    const lida = await refetch();
    if (semLogin(error) && semLogin(lida.error) && aVista.current) void sair();
    return lida;
  };
}
