/*
 * Checks the rules of concluding a booking without drawing a screen. A test opens a state from a
 * booking, plays events through the reducer, works out the values and then looks at the state, at
 * the objections of the validators or at the payload to be sent. The helpers at the top repeat
 * that path, so a case states just what differs from a plain haircut of 90. Later sections depend
 * on earlier stages: payment rows need a balance, and the payload needs both rows and values.
 */
import {
  adicionarPagamento,
  mudarPagamento,
  somarPagamentos,
  type LinhaPagamento,
} from '@/components/pagamento/pagamentos';
import type { Diduramento } from '@/services/admin/agenda';
import type { Servico } from '@/services/admin/catalogo';
import type { BeneficioFidelidade } from '@/services/admin/fidelidade';
import type { CreditoAvaliacao, Ficha } from '@/services/fichas';

import type { PapelDidura } from '../contexto';
import { abrirModalConclusao, lerValorConclusao, reduzir, type EstadoConclusao, type Evento } from './estado';
import { escolherBeneficio } from './fidelidade';
import { montarConclusao, quemPodeTerFeito } from './payload';
import { faltaContaAReceber, resumirConclusao } from './resposta';
import { buscarExtras, somarServicos, valorizarServicos, valorPrincipal } from './servicosRealizados';
import { conferirConclusao, conferirPagamento, conferirServicos } from './validacao';
import { calcularValores, creditoAbatido, type EntradaValores } from './valores';

/**
 * A fixed day, so that no result depends on when the tests run.
 */
const HOJE = '2026-03-18';
/**
 * Escova has a promotional price besides its normal one, so 60 or 70 in a result tells which was
 * used.
 */
const servicos: Servico[] = [
  { id: 1, nome: 'Corte', preco: 100, categoria_nome: 'Cabelo' },
  { id: 2, nome: 'Barba', preco: 50, categoria_nome: 'Barbearia' },
  { id: 3, nome: 'Escova', preco: 70, preco_promocional: 60, categoria_nome: 'Cabelo' },
];
/**
 * Contracted at 90 while the catalogue says 100: the figure in a result shows which of the two
 * counted.
 */
const corte: Diduramento = {
  id: 9,
  servico_id: 1,
  servico_nome: 'Corte',
  valor_servico: 90,
  profissional_id: 4,
};
/**
 * A booking of two services whose rows add up to 150. The total is given apart, so a case can make
 * it disagree with the rows; mais is spread last and may override any field.
 */
const varios = (valor: number | null, mais: Partial<Diduramento> = {}): Diduramento => ({
  ...corte,
  valor_servico: valor,
  personalizacao_snapshot_json: JSON.stringify({
    didura_multi_servicos_v2: {
      servicos: [
        { servico_id: 1, nome: 'Corte', valor: 100, principal: true },
        { servico_id: 2, nome: 'Barba', valor: 50 },
      ],
    },
  }),
  ...mais,
});

const abrir = (agendamento: Diduramento, oferta = servicos) =>
  abrirModalConclusao({ agendamentoConclusao: agendamento, servicos: oferta, hoje: HOJE }, 1000);
/**
 * Plays the events from left to right, each on the state that the one before it left.
 */
const seguir = (estado: EstadoConclusao, ...eventos: Evento[]) => eventos.reduce(reduzir, estado);

/**
 * What a case may replace on the way to the values. eventos are for the reducer and ficha for the
 * validators; the other fields go straight to calcularValores.
 */
interface Mais extends Partial<EntradaValores> {
  eventos?: Evento[];
  ficha?: Ficha | null;
}
/** What the wizard works out for a state. */
function calcular(estado: EstadoConclusao, mais: Mais = {}) {
  // Prices the services in the state first, because the subtotal is summed from those same priced
  // rows. In the call below, mais is spread last: a valorConclusao given there replaces the one
  // read from the state.
  const realizados = valorizarServicos(estado, estado.servicosRealizados);
  return calcularValores({
    agendamento: estado.agendamentoConclusao,
    papel: 'admin',
    valorConclusao: lerValorConclusao(estado),
    subtotalServicos: somarServicos(estado, realizados),
    servicos: realizados,
    beneficios: [],
    credito: null,
    vale: estado.valeConclusao.vale,
    valorDesejado: estado.valeConclusao.valorDesejado,
    ...mais,
  });
}
/** The payment step, its rows brought to the balance. */
const pagar = (estado: EstadoConclusao, mais: Mais = {}) =>
  seguir(
    estado,
    { tipo: 'etapa', etapa: 2 },
    { tipo: 'saldo', saldoAPagar: calcular(estado, mais).saldoAPagar },
  );
/**
 * Leaves the ids out, so rows compare by method and by the text of their amount.
 */
const linhasDe = (estado: EstadoConclusao) =>
  estado.pagamentosConclusao.map(({ forma_pagamento: forma, valor }) => [forma, valor]);
