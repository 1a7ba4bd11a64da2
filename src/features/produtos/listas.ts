import { semAcentos } from '@/lib/texto';
import type { Produto } from '@/services/admin/produtos';

import { isBaixoEstoque, produtoAtivo } from './produto';

export const FILTROS_ESTOQUE = [
  { valor: 'todos', texto: 'Todos' },
  { valor: 'ativos', texto: 'Ativos' },
  { valor: 'inativos', texto: 'Inativos' },
  { valor: 'baixo_estoque', texto: 'Baixo' },
] as const;
export type FiltroEstoque = (typeof FILTROS_ESTOQUE)[number]['valor'];

export interface FiltrosProdutos {
  buscaProduto: string;
  filtroEstoque: FiltroEstoque;
  /** As it is written; empty for all. */
  filtroCategoria: string;
}

const CONDICOES: Record<FiltroEstoque, (produto: Produto) => boolean> = {
  todos: () => true,
  ativos: produtoAtivo,
  inativos: (produto) => !produtoAtivo(produto),
  baixo_estoque: isBaixoEstoque,
};

/** The categories in use, each as it was written. */
export function categoriasDe(produtos: readonly Produto[]): string[] {
  const nomes = produtos.map(({ categoria }) => String(categoria ?? '').trim()).filter(Boolean);
  return [...new Set(nomes)].sort((a, b) => a.localeCompare(b, 'pt-BR'));
}

/** Categories that differ only in case or accents are one. */
export const mesmaCategoria = (uma: unknown, outra: unknown): boolean =>
  semAcentos(uma) === semAcentos(outra);

/** Every word of the search occurs somewhere in the product's texts, in any order. */
export function filtrarProdutos(
  produtos: readonly Produto[],
  { buscaProduto, filtroEstoque, filtroCategoria }: FiltrosProdutos,
): Produto[] {
  const palavras = semAcentos(buscaProduto).split(/\s+/).filter(Boolean);
  const procurada = semAcentos(filtroCategoria);
  return produtos.filter((produto) => {
    if (!CONDICOES[filtroEstoque](produto)) return false;
    if (procurada && semAcentos(produto.categoria) !== procurada) return false;
    if (!palavras.length) return true;
    const { nome, categoria: sua, sku, descricao } = produto;
    const texto = semAcentos([nome, sua, sku, descricao].map((parte) => parte ?? '').join(' '));
    return palavras.every((palavra) => texto.includes(palavra));
  });
}
