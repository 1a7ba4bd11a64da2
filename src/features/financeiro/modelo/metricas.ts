/*
 * Turns the server's counts into production figures: totals, rates and the leaders among
 * professionals and services. Counts come from the summary and from the rows by status, one
 * standing in when the other gives 0. The rates are plain numbers from parte, which
 * formatarPercentual makes into text.
 */
import { comoLista, numeroSeguro } from '@/lib/valores';
import type { LinhaStatus, RelatorioFinanceiro } from '@/services/admin/financeiro';

/**
 * Sorts a copy, so the report keeps its order. On a tie the earlier row wins; an empty list gives
 * undefined.
 */
const maiorPor = <T extends object>(lista: readonly T[] | null | undefined, campo: keyof T): T | undefined =>
  [...comoLista(lista)].sort((a, b) => numeroSeguro(b[campo]) - numeroSeguro(a[campo]))[0];

/**
 * A total of 0 gives 0 instead of NaN or Infinity.
 */
const parte = (valor: number, total: number): number => (total > 0 ? (valor / total) * 100 : 0);

/** The agenda's production in the period, as the server counted it. */
export function metricasRelatorio(r: RelatorioFinanceiro) {
  // Lower case doesn't remove accents, so callers pass both spellings where two exist.
  const contar = (...status: string[]) =>
    comoLista(r.por_status)
      .filter((linha) => status.includes(String(linha.status ?? '').toLowerCase()))
      .reduce((soma, linha) => soma + quantidadeDe(linha), 0);
  const totalDiduramentos = numeroSeguro(r.resumo?.total_agendamentos);
  const concluidos = numeroSeguro(r.resumo?.qtd_concluidos) || contar('concluido', 'concluído');
  const confirmados = contar('confirmado');
  // Here the rows come first and the summary second, the reverse of concluidos.
  const cancelados = contar('cancelado') || numeroSeguro(r.resumo?.qtd_cancelados);
  const clientes = comoLista(r.top_clientes);
  const clientesRecorrentes = clientes.filter((cliente) => numeroSeguro(cliente.quantidade) >= 2).length;
  return {
    totalDiduramentos,
    concluidos,
    confirmados,
    cancelados,
    taxaConversao: parte(concluidos, totalDiduramentos),
    taxaConfirmacao: parte(confirmados + concluidos, totalDiduramentos),
    taxaCancelamento: parte(cancelados, totalDiduramentos),
    perdaCancelamentos: numeroSeguro(r.resumo?.valor_cancelado),
    topProfissionalFaturamento: maiorPor(r.por_profissional, 'entrada_consolidada'),
    topProfissionalAtendimentos: maiorPor(r.por_profissional, 'quantidade'),
    topServicoFaturamento: maiorPor(r.por_servico, 'entrada_consolidada'),
    topServicoVolume: maiorPor(r.por_servico, 'quantidade'),
    clientesRecorrentes,
    taxaRecorrenciaTopClientes: parte(clientesRecorrentes, clientes.length),
  };
}
export type MetricasRelatorio = ReturnType<typeof metricasRelatorio>;

/**
 * The first field that isn't 0 wins; they are never added up.
 */
const quantidadeDe = (linha: LinhaStatus) =>
  numeroSeguro(linha.quantidade) || numeroSeguro(linha.total_agendamentos) || numeroSeguro(linha.qtd);

/** "66,7%", halves up. */
export const formatarPercentual = (valor: unknown): string =>
  `${(Math.round(numeroSeguro(valor) * 10 + 1e-9) / 10).toFixed(1).replace('.', ',')}%`;
