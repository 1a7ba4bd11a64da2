/*
 * Runs the booking wizard from the agenda screen to its last step against a local service. The
 * tests bend that service through `ajustar` (a set reply) and `segurar` (a reply held until
 * released), then check both what the screen says and what was posted. `escolherCorte` and
 * `escovaComCredito` walk the common steps; `ultimoEnviado` reads the body of the last POST. Much
 * rests on order: what is held or set must be so before the tap that sends the request.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { salvarSessao } from '@/services/session';
import { abrirTela, tudoLido } from '@/testes/abrirTela';
import { seguir, tecla, tocar } from '@/testes/tocar';

import { agenda } from '../../../../local-service/agenda/amostra';
import { pacotes } from '../../../../local-service/pacotes/amostra';
import { usarServico } from '../../../../local-service/paraTestes';
import { estadoDaEmpresa } from '../../../../local-service/plataforma/empresas';

/**
 * The service's clock stands on Wednesday, 18 March 2026, which is why the days tapped below are
 * QUI 19 and SEX 20.
 */
const servico = usarServico({ agora: '2026-03-18T10:07' });

/** From the client's step on; `depois` is what the wizard asks then. */
async function escolherCorte(depois: string) {
  // What comes after the last tap differs: a client whose credits can't be known yet brings up a
  // question before the next step.
  await seguir('Continuar', 'Defina o atendimento');
  await tocar(/^Corte feminino,/, 'checkbox');
  await tocar(/^Ana Beatriz/, 'radio');
  await seguir('Continuar', depois);
}

