import type { Marcador, Numerico } from './cliente';

/** A member of the team. */
export interface Profissional {
  id: number;
  nome?: string | null;
  especialidade?: string | null;
  telefone?: string | null;
  email?: string | null;
  foto_url?: string | null;
  biografia?: string | null;
  instagram_url?: string | null;
  tiktok_url?: string | null;
  facebook_url?: string | null;
  whatsapp_publico?: string | null;
  login?: string | null;
  /** "profissional" or "admin", in any case. */
  tipo_acesso?: string | null;
  ativo?: Marcador;
  servicos_ids?: Numerico[] | null;
  servicos?: { id?: Numerico; servico_id?: Numerico }[] | null;
  servicos_nomes?: string | null;
  servicos_count?: Numerico;
  ordem?: Numerico;
  comissao_servico_ativa?: Marcador;
  comissao_servico_percentual?: Numerico;
  comissao_produto_ativa?: Marcador;
  comissao_produto_percentual?: Numerico;
  /** "venda" or "lucro". */
  comissao_produto_base?: string | null;
  /** "individual" or "mensal". */
  comissao_pagamento_modo?: string | null;
  comissao_pagamento_dia?: Numerico;
}

/** What is sent to register or change a member of the team. An empty password keeps the current one. */
export type ProfissionalPayload = Omit<Profissional, 'id' | 'servicos' | 'servicos_nomes' | 'servicos_count'> & {
  senha?: string;
};

/** A professional's hours on one weekday; 0 is Sunday. */
export interface JornadaProfissional {
  id?: number;
  profissional_id: number;
  dia_semana: number;
  hora_inicio?: string | null;
  hora_fim?: string | null;
  intervalo_inicio?: string | null;
  intervalo_fim?: string | null;
  ativo?: Marcador;
}

/** A period in which a professional can't be booked. */
export interface BloqueioProfissional {
  id?: number;
  profissional_id: number;
  profissional_nome?: string | null;
  data_inicio: string;
  data_fim: string;
  dia_inteiro?: Marcador;
  hora_inicio?: string | null;
  hora_fim?: string | null;
  motivo?: string | null;
  ativo?: Marcador;
}
