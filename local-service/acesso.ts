/*
 * Signs people in to the local service and recognises them afterwards by their token. The login
 * route finds the person in the state's list and writes the login into the token; `usuarioDoToken`
 * reads it back and looks the person up again, so somebody removed from the list is no longer
 * recognised. What either route returns about a person goes through `publico`, which leaves the
 * password out.
 */
import {
  EQUIPE,
  falhar,
  fatia,
  rotas,
  type Estado,
  type Papel,
  type Rota,
  type UsuarioLocal,
} from './nucleo';

export const SLUG = 'studio-aurora';
export const EMPRESA = { id: 1, slug: SLUG, nome: 'Studio Aurora' };

/** One sample login for each kind of user. Professionals' ids are those of the team's records. */
export const USUARIOS: readonly UsuarioLocal[] = [
  {
    id: 1,
    login: 'bia@studioaurora.com.br',
    senha: 'Aurora#2025',
    nome: 'Bia Aurora',
    tipo_acesso: 'admin',
    slug: SLUG,
  },
  {
    id: 2,
    login: 'rafael@studioaurora.com.br',
    senha: 'Barba#2025',
    nome: 'Rafael Lima',
    tipo_acesso: 'profissional',
    slug: SLUG,
  },
  {
    id: 3,
    login: 'juliana@studioaurora.com.br',
    senha: 'Unhas#2025',
    nome: 'Juliana Prado',
    tipo_acesso: 'profissional',
    slug: SLUG,
  },
  {
    id: 7,
    login: 'parceiro@qavduzava.com.br',
    senha: 'Parceria#2025',
    nome: 'Caio Ferraz',
    tipo_acesso: 'parceiro',
    slug: null,
  },
  {
    id: 9,
    login: 'dono@qavduzava.com.br',
    senha: 'Dono#2025',
    nome: 'Helena Duarte',
    tipo_acesso: 'dono',
    slug: null,
  },
];

/**
 * The sample is cloned, so that a change to a user in the state leaves `USUARIOS` as it was.
 */
export const acesso = fatia(() => ({
  usuarios: structuredClone(USUARIOS) as UsuarioLocal[],
  tokens: new Map<string, number>(),
  pushTokens: [] as { usuario: number; token: string }[],
  proximo: 1,
}));

/** Tokens hold the user's login, so that they outlive a restart of the service. */
export function usuarioDoToken(estado: Estado, token: string | undefined): UsuarioLocal | undefined {
  if (!token) return undefined;
  // The form is `local.<login in base64url>.<number>`. Base64url has no dot, so the dots divide
  // the parts without doubt even though logins contain them. Without a match the empty list leaves
  // `login` undefined.
  const [, login] = /^local\.([^.]+)\.\d+$/.exec(token) ?? [];
  if (!login) return undefined;
  const nome = Buffer.from(login, 'base64url').toString('utf8');
  return acesso(estado).usuarios.find((u) => u.login === nome);
}

/**
 * Somebody without a slug, such as the partner, gets null for both the company and its slug.
 */
const publico = ({ senha: _senha, slug, ...usuario }: UsuarioLocal) => ({
  ...usuario,
  perfil: usuario.tipo_acesso as Papel,
  empresa: slug ? EMPRESA : null,
  empresa_slug: slug,
});

export const rotasAcesso: Rota[] = [
  ...rotas(null, '/mobile-auth', {
    'POST /login': ({ corpo, estado }) => {
      const dados = acesso(estado);
      // Only what is typed is lowered, so logins must be stored in lower case to be found; the
      // password is compared as it comes.
      const login = String(corpo.login ?? '').toLowerCase();
      const usuario = dados.usuarios.find((u) => u.login === login && u.senha === corpo.senha);
      if (!usuario) return falhar(401, 'Login ou senha inválidos.');
      // The counter gives two sign-ins of the same person different tokens.
      const token = `local.${Buffer.from(usuario.login, 'utf8').toString('base64url')}.${dados.proximo++}`;
      const pessoa = publico(usuario);
      return {
        success: true,
        autenticado: true,
        token,
        usuario: pessoa,
        perfil: usuario.tipo_acesso,
        empresa: pessoa.empresa,
        parceiro: usuario.tipo_acesso === 'parceiro' ? { id: usuario.id, nome: usuario.nome } : null,
      };
    },
  }),
  ...rotas(EQUIPE, '/:slug/mobile-auth', {
    'GET /me': ({ usuario }) => ({ autenticado: true, usuario: publico(usuario) }),
  }),
];
