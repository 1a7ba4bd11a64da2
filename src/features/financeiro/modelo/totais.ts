import { formatarMoeda } from '@/lib/dinheiro';
import { plural } from '@/lib/texto';
import { numeroSeguro } from '@/lib/valores';
import type { RelatorioFinanceiro } from '@/services/admin/financeiro';

import { filtroLocalAtivo, type Filtros } from './filtros';
import type { ItemFinanceiro } from './item';
import { lerItem } from './leitura';
import type { Listas } from './listas';

/** Every figure that the screen shows, from one report under one set of filters. */
export interface Totais {
  saldoEmCaixa: number;
  totalRecebido: number;
  totalSaidas: number;
  totalAReceber: number;
  totalAReceberRealizado: number;
  totalPrevistoDidura: number;
  totalAPagar: number;
  totalVencidos: number;
  resultadoCaixa: number;
  servicosFaturados: number;
  produtosFaturados: number;
  custoProdutos: number;
  margemProdutos: number;
  descontoFidelidadeProdutos: number;
  valorComercialPremiacoes: number;
  custoPremiacoes: number;
  unidadesPremiadas: number;
}

const somar = (itens: readonly ItemFinanceiro[], valor: (item: ItemFinanceiro) => number): number =>
  itens.reduce((total, item) => total + valor(item), 0);

const custo = (item: ItemFinanceiro) => numeroSeguro(item.custo_total ?? item.custo);
const desconto = (item: ItemFinanceiro) => numeroSeguro(item.desconto_fidelidade);

/** The accumulated cash is the server's own, whatever is filtered; a 0 counts as told. */
function saldoDoServidor({ resumo, ...r }: RelatorioFinanceiro): number {
  const { totais } = r.resumo_web ?? r.financeiro ?? {};
  return numeroSeguro(
    resumo?.saldo_em_caixa ??
      resumo?.saldo_caixa_geral ??
      totais?.saldo_em_caixa ??
      totais?.saldo_caixa_geral ??
      resumo?.caixa_liquido ??
      totais?.caixa_liquido,
  );
}

/** What the services and products brought, summed from the listed items. */
function somarVendas({ entradas, produtosVendasFiltrados: vendas }: Listas, hoje: string) {
  const valor = (item: ItemFinanceiro) => lerItem(item, hoje).valor;
  const premiadas = vendas.filter((venda) => desconto(venda) > 0);
  const gratis = premiadas.filter((venda) => numeroSeguro(venda.valor_total) <= 0.009);
  return {
    servicosFaturados: somar(
      entradas.filter((item) => lerItem(item, hoje).origem === 'servico'),
      valor,
    ),
    produtosFaturados: somar(vendas, valor),
    custoProdutos: somar(vendas, custo),
    descontoFidelidadeProdutos: somar(vendas, desconto),
    valorComercialPremiacoes: somar(premiadas, (venda) =>
      numeroSeguro(venda.valor_bruto ?? numeroSeguro(venda.valor_total) + desconto(venda)),
    ),
    custoPremiacoes: somar(gratis, custo),
    unidadesPremiadas: somar(gratis, (venda) => numeroSeguro(venda.quantidade) || 1),
  };
}

/** The server's figures stand while nothing is filtered on the device; else they would not match the lists. */
function vendasDoPeriodo(r: RelatorioFinanceiro, filtros: Filtros, listas: Listas, hoje: string) {
  const soma = somarVendas(listas, hoje);
  if (filtroLocalAtivo(filtros)) {
    return { ...soma, margemProdutos: soma.produtosFaturados - soma.custoProdutos };
  }
  const { servicos, produtos, totais } = r.resumo_web ?? r.financeiro ?? {};
  const produtosFaturados = numeroSeguro(
    produtos?.receita ?? produtos?.faturamento ?? soma.produtosFaturados,
  );
  const custoProdutos = numeroSeguro(produtos?.custo ?? totais?.custo_produtos ?? soma.custoProdutos);
  return {
    servicosFaturados: numeroSeguro(
      servicos?.faturamento ?? r.resumo?.entrada_consolidada ?? soma.servicosFaturados,
    ),
    produtosFaturados,
    custoProdutos,
    margemProdutos: numeroSeguro(
      produtos?.margem_comercial ?? totais?.margem_comercial_produtos ?? produtosFaturados - custoProdutos,
    ),
    descontoFidelidadeProdutos: numeroSeguro(
      produtos?.desconto_fidelidade ??
        totais?.desconto_fidelidade_produtos ??
        soma.descontoFidelidadeProdutos,
    ),
    valorComercialPremiacoes: numeroSeguro(
      produtos?.valor_comercial_premiacoes_fidelidade ??
        totais?.valor_comercial_premiacoes_fidelidade ??
        soma.valorComercialPremiacoes,
    ),
    custoPremiacoes: numeroSeguro(
      produtos?.custo_premiacoes_fidelidade ?? totais?.custo_premiacoes_fidelidade ?? soma.custoPremiacoes,
    ),
    unidadesPremiadas: numeroSeguro(produtos?.unidades_premiadas_fidelidade ?? soma.unidadesPremiadas),
  };
}

/** The expected result holds all that is owed to the company, whatever the period. */
export const textoPrevisto = ({ totalAReceber }: Totais): string =>
  totalAReceber > 0
    ? `Previsto · ${formatarMoeda(totalAReceber)} ainda não ${plural(totalAReceber, 'entrou', 'entraram')}`
    : 'Previsto';

export function somarTotais(
  relatorio: RelatorioFinanceiro | null | undefined,
  filtros: Filtros,
  listas: Listas,
  hoje: string,
): Totais {
  const r = relatorio ?? {};
  const recebido = (item: ItemFinanceiro) => lerItem(item, hoje).recebido;
  const aberto = (item: ItemFinanceiro) => lerItem(item, hoje).aberto;
  const totalRecebido = somar(listas.entradas, recebido);
  const totalSaidas = somar(listas.saidasRealizadas, recebido);
  const totalAReceber = somar(listas.aReceber, aberto);
  const totalAPagar = somar(listas.aPagar, aberto);
  return {
    saldoEmCaixa: saldoDoServidor(r),
    totalRecebido,
    totalSaidas,
    totalAReceber,
    totalAReceberRealizado: somar(listas.aReceberRealizado, aberto),
    totalPrevistoDidura: somar(listas.previstoDidura, aberto),
    totalAPagar,
    totalVencidos: somar(listas.vencidos, aberto),
    resultadoCaixa: totalRecebido + totalAReceber - totalSaidas - totalAPagar,
    ...vendasDoPeriodo(r, filtros, listas, hoje),
  };
}
