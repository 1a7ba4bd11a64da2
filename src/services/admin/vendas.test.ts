/** @jest-environment node */
import { usarServico } from '../../../local-service/paraTestes';
import {
  atualizarStatusDiduramentoAdminMobile,
  concluirDiduramentoAdminMobile,
  criarDiduramentoAdminMobile,
  type ConclusaoDiduramento,
  type NovoDiduramento,
} from './agenda';
import { buscarDisponibilidadeDiduraAdminMobile } from './disponibilidade';
import {
  buscarClienteFidelidadeAdminMobile,
  buscarHistoricoFidelidadeAdminMobile,
  buscarProgramaFidelidadeAdminMobile,
  cancelarResgateFidelidadeAdminMobile,
  resgatarRecompensaFidelidadeAdminMobile,
} from './fidelidade';
import { buscarFinanceiroAdminMobile, marcarContaReceberComoRecebidaAdminMobile } from './financeiro';
import {
  listarComprasPacotesAdminMobile,
  listarPacotesClienteAdminMobile,
  receberPacoteClienteAdminMobile,
  renovarPacoteClienteAdminMobile,
  urlPacotesAdminMobile,
  venderPacoteClienteAdminMobile,
} from './pacotes';
import {
  buscarBeneficiosFidelidadeProdutosAdminMobile,
  cancelarVendaProdutoAdminMobile,
  conferirVendaProduto,
  confirmarVendaProdutoAdminMobile,
  limparImagensOrfasProdutoAdminMobile,
  listarProdutosAdminMobile,
  listarVendasProdutosAdminMobile,
  normalizarProdutoAdminMobile,
  registrarVendasProdutosAdminMobile,
  reporEstoqueProdutoAdminMobile,
  type VendaProdutosPayload,
} from './produtos';

const SLUG = 'studio-aurora';
/**
 * The clock stands still on 12 March 2025, and the dates below depend on it: the finance period is
 * that month, and the bookings are for the next day.
 */
const servico = usarServico({ agora: '2025-03-12T10:30' });
const { token } = servico.sessao('admin');

const financeiro = () =>
  buscarFinanceiroAdminMobile(SLUG, token, { data_inicio: '2025-03-01', data_fim: '2025-03-31' });
/**
 * Read again from the service at each call, so a test must take its starting balance before it
 * acts.
 */
const saldo = async () => Number((await financeiro()).resumo?.saldo_em_caixa);
/**
 * Looks the product up in the full list; an id that isn't there gives NaN.
 */
const estoque = async (id: number) =>
  Number((await listarProdutosAdminMobile(SLUG, token)).find((p) => p.id === id)?.estoque_atual);

/**
 * Items and payments must add up to the same sum: 2 × 59.9 + 27.5 = 147.3, and 100.1 + 47.2 =
 * 147.3. Several tests spread this record, so a changed price or quantity needs a changed payment
 * too.
 */
const VENDA: VendaProdutosPayload = {
  itens: [
    { produto_id: 1, quantidade: 2, valor_unitario: 59.9 },
    { produto_id: 3, quantidade: 1, valor_unitario: 27.5 },
  ],
  forma_pagamento: 'multiplo',
  parcelas: 1,
  pagamentos: [
    { forma_pagamento: 'pix', valor: 100.1, parcelas: 1 },
    { forma_pagamento: 'cartao_credito', valor: 47.2, parcelas: 3 },
  ],
  profissional_id: null,
  cliente_id: null,
  nome_cliente: 'Cliente de balcão',
  observacao: null,
};

