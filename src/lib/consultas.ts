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
