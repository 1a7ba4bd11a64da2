/*
 * Builds two panels of figures from the period's totals, both drawn by FigurasPainel. The first
 * sets expected income and obligations beside product cost and margin and ends in the cash result;
 * the second covers loyalty rewards and is left out when there were none. Apart from two plain
 * additions, the figures are taken from totais as they are, then formatted.
 */
import { formatarMoeda } from '@/lib/dinheiro';

import { textoPrevisto, type Totais } from '../modelo/totais';
import { Painel } from '../Painel';
import { FigurasPainel } from './FigurasPainel';

/** What the period is expected to bring, and what its products earned. */
export function ResultadoPeriodo({ totais }: { totais: Totais }) {
  // Income adds what came in to what is still to come: 1000 received and 400 to receive make 1400.
  // It uses totalAReceber, which by the hint includes the agenda, and not the
  // totalAReceberRealizado of the "A receber" card. Product cost and margin are shown but not
  // taken from the cash result here. The spread of an empty array keeps a blank first line out of
  // the hint when nothing is to be received. Margin and result turn red only below zero.
  return (
    <Painel
      icone="analytics-outline"
      titulo="Resultado do período"
      apoio="Caixa e desempenho comercial são exibidos separadamente para evitar dupla contabilização do custo do estoque."
    >
      <FigurasPainel
        figuras={[
          {
            rotulo: 'Receita prevista',
            valor: formatarMoeda(totais.totalRecebido + totais.totalAReceber),
            dica: 'Recebido + a receber + previsto na agenda',
            tom: 'verde',
          },
          {
            rotulo: 'Obrigações',
            valor: formatarMoeda(totais.totalSaidas + totais.totalAPagar),
            dica: 'Despesas pagas + valores a pagar',
            tom: 'vermelho',
          },
          {
            rotulo: 'Custo comercial',
            valor: formatarMoeda(totais.custoProdutos),
            dica: 'Custo das unidades de produtos vendidas',
            tom: 'petroleo',
          },
          {
            rotulo: 'Margem produtos',
            valor: formatarMoeda(totais.margemProdutos),
            dica: 'Faturamento líquido dos produtos - custo comercial',
            tom: totais.margemProdutos < 0 ? 'vermelho' : 'verde',
          },
          {
            rotulo: 'Resultado de caixa previsto',
            valor: formatarMoeda(totais.resultadoCaixa),
            dica: [
              ...(totais.totalAReceber > 0 ? [textoPrevisto(totais)] : []),
              'Entradas previstas - saídas financeiras; sem descontar estoque duas vezes',
            ].join('\n'),
            tom: totais.resultadoCaixa < 0 ? 'vermelho' : 'ciano',
            inteira: true,
          },
        ]}
      />
    </Painel>
  );
}

/** Only where the loyalty programme gave something in the period. */
export function FidelidadeProdutos({ totais }: { totais: Totais }) {
  const { valorComercialPremiacoes, descontoFidelidadeProdutos, custoPremiacoes, unidadesPremiadas } = totais;
  // Mixes money with a count of units, which does no harm as the only question asked of them is
  // whether one is above zero.
  const figuras = [valorComercialPremiacoes, descontoFidelidadeProdutos, custoPremiacoes, unidadesPremiadas];
  // One positive figure is enough to show all four, zeros included: 2 free units with no other
  // value still bring up the panel.
  if (!figuras.some((valor) => valor > 0)) return null;
  // The units are rounded to a whole number and get "un." in place of the money format.
  return (
    <Painel
      icone="gift-outline"
      tom="violeta"
      titulo="Fidelidade em produtos"
      apoio="O faturamento usa o valor líquido; o valor comercial e o custo das premiações continuam preservados para análise."
    >
      <FigurasPainel
        figuras={[
          {
            rotulo: 'Valor comercial',
            valor: formatarMoeda(valorComercialPremiacoes),
            dica: 'Preço cheio dos produtos que receberam benefício',
            tom: 'violeta',
          },
          {
            rotulo: 'Descontos Fidelidade',
            valor: formatarMoeda(descontoFidelidadeProdutos),
            dica: 'Valor abatido nas vendas de produtos',
            tom: 'ciano',
          },
          {
            rotulo: 'Custo dos prêmios',
            valor: formatarMoeda(custoPremiacoes),
            dica: 'Custo real dos produtos 100% premiados',
            tom: 'rosa',
          },
          {
            rotulo: 'Produtos grátis',
            valor: `${Math.round(unidadesPremiadas)} un.`,
            dica: 'Unidades 100% cobertas pela Fidelidade',
            tom: 'verde',
          },
        ]}
      />
    </Painel>
  );
}
