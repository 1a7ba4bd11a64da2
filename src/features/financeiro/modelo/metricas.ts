import { comoLista } from '@/lib/valores';
import type { LinhaStatus, RelatorioFinanceiro } from '@/services/admin/financeiro';

import { montante } from './item';

const maiorPor = <T extends object>(lista: readonly T[] | null | undefined, campo: keyof T): T | undefined =>
  [...comoLista(lista)].sort((a, b) => montante(b[campo]) - montante(a[campo]))[0];

const parte = (valor: number, total: number): number => (total > 0 ? (valor / total) * 100 : 0);

/** The agenda's production in the period, as the server counted it. */
export function metricasRelatorio(r: RelatorioFinanceiro) {
  const contar = (...status: string[]) =>
    comoLista(r.por_status)
      .filter((linha) => status.includes(String(linha.status ?? '').toLowerCase()))
      .reduce((soma, linha) => soma + quantidadeDe(linha), 0);
  const totalDiduramentos = montante(r.resumo?.total_agendamentos);
  const concluidos = montante(r.resumo?.qtd_concluidos) || contar('concluido', 'concluído');
  const confirmados = contar('confirmado');
  const cancelados = contar('cancelado') || montante(r.resumo?.qtd_cancelados);
  const clientes = comoLista(r.top_clientes);
  const clientesRecorrentes = clientes.filter((cliente) => montante(cliente.quantidade) >= 2).length;
  return {
    totalDiduramentos,
    concluidos,
    confirmados,
    cancelados,
    taxaConversao: parte(concluidos, totalDiduramentos),
    taxaConfirmacao: parte(confirmados + concluidos, totalDiduramentos),
    taxaCancelamento: parte(cancelados, totalDiduramentos),
    perdaCancelamentos: montante(r.resumo?.valor_cancelado),
    topProfissionalFaturamento: maiorPor(r.por_profissional, 'entrada_consolidada'),
    topProfissionalAtendimentos: maiorPor(r.por_profissional, 'quantidade'),
    topServicoFaturamento: maiorPor(r.por_servico, 'entrada_consolidada'),
    topServicoVolume: maiorPor(r.por_servico, 'quantidade'),
    clientesRecorrentes,
    taxaRecorrenciaTopClientes: parte(clientesRecorrentes, clientes.length),
  };
}
export type MetricasRelatorio = ReturnType<typeof metricasRelatorio>;

const quantidadeDe = (linha: LinhaStatus) =>
  montante(linha.quantidade) || montante(linha.total_agendamentos) || montante(linha.qtd);

/** "66,7%", halves up. */
export const formatarPercentual = (valor: unknown): string =>
  `${(Math.round(montante(valor) * 10 + 1e-9) / 10).toFixed(1).replace('.', ',')}%`;
