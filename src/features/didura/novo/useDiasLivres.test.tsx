import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { usarServico } from '../../../../local-service/paraTestes';

import type { ContextoDidura } from '../contexto';
import type { EstadoNovo } from './tipos';
import { useDiasLivres } from './useDiasLivres';

const servico = usarServico();

test('a search that was left after its first week goes on when its professional is chosen again', async () => {
  const { slug, token } = servico.sessao('admin');
  const contexto = { slug, token, papel: 'admin', hoje: '2026-03-18' } as ContextoDidura;
  const estado = { abertura: 1, etapa: 2 } as EstadoNovo;
  const lotado = { caminho: '/disponibilidade', status: 200, corpo: { horarios: [] } };
  servico.ajustar({ ...lotado, vezes: 7 });
  // The weeks after the first wait until that was seen.
  const soltar = servico.segurar({ ...lotado, vezes: 999 });
  const consultas = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  const { result, rerender } = renderHook(
    (profissionalId: number) => useDiasLivres(contexto, estado, { servicoId: 1, profissionalId }),
    {
      initialProps: 1,
      wrapper: ({ children }: PropsWithChildren) => (
        <QueryClientProvider client={consultas}>{children}</QueryClientProvider>
      ),
    },
  );
  await waitFor(() => expect(result.current.data?.ate).toBe('2026-03-24'));
  soltar();
  rerender(2);
  rerender(1);
  await waitFor(() => expect(result.current.isFetching).toBe(false));
  expect(result.current.data?.ate).toBe('2026-06-15');
  consultas.clear();
});