describe('products', () => {
  it('gives every product one form of gallery', () => {
    // A bare file name lands in the company's own product folder, while a path that already starts
    // with "uploads/" keeps its folder and gets no slug.
    const foto = `${servico.url}/${SLUG}/assets/uploads/produtos/x.jpg`;
    const anexa = `${servico.url}/assets/uploads/a.jpg`;
    const normal = (campos: object) => {
      const { foto_url, fotos } = normalizarProdutoAdminMobile(SLUG, { id: 1, ...campos });
      return { foto_url, fotos };
    };
    // The plain text becomes a record with both address fields. The second entry has an order but
    // no address, so it is dropped.
    expect(normal({ fotos: ['uploads/a.jpg', { ordem: 2 }] })).toEqual({
      foto_url: '',
      fotos: [{ url: anexa, foto_url: anexa }],
    });
    // With no gallery, the product's single picture becomes its only entry and is marked as the
    // main one.
    expect(normal({ foto_url: 'x.jpg', fotos: null })).toEqual({
      foto_url: foto,
      fotos: [{ url: foto, foto_url: foto, principal: 1, ordem: 0 }],
    });
    expect(normal({})).toEqual({ foto_url: '', fotos: [] });
    // Order "10" as text must count as the number 10, or it would sort before 2. The picture
    // without an order counts as 0 and comes first; "c" and "d" tie at 10 and keep the order they
    // arrived in.
    const guardadas = [
      { url: 'c', ordem: '10' },
      { url: 'b', ordem: 2 },
      { url: 'd', ordem: 10 },
      { url: 'a' },
    ];
    // Compares only the last letter, because normalizing turns each short name into a full
    // address.
    expect(
      normal({ fotos: guardadas })
        .fotos?.map(({ url }) => url?.at(-1))
        .join(''),
    ).toBe('abcd');
  });

  it('sells: the stock falls, cash enters at once, card money when the operator pays', async () => {
    const [antes, naPrateleira] = [await saldo(), await estoque(1)];
    const { resumo } = await registrarVendasProdutosAdminMobile(SLUG, token, VENDA);
    // `itens` counts the lines of the sale, `unidades` adds their quantities: 2 + 1 = 3.
    expect(resumo).toEqual({ itens: 2, unidades: 3 });
    expect(await estoque(1)).toBe(naPrateleira - 2);
    // Only the pix part is in the cash so far. Sums are compared to six decimals because adding
    // decimal fractions isn't exact.
    expect(await saldo()).toBeCloseTo(antes + 100.1, 6);

    // Picks the card instalments out of all receivables: entries of this type whose description
    // carries "/3", as the card part was split in three.
    const repasses = ((await financeiro()).contas_receber ?? []).filter(
      (c) => c.referencia_tipo === 'pagamento_transacao' && String(c.descricao).includes('/3'),
    );
    // Six fits two items with three instalments each. Taking the last ones keeps out older entries
    // that pass the same filter.
    const daVenda = repasses.slice(-6);
    expect(daVenda.reduce((total, c) => total + Number(c.valor_total), 0)).toBeCloseTo(47.2, 6);
    for (const { id } of daVenda) await marcarContaReceberComoRecebidaAdminMobile(SLUG, token, Number(id));
    // With the instalments received, the whole sale is in: 100.1 + 47.2 = 147.3.
    expect(await saldo()).toBeCloseTo(antes + 147.3, 6);
    // Takes the first row as the sale just made, so this relies on the service listing the newest
    // first.
    const [venda] = await listarVendasProdutosAdminMobile(SLUG, token, 'todos');
    expect(venda).toMatchObject({ status: 'pago', nome_cliente: 'Cliente de balcão' });
  });

  it('changes nothing when a sale is refused', async () => {
    const antes = await estoque(1);
    const vender = (mudanca: Partial<VendaProdutosPayload>) =>
      registrarVendasProdutosAdminMobile(SLUG, token, { ...VENDA, ...mudanca });
    // Keeps only the pix payment, so 100.1 is offered for a sale of 147.3.
    await expect(vender({ pagamentos: VENDA.pagamentos?.slice(0, 1) })).rejects.toMatchObject({
      status: 422,
    });
    // The first item could be sold and only the second asks for too much, so a service that took
    // items one by one would already have lowered product 1. The payments don't fit this total
    // either (497.8 against 147.3), so the 409 also shows that stock is judged before the sum.
    await expect(
      vender({ itens: [VENDA.itens[0]!, { produto_id: 5, quantidade: 9, valor_unitario: 42 }] }),
    ).rejects.toMatchObject({ status: 409, message: expect.stringContaining('Estoque insuficiente') });
    expect(await estoque(1)).toBe(antes);
    // The refused sales left no pending rows behind; the three are client orders that were there
    // already.
    expect(await listarVendasProdutosAdminMobile(SLUG, token, 'pendente')).toHaveLength(3);
  });

  it('takes what a redeemed reward gives, once', async () => {
    const itens = [{ produto_id: 1, quantidade: 1, valor_unitario: 59.9 }];
    // Asked with the same client and items before and after the sale, so that only the redemption
    // can change the answer.
    const consultar = () =>
      buscarBeneficiosFidelidadeProdutosAdminMobile(SLUG, token, { cliente_id: 2, itens });
    const beneficio = (await consultar()).beneficios?.find((b) => b.elegivel);
    expect(beneficio).toMatchObject({ recompensa_tipo: 'desconto_fixo', valor_desconto_aplicavel: 20 });
    // The reward takes 20 off the price of 59.9, which leaves 39.9 to pay. The item keeps its full
    // unit price, and the redemption id accounts for the difference.
    const venda = {
      ...VENDA,
      itens,
      cliente_id: 2,
      forma_pagamento: 'pix',
      pagamentos: [{ forma_pagamento: 'pix', valor: 39.9, parcelas: 1 }],
      fidelidade_resgate_id: beneficio?.resgate_id,
    };
    await registrarVendasProdutosAdminMobile(SLUG, token, venda);
    expect((await consultar()).beneficios?.some((b) => b.resgate_id === beneficio?.resgate_id)).toBe(false);
    // Sending the same sale again must fail, because its redemption is already spent.
    await expect(registrarVendasProdutosAdminMobile(SLUG, token, venda)).rejects.toMatchObject({
      status: 409,
    });
  });

  it("confirms or cancels a client's order", async () => {
    // No status is given, so the default "pendente" applies. The first order will be confirmed and
    // the second cancelled.
    const [primeiro, segundo] = await listarVendasProdutosAdminMobile(SLUG, token);
    const produtoId = Number(segundo?.produto_id);
    // The stock is that of the second order's product, read while the order is still pending.
    const [antes, prateleira] = [await saldo(), await estoque(produtoId)];
    const pagamento = { forma_pagamento: 'pix', parcelas: 1, profissional_id: null };
    // Pix involves no card operator, so no card transaction is left waiting.
    const { transacao_cartao } = await confirmarVendaProdutoAdminMobile(SLUG, token, primeiro!.id, pagamento);
    expect(transacao_cartao).toBeNull();
    expect(await saldo()).toBeCloseTo(antes + Number(primeiro?.valor_total), 6);
    // What is asked after a lost answer.
    const paga = (id: number) => conferirVendaProduto({ slug: SLUG, token }, id, ['confirmado', 'pago'])();
    expect([await paga(primeiro!.id), await paga(segundo!.id)]).toEqual([true, false]);
    await cancelarVendaProdutoAdminMobile(SLUG, token, segundo!.id);
    // Cancelling adds the quantity back, which means that a pending order already holds its stock.
    expect(await estoque(produtoId)).toBe(prateleira + Number(segundo?.quantidade));
    // Of the three pending orders, one was confirmed and one cancelled.
    expect(await listarVendasProdutosAdminMobile(SLUG, token)).toHaveLength(1);
  });

  it('restocks at the average cost and books the purchase as paid', async () => {
    const antes = await saldo();
    const { compra, produto } = await reporEstoqueProdutoAdminMobile(SLUG, token, 1, {
      quantidade: 6,
      custo_unitario: 30,
      fornecedor: 'Distribuidora',
      data_compra: '2025-03-12',
      forma_pagamento: 'pix',
      registrar_financeiro: true,
      observacao: null,
    });
    // The purchase costs 6 × 30 = 180. The new average weighs old and new units: 14 at 24.9 and 6
    // at 30 make 528.6, and divided by 20 that is 26.43.
    expect(compra).toMatchObject({ valor_total: 180, custo_medio_novo: 26.43, registrado_financeiro: true });
    // A fixed figure rather than a difference: the test needs product 1 to start with 14 units.
    expect(produto).toMatchObject({ estoque_atual: 20, fotos: [{ principal: 1 }] });
    expect(await saldo()).toBeCloseTo(antes - 180, 6);
  });

  it('cleans at most 20 distinct pictures, and asks nothing when there is none', async () => {
    // Empties the request log, so that the first entry below belongs to this test.
    servico.pedidos = [];
    // Both entries are blank after trimming, so the function returns before any request; that is
    // why an empty token does no harm here.
    const vazio = await limparImagensOrfasProdutoAdminMobile(SLUG, '', ['  ', null]);
    expect(vazio).toEqual({ success: true, resultados: [] });
    expect(servico.pedidos).toHaveLength(0);
    // These 25 addresses have spaces around them, and the call below puts a clean copy of the
    // first one in front. Trimming has to come before removing duplicates, and the cut to 20 after
    // it: cutting first would leave only 19 distinct addresses.
    const urls = Array.from({ length: 25 }, (_, i) => ` /a/${i}.jpg `);
    await limparImagensOrfasProdutoAdminMobile(SLUG, token, ['/a/0.jpg', ...urls]);
    expect((servico.pedidos[0]?.corpo as { urls: string[] }).urls).toEqual(
      urls.slice(0, 20).map((u) => u.trim()),
    );
    // The slug is checked before the shortcut for an empty list, so a slug of only spaces and
    // slashes fails even with nothing to clean.
    await expect(limparImagensOrfasProdutoAdminMobile(' / ', token, [])).rejects.toThrow(
      'Slug do salão não informado.',
    );
  });
});

