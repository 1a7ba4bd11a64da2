/*
 * Drives the owner's console from the outside: each test opens a route, taps and types by visible
 * text or label, and then looks at the screen, the stored session or the requests that were made.
 * The local service answers, and a test bends single answers with `ajustar` or holds one back with
 * `segurar`. Such settings have to be in place before the step that sends the request. Most care
 * goes to lost, late and damaged answers.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { addNotificationResponseReceivedListener, getLastNotificationResponse } from 'expo-notifications';
import { getItemAsync } from 'expo-secure-store';
import { DeviceEventEmitter } from 'react-native';

import { clienteConsultas } from '@/lib/consultas';
import { carregarCredenciaisLogin, salvarCredenciaisLogin } from '@/services/credentials';
import { salvarSessao, sessaoAtual } from '@/services/session';
import { abrirTela, tudoLido } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';

/**
 * Signed in as the owner at a fixed time, so that what depends on today doesn't vary with the day
 * of the run.
 */
const servico = usarServico({ quem: 'dono', agora: '2026-03-18T10:07' });

/**
 * Waits for the field first, since forms and sheets appear only after a tap has been worked
 * through.
 */
const escrever = async (campo: string, texto: string) =>
  fireEvent.changeText(await screen.findByLabelText(campo), texto);

// Being sent elsewhere mustn't sign anybody out, so the token is looked at as well as the route.
test.each([
  ['admin', '/admin'],
  ['profissional', '/didura'],
  ['parceiro', '/parceiro'],
] as const)('%s has an area of their own', async (quem, destino) => {
  await salvarSessao(servico.sessao(quem));
  const { caminho } = abrirTela('/dono');
  await waitFor(() => expect(caminho()).toBe(destino));
  expect(sessaoAtual()?.token).toBeTruthy();
});

test('a session that can’t be read leads to the login', async () => {
  // Several pieces read it.
  const leitura = jest.mocked(getItemAsync);
  // Kept to be put back in `finally`: the mock is shared, and a reading that goes on failing would
  // spoil the tests after this one, even if this one fails.
  const original = leitura.getMockImplementation()!;
  leitura.mockRejectedValue(new Error('keystore'));
  try {
    const { caminho } = abrirTela('/dono');
    await waitFor(() => expect(caminho()).toBe('/login'));
  } finally {
    leitura.mockImplementation(original);
  }
});

// A 403 shows its message and keeps the session; a 401 ends it. The second half lets a 401 arrive
// after another session was saved, which must survive.
test('only a refused login ends, and one that was refused late leaves whoever has signed in since', async () => {
  servico.ajustar({ caminho: '/dashboard', status: 403, corpo: { error: 'Fora do ar.' } });
  const { caminho, unmount } = abrirTela('/dono');
  await screen.findByText(/^Fora do ar\./);
  expect(sessaoAtual()?.token).toBeTruthy();
  servico.ajustar({ caminho: '/dashboard', status: 401, corpo: {} });
  await tocar('Tentar novamente');
  await waitFor(() => expect(caminho()).toBe('/login'));
  expect(sessaoAtual()).toBeNull();
  unmount();

  await salvarSessao(servico.sessao('dono'));
  // Holds the refusal back until `recusar` is called.
  const recusar = servico.segurar({ caminho: '/dashboard', status: 401, corpo: {} });
  abrirTela('/dono');
  // The request must have gone out with the owner's token before the session is replaced;
  // otherwise no late answer would be tested.
  await servico.ajustesUsados();
  const nova = servico.sessao('admin');
  await salvarSessao(nova);
  recusar();
  // Lets the refusal be worked through first. Looking at once would pass even if the new session
  // were about to be ended.
  await tudoLido();
  expect(sessaoAtual()?.token).toBe(nova.token);
});

