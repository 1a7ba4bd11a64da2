/*
 * Checks the plain functions of the products area with small made-up records: low stock, search
 * and categories, the figures, restocking, and the labels of sales. Each record starts from one
 * active product and adds just the fields that its case needs, so a field left out stands for one
 * the server did not send. The restock cases follow a form from criarReposicao through preview,
 * check and payload to the closing message.
 */
import type { Produto } from '@/services/admin/produtos';

import { lerDataCompra } from './compra';
import { categoriasDe, filtrarProdutos, type FiltrosProdutos } from './listas';
import { fotoDoProduto, indicadores, isBaixoEstoque, margemDoProduto } from './produto';
import {
  criarReposicao,
  montarReposicao,
  preverReposicao,
  relatoReposicao,
  validarReposicao,
} from './reposicao';
import { dataDaVenda, nomeDoPagamento, situacaoDaVenda, situacaoDoPagamento } from './vendas';

/**
 * The fields come last, so a case can replace even the id or make the product inactive.
 */
const produto = (campos: Partial<Produto>): Produto => ({ id: 1, nome: 'Pomada', ativo: 1, ...campos });

// A missing stock counts as 0, which is why a minimum of "2,5" alone is already running out. Flags
// arrive as numbers or as texts, and '0' has to mean off although it is a truthy string.
test.each([
  [{ estoque_atual: 3, estoque_minimo: 3 }, true],
  [{ estoque_atual: 4, estoque_minimo: 3 }, false],
  [{ estoque_minimo: '2,5' }, true],
  [{ estoque_atual: -2, estoque_minimo: 0 }, false],
  [{ estoque_atual: 0, estoque_minimo: 3, ativo: '0' }, false],
  [{ estoque_atual: 0, estoque_minimo: 3, ativo: '1' }, true],
])('running out: %p is %p', (campos, esperado) => {
  expect(isBaixoEstoque(produto(campos))).toBe(esperado);
});

test('the list is searched by words in any order, and one category has many spellings', () => {
  const lista = [
    produto({ id: 1, nome: 'Café em pó', categoria: 'Copa', ativo: null }),
    produto({ id: 2, nome: 'Pomada', categoria: 'Barbearia ', sku: 'PO-1', estoque_minimo: 2 }),
    produto({ id: 3, nome: 'Óleo', categoria: 'barbeária', descricao: 'para barba e cabelo' }),
  ];
  // Starts from filters that let everything through, so each expectation below shows the effect of
  // the one it names.
  const achar = (filtros: Partial<FiltrosProdutos>) =>
    filtrarProdutos(lista, { buscaProduto: '', filtroEstoque: 'todos', filtroCategoria: '', ...filtros }).map(
      ({ id }) => id,
    );
  expect(achar({ buscaProduto: '  ' })).toEqual([1, 2, 3]);
  expect(achar({ buscaProduto: 'cafe' })).toEqual([1]);
  // Two spaces must not make an empty word. "oleo" is found in the name and "barba" in the
  // description, while "Barbearia" does not contain "barba".
  expect(achar({ buscaProduto: 'barba  oleo' })).toEqual([3]);
  expect(achar({ filtroCategoria: 'Barbearia' })).toEqual([2, 3]);
  expect(achar({ filtroEstoque: 'inativos' })).toEqual([1]);
  // Product 2 has no stock and a minimum of 2. Product 1 is inactive and product 3 has no minimum,
  // so neither can run out.
  expect(achar({ filtroEstoque: 'baixo_estoque' })).toEqual([2]);
  // The list of categories trims but keeps both spellings, unlike the filter, which treats them as
  // one.
  expect(categoriasDe(lista)).toEqual(['Barbearia', 'barbeária', 'Copa']);
});

test("figures: the server's own, and the list's where it sends none", () => {
  const lista = [produto({ estoque_atual: 1, estoque_minimo: 3 }), produto({ ativo: 0 })];
  // A 0 from the server counts as no figure: baixo_estoque is then counted from the list, where
  // one product has 1 unit against a minimum of 3.
  expect(indicadores({ total_produtos: '9', baixo_estoque: 0 }, lista)).toEqual({
    total: 9,
    ativos: 1,
    baixoEstoque: 1,
    receitaMes: 0,
    vendasMes: 0,
  });
  expect(margemDoProduto(produto({ preco_custo: 5 })).percentual).toBeNull();
  // Sold at 8 with a cost of 10, a unit loses 2, and -2 / 8 is -25%. The percentage is of the
  // price, not of the cost.
  expect(margemDoProduto(produto({ preco_venda: '8', preco_custo: '10,00' }))).toMatchObject({
    margem: -2,
    percentual: -25,
  });
  expect(fotoDoProduto({ fotos: [{ url: ' a ' }], foto_url: 'b' })).toBe('a');
});

