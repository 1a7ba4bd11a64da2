import { formatarData, lerDia } from '@/lib/datas';
import type { Falta } from '@/lib/falta';
import { ligado } from '@/lib/valores';
import type { BloqueioProfissional } from '@/services/admin/jornadas';

import { fimDoTurno, horaParaMinutos, normalizarHora } from './semana';

/** An absence while it is written: its dates and times are the texts of their fields. */
export interface RascunhoBloqueio {
  /** Null for a new one. */
  id: number | null;
  profissional_id: number | null;
  data_inicio: string;
  data_fim: string;
  dia_inteiro: boolean;
  hora_inicio: string;
  hora_fim: string;
  motivo: string;
  ativo: boolean;
}

/** Said after a save: whoever is away must tell the clients who are booked. */
export const VISITAS_FICAM = 'Atendimentos já marcados continuam na agenda.';

/** Times of a period are those of each of its days, not of its first and its last. */
export const variosDias = ({ data_inicio, data_fim }: RascunhoBloqueio): boolean => data_inicio < data_fim;

export const MOTIVOS_RAPIDOS = ['Folga', 'Férias', 'Curso', 'Feriado'] as const;

export const novoBloqueio = (
  profissional_id: number | null,
  hoje: string,
  horas = { hora_inicio: '', hora_fim: '' },
): RascunhoBloqueio => ({
  id: null,
  profissional_id,
  data_inicio: hoje,
  data_fim: hoje,
  dia_inteiro: true,
  ...horas,
  motivo: '',
  ativo: true,
});

const dia = (valor: unknown) => String(valor ?? '').slice(0, 10);
const hora = (valor: unknown, vazia = '') => String(valor ?? '').slice(0, 5) || vazia;

/** `estrito`: a missing end stays missing, and missing times show as "--:--", until somebody chooses them. */
export const rascunhoDe = (b: BloqueioProfissional, { estrito = false } = {}): RascunhoBloqueio => ({
  id: Number(b.id),
  profissional_id: Number(b.profissional_id),
  data_inicio: dia(b.data_inicio),
  data_fim: dia(b.data_fim || (estrito ? '' : b.data_inicio)),
  dia_inteiro: ligado(b.dia_inteiro),
  hora_inicio: hora(b.hora_inicio, estrito ? '--:--' : ''),
  hora_fim: hora(b.hora_fim, estrito ? '--:--' : ''),
  motivo: b.motivo ?? '',
  ativo: ligado(b.ativo),
});

export const dataISOValida = (texto: string): boolean => texto.length === 10 && lerDia(texto) !== null;

/** A date field while it is typed. */
export const limparData = (texto: string): string => texto.replace(/[^\d-]/g, '').slice(0, 10);

export interface Problema extends Falta {
  titulo: string;
}

export function problemaDoBloqueio(b: RascunhoBloqueio): Problema | null {
  const semData = (['data_inicio', 'data_fim'] as const).find((campo) => !dataISOValida(b[campo]));
  if (!b.profissional_id)
    return {
      campo: 'profissional_id',
      titulo: 'Selecione o profissional',
      mensagem: 'Informe quem ficará indisponível.',
    };
  if (semData)
    return {
      campo: semData,
      titulo: 'Período inválido',
      mensagem: 'Informe as datas no formato AAAA-MM-DD.',
    };
  if (b.data_fim < b.data_inicio)
    return {
      campo: 'data_fim',
      com: 'data_inicio',
      titulo: 'Período inválido',
      mensagem: 'A data final não pode ser anterior à inicial.',
    };
  // Also false when either is no time.
  if (!b.dia_inteiro && !(horaParaMinutos(b.hora_inicio) < fimDoTurno(b)))
    return {
      campo: 'horas',
      titulo: 'Horário inválido',
      mensagem: 'Informe um horário de início menor que o horário final.',
    };
  return null;
}

/** What a save has done to the agenda; `guardado` is the absence as it was before; a new one has none. */
export function efeitoDoBloqueio(
  b: RascunhoBloqueio,
  guardado: BloqueioProfissional | undefined,
  nome: string,
  hoje: string,
): { semEfeito: boolean; mensagem: string } {
  const antes = guardado && rascunhoDe(guardado);
  // Whoever comes back early has her absence end yesterday, and that is right.
  const datado = !antes || antes.data_inicio !== b.data_inicio || antes.data_fim < b.data_fim;
  const semEfeito = b.ativo && b.data_fim < hoje && datado;
  // Taken from one and given to another, it has changed both agendas.
  const deOutro = antes !== undefined && antes.profissional_id !== b.profissional_id;
  const qual = deOutro ? 'A disponibilidade da agenda' : `Só a agenda de ${nome}`;
  return {
    semEfeito,
    mensagem: semEfeito
      ? `O período terminou em ${formatarData(b.data_fim)} e não retira horários da agenda de ${nome}. Confira o ano.`
      : `${qual} foi atualizada. ${VISITAS_FICAM}`,
  };
}

export const payloadBloqueio = (b: RascunhoBloqueio): BloqueioProfissional => ({
  profissional_id: Number(b.profissional_id),
  data_inicio: b.data_inicio,
  data_fim: b.data_fim,
  hora_inicio: b.dia_inteiro ? null : normalizarHora(b.hora_inicio),
  hora_fim: b.dia_inteiro ? null : normalizarHora(b.hora_fim, b.hora_fim),
  dia_inteiro: b.dia_inteiro,
  motivo: b.motivo.trim(),
  ativo: b.ativo,
});

export const bloqueiosDe = (
  bloqueios: readonly BloqueioProfissional[],
  profissionalId: number | null,
): BloqueioProfissional[] =>
  bloqueios.filter((b) => !profissionalId || Number(b.profissional_id) === profissionalId);

/** "24/12/2026 · Dia inteiro", "24/12/2026 até 02/01/2027 · 08:00 às 12:00". */
export function periodoDoBloqueio(b: BloqueioProfissional): string {
  const [inicio, fim] = [dia(b.data_inicio), dia(b.data_fim)];
  const periodo = inicio === fim ? formatarData(inicio) : `${formatarData(inicio)} até ${formatarData(fim)}`;
  const tempo = ligado(b.dia_inteiro) ? 'Dia inteiro' : `${hora(b.hora_inicio)} às ${hora(b.hora_fim)}`;
  return `${periodo} · ${tempo}`;
}
