/*
 * Reads what an appointment says about its status, day, customisation, package credits and value,
 * from fields that may be missing or come as text. The functions are pure: they return answers and
 * leave the appointment as it was. Customisation goes from the raw snapshot to the appointment's
 * own choice or that of one of its services. The value goes through a chain of sources, and the
 * loyalty discount comes off at the end.
 */
import { arredondarCentavos } from '@/lib/dinheiro';
import {
  lerPersonalizacao,
  type Diduramento,
  type PersonalizacaoSnapshot,
  type ServicoSnapshot,
} from '@/services/admin/agenda';
import type { Servico } from '@/services/admin/catalogo';
import { precoFinalServicoMobile } from '@/services/precoServico';

import { normalizarStatus } from './formatos';

/** The status as the agenda reads it: lower-cased, and "agendado" when the server sends none. */
export const chaveStatus = (agendamento: Diduramento): string =>
  normalizarStatus(agendamento.status) || 'agendado';

/**
 * Both spellings of "concluded" count. A missing status is read as "agendado" and is therefore
 * open, as is any status not named here.
 */
export function agendamentoFechado(agendamento: Diduramento): boolean {
  const status = chaveStatus(agendamento);
  return status === 'cancelado' || status === 'concluido' || status === 'concluído';
}

/**
 * The first ten characters drop a time that may follow: "2026-03-18T10:00" gives "2026-03-18".
 * Without either date the result is an empty text.
 */
export const diaDiduramento = (agendamento: Diduramento): string =>
  String(agendamento.data_agendamento || agendamento.data || '').slice(0, 10);

/**
 * `typeof` also says "object" for null and for arrays, so both are ruled out by hand.
 */
const ehObjeto = (valor: unknown): valor is object =>
  typeof valor === 'object' && valor !== null && !Array.isArray(valor);

/** What was contracted when the appointment was booked, or null when there is nothing readable. */
export function obterSnapshotPersonalizacaoMobile(agendamento: Diduramento): PersonalizacaoSnapshot | null {
  const { personalizacao_snapshot_json: valor } = agendamento;
  // An object is passed on unchanged; only a text goes through lerPersonalizacao, whose failure on
  // a broken text becomes null.
  if (typeof valor !== 'string') return ehObjeto(valor) ? valor : null;
  try {
    return lerPersonalizacao(valor);
  } catch {
    return null;
  }
}

/** The services of an appointment that books several; empty for a single one. */
export function servicosDoSnapshot(snapshot: PersonalizacaoSnapshot | null): ServicoSnapshot[] {
  const servicos = snapshot?.didura_multi_servicos_v2?.servicos;
  // The list comes from stored data, so neither its being an array nor its entries' being objects
  // is taken for granted.
  return Array.isArray(servicos) ? servicos.filter(ehObjeto) : [];
}

export interface PersonalizacaoContratada {
  snapshot: PersonalizacaoSnapshot;
  /** The customised service among several; null when the snapshot is the appointment's own. */
  servico: ServicoSnapshot | null;
}

const temGrupos = (snapshot: PersonalizacaoSnapshot | null | undefined) =>
  Array.isArray(snapshot?.grupos) && snapshot.grupos.length > 0;

export function obterPersonalizacaoContratadaMobile(
  agendamento: Diduramento,
): PersonalizacaoContratada | null {
  const snapshot = obterSnapshotPersonalizacaoMobile(agendamento);
  if (!snapshot) return null;
  // `||` lets an id of 0 or an empty one fall through to the snapshot's. If neither exists, Number
  // gives NaN, which isn't above 0, and the groups decide.
  if (Number(agendamento.servico_configuracao_id || snapshot.configuracao_id) > 0 || temGrupos(snapshot)) {
    return { snapshot, servico: null };
  }
  const servico = servicosDoSnapshot(snapshot).find(
    (item) =>
      Number(item.configuracao_id || item.personalizacao_snapshot?.configuracao_id) > 0 ||
      temGrupos(item.personalizacao_snapshot),
  );
  // The service found may have an id but no snapshot; then there is nothing to show, and the
  // result is null.
  return servico?.personalizacao_snapshot ? { snapshot: servico.personalizacao_snapshot, servico } : null;
}

