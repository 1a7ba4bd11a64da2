import { arredondarCentavos } from '@/lib/dinheiro';

import type { RegraPagamento } from './admin/empresa';

/** What a card payment is expected to cost and to bring. Only shown: the server works out its own figures. */
export interface ResumoCartao {
  valorBase: number;
  /** What the client is charged on the card. */
  valorCobrado: number;
  valorTaxa: number;
  valorAntecipacao: number;
  /** What the company receives. */
  valorLiquido: number;
  taxaOperadora: number;
  taxaAntecipacao: number;
  tratamento: TratamentoTaxa;
  modelo: 'antecipado' | 'conforme_parcelas';
  /** Days until the first receipt, and between receipts. */
  prazoPrimeiro: number;
  intervalo: number;
}

const TRATAMENTOS = ['absorver', 'manter_liquido', 'acrescimo_manual'] as const;
export type TratamentoTaxa = (typeof TRATAMENTOS)[number];

type Taxas = Pick<ResumoCartao, 'taxaOperadora' | 'taxaAntecipacao'>;

/** Where areas estimate differently. */
export interface OpcoesEstimativa {
  /**
   * Products take a fee as amount × (percent ÷ 100), not as (amount × percent) ÷ 100: on half a cent, such as 1.99 %
   * of 50.00, the two give different cents.
   */
  porFracao?: boolean;
  /** Finance lets a client's surcharge count only where the rule itself says so. */
  acrescimoSoDeclarado?: boolean;
}

const numero = (valor: unknown): number => Number(valor) || 0;
const percentual = (valor: unknown): number => Math.min(99.99, Math.max(0, numero(valor)));
/** Never negative, in whole cents. */
const reais = (valor: number): number => arredondarCentavos(Math.max(0, valor));
const parcelasDaRegra = (regra: RegraPagamento): number => Math.max(1, numero(regra.parcelas) || 1);
const emVigor = (regra: RegraPagamento): boolean => Number(regra.ativo) === 1;

/** What is left of an amount charged on a card. The advance fee is taken on what the operator's fee leaves. */
export function calcularLiquido(
  valorCobrado: number,
  { taxaOperadora, taxaAntecipacao }: Taxas,
  { porFracao }: OpcoesEstimativa = {},
) {
  const parte = (valor: number, taxa: number) =>
    arredondarCentavos(porFracao ? valor * (taxa / 100) : (valor * taxa) / 100);
  const valorTaxa = parte(valorCobrado, taxaOperadora);
  const resto = reais(valorCobrado - valorTaxa);
  const valorAntecipacao = parte(resto, taxaAntecipacao);
  return { valorTaxa, valorAntecipacao, valorLiquido: reais(resto - valorAntecipacao) };
}

/** The least amount to charge so that the company still receives `valorBase`. */
function cobrarMantendoLiquido(valorBase: number, taxas: Taxas, opcoes: OpcoesEstimativa): number {
  const fator = (1 - taxas.taxaOperadora / 100) * (1 - taxas.taxaAntecipacao / 100);
  // The subtraction keeps a quotient that is a whole number of cents, but for the noise, on that cent.
  let cobrado = arredondarCentavos(Math.ceil((valorBase / fator) * 100 - 0.000001) / 100);
  for (let vez = 0; vez < 10 && calcularLiquido(cobrado, taxas, opcoes).valorLiquido < valorBase; vez++) {
    cobrado = arredondarCentavos(cobrado + 0.01);
  }
  return cobrado;
}

/** The estimate of an amount under a rule of the company; null without a rule. */
export function calcularResumoCartaoMobile(
  valor: number,
  regra: RegraPagamento | null | undefined,
  opcoes: OpcoesEstimativa = {},
): ResumoCartao | null {
  if (!regra) return null;
  const valorBase = reais(numero(valor));
  const acrescimo = percentual(regra.acrescimo_cliente_percentual);
  const modelo = regra.modelo_recebimento === 'antecipado' ? 'antecipado' : 'conforme_parcelas';
  const taxas = {
    taxaOperadora: percentual(regra.taxa_operadora_percentual),
    taxaAntecipacao: modelo === 'antecipado' ? percentual(regra.taxa_antecipacao_percentual) : 0,
  };
  const tratamento =
    TRATAMENTOS.find((nome) => nome === regra.tratamento_taxa) ??
    (acrescimo > 0 && !opcoes.acrescimoSoDeclarado ? 'acrescimo_manual' : 'absorver');

  let valorCobrado = valorBase;
  if (tratamento === 'acrescimo_manual') valorCobrado = arredondarCentavos(valorBase * (1 + acrescimo / 100));
  if (tratamento === 'manter_liquido') valorCobrado = cobrarMantendoLiquido(valorBase, taxas, opcoes);

  return {
    valorBase,
    valorCobrado,
    ...calcularLiquido(valorCobrado, taxas, opcoes),
    ...taxas,
    tratamento,
    modelo,
    prazoPrimeiro: Math.max(0, numero(regra.prazo_primeiro_recebimento_dias)),
    intervalo: Math.max(1, numero(regra.intervalo_recebimento_dias) || 30),
  };
}

export const ehCartao = (formaPagamento: string): boolean =>
  formaPagamento === 'cartao_debito' || formaPagamento === 'cartao_credito';

/** The rule in force for a card payment. Debit is always one instalment. */
export function regraCartao(
  regras: readonly RegraPagamento[],
  formaPagamento: string,
  parcelas: number,
): RegraPagamento | undefined {
  if (!ehCartao(formaPagamento)) return undefined;
  const vezes = formaPagamento === 'cartao_credito' ? parcelas : 1;
  return regras.find(
    (regra) => emVigor(regra) && regra.forma_pagamento === formaPagamento && parcelasDaRegra(regra) === vezes,
  );
}

/** The instalments that can be offered for credit, fewest first. */
export function parcelasCreditoConfiguradas(regras: readonly RegraPagamento[]): number[] {
  const opcoes = regras
    .filter((regra) => emVigor(regra) && regra.forma_pagamento === 'cartao_credito')
    .map(parcelasDaRegra);
  return [...new Set(opcoes)].sort((a, b) => a - b);
}
