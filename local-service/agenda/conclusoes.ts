/*
 * Closes an appointment and carries the result to everything that depends on it. `concluir`
 * settles which services were done, works out the deductions and compares the payments with what
 * is left; then it uses up rewards, voucher and package reservations, rewrites the appointment it
 * was given and enters income and commission in the cash book. `consultarBeneficios` goes through
 * the same first steps to say which rewards would fit. The later steps read what the earlier ones
 * wrote, so they cannot be freely reordered.
 */
import { somarDias } from '@/lib/datas';
import type { ConclusaoDiduramento, PagamentoComposicao } from '@/services/admin/agenda';

import { servico, precoServico } from '../cadastros';
import { configuracoes } from '../configuracoes/amostra';
import {
  fichaFinalizada,
  registrarCobrancaAvaliacao,
  usarCobrancaAvaliacao,
  usarAcrescimos,
} from '../fichas/avaliacoes';
import { beneficios, creditarPontos, itensDosServicos, usarResgates } from '../fidelidade/beneficios';
import { caixa, deAgendamento, lancarComissao, receber } from '../financeiro/caixa';
import { dia } from '../nucleo/datas';
import { centavos, somar } from '../nucleo/dinheiro';
import { fatia, type Estado } from '../nucleo/estado';
import { numero } from '../nucleo/registros';
import { falhar } from '../nucleo/rotas';
import { encerrarReservas } from '../pacotes/creditos';
import { conferirVale, usarVale } from '../vales/rotas';
import type { DiduramentoLocal } from './amostra';
import type { ServicoPrestado } from './contrato';
import { faturado } from './prestados';

/** Concluding an appointment: what was done, what is paid for it, and what follows from that. */

/** The day on which each client was last asked for a review. */
const pedidosAvaliacao = fatia(() => new Map<number, string>());

/**
 * A deposit that is still awaited counts as zero, so it stays part of what must be paid.
 */
const sinalPago = (a: DiduramentoLocal) =>
  a.sinal_status === 'pago' ? centavos(a.sinal_valor_calculado) : 0;

/** The services performed, at the price of the booking or, for those added since, of the day. */
const realizados = (estado: Estado, a: DiduramentoLocal, ids: readonly unknown[] = []): ServicoPrestado[] =>
  ids
    .map(numero)
    .filter(Boolean)
    .map((id) => {
      // Ids that come out as zero have been dropped by now. One that the catalogue does not know
      // still gives a line, under the plain name 'Serviço'.
      const nome = servico(estado, id)?.nome ?? 'Serviço';
      const contratado = a.servicos_prestados.find((s) => s.servico_id === id);
      return contratado ?? { servico_id: id, nome, valor: precoServico(estado, id) };
    });

export function consultarBeneficios(estado: Estado, a: DiduramentoLocal, corpo: Record<string, unknown>) {
  const feitos = realizados(estado, a, corpo.servicos_realizados_ids as number[]);
  // Items are built as in `concluir`, so that the rewards offered rest on the same services and
  // values as those deducted later.
  const itens = itensDosServicos(feitos, corpo.valor_servicos_realizados);
  const cabem = beneficios(estado, a.cliente_id, 'servicos', itens, a.id).filter((b) => b.elegivel);
  return { success: true, beneficios: cabem, bloqueio: null };
}

function pedirAvaliacao(estado: Estado, a: DiduramentoLocal, corpo: Partial<ConclusaoDiduramento>) {
  const cliente = numero(a.cliente_id);
  // Without a known client there is nobody whose last request could be kept, so none is made.
  if (!corpo.avaliacao_solicitar || !cliente) return { disponivel: false, solicitada: false };
  const pedidos = pedidosAvaliacao(estado);
  const ultimo = pedidos.get(cliente);
  const espera = numero(configuracoes(estado).avaliacao.dias_entre_solicitacoes);
  // Asked on 1 March with a wait of 30 days, the client is free again on 31 March: the comparison
  // is strict, so that day itself already allows a new request.
  if (ultimo && somarDias(ultimo, espera) > dia(estado)) {
    return { disponivel: false, solicitada: true, tipo: corpo.avaliacao_tipo, motivo: 'solicitacao_recente' };
  }
  // Stored only when a request is really made; one turned down does not lengthen the wait.
  pedidos.set(cliente, dia(estado));
  return { disponivel: true, solicitada: true, tipo: corpo.avaliacao_tipo };
}

/** The payments must be what is left to pay, unless a package or a series has its own account. */
function conferirPagamentos(
  a: DiduramentoLocal,
  valor: number,
  deducoes: number,
  pagamentos: PagamentoComposicao[],
) {
  // For a value of 200 with 50 deducted and a paid deposit of 40, 110 is left. Deductions above
  // the value leave zero, never a negative amount.
  const falta = Math.max(0, centavos(valor - deducoes - sinalPago(a)));
  const soma = somar(pagamentos, (p) => p.valor);
  // One cent of difference is let through for rounding. The caller uses no return value, so a
  // refusal stops the conclusion only because `falhar` throws.
  if (Math.abs(soma - falta) > 0.01) {
    falhar(422, `Os pagamentos somam ${soma.toFixed(2)}, mas faltam ${falta.toFixed(2)}.`);
  }
  if (pagamentos.some((p) => p.forma_pagamento === 'fiado' && !p.data_vencimento)) {
    falhar(422, 'Informe o vencimento do valor fiado.');
  }
}

