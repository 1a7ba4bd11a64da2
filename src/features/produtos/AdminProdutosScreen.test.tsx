import { screen } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico();

test('an order that a colleague has confirmed meanwhile is not cancelled', async () => {
  abrirTela('/admin-produtos');
  await tocar(/^Pedidos/, 'radio');
  await tocar(/^Cancelar pedido \d/);
  servico.ajustar({ caminho: '/produtos/vendas$', metodo: 'GET', status: 200, corpo: [] });
  await tocar('Cancelar pedido');
  await screen.findByText('Este pedido não está mais pendente.');
  expect(servico.pedidos.filter(({ caminho }) => caminho.endsWith('/cancelar'))).toEqual([]);
});
