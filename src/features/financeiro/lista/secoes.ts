/*
 * Describes what each tab of the finance screen shows and flattens it into rows for one list.
 * `secoesDaAba` picks the texts, the total and the items of a tab from the period's data, and
 * `linhasDasSecoes` then puts a head before the items of each section. Most totals come ready in
 * `totais`; those of products and commissions are added up here from the items. `hoje` is passed
 * down to every reading of an item, so that one call judges them all by the same day.
 */
import { formatarMoeda } from '@/lib/dinheiro';
import { plural } from '@/lib/texto';
import type { Tom } from '@/ui/tema';
import type { NomeIcone } from '@/ui/Icone';

import { ehComissaoSemEfeito } from '../modelo/comissoes';
import {
  ehRecebivelCartaoFinanceiroItem,
  normalizarTextoFinanceiro,
  type ItemFinanceiro,
} from '../modelo/item';
import { lerItem } from '../modelo/leitura';
import type { Aba } from '../modelo/tabelas';
import type { FinancasDoPeriodo } from '../useFinancas';

/** A list of a tab: what it is called, what it adds up to, and its items. */
export interface Secao {
  icone: NomeIcone;
  sobretitulo: string;
  titulo: string;
  apoio: string;
  tom: Tom;
  /** Above the total: what it holds that somebody would take for something else. */
  nota?: string;
  rotuloTotal: string;
  /**
   * Not always the sum of `itens`: the commissions list also holds cancelled ones, which the total
   * leaves out.
   */
  total: number;
  vazio: string;
  itens: ItemFinanceiro[];
}

/**
 * Adds whole amounts, paid or not, unlike the operators' note below, which adds only what is still
 * open. An empty list gives 0.
 */
const somarValores = (itens: readonly ItemFinanceiro[], hoje: string) =>
  itens.reduce((soma, item) => soma + lerItem(item, hoje).valor, 0);

/** The operators' part of what is owed, whose rows bear the names of clients who have paid. */
function notaDasOperadoras(itens: readonly ItemFinanceiro[], hoje: string): string | undefined {
  const repasses = itens.filter(ehRecebivelCartaoFinanceiroItem);
  // With no card transfer in the list there is no note at all, rather than one that speaks of a
  // zero amount.
  if (!repasses.length) return undefined;
  const valor = repasses.reduce((soma, item) => soma + lerItem(item, hoje).aberto, 0);
  return `${formatarMoeda(valor)} ${plural(valor, 'é', 'são')} das operadoras de cartão, não dos clientes.`;
}

/**
 * The order of the returned array is the order on the screen. A new tab needs its own case here,
 * or it falls to the default and shows no section.
 */
