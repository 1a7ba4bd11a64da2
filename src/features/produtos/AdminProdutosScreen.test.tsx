/*
 * Drives the admin's products screen against the local service, with emphasis on what changes on
 * the server while the screen is open. The tests alter the service's answers or its data between
 * two taps, then check what was sent, shown or stored.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';
import { estadoDaEmpresa } from '../../../local-service/plataforma/empresas';
import { produtos } from '../../../local-service/produtos/amostra';

const servico = usarServico();

test('an order that a colleague has confirmed meanwhile is not cancelled', async () => {
  abrirTela('/admin-produtos');
  await tocar(/^Pedidos/, 'radio');
  await tocar(/^Cancelar pedido \d/);
  // Set once the confirmation is open: the screen still shows the order, while the next reading of
  // the sales finds none.
  servico.ajustar({ caminho: '/produtos/vendas$', metodo: 'GET', status: 200, corpo: [] });
  await tocar('Cancelar pedido');
  await screen.findByText('Este pedido não está mais pendente.');
  // The message alone wouldn't prove it, so the requests are searched for a cancellation too.
  expect(servico.pedidos.filter(({ caminho }) => caminho.endsWith('/cancelar'))).toEqual([]);
});

test('a category that is folded away is named by the count, and nobody sees an inactive product', async () => {
  abrirTela('/admin-produtos');
  await tocar('Abrir categorias');
  await tocar('Acessórios');
  await screen.findByText('1 produto encontrado');
  // The only one of its kind is inactive.
  expect(screen.getByText(/^Oculto para cliente/)).toBeOnTheScreen();
  await tocar('Fechar categorias');
  await screen.findByText('1 produto encontrado em “Acessórios”');
});

test('a stock that was mistyped and typed back keeps what was sold meanwhile, also after a lost answer', async () => {
  abrirTela('/admin-produtos');
  await tocar('Editar');
  const digitar = (campo: string, texto: string) => fireEvent.changeText(screen.getByLabelText(campo), texto);
  const nome = (await screen.findByLabelText('Nome do produto')).props.value;
  // The service's own record, not the screen's copy: changing it below plays a sale made
  // elsewhere, and reading it shows what a save did.
  const produto = produtos(estadoDaEmpresa(servico.plataforma, 'studio-aurora')).catalogo.find(
    (outro) => outro.nome === nome,
  )!;
  const antes = produto.estoque_atual;
  // The field is touched but ends on the value it began with, so it must not count as a change.
  digitar('Estoque atual', `1${antes}`);
  digitar('Estoque atual', `${antes}`);
  digitar('Preço de venda', '9,90');
  servico.ajustar({ metodo: 'PUT', caminho: '/produtos/', status: 503 });
  // Stock falls by 2 before the first save and stands 3 below the start before the second. A form
  // that sent its old figure would lift it back to antes.
  for (const vendidos of [2, 3]) {
    produto.estoque_atual = antes - vendidos;
    await tocar('Salvar alterações');
    await tocar('Ok, entendi');
    expect(produto.estoque_atual).toBe(antes - vendidos);
  }
  expect(produto.preco_venda).toBe(9.9);
});
