import { numeroSeguro } from '@/lib/valores';
import { conferirNaLista } from '@/services/nucleo/enviarUmaVez';
import { segmento } from '@/services/nucleo/moduloApi';
import { comoRegistro, comoRegistros } from '@/services/nucleo/respostas';

import type { PagamentoComposicao } from './agenda';
import { criarChamada, normalizarSlug, type Marcador, type Numerico } from './chamada';
import type { BeneficioFidelidade } from './fidelidade';
import { normalizarUrlImagem } from './imagens';

const chamar = criarChamada({ pagamentos: 'lista', vendas_pendentes: 'valor' });

export interface FotoProduto {
  url?: string | null;
  foto_url?: string | null;
  src?: string | null;
  principal?: Marcador;
  ordem?: Numerico;
}

/** A product of the company's stock. */
export interface Produto {
  id: number;
  nome?: string | null;
  categoria?: string | null;
  sku?: string | null;
  descricao?: string | null;
  foto_url?: string | null;
  /** The service also sends plain addresses here; `listarProdutosAdminMobile` makes records of them. */
  fotos?: FotoProduto[] | null;
  preco_custo?: Numerico;
  preco_venda?: Numerico;
  estoque_atual?: Numerico;
  estoque_minimo?: Numerico;
  ativo?: Marcador;
  destaque?: Marcador;
  /** Shown to clients who book; missing counts as shown. */
  exibir_no_agendamento?: Marcador;
}

/** What is sent to create or change a product: all of the record, with its pictures as plain addresses. */
export interface ProdutoPayload extends Required<Omit<Produto, 'id' | 'fotos'>> {
  nome: string;
  categoria: string | null;
  sku: string | null;
  descricao: string | null;
  foto_url: string | null;
  fotos: string[];
  preco_custo: number;
  preco_venda: number;
  estoque_atual: number;
  estoque_minimo: number;
  ativo: boolean;
  destaque: boolean;
  exibir_no_agendamento: boolean;
  registrar_compra_financeiro?: boolean;
  compra_fornecedor?: string | null;
  compra_data?: string;
  compra_forma_pagamento?: string;
  compra_observacao?: string | null;
}

export interface ResumoProdutos {
  total_produtos?: Numerico;
  produtos_ativos?: Numerico;
  /** Products whose stock is below their minimum. */
  baixo_estoque?: Numerico;
  receita_mes?: Numerico;
  vendas_mes?: Numerico;
  /** Sales and client orders waiting for confirmation. */
  vendas_pendentes?: Numerico;
}

export interface PagamentoVendaProduto {
  id?: number;
  forma_pagamento?: string | null;
  valor?: Numerico;
  parcelas?: Numerico;
  /** "pago", or "a_receber" while the card operator still owes it. */
  status?: string | null;
  pago_em?: string | null;
}

/** One product of a sale, or of an order that a client made while booking. */
export interface VendaProduto {
  id: number;
  /** "pendente", "confirmado", "pago", "cancelado", "estornado" or another state. */
  status?: string | null;
  /** "cliente_agendamento" for a client's own order. */
  origem?: string | null;
  produto_id?: Numerico;
  produto_nome?: string | null;
  produto_foto_url?: string | null;
  cliente_id?: Numerico;
  cliente_nome?: string | null;
  nome_cliente?: string | null;
  servico_nome?: string | null;
  data_agendamento?: string | null;
  solicitado_em?: string | null;
  quantidade?: Numerico;
  valor_unitario?: Numerico;
  valor_total?: Numerico;
  profissional_id?: Numerico;
  profissional_nome?: string | null;
  forma_pagamento?: string | null;
  pagamentos?: PagamentoVendaProduto[] | null;
  pago_em?: string | null;
  vendido_em?: string | null;
  confirmado_em?: string | null;
  criado_em?: string | null;
}

export interface ItemVendaProduto {
  produto_id: number;
  quantidade: number;
  valor_unitario: number;
}

/** How a sale was paid. Without a payment left to make, `forma_pagamento` is "cortesia". */
export interface PagamentoVendaPayload {
  forma_pagamento: string;
  parcelas: number;
  pagamentos?: Omit<PagamentoComposicao, 'data_vencimento'>[];
  fidelidade_resgate_id?: number | null;
  /** Null when the store itself sold. */
  profissional_id: Numerico;
}

export interface VendaProdutosPayload extends PagamentoVendaPayload {
  itens: ItemVendaProduto[];
  cliente_id: number | null;
  nome_cliente: string | null;
  observacao: string | null;
}

export interface ReposicaoPayload {
  quantidade: number;
  custo_unitario: number;
  fornecedor: string | null;
  data_compra: string;
  forma_pagamento: string;
  registrar_financeiro: boolean;
  observacao: string | null;
}

export interface RespostaReposicao {
  produto?: Produto | null;
  compra?: {
    registrado_financeiro?: Marcador;
    valor_total?: Numerico;
    custo_medio_novo?: Numerico;
  } | null;
}

type ProdutoRecebido = Omit<Produto, 'fotos'> & { fotos?: (FotoProduto | string)[] | null };

/** Gives a product absolute picture addresses and a gallery of records, whatever form the service sent. */
export function normalizarProdutoAdminMobile(slug: string, produto: ProdutoRecebido): Produto {
  const absoluta = (url: unknown) => (url ? normalizarUrlImagem(slug, String(url), 'produtos') : '');
  const recebidas = Array.isArray(produto.fotos) ? produto.fotos : [];
  const fotos: FotoProduto[] = recebidas.flatMap((foto) => {
    const campos = foto && typeof foto === 'object' ? foto : {};
    const url = absoluta(typeof foto === 'string' ? foto : campos.foto_url || campos.url || campos.src);
    return url ? [{ ...campos, url, foto_url: url }] : [];
  });
  // The first one is the cover, also for what is saved.
  fotos.sort((a, b) => numeroSeguro(a.ordem) - numeroSeguro(b.ordem));
  const capa = absoluta(produto.foto_url);
  if (!fotos.length && capa) fotos.push({ url: capa, foto_url: capa, principal: 1, ordem: 0 });
  return { ...produto, foto_url: capa, fotos };
}

