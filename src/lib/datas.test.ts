/*
 * Checks reading, moving, counting, formatting and masking of day texts. The expected moments are
 * those of a zone three hours behind UTC, as São Paulo was in 2025, so the results depend on the
 * zone the tests run in.
 */
import {
  diasEntre,
  formatarData,
  formatarDataHora,
  hojeLocal,
  lerDataHora,
  lerDia,
  mascararData,
  somarDias,
} from './datas';

test.each([
  ['late in the evening, when UTC is a day ahead', '2025-03-10T02:30:00Z', '2025-03-09'],
  ['at local midnight', '2025-03-10T03:00:00Z', '2025-03-10'],
])('today is the local day %s', (_nome, instante, dia) => {
  // 02:30 UTC is 23:30 of the day before, three hours behind.
  expect(hojeLocal(new Date(instante))).toBe(dia);
});

test('days move by the calendar, also over the nights that clocks changed', () => {
  expect(somarDias('2024-02-28', 2)).toBe('2024-03-01');
  expect(somarDias('2025-01-01', -1)).toBe('2024-12-31');
  // Midnight did not exist in São Paulo on 4 November 2018.
  expect(somarDias('2018-11-03', 1)).toBe('2018-11-04');
  // Clocks went forward in between, so the local midnights lie 47 hours apart; counting in UTC
  // still gives two whole days.
  expect(diasEntre('2018-11-03', '2018-11-05')).toBe(2);
  expect(diasEntre('2018-02-18', '2018-02-16')).toBe(-2);
});

test.each([
  ['2025-03-09 14:30:00', '2025-03-09T17:30:00.000Z'],
  ['2025-03-09T14:30', '2025-03-09T17:30:00.000Z'],
  ['2025-03-09T14:30:00.000Z', '2025-03-09T14:30:00.000Z'],
  ['2025-03-09 14:30:00+0000', '2025-03-09T14:30:00.000Z'],
  ['2025-03-09', '2025-03-09T03:00:00.000Z'],
  ['2025-02-30 10:00:00', undefined],
  ['2025-03-09 25:00:00', undefined],
  ['ontem', undefined],
  [null, undefined],
])('the server moment %s', (texto, instante) => {
  // A refused text gives null, which ?. turns into undefined; 30 February is refused because Date
  // would roll it into March.
  expect(lerDataHora(texto)?.toISOString()).toBe(instante);
});

test('dates are shown as written, whatever zone follows', () => {
  expect(formatarData('2025-03-09T00:00:00.000Z')).toBe('09/03/2025');
  expect(formatarDataHora('2025-03-09 14:30:00')).toBe('09/03/2025 às 14:30');
  expect(formatarDataHora('2025-03-09', { ligacao: ' · ' })).toBe('09/03/2025');
  expect(formatarData('em breve')).toBe('em breve');
  expect(formatarData('em breve', { ilegivel: '-' })).toBe('-');
  expect(formatarData(null, { vazio: 'Não informado' })).toBe('Não informado');
  expect(lerDia('2025-02-31')).toBeNull();
});

test('a typed date takes shape digit by digit', () => {
  // Digits past the twelfth are dropped, so the last 9 changes nothing; without the time the limit
  // is eight.
  expect(
    ['05', '051', '05122025', '051220251430', '0512202514309'].map((t) => mascararData(t, true)),
  ).toEqual(['05', '05/1', '05/12/2025', '05/12/2025 14:30', '05/12/2025 14:30']);
  expect(mascararData('051220251')).toBe('05/12/2025');
});
