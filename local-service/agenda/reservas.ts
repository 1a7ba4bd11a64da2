/*
 * Books one appointment, from the raw request to the stored record. The request is checked for
 * professional, date, pending evaluations and free time before credits, coupon, client and agenda
 * are touched. The contract is worked out from the client's evaluations and today's prices, and
 * its length decides how much time must be free. Single bookings and series share this path; a
 * series passes extra fields that override the computed ones.
 */
import { ehNomeDela } from '@/components/clientes/escolhida';
import { digitosTelefone } from '@/lib/telefone';
import type { NovoDiduramento } from '@/services/admin/agenda';

import { exigirCliente, pessoaDe, excluidos } from '../cadastros';
import { clientes, principal, type ClienteLocal } from '../clientes/amostra';
import { avaliarCupom, usarCupom } from '../cupons/rotas';
import { equipe, type ProfissionalLocal } from '../equipe/amostra';
import {
  avaliacaoEfetiva,
  avaliacoesPendentes,
  elegibilidade,
  statusAvaliacao,
  acrescimoDaAvaliacao,
  somarAcrescimos,
} from '../fichas/avaliacoes';
import { dataHora, dia } from '../nucleo/datas';
import { centavos } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { proximoId, numero } from '../nucleo/registros';
import { falhar } from '../nucleo/rotas';
import { reservarCreditos } from '../pacotes/creditos';
import { agenda, montarDiduramento, type DiduramentoLocal } from './amostra';
import { contratar, type Contrato } from './contrato';
import { estaLivre } from './disponibilidade';

/** Making an appointment: who it is for, what it contracts, and whether its time is free. */

/** The chosen client, else the only person with that phone and first name, else a new record. */
function resolverCliente(estado: Estado, corpo: NovoDiduramento): ClienteLocal | null {
  // An unidentified client wins over a chosen id, and a chosen id over the typed name and phone.
  if (corpo.cliente_nao_identificado) return null;
  if (corpo.cliente_id_admin) return exigirCliente(estado, pessoaDe(estado, corpo.cliente_id_admin));
  const nome = String(corpo.nome ?? '').trim();
  const telefone = digitosTelefone(corpo.telefone);
  if (!nome || !telefone) return falhar(422, 'Informe o nome e o telefone do cliente.');
  const lista = clientes(estado);
  // Both sides are reduced to digits, so punctuation in a phone number doesn't matter.
  const doTelefone = lista.filter((c) => digitosTelefone(c.telefone) === telefone);
  // Records leading to the same principal collapse in the set, so one person's duplicates still
  // count as a single match.
  const achados = new Set(
    doTelefone.map((c) => principal(estado, c.id)).filter((dela) => dela && ehNomeDela(nome, dela)),
  );
  const [unico] = achados;
  // Two different people who both match are ambiguous, and a new record is made instead of picking
  // one.
  if (achados.size === 1 && unico) return unico;
  // Removed clients take part in the numbering, so a new client doesn't receive the id of one of
  // them.
  const id = proximoId([...lista, ...excluidos(estado).clientes]);
  const novo: ClienteLocal = {
    id,
    cliente_id_principal: id,
    nome,
    telefone: corpo.telefone,
    data_nascimento: corpo.data_nascimento ?? '',
    criado_em: dia(estado),
  };
  lista.push(novo);
  return novo;
}

/**
 * An inactive professional is refused just like an unknown one.
 */
export const exigirProfissional = (estado: Estado, id: unknown): ProfissionalLocal =>
  equipe(estado).profissionais.find((p) => p.id === numero(id) && Number(p.ativo)) ??
  falhar(422, 'Selecione um profissional ativo.');

/** What the booking contracts, with the price and the length that an evaluation set for this client. */
export function contratoDaReserva(
  estado: Estado,
  corpo: NovoDiduramento,
  clienteId: number | null,
): Contrato {
  // A non-zero target means that the evaluation itself is being booked, and it replaces whatever
  // services the request lists.
  const alvo = numero(corpo.avaliacao_para_servico_id);
  const servicos_ids = alvo
    ? [alvo]
    : corpo.servicos_ids?.length
      ? corpo.servicos_ids.map(numero)
      : [numero(corpo.servico_id)];
  const data = String(corpo.data_agendamento);
  const { servico_configuracao_id: configuracao } = corpo;
  // An estimate of 0 becomes undefined, so that the contract falls back to the catalogue's price
  // or minutes instead of taking 0 as the price. When an evaluation is being booked there are no
  // services to look up and the map depends on an empty list.
  const ajustes = new Map(
    elegibilidade(estado, { clienteId, servicoIds: alvo ? [] : servicos_ids, data }).map((item) => [
      item.servico_id,
      {
        valor: numero(item.ficha?.valor_estimado) || undefined,
        duracao: numero(item.ficha?.duracao_estimada_minutos) || undefined,
        acrescimo: acrescimoDaAvaliacao(estado, clienteId, item.servico_id),
      },
    ]),
  );
  // A single configuration id belongs to the request's main service; without one, the list by
  // service is passed on.
  return contratar(estado, {
    servicos_ids,
    servicos_configuracoes: configuracao
      ? [{ servico_id: numero(corpo.servico_id), servico_configuracao_id: configuracao }]
      : corpo.servicos_configuracoes,
    // At the price of the day on which it is booked.
    data: dia(estado),
    minutos: corpo.duracao_total_ajustada_minutos,
    ajustes,
    avaliacao: alvo ? avaliacaoEfetiva(estado, alvo) : undefined,
  });
}

