/** @jest-environment node */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { pathToFileURL } from 'node:url';

import { usarServico } from '../../../local-service/paraTestes';
import { api } from '../api';
import type { ErroApi } from '../nucleo/moduloApi';
import {
  normalizarUrlComunicacao,
  normalizarUrlImagem,
  prepararUrlParaBanco,
  uploadFotoProfissionalAdminMobile,
} from './imagens';

const BASE = 'https://api.test';

describe('addresses', () => {
  beforeAll(() => {
    // The base ends in a slash, yet the expected addresses hold a single one, so these cases also
    // require `baseUrlApi` to give the base without it.
    api.defaults.baseURL = `${BASE}/`;
  });

  // Each row takes the first rule that fits. `./public/uploads/a.jpg` loses `./`, then `public/`,
  // and the remaining `uploads/a.jpg` goes under `/assets/`. `localhost.x.com` only begins like
  // the local host, so it keeps its host and just turns to https.
  test.each([
    ['  ', ''],
    ['http://localhost:3000/studio/assets/a.jpg', `${BASE}/studio/assets/a.jpg`],
    ['HTTPS://127.0.0.1/a.jpg', `${BASE}/a.jpg`],
    ['http://localhost.x.com/a.jpg', 'https://localhost.x.com/a.jpg'],
    ['HTTP://cdn.x/A.JPG', 'https://cdn.x/A.JPG'],
    ['//cdn.x/a.jpg', 'https://cdn.x/a.jpg'],
    ['/studio/assets/uploads/servicos/a.jpg', `${BASE}/studio/assets/uploads/servicos/a.jpg`],
    ['assets/img/a.png', `${BASE}/assets/img/a.png`],
    ['./public/uploads/a.jpg', `${BASE}/assets/uploads/a.jpg`],
    ['/uploads/a.jpg', `${BASE}/assets/uploads/a.jpg`],
    ['/media/a.jpg', `${BASE}/media/a.jpg`],
    ['a.jpg', `${BASE}/studio/assets/uploads/servicos/a.jpg`],
  ])('%j is drawn from %j', (guardada, exibida) => {
    expect(normalizarUrlImagem('studio', guardada)).toBe(exibida);
  });

  test.each([
    [`${BASE}/studio/assets/uploads/servicos/a.jpg`, '/studio/assets/uploads/servicos/a.jpg'],
    [`${BASE}.br/assets/a.jpg`, `${BASE}.br/assets/a.jpg`],
    ['http://127.0.0.1:8080/assets/a.jpg', '/assets/a.jpg'],
    ['http://localhost.x.com/a.jpg', 'http://localhost.x.com/a.jpg'],
    ['assets/a.jpg', '/assets/a.jpg'],
    ['a.jpg', 'a.jpg'],
  ])('%j is stored as %j', (exibida, guardada) => {
    expect(prepararUrlParaBanco('studio', exibida)).toBe(guardada);
  });

  test('a communication belongs to no company', () => {
    // Unlike a company's picture, a bare name goes right under the base, without slug or upload
    // folder, and an `http:` address isn't raised to https.
    expect(['/a.png', 'a.png', 'http://x/a.png', '//x/a.png', ''].map(normalizarUrlComunicacao)).toEqual([
      `${BASE}/a.png`,
      `${BASE}/a.png`,
      'http://x/a.png',
      'https://x/a.png',
      '',
    ]);
  });
});

describe('upload', () => {
  const servico = usarServico();
  const { token } = servico.sessao('admin');
  const arquivo = path.join(mkdtempSync(path.join(tmpdir(), 'foto-')), 'foto.png');
  const uri = pathToFileURL(arquivo).href;

  // Runs while the tests are being collected, so the file exists before the first upload reads it.
  writeFileSync(arquivo, 'bytes da foto');

  const enviar = () => uploadFotoProfissionalAdminMobile('studio-aurora', token, { uri, type: 'image/png' });

  test('a sent picture is served from the address that comes back', async () => {
    const { url } = await enviar();
    expect(url).toMatch(`${servico.url}/studio-aurora/assets/uploads/profissionais/`);
    expect((await api.get(url)).data).toBe('bytes da foto');
  });

  // An empty object is still a readable body, so the second row gets past the check for an
  // unreadable reply and ends at the fallback text with the status code.
  test.each([
    [413, { error: 'Foto grande demais' }, 'Foto grande demais'],
    [400, {}, 'Erro ao enviar imagem. Código 400'],
  ])('a refusal with %i says why', async (status, corpo, mensagem) => {
    servico.ajustar({ caminho: '/uploads/', status, corpo });
    await expect(enviar()).rejects.toThrow(mensagem);
  });

  test('an answer that is no JSON is quoted, whatever its status', async () => {
    const gateway = createServer((_pedido, resposta) => {
      resposta.writeHead(502).end(`<html>${'x'.repeat(300)}`);
    });
    // Port 0 lets the system pick a free port, which `address()` can give only once the server is
    // listening.
    await new Promise<void>((pronto) => gateway.listen(0, pronto));
    api.defaults.baseURL = `http://localhost:${(gateway.address() as AddressInfo).port}`;
    // `<html>` has 6 characters and 154 more make 160, the `trecho` of this upload; the reply has
    // 306, so the cut shows.
    const citada = `Resposta inválida do servidor ao enviar imagem: <html>${'x'.repeat(154)}`;
    const erro: ErroApi = await enviar().catch((falha) => falha);
    expect([erro.message, erro.status]).toEqual([citada, undefined]);
    // Points the shared client back at the service for whatever runs after this test.
    api.defaults.baseURL = servico.url;
    await new Promise((pronto) => gateway.close(pronto));
  });

  test('without a picture nothing is sent', async () => {
    await expect(uploadFotoProfissionalAdminMobile('studio-aurora', token, { uri: ' ' })).rejects.toThrow(
      'Imagem inválida. Selecione a foto novamente.',
    );
  });
});
