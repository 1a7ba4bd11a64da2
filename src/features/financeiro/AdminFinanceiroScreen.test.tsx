/*
 * Drives the whole financial screen against a local service that runs inside the tests. `ajustar`
 * sets how a matching request is answered, `segurar` holds one back, and `pedidos` lists what was
 * sent. Many cases are about lost or refused answers: they check both the message on the screen
 * and the number of requests, since a repeated write would be a second change.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react-native';

import { abrirTela } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { caixa } from '../../../local-service/financeiro/caixa';
import { usarServico } from '../../../local-service/paraTestes';
import { estadoDaEmpresa } from '../../../local-service/plataforma/empresas';

/**
 * The clock stands still at 18 March 2026, so the dates and periods below keep their meaning
 * whatever day the tests run.
 */
const servico = usarServico({ agora: '2026-03-18T10:07' });

test('a bill deleted from its row leaves the others of its series', async () => {
  abrirTela('/admin-financeiro');
  fireEvent.press(await screen.findByRole('tab', { name: 'A pagar' }));
  const imposto = within(await screen.findByTestId('Simples Nacional'));
  fireEvent.press(imposto.getByRole('button', { name: 'Excluir' }));
  // Its answer gets lost: the bill is gone.
  servico.ajustar({ caminho: '/contas-pagar/', metodo: 'DELETE', status: 504, feito: true });
  fireEvent.press(await screen.findByText('Excluir só este'));
  await screen.findByText('Lançamento removido/cancelado com sucesso.');
  // Compared as a whole list: it must hold exactly one DELETE, with the scope `este`. Sending it
  // again after the 504 would fail here.
  expect(servico.pedidos.filter(({ metodo }) => metodo === 'DELETE')).toEqual([
    expect.objectContaining({ query: { escopo: 'este' } }),
  ]);
});

test('a bill that was received meanwhile isn’t told as deleted', async () => {
  const conta = { id: 7, origem: 'manual', descricao: 'Aluguel de cadeira', valor: 600, status: 'pendente' };
  // The common part of the answers; each use adds its own body.
  const ler = { caminho: '/financeiro$', metodo: 'GET', status: 200 };
  servico.ajustar({ ...ler, corpo: { a_receber: [conta], contas_receber: [conta] } });
  abrirTela('/admin-financeiro');
  await tocar('A receber', 'tab');
  await tocar('Excluir');
  await screen.findByText('Deseja remover este lançamento financeiro?');
  servico.ajustar({ caminho: '/contas-receber/7', metodo: 'DELETE', status: 503 });
  // The bill has left `a_receber` but is still in `contas_receber`, now as `pago`. Being gone from
  // the open ones must not pass for being deleted, so an error is expected. The answer serves two
  // reads.
  servico.ajustar({ ...ler, corpo: { contas_receber: [{ ...conta, status: 'pago' }] }, vezes: 2 });
  await tocar('Excluir');
  await screen.findByText('Erro');
});

