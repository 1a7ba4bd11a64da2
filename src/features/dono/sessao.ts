import type { Href } from 'expo-router';

import { recomecarEm } from '@/lib/navegacao';
import { ehAdministrador, obterPerfilSessao } from '@/services/sessao/perfil';
import { carregarSessao, encerrarSessaoDe, sessaoAtual, type Sessao } from '@/services/session';

export interface AcessoDono {
  liberado: true;
  token: string;
  nome: string;
}

const recusar = (destino: Href) => ({ liberado: false as const, destino });

/** Where anybody but the owner belongs; null for the owner. */
function lugarDe(sessao: Sessao): Href | null {
  const perfil = obterPerfilSessao(sessao);
  if (perfil === 'dono') return null;
  if (perfil === 'parceiro') return '/parceiro';
  if (ehAdministrador(perfil)) return '/admin';
  return perfil === 'profissional' ? '/didura' : '/login';
}

/** Who may see the console. A session that can't be read leads to the login, like a missing one. */
export async function verificarAcessoDono(): Promise<AcessoDono | ReturnType<typeof recusar>> {
  const sessao = await carregarSessao().catch(() => null);
  if (!sessao?.token) return recusar('/login');
  const lugar = lugarDe(sessao);
  if (lugar) return recusar(lugar);
  return {
    liberado: true,
    token: sessao.token,
    nome: String(sessao.usuario?.nome ?? '') || 'Administrador QAV',
  };
}

export const ehSessaoExpirada = (falha: unknown): boolean =>
  Number((falha as { status?: unknown } | null)?.status) === 401;

/**
 * Ends the login that a refusal was for; a late one does nothing to whoever has signed in since. The console then leads
 * out by itself, once it is in view: somebody may be signing in above it.
 */
export async function encerrarExpirada(token: string): Promise<void> {
  if (sessaoAtual()?.token !== token) return;
  await encerrarSessaoDe(token).catch(() => recomecarEm('/login'));
}

/** Runs one of the owner's calls: a refused login ends before its failure goes on. */
export async function comSessao<T>(token: string, chamar: () => Promise<T>): Promise<T> {
  try {
    return await chamar();
  } catch (falha) {
    if (ehSessaoExpirada(falha)) await encerrarExpirada(token);
    throw falha;
  }
}
