/*
 * Reads and changes a company's loyalty programme, its rewards, its clients' accounts and their
 * redemptions. The exported functions take `slug` and `token` first and send one request each
 * through `chamarPacotes`; the paths under a client come from `doCliente`. Most reads pass the
 * answer through `comoRegistro` or `comoRegistros` before it is typed, while writes hand back what
 * `chamarPacotes` gives. Read types leave nearly everything optional and nullable, whereas the
 * payload types demand every field, so a record that was read has to be completed before it can be
 * sent back. No state is kept here: after a write, balances and lists already read stay as they
 * were until they are read again.
 */
import { segmento } from '@/services/nucleo/moduloApi';
import { comoRegistro, comoRegistros } from '@/services/nucleo/respostas';

import { type Marcador, type Numerico } from './chamada';
import { listaComFotosOuNulo } from './imagens';
import { chamarPacotes } from './pacotes';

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

/** How the company's clients earn points. */
export interface ProgramaFidelidade {
  nome?: string | null;
  descricao?: string | null;
  ativo?: Marcador;
  /** "fixo_atendimento" or "por_servico". */
  modo_pontuacao?: string | null;
  pontos_por_atendimento?: Numerico;
}

/**
 * The read shape, where the figures may still need converting; `ProgramaFidelidadePayload` takes
 * the same pair as plain numbers.
 */
export interface PontosServico {
  servico_id: Numerico;
  pontos: Numerico;
}

/**
 * `Required` takes away only the question marks, not `null`, so the fields are restated with
 * narrower types. A field added to `ProgramaFidelidade` becomes mandatory here too, and a caller
 * that builds the payload stops compiling until it supplies one.
 */
export interface ProgramaFidelidadePayload extends Required<ProgramaFidelidade> {
  nome: string;
  descricao: string | null;
  ativo: boolean;
  modo_pontuacao: 'fixo_atendimento' | 'por_servico';
  pontos_por_atendimento: number;
  /**
   * Sent inside the programme, although `buscarProgramaFidelidadeAdminMobile` returns it beside
   * the programme. A form has to put the two halves together before it saves.
   */
  servicos_pontos: { servico_id: number; pontos: number }[];
}

/** What clients exchange their points for. */
export interface RecompensaFidelidade {
  /**
   * The only field that is certain to be there: changing, deactivating, reactivating and redeeming
   * a reward all address it by this id.
   */
  id: number;
  nome?: string | null;
  pontos_necessarios?: Numerico;
  /** "servico_gratis", "desconto_fixo", "desconto_percentual" or "brinde". */
  tipo?: string | null;
  aplica_servicos?: Marcador;
  aplica_produtos?: Marcador;
  todos_servicos?: Marcador;
  todos_produtos?: Marcador;
  servicos_ids?: Numerico[] | null;
  produtos_ids?: Numerico[] | null;
  servico_id?: Numerico;
  produto_id?: Numerico;
  servico_nome?: string | null;
  produto_nome?: string | null;
  valor_desconto?: Numerico;
  percentual_desconto?: Numerico;
  /** "personalizado" or "produto", for a "brinde". */
  brinde_tipo?: string | null;
  brinde_descricao?: string | null;
  quantidade_beneficio?: Numerico;
  descricao?: string | null;
  ativo?: Marcador;
}

/** What is sent to create or change a reward: all of the record but what the service works out. */
export interface RecompensaFidelidadePayload extends Required<
  Omit<RecompensaFidelidade, 'id' | 'servico_nome' | 'produto_nome'>
> {
  nome: string;
  pontos_necessarios: number;
  tipo: string;
  /**
   * The single id and the list of ids are separate fields and both must be given, with `null` and
   * an empty list for none. The same goes for the products below.
   */
  servico_id: number | null;
  servicos_ids: number[];
  todos_servicos: boolean;
  produto_id: number | null;
  produtos_ids: number[];
  todos_produtos: boolean;
  valor_desconto: number | null;
  percentual_desconto: number | null;
  aplica_servicos: boolean;
  aplica_produtos: boolean;
  brinde_tipo: string | null;
  brinde_descricao: string | null;
  quantidade_beneficio: number;
  descricao: string | null;
  ativo: boolean;
}

export interface ResumoFidelidade {
  clientes_com_saldo?: Numerico;
  pontos_ativos?: Numerico;
  premios_prontos?: Numerico;
  resgates_mes?: Numerico;
}

export interface ProximaRecompensa {
  nome?: string | null;
  faltam_pontos?: Numerico;
  pontos_necessarios?: Numerico;
}

