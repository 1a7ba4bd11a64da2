import type { Marcador, Numerico } from './cliente';

/** The terms of a loyalty reward as they were when a client redeemed it. */
export interface BeneficioSnapshot {
  tipo?: string | null;
  servico_nome?: string | null;
  valor_desconto?: Numerico;
  percentual_desconto?: Numerico;
  brinde_tipo?: string | null;
  produto_id?: Numerico;
  produto_nome?: string | null;
  brinde_descricao?: string | null;
  quantidade_beneficio?: Numerico;
}

/**
 * A loyalty reward that a client redeemed. Conclusions and product sales get it under `resgate_id`, with
 * the discount that it grants there; the client's loyalty account gets it under `id`, with its history.
 */
export interface BeneficioFidelidade {
  resgate_id?: number;
  /** "servico_gratis", "desconto_fixo", "desconto_percentual", "brinde" or another kind. */
  recompensa_tipo?: string | null;
  recompensa_nome?: string | null;
  servico_id?: Numerico;
  servico_nome?: string | null;
  produto_nome?: string | null;
  quantidade_beneficio?: Numerico;
  /** The discount that it grants on what was asked about. */
  valor_desconto_aplicavel?: Numerico;
  valor_desconto_configurado?: Numerico;
  percentual_desconto?: Numerico;
  elegivel?: Marcador;
  motivo_inelegivel?: string | null;

  id?: number;
  /** "resgatado", "reservado", "utilizado" or "cancelado", in any case. */
  status?: string | null;
  recompensa_id?: Numerico;
  recompensa_nome_snapshot?: string | null;
  recompensa_tipo_snapshot?: string | null;
  beneficio_snapshot?: BeneficioSnapshot | null;
  pontos_utilizados?: Numerico;
  criado_em?: string | null;
  contexto_utilizacao?: string | null;
  agendamento_id?: Numerico;
}