export function secoesDaAba(aba: Aba, { listas, totais, filtros, hoje }: FinancasDoPeriodo): Secao[] {
  switch (aba) {
    case 'receitas':
      return [
        {
          icone: 'trending-up-outline',
          sobretitulo: 'Entradas',
          titulo: 'Entradas',
          apoio: 'Dinheiro que já entrou: serviços pagos, produtos vendidos e entradas manuais.',
          tom: 'verde',
          rotuloTotal: 'Total de entradas',
          total: totais.totalRecebido,
          vazio: 'Nenhuma entrada encontrada.',
          itens: listas.entradas,
        },
      ];
    case 'despesas':
      return [
        {
          icone: 'remove-circle-outline',
          sobretitulo: 'Saídas',
          titulo: 'Saídas registradas',
          apoio: 'Contas pagas, comissões pagas e saídas manuais dentro do período filtrado.',
          tom: 'vermelho',
          rotuloTotal: 'Total de saídas',
          total: totais.totalSaidas,
          vazio: 'Nenhuma saída realizada encontrada.',
          itens: listas.saidasRealizadas,
        },
      ];
    // Debts and forecasts stay in two sections with a total each, so that visits yet to happen
    // don't swell what is already owed.
    case 'em_aberto':
      return [
        {
          icone: 'hourglass-outline',
          sobretitulo: 'A receber',
          titulo: 'A receber',
          apoio:
            'Valores que clientes e operadoras já devem: contas, fiado e repasses de cartão, inclusive vencidos de meses anteriores.',
          tom: 'ambar',
          // A search's total passes for what one client owes.
          nota: normalizarTextoFinanceiro(filtros.busca)
            ? notaDasOperadoras(listas.aReceberRealizado, hoje)
            : undefined,
          rotuloTotal: 'Total a receber',
          total: totais.totalAReceberRealizado,
          vazio: 'Nenhum valor a receber encontrado.',
          itens: listas.aReceberRealizado,
        },
        {
          icone: 'calendar-outline',
          sobretitulo: 'Previsto na agenda',
          titulo: 'Previsto na agenda',
          apoio: 'Atendimentos e produtos agendados no período que ainda não aconteceram.',
          tom: 'violeta',
          rotuloTotal: 'Total previsto',
          total: totais.totalPrevistoDidura,
          vazio: 'Nenhum atendimento previsto no período.',
          itens: listas.previstoDidura,
        },
      ];
    case 'a_pagar':
      return [
        {
          icone: 'receipt-outline',
          sobretitulo: 'A pagar',
          titulo: 'Contas pendentes',
          apoio: 'Dinheiro que ainda deve sair do caixa: contas e comissões pendentes.',
          tom: 'vermelho',
          rotuloTotal: 'Total',
          total: totais.totalAPagar,
          vazio: 'Nenhuma obrigação pendente encontrada.',
          itens: listas.aPagar,
        },
      ];
    // The total is added up from the very rows listed, so it holds sales already confirmed as well
    // as products still to be received.
    case 'produtos':
      return [
        {
          icone: 'bag-handle-outline',
          sobretitulo: 'Produtos',
          titulo: 'Produtos',
          apoio: 'Vendas confirmadas e produtos a receber no período.',
          tom: 'petroleo',
          rotuloTotal: 'Produtos no período',
          total: somarValores(listas.produtosPeriodo, hoje),
          vazio: 'Nenhuma venda ou produto a receber encontrado.',
          itens: listas.produtosPeriodo,
        },
      ];
    case 'comissoes': {
      // What was cancelled is listed, but nobody owes it.
      const devidas = listas.comissoesAgrupadas.filter((item) => !ehComissaoSemEfeito(item));
      // One commission with less open than its amount is enough: 100 with 60 open gives 'Pagas e a
      // pagar', while 100 with 100 open leaves 'Total'. Only `devidas` is searched, so a cancelled
      // commission can't change the label.
      const jaPagas = devidas.some((item) => lerItem(item, hoje).aberto < lerItem(item, hoje).valor);
      return [
        {
          icone: 'people-outline',
          sobretitulo: 'Comissões',
          titulo: 'Comissões',
          apoio: 'Comissões do período.',
          tom: 'violeta',
          rotuloTotal: jaPagas ? 'Pagas e a pagar' : 'Total',
          total: somarValores(devidas, hoje),
          vazio: 'Nenhuma comissão encontrada.',
          itens: listas.comissoesAgrupadas,
        },
      ];
    }
    // Tabs without lists of this kind, such as 'geral', end here; `linhasDasSecoes` then gives no
    // rows.
    default:
      return [];
  }
}

/**
 * A null `item` marks the head of a section, and checking it narrows the type. `posicao` starts
 * again in each section: one with two items followed by an empty one gives -1, 0, 1, -1, so it
 * can't serve as a key for the whole list by itself.
 */
export type Linha =
  { secao: Secao; item: null; posicao: -1 } | { secao: Secao; item: ItemFinanceiro; posicao: number };

/** The sections one below the other, each with its head, as one list. */
export const linhasDasSecoes = (secoes: readonly Secao[]): Linha[] =>
  secoes.flatMap((secao): Linha[] => [
    { secao, item: null, posicao: -1 },
    ...secao.itens.map((item, posicao) => ({ secao, item, posicao })),
  ]);