/** A client of the programme, with the balance of all of the person's records. */
export interface ClienteFidelidade {
  id: number;
  nome?: string | null;
  telefone?: string | null;
  email?: string | null;
  foto_url?: string | null;
  saldo_pontos?: Numerico;
  recompensas_disponiveis?: Numerico;
  proxima_recompensa?: ProximaRecompensa | null;
  registros_relacionados?: Numerico;
}

export interface MovimentoFidelidade {
  id: number;
  /** "credito_atendimento", "estorno_atendimento", "resgate", "estorno_resgate"; others are adjustments. */
  tipo?: string | null;
  /** Signed. */
  pontos?: Numerico;
  titulo?: string | null;
  subtitulo?: string | null;
  criado_em?: string | null;
}

/** One client's loyalty account. */
export interface ContaFidelidade {
  /**
   * The balance sits one level deeper here than in `ClienteFidelidade`, where `saldo_pontos` is a
   * field of the client itself.
   */
  saldo?: { saldo_pontos?: Numerico } | null;
  recompensas_disponiveis?: RecompensaFidelidade[] | null;
  beneficios_utilizaveis?: BeneficioFidelidade[] | null;
  resgates?: BeneficioFidelidade[] | null;
  proxima_recompensa?: ProximaRecompensa | null;
  movimentos?: MovimentoFidelidade[] | null;
  /**
   * The count of related records can come here or under `cliente`, and either object may be
   * missing or null.
   */
  identidade?: { registros_relacionados?: Numerico } | null;
  cliente?: { registros_relacionados?: Numerico } | null;
}

export type PeriodoFidelidade = 'mes_atual' | 'mes_anterior' | '6_meses' | 'todos';

/** One client's points over a period. */
export interface ExtratoFidelidade {
  /**
   * No field is optional, because `buscarHistoricoFidelidadeAdminMobile` fills each one. This one
   * is plain text rather than `PeriodoFidelidade`, since the service's own wording is kept when it
   * sends one.
   */
  periodo: string;
  total_movimentos: number;
  total_creditos: number;
  total_debitos: number;
  saldo_periodo: number;
  movimentos: MovimentoFidelidade[];
}

export const buscarResumoFidelidadeAdminMobile = async (slug: string, token: string) =>
  // Without points yet there may be nothing to sum up.
  comoRegistro<ResumoFidelidade>(await chamarPacotes(slug, token, 'fidelidade/resumo', { le: false }));

/**
 * Fetches the programme and the points per service in one request. `corpo` is read without a null
 * check, so this relies on `comoRegistro` to give an object even for an empty answer.
 */
export async function buscarProgramaFidelidadeAdminMobile(slug: string, token: string) {
  const corpo = comoRegistro<{ programa?: ProgramaFidelidade | null; servicos_pontos?: unknown }>(
    // A company that has none yet may get nothing.
    await chamarPacotes(slug, token, 'fidelidade/programa', { le: false }),
  );
  // A missing programme becomes `null`, so callers have one value to test for "none yet".
  return {
    programa: corpo.programa || null,
    servicos_pontos: comoRegistros<PontosServico>(corpo.servicos_pontos),
  };
}

/**
 * The path has no id, because the programme is found by the company alone. The PUT carries the
 * whole payload, points per service included, not just what changed.
 */
export const salvarProgramaFidelidadeAdminMobile = (
  slug: string,
  token: string,
  programa: ProgramaFidelidadePayload,
) => chamarPacotes(slug, token, 'fidelidade/programa', { metodo: 'PUT', corpo: programa });

/**
 * Inactive rewards are included unless the caller passes `false`. The flag travels as 1 or 0, not
 * as true or false.
 */
export const listarRecompensasFidelidadeAdminMobile = async (
  slug: string,
  token: string,
  incluirInativas = true,
) =>
  comoRegistros<RecompensaFidelidade>(
    await chamarPacotes(slug, token, 'fidelidade/recompensas', {
      params: { incluir_inativas: incluirInativas ? 1 : 0 },
    }),
  );

/**
 * `id` decides both the path and the method, and the two tests must agree. With 12 it is a PUT to
 * the path ending in that id; with `undefined`, `null` or 0 it is a POST to the collection, which
 * creates a reward.
 */
export const salvarRecompensaFidelidadeAdminMobile = (
  slug: string,
  token: string,
  recompensa: RecompensaFidelidadePayload,
  id?: number | null,
) =>
  chamarPacotes(slug, token, `fidelidade/recompensas${id ? `/${segmento(id)}` : ''}`, {
    metodo: id ? 'PUT' : 'POST',
    corpo: recompensa,
  });

/**
 * The request is a DELETE, yet the reward can come back: `reativarRecompensaFidelidadeAdminMobile`
 * takes the same id, and the listing can include inactive ones.
 */
