/*
 * Checks how a month is taken from a day, stepped and named, and how its days fall into weeks.
 */
import { mesDe, nomeDoMes, outroMes, semanasDoMes } from './calendario';

test('months follow one another whatever day they were opened on', () => {
  expect(mesDe('2025-01-31', '2025-06-01')).toBe('2025-01');
  expect(mesDe('31/01/2025', '2025-06-01')).toBe('2025-06');
  expect([outroMes('2025-01', 1), outroMes('2025-01', -1)]).toEqual(['2025-02', '2024-12']);
  expect(nomeDoMes('2025-03')).toBe('março de 2025');
});

test('weeks begin on Sunday and are whole', () => {
  // February 2026 starts on a Sunday and has 28 days, so four weeks hold it without a null.
  expect(semanasDoMes('2026-02').map((semana) => semana.length)).toEqual([7, 7, 7, 7]);
  const maio = semanasDoMes('2025-05');
  expect(maio[0]).toEqual([null, null, null, null, '2025-05-01', '2025-05-02', '2025-05-03']);
  expect(maio.at(-1)!.at(-1)).toBe('2025-05-31');
});
