/*
 * Works out the finance report of a period, optionally for one professional, service or status. It
 * books nothing: money comes from the cash books, service revenue from the agenda and product
 * revenue from the sales. These stay apart because work done in one month may be paid in another,
 * so what was billed and what was received seldom need to match. The status narrows only the
 * figures taken from appointments, while professional and service also narrow money, bills and
 * sales. The cash balance ignores every filter.
 */
import type { LancamentoFinanceiro, RelatorioFinanceiro } from '@/services/admin/financeiro';

import { porAtender, type DiduramentoLocal } from '../agenda/amostra';
import { faturado } from '../agenda/prestados';
import { agendamentos, cliente, profissionais, servico, servicos } from '../cadastros';
import { dia, entre } from '../nucleo/datas';
import { centavos, somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { numero } from '../nucleo/registros';
import { pacotes } from '../pacotes/amostra';
import { valorReservado } from '../pacotes/creditos';
import { produtos, type VendaLocal } from '../produtos/amostra';
import { pedidosDeClientes, pendentes, registroVenda, vendidas } from '../produtos/vendas';
import { caixa, deAgendamento, entradasDoCaixa } from './caixa';
import { pagamentosDaConta, registroConta, saldoDevedor } from './lancamentos';
import { porCliente, porProfissional, porServico, porStatus, serieStatus } from './relatorioAgenda';

/**
 * Zero for the professional or the service, like an empty status, means no restriction. The dates
 * are compared as ISO text.
 */
interface Filtro {
  inicio: string;
  fim: string;
  profissional: number;
  servico: number;
  status: string;
}

/** What a client still pays at an appointment: not what credits, a deposit or a series' one bill settle. */
function aReceberNaVisita(estado: Estado, a: DiduramentoLocal): number {
  // The series has one bill of its own, so asking for money at each visit would count it twice.
  if (a.recorrencia_modelo_cobranca === 'pagamento_unico') return 0;
  const sinal = a.sinal_status === 'pago' ? numero(a.sinal_valor_calculado) : 0;
  // A service of 150 with a paid deposit of 30 and 100 held in package credits leaves 20 to pay.
  // Where these cover more than the price, the result is zero, not a debt to the client.
  return Math.max(0, centavos(a.valor_servico - sinal - valorReservado(estado, a.id)));
}

/** The whole finance report: the period's money, what is open, and the agenda's figures. */
export function relatorioFinanceiro(estado: Estado, filtro: Filtro): RelatorioFinanceiro {
  const { creditos } = pacotes(estado);
  const { catalogo } = produtos(estado);
  const c = caixa(estado);

  const noPeriodo = entre(filtro.inicio, filtro.fim);
  // An item that names no professional, such as the rent, drops out as soon as one is chosen; the
  // same goes for the service.
  const passa = (item: LancamentoFinanceiro) =>
    (!filtro.profissional || numero(item.profissional_id) === filtro.profissional) &&
    (!filtro.servico || numero(item.servico_id) === filtro.servico);

  const entradasDeTodos = entradasDoCaixa(c);
  // A bill counts as spent only through its payments, each on its own day, so one that is still
  // open isn't here.
  const saidasDeTodos = [
    ...c.movimentos.filter((m) => m.tipo === 'despesa'),
    ...c.contasPagar.flatMap((conta) =>
      pagamentosDaConta(conta, { tipo: 'despesa', referencia_tipo: 'conta_pagar' }),
    ),
    ...c.comissoes.flatMap((conta) => pagamentosDaConta(conta, { tipo: 'despesa' })),
  ];
  // Falls back on the paid value only where the received one is missing; a received zero stays
  // zero, as for a sale paid wholly by card.
  const dinheiro = (m: LancamentoFinanceiro) => m.valor_recebido ?? m.valor_pago;
  // Taken before the period and the filters apply: the opening balance plus everything that came
  // in, less everything that went out.
  const saldo = centavos(
    c.abertura + somar(entradasDeTodos, dinheiro) - somar(saidasDeTodos, (m) => m.valor_pago),
  );

  const entradas = entradasDeTodos.filter((m) => noPeriodo(m.data_movimento) && passa(m));
  const saidas = saidasDeTodos.filter((m) => noPeriodo(m.data_movimento) && passa(m));
  const recebido = somar(entradas, dinheiro);

  // Whoever did the service counts, or whoever was booked if nobody else is named. For the
  // service, any one of those rendered at the visit is enough.
  const daAgenda = agendamentos(estado).filter(
    (a) =>
      noPeriodo(a.data_agendamento) &&
      (!filtro.profissional ||
        numero(a.profissional_realizado_id || a.profissional_id) === filtro.profissional) &&
      (!filtro.servico || a.servicos_prestados.some((s) => s.servico_id === filtro.servico)) &&
      (!filtro.status || a.status === filtro.status),
  );
  const concluidos = daAgenda.filter((a) => a.status === 'concluido');
  const cancelados = daAgenda.filter((a) => a.status === 'cancelado');
  // Billed by the day of the visit, whether or not the client has paid.
  const faturamentoServicos = somar(concluidos, faturado);

  // Forecast visits start from today, even if the period began earlier, so a past visit that was
  // never closed isn't expected to bring money.
  const previstos = daAgenda
    .filter((a) => porAtender(a) && a.data_agendamento >= dia(estado))
    .flatMap((a) => {
      const valor = aReceberNaVisita(estado, a);
      // An empty list makes flatMap leave the visit out, so those with nothing more to pay don't
      // appear as zeros.
      if (valor <= 0) return [];
      return {
        ...deAgendamento(estado, a),
        id: a.id,
        origem: 'servico_previsto',
        referencia_tipo: 'agendamento',
        grupo_receber: 'previsto_didura',
        data_vencimento: a.data_agendamento,
        valor_total: valor,
        valor_pendente: valor,
        status_pagamento: 'servico_previsto',
      };
    });
  // Not held to the period: what is owed stays here until it is paid, the earliest due first. Card
  // transfers still to come are among these bills.
  const contasAbertas = c.contasReceber
    .filter((conta) => saldoDevedor(conta) > 0 && passa(conta))
    .sort((a, b) => String(a.data_vencimento).localeCompare(String(b.data_vencimento)))
    .map(registroConta);

  // Gives a sale the shape of the other entries. A pending order that the client made with a
  // booking is a forecast; any other pending sale is already owed. A pending one falls due on the
  // day of its visit, or on the day it was made if it has none.
  const lancamentoDaVenda = (v: VendaLocal): LancamentoFinanceiro => {
    const { origem, ...venda } = registroVenda(estado, v);
    const pendente = v.status === 'pendente';
    const doCliente = origem === 'cliente_agendamento';
    return {
      ...venda,
      origem: pendente && doCliente ? 'produto_previsto' : 'produto',
      referencia_tipo: pendente ? 'produto_a_receber' : 'produto_venda',
      item_nome: venda.produto_nome,
      produto_categoria: catalogo.find((p) => p.id === v.produto_id)?.categoria,
      categoria: 'Produtos',
      status_pagamento:
        pendente && doCliente
          ? 'produto_previsto'
          : v.status === 'confirmado' && venda.status !== 'pago'
            ? 'confirmado'
            : venda.status,
      data_vencimento: pendente ? (venda.data_agendamento ?? venda.criado_em) : null,
      data_movimento: v.confirmado_em,
    };
  };
  const vendasPeriodo = vendidas(estado, noPeriodo).map(lancamentoDaVenda).filter(passa);
  // A client's order is part of the agenda's forecast until it is taken; other open sales are owed already.
  const pedidos = pedidosDeClientes(estado, noPeriodo).map(lancamentoDaVenda).filter(passa);
  // Like the open bills and unlike the clients' orders, these are taken whatever the period.
  const vendasAbertas = pendentes(estado)
    .filter((v) => v.origem !== 'cliente_agendamento')
    .map(lancamentoDaVenda)
    .filter(passa);
  const produtosAbertos = [...vendasAbertas, ...pedidos];
  const premiadas = vendasPeriodo.filter((v) => numero(v.desconto_fidelidade) > 0);
  // Wholly free sales. The margin of 0.009 is less than a cent, so a remainder of decimal
  // arithmetic still counts as zero.
  const gratis = premiadas.filter((v) => numero(v.valor_total) <= 0.009);

  const receitaProdutos = somar(vendasPeriodo, (v) => v.valor_total);
  const custoProdutos = somar(vendasPeriodo, (v) => v.custo_total);
  const margem = centavos(receitaProdutos - custoProdutos);
  // The commercial value covers all the rewarded sales, but the cost only the free ones, since a
  // partly discounted sale still brings in money.
  const fidelidade = {
    valor_comercial_premiacoes_fidelidade: somar(premiadas, (v) => v.valor_bruto),
    custo_premiacoes_fidelidade: somar(gratis, (v) => v.custo_total),
  };
  const descontoFidelidade = somar(premiadas, (v) => v.desconto_fidelidade);
  // Only what is owed already. Forecast visits and clients' orders go into a figure of their own,
  // so the two can be added without counting anything twice.
  const emAberto = centavos(somar(contasAbertas, saldoDevedor) + somar(vendasAbertas, (v) => v.valor_total));
  // Billed, where the next figure is cash. A service of 200 done in March with its card transfer
  // in April adds 200 to March's billing and to April's receipts.
  const faturamento = centavos(faturamentoServicos + receitaProdutos);
  // Unlike the balance above, this follows the period and the filters.
  const liquido = centavos(recebido - somar(saidas, (m) => m.valor_pago));

  // Using a credit moves no money, so it is listed with a total of zero and the credit's worth
  // goes in `valor_servico`.
  const consumos = creditos
    .filter((credito) => credito.estado === 'consumo' && noPeriodo(credito.criado_em))
    .map((credito) => ({
      id: credito.id,
      origem: 'pacote_credito',
      tipo: 'informativo',
      movimento_sem_valor: 1,
      agendamento_id: credito.agendamento_id,
      servico_id: credito.servico_id,
      servico_nome: servico(estado, credito.servico_id)?.nome,
      pacote_nome: credito.compra.pacote.nome,
      cliente_nome: cliente(estado, credito.compra.cliente_id)?.nome,
      valor_total: 0,
      valor_servico: credito.valor,
      data_movimento: credito.criado_em.slice(0, 10),
      status: 'consumido',
    }))
    .filter(passa);

  // Bills to pay appear if they fall due or were paid in the period, or if they are older and
  // still owed. With a period from 1 March, a bill due on 10 February shows while unpaid, or when
  // paid in March, but not when paid in February. Commissions follow the same rule and also count
  // the day of the service. Bills to receive show whenever something is owed, even if due after
  // the period. `registroConta` takes the payments off each bill, so the filters that need them
  // run before it.
  return {
    resumo: {
      total_agendamentos: daAgenda.length,
      qtd_concluidos: concluidos.length,
      qtd_cancelados: cancelados.length,
      valor_cancelado: somar(cancelados, (a) => a.valor_servico),
      entrada_consolidada: faturamentoServicos,
      saldo_em_caixa: saldo,
      caixa_liquido: liquido,
      recebido_periodo: recebido,
      a_receber_em_aberto: emAberto,
      a_receber_previsto_didura: somar([...previstos, ...pedidos], (p) => p.valor_total),
    },
    resumo_web: {
      totais: {
        saldo_em_caixa_geral: saldo,
        caixa_liquido: liquido,
        faturamento_bruto: faturamento,
        receita_recebida: recebido,
        previsto_receber: emAberto,
        custo_produtos: custoProdutos,
        margem_comercial_produtos: margem,
        desconto_fidelidade_produtos: descontoFidelidade,
        ...fidelidade,
      },
      servicos: { faturamento: faturamentoServicos },
      produtos: {
        receita: receitaProdutos,
        custo: custoProdutos,
        margem_comercial: margem,
        desconto_fidelidade: descontoFidelidade,
        unidades_premiadas_fidelidade: somar(gratis, (v) => v.quantidade),
        ...fidelidade,
      },
    },
    movimentacoes: [...entradas, ...saidas].sort((a, b) =>
      String(b.data_movimento).localeCompare(String(a.data_movimento)),
    ),
    pacote_consumos: consumos,
    saidas,
    a_receber: [...contasAbertas, ...produtosAbertos, ...previstos],
    a_receber_servicos_reais: contasAbertas.filter((conta) => String(conta.origem).includes('servico')),
    a_receber_produtos: produtosAbertos,
    contas_pagar: c.contasPagar
      .filter(
        (conta) =>
          passa(conta) &&
          ([conta.data_vencimento, ...conta.baixas.map((b) => b.data)].some(noPeriodo) ||
            (saldoDevedor(conta) > 0 && String(conta.data_vencimento) < filtro.inicio)),
      )
      .sort((a, b) => String(a.data_vencimento).localeCompare(String(b.data_vencimento)))
      .map(registroConta),
    contas_receber: c.contasReceber
      .filter(
        (conta) => passa(conta) && (saldoDevedor(conta) > 0 || conta.baixas.some((b) => noPeriodo(b.data))),
      )
      .map(registroConta),
    comissoes: c.comissoes
      .filter(
        (item) =>
          passa(item) &&
          ([item.data_movimento, item.data_vencimento, ...item.baixas.map((b) => b.data)].some(noPeriodo) ||
            (saldoDevedor(item) > 0 && String(item.data_vencimento) < filtro.inicio)),
      )
      .map(registroConta),
    produtos_vendas: vendasPeriodo,
    produtos_vendas_todos: [...vendasPeriodo, ...produtosAbertos],
    produtos_catalogo: catalogo.map(({ fotos: _fotos, ...produto }) => produto),
    categorias: c.categorias,
    opcoes: {
      profissionais: profissionais(estado).map(({ id, nome, ativo, foto_url }) => ({
        id,
        nome,
        ativo,
        foto_url,
      })),
      servicos: servicos(estado).map(({ id, nome, ativo, foto_url }) => ({ id, nome, ativo, foto_url })),
    },
    por_status: porStatus(daAgenda),
    por_profissional: porProfissional(estado, daAgenda),
    por_servico: porServico(estado, daAgenda),
    top_clientes: porCliente(estado, daAgenda),
    serie_status: serieStatus(daAgenda),
  };
}
