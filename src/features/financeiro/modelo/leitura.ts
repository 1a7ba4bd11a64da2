import { semAcentos } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import type { LancamentoFinanceiro, RelatorioFinanceiro } from '@/services/admin/financeiro';

import {
  descricaoFormaPagamentoFinanceiroItem,
  formaDaLinha,
  formaPagamentoEfetivaFinanceiroItem,
  obterPagamentosFinanceiroItem,
  rotuloFormaPagamentoFinanceiro,
} from './formas';
import {
  ehCortesiaFinanceiraItem,
  ehPremiacaoFidelidadeFinanceiraItem,
  normalizarChaveFinanceira,
  obterDataFinanceiroItem,
  obterOrigemFinanceiraItem,
  obterPessoaFinanceiroItem,
  obterSaldoAbertoFinanceiroItem,
  obterStatusComVencimentoFinanceiro,
  obterTituloFinanceiroItem,
  obterValorFinanceiroItem,
  obterValorRecebidoRealFinanceiroItem,
  type Fonte,
  type ItemFinanceiro,
} from './item';

const FONTES: Partial<Record<keyof RelatorioFinanceiro, Fonte>> = {
  movimentacoes: 'movimento',
  saidas: 'saida',
  despesas_realizadas: 'saida',
  a_receber: 'a_receber',
  a_receber_servicos: 'a_receber',
  a_receber_servicos_reais: 'a_receber',
  a_receber_produtos: 'a_receber',
  contas_receber: 'conta_receber',
  contas_pagar: 'conta_pagar',
  comissoes: 'comissao',
};

/** Marks the items of a fresh reply with where they came from. */
export function marcarFontes(relatorio: RelatorioFinanceiro): RelatorioFinanceiro {
  for (const [campo, fonte] of Object.entries(FONTES)) {
    const lista = relatorio[campo as keyof RelatorioFinanceiro];
    if (Array.isArray(lista)) for (const item of lista as ItemFinanceiro[]) item.fonte = fonte;
  }
  return relatorio;
}

/** What the lists and totals ask of every item, worked out once: a month may hold twenty thousand. */
export interface Leitura {
  hoje: string;
  /** "despesa", "informativo" or another; "receita" when nothing is said. */
  tipo: string;
  origem: string;
  /** With "vencido" for what is overdue. */
  status: string;
  data: string;
  valor: number;
  aberto: number;
  recebido: number;
  /** Told for information: a courtesy, a prize, a visit without a charge. */
  semValor: boolean;
  /** What a search looks through; built when it is first needed. */
  texto?: string;
}

const leituras = new WeakMap<LancamentoFinanceiro, Leitura>();

export function lerItem(item: ItemFinanceiro, hoje: string): Leitura {
  const lida = leituras.get(item);
  if (lida?.hoje === hoje) return lida;
  const tipo = String(item.tipo || 'receita').toLowerCase();
  const nova: Leitura = {
    hoje,
    tipo,
    origem: obterOrigemFinanceiraItem(item),
    status: obterStatusComVencimentoFinanceiro(item, hoje),
    data: obterDataFinanceiroItem(item),
    valor: obterValorFinanceiroItem(item),
    aberto: obterSaldoAbertoFinanceiroItem(item),
    recebido: item.recebidoNaForma ?? obterValorRecebidoRealFinanceiroItem(item),
    semValor:
      numeroSeguro(item.movimento_sem_valor) === 1 ||
      ehCortesiaFinanceiraItem(item) ||
      ehPremiacaoFidelidadeFinanceiraItem(item),
  };
  leituras.set(item, nova);
  return nova;
}

/** Everything that a search finds an item by. */
export function textoDeBusca(item: ItemFinanceiro, leitura: Leitura): string {
  return (leitura.texto ??= semAcentos(
    [
      obterTituloFinanceiroItem(item),
      obterPessoaFinanceiroItem(item),
      item.categoria,
      item.produto_categoria,
      item.servico_nome,
      item.produto_nome,
      item.profissional_nome,
      item.pacote_nome,
      descricaoFormaPagamentoFinanceiroItem(item),
      ...obterPagamentosFinanceiroItem(item).map(
        (linha) => `${rotuloFormaPagamentoFinanceiro(linha.forma_pagamento)} ${linha.valor ?? ''}`,
      ),
    ]
      .filter(Boolean)
      .join(' '),
  ));
}

/** The methods that an item was paid by: a split one stands under each of them. */
export function formasDoItem(item: ItemFinanceiro): string[] {
  const linhas = obterPagamentosFinanceiroItem(item);
  return linhas.length
    ? linhas.map(formaDaLinha)
    : [normalizarChaveFinanceira(formaPagamentoEfetivaFinanceiroItem(item))];
}
