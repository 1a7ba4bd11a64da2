/*
 * Runs the partner's screens against a local test service, with a partner signed in and a fixed
 * clock. Most cases prepare the service's next answers with `ajustar`, act on the screen as a user
 * would, and then look at the texts shown or at the requests received. They cover damaged amounts,
 * failed loads, lost answers and refusals: the screen must neither send twice what was already
 * done nor show as saved what wasn't. Answers prepared for the same path are used in the order
 * given, so their order is part of each test.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico({ quem: 'parceiro', agora: '2026-03-18T10:07' });

test.each([
  ['/parceiro', 'Saldo disponível'],
  ['/parceiro-empresas', 'Saúde da carteira'],
  ['/parceiro-historico', 'Tudo em um só lugar'],
  ['/parceiro-suporte', 'Como podemos ajudar?'],
])('%s opens on the phone', async (rota, texto) => {
  abrirTela(rota);
  expect(await screen.findByText(texto)).toBeTruthy();
});

// The prepared history holds requests in several states, and the key may appear on a single one.
test('only what was paid can be confirmed as received', async () => {
  abrirTela('/parceiro-historico');
  expect(await screen.findAllByRole('button', { name: 'Confirmar PIX recebido' })).toHaveLength(1);
});

test('a damaged amount adds nothing; a failed load shows no figures and leaves the way out', async () => {
  // Both count as released, but the first amount can't be read: the page says two commissions and
  // a total of 12,50.
  const comissoes = [
    { id: 1, status: 'liberada', valor_comissao: 'R$ ?' },
    { id: 2, status: 'liberada', valor_comissao: '12.50' },
  ];
  // The first load meets the 500, and the retry further down gets the 200 with the commissions.
  servico.ajustar({ caminho: '/dashboard', status: 500, corpo: { error: 'Fora do ar.' } });
  servico.ajustar({ caminho: '/dashboard', status: 200, corpo: { comissoes } });
  abrirTela('/parceiro');
  expect(await screen.findByText('Fora do ar. | HTTP 500')).toBeTruthy();
  expect(screen.queryByText(/R\$/)).toBeNull();
  expect(screen.getByRole('button', { name: 'Sair' })).toBeEnabled();
  fireEvent.press(screen.getByRole('button', { name: 'Tentar novamente' }));
  expect(await screen.findByText('2 comissões liberadas')).toBeTruthy();
  expect(screen.getAllByText('R$\u00a012,50').length).toBeGreaterThan(0);
});

const escrever = async (campo: string, texto: string) =>
  fireEvent.changeText(await screen.findByLabelText(campo), texto);

test('a payout whose answer got lost is found again, and not asked for twice', async () => {
  const enviados = () => servico.pedidos.filter(({ caminho }) => caminho.endsWith('/solicitar-pagamento'));
  abrirTela('/parceiro');
  await tocar('Escolher comissões para pagamento');
  // The first never arrived; of the second only the answer is missing.
  for (const [feito, dito] of [
    [false, /^O servidor não confirmou a operação/],
    [true, 'Pagamento solicitado!'],
  ] as const) {
    servico.ajustar({ caminho: '/solicitar-pagamento', status: 504, feito });
    await tocar(/^Solicitar R/);
    // What can be chosen stays, also when it can't be read again.
    if (!feito) servico.ajustar({ caminho: '/comissoes-disponiveis', status: 504 });
    await tocar('Solicitar');
    expect(await screen.findByText(dito)).toBeTruthy();
    // Leaves out the first letter so that both 'Entendi' and 'Ok, entendi' are matched.
    await tocar(/ntendi$/);
  }
  // One request for each turn of the loop: the success of the second was found by reading again,
  // without a third request.
  expect(enviados()).toHaveLength(2);
});

test('a company whose registration went unanswered is not registered twice unasked', async () => {
  const enviados = () => servico.pedidos.filter(({ caminho }) => caminho.endsWith('/empresas')).length;
  abrirTela('/parceiro');
  await tocar('Nova empresa');
  await escrever('Nome da empresa', 'Bom Corte');
  await escrever('Nome e sobrenome', 'Marcos Antunes');
  await escrever('E-mail', 'marcos@corte.com');
  await escrever('Telefone', '11999998888');
  await escrever('Documento', '12345678909');
  await tocar(/^Segmento/);
  await tocar(/^Barbearia/, 'radio');
  // A refusal is an answer: the next try goes out at once.
  servico.ajustar({ caminho: '/mobile-parceiro/empresas', status: 409, corpo: { error: 'E-mail em uso.' } });
  // Used by the second press: the company is registered, but the answer is a 504. The third press
  // must then find it and say so.
  servico.ajustar({ caminho: '/mobile-parceiro/empresas', status: 504, feito: true });
  await tocar('Cadastrar empresa');
  expect(await screen.findByText('E-mail em uso. | HTTP 409')).toBeTruthy();
  await tocar('Ok, entendi');
  await tocar('Cadastrar empresa');
  await tocar('Ok, entendi');
  await tocar('Cadastrar empresa');
  expect(await screen.findByText(/Já existe: Bom Corte/)).toBeTruthy();
  await tocar('Voltar');
  // Three presses, two requests: the refused one and the unanswered one. The third stopped at the
  // company that already exists.
  expect(enviados()).toBe(2);
});

test('a first Pix key and a payout request count at once, also when the page can’t be read again', async () => {
  const comissoes = [{ id: 1, status: 'liberada', valor_comissao: 10 }];
  // A partner without a Pix key and one released commission of 10. The failure after it is for the
  // reload that follows the saving, so the key seen below can't come from a new reading.
  servico.ajustar({ caminho: '/dashboard', status: 200, corpo: { parceiro: {}, comissoes } });
  servico.ajustar({ caminho: '/dashboard', status: 500, corpo: { error: 'Fora do ar.' } });
  abrirTela('/parceiro');
  await tocar('Cadastrar dados Pix');
  await escrever('Chave Pix', 'nova@chave.com');
  await tocar('Salvar dados Pix');
  expect(await screen.findByText('Fora do ar. | HTTP 500')).toBeTruthy();
  expect(screen.getByText('email · nova@chave.com')).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Solicitar' })).toBeEnabled();

  await tocar(/ntendi$/);
  await tocar('Solicitar');
  // Makes the reload after the payout request fail as well, so the page itself must take the
  // commission out of the released ones.
  servico.ajustar({ caminho: '/dashboard', status: 500, corpo: { error: 'Fora do ar.' } });
  // The released ones are read for the choice; the page knows of one.
  await tocar(/^Solicitar R/);
  await tocar('Solicitar');
  expect(await screen.findByText('Pagamento solicitado!')).toBeTruthy();
  expect(await screen.findByText('Nenhuma comissão liberada no momento')).toBeTruthy();
});

test('a Pix key that is refused stays in its form, and is never told as saved', async () => {
  abrirTela('/parceiro');
  // What the page knows stands in for an empty answer.
  servico.ajustar({ caminho: '/pix$', metodo: 'GET', status: 200, corpo: {} });
  await tocar(/dados Pix$/);
  expect(await screen.findByDisplayValue('Caio Ferraz')).toBeTruthy();
  await escrever('Chave Pix', 'nova@chave.com');
  // `metodo` keeps this refusal for the saving; the reading that fills the form uses GET on the
  // same path.
  servico.ajustar({ caminho: '/pix$', metodo: 'PUT', status: 422, corpo: { error: 'Chave inválida.' } });
  await tocar('Salvar dados Pix');
  await screen.findByText(/^Chave inválida\./);
  expect(screen.queryByText(/^Dados Pix salvos com sucesso\./)).toBeNull();
  await tocar(/ntendi$/);
  // The message has to be gone before the form behind it is looked at.
  await waitFor(() => expect(screen.queryByText(/^Chave inválida\./)).not.toBeOnTheScreen());
  expect(screen.getByDisplayValue('nova@chave.com')).toBeTruthy();
  expect(screen.queryByText(/· nova@chave\.com$/)).toBeNull();
});
