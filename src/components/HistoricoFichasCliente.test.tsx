/*
 * Mounts one client's list of forms on a real query cache and switches to another client while the
 * first reply is held back. The replies are let go and failed by hand, which fixes the order of
 * events.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { usarServico } from '../../local-service/paraTestes';
import { HistoricoFichasCliente } from './HistoricoFichasCliente';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));

const servico = usarServico();
const { token } = servico.sessao('admin');
const sessao = { slug: 'studio-aurora', token, perfil: 'admin' };

test("a slow reply for one client never shows under the next one's name, and a failed one takes nothing away", async () => {
  // Without retries the 503 becomes an error at once. The endless `gcTime` keeps a client's entry
  // while the other is shown, until `clear` drops them all.
  const consultas = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  const historico = (clienteId: number) => (
    <QueryClientProvider client={consultas}>
      <HistoricoFichasCliente sessao={sessao} clienteId={clienteId} clienteNome="" />
    </QueryClientProvider>
  );
  const [renata, sofia] = [4, 5];
  const soltar = servico.segurar({ caminho: '/mobile-fichas-avaliacao' });
  const tela = render(historico(renata));
  // Waits until the first client's request has met the hold. Switching sooner could let the second
  // client's request be the one held.
  await servico.ajustesUsados();
  tela.rerender(historico(sofia));
  // What hasn't come isn't counted as none.
  expect(screen.queryByText('0 fichas')).toBeNull();
  expect(await screen.findByText('Necessita preparo')).toBeTruthy();

  // Renata's reply comes too: it waits under her own name.
  soltar();
  // The key must equal the component's, session included. Only once the late reply is in the cache
  // does its absence from the screen prove anything.
  await waitFor(() => expect(consultas.getQueryData(['fichas', 'cliente', renata, sessao])).toBeDefined());
  expect(screen.getByText('1 ficha')).toBeTruthy();
  expect(screen.getByText('Necessita preparo')).toBeTruthy();
  expect(screen.queryByText('Aprovado')).toBeNull();
  tela.rerender(historico(renata));
  expect(await screen.findByText('Aprovado')).toBeTruthy();

  servico.ajustar({ caminho: '/mobile-fichas-avaliacao', status: 503, corpo: {} });
  await act(() => consultas.refetchQueries({ type: 'active' }));
  expect(await screen.findByText('Tentar novamente')).toBeTruthy();
  expect(screen.getByText('Aprovado')).toBeTruthy();
  consultas.clear();
});
