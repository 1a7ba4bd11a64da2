/*
 * Brings the app back to the foreground after a simulated absence and checks which pages read
 * their data again. voltarAoApp moves the clock and wakes the AppState listeners, while leituras
 * counts the recorded requests by the end of their path. Each test lets the opening reads settle
 * with tudoLido before it compares counts, or they would pass for a refresh.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';
import { AppState } from 'react-native';

import { agenda } from '../../local-service/agenda/amostra';
import { usarServico } from '../../local-service/paraTestes';
import { estadoDaEmpresa } from '../../local-service/plataforma/empresas';

import { abrirTela, tudoLido } from './abrirTela';
import { tocar } from './tocar';

const servico = usarServico({ agora: '2026-03-18T10:07' });
const escutas = jest.mocked(AppState.addEventListener);
// Drops the listeners of earlier tests, so it must run before abrirTela registers new ones.
beforeEach(() => escutas.mockClear());

/** The phone was in a pocket for so long. */
const voltarAoApp = (minutos: number) =>
  act(() => {
    // The clock jumps before the listeners run, so they already see the time away: 0.5 becomes
    // 30,000 ms.
    jest.setSystemTime(Date.now() + minutos * 60_000);
    for (const [, ouvinte] of escutas.mock.calls) ouvinte('active');
  });
const leituras = (caminho: string) => servico.pedidos.filter((pedido) => pedido.caminho.endsWith(caminho));
/** Longer than a page waits before it reads. */
const nadaLido = async (caminho: string) => {
  // Compares with the count on entry, not with zero, since the page has read once on opening.
  const antes = leituras(caminho).length;
  await new Promise((pronto) => setTimeout(pronto, 500));
  expect(leituras(caminho)).toHaveLength(antes);
};

test('the agenda shows who was booked meanwhile, but not while something is typed in an open window', async () => {
  abrirTela('/didura');
  await screen.findByText('Mariana Alves');
  await tudoLido();
  const { agendamentos } = agenda(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  // The copy differs from Mariana's booking only in the name, and goes straight into the service's
  // own list, so the screen learns of it only by reading again.
  const marcar = (cliente_nome: string) =>
    agendamentos.push({ ...agendamentos.find((um) => um.cliente_nome === 'Mariana Alves')!, cliente_nome });

  marcar('Paula Reis');
  voltarAoApp(0.5);
  await nadaLido('/agendamentos');
  // Returning after ten minutes refreshes the bookings but must leave the client list alone.
  const clientes = leituras('/clientes').length;
  voltarAoApp(10);
  await screen.findByText('Paula Reis');
  expect(leituras('/clientes')).toHaveLength(clientes);

  await tocar('Criar agendamento manual');
  fireEvent.changeText(await screen.findByLabelText('Nome do cliente'), 'Rita');
  await tudoLido();
  marcar('Bruna Sá');
  voltarAoApp(10);
  await nadaLido('/agendamentos');
  expect(screen.getByDisplayValue('Rita')).toBeTruthy();
  // Closing the window triggers the postponed read, without another return to the app.
  await tocar('Fechar');
  await screen.findByText('Bruna Sá');
});

test('what the clock has moved on the agenda moves as she comes back, and takes no tap meant for another visit', async () => {
  abrirTela('/didura');
  await screen.findByText('Mariana Alves');
  await tudoLido();
  expect(screen.getAllByText('10:30')).toBeTruthy();
  const concluir = () => fireEvent.press(screen.getAllByRole('button', { name: 'Concluir' })[0]!);
  // Holds the answer back, so the screen can be examined between the return and the fresh data.
  const soltar = servico.segurar({ caminho: '/agendamentos', metodo: 'GET' });
  // 10:07 plus 90 minutes is 11:37, so 10:30 has passed and must vanish before any answer arrives.
  voltarAoApp(90);
  expect(screen.queryByText('10:30')).toBeNull();
  concluir();
  // One read from opening the page and one from the return.
  await waitFor(() => expect(leituras('/agendamentos')).toHaveLength(2));
  soltar();
  await tudoLido();
  await nadaLido('/agendamentos');
  expect(screen.queryByText('Serviços realizados')).toBeNull();
  // The same press that was ignored during the read works once it has finished.
  concluir();
  await screen.findByText('Serviços realizados');
});

// The second column is the request counted, the third the one made to fail; for /admin these
// differ.
test.each([
  ['/admin', '/dashboard', '/mobile-didura', /^Novos clientes: \d/],
  ['/admin-financeiro', '/financeiro', '/financeiro', /^Recebido: R\$/],
])(
  '%s reads its figures again, below another page once she is back, and keeps them where that fails',
  async (rota, caminho, falha, figura) => {
    abrirTela(rota);
    await screen.findAllByLabelText(figura);
    await tudoLido();
    const antes = leituras(caminho).length;
    act(() => router.navigate('/admin-suporte'));
    await screen.findByText('Encontre o assunto certo');
    voltarAoApp(10);
    await nadaLido(caminho);
    act(() => router.back());
    // Exactly one read: the return made while the page was covered is caught up once.
    await waitFor(() => expect(leituras(caminho)).toHaveLength(antes + 1));
    await tudoLido();

    servico.ajustar({ caminho: falha, status: 503, corpo: { error: 'Fora do ar.' } });
    voltarAoApp(10);
    await screen.findByText(/^Fora do ar/);
    expect(screen.getAllByLabelText(figura)).toBeTruthy();
    // The next time it is tried again, however soon.
    voltarAoApp(0);
    await waitFor(() => expect(screen.queryByText(/^Fora do ar/)).not.toBeOnTheScreen());
  },
);
