import { comoLista, ligado, numeroSeguro } from '@/lib/valores';
import type { GrupoPersonalizacao, OpcaoPersonalizacao } from '@/services/admin/catalogo';

/** An option while it is edited. What else the service sent with it stays on it. */
export interface OpcaoRascunho {
  uid: string;
  nome: string;
  ativo: boolean;
  [campo: string]: unknown;
}

export interface GrupoRascunho {
  uid: string;
  nome: string;
  descricao: string;
  obrigatorio: boolean;
  selecao_multipla: boolean;
  ativo: boolean;
  opcoes: OpcaoRascunho[];
  [campo: string]: unknown;
}

const criarUid = (prefixo: string) => `${prefixo}-${Date.now()}-${Math.random().toString(36).slice(2, 8)}`;

const criarOpcao = (prefixo: string, posicao: number): OpcaoRascunho => ({
  uid: criarUid(prefixo),
  nome: '',
  descricao: '',
  referencia: '',
  ordem_exibicao: posicao,
  ativo: true,
});

export const criarGrupoPersonalizacaoVazio = (posicao = 0): GrupoRascunho => ({
  uid: criarUid(`grupo-${posicao + 1}`),
  nome: '',
  descricao: '',
  obrigatorio: true,
  selecao_multipla: false,
  ordem_exibicao: posicao,
  ativo: true,
  opcoes: [criarOpcao(`opcao-${posicao + 1}-1`, 0)],
});

export const acrescentarOpcao = (grupo: GrupoRascunho): GrupoRascunho => ({
  ...grupo,
  opcoes: [...grupo.opcoes, criarOpcao(`opcao-${grupo.opcoes.length + 1}`, grupo.opcoes.length)],
});

const texto = (valor: unknown) => String(valor ?? '');

/** In the order in which clients see them: each is saved with its place in the list. */
export const emOrdem = <T extends { ordem_exibicao?: unknown }>(lista: readonly T[]): T[] =>
  [...lista].sort((a, b) => numeroSeguro(a.ordem_exibicao) - numeroSeguro(b.ordem_exibicao));

/** The groups as the service keeps them, ready to be edited. */
export const lerGrupos = (grupos: readonly GrupoPersonalizacao[]): GrupoRascunho[] =>
  emOrdem(grupos).map((grupo, i) => ({
    ...grupo,
    uid: grupo.uid || criarUid(`grupo-${i + 1}`),
    nome: texto(grupo.nome),
    descricao: texto(grupo.descricao),
    obrigatorio: ligado(grupo.obrigatorio ?? true),
    selecao_multipla: ligado(grupo.selecao_multipla ?? false),
    ativo: ligado(grupo.ativo ?? true),
    opcoes: emOrdem(comoLista(grupo.opcoes)).map((opcao, j) => ({
      ...opcao,
      uid: opcao.uid || criarUid(`opcao-${j + 1}`),
      nome: texto(opcao.nome),
      ativo: ligado(opcao.ativo ?? true),
    })),
  }));

/** Every group and option, in the form in which they are saved. */
export const enviarGrupos = (grupos: readonly GrupoRascunho[]): GrupoPersonalizacao[] =>
  grupos.map((grupo, i) => ({
    ...grupo,
    nome: grupo.nome.trim(),
    descricao: grupo.descricao.trim(),
    ordem_exibicao: i,
    opcoes: grupo.opcoes.map((opcao, j): OpcaoPersonalizacao => ({
      ...opcao,
      nome: opcao.nome.trim(),
      descricao: texto(opcao.descricao).trim(),
      referencia: texto(opcao.referencia).trim(),
      ordem_exibicao: j,
    })),
  }));

export const gruposAtivos = (grupos: readonly GrupoRascunho[]) => grupos.filter(({ ativo }) => ativo);

/** The options that a client can choose. */
export const opcoesUsaveis = ({ opcoes }: GrupoRascunho) =>
  opcoes.filter(({ ativo, nome }) => ativo && nome.trim() !== '');

const MAXIMO_MULTIPLAS = 7;
const MAXIMO_COMBINACOES = 200;

/** What a client can answer to one group: lists of the chosen options' uids. */
function escolhasDoGrupo(grupo: GrupoRascunho): string[][] {
  const uids = opcoesUsaveis(grupo).map(({ uid }) => uid);
  const nenhuma = grupo.obrigatorio ? [] : [[]];
  if (!grupo.selecao_multipla) return [...nenhuma, ...uids.map((uid) => [uid])];
  if (uids.length > MAXIMO_MULTIPLAS) {
    throw new Error('Uma personalização com múltiplas escolhas pode ter no máximo 7 opções.');
  }
  const conjuntos = Array.from({ length: 2 ** uids.length - 1 }, (_, i) =>
    uids.filter((_uid, k) => (i + 1) & (1 << k)),
  );
  return [...nenhuma, ...conjuntos];
}

/** Every way to answer all active groups; throws with the reason when the groups don't allow it. */
export function combinacoesDosGrupos(grupos: readonly GrupoRascunho[]): string[][] {
  const ativos = gruposAtivos(grupos);
  if (!ativos.length) return [];
  let combinacoes: string[][] = [[]];
  for (const grupo of ativos) {
    const escolhas = escolhasDoGrupo(grupo);
    if (!escolhas.length) {
      throw new Error(`Cadastre pelo menos uma opção ativa em "${grupo.nome.trim() || 'Personalização'}".`);
    }
    if (combinacoes.length * escolhas.length > MAXIMO_COMBINACOES) {
      throw new Error('As opções geraram mais de 200 combinações. Reduza as opções ou divida o serviço.');
    }
    combinacoes = combinacoes.flatMap((antes) => escolhas.map((escolha) => [...antes, ...escolha]));
  }
  return combinacoes.filter(({ length }) => length > 0);
}
