/** @jest-environment node */
import type { Diduramento } from '@/services/admin/agenda';

import { usarServico } from '../../../local-service/paraTestes';
import {
  buscarDiasDisponiveis,
  buscarHorariosComFallbackMobile,
  gerarHorariosLocaisFallbackMobile,
  horarioSugerido,
  type AgendaCarregada,
} from './disponibilidade';

const HOJE = '2026-03-18';
/**
 * Months count from zero here, so 2 is March. The date is built in local time because the code
 * under test reads it with `getHours`.
 */
const AGORA = new Date(2026, 2, 18, 10, 0);

/**
 * Unless overridden it takes 10:00 to 11:00 from professional 2: the contracted 60 minutes go
 * before the service's 30.
 */
const marcado = (dados: Partial<Diduramento>): Diduramento => ({
  id: 1,
  data_agendamento: '2026-03-20',
  hora_agendamento: '10:00:00',
  profissional_id: 2,
  duracao_contratada_minutos: 60,
  servico_duracao: 30,
  status: 'confirmado',
  ...dados,
});

/**
 * The chosen day is the one `marcado` falls on, so a loaded appointment of that day spares the
 * look-up a request for the day's list.
 */
const agendaCom = (...agendamentosDia: Diduramento[]): AgendaCarregada => ({
  slug: 'studio-aurora',
  token: 't',
  papel: 'admin',
  hoje: HOJE,
  dataDidura: '2026-03-20',
  agendamentosDia,
  agendamentosHoje: [],
  servicos: [{ id: 5, duracao_minutos: 90 }],
});

describe('the local grid', () => {
  const grade = (agenda: AgendaCarregada, duracaoMinutos = 30, data = '2026-03-20', mais = {}) =>
    gerarHorariosLocaisFallbackMobile(agenda, { data, profissionalId: 2, duracaoMinutos, ...mais }, AGORA);

  // The step between times is the duration held between 15 and 60 minutes, and the last start must
  // still end by 18:00. So 10 minutes advance by 15 and end at 17:45, while 120 advance by 60 from
  // 08:00 to 16:00, nine times. 600 minutes fill the day exactly; one more leaves nothing.
  test.each([
    [10, 40, '17:45'],
    [30, 20, '17:30'],
    [45, 13, '17:00'],
    [120, 9, '16:00'],
    [600, 1, '08:00'],
    [601, 0, undefined],
  ])('%i minutes on a free day give %i times, the last at %s', (duracao, quantos, ultimo) => {
    const horarios = grade(agendaCom(), duracao);
    expect([horarios.length, horarios.at(-1)]).toEqual([quantos, ultimo]);
  });

  test('only what takes the professional’s time takes a slot', () => {
    // Probes 10:30, which lies in the middle of the default appointment, so each case below shows
    // whether that appointment counts.
    const livre = (agendamento: Diduramento, mais = {}) =>
      grade(agendaCom(agendamento), 30, '2026-03-20', mais).includes('10:30');
    // Touching is allowed: 09:30 ends just as the appointment starts, and 11:00 starts just as it
    // ends.
    expect(grade(agendaCom(marcado({})))).toEqual(expect.arrayContaining(['09:30', '11:00']));
    expect(livre(marcado({}))).toBe(false);
    expect(livre(marcado({ profissional_id: 1 }))).toBe(true);
    expect(livre(marcado({ data_agendamento: '2026-03-21' }))).toBe(true);
    expect(livre(marcado({ status: 'Cancelado' }))).toBe(true);
    expect(livre(marcado({ status: 'cancelado', bloqueia_horario: 1 }))).toBe(false);
    expect(livre(marcado({ id: 7 }), { ignorarId: 7 })).toBe(true);
    // Without a length of its own, the appointment takes its service's.
    const semDuracao = marcado({
      hora_agendamento: '09:15',
      duracao_contratada_minutos: null,
      servico_duracao: null,
      servico_id: 5,
    });
    // 09:15 plus the 90 minutes of service 5 reaches 10:45 and covers 10:30. With the last-resort
    // 30 minutes it would end at 09:45 and leave the slot free.
    expect(livre(semDuracao)).toBe(false);
  });

  test('today without its past starts after the present minute', () => {
    // 10:00 is itself on the grid but equals the present minute, which already counts as past.
    expect(grade(agendaCom(), 30, HOJE, { incluirRetroativos: false })[0]).toBe('10:30');
    expect(grade(agendaCom(), 30, HOJE)[0]).toBe('08:00');
  });
});

test('a proposed time lies ahead when the day has one', () => {
  const horarios = ['08:00', '10:00', '10:30'];
  expect(horarioSugerido({ iso: HOJE, horarios }, AGORA)).toBe('10:30');
  expect(horarioSugerido({ iso: '2026-03-19', horarios }, AGORA)).toBe('08:00');
  // With the whole day behind, the first time is still proposed rather than none.
  expect(horarioSugerido({ iso: HOJE, horarios: ['08:00'] }, AGORA)).toBe('08:00');
});

