import { obterPerfilSessao } from './perfil';
import { carregarSessao, limparSessao, type Usuario } from '../session';

/** A partner who may see the screen. */
export interface AcessoParceiro {
  liberado: true;
  token: string;
  usuario: Usuario | null;
  /** The partner's name as the sign-in gave it. */
  nome: string;
}

interface SemAcesso {
  liberado: false;
  destino: '/login';
}

interface Opcoes {
  /** Admits whoever holds a token: the server decides. */
  soToken?: boolean;
  /** Clears a stored session that has no token. */
  limpaSemToken?: boolean;
}

/** Who may see the partners' screens. Whoever may not goes to the login; another user's session stays. */
export async function verificarAcessoParceiro({ soToken, limpaSemToken }: Opcoes = {}): Promise<
  AcessoParceiro | SemAcesso
> {
  const sessao = await carregarSessao();
  if (!sessao?.token) {
    if (limpaSemToken) await limparSessao();
    return { liberado: false, destino: '/login' };
  }
  if (!soToken && obterPerfilSessao(sessao) !== 'parceiro') return { liberado: false, destino: '/login' };
  const { token, usuario, parceiro } = sessao;
  return { liberado: true, token, usuario: usuario ?? null, nome: String(parceiro?.nome ?? '').trim() };
}