/**
 * Changes a row by its place in the list, while the function under test wants its id. The row must
 * exist.
 */
const mudar = (estado: EstadoConclusao, indice: number, mudanca: Partial<LinhaPagamento>) =>
  seguir(estado, {
    tipo: 'pagamentos',
    // The index is looked up in the rows the reducer hands over, not in those of an older state.
    mudar: (linhas) => mudarPagamento(linhas, linhas[indice]!.id, mudanca),
  });

describe('services performed', () => {
  const valores = (agendamento: Diduramento, ids: number[], oferta = servicos) =>
    valorizarServicos(abrir(agendamento, oferta), ids).map(({ id, valor }) => [id, valor]);

  // The last adjustment below, worked out: a total of 30 against rows of 100 and 50 is 120 short.
  // The main service gives up its whole 100, the second one the other 20, and 30 remains on it.
  test('a booked service counts at its contracted value, an extra at the price of the day', () => {
    // Corte keeps the 90 of the booking and not the 100 of the catalogue; Escova, added today,
    // takes its promotional 60.
    expect(valores(corte, [1, 3])).toEqual([
      [1, 90],
      [3, 60],
    ]);
    // The main service takes what the booked total differs from the rows, down to a cent.
    expect(valores(varios(140), [1, 2])[0]).toEqual([1, 90]);
    // One cent short of 150 is treated as no difference, so the main service keeps its full 100.
    expect(valores(varios(149.99), [1, 2])[0]).toEqual([1, 100]);
    // What it can't hold, the next one takes.
    expect(valores(varios(30), [1, 2])).toEqual([
      [1, 0],
      [2, 30],
    ]);
    // With no total in either field the main service counts as 0; the 100 in its row isn't used
    // instead.
    expect(valores(varios(null, { valor_contratado_ocorrencia: null }), [1, 2])[0]).toEqual([1, 0]);
  });

  test('what is shown adds up: booked services as contracted, extras of today at the price of the day', () => {
    // Shares id 2 with Barba, so the same id can be read as an extra of today or as a row already
    // booked.
    const mechas: Servico = { id: 2, nome: 'Mechas', tipo_servico: 'personalizavel', preco_a_partir_de: 180 };
    // Currency text can hold a non-breaking space; turning every blank into a plain one lets the
    // expected strings be typed normally.
    const textos = (agendamento: Diduramento) =>
      valorizarServicos(abrir(agendamento, [servicos[0]!, mechas]), [1, 2]).map(({ valor, preco }) => [
        valor,
        preco.replace(/\s/g, ' '),
      ]);
    // The plain booking doesn't know service 2, so its price comes from the catalogue, with the
    // wording of a starting price.
    expect(textos(corte)[1]).toEqual([180, 'A partir de R$ 180,00']);
    // Here service 2 was booked at 50, and the contracted amount replaces the starting price in
    // value and in text.
    expect(textos(varios(150))[1]).toEqual([50, 'R$ 50,00']);
    // The main service is worth 140 less the 50 of the other row, the same 90 that the single
    // booking gives below.
    expect(valorPrincipal(abrir(varios(140)))).toBe(90);
    expect(valorPrincipal(abrir(corte))).toBe(90);
  });

  test('a booked service that is no longer offered keeps its contracted value beside an extra', () => {
    // The catalogue without Corte, as if it had been withdrawn after the booking.
    const semCorte = servicos.slice(1);
    const estado = seguir(abrir(corte, semCorte), { tipo: 'servico', id: 2 });
    // 90 kept from the booking plus 50 for Barba. A missing catalogue entry must not turn the main
    // service into 0.
    expect(estado.valorConclusaoTexto).toBe('140,00');
    expect(calcular(estado)).toMatchObject({ subtotalServicos: 140, ajusteConclusao: 0 });
    // Services still offered come first and the withdrawn one after them, whatever the order of
    // the ids asked for.
    expect(valores(varios(150), [1, 2], semCorte)).toEqual([
      [2, 50],
      [1, 100],
    ]);
  });

  const valor = (texto: string): Evento => ({ tipo: 'valor', texto });
  // One toggle for each id: trocar(3) adds Escova, and trocar(3, 3) adds it and takes it out
  // again.
  const trocar = (...ids: number[]) => ids.map((id): Evento => ({ tipo: 'servico', id }));
  // An agreed price moves with the services: 1080.50 plus 60 gives 1140.50. It gives way when it
  // exceeds what remains: 99 agreed for 150 of services falls to 90 once the extra of 60 goes.
  // With a recorded discount of 10, dropping Barba leaves 100 less 10, so the typed 120 becomes
  // 90. An ambiguous '1.080' isn't touched, since there is no sure number to add to.
  test.each<[string, EstadoConclusao, Evento[], string]>([
    ['an agreed price takes the extra on top', abrir(corte), [valor('1.080,50'), ...trocar(3)], '1140,50'],
    ['and is there again without it', abrir(corte), [valor('60'), ...trocar(3, 3)], '60,00'],
    ['one for more than is left gives way', abrir(corte), [...trocar(3), valor('99'), ...trocar(3)], '90,00'],
    [
      'an emptied field agrees nothing',
      abrir(corte),
      [valor(''), { tipo: 'valorDeixado' }, ...trocar(3)],
      '150,00',
    ],
    ['what has to be typed again stays', abrir(corte), [valor('1.080'), ...trocar(3)], '1.080'],
    [
      'the discount recorded at the booking stays',
      abrir(varios(150, { fidelidade_valor_desconto: 10 })),
      [valor('120'), ...trocar(2)],
      '90,00',
    ],
    ['a service that was not done costs nothing beside a free one', abrir(varios(50)), trocar(2), '0,00'],
  ])('%s', (_caso, aberto, eventos, texto) => {
    // The reward is selected before the other events, so each case also proves that changing
    // values and services doesn't lose that selection.
    const estado = seguir(aberto, { tipo: 'resgates', ids: [5] }, ...eventos);
    expect(estado).toMatchObject({ valorConclusaoTexto: texto, resgatesSelecionados: [5] });
  });

  test('extras are found by category and by one piece of text, accents included', () => {
    const nomes = (categoria: string, busca: string) =>
      buscarExtras(abrir(corte), categoria, busca).extras.map(({ nome }) => nome);
    // Blanks around the text and upper case make no difference.
    expect(nomes('todos', ' ESCO ')).toEqual(['Escova']);
    // Corte belongs to this category too, but it is the main service and so isn't offered as an
    // extra.
    expect(nomes('Cabelo', '')).toEqual(['Escova']);
    // The text is sought as a whole: no service holds 'barba cabelo', although each word would
    // find something alone.
    expect(nomes('todos', 'barba cabelo')).toEqual([]);
  });
});

