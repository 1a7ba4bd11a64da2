import { dispensavel } from '@/lib/falhas';
import { comoLista } from '@/lib/valores';
import { buscarRegrasPagamentoEmpresaAdminMobile, type RegraPagamento } from '@/services/admin/empresa';
import { buscarFinanceiroAdminMobile, type RelatorioFinanceiro } from '@/services/admin/financeiro';
import type { AcessoPainel } from '@/services/guardaPainel';

import { consultaDoFiltro, type Filtros } from './modelo/filtros';
import { lerItem, marcarFontes, type ItemFinanceiro } from './modelo/leitura';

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
  await lerAosPoucos(relatorio, hoje);
  return { relatorio, regrasPagamento: comoLista<RegraPagamento>(regras) };
}

const POR_VEZ = 400;

/** A month of twenty thousand items is read in small bites, so that the waiting page goes on moving. */
async function lerAosPoucos(relatorio: RelatorioFinanceiro, hoje: string) {
  const itens = [
    ...comoLista<ItemFinanceiro>(relatorio.movimentacoes),
    ...comoLista<ItemFinanceiro>(relatorio.saidas),
    ...comoLista<ItemFinanceiro>(relatorio.a_receber),
    ...comoLista<ItemFinanceiro>(relatorio.comissoes),
    ...comoLista<ItemFinanceiro>(relatorio.produtos_vendas),
  ];
  for (let i = 0; i < itens.length; i += POR_VEZ) {
    if (i) await new Promise((pronto) => setTimeout(pronto, 0));
    for (const item of itens.slice(i, i + POR_VEZ)) lerItem(item, hoje);
  }
}