describe('against the service', () => {
  const servico = usarServico();

  // Fixes the server's free times whatever is asked, so the tests see only what the app itself
  // drops or adds.
  const responder = (horarios: string[]) =>
    servico.ajustar({ caminho: '/disponibilidade', status: 200, corpo: { horarios }, vezes: 99 });
  const pedido = { servicoId: 5, profissionalId: 2, incluirRetroativos: true };

  test('several services keep only the times where all of them fit', async () => {
    responder(['08:45', '09:00', '11:00']);
    const busca = { ...pedido, data: '2026-03-20', duracaoMinutos: 75, filtrarMulti: true };
    // 08:45 plus 75 minutes ends at 10:00, just as the appointment begins; 09:00 would run to
    // 10:15 and is dropped. No `propostos` appears because every time left may be proposed.
    expect(await buscarHorariosComFallbackMobile(agendaCom(marcado({})), busca, AGORA)).toEqual({
      horarios: ['08:45', '11:00'],
      origem: 'servidor',
    });
  });

  test('only times at which all services end within the hours are proposed', async () => {
    // A shift from 9 to 18 with a break at noon, asked for a main service of 30 minutes.
    const turno = ['10:00', '10:30', '11:00', '11:30', '13:00', '16:30', '17:00', '17:30'];
    responder(turno);
    const busca = { ...pedido, duracaoMinutos: 60, duracaoServidor: 30, filtrarMulti: true };
    // Lies before the shift, so it blocks none of its times, yet gives the 20th a loaded
    // appointment to work with.
    const agenda = agendaCom(marcado({ hora_agendamento: '08:00' }));
    // A free time vouches for 30 minutes, so a booking of 60 needs another one right after it.
    // 10:00 is carried to 11:00 by 10:30, but 11:30, 13:00 and 17:30 have no neighbour within 30
    // minutes. They stay on offer for the user to pick.
    expect(await buscarHorariosComFallbackMobile(agenda, { ...busca, data: '2026-03-20' }, AGORA)).toEqual({
      horarios: turno,
      propostos: ['10:00', '10:30', '11:00', '16:30', '17:00'],
      origem: 'servidor',
    });
    // Today's other hours are offered too, to register what has happened.
    const hoje = await buscarHorariosComFallbackMobile(agenda, { ...busca, data: HOJE }, AGORA);
    expect(hoje.horarios).toContain('08:00');
    expect(hoje.propostos).not.toContain('08:00');
  });

  test('while another day loads, its own appointments count, not those of the day before', async () => {
    // The list request has to succeed here: if it failed, the loaded appointments of the 20th
    // would stand in, and there are none, so 10:00 would wrongly stay.
    const { token } = servico.sessao('admin');
    responder(['10:00', '11:00']);
    servico.ajustar({ caminho: '/agendamentos', status: 200, corpo: [marcado({})] });
    const antes = marcado({ id: 2, data_agendamento: '2026-03-19', hora_agendamento: '11:00' });
    const busca = { ...pedido, data: '2026-03-20', duracaoMinutos: 60, filtrarMulti: true };
    const achados = await buscarHorariosComFallbackMobile({ ...agendaCom(antes), token }, busca, AGORA);
    expect(achados.horarios).toEqual(['11:00']);
  });

  test('the chosen options are asked for, and an appointment that is moved doesn’t stand in its own way', async () => {
    responder(['10:00']);
    const busca = { ...pedido, data: '2026-03-21', ignorarId: 7, configuracaoId: 12 };
    await buscarHorariosComFallbackMobile(agendaCom(), busca, AGORA);
    // Numbers travel in the query as text. Without `filtrarMulti` no day list is asked for, so the
    // last request is the one for free times.
    expect(servico.pedidos.at(-1)?.query).toMatchObject({
      ignorar_agendamento_id: '7',
      servico_configuracao_id: '12',
    });
  });

  test('today adds the earlier hours, and a failure is answered by the loaded agenda', async () => {
    responder(['11:15']);
    const hoje = { ...pedido, data: HOJE, duracaoMinutos: 120 };
    const { horarios } = await buscarHorariosComFallbackMobile(agendaCom(), hoje, AGORA);
    // At 120 minutes the local grid advances by the hour, and the server's 11:15 is sorted in
    // among its times instead of being put at the end.
    expect(horarios.slice(0, 5)).toEqual(['08:00', '09:00', '10:00', '11:00', '11:15']);

    servico.reiniciar();
    servico.ajustar({ caminho: '/disponibilidade', status: 500 });
    const aviso = jest.spyOn(console, 'warn').mockImplementation();
    expect(await buscarHorariosComFallbackMobile(agendaCom(), hoje, AGORA)).toMatchObject({
      origem: 'fallback',
    });
    aviso.mockRestore();
  });

  test('the day search stops at ten days, or when another one takes its place', async () => {
    const pedidos: string[] = [];
    const buscar = async (iso: string) => {
      pedidos.push(iso);
      return { horarios: ['09:00'], origem: 'servidor' as const };
    };
    const { dias } = await buscarDiasDisponiveis(HOJE, buscar);
    expect(dias.map(({ iso }) => iso)).toEqual(pedidos.slice(0, 10));
    // The first week yields seven days, too few, so a second whole week is asked for. That makes
    // 14 requests, of which ten days are kept.
    expect([dias[0], pedidos.length]).toEqual([
      { iso: HOJE, numero: '18', semana: 'qua', horarios: ['09:00'] },
      14,
    ]);

    const vazios: string[] = [];
    const nada = async (iso: string) => {
      vazios.push(iso);
      return { horarios: [], origem: 'servidor' as const };
    };
    expect((await buscarDiasDisponiveis(HOJE, nada)).dias).toEqual([]);
    // Today counts as the first of the 90 days, so the last one lies 89 days ahead. The final
    // round asks for only six days.
    expect([vazios.length, vazios.at(-1)]).toEqual([90, '2026-06-15']);

    const controle = new AbortController();
    const substituida = buscarDiasDisponiveis(
      HOJE,
      async () => {
        // Aborted while the first week is being asked for. The signal is looked at once that
        // week's answers are in, and the search then rejects instead of going on to the next.
        controle.abort();
        return { horarios: [], origem: 'servidor' };
      },
      controle.signal,
    );
    await expect(substituida).rejects.toThrow();
  });
});
