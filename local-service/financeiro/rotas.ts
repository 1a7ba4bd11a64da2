/*
 * Answers the finance requests of the admin area: the report, bills to pay and to receive, manual
 * movements, commissions and categories. Each handler takes its list from caixa(estado), finds the
 * entry, refuses what may not be changed, and only then alters the entry in place or replaces the
 * list. Payments of bills and commissions go through quitar, whereas a manual movement carries its
 * payment in its own fields. The checks rely on falhar and exigir leaving by an exception, as some
 * callers go on without looking at a result.
 */
import { dataParaISO, somarDias } from '@/lib/datas';
import type { EscopoRecorrencia, LancamentoPayload } from '@/services/admin/financeiro';

import { agendamento } from '../cadastros';
import { dia } from '../nucleo/datas';
import { centavos } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { incluir, proximoId, numero } from '../nucleo/registros';
import { ADMIN, falhar, rotas, type Pedido, type Rota, exigir, exigirTexto } from '../nucleo/rotas';
import { caixa } from './caixa';
import { quitar, type Conta, emAberto, deCartao } from './lancamentos';
import { relatorioFinanceiro } from './relatorio';

type Contas = 'contasPagar' | 'contasReceber';

const exigirLancamento = <T extends { id: number }>(lista: T[], id: unknown): T =>
  exigir(lista, id, 'Lançamento não encontrado.');

/**
 * The cast checks nothing by itself; only description, amount and due date are verified here.
 * Creating and changing both pass through this before they touch any list.
 */
function lerLancamento(corpo: Pedido['corpo']): LancamentoPayload {
  const dados = corpo as LancamentoPayload;
  exigirTexto(dados.descricao, 'Informe a descrição do lançamento.');
  if (centavos(dados.valor_total) <= 0) falhar(422, 'Informe um valor maior que zero.');
  exigirTexto(dados.data_vencimento, 'Informe a data do lançamento.');
  return dados;
}

/** The fields of a typed movement that are kept; what was paid counts on its date. */
function campos(dados: LancamentoPayload) {
  // The scope and the number of repetitions steer the request and are no part of the entry, so
  // they are dropped. The two amounts are taken out to be written back after centavos.
  const { escopo: _escopo, quantidade_recorrencias: _vezes, valor_total, valor_pago, ...resto } = dados;
  const total = centavos(valor_total);
  // What was paid can't exceed the total: of 100, a typed 130 becomes 100 and 'pago', while 40
  // gives 'parcial'. With 0 the status that was sent stands and there is no payment date.
  const pago = Math.min(total, centavos(valor_pago));
  let status = dados.status;
  if (pago > 0) status = pago < total ? 'parcial' : 'pago';
  return {
    ...resto,
    valor: total,
    valor_total: total,
    valor_pago: pago,
    valor_recebido: pago,
    status,
    status_pagamento: status,
    data_pagamento: pago ? dados.data_movimento : null,
  };
}

/** A part typed in with its bill was paid today, or on the due day if that is earlier. */
function quitarDigitado(estado: Estado, conta: Conta, valor: unknown) {
  // Sorting the two texts puts the earlier date first, which holds because they are written year
  // first.
  const data = [dia(estado), String(conta.data_vencimento)].sort()[0]!;
  quitar(conta, data, conta.forma_pagamento ?? undefined, valor);
}

/**
 * Weekly and fortnightly steps add days; 'anual' adds twelve months, and anything else, null
 * included, adds one month per step. Zero steps give back the same day.
 */
function somarPeriodo(data: string, recorrencia: string | null, vezes: number): string {
  const dias = { semanal: 7, quinzenal: 14 }[recorrencia ?? ''];
  if (dias) return somarDias(data, dias * vezes);
  const meses = recorrencia === 'anual' ? 12 : 1;
  const [ano = 0, mes = 1, d = 1] = data.split('-').map(Number);
  const alvo = mes - 1 + meses * vezes;
  // Day 0 of the following month is the last day of the target month, so the 31st of January plus
  // one month becomes the 28th or 29th of February instead of spilling into March. A month number
  // above 11 rolls over into the next year by itself.
  const ultimo = new Date(ano, alvo + 1, 0).getDate();
  return dataParaISO(new Date(ano, alvo, Math.min(d, ultimo)));
}

/** The entries of a series that a change or a deletion reaches. */
function alcance(lista: Conta[], conta: Conta, escopo: EscopoRecorrencia | undefined): Conta[] {
  if (!conta.recorrencia_origem_id || !escopo || escopo === 'este') return [conta];
  return lista.filter(
    (outra) =>
      outra.recorrencia_origem_id === conta.recorrencia_origem_id &&
      (escopo === 'todos' || String(outra.data_vencimento) >= String(conta.data_vencimento)),
  );
}

