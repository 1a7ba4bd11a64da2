import type { QueryKey } from '@tanstack/react-query';

import type { RegraPagamento } from '@/services/admin/empresa';

import type { FormaPagamento } from './formas';
import type { LinhaPagamento, LinhasPagamento } from './pagamentos';

/** What is told about a card payment. */
export interface TextoEstimativa {
  titulo?: string;
  linhas: readonly string[];
  /** The company has no rule for it. */
  alerta?: boolean;
}

/** What differs from one area's payments to another's. */
export interface OpcoesPagamento {
  /** In the order of the grid. */
  formas: readonly FormaPagamento[];
  /**
   * Each method at most once: the grid stands above the rows and adds them. Otherwise every row has a grid of its
   * own, and the key beside `titulo` adds a row.
   */
  umaPorForma?: boolean;
  titulo?: string;
  apoio?: string;
  rotuloValor: string;
  /** Under the method's name, where rows are called by it. */
  detalhe?: (linha: LinhaPagamento) => string;
  /** The load that reads the card rules, by the beginning of its key. */
  regrasDe: QueryKey;
  /** Only asked for cards. Without a rule of the company, null leaves the row without an estimate. */
  estimativa: (linha: LinhaPagamento, regra: RegraPagamento | undefined) => TextoEstimativa | null;
  totais: Record<'saldo' | 'recebido' | 'falta' | 'excede' | 'distribuido', string>;
  /** The difference that still counts as distributed, where it is more than half a cent. */
  tolerancia?: number;
  /** Why a row can't take a method. */
  recusar?: (forma: FormaPagamento, linhas: LinhasPagamento) => { titulo: string; mensagem: string } | null;
  /** For "fiado": the first day that can be chosen, and what becomes of the debt. */
  fiado?: { minimo: string; texto: string };
}

export interface PropsPagamentos {
  linhas: LinhasPagamento;
  /** What has to be paid. */
  saldo: number;
  /** The company's card rules; null where they couldn't be read. */
  regras: readonly RegraPagamento[] | null;
  opcoes: OpcoesPagamento;
  /** Takes what a state's setter takes: from the rows now, the new ones. */
  aoMudar: (mudar: (linhas: LinhasPagamento) => LinhasPagamento) => void;
}
