import { iguais } from '@/lib/iguais';
import { ligado } from '@/lib/valores';
import type { JornadaProfissional } from '@/services/admin/jornadas';

/** A professional's week as it is edited: seven rows, Sunday first, each with its shift and its break. */

export const DIAS_SEMANA = [
  { dia_semana: 0, nome: 'Domingo', curto: 'Dom' },
  { dia_semana: 1, nome: 'Segunda', curto: 'Seg' },
  { dia_semana: 2, nome: 'Terça', curto: 'Ter' },
  { dia_semana: 3, nome: 'Quarta', curto: 'Qua' },
  { dia_semana: 4, nome: 'Quinta', curto: 'Qui' },
  { dia_semana: 5, nome: 'Sexta', curto: 'Sex' },
  { dia_semana: 6, nome: 'Sábado', curto: 'Sáb' },
] as const;

export interface DiaJornadaEditor {
  dia_semana: number;
  nome: string;
  curto: string;
  ativo: boolean;
  hora_inicio: string;
  hora_fim: string;
  intervalo_ativo: boolean;
  intervalo_inicio: string;
  intervalo_fim: string;
}

export type CampoHoraDia = 'hora_inicio' | 'hora_fim' | 'intervalo_inicio' | 'intervalo_fim';

/** What a field falls back to when it holds no time. */
export const HORAS_PADRAO: Record<CampoHoraDia, string> = {
  hora_inicio: '08:00',
  hora_fim: '17:00',
  intervalo_inicio: '12:00',
  intervalo_fim: '13:00',
};

export const jornadaEditorPadrao = (): DiaJornadaEditor[] =>
  DIAS_SEMANA.map((dia) => ({
    ...dia,
    ...HORAS_PADRAO,
    ativo: dia.dia_semana >= 1 && dia.dia_semana <= 5,
    intervalo_ativo: false,
  }));

/** "9:05" and "09:05:00" give "09:05"; what is no time gives the fallback. */
export function normalizarHora(valor: unknown, padrao = ''): string {
  const partes = /^(\d{1,2}):(\d{2})(?::\d{2})?$/.exec(String(valor ?? '').trim());
  if (!partes || Number(partes[1]) > 23 || Number(partes[2]) > 59) return padrao;
  return `${partes[1]!.padStart(2, '0')}:${partes[2]}`;
}

/** Minutes after midnight; NaN for what is no time. */
export function horaParaMinutos(valor: unknown): number {
  const [hora, minuto] = normalizarHora(valor).split(':').map(Number);
  return hora! * 60 + minuto!;
}

/** A shift may end with its day, which is stored as 24:00; so may an absence. */
export const fimDoTurno = ({ hora_fim }: Pick<DiaJornadaEditor, 'hora_fim'>): number =>
  hora_fim === '24:00' ? 24 * 60 : horaParaMinutos(hora_fim);

const cortar = (hora: unknown) => String(hora ?? '').slice(0, 5);

/** The stored entries of one professional as rows; a weekday without an entry is off. */
export function montarJornadaEditor(
  jornadas: readonly JornadaProfissional[],
  profissionalId: number,
): DiaJornadaEditor[] {
  const porDia = new Map(
    jornadas
      .filter((j) => Number(j.profissional_id) === profissionalId)
      .map((j) => [Number(j.dia_semana), j]),
  );
  return DIAS_SEMANA.map((dia) => {
    const salvo = porDia.get(dia.dia_semana);
    const hora = (campo: CampoHoraDia) => {
      const guardada = cortar(salvo?.[campo]);
      return normalizarHora(guardada) || guardada || HORAS_PADRAO[campo];
    };
    return {
      ...dia,
      ativo: ligado(salvo?.ativo),
      hora_inicio: hora('hora_inicio'),
      hora_fim: hora('hora_fim'),
      intervalo_ativo: Boolean(salvo?.intervalo_inicio && salvo.intervalo_fim),
      intervalo_inicio: hora('intervalo_inicio'),
      intervalo_fim: hora('intervalo_fim'),
    };
  });
}

/** The weekdays that were touched, changed back or not: they are saved as they stand here. */
export type DiasMudados = Readonly<Record<number, DiaJornadaEditor>>;

/** The changed weekdays over the stored ones, as they are by now; null when some were never read. */
export function comDiasMudados(
  lidos: readonly DiaJornadaEditor[] | null,
  mudados: DiasMudados,
): DiaJornadaEditor[] | null {
  const dias = DIAS_SEMANA.map(({ dia_semana }, i) => mudados[dia_semana] ?? lidos?.[i]);
  return dias.every((dia) => dia !== undefined) ? dias : null;
}

