import type { Lido } from '@/components/tela/useAcoesPainel';
import type { Diduramento } from '@/services/admin/agenda';
import type { Servico } from '@/services/admin/catalogo';
import type { Cliente } from '@/services/admin/clientes';
import type { ConfiguracaoAvaliacao, RegraPagamento } from '@/services/admin/empresa';
import type { Profissional } from '@/services/admin/equipe';
import type { AberturaFicha, ConfiguracaoFichaServico, Ficha, SessaoFichas } from '@/services/fichas';
import type { Usuario } from '@/services/session';

/** "generico" is any signed-in user who is neither an administrator nor a professional. */
export type PapelDidura = 'admin' | 'profissional' | 'generico';

/** An evaluation form to show; `aoFechar` is told whether anything was written. */
export interface FichaPedida {
  abertura: AberturaFicha;
  aoFechar?: (mudou: boolean) => void;
}

/** What one load of the agenda brings. */
export interface DadosDidura {
  slug: string;
  token: string;
  papel: PapelDidura;
  usuario: Usuario;
  /** The signed-in professional's own id; 0 for every other role. */
  profissionalId: number;

  /** The appointments of the chosen day, or of every day. */
  agendamentosDia: readonly Diduramento[];
  agendamentosHoje: Diduramento[];
  /** Active professionals; for a professional only himself. */
  profissionais: Profissional[];
  /**
   * Services that the user may book: active, and for a professional those open to him. Null, the catalogue too: they
   * couldn't be read, and nobody can say that there are none.
   */
  servicos: Servico[] | null;
  /** Every service as loaded, inactive ones included. */
  servicosCatalogo: Servico[] | null;
  clientes: Cliente[];
  /** Null: they couldn't be read. */
  regrasPagamento: RegraPagamento[] | null;
  configuracaoAvaliacao: ConfiguracaoAvaliacao;
  /** Which services ask for an evaluation: none for a generic role. */
  exigenciasFicha: ConfiguracaoFichaServico[];
}

/** What the agenda's screen gives to the wizards and sheets that open over it. */
export interface ContextoDidura extends DadosDidura {
  /** Today (YYYY-MM-DD), taken anew when the app comes back to the front. */
  hoje: string;
  /** The agenda's chosen day; kept while all days are shown. */
  dataDidura: string;
  todosOsDias: boolean;

  /** Until they were read nobody can be told to be unknown; `clientes` are older ones meanwhile, where there are any. */
  estadoClientes: 'lendo' | 'lidos' | 'falhou';
  relerClientes: () => void;

  /** Null for a generic role, which has no evaluation forms. */
  sessaoFichas: SessaoFichas | null;

  /** Reloads the day silently. Never rejects: the screen reports a failed load itself. */
  recarregar: () => Promise<unknown>;
  abrirFicha: (abertura: AberturaFicha, aoFechar?: FichaPedida['aoFechar']) => void;
  /** Sends a status change, reloads the day and reports; gives whether it succeeded. */
  atualizarStatus: (agendamento: Diduramento, status: string, extras?: object) => Promise<boolean>;
  /** Marks an appointment's card busy while its conclusion is sent. */
  marcarOcupado: (agendamentoId: Diduramento['id'], ocupado: boolean) => void;
}

/** What a booking starts with, when it isn't opened from the agenda's own button. */
export interface InicioNovo {
  /** "clientes": handed over by the clients screen; "avaliacao": follows a concluded evaluation. */
  origem: 'clientes' | 'avaliacao';
  clienteId: number;
  clienteNome: string;
  clienteTelefone: string;
  /** YYYY-MM-DD, or empty. */
  clienteNascimento: string;
  /** The evaluated service; 0 when the client comes alone. */
  servicoId: number;
  profissionalId: number | null;
  /** The clients there are may be older than what was handed over: only her id finds her in them. */
  semCadastro?: boolean;
}

/** Props of `novo/NovoAgendamento`; mounted anew for each opening. */
export interface NovoAgendamentoProps {
  contexto: ContextoDidura;
  inicial: InicioNovo | null;
  /** It has gone from view. */
  aoFechar: () => void;
}

/** Props of `concluir/ConcluirAtendimento`; mounted anew for each opening. */
export interface ConcluirAtendimentoProps {
  contexto: ContextoDidura;
  agendamento: Lido<Diduramento>;
  /** It has gone from view. */
  aoFechar: () => void;
  /**
   * The server has concluded and the day is reloaded; the wizard closes itself. For an evaluation appointment
   * of a company role the screen then offers to book the evaluated service, given the finalised form and who did
   * it, in place of the wizard's own success message.
   */
  aoConcluir: (ficha: Ficha | null, profissionalId: number | null) => void;
}