export const desativarRecompensaFidelidadeAdminMobile = (slug: string, token: string, id: number) =>
  chamarPacotes(slug, token, `fidelidade/recompensas/${segmento(id)}`, { metodo: 'DELETE' });

/**
 * This is the one POST here marked `repetivel`. Reactivating twice ends where reactivating once
 * does, whereas a points adjustment that runs twice can count twice.
 */
export const reativarRecompensaFidelidadeAdminMobile = (slug: string, token: string, id: number) =>
  chamarPacotes(slug, token, `fidelidade/recompensas/${segmento(id)}/reativar`, {
    metodo: 'POST',
    repetivel: true,
    corpo: {},
  });

/**
 * Client records carry `foto_url`, so this list goes through the photo helper, which also needs
 * the slug, instead of `comoRegistros`.
 */
export const listarClientesFidelidadeAdminMobile = async (slug: string, token: string) =>
  listaComFotosOuNulo<ClienteFidelidade>(
    slug,
    await chamarPacotes(slug, token, 'fidelidade/clientes'),
    'clientes',
  );

/**
 * Client 7 with "/historico" gives "fidelidade/clientes/7/historico". `recurso` must bring its own
 * leading slash, as none is put in between; without `recurso` the path is the account itself.
 */
const doCliente = (clienteId: number, recurso = '') => `fidelidade/clientes/${segmento(clienteId)}${recurso}`;

/**
 * The lists inside the account are not filtered or filled in, so a caller has to allow for each
 * being null or absent.
 */
export const buscarClienteFidelidadeAdminMobile = async (slug: string, token: string, clienteId: number) =>
  comoRegistro<ContaFidelidade>(await chamarPacotes(slug, token, doCliente(clienteId)));

/**
 * Turns a loose answer into a complete statement. When the service does not name the period, the
 * requested one is reported, so the result can be labelled either way.
 */
export async function buscarHistoricoFidelidadeAdminMobile(
  slug: string,
  token: string,
  clienteId: number,
  periodo: PeriodoFidelidade = 'mes_atual',
): Promise<ExtratoFidelidade> {
  // Each field is typed `unknown`, which makes the compiler insist on the conversions below.
  const corpo = comoRegistro<Record<keyof ExtratoFidelidade, unknown>>(
    await chamarPacotes(slug, token, doCliente(clienteId, '/historico'), { params: { periodo } }),
  );
  // Text such as "12" becomes 12 and "-5" stays negative; a missing, null or unreadable figure
  // becomes 0, so a `NaN` cannot reach the screen.
  const total = (campo: keyof ExtratoFidelidade) => Number(corpo[campo]) || 0;
  return {
    periodo: String(corpo.periodo || periodo),
    total_movimentos: total('total_movimentos'),
    total_creditos: total('total_creditos'),
    total_debitos: total('total_debitos'),
    saldo_periodo: total('saldo_periodo'),
    movimentos: comoRegistros(corpo.movimentos),
  };
}

/**
 * The direction is given by `tipo`, unlike a `MovimentoFidelidade`, whose `pontos` are signed.
 */
export const ajustarPontosFidelidadeAdminMobile = (
  slug: string,
  token: string,
  clienteId: number,
  ajuste: { tipo: 'credito' | 'debito'; pontos: number; observacao: string },
) => chamarPacotes(slug, token, doCliente(clienteId, '/ajustes'), { metodo: 'POST', corpo: ajuste });

/**
 * The answer goes back as `chamarPacotes` gives it, neither typed as benefits nor filtered, so the
 * caller has to check it.
 */
export const listarBeneficiosUtilizaveisFidelidadeAdminMobile = (
  slug: string,
  token: string,
  clienteId: number,
) => chamarPacotes(slug, token, doCliente(clienteId, '/beneficios'));

/**
 * An empty or null note becomes `undefined`, a key that JSON leaves out. The redemption is made
 * under the client, but `cancelarResgateFidelidadeAdminMobile` needs only the redemption's own id.
 */
export const resgatarRecompensaFidelidadeAdminMobile = (
  slug: string,
  token: string,
  clienteId: number,
  recompensaId: number,
  observacao?: string | null,
) =>
  chamarPacotes(slug, token, doCliente(clienteId, '/resgates'), {
    metodo: 'POST',
    corpo: { recompensa_id: recompensaId, observacao: observacao || undefined },
  });

/** Gives the points of an unused redemption back. */
export const cancelarResgateFidelidadeAdminMobile = (
  slug: string,
  token: string,
  resgateId: number,
  observacao?: string | null,
) =>
  chamarPacotes(slug, token, `fidelidade/resgates/${segmento(resgateId)}/cancelar`, {
    metodo: 'POST',
    corpo: observacao ? { observacao } : {},
  });
