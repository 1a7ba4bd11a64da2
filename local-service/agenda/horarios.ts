/*
 * Turns stored clock times into minutes after midnight and works out a professional's day from
 * them. The shift comes from the weekday's record, and its pauses join the break with the absences
 * of that date. Callers compare the resulting ranges for overlap, so both sides must be in minutes
 * of the same day.
 */
import { diaDaSemana } from '@/lib/datas';

import { equipe } from '../equipe/amostra';
import type { Estado } from '../nucleo/estado';
import { ligado } from '../nucleo/registros';

/** When a professional works on a day. */

export interface Faixa {
  /** Minutes after midnight. */
  inicio: number;
  fim: number;
}

/**
 * Seconds are cut off, so 09:30:00 gives 9 * 60 + 30 = 570; a null time gives 0.
 */
export const minutosDe = (hora: unknown): number => {
  const [h = 0, m = 0] = String(hora ?? '')
    .slice(0, 5)
    .split(':')
    .map(Number);
  return h * 60 + m;
};

export const horaDe = (minutos: number): string =>
  `${String(Math.floor(minutos / 60)).padStart(2, '0')}:${String(minutos % 60).padStart(2, '0')}`;

/** Touching ends don't overlap. */
export const ocupado = (a: Faixa, b: Faixa): boolean => a.inicio < b.fim && a.fim > b.inicio;

/**
 * Leaves the year-first date, whose text order is also its calendar order.
 */
const cortar = (data: unknown) => String(data ?? '').slice(0, 10);

/** The absences in force on a day. */
export const ausencias = (estado: Estado, profissionalId: number, data: string): Faixa[] =>
  equipe(estado)
    .bloqueios.filter(
      (b) =>
        ligado(b.ativo) &&
        Number(b.profissional_id) === profissionalId &&
        cortar(b.data_inicio) <= data &&
        cortar(b.data_fim) >= data,
    )
    .map((b) =>
      ligado(b.dia_inteiro)
        ? { inicio: 0, fim: 24 * 60 }
        : { inicio: minutosDe(b.hora_inicio), fim: minutosDe(b.hora_fim) },
    );

/** The day's shift with its break and absences; null on a day off. */
export function turno(
  estado: Estado,
  profissionalId: number,
  data: string,
): (Faixa & { pausas: Faixa[] }) | null {
  const jornada = equipe(estado).jornadas.find(
    (j) => Number(j.profissional_id) === profissionalId && Number(j.dia_semana) === diaDaSemana(data),
  );
  if (!jornada || !ligado(jornada.ativo)) return null;
  const { intervalo_inicio: de, intervalo_fim: ate } = jornada;
  // The break counts only when both its ends are filled in.
  const intervalo = de && ate ? [{ inicio: minutosDe(de), fim: minutosDe(ate) }] : [];
  return {
    inicio: minutosDe(jornada.hora_inicio),
    fim: minutosDe(jornada.hora_fim),
    pausas: [...intervalo, ...ausencias(estado, profissionalId, data)],
  };
}
