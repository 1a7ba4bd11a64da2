/*
 * Answers the agenda's requests for administrators, professionals and staff. Handlers find the
 * appointment among those the user may see, let the booking, series or conclusion code do the
 * work, and return the record without its internal fields. Appointments are changed in place in
 * the shared state, so checks come before the first assignment in rescheduling. Cancelled and
 * concluded appointments are closed to further changes. The route tables at the end mount one
 * common set of handlers under two prefixes and add what each audience needs.
 */
import type {
  NovoDiduramento,
  RecorrenciaDiduramento,
  ReagendamentoDiduramento,
} from '@/services/admin/agenda';

import { listarServicos, personalizacao } from '../catalogo/rotas';
import { listarClientes } from '../clientes/rotas';
import { configuracoes } from '../configuracoes/amostra';
import { devolverCupom } from '../cupons/rotas';
import { equipe } from '../equipe/amostra';
import { registroProfissional } from '../equipe/rotas';
import { avaliacaoEfetiva, statusAvaliacao, soltarAcrescimos } from '../fichas/avaliacoes';
import { soltarResgates } from '../fidelidade/beneficios';
import { caixa, deAgendamento, receber } from '../financeiro/caixa';
import { dataHora, dia } from '../nucleo/datas';
import { type Estado } from '../nucleo/estado';
import { proximoId, numero } from '../nucleo/registros';
import { ADMIN, EQUIPE, falhar, PROFISSIONAL, rotas, type Pedido, type Rota, exigir } from '../nucleo/rotas';
import { encerrarReservas } from '../pacotes/creditos';
import { cancelarPedidos } from '../produtos/vendas';
import { agenda, type DiduramentoLocal } from './amostra';
import { concluir, consultarBeneficios } from './conclusoes';
import { contratar, exigirServico, itensDoContrato } from './contrato';
import { estaLivre, horariosLivres } from './disponibilidade';
import { horaDe, minutosDe } from './horarios';
import { criarSerie, previsualizar } from './recorrencias';
import { criarDiduramento, exigirProfissional } from './reservas';

const ehProfissional = ({ usuario }: Pedido) => usuario.tipo_acesso === 'profissional';

/** A professional's agenda is their own. */
const doUsuario = (pedido: Pedido): DiduramentoLocal[] => {
  // An administrator gets the agenda's own array here, so callers must copy it before sorting.
  const { agendamentos } = agenda(pedido.estado);
  return ehProfissional(pedido)
    ? agendamentos.filter((a) => a.profissional_id === pedido.usuario.id)
    : agendamentos;
};

/** Who didn't come may still be moved or attended to: only these are over. */
const encerrado = ({ status }: DiduramentoLocal) => ['cancelado', 'concluido'].includes(status);

/**
 * The search runs over the user's own list, so a professional asking for a colleague's appointment
 * is told that it wasn't found. Handlers that change an appointment start here, and the object
 * returned is the stored one, not a copy.
 */
const exigirAberto = (pedido: Pedido): DiduramentoLocal => {
  const achado = exigir(doUsuario(pedido), pedido.params.id, 'Agendamento não encontrado.');
  if (encerrado(achado)) {
    return falhar(409, 'Este agendamento já foi encerrado.');
  }
  return achado;
};

/** Forms are filled in after the booking, so an open appointment's evaluation is looked up anew. */
function publico(estado: Estado, a: DiduramentoLocal) {
  // A closed appointment keeps the evaluation status it ended with, and so does a booking that is
  // itself an evaluation. For the others, an earlier self-declaration is passed on so that the new
  // lookup takes it into account.
  const vivo =
    a.avaliacao_para_servico_id || encerrado(a)
      ? a.avaliacao_status
      : statusAvaliacao(estado, {
          clienteId: a.cliente_id,
          servicoIds: a.servicos_ids,
          data: a.data_agendamento,
          autodeclarada: a.avaliacao_status === 'autodeclarada',
        });
  // The performed services and the discount stay inside the service; the underscore names exist
  // only to leave them out of the copy.
  const { servicos_prestados: _prestados, valor_descontado: _descontado, ...campos } = a;
  return { ...campos, avaliacao_status: vivo };
}

