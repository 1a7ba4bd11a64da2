/*
 * Reads and changes appointments for two areas of the service: the company's and a professional's
 * own. `chamadasDaAgenda` builds the calls both have in common, and the two destructured exports
 * fix them to an area under separate names. Creating an appointment differs between the areas and
 * is written out for each, followed by the lists that only the professional's side reads here.
 * Requests go through `chamar`, and record lists are normalised before they are returned. Nothing
 * is kept between calls: slug and token are passed each time.
 */
import { arredondarCentavos } from '@/lib/dinheiro';
import { segmento } from '@/services/nucleo/moduloApi';
import { comEspecies, type Especies } from '@/services/nucleo/especies';
import { comoRegistros, lerResposta } from '@/services/nucleo/respostas';

import { normalizarPersonalizacao, type PersonalizacaoServico, type Servico } from './catalogo';
import { criarChamada, textoBusca, type Marcador, type Numerico } from './chamada';
import type { Cliente } from './clientes';
import type { Profissional } from './equipe';
import type { BeneficioFidelidade } from './fidelidade';
import { listaComFotos } from './imagens';
import type { PacoteCliente } from './pacotes';

/**
 * Shared by `chamar` and `lerPersonalizacao`, so a snapshot parsed from text is read by the same
 * rules as one that came as an object.
 */
const ESPECIES: Especies = { bloqueio: 'registro', configuracao: 'texto', valores: 'registro' };
const chamar = criarChamada(ESPECIES);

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
  /**
   * The service's own customisation, in the same shape as that of a whole appointment.
   */
  personalizacao_snapshot?: PersonalizacaoSnapshot | null;
}

/** What a customised appointment contracted, frozen at booking. */
export interface PersonalizacaoSnapshot {
  configuracao_id?: Numerico;
  configuracao?: string | null;
  servico?: string | null;
  grupos?:
    { grupo?: string | null; opcoes?: { opcao?: string | null; referencia?: string | null }[] }[] | null;
  preco_final?: Numerico;
  duracao_minutos?: Numerico;
  sinal?: { valor_calculado?: Numerico } | null;
  /**
   * Makes the type recursive: the services listed here can carry snapshots themselves, so code
   * that walks them must expect nesting and null at each level.
   */
  didura_multi_servicos_v2?: { servicos?: ServicoSnapshot[] | null } | null;
}

/** What was contracted, where the appointment holds it as a text: read like any other record of a list. */
export const lerPersonalizacao = (texto: string): PersonalizacaoSnapshot | null =>
  lerResposta([JSON.parse(texto) as PersonalizacaoSnapshot], comEspecies(ESPECIES))[0] ?? null;

/** An appointment. */
export interface Diduramento {
  /**
   * The only field sure to be there. The others may be absent or null, and a `Numerico` needs
   * converting before it is used in sums.
   */
  id: number;
  data_agendamento?: string | null;
  data?: string | null;
  hora_agendamento?: string | null;
  status?: string | null;
  observacoes?: string | null;
  /** For a cancelled appointment: its slot stays taken. */
  bloqueia_horario?: Marcador;
  /**
   * For a booking of several services this is the length of them all, such as 105 minutes for two.
   */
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
  /**
   * Sent with the conclusion, and kept apart from `profissional_id` because the work may be done
   * by someone other than the one booked.
   */
  profissional_realizado_id?: Numerico;

  valor_servico?: Numerico;
  valor_contratado_ocorrencia?: Numerico;
  fidelidade_valor_desconto?: Numerico;
  fidelidade_recompensa_nome?: string | null;
  forma_pagamento?: string | null;
  pagamento_status?: string | null;

  /**
   * Set by the service when the booking is made. The deposit counts as paid once the appointment
   * is confirmed.
   */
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
  /**
   * This part alone, not the total: 180 paid as 100 by "pix" and 80 as "fiado" makes two entries.
   */
  valor: number;
  parcelas: number;
  /** The day on which a "fiado" part falls due. */
  data_vencimento: string | null;
}

