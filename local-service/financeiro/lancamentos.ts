import type { CategoriaFinanceira, LancamentoFinanceiro } from '@/services/admin/financeiro';

import { centavos, somar } from '../nucleo/dinheiro';
import { numero } from '../nucleo/registros';

interface Movimento extends LancamentoFinanceiro {
  id: number;
}

/** What was paid of a bill on one day. */
interface Baixa {
  data: string;
  valor: number;
  forma_pagamento: string;
}

/** A bill to pay or to receive, a card operator's transfer, or a commission. */
export interface Conta extends LancamentoFinanceiro {
  id: number;
  cliente_pacote_id?: number;
  baixas: Baixa[];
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

/** Money that a card operator still has to transfer, or has transferred. */
export const deCartao = (conta: Conta): boolean => Boolean(conta.pagamento_transacao_id);

export const emAberto = (valor: number) => ({
  valor,
  valor_total: valor,
  valor_pago: 0,
  valor_recebido: 0,
  status: 'pendente',
  status_pagamento: 'pendente',
  baixas: [] as Baixa[],
});

/**
 * Brings what was paid of a bill to `total`, in full unless told. Only what is new counts on this day; when the
 * total falls, the latest payments are the ones taken back.
 */
export function quitar(
  conta: Conta,
  data: string,
  forma = 'nao_informado',
  total: unknown = conta.valor_total,
) {
  const devido = numero(conta.valor_total);
  const alvo = Math.min(devido, centavos(total));
  let diferenca = centavos(alvo - somar(conta.baixas, (b) => b.valor));
  if (diferenca > 0) conta.baixas.push({ data, valor: diferenca, forma_pagamento: forma });
  while (diferenca < 0) {
    const ultima = conta.baixas.pop()!;
    diferenca = centavos(diferenca + ultima.valor);
    if (diferenca > 0) conta.baixas.push({ ...ultima, valor: diferenca });
  }
  const ultima = conta.baixas.at(-1);
  const status = !ultima ? 'pendente' : alvo < devido ? 'parcial' : 'pago';
  Object.assign(conta, {
    valor_pago: alvo,
    status,
    status_pagamento: status,
    data_pagamento: ultima?.data ?? null,
    valor_recebido: alvo,
    data_recebimento: ultima?.data ?? null,
  });
  if (ultima && forma !== 'nao_informado') conta.forma_pagamento = forma;
}

/** What is still owed of a bill, a transfer or a commission. */
export const saldoDevedor = (conta: LancamentoFinanceiro): number =>
  conta.status === 'cancelado'
    ? 0
    : Math.max(0, centavos(numero(conta.valor_total) - numero(conta.valor_pago)));

/** A bill as the app reads it. */
export const registroConta = ({ baixas: _baixas, ...conta }: Conta): LancamentoFinanceiro => conta;

/** One entry for each payment of a bill, with the bill as its reference. */
export const pagamentosDaConta = (conta: Conta, campos: LancamentoFinanceiro): LancamentoFinanceiro[] =>
  conta.baixas.map(({ data, valor, forma_pagamento }, i) => ({
    ...registroConta(conta),
    id: conta.id * 10 + i,
    referencia_id: conta.id,
    valor,
    valor_total: valor,
    valor_pago: valor,
    valor_recebido: valor,
    forma_pagamento: forma_pagamento === 'nao_informado' ? conta.forma_pagamento : forma_pagamento,
    status: 'pago',
    status_pagamento: 'pago',
    data_movimento: data,
    data_pagamento: data,
    data_recebimento: data,
    ...campos,
  }));
