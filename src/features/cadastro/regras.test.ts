/*
 * Checks the plain rules behind the sign-up with small literal replies: the login and password
 * picked, the company slug, the landing route, the segment search and its count. Nothing is
 * rendered and no case leaves state for another, so their order doesn't matter.
 */
import { acessoEmpresa, acessoParceiro, destinoDe } from './acesso';
import { filtrarSegmentos, SEGMENTOS_PADRAO, textoEncontrados } from './segmentos';

// In the first case `acesso.login` beats the admin's e-mail, and the password loses its trailing
// space. In the last the slug is all there is, so it serves as the login.
test.each([
  [{ usuario_admin: { email: ' a@b ', senha_provisoria: 's1 ' }, acesso: { login: 'x' } }, 'x', 's1'],
  [{ usuario_admin: { email: ' a@b ', senha: 's2' }, acesso: { senha_provisoria: '' } }, 'a@b', 's2'],
  [{ empresa: { slug: 'flor' } }, 'flor', ''],
])('a company signs in with the first that %j holds', (resposta, login, senha) => {
  expect(acessoEmpresa.credenciais(resposta)).toEqual({ login, senha });
});

// `credenciais` would accept both of these values; `mostradas` passes them over and falls back to
// the slug.
test('the card of a company shows neither an e-mail for a login nor a chosen password', () => {
  const resposta = { usuario_admin: { email: 'a@b', senha: 's' }, empresa: { slug: 'flor' } };
  expect(acessoEmpresa.mostradas(resposta)).toEqual({ login: 'flor', senha: '' });
});

test('a partner without a login signs in with the typed e-mail, and without a company all the same', () => {
  const regras = acessoParceiro(' gil@b ');
  const resposta = { parceiro: { senha_provisoria: 's' } };
  expect(regras.credenciais(resposta)).toEqual({ login: 'gil@b', senha: 's' });
  expect(regras.credenciais({ acesso: { login: 'l', email: 'e' }, usuario: { senha: 'u' } })).toEqual({
    login: 'e',
    senha: 'u',
  });
  expect(regras.slug({}, resposta)).toBe('parceiro');
  // The slug from the sign-in goes before the one from the sign-up.
  expect(regras.slug({ slug: 'daEntrada' }, { empresa: { slug: 'doCadastro' } })).toBe('daEntrada');
  expect(() => acessoEmpresa.slug({}, {})).toThrow('não retornou o slug da empresa');
});

// Case is ignored, and the flag matters only for the partner role: without it `parceiro` lands on
// `/didura`.
test.each([
  ['PARCEIRO', true, '/parceiro'],
  ['parceiro', false, '/didura'],
  ['Admin', false, '/admin'],
  ['empresa_admin', true, '/admin'],
  [undefined, true, '/didura'],
])('the role %s lands on its home', (papel, parceiro, rota) => {
  expect(destinoDe(papel, parceiro)).toBe(rota);
});

// "pet_" is found through the slug alone. The names are compared in order, so the last case also
// proves that the chosen row comes first.
test.each([
  ['estetica', '', ['Estética']],
  ['SALAO', '', ['Salão de beleza']],
  ['pet_', '', ['Pet shop']],
  ['xyz', '', []],
  ['xyz', 'outro', ['Outro']],
  ['oficina', 'barbearia', ['Barbearia', 'Oficina']],
])('the search "%s" with "%s" chosen', (busca, escolhido, nomes) => {
  expect(filtrarSegmentos(SEGMENTOS_PADRAO, busca, escolhido).map((s) => s.nome)).toEqual(nomes);
});

test('one segment is counted in the singular, none in the plural', () => {
  expect([0, 1, 2].map(textoEncontrados)).toEqual([
    '0 segmentos encontrados',
    '1 segmento encontrado',
    '2 segmentos encontrados',
  ]);
});
