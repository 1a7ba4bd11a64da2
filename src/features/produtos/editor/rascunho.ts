import { hojeLocal } from '@/lib/datas';
import { confiraDinheiro, formatarMoeda, lerDinheiro } from '@/lib/dinheiro';
import { ligado } from '@/lib/valores';
import type { Produto, ProdutoPayload } from '@/services/admin/produtos';

import {
  alerta,
  DATA_INVALIDA,
  lerDataCompra,
  novaCompra,
  textoOuNulo,
  valorOuZero,
  type Aviso,
  type Compra,
} from '../compra';
import { clienteVe, fotoDoProduto, inteiro, numero, produtoAtivo, textoDeValor } from '../produto';

/** A product as it is typed. */
export interface RascunhoProduto {
  nome: string;
  categoria: string;
  sku: string;
  descricao: string;
  custo: string;
  preco: string;
  estoque: string;
  minimo: string;
  ativo: boolean;
  destaque: boolean;
  exibir: boolean;
  /** Books the first stock as a bill that is already paid. */
  registrarCompra: boolean;
  compra: Compra;
}

export const LIMITE_FOTOS = 8;

/** The cover, then the gallery. */
export const fotosDoProduto = (produto: Produto | null): string[] =>
  produto
    ? [fotoDoProduto(produto), ...(produto.fotos ?? []).map((foto) => foto.foto_url || foto.url || '')]
    : [];

export function criarRascunho(produto: Produto | null, hoje = hojeLocal()): RascunhoProduto {
  return {
    nome: produto?.nome ?? '',
    categoria: produto?.categoria ?? '',
    sku: produto?.sku ?? '',
    descricao: produto?.descricao ?? '',
    custo: textoDeValor(numero(produto?.preco_custo, 0)),
    preco: textoDeValor(numero(produto?.preco_venda, 0)),
    estoque: String(inteiro(produto?.estoque_atual)),
    minimo: String(inteiro(produto?.estoque_minimo)),
    ativo: !produto || produtoAtivo(produto),
    destaque: ligado(produto?.destaque),
    exibir: !produto || clienteVe(produto),
    registrarCompra: false,
    compra: novaCompra(hoje),
  };
}

/** The first stock of a new product and what it cost. */
export function compraInicial({ estoque, custo }: RascunhoProduto) {
  const [unidades, unitario] = [Math.max(0, Number(estoque)), valorOuZero(custo)];
  return { unidades, unitario, total: unidades * unitario };
}

/** The purchase's own fields are on the screen, and count. */
export const comprando = (rascunho: RascunhoProduto, novo: boolean): boolean =>
  novo && rascunho.registrarCompra && compraInicial(rascunho).unidades > 0;

/** The first thing that is missing or wrong. */
export function validarProduto(rascunho: RascunhoProduto, novo: boolean): Aviso | null {
  const compra = comprando(rascunho, novo);
  const [custo, preco] = [lerDinheiro(rascunho.custo) ?? 0, lerDinheiro(rascunho.preco)];
  if (compra && custo === 0) {
    return alerta(
      'custo',
      'Informe o custo da compra',
      'Para registrar a compra inicial no Financeiro, informe um preço de custo maior que zero.',
    );
  }
  if (!rascunho.nome.trim()) {
    return alerta('nome', 'Informe o nome', 'Digite o nome do produto para continuar.');
  }
  if (preco === null) return alerta('preco', 'Preço inválido', 'Informe um preço de venda válido.');
  if (!(preco >= 0)) return alerta('preco', 'Preço inválido', confiraDinheiro('Preço de venda'));
  if (!(custo >= 0)) return alerta('custo', 'Preço inválido', confiraDinheiro('Preço de custo'));
  return compra && !lerDataCompra(rascunho.compra.data) ? DATA_INVALIDA : null;
}

function camposDoProduto(rascunho: RascunhoProduto, fotos: readonly string[]): ProdutoPayload {
  return {
    nome: rascunho.nome.trim(),
    categoria: textoOuNulo(rascunho.categoria),
    sku: textoOuNulo(rascunho.sku),
    descricao: textoOuNulo(rascunho.descricao),
    foto_url: fotos[0] ?? null,
    fotos: [...fotos],
    preco_custo: valorOuZero(rascunho.custo),
    preco_venda: valorOuZero(rascunho.preco),
    estoque_atual: Math.max(0, Number(rascunho.estoque)),
    estoque_minimo: Number(rascunho.minimo),
    ativo: rascunho.ativo,
    destaque: rascunho.destaque,
    exibir_no_agendamento: rascunho.exibir,
  };
}

export function produtoNovo(
  rascunho: RascunhoProduto,
  fotos: readonly string[],
  hoje = hojeLocal(),
): ProdutoPayload {
  const { compra } = rascunho;
  return {
    ...camposDoProduto(rascunho, fotos),
    registrar_compra_financeiro: rascunho.registrarCompra,
    compra_fornecedor: textoOuNulo(compra.fornecedor),
    // A date that was typed before its field went away counts for nothing.
    compra_data: (comprando(rascunho, true) && lerDataCompra(compra.data, hoje)) || hoje,
    compra_forma_pagamento: compra.forma,
    compra_observacao: textoOuNulo(compra.observacao),
  };
}

/**
 * A change of a product. What the user never touched goes back as the server holds it now: sales and restocks since
 * the editor was opened stay, and so does a stock below zero. `fotos` is null for an untouched gallery.
 */
export function produtoAlterado(
  edicoes: Partial<RascunhoProduto>,
  atual: Produto,
  fotos: readonly string[] | null,
): ProdutoPayload {
  const deAgora = [...new Set(fotosDoProduto(atual).filter(Boolean))].slice(0, LIMITE_FOTOS);
  return {
    ...camposDoProduto({ ...criarRascunho(atual), ...edicoes }, fotos ?? deAgora),
    // Their fields don't hold all that may be stored.
    ...(edicoes.custo === undefined && { preco_custo: numero(atual.preco_custo, 0) }),
    ...(edicoes.preco === undefined && { preco_venda: numero(atual.preco_venda, 0) }),
    ...(edicoes.estoque === undefined && { estoque_atual: inteiro(atual.estoque_atual) }),
  };
}

export function relatoProduto(rascunho: RascunhoProduto, novo: boolean) {
  if (!novo) {
    return { titulo: 'Produto atualizado', mensagem: 'As alterações e a galeria foram salvas com sucesso.' };
  }
  return {
    titulo: 'Produto cadastrado',
    mensagem: comprando(rascunho, true)
      ? `Produto cadastrado e compra inicial de ${formatarMoeda(compraInicial(rascunho).total)} registrada em Contas Pagas.`
      : 'O produto foi cadastrado com sucesso. O estoque inicial ficou registrado sem movimentar o caixa.',
  };
}
