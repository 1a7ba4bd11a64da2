/*
 * Sorts, words and checks absences. Stored records are turned into text with fallbacks for missing
 * values, while drafts are kept in order by `comDia` and checked by `problemaDaExcecao` before a
 * save. Dates and times are compared as text, which works because they are written largest unit
 * first with fixed digits.
 */
import { formatarData } from '@/lib/datas';
import { acharFalta, type Falta } from '@/lib/falta';
import { ligado } from '@/lib/valores';
import type { BloqueioProfissional } from '@/services/admin/jornadas';

import type { RascunhoBloqueio } from '../bloqueios';
import { fimDoTurno } from '../semana';
import { validarHora } from './expediente';

/** Absences as this screen lists and checks them. */

export const ordenarBloqueios = (bloqueios: readonly BloqueioProfissional[]): BloqueioProfissional[] =>
  [...bloqueios].sort((a, b) => {
    // Puts the latest start first. A missing date counts as empty text, which is smaller than any
    // date, and so goes last.
    const [de, com] = [String(a.data_inicio ?? ''), String(b.data_inicio ?? '')];
    return de < com ? 1 : de > com ? -1 : 0;
  });

/**
 * The first ten characters are the date, so a time stored after it is cut off.
 */
export const dataDoBloqueio = (data: unknown): string =>
  formatarData(String(data ?? '').slice(0, 10), { vazio: '-' });

const hora = (valor: unknown) => String(valor ?? '').slice(0, 5) || '--:--';

export const tituloDoBloqueio = (b: BloqueioProfissional): string =>
  `${dataDoBloqueio(b.data_inicio)} até ${dataDoBloqueio(b.data_fim)}`;

export const horasDoBloqueio = (b: BloqueioProfissional): string =>
  ligado(b.dia_inteiro) ? 'Dia inteiro' : `${hora(b.hora_inicio)} às ${hora(b.hora_fim)}`;

const validarData = (texto: string) => /^\d{4}-\d{2}-\d{2}$/.test(texto.trim());

/**
 * Equal dates pass, as an absence of one day needs, but equal hours are a fault: 09:00 to 09:00
 * would cover no time. The hours count only when the absence is not for the whole day.
 */
export function problemaDaExcecao(b: RascunhoBloqueio): Falta | null {
  // Keeps the name of the first malformed date, so with both wrong the fault points to the start.
  const semData = (['data_inicio', 'data_fim'] as const).find((campo) => !validarData(b[campo]));
  const semHora = !validarHora(b.hora_inicio) || Number.isNaN(fimDoTurno(b));
  return acharFalta([
    [!b.profissional_id, 'profissional_id', 'Selecione um profissional.'],
    [semData !== undefined, semData ?? '', 'Use data no formato AAAA-MM-DD.'],
    [
      b.data_inicio > b.data_fim,
      'data_fim',
      'A data final deve ser maior ou igual à inicial.',
      'data_inicio',
    ],
    [!b.dia_inteiro && semHora, 'horas', 'Informe hora inicial e final do bloqueio.'],
    [!b.dia_inteiro && b.hora_inicio >= b.hora_fim, 'horas', 'A hora final deve ser maior que a inicial.'],
  ]);
}

export type CampoData = 'data_inicio' | 'data_fim';

/** The other end follows when the chosen day passes it. */
export const comDia = (b: RascunhoBloqueio, campo: CampoData, dia: string): RascunhoBloqueio => ({
  ...b,
  data_inicio: campo === 'data_inicio' || dia < b.data_inicio ? dia : b.data_inicio,
  data_fim: campo === 'data_fim' || dia > b.data_fim ? dia : b.data_fim,
});
