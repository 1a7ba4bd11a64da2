/*
 * Pins the arithmetic of the card estimate to the cent, then the choice of the rule it is worked
 * out from. The amounts run through a table of complete results. A second test isolates the two
 * options by which areas differ, on amounts where they change the outcome. The last one feeds a
 * single mixed list of rules to the lookup and to the list of instalments.
 */
import type { RegraPagamento } from './admin/empresa';
import {
  calcularResumoCartaoMobile,
  parcelasCreditoConfiguradas,
  regraCartao,
  type OpcoesEstimativa,
} from './cartaoResumo';

/**
 * The given fields are spread last, so a case can override even the defaults, which describe a
 * credit rule in force for one instalment.
 */
const regra = (mais: RegraPagamento = {}): RegraPagamento => ({
  forma_pagamento: 'cartao_credito',
  parcelas: 1,
  ativo: 1,
  ...mais,
});

// With the net kept, 150 ÷ 0.9701 is 154.623…, raised to 154.63; the fee of 4.62 then leaves
// 150.01, a cent over the base. With a surcharge the fee is taken on the raised amount: 3 % of 84,
// not of 80.
test.each<
  [string, number, RegraPagamento, [cobrado: number, taxa: number, antecipacao: number, liquido: number]]
>([
  [
    'the company bears the fee',
    100,
    { taxa_operadora_percentual: 3.5, tratamento_taxa: 'absorver' },
    [100, 3.5, 0, 96.5],
  ],
  [
    'a surcharge without a treatment is charged',
    80,
    { taxa_operadora_percentual: '3', acrescimo_cliente_percentual: 5, tratamento_taxa: 'outro' },
    [84, 2.52, 0, 81.48],
  ],
  [
    'the net is kept, with an advance',
    100,
    {
      taxa_operadora_percentual: 4.99,
      tratamento_taxa: 'manter_liquido',
      modelo_recebimento: 'antecipado',
      taxa_antecipacao_percentual: 2,
    },
    [107.41, 5.36, 2.04, 100.01],
  ],
  [
    'the net is kept, and an advance fee that does not apply is ignored',
    150,
    { taxa_operadora_percentual: 2.99, tratamento_taxa: 'manter_liquido', taxa_antecipacao_percentual: 2 },
    [154.63, 4.62, 0, 150.01],
  ],
  [
    'nothing is charged on nothing',
    0,
    { taxa_operadora_percentual: 3, tratamento_taxa: 'manter_liquido' },
    [0, 0, 0, 0],
  ],
  ['a fee of 150 % counts as 99.99', 100, { taxa_operadora_percentual: 150 }, [100, 99.99, 0, 0.01]],
  ['a negative fee counts as none', 100, { taxa_operadora_percentual: -3 }, [100, 0, 0, 100]],
  ['half a cent held as a little less is rounded down', 1.005, {}, [1, 0, 0, 1]],
])('%s', (_caso, valor, campos, [valorCobrado, valorTaxa, valorAntecipacao, valorLiquido]) => {
  // Compares these four amounts alone; the treatment, model and terms in the result are not looked
  // at.
  expect(calcularResumoCartaoMobile(valor, regra(campos))).toMatchObject({
    valorCobrado,
    valorTaxa,
    valorAntecipacao,
    valorLiquido,
  });
});

test('areas that estimate differently', () => {
  const taxa = regra({ taxa_operadora_percentual: 1.99, acrescimo_cliente_percentual: 5 });
  const liquido = (valor: number, ...mais: [RegraPagamento?, OpcoesEstimativa?]) =>
    calcularResumoCartaoMobile(valor, { ...taxa, ...mais[0] }, mais[1])?.valorLiquido;
  // 50 × 1.99 ÷ 100 is held just under 0.995, so the fee is 0.99.
  expect(liquido(50, { tratamento_taxa: 'absorver' })).toBe(49.01);
  // 50 × (1.99 ÷ 100) lands just above 0.995, so the fee is 1.00.
  expect(liquido(50, { tratamento_taxa: 'absorver' }, { porFracao: true })).toBe(49);
  // No treatment is declared, so the 5 % counts: 105 is charged, and 1.99 % of it is 2.09.
  expect(liquido(100)).toBe(102.91);
  expect(liquido(100, {}, { acrescimoSoDeclarado: true })).toBe(98.01);
});

test('the rule is the first in force for the card and its instalments', () => {
  const regras = [
    regra({ id: 1, parcelas: 3, ativo: 0 }),
    regra({ id: 2, parcelas: 3, ativo: '1' }),
    regra({ id: 3, parcelas: 3 }),
    regra({ id: 4, parcelas: 10, ativo: true }),
    regra({ id: 5, parcelas: '' }),
    regra({ id: 6, forma_pagamento: 'cartao_debito', parcelas: 2 }),
    regra({ id: 7, forma_pagamento: 'cartao_debito', parcelas: 0 }),
  ];
  // Rule 1 is not in force; 2 and 3 both fit, and the earlier wins.
  expect(regraCartao(regras, 'cartao_credito', 3)?.id).toBe(2);
  expect(regraCartao(regras, 'cartao_credito', 2)).toBeUndefined();
  // Debit looks for one instalment whatever was asked, and the 0 of rule 7 counts as one.
  expect(regraCartao(regras, 'cartao_debito', 5)?.id).toBe(7);
  expect(regraCartao(regras, 'pix', 1)).toBeUndefined();
  expect(calcularResumoCartaoMobile(100, undefined)).toBeNull();
  // The empty text counts as 1, the repeated 3 appears once, and 10 sorts as a number, after 3.
  expect(parcelasCreditoConfiguradas(regras)).toEqual([1, 3, 10]);
});
