import { dataParaISO, formatarData, lerDia, somarDias } from '@/lib/datas';
import { acharFalta } from '@/lib/falta';
import type { OpcaoFiltroFinanceiro } from '@/services/admin/financeiro';

import { normalizarTextoFinanceiro, STATUS_QUITADOS_FINANCEIRO, type ItemFinanceiro } from './item';
import { formasDoItem, lerItem, textoDeBusca } from './leitura';
import {
  FORMAS_PAGAMENTO_FILTRO,
  ORIGENS_FINANCEIRAS,
  PERIODOS_FINANCEIRO,
  rotuloDe,
  STATUS_FINANCEIRO,
  type Periodo,
} from './tabelas';

/** The period and what narrows it. The server applies the first five, and four of the status values. */
export interface Filtros {
  periodo: Periodo;
  dataInicio: string;
  dataFim: string;
  /** Empty for all. */
  profissionalId: string;
  servicoId: string;
  statusFiltro: string;
  origemFiltro: string;
  pagamentoFiltro: string;
  busca: string;
}

export interface Opcoes {
  profissionais: OpcaoFiltroFinanceiro[];
  servicos: OpcaoFiltroFinanceiro[];
}

/** The days of a preset, both included; any other one is the current month. */
export function intervaloPeriodo(periodo: string, hoje: string): { inicio: string; fim: string } {
  const mes = (diferenca: number) => {
    const data = lerDia(hoje)!;
    const [ano, m] = [data.getFullYear(), data.getMonth() + diferenca];
    return { inicio: dataParaISO(new Date(ano, m, 1)), fim: dataParaISO(new Date(ano, m + 1, 0)) };
  };
  switch (periodo) {
    case 'hoje':
      return { inicio: hoje, fim: hoje };
    case 'ontem':
      return { inicio: somarDias(hoje, -1), fim: somarDias(hoje, -1) };
    case '7dias':
      return { inicio: somarDias(hoje, -6), fim: hoje };
    case '30dias':
      return { inicio: somarDias(hoje, -29), fim: hoje };
    case 'mespassado':
      return mes(-1);
    default:
      return mes(0);
  }
}

export function filtrosIniciais(hoje: string): Filtros {
  const { inicio, fim } = intervaloPeriodo('mes', hoje);
  return {
    periodo: 'mes',
    dataInicio: inicio,
    dataFim: fim,
    profissionalId: '',
    servicoId: '',
    statusFiltro: 'todos',
    origemFiltro: 'todas',
    pagamentoFiltro: 'todas',
    busca: '',
  };
}

/** What is wrong with the chosen days, or null. */
export function conferirPeriodo({ dataInicio, dataFim }: Filtros) {
  const formato = 'Use as datas no formato AAAA-MM-DD.';
  return acharFalta([
    [!lerDia(dataInicio), 'dataInicio', formato],
    [!lerDia(dataFim), 'dataFim', formato],
    [dataInicio > dataFim, 'dataFim', 'A data final deve ser maior ou igual à inicial.', 'dataInicio'],
  ]);
}

const STATUS_DO_SERVIDOR = ['agendado', 'confirmado', 'concluido', 'cancelado'];

/** What the report is asked for. */
export const consultaDoFiltro = (filtros: Filtros) => ({
  data_inicio: filtros.dataInicio,
  data_fim: filtros.dataFim,
  profissional_id: filtros.profissionalId || undefined,
  servico_id: filtros.servicoId || undefined,
  status: STATUS_DO_SERVIDOR.includes(filtros.statusFiltro) ? filtros.statusFiltro : 'todos',
});

type FiltroLocal = Pick<Filtros, 'statusFiltro' | 'origemFiltro' | 'pagamentoFiltro' | 'busca'>;

/** Whether the lists hold less than the server's own totals. */
export const filtroLocalAtivo = (filtros: FiltroLocal): boolean =>
  filtros.statusFiltro !== 'todos' ||
  filtros.origemFiltro !== 'todas' ||
  filtros.pagamentoFiltro !== 'todas' ||
  normalizarTextoFinanceiro(filtros.busca) !== '';

/** The test that every item of the report has to pass. */
export function filtroFinanceiroAtivo(filtros: FiltroLocal, hoje: string): (item: ItemFinanceiro) => boolean {
  const { statusFiltro, origemFiltro, pagamentoFiltro } = filtros;
  const busca = normalizarTextoFinanceiro(filtros.busca);
  if (!filtroLocalAtivo(filtros)) return () => true;
  return (item) => {
    const leitura = lerItem(item, hoje);
    if (statusFiltro !== 'todos' && leitura.status !== statusFiltro) {
      if (statusFiltro !== 'pago' || !STATUS_QUITADOS_FINANCEIRO.has(leitura.status)) return false;
    }
    if (origemFiltro !== 'todas' && leitura.origem !== origemFiltro) return false;
    if (pagamentoFiltro !== 'todas' && !formasDoItem(item).includes(pagamentoFiltro)) return false;
    return !busca || textoDeBusca(item, leitura).includes(busca);
  };
}

const data = (dia: string) => formatarData(dia, { vazio: 'Não informado' });

export const textoPeriodo = ({ dataInicio, dataFim }: Filtros): string =>
  dataInicio === dataFim ? data(dataInicio) : `${data(dataInicio)} até ${data(dataFim)}`;

/** The chosen professional or service; none when the report no longer offers it. */
export const opcaoEscolhida = (lista: readonly OpcaoFiltroFinanceiro[], id: string) =>
  lista.find((opcao) => id !== '' && String(opcao.id) === id);

export function resumoFiltros(filtros: Filtros, { profissionais, servicos }: Opcoes): string {
  const { profissionalId, servicoId, statusFiltro, busca } = filtros;
  return [
    // First, where the line is never cut: a few found items would else read as all of the period's.
    ...(normalizarTextoFinanceiro(busca) ? [`“${busca}”`] : []),
    rotuloDe(PERIODOS_FINANCEIRO, filtros.periodo) ?? 'Período',
    statusFiltro === 'todos' ? 'Todos status' : (rotuloDe(STATUS_FINANCEIRO, statusFiltro) ?? statusFiltro),
    rotuloDe(ORIGENS_FINANCEIRAS, filtros.origemFiltro) ?? 'Todas',
    rotuloDe(FORMAS_PAGAMENTO_FILTRO, filtros.pagamentoFiltro) ?? 'Todas',
    profissionalId
      ? opcaoEscolhida(profissionais, profissionalId)?.nome || 'Profissional filtrado'
      : 'Todos profissionais',
    servicoId ? opcaoEscolhida(servicos, servicoId)?.nome || 'Item filtrado' : 'Todos itens',
  ].join(' · ');
}
