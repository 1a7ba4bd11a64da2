import type { Marcador, Numerico } from './cliente';

/** What a client has received of what a purchase costs. */
export type StatusPagamento = 'pendente' | 'parcial' | 'pago';

/** The credits that a client's package holds for one service. */
export interface SaldoServicoPacote {
  servico_id?: Numerico;
  servico_nome?: string | null;
  disponivel?: Numerico;
  saldo?: { disponivel?: Numerico } | null;
}

/** A package that a client bought. */
export interface PacoteCliente {
  id: number;
  cliente_id?: Numerico;
  cliente_nome?: string | null;
  cliente_telefone?: string | null;
  cliente_foto_url?: string | null;
  pacote_id?: Numerico;
  pacote_nome_snapshot?: string | null;
  pacote_nome_atual?: string | null;
  pacote_foto_url_snapshot?: string | null;
  pacote_foto_url_atual?: string | null;
  /** "ativo", "pendente", "esgotado", "expirado" or "cancelado", in any case. */
  status?: string | null;
  /** A `StatusPagamento`, in any case. */
  pagamento_status?: string | null;
  valor_contratado?: Numerico;
  valor_pago?: Numerico;
  saldo_pendente?: Numerico;
  data_compra?: string | null;
  data_inicio?: string | null;
  data_validade?: string | null;
  totais?: { disponivel?: Numerico; reservado?: Numerico; consumido?: Numerico } | null;
  renovado_de_cliente_pacote_id?: Numerico;
  servicos?: SaldoServicoPacote[] | null;
  permitir_qualquer_profissional?: Marcador;
  permitir_qualquer_profissional_snapshot?: Marcador;
  profissionais?: { id?: Numerico; profissional_id?: Numerico }[] | null;
}
