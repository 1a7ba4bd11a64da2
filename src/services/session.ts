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
}

/** The stored session, or null. A storage that can't be read is a failure, not an absent session. */
export async function carregarSessao(): Promise<Sessao | null> {
  const guardada = await lerSeguro(CHAVE_SESSAO).catch((falha: unknown) => {
    // The entry outlived its key, as after a restored backup: nobody can read it any more.
    if (falha instanceof ErroDecifrar) return null;
    throw falha;
  });
  return guardada ? interpretar(guardada) : moverSessaoAntiga();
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

export async function limparSessao(): Promise<void> {
  await Promise.all([removerSeguro(CHAVE_SESSAO), removerTexto(CHAVE_SESSAO)]);
}