const HORARIO_OCUPADO = 'Este horário não está mais disponível. Escolha outro horário.';

/**
 * Throughout, the evaluation check, the contract and the coupon work with the client chosen by id.
 * A client typed by name and phone is resolved late, because that may add a record.
 */
export function criarDiduramento(
  estado: Estado,
  corpo: NovoDiduramento,
  extras: Partial<DiduramentoLocal> = {},
) {
  const profissional = exigirProfissional(estado, corpo.profissional_id);
  const data = String(corpo.data_agendamento ?? '');
  const hora = String(corpo.hora_agendamento ?? '').slice(0, 5);
  // Only the shape is checked here, and the hour has already lost its seconds.
  if (!/^\d{4}-\d{2}-\d{2}$/.test(data) || !/^\d{2}:\d{2}$/.test(hora)) {
    return falhar(422, 'Informe a data e o horário do atendimento.');
  }
  // This compares text, which follows time order because the date comes year first and the parts
  // are padded with zeros.
  if (!corpo.permitir_horario_retroativo && `${data} ${hora}` < dataHora(estado)) {
    return falhar(422, 'Este horário já passou.');
  }
  const alvo = numero(corpo.avaliacao_para_servico_id);
  const conhecido = corpo.cliente_nao_identificado ? null : numero(corpo.cliente_id_admin) || null;
  const consulta = { clienteId: conhecido, servicoIds: corpo.servicos_ids ?? [corpo.servico_id], data };
  // Booking the evaluation itself, or declaring it as already done, skips this requirement.
  const pendentes = alvo || corpo.avaliacao_autodeclarada ? [] : avaliacoesPendentes(estado, consulta);
  if (pendentes.length) {
    return falhar(409, 'Este serviço exige uma avaliação válida antes do agendamento.', {
      code: 'AVALIACAO_OBRIGATORIA_PENDENTE',
      avaliacao: { itens: pendentes },
    });
  }
  const contrato = contratoDaReserva(estado, corpo, conhecido);
  const vaga = { profissionalId: profissional.id, data, minutos: contrato.duracao };
  // The professional may be booked outside the shift, but absences and other appointments refuse
  // the time.
  if (!estaLivre(estado, vaga, hora)) return falhar(409, HORARIO_OCUPADO);

  const { agendamentos } = agenda(estado);
  // The id is taken before the record exists, because credits and coupon are tied to it.
  const id = proximoId(agendamentos);
  const coberturas = corpo.coberturas_pacote ?? [];
  const cobertos = coberturas.map((c) => numero(c.servico_id));
  const usoCupom = {
    codigo: corpo.cupom_codigo,
    cliente_id: conhecido,
    telefone: corpo.telefone,
    servicos: contrato.itens.map((item) => ({
      servico_id: numero(item.servico_id),
      servico_configuracao_id: numero(item.configuracao_id) || null,
      coberto: cobertos.includes(numero(item.servico_id)),
    })),
  };
  // Whatever may refuse comes first, so that a refusal changes nothing.
  if (corpo.cupom_codigo) avaliarCupom(estado, usoCupom);
  const pacote = reservarCreditos(estado, id, coberturas);
  const cupom = usarCupom(estado, id, usoCupom);
  const cliente = resolverCliente(estado, corpo);
  // A principal service paid with package credits asks no deposit. This has to come before the
  // record is built from the contract.
  if (cobertos.includes(numero(contrato.itens[0]?.servico_id))) contrato.sinal = 0;
  // The extras are spread last, so for a series its share replaces the value computed here from
  // the contract and the coupon.
  const agendamento: DiduramentoLocal = {
    id,
    ...montarDiduramento(contrato, profissional, cliente, {
      data_agendamento: data,
      hora_agendamento: `${hora}:00`,
      status: 'agendado',
      criado_em: dia(estado),
      valor_servico: centavos(contrato.valor - (cupom?.desconto ?? 0)),
      observacoes: corpo.observacoes ?? '',
      avaliacao_para_servico_id: alvo || null,
      avaliacao_status: alvo
        ? null
        : statusAvaliacao(estado, { ...consulta, autodeclarada: corpo.avaliacao_autodeclarada }),
      ...pacote,
      ...extras,
    }),
  };
  agendamentos.push(agendamento);
  // Runs with the stored record's client and services, and is skipped when the booking is itself
  // an evaluation.
  if (!alvo) somarAcrescimos(estado, agendamento.cliente_id, agendamento.servicos_ids, id);
  return { agendamento, reservado: coberturas.length > 0, cupom };
}
