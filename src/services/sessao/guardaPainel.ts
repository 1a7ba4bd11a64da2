import { textoFalha } from '@/lib/falhas';

import { buscarUsuarioMobile } from '../auth';
import {
  carregarSessao,
  encerrarSessaoDe,
  identidade,
  observarSessao,
  sessaoAtual,
  type Sessao,
  type Usuario,
} from '../session';
import { obterPerfilSessao } from './perfil';

interface OpcoesGuarda {
  /** "qualquer" admits every signed-in company user; "admin" sends every other role to the agenda. */
  papel?: 'qualquer' | 'admin';
  /** Reads "Admin" as "admin". */
  ignoraCaixa?: boolean;
  /** Said when a failure of the check has no text of its own. */
  falha?: string;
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

/** A check under way. */
export interface Verificacao extends Promise<Acesso> {
  /** Who will pass, by what the server last said in this session: what is asked for meanwhile needn't wait. */
  lembrado: AcessoPainel | null;
}

/** The signed-in user, as the server last accepted them in this very session. */
let aceito: Usuario | null = null;
observarSessao(() => {
  aceito = null;
});

/** The "me" call for the stored session; what it accepts is remembered. */
export async function perguntarQuemE(sessao: Sessao) {
  const eu = await buscarUsuarioMobile(sessao.slug, sessao.token);
  const aindaEsta = identidade(sessaoAtual()) === identidade(sessao);
  if (eu?.autenticado === true && aindaEsta) aceito = eu.usuario ?? {};
  return eu;
}

function julgarPapel(
  { papel = 'qualquer', ignoraCaixa = false }: OpcoesGuarda,
  quem: Pick<AcessoPainel, 'slug' | 'token' | 'usuario'>,
): Acesso {
  const informado = String(quem.usuario.tipo_acesso ?? '');
  const papelUsuario = ignoraCaixa ? informado.toLowerCase() : informado;
  return papel === 'admin' && papelUsuario !== 'admin'
    ? { liberado: false, destino: '/didura', motivo: 'papel' }
    : { ...quem, liberado: true, papel: papelUsuario };
}

function lembrarAcesso(opcoes: OpcoesGuarda): AcessoPainel | null {
  const { slug, token } = sessaoAtual() ?? {};
  if (!aceito || !slug || !token) return null;
  const visto = julgarPapel(opcoes, { slug, token, usuario: aceito });
  return visto.liberado ? visto : null;
}

/** The stored session of a company's user, or where anybody else goes. */
async function lerSessaoEmpresa(): Promise<SemAcesso | { liberado: true; sessao: Sessao; slug: string }> {
  const sessao = await carregarSessao();
  if (!sessao?.token) return { liberado: false, destino: '/login', motivo: 'sem-sessao' };
  // A partner or the owner, whom a link led here: the start screen knows their own area.
  // A partner may hold a company's name, whose users the server would look for in vain.
  if (!sessao.slug || ['parceiro', 'dono'].includes(obterPerfilSessao(sessao)))
    return { liberado: false, destino: '/', motivo: 'papel' };
  return { liberado: true, sessao, slug: sessao.slug };
}

async function verificar(opcoes: OpcoesGuarda): Promise<Acesso> {
  const lida = await lerSessaoEmpresa();
  if (!lida.liberado) return lida;

  const { sessao, slug } = lida;
  const { token } = sessao;
  const eu = await perguntarQuemE(sessao);
  if (eu?.autenticado !== true) {
    await encerrarSessaoDe(token);
    return { liberado: false, destino: '/login', motivo: 'expirada' };
  }
  return julgarPapel(opcoes, { slug, token, usuario: eu.usuario ?? {} });
}

/**
 * Who may see a panel screen: a stored session, accepted by the server, with the right role. A failing
 * "me" call (HTTP 401 included) is the caller's load error and leaves the session in place.
 */
export function verificarAcessoPainel(opcoes: OpcoesGuarda = {}): Verificacao {
  const verificacao = verificar(opcoes).catch((falha: unknown) => {
    throw opcoes.falha && !textoFalha(falha) ? new Error(opcoes.falha) : falha;
  });
  return Object.assign(verificacao, { lembrado: lembrarAcesso(opcoes) });
}

/** Whoever is signed in to a company: what an administrator alone may do, the server decides. */
export async function verificarSessaoEmpresa(): Promise<
  SemAcesso | { liberado: true; slug: string; token: string }
> {
  const lida = await lerSessaoEmpresa();
  return lida.liberado ? { liberado: true, slug: lida.slug, token: lida.sessao.token } : lida;
}
