/*
 * Runs the client search as a screen would, with the field and its hook joined in a small host
 * component and requests answered by the local test service. One long scenario follows a single
 * opening: a failed load, a retry by typing, a choice, then a search without matches. The steps
 * depend on their order, since the list loaded midway serves the later searches and the request
 * count is checked last.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { clienteConsultas } from '@/lib/consultas';
import { janelas } from '@/ui/base/janelas';

import { usarServico } from '../../../local-service/paraTestes';
import { BuscaCliente } from './BuscaCliente';
import { useClientesBusca } from './useClientesBusca';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));

const servico = usarServico();
const { token } = servico.sessao('admin');
const sessao = { slug: 'studio-aurora', token };
const escolher = jest.fn();

function Venda() {
  // With a limit of 6 the hook looks for 7, which is how the field knows that there are more.
  const fonte = useClientesBusca(sessao, 6);
  const [texto, setTexto] = useState('');
  return (
    <BuscaCliente
      fonte={fonte}
      valor={texto}
      aoMudar={setTexto}
      aoEscolher={escolher}
      rotulo="Cliente"
      dica="Nome ou telefone"
      vazio="Nenhum cliente encontrado."
    />
  );
}

test('the list comes with the first search, once; a failure is no empty list, and typing on tries again', async () => {
  render(
    <QueryClientProvider client={clienteConsultas}>
      <Venda />
    </QueryClientProvider>,
  );
  const digitar = (texto: string) => fireEvent.changeText(screen.getByLabelText('Cliente'), texto);
  const pedidos = () => servico.pedidos.filter(({ caminho }) => caminho.endsWith('/clientes')).length;

  // Set before typing, so that the first load is the one that fails.
  servico.ajustar({ caminho: '/clientes', status: 503, corpo: { error: 'Em manutenção.' } });
  // One letter is below the two that start a search, and each further key restarts the 250 ms
  // pause, so these three changes make one request.
  digitar('m');
  digitar('ma');
  digitar('mar');
  expect(screen.getByText('Buscando clientes...')).toBeTruthy();
  expect(await screen.findByText('Não foi possível buscar os clientes.')).toBeTruthy();
  expect(screen.queryByText('Nenhum cliente encontrado.')).toBeNull();

  // The changed text restarts the pause while there is still no list, which asks for it again
  // without the retry button.
  digitar('ma');
  await screen.findByText(/^Há mais clientes além destes 6\./);
  expect(screen.getAllByRole('button', { name: /^Selecionar / })).toHaveLength(6);
  digitar('mariana al');
  fireEvent.press(
    await screen.findByRole('button', { name: /^Selecionar Mariana Alves, \(11\) 98765-4321/ }),
  );
  expect(screen.queryByText(/^Há mais clientes/)).toBeNull();
  expect(escolher).toHaveBeenCalledWith(expect.objectContaining({ nome: 'Mariana Alves' }));
  // A slip that closes the window around would lose her.
  expect(janelas.mexida('telas')).toBe(true);
  digitar('ninguém assim');
  expect(await screen.findByText('Nenhum cliente encontrado.')).toBeTruthy();
  // The failed load and the one after it; the later texts only filter the list already there.
  expect(pedidos()).toBe(2);
});
