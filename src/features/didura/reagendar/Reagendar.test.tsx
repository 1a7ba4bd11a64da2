/*
 * Exercises the rescheduling sheet through the rendered screen, against a local service that
 * records requests and can be told how to answer. Each test opens the agenda, presses "Reagendar",
 * makes choices and then checks the texts shown, the selected buttons or the requests in
 * `servico.pedidos`. Answers set with `ajustar` override the service for a path, so where they are
 * set in a test decides which reads they affect.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { abrirTela, tudoLido } from '@/testes/abrirTela';
import { seguir, tecla, tocar } from '@/testes/tocar';

import { agenda } from '../../../../local-service/agenda/amostra';
import { servico as doCatalogo } from '../../../../local-service/cadastros';
import { usarServico } from '../../../../local-service/paraTestes';
import { estadoDaEmpresa } from '../../../../local-service/plataforma/empresas';

/**
 * The clock stands on Wednesday 18 March 2026 at 10:07, which is why the tests look for the days
 * "QUA 18" and "QUI 19".
 */
const servico = usarServico({ agora: '2026-03-18T10:07' });

test('after a refusal no other time is chosen by itself, also where the app had proposed the first', async () => {
  abrirTela('/didura');
  await tocar('Reagendar');
  await tecla(/^QUA 18,/);
  await screen.findByRole('button', { name: /^\d\d:\d\d$/, selected: true });
  // Set only after a proposed time is selected, so that the proposal comes from the ordinary
  // answers and the refusal meets a time the user never tapped.
  servico.ajustar({ caminho: '/reagendar', status: 409, corpo: { error: 'Horário ocupado.' } });
  servico.ajustar({ caminho: '/disponibilidade', status: 200, corpo: { horarios: ['07:15'] }, vezes: 99 });
  await seguir('Confirmar reagendamento', 'Horário ocupado.');
  await tocar('Ok, entendi');
  await tecla('07:15');
  await seguir('Confirmar reagendamento', 'Novo horário incompleto');
  // The second confirmation stopped at the missing time: the one request is the refused one.
  expect(servico.pedidos.filter(({ caminho }) => caminho.endsWith('/reagendar'))).toHaveLength(1);
});

test('an appointment that still stands at its old time isn’t told as moved within its day', async () => {
  servico.ajustar({ caminho: '/disponibilidade', status: 200, corpo: { horarios: ['16:10'] }, vezes: 99 });
  abrirTela('/didura');
  await tocar('Reagendar');
  await tecla(/^QUA 18,/);
  await tocar('16:10');
  await tudoLido();
  // Drops the successful answer for the free times, so that the 503 set below is what later reads
  // get.
  servico.ajustes = [];
  // A 504 leaves open whether the move was made, so the app may not announce it as done.
  servico.ajustar({ caminho: '/reagendar', status: 504 });
  servico.ajustar({ caminho: '/disponibilidade', status: 503, vezes: 99 });
  await seguir('Confirmar reagendamento', 'Erro ao reagendar');
  expect(screen.queryByText('Diduramento reagendado')).toBeNull();
  // Nor does the broken line take the chosen time away.
  await tudoLido();
  // getByRole throws when no button matches, so this line is itself the check that 16:10 is still
  // selected.
  screen.getByRole('button', { name: '16:10', selected: true });
});

test('the free times are those of the service and the professional who are chosen now', async () => {
  abrirTela('/didura');
  await tocar('Reagendar');
  await tocar(/^Escova,/, 'radio');
  // Nothing was searched: nobody is told that there is nothing.
  screen.getByText(/^Selecione serviço, profissional e data/);
  expect(screen.queryByText(/^Nenhum horário/)).toBeNull();
  await tocar(/^Diego Sales,/, 'radio');
  // A function, not a value: waitFor calls it again on each try and so sees requests that arrive
  // later.
  const pedidos = () => servico.pedidos.filter(({ caminho }) => caminho.endsWith('/disponibilidade'));
  const deDiego = (servico_id: string) =>
    waitFor(() => expect(pedidos().at(-1)?.query).toMatchObject({ servico_id, profissional_id: '5' }));
  await deDiego('2');
  // He stays while he performs the service.
  await tocar(/^Hidratação,/, 'radio');
  // Diego was not tapped again, yet the new search for service 7 still carries professional 5.
  await deDiego('7');
});

test('a service that is no longer offered stays that of its visits; nobody is notified who has no phone', async () => {
  const estado = estadoDaEmpresa(servico.plataforma, 'studio-aurora');
  const visita = agenda(estado).agendamentos.find(
    ({ cliente_nome }) => cliente_nome === 'João Pedro Martins',
  )!;
  // The visit and its service are changed before the screen opens, so the first read already finds
  // them so.
  visita.cliente_telefone = '';
  doCatalogo(estado, visita.servico_id)!.ativo = false;
  abrirTela('/didura');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Reagendar' }))[1]!);
  // The price in the name picks out the services; the radios of the professionals have none.
  const [primeiro, segundo] = await screen.findAllByRole('radio', { name: /R\$/ });
  expect(primeiro).toBeChecked();
  expect(primeiro).toHaveAccessibleName(/^Corte, /);
  expect(segundo).not.toBeChecked();
  await tecla(/^QUI 19,/);
  await tocar(/^QUI 19,/);
  // "Tomorrow, same time".
  await seguir('Confirmar reagendamento', 'O atendimento está marcado para 19/03/2026 às 11:00.');
  expect(servico.pedidos.find(({ caminho }) => caminho.endsWith('/reagendar'))?.corpo).toMatchObject({
    servico_id: visita.servico_id,
    profissional_id: visita.profissional_id,
  });
});

test('a visit whose hour has come says that it leaves unpaid; another service, which one gives way', async () => {
  const { agendamentos } = agenda(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  // Her visit begins at 09:00, more than an hour before the clock's 10:07, which brings up the
  // warning. The other visits go to a February day, out of the way of the button pressed below.
  for (const visita of agendamentos)
    if (visita.cliente_nome === 'Mariana Alves') visita.hora_agendamento = '09:00:00';
    else visita.data_agendamento = '2026-02-02';
  abrirTela('/didura');
  await tocar('Reagendar');
  await screen.findByText(/^O horário de 18\/03\/2026 às 09:00 sai da agenda sem pagamento\./);
  await tocar(/^Escova,/, 'radio');
  await screen.findByText('Serviço, no lugar de Corte feminino + Escova');
  // Also where the heading is scrolled out of sight.
  screen.getByRole('radio', { name: /^Escova, .* · no lugar de Corte feminino \+ Escova$/, checked: true });
});
