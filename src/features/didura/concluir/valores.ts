import { MEIO_CENTAVO } from '@/components/pagamento/pagamentos';
import { arredondarCentavos, lerDinheiro } from '@/lib/dinheiro';
import type { Diduramento } from '@/services/admin/agenda';
import type { BeneficioFidelidade } from '@/services/admin/fidelidade';
import type { CreditoAvaliacao } from '@/services/fichas';
import type { ValePresente } from '@/services/valePresente';

import { agendamentoTemReservaPacoteMobile, obterCoberturasPacoteReservadasMobile } from '../agendamento';
import type { PapelDidura } from '../contexto';
import { ehAvaliacao } from '../fichas';
import { obterSinalPagoDiduramentoMobile } from '../formatos';
import { pagamentoUnico, type ServicoRealizado } from './servicosRealizados';

/** Never negative, in whole cents: how every step of the chain ends. */
const reais = (valor: number): number => arredondarCentavos(Math.max(0, valor));
const semNegativo = (valor: unknown): number => Math.max(0, Number(valor) || 0);

/** What is left of a value after the deposit that the client has paid. */
export function calcularSaldoAReceberComSinalMobile(agendamento: Diduramento, valor: unknown): number {
  const total = semNegativo(valor);
  return reais(total - Math.min(total, obterSinalPagoDiduramentoMobile(agendamento)));
}

/**
 * Of the evaluations that the client has paid for: the one chosen by hand. While that one isn't offered, and until one is
 * chosen, the first; null takes none.
 */
export const creditoAbatido = (
  creditos: readonly CreditoAvaliacao[],
  escolhido: number | null | undefined,
): CreditoAvaliacao | null =>
  escolhido === null
    ? null
    : (creditos.find(({ agendamento_avaliacao_id: id }) => id === escolhido) ?? creditos[0] ?? null);

export interface EntradaValores {
  agendamento: Diduramento;
  papel: PapelDidura;
  /** The closing value, as read from its field. */
  valorConclusao: number;
  subtotalServicos: number;
  servicos: readonly ServicoRealizado[];
  beneficios: readonly BeneficioFidelidade[];
  credito: CreditoAvaliacao | null;
  vale: ValePresente | null;
  /** The typed amount to take from the gift card; what is no amount sets no limit. */
  valorDesejado: string;
}

/** From the closing value to the balance that the client still has to pay now. */
export interface ValoresConclusao {
  valorConclusao: number;
  subtotalServicos: number;
  ajusteConclusao: number;
  /** What the package credits leave of the services. */
  descobertoPeloPacote: number;
  /** The same with the adjustment. */
  valorAposPacote: number;
  valorCobravel: number;
  /** The chosen benefits that lower what the client pays; the others are kept for another time. */
  beneficiosUsados: readonly BeneficioFidelidade[];
  descontoFidelidade: number;
  descontoFidelidadeAplicado: number;
  totalAposFidelidade: number;
  sinalAbatido: number;
  saldoAposSinal: number;
  abatimentoAvaliacao: number;
  valorValeUsado: number;
  saldoAPagar: number;
}

/** What the package credits leave of these services. */
export function descobrir(agendamento: Diduramento, servicos: readonly ServicoRealizado[]): number {
  const coberturas = obterCoberturasPacoteReservadasMobile(agendamento);
  if (!coberturas.size) return 0;
  return arredondarCentavos(
    servicos.reduce(
      (soma, { id, valor }) => soma + Math.max(0, semNegativo(valor) - semNegativo(coberturas.get(id))),
      0,
    ),
  );
}

/** Each benefit in its turn, as long as the last ones have left something to pay. */
function usarBeneficios(beneficios: readonly BeneficioFidelidade[], aPagar: number) {
  let resto = aPagar;
  return beneficios.filter((beneficio) => {
    const desconto = semNegativo(beneficio.valor_desconto_aplicavel);
    const usa = desconto > 0 && resto > MEIO_CENTAVO;
    if (usa) resto -= desconto;
    return usa;
  });
}

/** Package, loyalty, deposit, evaluation credit, gift card: in this order, each from what the last one left. */
export function calcularValores(entrada: EntradaValores): ValoresConclusao {
  const { agendamento, valorConclusao, subtotalServicos, beneficios, credito, vale } = entrada;
  const jaPaga = pagamentoUnico(agendamento);
  const avaliacao = ehAvaliacao(agendamento);

  const ajusteConclusao = arredondarCentavos(valorConclusao - subtotalServicos);
  const descobertoPeloPacote = descobrir(agendamento, entrada.servicos);
  const valorAposPacote = reais(descobertoPeloPacote + ajusteConclusao);
  const valorCobravel = agendamentoTemReservaPacoteMobile(agendamento) ? valorAposPacote : valorConclusao;

  const aPagar = jaPaga ? 0 : calcularSaldoAReceberComSinalMobile(agendamento, valorCobravel);
  const beneficiosUsados = usarBeneficios(beneficios, aPagar);
  const descontoFidelidade = arredondarCentavos(
    beneficiosUsados.reduce((soma, beneficio) => soma + semNegativo(beneficio.valor_desconto_aplicavel), 0),
  );
  const descontoFidelidadeAplicado = arredondarCentavos(Math.min(valorCobravel, descontoFidelidade));
  const totalAposFidelidade = reais(valorCobravel - descontoFidelidadeAplicado);

  const sinalAbatido = jaPaga
    ? 0
    : Math.min(totalAposFidelidade, obterSinalPagoDiduramentoMobile(agendamento));
  const saldoAposSinal = jaPaga ? 0 : calcularSaldoAReceberComSinalMobile(agendamento, totalAposFidelidade);

  const abatimentoAvaliacao =
    credito && !avaliacao ? reais(Math.min(semNegativo(credito.valor), saldoAposSinal)) : 0;

  const teto = Math.max(0, saldoAposSinal - abatimentoAvaliacao);
  const desejado = lerDinheiro(entrada.valorDesejado) || 0;
  const valorValeUsado =
    vale && !avaliacao
      ? reais(Math.min(semNegativo(vale.saldo), desejado > 0 ? desejado : Infinity, teto))
      : 0;

  return {
    valorConclusao,
    subtotalServicos,
    ajusteConclusao,
    descobertoPeloPacote,
    valorAposPacote,
    valorCobravel,
    beneficiosUsados,
    descontoFidelidade,
    descontoFidelidadeAplicado,
    totalAposFidelidade,
    sinalAbatido,
    saldoAposSinal,
    abatimentoAvaliacao,
    valorValeUsado,
    saldoAPagar: reais(
      saldoAposSinal - abatimentoAvaliacao - (entrada.papel === 'admin' ? valorValeUsado : 0),
    ),
  };
}