/**
 * Cast because the calculation needs just the id and the amount here.
 */
const credito = { agendamento_avaliacao_id: 33, valor: 50 } as CreditoAvaliacao;
const vale = { id: 1, codigo: 'VP1', saldo: 100 };
/**
 * Every benefit has id 1 unless a case gives another; cases with several must tell them apart.
 */
const beneficio = (mais: BeneficioFidelidade): BeneficioFidelidade => ({ resgate_id: 1, ...mais });

// Covers the chain of deductions: package credits first, then benefits, deposit, evaluation credit
// and gift card, each limited to what the one before has left.
describe('from the closing value to the balance', () => {
  // Spread into a booking to give it a deposit. With 50 paid on 90, 40 is left: of three benefits
  // of 25, the first two already cover it, so the third isn't spent. The same 50 still awaited
  // lowers nothing.
  const sinal = (valor: number, status = 'pago') => ({ sinal_valor_calculado: valor, sinal_status: status });
  // Each row gives a title, a booking, the replacements and the part of the result that matters. A
  // coverage such as '1:80,2:0' pairs a service with its amount: 100 less 80 plus an uncovered 50
  // leaves 70. A surplus stays with its service, so '1:130' still leaves the 50 of Barba. In the
  // combined case, the 85 to be charged loses 40 to the reward and 10 to the deposit, which gives
  // 35.
  test.each<[string, Diduramento, Mais, Partial<ReturnType<typeof calcularValores>>]>([
    [
      'credits cover the services that they name',
      varios(150, { pacote_coberturas_reservadas: '1:80,2:0' }),
      {},
      { valorAposPacote: 70, saldoAPagar: 70 },
    ],
    [
      'a credit worth more than its service pays for no other',
      varios(150, { pacote_coberturas_reservadas: '1:130' }),
      {},
      { saldoAPagar: 50 },
    ],
    [
      'a coupon comes off what no credit covers',
      varios(130, { pacote_coberturas_reservadas: '1:100' }),
      {},
      { subtotalServicos: 130, saldoAPagar: 30 },
    ],
    [
      'the total agreed for a series is asked for beside its credits',
      varios(50, { pacote_coberturas_reservadas: '1:100', recorrencia_id: 3 }),
      {},
      { saldoAPagar: 50 },
    ],
    [
      'coupon, credit, agreed price, extra, reward and deposit together',
      varios(130, { pacote_coberturas_reservadas: '1:100', ...sinal(10) }),
      {
        eventos: [
          { tipo: 'valor', texto: '125' },
          { tipo: 'servico', id: 3 },
        ],
        beneficios: [beneficio({ valor_desconto_aplicavel: 40 })],
      },
      // 30 promised, 5 let off, 60 more for the extra.
      { valorCobravel: 85, saldoAPagar: 35 },
    ],
    ...[0, 60].map((valor): [string, Diduramento, Mais, object] => [
      `a value of ${valor} typed for what credits pay gives no extra away`,
      varios(150, { pacote_coberturas_reservadas: '1:100,2:50' }),
      {
        eventos: [
          { tipo: 'valor', texto: `${valor}` },
          { tipo: 'servico', id: 3 },
        ],
      },
      { saldoAPagar: 60 },
    ]),
    [
      'a reservation without coverage leaves only a raised value to charge',
      { ...corte, pacote_reservas_ativas_count: 1 },
      { valorConclusao: 100 },
      { valorCobravel: 10, saldoAPagar: 10 },
    ],
    [
      'benefits take no more than there is',
      corte,
      { beneficios: [beneficio({ valor_desconto_aplicavel: 120 })] },
      { descontoFidelidade: 120, descontoFidelidadeAplicado: 90, totalAposFidelidade: 0, saldoAPagar: 0 },
    ],
    [
      'a benefit that has nothing left to lower is not spent',
      { ...corte, ...sinal(50) },
      { beneficios: [1, 2, 3].map((id) => beneficio({ resgate_id: id, valor_desconto_aplicavel: 25 })) },
      {
        beneficiosUsados: [
          beneficio({ valor_desconto_aplicavel: 25 }),
          beneficio({ resgate_id: 2, valor_desconto_aplicavel: 25 }),
        ],
        saldoAPagar: 0,
      },
    ],
    [
      'nor one on a covered appointment',
      { ...corte, pacote_coberturas_reservadas: '1:90' },
      { beneficios: [beneficio({ valor_desconto_aplicavel: 25 })] },
      { beneficiosUsados: [], descontoFidelidade: 0 },
    ],
    [
      'a deposit larger than the total leaves nothing',
      { ...corte, ...sinal(50) },
      { valorConclusao: 30 },
      { sinalAbatido: 30, saldoAposSinal: 0 },
    ],
    ['an awaited deposit is no deposit', { ...corte, ...sinal(50, 'aguardando') }, {}, { saldoAPagar: 90 }],
    [
      'deposit, evaluation and gift card come one after the other',
      { ...corte, ...sinal(20) },
      { credito, vale },
      { saldoAposSinal: 70, abatimentoAvaliacao: 50, valorValeUsado: 20, saldoAPagar: 0 },
    ],
    [
      'a typed amount limits the gift card',
      corte,
      { vale, valorDesejado: '20' },
      { valorValeUsado: 20, saldoAPagar: 70 },
    ],
    ['letters set no limit', corte, { vale, valorDesejado: 'abc' }, { valorValeUsado: 90, saldoAPagar: 0 }],
    ['a professional takes no gift card', corte, { vale, papel: 'profissional' }, { saldoAPagar: 90 }],
    [
      'an evaluation takes neither credit nor gift card',
      { ...corte, avaliacao_para_servico_id: 2 },
      { credito, vale },
      { abatimentoAvaliacao: 0, valorValeUsado: 0, saldoAPagar: 90 },
    ],
    [
      'an occurrence paid with its series is owed nothing',
      {
        ...corte,
        valor_contratado_ocorrencia: 90,
        recorrencia_modelo_cobranca: 'pagamento_unico',
        ...sinal(10),
      },
      { credito, vale, beneficios: [beneficio({ valor_desconto_aplicavel: 25 })] },
      { beneficiosUsados: [], sinalAbatido: 0, abatimentoAvaliacao: 0, valorValeUsado: 0, saldoAPagar: 0 },
    ],
    [
      'cents stay exact',
      corte,
      { valorConclusao: 0.3, beneficios: [beneficio({ valor_desconto_aplicavel: 0.1 })] },
      { totalAposFidelidade: 0.2, saldoAPagar: 0.2 },
    ],
  ])('%s', (_caso, agendamento, mais, esperado) => {
    // The events shape the state before anything is calculated; the remaining fields replace
    // inputs of the calculation itself.
    const { eventos = [], ...entrada } = mais;
    // For the deposit, evaluation and gift card case: 90 less 20 is 70, less 50 is 20, and the
    // card pays just those 20 of its 100.
    expect(calcular(seguir(abrir(agendamento), ...eventos), entrada)).toMatchObject(esperado);
  });

  test('a credit chosen by hand gives way only while its service is away; one taken off stays off', () => {
    const doExtra = { ...credito, agendamento_avaliacao_id: 34 };
    // Tries one choice against three lists: both credits, the first alone, and none.
    const abatido = (escolhido: number | null | undefined) =>
      [[credito, doExtra], [credito], []].map((creditos) => creditoAbatido(creditos, escolhido));
    // undefined means that nobody has chosen, and the first credit available is taken.
    expect(abatido(undefined)).toEqual([credito, credito, null]);
    // The chosen 34 is taken while it is listed; when it is missing the first one stands in,
    // without the choice being lost.
    expect(abatido(34)).toEqual([doExtra, credito, null]);
    // null is a choice too, that of using no credit, and must not be mistaken for undefined.
    expect(abatido(null)).toEqual([null, null, null]);
  });

  test('a discount stands alone; free services add up while they differ', () => {
    // Benefits 1 and 3 give away the same service, benefit 2 another one.
    const gratis = (id: number, servico: number) =>
      beneficio({ resgate_id: id, recompensa_tipo: 'servico_gratis', servico_id: servico });
    // The type in mixed case still has to behave as a discount.
    const desconto = beneficio({ resgate_id: 9, recompensa_tipo: 'Desconto_Fixo' });
    const todos = [gratis(1, 1), gratis(2, 2), gratis(3, 1), desconto];
    const tocar = (...ids: number[]) =>
      ids.reduce<number[]>(
        (escolhidos, id) =>
          escolherBeneficio(
            todos,
            escolhidos,
            todos.find((item) => item.resgate_id === id)!,
          ),
        [],
      );
    expect(tocar(1, 2)).toEqual([1, 2]);
    // Benefit 3 frees the same service as benefit 1 and takes its place; 2 stays.
    expect(tocar(1, 2, 3)).toEqual([2, 3]);
    // The discount clears both free services, and in the next line a free service clears the
    // discount.
    expect(tocar(1, 2, 9)).toEqual([9]);
    expect(tocar(9, 1)).toEqual([1]);
    // A second tap on the same benefit takes it off.
    expect(tocar(1, 1)).toEqual([]);
  });

  test('the reply to a gift-card code that was changed meanwhile is dropped', () => {
    // A lookup is under way for the code typed in lower case; the reply carries it in capitals and
    // must still match.
    const buscando = seguir(abrir(corte), { tipo: 'valeCodigo', texto: 'vp1' }, { tipo: 'valeBuscando' });
    const resposta: Evento = { tipo: 'valeRespondido', codigo: 'VP1', vale, erro: '' };
    expect(seguir(buscando, resposta).valeConclusao.vale).toBe(vale);
    // The code changes before the first reply arrives. Accepting that reply would attach the card
    // VP1 to a field that says VP2.
    const outro = seguir(buscando, { tipo: 'valeCodigo', texto: 'VP2' }, { tipo: 'valeBuscando' });
    expect(seguir(outro, resposta).valeConclusao.vale).toBeNull();
  });

  test('a gift card’s code that counts for nothing stops; one that a colleague has used up goes', () => {
    // Gives the name of the field that blocks the step, or undefined when nothing does.
    const parado = (estado: EstadoConclusao) =>
      conferirServicos({ estado, valores: calcular(estado), papel: 'admin', ficha: null })?.campo;
    const digitado = seguir(abrir(corte), { tipo: 'valeCodigo', texto: 'vp1' });
    const resposta = { tipo: 'valeRespondido', codigo: 'VP1', vale, erro: '' } as const;
    const achado = seguir(digitado, { tipo: 'valeBuscando' }, resposta);
    // Found once, then searched again and refused: the card is dropped and the step goes on.
    const gasto = seguir(
      achado,
      { tipo: 'valeBuscando' },
      { ...resposta, vale: null, erro: 'Já foi usado.' },
    );
    const errado = seguir(digitado, { tipo: 'valeBuscando' }, { ...resposta, vale: null, erro: 'Não há.' });
    // A code never looked up and one refused at its first search both block. The spent card ends
    // without a card as well, but having been found before it doesn't hold the user up.
    expect([digitado, achado, gasto, errado].map(parado)).toEqual(['vale', undefined, undefined, 'vale']);
  });
});

