/** @jest-environment node */
import { get } from 'node:http';
import { networkInterfaces } from 'node:os';

import { usarServico } from './paraTestes';

const servico = usarServico();

/**
 * Stays undefined on a machine with no outside IPv4 address, and the test below is then skipped.
 */
const naRede = Object.values(networkInterfaces())
  .flatMap((enderecos) => enderecos ?? [])
  .find(({ family, internal }) => family === 'IPv4' && !internal);

const status = (host: string) =>
  new Promise((pronto, erro) => {
    get({ host, port: new URL(servico.url).port, path: '/__teste/pedidos' }, (resposta) => {
      // Drains the unread body so that the connection can end.
      resposta.resume();
      pronto(resposta.statusCode);
    }).on('error', erro);
  });

(naRede ? test : test.skip)('nobody else on the network reads what was sent to the service', async () => {
  expect(await status('127.0.0.1')).toBe(200);
  // Calling its own network address, the machine no longer arrives from loopback.
  expect(await status(naRede!.address)).toBe(403);
});
