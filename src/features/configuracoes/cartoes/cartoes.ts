/*
 * Turns the server's payment rules into the text fields of the card section and back, and checks
 * those fields before a save. `lerCartoes` gathers the list into one `Cartoes`, the form edits it
 * as typed, and `montarRegrasPagamentoMobile` builds the whole list again. `conferirCartoes` has
 * to come before that last step, because building turns a fee that can't be read into 0. All of it
 * is pure: no function here changes what it is given.
 */
import { lerPercentual } from '@/lib/dinheiro';
import type { RegraPagamento, RespostaRegrasPagamento } from '@/services/admin/empresa';

import type { Recusa } from '../salvar';

export const MAX_PARCELAS = 12;

export type Tratamento = 'absorver' | 'manter_liquido' | 'acrescimo_manual';
export type Recebimento = 'conforme_parcelas' | 'antecipado';

/** The fee of one card payment and who bears it; numbers as typed. */
export interface TaxaParcelaCreditoUi {
  taxa: string;
  tratamento: Tratamento;
  /**
   * Counts only with `acrescimo_manual`; under the other treatments it is kept here but sent as 0.
   */
  acrescimo: string;
}

/**
 * The credit fee of each number of instalments, a field of its own: changing one leaves the others alone. What lies
 * above the maximum is kept, in case it is raised again.
 */
type TaxasCredito = Partial<Record<`credito${number}`, TaxaParcelaCreditoUi>>;

/** The card rules as the section edits them; numbers as typed. */
export interface Cartoes extends TaxasCredito {
  debitoAtivo: boolean;
  debito: TaxaParcelaCreditoUi;
  debitoRecebimento: Recebimento;
  debitoAntecipacao: string;
  debitoDias: string;
  creditoAtivo: boolean;
  /**
   * From 1 to 12 when read; it decides how many credit rules are sent and checked.
   */
  maxParcelas: number;
  creditoRecebimento: Recebimento;
  creditoAntecipacao: string;
  creditoDias: string;
  creditoIntervalo: string;
  migracaoPendente: boolean;
}

export const MAXIMO_PERCENTUAL = 99.99;
export const MAXIMO_DIAS = 365;
/** What an empty field means, and shows. */
export const DIAS_PADRAO = { debitoDias: '1', creditoDias: '30', creditoIntervalo: '30' } as const;

/**
 * One shared object that stands in wherever an instalment has no fee of its own, so it must be
 * copied and not changed in place.
 */
export const TAXA_PADRAO: TaxaParcelaCreditoUi = { taxa: '0', tratamento: 'absorver', acrescimo: '0' };

/**
 * For values from the server: null, missing and unreadable become 0, and '4.50' gives 4.5. A
 * decimal comma would give 0 too, so typed fees go through `lerPercentual` instead.
 */
const numero = (valor: unknown): number => Number(valor ?? 0) || 0;
const limitar = (valor: number, minimo: number, maximo: number) => Math.min(maximo, Math.max(minimo, valor));
/**
 * A rule that doesn't say its instalments counts as a single payment.
 */
const vezes = (regra: RegraPagamento) => numero(regra.parcelas ?? 1);
/**
 * 3 gives [1, 2, 3]; 0 and NaN give [1], and anything above 12 stops at 12.
 */
export const parcelasAte = (maximo: number): number[] =>
  Array.from({ length: limitar(maximo || 1, 1, MAX_PARCELAS) }, (_, i) => i + 1);

export function normalizarTratamentoTaxaMobile(valor: unknown, acrescimo: unknown = 0): Tratamento {
  const texto = String(valor ?? '')
    .trim()
    .toLowerCase();
  // A known text wins even if a surcharge is stored beside it. The surcharge decides only when the
  // text is missing or unknown: 2 then gives `acrescimo_manual`, 0 gives `absorver`.
  if (texto === 'absorver' || texto === 'manter_liquido' || texto === 'acrescimo_manual') return texto;
  return numero(acrescimo) > 0 ? 'acrescimo_manual' : 'absorver';
}

