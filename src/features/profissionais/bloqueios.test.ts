/*
 * Checks the rules of an absence: what stops a save, what is sent, how a stored one is read and
 * what is said afterwards. Today's date is passed in as a text, so results don't depend on the day
 * the tests run.
 */
import {
  dataISOValida,
  efeitoDoBloqueio,
  novoBloqueio,
  payloadBloqueio,
  periodoDoBloqueio,
  problemaDoBloqueio,
  rascunhoDe,
  type RascunhoBloqueio,
} from './bloqueios';

/**
 * A valid whole-day absence of one day, on which each case changes only what it is about. Times
 * count only once a case turns `dia_inteiro` off.
 */
const novo = (campos: Partial<RascunhoBloqueio> = {}) => ({ ...novoBloqueio(3, '2026-03-18'), ...campos });

// '2026-3-9' fails by its length, '2026-13-01' by the calendar. Times are compared in minutes:
// '9:00' comes before '12:00' as 540 < 720, though as texts it would come after. Equal times are
// refused.
test.each<[Partial<RascunhoBloqueio>, string | undefined]>([
  [{}, undefined],
  [{ profissional_id: null }, 'Informe quem ficará indisponível.'],
  [{ data_fim: '2026-3-9' }, 'Informe as datas no formato AAAA-MM-DD.'],
  [{ data_inicio: '2026-13-01' }, 'Informe as datas no formato AAAA-MM-DD.'],
  [{ data_fim: '2026-03-17' }, 'A data final não pode ser anterior à inicial.'],
  [{ dia_inteiro: false }, 'Informe um horário de início menor que o horário final.'],
  [
    { dia_inteiro: false, hora_inicio: '09:00', hora_fim: '09:00' },
    'Informe um horário de início menor que o horário final.',
  ],
  [{ dia_inteiro: false, hora_inicio: '9:00', hora_fim: '12:00' }, undefined],
  [{ dia_inteiro: false, hora_inicio: '14:00', hora_fim: '24:00' }, undefined],
])('an absence with %p: %p', (campos, texto) =>
  expect(problemaDoBloqueio(novo(campos))?.mensagem).toBe(texto),
);

test('a whole day has no times, whatever its fields hold', () => {
  const horas = { hora_inicio: '9:00', hora_fim: '12:00', motivo: ' Férias ' };
  expect(payloadBloqueio(novo(horas))).toMatchObject({ hora_inicio: null, hora_fim: null, motivo: 'Férias' });
  const parcial = { ...horas, dia_inteiro: false, hora_fim: '24:00' };
  expect(payloadBloqueio(novo(parcial))).toMatchObject({ hora_inicio: '09:00', hora_fim: '24:00' });
});

test('what is stored is read by its parts', () => {
  // Dates are cut to their first ten characters and times to five, with no time zone applied, so
  // the 18th stays the 18th wherever this runs.
  const salvo = {
    id: 5,
    profissional_id: 3,
    data_inicio: '2026-03-18T03:00:00Z',
    data_fim: '',
    dia_inteiro: '0',
    hora_inicio: '08:00:00',
    hora_fim: null,
    ativo: 1,
  };
  expect(rascunhoDe(salvo)).toMatchObject({ data_fim: '2026-03-18', hora_inicio: '08:00', hora_fim: '' });
  // The lenient reading copies the start into a missing end date; the strict one leaves both gaps
  // visible.
  expect(rascunhoDe(salvo, { estrito: true })).toMatchObject({ data_fim: '', hora_fim: '--:--' });
  expect(periodoDoBloqueio({ ...salvo, data_fim: '2026-03-18', hora_fim: '12:00' })).toBe(
    '18/03/2026 · 08:00 às 12:00',
  );
  expect(periodoDoBloqueio({ ...salvo, data_fim: '2026-03-20', dia_inteiro: 1 })).toBe(
    '18/03/2026 até 20/03/2026 · Dia inteiro',
  );
  expect(dataISOValida('2026-02-30')).toBe(false);
});

test('a save says whose agenda has changed, and that a period typed with the old year changes none', () => {
  const dizer = (campos: Partial<RascunhoBloqueio>, guardado?: Partial<RascunhoBloqueio>) =>
    efeitoDoBloqueio(
      novo(campos),
      guardado && { id: 5, ...payloadBloqueio(novo(guardado)) },
      'Rosana Prado',
      '2026-12-20',
    ).mensagem;
  const janeiro = { data_inicio: '2026-01-05', data_fim: '2026-01-08' };
  const natal = { data_inicio: '2026-12-25', data_fim: '2026-12-25' };
  expect(dizer(janeiro)).toBe(
    'O período terminou em 08/01/2026 e não retira horários da agenda de Rosana Prado. Confira o ano.',
  );
  const so = 'Só a agenda de Rosana Prado foi atualizada. Atendimentos já marcados continuam na agenda.';
  expect([dizer(natal), dizer({ ...janeiro, motivo: 'Férias' }, janeiro)]).toEqual([so, so]);
  // Ending on the 19th, the day before "today", gives no warning: the start is unchanged and the
  // end moved back from the 31st, as when somebody returns early.
  const ferias = { data_inicio: '2026-12-10', data_fim: '2026-12-31' };
  expect(dizer({ ...ferias, data_fim: '2026-12-19' }, ferias)).toBe(so);
  expect(dizer(janeiro, ferias)).toMatch(/Confira o ano\.$/);
  // The stored absence belongs to 4 and the saved one to 3, so two agendas changed and the message
  // names neither person.
  expect(dizer(natal, { ...natal, profissional_id: 4 })).toMatch(/^A disponibilidade da agenda/);
});
