/*
 * Sells prepaid bundles of services and follows their credits from sale to use. comprar freezes a
 * package into a purchase with one balance per service, and lancarCompra turns what was paid and
 * what is owed into a cash entry and a bill. Appointments then go through reservarCreditos and
 * encerrarReservas, which move credits within those balances and keep a record for each. The lists
 * from pacotes(estado) are shared and changed in place; status, open balance and free credits are
 * not stored but worked out on each reading.
 */
import type { PacoteCliente } from '@/services/admin/pacotes';

import { caixa, receber } from './caixa';
import { cliente, clientes, idDoServico, precoServico, servico } from './cadastros';
import { centavos, somar } from './dinheiro';
import { depois, emAberto, incluir } from './lancamentos';
import { dataHora, dia, falhar, fatia, numero, type Estado } from './nucleo';

/** Packages, the purchases of them and their credits. */

export interface PacoteLocal {
  id: number;
  nome: string;
  descricao: string | null;
  foto_url: string | null;
  valor: number;
  /**
   * Null means that purchases of the package do not expire.
   */
  validade_dias: number | null;
  ativo: number;
  permitir_qualquer_profissional: number;
  profissionais: { profissional_id: number }[];
  servicos: { servico_id: number; quantidade: number; ordem_exibicao: number }[];
}

/**
 * One service's credits within a purchase. What is neither reserved nor consumed is free, so the
 * free count is derived and has no field.
 */
interface SaldoServico {
  servico_id: number;
  contratado: number;
  reservado: number;
  consumido: number;
}

export interface CompraLocal {
  id: number;
  cliente_id: number;
  /**
   * The purchase's own copy of the package, so a later change of price or services in the
   * catalogue leaves it alone.
   */
  pacote: PacoteLocal;
  cancelada: boolean;
  valor_contratado: number;
  valor_pago: number;
  data_compra: string;
  data_inicio: string;
  /**
   * The last day on which the credits still count; null for no end.
   */
  data_validade: string | null;
  saldos: SaldoServico[];
  renovado_de_cliente_pacote_id: number | null;
}

/**
 * One credit held for one appointment. It starts as a reserva and ends as a consumo or a
 * liberacao; the record is changed, not replaced.
 */
interface CreditoUsado {
  id: number;
  compra: CompraLocal;
  servico_id: number;
  agendamento_id: number;
  estado: 'reserva' | 'consumo' | 'liberacao';
  /**
   * The service's price when the credit was reserved, kept even if the price changes later.
   */
  valor: number;
  criado_em: string;
}

export const pacotes = fatia((estado) => {
  const pacote = (
    id: number,
    nome: string,
    valor: number,
    validade: number | null,
    itens: [string, number][],
    extras: Partial<PacoteLocal> = {},
  ): PacoteLocal => ({
    id,
    nome,
    valor,
    validade_dias: validade,
    descricao: null,
    foto_url: null,
    ativo: 1,
    permitir_qualquer_profissional: 1,
    profissionais: [],
    servicos: itens.map(([s, quantidade], ordem_exibicao) => ({
      servico_id: idDoServico(estado, s),
      quantidade,
      ordem_exibicao,
    })),
    ...extras,
  });
  // The ids follow the positions from 1 upwards, which the lookup by pacoteId - 1 below depends
  // on.
  const catalogo = [
    pacote(
      1,
      'Mãos e pés do mês',
      240,
      45,
      [
        ['Manicure', 4],
        ['Pedicure', 4],
      ],
      {
        descricao: 'Quatro manicures e quatro pedicures para usar no mês.',
      },
    ),
    pacote(2, 'Escova da semana', 200, 60, [['Escova', 4]]),
    pacote(3, 'Barba em dia', 150, 60, [['Barba', 4]], {
      permitir_qualquer_profissional: 0,
      profissionais: [{ profissional_id: 2 }],
    }),
    pacote(
      4,
      'Verão completo',
      390,
      null,
      [
        ['Corte feminino', 2],
        ['Escova', 4],
      ],
      { ativo: 0 },
    ),
  ];
  const dados = {
    catalogo,
    compras: [] as CompraLocal[],
    creditos: [] as CreditoUsado[],
    ofertas: new Map<number, number>(),
  };

  const pessoas = clientes(estado);
  // Adds one sample purchase; dias is negative for the past, and consumidos applies to each
  // service of the package.
  const compra = (pessoa: number, pacoteId: number, dias: number, pago: number, consumidos: number) => {
    const modelo = catalogo[pacoteId - 1]!;
    // The index wraps round when there are fewer clients than the samples name. With no clients
    // the remainder is NaN, nobody is found and the purchase is skipped.
    const quem = pessoas[pessoa % pessoas.length];
    if (!quem) return;
    const nova = comprar(dados.compras, quem.id, modelo, depois(dia(estado), dias), { valor_pago: pago });
    nova.saldos.forEach((saldo) => (saldo.consumido = Math.min(saldo.contratado, consumidos)));
    // This runs while the data is still being built, so lancarCompra gets the purchase handed over
    // and does not itself call pacotes(estado).
    lancarCompra(estado, nova, pago, 'pix');
  };
  // Bought 75 days ago with 60 days of validity, so it reads as expired although its four credits
  // are also used up.
  compra(0, 2, -75, 200, 4);
  compra(0, 1, -12, 240, 1);
  compra(1, 3, -20, 150, 3);
  // Pays 80 of 200, which leaves a bill of 120.
  compra(2, 2, -6, 80, 1);
  compra(3, 1, -2, 0, 0);
  compra(4, 2, -90, 200, 2);
  compra(5, 2, -4, 200, 0);
  return dados;
});

