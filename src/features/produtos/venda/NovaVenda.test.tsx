import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';
import { seguir, tocar } from '@/testes/tocar';

import { usarServico } from '../../../../local-service/paraTestes';

const servico = usarServico();

test('a sale whose answer got lost is not made twice unasked', async () => {
  const vendas = () => servico.pedidos.filter(({ caminho }) => caminho.endsWith('/vendas/lote')).length;
  abrirTela('/admin-produtos');
  await tocar('Vender');
  await seguir('Continuar', 'Quem realizou a venda?');
  await tocar(/^Ana Beatriz/, 'radio');
  await seguir('Continuar', 'Como o cliente pagou?');
  await tocar('Pix', 'checkbox');
  await seguir('Continuar', 'Revise antes de confirmar');

  servico.ajustar({ caminho: '/vendas/lote', status: 0 });
  await seguir('Confirmar venda', /Antes de repetir, confira o histórico de vendas\.$/);
  await tocar('Ok, entendi');
  await tocar('Confirmar venda');
  expect(await screen.findByText('Tentar de novo?')).toBeTruthy();
  expect(vendas()).toBe(1);
  await tocar('Repetir');
  expect(await screen.findByText('Produto vendido')).toBeTruthy();
  expect(vendas()).toBe(2);
});

test('who was looked for, but not picked, is the buyer; without an answer that may have been anybody', async () => {
  abrirTela('/admin-produtos');
  const venderA = async (comprador: string, escolhida?: RegExp) => {
    await tocar('Vender');
    await seguir('Continuar', 'Quem realizou a venda?');
    fireEvent.changeText(await screen.findByLabelText(/^Localizar cliente/), comprador);
    if (escolhida) await tocar(escolhida);
    await seguir('Continuar', 'Como o cliente pagou?');
    await tocar('Pix', 'checkbox');
    await seguir('Continuar', 'Revise antes de confirmar');
  };
  await venderA('beatriz');
  expect(screen.getByText(/beatriz/)).toBeTruthy();
  servico.ajustar({ caminho: '/vendas/lote', status: 0 });
  await seguir('Confirmar venda', /Antes de repetir/);
  const { corpo } = servico.pedidos.filter(({ caminho }) => caminho.endsWith('/vendas/lote'))[0]!;
  expect(corpo).toMatchObject({ cliente_id: null, nome_cliente: 'beatriz' });
  await tocar('Ok, entendi');
  await tocar('Fechar');

  // Hers doesn't end the doubt: only the next one without a client does.
  for (const escolhida of [/^Beatriz Nogueira/, undefined]) {
    await venderA('beatriz', escolhida);
    await seguir('Confirmar venda', /^Não sabemos se uma tentativa anterior deu certo/);
    await tocar('Repetir');
    await screen.findByText('Produto vendido');
    await tocar('Ok, entendi');
  }
});

test('a product that a colleague has deleted leaves the sale, whose payment is then too much', async () => {
  abrirTela('/admin-produtos');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Vender' }))[0]!);
  await tocar(/^Creme de mãos/, 'checkbox');
  await seguir('Continuar', 'Quem realizou a venda?');
  await seguir('Continuar', 'Como o cliente pagou?');
  await tocar('Pix', 'checkbox');
  await seguir('Continuar', 'Revise antes de confirmar');

  const corpo = [{ id: 1, nome: 'Shampoo', preco_venda: 59.9, estoque_atual: 5, ativo: 1 }];
  servico.ajustar({ caminho: '/vendas/lote', status: 409, corpo: { error: 'Produto excluído.' } });
  servico.ajustar({ caminho: '/produtos$', metodo: 'GET', status: 200, corpo });
  await seguir('Confirmar venda', 'Produto excluído.');
  await tocar('Ok, entendi');
  expect(await screen.findAllByText('1 produto(s) · 1 unidade(s)')).not.toHaveLength(0);
  await seguir('Confirmar venda', 'Pagamento acima do total');
});

test("a client's order is paid with that client's rewards, and stays with who sold it", async () => {
  const pedido = { id: 38, status: 'pendente', origem: 'cliente_agendamento', produto_id: 1, quantidade: 1 };
  const corpo = [{ ...pedido, valor_unitario: 59.9, valor_total: 59.9, cliente_id: 3, profissional_id: 2 }];
  // The orders and the history are read side by side.
  servico.ajustar({ caminho: '/produtos/vendas$', metodo: 'GET', status: 200, corpo, vezes: 2 });
  abrirTela('/admin-produtos');
  await tocar(/^Pedidos/, 'radio');
  await tocar('Confirmar pedido 38');
  await seguir('Continuar', 'Quem realizou a venda?');
  await seguir('Continuar', 'Como o cliente pagou?');
  await tocar('Pix', 'checkbox');
  await seguir('Continuar', 'Revise antes de confirmar');
  await tocar('Confirmar pedido');
  await screen.findByText('Pedido confirmado');
  const enviados = (fim: string) =>
    servico.pedidos.filter(({ caminho }) => caminho.endsWith(fim)).map((p) => p.corpo);
  expect(enviados('/fidelidade-beneficios')).toEqual([expect.objectContaining({ cliente_id: 3 })]);
  expect(enviados('/38/confirmar')).toEqual([expect.objectContaining({ profissional_id: '2' })]);
});