describe('payment rows', () => {
  test('one row follows the balance and keeps its method; a split one stays as it is', () => {
    // A single row of 90, changed from the default method to cash.
    const dinheiro = mudar(pagar(abrir(corte)), 0, { forma_pagamento: 'dinheiro' });
    // Goes back a step and adds Barba, so the balance rises to 140.
    const voltou = seguir(dinheiro, { tipo: 'etapa', etapa: 1 }, { tipo: 'servico', id: 2 });
    expect(linhasDe(pagar(voltou))).toEqual([['dinheiro', '140,00']]);

    // Lowers the cash row to 40 and adds a second row for the remaining 50, which starts as Pix.
    const dividido = seguir(mudar(dinheiro, 0, { valor: '40' }), {
      tipo: 'pagamentos',
      mudar: (linhas) => adicionarPagamento(linhas, 50),
    });
    // The same rise to 140 now meets two rows. Their amounts were divided by hand, so they stay,
    // and the missing part is reported instead.
    const mudado = pagar(seguir(dividido, { tipo: 'etapa', etapa: 1 }, { tipo: 'servico', id: 2 }));
    expect(linhasDe(mudado)).toEqual([
      ['dinheiro', '40'],
      ['pix', '50,00'],
    ]);
    // 40 and 50 make 90 of the 140 due, hence 50 missing.
    expect(somarPagamentos(mudado.pagamentosConclusao, 140)).toMatchObject({
      diferencaPagamentos: 50,
      situacao: 'falta',
    });
    // A card of 500 covers the whole 140, and with nothing to pay no row is shown.
    const semNada = pagar(mudado, { vale: { id: 1, saldo: 500 } });
    expect(linhasDe(semNada)).toEqual([]);
    // Once the card is gone the two rows return as they were: a balance of 0 must not destroy the
    // division.
    expect(linhasDe(pagar(semNada))).toEqual(linhasDe(mudado));
  });
});

