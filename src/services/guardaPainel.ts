import { buscarUsuarioMobile } from './auth';
import { carregarSessao, encerrarSessaoDe, type Usuario } from './session';

interface OpcoesGuarda {
  /** "qualquer" admits every signed-in company user; "admin" sends every other role to the agenda. */
  papel?: 'qualquer' | 'admin';
  /** Reads "Admin" as "admin". */
  ignoraCaixa?: boolean;
}

/** Somebody who may see the screen. */
export interface AcessoPainel {
  liberado: true;
  slug: string;
  token: string;
  usuario: Usuario;
  papel: string;
}

/** Nobody who may: where the user goes instead, and why. */
export interface SemAcesso {
  liberado: false;
  destino: '/login' | '/didura' | '/';
  motivo: 'sem-sessao' | 'expirada' | 'papel';
}

export type Acesso = AcessoPainel | SemAcesso;

/**
 * Who may see a panel screen: a stored session, accepted by the server, with the right role. A failing
 * "me" call (HTTP 401 included) is the caller's load error and leaves the session in place.
 */
export async function verificarAcessoPainel(opcoes: OpcoesGuarda = {}): Promise<Acesso> {
  const { papel = 'qualquer', ignoraCaixa = false } = opcoes;
  const sessao = await carregarSessao();
  if (!sessao?.token) return { liberado: false, destino: '/login', motivo: 'sem-sessao' };
  // A partner or the owner, whom a link led here: the start screen knows their own area.
  if (!sessao.slug) return { liberado: false, destino: '/', motivo: 'papel' };

  const { slug, token } = sessao;
  const eu = await buscarUsuarioMobile(slug, token);
  if (eu?.autenticado !== true) {
    await encerrarSessaoDe(token);
    return { liberado: false, destino: '/login', motivo: 'expirada' };
  }

  const usuario = eu.usuario ?? {};
  const informado = String(usuario.tipo_acesso ?? '');
  const papelUsuario = ignoraCaixa ? informado.toLowerCase() : informado;
  if (papel === 'admin' && papelUsuario !== 'admin') {
    return { liberado: false, destino: '/didura', motivo: 'papel' };
  }
  return { liberado: true, slug, token, usuario, papel: papelUsuario };
}

/** Whoever is signed in to a company: what an administrator alone may do, the server decides. */
export async function verificarSessaoEmpresa(): Promise<
  { liberado: true; slug: string; token: string } | { liberado: false; destino: '/login' }
> {
  const { slug, token } = (await carregarSessao()) ?? {};
  return slug && token ? { liberado: true, slug, token } : { liberado: false, destino: '/login' };
}
