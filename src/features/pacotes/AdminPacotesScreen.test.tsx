/*
 * Drives the packages and loyalty screen through its real route, by the labels and texts that a
 * user meets, against a local service that stands in for the server. The tests share `servico`:
 * `ajustar` sets a reply for a path, `segurar` holds one back until the returned function is
 * called, and `pedidos` lists what was asked. A reply has to be set before the tap that asks for
 * it, and often after the first load, so that a later read meets it. Most checks come in two
 * halves: what the page says, and which request bodies were sent.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { BackHandler, DeviceEventEmitter } from 'react-native';

import { dentroDe } from '@/lib/dentroDe';
import { abrirTela, tudoLido } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';
// Loaded before the first test, whose waiting would otherwise count the time that it takes.
import './AdminPacotesScreen';

/**
 * The exact counts of requests further down hold only while `pedidos` has the requests of a single
 * test in it.
 */
const servico = usarServico({ agora: '2026-03-18T10:07' });

/**
 * The pattern is anchored at the start because a client's button has more in its name than the
 * client.
 */
async function abrirFidelidade(cliente: RegExp) {
  abrirTela('/admin-pacotes');
  await tocar('Fidelidade', 'radio');
  await tocar('Clientes');
  await tocar(cliente);
}

/**
 * Expects the screen to be open already, so a test can go on to a second client with it. The name
 * goes into the pattern unescaped: one with a character such as `(` or `.` would need escaping
 * first.
 */
async function abrirPacotesDe(cliente: string) {
  await tocar('Clientes');
  fireEvent.changeText(await screen.findByLabelText('Nome, telefone ou e-mail'), cliente);
  await tocar(new RegExp(`^${cliente}`));
}

test('a redemption counts as done when only the refresh after it fails, and points rest until they are read again', async () => {
  await abrirFidelidade(/^Mariana Alves/);
  await screen.findByText('Recompensas disponíveis');
  const conta = '/fidelidade/clientes/1';
  // Set once the account is on show, so the failure meets the read after the redemption and not
  // the first load.
  servico.ajustar({ caminho: conta, metodo: 'GET', status: 500, corpo: { error: 'Sem sinal.' } });
  const resgatar = await screen.findByRole('button', { name: 'Resgatar R$ 20 de desconto' });
  // Two presses with no wait between them: the second comes before the first can have been
  // answered, and must not redeem again.
  fireEvent.press(resgatar);
  fireEvent.press(resgatar);

  await screen.findByText(
    /^Recompensa “R\$ 20 de desconto” resgatada\. Falta usar na venda ou ao concluir o atendimento\./,
  );
  expect(await screen.findByText('Sem sinal.')).toBeTruthy();
  // The balance is out of date here, so this press must send nothing. The count of POSTs below
  // covers it together with the double press.
  fireEvent.press(screen.getByRole('button', { name: 'Resgatar R$ 20 de desconto' }));
  await tocar('Tentar novamente');
  // A redemption takes 5 points: 10 are left after the first and 5 after the second. Had the
  // double press counted twice, 5 would show here already.
  await screen.findByText('10 pontos disponíveis');
  expect(servico.pedidos.filter((p) => p.metodo === 'POST' && p.caminho.includes(conta))).toHaveLength(1);
  // Its user has read it again: the next one needs no second look.
  await tocar('Resgatar R$ 20 de desconto');
  await screen.findByText('5 pontos disponíveis');
});

test("a late account never shows under another client's name", async () => {
  await abrirFidelidade(/^João Pedro Martins/);
  await screen.findByText('Recompensas disponíveis');
  await tocar('Todos os clientes');
  // Held before Mariana is tapped, so her account is still on its way when João's is opened again.
  const soltar = servico.segurar({ caminho: '/fidelidade/clientes/1', metodo: 'GET' });
  await tocar(/^Mariana Alves/);
  await tocar('Todos os clientes');
  await tocar(/^João Pedro Martins/);
  await screen.findByText('Recompensas disponíveis');
  // The pattern stops before the ending, so it fits both “ponto disponível” and “pontos
  // disponíveis”.
  const antes = screen.getByText(/pontos? disponíve/).props.children;
  soltar();
  // Without this wait the comparison could pass before the released reply has reached the page.
  await tudoLido();
  expect(screen.getByText(/pontos? disponíve/).props.children).toBe(antes);
});

