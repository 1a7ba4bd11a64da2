/*
 * Drives the working-hours screen through its labels against a local service, to pin down what
 * happens to unsaved changes when a save fails, the data is read again or the professional
 * changes. Each test opens the screen, taps its way to an editor and, where needed, uses
 * servico.ajustar to prepare the answer to a coming request. The order counts: an answer has to be
 * set before the tap that triggers its request. Results are read from the screen, from the
 * recorded requests or from the service itself.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { listarProfissionaisAdminMobile } from '@/services/admin/equipe';
import {
  listarJornadasProfissionaisAdminMobile,
  salvarHorarioProfissionalAdminMobile,
} from '@/services/admin/jornadas';
import { abrirTela } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../../local-service/paraTestes';

beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => {}));

const servico = usarServico({ agora: '2026-03-18T10:07' });

test('a changed week outlives a save without an answer, though the screen reads the stored one again', async () => {
  abrirTela('/admin-jornadas');
  await tocar('Jornada semanal');
  await tocar('Domingo: Sem expediente', 'switch');
  // Status 0 plays the missing answer. It hits the first attempt only; the second tap, after the
  // notice is closed, goes through.
  servico.ajustar({ caminho: 'aplicar-semanal', status: 0 });
  await tocar('Aplicar jornada semanal');
  await tocar('Ok, entendi');
  await tocar('Aplicar jornada semanal');
  expect(await screen.findByText('Jornada semanal aplicada com sucesso.')).toBeTruthy();
  // Both attempts are recorded, so the last one is checked: it must still carry Sunday, day 0, as
  // active, though the stored week has it off.
  const enviados = servico.pedidos.filter(({ caminho }) => caminho.includes('aplicar-semanal'));
  expect(enviados.at(-1)?.corpo).toMatchObject({
    jornadas: expect.arrayContaining([expect.objectContaining({ dia_semana: 0, ativo: true })]),
  });
});

test('times that cannot be are marked in the day’s own editor, until they change', async () => {
  // Monday is stored as ending at 05:00, before it starts at 08:00. The answer is set for several
  // reads, so that reading the hours again brings the same impossible times.
  const corpo = [{ profissional_id: 1, dia_semana: 1, hora_inicio: '08:00', hora_fim: '05:00', ativo: 1 }];
  servico.ajustar({ caminho: 'profissionais-horarios', metodo: 'GET', status: 200, corpo, vezes: 9 });
  abrirTela('/admin-jornadas');
  await tocar(/^Dia específico/);
  await tocar('Salvar dia personalizado');
  await tocar('Ok, entendi');
  const marca = 'A hora final deve ser maior que a inicial.';
  expect(await screen.findByText(marca)).toBeOnTheScreen();
  await tocar('Início: 08:00');
  // A start at 04:00 lies before the end at 05:00, so the mark must go without another save.
  fireEvent.press(screen.getByLabelText('Hora 04'));
  await tocar('Aplicar horário');
  expect(screen.queryByText(marca)).toBeNull();
  // The day that is open already.
  await tocar('Seg');
  // Choosing the open day once more must not load its stored 08:00 over the change.
  expect(screen.getByRole('button', { name: 'Início: 04:00' })).toBeOnTheScreen();
});

test('a day saved by itself keeps the break that a colleague has given it meanwhile', async () => {
  const { slug, token } = servico.sessao('admin');
  abrirTela('/admin-jornadas');
  await tocar(/^Dia específico/);
  await tocar('Qui');
  const dia = { profissional_id: 1, dia_semana: 4, hora_inicio: '09:00', hora_fim: '17:00', ativo: true };
  const pausa = { intervalo_inicio: '11:15', intervalo_fim: '11:45' };
  // Written straight to the service while the editor is already open on Thursday, so the editor
  // still holds the hours it read before.
  await salvarHorarioProfissionalAdminMobile(slug!, token!, { ...dia, ...pausa });
  await tocar('Salvar dia personalizado');
  await screen.findByText('Horário personalizado salvo.');
  const semana = await listarJornadasProfissionaisAdminMobile(slug!, token!, 1);
  // The result is a mixture: the end at 20:00 comes from the editor and replaces the colleague's
  // 17:00, while the break that the editor never touched is the colleague's.
  expect(semana.find(({ dia_semana }) => dia_semana === 4)).toMatchObject({ ...pausa, hora_fim: '20:00' });
});

test('hours that were changed go only when their user says so, and don’t come back with their professional', async () => {
  abrirTela('/admin-jornadas');
  await tocar('Jornada semanal');
  await tocar('Domingo: Sem expediente', 'switch');
  // Closing the window keeps the change; only leaving for another professional asks whether to
  // drop it.
  await tocar('Fechar');
  await tocar('Rafael Lima');
  await tocar('Sair sem salvar');
  await tocar('Ana Beatriz');
  await tocar('Jornada semanal');
  expect(await screen.findByRole('switch', { name: 'Domingo: Sem expediente' })).toBeTruthy();
});

test('who was switched off meanwhile stays on screen after his own day was saved, and for that load alone', async () => {
  const { slug, token } = servico.sessao('admin');
  const equipe = await listarProfissionaisAdminMobile(slug!, token!);
  // Built from the real list, so that Ana's active flag is the only difference.
  const semAna = equipe.map((p) => (p.nome === 'Ana Beatriz' ? { ...p, ativo: 0 } : p));
  abrirTela('/admin-jornadas');
  await tocar(/^Dia específico/);
  await screen.findByText('Editar um dia específico');
  const profissionais = { caminho: 'profissionais$', metodo: 'GET', status: 200, corpo: semAna };
  // Set only now, after the screen has loaded with Ana active. It covers two reads of the team,
  // for the reloads after the saves that follow.
  servico.ajustar({ ...profissionais, vezes: 2 });
  await tocar('Salvar dia personalizado');
  await tocar('Ok, entendi');
  // The team that was read again has her switched off, yet she stays selected, because her own day
  // was what was just saved.
  expect(screen.getByRole('header', { name: 'Ana Beatriz' })).toBeTruthy();
  await tocar('Jornada semanal');
  await tocar('Domingo: Sem expediente', 'switch');
  await tocar('Fechar');
  await tocar(/^Novo bloqueio/);
  // The refused absence brings the next load, and this time nothing holds her on screen.
  servico.ajustar({ caminho: 'profissionais-bloqueios$', metodo: 'POST', status: 422 });
  await tocar('Salvar bloqueio');
  await tocar('Ok, entendi');
  await waitFor(() => expect(screen.queryByRole('header', { name: 'Ana Beatriz' })).not.toBeOnTheScreen());
  // It still is her absence.
  expect(screen.getByText(/ Ana Beatriz$/)).toBeOnTheScreen();
  await tocar('Fechar');
  // What was changed for her isn't for whoever takes her place.
  await tocar('Jornada semanal');
  expect(await screen.findByRole('switch', { name: 'Domingo: Sem expediente' })).toBeTruthy();
  // Nor does what is open for one go over to the next.
  const corpo = semAna.map((p) => (p.nome === 'Rafael Lima' ? { ...p, ativo: 0 } : p));
  // This list starts from semAna, so both Ana and Rafael are off and Juliana is the next to be
  // selected.
  servico.ajustar({ ...profissionais, corpo });
  servico.ajustar({ caminho: 'aplicar-semanal', status: 422 });
  await tocar('Aplicar jornada semanal');
  await tocar('Ok, entendi');
  await screen.findByRole('header', { name: 'Juliana Prado' });
  // The weekly editor was open for Rafael. It has to close, or his hours could be applied to
  // Juliana.
  await waitFor(() => expect(screen.queryByText('Aplicando para')).not.toBeOnTheScreen());
});
