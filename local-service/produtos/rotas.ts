/*
 * Lets the administrator manage products, buy stock and sell over the counter. A sale is checked
 * first and written afterwards: stock and payment are validated, then units leave the stock, pedir
 * adds the lines and vender closes them. An order that came with a booking is already pending, so
 * confirming it goes through the payment check and vender alone. Purchases may also be booked as
 * paid bills, and they change the product's average cost.
 */
import type { ProdutoPayload } from '@/services/admin/produtos';

import { exigirCliente } from '../cadastros';
import { beneficios } from '../fidelidade/beneficios';
import { caixa } from '../financeiro/caixa';
import { emAberto, quitar } from '../financeiro/lancamentos';
import { apagarImagem } from '../imagens/rotas';
import { dia } from '../nucleo/datas';
import { centavos, somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import { ADMIN, falhar, rotas, type Pedido, type Rota, exigir, exigirTexto } from '../nucleo/rotas';
import { pedir, produtos, type ProdutoLocal, type VendaLocal } from './amostra';
import {
  conferirEstoque,
  conferirPagamento,
  exigirProduto,
  itemDaVenda,
  pendentes,
  registroVenda,
  vender,
  vendidas,
  cancelarVenda,
} from './vendas';

/**
 * Guards confirming and cancelling: only a pending sale passes, so neither can be done twice to
 * the same one.
 */
function exigirPendente(estado: Estado, id: unknown): VendaLocal {
  const venda = exigir(produtos(estado).vendas, id, 'Venda não encontrada.');
  return venda.status === 'pendente' ? venda : falhar(409, 'Esta venda já foi processada.');
}

/**
 * Reads the form for both creating and changing a product. It always gives every editable field,
 * so on a change an omitted ativo turns into 0 and omitted fotos into an empty list. comprado
 * isn't among them and therefore survives an edit.
 */
function lerProduto(corpo: Pedido['corpo']): Omit<ProdutoLocal, 'id'> {
  const dados = corpo as ProdutoPayload;
  const nome = exigirTexto(dados.nome, 'Informe o nome do produto.');
  // Nothing is returned here, so this relies on falhar throwing.
  if (numero(dados.preco_venda) < 0) falhar(422, 'Informe um preço de venda válido.');
  return {
    nome,
    categoria: dados.categoria,
    sku: dados.sku,
    descricao: dados.descricao,
    foto_url: dados.foto_url,
    fotos: dados.fotos ?? [],
    preco_custo: numero(dados.preco_custo),
    preco_venda: centavos(dados.preco_venda),
    estoque_atual: numero(dados.estoque_atual),
    estoque_minimo: numero(dados.estoque_minimo),
    ativo: dados.ativo ? 1 : 0,
    destaque: dados.destaque ? 1 : 0,
    exibir_no_agendamento: dados.exibir_no_agendamento ? 1 : 0,
  };
}

/** A purchase of stock as a bill that is already paid. */
function lancarCompra(
  estado: Estado,
  produto: ProdutoLocal,
  valor: number,
  data: string,
  forma: string,
  de: unknown,
  observacao: unknown,
) {
  // An empty supplier becomes "Fornecedor" and an empty note null.
  const conta = incluir(caixa(estado).contasPagar, {
    origem: 'conta_pagar',
    descricao: `Compra de estoque · ${produto.nome}`,
    categoria: 'Produtos/Estoque',
    fornecedor: String(de || 'Fornecedor'),
    observacao: String(observacao ?? '') || null,
    produto_id: produto.id,
    data_movimento: data,
    data_vencimento: data,
    ...emAberto(valor),
  });
  // Settled on the purchase's own date, so the bill is never left open.
  quitar(conta, data, forma);
}

/**
 * A minimum of 0 turns the warning off. With a minimum of 4, both 2 and 4 units count as low.
 */
const noMinimo = (quantidade: number, minimo: number) => minimo > 0 && quantidade <= minimo;

export const rotasProdutos: Rota[] = rotas(ADMIN, '/:slug/mobile-admin/produtos', {
  'GET ': ({ estado }) => produtos(estado).catalogo,
  'GET /resumo': ({ estado }) => {
    const { catalogo } = produtos(estado);
    // Keeps the year and month of today's date, and a sale belongs to the month when its date
    // starts with them.
    const mes = dia(estado).slice(0, 7);
    const doMes = vendidas(estado, (data) => String(data).startsWith(mes));
    return {
      resumo: {
        total_produtos: catalogo.length,
        produtos_ativos: catalogo.filter((p) => p.ativo).length,
        baixo_estoque: catalogo.filter((p) => p.ativo && noMinimo(p.estoque_atual, p.estoque_minimo)).length,
        receita_mes: somar(doMes, (v) => v.valor_total),
        vendas_mes: doMes.length,
        vendas_pendentes: pendentes(estado).length,
      },
    };
  },
  'POST ': ({ estado, corpo }) => {
    const produto = incluir<ProdutoLocal>(produtos(estado).catalogo, lerProduto(corpo));
    // The opening stock counts as one purchase: 14 units at 24.90 make 348.60. Without units or
    // cost there is nothing to book, even when a bill is asked for.
    const valor = centavos(produto.preco_custo * produto.estoque_atual);
    if (corpo.registrar_compra_financeiro && valor > 0) {
      produto.comprado = true;
      const data = corpo.compra_data || dia(estado);
      lancarCompra(
        estado,
        produto,
        valor,
        data,
        corpo.compra_forma_pagamento,
        corpo.compra_fornecedor,
        corpo.compra_observacao,
      );
    }
    return produto;
  },
  'PUT /:id': ({ estado, params, corpo }) =>
    Object.assign(exigirProduto(estado, params.id), lerProduto(corpo)),
  'DELETE /:id': ({ estado, params }) => {
    const dados = produtos(estado);
    const produto = exigirProduto(estado, params.id);
    // Bills and sales refer to the product by id, so one with any history is only switched off.
    // Cancelled sales count as history too.
    if (produto.comprado || dados.vendas.some((v) => v.produto_id === produto.id)) {
      produto.ativo = 0;
      return { success: true, inativado: true, message: 'O produto tem histórico e foi inativado.' };
    }
    dados.catalogo = dados.catalogo.filter((p) => p !== produto);
    return { success: true, inativado: false };
  },
  'POST /:id/reposicao': ({ estado, params, corpo }) => {
    const produto = exigirProduto(estado, params.id);
    // Fractions are cut off before the check, so 0.5 becomes 0 and is refused.
    const quantidade = Math.trunc(numero(corpo.quantidade));
    const custo = numero(corpo.custo_unitario);
    if (quantidade <= 0) return falhar(422, 'Informe quantas unidades foram compradas.');
    // A cost of zero is accepted only when no bill is to be booked.
    if (custo < 0 || (corpo.registrar_financeiro && !custo))
      return falhar(422, 'Informe o custo por unidade.');
    const valor = centavos(quantidade * custo);
    // A negative stock counts as none for the average. It would otherwise distort the cost, and
    // could bring the divisor down to zero.
    const estoque = Math.max(0, produto.estoque_atual);
    // Average weighted by units: 2 in stock at 31.50 and 4 bought at 28.50 give (63 + 114) / 6 =
    // 29.50. It has to come before the units are added below, or the new ones would count twice.
    produto.preco_custo = centavos((estoque * produto.preco_custo + valor) / (estoque + quantidade));
    produto.estoque_atual += quantidade;
    // From now on deleting this product only inactivates it, even if no bill was booked.
    produto.comprado = true;
    if (corpo.registrar_financeiro) {
      lancarCompra(
        estado,
        produto,
        valor,
        corpo.data_compra || dia(estado),
        corpo.forma_pagamento,
        corpo.fornecedor,
        corpo.observacao,
      );
    }
    const compra = {
      quantidade,
      valor_total: valor,
      custo_medio_novo: produto.preco_custo,
      registrado_financeiro: !!corpo.registrar_financeiro,
    };
    return { success: true, produto, compra };
  },
  'GET /vendas': ({ estado, query }) => {
    const status = query.status || 'pendente';
    // Newest first; sales made at the same moment go by the higher id.
    return produtos(estado)
      .vendas.map((v) => registroVenda(estado, v))
      .filter((v) => status === 'todos' || v.status === status)
      .sort((a, b) => b.criado_em.localeCompare(a.criado_em) || b.id - a.id);
  },
  'POST /vendas/lote': ({ estado, corpo }) => {
    const itens: { produto_id: number; quantidade: number; valor_unitario: number }[] = corpo.itens ?? [];
    // The products must come back in the order of itens, since each line below is paired with its
    // item by index.
    const escolhidos = conferirEstoque(estado, itens);
    const cliente_id = corpo.cliente_id ? exigirCliente(estado, corpo.cliente_id).id : null;
    // Everything that can refuse the sale stands before the lines are made. A refusal after that
    // point would leave units taken out of stock without a sale.
    const pagar = conferirPagamento(
      estado,
      cliente_id,
      itens.map((i) => ({
        id: i.produto_id,
        valor: centavos(i.quantidade * i.valor_unitario),
        quantidade: i.quantidade,
      })),
      corpo,
    );
    // Takes the units out here because pedir doesn't touch the stock. A product that appears in
    // two items is lowered once for each.
    const linhas = escolhidos.map((produto, i) => {
      const { quantidade, valor_unitario } = itens[i]!;
      produto.estoque_atual -= quantidade;
      const venda = { cliente_id, nome_cliente: corpo.nome_cliente ?? null, quantidade, valor_unitario };
      return pedir(estado, produtos(estado).vendas, produto, venda);
    });
    // Closes all the lines with the payment checked above, as one sale.
    const transacao_cartao = vender(estado, linhas, pagar, corpo.profissional_id);
    return {
      success: true,
      transacao_cartao,
      resumo: { itens: linhas.length, unidades: somar(linhas, (l) => l.quantidade) },
    };
  },
  'POST /fidelidade-beneficios': ({ estado, corpo }) => {
    // Same shape as the items checked at the sale, but the numbers go through numero first, since
    // this only previews benefits for a cart.
    const itens = (corpo.itens ?? []).map((i: Record<string, unknown>) => ({
      id: numero(i.produto_id),
      quantidade: numero(i.quantidade),
      valor: centavos(numero(i.quantidade) * numero(i.valor_unitario)),
    }));
    const lista = beneficios(estado, corpo.cliente_id, 'produtos', itens);
    return {
      success: true,
      beneficios: lista,
    };
  },
  'POST /vendas/:id/confirmar': ({ estado, params, corpo }) => {
    const venda = exigirPendente(estado, params.id);
    // The stock is neither checked nor lowered here: a pending line's units left it when the order
    // was made.
    const pagar = conferirPagamento(estado, venda.cliente_id, [itemDaVenda(venda)], corpo);
    const transacao_cartao = vender(estado, [venda], pagar, corpo.profissional_id);
    return { success: true, transacao_cartao, venda: registroVenda(estado, venda) };
  },
  'POST /vendas/:id/cancelar': ({ estado, params }) => {
    cancelarVenda(estado, exigirPendente(estado, params.id));
    return { success: true };
  },
  'POST /limpar-imagens-orfas': ({ estado, plataforma, corpo }) => {
    // Cuts off scheme and host, so the same image matches whether it was sent as a full URL or as
    // a bare path.
    const caminho = (url: unknown) => String(url ?? '').replace(/^https?:\/\/[^/]+/i, '');
    // Inactive products are included, so their photos stay.
    const emUso = produtos(estado).catalogo.flatMap((p) => [p.foto_url, ...p.fotos].map(caminho));
    // An image in use is never passed to apagarImagem, because && stops at the first false. Each
    // URL gets its own result, in the order sent.
    const resultados = (corpo.urls ?? []).map((url: string) => ({
      url,
      removida: !emUso.includes(caminho(url)) && apagarImagem(plataforma, caminho(url)),
    }));
    return { success: true, resultados };
  },
});
