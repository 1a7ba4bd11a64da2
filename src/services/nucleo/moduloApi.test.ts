import { usarServico } from '../../../local-service/paraTestes';

import { criarModuloApi, fariaDeNovo, semResposta } from './moduloApi';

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
  ];
  for (const [nome, status, pedido, esperado] of casos) {
    servico.ajustar({ caminho: '/recado', status });
    const falha = await falhar(pedido);
    expect([nome, { perdida: semResposta(falha), deNovo: fariaDeNovo(falha) }]).toEqual([nome, esperado]);
  }
  expect(semResposta(await falhar({ metodo: 'POST' }, ' '))).toBe(false);
  const semFoto = tentar(() => Promise.reject(new Error('A foto não chegou.')));
  expect(semResposta(await semFoto.catch((falha: unknown) => falha))).toBe(false);
});
