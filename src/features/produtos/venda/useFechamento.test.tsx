/*
 * Runs the real useFechamento against the local service, to check what it keeps while benefits
 * load and what it leaves alone in the payment lines. Both tests share one query client, which is
 * emptied after each so that no answer reaches the next.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { adicionarPagamento, removerPagamento } from '@/components/pagamento/pagamentos';
import { clienteConsultas } from '@/lib/consultas';

import { usarServico } from '../../../../local-service/paraTestes';
import { TEXTOS_VENDA } from './textos';
import { useFechamento } from './useFechamento';

// The hook runs here without a navigator, so the screen always counts as focused.
jest.mock('expo-router', () => ({ useIsFocused: () => true }));

const servico = usarServico();
const Consultas = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={clienteConsultas}>{children}</QueryClientProvider>
);
const [BEATRIZ, OUTRO] = [3, 2];
const itens = [{ produto_id: 1, quantidade: 1, valor_unitario: 100 }];

afterEach(() => {
  cleanup();
  clienteConsultas.clear();
});

test('one client’s reward is never offered to the next, however late the answer', async () => {
  const { token, slug } = servico.sessao('admin');
  const acesso = { token, slug: slug! };
  const { result, rerender } = renderHook(
    ({ clienteId, quantos = 1 }: { clienteId: number; quantos?: number }) =>
      useFechamento({
        acesso,
        textos: { ...TEXTOS_VENDA, pausa: 0 },
        subtotal: 100 * quantos,
        clienteId,
        itens: itens.map((item) => ({ ...item, quantidade: quantos })),
      }),
    { wrapper: Consultas, initialProps: { clienteId: BEATRIZ } },
  );
  // The first answer must be in before the delays are set, or there would be nothing to keep.
  await waitFor(() => expect(result.current.beneficios).toHaveLength(1));

  servico.ajustar({ caminho: '/fidelidade-beneficios', atraso: 300, vezes: 2 });
  rerender({ clienteId: BEATRIZ, quantos: 2 });
  // A new quantity for the same client keeps the old reward on show while the next answer loads.
  expect(result.current).toMatchObject({ carregando: true, beneficios: [expect.anything()] });
  rerender({ clienteId: OUTRO, quantos: 2 });
  // A new client must empty the list at once, in the same render and not when the answer comes.
  expect(result.current).toMatchObject({ carregando: true, beneficios: [] });
});

test('of two payments the one that stays is as it was typed', () => {
  const acesso = { token: 't', slug: 's' };
  const { result } = renderHook(
    () => useFechamento({ acesso, textos: TEXTOS_VENDA, subtotal: 100, clienteId: 0, itens }),
    { wrapper: Consultas },
  );
  act(() => result.current.mudarLinhas((linhas) => adicionarPagamento(linhas, 100, 'pix')));
  act(() => result.current.mudarLinhas((linhas) => adicionarPagamento(linhas, 0, 'dinheiro')));
  act(() => result.current.mudarLinhas((linhas) => removerPagamento(linhas, 1)));
  // The 1 took out the pix line. The cash line keeps its empty value and isn't filled up to 100,
  // so validar still objects to it.
  expect(result.current.linhas).toMatchObject([{ forma_pagamento: 'dinheiro', valor: '' }]);
  expect(result.current.validar()?.titulo).toBe('Valor inválido');
});
