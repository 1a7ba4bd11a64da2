/*
 * Words the success message for a new booking or a new series, from the server's reply and the
 * state and summary that were sent. Each message is a list of sentences in which one that doesn't
 * apply is falsy; those are filtered out and the rest joined by spaces. Both messages end with the
 * same reminder about an unregistered payment.
 */
import { plural } from '@/lib/texto';
import type { RespostaCriacao, RespostaRecorrencia } from '@/services/admin/agenda';

import { formatarMoeda } from '../formatos';
import { primeiroDaSerie } from './recorrencia';
import type { ResumoNovo } from './resumo';
import type { EstadoNovo } from './tipos';

/** The booking that was sent. */
interface Pedido {
  estado: EstadoNovo;
  resumo: ResumoNovo;
  hoje: string;
}

/** Of an earlier day's visit, whose money nobody has entered yet. What a credit or a plan pays is no such money. */
function textoSemPagamento({ estado, resumo, hoje }: Pedido): string | false {
  const { ativa, modelo_cobranca } = estado.recorrencia;
  // Null means that the weekdays leave the chosen day out; today then stands in and, not being
  // earlier than itself, brings no reminder.
  const dia = primeiroDaSerie(estado.recorrencia, estado)?.data ?? hoje;
  // Two services with one reservation still leave money to receive; two with two don't.
  const aReceber =
    resumo.valorTotalNovo > 0 &&
    resumo.reservasPacoteNovo.length < resumo.servicosSelecionadosNovo.length &&
    !(ativa && modelo_cobranca === 'pagamento_unico');
  return (
    dia < hoje &&
    aReceber &&
    'O pagamento ainda não foi registrado: procure o cliente em "Todos" e toque em "Concluir".'
  );
}

export function textoCriacao({ agendamento, pacote, cupom }: RespostaCriacao, pedido: Pedido): string {
  // A missing deposit counts as 0. A positive one takes the place of the package sentence, so the
  // two never appear together.
  const sinal = Number(agendamento?.sinal_valor_calculado || 0);
  const usouPacote =
    pacote?.reservado || pacote?.utilizado || Number(agendamento?.pacote_utilizado || 0) === 1;
  return [
    'O agendamento manual foi criado com sucesso.',
    cupom &&
      `${['Cupom', cupom.codigo].filter(Boolean).join(' ')}: desconto de ${formatarMoeda(cupom.desconto)}.`,
    sinal > 0 ? `Sinal previsto: ${formatarMoeda(sinal)}.` : usouPacote && 'Crédito do pacote reservado.',
    textoSemPagamento(pedido),
  ]
    .filter(Boolean)
    .join(' ');
}

/** How many appointments a series has got, where the reply tells. */
export const totalCriado = ({ ocorrencias_criadas, total_criado, total }: RespostaRecorrencia) =>
  Array.isArray(ocorrencias_criadas) ? ocorrencias_criadas.length : (total_criado ?? total);

export function textoRecorrencia(resposta: RespostaRecorrencia, pedido: Pedido): string {
  const criados = Number(totalCriado(resposta) || 0);
  const foram = plural(criados, 'foi criado', 'foram criados');
  // A shortfall is mentioned only when something was created and the rule has no end date: 9 out
  // of 12 brings the sentence, but with an end date the smaller number isn't put down to taken
  // times.
  const faltam = criados > 0 && criados < pedido.resumo.ocorrencias && !pedido.estado.recorrencia.fim;
  return [
    `${criados || 'Os'} ${plural(criados, 'atendimento')} ${foram} com sucesso.`,
    faltam && 'As datas sem horário livre ficaram de fora: confira na agenda.',
    textoSemPagamento(pedido),
  ]
    .filter(Boolean)
    .join(' ');
}
