/*
 * Books the company's money and reads its income back. A sale becomes a movement that counts only
 * what came in at once, while the rest becomes bills to receive; a professional's share becomes a
 * commission bill. When the books are first made, completed appointments go through these same
 * bookings, and `acertar` then settles what has already fallen due, so it has to run after them.
 * Income joins the movements with the payments of bills, which counts late money once, on the day
 * it comes.
 */
import { dataParaISO, somarDias } from '@/lib/datas';
import type { Diduramento, PagamentoComposicao } from '@/services/admin/agenda';
import type { LancamentoFinanceiro } from '@/services/admin/financeiro';

import { type DiduramentoLocal } from '../agenda/amostra';
import { faturado } from '../agenda/prestados';
import { agendamentos, cliente, profissional, servico } from '../cadastros';
import { dia } from '../nucleo/datas';
import { centavos, dividir, somar } from '../nucleo/dinheiro';
import { fatia, type Estado } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import { semearContas } from './amostra';
import { deCartao, emAberto, pagamentosDaConta, quitar, type Caixa, type Conta } from './lancamentos';

/** The company's money: what came in, what is owed and what was spent. Other concerns book into it here. */

export const caixa = fatia<Caixa>((estado) => {
  const novo = semearContas(estado);
  for (const a of agendamentos(estado)) {
    if (a.status !== 'concluido') continue;
    const data = String(a.data_agendamento).slice(0, 10);
    const valor = faturado(a);
    const pagamentos = pagamentosDaAmostra(estado, a, valor);
    // Writes to the appointment itself, so that the agenda agrees with the bill that is left open.
    if (pagamentos.some((p) => p.forma_pagamento === 'fiado')) a.pagamento_status = 'parcial';
    const item = { ...deAgendamento(estado, a), data, valor };
    receber(novo, estado, { ...item, pagamentos });
    lancarComissao(novo, estado, item);
  }
  // Bills to pay are left out because `semearContas` has already paid its past ones. The typed-in
  // bills to receive pass through untouched, being neither card transfers nor commissions.
  acertar(estado, [...novo.contasReceber, ...novo.comissoes]);
  return novo;
});

/** Most visits are paid in one way. Some are split, with a card in three parts, and a few leave half for later. */
function pagamentosDaAmostra(estado: Estado, a: DiduramentoLocal, valor: number): PagamentoComposicao[] {
  const linha = (forma_pagamento: string, quantia: number, mais: Partial<PagamentoComposicao> = {}) => ({
    forma_pagamento,
    valor: quantia,
    parcelas: 1,
    data_vencimento: null,
    ...mais,
  });
  const [metade = 0, resto = 0] = dividir(valor, 2);
  const vencimento = somarDias(a.data_agendamento, 30);
  // Credit is given only while its due date is still ahead. An older visit falls through to the
  // lines below: number 74 is then paid in one way, as 74 isn't a multiple of 17.
  if (a.id % 37 === 0 && vencimento > dia(estado)) {
    return [linha('pix', metade), linha('fiado', resto, { data_vencimento: vencimento })];
  }
  if (a.id % 17 === 0) return [linha('pix', metade), linha('cartao_credito', resto, { parcelas: 3 })];
  return [linha(a.forma_pagamento || 'pix', valor)];
}

/** Settles what sample items fell due: the operators' transfers have come, commissions are a day behind. */
export function acertar(estado: Estado, contas: readonly Conta[]) {
  for (const conta of contas) {
    const vencimento = String(conta.data_vencimento);
    // A commission paid service by service waits a day longer: due on the 10th it is settled from
    // the 12th on, while a card transfer due on the 10th is settled from the 11th.
    const atraso = conta.pagamento_modo === 'individual' ? -1 : 0;
    // Only commissions have a `pagamento_modo`, so this picks them and the card transfers. An
    // ordinary bill or one on credit waits until somebody enters its payment.
    if (
      conta.status !== 'cancelado' &&
      (deCartao(conta) || conta.pagamento_modo) &&
      vencimento < dia(estado, atraso)
    ) {
      // Dated on the due day, not today, so that the payment falls in the right period. A bill
      // already paid in full gets no second payment, since `quitar` adds only the difference.
      quitar(conta, vencimento, conta.forma_pagamento ?? undefined);
    }
  }
}

