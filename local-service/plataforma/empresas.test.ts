/** @jest-environment node */
import { api } from '@/services/api';
import { loginMobile } from '@/services/auth';

import { clientes } from '../clientes/amostra';
import { usarServico } from '../paraTestes';
import { todasAsRotas } from '../rotas';
import { criarEmpresa, estadoDaEmpresa } from './empresas';

/**
 * Nobody is signed in by default; each test passes the token of the session it needs.
 */
const servico = usarServico({ quem: null });
/**
 * Error statuses come back as ordinary responses, so a test can compare a 403 or a 401 instead of
 * catching it.
 */
const pedir = (caminho: string, token: string) =>
  api.get(caminho, { headers: { Authorization: `Bearer ${token}` }, validateStatus: () => true });

/**
 * The administrator's GET routes whose only parameter is the slug. "/:slug/mobile-admin/clientes"
 * fits; a path with a second colon, such as one ending in "/:id", is left out because the loop has
 * no id to fill in.
 */
const LISTAS = todasAsRotas.filter(
  (r) => r.metodo === 'GET' && r.papeis?.includes('admin') && /^\/:slug(?!.*:)/.test(r.caminho),
);

test('a new company has every screen, with nothing in it, and sees nobody else’s', async () => {
  const { slug, token } = servico.sessao('nova');
  // Collected rather than checked one by one, so a single run names each screen that breaks.
  const falhas = [];
  for (const { caminho } of LISTAS) {
    const { status } = await pedir(caminho.replace(':slug', String(slug)), token);
    // Only server errors count here: this loop is about screens that can't cope with empty data.
    if (status >= 500) falhas.push(`${status} ${caminho}`);
  }
  expect(falhas).toEqual([]);
  for (const lista of ['clientes', 'servicos', 'profissionais', 'agendamentos', 'produtos']) {
    expect((await pedir(`/${slug}/mobile-admin/${lista}`, token)).data).toEqual([]);
  }
  expect((await pedir('/studio-aurora/mobile-admin/clientes', token)).status).toBe(403);
});

test('a company that registers gets a name of its own in addresses, and its administrator signs in', async () => {
  const { plataforma } = servico;
  const dados = { nome: 'Studio Aurora', responsavel_nome: 'Íris', responsavel_email: 'Iris@aurora.com' };
  const { empresa, usuario } = criarEmpresa(plataforma, dados);
  expect(empresa.slug).toBe('studioaurora');
  // The same e-mail again. This refusal must leave no company behind, or the next one would be
  // "studioaurora3" instead of "studioaurora2".
  expect(() => criarEmpresa(plataforma, dados)).toThrow('409');
  const outra = criarEmpresa(plataforma, { ...dados, responsavel_email: 'outra@aurora.com' });
  expect(outra.empresa.slug).toBe('studioaurora2');

  // In small letters, though it was registered with a capital; the company's own e-mail keeps the
  // capital, as checked below.
  const { token } = await loginMobile('iris@aurora.com', usuario.senha);
  const { data } = await pedir(`/${empresa.slug}/mobile-admin/configuracoes`, String(token));
  expect(data.configuracoes).toMatchObject({ nome: 'Studio Aurora', email: 'Iris@aurora.com' });
  // Only the sample's company is born with clients.
  expect(clientes(estadoDaEmpresa(plataforma, empresa.slug))).toEqual([]);
  expect(clientes(estadoDaEmpresa(plataforma, 'studio-aurora')).length).toBeGreaterThan(100);
});

test('a professional signs in while active, with a login that nobody else has', async () => {
  const { token } = servico.sessao('admin');
  const enviar = (method: string, caminho: string, data: object) =>
    api.request({
      ...{ method, data, url: `/studio-aurora/mobile-admin/profissionais${caminho}` },
      ...{ headers: { Authorization: `Bearer ${token}` }, validateStatus: () => true },
    });
  const iara = { nome: 'Iara Luz', login: 'iara.luz', senha: 'Iara#2025', ativo: 1 };
  // Camila has a login, and has never signed in with it.
  expect((await enviar('POST', '', { ...iara, login: 'camila.torres' })).status).toBe(409);
  const { id } = (await enviar('POST', '', iara)).data.profissional;
  const dela = (await loginMobile('iara.luz', 'Iara#2025')).token;
  // The password goes blank while access is switched off. The old one is tried next, and the
  // refusal has to be about the access.
  await enviar('PUT', `/${id}`, { ...iara, senha: '', ativo: 0 });
  await expect(loginMobile('iara.luz', 'Iara#2025')).rejects.toThrow('Seu acesso está desativado.');
  // The token was given while she was active, and must stop working too.
  expect((await pedir('/studio-aurora/mobile-auth/me', String(dela))).status).toBe(401);
});
