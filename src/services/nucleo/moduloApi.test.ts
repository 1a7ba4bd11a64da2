/*
 * Drives modules made by `criarModuloApi` against the local service and checks how they sort what
 * comes back: refused, lost, or answered with nothing. A case fixes the reply for `/recado` with
 * `ajustar` and then makes its call, in that order. Failures are caught and kept as values,
 * because `semResposta`, `fariaDeNovo` and `foiRecusada` look the outcome up by the error object
 * itself.
 */
import { usarServico } from '../../../local-service/paraTestes';

import { criarModuloApi, fariaDeNovo, foiRecusada, semResposta } from './moduloApi';

const servico = usarServico();
const { chamar, tentar } = criarModuloApi();

test('only a refusal says that a write was not done; what never left the phone was not either', async () => {
  const falhar = (pedido: Parameters<typeof chamar>[3], token = 'a') =>
    chamar('studio-aurora', token, 'recado', pedido).catch((falha: unknown) => falha);
  // From 500 up the method decides: a 504 on a PUT becomes "repetivel", on a POST "incerta". With
  // `repetivel: true` the POST is marked in `pedir` already, and `tratarErroApi` takes that mark
  // before it looks at the method.
  const casos: [string, number, Parameters<typeof chamar>[3], { perdida: boolean; deNovo: boolean }][] = [
    ['no answer', 0, { metodo: 'POST' }, { perdida: true, deNovo: true }],
    ['the service gave up', 500, { metodo: 'POST' }, { perdida: true, deNovo: true }],
    ['what stands in front of it did', 504, { metodo: 'POST' }, { perdida: true, deNovo: true }],
    ['a whole record, sent again, is the same', 504, { metodo: 'PUT' }, { perdida: true, deNovo: false }],
    ['a deletion', 0, { metodo: 'DELETE' }, { perdida: true, deNovo: false }],
    ['a check', 504, { metodo: 'POST', repetivel: true }, { perdida: true, deNovo: false }],
    ['a reading', 504, {}, { perdida: false, deNovo: false }],
    ['a refusal', 409, { metodo: 'POST' }, { perdida: false, deNovo: false }],
    ['a refusal with a good status', 200, { metodo: 'POST' }, { perdida: false, deNovo: false }],
  ];
  for (const [nome, status, pedido, esperado] of casos) {
    servico.ajustar({ caminho: '/recado', status, corpo: { success: false } });
    const falha = await falhar(pedido);
    expect([nome, { perdida: semResposta(falha), deNovo: fariaDeNovo(falha) }]).toEqual([nome, esperado]);
  }
  // A blank token makes `criarAuthHeaders` throw before the request is made, so the error has no
  // request that could count as a lost write.
  expect(semResposta(await falhar({ metodo: 'POST' }, ' '))).toBe(false);
  const semFoto = tentar(() => Promise.reject(new Error('A foto não chegou.')));
  expect(semResposta(await semFoto.catch((falha: unknown) => falha))).toBe(false);
});

test('a refusal is told in its own words, whatever its status, but to who reads `success` as an answer', async () => {
  const comStatus = criarModuloApi({ sufixoHttp: true });
  const pedir = (leSucesso?: boolean) => {
    servico.ajustar({ caminho: '/recado', status: 200, corpo: { success: false, error: 'Já foi pago.' } });
    return comStatus.chamar('studio-aurora', 'a', 'recado', { metodo: 'PUT', leSucesso });
  };
  const falha: unknown = await pedir().catch((erro: unknown) => erro);
  // No " | HTTP 200" follows in spite of `sufixoHttp`, which applies from 400 up; the outcome is
  // still a refusal, as any status below 500 but 401 is.
  expect([(falha as Error).message, foiRecusada(falha)]).toEqual(['Já foi pago.', true]);
  expect(await pedir(true)).toEqual({ success: false, error: 'Já foi pago.' });
});

test('an answer that holds nothing has failed where something was to be read, and is a success for a write', async () => {
  // Each case is request, body and whether it counts as answered. In the last two, a null `status`
  // adds nothing to the refusal, while the 270 seconds do.
  const casos: [Parameters<typeof chamar>[3], unknown, boolean][] = [
    [{}, {}, false],
    [{ le: false }, {}, true],
    [{ le: false }, '{"total": 1', false],
    [{ metodo: 'POST' }, {}, true],
    [{ metodo: 'POST', le: true }, {}, false],
    [{ metodo: 'POST', le: true }, { total: 0 }, true],
    // Only what comes with the refusal makes it an answer.
    [{ leSucesso: 'comDados' }, { success: false, error: 'Número inválido.', status: null }, false],
    [{ leSucesso: 'comDados' }, { success: false, retry_after_seconds: 270 }, true],
  ];
  for (const [pedido, corpo, lida] of casos) {
    servico.ajustar({ caminho: '/recado', status: 200, corpo });
    const resposta = await chamar('studio-aurora', 'a', 'recado', pedido).catch((falha: unknown) => falha);
    expect([pedido, corpo, !(resposta instanceof Error)]).toEqual([pedido, corpo, lida]);
    // A failure under status 200 was still an answer, so nothing may be reported as perhaps done.
    if (!lida) expect([semResposta(resposta), fariaDeNovo(resposta)]).toEqual([false, false]);
  }
});