// First row: 10 units at 3 and 10 at 5 are worth 80, and 80 / 20 gives an average of 4. The row
// with an empty quantity leaves stock and average as they were.
test.each([
  // stock, average cost, units, unit cost: new stock, new average, total
  [10, 3, '10', '5', 20, 4, 50],
  [0, 8, '2', '5', 2, 5, 10],
  // Units that were sold before they came have no part in the average.
  [-2, 8, '6', '5', 4, 5, 30],
  [4, 8, '', '5', 4, 8, 0],
  [4, 8, '1200', '1.200,00', 1204, (32 + 1440000) / 1204, 1440000],
])(
  'restock of %p at %p with %p at %p',
  (estoque, custo, quantidade, unitario, novoEstoque, custoMedio, total) => {
    const atual = produto({ estoque_atual: estoque, preco_custo: custo });
    const reposicao = { ...criarReposicao(atual), quantidade, custo: unitario };
    expect(preverReposicao(atual, reposicao)).toEqual({ novoEstoque, custoMedio, total });
  },
);

test('a restock is an expense only if it was said so', () => {
  const base = {
    ...criarReposicao(produto({ preco_custo: 2 }), '2026-03-18'),
    quantidade: '3',
    custo: '1.200,00',
  };
  const compra = {
    fornecedor: ' Casa da Tesoura ',
    data: '2026-03-02',
    forma: 'pix',
    observacao: 'Nota 7',
  } as const;
  // Every purchase detail is filled in, yet registrar_financeiro stays false: only the form's own
  // switch sets it.
  expect(montarReposicao({ ...base, compra })).toEqual({
    quantidade: 3,
    custo_unitario: 1200,
    fornecedor: 'Casa da Tesoura',
    data_compra: '2026-03-02',
    forma_pagamento: 'pix',
    registrar_financeiro: false,
    observacao: 'Nota 7',
  });
  expect(montarReposicao({ ...base, registrar: true }).registrar_financeiro).toBe(true);
});

test('a restock needs units, a cost, and a day of the calendar', () => {
  const base = { ...criarReposicao(produto({ preco_custo: 2 })), quantidade: '3' };
  const titulo = (campos: Partial<typeof base>) => validarReposicao({ ...base, ...campos })?.titulo;
  expect(titulo({})).toBeUndefined();
  expect(titulo({ quantidade: '0' })).toBe('Quantidade inválida');
  // "1.200" is refused although "1.200,00" is read as 1200 above. Without cents the point is not
  // accepted as a thousands separator.
  for (const custo of ['', '1.200', '-2']) expect(titulo({ custo })).toBe('Custo inválido');
  expect(titulo({ custo: '0' })).toBeUndefined();
  expect(titulo({ custo: '0', registrar: true })).toBe('Informe o custo da compra');
  expect(titulo({ compra: { ...base.compra, data: '18/03/2026' } })).toBe('Data inválida');
  // An empty date takes the day given as the second argument, one that the calendar lacks gives
  // null, and spaces around a good one are dropped.
  expect(['', '2026-02-30', ' 2026-02-28 '].map((data) => lerDataCompra(data, 'hoje'))).toEqual([
    'hoje',
    null,
    '2026-02-28',
  ]);
  // The expected text has no-break spaces after R$, so an ordinary space there would fail the
  // comparison.
  expect(
    relatoReposicao(1, { compra: { custo_medio_novo: 4, registrado_financeiro: true, valor_total: '5' } })
      .mensagem,
  ).toBe(
    '1 unidade adicionada ao produto. Novo custo médio: R$\u00a04,00 · R$\u00a05,00 registrado em Contas Pagas.',
  );
});

test('a sale tells its state, its day and where its money is', () => {
  // A known state is recognised despite case and spaces, an unknown one is shown with its
  // underscores opened, and a missing one is just a sale.
  const estados = [' Confirmado ', 'em_analise', null].map((status) => situacaoDaVenda({ status }).texto);
  expect(estados).toEqual(['Aguardando repasse', 'em analise', 'Venda']);
  expect(dataDaVenda({ id: 1, criado_em: '2026-03-09 14:30:00' })).toBe('09/03/2026');
  expect(dataDaVenda({ id: 1 })).toBe('-');
  expect(nomeDoPagamento({ forma_pagamento: 'cartao_credito', parcelas: 3 })).toBe('Crédito · 3x');
  expect(nomeDoPagamento({ forma_pagamento: 'fiado' })).toBe('Outro');
  expect(situacaoDoPagamento({ status: 'PAGO', pago_em: '2026-03-09' })).toBe('Recebido em 09/03/2026');
  // Paid but without a day, there is no date to tell, so the status itself is shown.
  expect(situacaoDoPagamento({ status: 'pago' })).toBe('pago');
  expect(situacaoDoPagamento({ status: 'a_receber' })).toBe('Aguardando repasse da operadora');
  expect(situacaoDoPagamento({})).toBe('Registrado');
});
