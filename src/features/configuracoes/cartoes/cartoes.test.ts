/*
 * Checks the way of the card rules from the server's list to typed fields, back to a list, and
 * through the check before a save. `ler` and `montar` are the two directions, and comparing a list
 * with itself after both shows that nothing is lost between them.
 */
import { conferirCartoes, lerCartoes, montarRegrasPagamentoMobile, type Cartoes } from './cartoes';

const ler = (regras: object[]) => lerCartoes({ success: true, migration_pendente: false, regras });
/**
 * Starts from what an empty list gives, so a test names only the fields it is about.
 */
const montar = (campos: Partial<Cartoes>) => montarRegrasPagamentoMobile({ ...ler([]), ...campos });
const credito = (parcelas: number, campos = {}) => ({
  forma_pagamento: 'cartao_credito',
  parcelas,
  ativo: 1,
  ...campos,
});

it('without rules: both cards off, three instalments, no fee', () => {
  const regras = montar({});
  // One debit rule and credit for 1x to 3x: a card that is off is still sent, with `ativo` 0.
  expect(regras).toHaveLength(4);
  expect(regras[0]).toEqual({
    forma_pagamento: 'cartao_debito',
    parcelas: 1,
    ativo: 0,
    taxa_operadora_percentual: 0,
    tratamento_taxa: 'absorver',
    acrescimo_cliente_percentual: 0,
    modelo_recebimento: 'conforme_parcelas',
    taxa_antecipacao_percentual: 0,
    prazo_primeiro_recebimento_dias: 1,
    intervalo_recebimento_dias: 30,
  });
});

it('rules go back as they came, debit with its own and credit with its own', () => {
  // `n` gives each rule fees of its own, 2.1 and 2.2 for n = 2, so that a fee landing in the wrong
  // instalment is noticed.
  const regra = (forma_pagamento: string, parcelas: number, n: number) => ({
    forma_pagamento,
    parcelas,
    ativo: 1,
    taxa_operadora_percentual: n + 0.1,
    tratamento_taxa: 'acrescimo_manual',
    acrescimo_cliente_percentual: n + 0.2,
    modelo_recebimento: 'conforme_parcelas',
    taxa_antecipacao_percentual: 1.5,
    prazo_primeiro_recebimento_dias: 2,
    intervalo_recebimento_dias: 30,
  });
  // Differs from the debit's values in all four fields, and is the same in both credit rules
  // because these fields are read from one rule and written to each.
  const doCredito = {
    modelo_recebimento: 'antecipado',
    taxa_antecipacao_percentual: 2.5,
    prazo_primeiro_recebimento_dias: 14,
    intervalo_recebimento_dias: 15,
  };
  const regras = [
    regra('cartao_debito', 1, 1),
    { ...regra('cartao_credito', 1, 2), ...doCredito },
    { ...regra('cartao_credito', 2, 3), ...doCredito },
  ];
  // Read in reverse: rules are found by payment form and number of instalments, and the list comes
  // out in its fixed order whatever order it came in.
  expect(montarRegrasPagamentoMobile(ler(regras.toReversed()))).toEqual(regras);
  // Index 0 is the debit rule, so only debit is off; credit must not follow its switch.
  const soCredito = regras.map((r, i) => ({ ...r, ativo: i ? 1 : 0 }));
  expect(montarRegrasPagamentoMobile(ler(soCredito))).toEqual(soCredito);
});

it.each([
  ['3,49', 3.49],
  ['3.49', 3.49],
  ['150', 99.99],
  ['-2', 0],
  ['', 0],
])('a fee typed as "%s" is %d', (taxa, percentual) => {
  // The first rule is debit. Its surcharge of 5 comes out as 0 because the treatment is
  // `absorver`.
  const [debito] = montar({ debito: { taxa, tratamento: 'absorver', acrescimo: '5' } });
  expect(debito).toMatchObject({ taxa_operadora_percentual: percentual, acrescimo_cliente_percentual: 0 });
});

it('days are whole and within a year, and an empty field means what it shows', () => {
  const dias = (debitoDias: string) => montar({ debitoDias })[0]!.prazo_primeiro_recebimento_dias;
  // A typed 0 is a real answer and stays, an empty field takes the default of 1, and 400 is cut to
  // 365.
  expect(['', '0', '2', '400'].map(dias)).toEqual([1, 0, 2, 365]);
  expect(montar({ creditoIntervalo: '', creditoDias: '' })[1]).toMatchObject({
    intervalo_recebimento_dias: 30,
    prazo_primeiro_recebimento_dias: 30,
  });
});

it('what can’t be read stops the save, unless it isn’t sent', () => {
  const conferir = (campos: Partial<Cartoes>) => conferirCartoes({ ...ler([]), ...campos })?.mensagem;
  expect(conferir({})).toBeUndefined();
  expect(conferir({ credito2: { taxa: 'x', tratamento: 'absorver', acrescimo: 'y' } })).toContain(
    'Taxa da máquina, crédito em 2x',
  );
  // The advance fee goes along with either model.
  expect(conferir({ creditoAntecipacao: 'x' })).toContain('antecipação, crédito');
  expect(conferir({ debitoAntecipacao: 'x', debitoRecebimento: 'antecipado' })).toContain('antecipação');
  // Without rules the maximum is 3, so a fourth instalment is neither sent nor checked, while
  // `credito2` above is.
  expect(conferir({ credito4: { taxa: 'x', tratamento: 'absorver', acrescimo: '' } })).toBeUndefined();
});

it('gaps in the instalments get the defaults, and a surcharge without a treatment counts as typed by hand', () => {
  const lidas = ler([
    credito(1),
    credito(6, { ativo: 0, taxa_operadora_percentual: '4.50', acrescimo_cliente_percentual: 2 }),
  ]);
  // The rule for 6x sets the maximum although it is off, and the active one for 1x is enough to
  // switch the card on.
  expect(lidas).toMatchObject({ maxParcelas: 6, creditoAtivo: true });
  expect(lidas.credito3).toEqual({ taxa: '0', tratamento: 'absorver', acrescimo: '0' });
  // The fee passes through a number on its way, so '4.50' comes back as '4.5'.
  expect(lidas.credito6).toEqual({ taxa: '4.5', tratamento: 'acrescimo_manual', acrescimo: '2' });
});