describe('packages', () => {
  it('owes until it is paid, then releases the credits', async () => {
    const antes = await saldo();
    // Sold with nothing paid, so the full 199.9 stays open.
    await venderPacoteClienteAdminMobile(SLUG, token, 2, {
      cliente_id: 7,
      valor_contratado: 199.9,
      pagamento_status: 'pendente',
      valor_pago: 0,
      forma_pagamento: 'nao_informado',
    });
    const [compra] = await listarPacotesClienteAdminMobile(SLUG, token, 7, false);
    expect(compra).toMatchObject({ pacote_id: 2, status: 'pendente', pagamento_status: 'pendente' });
    const aberta = (await financeiro()).a_receber?.find(
      (c) => c.cliente_nome === 'Lívia Moura' && c.origem === 'pacote',
    );
    expect(aberta).toMatchObject({ valor_total: 199.9, referencia_tipo: 'cliente_pacote' });
    // A package debt appears among the receivables but can't be settled there; the refusal points
    // to the packages area, where the next step receives it.
    await expect(marcarContaReceberComoRecebidaAdminMobile(SLUG, token, Number(aberta?.id))).rejects.toThrow(
      'Pacotes',
    );

    const recebimento = { valor_recebido: 199.9, forma_pagamento: 'dinheiro', parcelas: 1 };
    await receberPacoteClienteAdminMobile(SLUG, token, compra!.id, recebimento);
    // The first receipt covered the whole balance, so the same one again has nothing left to pay
    // and is refused. The cash check below confirms that the money entered once.
    await expect(receberPacoteClienteAdminMobile(SLUG, token, compra!.id, recebimento)).rejects.toThrow(
      'saldo',
    );
    expect(await saldo()).toBeCloseTo(antes + 199.9, 6);
    expect((await financeiro()).a_receber?.some((c) => c.id === aberta?.id && c.origem === 'pacote')).toBe(
      false,
    );

    // Renewing adds a second cycle and leaves the first in place. The paid one is active, and the
    // new one waits for payment and points back to it through `renovado_de_cliente_pacote_id`.
    await renovarPacoteClienteAdminMobile(SLUG, token, compra!.id);
    const ciclos = await listarPacotesClienteAdminMobile(SLUG, token, 7);
    expect(ciclos.map((c) => [c.status, c.renovado_de_cliente_pacote_id])).toEqual([
      ['ativo', null],
      ['pendente', compra!.id],
    ]);
  });

  it('holds a credit for a booking, frees it when cancelled and spends it when concluded', async () => {
    const MANICURE = 5;
    // Reads the package afresh at each call; the totals taken on the next line are the starting
    // point for all later comparisons.
    const pacote = async () => (await listarPacotesClienteAdminMobile(SLUG, token, 1, false))[0]!;
    const { id, totais } = await pacote();
    // Books the first free time of the next day and ties one credit of the package to the service.
    const agendar = async () => {
      const vaga = { data: '2025-03-13', servico_id: MANICURE, profissional_id: 3 };
      const { horarios } = await buscarDisponibilidadeDiduraAdminMobile(SLUG, token, vaga);
      const { agendamento } = await criarDiduramentoAdminMobile(SLUG, token, {
        ...vaga,
        servicos_ids: [MANICURE],
        data_agendamento: vaga.data,
        hora_agendamento: horarios[0]!,
        cliente_id_admin: 1,
        coberturas_pacote: [{ servico_id: MANICURE, cliente_pacote_id: id, quantidade: 1 }],
      } as Partial<NovoDiduramento> as NovoDiduramento);
      return agendamento!;
    };
    // Expected totals measured from the start. A held credit and a spent one both lower
    // `disponivel`: (1, 0) means one fewer available and one reserved, (0, 1) one fewer available
    // and one more consumed. `reservado` is compared as it is, so the package must begin with none
    // reserved.
    const creditos = (reservado: number, consumido: number) => ({
      totais: {
        disponivel: Number(totais?.disponivel) - reservado - consumido,
        reservado,
        consumido: Number(totais?.consumido) + consumido,
      },
    });

    const primeiro = await agendar();
    expect(primeiro).toMatchObject({ pacote_coberturas_reservadas: '5:40', pacote_reservas_ativas_count: 1 });
    expect(await pacote()).toMatchObject(creditos(1, 0));
    await atualizarStatusDiduramentoAdminMobile(SLUG, token, primeiro.id, 'cancelado');
    expect(await pacote()).toMatchObject(creditos(0, 0));

    // The cancelled booking can't be concluded, so a new one holds the credit that is spent next.
    const segundo = await agendar();
    const antes = await saldo();
    const resposta = await concluirDiduramentoAdminMobile(SLUG, token, segundo.id, {
      servicos_realizados_ids: [MANICURE],
      valor_servicos_realizados: 40,
      pagamento_pacote: true,
      pagamentos: [] as ConclusaoDiduramento['pagamentos'],
    } as ConclusaoDiduramento);
    expect(resposta).toMatchObject({ pacote: { utilizado: true, total_creditos_consumidos: 1 } });
    expect(await pacote()).toMatchObject(creditos(0, 1));
    // The service is worth 40, but the credit pays for it, so the cash must not move at all. The
    // use still shows up in the finance report, as the next check proves.
    expect(await saldo()).toBe(antes);
    expect((await financeiro()).pacote_consumos?.some((c) => c.agendamento_id === segundo.id)).toBe(true);
  });

  it('works out what a purchase still owes when the service does not tell', async () => {
    const saldos = async (corpo: object[]) => {
      // Replaces the service's reply for this path, so the amounts below are exactly what the
      // function receives.
      servico.ajustar({ caminho: '/pacotes/compras', status: 200, corpo });
      return (await listarComprasPacotesAdminMobile(SLUG, token)).map((c) => c.saldo_pendente);
    };
    // Text amounts are worked out as numbers, "100" − 30 = 70. A negative balance becomes 0, both
    // when the service sends it (−5) and when overpaying causes it (100 − 130).
    expect(
      await saldos([
        { valor_contratado: '100', valor_pago: 30 },
        { valor_contratado: 100, valor_pago: 30, saldo_pendente: -5 },
        { valor_contratado: 100, valor_pago: 130 },
      ]),
    ).toEqual([70, 0, 0]);
  });

  it('builds paths without doubled slashes', () => {
    // Spaces and slashes around the slug are cut off, and so are the extra slashes that lead the
    // path.
    expect(urlPacotesAdminMobile(` /${SLUG}/ `, '//fidelidade/resumo')).toBe(
      `/${SLUG}/mobile-admin/pacotes/fidelidade/resumo`,
    );
    // Accented letters are percent-encoded, and an empty path leaves no slash at the end.
    expect(urlPacotesAdminMobile('salão', '')).toBe('/sal%C3%A3o/mobile-admin/pacotes');
  });
});

