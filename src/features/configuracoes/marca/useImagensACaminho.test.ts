/*
 * Tests how a save waits for pictures that are still being sent, with bare promises in place of
 * uploads.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useImagensACaminho } from './useImagensACaminho';

// How long it waits is what is tested here.
jest.unmock('@/lib/dentroDe');

it('a cover that hangs is named, and holds back neither the save for ever nor the logo that came', async () => {
  jest.useFakeTimers();
  const imagens = renderHook(() => useImagensACaminho()).result.current;
  const receber = jest.fn();
  let chegar = (_url: string) => {};
  imagens.acompanhar('capa_url', new Promise(() => {}), receber);
  imagens.acompanhar('logo_url', new Promise((vir) => (chegar = vir)), receber);
  // Begun before chegar is called, as aguardar first empties what has arrived.
  const salvas = imagens.aguardar();
  chegar('/nova.jpg');
  // Past the 30 seconds that aguardar waits at most; the cover's promise never settles, so only
  // the limit ends the wait.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(await salvas).toEqual({ logo_url: '/nova.jpg' });
  expect(receber).toHaveBeenCalledTimes(1);
  expect(imagens.deFora()).toEqual([expect.stringMatching(/^A imagem “Capa” ainda está sendo enviada/)]);
});

it('a picture that was replaced or removed meanwhile never comes back', async () => {
  const imagens = renderHook(() => useImagensACaminho()).result.current;
  const receber = jest.fn();
  imagens.acompanhar('logo_url', Promise.resolve('/velha.jpg'), receber);
  imagens.acompanhar('logo_url', Promise.resolve('/nova.jpg'), receber);
  imagens.acompanhar('capa_url', Promise.reject(new Error()), receber);
  imagens.esquecer('capa_url');
  // The first promise does resolve, but its entry has been replaced, so its address is dropped;
  // the forgotten cover's rejection doesn't count as a failure either.
  expect(await imagens.aguardar()).toEqual({ logo_url: '/nova.jpg' });
  expect(receber.mock.calls).toEqual([[{ logo_url: '/nova.jpg' }]]);
  expect(imagens.deFora()).toEqual([]);
});
