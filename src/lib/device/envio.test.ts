/** @jest-environment node */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { pathToFileURL } from 'node:url';

import { enviarArquivo } from './envio';

test('a file is sent once, with its own name and its fields, also when its answer is lost', async () => {
  const chegados: unknown[] = [];
  const servidor = createServer(async (pedido, resposta) => {
    const pedacos: Buffer[] = [];
    for await (const pedaco of pedido) pedacos.push(pedaco as Buffer);
    const headers = { 'content-type': pedido.headers['content-type'] ?? '' };
    const formulario = await new Response(Buffer.concat(pedacos), { headers }).formData();
    const { pasta, foto } = Object.fromEntries(formulario as unknown as Iterable<[string, string | File]>);
    const { name, type } = foto as File;
    chegados.push([pedido.headers.authorization, pasta, name, type, await (foto as File).text()]);
    if (pedido.url === '/perdida') resposta.destroy();
    else resposta.writeHead(413).end('grande demais');
  });
  await new Promise<void>((pronto) => servidor.listen(0, pronto));
  const arquivo = path.join(mkdtempSync(path.join(tmpdir(), 'envio-')), 'corte.png');
  writeFileSync(arquivo, 'bytes da foto');
  const enviar = (caminho: string) =>
    enviarArquivo({
      url: `http://localhost:${(servidor.address() as AddressInfo).port}${caminho}`,
      uri: pathToFileURL(arquivo).href,
      campo: 'foto',
      tipo: 'image/png',
      cabecalhos: { Authorization: 'Bearer t' },
      campos: { pasta: 'servicos' },
    });

  expect(await enviar('/respondida')).toEqual({ status: 413, corpo: 'grande demais' });
  await expect(enviar('/perdida')).rejects.toThrow();
  const inteira = ['Bearer t', 'servicos', 'corte.png', 'image/png', 'bytes da foto'];
  expect(chegados).toEqual([inteira, inteira]);
  await new Promise((pronto) => servidor.close(pronto));
});
