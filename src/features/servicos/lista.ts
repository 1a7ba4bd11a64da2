/*
 * Narrows the catalogue to what the user asked for and counts it for the screen. A search text, a
 * status and a category are combined, and a service has to pass all three; each has a neutral
 * value that lets everything through. The status picks its test from a table, while the search
 * looks into a fixed set of text and number fields. Nothing here keeps state, and today's date is
 * handed in by the caller.
 */
import { algumContem, contar, plural } from '@/lib/texto';
import { ligado } from '@/lib/valores';
import type { CategoriaServico, Servico } from '@/services/admin/catalogo';

import { semFoto, servicoTemPromocaoAtiva } from './servico';

/**
 * The type of a status is derived from this list, so a new entry also needs its test in PASSA
 * before the code compiles.
 */
export const STATUS = [
  { valor: 'todos', texto: 'Todos' },
  { valor: 'ativos', texto: 'Ativos' },
  { valor: 'inativos', texto: 'Inativos' },
  { valor: 'sem-foto', texto: 'Sem foto' },
  { valor: 'com-foto', texto: 'Com foto' },
  { valor: 'destaque', texto: 'Destaque' },
  { valor: 'promocao', texto: 'Promoção' },
] as const;
export type StatusServico = (typeof STATUS)[number]['valor'];

export interface FiltrosServicos {
  busca: string;
  status: StatusServico;
  /** A category's id, or none. */
  categoria: number | null;
}

export const SEM_FILTROS: FiltrosServicos = { busca: '', status: 'todos', categoria: null };

export const temFiltro = ({ busca, status, categoria }: FiltrosServicos): boolean =>
  busca !== '' || status !== 'todos' || categoria !== null;

/**
 * Every test gets the day, though only the one for promotions uses it.
 */
const PASSA: Record<StatusServico, (servico: Servico, hoje: string) => boolean> = {
  todos: () => true,
  ativos: ({ ativo }) => ligado(ativo),
  // The exact opposite of "ativos", so a service is always in one of the two and a missing flag
  // can't drop it from both.
  inativos: ({ ativo }) => !ligado(ativo),
  'sem-foto': semFoto,
  'com-foto': (servico) => !semFoto(servico),
  destaque: ({ destaque }) => ligado(destaque),
  promocao: servicoTemPromocaoAtiva,
};

const TEXTOS = ['nome', 'descricao', 'categoria_nome'] as const;
/**
 * Matched as part of the stored text: '140.0' finds a price of '140.00', '140,00' doesn't.
 */
const NUMEROS = ['preco', 'preco_promocional', 'duracao_minutos', 'ordem_exibicao'] as const;

/** Numbers are found as the service wrote them; a zero is found by nothing. */
const contem = (servico: Servico, termo: string) =>
  algumContem(
    TEXTOS.map((campo) => servico[campo]),
    termo,
  ) || NUMEROS.some((campo) => Number(servico[campo]) !== 0 && String(servico[campo] ?? '').includes(termo));

/**
 * The id may come as text, so '7' matches 7. A service without a category counts as 0.
 */
export const daCategoria = (servico: Servico, categoria: number): boolean =>
  Number(servico.categoria_id ?? 0) === categoria;

/** In the order in which they came. */
export function filtrarServicos(
  servicos: readonly Servico[],
  filtros: FiltrosServicos,
  hoje: string,
): Servico[] {
  // A search of blanks only becomes empty here and then filters nothing.
  const termo = filtros.busca.trim().toLowerCase();
  const { categoria, status } = filtros;
  return servicos.filter(
    (servico) =>
      PASSA[status](servico, hoje) &&
      (categoria === null || daCategoria(servico, categoria)) &&
      (!termo || contem(servico, termo)),
  );
}

export const textoEncontrados = (total: number): string =>
  `${contar(total, 'serviço')} ${plural(total, 'encontrado')}`;

/** The screen's four figures, always of the whole catalogue. */
export const contagens = (servicos: readonly Servico[], categorias: readonly CategoriaServico[]) =>
  [
    { rotulo: 'TOTAL', valor: servicos.length, dica: 'Serviços cadastrados' },
    {
      rotulo: 'ATIVOS',
      valor: servicos.filter(({ ativo }) => ligado(ativo)).length,
      dica: 'Disponíveis para venda',
      tom: 'verde',
    },
    { rotulo: 'CATEGORIAS', valor: categorias.length, dica: 'Organização do catálogo' },
    {
      rotulo: 'SEM IMAGEM',
      valor: servicos.filter(semFoto).length,
      dica: 'Usando imagem padrão',
      tom: 'ambar',
    },
  ] as const;
