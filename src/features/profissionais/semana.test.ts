/*
 * Follows a week through its whole course: stored entries become seven rows, the rows are checked,
 * laid over a newer week, sent, and drawn as teeth on a shared scale. Most tests start from the
 * default week, Monday to Friday from 08:00 to 17:00, and change single days of it. The last test
 * covers whose hours count as read.
 */
import type { JornadaProfissional } from '@/services/admin/jornadas';

import { comSemana, horasDe } from './horas';
import {
  comDiasMudados,
  dentesDoDia,
  escalaDaSemana,
  horaParaMinutos,
  jornadaEditorPadrao,
  jornadaParaPayload,
  montarJornadaEditor,
  normalizarHora,
  validarJornadaEditor,
  type DiaJornadaEditor,
} from './semana';

/**
 * Changes are matched by dia_semana, not by position, and the first match wins; a day that none
 * names keeps its defaults.
 */
const semana = (...mudancas: Partial<DiaJornadaEditor>[]) =>
  jornadaEditorPadrao().map((dia) => ({ ...dia, ...mudancas.find((m) => m.dia_semana === dia.dia_semana) }));

test.each([
  ['9:05', '09:05'],
  [' 08:30:15 ', '08:30'],
  ['24:00', 'x'],
  ['09:60', 'x'],
  ['93:0', 'x'],
  ['08', 'x'],
  [null, 'x'],
])('the time %p is %p', (texto, esperado) => {
  expect(normalizarHora(texto, 'x')).toBe(esperado);
  // Both functions have to agree on what is a time. 24:00 is none for either; only fimDoTurno lets
  // it end a shift.
  expect(Number.isNaN(horaParaMinutos(texto))).toBe(esperado === 'x');
});

test('stored entries become rows: seconds, flags as numbers, the later of two, and days without one off', () => {
  const linha = (campos: Partial<JornadaProfissional>): JornadaProfissional => ({
    profissional_id: 3,
    dia_semana: 1,
    hora_inicio: '09:00:00',
    hora_fim: '18:30:00',
    ativo: 1,
    ...campos,
  });
  // Monday comes twice and the later entry replaces the earlier, hence 08:30 and a break.
  // Wednesday's entry belongs to professional 4, so for 3 that day is off and shows the default
  // hours.
  const dias = montarJornadaEditor(
    [
      linha({}),
      linha({ hora_inicio: '08:30:00', intervalo_inicio: '12:00', intervalo_fim: '13:00' }),
      linha({ dia_semana: 2, hora_inicio: '00:00', hora_fim: '00:00', ativo: '0' }),
      linha({ dia_semana: 3, profissional_id: 4 }),
    ],
    3,
  );
  expect(dias[1]).toMatchObject({
    ativo: true,
    hora_inicio: '08:30',
    hora_fim: '18:30',
    intervalo_ativo: true,
  });
  expect(dias[2]).toMatchObject({ ativo: false, hora_inicio: '00:00', hora_fim: '00:00' });
  expect(dias[3]).toMatchObject({ ativo: false, hora_inicio: '08:00', hora_fim: '17:00' });
});

const pausa = (intervalo_inicio: string, intervalo_fim: string) => ({
  dia_semana: 1,
  intervalo_ativo: true,
  intervalo_inicio,
  intervalo_fim,
});
const FORA = 'Segunda: o intervalo precisa ficar completamente dentro da jornada.';

// A break has to leave work on both sides: starting at 08:00 or ending at 17:00 is refused, while
// 08:01 to 16:59 just passes. The last column is empty where the day can be saved.
test.each<[string, Partial<DiaJornadaEditor>, string]>([
  ['a shift without an end', { dia_semana: 1, hora_fim: '9' }, 'Segunda: informe início e fim válidos.'],
  [
    'equal times',
    { dia_semana: 1, hora_inicio: '17:00' },
    'Segunda: o fim da jornada precisa ser maior que o início.',
  ],
  ['half a break', pausa('12:00', '1'), 'Segunda: informe saída e volta válidas para o intervalo.'],
  ['no break', pausa('12:00', '12:00'), 'Segunda: a volta do intervalo precisa ser maior que a saída.'],
  ['a break from the start', pausa('08:00', '09:00'), FORA],
  ['a break to the end', pausa('16:00', '17:00'), FORA],
  ['the longest break', pausa('08:01', '16:59'), ''],
  ['a shift until midnight', { ...pausa('18:00', '19:00'), hora_fim: '24:00' }, ''],
  ['nonsense on a day off', { dia_semana: 1, ativo: false, hora_inicio: 'x' }, ''],
  ['nonsense in a break that is off', { ...pausa('x', 'y'), intervalo_ativo: false }, ''],
])('%s', (_, dia, problema) => {
  // Wednesday is wrong as well, ending at 01:00. Monday's problem has to be named first, and
  // Wednesday's only when Monday has none.
  expect(validarJornadaEditor(semana(dia, { dia_semana: 3, hora_fim: '01:00' }))?.mensagem).toBe(
    problema || 'Quarta: o fim da jornada precisa ser maior que o início.',
  );
  expect(validarJornadaEditor(semana(dia))?.mensagem ?? '').toBe(problema);
});