export function concluir(estado: Estado, a: DiduramentoLocal, corpo: Partial<ConclusaoDiduramento>) {
  const feitos = realizados(estado, a, corpo.servicos_realizados_ids);
  const feitosIds = feitos.map((s) => s.servico_id);
  if (!feitos.length) return falhar(422, 'Informe os serviços realizados.');
  // Set when this visit is itself the evaluation for another service; then its sheet has to be
  // finished first.
  const alvo = numero(a.avaliacao_para_servico_id);
  if (alvo && !fichaFinalizada(estado, a.id)) {
    return falhar(422, 'Finalize a ficha de avaliação antes de concluir.');
  }
  const dinheiro = caixa(estado);
  // The total sent with the conclusion goes before the booked one, and a total of 0 is kept as
  // sent.
  const valor = centavos(corpo.valor_servicos_realizados ?? a.valor_servico);
  const pagamentos = corpo.pagamentos ?? [];
  const itens = itensDosServicos(feitos, valor);
  const resgates = corpo.fidelidade_resgates_ids ?? [];
  // Only looks up what the chosen rewards would take off, so that the payments can be checked
  // before any of them is used.
  const previstos = beneficios(estado, a.cliente_id, 'servicos', itens, a.id).filter((b) =>
    resgates.map(numero).includes(numero(b.resgate_id)),
  );
  // An evaluation to be charged together with its service deducts its whole value: at 80, nothing
  // is left and the payments must add up to zero.
  const deducoes = somar([
    ...previstos.map((b) => b.valor_desconto_aplicavel),
    corpo.abatimento_avaliacao_valor ?? 0,
    corpo.vale_presente_valor ?? 0,
    alvo && corpo.avaliacao_cobrar_junto ? valor : 0,
  ]);
  if (!corpo.pagamento_pacote) conferirPagamentos(a, valor, deducoes, pagamentos);

  // Whatever may refuse comes first, so that a refusal changes nothing.
  conferirVale(estado, corpo.vale_presente_codigo, corpo.vale_presente_valor);
  const descontos = usarResgates(estado, a.cliente_id, resgates, 'servicos', itens, a.id);
  usarVale(estado, corpo.vale_presente_codigo, corpo.vale_presente_valor, a.id);
  if (corpo.abatimento_avaliacao_id) usarCobrancaAvaliacao(estado, corpo.abatimento_avaliacao_id);
  usarAcrescimos(estado, a.id);
  const { consumos, campos } = encerrarReservas(estado, a.id, feitosIds);
  // An evaluation is recorded for its client, paid now or still open for the later service.
  // Without a client there is no account to keep it on.
  if (alvo && numero(a.cliente_id)) {
    registrarCobrancaAvaliacao(estado, {
      agendamento_avaliacao_id: a.id,
      cliente_id: numero(a.cliente_id),
      servico_alvo_id: alvo,
      // Charged with the service later on, it is worth what it was booked for.
      valor: corpo.avaliacao_cobrar_junto ? centavos(a.valor_servico) : valor,
      data_avaliacao: dia(estado),
      paga: !corpo.avaliacao_cobrar_junto,
    });
  }

  // Counts what was really applied by `usarResgates`, not the forecast used for checking the
  // payments.
  const desconto = somar(descontos, (d) => d.valor_desconto_aplicado);
  const cortesia = somar(
    pagamentos.filter((p) => p.forma_pagamento === 'cortesia'),
    (p) => p.valor,
  );
  const cobradaDepois = alvo && corpo.avaliacao_cobrar_junto ? valor : 0;
  // `campos`, from closing the reservations, is spread first, so the fields named here win over
  // it. One payment on credit is enough to make the status 'parcial'.
  Object.assign(a, campos, {
    status: 'concluido',
    valor_servico: valor,
    valor_descontado: somar([desconto, numero(corpo.abatimento_avaliacao_valor), cortesia, cobradaDepois]),
    servicos_prestados: feitos,
    forma_pagamento: corpo.forma_pagamento ?? 'nao_informado',
    pagamento_status: pagamentos.some((p) => p.forma_pagamento === 'fiado') ? 'parcial' : 'pago',
    profissional_realizado_id: numero(corpo.profissional_realizado_id) || a.profissional_id,
    fidelidade_valor_desconto: desconto,
    fidelidade_recompensa_nome: descontos[0]?.recompensa_nome ?? null,
  });
  // Built only after the assignment, because both calls read the record just changed: the billed
  // value has to know the new total and its discounts. Income and commission then start from this
  // same item.
  const item = { ...deAgendamento(estado, a), data: dia(estado), valor: faturado(a) };
  const { fiados } = receber(dinheiro, estado, {
    ...item,
    pagamentos,
    fidelidade_resgate_id: descontos[0]?.resgate_id,
  });
  lancarComissao(dinheiro, estado, item);

  const avaliacao = pedirAvaliacao(estado, a, corpo);
  // A single consumed credit marks the visit as covered by the package, and each one consumed
  // counts as one credit.
  return {
    success: true,
    pagamento: {
      valor_fiado: somar(fiados, (f) => f.valor),
      contas_receber_fiado: fiados.map((f) => ({
        id: f.id,
        valor: f.valor,
        data_vencimento: f.data_vencimento,
      })),
      coberto_por_pacote: consumos.length > 0,
    },
    pacote: { utilizado: consumos.length > 0, consumos, total_creditos_consumidos: consumos.length },
    fidelidade: { pontos: creditarPontos(estado, a.cliente_id, feitosIds) },
    fidelidade_beneficios: descontos,
    avaliacao,
    whatsapp: { conclusao_enfileirada: !!a.cliente_telefone },
  };
}
