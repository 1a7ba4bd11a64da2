/** @jest-environment node */
import { somarServicos } from '@/features/didura/novo/servicos';
import { api } from '@/services/api';

import { usarServico } from './paraTestes';

/** A salon's week, played over HTTP. Whatever happens, every screen tells the same figures. */

const servico = usarServico({ agora: '2026-03-16T08:00' });
/**
 * The month most checks look at. The clock has to stay in March for them, since several screens
 * take no period and answer for the current month.
 */
const MES = 'data_inicio=2026-03-01&data_fim=2026-03-31';

/**
 * Sends one request as the admin or the professional, with that session's token. A refusal
 * rejects, which the tests read through `response.status`.
 */
async function pedir(
  metodo: string,
  caminho: string,
  corpo?: object,
  quem: 'admin' | 'profissional' = 'admin',
) {
  const headers = { Authorization: `Bearer ${servico.sessao(quem).token}` };
  const { data } = await api.request({
    method: metodo,
    url: `/studio-aurora/${caminho}`,
    data: corpo,
    headers,
  });
  return data;
}
const ler = (caminho: string) => pedir('GET', `mobile-admin/${caminho}`);
const enviar = (caminho: string, corpo: object = {}) => pedir('POST', `mobile-admin/${caminho}`, corpo);

type Linha = Record<string, any>; // eslint-disable-line @typescript-eslint/no-explicit-any
const somar = (lista: Linha[], ...campos: string[]) =>
  Math.round(
    lista.reduce((total, item) => total + Number(campos.map((c) => item[c]).find((v) => v != null) ?? 0), 0) *
      100,
  ) / 100;
/**
 * Turns a list into name and amount. Rows at zero are dropped, so a screen that lists people
 * without sales equals one that omits them, and order doesn't matter. Two rows of the same name
 * would become one, the last.
 */
const porNome = (lista: Linha[], valor: string) =>
  Object.fromEntries(lista.filter((l) => Number(l[valor])).map((l) => [l.nome, Number(l[valor])]));
/**
 * What is still owed on an account.
 */
const aberto = (item: Linha) => Number(item.valor_total) - Number(item.valor_pago);