test('all seven days are sent, Sunday first', () => {
  const corpo = jornadaParaPayload(3, semana(pausa('12:00', '13:00')));
  expect(corpo.map((dia) => dia.dia_semana)).toEqual([0, 1, 2, 3, 4, 5, 6]);
  const comum = { profissional_id: 3, intervalo_inicio: null, intervalo_fim: null };
  // A day off goes out as 00:00 to 00:00 without a break, whatever hours its row still shows.
  expect(corpo[0]).toEqual({
    ...comum,
    dia_semana: 0,
    hora_inicio: '00:00',
    hora_fim: '00:00',
    ativo: false,
  });
  expect(corpo[1]).toMatchObject({ intervalo_inicio: '12:00', intervalo_fim: '13:00', ativo: true });
  expect(corpo[2]).toEqual({ ...comum, dia_semana: 2, hora_inicio: '08:00', hora_fim: '17:00', ativo: true });
});

test('only the day that was changed lies over the week as it is stored by then', () => {
  const guardada = semana({ dia_semana: 3, hora_fim: '21:00' }, { dia_semana: 4, hora_fim: '24:00' });
  const terca = { ...guardada[2]!, hora_inicio: '9:30' };
  // Without the stored week six days are unknown, so there is nothing complete to send and the
  // result is null.
  expect(comDiasMudados(null, { 2: terca })).toBeNull();
  const dias = comDiasMudados(guardada, { 2: terca })!;
  // Only Tuesday's start differs from the stored week, padded from 9:30 to 09:30. Thursday's 24:00
  // goes out unchanged, since what normalizarHora refuses falls back to the row's own text.
  expect(jornadaParaPayload(3, dias).map((dia) => `${dia.hora_inicio}–${dia.hora_fim}`)).toEqual([
    '00:00–00:00',
    '08:00–17:00',
    '09:30–17:00',
    '08:00–21:00',
    '08:00–24:00',
    '08:00–17:00',
    '00:00–00:00',
  ]);
});

test('the days of a week share one scale, where a break is a gap', () => {
  const dias = semana({ dia_semana: 2, hora_inicio: '07:30', hora_fim: '12:15' }, pausa('12:00', '13:00'));
  const escala = escalaDaSemana(dias)!;
  // Tuesday's 07:30 is rounded down to 07:00; the latest end, 17:00, is a whole hour already. That
  // makes ten teeth of 60 minutes.
  expect(escala).toEqual({ de: 7 * 60, ate: 17 * 60 });
  const desenho = (dia: number) => dentesDoDia(dias[dia]!, escala, 60).map((cheio) => (cheio ? 'x' : '-'));
  // Each tooth is judged by its middle. Monday's first, at 07:30, lies before 08:00, and its
  // sixth, at 12:30, falls into the break.
  expect(desenho(1).join('')).toBe('-xxxx-xxxx');
  // Tuesday starts right at the first middle, 07:30, which counts as worked; 12:30 is past its end
  // at 12:15.
  expect(desenho(2).join('')).toBe('xxxxx-----');
  expect(escalaDaSemana(dias.map((dia) => ({ ...dia, ativo: false })))).toBeNull();
});

test('nothing is known of the hours of whoever came after they were read, until they are saved', () => {
  // Only professional 1 is listed as read, so an empty list means no entries for 1, while 2 gives
  // null for unknown.
  const lidas = { jornadas: [], de: [1] };
  expect(horasDe(null, 1)).toBeNull();
  expect(horasDe(lidas, 1)).toEqual([]);
  expect(horasDe(lidas, 2)).toBeNull();
  const corpo = jornadaParaPayload(2, jornadaEditorPadrao());
  const deDois = comSemana(lidas, 2, corpo);
  expect(horasDe(deDois, 2)).toEqual(corpo);
  // Saving the week of 1 must leave what was saved for 2 as it is.
  expect(horasDe(comSemana(deDois, 1, []), 2)).toEqual(corpo);
});
