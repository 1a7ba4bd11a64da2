import { janelas, janelasFechadas } from './janelas';

beforeAll(() => void janelas.entrar('telas'));
beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('all who wait for the open windows go on in the order in which they came', async () => {
  let fechar = janelas.entrar('assistente');
  const foram: string[] = [];
  const esperar = (quem: string) => void janelasFechadas().then(() => foram.push(quem));
  esperar('first');
  await jest.advanceTimersByTimeAsync(200);
  esperar('second');
  await jest.advanceTimersByTimeAsync(200);
  expect(foram).toEqual([]);
  fechar();
  esperar('third');
  await jest.advanceTimersByTimeAsync(300);
  expect(foram).toEqual(['first', 'second', 'third']);

  // The next window is waited for anew.
  fechar = janelas.entrar('folha');
  esperar('fourth');
  await jest.advanceTimersByTimeAsync(300);
  expect(foram).toHaveLength(3);
  fechar();
  await jest.advanceTimersByTimeAsync(300);
  expect(foram).toHaveLength(4);
});
