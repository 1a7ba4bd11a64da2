import type { CategoriaFinanceira, LancamentoFinanceiro } from '@/services/admin/financeiro';

import { centavos } from '../nucleo/dinheiro';
import { numero } from '../nucleo/registros';

export interface Movimento extends LancamentoFinanceiro {
  id: number;
}

export interface Conta extends LancamentoFinanceiro {
  id: number;
  cliente_pacote_id?: number;
  /** The movement that shows this money once it is received; without one the bill itself shows it. */
  movimento?: Movimento;
}

export interface Caixa {
  abertura: number;
  /** Money received, and what is told for information. */
  movimentos: Movimento[];
  contasPagar: Conta[];
  contasReceber: Conta[];
  comissoes: Conta[];
  categorias: (CategoriaFinanceira & { id: number })[];
}

export const proximoId = (lista: readonly { id: number }[]): number =>
  lista.reduce((maior, { id }) => Math.max(maior, id), 0) + 1;

/** Adds a record to a list that is only ever added to here, so that its last id is its highest. */
export function incluir<T extends { id: number }>(lista: T[], registro: Omit<T, 'id'>): T {
  const novo = { ...registro, id: (lista.at(-1)?.id ?? 0) + 1 } as T;
  lista.push(novo);
  return novo;
}

export const emAberto = (valor: number) => ({
  valor,
  valor_total: valor,
  valor_pago: 0,
  valor_recebido: 0,
  status: 'pendente',
  status_pagamento: 'pendente',
});

export function depois(data: string, dias: number): string {
  const d = new Date(`${data.slice(0, 10)}T12:00:00`);
  d.setDate(d.getDate() + dias);
  return [d.getFullYear(), d.getMonth() + 1, d.getDate()].map((n) => String(n).padStart(2, '0')).join('-');
}

/** Marks a bill or a commission as settled, in full or by a part. */
export function quitar(conta: Conta, data: string, forma?: string, valor = numero(conta.valor_total)) {
  const pago = Math.min(numero(conta.valor_total), centavos(valor));
  const status = pago < numero(conta.valor_total) ? 'parcial' : 'pago';
  const quitacao = { valor_pago: pago, status, status_pagamento: status, data_pagamento: data };
  Object.assign(
    conta,
    quitacao,
    'valor_recebido' in conta ? { valor_recebido: pago, data_recebimento: data } : {},
  );
  if (forma && forma !== 'nao_informado') conta.forma_pagamento = forma;
  if (conta.movimento && status === 'pago') {
    Object.assign(conta.movimento, {
      cartao_aguardando_repasse: 0,
      status_pagamento: 'pago',
      data_recebimento: data,
      data_movimento: data,
    });
  }
}