test('only a summary that came says that nobody is late', async () => {
  // Two failures, so that the figures are still missing after the first tap. The second tap then
  // brings a real count.
  for (let vez = 0; vez < 2; vez += 1) servico.ajustar({ caminho: '/inadimplentes', status: 500 });
  abrirTela('/dono');
  fireEvent.press(await screen.findByText('Inadimplência não carregada'));
  fireEvent.press(await screen.findByText(/^Ainda não carregou/));
  expect(await screen.findByText(/empresas? inadimplentes?$/)).toBeTruthy();
  // A summary that failed has no total, and that mustn't be shown as a total of zero.
  expect(screen.queryByText('Nenhuma empresa inadimplente')).toBeNull();
});

test('what stands above the figures comes with them, and nothing is pushed down later', async () => {
  // Only the list of companies is held back, as the `$` leaves out longer paths.
  const soltar = servico.segurar({ caminho: '-dono/empresas$' });
  abrirTela('/dono');
  await servico.ajustesUsados();
  // Everything else has come by then.
  await waitFor(() => expect(clienteConsultas.isFetching()).toBe(1));
  // The figures wait for the held list, since something drawn above them depends on it and would
  // push them down on arrival.
  expect(screen.queryByText('Indicadores')).toBeNull();
  soltar();
  await screen.findByText('Indicadores');
  expect(screen.getByText('Novas empresas')).toBeTruthy();
});

test('a notification that was tapped just now opens its company', async () => {
  // Dated a minute back, so it counts as a recent tap. The company's id comes as text, as it does
  // in a notification's data.
  const toque = (empresa_id: string) => {
    const request = { content: { data: { tipo: 'empresa_cadastrada', empresa_id } } };
    return { notification: { date: Date.now() - 60_000, request } } as never;
  };
  // Once only: the tap that started the app is there for the first look and not for later ones.
  jest.mocked(getLastNotificationResponse).mockReturnValueOnce(toque('4'));
  abrirTela('/dono');
  expect(await screen.findByText('Zona de risco')).toBeTruthy();
  expect(servico.pedidos.some(({ caminho }) => caminho.endsWith('/empresas/4'))).toBe(true);

  // However many are tapped, none takes away what is being written.
  await tocar('Enviar boas-vindas');
  await escrever('Mensagem', 'Seja bem-vinda!');
  // The listener the screen registered last, called by hand below as the system would for a tap
  // while the app is open.
  const abrir = jest.mocked(addNotificationResponseReceivedListener).mock.lastCall![0];
  // Each id with the number of windows expected after it. Company 4 is already open, so 5 makes
  // two, 5 again still two, and 3 makes three.
  for (const [id, abertas] of [
    ['5', 2],
    ['5', 2],
    ['3', 3],
  ] as const) {
    act(() => abrir(toque(id)));
    // By their number: printing the windows at every look would take longer than they take to come.
    await waitFor(() => expect(screen.getAllByText('Zona de risco').length).toBe(abertas));
  }
  // The message was typed in the window of company 4, now beneath two others, and has to be there
  // still.
  expect(screen.getByDisplayValue('Seja bem-vinda!')).toBeTruthy();
  // A double tap opens one window.
  expect(servico.pedidos.filter(({ caminho }) => caminho.endsWith('/empresas/5'))).toHaveLength(1);
});

test('a new administrator’s password isn’t closed away before it was kept', async () => {
  abrirTela('/dono');
  await tocar('Empresas', 'tab');
  await tocar('Nova empresa');
  await tocar('Barbearia');
  await escrever('Nome da empresa *', 'Bom Corte');
  await escrever('Nome *', 'Marcos Antunes');
  await escrever('WhatsApp *', '11999998888');
  await escrever('E-mail *', 'marcos@corte.com');
  // Status 0 stands for no answer at all, which the form reports as "Sem conexão".
  servico.ajustar({ caminho: '/empresas', metodo: 'POST', status: 0 });
  await tocar('Cadastrar');
  await screen.findByText(/^Sem conexão/);
  // After an attempt of unknown outcome, the same key asks before it sends again.
  await tocar('Cadastrar');
  await tocar('Repetir');
  // The password hasn't been copied yet, so closing raises a question; after "Copiar acesso" the
  // same key closes without one.
  await tocar('Concluir');
  expect(await screen.findByText('Fechar sem guardar a senha?')).toBeTruthy();
  await tocar('Voltar');
  await tocar('Copiar acesso');
  await waitFor(() => expect(setStringAsync).toHaveBeenCalledWith(expect.stringMatching(/provisória: Qav-/)));
  await tocar('Concluir');
  expect(await screen.findByRole('button', { name: /^Bom Corte, Trial/ })).toBeTruthy();
  await waitFor(() => expect(screen.queryByText('Senha provisória')).not.toBeOnTheScreen());
});