/** What is sent to book an appointment. */
export interface NovoDiduramento {
  nome: string;
  telefone: string;
  data_nascimento: string | null;
  servico_id: number;
  servicos_ids: number[];
  duracao_total_ajustada_minutos: number | null;
  /**
   * On the professional's side the service books for whoever is signed in, even if another id
   * stands here.
   */
  profissional_id: number;
  data_agendamento: string;
  hora_agendamento: string;
  observacoes: string;
  /**
   * Optional because both creating functions fill it in.
   */
  origem_agendamento?: string;
  /**
   * The professional's creating function replaces this with true; the company's sends it as given.
   */
  permitir_horario_retroativo?: boolean;
  cliente_nao_identificado: boolean;
  notificar_cliente: boolean;
  cliente_id_admin: number | null;
  servico_configuracao_id: number | null;
  /**
   * Pairs each service with its configuration, for bookings of several services;
   * `servico_configuracao_id` holds a single one.
   */
  servicos_configuracoes: { servico_id: number; servico_configuracao_id: number }[];
  cliente_pacote_id: number | null;
  coberturas_pacote: { servico_id: number; cliente_pacote_id: number; quantidade: number }[];
  /**
   * Lets a service that demands an evaluation be booked on the client's word. Otherwise the
   * booking is refused with the code "AVALIACAO_OBRIGATORIA_PENDENTE".
   */
  avaliacao_autodeclarada: boolean;
  avaliacao_para_servico_id: number | null;
  cupom_codigo?: string;
}

/** What is sent to preview or create a series: the first booking, the rule and its commercial terms. */
export interface RecorrenciaDiduramento extends NovoDiduramento {
  tipo_recorrencia: string;
  data_inicio: string;
  hora_padrao: string;
  intervalo: number;
  /**
   * Doesn't count for a "personalizada" series, whose length is that of
   * `ocorrencias_personalizadas`.
   */
  quantidade_ocorrencias: number;
  data_fim: string | null;
  /**
   * A month too short for it uses its last day: 31 gives 31 January, then 28 February.
   */
  dia_mes: number | null;
  dias_semana: number[];
  ocorrencias_personalizadas: { data: string; hora: string }[];
  modelo_valor: string;
  modelo_cobranca: string;
  nome_plano: string | null;
  /**
   * Text with a decimal comma, unlike the amounts of a conclusion: "300,00" is read by the service
   * as 300.
   */
  valor_total_contratado: string | null;
  data_vencimento: string;
  /**
   * When false, one conflict makes the service refuse the whole series with 409; when true, it
   * creates the free occurrences and skips the others.
   */
  criar_apenas_disponiveis: boolean;
  pacote_creditos_usar: number;
}

/**
 * The complete new place of an appointment. Service and professional are required even where the
 * time alone changes.
 */
export interface ReagendamentoDiduramento {
  servico_id: number;
  profissional_id: number;
  data_agendamento: string;
  hora_agendamento: string;
  /**
   * Keeps the time that is left taken. It is the reason why a move must not be sent twice.
   */
  bloquear_horario_anterior: boolean;
  permitir_horario_retroativo: boolean;
}

/**
 * What is sent to close an appointment and book its money. The parts in `pagamentos` have to cover
 * the value due: 100 against 180 is refused with 422, and an appointment already concluded with
 * 409.
 */
export interface ConclusaoDiduramento {
  forma_pagamento: string;
  parcelas: number;
  valor_pago: number;
  /**
   * The split of the payment; `forma_pagamento` and `parcelas` above describe it as a single one.
   */
  pagamentos: PagamentoComposicao[];
  observacao_pagamento: string | null;
  /**
   * May differ from what was booked, which is why its value is sent along.
   */
  servicos_realizados_ids: number[];
  valor_servicos_realizados: number;
  profissional_realizado_id: number | null;
  pagamento_pacote: boolean;
  fidelidade_resgate_id: number | null;
  fidelidade_resgates_ids: number[];
  avaliacao_solicitar: boolean;
  avaliacao_tipo: string | null;
  abatimento_avaliacao_id: number | null;
  abatimento_avaliacao_valor: number | null;
  avaliacao_cobrar_junto: boolean;
  vale_presente_codigo: string | null;
  vale_presente_valor: number | null;
}

/**
 * The answer to a booking. Each part may be missing, so a caller can't count on `agendamento`
 * without checking.
 */
export interface RespostaCriacao {
  agendamento?: Diduramento | null;
  pacote?: { reservado?: boolean; utilizado?: boolean } | null;
  cupom?: { codigo?: string; desconto?: Numerico } | null;
}

/**
 * Counts the occurrences asked for, free and in conflict: three wanted with one clash give 3, 2
 * and 1. Nothing has been created at this point.
 */
export interface PreviaRecorrencia {
  total_disponivel?: Numerico;
  total_conflitos?: Numerico;
  total_solicitado?: Numerico;
  valores?: { valor_total_contratado?: Numerico } | null;
}

export interface RespostaRecorrencia {
  /**
   * Can be fewer than were asked for when only the free ones are created.
   */
  ocorrencias_criadas?: unknown[] | null;
  total_criado?: Numerico;
  total?: Numerico;
}

/**
 * The rewards that can be used at the conclusion, or in `bloqueio` the reason why they can't.
 */
export interface RespostaBeneficios {
  success?: boolean;
  beneficios?: BeneficioFidelidade[] | null;
  bloqueio?: { code?: string; mensagem?: string | null } | null;
}