test('a booking whose reply got lost is not made twice unasked', async () => {
  await salvarSessao(servico.sessao('admin'));
  // One that she has cancelled isn't the one that may have been made.
  const { agendamentos } = agenda(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  // One of the sample's own bookings is made over into hers, so the sample must have one on the
  // 19th. It shares name and day with the booking to come and differs in being cancelled.
  const outro = agendamentos.find(({ data_agendamento: dia }) => dia === '2026-03-19')!;
  Object.assign(outro, { cliente_nome: 'Paula Reis', status: 'cancelado' });
  abrirTela('/didura');
  await tocar('Criar agendamento manual');
  fireEvent.changeText(await screen.findByLabelText('WhatsApp / telefone do cliente'), '11912340000');
  fireEvent.changeText(screen.getByLabelText('Nome do cliente'), 'Paula Reis');
  await tudoLido();
  await escolherCorte('Escolha quando será atendido');
  await seguir(/^QUI 19,/, 'Horários livres em 19/03/2026');
  await tocar('11:00');
  await seguir('Continuar', 'Revise e confirme');

  // A function, so that each call counts the requests made up to then.
  const enviados = () =>
    servico.pedidos.filter(({ metodo, caminho }) => metodo === 'POST' && caminho.endsWith('/agendamentos'));
  // `feito` lets the booking go through although its reply is lost; the notice further down finds
  // it on the 19th at 11:00.
  servico.ajustar({ caminho: '/agendamentos', metodo: 'POST', status: 0, feito: true });
  await seguir('Criar agendamento', /Antes de repetir, confira a agenda\.$/);
  await tocar('Ok, entendi');
  // Its time is taken by now, by itself.
  await seguir('Voltar', 'Escolha quando será atendido');
  // The hour chosen before is gone from the field, as the lost booking holds it.
  await screen.findByLabelText('Hora: Selecione');
  // No hour is tapped after this day, and yet the wizard goes on to the last step.
  await seguir(/^SEX 20,/, 'Horários livres em 20/03/2026');
  await seguir('Continuar', 'Revise e confirme');
  await tocar('Criar agendamento');
  // Nobody has to give up what was typed to look at the agenda.
  expect(
    await screen.findByText(/“Paula Reis”[^]*Já existe: Paula Reis · 19\/03\/2026 às 11:00/),
  ).toBeTruthy();
  // Still one: the second tap on the button raised the question and sent nothing. “Repetir” sends
  // the second.
  expect(enviados()).toHaveLength(1);
  await tocar('Repetir');
  await waitFor(() => expect(enviados()).toHaveLength(2));
});

test('a client handed over opens the booking at the tap; until she is found her packages are asked about', async () => {
  // Held before the screen opens, so the client handed over in the address can't be looked up
  // until `soltar` is called.
  const soltar = servico.segurar({ caminho: '/clientes$', metodo: 'GET' });
  abrirTela('/didura');
  // The agenda has to stand already, since the test is about a route change that reaches an open
  // screen.
  await screen.findByText('Criar agendamento manual');
  router.navigate('/didura?clienteId=1&clienteNome=Mari&clienteTelefone=11987654321&novo=1');
  expect(await screen.findByText('Identifique o cliente')).toBeTruthy();
  await seguir('Continuar', 'Defina o atendimento');
  await tocar(/^Escova,/, 'checkbox');
  await tocar(/^Ana Beatriz/, 'radio');
  // Her record is still held back, so whether she has credits is unknown and the wizard asks
  // before going on without them.
  await seguir('Continuar', 'Continuar sem crédito?');
  await tocar('Voltar');
  soltar();
  expect(await screen.findByText('CRÉDITOS DO CLIENTE')).toBeTruthy();
});

test('where the login has ended the second retry leads out, once its user agrees', async () => {
  // `vezes` is set high so that retries, too, are answered with 401.
  servico.ajustar({ caminho: '/pacotes/clientes/', status: 401, corpo: {}, vezes: 99 });
  abrirTela('/didura');
  await tocar('Criar agendamento manual');
  fireEvent.changeText(await screen.findByLabelText('WhatsApp / telefone do cliente'), '11987654321');
  await seguir('Continuar', 'Defina o atendimento');
  await tocar(/^Escova,/, 'checkbox');
  await tocar(/^Ana Beatriz/, 'radio');
  await seguir('Consultar novamente', 'Sair sem salvar?');
  // `getByText` throws where nothing matches, so the bare call is a check in itself.
  screen.getByText(/^Seu acesso expirou/);
});

test('the search for a client leads out in the same way, but never while her name is typed', async () => {
  servico.ajustar({ caminho: '/clientes$', status: 401, corpo: {}, vezes: 99 });
  abrirTela('/didura');
  await tocar('Criar agendamento manual');
  fireEvent.changeText(await screen.findByLabelText('Nome do cliente'), 'Paula Reis');
  // Counts the searches sent so far, to tell a new one from those that came before.
  const lidos = () => servico.pedidos.filter(({ caminho }) => caminho.endsWith('/clientes')).length;
  // Two rounds, because the search must stay harmless after the second failure as well: the retry
  // is offered, but no question about leaving comes up.
  for (const nome of ['Pau', 'Paul']) {
    await tudoLido();
    // Taken once everything is read; a request still under way could otherwise pass for the one
    // that the new text sets off.
    const antes = lidos();
    fireEvent.changeText(screen.getByLabelText('Buscar cliente'), nome);
    await waitFor(() => expect(lidos()).toBeGreaterThan(antes));
    await tecla('Tentar novamente');
    expect(screen.queryByText('Sair sem salvar?')).toBeNull();
  }
  // The same 401 leads to the question now, as the user has asked for the retry by hand.
  await tocar('Tentar novamente');
  await screen.findByText('Sair sem salvar?');
});

test('the free times are those of the professional who is chosen now', async () => {
  // Drops the earlier replies before setting the new one, so that 08:15 can't be served any more
  // once 11:45 is set.
  const atende = (hora: string) => {
    servico.ajustes = [];
    servico.ajustar({ caminho: '/disponibilidade', status: 200, corpo: { horarios: [hora] }, vezes: 999 });
  };
  atende('08:15');
  abrirTela('/didura');
  await tocar('Criar agendamento manual');
  await tocar(/^Cliente não identificado/, 'checkbox');
  await escolherCorte('Escolha quando será atendido');
  await seguir(/^QUI 19,/, 'Horários livres em 19/03/2026');
  await tecla('08:15');
  await seguir('Voltar', 'Defina o atendimento');
  // Changed before the other professional is tapped, so that whatever is asked for him gets the
  // new hour.
  atende('11:45');
  await tocar(/^Diego Sales/, 'radio');
  await seguir('Continuar', 'Escolha quando será atendido');
  await tecla('11:45');
  // Waiting for 11:45 comes first; by then the old hour must have left the screen and not merely
  // be joined by the new one.
  expect(screen.queryAllByRole('button', { name: '08:15' }).length).toBe(0);
  const pedidos = servico.pedidos.filter(({ caminho }) => caminho.endsWith('/disponibilidade'));
  // The times on screen could be right by chance, so the last request is checked for the
  // professional too.
  expect(pedidos.at(-1)?.query).toMatchObject({ profissional_id: '5' });
});

/**
 * Takes the last POST whatever its path, so it has to be read before another one follows.
 */
const ultimoEnviado = () => servico.pedidos.filter(({ metodo }) => metodo === 'POST').at(-1)?.corpo;
/**
 * `getAllByText` throws when a text is missing but allows it to stand in several places, as names
 * and times do on the last step.
 */
const aparecem = (...textos: string[]) => textos.forEach((texto) => screen.getAllByText(texto));

test('what the last step shows is what is booked', async () => {
  abrirTela('/didura');
  await tocar('Criar agendamento manual');
  fireEvent.changeText(await screen.findByLabelText('WhatsApp / telefone do cliente'), '11987654321');
  await screen.findByText('CLIENTE SELECIONADO');
  await seguir('Continuar', 'Defina o atendimento');
  await tocar(/^Corte feminino,/, 'checkbox');
  // She stays while she performs all of them.
  await tocar(/^Ana Beatriz/, 'radio');
  // Adding the beard trim takes the tick from the professional, and removing it doesn't bring the
  // tick back: she is chosen again by hand two lines on.
  await tocar(/^Barba,/, 'checkbox');
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  await tocar(/^Barba,/, 'checkbox');
  await tocar(/^Ana Beatriz/, 'radio');
  await tocar(/^Escova,/, 'checkbox');
  // Typed over the time reserved for both services; it must turn up as “95 min” on the last step
  // and as a number in the request.
  fireEvent.changeText(await screen.findByLabelText('Tempo reservado'), '95');
  // The haircut is charged apart.
  await tocar(/^Escova da semana/, 'radio');
  await seguir('Continuar', 'Escolha quando será atendido');
  await seguir(/^SEX 20,/, 'Horários livres em 20/03/2026');
  await tocar('11:30');
  await seguir('Continuar', 'Revise e confirme');
  fireEvent.changeText(screen.getByLabelText(/^Cupom de desconto/), 'aurora20');
  await tocar('Aplicar');
  // What the package covers is not discounted.
  await screen.findByText(/^AURORA20 .* total estimado R\$\s90,00/);
  fireEvent.changeText(screen.getByLabelText('Observações'), 'Sem secador');
  await tocar(/^Notificar cliente/, 'checkbox');
  aparecem('Mariana Alves', '(11) 98765-4321', 'Corte feminino + Escova', '95 min', 'Ana Beatriz');
  aparecem('20/03/2026 · 11:30', '1 serviço coberto por pacote');
  // Refused for something else, it keeps the credit.
  servico.ajustar({
    caminho: '/agendamentos$',
    metodo: 'POST',
    status: 409,
    corpo: { error: 'Agenda fechada.' },
  });
  await seguir('Criar usando 1 crédito', 'Agenda fechada.');
  await tudoLido();
  await tocar('Ok, entendi');
  // The button still speaks of 1 credit after the refusal, which shows that the package was not
  // dropped.
  await tocar('Criar usando 1 crédito');
  await screen.findByText('Diduramento criado');
  // `toEqual` compares the whole body, so an additional field with a value fails here as well. The
  // name and the birth date were never typed and come from her record; the coupon typed in small
  // letters goes out in capitals.
  expect(ultimoEnviado()).toEqual({
    nome: 'Mariana Alves',
    telefone: '11987654321',
    data_nascimento: '1973-09-16',
    cliente_id_admin: 1,
    cliente_nao_identificado: false,
    servico_id: 1,
    servicos_ids: [1, 2],
    servico_configuracao_id: null,
    servicos_configuracoes: [],
    duracao_total_ajustada_minutos: 95,
    profissional_id: 1,
    data_agendamento: '2026-03-20',
    hora_agendamento: '11:30',
    cliente_pacote_id: null,
    coberturas_pacote: [{ cliente_pacote_id: 7, quantidade: 1, servico_id: 2 }],
    cupom_codigo: 'AURORA20',
    observacoes: 'Sem secador',
    notificar_cliente: false,
    avaliacao_autodeclarada: false,
    avaliacao_para_servico_id: null,
    origem_agendamento: 'admin_manual',
    permitir_horario_retroativo: true,
  });
});

/** A blow-dry on credit, up to the last step; then a colleague uses all but `sobram` of what the client has. */
async function escovaComCredito({ vezes = 1, sobram = 0 } = {}) {
  // With `vezes` above 1 the visit becomes a series of that many, and the path to the last step is
  // otherwise the same.
  abrirTela('/didura');
  await tocar('Criar agendamento manual');
  fireEvent.changeText(await screen.findByLabelText('WhatsApp / telefone do cliente'), '11987654321');
  await screen.findByText('CLIENTE SELECIONADO');
  await seguir('Continuar', 'Defina o atendimento');
  await tocar(/^Escova,/, 'checkbox');
  await tocar(/^Ana Beatriz/, 'radio');
  await tocar(/^Escova da semana/, 'radio');
  await seguir('Continuar', 'Escolha quando será atendido');
  await seguir(/^SEX 20,/, 'Horários livres em 20/03/2026');
  await tocar('11:30');
  if (vezes > 1) {
    await tocar(/^Este horário se repete/, 'switch');
    fireEvent.changeText(await screen.findByLabelText('Nº atendimentos'), String(vezes));
  }
  await seguir('Continuar', 'Revise e confirme');
  // Changed in the service's own data after the app has read the packages, so the screen still
  // offers credits that are gone. With 4 contracted, 1 used and `sobram` 1, `reservado` becomes 2
  // and exactly 1 stays free. This touches each purchase of the company, not hers alone.
  const { compras } = pacotes(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  for (const { saldos } of compras)
    for (const saldo of saldos) saldo.reservado = saldo.contratado - saldo.consumido - sobram;
}
const CREDITOS_USADOS = /^O pacote não tem mais os créditos escolhidos\./;

test('a credit that a colleague has used meanwhile leaves the booking, once that was refused for it', async () => {
  await escovaComCredito();
  // The first try got lost, and its question stands again as the packages come.
  servico.ajustar({ caminho: '/agendamentos$', metodo: 'POST', status: 0 });
  await seguir('Criar usando 1 crédito', /Antes de repetir, confira a agenda\.$/);
  await tocar('Ok, entendi');
  // Holds back the fresh packages, so the refusal is seen first and the old credit is still ticked
  // when the button is tapped again.
  const soltar = servico.segurar({ caminho: '/pacotes/clientes/', metodo: 'GET' });
  await tocar('Criar usando 1 crédito');
  await tocar('Repetir');
  await screen.findByText(/não tem crédito disponível/);
  await tocar('Ok, entendi');
  await tocar('Criar usando 1 crédito');
  // The question has to be open before `soltar`, as the test is about packages that arrive beneath
  // it.
  await screen.findByText('Tentar de novo?');
  soltar();
  await screen.findByText('Defina o atendimento');
  // Agreeing to repeat no longer sends anything, because the booking on offer has changed since
  // the question was put.
  await tocar('Repetir');
  await screen.findByText('Confira como o atendimento será lançado.');
  await tocar('Ok, entendi');
  // Nobody is charged without having seen it.
  screen.getByText(CREDITOS_USADOS);
  await screen.findByText('Nenhum crédito compatível disponível para este serviço.');
  await seguir('Continuar', 'Escolha quando será atendido');
  await seguir('Continuar', 'Revise e confirme');
  await tocar('Criar agendamento');
  await tocar('Repetir');
  await screen.findByText('Diduramento criado');
  // The hour has survived the way back through the steps; what is gone is the credit.
  expect(ultimoEnviado()).toMatchObject({ hora_agendamento: '11:30', coberturas_pacote: [] });
});

test('a series for which too few credits are left is charged for no more visits unseen', async () => {
  await escovaComCredito({ vezes: 4, sobram: 1 });
  // Three of the four visits were to be paid by credit, while one credit is left.
  fireEvent.changeText(screen.getByLabelText('Créditos a usar'), '3');
  servico.ajustar({ caminho: '/recorrencias$', metodo: 'POST', status: 409, corpo: { error: 'Ocupado.' } });
  // Another record of hers can't be read just then.
  servico.ajustar({ caminho: '/pacotes/clientes/181$', status: 503 });
  // The refusal names another reason than credits, and still the packages are read again and the
  // missing credits told.
  await seguir('Criar agendamento recorrente', 'Ocupado.');
  await screen.findByText(CREDITOS_USADOS);
  expect(screen.getByRole('radio', { name: /^Escova da semana/ })).not.toBeChecked();
});

test.each([
  ['gone back to the client is told of a credit used meanwhile, and stays there', false],
  ['closed the booking hears no more of its credits', true],
])('whoever has %s', async (_diz, fecha) => {
  await escovaComCredito();
  // The packages are kept back until the user has moved on, which makes their news arrive late.
  const soltar = servico.segurar({ caminho: '/pacotes/clientes/', metodo: 'GET' });
  await seguir('Criar usando 1 crédito', /não tem crédito disponível/);
  await tocar('Ok, entendi');
  await tocar('Etapa 1: Cliente, concluída');
  await screen.findByText('Identifique o cliente');
  if (fecha) {
    await tocar('Fechar');
    await waitFor(() => expect(screen.queryByText('Identifique o cliente')).not.toBeOnTheScreen());
  }
  soltar();
  // Needed before the check for absence: `queryByText` would also find nothing while the reply was
  // merely on its way.
  await tudoLido();
  if (fecha) return expect(screen.queryByText(CREDITOS_USADOS)).toBeNull();
  await screen.findByText(CREDITOS_USADOS);
  screen.getByText('Identifique o cliente');
});

test.each([
  ['refused', { status: 409, corpo: { code: 'AVALIACAO_OBRIGATORIA_PENDENTE' } }, [], [/^Cliente já fez/]],
  ['left without an answer', { status: 0 }, [], ['Ok, entendi', 'Criar agendamento', 'Repetir']],
  ['to be repeated', { status: 0 }, ['Ok, entendi', 'Criar agendamento'], ['Repetir']],
])('who is recognised once her booking was %s is booked as herself', async (_, resposta, antes, toques) => {
  // Keeps her unknown by phone while she books, hence the question about credits on the way.
  const soltar = servico.segurar({ caminho: '/clientes$', metodo: 'GET' });
  abrirTela('/didura');
  await tocar('Criar agendamento manual');
  fireEvent.changeText(await screen.findByLabelText('WhatsApp / telefone do cliente'), '11988914876');
  fireEvent.changeText(screen.getByLabelText('Nome do cliente'), 'Bianca');
  await escolherCorte('Continuar sem crédito?');
  await seguir('Continuar sem crédito', 'Escolha quando será atendido');
  await seguir(/^SEX 20,/, 'Horários livres em 20/03/2026');
  await seguir('Continuar', 'Revise e confirme');
  servico.ajustar({ caminho: '/agendamentos$', metodo: 'POST', ...resposta });
  // Waits for the first label of the row's taps, whichever list it stands in. `antes` is tapped
  // before she is recognised and `toques` after; in the third row that means “Ok, entendi” first,
  // and “Repetir” once her record is there.
  await seguir('Criar agendamento', [...antes, ...toques][0]!);
  for (const toque of antes) await tocar(toque);
  // Makes sure that the dialog is open when the record arrives, so its buttons must work with a
  // client who became known beneath it.
  await screen.findByText(toques[0]!);
  soltar();
  await screen.findByText('Bianca Dias');
  for (const toque of toques) await tocar(toque);
  await screen.findByText('Diduramento criado');
  // Any number will do: what counts is that the booking carries a record's id and not just the
  // name typed.
  expect(ultimoEnviado()).toMatchObject({ cliente_id_admin: expect.any(Number) });
});

test('whose booking it is gets asked where another name stands beside her phone', async () => {
  abrirTela('/didura');
  await tocar('Criar agendamento manual');
  fireEvent.changeText(await screen.findByLabelText('WhatsApp / telefone do cliente'), '11982305516');
  await screen.findByText('CLIENTE SELECIONADO');
  // What is missing is told first.
  fireEvent.changeText(screen.getByLabelText('Nome do cliente'), ' ');
  await seguir('Continuar', 'Informe o nome do cliente.');
  await tocar('Ok, entendi');
  fireEvent.changeText(screen.getByLabelText('Nome do cliente'), 'Bruna Duarte');
  await seguir('Continuar', 'Bruna Duarte é outra pessoa?');
  await seguir('Usar o cadastro de Renata Duarte', 'Defina o atendimento');
  // Going back and on again asks nothing, as the answer given for her record still holds.
  await seguir('Voltar', 'Identifique o cliente');
  await seguir('Continuar', 'Defina o atendimento');
  await seguir('Voltar', 'Identifique o cliente');
  // Another name voids that answer, so the question returns.
  fireEvent.changeText(screen.getByLabelText('Nome do cliente'), 'Bruna');
  await seguir('Continuar', 'Bruna é outra pessoa?');
  await tocar('É outra pessoa');
  await waitFor(() => expect(screen.queryByText('CLIENTE SELECIONADO')).not.toBeOnTheScreen());
  screen.getByText('Identifique o cliente');
  // The record has been let go and the name stays, so the same step can now be left without a
  // question.
  await seguir('Continuar', 'Defina o atendimento');
});

test('a series is charged as agreed, on the day chosen', async () => {
  // Stands in for the system's date picker and answers the next opening at once. Months count from
  // 0 in `Date`, so 2 is March.
  jest
    .mocked(DateTimePickerAndroid.open)
    .mockImplementationOnce(({ onValueChange }) => onValueChange?.({} as never, new Date(2026, 2, 27)));
  abrirTela('/didura');
  await tocar('Criar agendamento manual');
  await tocar(/^Cliente não identificado/, 'checkbox');
  await escolherCorte('Escolha quando será atendido');
  await seguir(/^SEX 20,/, 'Horários livres em 20/03/2026');
  await tocar('11:30');
  await tocar(/^Este horário se repete/, 'switch');
  // Fortnightly reaches the service as `intervalo` 2, and the Friday chosen as weekday 5, counted
  // from Sunday as 0.
  await tocar('Quinzenal');
  fireEvent.changeText(await screen.findByLabelText('Nº atendimentos'), '5');
  await seguir('Continuar', 'Revise e confirme');
  aparecem('R$ 110,00');
  await tocar('Personalizado', 'radio');
  // Sent as typed, with the decimal comma and as text.
  fireEvent.changeText(await screen.findByLabelText('Valor total contratado'), '433,50');
  fireEvent.changeText(screen.getByLabelText(/^Nome do plano/), 'Plano de outono');
  await tocar('Pagamento único', 'radio');
  await tocar(/^Vencimento do pagamento/);
  await screen.findByText('27/03/2026');
  await tocar('Criar agendamento recorrente');
  // Whether the service takes it is another matter.
  await waitFor(() =>
    expect(ultimoEnviado()).toMatchObject({
      cliente_nao_identificado: true,
      profissional_id: 1,
      data_inicio: '2026-03-20',
      hora_padrao: '11:30',
      intervalo: 2,
      quantidade_ocorrencias: 5,
      dias_semana: [5],
      modelo_valor: 'personalizado',
      valor_total_contratado: '433,50',
      modelo_cobranca: 'pagamento_unico',
      data_vencimento: '2026-03-27',
      nome_plano: 'Plano de outono',
    }),
  );
});
