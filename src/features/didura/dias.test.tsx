/*
 * Runs the agenda's whole screen against the local service and checks what it shows while its data
 * is old, missing or still on its way. The tests open `/didura` through the router and wait for a
 * text that shows the first read has arrived. They also alter the service's records in place or
 * set how it answers, and the app learns of either only through its next request.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { salvarSessao } from '@/services/session';
import { abrirTela, tudoLido } from '@/testes/abrirTela';
import { tecla, tocar } from '@/testes/tocar';

import { agenda } from '../../../local-service/agenda/amostra';
import { usarServico } from '../../../local-service/paraTestes';
import { estadoDaEmpresa } from '../../../local-service/plataforma/empresas';

/**
 * The tests share this service and its clock: "Hoje" means 18 March and "Amanhã" the 19th, and the
 * dates written out below rely on that.
 */
const servico = usarServico({ agora: '2026-03-18T10:07' });
const aparece = (nome: string) => screen.queryAllByText(nome).length > 0;

test('whoever comes back to today on a slow line finds the next visits as last read, not as when today was chosen before', async () => {
  abrirTela('/didura');
  await screen.findByText('Mariana Alves');
  const { agendamentos } = agenda(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  agendamentos.find(({ cliente_nome }) => cliente_nome === 'Mariana Alves')!.status = 'concluido';
  fireEvent.press(screen.getByText('Amanhã'));
  await waitFor(() => expect(aparece('Mariana Alves')).toBe(false));
  await tudoLido();
  // Counted before the press, so that the wait below proves a new read has left. Its answer is
  // still held, so the names checked then can only come from earlier reads.
  const pedidos = servico.pedidos.length;
  const soltar = servico.segurar({ caminho: '/agendamentos', metodo: 'GET' });
  fireEvent.press(screen.getByText('Hoje'));
  await waitFor(() => expect(servico.pedidos.length).toBeGreaterThan(pedidos));
  expect(['Mariana Alves', 'João Pedro Martins'].map(aparece)).toEqual([false, true]);
  soltar();
  await tudoLido();
});

test.each([
  ['moved by its client', { hora_agendamento: '19:30:00' }, /^Este atendimento não está mais neste horário/],
  ['concluded by a colleague', { status: 'concluido' }, /^Este atendimento já foi encerrado/],
])('a visit %s meanwhile isn’t cancelled from its old row', async (_caso, mudanca, texto) => {
  abrirTela('/didura');
  await screen.findByText('Mariana Alves');
  const { agendamentos } = agenda(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  // Every visit is changed, so it doesn't matter whose row the first "Cancelar" belongs to.
  for (const visita of agendamentos) Object.assign(visita, mudanca);
  await tocar('Cancelar');
  await tocar('Liberar horário');
  await screen.findByText(texto);
  expect(servico.pedidos.filter(({ metodo }) => metodo !== 'GET')).toEqual([]);
});

test('a day that couldn’t be read is not called free', async () => {
  abrirTela('/didura');
  await screen.findByText('Mariana Alves');
  servico.ajustar({ caminho: '/agendamentos', metodo: 'GET', status: 500, vezes: 3 });
  fireEvent.press(screen.getByText('Amanhã'));
  // Waiting for this key comes first: before the failure shows, the absence of the two texts below
  // would prove nothing.
  await tecla('Tentar novamente');
  expect(screen.queryByText(/Nenhum agendamento/)).toBeNull();
  expect(screen.queryByRole('button', { name: /^total: 0/ })).toBeNull();
});

test('today’s next visits say whose they are where they are one professional’s, but not to himself', async () => {
  abrirTela('/didura');
  await screen.findByText('HOJE');
  const rota = '/didura?profissionalId=5&profissionalNome=Diego%20Sales';
  act(() => router.navigate(rota));
  await screen.findByText('HOJE · DIEGO SALES');
  // The role changes without a new navigation by the test, so the name has to leave the heading
  // although the route was opened with one.
  await salvarSessao(servico.sessao('profissional'));
  await screen.findByText('HOJE');
});

test('opened again on a broken line the agenda’s keys rest, with nothing on its way, until it has been read', async () => {
  const { agendamentos } = agenda(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  // Only the list has keys then.
  for (const visita of agendamentos)
    if (visita.data_agendamento === '2026-03-18') visita.status = 'concluido';
  const abrir = () => act(() => router.replace('/didura?data=2026-03-19'));
  abrirTela('/didura');
  await screen.findByText('Nenhum próximo horário encontrado para hoje.');
  // This first opening reads the 19th successfully, which gives the second one cards to show while
  // its own reads fail.
  abrir();
  expect(await tecla('Concluir')).toBeEnabled();
  await tudoLido();
  act(() => router.replace('/admin-suporte'));
  await waitFor(() => expect(aparece('Concluir')).toBe(false));
  // Just two answers fail, so that a later refresh can succeed and wake the keys again.
  servico.ajustar({ caminho: '/agendamentos', metodo: 'GET', status: 500, vezes: 2 });
  abrir();
  expect(await tecla('Concluir')).toBeDisabled();
  expect(aparece('...')).toBe(false);
  await tocar('Atualizar lista');
  await waitFor(async () => expect(await tecla('Concluir')).toBeEnabled());
});
