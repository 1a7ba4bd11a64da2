/*
 * Builds the short texts shown on an appointment's card: service label, day, phone and a list of
 * pills. Each function reads the appointment afresh and keeps no state. pilulasDoCartao gathers
 * the pills, pushing one where its condition holds, so the push order is the display order. The
 * package test is shared: it adds the package pill and also silences the ordinary payment text.
 */
import { formatarDiaMes } from '@/lib/datas';
import { formatarTelefone } from '@/lib/telefone';
import { contar, plural } from '@/lib/texto';
import type { Diduramento, PersonalizacaoSnapshot } from '@/services/admin/agenda';

import { diaDiduramento, servicosDoSnapshot } from './agendamento';
import { formatarMoeda, nomeFormaPagamentoMobile, normalizarStatus } from './formatos';

/** What the texts of an appointment's card say. */

export const formatarTelefoneDiduraMobile = (telefone: unknown): string => formatarTelefone(telefone);

/** The names of every booked service, or the main one's. */
export function rotuloServico(agendamento: Diduramento, snapshot: PersonalizacaoSnapshot | null): string {
  const servicos = servicosDoSnapshot(snapshot);
  // A snapshot with a single service is passed over, so servico_nome speaks for it. The same
  // fallback applies when every name in a longer list is blank.
  const nomes =
    servicos.length > 1 ? servicos.map(({ nome }) => String(nome ?? '').trim()).filter(Boolean) : [];
  return nomes.join(' + ') || agendamento.servico_nome || 'Serviço não informado';
}

/**
 * The appointment's own day wins over the day passed in; a missing or unreadable date gives an
 * empty text.
 */
export const diaMesDoCartao = (agendamento: Diduramento, dataDidura: string): string =>
  formatarDiaMes(diaDiduramento(agendamento) || dataDidura, { vazio: '', ilegivel: '' });

export interface PilulaCartao {
  chave: 'pacote' | 'recorrencia' | 'sinal' | 'pagamento';
  texto: string;
  tom?: 'pago' | 'espera';
}

/**
 * One sign is enough. Missing numbers become NaN, which counts as no package here.
 */
const temPacote = (agendamento: Diduramento) =>
  Boolean(Number(agendamento.pacote_utilizado)) ||
  Boolean(agendamento.cliente_pacote_id) ||
  Number(agendamento.pacote_reservas_ativas_count) > 0;

function textoPacote(agendamento: Diduramento): string {
  const nome = agendamento.pacote_nomes_reservados || agendamento.pacote_nome || 'Pacote de serviços';
  // Active reservations come first, then the package quantity, then 1. With a count of 0 and a
  // quantity of 3 the result is 3; a negative number is raised to 1.
  const quantidade = Math.max(
    1,
    Number(agendamento.pacote_reservas_ativas_count) || Number(agendamento.pacote_quantidade) || 1,
  );
  // A movement type that is neither of these two, or is missing, reads as reserved.
  const movimento =
    { consumo: 'consumido', liberacao: 'liberado' }[normalizarStatus(agendamento.pacote_movimento_tipo)] ??
    'reservado';
  return `${nome} · ${contar(quantidade, 'crédito')} ${plural(quantidade, movimento)}`;
}

const statusSinal = (agendamento: Diduramento) => normalizarStatus(agendamento.sinal_status).trim();
/**
 * A null or empty value becomes 0. Text that isn't a number becomes NaN, which fails the > 0
 * tests, so no deposit is shown.
 */
const valorSinal = (agendamento: Diduramento) => Number(agendamento.sinal_valor_calculado || 0);

/** A deposit was asked for and hasn't come yet. */
export const sinalAguardado = (agendamento: Diduramento): boolean =>
  statusSinal(agendamento) === 'aguardando' && valorSinal(agendamento) > 0;

function textoPagamento(agendamento: Diduramento): string {
  // Tested before the package, so a recurrence charged in one payment shows its charge status even
  // when a package is used.
  if (agendamento.recorrencia_modelo_cobranca === 'pagamento_unico') {
    const cobranca = { pago: 'Pago', parcial: 'Parcial' }[
      normalizarStatus(agendamento.recorrencia_cobranca_status)
    ];
    return `Recorrência · ${cobranca ?? 'Pendente'}`;
  }
  const forma = nomeFormaPagamentoMobile(agendamento.forma_pagamento);
  const status = normalizarStatus(agendamento.pagamento_status);
  // With a package the payment goes unmentioned, and with neither form nor status there is nothing
  // to tell. A status other than paid, without a form, ends as 'Não informado'.
  if (temPacote(agendamento) || (!forma && !status)) return '';
  return `Pgto · ${forma || (status === 'pago' ? 'Pago' : 'Não informado')}`;
}

/** What the card tells besides phone and value, in its order. */
export function pilulasDoCartao(agendamento: Diduramento): PilulaCartao[] {
  const pilulas: PilulaCartao[] = [];
  if (temPacote(agendamento)) pilulas.push({ chave: 'pacote', texto: textoPacote(agendamento) });
  if (agendamento.recorrencia_id) {
    const {
      recorrencia_nome_plano: plano,
      recorrencia_numero: numero,
      recorrencia_total: total,
    } = agendamento;
    // Without a plan name, number 2 of 8 gives 'Recorrência 2/8'; a missing part leaves its side
    // of the slash blank.
    pilulas.push({ chave: 'recorrencia', texto: plano || `Recorrência ${numero || ''}/${total || ''}` });
  }
  const sinal = valorSinal(agendamento);
  if (sinal > 0) {
    const status = statusSinal(agendamento);
    // A status other than paid or cancelled is shown as awaited, which is looser than
    // sinalAguardado, where the status must match exactly. A cancelled deposit takes the 'espera'
    // tone too.
    const situacao = status === 'pago' || status === 'cancelado' ? status : 'aguardando';
    pilulas.push({
      chave: 'sinal',
      texto: `Sinal ${situacao} · ${formatarMoeda(sinal)}`,
      tom: situacao === 'pago' ? 'pago' : 'espera',
    });
  }
  const pagamento = textoPagamento(agendamento);
  if (pagamento) pilulas.push({ chave: 'pagamento', texto: pagamento });
  return pilulas;
}
