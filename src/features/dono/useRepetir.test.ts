/*
 * Checks, on fake timers, that useRepetir skips turns while an earlier one is unfinished.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useRepetir } from './useRepetir';

test('a turn waits for the one before it: on a slow line each would otherwise put an end to the last', async () => {
  jest.useFakeTimers();
  const fins: (() => void)[] = [];
  const ler = jest.fn(() => new Promise<void>((fim) => fins.push(fim)));
  renderHook(() => useRepetir(true, 1_000, ler));
  // Turns fall due at 1,000, 2,000 and 3,000 ms; the first is still pending, so the others don't
  // call ler.
  await act(() => jest.advanceTimersByTimeAsync(3_500));
  expect(ler).toHaveBeenCalledTimes(1);
  fins[0]!();
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  expect(ler).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
