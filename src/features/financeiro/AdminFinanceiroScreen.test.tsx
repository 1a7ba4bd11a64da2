import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico({ agora: '2026-03-18T10:07' });

test('a bill deleted from its row leaves the others of its series', async () => {
  abrirTela('/admin-financeiro');
  fireEvent.press(await screen.findByRole('tab', { name: 'A pagar' }));
  const imposto = within(await screen.findByTestId('Simples Nacional'));
  fireEvent.press(imposto.getByRole('button', { name: 'Excluir' }));
  fireEvent.press(await screen.findByText('Excluir só este'));
  await screen.findByText('Lançamento removido/cancelado com sucesso.');
  expect(servico.pedidos.filter(({ metodo }) => metodo === 'DELETE')).toEqual([
    expect.objectContaining({ query: { escopo: 'este' } }),
  ]);
});

test('an open sale is received by its own number, for who sold it', async () => {
  const venda = { id: 7, referencia_id: 38, referencia_tipo: 'produto_a_receber', origem: 'produto' };
  const corpo = { a_receber: [{ ...venda, produto_nome: 'Shampoo', profissional_id: 3, valor: 59.9 }] };
  servico.ajustar({ caminho: '/financeiro', metodo: 'GET', status: 200, corpo });
  abrirTela('/admin-financeiro');
  await tocar('A receber', 'tab');
  await tocar(/^Confirmar/);
  await tocar('Confirmar recebimento');
  await waitFor(() => expect(servico.pedidos.filter(({ metodo }) => metodo === 'POST')).toHaveLength(1));
  expect(servico.pedidos.find(({ metodo }) => metodo === 'POST')).toMatchObject({
    caminho: expect.stringContaining('/vendas/38/'),
    corpo: { profissional_id: 3 },
  });
});

test('the next category can be typed while the page is read for the last one', async () => {
  abrirTela('/admin-financeiro');
  await tocar('Novo lançamento');
  await tocar('Nova categoria');
  fireEvent.changeText(await screen.findByLabelText('Nome da categoria'), 'Tráfego');
  const soltar = servico.segurar({ caminho: '/financeiro$', metodo: 'GET' });
  await tocar('Salvar');
  await waitFor(() => expect(screen.queryAllByLabelText('Nome da categoria').length).toBe(0));
  await tocar('Nova categoria');
  expect(await screen.findByRole('button', { name: 'Salvar' })).toBeEnabled();
  soltar();
});

test('the report is read for the service, the professional and the state that were chosen', async () => {
  abrirTela('/admin-financeiro');
  await tocar(/^Filtros:/);
  await tocar(/^Profissional/);
  await tocar(/^Camila Torres/, 'radio');
  await tocar(/^Serviço/);
  await tocar(/^Escova/, 'radio');
  await tocar(/^Status/);
  await tocar(/^Cancelado/, 'radio');
  await tocar('Aplicar filtros');
  await waitFor(() =>
    expect(servico.pedidos.findLast(({ caminho }) => caminho.endsWith('/financeiro'))?.query).toMatchObject({
      profissional_id: '4',
      servico_id: '2',
      status: 'cancelado',
    }),
  );
});
