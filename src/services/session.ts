import { lerTexto, removerTexto } from '@/lib/device/armazenamento';
import { ErroDecifrar, gravarSeguro, lerSeguro, removerSeguro } from '@/lib/device/armazenamentoSeguro';

const CHAVE_SESSAO = '@didura_profissional_mobile_jwt';

export type TipoAcesso = 'admin' | 'empresa_admin' | 'profissional' | 'parceiro' | 'dono';

/** The signed-in user, as the server writes it. */
export interface Usuario {
  id?: number | string;
  /** A `TipoAcesso`; the server may send others, which count as company users without special rights. */
  tipo_acesso?: TipoAcesso | (string & {});
  perfil?: TipoAcesso | (string & {});
  nome?: string;
  nome_profissional?: string;
  foto_url?: string | null;
  profissional_foto_url?: string | null;
  especialidade?: string | null;
  servicos_ids?: (number | string)[];
  empresa?: { slug?: string; nome?: string } | null;
  empresa_slug?: string | null;
  empresa_nome?: string | null;
  nome_empresa?: string | null;
  [campo: string]: unknown;
}

export interface Sessao {
  /** Null for a user without a company. */
  slug?: string | null;
  token: string;
  usuario: Usuario;
  /** Absent in sessions written by sign-up. */
  perfil?: string;
  parceiro?: Record<string, unknown> | null;
}

/** Who is signed in: the company (if any), the user and the token. */
export const identidade = (sessao: Sessao | null | undefined): string =>
  sessao?.token ? JSON.stringify([sessao.slug ?? null, sessao.usuario?.id ?? null, sessao.token]) : '';

/** The session as it was last read or written; undefined until then. */
let atual: Sessao | null | undefined;
/** Its user is leaving: the phone has forgotten it, and the open app goes on with it until it has left. */
let deSaida: Sessao | null = null;
const ouvintes = new Set<(antes: Sessao | null | undefined) => void>();

export const sessaoAtual = (): Sessao | null | undefined => atual;

/** Tells when somebody else is signed in, or nobody any more. */
export function observarSessao(ouvinte: (antes: Sessao | null | undefined) => void): () => void {
  ouvintes.add(ouvinte);
  return () => void ouvintes.delete(ouvinte);
}

function lembrar(sessao: Sessao | null): Sessao | null {
  const antes = atual;
  const mesma = antes !== undefined && identidade(antes) === identidade(sessao);
  atual = sessao;
  if (!mesma) ouvintes.forEach((ouvinte) => ouvinte(antes));
  return sessao;
}

/**
 * For what ends late: gives the question whether the session of now is still the one that it began in. Nothing
 * of a session may reach whoever signs in after it.
 */
export function marcarSessao(): () => boolean {
  const dona = identidade(atual);
  return () => identidade(atual) === dona;
}

function interpretar(texto: string): Sessao | null {
  try {
    const valor: unknown = JSON.parse(texto);
    return valor && typeof valor === 'object' ? (valor as Sessao) : null;
  } catch {
    return null;
  }
}

export async function salvarSessao(sessao: Sessao): Promise<void> {
  await gravarSeguro(CHAVE_SESSAO, JSON.stringify(sessao));
  deSaida = null;
  lembrar(sessao);
}

/** The stored session, or null. A storage that can't be read is a failure, not an absent session. */
export async function carregarSessao(): Promise<Sessao | null> {
  const guardada = await lerSeguro(CHAVE_SESSAO).catch((falha: unknown) => {
    // The entry outlived its key, as after a restored backup: nobody can read it any more.
    if (falha instanceof ErroDecifrar) return null;
    throw falha;
  });
  return lembrar(guardada ? interpretar(guardada) : (deSaida ?? (await moverSessaoAntiga())));
}

/** Earlier versions kept the session in the plain storage. */
async function moverSessaoAntiga(): Promise<Sessao | null> {
  const antiga = await lerTexto(CHAVE_SESSAO);
  if (!antiga) return null;
  const sessao = interpretar(antiga);
  if (sessao) {
    try {
      await gravarSeguro(CHAVE_SESSAO, antiga);
    } catch {
      // It stays where it is, and the next read tries again.
      return sessao;
    }
  }
  await removerTexto(CHAVE_SESSAO).catch(() => undefined);
  return sessao;
}

const apagar = () => Promise.all([removerSeguro(CHAVE_SESSAO), removerTexto(CHAVE_SESSAO)]);

/** The phone forgets the session, whose user is leaving; the open app only with `esquecerSessao`. */
export async function soltarSessao(): Promise<Sessao | null> {
  deSaida = await carregarSessao().catch(() => atual ?? null);
  await apagar();
  return deSaida;
}

export function esquecerSessao(): void {
  deSaida = null;
  lembrar(null);
}

export async function limparSessao(): Promise<void> {
  await apagar();
  esquecerSessao();
}

/** Ends the session that a refusal was for: somebody may have signed in anew while the reply was on its way. */
export async function encerrarSessaoDe(token: string): Promise<void> {
  if ((await carregarSessao())?.token === token) await limparSessao();
}