export interface RespostaConclusao {
  pagamento?: {
    valor_fiado?: Numerico;
    /**
     * What stays owed from "fiado" parts, each with the due date that was sent for it.
     */
    contas_receber_fiado?: unknown[] | null;
    coberto_por_pacote?: boolean;
  } | null;
  pacote?: { utilizado?: boolean; consumos?: unknown[] | null; total_creditos_consumidos?: Numerico } | null;
  fidelidade?: { pontos?: Numerico } | null;
  /**
   * Discounts may come as this list or as the single record below, so a reader has to allow for
   * either.
   */
  fidelidade_beneficios?: { valor_desconto_aplicado?: Numerico }[] | null;
  fidelidade_beneficio?: { valor_desconto_aplicado?: Numerico } | null;
  avaliacao?: {
    disponivel?: boolean;
    solicitada?: boolean;
    tipo?: string | null;
    motivo?: string | null;
  } | null;
  whatsapp?: { conclusao_enfileirada?: boolean } | null;
}

/**
 * Its literal type is also part of the `area` parameter below, so a misspelt area doesn't compile.
 */
const PROFISSIONAL = 'mobile-didura/manual';

/** The calls that the company and a professional have in common, each below its own path. */
function chamadasDaAgenda(area: 'mobile-admin' | typeof PROFISSIONAL) {
  // The id becomes one segment of the path: 12 and "status" give "agendamentos/12/status".
  const doDiduramento = (id: number, acao: string) => `agendamentos/${segmento(id)}/${acao}`;
  return {
    /** Without a day it lists every day. */
    listar: async (slug: string, token: string, data?: string | null) =>
      comoRegistros<Diduramento>(
        await chamar(slug, token, 'agendamentos', { area, params: { data: data || undefined } }),
      ),
    // A POST because the rule of the series needs a body. It creates nothing, hence `le`, which
    // the creating call below must not carry.
    previsualizarRecorrencia: (slug: string, token: string, corpo: RecorrenciaDiduramento) =>
      chamar<PreviaRecorrencia>(slug, token, 'agendamentos/recorrencias/preview', {
        le: true,
        area,
        metodo: 'POST',
        corpo,
      }),
    criarRecorrencia: (slug: string, token: string, corpo: RecorrenciaDiduramento) =>
      chamar<RespostaRecorrencia>(slug, token, 'agendamentos/recorrencias', { area, metodo: 'POST', corpo }),
    reagendar: (slug: string, token: string, id: number, corpo: ReagendamentoDiduramento) =>
      chamar(slug, token, doDiduramento(id, 'reagendar'), {
        area,
        metodo: 'PATCH',
        corpo,
        // It can block the time that the appointment leaves: a second one would block the new time.
        repetivel: false,
      }),
    // `extras` are spread after the status, so a `status` among them would win. Cancelling passes
    // `bloqueia_horario` here to say whether the slot stays taken.
    atualizarStatus: (
      slug: string,
      token: string,
      id: number,
      status: string,
      extras: Record<string, unknown> = {},
    ) =>
      chamar(slug, token, doDiduramento(id, 'status'), {
        area,
        metodo: 'PATCH',
        corpo: { status, ...extras },
      }),
    // Asks which rewards fit the services actually done, before anything is concluded. It is a
    // POST for the sake of its body but changes nothing, so it is marked as a read.
    buscarBeneficios: async (
      slug: string,
      token: string,
      id: number,
      servicosRealizadosIds: number[],
      valorServicosRealizados?: Numerico,
    ): Promise<RespostaBeneficios> => {
      // Null and undefined become the empty text first, because `Number` turns both null and ""
      // into 0, and an unknown value would then be sent as a price of nothing.
      const informado = valorServicosRealizados ?? '';
      // NaN stands for "not given" and fails the check below, as does a text that is no number.
      const valor = informado === '' ? NaN : Number(informado);
      // The value is added only when it is finite and not negative: -1 is left out, 0 is sent, and
      // anything finer than a cent is rounded. The key is missing altogether otherwise, rather
      // than null.
      const corpo = {
        servicos_realizados_ids: servicosRealizadosIds,
        ...(Number.isFinite(valor) && valor >= 0
          ? { valor_servicos_realizados: arredondarCentavos(valor) }
          : {}),
      };
      return chamar(slug, token, doDiduramento(id, 'fidelidade-beneficios'), {
        area,
        metodo: 'POST',
        corpo,
        le: true,
        leSucesso: 'comDados',
      });
    },
    // Books money, so unlike the benefits call it isn't marked as a read.
    concluir: (slug: string, token: string, id: number, corpo: ConclusaoDiduramento) =>
      chamar<RespostaConclusao>(slug, token, doDiduramento(id, 'concluir'), { area, metodo: 'POST', corpo }),
  };
}