/**
 * Builds the same four routes for either list; acao is the last part of the path that settles a
 * bill.
 */
const rotasContas = (recurso: string, campo: Contas, acao: string): Record<string, Rota['responder']> => ({
  [`POST /${recurso}`]: ({ estado, corpo }) => {
    const dados = lerLancamento(corpo);
    const lista = caixa(estado)[campo];
    // A series has 2 to 60 entries, so a typed 1 becomes 2 and 100 becomes 60.
    const vezes = dados.recorrente ? Math.min(60, Math.max(2, numero(dados.quantidade_recorrencias))) : 1;
    // Taken once, before anything is added, so that all entries of the series share it.
    const origemId = dados.recorrente ? proximoId(lista) : null;
    const criadas = Array.from({ length: vezes }, (_, i) => {
      // Counted from the first due date each time, not from the previous entry, so a bill of the
      // 31st returns to the 31st after a short month.
      const data = somarPeriodo(dados.data_vencimento, dados.recorrencia, i);
      // The order of the spreads matters: emAberto overrides what campos worked out, and the
      // entry's own dates override the typed ones.
      const conta = incluir<Conta>(lista, {
        ...campos(dados),
        ...emAberto(centavos(dados.valor_total)),
        origem: campo === 'contasPagar' ? 'conta_pagar' : 'conta_receber',
        recorrencia_origem_id: origemId,
        data_vencimento: data,
        data_movimento: data,
      });
      // Only the first entry takes the payment typed in; the later ones stay as they were opened.
      if (!i) quitarDigitado(estado, conta, dados.valor_pago);
      return conta;
    });
    return { success: true, id: criadas[0]?.id };
  },
  [`PUT /${recurso}/:id`]: ({ estado, params, corpo }) => {
    const dados = lerLancamento(corpo);
    const lista = caixa(estado)[campo];
    const conta = exigirLancamento(lista, params.id);
    recusarAutomatica(conta);
    const { descricao, categoria, pessoa, fornecedor, cliente_nome, observacao } = dados;
    const valor = centavos(dados.valor_total);
    const comuns = { descricao, categoria, pessoa, fornecedor, cliente_nome, observacao };
    const { data_vencimento, data_movimento, forma_pagamento } = dados;
    // The other entries of a series take over what they are about, never the payment of this one.
    for (const outra of alcance(lista, conta, dados.escopo)) {
      // The new amount must be in place before quitarDigitado settles the entry again. The reach
      // was fixed before the loop started, so it follows the old due date even though this entry's
      // date changes on the next line.
      Object.assign(outra, comuns, { valor, valor_total: valor });
      if (outra === conta) Object.assign(conta, { data_vencimento, data_movimento, forma_pagamento });
      quitarDigitado(estado, outra, outra === conta ? dados.valor_pago : outra.valor_pago);
    }
    return { success: true };
  },
  [`DELETE /${recurso}/:id`]: ({ estado, params, query }) => {
    const c = caixa(estado);
    const conta = exigirLancamento(c[campo], params.id);
    recusarAutomatica(conta);
    const apagadas = alcance(c[campo], conta, query.escopo as EscopoRecorrencia);
    // The list is replaced, not emptied in place, so a reference taken earlier still shows the
    // deleted entries.
    c[campo] = c[campo].filter((outra) => !apagadas.includes(outra));
    return { success: true, removidos: apagadas.length };
  },
  [`POST /${recurso}/:id/${acao}`]: ({ estado, params, corpo }) => {
    const conta = exigirLancamento(caixa(estado)[campo], params.id);
    if (conta.cliente_pacote_id && !deCartao(conta))
      return falhar(409, 'Registre o recebimento deste pacote em Pacotes.');
    return baixar(estado, conta, corpo);
  },
});

/** Bills that other areas keep can't be changed from the finance screen. */
function recusarAutomatica(conta: Conta) {
  if (deCartao(conta) || conta.cliente_pacote_id || conta.agendamento_id) {
    falhar(409, 'Este lançamento é automático. Altere o registro que deu origem a ele.');
  }
}

/**
 * Settles a bill or a commission. One that is partly paid may come here again; paid and cancelled
 * ones are refused.
 */
