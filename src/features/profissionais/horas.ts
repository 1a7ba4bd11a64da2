import type { JornadaProfissional } from '@/services/admin/jornadas';

/** The whole team's stored hours, and whose they are. */
export interface HorasLidas {
  jornadas: JornadaProfissional[];
  /** Who was on the team when they were read: of anybody newer nothing is known. */
  de: number[];
}

/** Somebody's stored hours; null when they were never read, and then nothing may be saved over them. */
export const horasDe = (lidas: HorasLidas | null, profissionalId: number): JornadaProfissional[] | null =>
  lidas?.de.includes(profissionalId)
    ? lidas.jornadas.filter((j) => Number(j.profissional_id) === profissionalId)
    : null;

/** What was just read of the whole team; where that failed, nobody's old hours may be saved over. */
export const horasLidas = (
  jornadas: JornadaProfissional[] | null,
  equipe: readonly { id: unknown }[],
): HorasLidas | null => jornadas && { jornadas, de: equipe.map(({ id }) => Number(id)) };

/** Puts in the week that was just saved, so that a reload that fails doesn't bring the old one back. */
export const comSemana = (
  lidas: HorasLidas | null,
  profissionalId: number,
  semana: JornadaProfissional[],
): HorasLidas => ({
  jornadas: [
    ...(lidas?.jornadas ?? []).filter((j) => Number(j.profissional_id) !== profissionalId),
    ...semana,
  ],
  de: [...new Set([...(lidas?.de ?? []), profissionalId])],
});
