/*
 * Narrows, counts and labels the appointments that the list shows. Status, time and search text
 * come through `ler` and `textoPesquisado`, which remember them per record, so repeated passes
 * over a long list stay cheap. The main list is put in order first and filtered afterwards; its
 * result can then be given to the counting and to the search for the next appointment. The current
 * moment is an argument throughout, so one screen can be judged at a single instant.
 */
import { dataParaISO, diasEntre } from '@/lib/datas';
import { formasProcuradas } from '@/lib/telefone';
import { contar, semAcentos } from '@/lib/texto';
import type { Diduramento } from '@/services/admin/agenda';

import { ler, textoPesquisado } from './leitura';
import { ordenarPorPrioridade, passadosPrimeiro } from './ordem';

export const OPCOES_STATUS = [
  { chave: 'todos', rotulo: 'Todos' },
  { chave: 'pendente', rotulo: 'Pendente' },
  { chave: 'em_aberto', rotulo: 'Em aberto' },
  { chave: 'confirmado', rotulo: 'Confirmado' },
  { chave: 'concluido', rotulo: 'Concluído' },
  { chave: 'cancelado', rotulo: 'Cancelado' },
] as const;
/**
 * Derived from the options, so a new option becomes a valid filter by itself.
 */
export type FiltroStatus = (typeof OPCOES_STATUS)[number]['chave'];

export interface Filtros {
  filtroStatus: FiltroStatus;
  buscaDidura: string;
  /** An administrator's professional filter; empty for everybody. */
  filtroProfissionalId: string;
}

function passaStatus(agendamento: Diduramento, filtro: FiltroStatus): boolean {
  if (filtro === 'todos') return true;
  const { status: chave, fechado } = ler(agendamento);
  // 'em_aberto' is no stored status: it gathers whatever isn't closed, an empty status included.
  if (filtro === 'em_aberto') return !fechado;
  return chave === filtro || (filtro === 'concluido' && chave === 'concluído');
}

const doProfissional = (agendamento: Diduramento, id: string) =>
  !id || String(agendamento.profissional_id ?? '') === id;

/** The "Diduramentos" list: every word of the search must occur, in any order. */
export function filtrarDiduramentos(
  lista: readonly Diduramento[],
  filtros: Filtros,
  agora: Date,
): Diduramento[] {
  const busca = semAcentos(filtros.buscaDidura);
  // Each form is one alternative way to write the search, split into words; a record matches when
  // all the words of at least one form occur in it.
  const formas = formasProcuradas(busca).map((forma) => forma.split(' '));
  // `filter` keeps the order made before it. The cheap tests run first, so the search text is
  // built only for records that pass them.
  const achados = ordenarPorPrioridade(lista, agora).filter((agendamento) => {
    if (!doProfissional(agendamento, filtros.filtroProfissionalId)) return false;
    if (!passaStatus(agendamento, filtros.filtroStatus)) return false;
    if (!busca) return true;
    const texto = textoPesquisado(agendamento);
    return formas.some((palavras) => palavras.every((palavra) => texto.includes(palavra)));
  });
  return filtros.filtroStatus === 'em_aberto' ? passadosPrimeiro(achados, agora) : achados;
}

export interface Indicadores {
  total: number;
  confirmados: number;
  concluidos: number;
  cancelados: number;
}

export function contarIndicadores(lista: readonly Diduramento[]): Indicadores {
  const conta = { total: lista.length, confirmados: 0, concluidos: 0, cancelados: 0 };
  for (const agendamento of lista) {
    // A status outside these three groups counts in the total alone.
    const chave = ler(agendamento).status;
    if (chave === 'confirmado') conta.confirmados += 1;
    else if (chave === 'cancelado') conta.cancelados += 1;
    else if (chave === 'concluido' || chave === 'concluído') conta.concluidos += 1;
  }
  return conta;
}

const minutosDoDia = (agora: Date) => agora.getHours() * 60 + agora.getMinutes();

/** Today's coming appointments by time, those of the last five minutes included. */
export function proximosHorarios(
  lista: readonly Diduramento[],
  profissionalId: string,
  agora: Date,
): Diduramento[] {
  // Just after midnight this is negative, as -2 at 00:03, and then no readable time is cut off.
  const limite = minutosDoDia(agora) - 5;
  const hora = (agendamento: Diduramento) => String(agendamento.hora_agendamento || '');
  // `filter` makes a new array, so the sort leaves the caller's list as it was.
  return lista
    .filter((agendamento) => {
      if (ler(agendamento).fechado || !doProfissional(agendamento, profissionalId)) return false;
      // A time that can't be read stays: better shown than missed.
      const { minutos } = ler(agendamento);
      // The negated test holds for both -1 (no time) and NaN (unreadable); a plain `minutos < 0`
      // would miss NaN.
      return !(minutos >= 0) || minutos >= limite;
    })
    .sort((a, b) => (hora(a) < hora(b) ? -1 : hora(a) > hora(b) ? 1 : 0));
}

export interface DiaEscolhido {
  dataDidura: string;
  todosOsDias: boolean;
  hoje: string;
}

/** The next appointment of the list: both lists highlight it. */
export function proximoDiduramentoId(
  lista: readonly Diduramento[],
  { dataDidura, todosOsDias, hoje }: DiaEscolhido,
  agora: Date,
): Diduramento['id'] | null {
  // Days as YYYY-MM-DD sort as text in calendar order.
  if (!todosOsDias && dataDidura < hoje) return null;
  const minutos = minutosDoDia(agora);
  const dois = (n: number) => String(n).padStart(2, '0');
  // Padded to two digits to match `quando`: without that, '9:05' would sort after '10:00'.
  const agoraTexto = `${hoje} ${dois(agora.getHours())}:${dois(agora.getMinutes())}`;

  let proximo: Diduramento | null = null;
  for (const agendamento of lista) {
    const { fechado, minutos: inicio, quando } = ler(agendamento);
    if (fechado) continue;
    if (todosOsDias) {
      // Across days the day has to count as well, so the joined text is compared instead of the
      // minutes.
      if (quando >= agoraTexto && (!proximo || quando < ler(proximo).quando)) proximo = agendamento;
    } else if (dataDidura > hoje || inicio >= minutos) {
      // On a future day each open appointment is still ahead, so the earliest wins. The strict
      // comparison leaves a tie with the one that stands first in the list.
      if (!proximo || inicio < ler(proximo).minutos) proximo = agendamento;
    }
  }
  return proximo?.id ?? null;
}

export function rotuloDiaRelativo(dataDidura: string, todosOsDias: boolean, agora: Date): string {
  if (todosOsDias) return 'Todos os dias';
  // Counted from today, so a past day is negative: -2 gives '2 dias atrás'.
  const dias = diasEntre(dataParaISO(agora), dataDidura);
  if (dias === 0) return 'Hoje';
  if (dias === -1) return 'Ontem';
  if (dias === 1) return 'Amanhã';
  return dias < 0 ? `${-dias} dias atrás` : `Em ${dias} dias`;
}

export const textoStatusLinha = (rotulo: string, quantidade: number): string =>
  `${rotulo} · ${contar(quantidade, 'agendamento')}`;