/** The fields by which a finance item names the appointment that it comes from. */
export function deAgendamento(estado: Estado, a: Diduramento) {
  const pessoa = cliente(estado, a.cliente_id);
  // The registered client and service come before the names written in the appointment, which
  // serve when the record isn't found. Whoever did the service comes before whoever was booked for
  // it.
  return {
    origem: 'servico',
    referencia_id: a.id,
    agendamento_id: a.id,
    data_agendamento: String(a.data_agendamento ?? '').slice(0, 10),
    servico_id: numero(a.servico_id) || null,
    servico_nome: servico(estado, a.servico_id)?.nome ?? String(a.servico_nome ?? 'Serviço'),
    profissional_id: numero(a.profissional_realizado_id) || numero(a.profissional_id) || null,
    cliente_nome: pessoa?.nome ?? String(a.cliente_nome ?? ''),
    telefone: String(pessoa?.telefone ?? a.cliente_telefone ?? ''),
    categoria: 'Serviços',
  };
}

/**
 * What `receber` needs of a sale. The item's other fields are carried over into the movement and
 * into bills on credit.
 */
interface Recebimento extends LancamentoFinanceiro {
  cliente_pacote_id?: number;
  data: string;
  valor: number;
  pagamentos: Partial<PagamentoComposicao>[];
}

/**
 * Forms of payment whose money comes later, through the operator.
 */
const CARTOES = ['cartao_debito', 'cartao_credito'];

/**
 * Books something sold, with its whole value and every way in which it is paid. Cash, Pix and the like enter the
 * cash at once; each card instalment waits for the operator; what is on credit becomes a bill to receive.
 */
export function receber(c: Caixa, estado: Estado, { data, valor, pagamentos, ...item }: Recebimento) {
  const titulo = item.servico_nome ?? item.produto_nome ?? item.descricao ?? 'Recebimento';
  // Lines without a value are dropped first, or a single payment beside an empty line would be
  // booked as `multiplo`.
  const linhas = pagamentos.filter((p) => centavos(p.valor) > 0);
  const com = (...formas: string[]) => linhas.filter((p) => formas.includes(p.forma_pagamento ?? ''));
  const total = somar(linhas, (p) => p.valor);
  // What enters the cash now. With 100 in Pix, 60 by card and 40 as a courtesy, the total is 200
  // and 100 is received.
  const recebido = centavos(total - somar(com(...CARTOES, 'fiado', 'cortesia'), (p) => p.valor));
  // Something taken wholly as a loyalty reward is booked for information, not as income.
  const premio = Boolean(item.fidelidade_resgate_id) && valor <= 0;
  // A courtesy is never going to be paid, so it doesn't hold the status back. In the example above
  // 100 is less than 160, which gives `confirmado`; without the card it would be 100 against 100,
  // and `pago`.
  const status = recebido < centavos(total - somar(com('cortesia'), (p) => p.valor)) ? 'confirmado' : 'pago';
  const movimento = incluir(c.movimentos, {
    ...item,
    tipo: premio ? 'informativo' : 'receita',
    movimento_sem_valor: premio ? 1 : undefined,
    motivo_sem_valor: premio ? 'fidelidade' : undefined,
    data_movimento: data,
    valor_total: valor,
    valor_pago: recebido,
    valor_recebido: recebido,
    data_recebimento: recebido > 0 ? data : null,
    forma_pagamento: premio
      ? 'fidelidade'
      : linhas.length > 1
        ? 'multiplo'
        : (linhas[0]?.forma_pagamento ?? 'nao_informado'),
    pagamentos: linhas,
    status,
    status_pagamento: status,
  });
  // Each line on credit gets a bill of its own. Without a due date it falls due 30 days from
  // today, not from the day of the sale.
  const fiados = com('fiado').map((pagamento) =>
    incluir<Conta>(c.contasReceber, {
      ...item,
      origem: `${item.origem}_fiado`,
      referencia_tipo: item.agendamento_id ? 'agendamento_fiado' : 'conta_receber',
      referencia_id: item.agendamento_id ?? null,
      descricao: `${titulo} (fiado)`,
      forma_pagamento: 'fiado',
      data_vencimento: pagamento.data_vencimento || dia(estado, 30),
      ...emAberto(centavos(pagamento.valor)),
    }),
  );
  const referencia = item.agendamento_id ? `Atendimento #${item.agendamento_id}` : titulo;
  // Each transfer carries the movement's id, by which `deCartao` knows it, so the movement has to
  // be booked first.
  const repasses = com(...CARTOES).flatMap((pagamento) => {
    const debito = pagamento.forma_pagamento === 'cartao_debito';
    // Debit comes in one part whatever the line says, and credit without a number of parts counts
    // as one.
    const parcelas = debito ? 1 : Math.max(1, numero(pagamento.parcelas));
    // Debit is due the next day and credit every 30 days: three parts of a sale on 1 March fall
    // due on 31 March, 30 April and 30 May.
    return dividir(centavos(pagamento.valor), parcelas).map((parte, i) =>
      incluir<Conta>(c.contasReceber, {
        origem: 'cartao_operadora',
        referencia_tipo: 'pagamento_transacao',
        pagamento_transacao_id: movimento.id,
        agendamento_id: item.agendamento_id,
        cliente_pacote_id: item.cliente_pacote_id,
        servico_id: item.servico_id,
        profissional_id: item.profissional_id,
        cliente_nome: item.cliente_nome,
        descricao: `Repasse parcela ${i + 1}/${parcelas} - ${referencia}`,
        categoria: 'Cartões',
        forma_pagamento: pagamento.forma_pagamento,
        data_vencimento: somarDias(data, debito ? 1 : 30 * (i + 1)),
        ...emAberto(parte),
      }),
    );
  });
  return { fiados, repasses };
}

