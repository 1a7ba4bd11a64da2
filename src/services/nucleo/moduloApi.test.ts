import { usarServico } from '../../../local-service/paraTestes';

import { criarModuloApi, fariaDeNovo, foiRecusada, semResposta } from './moduloApi';

const servico = usarServico();
const { chamar, tentar } = criarModuloApi();

test('only a refusal says that a write was not done; what never left the phone was not either', async () => {
  const falhar = (pedido: Parameters<typeof chamar>[3], token = 'a') =>
    chamar('studio-aurora', token, 'recado', pedido).catch((falha: unknown) => falha);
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
  expect([(falha as Error).message, foiRecusada(falha)]).toEqual(['Já foi pago.', true]);
  expect(await pedir(true)).toEqual({ success: false, error: 'Já foi pago.' });
});