function listar(pedido: Pedido) {
  const { data } = pedido.query;
  // The filter also makes a new array, so the sort below leaves the stored order alone. Without a
  // date, the whole visible agenda is listed.
  return doUsuario(pedido)
    .filter((a) => !data || a.data_agendamento === data.slice(0, 10))
    .sort((a, b) =>
      `${a.data_agendamento} ${a.hora_agendamento}`.localeCompare(
        `${b.data_agendamento} ${b.hora_agendamento}`,
      ),
    )
    .map((a) => publico(pedido.estado, a));
}

/**
 * Lists the free start times for one service with one professional. Professionals always see their
 * own times, whatever professional the query names.
 */
function disponibilidade(pedido: Pedido) {
  const { estado, query, usuario } = pedido;
  const servico = exigirServico(estado, query.servico_id);
  const profissional = exigirProfissional(
    estado,
    ehProfissional(pedido) ? usuario.id : query.profissional_id,
  );
  const data = String(query.data ?? '').slice(0, 10);
  // When an appointment is being moved, its own time must count as free, or it would block the
  // times around itself.
  const ignorado = agenda(estado).agendamentos.find((a) => a.id === numero(query.ignorar_agendamento_id));
  const configuracao = servico.configuracoes.find((c) => c.id === numero(query.servico_configuracao_id));
  // The length comes from the evaluation if one is asked for, then from the appointment being
  // moved when the service is the same, and last from the configuration or the service. An
  // appointment contracted for 75 minutes is thus offered slots of 75, even if the service now
  // takes 60.
  const minutos = numero(query.avaliacao_para_servico_id)
    ? avaliacaoEfetiva(estado, query.avaliacao_para_servico_id).duracao
    : ignorado?.servico_id === servico.id
      ? ignorado.duracao_contratada_minutos
      : numero(configuracao?.duracao_minutos ?? servico.duracao_minutos);
  // The same minutes go into the search and the answer, so the client sees the length that the
  // times were tested with.
  const vaga = { profissionalId: profissional.id, data, minutos, ignorar: ignorado?.id };
  return {
    success: true,
    data,
    servico_id: servico.id,
    profissional_id: profissional.id,
    servico: { id: servico.id, nome: servico.nome },
    profissional: { id: profissional.id, nome: profissional.nome },
    duracao_minutos: minutos,
    horarios: horariosLivres(estado, vaga, numero(configuracoes(estado).empresa.intervalo_minutos) || 30),
  };
}

/** A professional books only for themselves, whatever the request names. */
const comProfissional = <T extends { profissional_id: number }>(pedido: Pedido): T => ({
  ...(pedido.corpo as T),
  ...(ehProfissional(pedido) ? { profissional_id: pedido.usuario.id } : {}),
});

function criar(pedido: Pedido) {
  const { agendamento, reservado, cupom } = criarDiduramento(
    pedido.estado,
    comProfissional<NovoDiduramento>(pedido),
  );
  // Booking only reserves package credits, so they are reported as reserved and not yet used.
  return {
    success: true,
    id: agendamento.id,
    agendamento: publico(pedido.estado, agendamento),
    pacote: { reservado, utilizado: false },
    ...(cupom ? { cupom } : {}),
  };
}

/** Keeps an appointment's old time blocked after it has moved away. */
function bloquearHorario(estado: Estado, a: DiduramentoLocal) {
  // The old time becomes an absence of the professional, which both the free-time list and the
  // booking check respect. An appointment at 14:00 with 90 minutes runs from 840 to 930 and blocks
  // until 15:30.
  const { bloqueios } = equipe(estado);
  const inicio = minutosDe(a.hora_agendamento);
  bloqueios.push({
    id: proximoId(bloqueios),
    profissional_id: a.profissional_id,
    data_inicio: a.data_agendamento,
    data_fim: a.data_agendamento,
    dia_inteiro: 0,
    hora_inicio: horaDe(inicio),
    hora_fim: horaDe(inicio + a.duracao_contratada_minutos),
    motivo: `Horário anterior de ${a.cliente_nome}`,
    ativo: 1,
  });
}

/**
 * Moves an open appointment and can change its service on the way. The refusals come before the
 * old time is blocked and before the record is altered.
 */
