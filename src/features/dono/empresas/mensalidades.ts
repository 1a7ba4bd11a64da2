import { formatarData } from '@/lib/datas';
import { numeroSeguro } from '@/lib/valores';
import type { MensalidadeDono } from '@/services/dono/empresas';
import type { Tom } from '@/ui/tema';

const STATUS_MENSALIDADE: Record<string, { rotulo: string; tom: Tom }> = {
  pago: { rotulo: 'Pago', tom: 'verde' },
  pendente: { rotulo: 'Pendente', tom: 'ambar' },
  vencido: { rotulo: 'Vencido', tom: 'vermelho' },
  cancelado: { rotulo: 'Cancelado', tom: 'cinza' },
  estornado: { rotulo: 'Estornado', tom: 'cinza' },
};

const situacaoDe = ({ status }: MensalidadeDono) => String(status ?? '').toLowerCase();

export function statusMensalidade(mensalidade: MensalidadeDono): { rotulo: string; tom: Tom } {
  const situacao = situacaoDe(mensalidade);
  if (Object.hasOwn(STATUS_MENSALIDADE, situacao)) return STATUS_MENSALIDADE[situacao]!;
  return { rotulo: mensalidade.status || '—', tom: 'cinza' };
}

/** What came in, and what is still to come. */
export function totaisMensalidades(lista: readonly MensalidadeDono[]) {
  const somar = (...quais: string[]) =>
    lista
      .filter((mensalidade) => quais.includes(situacaoDe(mensalidade)))
      .reduce((soma, { valor }) => soma + numeroSeguro(valor), 0);
  return { recebido: somar('pago'), emAberto: somar('pendente', 'vencido') };
}

/** "Vence 20/03/2026 · pago em 19/03/2026 · PIX". */
export const textoMensalidade = ({ vencimento, pago_em, forma_pagamento }: MensalidadeDono): string =>
  [
    `Vence ${formatarData(vencimento, { ilegivel: '—' })}`,
    pago_em && `pago em ${formatarData(pago_em, { ilegivel: '—' })}`,
    forma_pagamento?.toUpperCase(),
  ]
    .filter(Boolean)
    .join(' · ');