test('a list asked for before the last movement never brings the old balances back', async () => {
  await abrirFidelidade(/^Mariana Alves/);
  const caminho = '/fidelidade/clientes$';
  // The `$` keeps single accounts such as `/fidelidade/clientes/1` out of the hold. The held list
  // names client 1, Mariana, “Antiga”, which gives an outdated reply away if it is ever shown.
  const soltar = servico.segurar({ caminho, metodo: 'GET', status: 200, corpo: [{ id: 1, nome: 'Antiga' }] });
  await tocar('Resgatar R$ 20 de desconto');
  await tocar('Todos os clientes');
  await tocar(/^João Pedro Martins/);
  await tocar(/^Resgatar /);
  // João's redemption is finished while the list asked for after Mariana's is still held, which
  // makes that list older than the last movement.
  await screen.findByText(/resgatada/);
  soltar();
  await screen.findByText(/^Mariana Alves: Recompensa/);
  await tocar('Todos os clientes');
  // Her button is awaited first, so that the absence of the old name is checked on a list that is
  // there.
  await screen.findByRole('button', { name: /^Mariana Alves/ });
  expect(screen.queryByText('Antiga')).toBeNull();
});

test('a value that is no amount is refused within the dialog; a thousand with its point is a thousand, and what is paid is in force', async () => {
  abrirTela('/admin-pacotes');
  await abrirPacotesDe('Beatriz Nogueira');
  await tocar('Vender pacote');
  const valor = await screen.findByLabelText('Valor contratado');
  // A negative amount, a word and an empty field. Each has its message in two places at once, and
  // the dialog stays open for the next try.
  for (const texto of ['-10', 'mil', '']) {
    fireEvent.changeText(valor, texto);
    await tocar('Confirmar venda');
    expect(await screen.findAllByText('Informe um valor válido para o pacote.')).toHaveLength(2);
  }
  // The point groups thousands and the comma starts the cents, so this is 1000 and not 1.
  fireEvent.changeText(valor, '1.000,00');
  // The package that is chosen already.
  fireEvent.press(screen.getByRole('radio', { name: /créditos/, checked: true }));
  await tocar('Confirmar venda');
  await screen.findByText('Pacote vendido para o cliente.');
  // Takes in every sale that was sent, so a single entry also proves that the three refused values
  // never left the phone.
  const vendas = servico.pedidos.filter((p) => p.caminho.endsWith('/aderir'));
  expect(vendas.map(({ corpo }) => corpo)).toEqual([
    expect.objectContaining({ cliente_id: 3, valor_contratado: 1000, valor_pago: 0 }),
  ]);

  // Paid, it is in force, though nothing can be read again now.
  expect(await screen.findByText('PENDENTE')).toBeTruthy();
  await tocar(/^Confirmar pagamento/);
  // Set before the payment and for several reads, so “PENDENTE” can go away only through what the
  // payment itself brought.
  servico.ajustar({ caminho: '/pacotes', metodo: 'GET', status: 500, vezes: 9 });
  await tocar('Pix', 'radio');
  await tocar('Confirmar recebimento');
  await screen.findByText(/^Pagamento confirmado/);
  expect(screen.queryByText('PENDENTE')).toBeNull();
});

test("a sale shows on its client's page whichever reply comes last, and is told on no other's", async () => {
  abrirTela('/admin-pacotes');
  const caminho = '/pacotes/clientes/8';
  // The first read of this client's packages, answered late with an empty list: by then the sale
  // is on the page and must not be wiped out.
  const soltar = servico.segurar({ caminho, metodo: 'GET', status: 200, corpo: [] });
  await abrirPacotesDe('Clara Menezes');
  await tocar('Vender pacote');
  await tocar('Confirmar venda');
  await screen.findByText('PENDENTE');
  soltar();
  await screen.findByText('Pacote vendido para o cliente.');
  await tudoLido();
  expect(screen.getByText('PENDENTE')).toBeTruthy();

  await tocar('Todos os clientes');
  await abrirPacotesDe('Beatriz Nogueira');
  // Waits for a package of this client, so the missing notice is checked on a loaded page.
  await screen.findByText('Escova da semana');
  expect(screen.queryByText('Pacote vendido para o cliente.')).toBeNull();
});