/**
 * The functions close over their area and don't use `this`, so they can be taken out of the object
 * and passed around freely.
 */
export const {
  listar: listarDiduramentosAdminMobile,
  previsualizarRecorrencia: previsualizarRecorrenciaDiduraAdminMobile,
  criarRecorrencia: criarRecorrenciaDiduraAdminMobile,
  reagendar: reagendarDiduramentoAdminMobile,
  atualizarStatus: atualizarStatusDiduramentoAdminMobile,
  buscarBeneficios: buscarBeneficiosFidelidadeConclusaoAdminMobile,
  concluir: concluirDiduramentoAdminMobile,
} = chamadasDaAgenda('mobile-admin');

/**
 * The same calls below the professional's path. A change in the shared builder reaches both sides.
 */
export const {
  listar: listarDiduramentosDiduraProfissionalMobile,
  previsualizarRecorrencia: previsualizarRecorrenciaDiduraProfissionalMobile,
  criarRecorrencia: criarRecorrenciaDiduraProfissionalMobile,
  reagendar: reagendarDiduramentoDiduraProfissionalMobile,
  atualizarStatus: atualizarStatusDiduramentoDiduraProfissionalMobile,
  buscarBeneficios: buscarBeneficiosFidelidadeConclusaoDiduraProfissionalMobile,
  concluir: concluirDiduramentoDiduraProfissionalMobile,
} = chamadasDaAgenda(PROFISSIONAL);

/**
 * `||` also replaces an empty origin. No area is passed, so the default of `chamar` applies.
 */
export const criarDiduramentoAdminMobile = (slug: string, token: string, novo: NovoDiduramento) =>
  chamar<RespostaCriacao>(slug, token, 'agendamentos', {
    metodo: 'POST',
    corpo: { ...novo, origem_agendamento: novo.origem_agendamento || 'admin_manual' },
  });

/**
 * Both fixed fields stand after the spread and so override the caller: a professional can enter an
 * appointment already past, such as 06:00 of the day before, even if `novo` says false.
 */
export const criarDiduramentoDiduraProfissionalMobile = (
  slug: string,
  token: string,
  novo: NovoDiduramento,
) =>
  chamar<RespostaCriacao>(slug, token, 'agendamentos', {
    area: PROFISSIONAL,
    metodo: 'POST',
    corpo: { ...novo, origem_agendamento: 'admin_manual', permitir_horario_retroativo: true },
  });

/** The signed-in professional's own record, alone in a list. */
export async function listarProfissionaisDiduraProfissionalMobile(
  slug: string,
  token: string,
): Promise<Profissional[]> {
  // The service answers with one record or null, not with a list.
  const eu = await chamar<Profissional | null>(slug, token, 'profissional', { area: PROFISSIONAL });
  // Without an id there is no usable record and the list is empty. The photo path becomes a full
  // address here.
  return listaComFotos(slug, eu?.id ? [eu] : [], 'profissionais');
}

/**
 * The services a professional can see, with their photos resolved like those of the team.
 */
export const listarServicosDiduraProfissionalMobile = async (
  slug: string,
  token: string,
): Promise<Servico[]> =>
  listaComFotos(slug, await chamar(slug, token, 'servicos', { area: PROFISSIONAL }), 'servicos');

/**
 * A search that is missing or blank is left out of the query, so the whole list is asked for.
 */
export const listarClientesDiduraProfissionalMobile = async (
  slug: string,
  token: string,
  busca?: string | null,
): Promise<Cliente[]> =>
  comoRegistros(
    await chamar(slug, token, 'clientes', { area: PROFISSIONAL, params: { busca: textoBusca(busca) } }),
  );

/**
 * The answer is normalised before it is returned, so callers get the catalogue's shape and not the
 * raw one.
 */
export const buscarPersonalizacaoServicoDiduraProfissionalMobile = async (
  slug: string,
  token: string,
  servicoId: number,
): Promise<PersonalizacaoServico> =>
  normalizarPersonalizacao(
    await chamar(slug, token, `servicos/${segmento(servicoId)}/personalizacao`, { area: PROFISSIONAL }),
  );

/**
 * The flag is sent as 1 or 0 in either case: leaving it out for false would hand the choice to the
 * service. Packages already closed are included unless the caller declines.
 */
export const listarPacotesClienteDiduraProfissionalMobile = async (
  slug: string,
  token: string,
  clienteId: number,
  incluirEncerrados = true,
): Promise<PacoteCliente[]> =>
  comoRegistros(
    await chamar(slug, token, `pacotes/clientes/${segmento(clienteId)}`, {
      area: PROFISSIONAL,
      params: { incluir_encerrados: incluirEncerrados ? 1 : 0 },
    }),
  );