export function comprar(
  lista: CompraLocal[],
  clienteId: number,
  pacote: PacoteLocal,
  data: string,
  {
    valor_contratado = pacote.valor,
    valor_pago = 0,
    renovado_de_cliente_pacote_id = null,
  }: Partial<CompraLocal>,
): CompraLocal {
  // A validity of 0 or null gives no end date. The balances start with the package's quantities
  // and nothing used, and the price is the package's own unless the caller gives another.
  return incluir(lista, {
    cliente_id: clienteId,
    pacote: structuredClone(pacote),
    cancelada: false,
    valor_contratado,
    valor_pago,
    data_compra: data,
    data_inicio: data,
    data_validade: pacote.validade_dias ? depois(data, pacote.validade_dias) : null,
    saldos: pacote.servicos.map(({ servico_id, quantidade }) => ({
      servico_id,
      contratado: quantidade,
      reservado: 0,
      consumido: 0,
    })),
    renovado_de_cliente_pacote_id,
  });
}

/** Books a purchase: what was paid enters the cash, and the rest waits as one bill to receive. */
export function lancarCompra(estado: Estado, compra: CompraLocal, pago: number, forma: string, parcelas = 1) {
  // pago is this payment alone, while compra.valor_pago must already include it, because the new
  // bill is computed from the purchase.
  const c = caixa(estado);
  const item = {
    origem: 'pacote',
    cliente_pacote_id: compra.id,
    pacote_nome: compra.pacote.nome,
    descricao: compra.pacote.nome,
    categoria: 'Pacotes',
    cliente_nome: cliente(estado, compra.cliente_id)?.nome,
  };
  // A bill still standing means that this is a later payment, dated today; otherwise it is the
  // sale itself, dated as the purchase. This has to be read before the bills are filtered below.
  const data = c.contasReceber.some((conta) => conta.cliente_pacote_id === compra.id)
    ? dia(estado)
    : compra.data_compra;
  if (pago > 0) {
    const pagamentos = [{ forma_pagamento: forma, valor: pago, parcelas }];
    receber(c, estado, { ...item, referencia_tipo: 'cliente_pacote', data, valor: pago, pagamentos });
  }
  // The old bill goes and one for the new remainder replaces it, so they do not pile up. With 200
  // agreed and 80 paid the bill is 120; once valor_pago is 130 it becomes 70. Bills that have a
  // movimento are kept.
  c.contasReceber = c.contasReceber.filter(
    (conta) => conta.cliente_pacote_id !== compra.id || conta.movimento,
  );
  const saldo = saldoAberto(compra);
  // The due date counts from the purchase and not from today, so a later partial payment does not
  // postpone it.
  if (saldo > 0 && !compra.cancelada) {
    incluir(c.contasReceber, {
      ...item,
      referencia_tipo: 'cliente_pacote',
      data_vencimento: depois(compra.data_compra, 7),
      ...emAberto(saldo),
    });
  }
}

/**
 * Paying more than was agreed gives 0, not a negative debt.
 */
export const saldoAberto = (c: CompraLocal): number =>
  Math.max(0, centavos(c.valor_contratado - c.valor_pago));

/**
 * With 4 contracted, 1 reserved and 2 consumed, 1 is free.
 */
