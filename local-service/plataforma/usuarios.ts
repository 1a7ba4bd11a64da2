import { randomUUID } from 'node:crypto';

import { fatiaDaPlataforma, type Plataforma } from '../nucleo/estado';
import { falhar, type UsuarioLocal } from '../nucleo/rotas';

/** Everybody who can sign in, whatever their company. */

export const AURORA = 'studio-aurora';
export const MANACA = 'atelie-manaca';

/** One sample login for each kind of user. Professionals' ids are those of the team's records. */
export const USUARIOS = {
  admin: {
    id: 1,
    login: 'bia@studioaurora.com.br',
    senha: 'Aurora#2025',
    nome: 'Bia Aurora',
    tipo_acesso: 'admin',
    slug: AURORA,
  },
  profissional: {
    id: 2,
    login: 'rafael@studioaurora.com.br',
    senha: 'Barba#2025',
    nome: 'Rafael Lima',
    tipo_acesso: 'profissional',
    slug: AURORA,
  },
  manicure: {
    id: 3,
    login: 'juliana@studioaurora.com.br',
    senha: 'Unhas#2025',
    nome: 'Juliana Prado',
    tipo_acesso: 'profissional',
    slug: AURORA,
  },
  /** The administrator of a company that has just been registered. */
  nova: {
    id: 1,
    login: 'lia@ateliemanaca.com.br',
    senha: 'Manaca#2025',
    nome: 'Lia Sampaio',
    tipo_acesso: 'admin',
    slug: MANACA,
  },
  parceiro: {
    id: 7,
    login: 'parceiro@qavduzava.com.br',
    senha: 'Parceria#2025',
    nome: 'Caio Ferraz',
    tipo_acesso: 'parceiro',
    slug: null,
  },
  dono: {
    id: 9,
    login: 'dono@qavduzava.com.br',
    senha: 'Dono#2025',
    nome: 'Helena Duarte',
    tipo_acesso: 'dono',
    slug: null,
  },
} satisfies Record<string, UsuarioLocal>;

export type Quem = keyof typeof USUARIOS;

export const usuarios = fatiaDaPlataforma((): UsuarioLocal[] => Object.values(structuredClone(USUARIOS)));

export const usuarioDoLogin = (plataforma: Plataforma, login: unknown): UsuarioLocal | undefined =>
  usuarios(plataforma).find((u) => u.login === String(login ?? '').toLowerCase());

/** A new login, with a password of its own when none is chosen. */
export function criarAcesso(
  plataforma: Plataforma,
  { login, senha, ...dados }: Omit<UsuarioLocal, 'senha'> & { senha?: unknown },
): UsuarioLocal {
  if (usuarioDoLogin(plataforma, login)) return falhar(409, 'Já existe um acesso com este login.');
  const usuario = {
    ...dados,
    login: login.toLowerCase(),
    senha: String(senha || '') || `Qav-${randomUUID().slice(0, 8)}`,
  };
  usuarios(plataforma).push(usuario);
  return usuario;
}