const lerTaxa = (regra: RegraPagamento | undefined): TaxaParcelaCreditoUi =>
  regra
    ? {
        taxa: String(numero(regra.taxa_operadora_percentual)),
        tratamento: normalizarTratamentoTaxaMobile(regra.tratamento_taxa, regra.acrescimo_cliente_percentual),
        acrescimo: String(numero(regra.acrescimo_cliente_percentual)),
      }
    : TAXA_PADRAO;

const lerRecebimento = (regra: RegraPagamento | undefined): Recebimento =>
  regra?.modelo_recebimento === 'antecipado' ? 'antecipado' : 'conforme_parcelas';

const lerDias = (valor: unknown, padrao: number): string => {
  // `Number` makes 0 of null and of an empty text, which would pass for a real 0 days. They become
  // NaN first and so take the default, while a stored 0 stays '0' and 2.9 becomes '2'.
  const dias = valor === null || valor === undefined || valor === '' ? NaN : Number(valor);
  return String(Number.isFinite(dias) ? Math.trunc(dias) : padrao);
};

export function lerCartoes({ regras, migration_pendente }: RespostaRegrasPagamento): Cartoes {
  const debito = regras.find((regra) => regra.forma_pagamento === 'cartao_debito' && vezes(regra) === 1);
  const credito = regras.filter((regra) => regra.forma_pagamento === 'cartao_credito');
  // What holds for all of credit is read from the first credit rule in the list, whatever its
  // number of instalments.
  const [primeira] = credito;
  // The empty list needs its own case: `Math.max` of nothing is -Infinity, which would be limited
  // to 1 instead of 3. Rules that are off count too.
  const maxParcelas = credito.length ? limitar(Math.max(...credito.map(vezes)), 1, MAX_PARCELAS) : 3;
  return {
    debitoAtivo: numero(debito?.ativo) !== 0,
    debito: lerTaxa(debito),
    debitoRecebimento: lerRecebimento(debito),
    debitoAntecipacao: String(numero(debito?.taxa_antecipacao_percentual)),
    debitoDias: lerDias(debito?.prazo_primeiro_recebimento_dias, 1),
    creditoAtivo: credito.some((regra) => numero(regra.ativo) !== 0),
    maxParcelas,
    ...Object.fromEntries(
      parcelasAte(maxParcelas).map((n) => [
        `credito${n}`,
        lerTaxa(credito.find((regra) => vezes(regra) === n)),
      ]),
    ),
    creditoRecebimento: lerRecebimento(primeira),
    creditoAntecipacao: String(numero(primeira?.taxa_antecipacao_percentual)),
    creditoDias: lerDias(primeira?.prazo_primeiro_recebimento_dias, 30),
    creditoIntervalo: lerDias(primeira?.intervalo_recebimento_dias, 30),
    migracaoPendente: migration_pendente,
  };
}

/**
 * `|| 0` catches the NaN of unreadable text before the limits apply: '150' gives 99.99 and '-2'
 * gives 0.
 */
const percentual = (texto: string) => limitar(lerPercentual(texto) || 0, 0, MAXIMO_PERCENTUAL);

/**
 * Surcharges are included whatever the treatment, unlike in the list that is sent.
 */
const digitadas = (taxas: readonly TaxaParcelaCreditoUi[], antecipacao: string) =>
  [antecipacao, ...taxas.flatMap(({ taxa, acrescimo }) => [taxa, acrescimo])].map(percentual);

/** All that a card's switch decides about. */
export const taxasDebito = ({ debito, debitoAntecipacao }: Cartoes): number[] =>
  digitadas([debito], debitoAntecipacao);
/**
 * Goes through all 12 instalments and not just to `maxParcelas`, so fees kept above the maximum
 * are in it: 1 + 12 × 2 = 25 numbers.
 */
export const taxasCredito = (cartoes: Cartoes): number[] =>
  digitadas(
    parcelasAte(MAX_PARCELAS).map((n) => cartoes[`credito${n}`] ?? TAXA_PADRAO),
    cartoes.creditoAntecipacao,
  );

