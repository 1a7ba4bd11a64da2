import { adicionarPagamento, type LinhasPagamento } from '@/components/pagamento/pagamentos';
import type { Cliente } from '@/services/admin/clientes';
import type { RegraPagamento } from '@/services/admin/empresa';
import type { Produto } from '@/services/admin/produtos';

import { beneficioEscolhido, calcularTotais, descricaoBeneficioProdutoVenda } from './beneficios';
import {
  iniciarVenda,
  reduzirVenda,
  somarVenda,
  subtotalDoItem,
  validarItens,
  type EventoVenda,
} from './estado';
import { calcularResumoCartaoProduto, montarPagamento, opcoesPagamento, validarPagamento } from './pagamento';
import { montarVenda, relatoVenda } from './registrar';
import { TEXTOS_PEDIDO, TEXTOS_VENDA } from './textos';

const oleo: Produto = { id: 4, nome: 'Óleo', preco_venda: 19.9, estoque_atual: 3, ativo: 1 };
const gratis: Produto = { id: 5, nome: 'Amostra', estoque_atual: 0, ativo: 1 };

const vender = (...eventos: EventoVenda[]) => eventos.reduce(reduzirVenda, iniciarVenda(oleo));
const quantidade = (texto: string): EventoVenda => ({
  tipo: 'item',
  produtoId: 4,
  campos: { quantidade: texto },
});

const valor = (texto: string): EventoVenda => ({ tipo: 'item', produtoId: 4, campos: { valor: texto } });

test('items: an emptied quantity counts once on its row, and not in the total', () => {
  const vazia = vender(quantidade(''));
  expect(subtotalDoItem(vazia.itens[0]!)).toBe(19.9);
  expect(somarVenda(vazia.itens)).toEqual({ unidades: 0, subtotal: 0 });
  const passo = (unidades: 1 | -1) =>
    vender(quantidade(''), { tipo: 'passo', produtoId: 4, unidades }).itens[0]!;
  expect([passo(1).quantidade, passo(-1).quantidade]).toEqual(['2', '1']);
  expect(vender({ tipo: 'produto', produto: oleo }).itens).toEqual([]);
});

test('what keeps products from being sold', () => {
  const titulo = (...eventos: EventoVenda[]) =>
    validarItens(vender(...eventos).itens, [oleo, gratis])?.titulo;
  expect(titulo()).toBeUndefined();
  expect(titulo({ tipo: 'remover', produtoId: 4 })).toBe('Selecione os produtos');
  expect(titulo(quantidade('3'))).toBeUndefined();
  expect(titulo(quantidade('0'))).toBe('Revise os produtos');
  for (const texto of ['1.200', '-5', '']) {
    expect(titulo(valor(texto))).toBe('Revise os produtos');
  }
  expect(titulo({ tipo: 'produto', produto: gratis })).toBe('Revise os produtos');
  expect(titulo(quantidade('5'))).toBe('Estoque insuficiente');
});

test('a reward lowers the total by what the server says, at most to nothing', () => {
  const beneficio = { resgate_id: 8, elegivel: true, valor_desconto_aplicavel: '30' };
  expect(calcularTotais(50, beneficio)).toMatchObject({ desconto: 30, totalAPagar: 20, coberto: false });
  expect(calcularTotais(20, beneficio)).toMatchObject({ desconto: 20, totalAPagar: 0, coberto: true });
  expect(calcularTotais(0, null).coberto).toBe(false);
  expect(beneficioEscolhido([{ ...beneficio, elegivel: false }], 8)).toBeNull();
  const descrever = (recompensa_tipo: string) =>
    descricaoBeneficioProdutoVenda({
      recompensa_tipo,
      percentual_desconto: '12.50',
      valor_desconto_aplicavel: 6.25,
    });
  expect(['brinde', 'desconto_percentual', 'desconto_fixo', 'Brinde'].map(descrever)).toEqual([
    '1x produto grátis',
    '12.5% de desconto · economia de R$\u00a06,25',
    'R$\u00a06,25 de desconto',
    'Benefício de Fidelidade',
  ]);
});

const pagar = (...linhas: [Parameters<typeof adicionarPagamento>[2], number][]): LinhasPagamento =>
  linhas.reduce<LinhasPagamento>((antes, [forma, valor]) => adicionarPagamento(antes, valor, forma), []);

