import { hojeLocal } from '@/lib/datas';
import { formatarMoeda } from '@/lib/dinheiro';
import { ligado } from '@/lib/valores';
import type { Produto, ReposicaoPayload, RespostaReposicao } from '@/services/admin/produtos';

import {
  alerta,
  DATA_INVALIDA,
  lerDataCompra,
  lerValor,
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

/** What the purchase will make of the stock and of its average cost. The server works out its own. */
export function preverReposicao(produto: Produto, { quantidade, custo }: Reposicao) {
  const estoque = inteiro(produto.estoque_atual);
  const compradas = Math.max(0, inteiro(quantidade));
  const unitario = valorOuZero(custo);
  const total = compradas * unitario;
  const novoEstoque = estoque + compradas;
  const antes = estoque * Math.max(0, numero(produto.preco_custo, 0));
  return { total, novoEstoque, custoMedio: novoEstoque > 0 ? (antes + total) / novoEstoque : unitario };
}

export function validarReposicao({ quantidade, custo, registrar, compra }: Reposicao): Aviso | null {
  if (inteiro(quantidade) <= 0) {
    return alerta('Quantidade inválida', 'Informe quantas unidades deseja adicionar ao estoque.');
  }
  const unitario = lerValor(custo);
  if (unitario === null || unitario < 0) {
    return alerta('Custo inválido', 'Informe o custo unitário desta reposição.');
  }
  if (registrar && unitario <= 0) {
    return alerta(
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
  quantidade: inteiro(quantidade),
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
  const registrada = ligado(compra?.registrado_financeiro)
    ? ` · ${formatarMoeda(numero(compra?.valor_total, 0))} registrado em Contas Pagas.`
    : '';
  return {
    titulo: 'Estoque atualizado',
    mensagem: `${unidades} ao produto. Novo custo médio: ${media}${registrada}`,
  };
}
