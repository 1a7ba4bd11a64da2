/** @jest-environment node */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { pathToFileURL } from 'node:url';

import { RespostaBruta } from '../../../local-service/nucleo/rotas';
import { usarServico } from '../../../local-service/paraTestes';
import { api } from '../api';
import { ErroDono, urlPublica } from './chamada';
import { enviarImagemDono } from './conteudo';
import { buscarDashboardDono, excluirEmpresaDono, listarEmpresasDono, listarSegmentos } from './empresas';
import { listarComissoesDono, marcarComissaoPagaDono, redefinirSenhaParceiroDono } from './parceiros';

/**
 * One local service answers the calls in this file, so the tests run the real client functions
 * down to the request and look at what arrived.
 */
const servico = usarServico({ quem: 'dono', agora: '2026-03-18T10:07' });
const { token } = servico.sessao('dono');
/**
 * Undefined while no request has been recorded, hence the `?.` wherever a field of it is read.
 */
const ultimo = () => servico.pedidos.at(-1);
/**
 * The tests use this one setting for the dashboard, commissions, partners and pictures alike; a
 * later call replaces the reply for the next request.
 */
const responder = (status: number, corpo: unknown) => servico.ajustar({ caminho: '/', status, corpo });

/**
 * The folder is made while the file loads, because `uri` and `RECIBO` are built from its path
 * before any test or hook runs; only the writing can wait for `beforeAll`.
 */
const pasta = mkdtempSync(path.join(tmpdir(), 'dono-'));
const uri = pathToFileURL(path.join(pasta, 'pix.jpg')).href;
beforeAll(() => writeFileSync(path.join(pasta, 'pix.jpg'), 'pix'));
const RECIBO = { uri, mime: 'image/jpeg', nome: 'pix.jpg' };

// The first row has both texts, and `error` wins over `message`. The last has neither, so a
// general sentence stands in and `code` stays undefined.
test.each([
  [422, { error: 'Não pode.', message: 'outra' }, { message: 'Não pode.', status: 422 }],
  [409, { message: 'Já foi.', code: 'REPETIDO' }, { message: 'Já foi.', code: 'REPETIDO' }],
  [500, {}, { message: 'O servidor não conseguiu concluir a operação.', status: 500, code: undefined }],
])('HTTP %d fails with the reply in words', async (status, corpo, esperado) => {
  responder(status, corpo);
  // The rejection is turned into a value so that several checks can look at the same error. Had
  // the call succeeded, `falha` would be the data and the class check would fail.
  const falha = await buscarDashboardDono(token).catch((erro: unknown) => erro);
  expect(falha).toBeInstanceOf(ErroDono);
  expect(falha).toMatchObject(esperado);
  // The request, and with it the token, stays behind.
  expect(JSON.stringify(falha)).not.toContain(token);
});

test('without a token no request leaves, and the login is over', async () => {
  const vencida = { message: 'Sessão não encontrada. Entre novamente.', status: 401 };
  // A token of spaces counts as none, just like the empty one given to the upload below.
  await expect(buscarDashboardDono(' ')).rejects.toMatchObject(vencida);
  await expect(enviarImagemDono('', uri)).rejects.toMatchObject(vencida);
  // The table above has already made requests, so this counts on the record starting afresh for
  // each test.
  expect(servico.pedidos).toEqual([]);
});

test('lists are lists, whatever came; only filters that are set are sent', async () => {
  // `comissoes` holds a single record here instead of a list, and the caller still gets an empty
  // list.
  responder(200, { comissoes: { id: 1 } });
  expect(await listarComissoesDono(token)).toEqual([]);
  // The token is padded on purpose. Of the two filters only `q` reaches the query, since `status`
  // is empty.
  await listarEmpresasDono(` ${token} `, { q: 'bela', status: '' });
  expect(ultimo()?.query).toEqual({ q: 'bela' });
  servico.ajustar({ caminho: 'segmentos', status: 0 });
  expect(await listarSegmentos()).toEqual([]);
});

test('a deletion carries what was typed, a reset only a password that was chosen', async () => {
  // How the deletion ends doesn't matter here, only what was sent, so a refusal is swallowed.
  await excluirEmpresaDono(token, 4, 'Errada').catch(() => undefined);
  expect(ultimo()).toMatchObject({ metodo: 'DELETE', corpo: { confirmacao: 'Errada' } });
  responder(200, {});
  // An empty password is falsy, so the body becomes `{}` and not `{ senha: '' }`.
  await redefinirSenhaParceiroDono(token, 8, '');
  expect(ultimo()?.corpo).toEqual({});
});

test('a payment goes with its receipt, and a refused one is no payment', async () => {
  const campos = { pago_em: '2026-03-18 12:00', observacao: '' };
  responder(200, {});
  await marcarComissaoPagaDono(token, 3, campos, RECIBO);
  expect(ultimo()).toMatchObject({ metodo: 'POST', corpo: { pago_em: campos.pago_em } });
  expect(ultimo()?.corpo).not.toHaveProperty('observacao');
  // A page in place of data is no payment either; an empty reply is one.
  for (const status of [500, 200]) {
    // The round with 200 shows that a good status alone doesn't count as a payment: the page
    // itself is recognised, and the error keeps the status it came with.
    responder(status, new RespostaBruta('text/html', '<html>Em manutenção</html>'));
    await expect(marcarComissaoPagaDono(token, 3, campos, RECIBO)).rejects.toMatchObject({
      message: 'Não foi possível registrar o pagamento.',
      status,
    });
  }
  responder(200, new RespostaBruta('text/plain', ''));
  expect(await marcarComissaoPagaDono(token, 3, campos, RECIBO)).toEqual({});
});

test('a stored picture comes back as its absolute address', async () => {
  responder(200, { caminho: '/assets/a.jpg' });
  expect(await enviarImagemDono(token, uri)).toBe(`${servico.url}/assets/a.jpg`);
  // A good status without `caminho` is a failure too, as the caller would have no address to
  // store.
  responder(200, {});
  await expect(enviarImagemDono(token, uri)).rejects.toThrow('O servidor não devolveu o endereço da imagem.');
});

test.each([
  [' ', ''],
  ['HTTP://cdn.x/a.jpg', 'https://cdn.x/a.jpg'],
  ['https://cdn.x/a.jpg', 'https://cdn.x/a.jpg'],
  ['//cdn.x/a.jpg', 'https://cdn.x/a.jpg'],
  ['/a.jpg', 'https://api.test/a.jpg'],
  ['uploads/a.jpg', 'https://api.test/uploads/a.jpg'],
])('%j is loaded from %j', (guardada, endereco) => {
  const antes = api.defaults.baseURL;
  api.defaults.baseURL = 'https://api.test/';
  expect(urlPublica(guardada)).toBe(endereco);
  api.defaults.baseURL = antes;
});
