import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { salvarSessao } from '@/services/session';
import { abrirTela } from '@/testes/abrirTela';
import { seguir, tecla, tocar } from '@/testes/tocar';

import { usarServico } from '../../../../local-service/paraTestes';

const servico = usarServico({ agora: '2026-03-18T10:07' });

test('a booking whose reply got lost is not made twice unasked', async () => {
  await salvarSessao(servico.sessao('admin'));
  abrirTela('/didura');
  await tocar('Criar agendamento manual');
  fireEvent.changeText(await screen.findByLabelText('WhatsApp / telefone do cliente'), '11912340000');
  fireEvent.changeText(screen.getByLabelText('Nome do cliente'), 'Paula Reis');
  await seguir('Continuar', 'Defina o atendimento');
  await tocar(/^Corte feminino,/, 'checkbox');
  await tocar(/^Ana Beatriz/, 'radio');
  await seguir('Continuar', 'Escolha quando será atendido');
  await screen.findByLabelText(/^Hora: \d/);
  await seguir('Continuar', 'Revise e confirme');

  const enviados = () =>
    servico.pedidos.filter(({ metodo, caminho }) => metodo === 'POST' && caminho.endsWith('/agendamentos'));
  servico.ajustar({ caminho: '/agendamentos', metodo: 'POST', status: 0, feito: true });
  await seguir('Criar agendamento', /Antes de repetir, confira a agenda\.$/);
  await tocar('Ok, entendi');
  await tocar('Criar agendamento');
  // Nobody has to give up what was typed to look at the agenda.
  expect(
    await screen.findByText(/sobre “Paula Reis”[^]*Já existe: Paula Reis · 18\/03\/2026 às \d/),
  ).toBeTruthy();
  expect(enviados()).toHaveLength(1);
  await tocar('Repetir');
  await waitFor(() => expect(enviados()).toHaveLength(2));
});

test('a client handed over opens the booking at the tap; until she is found her packages are asked about', async () => {
  const soltar = servico.segurar({ caminho: '/clientes$', metodo: 'GET' });
  abrirTela('/didura');
  await screen.findByText('Criar agendamento manual');
  router.navigate('/didura?clienteId=1&clienteNome=Mari&clienteTelefone=11987654321&novo=1');
  expect(await screen.findByText('Identifique o cliente')).toBeTruthy();
  await seguir('Continuar', 'Defina o atendimento');
  await tocar(/^Escova,/, 'checkbox');
  await tocar(/^Ana Beatriz/, 'radio');
  await seguir('Continuar', 'Continuar sem crédito?');
  await tocar('Voltar');
  soltar();
  expect(await screen.findByText('CRÉDITOS DO CLIENTE')).toBeTruthy();
});

test('the free times are those of the professional who is chosen now', async () => {
  const atende = (hora: string) => {
    servico.ajustes = [];
    servico.ajustar({ caminho: '/disponibilidade', status: 200, corpo: { horarios: [hora] }, vezes: 999 });
  };
  atende('08:15');
  abrirTela('/didura');
  await tocar('Criar agendamento manual');
  await tocar(/^Cliente não identificado/, 'checkbox');
  await seguir('Continuar', 'Defina o atendimento');
  await tocar(/^Corte feminino,/, 'checkbox');
  await tocar(/^Ana Beatriz/, 'radio');
  await seguir('Continuar', 'Escolha quando será atendido');
  await seguir(/^QUI 19,/, 'Horários livres em 19/03/2026');
  await tecla('08:15');
  await seguir('Voltar', 'Defina o atendimento');
  atende('11:45');
  await tocar(/^Diego Sales/, 'radio');
  await seguir('Continuar', 'Escolha quando será atendido');
  await tecla('11:45');
  expect(screen.queryAllByRole('button', { name: '08:15' }).length).toBe(0);
  const pedidos = servico.pedidos.filter(({ caminho }) => caminho.endsWith('/disponibilidade'));
  expect(pedidos.at(-1)?.query).toMatchObject({ profissional_id: '5' });
});
