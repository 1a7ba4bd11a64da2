import { acharFalta, type Falta } from '@/lib/falta';
import { comoLista } from '@/lib/valores';
import type { Diduramento, ReagendamentoDiduramento } from '@/services/admin/agenda';
import type { Servico } from '@/services/admin/catalogo';
import { duracaoServico } from '@/services/precoServico';

import { diaDiduramento, obterSnapshotPersonalizacaoMobile } from '../agendamento';
import type { ContextoDidura } from '../contexto';
import type { DiaDisponivel } from '../disponibilidade';
import { profissionaisDosServicos } from '../novo/servicos';

/** What the user has chosen for the appointment that is being moved. */
export interface EscolhaReagendamento {
  servicoId: number | null;
  profissionalId: number | null;
  data: string;
  /**
   * Null until the user chooses: the free days propose it. One picked by hand stays, and holds wherever it is free; so does
   * the appointment's own after a day was picked from the calendar.
   */
  hora: string | null;
  /** The day that the user picked, while its time came with it or is still to be chosen. */
  diaTocado: string;
  bloquearAnterior: boolean;
}

export function escolhaInicial(
  agendamento: Diduramento,
  contexto: Pick<ContextoDidura, 'papel' | 'profissionalId' | 'dataDidura' | 'profissionais'>,
): EscolhaReagendamento {
  const { papel, profissionalId, dataDidura, profissionais } = contexto;
  const servicoId = Number(agendamento.servico_id) || null;
  // Who has left, or no longer performs the service, has no free days.
  const doAgendamento = profissionaisDosServicos(profissionais, servicoId ? [servicoId] : []).find(
    ({ id }) => Number(id) === Number(agendamento.profissional_id),
  );
  return {
    servicoId,
    profissionalId: (papel === 'profissional' ? profissionalId : Number(doAgendamento?.id)) || null,
    data: diaDiduramento(agendamento) || dataDidura,
    hora: null,
    diaTocado: '',
    bloquearAnterior: false,
  };
}

/** What is on offer; the appointment's own service stands before it where it no longer is. */
export function servicosParaReagendar(
  { servico_id }: Diduramento,
  { servicos, servicosCatalogo }: Pick<ContextoDidura, 'servicos' | 'servicosCatalogo'>,
): readonly Servico[] {
  const oferecidos = comoLista(servicos);
  const ehProprio = ({ id }: Servico) => Number(id) === Number(servico_id);
  if (oferecidos.some(ehProprio)) return oferecidos;
  return [...comoLista(servicosCatalogo).filter(ehProprio), ...oferecidos];
}

/** How long the appointment will take, and with which configuration its own service was contracted. */
export function contratoDoServico(agendamento: Diduramento, servicoId: number, servicos: readonly Servico[]) {
  const catalogo = duracaoServico(servicos.find(({ id }) => Number(id) === servicoId));
  if (servicoId !== Number(agendamento.servico_id)) {
    return { configuracaoId: null, duracaoMinutos: Math.max(1, catalogo || 30) };
  }
  const snapshot = obterSnapshotPersonalizacaoMobile(agendamento);
  return {
    configuracaoId: Number(agendamento.servico_configuracao_id) || Number(snapshot?.configuracao_id) || null,
    duracaoMinutos: Math.max(
      1,
      Number(agendamento.duracao_contratada_minutos) || Number(snapshot?.duracao_minutos) || catalogo || 30,
    ),
  };
}

export const horaDiduramento = ({ hora_agendamento }: Diduramento) =>
  String(hora_agendamento ?? '').slice(0, 5);

/** Whoever wants another day mostly wants the same time: the first one only where that day lacks it. */
export function horaNoDia({ horarios }: DiaDisponivel, agendamento: Diduramento): string {
  const propria = horaDiduramento(agendamento);
  return horarios.includes(propria) ? propria : (horarios[0] ?? '');
}

/**
 * The day and time that hold now. While the user has chosen no time, the free days propose them: the chosen
 * day, else the appointment's own, else the first; and the appointment's own time when that day has it. No other
 * takes the place of a day that the user picked. A day after `ate`, as far as the search has come, may still be found:
 * nothing is proposed in its place.
 */
export function resolverQuando(
  escolha: EscolhaReagendamento,
  dias: readonly DiaDisponivel[],
  agendamento: Diduramento,
  ate = '9999',
): { data: string; hora: string } {
  // A day picked from the calendar may lie beyond the free days that were found.
  const doTocado = {
    data: escolha.data,
    hora: escolha.hora ?? (escolha.diaTocado && horaDiduramento(agendamento)),
  };
  if (escolha.hora !== null || !dias.length) return doTocado;
  const propria = diaDiduramento(agendamento);
  const achar = (dia: string) => dias.find(({ iso }) => iso === dia);
  const preferido = escolha.diaTocado || [escolha.data, propria].find((dia) => achar(dia) || dia > ate);
  const dia = preferido ? achar(preferido) : dias[0];
  if (!dia) return doTocado;
  return { data: dia.iso, hora: horaNoDia(dia, agendamento) };
}

/** Another value whenever the app has chosen a time that its user must see; empty for the appointment's own. */
export function horaPorVer(
  escolha: EscolhaReagendamento,
  { data, hora }: { data: string; hora: string },
  agendamento: Diduramento,
): string {
  if (escolha.hora !== null) return escolha.diaTocado;
  const propria = data === diaDiduramento(agendamento) && hora === horaDiduramento(agendamento);
  return hora && !propria ? `${data} ${hora}` : '';
}

/** What keeps the appointment from being moved. */
export const conferirReagendamento = (
  { servicoId, profissionalId }: EscolhaReagendamento,
  { data, hora }: { data: string; hora: string },
): Falta | null => {
  const mensagem = 'Selecione serviço, profissional, data e horário.';
  return acharFalta([
    [!servicoId, 'servico', mensagem],
    [!profissionalId, 'profissional', mensagem],
    [!data || !hora, 'hora', mensagem],
  ]);
};

/** Whether an appointment stands as it was sent. */
export const foiPara = (atual: Diduramento, enviado: ReagendamentoDiduramento): boolean =>
  diaDiduramento(atual) === enviado.data_agendamento &&
  horaDiduramento(atual) === enviado.hora_agendamento.slice(0, 5) &&
  Number(atual.servico_id) === enviado.servico_id &&
  Number(atual.profissional_id) === enviado.profissional_id;

/** What is sent, or null while something is missing. */
export function montarReagendamento(
  { servicoId, profissionalId, bloquearAnterior }: EscolhaReagendamento,
  { data, hora }: { data: string; hora: string },
): ReagendamentoDiduramento | null {
  if (!servicoId || !profissionalId || !data || !hora) return null;
  return {
    servico_id: servicoId,
    profissional_id: profissionalId,
    data_agendamento: data,
    hora_agendamento: hora,
    bloquear_horario_anterior: bloquearAnterior,
    permitir_horario_retroativo: false,
  };
}