describe('what stands against going on, and what is sent', () => {
  // Gathers what the validators take, with the values worked out from the same state so that the
  // two agree.
  const conferencia = (estado: EstadoConclusao, mais: Mais = {}) => ({
    estado,
    valores: calcular(estado, mais),
    papel: mais.papel ?? ('admin' as PapelDidura),
    ficha: mais.ficha ?? null,
  });
  // Replaces the payment rows by copies of the default one, Pix for the full 90, with the given
  // changes. com({}) is thus a valid payment and com() has no row at all.
  const com = (...linhas: Partial<LinhaPagamento>[]) => {
    const base = pagar(abrir(corte));
    return {
      ...base,
      pagamentosConclusao: linhas.map((linha, i) => ({
        ...base.pagamentosConclusao[0]!,
        id: i,
        ...linha,
      })),
    };
  };

  // The last two columns are the titles expected in the payment step and on saving; undefined
  // means no objection. They differ because the checks do: 100 and -10 add up to the 90 due and
  // pass the step, but saving refuses the negative row. Two cards, or a courtesy beside a payment,
  // likewise pass the first check and stop at the second.
  test.each<[string, EstadoConclusao, string | undefined, string | undefined]>([
    ['a split payment', com({ valor: '40' }, { valor: '50,00' }), undefined, undefined],
    ['a cent missing', com({ valor: '89,99' }), 'Pagamento incompleto', undefined],
    ['too much', com({ valor: '100' }), 'Valor excedente', 'Pagamento incompleto'],
    ['no row', com(), 'Pagamento obrigatório', 'Pagamento obrigatório'],
    ['a negative part', com({ valor: '100' }, { valor: '-10' }), undefined, 'Valor inválido'],
    [
      'a debt without a date',
      com({ forma_pagamento: 'fiado' }),
      'Vencimento obrigatório',
      'Vencimento obrigatório',
    ],
    [
      'two cards',
      com(
        { valor: '40', forma_pagamento: 'cartao_debito' },
        { valor: '50', forma_pagamento: 'cartao_credito' },
      ),
      undefined,
      'Cartão duplicado',
    ],
    [
      'a courtesy beside a payment',
      com({ valor: '40', forma_pagamento: 'cortesia' }, { valor: '50' }),
      undefined,
      'Cortesia',
    ],
    [
      'nobody who did it',
      { ...com({}), profissionalRealizadoId: null },
      'Profissional obrigatório',
      'Profissional obrigatório',
    ],
    ['no service', { ...com({}), servicosRealizados: [] }, undefined, 'Selecione o serviço'],
  ])('%s', (_caso, estado, naEtapa, aoSalvar) => {
    // A check without objections returns null, which the optional access turns into undefined.
    expect(conferirPagamento(conferencia(estado))?.titulo).toBe(naEtapa);
    expect(conferirConclusao(conferencia(estado))?.titulo).toBe(aoSalvar);
  });

  test('an amount that can mean two things is typed again, and its field is named', () => {
    // Types the text and leaves the field, since tidying happens on leaving.
    const digitar = (texto: string) =>
      seguir(abrir(corte), { tipo: 'valor', texto }, { tipo: 'valorDeixado' });
    // Without a separator the amount is clear and gets its cents.
    expect(digitar('1200').valorConclusaoTexto).toBe('1200,00');
    // This may mean one thousand two hundred or one and a fifth, so the text is left for the user
    // to settle.
    expect(digitar('1.200').valorConclusaoTexto).toBe('1.200');
    expect(digitar('abc').valorConclusaoTexto).toBe('abc');
    expect(digitar('-5').valorConclusaoTexto).toBe('-5');
    expect(conferirServicos(conferencia(digitar('1.200')))?.mensagem).toMatch(
      /^Valor do atendimento: confira/,
    );
    // The comma settles the meaning, and the same amount is accepted.
    expect(conferirServicos(conferencia(digitar('1.200,00')))).toBeNull();
    const linha = conferencia(com({ valor: '1.200' }));
    // Both checks must name the row by position and method, or nobody could tell which of several
    // to correct.
    for (const conferir of [conferirPagamento, conferirConclusao])
      expect(conferir(linha)?.mensagem).toMatch(/^Pagamento 1 \(Pix\): confira/);
  });

  test('an evaluation needs its finalised form; a value below the deposit is refused, credits are not', () => {
    // avaliacao_para_servico_id is what makes the booking an evaluation, and with it the form
    // becomes necessary.
    const avaliacao = pagar(abrir({ ...corte, avaliacao_para_servico_id: 2 }));
    const rascunho = conferencia(avaliacao, { ficha: { id: 1, status: 'rascunho' } });
    expect(conferirServicos(rascunho)?.titulo).toBe('Ficha de avaliação');
    // One that couldn't be read isn't asked for again.
    expect(conferirServicos({ ...rascunho, ficha: null, fichaFalhou: true })?.mensagem).toMatch(/consultar/);
    // The final check sends the user back to step 1, where the form is, although it runs at the
    // end.
    expect(conferirConclusao(rascunho)?.etapa).toBe(1);
    expect(conferirConclusao(conferencia(avaliacao, { ficha: { id: 1, status: 'concluida' } }))).toBeNull();

    const comSinal = { ...corte, sinal_status: 'pago', sinal_valor_calculado: 50 };
    // 40 lies below the 50 already received, so the conclusion is refused.
    const baixo = pagar(seguir(abrir(comSinal), { tipo: 'valor', texto: '40' }));
    expect(conferirConclusao(conferencia(baixo))?.titulo).toBe('Valor menor que o sinal');
    // Credits bring the balance to 0, also below the deposit, but the value itself is still 90.
    // The rule compares the value, not the balance.
    const coberto = pagar(abrir({ ...comSinal, pacote_coberturas_reservadas: '1:100' }));
    expect(conferirConclusao(conferencia(coberto))).toBeNull();
  });

  // Builds the payload. The same replacements feed the values and the arguments beside them, so a
  // benefit or credit can't be counted in one and missing from the other.
  const enviar = (estado: EstadoConclusao, mais: Mais = {}, profissionalId = 0) =>
    montarConclusao({
      estado,
      valores: calcular(estado, mais),
      beneficios: mais.beneficios ?? [],
      credito: mais.credito ?? null,
      contexto: { papel: mais.papel ?? 'admin', profissionalId },
    });

  test('an evaluation charged together with its service is not charged now, until that is taken back', () => {
    // 'cobrarJunto' is a toggle: sent once it postpones the charge, sent again it restores the 90,
    // as the end of this test shows.
    const junto = seguir(abrir({ ...corte, avaliacao_para_servico_id: 2 }), { tipo: 'cobrarJunto' });
    expect(enviar(pagar(junto))).toMatchObject({
      avaliacao_cobrar_junto: true,
      valor_pago: 0,
      pagamentos: [],
    });
    expect(lerValorConclusao(seguir(junto, { tipo: 'cobrarJunto' }))).toBe(90);
  });

  test('each way to pay is sent as what it is', () => {
    const cartao = { forma_pagamento: 'cartao_credito', parcelas: 3 } as const;
    // With two methods the summary says 'outro' with one instalment, and the 3 instalments stay on
    // the card's own row. valor_pago is 40 plus 50.
    expect(enviar(com({ valor: '40' }, { valor: '50', ...cartao }))).toMatchObject({
      forma_pagamento: 'outro',
      parcelas: 1,
      valor_pago: 90,
      pagamentos: [
        { forma_pagamento: 'pix', valor: 40, parcelas: 1, data_vencimento: null },
        { forma_pagamento: 'cartao_credito', valor: 50, parcelas: 3, data_vencimento: null },
      ],
      profissional_realizado_id: 4,
    });
    // A single row lends its method and instalments to the summary.
    expect(enviar(com(cartao))).toMatchObject({ forma_pagamento: 'cartao_credito', parcelas: 3 });
    // A courtesy settles the visit without money, so nothing counts as paid.
    expect(enviar(com({ forma_pagamento: 'cortesia' }))).toMatchObject({
      forma_pagamento: 'cortesia',
      valor_pago: 0,
    });
    // A debt isn't paid yet: the summary says 0, while the row keeps the 90 and its due date.
    expect(enviar(com({ forma_pagamento: 'fiado', data_vencimento: HOJE }))).toMatchObject({
      forma_pagamento: 'outro',
      valor_pago: 0,
      pagamentos: [{ valor: 90, data_vencimento: HOJE }],
    });
  });

  test('deductions are sent with what they really took; covered appointments send no payment', () => {
    // The row pays 20 because 90 less the credit of 50 and the 20 taken from the gift card leaves
    // just that.
    const estado = { ...com({ valor: '20' }), valeConclusao: { ...abrir(corte).valeConclusao, vale } };
    expect(enviar(estado, { credito, vale, valorDesejado: '20' })).toMatchObject({
      abatimento_avaliacao_id: 33,
      abatimento_avaliacao_valor: 50,
      vale_presente_codigo: 'VP1',
      vale_presente_valor: 20,
      valor_servicos_realizados: 90,
    });
    // For a professional the card is left out of the payload although the state holds it, and the
    // id from the context, 7, replaces the 4 of the booking.
    expect(enviar(estado, { credito, vale, papel: 'profissional' }, 7)).toMatchObject({
      vale_presente_codigo: null,
      vale_presente_valor: null,
      profissional_realizado_id: 7,
    });
    // Of the evaluation's credit only what the deposit has left to pay is used up; none where that has paid it all.
    for (const [sinal_valor_calculado, id, valor] of [
      [60, 33, 30],
      [90, null, null],
    ]) {
      // A deposit of 60 leaves 30 of the 90, so 30 of the credit's 50 is sent. A deposit of 90
      // leaves nothing, and the credit isn't named at all, so it isn't used up for nothing.
      const comSinal = pagar(abrir({ ...corte, sinal_valor_calculado, sinal_status: 'pago' }), { credito });
      expect(enviar(comSinal, { credito })).toMatchObject({
        abatimento_avaliacao_id: id,
        abatimento_avaliacao_valor: valor,
      });
    }
    // Two reasons for owing nothing, a package that covers the service and a series paid at once,
    // have to give the same payload.
    for (const pago of [
      { pacote_coberturas_reservadas: '1:100' },
      { valor_contratado_ocorrencia: 90, recorrencia_modelo_cobranca: 'pagamento_unico' },
    ]) {
      expect(enviar(pagar(abrir({ ...corte, ...pago })))).toMatchObject({
        pagamento_pacote: true,
        pagamentos: [],
        forma_pagamento: 'outro',
        valor_pago: 0,
      });
    }
  });

  test('whoever the visit is recorded with can be seen, also after leaving the team', () => {
    // The team holds just Rafael, with id 2; the booking always says Ana, and its professional's
    // id varies.
    const nomes = (id: number) =>
      quemPodeTerFeito([{ id: 2, nome: 'Rafael' }], {
        ...corte,
        profissional_id: id,
        profissional_nome: 'Ana',
      }).map(({ nome }) => nome);
    // Id 4 isn't in the team, so Ana is put in front. Id 2 is, and is not listed twice. Id 0
    // stands for nobody and adds no name.
    expect([nomes(4), nomes(2), nomes(0)]).toEqual([['Ana', 'Rafael'], ['Rafael'], ['Rafael']]);
  });

  test('every service performed is sent, not only the main one', () => {
    // Both booked services start as performed, without a tap by the user.
    expect(enviar(pagar(abrir(varios(150)))).servicos_realizados_ids).toEqual([1, 2]);
  });
});

