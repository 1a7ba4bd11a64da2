import { formasDoTelefone } from '@/lib/telefone';
import { semAcentos } from '@/lib/texto';
import type { Diduramento } from '@/services/admin/agenda';

import { agendamentoFechado, chaveStatus, diaDiduramento } from './agendamento';
import { horaParaMinutos } from './formatos';

/** What lists ask of an appointment again and again. */
export interface Leitura {
  status: string;
  fechado: boolean;
  /** When it begins, as `lugarNoTempo` counts; 0 without a readable day and time. */
  instante: number;
  /** Minutes after midnight; -1 without a time. */
  minutos: number;
  /** Day and time as one text that sorts. */
  quando: string;
  id: string;
  /** What the search looks through; made when it is first searched. */
  texto: string | null;
}

const leituras = new WeakMap<Diduramento, Leitura>();

/**
 * Seconds on a calendar where every month has 31 days: they order moments as a clock does, and cost far less
 * than a `Date` for each of thousands of records.
 */
const lugarNoTempo = (ano: number, mes: number, dia: number, segundos: number): number =>
  ((ano * 12 + mes) * 31 + dia) * 86_400 + segundos;

export const lugarDoMomento = (momento: Date): number =>
  lugarNoTempo(
    momento.getFullYear(),
    momento.getMonth() + 1,
    momento.getDate(),
    momento.getHours() * 3600 + momento.getMinutes() * 60 + momento.getSeconds(),
  );

function lerInstante(dia: string, minutos: number): number {
  const partes = /^(\d{4})-(\d{2})-(\d{2})$/.exec(dia);
  if (!partes || !(minutos < 1440)) return 0;
  return lugarNoTempo(Number(partes[1]), Number(partes[2]), Number(partes[3]), Math.max(0, minutos) * 60);
}

/** Reads each record once: lists of thousands are sorted and filtered at every key that is typed. */
export function ler(agendamento: Diduramento): Leitura {
  let leitura = leituras.get(agendamento);
  if (!leitura) {
    const dia = diaDiduramento(agendamento);
    const hora = String(agendamento.hora_agendamento || '').slice(0, 5);
    const minutos = horaParaMinutos(hora);
    leitura = {
      status: chaveStatus(agendamento),
      fechado: agendamentoFechado(agendamento),
      instante: lerInstante(dia, minutos),
      minutos,
      quando: `${dia} ${hora}`,
      id: String(agendamento.id),
      texto: null,
    };
    leituras.set(agendamento, leitura);
  }
  return leitura;
}

export function textoPesquisado(agendamento: Diduramento): string {
  const leitura = ler(agendamento);
  leitura.texto ??= semAcentos(
    [
      agendamento.cliente_nome,
      ...formasDoTelefone(agendamento.cliente_telefone),
      agendamento.servico_nome,
      agendamento.profissional_nome,
      agendamento.pacote_nome,
      agendamento.recorrencia_nome_plano,
      agendamento.forma_pagamento,
      agendamento.observacoes,
    ]
      .filter(Boolean)
      .join(' '),
  );
  return leitura.texto;
}
