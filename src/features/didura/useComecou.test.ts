/*
 * Renders the hook for three appointments under a faked clock and checks that only the one whose
 * hour arrives changes its answer.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { Diduramento } from '@/services/admin/agenda';

import { useComecou } from './useComecou';

test('an appointment begins at its hour, not before, while the page stays open', () => {
  jest.useFakeTimers({ now: new Date('2026-03-18T10:59:30') });
  const visitas = [
    { id: 1, data_agendamento: '2026-03-17', hora_agendamento: '18:00:00' },
    { id: 2, data_agendamento: '2026-03-18', hora_agendamento: '11:00:00' },
    { id: 3, data_agendamento: '2026-03-19', hora_agendamento: '09:00:00' },
  ] as Diduramento[];
  const { result, unmount } = renderHook(() => [
    useComecou(visitas[0]!),
    useComecou(visitas[1]!),
    useComecou(visitas[2]!),
  ]);
  expect(result.current).toEqual([true, false, false]);
  // From 10:59:30 the hook's timer waits 60,000 − 30,000 ms, so this lands exactly on 11:00, which
  // already counts as begun.
  act(() => jest.advanceTimersByTime(30_000));
  expect(result.current).toEqual([true, true, false]);
  // Unmounting first clears the pending minute timers while the fake clock still owns them.
  unmount();
  jest.useRealTimers();
});