test('a company goes only by its own link, and once', async () => {
  abrirTela('/dono');
  await tocar('Empresas', 'tab');
  await escrever('Buscar empresa, link, responsável...', 'simone');
  await tocar(/^Pet & Pelo/);
  await tocar('Excluir empresa');
  await screen.findByText('Ação irreversível');
  // Lacks the hyphen of `pet-pelo`, so it is turned down on the sheet.
  await escrever('Para confirmar, digite o link da empresa: pet-pelo', 'petpelo');
  expect(screen.getByText('O texto precisa ser exatamente o link da empresa.')).toBeTruthy();
  // Capitals and outer spaces are let through. The request below carries the text trimmed, with
  // its capitals kept.
  await escrever('Para confirmar, digite o link da empresa: pet-pelo', ' Pet-Pelo ');
  // The first tap is the sheet's key, the second answers the question that follows it.
  await tocar('Excluir');
  await screen.findByText('Excluir definitivamente?');
  await tocar('Excluir');
  await waitFor(() => expect(screen.queryByText('Zona de risco')).not.toBeOnTheScreen());
  await waitFor(() => expect(screen.queryByText('Pet & Pelo')).not.toBeOnTheScreen());
  const exclusoes = servico.pedidos.filter(({ metodo }) => metodo === 'DELETE');
  // Comparing the whole list also proves that a single deletion was sent.
  expect(exclusoes.map(({ corpo }) => corpo)).toEqual([{ confirmacao: 'Pet-Pelo' }]);
});

test('a company that something holds back can’t be deleted', async () => {
  abrirTela('/dono');
  await tocar('Empresas', 'tab');
  await escrever('Buscar empresa, link, responsável...', 'simone');
  await tocar(/^Pet & Pelo/);
  // A `bloqueio` text is enough to hold the deletion back, although the list of records is empty.
  const corpo = { bloqueio: 'Há um repasse aberto.', total_registros: 3, itens: [] };
  servico.ajustar({ caminho: '/exclusao', status: 200, corpo });
  await tocar('Excluir empresa');
  await screen.findByText('Há um repasse aberto.');
  // Both the key and the field have to be missing, so that there is no way left to confirm.
  expect(screen.queryAllByRole('button', { name: 'Excluir' }).length).toBe(0);
  expect(screen.queryAllByLabelText(/^Para confirmar/).length).toBe(0);
});

test('a deletion whose answer was lost is no failure; damaged counts take no sheet down', async () => {
  abrirTela('/dono');
  await tocar('Empresas', 'tab');
  await escrever('Buscar empresa, link, responsável...', 'simone');
  await tocar(/^Pet & Pelo/);
  // Only the last entry is sound, and its name is shown with a space for the underscore. The
  // others are a missing entry, a missing name and a name of the wrong type, none of which may
  // break the sheet.
  const itens = [
    null,
    { tabela: null, total: 1 },
    { tabela: { a: 1 } },
    { tabela: 'fotos_clientes', total: 2 },
  ];
  servico.ajustar({ caminho: '/exclusao', status: 200, corpo: { total_registros: 3, itens } });
  await tocar('Excluir empresa');
  expect(await screen.findByText('fotos clientes')).toBeTruthy();
  await escrever('Para confirmar, digite o link da empresa: pet-pelo', 'pet-pelo');
  servico.ajustar({ caminho: '/empresas/', metodo: 'DELETE', status: 0 });
  // The deletion gets no answer, but the company can't be found afterwards. That is taken as proof
  // that it went through.
  servico.ajustar({ caminho: '/empresas/', metodo: 'GET', status: 404, corpo: {} });
  await tocar('Excluir');
  await screen.findByText('Excluir definitivamente?');
  await tocar('Excluir');
  expect(await screen.findByText('Empresa excluída.')).toBeTruthy();
  await waitFor(() => expect(screen.queryByText('Zona de risco')).not.toBeOnTheScreen());
});

