import type { QueryKey } from '@tanstack/react-query';

import type { AberturaFicha, SessaoFichas } from '@/services/fichas';

export interface ProfissionalFicha {
  id: number;
  nome: string;
  foto_url: string | null;
}

/** What the modal reads of a catalogue service. */
export interface ServicoFicha {
  id: number;
  tipo_servico?: string | null;
  preco?: number | string | null;
  duracao_minutos?: number | string | null;
}

export interface FichaAvaliacaoModalProps {
  visible: boolean;
  sessao: SessaoFichas | null;
  abertura: AberturaFicha | null;
  /** Active professionals, offered as evaluator and as recommendation; null where they couldn't be read. */
  profissionais: readonly ProfissionalFicha[] | null;
  /** The load that reads them, by the beginning of its key. */
  equipeDe: QueryKey;
  /** The signed-in professional; read only when the session's `perfil` is "profissional". */
  profissionalLogadoId?: number | null;
  servicosCatalogo?: readonly ServicoFicha[];
  /** Told whether anything was written to the server since the modal opened. */
  onClose: (alterou: boolean) => void;
}
