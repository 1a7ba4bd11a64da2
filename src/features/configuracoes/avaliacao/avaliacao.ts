/*
 * Converts the review settings between the service's shape and the one being edited, and decides
 * whether they may be saved. lerAvaliacao fills every gap with a default, conferirAvaliacao
 * returns the first reason to refuse or null, and montarAvaliacao trims, clamps and drops what
 * isn't sent.
 */
import { paraBoolean } from '@/lib/valores';
import type { ConfiguracaoAvaliacao } from '@/services/admin/empresa';

import type { Recusa } from '../salvar';

export const MENSAGEM_PADRAO = 'Sua opinião é muito importante para nós.';
export const MAXIMO_DIAS = 3650;

/** The review requests as the section edits them. */
export interface Avaliacao {
  avaliacao_qav_ativa: boolean;
  avaliacao_google_ativa: boolean;
  link_avaliacao_google: string;
  solicitar_apos_conclusao: boolean;
  exibir_avaliacoes_landing: boolean;
  /**
   * Kept as text so that the field can be empty or half typed.
   */
  dias_entre_solicitacoes: string;
  mensagem_avaliacao: string;
  migration_pendente: boolean;
}

/**
 * Days lose their fraction, so 45.9 reads as '45'; missing, zero or unreadable values become '60'.
 * Showing reviews on the landing page is the one switch that defaults to on.
 */
export const lerAvaliacao = (lida: ConfiguracaoAvaliacao): Avaliacao => ({
  avaliacao_qav_ativa: paraBoolean(lida.avaliacao_qav_ativa, false),
  avaliacao_google_ativa: paraBoolean(lida.avaliacao_google_ativa, false),
  link_avaliacao_google: String(lida.link_avaliacao_google ?? ''),
  solicitar_apos_conclusao: paraBoolean(lida.solicitar_apos_conclusao, false),
  exibir_avaliacoes_landing: paraBoolean(lida.exibir_avaliacoes_landing, true),
  dias_entre_solicitacoes: String(Math.trunc(Number(lida.dias_entre_solicitacoes)) || 60),
  mensagem_avaliacao: String(lida.mensagem_avaliacao || MENSAGEM_PADRAO),
  migration_pendente: paraBoolean(lida.migration_pendente, !!lida.migration_pendente),
});

export function conferirAvaliacao(avaliacao: Avaliacao): Recusa | null {
  if (avaliacao.migration_pendente) {
    return {
      campo: 'migration_pendente',
      titulo: 'Atualização do banco pendente',
      mensagem: 'Aplique a migration do módulo de avaliações antes de salvar esta seção.',
    };
  }
  // Checked on trimmed text, so a link of spaces is refused; with the switch off, an empty link
  // passes.
  if (avaliacao.avaliacao_google_ativa && !avaliacao.link_avaliacao_google.trim()) {
    return {
      campo: 'link_avaliacao_google',
      titulo: 'Link do Google obrigatório',
      mensagem: 'Informe o link de avaliação do Google ou desative essa opção.',
    };
  }
  return null;
}

/**
 * migration_pendente is taken out here because it is a state to read, not a setting to send.
 */
export function montarAvaliacao({ migration_pendente: _, ...avaliacao }: Avaliacao): ConfiguracaoAvaliacao {
  const digitados = avaliacao.dias_entre_solicitacoes.trim();
  return {
    ...avaliacao,
    link_avaliacao_google: avaliacao.link_avaliacao_google.trim(),
    mensagem_avaliacao: avaliacao.mensagem_avaliacao.trim(),
    dias_entre_solicitacoes: Math.min(MAXIMO_DIAS, Math.max(1, digitados ? Number(digitados) : 60)),
  };
}
