import type { Estado, Plataforma } from './estado';
import { numero } from './registros';

/** What every route is made of: who may call it, what it gets, and how it refuses. */

export type Papel = 'admin' | 'empresa_admin' | 'profissional' | 'parceiro' | 'dono';

export interface UsuarioLocal {
  id: number;
  login: string;
  senha: string;
  nome: string;
  tipo_acesso: Papel;
  /** The company that the user belongs to; null for partners and the owner. */
  slug: string | null;
  /** False for a professional whose access is switched off. */
  ativo?: boolean;
}

export interface Arquivo {
  campo: string;
  nome: string;
  tipo: string;
  bytes: Uint8Array;
}

export interface Pedido {
  /** The path's named segments, decoded. */
  params: Record<string, string>;
  query: Record<string, string>;
  /** The JSON body, or the form's text fields. */
  corpo: Record<string, any>; // eslint-disable-line @typescript-eslint/no-explicit-any
  arquivos: Arquivo[];
  /** The service's address, as the request named it. */
  origem: string;
  /** The signed-in user; throws a 401 on public routes that ask for one. */
  usuario: UsuarioLocal;
  /** The data of the company that the path's `:slug` names; throws a 404 where it names none. */
  estado: Estado;
  plataforma: Plataforma;
}

export interface Rota {
  metodo: string;
  /** Segments that begin with ":" are named. `:slug` is the company, checked against the user's own. */
  caminho: string;
  /** Roles that may call it; null for public routes. */
  papeis: readonly Papel[] | null;
  responder: (pedido: Pedido) => unknown;
}

export const ADMIN: readonly Papel[] = ['admin', 'empresa_admin'];
export const EQUIPE: readonly Papel[] = ['admin', 'empresa_admin', 'profissional'];
export const PROFISSIONAL: readonly Papel[] = ['profissional'];

/** Routes that share their roles and the beginning of their path. */
export function rotas(
  papeis: Rota['papeis'],
  prefixo: string,
  lista: Record<string, Rota['responder']>,
): Rota[] {
  return Object.entries(lista).map(([chave, responder]) => {
    const [metodo = 'GET', resto = ''] = chave.split(' ');
    return { metodo, caminho: `${prefixo}${resto}`, papeis, responder };
  });
}

/** A body that is not JSON: a picture, a text. */
export class RespostaBruta {
  constructor(
    public tipo: string,
    public bytes: Uint8Array | string,
  ) {}
}

/** An answer outside 2xx. */
export class ErroHttp extends Error {
  constructor(
    public status: number,
    public corpo: unknown,
  ) {
    super(`HTTP ${status}`);
  }
}

export const falhar = (status: number, error: string, extras: object = {}): never => {
  throw new ErroHttp(status, { error, ...extras });
};

/** The record with this id, or a 404 that says `falta`. */
export const exigir = <T extends { id?: unknown }>(lista: readonly T[], id: unknown, falta: string): T =>
  lista.find((registro) => numero(registro.id) === numero(id)) ?? falhar(404, falta);

/** A text that must be there, trimmed, or a 422 that says `falta`. */
export const exigirTexto = (valor: unknown, falta: string): string =>
  String(valor ?? '').trim() || falhar(422, falta);
