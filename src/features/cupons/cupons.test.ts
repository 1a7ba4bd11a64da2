/*
 * Exercises the pure rules and form conversions of coupons and gift cards, plus the `useAcoesVale`
 * hook with its outside effects mocked. Many cases send a stored record through its form and back,
 * to prove that saving without edits changes nothing it shouldn't. Tables of rows pin the
 * validation messages, where an empty string stands for no problem. Dates are passed in wherever
 * the result depends on the current day.
 */
import { renderHook } from '@testing-library/react-native';

import { abrirLink } from '@/lib/device/links';
import { separarValores } from '@/lib/dinheiro';
import type { Cupom } from '@/services/cupons';
import { confirmarPagamentoVale, type ValePresente } from '@/services/valePresente';

import {
  formularioDoCupom,
  gerarCodigo,
  mascararCodigo,
  payloadCupom,
  previaDesconto,
  problemaDoCupom,
} from './cupom/formulario';
import {
  filtrarCupons,
  quantidadeCupom,
  regrasDoCupom,
  servicosDoCupom,
  situacaoAgora,
  textoValidade,
} from './cupom/regras';
import { formularioDoSite, payloadSite, problemaDoSite } from './vale/formularioSite';
import {
  formularioDoVale,
  payloadEdicao,
  payloadVenda,
  pessoaDoCliente,
  problemaDoVale,
} from './vale/formularioVale';
import {
  descricaoMovimento,
  filtrarVales,
  isoMaisMeses,
  podeCancelarVenda,
  telefoneParaEnvio,
} from './vale/regras';
import { useAcoesVale } from './vale/useAcoesVale';

// Resolves to true without opening anything, so the link that was built can be inspected.
jest.mock('@/lib/device/links', () => ({ abrirLink: jest.fn(async () => true) }));
// Keeps the real module except for the one call that would reach the service.
jest.mock('@/services/valePresente', () => ({
  ...jest.requireActual('@/services/valePresente'),
  confirmarPagamentoVale: jest.fn(),
}));

/**
 * Currency formatting puts a no-break space after "R$"; it is swapped for a plain one so the
 * expected text can be typed normally.
 */
const semEspacoFixo = (texto: string) => texto.replaceAll('\u00a0', ' ');
/**
 * The value is a string, like a stored decimal. `ativo` is left out, so tests about state have to
 * set it or they get `inativo`.
 */
const cupom = (mais: Partial<Cupom> = {}): Cupom => ({
  id: 1,
  codigo: 'UNHAS15',
  tipo: 'percentual',
  valor: '12.5',
  ...mais,
});

