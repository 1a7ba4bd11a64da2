import { act, renderHook } from '@testing-library/react-native';

import { apagarCopia } from '@/lib/device/envio';

import { useComprovante } from './useComprovante';

jest.mock('@/lib/device/envio', () => ({ apagarCopia: jest.fn() }));
const apagadas = () => jest.mocked(apagarCopia).mock.calls.splice(0).flat();

test('the copy of a receipt stays as long as a payment may need it, and no longer', async () => {
  const { result, unmount } = renderHook(useComprovante);
  const anexar = (uri: string) => act(() => result.current.anexar({ uri, nome: uri, mime: 'image/png' }));
  const pagar = (resposta: Promise<boolean>) => act(() => result.current.comEle(() => resposta));

  anexar('a');
  await pagar(Promise.resolve(false));
  expect(apagadas()).toEqual([]);
  act(() => result.current.remover());
  expect(apagadas()).toEqual(['a']);
  anexar('b');
  await pagar(Promise.resolve(true));
  expect(apagadas()).toEqual(['b']);

  // Closed while the payment is on its way, which then fails.
  anexar('c');
  let falhar = (_pago: boolean) => {};
  const fim = result.current.comEle(() => new Promise((responder) => (falhar = responder)));
  // The rest of a double tap sends nothing.
  await result.current.comEle(() => Promise.resolve(false));
  unmount();
  expect(apagadas()).toEqual([]);
  falhar(false);
  await fim;
  expect(apagadas()).toEqual(['c']);
  // Picked too late.
  result.current.anexar({ uri: 'd', nome: 'd', mime: 'image/png' });
  expect(apagadas()).toEqual(['d']);
});
