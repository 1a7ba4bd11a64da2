/*
 * Builds the one-line summaries of the settings sections from records that were already read. Each
 * function turns its values into short parts and joins them with " · ". `quebrarNasPartes` splits
 * at that same separator, so the two have to change together.
 */
import { contar } from '@/lib/texto';
import { paraBoolean } from '@/lib/valores';

import type { Avaliacao } from './avaliacao/avaliacao';
import type { Cartoes } from './cartoes/cartoes';
import type { Empresa } from './empresa/empresa';
import type { Lembretes } from './lembretes/lembretes';

/** A summary that breaks only between its parts: the blanks inside each hold it together. */
export const quebrarNasPartes = (resumo: string): string =>
  resumo.includes(' · ')
    ? resumo
        .split(' · ')
        .map((parte) => parte.replaceAll(' ', '\u00a0'))
        .join(' · ')
    : resumo;

/**
 * A flag that was never set counts as on. The theme's code is made readable, 'beleza_luxo' as
 * "beleza luxo", and without a theme the line says "auto".
 */
export const resumoLanding = (ativa: unknown, temaBase: unknown): string =>
  `Vitrine ${paraBoolean(ativa, true) ? 'ativa' : 'pausada'} · Tema ${String(temaBase || 'auto').replace('_', ' ')}`;

/** Reminders that couldn't be read are left out: nothing is said of them rather than something wrong. */
export const resumoDiduramento = (empresa: Empresa, lembretes: Lembretes | null): string =>
  [
    empresa.mostrar_preco_cliente ? 'Preços visíveis' : 'Preços ocultos',
    `${empresa.intervalo_minutos || 30} min`,
    lembretes && (lembretes.ativos ? contar(lembretes.linhas.length, 'lembrete') : 'lembretes off'),
    empresa.recebimento_sinal_ativo ? 'sinal PIX ativo' : 'sem sinal',
  ]
    .filter(Boolean)
    .join(' · ');

/**
 * The number of instalments shows only while credit is on: with 6 it reads "Crédito até 6x".
 */
export const resumoCartoes = ({ debitoAtivo, creditoAtivo, maxParcelas }: Cartoes): string =>
  [
    debitoAtivo ? 'Débito ativo' : 'Débito sem regra',
    creditoAtivo ? `Crédito até ${maxParcelas}x` : 'Crédito sem regra',
  ].join(' · ');

/**
 * Each flag gives a part whether it is on or off, so this line keeps its three parts in the same
 * places.
 */
export const resumoAvaliacoes = (avaliacao: Avaliacao): string =>
  [
    avaliacao.avaliacao_qav_ativa ? 'QAV ativa' : 'QAV off',
    avaliacao.avaliacao_google_ativa ? 'Google ativo' : 'Google off',
    avaliacao.solicitar_apos_conclusao ? 'pergunta na conclusão' : 'sem pergunta',
  ].join(' · ');
