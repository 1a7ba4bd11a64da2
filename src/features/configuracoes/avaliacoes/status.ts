/*
 * Holds the table of moderation states and the pure helpers that turn a review's raw note and date
 * into text. The table has one row for each status: the moderation hook makes one query per row
 * and finds the chosen one by its index.
 */
import { lerDataHora } from '@/lib/datas';
import type { StatusAvaliacao } from '@/services/configuracoesExtras';

/** What can be done with a review, by where it stands. */
export const STATUS_AVALIACAO_LANDING: readonly {
  status: StatusAvaliacao;
  label: string;
  /**
   * `status` here is where the action takes the review, not where it stands now.
   */
  acoes: readonly { status: StatusAvaliacao; texto: string }[];
  vazio: string;
}[] = [
  {
    status: 'pendente',
    label: 'Pendentes',
    acoes: [
      { status: 'aprovada', texto: 'Aprovar e publicar' },
      { status: 'rejeitada', texto: 'Rejeitar' },
    ],
    vazio: 'Nenhuma avaliação aguardando aprovação.',
  },
  {
    status: 'aprovada',
    label: 'Aprovadas',
    acoes: [{ status: 'rejeitada', texto: 'Despublicar' }],
    vazio: 'Nenhuma avaliação aprovada ainda.',
  },
  {
    status: 'rejeitada',
    label: 'Rejeitadas',
    acoes: [{ status: 'aprovada', texto: 'Aprovar e publicar' }],
    vazio: 'Nenhuma avaliação rejeitada.',
  },
];

/** A visitor's note, 0 to 5. */
export const notaDe = (nota: unknown): number => Math.min(5, Math.max(0, Number(nota) || 0));

/**
 * `repeat` throws on a negative count and cuts fractions, so the note should come through
 * `notaDe`: 3 gives three full stars, padded with two empty ones.
 */
export const estrelas = (nota: number): string => '★'.repeat(nota).padEnd(5, '☆');

/** "18 de mar. de 2026"; empty where there is no date. */
export const quando = (criadoEm: unknown): string =>
  lerDataHora(criadoEm)?.toLocaleDateString('pt-BR', { day: '2-digit', month: 'short', year: 'numeric' }) ??
  '';
