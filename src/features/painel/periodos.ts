/*
 * Turns a chosen period and a moment into the first and last day, both included, and the label
 * shown for them, going by the local calendar.
 */
import { dataParaISO } from '@/lib/datas';

export const PERIODOS_PAINEL = [
  { valor: 'mes_passado', label: 'Mês passado' },
  { valor: 'mes_atual', label: 'Mês atual' },
  { valor: 'hoje', label: 'Hoje' },
  { valor: 'amanha', label: 'Amanhã' },
  { valor: 'proximo_mes', label: 'Próximo mês' },
] as const;

export type PeriodoPainel = (typeof PERIODOS_PAINEL)[number]['valor'];

export interface IntervaloDashboard {
  /** First and last day, YYYY-MM-DD. */
  inicio: string;
  fim: string;
  rotulo: string;
}

export function intervaloDashboard(periodo: PeriodoPainel, agora: Date): IntervaloDashboard {
  const rotulo = PERIODOS_PAINEL.find(({ valor }) => valor === periodo)?.label ?? 'Mês atual';
  const ano = agora.getFullYear();
  const mes = agora.getMonth();
  if (periodo === 'hoje' || periodo === 'amanha') {
    // Date carries the overflow: 31 December plus one becomes 1 January.
    const dia = dataParaISO(new Date(ano, mes, agora.getDate() + (periodo === 'amanha' ? 1 : 0)));
    return { inicio: dia, fim: dia, rotulo };
  }
  // Day 0 is the last day of the month before, so month lengths and leap years need no table;
  // month -1 rolls back to December.
  const passo = periodo === 'mes_passado' ? -1 : periodo === 'proximo_mes' ? 1 : 0;
  return {
    inicio: dataParaISO(new Date(ano, mes + passo, 1)),
    fim: dataParaISO(new Date(ano, mes + passo + 1, 0)),
    rotulo,
  };
}
