/*
 * Pins down which field of a login reply wins when several are present, empty or missing.
 */
import { loginAceito, normalizarPerfil, obterEmpresaSlug } from './perfil';

test('what a login reply says', () => {
  const usuario = { tipo_acesso: 'EMPRESA_ADMIN', empresa_slug: 'do-usuario' };
  expect(loginAceito({ token: 't', usuario })).toBe(true);
  // `success` is asked first, and false is an answer: `autenticado` counts only without it.
  expect(loginAceito({ token: 't', usuario, success: false, autenticado: true })).toBe(false);
  expect(loginAceito({ token: '', usuario, success: true })).toBe(false);
  expect(normalizarPerfil({ perfil: '', usuario })).toBe('empresa_admin');
  expect(obterEmpresaSlug({ usuario, slug: 'c', empresa: { slug: 'a' } })).toBe('a');
  expect(obterEmpresaSlug({ usuario, slug: 'c', empresa: null })).toBe('do-usuario');
  expect(obterEmpresaSlug({})).toBe('');
});
