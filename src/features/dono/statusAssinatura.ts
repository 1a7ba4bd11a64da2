import { comMaiuscula } from '@/lib/texto';
import type { Tom } from '@/ui/tema';

const STATUS_ASSINATURA: Record<string, { rotulo: string; tom: Tom }> = {
  trial: { rotulo: 'Trial', tom: 'ciano' },
  ativa: { rotulo: 'Ativa', tom: 'verde' },
  vencida: { rotulo: 'Vencida', tom: 'ambar' },
  inadimplente: { rotulo: 'Inadimplente', tom: 'vermelho' },
  bloqueada: { rotulo: 'Bloqueada', tom: 'vermelho' },
  cancelada: { rotulo: 'Cancelada', tom: 'cinza' },
};

/** The known states, in the order in which they are offered. */
export const SITUACOES = Object.keys(STATUS_ASSINATURA);

/** How a subscription is called, and its colour. */
export function statusAssinatura(status: unknown): { rotulo: string; tom: Tom } {
  const nome = String(status ?? '').toLowerCase();
  if (Object.hasOwn(STATUS_ASSINATURA, nome)) return STATUS_ASSINATURA[nome]!;
  return { rotulo: comMaiuscula(nome) || 'Sem assinatura', tom: 'cinza' };
}
