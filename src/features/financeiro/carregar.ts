import { dispensavel } from '@/lib/falhas';
import { comoLista } from '@/lib/valores';
import { buscarRegrasPagamentoEmpresaAdminMobile, type RegraPagamento } from '@/services/admin/empresa';
import { buscarFinanceiroAdminMobile, type RelatorioFinanceiro } from '@/services/admin/financeiro';
import type { AcessoPainel } from '@/services/guardaPainel';

import { consultaDoFiltro, type Filtros } from './modelo/filtros';
import { lerItem, marcarFontes, textoDeBusca, type ItemFinanceiro } from './modelo/leitura';

export interface Financas {
  relatorio: RelatorioFinanceiro;
  regrasPagamento: RegraPagamento[];
}

export async function carregarFinanceiro(
  { slug, token }: AcessoPainel,
  filtros: Filtros,
  hoje: string,
): Promise<Financas> {
  const [relatorio, { regras }] = await Promise.all([
    buscarFinanceiroAdminMobile(slug, token, consultaDoFiltro(filtros)),
    dispensavel(buscarRegrasPagamentoEmpresaAdminMobile(slug, token), { regras: [] }),
  ]);
  marcarFontes(relatorio);
  await aosPoucos(relatorio, 400, (item) => lerItem(item, hoje));
  return { relatorio, regrasPagamento: comoLista<RegraPagamento>(regras) };
}

/** A month of twenty thousand items is gone through in small bites, so that the page goes on moving. */
async function aosPoucos(
  relatorio: RelatorioFinanceiro,
  porVez: number,
  fazer: (item: ItemFinanceiro) => void,
) {
  const itens = [
    ...comoLista<ItemFinanceiro>(relatorio.movimentacoes),
    ...comoLista<ItemFinanceiro>(relatorio.saidas),
    ...comoLista<ItemFinanceiro>(relatorio.a_receber),
    ...comoLista<ItemFinanceiro>(relatorio.comissoes),
    ...comoLista<ItemFinanceiro>(relatorio.produtos_vendas),
  ];
  for (let i = 0; i < itens.length; i += porVez) {
    if (i) await new Promise((pronto) => setTimeout(pronto, 0));
    itens.slice(i, i + porVez).forEach(fazer);
  }
}

/** While the filters are being chosen: a first search would otherwise read every item at once. */
export const prepararBusca = ({ relatorio }: Financas, hoje: string) =>
  aosPoucos(relatorio, 100, (item) => textoDeBusca(item, lerItem(item, hoje)));