/** Without those that were changed back: what is left is checked. */
export const diasFeitos = (lidos: readonly DiaJornadaEditor[] | null, mudados: DiasMudados): DiasMudados =>
  Object.fromEntries(
    Object.entries(mudados).filter(([dia, mudado]) => !iguais(mudado, lidos?.[Number(dia)])),
  );

/** Why a day can't be saved as it is; empty when it can. */
export function problemaDoDia(dia: DiaJornadaEditor): string {
  if (!dia.ativo) return '';
  const [inicio, fim] = [horaParaMinutos(dia.hora_inicio), fimDoTurno(dia)];
  if (Number.isNaN(inicio + fim)) return `${dia.nome}: informe início e fim válidos.`;
  if (inicio >= fim) return `${dia.nome}: o fim da jornada precisa ser maior que o início.`;
  if (!dia.intervalo_ativo) return '';
  const [saida, volta] = [horaParaMinutos(dia.intervalo_inicio), horaParaMinutos(dia.intervalo_fim)];
  if (Number.isNaN(saida + volta)) return `${dia.nome}: informe saída e volta válidas para o intervalo.`;
  if (saida >= volta) return `${dia.nome}: a volta do intervalo precisa ser maior que a saída.`;
  if (saida <= inicio || volta >= fim)
    return `${dia.nome}: o intervalo precisa ficar completamente dentro da jornada.`;
  return '';
}

/** As the form's checks call a day. */
export const campoDoDia = ({ dia_semana }: DiaJornadaEditor): string => `dia-${dia_semana}`;

export function validarJornadaEditor(mudados: DiasMudados) {
  const dia = Object.values(mudados).find(problemaDoDia);
  return dia
    ? {
        campo: campoDoDia(dia),
        titulo: 'Revise a jornada',
        mensagem: problemaDoDia(dia),
        dia: dia.dia_semana,
      }
    : null;
}

/** The whole week, as the server replaces it. */
export function jornadaParaPayload(
  profissional_id: number,
  dias: readonly DiaJornadaEditor[],
): JornadaProfissional[] {
  return dias.map((dia) => {
    const { dia_semana, ativo } = dia;
    const hora = (campo: CampoHoraDia) => normalizarHora(dia[campo], dia[campo]);
    const comIntervalo = ativo && dia.intervalo_ativo;
    return {
      profissional_id,
      dia_semana,
      hora_inicio: ativo ? hora('hora_inicio') : '00:00',
      hora_fim: ativo ? hora('hora_fim') : '00:00',
      intervalo_inicio: comIntervalo ? hora('intervalo_inicio') : null,
      intervalo_fim: comIntervalo ? hora('intervalo_fim') : null,
      ativo,
    };
  });
}

/** The scale that a week's days share: from its earliest start to its latest end, in whole hours. */
export function escalaDaSemana(dias: readonly DiaJornadaEditor[]): { de: number; ate: number } | null {
  const turnos = dias
    .filter((dia) => dia.ativo)
    .map((dia) => [horaParaMinutos(dia.hora_inicio), fimDoTurno(dia)] as const)
    .filter(([inicio, fim]) => inicio < fim);
  if (!turnos.length) return null;
  return {
    de: Math.floor(Math.min(...turnos.map(([inicio]) => inicio)) / 60) * 60,
    ate: Math.ceil(Math.max(...turnos.map(([, fim]) => fim)) / 60) * 60,
  };
}

/** One tooth for each step of the scale: whether it is worked, breaks left out. */
export function dentesDoDia(
  dia: DiaJornadaEditor,
  { de, ate }: { de: number; ate: number },
  passo: 30 | 60,
): boolean[] {
  const [inicio, fim] = [horaParaMinutos(dia.hora_inicio), fimDoTurno(dia)];
  const saida = dia.intervalo_ativo ? horaParaMinutos(dia.intervalo_inicio) : NaN;
  const volta = horaParaMinutos(dia.intervalo_fim);
  return Array.from({ length: Math.ceil((ate - de) / passo) }, (_, i) => {
    // A tooth tells about its middle.
    const minuto = de + i * passo + passo / 2;
    return minuto >= inicio && minuto < fim && !(minuto >= saida && minuto < volta);
  });
}
