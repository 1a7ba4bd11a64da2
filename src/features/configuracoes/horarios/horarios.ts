import { horaValida } from '@/lib/datas';
import { intocados } from '@/lib/edicoes';
import type { Falta } from '@/lib/falta';
import type { HorarioFuncionamento } from '@/services/configuracoesExtras';

/** One range in which the company is open, as typed. */
export interface Intervalo {
  hora_inicio: string;
  hora_fim: string;
}

/** By the day's number, 0 being Sunday. A day without ranges is closed. */
export type Semana = Record<number, Intervalo[]>;

export const DIAS_FUNCIONAMENTO = [
  { dia: 1, label: 'Segunda' },
  { dia: 2, label: 'Terça' },
  { dia: 3, label: 'Quarta' },
  { dia: 4, label: 'Quinta' },
  { dia: 5, label: 'Sexta' },
  { dia: 6, label: 'Sábado' },
  { dia: 0, label: 'Domingo' },
] as const;
export const INTERVALO_PADRAO: Intervalo = { hora_inicio: '09:00', hora_fim: '18:00' };
export const MAX_INTERVALOS_POR_DIA = 4;

const aHora = (hora: unknown) => String(hora ?? '').slice(0, 5);

export function lerSemana(horarios: readonly HorarioFuncionamento[]): Semana {
  const semana: Semana = Object.fromEntries(DIAS_FUNCIONAMENTO.map(({ dia }) => [dia, []]));
  for (const { dia_semana, hora_inicio, hora_fim } of horarios) {
    (semana[Number(dia_semana)] ??= []).push({ hora_inicio: aHora(hora_inicio), hora_fim: aHora(hora_fim) });
  }
  return semana;
}

/** The company's complete set of ranges. */
export const montarHorarios = (semana: Semana): HorarioFuncionamento[] =>
  Object.entries(semana)
    .map(([dia, intervalos]) => ({ dia_semana: Number(dia), intervalos }))
    .sort((a, b) => a.dia_semana - b.dia_semana)
    .flatMap(({ dia_semana, intervalos }) =>
      intervalos.map(({ hora_inicio, hora_fim }) => ({ dia_semana, hora_inicio, hora_fim })),
    );

export const campoDoDia = (dia: number): string => `dia-${dia}`;

/** The first problem of the days that were changed, in the order in which they are shown. */
export function validar(semana: Semana, guardada: Semana | null): Falta | null {
  // A day may be stored as open until 24:00: then that is a closing time, also beside another opening.
  const fechamentos = new Set(
    Object.values(guardada ?? {})
      .flat()
      .map(({ hora_fim }) => hora_fim),
  );
  for (const { dia, label } of DIAS_FUNCIONAMENTO) {
    if (intocados(semana, guardada, dia)) continue;
    const problema = problemaDoDia(semana[dia] ?? [], fechamentos);
    if (problema) return { campo: campoDoDia(dia), mensagem: `${label}: ${problema}` };
  }
  return null;
}

function problemaDoDia(intervalos: readonly Intervalo[], fechamentos: ReadonlySet<string>): string {
  let fechou = '';
  for (const { hora_inicio, hora_fim } of [...intervalos].sort((a, b) =>
    a.hora_inicio < b.hora_inicio ? -1 : 1,
  )) {
    if (!horaValida(hora_inicio) || !(horaValida(hora_fim) || fechamentos.has(hora_fim))) {
      return 'preencha abertura e fechamento no formato HH:MM.';
    }
    if (hora_fim <= hora_inicio) return 'o fechamento precisa ser depois da abertura.';
    if (hora_inicio < fechou) return 'há intervalos sobrepostos.';
    fechou = hora_fim;
  }
  return '';
}

/** Monday's ranges for the rest of the working week. */
export const copiarSegunda = (semana: Semana): Semana =>
  Object.fromEntries(
    [2, 3, 4, 5].map((dia) => [dia, (semana[1] ?? []).map((intervalo) => ({ ...intervalo }))]),
  );

export const comMaisUm = (intervalos: readonly Intervalo[]): Intervalo[] => [
  ...intervalos,
  { hora_inicio: intervalos.at(-1)?.hora_fim || '14:00', hora_fim: '18:00' },
];
