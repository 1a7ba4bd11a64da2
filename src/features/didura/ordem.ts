import type { Diduramento } from '@/services/admin/agenda';

import { ler, lugarDoMomento, type Leitura } from './leitura';

/** An appointment that began less than this ago still counts as coming. */
const TOLERANCIA_MS = 300_000;

/** From here on an appointment is still to come. */
const inicioDoQueVem = (agora: Date) => lugarDoMomento(new Date(agora.getTime() - TOLERANCIA_MS));

/** Coming appointments first, the earliest on top; then the others, the latest on top. */
export function compararDiduramentosPorPrioridadeMobile(
  primeiro: Leitura,
  segundo: Leitura,
  limite: number,
): number {
  const vemPrimeiro = !primeiro.fechado && primeiro.instante >= limite;
  const vemSegundo = !segundo.fechado && segundo.instante >= limite;
  if (vemPrimeiro !== vemSegundo) return vemPrimeiro ? -1 : 1;
  if (vemPrimeiro) return primeiro.instante - segundo.instante;
  return segundo.instante - primeiro.instante || (primeiro.id < segundo.id ? -1 : 1);
}

interface Ordenada {
  minuto: number;
  lista: readonly Diduramento[];
}
const ordenadas = new WeakMap<readonly Diduramento[], Ordenada>();

/** Thousands are sorted once: at every key that is typed the order is still the same, until the minute ends. */
export function ordenarPorPrioridade(lista: readonly Diduramento[], agora: Date): readonly Diduramento[] {
  const limite = inicioDoQueVem(agora);
  // Appointments begin on a full minute.
  const minuto = Math.ceil(limite / 60);
  const pronta = ordenadas.get(lista);
  if (pronta?.minuto === minuto) return pronta.lista;
  const ordenada = lista
    .map((agendamento) => ({ agendamento, lido: ler(agendamento) }))
    .sort((a, b) => compararDiduramentosPorPrioridadeMobile(a.lido, b.lido, limite))
    .map(({ agendamento }) => agendamento);
  for (const dela of [lista, ordenada]) ordenadas.set(dela, { minuto, lista: ordenada });
  return ordenada;
}

/** The same for a list of open ones alone, where what was never concluded is looked for: what has passed stands on top. */
export function passadosPrimeiro(ordenada: Diduramento[], agora: Date): Diduramento[] {
  const limite = inicioDoQueVem(agora);
  const passados = ordenada.findIndex((agendamento) => ler(agendamento).instante < limite);
  return passados > 0 ? [...ordenada.slice(passados), ...ordenada.slice(0, passados)] : ordenada;
}
