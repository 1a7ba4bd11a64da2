import { lerDinheiro, numeroParaValorTexto } from '@/lib/dinheiro';
import { comoLista, inteiroNoCampo, ligado } from '@/lib/valores';
import type { ConfiguracaoPersonalizacao } from '@/services/admin/catalogo';
import { lerFimPromocao } from '@/services/precoServico';

import { numeroDoCampo } from '../inteiros';
import { combinacoesDosGrupos, emOrdem, gruposAtivos, type GrupoRascunho } from './grupos';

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

/** A stored last day as it stands in a field; what can't be read stays to be seen. */
export const diaNoCampo = (valor: unknown): string =>
  lerFimPromocao(valor) ?? String(valor ?? '').slice(0, 10);

export const lerConfiguracoes = (lista: readonly ConfiguracaoPersonalizacao[]): ConfiguracaoRascunho[] =>
  emOrdem(lista).map((registro) => ({
    nome: registro.nome ?? '',
    opcoes: comoLista(registro.opcoes_uids).map(String),
    preco: numeroParaValorTexto(Number(registro.preco_final) || Number(registro.preco) || 0),
    duracao: inteiroNoCampo(registro.duracao_minutos ?? 0, '0'),
    promocao: numeroParaValorTexto(registro.preco_promocional),
    promocaoAte: diaNoCampo(registro.promocao_ativa_ate),
    ativo: ligado(registro.ativo ?? true),
    registro,
  }));

export const valores = (configuracao: ConfiguracaoRascunho) => ({
  preco: lerDinheiro(configuracao.preco) ?? 0,
  duracao: numeroDoCampo(configuracao.duracao, configuracao.registro.duracao_minutos),
  promocao: lerDinheiro(configuracao.promocao),
  promocaoAte: fimDaPromocao(configuracao),
});

/** Null for what was typed and is no day. A stored end that can't be read goes back as it came. */
function fimDaPromocao({ promocaoAte, registro }: ConfiguracaoRascunho): string | null {
  const guardada = registro.promocao_ativa_ate;
  return lerFimPromocao(promocaoAte) ?? (promocaoAte === diaNoCampo(guardada) ? String(guardada) : null);
}

/** Every configuration, in the form in which it is saved. */
export const enviarConfiguracoes = (lista: readonly ConfiguracaoRascunho[]): ConfiguracaoPersonalizacao[] =>
  lista.map((configuracao, i) => {
    const { preco, duracao, promocao, promocaoAte } = valores(configuracao);
    return {
      ...configuracao.registro,
      nome: configuracao.nome.trim() || `Configuração ${i + 1}`,
      opcoes_uids: [...configuracao.opcoes],
      preco_final: preco,
      // An older price would count again where the final one is 0.
      ...(preco === 0 && (configuracao.registro.preco ?? null) !== null && { preco }),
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

/** The price of a combination that is new. */
export const SEM_PRECO = numeroParaValorTexto(0);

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
      preco: anterior?.preco ?? SEM_PRECO,
      duracao: Number(anterior?.duracao) ? anterior!.duracao : '30',
      promocao: anterior?.promocao ?? '',
      promocaoAte: anterior?.promocaoAte ?? '',
      ativo: anterior?.ativo ?? true,
      // Another record's identity goes; what its fields stand for stays.
      registro: {
        duracao_minutos: anterior?.registro.duracao_minutos,
        promocao_ativa_ate: anterior?.registro.promocao_ativa_ate,
      },
    };
  });
}
