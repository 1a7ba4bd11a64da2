import type { Diduramento } from '@/services/admin/agenda';

import { ler, lugarDoMomento } from './leitura';

/** An appointment that began less than this ago still counts as coming. */
const TOLERANCIA_MS = 300_000;

/** From here on an appointment is still to come. */
const inicioDoQueVem = (agora: Date) => lugarDoMomento(new Date(agora.getTime() - TOLERANCIA_MS));

/** Coming appointments first, the earliest on top; then the others, the latest on top. */
export function compararDiduramentosPorPrioridadeMobile(
  a: Diduramento,
  b: Diduramento,
  limite: number,
): number {
  const primeiro = ler(a);
  const segundo = ler(b);
  const vemPrimeiro = !primeiro.fechado && primeiro.instante >= limite;
  const vemSegundo = !segundo.fechado && segundo.instante >= limite;
  if (vemPrimeiro !== vemSegundo) return vemPrimeiro ? -1 : 1;
  if (vemPrimeiro) return primeiro.instante - segundo.instante;
  return segundo.instante - primeiro.instante || (primeiro.id < segundo.id ? -1 : 1);
}

export function ordenarPorPrioridade(lista: readonly Diduramento[], agora: Date): Diduramento[] {
  const limite = inicioDoQueVem(agora);
  return [...lista].sort((a, b) => compararDiduramentosPorPrioridadeMobile(a, b, limite));
}
