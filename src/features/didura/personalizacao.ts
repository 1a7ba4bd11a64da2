/*
 * Turns the figures of a customised service into what a screen can show: a duration as text, and
 * the price, deposit and balance of one booking.
 */
import { numeroSeguro } from '@/lib/valores';
import type { Diduramento } from '@/services/admin/agenda';

import type { PersonalizacaoContratada } from './agendamento';
import { normalizarStatus } from './formatos';

/** "1h 30min", "2h", "45min", or "-" without a duration. */
export function textoDuracao(minutos: number): string {
  // NaN, infinite, zero and negative durations all give "-".
  if (!Number.isFinite(minutos) || minutos <= 0) return '-';
  const horas = Math.floor(minutos / 60);
  const resto = minutos % 60;
  // A zero part is falsy and drops out: 120 gives "2h", 45 gives "45min", 90 gives "1h 30min".
  return [horas && `${horas}h`, resto && `${resto}min`].filter(Boolean).join(' ');
}

/** What was agreed when the customised service was booked, and what is still open of it. */
export function figurasPersonalizacao(
  agendamento: Diduramento,
  { snapshot, servico }: PersonalizacaoContratada,
) {
  // `??` moves on only at null or undefined, so an agreed price of 0 stands.
  const valor = numeroSeguro(
    servico?.valor ??
      snapshot.preco_final ??
      agendamento.valor_contratado_ocorrencia ??
      agendamento.valor_servico,
  );
  const sinal = numeroSeguro(agendamento.sinal_valor_calculado ?? snapshot.sinal?.valor_calculado);
  const status = normalizarStatus(agendamento.sinal_status).trim();
  // Only a paid deposit lowers the balance: 200 with 50 paid leaves 150, with 50 pending 200, and
  // with 250 paid 0.
  return {
    minutos: numeroSeguro(
      servico?.duracao_minutos ??
        snapshot.duracao_minutos ??
        agendamento.duracao_contratada_minutos ??
        agendamento.servico_duracao,
    ),
    valor,
    sinal,
    situacaoSinal: status === 'pago' ? 'Recebido' : status === 'cancelado' ? 'Cancelado' : 'Aguardando',
    saldo: Math.max(0, valor - (status === 'pago' ? sinal : 0)),
  };
}