test('the rest of a partly paid package is what is received, once', async () => {
  abrirTela('/admin-pacotes');
  await tocar(/^Compras/);
  fireEvent.changeText(await screen.findByLabelText('Cliente, pacote ou número da compra'), 'beatriz');
  // What it cost, what was received, what is left.
  for (const valor of ['R$ 200,00', 'R$ 80,00', 'R$ 120,00']) await screen.findByText(valor);
  await tocar('Receber saldo: Beatriz Nogueira');
  // Chosen again, the card has its first instalments again.
  await tocar('Crédito', 'radio');
  await tocar('3x');
  await tocar('Pix', 'radio');
  await tocar('Crédito', 'radio');
  // Nothing was received yet, and the purchase shows it.
  servico.ajustar({ caminho: '/receber', status: 504, corpo: { error: 'Sem sinal.' } });
  await tocar('Confirmar recebimento');
  await screen.findByText('Sem sinal.');
  await tocar('3x');
  await tocar('Confirmar recebimento');
  await screen.findByText('Pagamento confirmado e sincronizado com o Financeiro.');
  // Of 200 there were 80 received, so 120 is due. Going to Pix and back put the 3 instalments back
  // to 1, which is what the first try sends.
  const recebimento = { valor_recebido: 120, forma_pagamento: 'cartao_credito', parcelas: 1 };
  // Both tries ask for the same 120: the one that failed has not lowered the rest. Only the
  // instalments differ, as 3x was picked again in between.
  expect(servico.pedidos.filter((p) => p.caminho.endsWith('/receber')).map(({ corpo }) => corpo)).toEqual([
    recebimento,
    { ...recebimento, parcelas: 3 },
  ]);
  expect(screen.queryByRole('button', { name: 'Receber saldo: Beatriz Nogueira' })).toBeNull();
});

test('what could not be read is not called empty', async () => {
  // This failure brings no text, so the page has to use its own sentence; the next one's “Sem
  // sinal.” is shown as it came.
  servico.ajustar({ caminho: '/pacotes/compras', status: 500 });
  servico.ajustar({ caminho: '/pacotes/clientes/3', status: 500, corpo: { error: 'Sem sinal.' } });
  // A company without points yet: its packages are there all the same.
  servico.ajustar({ caminho: '/fidelidade/resumo', status: 200, corpo: {} });
  abrirTela('/admin-pacotes');
  await tocar(/^Compras/);
  expect(await screen.findByText('As compras de pacotes não puderam ser carregadas.')).toBeTruthy();
  expect(screen.queryByText(/aguardando recebimento/)).toBeNull();
  await abrirPacotesDe('Beatriz Nogueira');
  expect(await screen.findByText('Sem sinal.')).toBeTruthy();
  expect(screen.queryByText('Cliente sem pacotes')).toBeNull();

  // Nobody is told to make the first sale again.
  await tocar('Todos os clientes');
  await abrirPacotesDe('Clara Menezes');
  await screen.findByText('Cliente sem pacotes');
  await tocar('Vender pacote');
  const falha = { status: 500, corpo: { error: 'Sem sinal.' } };
  // Held after the empty list was read, so it meets the read that follows the sale.
  const soltar = servico.segurar({ caminho: '/pacotes/clientes/8', ...falha });
  // Makes the next limited wait end at once with nothing, so the sale is told while the read is
  // still held. It serves a single call and therefore stands right before the tap.
  jest.mocked(dentroDe).mockResolvedValueOnce(undefined);
  await tocar('Confirmar venda');
  await screen.findByText('Pacote vendido para o cliente.');
  // Checked twice, while the read is pending and after it has failed: in neither case is the list
  // known to be empty.
  expect(screen.queryByText('Cliente sem pacotes')).toBeNull();
  soltar();
  await screen.findByText('Sem sinal.');
  expect(screen.queryByText('Cliente sem pacotes')).toBeNull();
});

