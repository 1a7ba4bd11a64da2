/*
 * Checks the functions that edit and sum payment rows: ids, what a change of method resets,
 * tolerance, unreadable amounts and the comb. The tests share one Pix row of 90 and work on copies
 * of it, so they don't depend on their order.
 */
import {
  acharValorIlegivel,
  adicionarPagamento,
  dentesPagamento,
  removerPagamento,
  somarPagamentos,
  trocarForma,
} from './pagamentos';

const [pix] = adicionarPagamento([], 90);

// Ids run 1, 2, 3. With row 1 gone, the next id is one above the highest left, 4; counting the
// rows would give 3 a second time.
test('rows stay apart after one was removed and another added, and the last one stays', () => {
  const tres = adicionarPagamento(adicionarPagamento([pix!], 1), 1);
  const linhas = adicionarPagamento(removerPagamento(tres, tres[0]!.id), 0, 'dinheiro');
  expect(new Set(linhas.map(({ id }) => id)).size).toBe(3);
  // The field of a row that has nothing left to take is empty, not "0,00".
  expect(linhas[2]).toMatchObject({ forma_pagamento: 'dinheiro', valor: '' });
  expect(removerPagamento([pix!], pix!.id)).toEqual([pix]);
});

// The rules come as 10, then 3, and 3 is expected: the preset instalments don't follow the order
// of the rules.
test('instalments and due date go with their method', () => {
  const regras = [10, 3].map((parcelas) => ({ forma_pagamento: 'cartao_credito', parcelas, ativo: 1 }));
  const credito3 = trocarForma(pix!, 'cartao_credito', regras);
  expect(credito3.parcelas).toBe(3);
  expect(trocarForma(credito3, 'cartao_debito', regras).parcelas).toBe(1);
  const fiado = { ...trocarForma(pix!, 'fiado', regras), data_vencimento: '2026-03-18' };
  expect(trocarForma(fiado, 'pix', regras).data_vencimento).toBe('');
});

// Against 90 the row leaves 0.01, above the default 0.009 but not above a tolerance of 0.01.
// Against 89.97 it is 0.02 too much, which exceeds that tolerance.
test('a cent apart is open, unless the area takes it as distributed', () => {
  const linhas = [{ ...pix!, valor: '89,99' }];
  expect(somarPagamentos(linhas, 90).situacao).toBe('falta');
  expect(somarPagamentos(linhas, 90, 0.01).situacao).toBe('distribuido');
  expect(somarPagamentos(linhas, 89.97, 0.01).situacao).toBe('excede');
});

// "1.200" is refused while "1.200,00" is read, so only 1200 of the 2400 count. An empty field is
// no mistake and isn't named.
test('an amount that can not be read counts for nothing and is named', () => {
  const linhas = [
    { ...pix!, valor: '1.200,00' },
    { ...pix!, id: 2, valor: '1.200' },
  ];
  expect(somarPagamentos(linhas, 2400)).toMatchObject({ somaPagamentos: 1200, situacao: 'falta' });
  expect(acharValorIlegivel(linhas)?.mensagem).toMatch(/^Pagamento 2 \(Pix\): confira/);
  expect(acharValorIlegivel([linhas[0]!, { ...pix!, valor: '' }])).toBeNull();
});

// 30 of 90 is a third of the 18 teeth: 6 take the colour of Pix and 12 stay open.
test('the comb gives each method its share, and leaves open what is missing', () => {
  const dentes = dentesPagamento([{ ...pix!, valor: '30' }], 90, 'vazio');
  expect(dentes.filter((cor) => cor === 'vazio')).toHaveLength(12);
});
