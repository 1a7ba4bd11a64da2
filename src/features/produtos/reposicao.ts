/*
 * Carries a restock from form to closing message with functions that keep no state. The form holds
 * its amounts as typed texts; the preview, the check and the payload each read them anew.
 * validarReposicao has to pass before montarReposicao is used, because the payload puts today in
 * place of a date that cannot be read, and a mistyped day would go out as today's.
 */
import { hojeLocal } from '@/lib/datas';
import { confiraDinheiro, formatarMoeda, lerDinheiro } from '@/lib/dinheiro';
import { ligado } from '@/lib/valores';
import type { Produto, ReposicaoPayload, RespostaReposicao } from '@/services/admin/produtos';

import {
  alerta,
  DATA_INVALIDA,
  lerDataCompra,
  novaCompra,
  textoOuNulo,
  valorOuZero,
  type Aviso,
  type Compra,
} from './compra';
import { inteiro, numero, textoDeValor } from './produto';

export interface Reposicao {
  quantidade: string;
  custo: string;
  registrar: boolean;
  compra: Compra;
}

export const criarReposicao = (produto: Produto, hoje = hojeLocal()): Reposicao => ({
  quantidade: '',
  custo: textoDeValor(numero(produto.preco_custo, 0)),
  registrar: false,
  compra: novaCompra(hoje),
});

/**
 * What the purchase will make of the stock and of its average cost. The server works out its own. Stock below zero
 * was sold already, and has no part in the average.
 */
export function preverReposicao(produto: Produto, { quantidade, custo }: Reposicao) {
  const estoque = inteiro(produto.estoque_atual);
  const compradas = Number(quantidade);
  const unitario = valorOuZero(custo);
  const total = compradas * unitario;
  // With a stock of -2 and 6 units bought at 5, the average is 30 / 6 = 5, while the new stock is
  // still -2 + 6 = 4.
  const antes = Math.max(0, estoque);
  const unidades = antes + compradas;
  const custoAntes = antes * Math.max(0, numero(produto.preco_custo, 0));
  // With no units before or after, the typed cost stands in for the average, which avoids dividing
  // 0 by 0.
  return {
    total,
    novoEstoque: estoque + compradas,
    custoMedio: unidades > 0 ? (custoAntes + total) / unidades : unitario,
  };
}

export function validarReposicao({ quantidade, custo, registrar, compra }: Reposicao): Aviso | null {
  // An empty text and "0" both give 0, and letters give NaN, so this one test refuses them all.
  if (!Number(quantidade)) {
    return alerta(
      'quantidade',
      'Quantidade inválida',
      'Informe quantas unidades deseja adicionar ao estoque.',
    );
  }
  const unitario = lerDinheiro(custo);
  if (unitario === null) {
    return alerta('custo', 'Custo inválido', 'Informe o custo unitário desta reposição.');
  }
  // Written as a negation so that NaN is refused along with costs below zero.
  if (!(unitario >= 0)) return alerta('custo', 'Custo inválido', confiraDinheiro('Custo por unidade'));
  // Here the cost can only be zero or more. Zero is fine for stock alone, but not for an expense.
  if (registrar && !unitario) {
    return alerta(
      'custo',
      'Informe o custo da compra',
      'Para registrar a compra no Financeiro, o custo unitário precisa ser maior que zero.',
    );
  }
  return lerDataCompra(compra.data) ? null : DATA_INVALIDA;
}

export const montarReposicao = (
  { quantidade, custo, registrar, compra }: Reposicao,
  hoje = hojeLocal(),
): ReposicaoPayload => ({
  quantidade: Number(quantidade),
  custo_unitario: valorOuZero(custo),
  fornecedor: textoOuNulo(compra.fornecedor),
  data_compra: lerDataCompra(compra.data, hoje) ?? hoje,
  forma_pagamento: compra.forma,
  registrar_financeiro: registrar,
  observacao: textoOuNulo(compra.observacao),
});

export function relatoReposicao(quantidade: number, { compra }: RespostaReposicao) {
  const unidades = quantidade === 1 ? '1 unidade adicionada' : `${quantidade} unidades adicionadas`;
  const media = formatarMoeda(compra?.custo_medio_novo);
  // Follows what the server says it registered, not what the form asked for.
  const registrada = ligado(compra?.registrado_financeiro)
    ? ` · ${formatarMoeda(numero(compra?.valor_total, 0))} registrado em Contas Pagas.`
    : '';
  return {
    titulo: 'Estoque atualizado',
    mensagem: `${unidades} ao produto. Novo custo médio: ${media}${registrada}`,
  };
}
