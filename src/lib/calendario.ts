/*
 * Cuts a month text out of a day, then steps it, names it or lays it out in weeks by way of its
 * first day.
 */
import { dataParaISO, lerDia, MESES } from './datas';

/** A month as "2025-03". */
type Mes = string;

export const mesDe = (dia: string, hoje: string): Mes => (lerDia(dia) ? dia : hoje).slice(0, 7);

/**
 * The text must name a real month: for anything else lerDia gives null and the callers throw.
 */
const primeiroDia = (mes: Mes) => lerDia(`${mes}-01`)!;

export function outroMes(mes: Mes, diferenca: number): Mes {
  const data = primeiroDia(mes);
  // From day 1 the step can't spill over, as 31 January plus a month would into March; month -1
  // becomes December of the year before.
  data.setMonth(data.getMonth() + diferenca);
  return dataParaISO(data).slice(0, 7);
}

export function nomeDoMes(mes: Mes): string {
  const data = primeiroDia(mes);
  return `${MESES[data.getMonth()]} de ${data.getFullYear()}`;
}

/** Whole weeks from Sunday on; null where the month hasn't begun or is over. */
export function semanasDoMes(mes: Mes): (string | null)[][] {
  const inicio = primeiroDia(mes);
  // Day 0 of the following month is the last day of this one.
  const total = new Date(inicio.getFullYear(), inicio.getMonth() + 1, 0).getDate();
  const celulas: (string | null)[] = [
    ...Array<null>(inicio.getDay()).fill(null),
    ...Array.from({ length: total }, (_, i) => `${mes}-${String(i + 1).padStart(2, '0')}`),
  ];
  while (celulas.length % 7) celulas.push(null);
  return Array.from({ length: celulas.length / 7 }, (_, i) => celulas.slice(i * 7, i * 7 + 7));
}