describe('coupon', () => {
  // Valid as it stands, so each row below fails only through the fields it overrides.
  const novo = { ...formularioDoCupom(null), codigo: 'ABC', valor: '10' };

  test.each([
    ['O código precisa ter pelo menos 3 letras ou números.', { codigo: 'AB' }],
    ['Informe o valor do desconto.', { valor: '0' }],
    ['Informe o valor do desconto.', { valor: 'abc' }],
    ['Informe o valor do desconto.', { tipo: 'valor' as const, valor: '1.200' }],
    ['Valor mínimo inválido.', { valorMinimo: '1,2,3' }],
    ['Informe quantos cupons estarão disponíveis.', { limitado: true, limiteTotal: '0' }],
    ['', { limitado: true, limiteTotal: '5', valorMinimo: '' }],
  ])('"%s"', (problema, campos) =>
    expect(problemaDoCupom({ ...novo, ...campos })?.mensagem ?? '').toBe(problema),
  );

  test('an untouched coupon goes back as it came; nothing typed is no limit', () => {
    // The zeros stand for no limit and no minimum: they become empty fields and come back as null.
    // The start date loses its time on the way.
    const guardado = cupom({
      valor_minimo: 0,
      validade_inicio: '2025-03-01 00:00:00',
      limite_por_cliente: 0,
      servicos_ids: [4, 9],
      ativo: 1,
    });
    expect(payloadCupom(formularioDoCupom(guardado))).toMatchObject({
      valor: 12.5,
      valor_minimo: null,
      validade_inicio: '2025-03-01',
      validade_fim: null,
      limite_total: null,
      limite_por_cliente: null,
      servicos_ids: [4, 9],
      ativo: true,
    });
    expect(payloadCupom({ ...novo, tipo: 'valor', valor: '1.234,50' }).valor).toBe(1234.5);
    // Holds the whole payload, and `toEqual` is exact: a field dropped in either direction, or an
    // extra one such as `id` or `usos`, fails the test.
    const limitado = {
      codigo: 'EQUIPE8',
      descricao: 'Primeira visita',
      tipo: 'valor' as const,
      valor: 8.5,
      valor_minimo: 40,
      validade_inicio: '2025-03-01',
      validade_fim: '2025-04-30',
      limite_total: 50,
      limite_por_cliente: 1,
      canal: 'equipe',
      servicos_ids: [4],
      somente_primeira_visita: true,
      ativo: false,
    };
    expect(payloadCupom(formularioDoCupom({ id: 1, usos: 7, ...limitado }))).toEqual(limitado);
  });

  test('codes are typed in capitals and made without look-alikes', () => {
    expect(mascararCodigo('bem vindo 10')).toBe('BEMVINDO10');
    // Filtering for the codes that don't match, rather than asserting a boolean, makes a failure
    // print the offending ones.
    expect(
      Array.from({ length: 200 }, gerarCodigo).filter((c) => !/^PROMO[A-HJ-NP-Z2-9]{6}$/.test(c)),
    ).toEqual([]);
    expect([previaDesconto(novo), previaDesconto({ tipo: 'valor', valor: '' })]).toEqual([
      '10% OFF',
      'R$ — OFF',
    ]);
  });

  test('what is left of it, when it holds, and whom it is for', () => {
    expect(quantidadeCupom(cupom({ limite_total: 50, usos: 52 }))).toEqual({
      limite: 50,
      restantes: 0,
      parte: 1,
    });
    expect(quantidadeCupom(cupom({ usos: 4 }))).toBeNull();
    // The rows pin precedence as well as dates. The first is both expired and used up, the second
    // both used up and not yet started. The fourth starts and ends on the current day and is still
    // active.
    expect(
      [
        { validade_fim: '2025-12-30 00:00:00', limite_total: 1, usos: 1 },
        { validade_inicio: '2026-01-01', limite_total: 1, usos: 1 },
        { validade_inicio: '2026-01-01' },
        { validade_inicio: '2025-12-31 00:00:00', validade_fim: '2025-12-31' },
        { ativo: false },
      ].map((v) => situacaoAgora(cupom({ ativo: 1, ...v }), '2025-12-31')),
    ).toEqual(['vencido', 'esgotado', 'agendado', 'ativo', 'inativo']);
    // An end on the current day still reads "Hoje até"; one day earlier it is only "Até".
    expect(
      [
        {},
        { validade_fim: '2025-12-31 00:00:00' },
        { validade_fim: '2025-12-30' },
        { validade_inicio: '2025-01-01' },
      ].map((v) => textoValidade(cupom(v), '2025-12-31')),
    ).toEqual(['Sem prazo de validade', 'Hoje até 31/12/2025', 'Até 30/12/2025', '01/01/2025 até sem prazo']);
    expect(
      semEspacoFixo(
        regrasDoCupom(
          cupom({ canal: 'site', limite_por_cliente: 2, valor_minimo: 50, cliente_nome: 'João' }),
        ),
      ),
    ).toBe('Só site · 2x por cliente · mínimo R$ 50,00 · Pessoal: João');
    // Only service 1 is known, so 7 and 8 fall back to their ids and 9 is merely counted.
    const servicos = new Map([[1, { id: 1, nome: 'Corte' }]]);
    expect(servicosDoCupom(cupom({ servicos_ids: [1, 7, 8, 9] }), servicos)).toMatchObject({
      nomes: 'Corte, Serviço #7, Serviço #8',
      outros: 1,
    });
    expect(filtrarCupons([cupom({ cliente_nome: 'João' })], 'joao')).toHaveLength(1);
  });
});