test('the reply is told in the words of what it did', () => {
  const texto = (...args: Parameters<typeof resumirConclusao>) =>
    resumirConclusao(...args).replace(/\s/g, ' ');
  // A missing reply gets the general sentence instead of an error.
  expect(texto(null)).toBe('Pagamento, serviços realizados e financeiro foram atualizados com sucesso.');
  // Each part of the reply adds its own sentence, in a fixed order. The discount comes as the text
  // '10.5' and is still written as money.
  expect(
    texto({
      pacote: { utilizado: true },
      fidelidade_beneficio: { valor_desconto_aplicado: '10.5' },
      pagamento: { valor_fiado: 80, contas_receber_fiado: [{}] },
      fidelidade: { pontos: 1 },
      avaliacao: { disponivel: true, tipo: 'google' },
      whatsapp: { conclusao_enfileirada: true },
    }),
  ).toBe(
    '1 crédito(s) de pacote processado(s). Fidelidade: 1 benefício(s) aplicado(s) (R$ 10,50). ' +
      'R$ 80,00 lançado em A receber. Fidelidade: +1 ponto. Pedido de avaliação Google incluído no WhatsApp.',
  );
  // Damaged replies, such as lists that hold null, still make a text: the conclusion has succeeded.
  expect(texto({ fidelidade_beneficios: [null, { valor_desconto_aplicado: 5 }] as never })).toBe(
    'Fidelidade: 1 benefício(s) aplicado(s) (R$ 5,00).',
  );
  // A debt of 80 with an empty list of receivables means that the account is missing; one entry,
  // even an empty object as below, is enough to settle it.
  expect(faltaContaAReceber({ pagamento: { valor_fiado: 80, contas_receber_fiado: [] } })).toBe(true);
  expect(faltaContaAReceber({ pagamento: { valor_fiado: 80, contas_receber_fiado: [{}] } })).toBe(false);
});
