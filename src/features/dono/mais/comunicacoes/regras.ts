/*
 * Works out the situation of a communication, filters the list by it, and converts between what
 * the service holds and what the form edits. `rascunhoDe` opens the way in, with defaults for a
 * new one, and `prepararComunicacao` is the way out, giving either what is sent or the first fault
 * found. No state is kept here, and the current moment is passed in by the caller.
 */
import { lerDataHora } from '@/lib/datas';
import type { Falta } from '@/lib/falta';
import { algumContem } from '@/lib/texto';
import { ligado } from '@/lib/valores';
import type { ComunicacaoDono, DadosComunicacao } from '@/services/dono/conteudo';
import type { Tom } from '@/ui/tema';

import { dataDigitadaParaMysql, mysqlParaDigitada } from '../../formatos';

/**
 * Its keys make up `Situacao`; `satisfies` checks the tones without widening those keys to plain
 * strings.
 */
const SITUACOES = {
  inativos: { rotulo: 'Inativo', tom: 'cinza' },
  expirados: { rotulo: 'Expirado', tom: 'cinza' },
  agendados: { rotulo: 'Didurado', tom: 'ciano' },
  ativos: { rotulo: 'No ar', tom: 'verde' },
} as const satisfies Record<string, { rotulo: string; tom: Tom }>;
export type Situacao = keyof typeof SITUACOES;

export function situacaoComunicacao(comunicacao: ComunicacaoDono, agora: Date): Situacao {
  const [publicada, expira] = [lerDataHora(comunicacao.publicado_em), lerDataHora(comunicacao.expira_em)];
  // The order decides: a notice that is switched off and also expired is 'inativos'. Both
  // comparisons with `agora` are strict, so one that expires at this very moment is still
  // 'ativos'.
  if (!ligado(comunicacao.ativo)) return 'inativos';
  if (expira && expira < agora) return 'expirados';
  return publicada && publicada > agora ? 'agendados' : 'ativos';
}

export const infoSituacao = (situacao: Situacao) => SITUACOES[situacao];

const DESTINOS: Record<string, string> = { web: 'Painel WEB', app: 'APP', ambos: 'WEB + APP' };
/**
 * An unknown destination shows as its own text, and null or undefined as an empty one.
 */
export const rotuloDestino = (destino: unknown): string => DESTINOS[String(destino)] ?? String(destino ?? '');

export interface Filtros {
  busca: string;
  tipo: string;
  situacao: string;
}

export const TODOS = 'todos';

export function filtrarComunicacoes(
  lista: readonly ComunicacaoDono[],
  { busca, tipo, situacao }: Filtros,
  agora: Date,
) {
  return lista.filter(
    (c) =>
      (tipo === TODOS || c.tipo === tipo) &&
      (situacao === TODOS || situacaoComunicacao(c, agora) === situacao) &&
      algumContem([c.titulo, c.subtitulo, c.conteudo, c.empresa_nome], busca),
  );
}

/** A communication as the form holds it. The picture is held by its own field. */
export interface RascunhoComunicacao {
  tipo: string;
  titulo: string;
  subtitulo: string;
  conteudo: string;
  destino: string;
  versao: string;
  link_url: string;
  link_rotulo: string;
  empresa_id: number | null;
  empresa_nome: string;
  ativo: boolean;
  fixado: boolean;
  publicado_em: string;
  expira_em: string;
}

/**
 * `||` gives an empty type or destination its default, while `??` lets empty texts stay. A company
 * id of 0 or one that isn't a number becomes null, meaning all companies.
 */
export const rascunhoDe = (c: ComunicacaoDono | null): RascunhoComunicacao => ({
  tipo: c?.tipo || 'atualizacao',
  titulo: c?.titulo ?? '',
  subtitulo: c?.subtitulo ?? '',
  conteudo: c?.conteudo ?? '',
  destino: c?.destino || 'ambos',
  versao: c?.versao ?? '',
  link_url: c?.link_url ?? '',
  link_rotulo: c?.link_rotulo ?? '',
  empresa_id: Number(c?.empresa_id) || null,
  empresa_nome: c?.empresa_nome ?? '',
  ativo: c ? ligado(c.ativo) : true,
  fixado: ligado(c?.fixado),
  publicado_em: mysqlParaDigitada(c?.publicado_em),
  expira_em: mysqlParaDigitada(c?.expira_em),
});

/** What is sent, or why it can't be yet. */
export function prepararComunicacao(
  { empresa_nome: _, ...rascunho }: RascunhoComunicacao,
  imagem_url: string,
): DadosComunicacao | Falta {
  // The second argument is the hour for a day typed without one, so the same day in both fields
  // runs from 00:00 to 23:59. Null marks a date that can't be read.
  const publicado_em = dataDigitadaParaMysql(rascunho.publicado_em, '00:00');
  const expira_em = dataDigitadaParaMysql(rascunho.expira_em, '23:59');
  if (publicado_em === null) {
    return { campo: 'publicado_em', mensagem: 'Data de publicação inválida (dd/mm/aaaa hh:mm).' };
  }
  if (expira_em === null) {
    return { campo: 'expira_em', mensagem: 'Data de expiração inválida (dd/mm/aaaa hh:mm).' };
  }
  const titulo = rascunho.titulo.trim();
  // Tested after trimming, so spaces alone don't count as a title. An announcement may go without
  // one.
  if (rascunho.tipo === 'atualizacao' && !titulo) {
    return { campo: 'titulo', mensagem: 'Informe o título da atualização.' };
  }
  // The draft is spread first so that the trimmed texts and converted dates replace the typed
  // ones; put last, it would bring the raw values back.
  return {
    ...rascunho,
    titulo,
    imagem_url,
    publicado_em,
    expira_em,
    subtitulo: rascunho.subtitulo.trim(),
    conteudo: rascunho.conteudo.trim(),
    versao: rascunho.versao.trim(),
    link_url: rascunho.link_url.trim(),
    link_rotulo: rascunho.link_rotulo.trim(),
  };
}
