/*
 * Checks the rules of the product draft and of the gallery drag as plain functions, without
 * rendering anything. The draft tests cover what a change sends for touched and untouched fields,
 * the order of the warnings, and the purchase of a first stock. The drag tests cover where a photo
 * lands and which rows make room.
 */
import type { Produto } from '@/services/admin/produtos';

import { desvio, destinoDoArrasto } from './arrasto';
import { criarRascunho, produtoAlterado, produtoNovo, relatoProduto, validarProduto } from './rascunho';

/**
 * Passed in wherever a date matters, so the results don't depend on the day of the run.
 */
const HOJE = '2026-03-18';
/**
 * Has a stock below zero and flags as 0 and 1, which the payload must turn into booleans.
 */
const aberto: Produto = {
  id: 7,
  nome: 'Escova',
  categoria: 'Acessórios',
  sku: 'AUR-7',
  preco_custo: 12,
  preco_venda: 34.9,
  estoque_atual: -2,
  estoque_minimo: 2,
  ativo: 0,
  destaque: 1,
  exibir_no_agendamento: 0,
  foto_url: 'a.jpg',
  fotos: [{ url: 'a.jpg' }, { url: 'b.jpg' }],
};

test('what was left alone goes back as the server holds it now', () => {
  // The record as it stands at the save: the stock fell from -2 to -5, and the cost has three
  // decimals.
  const agora = {
    ...aberto,
    estoque_atual: -5,
    preco_custo: 12.345,
    descricao: 'Nova',
    fotos: [{ url: 'c.jpg' }],
  };
  // Only the name was edited. The stock of -5 has to survive, although a typed stock is cut off at
  // zero.
  const nome = produtoAlterado({ nome: ' Escova azul ' }, agora, null);
  expect(nome).toMatchObject({
    nome: 'Escova azul',
    categoria: 'Acessórios',
    sku: 'AUR-7',
    estoque_atual: -5,
    preco_custo: 12.345,
    descricao: 'Nova',
    foto_url: 'c.jpg',
    fotos: ['c.jpg'],
    preco_venda: 34.9,
    estoque_minimo: 2,
    ativo: false,
    destaque: true,
    exibir_no_agendamento: false,
  });
  expect(nome).not.toHaveProperty('registrar_compra_financeiro');
  // Edited fields win over the record: an emptied cost becomes 0, and the given photo order
  // decides the cover.
  const contado = produtoAlterado({ estoque: '9', minimo: '1200', custo: '', preco: '1.200,00' }, agora, [
    'b.jpg',
    'a.jpg',
  ]);
  expect(contado).toMatchObject({
    estoque_atual: 9,
    estoque_minimo: 1200,
    preco_custo: 0,
    preco_venda: 1200,
    foto_url: 'b.jpg',
    fotos: ['b.jpg', 'a.jpg'],
  });
});

test('what keeps a product from being saved, in order', () => {
  const novo = { ...criarRascunho(null, HOJE), nome: 'Pente', preco: '0' };
  const titulo = (campos: Partial<typeof novo>, criando = true) =>
    validarProduto({ ...novo, ...campos }, criando)?.titulo;
  const compra = { registrarCompra: true, estoque: '5' };
  expect(titulo({})).toBeUndefined();
  // Name and cost are both missing, and the cost is reported first. When changing a product there
  // is no first purchase, so the name comes up instead.
  expect(titulo({ ...compra, nome: '' })).toBe('Informe o custo da compra');
  expect(titulo({ ...compra, nome: '' }, false)).toBe('Informe o nome');
  expect(titulo({ preco: '' })).toBe('Preço inválido');
  expect(titulo({ custo: '1.200' })).toBe('Preço inválido');
  // Both prices share a title, so the field and the message show which one is meant.
  expect(validarProduto({ ...novo, preco: '1.200' }, true)).toMatchObject({
    campo: 'preco',
    mensagem: expect.stringContaining('Preço de venda: confira'),
  });
  const semDia = { compra: { ...novo.compra, data: 'ontem' }, custo: '2' };
  expect(titulo({ ...compra, ...semDia })).toBe('Data inválida');
  // Its field isn't on the screen.
  expect(titulo({ ...compra, ...semDia, estoque: '0' })).toBeUndefined();
  // With no units the typed "ontem" is ignored and today is sent, even with the switch still on.
  expect(produtoNovo({ ...novo, ...compra, ...semDia, estoque: '0' }, [], HOJE)).toMatchObject({
    registrar_compra_financeiro: true,
    compra_data: HOJE,
    compra_forma_pagamento: 'outro',
    foto_url: null,
  });
  // 4 × 12,50 = 50,00, with a non-breaking space after the currency sign.
  expect(relatoProduto({ ...novo, ...compra, estoque: '4', custo: '12,50' }, true).mensagem).toContain(
    'R$\u00a050,00',
  );
});

// 23 is under the minimum of 24. 113 / 76 rounds to 1 and 114 / 76 to 2. 900 would be 12 places
// and stops at the last, index 4; a negative drag stops at 0.
test.each([
  [23, 0],
  [24, 1],
  [113, 1],
  [114, 2],
  [900, 4],
  [-300, 0],
])('a drag of %p points from the first of five photos ends at %p', (dy, para) => {
  expect(destinoDoArrasto(dy, 0, 5)).toBe(para);
});

test('the photos between make room', () => {
  // Only the rows passed over move, by one step towards the gap; the dragged row itself gets 0.
  expect([0, 1, 2, 3].map((indice) => desvio(indice, 0, 2))).toEqual([0, -76, -76, 0]);
  expect([0, 1, 2, 3].map((indice) => desvio(indice, 3, 1))).toEqual([0, 76, 76, 0]);
});
