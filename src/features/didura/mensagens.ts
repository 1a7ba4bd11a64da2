/*
 * Puts into words what the admin is asked, told or helped to send about an appointment: the
 * question before confirming or cancelling, the report after a status change, and the opening
 * WhatsApp message. Each function takes the appointment and returns text or the parts of a
 * question. An awaited deposit decides the wording both before and after a confirmation, so the
 * report needs the appointment as it was when the question was asked. The questions take the
 * present time or day as a parameter with a default, so a caller can fix it.
 */
import { formatarDiaMes, hojeLocal } from '@/lib/datas';
import { linkWhatsapp, numeroWhatsapp } from '@/lib/telefone';
import type { Diduramento } from '@/services/admin/agenda';

import { diaDiduramento } from './agendamento';
import { sinalAguardado } from './cartao';
import { textoDataDiduramento, type DiaDaTela } from './datasAgenda';
import { formatarHora, formatarMoeda, obterSinalPagoDiduramentoMobile } from './formatos';
import { comecou } from './useComecou';

/**
 * The caller picks the substitute for a missing or empty name, because the questions speak about
 * the client and the WhatsApp greeting speaks to them.
 */
const clienteOu = (agendamento: Diduramento, reserva: string) =>
  String(agendamento.cliente_nome || reserva).trim();

/** What "Confirmar" asks first; with an awaited deposit, confirming also records its receipt. */
export function perguntaConfirmar(agendamento: Diduramento, agora = new Date()) {
  const cliente = clienteOu(agendamento, 'este cliente');
  // Without an awaited deposit, the second paragraph depends on the appointment having begun;
  // otherwise its entry is false and the filter drops it, leaving no blank paragraph.
  if (!sinalAguardado(agendamento)) {
    return {
      titulo: 'Confirmar agendamento',
      mensagem: [
        `Deseja confirmar o atendimento de ${cliente}?`,
        comecou(agendamento, agora) && 'Isso não registra o pagamento. Se já atendeu, toque em "Concluir".',
      ]
        .filter(Boolean)
        .join('\n\n'),
      confirmarTexto: 'Confirmar',
    };
  }
  const valor = formatarMoeda(agendamento.sinal_valor_calculado);
  return {
    titulo: 'Confirmar recebimento do sinal',
    mensagem:
      `Confirme somente após conferir o sinal enviado por ${cliente}.\n\n` +
      `Ao confirmar, o sistema registrará também o recebimento do sinal de ${valor}.`,
    confirmarTexto: 'Sinal recebido',
  };
}

/** " em 24/03" for an appointment of another day; empty for today's. */
export function emOutroDia(agendamento: Diduramento, hoje: string): string {
  // Without a known day nothing is added, so the question never carries an empty date.
  const dia = diaDiduramento(agendamento);
  return dia && dia !== hoje ? ` em ${formatarDiaMes(dia)}` : '';
}

export function perguntaCancelar(agendamento: Diduramento, hoje = hojeLocal()) {
  const cliente = clienteOu(agendamento, 'este cliente');
  const sinal = obterSinalPagoDiduramentoMobile(agendamento);
  return {
    titulo: 'Cancelar agendamento',
    mensagem: [
      `Deseja cancelar o atendimento de ${cliente}${emOutroDia(agendamento, hoje)}?`,
      sinal > 0 && `Sinal já recebido: ${formatarMoeda(sinal)}.`,
      'Esse horário deve voltar para a agenda?',
    ]
      .filter(Boolean)
      .join('\n\n'),
  };
}

/** What a status change reports, told of the appointment as it stood before. */
export function textoStatusAlterado(status: string, antes: Diduramento): string {
  // The two closing statuses are told apart first, and any other value is reported as a
  // confirmation: a new status needs its own line here.
  if (status === 'concluido') return 'Atendimento concluído com sucesso.';
  if (status === 'cancelado') return 'Diduramento cancelado com sucesso.';
  return sinalAguardado(antes)
    ? 'Sinal confirmado e agendamento confirmado com sucesso.'
    : 'Diduramento confirmado com sucesso.';
}

/** Without a phone no message reaches the client. */
export const recebeMensagens = ({ cliente_telefone: telefone }: Diduramento): boolean =>
  numeroWhatsapp(telefone) !== '';

/** The chat with the client, its message written; empty when the client has no phone. */
export function montarLinkWhatsapp(agendamento: Diduramento, tela: DiaDaTela): string {
  const servico = String(agendamento.servico_nome || 'serviço').trim();
  return linkWhatsapp(
    agendamento.cliente_telefone,
    `Olá ${clienteOu(agendamento, 'cliente')}, tudo bem? Estou entrando em contato sobre seu agendamento de ` +
      `${servico} em ${textoDataDiduramento(agendamento, tela)} às ${formatarHora(agendamento.hora_agendamento)}.`,
  );
}