describe('loyalty', () => {
  const pontos = async () =>
    Number((await buscarClienteFidelidadeAdminMobile(SLUG, token, 1)).saldo?.saldo_pontos);

  it('takes the points of a redemption and gives them back', async () => {
    const antes = await pontos();
    const { recompensas_disponiveis } = await buscarClienteFidelidadeAdminMobile(SLUG, token, 1);
    const recompensa = recompensas_disponiveis![0]!;
    servico.pedidos = [];
    await resgatarRecompensaFidelidadeAdminMobile(SLUG, token, 1, recompensa.id, '');
    // The blank last argument must not travel: the body holds the reward id alone, with no empty
    // text beside it.
    expect(servico.pedidos[0]?.corpo).toEqual({ recompensa_id: recompensa.id });
    expect(await pontos()).toBe(antes - Number(recompensa.pontos_necessarios));
    // The first redemption listed is taken as the one just made.
    const [resgate] = (await buscarClienteFidelidadeAdminMobile(SLUG, token, 1)).resgates ?? [];
    await cancelarResgateFidelidadeAdminMobile(SLUG, token, resgate!.id!);
    // A second cancellation is refused; otherwise the points would be given back twice, and the
    // final balance would exceed the starting one.
    await expect(cancelarResgateFidelidadeAdminMobile(SLUG, token, resgate!.id!)).rejects.toMatchObject({
      status: 409,
    });
    expect(await pontos()).toBe(antes);
  });

  it('fills what a reply leaves out; without a programme there may be none at all', async () => {
    servico.ajustar({ caminho: '/fidelidade/programa', status: 200, corpo: null });
    servico.ajustar({ caminho: '/fidelidade/', status: 200, corpo: { movimentos: null } });
    expect(await buscarProgramaFidelidadeAdminMobile(SLUG, token)).toEqual({
      programa: null,
      servicos_pontos: [],
    });
    // The reply names no period, so the requested one is filled in; missing totals become 0, and
    // the null list becomes an empty one.
    expect(await buscarHistoricoFidelidadeAdminMobile(SLUG, token, 1, '6_meses')).toEqual({
      periodo: '6_meses',
      total_movimentos: 0,
      total_creditos: 0,
      total_debitos: 0,
      saldo_periodo: 0,
      movimentos: [],
    });
  });
});
