/** @jest-environment node */
import { carregarSessao, salvarSessao, type Sessao } from '@/services/session';

import { usarServico } from '../../../local-service/paraTestes';

import { verificarInicio } from './verificacao';

/**
 * Nobody is signed in to begin with; the tests store the session they need.
 */
const servico = usarServico({ quem: null });

const verificar = () => verificarInicio(() => undefined);
const empresa: Sessao = { slug: 'studio-aurora', token: 't', usuario: {} };
/**
 * Called without a role it leaves `tipo_acesso` undefined, which the check reads as an empty text
 * and so not as an administrator.
 */
const eu = (tipo_acesso?: string) => ({ autenticado: true, usuario: { tipo_acesso } });

// Columns: name, stored session, the service's reply, destination. A null reply also means that no
// request may be made: the owner's route is decided from the session alone, and a missing company
// or token ends at the login without asking.
test.each<[string, Sessao | null, object | null, string]>([
  ['nobody', null, null, '/login'],
  ['a session without a token', { ...empresa, token: '' }, null, '/login'],
  ['the owner', { token: 't', usuario: {}, perfil: ' Dono ' }, null, '/dono'],
  [
    'a partner known by the role alone',
    { token: 't', usuario: { tipo_acesso: 'parceiro' } },
    {},
    '/parceiro',
  ],
  ['a company user without a company', { ...empresa, slug: null }, null, '/login'],
  ['an administrator in capitals', empresa, eu(' EMPRESA_ADMIN '), '/admin'],
  ['a role that nobody knows', { ...empresa, perfil: 'admin' }, eu('recepcao'), '/didura'],
  ['a company user without a role', empresa, eu(), '/didura'],
  ['a session that the server no longer knows', empresa, { autenticado: false }, '/login'],
])('%s', async (_quem, sessao, resposta, destino) => {
  if (sessao) await salvarSessao(sessao);
  if (resposta) servico.ajustar({ caminho: '/', status: 200, corpo: resposta });
  expect(await verificar()).toEqual({ destino });
  expect(servico.pedidos).toHaveLength(resposta ? 1 : 0);
});

// Status 0 stands for no answer at all. `toEqual` fails on a surplus field, so the 503 row also
// proves that no new login is offered.
test.each([
  [0, {}],
  [403, { codigoSuporte: 'QAV-ACESSO-403', permitirNovoLogin: true }],
  [404, { codigoSuporte: 'QAV-HTTP-404', permitirNovoLogin: true }],
  [503, { codigoSuporte: 'QAV-SERVIDOR-503' }],
])('HTTP %d keeps the session and offers a retry', async (status, esperado) => {
  await salvarSessao(empresa);
  // The body is no JSON, so the outcome has to come from the status.
  servico.ajustar({ caminho: '/me', status, corpo: '<html>' });
  const textos = { titulo: expect.any(String), descricao: expect.any(String) };
  expect(await verificar()).toEqual({ falha: { ...textos, ...esperado } });
  expect(await carregarSessao()).toEqual(empresa);
});

test('HTTP 401 ends the session', async () => {
  // A partner is checked through the dashboard call. Its 401 is thrown out of `escolherDestino`,
  // and the catch in `verificarInicio` ends the session.
  await salvarSessao({ token: 't', usuario: {}, perfil: 'parceiro' });
  servico.ajustar({ caminho: '/dashboard', status: 401, corpo: {} });
  expect(await verificar()).toEqual({ destino: '/login' });
  expect(await carregarSessao()).toBeNull();
});