function baixar(estado: Estado, conta: Conta, corpo: Pedido['corpo']) {
  if (conta.status === 'pago') return falhar(409, 'Este lançamento já foi baixado.');
  if (conta.status === 'cancelado') return falhar(409, 'Este lançamento foi cancelado.');
  const data = corpo.data_movimento || dia(estado);
  // A missing or zero amount is passed on as undefined, which differs from the explicit 0 that
  // undoes a commission's payment.
  quitar(conta, data, corpo.forma_pagamento, numero(corpo.valor_pago) || undefined);
  const visita = agendamento(estado, conta.agendamento_id);
  // Read after quitar, so the bill just settled no longer counts if it is now paid. A partly paid
  // visit becomes 'pago' once none of its receivables, card ones aside, is left: with two bills,
  // settling the first changes nothing yet.
  const devidas = caixa(estado).contasReceber.filter(
    (c) => c.agendamento_id === visita?.id && !deCartao(c) && c.status !== 'pago',
  );
  if (visita?.pagamento_status === 'parcial' && !devidas.length) visita.pagamento_status = 'pago';
  return { success: true };
}

export const rotasFinanceiro: Rota[] = rotas(ADMIN, '/:slug/mobile-admin/financeiro', {
  'GET ': ({ estado, query }) => {
    // Without dates the report covers the current month. Day 31 serves for short months too, as no
    // day of a month comes after it in text order.
    const mes = dia(estado).slice(0, 7);
    return relatorioFinanceiro(estado, {
      inicio: query.data_inicio || `${mes}-01`,
      fim: query.data_fim || `${mes}-31`,
      profissional: numero(query.profissional_id),
      servico: numero(query.servico_id),
      status: query.status ?? '',
    });
  },
  ...rotasContas('contas-pagar', 'contasPagar', 'pagar'),
  ...rotasContas('contas-receber', 'contasReceber', 'receber'),
  'POST /movimentacoes': ({ estado, corpo }) => {
    const dados = lerLancamento(corpo);
    // origem is written last, so a sent value can't replace it; changing and deleting later depend
    // on it.
    const movimento = incluir(caixa(estado).movimentos, { ...campos(dados), origem: 'manual' });
    return { success: true, id: movimento.id };
  },
  'PUT /movimentacoes/:id': ({ estado, params, corpo }) => {
    const movimento = exigirLancamento(caixa(estado).movimentos, params.id);
    if (movimento.origem !== 'manual')
      return falhar(409, 'Este lançamento é automático e não pode ser alterado.');
    Object.assign(movimento, campos(lerLancamento(corpo)));
    return { success: true };
  },
  'DELETE /movimentacoes/:id': ({ estado, params }) => {
    const c = caixa(estado);
    const movimento = exigirLancamento(c.movimentos, params.id);
    if (movimento.origem !== 'manual')
      return falhar(409, 'Este lançamento é automático e não pode ser excluído.');
    c.movimentos = c.movimentos.filter((outro) => outro !== movimento);
    return { success: true };
  },
  'POST /comissoes/pagar-lote': ({ estado, corpo }) => {
    const { comissoes } = caixa(estado);
    // All ids are looked up before the first payment, so an unknown one stops the batch with
    // nothing paid.
    const lote = (Array.isArray(corpo.ids) ? corpo.ids : []).map((id: unknown) =>
      exigirLancamento(comissoes, id),
    );
    if (!lote.length) return falhar(422, 'Escolha as comissões que serão pagas.');
    // Commissions already paid or cancelled are skipped, and the request fails only if none is
    // left: three ids with one paid settle two.
    const abertas = lote.filter(
      (comissao: Conta) => !['pago', 'cancelado'].includes(String(comissao.status)),
    );
    if (!abertas.length) return falhar(409, 'Estas comissões já foram pagas.');
    for (const comissao of abertas) {
      quitar(comissao, corpo.data_movimento || dia(estado), corpo.forma_pagamento);
    }
    return { success: true, pagas: abertas.length };
  },
  'POST /comissoes/:id/pagar': ({ estado, params, corpo }) =>
    baixar(estado, exigirLancamento(caixa(estado).comissoes, params.id), corpo),
  'DELETE /comissoes/:id': ({ estado, params }) => {
    const comissao = exigirLancamento(caixa(estado).comissoes, params.id);
    if (!numero(comissao.valor_pago)) return falhar(409, 'Esta comissão não tem pagamento para desfazer.');
    // Undoing keeps the commission and settles it at 0. The payment method is reset separately,
    // since quitar is given none here.
    quitar(comissao, dia(estado), undefined, 0);
    comissao.forma_pagamento = 'nao_informado';
    return { success: true };
  },
  'POST /categorias': ({ estado, corpo }) => {
    const nome = exigirTexto(corpo.nome, 'Informe o nome da categoria.');
    const { categorias } = caixa(estado);
    // Names are compared without regard to case and within one type, so the same name may exist
    // under another type.
    if (categorias.some((c) => c.nome.toLowerCase() === nome.toLowerCase() && c.tipo === corpo.tipo)) {
      return falhar(409, 'Já existe uma categoria com este nome.');
    }
    return { success: true, categoria: incluir(categorias, { nome, tipo: corpo.tipo ?? 'ambos' }) };
  },
});
