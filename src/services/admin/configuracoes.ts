import type { Marcador, Numerico } from './cliente';

/** A card payment rule of the company. */
export interface RegraPagamento {
  id?: number;
  /** "cartao_debito" or "cartao_credito". */
  forma_pagamento?: string | null;
  parcelas?: Numerico;
  ativo?: Marcador;
  taxa_operadora_percentual?: Numerico;
  acrescimo_cliente_percentual?: Numerico;
  /** Who bears the fee: "absorver", "manter_liquido" or "acrescimo_manual". */
  tratamento_taxa?: string | null;
  /** "antecipado", or anything else for money that comes as the instalments fall due. */
  modelo_recebimento?: string | null;
  taxa_antecipacao_percentual?: Numerico;
  prazo_primeiro_recebimento_dias?: Numerico;
  intervalo_recebimento_dias?: Numerico;
}

/** How the company asks its clients for reviews. */
export interface ConfiguracaoAvaliacao {
  avaliacao_qav_ativa?: Marcador;
  avaliacao_google_ativa?: Marcador;
  link_avaliacao_google?: string | null;
  solicitar_apos_conclusao?: Marcador;
  exibir_avaliacoes_landing?: Marcador;
  /** Least number of days between two requests to the same client. */
  dias_entre_solicitacoes?: Numerico;
  mensagem_avaliacao?: string | null;
  /** The server has no review settings yet. */
  migration_pendente?: Marcador;
}
