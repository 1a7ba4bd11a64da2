/*
 * Checks when the app's copies of a receipt are deleted, and that a picked photo is replaced by
 * its prepared version. The deleting function is mocked and its recorded calls are the evidence.
 * The steps of the first test depend on their order, because each one starts from the hook state
 * that the previous one left.
 */
import { act, renderHook } from '@testing-library/react-native';

import { prepararFoto } from '@/components/foto/preparar';
import { apagarCopia } from '@/lib/device/envio';
import { escolherImagem } from '@/lib/device/imagens';

import { escolherFotoComprovante } from './comprovante';
import { useComprovante } from './useComprovante';

jest.mock('@/lib/device/envio', () => ({ apagarCopia: jest.fn() }));
jest.mock('@/components/foto/preparar', () => ({ prepararFoto: jest.fn() }));
// ErroAcessoFotos has to be a class here, as comprovante.ts uses it on the right of instanceof.
jest.mock('@/lib/device/imagens', () => ({
  escolherImagem: jest.fn(),
  ErroAcessoFotos: class extends Error {},
}));
/**
 * Reading also empties the record, so each check sees only the deletions since the last one; flat
 * turns [['a']] into ['a'].
 */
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
  // Replaced by the promise's resolver below. comEle calls pagar before its first await, so the
  // resolver is in place by the time it is used.
  let falhar = (_pago: boolean) => {};
  const fim = result.current.comEle(() => new Promise((responder) => (falhar = responder)));
  // The rest of a double tap sends nothing.
  await result.current.comEle(() => Promise.resolve(false));
  // Closing spares 'c' because it is still being sent; it goes once the payment has answered.
  unmount();
  expect(apagadas()).toEqual([]);
  falhar(false);
  await fim;
  expect(apagadas()).toEqual(['c']);
  // Picked too late.
  result.current.anexar({ uri: 'd', nome: 'd', mime: 'image/png' });
  expect(apagadas()).toEqual(['d']);
});

test('a photographed receipt doesn’t tell where it was taken, and its first copy goes', async () => {
  jest.mocked(escolherImagem).mockResolvedValue({ uri: 'foto', largura: 3, altura: 4 });
  jest.mocked(prepararFoto).mockResolvedValue({ uri: 'nova', type: 'image/jpeg' });
  expect(await escolherFotoComprovante()).toEqual({
    uri: 'nova',
    nome: 'comprovante.jpg',
    mime: 'image/jpeg',
  });
  expect(apagadas()).toEqual(['foto']);
  jest.mocked(prepararFoto).mockRejectedValue(new Error('decode'));
  await expect(escolherFotoComprovante()).rejects.toThrow(/^Não foi possível/);
  expect(apagadas()).toEqual(['foto']);
});