test.each([
  [pagar(), 0.01, undefined],
  [pagar(), 100, 'Informe o pagamento'],
  [pagar(['pix', 100], ['dinheiro', 0]), 100, 'Valor inválido'],
  [pagar(['pix', 99.99]), 100, undefined],
  [pagar(['pix', 99.98]), 100, 'Ainda falta informar pagamento'],
  [pagar(['pix', 110]), 100, 'Pagamento acima do total'],
  [pagar(['cartao_debito', 60], ['cartao_credito', 40]), 100, 'Use apenas um cartão por pedido'],
])('payment %#: %p', (linhas, total, titulo) => {
  expect(validarPagamento(linhas, total, TEXTOS_PEDIDO)?.titulo).toBe(titulo);
});

test('an amount that can’t be read is named, whatever the sum', () => {
  const [linha, ...resto] = pagar(['dinheiro', 100], ['pix', 1.2]);
  const linhas = [{ ...linha!, valor: '100' }, ...resto.map((uma) => ({ ...uma, valor: '1.200' }))];
  expect(validarPagamento(linhas, 100, TEXTOS_VENDA)).toMatchObject({
    campo: 'pagamento-2',
    mensagem: expect.stringMatching(/^Pagamento 2 \(Pix\): confira/),
  });
});

test('what is sent tells one method, several, or a courtesy', () => {
  const enviar = (linhas: LinhasPagamento, total = 100) => montarPagamento(linhas, total, null);
  const emTres = pagar(['cartao_credito', 100]).map((linha) => ({ ...linha, parcelas: 3 }));
  expect(enviar(emTres)).toMatchObject({ forma_pagamento: 'cartao_credito', parcelas: 3 });
  expect(enviar(pagar(['pix', 50], ['dinheiro', 50]))).toMatchObject({
    forma_pagamento: 'multiplo',
    parcelas: 1,
  });
  expect(enviar(pagar(['pix', 50]), 0)).toMatchObject({ forma_pagamento: 'cortesia', pagamentos: [] });
});

test('card estimate: the fee by its fraction, the instalments in words', () => {
  const regra = {
    ativo: 1,
    forma_pagamento: 'cartao_debito',
    taxa_operadora_percentual: 1.99,
  } as RegraPagamento;
  expect(calcularResumoCartaoProduto(50, regra)).toMatchObject({ valorTaxa: 1, valorLiquido: 49 });
  const acrescimo = { ...regra, acrescimo_cliente_percentual: 5 };
  const [linha] = pagar(['cartao_credito', 100]).map((uma) => ({ ...uma, parcelas: 3 }));
  const { estimativa } = opcoesPagamento(TEXTOS_VENDA);
  expect(estimativa(linha!, acrescimo)?.linhas[0]).toBe('Cliente paga R$\u00a0105,00 · 3x de R$\u00a035,00');
  expect(estimativa(linha!, undefined)?.alerta).toBe(true);
});

test('a sale is on the client’s main record, until she is taken out of it', () => {
  const lia = { id: 9, cliente_id_principal: 31, nome: 'Lia' } as Cliente;
  const venda = (...clientes: (Cliente | null)[]) =>
    montarVenda(
      vender(...clientes.map((cliente): EventoVenda => ({ tipo: 'cliente', cliente }))),
      montarPagamento([], 0, null),
    );
  expect(venda(lia)).toMatchObject({ cliente_id: 31, nome_cliente: 'Lia' });
  expect(venda(lia, null)).toMatchObject({ cliente_id: null, nome_cliente: null });
});

test('a sale is sent with whom it was to and who sold it', () => {
  const itens = [{ produto_id: 4, quantidade: 2, valor_unitario: 1200 }];
  const venda = montarVenda(
    vender(quantidade('2'), valor('1.200,00'), {
      tipo: 'campos',
      campos: { vendedorId: 7, nomeAvulso: ' Lia ' },
    }),
    montarPagamento(pagar(['pix', 2400]), 2400, null),
  );
  expect(venda).toMatchObject({
    itens,
    profissional_id: '7',
    cliente_id: null,
    nome_cliente: 'Lia',
    observacao: null,
  });
  expect(relatoVenda(venda, 2400, undefined)).toEqual({
    titulo: 'Produto vendido',
    mensagem: '1 produto(s), 2 unidade(s) e 1 forma(s) de pagamento registradas.',
  });
});
