import type { Diduramento, PagamentoComposicao } from '@/services/admin/agenda';
import type { LancamentoFinanceiro } from '@/services/admin/financeiro';

import { agendamentos, cliente, profissional, servico } from '../cadastros';
import { depois, dia } from '../nucleo/datas';
import { centavos, dividir, somar } from '../nucleo/dinheiro';
import { fatia, type Estado } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import { semearContas } from './amostra';
import { emAberto, quitar, type Caixa, type Conta } from './lancamentos';

/** The company's money: what came in, what is owed and what was spent. Other concerns book into it here. */

export const caixa = fatia<Caixa>((estado) => {
  const novo = semearContas(estado);
  for (const a of agendamentos(estado)) {
    if (a.status !== 'concluido') continue;
    const data = String(a.data_agendamento).slice(0, 10);
    const valor = centavos(a.valor_servico);
    const forma = a.forma_pagamento || ['pix', 'dinheiro', 'cartao_credito', 'cartao_debito'][a.id % 4]!;
    const pagamentos = [{ forma_pagamento: forma, valor, parcelas: 1, data_vencimento: null }];
    receber(novo, estado, { ...deAgendamento(estado, a), data, valor, pagamentos });
    lancarComissao(novo, estado, { ...deAgendamento(estado, a), data, valor });
  }
  acertar(estado, [...novo.contasReceber, ...novo.comissoes]);
  return novo;
});

/** Settles what sample items fell due: the operators' transfers have come, commissions are a day behind. */
export function acertar(estado: Estado, contas: readonly Conta[]) {
  for (const conta of contas) {
    const vencimento = String(conta.data_vencimento);
    const atraso = conta.pagamento_modo === 'individual' ? -1 : 0;
    if ((conta.movimento || conta.pagamento_modo) && vencimento < dia(estado, atraso))
      quitar(conta, vencimento);
  }
}

/** The fields by which a finance item names the appointment that it comes from. */
export function deAgendamento(estado: Estado, a: Diduramento) {
  const pessoa = cliente(estado, a.cliente_id);
  return {
    origem: 'servico',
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

interface Recebimento extends LancamentoFinanceiro {
  data: string;
  valor: number;
  pagamentos: Partial<PagamentoComposicao>[];
}

const CARTOES = ['cartao_debito', 'cartao_credito'];

/**
 * Books what a client paid. Cash, Pix and the like enter the cash at once; each card instalment waits for
 * the operator; what is on credit becomes a bill to receive.
 */
export function receber(c: Caixa, estado: Estado, { data, valor, pagamentos, ...item }: Recebimento) {
  const comum = { ...item, tipo: 'receita', data_movimento: data };
  const titulo = item.servico_nome ?? item.produto_nome ?? item.descricao ?? 'Recebimento';
  const imediatos = pagamentos.filter(
    ({ forma_pagamento: f }) => ![...CARTOES, 'fiado', 'cortesia'].includes(f ?? ''),
  );
  const recebido = somar(imediatos, (p) => p.valor);
  const fiados: Conta[] = [];
  const repasses: Conta[] = [];

  if (recebido > 0) {
    incluir(c.movimentos, {
      ...comum,
      valor_total: recebido,
      valor_pago: recebido,
      valor_recebido: recebido,
      forma_pagamento: imediatos.length > 1 ? 'multiplo' : imediatos[0]?.forma_pagamento,
      ...(imediatos.length > 1 ? { pagamentos: imediatos } : {}),
      data_recebimento: data,
      status_pagamento: 'pago',
    });
  }
  for (const pagamento of pagamentos) {
    const quantia = centavos(pagamento.valor);
    const forma = pagamento.forma_pagamento ?? '';
    if (forma === 'fiado') {
      const conta = {
        ...item,
        origem: `${item.origem}_fiado`,
        referencia_tipo: item.agendamento_id ? 'agendamento_fiado' : 'conta_receber',
        descricao: `${titulo} (fiado)`,
        forma_pagamento: forma,
        data_vencimento: pagamento.data_vencimento || dia(estado, 30),
      };
      fiados.push(incluir(c.contasReceber, { ...conta, ...emAberto(quantia) }));
    }
    if (forma === 'cortesia') {
      const semDinheiro = {
        valor_pago: 0,
        valor_recebido: 0,
        movimento_sem_valor: 1,
        status_pagamento: 'pago',
      };
      incluir(c.movimentos, { ...comum, valor_total: quantia, forma_pagamento: forma, ...semDinheiro });
    }
    if (!CARTOES.includes(forma)) continue;
    const parcelas = forma === 'cartao_credito' ? Math.max(1, numero(pagamento.parcelas)) : 1;
    dividir(quantia, parcelas).forEach((parte, i) => {
      const movimento = incluir(c.movimentos, {
        ...comum,
        valor_total: parte,
        valor_pago: parte,
        forma_pagamento: forma,
        cartao_aguardando_repasse: 1,
        status_pagamento: 'confirmado',
      });
      const referencia = item.agendamento_id ? `Atendimento #${item.agendamento_id}` : titulo;
      const conta = {
        origem: 'cartao_operadora',
        referencia_tipo: 'pagamento_transacao',
        pagamento_transacao_id: movimento.id,
        agendamento_id: item.agendamento_id,
        servico_id: item.servico_id,
        profissional_id: item.profissional_id,
        cliente_nome: item.cliente_nome,
        descricao: `Repasse parcela ${i + 1}/${parcelas} - ${referencia}`,
        categoria: 'Cartões',
        forma_pagamento: forma,
        data_vencimento: depois(data, forma === 'cartao_debito' ? 1 : 30 * (i + 1)),
        movimento,
      };
      repasses.push(incluir(c.contasReceber, { ...conta, ...emAberto(parte) }));
    });
  }
  return { fiados, repasses, valor };
}

/** A professional's share of a service or of a sale, due at once or on the monthly payment day. */
export function lancarComissao(
  c: Caixa,
  estado: Estado,
  { data, valor, custo = 0, ...item }: LancamentoFinanceiro & { data: string; valor: number; custo?: number },
) {
  const p = profissional(estado, item.profissional_id);
  const produto = item.origem === 'produto';
  const ativa = produto ? p?.comissao_produto_ativa : p?.comissao_servico_ativa;
  const percentual = numero(produto ? p?.comissao_produto_percentual : p?.comissao_servico_percentual);
  const base = produto && p?.comissao_produto_base === 'lucro' ? Math.max(0, valor - custo) : valor;
  const comissao = centavos((base * percentual) / 100);
  if (!p || !Number(ativa) || comissao <= 0) return;

  const mensal = p.comissao_pagamento_modo === 'mensal';
  const pagamentoDia = numero(p.comissao_pagamento_dia) || 5;
  incluir(c.comissoes, {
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
    valor_total: comissao,
    valor_pago: 0,
    status: 'pendente',
    status_pagamento: 'pendente',
  });
}

function proximoDia(data: string, diaDoMes: number): string {
  const [ano = 0, mes = 1, d = 1] = data.split('-').map(Number);
  const alvo = new Date(ano, mes - 1 + (d > diaDoMes ? 1 : 0), Math.min(diaDoMes, 28), 12);
  return depois(
    `${alvo.getFullYear()}-${String(alvo.getMonth() + 1).padStart(2, '0')}-01`,
    alvo.getDate() - 1,
  );
}
