import { createContext, useContext, type ReactElement } from 'react';

import { ligado } from '@/lib/valores';
import type { DashboardDono } from '@/services/dono/empresas';
import type { ResumoInadimplencia } from '@/services/dono/mensagens';
import type { Parceiro } from '@/services/dono/parceiros';
import type { WhatsappDono } from '@/services/dono/whatsapp';

export type IdAba = 'inicio' | 'empresas' | 'cobrar' | 'comercial' | 'mais';

export interface PropsAba {
  /** True while it is the one on show. Hidden ones keep their state. */
  ativa: boolean;
}

/** A wish to see something in another tab. Each tab reads the fields that it knows. */
export interface PedidoAba {
  aba: IdAba;
  /** Set with the request: two alike in a row both arrive. */
  chave: number;
  /** "empresas": opens this company. */
  empresaId?: number;
  /** "empresas": the list's subscription filter. */
  filtroStatus?: string;
  /** "empresas": "nova-empresa". "mais": the place to open. */
  abrir?: string;
  /** "cobrar" and "comercial": the view to show. */
  sub?: string;
  /** "cobrar": whom the collection is for. */
  empresasSelecionadas?: number[];
}

export interface ValorDono {
  token: string;
  nome: string;
  /** What was last read of each; null where nothing ever was. A failed reload keeps it. */
  dashboard: DashboardDono | null;
  resumoInadimplencia: ResumoInadimplencia | null;
  whatsapp: WhatsappDono | null;
  parceiros: Parceiro[];
  /** They were read at least once: `parceiros` without any means that there is none. */
  parceirosLidos: boolean;
  /** When they last were. */
  parceirosLidosEm: number;
  /** When the figures last were. */
  resumoLidoEm: number;
  /** Until the first load has ended. */
  carregandoResumo: boolean;
  /** Why the newest load of the figures failed. */
  erroResumo: string;
  /** The same for the partners. */
  erroParceiros: string;
  /** Tells one of their failures from the next. */
  falhaParceirosEm: number;
  carregandoParceiros: boolean;
  /** None of these ever rejects. */
  recarregarResumo: () => Promise<boolean>;
  recarregarWhatsapp: () => Promise<boolean>;
  recarregarParceiros: () => Promise<boolean>;
  /** Rejects where they can't be read. */
  lerParceiros: () => Promise<Parceiro[]>;
  /** Every tab shows what was saved at once. */
  trocarParceiros: (mudar: (lista: Parceiro[]) => Parceiro[]) => void;
  /** Companies that were deleted since the console opened: whoever had picked one lets it go. */
  excluidas: readonly number[];
  marcarExcluida: (id: number) => void;
  irPara: (pedido: Omit<PedidoAba, 'chave'>) => void;
  pedido: PedidoAba | null;
  consumirPedido: () => void;
  /** True for a refused login: it is ended, and nothing more is to be said. */
  tratarSessaoExpirada: (falha: unknown) => boolean;
}

export const DonoContext = createContext<ValorDono | null>(null);

export function useDono(): ValorDono {
  const valor = useContext(DonoContext);
  if (!valor) throw new Error('useDono fora do DonoContext');
  return valor;
}

/** The tabs, for the foot of each tab's page. Apart from the rest: it changes with every switch. */
export const BarraDono = createContext<ReactElement | null>(null);

/** Whether the platform's own number can send. */
export function whatsappConectado(estado: WhatsappDono | null | undefined): boolean {
  const dentro = typeof estado?.status === 'object' ? estado.status : null;
  const situacao = String(estado?.status_conexao || dentro?.status_conexao || '').toLowerCase();
  return situacao === 'conectado' || situacao === 'connected' || ligado(dentro?.conectado);
}

/** It was read, and can't send. While that couldn't be read nothing is said of it, and the server has the word. */
export const whatsappDesconectado = (estado: WhatsappDono | null): boolean =>
  estado !== null && !whatsappConectado(estado);
