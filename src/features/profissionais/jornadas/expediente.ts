import { intocados } from '@/lib/edicoes';
import { mensagemLegivel } from '@/lib/falhas';
import type { Falta } from '@/lib/falta';
import { ligado } from '@/lib/valores';
import type { ErroHorario, HorarioDia, JornadaProfissional } from '@/services/admin/jornadas';

import {
  campoDoDia,
  DIAS_SEMANA,
  HORAS_PADRAO,
  problemaDoDia,
  type DiaJornadaEditor,
  type DiasMudados,
} from '../semana';

/** Weekdays as this screen edits them: one shift each. The stored break is only carried along. */

const TURNO = { hora_inicio: '08:00', hora_fim: '18:00' };

const padrao = (dia: (typeof DIAS_SEMANA)[number]): DiaJornadaEditor => ({
  ...dia,
  ...HORAS_PADRAO,
  ...TURNO,
  ativo: dia.dia_semana >= 1 && dia.dia_semana <= 5,
  intervalo_ativo: false,
});

const cortar = (hora: unknown) => String(hora ?? '').slice(0, 5);

/** A professional's stored entries as rows; a weekday without one is as in a common week. */
export const expedienteDe = (jornadas: readonly JornadaProfissional[]): DiaJornadaEditor[] =>
  DIAS_SEMANA.map((dia) => {
    const salvo = jornadas.find((j) => Number(j.dia_semana) === dia.dia_semana);
    if (!salvo) return padrao(dia);
    const ativo = ligado(salvo.ativo);
    return {
      ...padrao(dia),
      ativo,
      hora_inicio: (ativo && cortar(salvo.hora_inicio)) || TURNO.hora_inicio,
      hora_fim: (ativo && cortar(salvo.hora_fim)) || TURNO.hora_fim,
      intervalo_ativo: ativo && Boolean(salvo.intervalo_inicio && salvo.intervalo_fim),
      intervalo_inicio: cortar(salvo.intervalo_inicio),
      intervalo_fim: cortar(salvo.intervalo_fim),
    };
  });

/** A week with the shifts that were changed. The breaks, which nobody sees here, stay as they are stored by then. */
export const comTurnos = (lidos: readonly DiaJornadaEditor[], mudados: DiasMudados): DiaJornadaEditor[] =>
  lidos.map((dia) => {
    const { ativo, hora_inicio, hora_fim } = mudados[dia.dia_semana] ?? dia;
    return { ...dia, ativo, hora_inicio, hora_fim };
  });

/** The team's stored weekdays with these in place of the same ones. */
export const comDias = (
  antes: readonly JornadaProfissional[],
  salvos: readonly JornadaProfissional[],
): JornadaProfissional[] => {
  const chave = (j: JornadaProfissional) => `${Number(j.profissional_id)}/${Number(j.dia_semana)}`;
  const novos = new Set(salvos.map(chave));
  return [...antes.filter((j) => !novos.has(chave(j))), ...salvos];
};

/** A day that is switched on starts with the common shift. */
export const comAtivo = (dia: DiaJornadaEditor, ativo: boolean): DiaJornadaEditor =>
  ativo ? { ...dia, ...TURNO, ativo } : { ...dia, ativo };

export const validarHora = (texto: string): boolean => /^([01]\d|2[0-3]):[0-5]\d$/.test(texto.trim());

/** A shift that is stored until 24:00 stays so while its start is changed. */
const horasValidas = (dia: DiaJornadaEditor, lido: DiaJornadaEditor | undefined) =>
  (['hora_inicio', 'hora_fim'] as const).every(
    (campo) => validarHora(dia[campo]) || intocados(dia, lido ?? null, campo),
  );

/** `lidos` is the week as it is stored. */
export function problemaDoExpediente(dias: readonly DiaJornadaEditor[], lidos: readonly DiaJornadaEditor[]) {
  for (const dia of dias.filter(({ ativo }) => ativo)) {
    const mensagem = !horasValidas(dia, lidos[dia.dia_semana])
      ? `Revise os horários de ${dia.nome}.`
      : dia.hora_inicio >= dia.hora_fim
        ? `Em ${dia.nome}, a hora final precisa ser maior que a inicial.`
        : '';
    if (mensagem) return { campo: campoDoDia(dia), mensagem, dia: dia.dia_semana };
  }
  return null;
}

export function problemaDoDiaEspecifico(
  dia: DiaJornadaEditor,
  lidos: readonly DiaJornadaEditor[],
): Falta<'horas'> | null {
  if (!dia.ativo) return null;
  if (!horasValidas(dia, lidos[dia.dia_semana]))
    return { campo: 'horas', mensagem: 'Informe hora inicial e final.' };
  return dia.hora_inicio >= dia.hora_fim
    ? { campo: 'horas', mensagem: 'A hora final deve ser maior que a inicial.' }
    : null;
}

/** The stored break goes along while it fits the shift: left out, the server would delete it. */
export function horarioParaPayload(profissional_id: number, dia: DiaJornadaEditor): HorarioDia {
  const comPausa = dia.ativo && dia.intervalo_ativo && !problemaDoDia(dia);
  return {
    profissional_id,
    dia_semana: dia.dia_semana,
    hora_inicio: dia.ativo ? dia.hora_inicio : null,
    hora_fim: dia.ativo ? dia.hora_fim : null,
    ativo: dia.ativo,
    intervalo_inicio: comPausa ? dia.intervalo_inicio : undefined,
    intervalo_fim: comPausa ? dia.intervalo_fim : undefined,
  };
}

/** What a refused weekday says: the reply's own text, plain or within its record. */
export function extrairMensagemErro(falha: unknown): string {
  const { response, message } = (falha ?? {}) as Partial<ErroHorario>;
  const corpo = response?.data;
  const campos = (corpo && typeof corpo === 'object' ? corpo : {}) as Record<string, unknown>;
  return (
    [corpo, campos.error, campos.message, campos.erro, message].map(mensagemLegivel).find(Boolean) ||
    'Erro ao salvar horário.'
  );
}
