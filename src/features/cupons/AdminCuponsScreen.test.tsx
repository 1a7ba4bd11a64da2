/*
 * Walks through the gift card side of the coupons screen against a local test service: refusing an
 * order, confirming a payment and registering a sale. The tests press what the user would press,
 * then compare the texts shown with the requests the service has recorded. Some replies are
 * changed or held back to imitate a colleague's action or a slow page.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico();

test('an order that a colleague has confirmed meanwhile is not refused', async () => {
  abrirTela('/admin-cupons');
  await tocar(/^Vale-presente/, 'radio');
  await tocar('Recusar');
  await screen.findByText('Recusar pedido');
  // Counts the cancel requests that reached the service, whatever the screen says.
  const recusas = () => servico.pedidos.filter(({ caminho }) => caminho.endsWith('/cancelar')).length;
  const corpo = { vale: { id: 1, situacao: 'ativo' } };
  // From here a read of the single gift card says 'ativo', although the list on screen still shows
  // a pending order.
  servico.ajustar({ caminho: '/vales-presente/\\d+$', metodo: 'GET', status: 200, corpo });
  await tocar('Recusar');
  await screen.findByText('Este pedido já foi confirmado.');
  // The refusal has to stop at the fresh read, before a cancel request is sent.
  expect(recusas()).toBe(0);
  await tocar('Ok, entendi');

  await tocar('Recusar');
  await screen.findByText('Recusar pedido');
  await tocar('Recusar');
  await screen.findByText('Pedido recusado.');
  // The second attempt gets through, and one request in total proves that the first sent none.
  await waitFor(() => expect(recusas()).toBe(1));
});

test('the code of a gift card can be sent once it is paid, not before', async () => {
  abrirTela('/admin-cupons');
  await tocar(/^Vale-presente/, 'radio');
  await tocar(/^Ver extrato do vale-presente VP-C9Y7-F3KP/);
  await screen.findByText('Movimentações');
  const envios = () =>
    screen.queryAllByRole('button', { name: /^(Enviar pelo WhatsApp|Copiar código)$/ }).length;
  // Neither sending nor copying is offered before payment; afterwards both labels match, hence the
  // 2 below.
  expect(envios()).toBe(0);
  await tocar('Confirmar pagamento');
  await screen.findByText(/^Confirmar o recebimento/);
  // The page's own reload hangs until soltar is called, so the buttons must appear without it.
  const soltar = servico.segurar({ caminho: '/mobile-admin/cupons$', metodo: 'GET' });
  await tocar('Confirmar');
  // Its statement doesn't wait for the page.
  await waitFor(() => expect(envios()).toBe(2));
  soltar();
});

test('a gift card sold under another name than the chosen client’s doesn’t go with her phone', async () => {
  abrirTela('/admin-cupons');
  await tocar(/^Vale-presente/, 'radio');
  await tocar('Vender vale-presente');
  // The same label can occur more than once in the form; the first match is the buyer's field.
  const doComprador = async (campo: string | RegExp) => (await screen.findAllByLabelText(campo))[0]!;
  fireEvent.changeText(await doComprador('Valor do vale'), '130');
  fireEvent.changeText(await doComprador(/^Buscar cliente/), 'beatriz');
  await tocar(/^Beatriz Nogueira/);
  // Choosing the client has filled in her phone, so the empty phone at the end is a real change.
  expect(await doComprador(/^WhatsApp/)).toHaveDisplayValue(/\d/);
  // Typed after the choice, so the name no longer belongs to the chosen client.
  fireEvent.changeText(await doComprador('Nome'), 'Rui Prado');
  await tocar('Registrar venda');
  await screen.findByText('Venda registrada');
  // The latest POST is the sale; it must carry neither the client's id nor her phone.
  expect(servico.pedidos.findLast(({ metodo }) => metodo === 'POST')?.corpo).toMatchObject({
    comprador_cliente_id: null,
    comprador_nome: 'Rui Prado',
    comprador_telefone: '',
  });
});
