import { numeroDecimal } from '@/lib/dinheiro';
import { comoLista, ligado } from '@/lib/valores';
import type { ConfiguracaoPersonalizacao } from '@/services/admin/catalogo';
import { lerFimPromocao } from '@/services/precoServico';

import { combinacoesDosGrupos, gruposAtivos, type GrupoRascunho } from './grupos';

/** One combination of options while its price is being typed. */
export interface ConfiguracaoRascunho {
  nome: string;
  opcoes: readonly string[];
  preco: string;
  duracao: string;
  promocao: string;
  promocaoAte: string;
  ativo: boolean;
  /** As the service sent it: its identity, and fields that nobody edits here. */
  registro: ConfiguracaoPersonalizacao;
}

/** A stored number as it stands in a field: "110.00" gives "110". */
export const numeroNoCampo = (valor: unknown): string =>
  valor === null || valor === undefined || String(valor).trim() === '' || Number.isNaN(Number(valor))
    ? ''
    : String(Number(valor));

/** A stored last day as it stands in a field; what can't be read stays to be seen. */
export const diaNoCampo = (valor: unknown): string =>
  lerFimPromocao(valor) ?? String(valor ?? '').slice(0, 10);

export const lerConfiguracoes = (lista: readonly ConfiguracaoPersonalizacao[]): ConfiguracaoRascunho[] =>
  lista.map((registro) => ({
    nome: registro.nome ?? '',
    opcoes: comoLista(registro.opcoes_uids).map(String),
    preco: numeroNoCampo(Number(registro.preco_final) || registro.preco || 0),
    duracao: numeroNoCampo(registro.duracao_minutos ?? 0),
    promocao: numeroNoCampo(registro.preco_promocional),
    promocaoAte: diaNoCampo(registro.promocao_ativa_ate),
    ativo: ligado(registro.ativo ?? true),
    registro,
  }));

export const valores = (configuracao: ConfiguracaoRascunho) => ({
  preco: numeroDecimal(configuracao.preco),
  duracao: Number(configuracao.duracao.trim()),
  promocao: configuracao.promocao.trim() ? numeroDecimal(configuracao.promocao) : null,
  promocaoAte: lerFimPromocao(configuracao.promocaoAte),
});

/** Every configuration, in the form in which it is saved. */
export const enviarConfiguracoes = (lista: readonly ConfiguracaoRascunho[]): ConfiguracaoPersonalizacao[] =>
  lista.map((configuracao, i) => {
    const { preco, duracao, promocao, promocaoAte } = valores(configuracao);
    return {
      ...configuracao.registro,
      nome: configuracao.nome.trim() || `Configuração ${i + 1}`,
      opcoes_uids: [...configuracao.opcoes],
      preco_final: preco,
      preco_promocional: promocao,
      promocao_ativa_ate: promocaoAte || null,
      duracao_minutos: duracao,
      ativo: configuracao.ativo,
      ordem_exibicao: i,
    };
  });

const chaveDe = (uids: readonly string[]) => [...uids].sort().join('|');

/** The names of a combination's options, "Opção" for one that is gone or has none. */
export function nomeDaCombinacao(uids: readonly string[], grupos: readonly GrupoRascunho[]): string {
  const nomes = new Map(grupos.flatMap(({ opcoes }) => opcoes.map(({ uid, nome }) => [uid, nome.trim()])));
  return uids.map((uid) => nomes.get(uid) || 'Opção').join(' + ');
}

/** A configuration for every combination. What was typed for the same options stays. */
export function gerarConfiguracoes(
  grupos: readonly GrupoRascunho[],
  antes: readonly ConfiguracaoRascunho[],
): ConfiguracaoRascunho[] {
  const ativos = gruposAtivos(grupos);
  const anteriores = new Map(antes.map((configuracao) => [chaveDe(configuracao.opcoes), configuracao]));
  return combinacoesDosGrupos(ativos).map((opcoes) => {
    const anterior = anteriores.get(chaveDe(opcoes));
    return {
      nome: nomeDaCombinacao(opcoes, ativos),
      opcoes,
      preco: anterior?.preco ?? '0',
      duracao: Number(anterior?.duracao) ? anterior!.duracao : '30',
      promocao: anterior?.promocao ?? '',
      promocaoAte: anterior?.promocaoAte ?? '',
      ativo: anterior?.ativo ?? true,
      registro: {},
    };
  });
}