test('who already is the client of the sale is no change: the payments stay', async () => {
  abrirTela('/admin-produtos');
  await tocar('Vender');
  await seguir('Continuar', 'Quem realizou a venda?');
  fireEvent.changeText(await screen.findByLabelText('Nome avulso (opcional)'), 'Rita');
  await seguir('Continuar', 'Como o cliente pagou?');
  await tocar('Pix', 'checkbox');
  await seguir('Voltar', 'Quem realizou a venda?');
  await tocar(/^Venda sem cliente/, 'radio');
  expect(screen.getByDisplayValue('Rita')).toBeTruthy();
  await seguir('Continuar', 'Como o cliente pagou?');
  await seguir('Continuar', 'Revise antes de confirmar');
});

test('a reward that a colleague has used meanwhile leaves the sale, whose payment is then too little', async () => {
  abrirTela('/admin-produtos');
  await tocar('Vender');
  await seguir('Continuar', 'Quem realizou a venda?');
  fireEvent.changeText(await screen.findByLabelText(/^Localizar cliente/), 'beatriz');
  await tocar(/^Beatriz Nogueira/);
  await tocar(/^15% em produtos/, 'checkbox');
  await seguir('Continuar', 'Como o cliente pagou?');
  await tocar('Pix', 'checkbox');
  await seguir('Continuar', 'Revise antes de confirmar');
  // Refused for something else, it keeps the reward, also where that can't be read again.
  servico.ajustar({ caminho: '/vendas/lote', status: 409, corpo: { error: 'Estoque insuficiente.' } });
  servico.ajustar({ caminho: '/fidelidade-beneficios', status: 500 });
  await seguir('Confirmar venda', 'Estoque insuficiente.');
  await servico.ajustesUsados();
  await tocar('Ok, entendi');
  servico.ajustar({ caminho: '/vendas/lote', status: 409, corpo: { error: 'Benefício já utilizado.' } });
  servico.ajustar({ caminho: '/fidelidade-beneficios', status: 200, corpo: { beneficios: [] } });
  await seguir('Confirmar venda', 'Benefício já utilizado.');
  await tocar('Ok, entendi');
  await seguir('Confirmar venda', 'Ainda falta informar pagamento');
});

test('a login that ended during the sale leads to the start, once its user lets the sale go', async () => {
  const { caminho } = abrirTela('/admin-produtos');
  await tocar('Vender');
  await seguir('Continuar', 'Quem realizou a venda?');
  servico.ajustar({ caminho: '/fidelidade-beneficios', status: 401, corpo: { error: 'Expirou.' }, vezes: 2 });
  fireEvent.changeText(await screen.findByLabelText(/^Localizar cliente/), 'beatriz');
  await tocar(/^Beatriz Nogueira/);
  await tocar('Tentar novamente');
  await screen.findByText('Sair sem salvar?');
  expect(caminho()).toBe('/admin-produtos');
  await tocar('Sair sem salvar');
  await waitFor(() => expect(caminho()).not.toBe('/admin-produtos'));
});

test('what the review shows is what is sold', async () => {
  abrirTela('/admin-produtos');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Vender' }))[0]!);
  const campo = async (rotulo: string | RegExp, texto: string) =>
    fireEvent.changeText((await screen.findAllByLabelText(rotulo))[0]!, texto);
  await campo(/^Quantidade de /, '3');
  await campo(/^Valor unitário de /, '33,37');
  await seguir('Continuar', 'Quem realizou a venda?');
  await tocar(/^Ana Beatriz/, 'radio');
  await campo(/^Localizar cliente/, 'beatriz');
  await tocar(/^Beatriz Nogueira/);
  await tocar(/^15% em produtos/, 'checkbox');
  await campo('Observação', 'Para presente');
  await seguir('Continuar', 'Como o cliente pagou?');
  await tocar('Pix', 'checkbox');
  await campo('Valor nesta forma', '40,11');
  await tocar('Crédito', 'checkbox');
  await tocar('2x');
  await seguir('Continuar', 'Revise antes de confirmar');
  for (const texto of ['R$ 100,11', '- R$ 15,02', 'Ana Beatriz', 'R$ 40,11', 'Crédito · 2x', 'R$ 44,98'])
    screen.getAllByText(texto);
  // In the summary, and beside the key.
  expect(screen.getAllByText('R$ 85,09')).toHaveLength(2);
  await tocar('Confirmar venda');
  await screen.findByText('Produto vendido');
  expect(servico.pedidos.filter(({ metodo }) => metodo === 'POST').at(-1)?.corpo).toEqual({
    itens: [{ produto_id: 1, quantidade: 3, valor_unitario: 33.37 }],
    profissional_id: '1',
    cliente_id: 3,
    nome_cliente: 'Beatriz Nogueira',
    observacao: 'Para presente',
    forma_pagamento: 'multiplo',
    parcelas: 1,
    pagamentos: [
      { forma_pagamento: 'pix', valor: 40.11, parcelas: 1 },
      { forma_pagamento: 'cartao_credito', valor: 44.98, parcelas: 2 },
    ],
    fidelidade_resgate_id: 3,
  });
});