test('a refresh checks the access again, and leaves a programme that is being written alone', async () => {
  servico.ajustar({ caminho: '/mobile-auth/me', status: 401, corpo: { error: 'Sessão indisponível.' } });
  abrirTela('/admin-pacotes');
  await screen.findByText(/Sessão indisponível/);
  await tocar('Tentar novamente');
  await tocar('Fidelidade', 'radio');
  const nome = await screen.findByLabelText('Nome do programa');
  // A space alone counts as no name.
  fireEvent.changeText(nome, ' ');
  await tocar('Salvar programa');
  expect(await screen.findAllByText('Informe o nome do programa de fidelidade.')).toHaveLength(2);
  fireEvent.changeText(nome, 'Clube da Bia');
  expect(screen.queryByText('Informe o nome do programa de fidelidade.')).toBeNull();
  // Counts requests of any method on this path, a save's included, so the comparison is made
  // before the programme is saved.
  const leituras = () => servico.pedidos.filter((p) => p.caminho.endsWith('/fidelidade/programa')).length;
  const antes = leituras();
  await tocar('Atualizar pacotes e fidelidade');
  // The programme has been asked for once more; the name typed before that must still be the one
  // that is saved.
  await waitFor(() => expect(leituras()).toBe(antes + 1));
  await tocar('Salvar programa');
  await screen.findByText('Programa de fidelidade salvo.');
  expect(servico.pedidos.find((p) => p.metodo === 'PUT')?.corpo).toMatchObject({
    nome: 'Clube da Bia',
    pontos_por_atendimento: 1,
    ativo: true,
  });
  expect(within(screen.root).getByDisplayValue('Clube da Bia')).toBeTruthy();
});

test("the phone's back key leads from a client to the list, and from any other page out of the screen", async () => {
  const sair = jest.spyOn(BackHandler, 'exitApp').mockImplementation();
  // Stands for the key press; `act` applies the state changes before the next line looks at the
  // page.
  const voltar = () => act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
  abrirTela('/admin-pacotes');
  await abrirPacotesDe('Beatriz Nogueira');
  await screen.findByRole('button', { name: 'Vender pacote' });
  // The client stays open behind the catalogue. Back must leave the screen from here instead of
  // closing a client that is not on show.
  await tocar('Catálogo');
  voltar();
  expect(sair).toHaveBeenCalledTimes(1);
  await tocar('Clientes');
  await screen.findByRole('button', { name: 'Vender pacote' });
  voltar();
  expect(screen.queryByRole('button', { name: 'Vender pacote' })).toBeNull();
  // Still one: the second press was used up by going back to the list.
  expect(sair).toHaveBeenCalledTimes(1);
});

test('a saved programme keeps what a colleague gave to a new service, and never replaces one that was not read', async () => {
  const salvos = () => servico.pedidos.filter((p) => p.metodo === 'PUT').map(({ corpo }) => corpo);
  abrirTela('/admin-pacotes');
  await tocar('Fidelidade', 'radio');
  fireEvent.changeText(await screen.findByLabelText('Nome do programa'), 'Clube');
  const programa = { nome: 'Clube Aurora', ativo: true, modo_pontuacao: 'por_servico' };
  const caminho = '/fidelidade/programa';
  const metodo = 'GET';
  const lidos = () =>
    servico.pedidos.filter((p) => p.metodo === metodo && /\/(servicos|programa)$/.test(p.caminho)).length;
  /** The save reads both records, and so does the page after it. */
  async function salvar(dito: string) {
    const antes = lidos();
    await tocar('Salvar programa');
    await screen.findByText(dito);
    // Two records, each read by the save and again by the page: 2 × 2 = 4. Waiting for all of them
    // keeps late reads out of the next count and away from the next replies set.
    await waitFor(() => expect(lidos()).toBe(antes + 4));
  }
  // Service 99 turns up after the page was loaded, so its 7 points can reach the saved body only
  // through the save's own read. The typed name still wins over the one read.
  servico.ajustar({ caminho: '/servicos', metodo, status: 200, corpo: [{ id: 99, nome: 'Novo' }] });
  servico.ajustar({
    caminho,
    metodo,
    status: 200,
    corpo: { programa, servicos_pontos: [{ servico_id: 99, pontos: 7 }] },
  });
  await salvar('Programa de fidelidade salvo.');
  expect(salvos()).toEqual([
    expect.objectContaining({ nome: 'Clube', servicos_pontos: [{ servico_id: 99, pontos: 7 }] }),
  ]);

  // A 200 without the expected record is no programme and no list. Saving on top of it would clear
  // what is stored, so each case has to end without a PUT.
  for (const vazio of [caminho, '/servicos']) {
    servico.ajustar({ caminho: vazio, metodo, status: 200, corpo: { success: true } });
    await salvar('Erro ao salvar programa.');
  }
  expect(salvos()).toHaveLength(1);
});