/** The same figures as different screens read them. */
async function conferir() {
  // Read together with no write in between, so all answers describe the same moment. Only `minhas`
  // is asked as the professional, whose figures are compared below with those of professional 2.
  const [
    painel,
    dinheiro,
    produtos,
    servicos,
    clientes,
    compras,
    insights,
    agenda,
    fidelidade,
    contas,
    minhas,
  ] = await Promise.all([
    ler(`dashboard?${MES}`),
    ler(`financeiro?${MES}`),
    ler('produtos/resumo'),
    ler('servicos'),
    ler('clientes'),
    ler('pacotes/compras'),
    ler('pacotes/insights/clientes'),
    ler('agendamentos'),
    ler('pacotes/fidelidade/resumo'),
    ler('pacotes/fidelidade/clientes'),
    pedir('GET', 'mobile-admin/minhas-comissoes/resumo', undefined, 'profissional'),
  ]);
  // The agenda isn't asked for a period, so the month is picked here.
  const concluidos = agenda.filter(
    (a: Linha) => a.status === 'concluido' && a.data_agendamento.startsWith('2026-03'),
  );
  const entradas = dinheiro.movimentacoes.filter((m: Linha) => m.tipo === 'receita');
  // Rows with `movimento_sinal` stay out; the others must add up to what the panel calls
  // concluded.
  const deServicos = entradas.filter((m: Linha) => m.origem === 'servico' && !m.movimento_sinal);
  // The panel's figure is the reference that six other sums have to equal.
  const faturado = painel.mes.valor_concluido;
  // A cancelled purchase no longer counts as owed.
  const abertas = compras.filter((c: Linha) => c.status !== 'cancelado');

  // One comparison for everything, so a failure shows all differing figures at once. The left side
  // holds what the screens say, the right side the reference, repeated with `fill` where several
  // must agree. In `pacotesDevidos` the first two are amounts and the last two counts. `semNome`
  // collects rows with an empty name and has to stay empty.
  expect({
    concluidos: [painel.mes.total_concluidos, dinheiro.resumo.qtd_concluidos],
    faturado: [
      dinheiro.resumo.entrada_consolidada,
      dinheiro.resumo_web.servicos.faturamento,
      somar(dinheiro.por_servico, 'entrada_consolidada'),
      somar(dinheiro.por_profissional, 'entrada_consolidada'),
      somar(servicos, 'receita_mes'),
      somar(deServicos, 'valor_total'),
    ],
    profissionais: porNome(dinheiro.por_profissional, 'entrada_consolidada'),
    servicos: porNome(dinheiro.por_servico, 'entrada_consolidada'),
    produtos: [produtos.resumo.receita_mes, dinheiro.resumo_web.produtos.receita],
    pacotesVendidos: somar(
      entradas.filter((m: Linha) => m.cliente_pacote_id),
      'valor_recebido',
    ),
    pacotesDevidos: [
      somar(abertas, 'saldo_pendente'),
      somar(
        dinheiro.a_receber
          .filter((c: Linha) => c.referencia_tipo === 'cliente_pacote')
          .map((c: Linha) => ({ v: aberto(c) })),
        'v',
      ),
      clientes.reduce((t: number, c: Linha) => t + c.pacotes_pendentes, 0),
      insights.reduce((t: number, i: Linha) => t + i.pagamentos_pendentes, 0),
    ],
    creditos: [
      somar(clientes, 'creditos_pacote_disponiveis'),
      somar(
        compras.filter((c: Linha) => c.status === 'ativo').map((c: Linha) => c.totais),
        'disponivel',
      ),
    ],
    recebido: dinheiro.resumo.recebido_periodo,
    comissao: minhas.mes_atual.a_receber,
    pontos: fidelidade.pontos_ativos,
    clientes: porNome(dinheiro.top_clientes, 'total_gasto'),
    pedidos: [produtos.resumo.vendas_pendentes, painel.produtos.vendas_pendentes.length],
    comissaoPaga: minhas.mes_atual.recebido,
    semNome: [],
  }).toEqual({
    concluidos: [concluidos.length, concluidos.length],
    faturado: Array(6).fill(faturado),
    profissionais: porNome(painel.top_profissionais, 'valor_realizado'),
    servicos: porNome(painel.top_servicos, 'total'),
    produtos: Array(2).fill(painel.produtos.mes.receita),
    pacotesVendidos: painel.pacotes.mes.receita,
    pacotesDevidos: [
      painel.pacotes.valor_pendente,
      painel.pacotes.valor_pendente,
      painel.pacotes.pendentes,
      painel.pacotes.pendentes,
    ],
    creditos: Array(2).fill(somar(insights, 'creditos_disponiveis')),
    recebido: somar(entradas, 'valor_recebido'),
    comissao: somar(
      dinheiro.comissoes
        .filter((c: Linha) => c.profissional_id === 2 && c.status !== 'cancelado')
        .map((c: Linha) => ({ v: aberto(c) })),
      'v',
    ),
    pontos: somar(contas, 'saldo_pontos'),
    clientes: porNome(painel.top_clientes.slice(0, 20), 'total'),
    pedidos: Array(2).fill(dinheiro.a_receber_produtos.length),
    comissaoPaga: somar(
      dinheiro.saidas.filter((s: Linha) => s.tipo_comissao && s.profissional_id === 2),
      'valor_pago',
    ),
    semNome: [...dinheiro.movimentacoes, ...dinheiro.comissoes, ...dinheiro.por_servico].filter(
      (l: Linha) => 'nome' in l && !l.nome,
    ),
  });
  // Handed back so that a test can compare the figures before and after a step.
  return { painel, dinheiro, agenda, clientes };
}

/**
 * One instalment without a due date unless `mais` says otherwise; it is spread last and wins.
 */
const pagar = (forma_pagamento: string, valor: number, mais: object = {}) => ({
  forma_pagamento,
  valor,
  parcelas: 1,
  data_vencimento: null,
  ...mais,
});

/** Concludes an appointment with its booked services. */
async function concluir(a: Linha, pagamentos: object[], mais: object = {}) {
  // The booked services are reported as done at the booked price, so `pagamentos` has to fit that
  // price less any benefit. `mais` adds to these fields or replaces them.
  const { servicos_ids, valor_servico } = a;
  const corpo = {
    servicos_realizados_ids: servicos_ids,
    valor_servicos_realizados: valor_servico,
    pagamentos,
  };
  return (await enviar(`agendamentos/${a.id}/concluir`, { ...corpo, ...mais })).agendamento as Linha;
}

/** Books the first free time of the coming days. */
async function marcar(cliente: number, servico_id: number, profissional_id: number, mais: object = {}) {
  const quem = { cliente_id_admin: cliente, servico_id, servicos_ids: [servico_id], profissional_id };
  // Starts on the 17th, the day after the clock's first day, and ends with the month, so that what
  // is booked stays within the checked period.
  for (let dia = 17; dia <= 31; dia++) {
    const data_agendamento = `2026-03-${dia}`;
    const consulta = `data=${data_agendamento}&servico_id=${servico_id}&profissional_id=${profissional_id}`;
    const { horarios } = await ler(`disponibilidade?${consulta}`);
    // On a full day the time is undefined, but then the length check below skips the booking.
    const quando = { data_agendamento, hora_agendamento: horarios[0] };
    if (horarios.length)
      return (await enviar('agendamentos', { ...quando, ...quem, ...mais })).agendamento as Linha;
  }
  // Fails here with a clear reason instead of later on an undefined appointment.
  throw new Error('No free time');
}

