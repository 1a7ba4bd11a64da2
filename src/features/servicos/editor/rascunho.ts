import { lerDinheiro, lerPercentual, numeroParaValorTexto } from '@/lib/dinheiro';
import { inteiroNoCampo, ligado, normalizarIdsNumericos } from '@/lib/valores';
import type { PersonalizacaoLida, Servico } from '@/services/admin/catalogo';
import type { Profissional } from '@/services/admin/equipe';
import { ehPersonalizavel } from '@/services/precoServico';

import { diaNoCampo, lerConfiguracoes, type ConfiguracaoRascunho } from './configuracoes';
import { criarGrupoPersonalizacaoVazio, lerGrupos, type GrupoRascunho } from './grupos';

export type TipoServico = 'simples' | 'personalizavel';
export type SinalTipo = 'nenhum' | 'percentual' | 'fixo';

/** A service while it is being filled in: numbers stay as they were typed. */
export interface RascunhoServico {
  /** None for a new service. */
  id: number | null;
  categoria: number | null;
  nome: string;
  descricao: string;
  tipo: TipoServico;
  preco: string;
  precoPromocional: string;
  promocaoAte: string;
  duracao: string;
  ordem: string;
  destaque: boolean;
  ativo: boolean;
  /** Nobody chosen means everybody. */
  profissionais: readonly number[];
  sinalTipo: SinalTipo;
  sinalValor: string;
  grupos: readonly GrupoRascunho[];
  configuracoes: readonly ConfiguracaoRascunho[];
  /** Those that changes of the groups have taken away: the next ones for the same options begin as they were. */
  anteriores: readonly ConfiguracaoRascunho[];
  /** The group and the configuration that stand open; the others are folded. */
  grupoAberto: string | null;
  configuracaoAberta: number | null;
}

export const rascunhoNovo = (categoria: number | null): RascunhoServico => ({
  id: null,
  categoria,
  nome: '',
  descricao: '',
  tipo: 'simples',
  preco: '',
  precoPromocional: '',
  promocaoAte: '',
  duracao: '',
  ordem: '0',
  destaque: false,
  ativo: true,
  profissionais: [],
  sinalTipo: 'nenhum',
  sinalValor: '',
  grupos: [],
  configuracoes: [],
  anteriores: [],
  grupoAberto: null,
  configuracaoAberta: null,
});

const lerSinal = (tipo: unknown): SinalTipo => (tipo === 'percentual' || tipo === 'fixo' ? tipo : 'nenhum');

/** An amount that its field leaves empty while it is 0. */
const semZero = (valor: unknown) => numeroParaValorTexto(Number(valor) || null);

const sinalNoCampo = (tipo: SinalTipo, valor: unknown) =>
  tipo === 'percentual' ? String(Number(valor) || '').replace('.', ',') : semZero(valor);

/** The typed deposit, a percentage or an amount. */
export const lerValorSinal = ({
  sinalTipo,
  sinalValor,
}: Pick<RascunhoServico, 'sinalTipo' | 'sinalValor'>): number | null =>
  (sinalTipo === 'percentual' ? lerPercentual : lerDinheiro)(sinalValor);

/**
 * Everybody active is the same as nobody chosen: the service links them anew. It would take the service from somebody who
 * performs it too and is away, so then the names stay.
 */
function escolhaDeProfissionais(servico: Servico, equipe: readonly Profissional[]): number[] {
  const ids = normalizarIdsNumericos(servico.profissionais_ids);
  const ativos = equipe.filter(({ ativo }) => ligado(ativo));
  const dele = ({ id }: Profissional) => ids.includes(Number(id));
  const ausente = equipe.some((profissional) => !ligado(profissional.ativo) && dele(profissional));
  return ativos.length && ativos.every(dele) && !ausente ? [] : ids;
}

/**
 * `opcoes` are those of a customisable service. They tell its deposit too, or leave it to the service. Every field is
 * named: the save replaces the whole record, and would empty one that began as in a new form.
 */