test('a welcome whose answer was lost isn’t sent twice unasked', async () => {
  abrirTela('/dono');
  await tocar('Empresas', 'tab');
  await escrever('Buscar empresa, link, responsável...', 'simone');
  await tocar(/^Pet & Pelo/);
  await tocar('Enviar boas-vindas');
  await screen.findByText(/^Olá, Simone!/);
  // `feito` has the service carry out the request and still answer 504, so the welcome was sent
  // though the app sees a failure.
  servico.ajustar({ caminho: '/boas-vindas$', metodo: 'POST', status: 504, feito: true });
  await tocar('Enviar');
  expect(await screen.findByText(/confira se a empresa já recebeu as boas-vindas/)).toBeTruthy();
  expect(screen.getByText('Já recebeu boas-vindas')).toBeTruthy();
  // Two questions stand in the way now: one because the company was already welcomed, one because
  // the last attempt's outcome was unclear. Going back at the second sends nothing.
  await tocar('Enviar');
  expect(await screen.findByText('Enviar de novo?')).toBeTruthy();
  await tocar('Enviar');
  expect(await screen.findByText('Tentar de novo?')).toBeTruthy();
  await tocar('Voltar');
  // Still the one request from the first tap.
  expect(servico.pedidos.filter(({ caminho }) => caminho.endsWith('/boas-vindas'))).toHaveLength(1);
});

test('the system’s back leads to the first tab, whose place is kept', async () => {
  const { caminho } = abrirTela('/dono');
  await tocar('Mais', 'tab');
  expect(await screen.findByText('Dono da plataforma')).toBeTruthy();
  // The event React Native raises for Android's back key.
  DeviceEventEmitter.emit('hardwareBackPress');
  expect(await screen.findByText('Precisa de atenção')).toBeTruthy();
  expect(screen.queryByText('Dono da plataforma')).toBeNull();
  // Tabs change inside the screen, so the route stays as it was.
  expect(caminho()).toBe('/dono');
});

test('a wrong password keeps the form; a new one counts even when its answer gets lost', async () => {
  const lembrada = { slug: '', login: 'dono@qavduzava.com.br', senha: 'Dono#2025', lembrar: true };
  await salvarCredenciaisLogin(lembrada);
  abrirTela('/dono');
  await tocar('Mais', 'tab');
  await tocar(/^Alterar senha/);
  await escrever('Senha atual *', 'errada');
  await escrever('Nova senha *', 'Nova#2026');
  // The confirmation is still empty, so this attempt stops at the form's own check.
  await tocar('Salvar');
  expect(await screen.findByText('A confirmação não confere.')).toBeTruthy();
  await escrever('Confirmar nova senha *', 'Nova#2026');
  await tocar('Salvar');
  expect(await screen.findByText('Senha atual incorreta.')).toBeTruthy();
  // A refused password leaves what was typed, so that it can be corrected.
  expect(screen.getByDisplayValue('errada')).toBeTruthy();
  await tocar('Cancelar');
  await waitFor(() => expect(screen.queryByLabelText('Senha atual *')).not.toBeOnTheScreen());
  await tocar(/^Alterar senha/);
  // Cancelling, unlike a refusal, drops what was typed.
  expect((await screen.findByLabelText('Senha atual *')).props.value).toBe('');
  await escrever('Senha atual *', 'Dono#2025');
  await escrever('Nova senha *', ' Nova#2026');
  await escrever('Confirmar nova senha *', ' Nova#2026');
  // The password is changed although the answer says 504, and the screen has to find that out and
  // report success.
  servico.ajustar({ caminho: '/alterar-senha', status: 504, feito: true });
  await tocar('Salvar');
  expect(await screen.findByText('Senha alterada.')).toBeTruthy();
  expect(await carregarCredenciaisLogin()).toEqual(lembrada);
});
