/*
 * Fetches the period's report and the company's payment rules, and goes through the report's items
 * a few at a time so that later steps find them already read. The report is essential: if it
 * fails, the whole load fails. The rules are not, and fall back to those of the previous load, or
 * to null.
 */
import { aosPoucos } from '@/lib/aosPoucos';
import { dispensavel } from '@/lib/falhas';
import { comoLista } from '@/lib/valores';
import { buscarRegrasPagamentoEmpresaAdminMobile, type RegraPagamento } from '@/services/admin/empresa';
import { buscarFinanceiroAdminMobile, type RelatorioFinanceiro } from '@/services/admin/financeiro';
import type { AcessoPainel } from '@/services/sessao/guardaPainel';

import { consultaDoFiltro, type Filtros } from './modelo/filtros';
import type { ItemFinanceiro } from './modelo/item';
import { lerItem, marcarFontes, textoDeBusca } from './modelo/leitura';

export interface Financas {
  relatorio: RelatorioFinanceiro;
  /** Null: they couldn't be read. */
  regrasPagamento: RegraPagamento[] | null;
}

/** The period's report, its items read once. */
export async function lerRelatorio(
  { slug, token }: AcessoPainel,
  filtros: Filtros,
  hoje: string,
): Promise<RelatorioFinanceiro> {
  const relatorio = await buscarFinanceiroAdminMobile(slug, token, consultaDoFiltro(filtros));
  // Sources are marked before any item is read.
  marcarFontes(relatorio);
  // A month can have twenty thousand items.
  await aosPoucos(itensDe(relatorio), (item) => lerItem(item, hoje));
  return relatorio;
}

export async function carregarFinanceiro(
  acesso: AcessoPainel,
  filtros: Filtros,
  hoje: string,
  antes?: Financas,
): Promise<Financas> {
  // Both requests start together, so neither waits for the other.
  const [relatorio, regrasPagamento] = await Promise.all([
    lerRelatorio(acesso, filtros, hoje),
    dispensavel(
      buscarRegrasPagamentoEmpresaAdminMobile(acesso.slug, acesso.token).then(({ regras }) => regras),
      antes?.regrasPagamento ?? null,
    ),
  ]);
  return { relatorio, regrasPagamento };
}

/**
 * Loading and search preparation both go through this, so they cover the same five lists.
 * `comoLista` comes before each spread because spreading a missing list would throw.
 */
const itensDe = (relatorio: RelatorioFinanceiro) => [
  ...comoLista<ItemFinanceiro>(relatorio.movimentacoes),
  ...comoLista<ItemFinanceiro>(relatorio.saidas),
  ...comoLista<ItemFinanceiro>(relatorio.a_receber),
  ...comoLista<ItemFinanceiro>(relatorio.comissoes),
  ...comoLista<ItemFinanceiro>(relatorio.produtos_vendas),
];

/** While the filters are being chosen: a first search would otherwise read every item at once. */
export const prepararBusca = ({ relatorio }: Financas, hoje: string) =>
  aosPoucos(itensDe(relatorio), (item) => textoDeBusca(item, lerItem(item, hoje)));
