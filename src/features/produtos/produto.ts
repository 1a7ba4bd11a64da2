import { numeroOuPadrao, numeroParaValorTexto } from '@/lib/dinheiro';
import { ligado } from '@/lib/valores';
import type { Produto, ResumoProdutos } from '@/services/admin/produtos';

/** What a product's fields mean on this area's screens. */

export const numero = numeroOuPadrao;

/** The whole number that a text begins with: "2,5" gives 2, and a text without one gives 0. */
export const inteiro = (valor: unknown): number => parseInt(String(valor ?? ''), 10) || 0;

/** An amount as a money field holds it; nothing for 0. */
export const textoDeValor = (valor: number): string => (valor ? numeroParaValorTexto(valor) : '');

export const produtoAtivo = (produto: Pick<Produto, 'ativo'>): boolean => ligado(produto.ativo);

export const clienteVe = ({ exibir_no_agendamento: exibir }: Produto): boolean =>
  exibir === null || exibir === undefined || ligado(exibir);

/** Running out: at its minimum or below. Without a minimum, or not for sale, nothing runs out. */
export function isBaixoEstoque(produto: Produto): boolean {
  const minimo = numero(produto.estoque_minimo, 0);
  return produtoAtivo(produto) && minimo > 0 && numero(produto.estoque_atual, 0) <= minimo;
}

/** The picture that stands for a product, or for the line of a sale. */
export function fotoDoProduto(
  registro: Pick<Produto, 'fotos' | 'foto_url'> & { produto_foto_url?: string | null },
) {
  const [capa] = registro.fotos ?? [];
  const url = capa?.foto_url || capa?.url || registro.produto_foto_url || registro.foto_url;
  return String(url ?? '').trim();
}

/** What one unit brings above its cost. Without a price there is no percentage. */
export function margemDoProduto(produto: Produto) {
  const [preco, custo] = [numero(produto.preco_venda, 0), numero(produto.preco_custo, 0)];
  const margem = preco - custo;
  return { preco, custo, margem, percentual: preco > 0 ? Math.round((margem / preco) * 100) : null };
}

/** The area's figures: the server's own, or what the list itself tells where the server has none. */
export function indicadores(resumo: ResumoProdutos | null, produtos: readonly Produto[]) {
  const contar = (doServidor: unknown, condicao: (produto: Produto) => boolean) =>
    Number(doServidor) || produtos.filter(condicao).length;
  return {
    total: contar(resumo?.total_produtos, () => true),
    ativos: contar(resumo?.produtos_ativos, produtoAtivo),
    baixoEstoque: contar(resumo?.baixo_estoque, isBaixoEstoque),
    receitaMes: Number(resumo?.receita_mes) || 0,
    vendasMes: Number(resumo?.vendas_mes) || 0,
  };
}
