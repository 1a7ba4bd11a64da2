/*
 * Keeps the list's filters in one state object and turns each event into the next state without
 * changing the old one. The state starts from the route's parameters, passes through the reducer,
 * and is reduced again to what the route keeps. The highlighted chip is worked out from the state
 * rather than stored, so it can't disagree with the filters. Today's date comes in as an argument
 * or inside the event.
 */
import { lerDia, somarDias } from '@/lib/datas';

import { ehDataISO } from './formatos';
import type { FiltroStatus } from './lista';

/** What the list shows: which day, and what of it. */
export interface EstadoFiltros {
  /**
   * A day as YYYY-MM-DD, which lets other code compare days as text.
   */
  dataDidura: string;
  /** Every day's appointments; the chosen day is kept for the return. */
  todosOsDias: boolean;
  filtroStatus: FiltroStatus;
  buscaDidura: string;
  /**
   * An id as text; empty means that no professional is chosen.
   */
  filtroProfissionalId: string;
  filtroProfissionalNome: string;
}

export type EventoFiltros =
  | { tipo: 'dia'; data: string }
  | { tipo: 'atalho'; atalho: AtalhoFiltro; hoje: string }
  | { tipo: 'status'; status: FiltroStatus }
  | { tipo: 'busca'; texto: string }
  | { tipo: 'profissional'; id: string; nome: string }
  | { tipo: 'limpar'; hoje: string };

export type AtalhoFiltro = 'hoje' | 'amanha' | 'todos' | 'pendente' | 'confirmado';

export const ATALHOS: readonly { valor: AtalhoFiltro; texto: string }[] = [
  { valor: 'hoje', texto: 'Hoje' },
  { valor: 'amanha', texto: 'Amanhã' },
  { valor: 'todos', texto: 'Todos' },
  { valor: 'pendente', texto: 'Pendentes' },
  { valor: 'confirmado', texto: 'Confirmados' },
];

interface Parametros {
  data: string;
  profissionalId: string;
  profissionalNome: string;
}

/** The first ten characters of the route's day, when they are one. */
export function diaDaRota(data: string): string {
  // The pattern alone would accept 2026-02-31, so `lerDia` must recognise the day too. '2026-04-02
  // 10:00' gives '2026-04-02'.
  const dia = data.slice(0, 10);
  return ehDataISO(dia) && lerDia(dia) ? dia : '';
}

export const filtrosIniciais = (rota: Parametros, hoje: string): EstadoFiltros => ({
  dataDidura: diaDaRota(rota.data) || hoje,
  todosOsDias: false,
  filtroStatus: 'todos',
  buscaDidura: '',
  filtroProfissionalId: rota.profissionalId,
  filtroProfissionalNome: rota.profissionalNome,
});

/**
 * Choosing a day has to end the view of all days, or the choice would not show.
 */
const irParaDia = (estado: EstadoFiltros, data: string): EstadoFiltros => ({
  ...estado,
  dataDidura: data,
  todosOsDias: false,
});

export function reduzirFiltros(estado: EstadoFiltros, evento: EventoFiltros): EstadoFiltros {
  switch (evento.tipo) {
    case 'dia':
      return irParaDia(estado, evento.data);
    case 'atalho':
      // These two chips narrow whatever is on screen, so the day and the view of all days stay as
      // they are.
      if (evento.atalho === 'pendente' || evento.atalho === 'confirmado') {
        return { ...estado, filtroStatus: evento.atalho };
      }
      if (evento.atalho === 'todos') return { ...estado, filtroStatus: 'todos', todosOsDias: true };
      return irParaDia(
        { ...estado, filtroStatus: 'todos' },
        somarDias(evento.hoje, evento.atalho === 'hoje' ? 0 : 1),
      );
    case 'status':
      return { ...estado, filtroStatus: evento.status };
    case 'busca':
      return { ...estado, buscaDidura: evento.texto };
    case 'profissional':
      return { ...estado, filtroProfissionalId: evento.id, filtroProfissionalNome: evento.nome };
    case 'limpar':
      // Starting over from an empty route also drops the professional and the day that the real
      // route had brought.
      return filtrosIniciais({ data: '', profissionalId: '', profissionalNome: '' }, evento.hoje);
  }
}

/** Which quick chip tells what the list shows, if any. */
export function atalhoAtivo(estado: EstadoFiltros, hoje: string): AtalhoFiltro | null {
  const { filtroStatus: status, todosOsDias, dataDidura } = estado;
  // Status comes before day, so pending appointments of today light 'pendente' and not 'hoje'.
  if (status === 'pendente' || status === 'confirmado') return status;
  // The remaining statuses have no chip of their own, and lighting the day's would hide that the
  // list is narrowed.
  if (status !== 'todos') return null;
  if (todosOsDias) return 'todos';
  if (dataDidura === hoje) return 'hoje';
  return dataDidura === somarDias(hoje, 1) ? 'amanha' : null;
}

/** What the route keeps of it. */
export const parametrosDaRota = (estado: EstadoFiltros, ehAdmin: boolean): Parametros => ({
  data: estado.todosOsDias ? '' : estado.dataDidura,
  profissionalId: ehAdmin ? estado.filtroProfissionalId : '',
  profissionalNome: ehAdmin ? estado.filtroProfissionalNome : '',
});