const disponivel = (s: SaldoServico) => Math.max(0, s.contratado - s.reservado - s.consumido);

/**
 * The first matching state wins, so a cancelled purchase stays cancelado whatever its dates and
 * credits say.
 */
export function statusCompra(estado: Estado, compra: CompraLocal): string {
  if (compra.cancelada) return 'cancelado';
  // The comparison is strict, so the purchase still counts on its last day. The dates are compared
  // as text.
  if (compra.data_validade && compra.data_validade < dia(estado)) return 'expirado';
  // Reserved credits are not yet used up, so a purchase whose last credits are all reserved is not
  // esgotado.
  if (compra.saldos.every((s) => s.consumido >= s.contratado)) return 'esgotado';
  // Any payment at all makes it ativo, as does a price of 0; pendente is for a priced purchase
  // with nothing paid.
  return compra.valor_contratado > 0 && !compra.valor_pago ? 'pendente' : 'ativo';
}

/** A purchase as the app reads it. */
export function registroCompra(estado: Estado, compra: CompraLocal): PacoteCliente {
  // These three are taken out so that the spread below does not pass them on; they reappear in
  // other forms.
  const { pacote, saldos, cancelada: _cancelada, ...campos } = compra;
  const pessoa = cliente(estado, compra.cliente_id);
  // Looked up for the fields ending in atual, which show the package as it is now beside the copy
  // that was bought.
  const atual = pacotes(estado).catalogo.find((p) => p.id === pacote.id);
  let pagamento = saldoAberto(compra) > 0 ? 'parcial' : 'pago';
  // Overrides parcial when nothing was paid: 80 of 200 is parcial, 0 of 240 is pendente.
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

const ENCERRADOS = ['esgotado', 'expirado', 'cancelado'];

/**
 * Status exists only on the converted record, so closed purchases are dropped after the
 * conversion.
 */
export const pacotesDoCliente = (
  estado: Estado,
  clienteId: number,
  incluirEncerrados: boolean,
): PacoteCliente[] =>
  pacotes(estado)
    .compras.filter((c) => c.cliente_id === clienteId)
    .map((c) => registroCompra(estado, c))
    .filter((c) => incluirEncerrados || !ENCERRADOS.includes(c.status ?? ''));

/** What an appointment tells of the credits that it holds. */
function camposDoAgendamento(usados: CreditoUsado[], tipo: CreditoUsado['estado']) {
  // Only live reservations fill the fields about reserved credits; for the other types the count
  // is 0 and the texts are null.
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

export interface Cobertura {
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
  // An empty object lets the caller spread the result without touching the appointment's package
  // fields.
  if (!coberturas?.length) return {};
  const { compras, creditos } = pacotes(estado);
  // Every choice is checked before the first balance changes, so a 409 leaves no credit held.
  const escolhidos = coberturas.map(({ servico_id, cliente_pacote_id }) => {
    const compra = compras.find((c) => c.id === numero(cliente_pacote_id));
    const saldo = compra?.saldos.find((s) => s.servico_id === numero(servico_id));
    // Only ativo passes, so credits of a purchase with nothing paid cannot be reserved unless its
    // price is 0.
    if (!compra || !saldo || statusCompra(estado, compra) !== 'ativo' || !disponivel(saldo)) {
      return falhar(409, 'O pacote escolhido não tem crédito disponível para este serviço.');
    }
    return { compra, saldo };
  });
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
  // Credits already ended are not matched, so a second call changes no balance and returns no
  // consumption.
  const reservas = pacotes(estado).creditos.filter(
    (r) => r.agendamento_id === agendamentoId && r.estado === 'reserva',
  );
  const feitos = realizados.map(numero);
  for (const reserva of reservas) {
    // A reservation is made only from a balance that was found, so one exists here.
    const saldo = reserva.compra.saldos.find((s) => s.servico_id === reserva.servico_id)!;
    saldo.reservado -= 1;
    // With services 3 and 5 reserved and only 3 performed, 3 becomes consumo and 5 liberacao,
    // whose credit is free again once reservado drops.
    reserva.estado = feitos.includes(reserva.servico_id) ? 'consumo' : 'liberacao';
    // The time of the reservation gives way to the time at which it ended.
    reserva.criado_em = dataHora(estado);
    if (reserva.estado === 'consumo') saldo.consumido += 1;
  }
  // If at least one credit was consumed, the appointment's fields describe only the consumed ones;
  // otherwise they describe the release.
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
