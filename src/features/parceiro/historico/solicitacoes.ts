/*
 * Derives what the screens show about a payout request from its raw status and dates: label,
 * filter membership, amounts and timeline. The predicates paga and confirmada are the base on
 * which filters, label and steps build, so a change to either moves them together. Statuses are
 * compared trimmed and in lower case.
 */
import type { SolicitacaoPagamento } from '@/services/parceiro';
import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

import { diaCurto } from '../datas';

/** What a payout request's status and dates say. */

const status = (solicitacao: SolicitacaoPagamento) =>
  String(solicitacao.status ?? '')
    .trim()
    .toLowerCase();

export const paga = (s: SolicitacaoPagamento) => ['pago', 'paga', 'quitado', 'quitada'].includes(status(s));
export const confirmada = (s: SolicitacaoPagamento) => Boolean(s.recebimento_confirmado_em);
/**
 * Paid but without a confirmation date; this is also the test behind the 'confirmar' filter.
 */
export const aConfirmar = (s: SolicitacaoPagamento) => paga(s) && !confirmada(s);

export const FILTROS = [
  { valor: 'todos', texto: 'Todos', passa: () => true },
  {
    valor: 'andamento',
    texto: 'Em andamento',
    passa: (s: SolicitacaoPagamento) => ['solicitado', 'aprovado'].includes(status(s)),
  },
  { valor: 'confirmar', texto: 'Confirmar recebimento', passa: aConfirmar },
  {
    valor: 'confirmados',
    texto: 'Confirmados',
    passa: (s: SolicitacaoPagamento) => paga(s) && confirmada(s),
  },
] as const;

export type IdFiltro = (typeof FILTROS)[number]['valor'];

export const filtrar = (lista: readonly SolicitacaoPagamento[], filtro: IdFiltro) =>
  lista.filter((FILTROS.find(({ valor }) => valor === filtro) ?? FILTROS[0]).passa);

export function situacao(s: SolicitacaoPagamento): { texto: string; tom: Tom; icone: NomeIcone } {
  // Confirmation is tested before payment, otherwise a paid and confirmed request would still ask
  // to be confirmed.
  if (confirmada(s)) return { texto: 'Recebido', tom: 'verde', icone: 'checkmark-circle' };
  if (paga(s)) return { texto: 'Pago · confirmar', tom: 'ciano', icone: 'wallet' };
  switch (status(s)) {
    case 'aprovado':
      return { texto: 'Aprovado', tom: 'azul', icone: 'checkmark-circle' };
    case 'recusado':
      return { texto: 'Recusado', tom: 'vermelho', icone: 'close-circle' };
    case 'cancelado':
      return { texto: 'Cancelado', tom: 'vermelho', icone: 'close-circle' };
    default:
      return { texto: 'Solicitado', tom: 'ambar', icone: 'time' };
  }
}

/**
 * An empty solicitado_em also gives way to criado_em, unlike the amount below, where just null and
 * undefined do.
 */
export const pedidaEm = ({ solicitado_em, criado_em }: SolicitacaoPagamento) => solicitado_em || criado_em;

export const valorPedido = ({ valor_solicitado, valor }: SolicitacaoPagamento) => valor_solicitado ?? valor;

/**
 * The last fallback turns an unreadable number (NaN) into 0.
 */
export const totalComissoes = (s: SolicitacaoPagamento) =>
  Number(s.total_comissoes ?? s.total_comissoes_vinculadas ?? 0) || 0;

export function etapas(s: SolicitacaoPagamento) {
  const recebida = confirmada(s);
  // Later steps imply earlier ones: status 'quitada' without dates gives true, true, true, false.
  const foiPaga = paga(s) || recebida;
  return [
    { texto: 'Solicitado', data: diaCurto(pedidaEm(s)), feita: true },
    { texto: 'Aprovado', data: diaCurto(s.aprovado_em), feita: Boolean(s.aprovado_em) || foiPaga },
    { texto: 'Pago', data: diaCurto(s.pago_em), feita: foiPaga },
    { texto: 'Recebido', data: diaCurto(s.recebimento_confirmado_em), feita: recebida },
  ];
}
