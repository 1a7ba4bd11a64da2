import { fireEvent, screen, within } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';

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
