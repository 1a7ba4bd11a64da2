/*
 * Builds the admin dashboard for a span of days, and the commission summary of a single
 * professional, from the records held in the state. The dashboard selects the period's
 * appointments once and hands that list to the block builders, which return plain objects that are
 * merged into one reply. Blocks that count other records by date receive the same period test as a
 * function, so their bounds agree. Some figures deliberately look past the period: last visits,
 * open balances, pending sales and overdue bills are taken from the whole state. Nothing here
 * writes to the state.
 */
import { diaDaSemana } from '@/lib/datas';
import type { DashboardAdmin } from '@/services/admin/painel';

import type { DiduramentoLocal } from '../agenda/amostra';
import { turno } from '../agenda/horarios';
import { faturado, prestados } from '../agenda/prestados';
import { agendamentos, cliente, pessoaDe, pessoas, profissionais, profissional, servico } from '../cadastros';
import { caixa, entradasDoCaixa } from '../financeiro/caixa';
import { deCartao, saldoDevedor, type Conta } from '../financeiro/lancamentos';
import { dia, diasDe, entre } from '../nucleo/datas';
import { centavos, somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { numero, agrupar } from '../nucleo/registros';
import { pacotes } from '../pacotes/amostra';
import { saldoAberto } from '../pacotes/compras';
import { statusCompra } from '../pacotes/creditos';
import { produtos } from '../produtos/amostra';
import { pedidosDeClientes, pendentes, registroVenda, vendidas } from '../produtos/vendas';

/** The dashboard of a period, worked out from the agenda, the packages, the sales and the cash. */

const SEMANA = ['Domingo', 'Segunda', 'Terça', 'Quarta', 'Quinta', 'Sexta', 'Sábado'];
/**
 * Appointments with these statuses count as lost: they leave the totals, the forecast and the
 * occupancy, but stay in the gross count.
 */
const PERDIDOS = ['cancelado', 'no_show'];

/**
 * A total of zero gives 0 rather than NaN or Infinity, so an empty period still yields a number.
 * For example, 3 of 12 gives 25.
 */
const percentual = (parte: number, todo: number) => (todo ? centavos((parte / todo) * 100) : 0);

/** The groups of a list, the largest first. */
const contar = <T, C>(lista: readonly T[], chave: (item: T) => C): [chave: C, itens: T[]][] =>
  [...agrupar(lista, chave)].sort((a, b) => b[1].length - a[1].length);

/**
 * The list and the period test are separate inputs: appointment figures come from the list, while
 * product orders and new clients come from the test. With 10 appointments, 2 of them cancelled and
 * 1 no-show, the total is 7, the gross count 10 and the cancellation rate 20, because that rate is
 * measured against the gross count.
 */
function blocoMes(estado: Estado, lista: DiduramentoLocal[], noPeriodo: (data: unknown) => boolean) {
  const com = (...status: string[]) => lista.filter((a) => status.includes(a.status));
  const validos = lista.filter((a) => !PERDIDOS.includes(a.status));
  const concluidos = com('concluido');
  const cancelados = com('cancelado');
  // Client orders are added to both forecast values but not to the concluded ones, which hold
  // appointments alone.
  const pedidos = somar(pedidosDeClientes(estado, noPeriodo), (v) => v.valor_total);
  return {
    total_agendamentos: validos.length,
    total_agendamentos_liquido: validos.length,
    total_agendamentos_bruto: lista.length,
    total_confirmados: com('confirmado').length,
    aguardando_confirmacao: com('agendado', 'pendente').length,
    total_cancelados: cancelados.length,
    total_concluidos: concluidos.length,
    total_transacoes_realizadas: concluidos.length,
    valor_previsto: centavos(somar(validos, (a) => a.valor_servico) + pedidos),
    valor_previsto_liquido: centavos(somar(validos, faturado) + pedidos),
    valor_concluido: somar(concluidos, faturado),
    valor_concluido_servicos: somar(concluidos, faturado),
    valor_cancelado: somar(cancelados, (a) => a.valor_servico),
    taxa_cancelamento: percentual(cancelados.length, lista.length),
    clientes_novos: pessoas(estado).filter((p) => noPeriodo(p.criado_em)).length,
  };
}

/** The minutes that the team works in the period, its breaks and absences taken off. */
function minutosDisponiveis(estado: Estado, inicio: string, fim: string): number {
  // The active flag goes through Number, so 1, '1' and true all pass.
  const ativos = profissionais(estado).filter((p) => Number(p.ativo));
  let total = 0;
  for (const data of diasDe(inicio, fim)) {
    for (const { id } of ativos) {
      // A professional without a shift on that day adds nothing to the total.
      const jornada = turno(estado, id, data);
      if (!jornada) continue;
      // A break counts just for the part that lies inside the shift. With a shift from 540 to
      // 1080, a break from 1050 to 1110 takes off 30, and one wholly outside takes off 0.
      const pausas = jornada.pausas.reduce(
        (t, p) => t + Math.max(0, Math.min(p.fim, jornada.fim) - Math.max(p.inicio, jornada.inicio)),
        0,
      );
      // The floor at 0 keeps a day whose breaks exceed its shift from eating into the minutes of
      // other days.
      total += Math.max(0, jornada.fim - jornada.inicio - pausas);
    }
  }
  return total;
}

/**
 * Mixes two scopes: the list covers the period, while the state's whole agenda is needed to know
 * who came before and when each person was last seen.
 */
function blocoGestao(estado: Estado, lista: DiduramentoLocal[], inicio: string, fim: string) {
  const todos = agendamentos(estado);
  const validos = lista.filter((a) => !PERDIDOS.includes(a.status));
  const pessoa = (a: DiduramentoLocal) => pessoaDe(estado, a.cliente_id);
  const concluidos = todos.filter((a) => a.status === 'concluido');
  // A set of people, not of visits: someone with three concluded appointments counts once.
  // Appointments that lead to no person are dropped here, so they weigh on neither side of the
  // return rate.
  const atendidos = new Set(
    lista
      .filter((a) => a.status === 'concluido')
      .map(pessoa)
      .filter(Boolean),
  );
  // The return rate asks who, among those attended in the period, already had a concluded visit
  // before its first day. If 4 people were attended and 2 of them are in this set, the rate is 50.
  const antes = new Set(concluidos.filter((a) => a.data_agendamento < inicio).map(pessoa));
  // Keeps the latest concluded date for each person. Dates are compared as text, which relies on
  // the year-month-day order of the strings; the empty string stands below any date, so the first
  // visit found is stored.
  const ultimaVisita = new Map<number, string>();
  for (const a of concluidos) {
    const id = pessoa(a);
    if (id && a.data_agendamento > (ultimaVisita.get(id) ?? '')) ultimaVisita.set(id, a.data_agendamento);
  }
  const disponiveis = minutosDisponiveis(estado, inicio, fim);
  // Booked minutes can exceed the available ones, so the result is capped: 240 of 480 gives 50,
  // while 600 of 480 gives 100 instead of 125. With no available minutes it is 0.
  const ocupacao = Math.min(
    100,
    percentual(
      validos.reduce((t, a) => t + a.duracao_contratada_minutos, 0),
      disponiveis,
    ),
  );
  const retorno = percentual([...atendidos].filter((id) => antes.has(id)).length, atendidos.size);
  // The first group is the largest one. An empty list has no first group and gives undefined,
  // which must be told apart from 0, a valid index for Sunday; hence the comparison with undefined
  // below instead of a truth test.
  const diaForte = contar(validos, (a) => diaDaSemana(a.data_agendamento) ?? 0)[0]?.[0];
  // Groups by the full hour, so '14:30' and '14:00' both fall under 14 and are shown as '14h às
  // 15h'. Hour 0 is valid here too.
  const horaForte = contar(validos, (a) => Number(a.hora_agendamento.slice(0, 2)))[0]?.[0];
  return {
    clientes_atendidos_periodo: atendidos.size,
    taxa_retorno_periodo: retorno,
    minutos_disponiveis_periodo: disponiveis,
    ocupacao_periodo_percentual: ocupacao,
    clientes_sem_retorno_45d: [...ultimaVisita.values()].filter((data) => data <= dia(estado, -45)).length,
    dia_mais_forte: diaForte === undefined ? '-' : SEMANA[diaForte],
    horario_mais_forte: horaForte === undefined ? '-' : `${horaForte}h às ${horaForte + 1}h`,
  };
}

/**
 * The counts of active and pending packages describe the present state, whatever the period; the
 * figures under mes follow the period.
 */
function blocoPacotes(estado: Estado, noPeriodo: (data: unknown) => boolean) {
  const { compras, creditos } = pacotes(estado);
  const ativas = compras.filter((c) => statusCompra(estado, c) === 'ativo');
  // This name and the next one hide the product sale functions imported under the same names.
  // Inside this function they are lists of package purchases.
  const pendentes = compras.filter((c) => saldoAberto(c) > 0);
  const vendidas = compras.filter((c) => noPeriodo(c.data_compra) && c.valor_pago > 0);
  // Revenue goes by the day the money came in, sales by the day of purchase. An instalment
  // received now for an older package therefore raises the revenue without adding a sale.
  const recebidos = entradasDoCaixa(caixa(estado)).filter(
    (m) => (m as Conta).cliente_pacote_id && noPeriodo(m.data_movimento),
  );
  // Consumption is dated by when the credit record was created, not by the purchase it belongs to.
  const usados = creditos.filter((c) => c.estado === 'consumo' && noPeriodo(c.criado_em));
  return {
    ativos: ativas.length,
    clientes_ativos: new Set(ativas.map((c) => pessoaDe(estado, c.cliente_id))).size,
    pendentes: pendentes.length,
    valor_pendente: somar(pendentes, saldoAberto),
    mes: {
      vendas: vendidas.length,
      receita: somar(recebidos, (m) => m.valor_recebido),
      creditos_consumidos: usados.length,
      valor_rateado_consumido: somar(usados, (c) => c.valor),
    },
  };
}

/**
 * Revenue and the product ranking follow the period, but the pending sales do not: they are listed
 * whatever their date. A pending sale with no matching appointment gets an undefined time.
 */
function blocoProdutos(estado: Estado, noPeriodo: (data: unknown) => boolean) {
  const { catalogo } = produtos(estado);
  const feitas = vendidas(estado, noPeriodo);
  return {
    mes: { receita: somar(feitas, (v) => v.valor_total) },
    vendas_pendentes: pendentes(estado).map((v) => ({
      ...registroVenda(estado, v),
      hora_agendamento: agendamentos(estado).find((a) => a.id === v.agendamento_id)?.hora_agendamento,
    })),
    top_produtos: contar(feitas, (v) => v.produto_id)
      .map(([id, grupo]) => {
        // A sale may point to a product that the catalogue no longer holds. The row then stays in
        // the ranking with its amounts, but without a name or category.
        const produto = catalogo.find((p) => p.id === id);
        return {
          id,
          nome: produto?.nome,
          categoria: produto?.categoria,
          quantidade: somar(grupo, (v) => v.quantidade),
          total: somar(grupo, (v) => v.valor_total),
          foto_url: produto?.foto_url ?? null,
        };
      })
      .sort((a, b) => b.total - a.total),
  };
}

/**
 * Services keep the order by number of times performed, whereas professionals, clients and
 * products are sorted again by money.
 */
function rankings(estado: Estado, lista: DiduramentoLocal[]) {
  const feitos = lista.filter((a) => a.status === 'concluido');
  // Asks for the package flag alone, so it can count both whole appointments and the service rows
  // made from them.
  const comPacote = (grupo: Pick<DiduramentoLocal, 'pacote_utilizado'>[]) =>
    grupo.filter((a) => Number(a.pacote_utilizado)).length;
  // An appointment with two services yields two rows, each carrying the package flag of the
  // appointment, so it can add to the package count of both services. Work is credited to the
  // professional who performed it, and to the booked one when none is recorded.
  return {
    top_servicos: contar(
      feitos.flatMap((a) => prestados(a).map((s) => ({ ...s, pacote_utilizado: a.pacote_utilizado }))),
      (s) => s.servico_id,
    ).map(([id, grupo]) => ({
      id,
      nome: servico(estado, id)?.nome ?? grupo[0]?.nome,
      quantidade: grupo.length,
      creditos_pacote: comPacote(grupo),
      total: somar(grupo, (s) => s.valor),
      foto_url: servico(estado, id)?.foto_url ?? null,
    })),
    top_profissionais: contar(feitos, (a) => numero(a.profissional_realizado_id) || a.profissional_id)
      .map(([id, grupo]) => ({
        id,
        nome: profissional(estado, id)?.nome ?? grupo[0]?.profissional_nome,
        atendimentos: grupo.length,
        atendimentos_pacote: comPacote(grupo),
        ticket_medio: centavos(somar(grupo, faturado) / grupo.length),
        valor_realizado: somar(grupo, faturado),
        foto_url: profissional(estado, id)?.foto_url ?? null,
      }))
      .sort((a, b) => b.valor_realizado - a.valor_realizado),
    top_clientes: contar(feitos, (a) => pessoaDe(estado, a.cliente_id))
      .filter(([id]) => id)
      .map(([id, grupo]) => ({
        id,
        nome: cliente(estado, id)?.nome,
        telefone: cliente(estado, id)?.telefone,
        quantidade: grupo.length,
        total: somar(grupo, faturado),
        foto_url: cliente(estado, id)?.foto_url ?? null,
      }))
      .sort((a, b) => b.total - a.total),
  };
}

/** The people whose birthday falls in the period, in the order of their days. */
function aniversariantes(estado: Estado, inicio: string, fim: string) {
  // Groups by month and day, without the year: '1990-03-14' goes under '03-14'.
  const nasceram = contar(
    pessoas(estado).filter((p) => p.data_nascimento),
    (p) => String(p.data_nascimento).slice(5, 10),
  );
  const porDia = new Map(nasceram);
  // Walking the days of the period gives the order, so a span from December to January lists
  // December first. The cap of 366 days keeps a period of several years from repeating everyone
  // for each year.
  const lista = diasDe(inicio, fim)
    .slice(0, 366)
    .flatMap((data) => porDia.get(data.slice(5)) ?? []);
  return lista.map(({ id, nome, telefone, data_nascimento }) => ({ id, nome, telefone, data_nascimento }));
}

/**
 * True when an open bill, to pay or to receive, is due today or earlier. Card entries are left
 * out. A missing due date becomes the text 'null' or 'undefined', which sorts after any digit and
 * so raises no alert.
 */
function contaVencendo(estado: Estado): boolean {
  const { contasPagar, contasReceber } = caixa(estado);
  return [...contasPagar, ...contasReceber].some(
    (c) => !deCartao(c) && saldoDevedor(c) > 0 && String(c.data_vencimento).slice(0, 10) <= dia(estado),
  );
}

/**
 * Both bounds are year-month-day strings.
 */
export function dashboard(estado: Estado, inicio: string, fim: string): DashboardAdmin {
  const noPeriodo = entre(inicio, fim);
  const lista = agendamentos(estado).filter((a) => noPeriodo(a.data_agendamento));
  // Today's appointments come from the full agenda, so this block is filled even when the period
  // chosen does not include today.
  const hoje = agendamentos(estado).filter((a) => a.data_agendamento === dia(estado));
  const vendas = blocoProdutos(estado, noPeriodo);
  // Just these three counts are taken, as they depend on the list alone; the other fields of this
  // call would mix today's appointments with the period's orders.
  const { total_agendamentos, total_agendamentos_liquido, total_concluidos } = blocoMes(
    estado,
    hoje,
    noPeriodo,
  );
  return {
    mes: blocoMes(estado, lista, noPeriodo),
    hoje: { total_agendamentos, total_agendamentos_liquido, total_concluidos },
    gestao: blocoGestao(estado, lista, inicio, fim),
    pacotes: blocoPacotes(estado, noPeriodo),
    produtos: vendas,
    top_produtos: vendas.top_produtos,
    vendas_produtos_pendentes: vendas.vendas_pendentes,
    ...rankings(estado, lista),
    aniversariantes_mes: aniversariantes(estado, inicio, fim),
    financeiro_executivo: { alertas: { financeiro: contaVencendo(estado) } },
  };
}

/** What a professional has earned on commission and still waits for, and what was paid to them this month. */
export function minhasComissoes(estado: Estado, profissionalId: number) {
  // May be undefined for an unknown id; the reply then carries no name and comissionado is false.
  const eu = profissional(estado, profissionalId);
  const mes = dia(estado).slice(0, 7);
  const minhas = caixa(estado).comissoes.filter(
    (c) => numero(c.profissional_id) === profissionalId && c.status !== 'cancelado',
  );
  // Goes by the date of each payment, not of the commission, so a payment made this month on an
  // older commission counts.
  const recebido = somar(
    minhas.flatMap((c) => c.baixas).filter((b) => b.data.startsWith(mes)),
    (b) => b.valor,
  );
  // Not limited to the month: it adds the open balance of every commission kept above, although
  // the reply places it under mes_atual and pendente_mes.
  const a_receber = somar(minhas, saldoDevedor);
  return {
    success: true,
    comissionado: Boolean(Number(eu?.comissao_servico_ativa) || Number(eu?.comissao_produto_ativa)),
    profissional: {
      id: profissionalId,
      nome: eu?.nome,
      comissao_servico_ativa: eu?.comissao_servico_ativa,
      comissao_servico_percentual: eu?.comissao_servico_percentual,
      comissao_produto_ativa: eu?.comissao_produto_ativa,
      comissao_produto_percentual: eu?.comissao_produto_percentual,
    },
    mes_atual: { a_receber, recebido },
    pendente_mes: { total: a_receber },
    pago_mes: { total: recebido },
  };
}
