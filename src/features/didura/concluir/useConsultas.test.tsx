import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { usarServico } from '../../../../local-service/paraTestes';

import type { ContextoDidura } from '../contexto';
import type { EstadoConclusao } from './estado';
import { useCreditosAvaliacao } from './useConsultas';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));

const servico = usarServico();

test('a credit of the services chosen before never counts for others, also while theirs is asked for again', async () => {
  const { slug, token } = servico.sessao('admin');
  const contexto = { sessaoFichas: { slug, token, perfil: 'admin' } } as ContextoDidura;
  const consultas = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  const { result, rerender } = renderHook(
    (servicosRealizados: number[]) =>
      useCreditosAvaliacao(contexto, {
        abertura: 1,
        agendamentoConclusao: { id: 1 },
        servicosRealizados,
      } as unknown as EstadoConclusao),
    {
      initialProps: [1],
      wrapper: ({ children }: PropsWithChildren) => (
        <QueryClientProvider client={consultas}>{children}</QueryClientProvider>
      ),
    },
  );
  const caminho = '/abatimentos';
  const creditos = [{ agendamento_avaliacao_id: 7, valor: 100 }];
  servico.ajustar({ caminho, status: 200, corpo: { creditos } });
  await waitFor(() => expect(result.current.creditos).toHaveLength(1));

  servico.ajustar({ caminho, status: 503, corpo: {} });
  rerender([2]);
  await waitFor(() => expect(result.current.falhouCreditos).toBe(true));
  const soltar = servico.segurar({ caminho, metodo: 'GET', status: 200, corpo: { creditos: [] } });
  act(() => void result.current.consultarCreditos());
  await waitFor(() => expect(result.current.carregandoCreditos).toBe(true));
  expect(result.current.creditos).toHaveLength(0);
  soltar();
  await waitFor(() => expect(result.current.falhouCreditos).toBe(false));
  consultas.clear();
});
