import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, screen, waitFor } from '@testing-library/react-native';

import { api } from '@/services/api';
import { loginMobile } from '@/services/auth';
import type { SessaoFichas } from '@/services/fichas';

import { iniciarServico, type ServicoLocal } from '../../local-service/servidor';
import { HistoricoFichasCliente } from './HistoricoFichasCliente';

let servico: ServicoLocal;
let sessao: SessaoFichas;

beforeAll(async () => {
  servico = await iniciarServico();
  api.defaults.baseURL = servico.url;
  const { token } = await loginMobile('bia@studioaurora.com.br', 'Aurora#2025');
  sessao = { slug: 'studio-aurora', token: String(token), perfil: 'admin' };
});
afterAll(() => servico.fechar());

test("a slow reply for one client never shows under the next one's name", async () => {
  const consultas = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  const historico = (clienteId: number) => (
    <QueryClientProvider client={consultas}>
      <HistoricoFichasCliente sessao={sessao} clienteId={clienteId} clienteNome="" />
    </QueryClientProvider>
  );
  const [renata, sofia] = [4, 5];
  servico.ajustar({ caminho: '/mobile-fichas-avaliacao', atraso: 300 });
  const tela = render(historico(renata));
  tela.rerender(historico(sofia));
  expect(await screen.findByText('Necessita preparo')).toBeTruthy();

  // Renata's reply has come too: it waits under her own name.
  await waitFor(() => expect(consultas.getQueryData(['fichas', 'cliente', renata, sessao])).toBeDefined());
  expect(screen.getByText('1 ficha')).toBeTruthy();
  expect(screen.getByText('Necessita preparo')).toBeTruthy();
  expect(screen.queryByText('Aprovado')).toBeNull();
  tela.rerender(historico(renata));
  expect(await screen.findByText('Aprovado')).toBeTruthy();
  consultas.clear();
});
