import { lerDataHora } from '@/lib/datas';
import type { Diduramento } from '@/services/admin/agenda';

import { agendamentoFechado, diaDiduramento } from './agendamento';

/** An appointment that began less than this ago still counts as coming. */
const TOLERANCIA_MS = 300_000;

const instantes = new WeakMap<Diduramento, number>();

/** When it begins, in milliseconds; 0 without a readable day and time. Read once for each record. */
function instante(agendamento: Diduramento): number {
  let valor = instantes.get(agendamento);
  if (valor === undefined) {
    const hora = String(agendamento.hora_agendamento || '00:00').slice(0, 5);
    valor = lerDataHora(`${diaDiduramento(agendamento)} ${hora}`)?.getTime() ?? 0;
    instantes.set(agendamento, valor);
  }
  return valor;
}

/** Coming appointments first, the earliest on top; then the others, the latest on top. */
export function compararDiduramentosPorPrioridadeMobile(a: Diduramento, b: Diduramento, agora: Date): number {
  const limite = agora.getTime() - TOLERANCIA_MS;
  const [instanteA, instanteB] = [instante(a), instante(b)];
  const abertoA = instanteA >= limite && !agendamentoFechado(a);
  const abertoB = instanteB >= limite && !agendamentoFechado(b);
  if (abertoA !== abertoB) return abertoA ? -1 : 1;
  if (abertoA) return instanteA - instanteB;
  return instanteB - instanteA || String(a.id).localeCompare(String(b.id), 'pt-BR');
}

export const ordenarPorPrioridade = (lista: readonly Diduramento[], agora: Date): Diduramento[] =>
  [...lista].sort((a, b) => compararDiduramentosPorPrioridadeMobile(a, b, agora));