/** The company's complete list: debit, then credit for each number of instalments. */
export function montarRegrasPagamentoMobile(cartoes: Cartoes): RegraPagamento[] {
  const taxa = ({ taxa, tratamento, acrescimo }: TaxaParcelaCreditoUi) => ({
    taxa_operadora_percentual: percentual(taxa),
    tratamento_taxa: tratamento,
    acrescimo_cliente_percentual: tratamento === 'acrescimo_manual' ? percentual(acrescimo) : 0,
  });
  // The `||` works on text: an empty field takes the default, but '0' is kept and then meets the
  // minimum. So `creditoDias` may be 0, while an interval of '0' is raised to 1.
  const dias = (campo: keyof typeof DIAS_PADRAO, minimo: number) =>
    limitar(Number(cartoes[campo] || DIAS_PADRAO[campo]), minimo, MAXIMO_DIAS);
  // Written alike into each credit rule, which is what lets `lerCartoes` take these fields from
  // just one of them.
  const doCredito = {
    modelo_recebimento: cartoes.creditoRecebimento,
    taxa_antecipacao_percentual: percentual(cartoes.creditoAntecipacao),
    prazo_primeiro_recebimento_dias: dias('creditoDias', 0),
    intervalo_recebimento_dias: dias('creditoIntervalo', 1),
    ativo: cartoes.creditoAtivo ? 1 : 0,
  };
  // With a maximum of 3 this gives 1 + 3 = 4 rules. Fees kept above the maximum are left out, and
  // an instalment without a fee gets `TAXA_PADRAO`.
  return [
    {
      forma_pagamento: 'cartao_debito',
      parcelas: 1,
      ...taxa(cartoes.debito),
      modelo_recebimento: cartoes.debitoRecebimento,
      taxa_antecipacao_percentual: percentual(cartoes.debitoAntecipacao),
      prazo_primeiro_recebimento_dias: dias('debitoDias', 0),
      intervalo_recebimento_dias: 30,
      ativo: cartoes.debitoAtivo ? 1 : 0,
    },
    ...parcelasAte(cartoes.maxParcelas).map((parcelas) => ({
      forma_pagamento: 'cartao_credito',
      parcelas,
      ...taxa(cartoes[`credito${parcelas}`] ?? TAXA_PADRAO),
      ...doCredito,
    })),
  ];
}

/** A fee that can't be read must not be saved as none. What isn't sent isn't checked. */
export function conferirCartoes(cartoes: Cartoes): Recusa | null {
  // A surcharge that won't be sent is replaced by an empty text, which reads as a number and so
  // passes.
  const daTaxa = (chave: 'debito' | `credito${number}`, nome: string) => {
    const { taxa, tratamento, acrescimo } = cartoes[chave] ?? TAXA_PADRAO;
    return [
      [`${chave}.taxa`, `Taxa da máquina, ${nome}`, taxa],
      [
        `${chave}.acrescimo`,
        `Acréscimo ao cliente, ${nome}`,
        tratamento === 'acrescimo_manual' ? acrescimo : '',
      ],
    ] as const;
  };
  // The order is that of the form, and `find` stops at the first, so one field is reported at a
  // time. Both advance fees are checked under either model, since they are sent with either.
  const ilegivel = [
    ...daTaxa('debito', 'débito'),
    ['debitoAntecipacao', 'Taxa de antecipação, débito', cartoes.debitoAntecipacao] as const,
    ...parcelasAte(cartoes.maxParcelas).flatMap((n) => daTaxa(`credito${n}`, `crédito em ${n}x`)),
    ['creditoAntecipacao', 'Taxa de antecipação, crédito', cartoes.creditoAntecipacao] as const,
  ].find(([, , texto]) => Number.isNaN(lerPercentual(texto)));
  if (!ilegivel) return null;
  // `campo` is the name that the form gives the field, such as `credito2.taxa`, so a name changed
  // here must change there too.
  const [campo, nome, texto] = ilegivel;
  return { campo, titulo: 'Número inválido', mensagem: `“${texto}” não é um número. Confira: ${nome}.` };
}