describe('gift card', () => {
  // `usado` is 0 and not absent, because `podeCancelarVenda` refuses a card whose spent amount is
  // unknown.
  const vale = (mais: Partial<ValePresente> = {}): ValePresente => ({
    id: 1,
    codigo: 'VPAB12',
    situacao: 'ativo',
    usado: 0,
    ...mais,
  });

  // The row with a missing date also has an empty amount, which pins that the date is reported
  // before the amount. A buyer's name made of spaces counts as missing.
  test.each([
    ['Informe o valor do vale-presente.', { valor: '0,00' }],
    ['Informe o valor do vale-presente.', { valor: '1.200' }],
    ['Informe quem está comprando.', { comprador: { id: null, nome: '  ', telefone: '' } }],
    ['Escolha a data de validade.', { modoValidade: 'data' as const, validade: '', valor: '' }],
    ['', { valor: 'R$ 1.234,56' }],
  ])('"%s"', (problema, campos) => {
    const venda = {
      ...formularioDoVale(null),
      valor: '100,00',
      comprador: { id: 3, nome: 'Bia', telefone: '' },
    };
    expect(problemaDoVale({ ...venda, ...campos })?.mensagem ?? '').toBe(problema);
  });

  test('validity in calendar months, or as it was stored', () => {
    // Months count from 0, so this is 31 August. Six months on would be 31 February; 2026 has 28
    // days in that month, so the date rolls over to 3 March.
    const agosto = new Date(2025, 7, 31);
    expect(isoMaisMeses(6, agosto)).toBe('2026-03-03');
    // A stored validity goes back with its time part intact, unlike a coupon's dates, which are
    // cut to the day.
    const editado = formularioDoVale(vale({ validade: '2026-11-10 00:00:00' }));
    expect(payloadVenda(editado).validade).toBe('2026-11-10 00:00:00');
    expect(payloadVenda({ ...formularioDoVale(null, agosto), modoValidade: '6' }, agosto).validade).toBe(
      '2026-03-03',
    );
    expect(payloadVenda({ ...editado, modoValidade: 'sem' }).validade).toBeNull();
    expect(payloadEdicao(formularioDoVale(vale({ validade: null }))).validade).toBeNull();
  });

  test('each is booked on its own account: who buys it, who gets it, and how it was paid', () => {
    // Buyer and recipient differ in id, name and phone, so a mix-up between the two would show.
    const venda = {
      ...formularioDoVale(null),
      valor: '150,00',
      forma: 'dinheiro',
      comprador: { id: 3, nome: 'Bia', telefone: '(11) 93333-3333' },
      presenteado: { id: 5, nome: 'Ana', telefone: '(11) 95555-5555' },
    };
    expect(payloadVenda(venda)).toMatchObject({
      valor: 150,
      forma_pagamento: 'dinheiro',
      comprador_cliente_id: 3,
      comprador_nome: 'Bia',
      comprador_telefone: '(11) 93333-3333',
      presenteado_cliente_id: 5,
      presenteado_nome: 'Ana',
      presenteado_telefone: '(11) 95555-5555',
    });
    // What may still change after a sale. The exact comparison below proves that the buyer's
    // fields stay out of an edit.
    const editavel = {
      presenteado_cliente_id: 5,
      presenteado_nome: 'Ana',
      presenteado_telefone: '(11) 95555-5555',
      mensagem: 'Feliz dia!',
      validade: '2026-11-10',
      observacao: 'Retira na loja',
    };
    const vendido = vale({
      ...editavel,
      comprador_cliente_id: 3,
      comprador_nome: 'Bia',
      comprador_telefone: '(11) 93333-3333',
    });
    expect(payloadEdicao(formularioDoVale(vendido))).toEqual(editavel);
    // The recipient's phone comes first, a blank one falls back to the buyer's, and with neither
    // there is null.
    expect(
      [vendido, { ...vendido, presenteado_telefone: ' ' }, vale()].map((v) => telefoneParaEnvio(v)),
    ).toEqual(['(11) 95555-5555', '(11) 93333-3333', null]);
  });

  test('the code goes to whom the gift is for; an order of the site is booked as paid by Pix', async () => {
    // Runs the action at once, which leaves the panel's own handling out of the test.
    const acoes = { executar: (_: string, { chamar }: { chamar: () => unknown }) => chamar() };
    // Holds just what these two actions need, hence the cast through `unknown`.
    const tela = { slug: 'aurora', token: 't', acoes } as unknown as Parameters<typeof useAcoesVale>[0];
    const { result } = renderHook(() => useAcoesVale(tela, () => {}));
    // The two phones differ so that the link shows whose was used; the country code 55 is expected
    // in front of it.
    const pedido = vale({ id: 7, presenteado_telefone: '11955555555', comprador_telefone: '11933333333' });
    await result.current.enviarWhatsapp(pedido);
    expect(abrirLink).toHaveBeenCalledWith(expect.stringMatching(/^https:\/\/wa\.me\/5511955555555\?/));
    await result.current.confirmar(pedido);
    expect(confirmarPagamentoVale).toHaveBeenCalledWith('aurora', 't', 7, 'pix');
  });

  test('a chosen client is the person of the main record, with a phone that loses its country code only', () => {
    // A main record id of 0 means that the client is its own main record, so id 9 is kept.
    const ana = { id: 9, cliente_id_principal: 0, nome: 'Ana', telefone: '5531988887777' };
    // A merged client takes the id and phone of the main record. In both phones only the leading
    // 55 goes; the area code 31 stays.
    const unida = { ...ana, cliente_id_principal: 31, telefone_principal: '5531955556666' };
    expect([ana, unida].map(pessoaDoCliente)).toEqual([
      { id: 9, nome: 'Ana', telefone: '(31) 98888-7777' },
      { id: 31, nome: 'Ana', telefone: '(31) 95555-6666' },
    ]);
  });

  test('found by code however it is typed, and by whose it is; a sale can be taken back while nothing was spent', () => {
    // Punctuation in a code search is ignored, yet a search of nothing but punctuation must not
    // match every card.
    expect([filtrarVales([vale()], 'ab-12'), filtrarVales([vale()], '-')].map((l) => l.length)).toEqual([
      1, 0,
    ]);
    // Name words match in any order, the phone matches with its country code, and the code by a
    // lower-case part. The card coded "X" proves that the others are filtered out.
    const dela = vale({ comprador_nome: 'Ana Paula de Souza', comprador_telefone: '(11) 98765-4321' });
    for (const busca of ['souza ana', '+55 11 98765-4321', 'vpab'])
      expect(filtrarVales([vale({ codigo: 'X' }), dela], busca)).toEqual([dela]);
    // A single cent spent, an unknown spent amount or a sale still waiting for payment rules out
    // cancelling; having expired does not.
    expect(
      [{}, { usado: 0.01 }, { usado: undefined }, { situacao: 'aguardando' }, { situacao: 'vencido' }].map(
        (v) => podeCancelarVenda(vale(v)),
      ),
    ).toEqual([true, false, false, false, true]);
    const uso = {
      id: 1,
      agendamento_id: 4,
      cliente_nome: 'Clara',
      data_agendamento: '2025-11-19',
      hora_agendamento: '14:00',
    };
    expect(descricaoMovimento(uso)).toBe('Atendimento · Clara · 19/11/2025 14:00');
  });

  test("the site's limits: proposed once, cleared for good, and never guessed", () => {
    // Without a stored configuration the form proposes amounts, but the sale on the site starts
    // switched off.
    expect(formularioDoSite(null)).toMatchObject({
      site_ativo: false,
      valor_minimo: '30,00',
      valor_maximo: '1000,00',
      valores: '50, 100, 150, 200',
    });
    // A stored null or 0 is a limit that was cleared, so the field stays empty instead of getting
    // the proposal back.
    const config = { valor_minimo: null, valor_maximo: 0, valores: [25.5, 100], permitir_valor_livre: true };
    const limpo = formularioDoSite(config);
    expect(limpo).toMatchObject({ valor_minimo: '', valor_maximo: '', valores: '25,5, 100' });
    expect(payloadSite({ ...limpo, valor_minimo: '1.500,00' }, config)).toMatchObject({
      valor_minimo: 1500,
      valor_maximo: null,
    });
    // A typed 0 is sent as 0, whereas an empty field is sent as null.
    expect(payloadSite({ ...limpo, valor_minimo: '0' }, config).valor_minimo).toBe(0);
    expect(problemaDoSite({ ...limpo, valor_maximo: 'mil' }, config)?.mensagem).toBe(
      'Valor máximo inválido.',
    );
    // With free amounts off, the text in the limit fields is neither checked nor sent: "mil"
    // raises no problem and the stored 30 goes back.
    const oculto = { ...limpo, permitir_valor_livre: false, valor_minimo: 'mil' };
    expect(problemaDoSite(oculto, config)).toBeNull();
    expect(payloadSite(oculto, { ...config, valor_minimo: 30 }).valor_minimo).toBe(30);
  });

  // A comma can be a decimal mark or a separator. "150,00" is one amount, while "50,100,150" is
  // three. A dot before three digits without decimals, as in "1.000", is refused rather than read
  // as 1 or 1000, and null marks such a refusal.
  test.each([
    ['25,5, 100', '25.5, 100'],
    ['500, 1.000,00', '500, 1000'],
    ['1.200,00', '1200'],
    ['150,00', '150'],
    ['25,50; R$ 100', '25.5, 100'],
    ['50,100,150', '50, 100, 150'],
    ['50 100,', '50, 100'],
    ['', ''],
    ['500, 1.000', null],
    ['50, mil', null],
  ])('suggested amounts typed as "%s" are sent, and read by the service, as "%s"', (valores, enviados) => {
    const config = { valores: [25.5, 100] };
    const formulario = { ...formularioDoSite(config), valores };
    expect(payloadSite(formulario, config).valores).toBe(enviados);
    expect(problemaDoSite(formulario, config)?.campo).toBe(enviados === null ? 'valores' : undefined);
    // Splitting the sent text again must give the same amounts, so the service's reading can't
    // differ from what was typed.
    if (enviados !== null) expect(separarValores(enviados).join(', ')).toBe(enviados);
  });

  test('suggestions stored as a text go back untouched', () => {
    // Typed by hand, "1.000" would be refused; stored text that wasn't edited is sent back
    // verbatim.
    const config = { valores: '50,100,1.000' };
    expect(payloadSite(formularioDoSite(config), config).valores).toBe('50,100,1.000');
  });
});