export function rascunhoDoServico(
  servico: Servico,
  equipe: readonly Profissional[],
  opcoes: PersonalizacaoLida | null,
): RascunhoServico {
  const sinalTipo = lerSinal(opcoes?.sinal?.tipo ?? servico.sinal_tipo);
  const sinalValor = opcoes?.sinal?.valor === undefined ? servico.sinal_valor : opcoes.sinal.valor;
  return {
    id: servico.id,
    categoria: Number(servico.categoria_id) || null,
    nome: servico.nome ?? '',
    descricao: servico.descricao ?? '',
    tipo: ehPersonalizavel(servico) ? 'personalizavel' : 'simples',
    preco: numeroParaValorTexto(Number(servico.preco) || 0),
    precoPromocional: semZero(servico.preco_promocional),
    promocaoAte: diaNoCampo(servico.promocao_ativa_ate),
    duracao: inteiroNoCampo(servico.duracao_minutos),
    ordem: inteiroNoCampo(servico.ordem_exibicao ?? 0, '0'),
    destaque: ligado(servico.destaque),
    ativo: ligado(servico.ativo),
    profissionais: escolhaDeProfissionais(servico, equipe),
    sinalTipo,
    sinalValor: sinalNoCampo(sinalTipo, sinalValor),
    grupos: lerGrupos(opcoes?.grupos ?? []),
    configuracoes: lerConfiguracoes(opcoes?.configuracoes ?? []),
    anteriores: [],
    grupoAberto: null,
    configuracaoAberta: null,
  };
}

type CamposSimples = Omit<
  RascunhoServico,
  'id' | 'tipo' | 'grupos' | 'configuracoes' | 'anteriores' | 'sinalTipo'
>;

export type EdicaoServico =
  | { tipo: 'campos'; campos: Partial<CamposSimples> }
  | { tipo: 'tipo'; valor: TipoServico }
  | { tipo: 'sinal'; valor: SinalTipo }
  | { tipo: 'novoGrupo' }
  | { tipo: 'grupos'; grupos: readonly GrupoRascunho[] }
  | { tipo: 'gerou'; configuracoes: readonly ConfiguracaoRascunho[] }
  | { tipo: 'configuracao'; posicao: number; campos: Partial<ConfiguracaoRascunho> };

/** The prices belonged to the choices as they were. */
const comGrupos = (rascunho: RascunhoServico, grupos: readonly GrupoRascunho[]): RascunhoServico => ({
  ...rascunho,
  grupos,
  configuracoes: [],
  anteriores: [...rascunho.anteriores, ...rascunho.configuracoes],
  configuracaoAberta: null,
});

function comGrupoNovo(rascunho: RascunhoServico): RascunhoServico {
  const novo = criarGrupoPersonalizacaoVazio(rascunho.grupos.length);
  return { ...comGrupos(rascunho, [...rascunho.grupos, novo]), grupoAberto: novo.uid };
}

export function editarServico(rascunho: RascunhoServico, edicao: EdicaoServico): RascunhoServico {
  switch (edicao.tipo) {
    case 'campos':
      return { ...rascunho, ...edicao.campos };
    case 'tipo': {
      const mudado = { ...rascunho, tipo: edicao.valor };
      return edicao.valor === 'personalizavel' && !rascunho.grupos.length ? comGrupoNovo(mudado) : mudado;
    }
    case 'sinal':
      return {
        ...rascunho,
        sinalTipo: edicao.valor,
        sinalValor: edicao.valor === 'nenhum' ? '' : rascunho.sinalValor,
      };
    case 'novoGrupo':
      return comGrupoNovo(rascunho);
    case 'grupos':
      return comGrupos(rascunho, edicao.grupos);
    case 'gerou':
      return {
        ...rascunho,
        configuracoes: edicao.configuracoes,
        configuracaoAberta: null,
        grupoAberto: null,
      };
    case 'configuracao':
      return {
        ...rascunho,
        configuracoes: rascunho.configuracoes.map((configuracao, i) =>
          i === edicao.posicao ? { ...configuracao, ...edicao.campos } : configuracao,
        ),
      };
  }
}
