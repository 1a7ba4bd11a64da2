import { buscarUsuarioMobile } from './auth';
import { carregarSessao, limparSessao, type Usuario } from './session';

interface OpcoesGuarda {
  /** "qualquer" admits every signed-in company user; "admin" sends every other role to the agenda. */
  papel?: 'qualquer' | 'admin';
  /** Reads "Admin" as "admin". */
  ignoraCaixa?: boolean;
  /** Leaves a stored session that lacks the slug or the token in place. */
  mantemIncompleta?: boolean;
}

export type Acesso =
  | { liberado: true; slug: string; token: string; usuario: Usuario; papel: string }
  | { liberado: false; destino: '/login' | '/didura'; motivo: 'sem-sessao' | 'expirada' | 'papel' };

/**
 * Who may see a panel screen: a stored session, accepted by the server, with the right role. A failing
 * "me" call (HTTP 401 included) is the caller's load error and leaves the session in place.
 */
export async function verificarAcessoPainel(opcoes: OpcoesGuarda = {}): Promise<Acesso> {
  const { papel = 'qualquer', ignoraCaixa = false, mantemIncompleta = false } = opcoes;
  const sessao = await carregarSessao();
  if (!sessao?.slug || !sessao.token) {
    if (!mantemIncompleta) await limparSessao();
    return { liberado: false, destino: '/login', motivo: 'sem-sessao' };
  }

  const { slug, token } = sessao;
  const eu = await buscarUsuarioMobile(slug, token);
  if (eu?.autenticado !== true) {
    // Somebody may have signed in anew while the reply was on its way.
    if ((await carregarSessao())?.token === token) await limparSessao();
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
