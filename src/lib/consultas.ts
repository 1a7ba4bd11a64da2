import { QueryClient } from '@tanstack/react-query';

/** Emptied when a session ends, so that no record outlives its user. */
export const clienteConsultas = new QueryClient({
  defaultOptions: {
    queries: {
      retry: false,
      // Nothing counts as fresh, also where the phone's clock was set back since it came.
      staleTime: -Infinity,
      // A phone that thinks it is offline would otherwise wait for ever instead of reporting.
      networkMode: 'always',
      refetchOnWindowFocus: false,
      refetchOnReconnect: false,
      refetchOnMount: true,
    },
    mutations: { retry: false, networkMode: 'always' },
  },
});

/** For a query's function, while its key changes at every letter: waits for a pause. False when there is a newer one. */
export async function pausar(ms: number, signal: AbortSignal): Promise<boolean> {
  await new Promise((pronto) => setTimeout(pronto, ms));
  return !signal.aborted;
}

/**
 * Reads again what is on the screen of these queries; tells whether all of it came. Never rejects. A reading that is under
 * way doesn't count, be it the first: it may have begun before what is looked for was done.
 */
export async function reler(consultas: QueryClient, queryKey: readonly unknown[]): Promise<boolean> {
  void consultas.cancelQueries({ queryKey, type: 'active' }, { silent: true, revert: false });
  await consultas.invalidateQueries({ queryKey });
  const mostradas = consultas.getQueryCache().findAll({ queryKey, type: 'active' });
  return mostradas.every(({ state }) => state.status !== 'error');
}

/**
 * Lets the reading that is under way begin anew, as what was saved since isn't in it; unless whoever saved has asked for
 * another by then.
 */
export function recomecarLeitura(consultas: QueryClient, queryKey: readonly unknown[]): void {
  const consulta = consultas.getQueryCache().find({ queryKey, exact: true });
  if (consulta?.state.fetchStatus !== 'fetching') return;
  const leitura = consulta.promise;
  queueMicrotask(() => {
    if (consulta.promise === leitura) void reler(consultas, queryKey);
  });
}