test('a bill that a colleague has paid, corrected or deleted since it was opened is not saved over', async () => {
  const { contasPagar } = caixa(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  // This is the service's own record, not a copy. Changing it below plays the colleague, without
  // any request.
  const conta = contasPagar.find(({ descricao }) => descricao === 'Toalhas novas')!;
  abrirTela('/admin-financeiro');
  await tocar('A pagar', 'tab');
  const cartao = within(await screen.findByTestId('Toalhas novas'));
  fireEvent.press(cartao.getByRole('button', { name: 'Editar' }));
  fireEvent.changeText(await screen.findByLabelText('Descrição'), 'Toalhas brancas');
  // Must be a copy taken before the changes, because it is what puts the record back after each
  // round.
  const aberta = { ...conta };
  const recusa = /^Este lançamento foi alterado ou pago/;
  // A save of hers that was refused has changed nothing, and excuses none of it.
  servico.ajustar({ caminho: '/contas-pagar/', metodo: 'PUT', status: 422 });
  await tocar('Salvar lançamento');
  await tocar('Entendi');
  // One change per round: part of it paid, another total, cancelled, and another id, which makes
  // the bill impossible to find under its own number, as if deleted.
  const mudancas = [
    { valor_pago: 100 },
    { valor_total: 300 },
    { status_pagamento: 'cancelado' },
    { id: 999 },
  ];
  for (const mudanca of mudancas) {
    Object.assign(conta, mudanca);
    await tocar('Salvar lançamento');
    await screen.findByText(recusa);
    await tocar('Entendi');
    // The message has to be gone before the next round, or that round would find the old one and
    // pass without a refusal of its own.
    await waitFor(() => expect(screen.queryByText(recusa)).not.toBeOnTheScreen());
    // Puts the record back, so that the next round is refused for its own change and not for this
    // one.
    Object.assign(conta, aberta);
  }
  // The same money in another form.
  Object.assign(conta, { valor_total: '286.50', valor_pago: '0.00', observacao: 'Nota 12' });
  // Her own correction, whose answer got lost, is no colleague's.
  fireEvent.changeText(screen.getByLabelText('Valor'), '290');
  servico.ajustar({ caminho: '/contas-pagar/', metodo: 'PUT', feito: true });
  await tocar('Salvar lançamento');
  await tocar('Entendi');
  fireEvent.changeText(screen.getByLabelText('Valor'), '295');
  // The service now holds 290, written by the lost save. The screen must know that value as hers
  // and let 295 through. The note that was added to `observacao` doesn't stand in the way either.
  await tocar('Salvar lançamento');
  await screen.findByText('Lançamento financeiro salvo com sucesso.');
  // The refused one (422), the one whose answer got lost and the last one. The four rounds in
  // between must send nothing.
  expect(servico.pedidos.filter(({ metodo }) => metodo === 'PUT')).toHaveLength(3);
});

test('a bill that was put off to another month by mistake, without an answer, can be put right', async () => {
  abrirTela('/admin-financeiro');
  await tocar('A pagar', 'tab');
  fireEvent.press(within(await screen.findByTestId('Toalhas novas')).getByRole('button', { name: 'Editar' }));
  await tocar(/^Vencimento/);
  await tocar('Próximo mês');
  await tocar('05/04/2026');
  // `feito` has the service carry out the change although it answers 504: the bill is now due on
  // 05/04/2026 and the screen hasn't been told.
  servico.ajustar({ caminho: '/contas-pagar/', metodo: 'PUT', status: 504, feito: true });
  await tocar('Salvar lançamento');
  await tocar('Entendi');
  await tocar(/^Vencimento/);
  await tocar('Próximo mês');
  // One month further on from April, so the editor has kept the date chosen before. May also lies
  // outside the period shown, which is why the success message names the date.
  await tocar('06/05/2026');
  await tocar('Salvar lançamento');
  await screen.findByText(
    'Lançamento financeiro salvo com sucesso. A data dele, 06/05/2026, está fora do período da tela.',
  );
  expect(servico.pedidos.filter(({ metodo }) => metodo === 'PUT')).toHaveLength(2);
});

test('a payment whose bill is due in another period says where that is found; one that was deleted doesn’t', async () => {
  const conta = { id: 7, origem: 'conta_pagar', descricao: 'Conta de luz', valor: 90, status: 'pago' };
  const paga = { ...conta, id: 70, referencia_id: 7, referencia_tipo: 'conta_pagar', tipo: 'despesa' };
  const ler = { caminho: '/financeiro$', metodo: 'GET', status: 200 };
  servico.ajustar({ ...ler, corpo: { saidas: [paga], contas_pagar: [conta] } });
  abrirTela('/admin-financeiro');
  await tocar('Saídas', 'tab');
  // From here on the payment is listed without its bill. The page was loaded with bill 7 on it, so
  // the first tap says that it is no longer in this period. The second tap, with the same answer,
  // says that the bill is due outside it.
  servico.ajustar({ ...ler, corpo: { saidas: [paga] }, vezes: 2 });
  await tocar('Editar');
  await screen.findByText(/^Este lançamento não está mais neste período/);
  await tocar('Editar');
  await screen.findByText(/^Este lançamento paga uma conta que vence fora deste período/);
});

test('an open sale is received by its own number, for who sold it', async () => {
  // The row's id (7) and the sale's number (38) differ on purpose here: the request must go to
  // `/vendas/38/`, and a mix-up of the two would show.
  const venda = { id: 7, referencia_id: 38, referencia_tipo: 'produto_a_receber', origem: 'produto' };
  const corpo = { a_receber: [{ ...venda, produto_nome: 'Shampoo', profissional_id: 3, valor: 59.9 }] };
  servico.ajustar({ caminho: '/financeiro', metodo: 'GET', status: 200, corpo });
  abrirTela('/admin-financeiro');
  await tocar('A receber', 'tab');
  await tocar(/^Confirmar/);
  await tocar('Confirmar recebimento');
  // Waits for the request itself; exactly one may be sent.
  await waitFor(() => expect(servico.pedidos.filter(({ metodo }) => metodo === 'POST')).toHaveLength(1));
  expect(servico.pedidos.find(({ metodo }) => metodo === 'POST')).toMatchObject({
    caminho: expect.stringContaining('/vendas/38/'),
    corpo: { profissional_id: 3 },
  });
});

test('an income of which a part is missing keeps its description as a bill', async () => {
  abrirTela('/admin-financeiro');
  await tocar('Novo lançamento');
  fireEvent.changeText(await screen.findByLabelText('Descrição'), 'Penteado de noiva');
  // Going from an income to a bill to receive keeps what was typed, whereas going on to a bill to
  // pay empties it.
  await tocar(/^A receber, /, 'radio');
  expect(screen.getByLabelText('Descrição')).toHaveDisplayValue('Penteado de noiva');
  await tocar(/^A pagar, /, 'radio');
  expect(screen.getByLabelText('Descrição')).toHaveDisplayValue('');
});

test('figures say what they hold: what others owe, what hasn’t come in, what was paid already', async () => {
  const conta = { id: 7, pessoa: 'Mariana', valor: 450, status: 'pendente', data_vencimento: '2026-03-12' };
  // Spreading `conta` gives this one the same person, so the search for Mariana further down
  // matches both.
  const repasse = { ...conta, id: 8, origem: 'cartao_operadora', valor: 240, data_vencimento: '2026-03-19' };
  const comissao = { id: 9, valor_comissao: 50, data_vencimento: '2026-03-20' };
  const corpo = {
    a_receber: [conta, repasse],
    contas_pagar: [conta],
    comissoes: [comissao, { ...comissao, id: 10, status: 'pago' }],
  };
  servico.ajustar({ caminho: '/financeiro$', metodo: 'GET', status: 200, corpo });
  abrirTela('/admin-financeiro');
  await screen.findByText('1 a receber · 1 a pagar');
  // 450 + 240 = 690: the card operator's share counts as money still to come in. The `\s` also
  // matches a no-break space after the currency sign.
  screen.getByText(/^Previsto · R\$\s690,00 ainda não entraram$/);
  await tocar('Comissões', 'tab');
  await screen.findByText('Pagas e a pagar');
  await tocar('A receber', 'tab');
  await screen.findByText('Total a receber');
  // The note about the card operators isn't there at first; it appears once the list has been
  // searched by a person's name.
  expect(screen.queryByText(/das operadoras de cartão/)).toBeNull();
  await tocar(/^Filtros:/);
  fireEvent.changeText(await screen.findByLabelText('Buscar'), 'Mariana');
  await tocar('Aplicar filtros');
  await screen.findByText(/^R\$\s240,00 são das operadoras de cartão, não dos clientes\.$/);
});

test('the next category can be typed while the page is read for the last one', async () => {
  abrirTela('/admin-financeiro');
  await tocar('Novo lançamento');
  await tocar('Nova categoria');
  fireEvent.changeText(await screen.findByLabelText('Nome da categoria'), 'Tráfego');
  // Set after the page has loaded and before saving, so that it catches the read that follows the
  // new category and not the first one.
  const soltar = servico.segurar({ caminho: '/financeiro$', metodo: 'GET' });
  await tocar('Salvar');
  await waitFor(() => expect(screen.queryAllByLabelText('Nome da categoria').length).toBe(0));
  await tocar('Nova categoria');
  expect(await screen.findByRole('button', { name: 'Salvar' })).toBeEnabled();
  // Lets the held read finish, so that it isn't left pending when the test ends.
  soltar();
});

test('a category that was called off keeps nobody in an untouched entry; one that was created does', async () => {
  abrirTela('/admin-financeiro');
  // Opens a new entry, names a category, presses the given key and then asks the window to close,
  // as the system's back button would. It returns before the outcome, which each caller checks.
  async function nomearEVoltar(tecla: string) {
    await tocar('Novo lançamento');
    await tocar('Nova categoria');
    fireEvent.changeText(await screen.findByLabelText('Nome da categoria'), 'Tráfego');
    await tocar(tecla);
    // Told by a number: printing what is still there would take seconds.
    await waitFor(() => expect(screen.queryAllByLabelText('Nome da categoria').length).toBe(0));
    fireEvent(screen.getByText('O que você quer registrar?'), 'requestClose');
  }
  // Cancelling goes first because its window closes without a question, which leaves the screen
  // free for the second run.
  await nomearEVoltar('Cancelar');
  await waitFor(() => expect(screen.queryAllByText('O que você quer registrar?').length).toBe(0));
  await nomearEVoltar('Salvar');
  await screen.findByText('Sair sem salvar?');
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