const mudar = (a: Linha, status: string) =>
  pedir('PATCH', `mobile-admin/agendamentos/${a.id}/status`, { status });

// One long story in which each step builds on the one before. `conferir` runs again after the
// steps, so a figure that drifts shows up close to the step that caused it.
test('a week at the salon', async () => {
  const { agenda, dinheiro: antes } = await conferir();
  // Undefined when the sample has no such client on the 16th, and the steps below would then fail.
  const hoje = (nome: string): Linha =>
    agenda.find((a: Linha) => a.data_agendamento === '2026-03-16' && a.cliente_nome === nome);
  const [mariana, joao, beatriz, sofia] = [
    hoje('Mariana Alves'),
    hoje('João Pedro Martins'),
    hoje('Beatriz Nogueira'),
    hoje('Sofia Lacerda'),
  ];

  // A reward, cash and a card in three parts.
  const realizados = { servicos_realizados_ids: mariana.servicos_ids };
  const { beneficios } = await enviar(`agendamentos/${mariana.id}/fidelidade-beneficios`, realizados);
  // The reward takes 70 off, and the 110 that remain are paid as 50 by pix and 60 by card.
  expect(beneficios[0]).toMatchObject({ valor_desconto_aplicavel: 70 });
  await concluir(mariana, [pagar('pix', 50), pagar('cartao_credito', 60, { parcelas: 3 })], {
    fidelidade_resgates_ids: [beneficios[0].resgate_id],
  });
  const { dinheiro } = await conferir();
  // Billing counts the full 110 at once, while `valor_recebido` below is only the 50, because the
  // card's money is still to come.
  expect(dinheiro.resumo.entrada_consolidada).toBeCloseTo(antes.resumo.entrada_consolidada + 110, 2);
  expect(dinheiro.movimentacoes.find((m: Linha) => m.agendamento_id === mariana.id)).toMatchObject({
    valor_total: 110,
    valor_recebido: 50,
    pagamentos: [{ forma_pagamento: 'pix' }, { forma_pagamento: 'cartao_credito', parcelas: 3 }],
  });

  // A courtesy bills nothing; a package's credit was paid with the package.
  await concluir(beatriz, [pagar('cortesia', beatriz.valor_servico)]);
  // No payments at all: `pagamento_pacote` says that a credit covers the visit.
  await concluir(sofia, [], { pagamento_pacote: true });
  await conferir();

  // On credit: owed until it is received, then paid for the appointment too.
  await concluir(joao, [pagar('fiado', joao.valor_servico, { data_vencimento: '2026-04-10' })]);
  const { dinheiro: comFiado } = await conferir();
  // The debt is found by its appointment, as receiving needs the account's own id.
  const divida = comFiado.a_receber.find((c: Linha) => c.agendamento_id === joao.id);
  // The next day, so that the visit and the receipt of its money fall on different dates.
  jest.setSystemTime(new Date('2026-03-17T09:00'));
  await enviar(`financeiro/contas-receber/${divida.id}/receber`, { valor_pago: joao.valor_servico });
  const { agenda: paga } = await conferir();
  expect(paga.find((a: Linha) => a.id === joao.id)).toMatchObject({ pagamento_status: 'pago' });

  // A package by card, and products.
  const pacote = { cliente_id: 181, valor_pago: 100, forma_pagamento: 'cartao_debito' };
  await enviar('pacotes/1/aderir', pacote);
  await conferir();
  // Two units at 27.50 make 55, which the 20 by pix and 35 by card have to match.
  await enviar('produtos/vendas/lote', {
    itens: [{ produto_id: 3, quantidade: 2, valor_unitario: 27.5 }],
    pagamentos: [pagar('pix', 20), pagar('cartao_credito', 35, { parcelas: 2 })],
    profissional_id: 2,
  });
  await conferir();

  // Commissions are paid once, and on their own day.
  const ids = (await ler(`financeiro?${MES}`)).comissoes
    .filter((c: Linha) => c.profissional_id === 2 && c.status === 'pendente')
    .map((c: Linha) => c.id);
  // A function because the very same request is sent twice.
  const lote = () => enviar('financeiro/comissoes/pagar-lote', { ids, data_movimento: '2026-03-17' });
  // The first time pays every id in the list.
  expect(await lote()).toMatchObject({ pagas: ids.length });
  jest.setSystemTime(new Date('2026-04-02T09:00'));
  // Now that they are paid, the repeat is refused as a whole, even though the clock has moved into
  // another month.
  await expect(lote()).rejects.toMatchObject({ response: { status: 409 } });
  // Back into March before checking, or the screens that show the current month would answer for
  // April.
  jest.setSystemTime(new Date('2026-03-19T09:00'));
  await conferir();
});

