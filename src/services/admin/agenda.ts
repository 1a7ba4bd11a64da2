import type { Marcador, Numerico } from './cliente';

/** A service of an appointment that books several, as it was contracted. */
export interface ServicoSnapshot {
  servico_id?: Numerico;
  nome?: string | null;
  valor?: Numerico;
  duracao_minutos?: Numerico;
  principal?: Marcador;
  /** "simples" when absent, or "personalizavel". */
  tipo_servico?: string | null;
  configuracao_id?: Numerico;
  personalizacao_snapshot?: PersonalizacaoSnapshot | null;
}

/** What a customised appointment contracted, frozen at booking. */
export interface PersonalizacaoSnapshot {
  configuracao_id?: Numerico;
  configuracao?: string | null;
  servico?: string | null;
  grupos?: { grupo?: string | null; opcoes?: { opcao?: string | null; referencia?: string | null }[] }[] | null;
  preco_final?: Numerico;
  duracao_minutos?: Numerico;
  sinal?: { valor_calculado?: Numerico } | null;
  didura_multi_servicos_v2?: { servicos?: ServicoSnapshot[] | null } | null;
}

/** An appointment. */
export interface Diduramento {
  id: number;
  data_agendamento?: string | null;
  data?: string | null;
  hora_agendamento?: string | null;
  status?: string | null;
  observacoes?: string | null;
  /** For a cancelled appointment: its slot stays taken. */
  bloqueia_horario?: Marcador;
  duracao_contratada_minutos?: Numerico;
  duracao_minutos?: Numerico;
  servico_duracao?: Numerico;

  /** Absent or 0 for a client who wasn't identified. */
  cliente_id?: Numerico;
  cliente_nome?: string | null;
  cliente_telefone?: string | null;
  cliente_data_nascimento?: string | null;
  nome?: string | null;
  telefone?: string | null;
  data_nascimento?: string | null;

  servico_id?: Numerico;
  servico_nome?: string | null;
  servico_configuracao_id?: Numerico;
  servico_preco?: Numerico;
  /** An object, or its JSON text. */
  personalizacao_snapshot_json?: PersonalizacaoSnapshot | string | null;

  profissional_id?: Numerico;
  profissional_nome?: string | null;
  profissional_realizado_id?: Numerico;

  valor_servico?: Numerico;
  valor_contratado_ocorrencia?: Numerico;
  fidelidade_valor_desconto?: Numerico;
  fidelidade_recompensa_nome?: string | null;
  forma_pagamento?: string | null;
  pagamento_status?: string | null;

  sinal_valor_calculado?: Numerico;
  /** "aguardando", "pago", "cancelado", or empty when no deposit is asked. */
  sinal_status?: string | null;

  recorrencia_id?: Numerico;
  recorrencia_nome_plano?: string | null;
  recorrencia_numero?: Numerico;
  recorrencia_total?: Numerico;
  /** "por_atendimento" or "pagamento_unico". */
  recorrencia_modelo_cobranca?: string | null;
  recorrencia_cobranca_status?: string | null;

  pacote_utilizado?: Marcador;
  cliente_pacote_id?: Numerico;
  pacote_reservas_ativas_count?: Numerico;
  pacote_nome?: string | null;
  pacote_nomes_reservados?: string | null;
  /** "reserva", "consumo" or "liberacao". */
  pacote_movimento_tipo?: string | null;
  pacote_quantidade?: Numerico;
  /** Pairs of a service id and the value covered, such as "12:80,15:0". */
  pacote_coberturas_reservadas?: string | null;
  pacote_valor_catalogo_unitario_snapshot?: Numerico;
  pacote_valor_rateado_unitario?: Numerico;

  /** Above 0 when this is the evaluation appointment of that service. */
  avaliacao_para_servico_id?: Numerico;
  /** "validada", "autodeclarada" or "pendente". */
  avaliacao_status?: string | null;
}

/** One part of a payment: a conclusion or a sale may be paid in several ways. */
export interface PagamentoComposicao {
  forma_pagamento: string;
  valor: number;
  parcelas: number;
  /** The day on which a "fiado" part falls due. */
  data_vencimento: string | null;
}