function reagendar(pedido: Pedido) {
  const { estado } = pedido;
  const a = exigirAberto(pedido);
  const corpo = comProfissional<ReagendamentoDiduramento>(pedido);
  const profissional = exigirProfissional(estado, corpo.profissional_id);
  const data = String(corpo.data_agendamento).slice(0, 10);
  const hora = String(corpo.hora_agendamento).slice(0, 5);
  if (!corpo.permitir_horario_retroativo && `${data} ${hora}` < dataHora(estado)) {
    return falhar(422, 'Escolha um horário que ainda não passou.');
  }
  const novoServico = numero(corpo.servico_id) !== a.servico_id;
  // Stored hours carry seconds, so they are cut to hours and minutes before comparing.
  const mesmoHorario = a.data_agendamento === data && a.hora_agendamento.slice(0, 5) === hora;
  if (mesmoHorario && !novoServico && a.profissional_id === profissional.id) {
    return falhar(409, 'Este agendamento já está marcado para este horário.');
  }
  // A new service is priced as of today and without the client's adjustments. When the service
  // stays, there is no new contract, and the agreed price and length are kept.
  const contrato = novoServico
    ? contratar(estado, { servicos_ids: [numero(corpo.servico_id)], data: dia(estado) })
    : null;
  const minutos = contrato?.duracao ?? a.duracao_contratada_minutos;
  // Ignoring the appointment itself lets it move by less than its own length, such as from 14:00
  // to 14:30 with 60 minutes.
  if (!estaLivre(estado, { profissionalId: profissional.id, data, minutos, ignorar: a.id }, hora)) {
    return falhar(409, 'Este horário não está mais disponível. Escolha outro horário.');
  }
  // Must run before the assignments below, since it reads the old date, hour, professional and
  // length from the record. It must also come after the check above, or the new block would refuse
  // a time that overlaps the old one.
  if (corpo.bloquear_horario_anterior) bloquearHorario(estado, a);
  if (contrato) {
    // The package reservations belonged to the old service, so they are ended. The fields that
    // this returns go in first, and the new service's fields override them where they meet.
    Object.assign(a, encerrarReservas(estado, a.id).campos, {
      servico_id: numero(corpo.servico_id),
      servico_nome: contrato.itens[0]?.nome,
      servicos_ids: [numero(corpo.servico_id)],
      servicos_prestados: itensDoContrato(contrato),
      servico_configuracao_id: null,
      servico_preco: contrato.valor,
      valor_servico: contrato.valor,
      duracao_contratada_minutos: contrato.duracao,
      personalizacao_snapshot_json: null,
    });
  }
  // This applies with or without a new service. The seconds are added back to match the format
  // used at booking.
  Object.assign(a, {
    data_agendamento: data,
    hora_agendamento: `${hora}:00`,
    profissional_id: profissional.id,
    profissional_nome: profissional.nome,
  });
  return { success: true, agendamento: publico(estado, a) };
}

/**
 * Handles cancelling and confirming only; anything else, including a conclusion, is refused
 * because it needs payment data.
 */
function mudarStatus(pedido: Pedido) {
  const { estado, corpo } = pedido;
  const a = exigirAberto(pedido);
  const status = String(corpo.status ?? '').toLowerCase();
  if (status === 'cancelado') {
    // With the flag at 1, the cancelled appointment still occupies its time in the availability
    // checks; with 0 the time is open again.
    Object.assign(a, encerrarReservas(estado, a.id).campos, {
      bloqueia_horario: corpo.bloqueia_horario ? 1 : 0,
    });
    // What the booking had taken elsewhere is given back: its coupon, evaluation surcharges,
    // loyalty redemptions and product orders, all found by the appointment's id.
    devolverCupom(estado, a.id);
    soltarAcrescimos(estado, a.id);
    soltarResgates(estado, a.id);
    cancelarPedidos(estado, a.id);
    // Only a deposit still awaited is cancelled; one already paid keeps its status.
    if (a.sinal_status === 'aguardando') a.sinal_status = 'cancelado';
  } else if (status === 'confirmado') {
    const sinal = numero(a.sinal_valor_calculado);
    // An appointment can be confirmed more than once, but the deposit is received only while it is
    // awaited. Marking it as paid first means that a second confirmation adds no second receipt.
    if (a.sinal_status === 'aguardando' && sinal > 0) {
      a.sinal_status = 'pago';
      // The deposit is recorded as a single pix payment for its full amount, dated today.
      receber(caixa(estado), estado, {
        ...deAgendamento(estado, { ...a }),
        movimento_sinal: 1,
        descricao_exibicao: `Sinal · ${a.servico_nome}`,
        data: dia(estado),
        valor: sinal,
        pagamentos: [{ forma_pagamento: 'pix', valor: sinal, parcelas: 1, data_vencimento: null }],
      });
    }
  } else {
    return falhar(422, 'Use a conclusão do atendimento para registrar o pagamento.');
  }
  // Reached only by the two accepted statuses, in lower case whatever the request used.
  a.status = status;
  return { success: true, agendamento: publico(estado, a) };
}

