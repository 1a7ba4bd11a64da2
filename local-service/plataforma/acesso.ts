import { randomInt } from 'node:crypto';

import type { Plataforma } from '../nucleo/estado';
import { EQUIPE, falhar, rotas, type Rota, type UsuarioLocal } from '../nucleo/rotas';
import { empresaDoSlug } from './empresas';
import { usuarioDoLogin } from './usuarios';

/** Signing in, and who a token belongs to. */

/** Tokens hold the user's login, so that they outlive a restart of the service. */
export function usuarioDoToken(plataforma: Plataforma, token: string | undefined): UsuarioLocal | undefined {
  const [, login] = /^local\.([^.]+)\.\d+$/.exec(token ?? '') ?? [];
  const usuario = login && usuarioDoLogin(plataforma, Buffer.from(login, 'base64url').toString('utf8'));
  return usuario && usuario.ativo !== false ? usuario : undefined;
}

function publico(plataforma: Plataforma, { senha: _senha, slug, ...usuario }: UsuarioLocal) {
  const { id, nome } = empresaDoSlug(plataforma, slug) ?? {};
  return {
    ...usuario,
    perfil: usuario.tipo_acesso,
    empresa: slug ? { id, slug, nome } : null,
    empresa_slug: slug,
  };
}

/** What a sign-in gives: a token that no other one has had, also before a restart, and who it is for. */
export function abrirSessao(plataforma: Plataforma, usuario: UsuarioLocal) {
  const pessoa = publico(plataforma, usuario);
  return {
    token: `local.${Buffer.from(usuario.login, 'utf8').toString('base64url')}.${randomInt(2 ** 47)}`,
    usuario: pessoa,
    perfil: usuario.tipo_acesso,
    empresa: pessoa.empresa,
    parceiro: usuario.tipo_acesso === 'parceiro' ? { id: usuario.id, nome: usuario.nome } : null,
  };
}

export const rotasAcesso: Rota[] = [
  ...rotas(null, '/mobile-auth', {
    'POST /login': ({ corpo, plataforma }) => {
      const usuario = usuarioDoLogin(plataforma, corpo.login);
      if (!usuario || usuario.senha !== corpo.senha) return falhar(401, 'Login ou senha inválidos.');
      if (usuario.ativo === false)
        return falhar(403, 'Seu acesso está desativado. Fale com a administração.');
      return { success: true, autenticado: true, ...abrirSessao(plataforma, usuario) };
    },
  }),
  ...rotas(EQUIPE, '/:slug/mobile-auth', {
    'GET /me': ({ usuario, plataforma }) => ({ autenticado: true, usuario: publico(plataforma, usuario) }),
  }),
];
