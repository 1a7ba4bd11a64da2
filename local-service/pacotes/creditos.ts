/*
 * Turns stored purchases into the records that the app shows and moves their credits through
 * reservation, use and release. Status, payment and free credits are derived from the balances at
 * each reading, so changing a balance is enough to update them all. reservarCreditos raises
 * reservado and records the credits for an appointment; encerrarReservas later finds those records
 * by the appointment's id and settles them. Both change the shared data in place and return the
 * fields that the appointment should carry.
 */
import type { PacoteCliente } from '@/services/admin/pacotes';

import { cliente, pessoaDe, precoServico, servico } from '../cadastros';
import { dataHora, dia } from '../nucleo/datas';
import { somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import { falhar } from '../nucleo/rotas';
import { pacotes } from './amostra';
import { saldoAberto, type CompraLocal, type CreditoUsado, type SaldoServico } from './compras';

/** Purchases of packages as the app reads them, and what becomes of their credits. */

const disponivel = (s: SaldoServico) => Math.max(0, s.contratado - s.reservado - s.consumido);

/**
 * Order decides between states that hold at once: a purchase past its date with no credits left is
 * expirado, not esgotado.
 */
export function statusCompra(estado: Estado, compra: CompraLocal): string {
  if (compra.cancelada) return 'cancelado';
  // The end date itself is still valid, and a purchase without one never expires.
  if (compra.data_validade && compra.data_validade < dia(estado)) return 'expirado';
  if (compra.saldos.every((s) => s.consumido >= s.contratado)) return 'esgotado';
  // A part payment is enough for ativo; what is still owed shows in pagamento_status and
  // saldo_pendente instead.
  return compra.valor_contratado > 0 && !compra.valor_pago ? 'pendente' : 'ativo';
}

/** A purchase as the app reads it. */
export function registroCompra(estado: Estado, compra: CompraLocal): PacoteCliente {
  // Keeps the whole package, the raw balances and the flag out of the spread; the record gives
  // them as snapshot fields, servicos and status.
  const { pacote, saldos, cancelada: _cancelada, ...campos } = compra;
  const pessoa = cliente(estado, compra.cliente_id);
  // May be missing, and then the fields for the current package are null while the snapshot still
  // has its name.
  const atual = pacotes(estado).catalogo.find((p) => p.id === pacote.id);
  let pagamento = saldoAberto(compra) > 0 ? 'parcial' : 'pago';
  // Tested last because an unpaid purchase also has an open balance and would otherwise read as
  // parcial. A price of 0 stays pago.
  if (compra.valor_contratado > 0 && !compra.valor_pago) pagamento = 'pendente';
  return {
    ...campos,
    cliente_nome: pessoa?.nome,
    cliente_telefone: String(pessoa?.telefone ?? ''),
    cliente_foto_url: pessoa?.foto_url,
    pacote_id: pacote.id,
    pacote_nome_snapshot: pacote.nome,
    pacote_nome_atual: atual?.nome ?? null,
    pacote_foto_url_snapshot: pacote.foto_url,
    pacote_foto_url_atual: atual?.foto_url ?? null,
    status: statusCompra(estado, compra),
    pagamento_status: pagamento,
    saldo_pendente: saldoAberto(compra),
    servicos: saldos.map((s) => ({
      servico_id: s.servico_id,
      servico_nome: servico(estado, s.servico_id)?.nome,
      disponivel: disponivel(s),
      saldo: { disponivel: disponivel(s), reservado: s.reservado, consumido: s.consumido },
    })),
    totais: {
      disponivel: somar(saldos, disponivel),
      reservado: somar(saldos, (s) => s.reservado),
      consumido: somar(saldos, (s) => s.consumido),
    },
    permitir_qualquer_profissional: pacote.permitir_qualquer_profissional,
    permitir_qualquer_profissional_snapshot: pacote.permitir_qualquer_profissional,
    profissionais: pacote.profissionais,
  };
}

/**
 * pendente is not among these, so an unpaid purchase is still listed when closed ones are left
 * out.
 */
const ENCERRADOS = ['esgotado', 'expirado', 'cancelado'];

/** The purchases of a person, whichever of their records is named and whichever bought them. */
export const pacotesDoCliente = (
  estado: Estado,
  clienteId: number,
  incluirEncerrados: boolean,
): PacoteCliente[] =>
  pacotes(estado)
    .compras.filter((c) => pessoaDe(estado, c.cliente_id) === pessoaDe(estado, clienteId))
    .map((c) => registroCompra(estado, c))
    .filter((c) => incluirEncerrados || !ENCERRADOS.includes(c.status ?? ''));

/** How a person stands with packages. */
export function resumoPacotes(estado: Estado, clienteId: number) {
  // Closed purchases are included, because they count as contracts and may still be owed for.
  const compras = pacotesDoCliente(estado, clienteId, true);
  const ativas = compras.filter((c) => c.status === 'ativo');
  // Only ativo purchases add to creditos, but pendentes counts open balances in any state, so an
  // expired purchase with 120 still owed is counted.
  return {
    compras,
    ativas,
    creditos: somar(ativas, (c) => c.totais?.disponivel),
    pendentes: compras.filter((c) => numero(c.saldo_pendente) > 0).length,
  };
}

/** What the credits reserved for an appointment cover of its value. */
export const valorReservado = (estado: Estado, agendamentoId: number): number =>
  somar(
    pacotes(estado).creditos.filter((c) => c.agendamento_id === agendamentoId && c.estado === 'reserva'),
    (c) => c.valor,
  );

/** What an appointment tells of the credits that it holds. */
function camposDoAgendamento(usados: CreditoUsado[], tipo: CreditoUsado['estado']) {
  // After a consumption or a release nothing is reserved any more, so the lists of reserved names
  // and coverages become null.
  const reservas = tipo === 'reserva' ? usados : [];
  return {
    pacote_utilizado: tipo === 'liberacao' ? 0 : 1,
    cliente_pacote_id: usados[0]?.compra.id ?? null,
    pacote_nome: usados[0]?.compra.pacote.nome ?? null,
    pacote_nomes_reservados: [...new Set(reservas.map((r) => r.compra.pacote.nome))].join(', ') || null,
    pacote_reservas_ativas_count: reservas.length,
    pacote_movimento_tipo: tipo,
    pacote_quantidade: usados.length,
    pacote_coberturas_reservadas: reservas.map((r) => `${r.servico_id}:${r.valor}`).join(',') || null,
    pacote_valor_catalogo_unitario_snapshot: usados[0]?.valor ?? null,
  };
}

interface Cobertura {
  servico_id: number;
  cliente_pacote_id: number;
  quantidade?: number;
}

/** Holds credits for an appointment; gives the fields that the appointment then carries. */
export function reservarCreditos(
  estado: Estado,
  agendamentoId: number,
  coberturas: readonly Cobertura[] | null,
) {
  // Without coverages there is nothing to hold, and the empty result adds no fields to the
  // appointment.
  if (!coberturas?.length) return {};
  const { compras, creditos } = pacotes(estado);
  // Checking and reserving are two passes: a refusal on the second coverage throws before the
  // first one has been taken.
  const escolhidos = coberturas.map(({ servico_id, cliente_pacote_id }) => {
    const compra = compras.find((c) => c.id === numero(cliente_pacote_id));
    const saldo = compra?.saldos.find((s) => s.servico_id === numero(servico_id));
    // Besides a free credit, the purchase must be ativo, which rules out expired, cancelled and
    // wholly unpaid ones.
    if (!compra || !saldo || statusCompra(estado, compra) !== 'ativo' || !disponivel(saldo)) {
      return falhar(409, 'O pacote escolhido não tem crédito disponível para este serviço.');
    }
    return { compra, saldo };
  });
  // The record keeps a reference to the purchase, through which encerrarReservas reaches the same
  // balances again. The price is fixed now, so valorReservado does not move with the price list.
  const usados = escolhidos.map(({ compra, saldo }) => {
    saldo.reservado += 1;
    return incluir(creditos, {
      compra,
      servico_id: saldo.servico_id,
      agendamento_id: agendamentoId,
      estado: 'reserva' as const,
      valor: precoServico(estado, saldo.servico_id),
      criado_em: dataHora(estado),
    });
  });
  return camposDoAgendamento(usados, 'reserva');
}

/**
 * Ends the reservations of an appointment: the credits of the services that were performed are consumed, the
 * others are free again. Without performed services, as for a cancellation, all are freed.
 */
export function encerrarReservas(estado: Estado, agendamentoId: number, realizados: readonly unknown[] = []) {
  // Settled credits no longer match, so calling this again for the same appointment does nothing
  // and returns empty results.
  const reservas = pacotes(estado).creditos.filter(
    (r) => r.agendamento_id === agendamentoId && r.estado === 'reserva',
  );
  const feitos = realizados.map(numero);
  for (const reserva of reservas) {
    const saldo = reserva.compra.saldos.find((s) => s.servico_id === reserva.servico_id)!;
    // The reservation ends in either case; only a performed service then adds to consumido. From 4
    // contracted and 1 reserved, a use leaves 3 free and a release 4.
    saldo.reservado -= 1;
    reserva.estado = feitos.includes(reserva.servico_id) ? 'consumo' : 'liberacao';
    // Replaces the moment of reserving with the moment of settling.
    reserva.criado_em = dataHora(estado);
    if (reserva.estado === 'consumo') saldo.consumido += 1;
  }
  // When one of two reserved services was performed, the fields say consumo with a quantity of 1;
  // liberacao appears only if none was. Without reservations campos is empty, so the appointment's
  // fields stay as they are.
  const consumidos = reservas.filter((r) => r.estado === 'consumo');
  return {
    consumos: consumidos.map((r) => ({
      cliente_pacote_id: r.compra.id,
      servico_id: r.servico_id,
      quantidade: 1,
      valor: r.valor,
    })),
    campos: reservas.length
      ? camposDoAgendamento(
          consumidos.length ? consumidos : reservas,
          consumidos.length ? 'consumo' : 'liberacao',
        )
      : {},
  };
}