/** A plain status change tells only one method and one amount; the credits reserved are known here. */
function concluirSemLinhas(pedido: Pedido) {
  const a = exigirAberto(pedido);
  const { forma_pagamento, valor_pago, valor_servicos_realizados } = pedido.corpo;
  // A courtesy has no amount paid, so the value of the services performed is sent on in its place.
  const valor = numero(forma_pagamento === 'cortesia' ? valor_servicos_realizados : valor_pago);
  return concluir(pedido.estado, a, {
    ...pedido.corpo,
    pagamento_pacote: numero(a.pacote_reservas_ativas_count) > 0,
    pagamentos: [{ forma_pagamento, valor, parcelas: 1, data_vencimento: null }],
  });
}

/**
 * Shared by administrators and professionals; the handlers themselves narrow the data by the
 * user's access type.
 */
const comuns: Record<string, Rota['responder']> = {
  'GET /disponibilidade': disponibilidade,
  'GET /agendamentos': listar,
  'POST /agendamentos': criar,
  'POST /agendamentos/recorrencias/preview': (pedido) =>
    previsualizar(pedido.estado, comProfissional<RecorrenciaDiduramento>(pedido)),
  'POST /agendamentos/recorrencias': (pedido) =>
    criarSerie(pedido.estado, comProfissional<RecorrenciaDiduramento>(pedido)),
  'PATCH /agendamentos/:id/reagendar': reagendar,
  'PATCH /agendamentos/:id/status': mudarStatus,
  'POST /agendamentos/:id/fidelidade-beneficios': (pedido) =>
    consultarBeneficios(pedido.estado, exigirAberto(pedido), pedido.corpo),
  'POST /agendamentos/:id/concluir': (pedido) => {
    // The appointment is fetched before concluding, because afterwards it would be refused as
    // closed. The same object then shows its new state in the answer.
    const a = exigirAberto(pedido);
    return { ...concluir(pedido.estado, a, pedido.corpo), agendamento: publico(pedido.estado, a) };
  },
};

/**
 * The staff prefix doesn't take the common set: it has its own list and its own status route,
 * where a plain status change to concluded goes through the conclusion code.
 */
export const rotasAgenda: Rota[] = [
  ...rotas(ADMIN, '/:slug/mobile-admin', comuns),
  ...rotas(PROFISSIONAL, '/:slug/mobile-didura/manual', {
    ...comuns,
    'GET /profissional': ({ estado, usuario }) => {
      const eu = equipe(estado).profissionais.find((p) => p.id === usuario.id);
      // A user without a professional record gets an empty object and not an error.
      return eu ? registroProfissional(estado, eu) : {};
    },
    'GET /servicos': ({ estado }) => listarServicos(estado),
    'GET /servicos/:id/personalizacao': ({ estado, params }) => personalizacao(estado, params.id),
    'GET /clientes': ({ estado, query }) => listarClientes(estado, query.busca),
    'GET /regras-pagamento': ({ estado }) => ({
      success: true,
      regras: configuracoes(estado).regrasPagamento,
    }),
  }),
  ...rotas(EQUIPE, '/:slug/mobile-didura', {
    'GET /': (pedido) => ({ success: true, agendamentos: listar(pedido) }),
    'PATCH /:id/status': (pedido) =>
      pedido.corpo.status === 'concluido' ? concluirSemLinhas(pedido) : mudarStatus(pedido),
    'GET /avaliacoes/config': ({ estado }) => ({
      success: true,
      configuracao: configuracoes(estado).avaliacao,
    }),
  }),
];
