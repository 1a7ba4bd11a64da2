/*
 * Moves a fake clock past two midnights and compares the date after each.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useHoje } from './useHoje';

test('today follows midnight, night after night', () => {
  jest.useFakeTimers({ now: new Date('2026-03-18T23:59:30') });
  const { result, unmount } = renderHook(() => useHoje());
  const dias = [result.current];
  // From 23:59:30, 1 hour leads to 00:59:30 on the 19th and 24 more to the 20th.
  for (const horas of [1, 24]) {
    act(() => jest.advanceTimersByTime(horas * 3_600_000));
    dias.push(result.current);
  }
  expect(dias).toEqual(['2026-03-18', '2026-03-19', '2026-03-20']);
  unmount();
  jest.useRealTimers();
});