/**
 * All the money that has come in, from sales and from the payments of bills. A bill's payment isn't billed again:
 * the sale that it belongs to carries the whole value.
 */
export function entradasDoCaixa(c: Caixa): LancamentoFinanceiro[] {
  // These fields are spread last over each payment, so they replace the bill's own. Clearing
  // `pagamento_transacao_id` keeps a transfer's payment from reading as a transfer itself.
  const origem = (conta: Conta) => {
    if (deCartao(conta)) return { origem: 'cartao_operadora', pagamento_transacao_id: null };
    if (String(conta.origem).endsWith('_fiado')) return { origem: 'fiado', referencia_tipo: 'fiado' };
    return { referencia_tipo: conta.referencia_tipo ?? 'conta_receber' };
  };
  return [
    ...c.movimentos.filter((m) => m.tipo !== 'despesa'),
    ...c.contasReceber.flatMap((conta) => pagamentosDaConta(conta, { tipo: 'receita', ...origem(conta) })),
  ];
}

/** A professional's share of a service or of a sale, due at once or on the monthly payment day. */
export function lancarComissao(
  c: Caixa,
  estado: Estado,
  {
    data,
    valor,
    custo = 0,
    cliente_nome: _cliente,
    telefone: _telefone,
    ...item
  }: LancamentoFinanceiro & { data: string; valor: number; custo?: number },
) {
  // The client's name and phone were taken out of `item` in the parameters, so the commission
  // doesn't carry them.
  const p = profissional(estado, item.profissional_id);
  const produto = item.origem === 'produto';
  const ativa = produto ? p?.comissao_produto_ativa : p?.comissao_servico_ativa;
  const percentual = numero(produto ? p?.comissao_produto_percentual : p?.comissao_servico_percentual);
  // A product's commission can be on its profit: at 10%, a sale of 100 that cost 60 gives 4
  // instead of 10, and one below cost gives nothing.
  const base = produto && p?.comissao_produto_base === 'lucro' ? Math.max(0, valor - custo) : valor;
  const comissao = centavos((base * percentual) / 100);
  // `Number` makes a flag kept as the text 0 count as off, where the text alone would be truthy.
  if (!p || !Number(ativa) || comissao <= 0) return;

  const mensal = p.comissao_pagamento_modo === 'mensal';
  const pagamentoDia = numero(p.comissao_pagamento_dia) || 5;
  incluir<Conta>(c.comissoes, {
    ...item,
    origem: produto ? 'produto' : 'comissao',
    referencia_tipo: 'comissao',
    tipo_comissao: produto ? 'produto' : 'servico',
    descricao: `Comissão · ${item.servico_nome ?? item.produto_nome ?? 'Atendimento'}`,
    categoria: 'Comissões',
    profissional_nome: p.nome,
    pagamento_modo: mensal ? 'mensal' : 'individual',
    pagamento_dia: mensal ? pagamentoDia : null,
    data_movimento: data,
    data_vencimento: mensal ? proximoDia(data, pagamentoDia) : data,
    forma_pagamento: 'nao_informado',
    valor_comissao: comissao,
    ...emAberto(comissao),
  });
}

/**
 * The payment day itself still counts: with day 5, 2024-03-05 stays as it is and 2024-03-06 gives
 * 2024-04-05. From December it carries into January.
 */
function proximoDia(data: string, diaDoMes: number): string {
  const [ano = 0, mes = 1, d = 1] = data.split('-').map(Number);
  // Capped at 28, which every month has; a 31st in February would land in March.
  return dataParaISO(new Date(ano, mes - 1 + (d > diaDoMes ? 1 : 0), Math.min(diaDoMes, 28)));
}