test('a reversal without an answer is done only when the account says so; points that are removed are taken', async () => {
  await abrirFidelidade(/^João Pedro Martins/);
  await tocar('Estornar resgate');
  // Here the reversal has not happened, so the account read afterwards still has the redemption
  // and the error stands.
  servico.ajustar({ caminho: '/cancelar', status: 504, corpo: { error: 'Sem sinal.' } });
  await tocar('Estornar');
  await screen.findByText('Sem sinal.');
  expect(screen.queryByText(/estornado e pontos devolvidos/)).toBeNull();
  // With `feito` the service carries the reversal out although the answer is a 504; the account
  // then settles that it is done.
  servico.ajustar({ caminho: '/cancelar', status: 504, feito: true });
  await tocar('Estornar');
  await screen.findByText(/estornado e pontos devolvidos/);

  await tocar('Ajustar pontos');
  await tocar('Remover', 'radio');
  fireEvent.changeText(await screen.findByLabelText('Pontos *'), '3');
  fireEvent.changeText(screen.getByLabelText('Motivo *'), 'Lançado em dobro');
  await tocar('Confirmar ajuste');
  await screen.findByText(/Saldo de fidelidade ajustado/);
  // The points go out as a positive 3; that they are taken away is said by `tipo` alone.
  expect(servico.pedidos.find((p) => p.caminho.endsWith('/ajustes'))?.corpo).toMatchObject({
    tipo: 'debito',
    pontos: 3,
  });
  await tocar('Ajustar pontos');
  expect(await screen.findByLabelText('Pontos *')).toHaveDisplayValue('');
});

test('what the sale of a package shows is what is sold', async () => {
  abrirTela('/admin-pacotes');
  await abrirPacotesDe('Beatriz Nogueira');
  await tocar('Vender pacote');
  await tocar(/^Escova da semana/, 'radio');
  const valor = await screen.findByLabelText('Valor contratado');
  // Choosing the package fills in its price, which is then overwritten to show that the typed
  // amount is the one sold.
  expect(valor).toHaveDisplayValue('200,00');
  fireEvent.changeText(valor, '233,37');
  await tocar('Pago', 'radio');
  await tocar('Confirmar venda');
  await screen.findByText('Pacote vendido para o cliente.');
  // “Pago” makes the paid amount equal to the typed one. No way of paying was picked, and that is
  // sent as `nao_informado`.
  const corpo = {
    cliente_id: 3,
    valor_contratado: 233.37,
    valor_pago: 233.37,
    pagamento_status: 'pago',
    forma_pagamento: 'nao_informado',
  };
  const venda = servico.pedidos.filter(({ metodo }) => metodo === 'POST').at(-1);
  // The package is named in the path and not in the body, so the path has to be checked as well.
  expect(venda).toMatchObject({ caminho: expect.stringMatching(/\/2\/aderir$/), corpo });
});

test('a gift of any product, looked at and left, makes no discount on products', async () => {
  abrirTela('/admin-pacotes');
  await tocar('Fidelidade', 'radio');
  await tocar('Recompensas');
  await tocar('Nova recompensa');
  await tocar('Brinde', 'radio');
  await tocar('Produto', 'radio');
  await tocar('Permitir qualquer produto');
  // Changing the kind must drop the product choice made for the gift; carried over, it would widen
  // the discount to products unasked.
  await tocar('Desconto %', 'radio');
  expect(await screen.findByRole('switch', { name: /^Produtos/ })).not.toBeChecked();
});
