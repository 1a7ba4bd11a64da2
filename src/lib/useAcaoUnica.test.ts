/*
 * Checks that calls overlapping a running action never reach it, and that a call made after it has
 * settled does.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useAcaoUnica } from './useAcaoUnica';

test('taps before the next redraw, and while it runs, do nothing; one after its end does', async () => {
  const acao = jest.fn(() => new Promise((pronto) => setTimeout(pronto, 20)));
  const { result } = renderHook(() => useAcaoUnica(acao));
  await act(async () => {
    const [tocar] = result.current;
    // The action takes 20 ms, so this call lands at 5 ms, in the middle of it.
    const tarde = new Promise((pronto) => setTimeout(pronto, 5)).then(() => tocar());
    await Promise.all([tocar(), tocar(), tarde]);
  });
  expect(acao).toHaveBeenCalledTimes(1);
  await act(async () => void (await result.current[0]()));
  expect(acao).toHaveBeenCalledTimes(2);
});
