import { QueryClient } from '@tanstack/react-query';

/** Emptied when a session ends, so that no record outlives its user. */
export const clienteConsultas = new QueryClient({
  defaultOptions: {
    queries: {
      retry: false,
      staleTime: 0,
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

/** Reads again what is on the screen of these queries; tells whether all of it came. Never rejects. */
export async function reler(consultas: QueryClient, queryKey: readonly unknown[]): Promise<boolean> {
  await consultas.invalidateQueries({ queryKey });
  const mostradas = consultas.getQueryCache().findAll({ queryKey, type: 'active' });
  return mostradas.every(({ state }) => state.status !== 'error');
}
