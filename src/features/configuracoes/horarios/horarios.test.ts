/*
 * Checks the week of opening hours as plain data: rows read into days and written back, the rules
 * that a changed day has to meet, the copy of Monday, and the mask for typed times. Small helpers
 * build the rows and weeks from texts such as 09:00-12:00, so each case reads as a list of hours.
 */
import { mascararHora } from '@/lib/datas';

import { copiarSegunda, lerSemana, montarHorarios, validar, type Intervalo } from './horarios';

const dia = (dia_semana: number, ...intervalos: string[]) =>
  intervalos.map((texto) => {
    // A lone '-' gives two empty times: a range that was opened but not filled in.
    const [hora_inicio = '', hora_fim = ''] = texto.split('-');
    return { dia_semana, hora_inicio, hora_fim };
  });
/**
 * Called without days, it gives a week in which all seven are closed.
 */
const semana = (...dias: ReturnType<typeof dia>[]) => lerSemana(dias.flat());

it('goes back as it came, days in order, ranges as they were, unknown days included', () => {
  const lidos = [
    ...dia(1, '14:00:00-18:00:00', '09:00:00-12:00:00'),
    ...dia(9, '01:00-02:00'),
    ...dia(0, '10:00-12:00'),
  ];
  const lida = lerSemana(lidos);
  expect(validar(lida, null)).toBeNull();
  // The seconds are cut off, but Monday's later range stays first: validar sorts a copy, so
  // checking doesn't reorder what is saved.
  expect(montarHorarios(lida)).toEqual([
    ...dia(0, '10:00-12:00'),
    ...dia(1, '14:00-18:00', '09:00-12:00'),
    ...dia(9, '01:00-02:00'),
  ]);
  expect(montarHorarios(lerSemana([]))).toEqual([]);
});

// Ranges may touch, since 12:00 isn't before 12:00, but an opening at 12:00 overlaps a closing at
// 12:30. Sunday is number 0 yet shown last, so Saturday's problem is the one found first.
it.each([
  [semana(dia(1, '09:00-12:00', '12:00-18:00')), ''],
  [semana(dia(1, '12:00-18:00', '09:00-12:30')), 'Segunda: há intervalos sobrepostos.'],
  [semana(dia(2, '18:00-18:00')), 'Terça: o fechamento precisa ser depois da abertura.'],
  [semana(dia(3, '24:00-25:00')), 'Quarta: preencha abertura e fechamento no formato HH:MM.'],
  [semana(dia(0, '-'), dia(6, '93:0-18:00')), 'Sábado: preencha abertura e fechamento no formato HH:MM.'],
])('checks the days from Monday to Sunday (%#)', (lida, problema) => {
  expect(validar(lida, semana())?.mensagem ?? '').toBe(problema);
});

it('a day that is stored in another form stops no change of another one', () => {
  const guardada = semana(dia(1, '14:00-24:00'), dia(2, '10:00-09:00'));
  const problema = (mudados: Record<number, string>) => {
    // Takes just the changed day out of the built week, so the other days stay as they are stored.
    const dias = Object.entries(mudados).map(([n, horas]) => [n, semana(dia(Number(n), horas))[Number(n)]]);
    return validar({ ...guardada, ...Object.fromEntries(dias) }, guardada)?.mensagem;
  };
  expect(problema({ 6: '09:00-12:00' })).toBeUndefined();
  // What is stored as a closing time is one, beside another opening and copied to another day too.
  expect(problema({ 1: '15:00-24:00', 3: '14:00-24:00' })).toBeUndefined();
  // The closing 09:00 is a stored one, but that only excuses its form: it must still come after
  // 11:00.
  expect(problema({ 2: '11:00-09:00' })).toBe('Terça: o fechamento precisa ser depois da abertura.');
  // A stored 24:00 counts as a closing time only, never as an opening.
  expect(problema({ 1: '24:00-24:00' })).toMatch(/^Segunda: preencha/);
});

it('writes the colon as soon as it is clear where', () => {
  expect(['9', '09', '930', '0930', '09:305', 'a1'].map(mascararHora)).toEqual([
    '9',
    '09',
    '93:0',
    '09:30',
    '09:30',
    '1',
  ]);
});

it('copies Monday, closed or open, to Tuesday until Friday', () => {
  const copiada = copiarSegunda(semana(dia(1, '08:00-12:00'), dia(2, '10:00-11:00'), dia(6, '09:00-12:00')));
  // Only the changed days are returned, so merging them leaves Saturday alone.
  expect(Object.keys(copiada)).toEqual(['2', '3', '4', '5']);
  expect(copiada[5]).toEqual<Intervalo[]>([{ hora_inicio: '08:00', hora_fim: '12:00' }]);
  expect(copiarSegunda(lerSemana(dia(2, '10:00-11:00')))[2]).toEqual([]);
});
