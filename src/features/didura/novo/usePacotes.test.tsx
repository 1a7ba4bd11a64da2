import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { usarServico } from '../../../../local-service/paraTestes';

import type { ContextoDidura } from '../contexto';
import type { EstadoNovo } from './tipos';
import { usePacotes } from './usePacotes';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));

const servico = usarServico();

test('packages that were read stay where another look at them fails', async () => {
  const { slug, token } = servico.sessao('admin');
  const contexto = { slug, token, papel: 'admin', estadoClientes: 'lidos' } as ContextoDidura;
  const estado = { abertura: 1, cliente: { id: 1, cliente_ids_relacionados: [2] } } as unknown as EstadoNovo;
  const consultas = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  servico.ajustar({ caminho: '/pacotes/clientes/2$', status: 503 });
  const { result } = renderHook(() => usePacotes(contexto, estado), {
    wrapper: ({ children }: PropsWithChildren) => (
      <QueryClientProvider client={consultas}>{children}</QueryClientProvider>
    ),
  });
  await waitFor(() => expect(result.current.falhou).toBe(true));
  const { lista } = result.current;
  expect(lista.length).toBeGreaterThan(0);

  servico.ajustar({ caminho: '/pacotes/clientes/', status: 503, vezes: 2 });
  act(() => result.current.consultar());
  await servico.ajustesUsados();
  await waitFor(() => expect(result.current.carregando).toBe(false));
  expect(result.current.lista).toEqual(lista);
  consultas.clear();
});