// The peeling costs 220 and the evaluation 40. Deducting takes 40 off and leaving it for later
// adds 40, hence 220 - 40 = 180, 220 - 40 + 40 = 220, plain 220, and 220 + 40 = 260.
test.each([
  ['paid, and deducted', { abater: true, junto: false }, 180],
  ['left for later, and deducted', { abater: true, junto: true }, 220],
  ['paid, and not deducted', { abater: false, junto: false }, 220],
  ['left for later, and not deducted', { abater: false, junto: true }, 260],
])('an evaluation %s: the app promises what the client pays, once', async (_, { abater, junto }, preco) => {
  const peeling = (await ler('servicos')).find((s: Linha) => s.nome === 'Peeling químico');
  const fichas = 'mobile-fichas-avaliacao';
  const { modelo } = await pedir('GET', `${fichas}/modelos/4`);
  // The whole form model is sent back with just the deduction rule changed.
  await pedir('PUT', `${fichas}/modelos/4`, { ...modelo, avaliacao_abater: abater });
  // Booked as the evaluation for the peeling, which ties the two together for the price that
  // follows.
  const avaliacao = await marcar(60, peeling.id, 4, { avaliacao_para_servico_id: peeling.id });
  const quem = { cliente_id: 60, profissional_id: 4, servico_id: peeling.id, agendamento_id: avaliacao.id };
  const { ficha } = await pedir('POST', fichas, { modelo_id: 4, ...quem });
  const respostas = { respostas: { 12: 'nao', 13: 'nao' }, resultado: 'aprovado' };
  await pedir('POST', `${fichas}/${ficha.id}/finalizar`, respostas);
  // When left for later, the visit ends without payments and the flag carries the 40 over to the
  // procedure.
  await concluir(avaliacao, junto ? [] : [pagar('pix', 40)], { avaliacao_cobrar_junto: junto });
  await conferir();

  // The price the app would show before booking, worked out by the app's own `somarServicos` from
  // what the server says about eligibility.
  const prometido = async () => {
    const { itens } = await pedir('GET', `${fichas}/elegibilidade?cliente_id=60&servico_ids=${peeling.id}`);
    const hoje = '2026-03-16';
    const resto = { configuracao: null, avaliacaoPara: null, hoje, agora: new Date() };
    return somarServicos({ servicos: [peeling], itens, ...resto }).valor;
  };
  // Booking and cancelling must not use up the credit or the charge: the promise right after is
  // still the same price.
  await mudar(await marcar(60, peeling.id, 4), 'cancelado');
  expect(await prometido()).toBe(preco);
  const feito = await marcar(60, peeling.id, 4);
  const { creditos } = await pedir('GET', `${fichas}/abatimentos?agendamento_id=${feito.id}`);
  // Without a credit the list is empty, and the defaults give no evaluation and 0 to take off.
  const { agendamento_avaliacao_id = null, valor = 0 } = creditos[0] ?? {};
  // The server's side of the promise: the booked price less the credit has to equal what the app
  // announced.
  expect(feito.valor_servico - valor).toBe(preco);
  await concluir(feito, [pagar('pix', preco)], {
    abatimento_avaliacao_id: agendamento_avaliacao_id,
    abatimento_avaliacao_valor: valor,
  });
  // Once the procedure is concluded, the evaluation is settled. In all four cases the next promise
  // and the next booking are back at the plain 220, which is the "once" of the test's name.
  expect([await prometido(), (await marcar(60, peeling.id, 4)).valor_servico]).toEqual([220, 220]);
  await conferir();
});