export const buscarResumoProdutosAdminMobile = (slug: string, token: string) =>
  chamar<{ resumo?: ResumoProdutos | null }>(slug, token, 'produtos/resumo');

export async function listarProdutosAdminMobile(slug: string, token: string): Promise<Produto[]> {
  const corpo = await chamar(slug, token, 'produtos');
  const s = normalizarSlug(slug);
  return comoRegistros<ProdutoRecebido>(corpo).map((produto) => normalizarProdutoAdminMobile(s, produto));
}

export async function listarVendasProdutosAdminMobile(
  slug: string,
  token: string,
  status = 'pendente',
): Promise<VendaProduto[]> {
  const corpo = await chamar(slug, token, 'produtos/vendas', { params: { status } });
  const s = normalizarSlug(slug);
  // Without a number it can be neither confirmed nor told from another.
  const vendas = comoRegistros<VendaProduto>(corpo).filter(({ id }) => id);
  return vendas.map((venda) => ({
    ...venda,
    produto_foto_url: normalizarUrlImagem(s, venda.produto_foto_url, 'produtos'),
  }));
}

export async function salvarProdutoAdminMobile(
  slug: string,
  token: string,
  produto: ProdutoPayload,
  id?: number | null,
): Promise<Produto> {
  const corpo = await chamar<ProdutoRecebido>(slug, token, id ? `produtos/${segmento(id)}` : 'produtos', {
    metodo: id ? 'PUT' : 'POST',
    corpo: produto,
  });
  return normalizarProdutoAdminMobile(normalizarSlug(slug), comoRegistro(corpo));
}

export async function reporEstoqueProdutoAdminMobile(
  slug: string,
  token: string,
  id: number,
  reposicao: ReposicaoPayload,
): Promise<RespostaReposicao> {
  const resposta = comoRegistro<RespostaReposicao>(
    await chamar(slug, token, `produtos/${segmento(id)}/reposicao`, { metodo: 'POST', corpo: reposicao }),
  );
  if (!resposta.produto) return resposta;
  return { ...resposta, produto: normalizarProdutoAdminMobile(normalizarSlug(slug), resposta.produto) };
}

/** A product with sales or purchases is only inactivated: the reply then says `inativado`. */
export const excluirProdutoAdminMobile = (slug: string, token: string, id: number) =>
  chamar<{ inativado?: Marcador; message?: string | null }>(slug, token, `produtos/${segmento(id)}`, {
    metodo: 'DELETE',
  });

export const registrarVendasProdutosAdminMobile = (
  slug: string,
  token: string,
  venda: VendaProdutosPayload,
) =>
  chamar<{ resumo?: { itens?: Numerico; unidades?: Numerico } | null }>(slug, token, 'produtos/vendas/lote', {
    metodo: 'POST',
    corpo: venda,
  });

export const registrarVendaProdutoAdminMobile = (slug: string, token: string, id: number, venda: object) =>
  chamar(slug, token, `produtos/${segmento(id)}/venda`, { metodo: 'POST', corpo: venda });

export const buscarBeneficiosFidelidadeProdutosAdminMobile = async (
  slug: string,
  token: string,
  consulta: { cliente_id: number; itens: ItemVendaProduto[] },
) =>
  comoRegistro<{ beneficios?: BeneficioFidelidade[] | null }>(
    await chamar(slug, token, 'produtos/fidelidade-beneficios', {
      metodo: 'POST',
      corpo: consulta,
      le: true,
    }),
  );

/** `transacao_cartao` is set when the money waits for the card operator instead of entering the cash. */
export const confirmarVendaProdutoAdminMobile = (
  slug: string,
  token: string,
  id: number,
  pagamento: Partial<PagamentoVendaPayload> = {},
) =>
  chamar<{ transacao_cartao?: unknown }>(slug, token, `produtos/vendas/${segmento(id)}/confirmar`, {
    metodo: 'POST',
    corpo: pagamento,
  });

export const cancelarVendaProdutoAdminMobile = (slug: string, token: string, id: number) =>
  chamar(slug, token, `produtos/vendas/${segmento(id)}/cancelar`, { metodo: 'POST', corpo: {} });

/** Whether an order is in one of these states by now: what `enviarUmaVez` asks after a lost answer. */
export const conferirVendaProduto = (
  { slug, token }: { slug: string; token: string },
  id: number,
  estados: readonly string[],
) =>
  conferirNaLista(
    id,
    () => listarVendasProdutosAdminMobile(slug, token, 'todos'),
    ({ status }) => estados.includes(String(status).toLowerCase()),
  );

/** Deletes uploaded pictures that no product uses. Takes at most 20 at a time. */
export async function limparImagensOrfasProdutoAdminMobile(slug: string, token: string, urls: unknown[]) {
  normalizarSlug(slug);
  const textos = (Array.isArray(urls) ? urls : []).map((url) => String(url ?? '').trim());
  const enviadas = [...new Set(textos.filter(Boolean))].slice(0, 20);
  if (!enviadas.length) return { success: true, resultados: [] };
  return chamar<{ success?: boolean; resultados?: unknown[] }>(slug, token, 'produtos/limpar-imagens-orfas', {
    metodo: 'POST',
    corpo: { urls: enviadas },
  });
}