export const agendamentoTemPersonalizacaoMobile = (agendamento: Diduramento): boolean =>
  obterPersonalizacaoContratadaMobile(agendamento) !== null;

const ehReserva = (agendamento: Diduramento) =>
  normalizarStatus(agendamento.pacote_movimento_tipo) === 'reserva';

/** What the reserved package credits cover, by service id. */
export function obterCoberturasPacoteReservadasMobile(agendamento: Diduramento): Map<number, number> {
  // A fresh map for each call, so a caller may change it. When an id comes twice, the later pair
  // wins.
  const coberturas = new Map<number, number>();
  const pares = String(agendamento.pacote_coberturas_reservadas || '').trim();
  for (const par of pares ? pares.split(',') : []) {
    // "12:80" gives [12, 80], while "17" gives [17] and leaves the value undefined, which counts
    // as 0 below. An empty piece between two commas gives the id 0 and is dropped.
    const [id, valor] = par.split(':').map((parte) => Number(parte.trim() || 0));
    if (Number.isInteger(id) && id! > 0 && Number.isFinite(valor ?? 0) && (valor ?? 0) >= 0) {
      coberturas.set(id!, valor ?? 0);
    }
  }
  const principal = Number(agendamento.servico_id || 0);
  // The main service stands in only when no pair could be used. A pair worth 0 is in the map too,
  // and so prevents this.
  if (!coberturas.size && ehReserva(agendamento) && principal > 0) {
    const unitario =
      agendamento.pacote_valor_catalogo_unitario_snapshot ?? agendamento.pacote_valor_rateado_unitario ?? 0;
    // Covering with 0 still puts the service in the map, which is what marks it as reserved.
    coberturas.set(principal, Math.max(0, Number(unitario) || 0));
  }
  return coberturas;
}

/**
 * Any one of three signs is enough: a count of active reservations, a movement of type "reserva",
 * or a readable coverage pair.
 */
export function agendamentoTemReservaPacoteMobile(agendamento: Diduramento | null | undefined): boolean {
  if (!agendamento) return false;
  return (
    Number(agendamento.pacote_reservas_ativas_count || 0) > 0 ||
    ehReserva(agendamento) ||
    obterCoberturasPacoteReservadasMobile(agendamento).size > 0
  );
}

/** The appointment's reference value in reais, its loyalty discount taken off. */
export function valorBaseDiduramento(
  agendamento: Diduramento,
  servicos: readonly Servico[],
  hoje?: string,
): number {
  // The inner fallback handles a missing discount and the outer one an unreadable text. A negative
  // discount counts as 0, so it can't raise the value.
  const desconto = Math.max(0, Number(agendamento.fidelidade_valor_desconto || 0) || 0);
  return arredondarCentavos(Math.max(0, valorContratado(agendamento, servicos, hoje) - desconto));
}

/**
 * Takes the first source that holds: the appointment's value, the occurrence's, today's catalogue
 * price, then whatever price the record still carries. A value of 0 in either of the first two is
 * an answer and ends the search.
 */
function valorContratado(agendamento: Diduramento, servicos: readonly Servico[], hoje?: string): number {
  const { valor_servico: valor, valor_contratado_ocorrencia: contratado } = agendamento;
  // For a series paid at once the occurrence's value goes first: 120 on the appointment and 80 on
  // the occurrence give 80. The 120 can still serve at the very end.
  const pagamentoUnico = agendamento.recorrencia_modelo_cobranca === 'pagamento_unico';
  if (!pagamentoUnico && valor != null && valor !== '' && Number.isFinite(Number(valor))) {
    return Math.max(0, Number(valor));
  }
  // Null and an empty text read as 0, which counts: only an absent field or a text falls through.
  const daOcorrencia = Number(contratado);
  if (Number.isFinite(daOcorrencia) && daOcorrencia >= 0) return daOcorrencia;

  const id = Number(agendamento.servico_id || 0);
  // Ids may be texts on one side and numbers on the other, so both are compared as numbers.
  const servico = id ? servicos.find((item) => Number(item.id) === id) : undefined;
  const precoHoje = servico ? precoFinalServicoMobile(servico, hoje) : 0;
  if (precoHoje > 0) return precoHoje;
  return Number(valor || agendamento.servico_preco || 0) || 0;
}
