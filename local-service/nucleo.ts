/** What every concern of the local service is made of: routes, errors and slices of state. */

export type Papel = 'admin' | 'empresa_admin' | 'profissional' | 'parceiro' | 'dono';

export interface UsuarioLocal {
  id: number;
  login: string;
  senha: string;
  nome: string;
  tipo_acesso: Papel;
  /** The company that the user belongs to; null for partners and the owner. */
  slug: string | null;
  [campo: string]: unknown;
}

export interface Estado {
  /** The service's clock; tests set it. */
  agora: () => Date;
  fatias: Map<symbol, unknown>;
}

export function criarEstado(agora: () => Date = () => new Date()): Estado {
  return { agora, fatias: new Map() };
}

/**
 * A concern's own part of the state, seeded when it is first asked for. Other concerns read it through
 * the accessor that this gives back.
 */
export function fatia<T>(semear: (estado: Estado) => T): (estado: Estado) => T {
  const chave = Symbol('fatia');
  return (estado) => {
    if (!estado.fatias.has(chave)) estado.fatias.set(chave, semear(estado));
    return estado.fatias.get(chave) as T;
  };
}

export interface Arquivo {
  campo: string;
  nome: string;
  tipo: string;
  bytes: Uint8Array;
}

export interface Pedido {
  metodo: string;
  caminho: string;
  /** The path's named segments, decoded. */
  params: Record<string, string>;
  query: Record<string, string>;
  /** The JSON body, or the form's text fields. */
  corpo: Record<string, any>; // eslint-disable-line @typescript-eslint/no-explicit-any
  arquivos: Arquivo[];
  cabecalhos: Record<string, string | undefined>;
  /** The signed-in user; throws a 401 on public routes that ask for one. */
  usuario: UsuarioLocal;
  estado: Estado;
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

/** A body that is not JSON: a picture, a text. */
export class RespostaBruta {
  constructor(
    public tipo: string,
    public bytes: Uint8Array | string,
  ) {}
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

export const numero = (valor: unknown): number => Number(valor) || 0;

/** A repeatable choice of "random" sample data. */
export function sorteio(semente: number) {
  let estado = semente >>> 0 || 1;
  const proximo = () => {
    estado = (Math.imul(estado, 1664525) + 1013904223) >>> 0;
    return estado / 2 ** 32;
  };
  return {
    numero: (minimo: number, maximo: number) => minimo + Math.floor(proximo() * (maximo - minimo + 1)),
    um: <T>(lista: readonly T[]): T => lista[Math.floor(proximo() * lista.length)] as T,
    chance: (p: number) => proximo() < p,
  };
}

const dois = (n: number) => String(n).padStart(2, '0');

/** A local day, `dias` away from the service's today, as year-month-day. */
export function dia(estado: Estado, dias = 0): string {
  const d = estado.agora();
  d.setDate(d.getDate() + dias);
  return `${d.getFullYear()}-${dois(d.getMonth() + 1)}-${dois(d.getDate())}`;
}

/** The service's clock as it writes it: "2025-03-09 14:30:00". */
export function dataHora(estado: Estado): string {
  const d = estado.agora();
  return `${dia(estado)} ${dois(d.getHours())}:${dois(d.getMinutes())}:${dois(d.getSeconds())}`;
}