test('a cancelled visit gives back what was ordered with it, and is no longer expected', async () => {
  const { agenda, dinheiro } = await conferir();
  // Any order tied to a visit in the agenda would do; its product and quantity are what the stock
  // is measured by.
  const pedido = (await ler('produtos/vendas'))[0];
  const visita = agenda.find((a: Linha) => a.id === pedido.agendamento_id);
  const estoque = async () =>
    (await ler('produtos')).find((p: Linha) => p.id === pedido.produto_id).estoque_atual;
  const antes = await estoque();
  await mudar(visita, 'cancelado');
  // Cancelling the visit also cancels its pending order, and those units return to the shelf.
  expect(await estoque()).toBe(antes + pedido.quantidade);
  const { dinheiro: depois } = await conferir();
  // The forecast loses two things, the price of the service and the value of the products ordered
  // with it.
  const previsto = dinheiro.resumo.a_receber_previsto_didura - visita.valor_servico - pedido.valor_total;
  expect(depois.resumo.a_receber_previsto_didura).toBeCloseTo(previsto, 2);
});

test('each payment of a bill keeps its own day', async () => {
  // The 40 is entered while the clock stands in March, though both dates in the request lie in
  // May.
  const conta = { descricao: 'Poltronas', valor_total: 100, valor_pago: 40, data_vencimento: '2026-05-10' };
  const { id } = await enviar('financeiro/contas-pagar', { ...conta, data_movimento: '2026-05-10' });
  jest.setSystemTime(new Date('2026-04-02T09:00'));
  // `valor_pago` is the total paid so far, not an addition: 100 less the earlier 40 makes 60 for
  // April.
  await enviar(`financeiro/contas-pagar/${id}/pagar`, { valor_pago: 100, data_movimento: '2026-04-02' });
  const saidas = async (mes: string) => {
    const { saidas: lista } = await ler(`financeiro?data_inicio=${mes}-01&data_fim=${mes}-30`);
    return lista.filter((s: Linha) => s.descricao === 'Poltronas').map((s: Linha) => s.valor_pago);
  };
  // The first payment stays in March when the second arrives, and May, the month of the due date,
  // shows nothing.
  expect([await saidas('2026-03'), await saidas('2026-04'), await saidas('2026-05')]).toEqual([
    [40],
    [60],
    [],
  ]);
});

test('what was deleted keeps its name in what it left behind; who owes stays', async () => {
  const { painel } = await conferir();
  const apagar = (caminho: string) => pedir('DELETE', `mobile-admin/${caminho}`);
  // Client 3 still owes, so deletion is refused.
  await expect(apagar('clientes/3')).rejects.toMatchObject({ response: { status: 409 } });
  // The client at the top of the ranking, because there a lost name or amount would show at once.
  const [melhor] = painel.top_clientes;
  await apagar(`clientes/${melhor.id}`);
  // Same names, amounts and order as before, although the client is gone.
  expect((await conferir()).painel.top_clientes).toEqual(painel.top_clientes);
  const { id } = (await enviar('clientes', { nome: 'Nova Cliente', telefone: '11999990000' })) as Linha;
  // The new client must not get the deleted one's id, or the old sales would pass to someone else.
  expect(painel.top_clientes.map((c: Linha) => c.id)).not.toContain(id);
});

test("an option's number is never given to another one", async () => {
  const { grupos, configuracoes, ...resto } = await ler('servicos/9/personalizacao');
  const servico = (await ler('servicos')).find((s: Linha) => s.id === 9);
  // Sends the options as first read plus the new one, so the second call leaves out what the first
  // had added.
  const salvar = async (nova: object) => {
    const personalizacao = { grupos, configuracoes: [...configuracoes, nova] };
    await pedir('PUT', 'mobile-admin/servicos/9', { ...servico, ...resto, personalizacao });
    return (await ler('servicos/9/personalizacao')).configuracoes.at(-1).id;
  };
  const cara = await salvar({ nome: 'Platinado', preco_final: 900, duracao_minutos: 60 });
  // `Platinado` is gone by this save, yet its number must not go to `Reflexo`.
  expect(await salvar({ nome: 'Reflexo', preco_final: 500, duracao_minutos: 60 })).not.toBe(cara);
});

// The point marks decimals in the first text and thousands in the second, where the comma marks
// the decimals. Both have to be read as the amount meant.
test.each([
  ['200.00', 200],
  ['1.200,50', 1200.5],
])('a series agreed for %s is booked for %d', async (valor_total_contratado, total) => {
  // Four weekly visits from 17 March, with one agreed total for the whole series instead of a
  // price per visit.
  const serie = {
    ...{ cliente_id_admin: 1, servico_id: 1, servicos_ids: [1], profissional_id: 1, hora_padrao: '09:00' },
    ...{ tipo_recorrencia: 'semanal', data_inicio: '2026-03-17', intervalo: 1, quantidade_ocorrencias: 4 },
    ...{ dias_semana: [], modelo_valor: 'personalizado', valor_total_contratado },
  };
  const { valores } = await enviar('agendamentos/recorrencias/preview', serie);
  expect(valores.valor_total_contratado).toBe(total);
});
