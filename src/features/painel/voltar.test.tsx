/*
 * Opens the admin home against a local test service and checks when it reads the dashboard again.
 * Clients are added through the API while the home is out of sight, still saving or still loading,
 * and the navigation back must then show them. The expected count comes from the service's own
 * state and the number of reads from its request log, so the screen is never compared with itself.
 * Held requests fix the order in which answers arrive.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { api } from '@/services/api';
import { abrirTela, tudoLido } from '@/testes/abrirTela';

import { pessoas } from '../../../local-service/cadastros';
import { usarServico } from '../../../local-service/paraTestes';
import { estadoDaEmpresa } from '../../../local-service/plataforma/empresas';

const servico = usarServico({ agora: '2026-03-18T10:07' });
const leituras = () => servico.pedidos.filter(({ caminho }) => caminho.includes('/dashboard')).length;
const cadastrar = (nome: string) => {
  const headers = { Authorization: `Bearer ${servico.sessao('admin').token}` };
  return api.post('/studio-aurora/mobile-admin/clientes', { nome }, { headers });
};
/** Until the home shows as many new clients as there are by now. */
const emDia = () => {
  // Worked out anew at each call, so clients added by the test raise the expected number. The date
  // is the day of the clock given to `usarServico`; change one and the other must follow.
  const todas = pessoas(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  const novas = todas.filter(({ criado_em }) => criado_em === '2026-03-18');
  return screen.findByLabelText(`Novos clientes: ${novas.length}`);
};
const sair = async () => {
  act(() => router.navigate('/admin-suporte'));
  await screen.findByText('Encontre o assunto certo');
};

test('whoever comes back to the home finds what was done meanwhile, a slow save too; for nothing, nothing is read', async () => {
  abrirTela('/admin');
  await emDia();
  await sair();
  act(() => router.back());
  await screen.findByText('Painel de Gestão');
  await sair();
  // Nothing was changed between leaving and coming back, so the one read is still that of the
  // first opening.
  expect(leituras()).toBe(1);

  const salvar = servico.segurar({ caminho: '/clientes', metodo: 'POST' });
  const salvo = cadastrar('Paula Reis');
  // The POST must have reached the service before the way back, or the home would return with no
  // save under way.
  await waitFor(() => expect(servico.pedidos.some(({ metodo }) => metodo === 'POST')).toBe(true));
  act(() => router.back());
  await screen.findByText('Painel de Gestão');
  salvar();
  await salvo;
  await emDia();
  expect(leituras()).toBe(2);

  // The phone's clock was set back since.
  const { now } = Date;
  // The real `now` is kept aside first: calling `Date.now()` in here would call the mock itself
  // without end. The 3,600,000 ms make the clock one hour slow.
  const relogio = jest.spyOn(Date, 'now').mockImplementation(() => now() - 3_600_000);
  await sair();
  await cadastrar('Rita Sá');
  act(() => router.back());
  await emDia();
  relogio.mockRestore();
});

test('what was done while the home was still being read is found too', async () => {
  abrirTela('/admin');
  await emDia();
  // Keeps the refresh unfinished after its dashboard request has gone out, so the client is added
  // while that read is under way.
  const soltar = servico.segurar({ caminho: '/financeiro' });
  fireEvent.press(screen.getByRole('button', { name: 'Atualizar dados' }));
  await waitFor(() => expect(leituras()).toBe(2));
  await sair();
  await cadastrar('Paula Reis');
  soltar();
  await tudoLido();
  act(() => router.back());
  await emDia();

  // Where the figures can't be read, what waits in the menu is still marked.
  for (const caminho of ['/dashboard', '/produtos/resumo']) servico.ajustar({ caminho, status: 503 });
  const marcas = () => screen.getAllByLabelText(/^(Financeiro, há|Produtos, \d|Duzava, \d)/).length;
  expect(marcas()).toBe(3);
  fireEvent.press(screen.getByRole('button', { name: 'Atualizar dados' }));
  await screen.findByLabelText('Novos clientes: —');
  expect(marcas()).toBe(3);
});

test('what stands beside the figures is read with the first load that succeeds, where it had failed', async () => {
  const corpo = { error: 'Fora do ar.' };
  const aoLado = ['onboarding/status', '/pendencias', '/seguranca-conta'];
  for (const caminho of ['/mobile-didura', ...aoLado]) servico.ajustar({ caminho, status: 503, corpo });
  abrirTela('/admin');
  await screen.findByText(/^Fora do ar/);
  // The failures must be used up before the refresh, so that it meets a service that answers.
  await servico.ajustesUsados();
  const vezes = () => aoLado.map((parte) => servico.pedidos.filter((p) => p.caminho.includes(parte)).length);
  expect(vezes()).toEqual([1, 1, 1]);
  fireEvent.press(screen.getByRole('button', { name: 'Atualizar dados' }));
  await waitFor(() => expect(vezes()).toEqual([2, 2, 2]));
});
