/*
 * Drives the waiting-list screen against the local service, signed in as an administrator at a
 * fixed time. The tests press what a user would see, change single answers with `servico.ajustar`
 * or hold one back with `servico.segurar`, and then look at the screen or at the requests that the
 * service recorded. Where something must not appear, they first wait for a sign that the reply has
 * arrived, since an early look would pass for nothing.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { carregarPainelListaEspera } from '@/services/listaEspera';
import { sessaoAtual } from '@/services/session';
import { abrirTela } from '@/testes/abrirTela';

import { listaEspera } from '../../../local-service/listaEspera/amostra';
import { usarServico } from '../../../local-service/paraTestes';
import { estadoDaEmpresa } from '../../../local-service/plataforma/empresas';

const servico = usarServico({ quem: 'admin', agora: '2026-03-18T10:07' });

test('"Cancelar oferta" cancels the offer of the client on whose card it stands, and says so though the answer got lost', async () => {
  const { slug, token } = sessaoAtual() as { slug: string; token: string };
  // Read straight from the service before the screen opens, to know which offer the button on the
  // card has to cancel.
  const oferecido = (await carregarPainelListaEspera(slug, token)).fila!.find((p) => p.oferta_atual)!;
  abrirTela('/admin-lista-espera');
  fireEvent.press(await screen.findByRole('button', { name: 'Cancelar oferta' }));
  await screen.findByText('O horário será liberado e poderá ser oferecido a outra pessoa da fila.');
  // The service carries the cancellation out, but its answer doesn't arrive.
  servico.ajustar({ caminho: '/cancelar', feito: true });
  // The card and the dialog now both have a button of this name; the last one is the dialog's.
  fireEvent.press(screen.getAllByRole('button', { name: 'Cancelar oferta' }).at(-1)!);
  await screen.findByText('Oferta cancelada.');
  const { id } = oferecido.oferta_atual!;
  // If the offer and the request shared an id, the path below couldn't show which of the two was
  // sent.
  expect(id).not.toBe(oferecido.id);
  // The whole list of POSTs is compared, so a cancellation sent twice would fail here.
  expect(servico.pedidos.filter(({ metodo }) => metodo === 'POST').map(({ caminho }) => caminho)).toEqual([
    expect.stringMatching(`/lista-espera/ofertas/${id}/cancelar$`),
  ]);
});

test('a customisable service has its configuration’s field at once, and nothing in its place when there is none to choose', async () => {
  // The answer waits until `falhar` is called, which keeps the loading line on screen long enough
  // to be seen.
  const falhar = servico.segurar({ caminho: '/personalizacao', status: 503 });
  abrirTela('/admin-lista-espera');
  fireEvent.press(await screen.findByText('Incluir cliente na fila'));
  fireEvent.press(await screen.findByRole('button', { name: /^Serviço: / }));
  fireEvent.press(await screen.findByText('Mechas'));
  await screen.findByText('Carregando...');
  falhar();
  // Only once the loading line has gone does the absence of the field mean that it was left out
  // for good.
  await waitFor(() => expect(screen.queryByText('Carregando...')).not.toBeOnTheScreen());
  expect(screen.queryByRole('button', { name: /^Configuração do serviço: / })).toBeNull();
});

test('a request that is read late opens over no other tab', async () => {
  const { slug, token } = sessaoAtual() as { slug: string; token: string };
  const painel = await carregarPainelListaEspera(slug, token);
  abrirTela('/admin-lista-espera');
  const [editar] = await screen.findAllByRole('button', { name: 'Editar' });
  // Set after the first list has been drawn, so the 77 can only come from the reading that the tap
  // on "Editar" starts.
  servico.ajustar({ caminho: '/lista-espera$', status: 200, corpo: { ...painel, resumo: { na_fila: 77 } } });
  fireEvent.press(editar!);
  // Pressed without waiting, while that reading is still under way.
  fireEvent.press(screen.getByText('Configurar'));
  // The 77 shows that the late reading has landed; the form would have opened by then.
  await screen.findByText('77');
  expect(screen.queryByText('Editar pedido')).toBeNull();
});

test('a failure goes with the next try, which may succeed without a word', async () => {
  abrirTela('/admin-lista-espera');
  // The button is looked up again for each press, as the list may have been redrawn in between.
  const descer = async () =>
    fireEvent.press((await screen.findAllByRole('button', { name: 'Descer na fila' }))[0]!);
  servico.ajustar({ caminho: '/mover', status: 422, corpo: { error: 'Fila parada.' } });
  await descer();
  await screen.findByText('Fila parada.');
  await descer();
  await waitFor(() => expect(screen.queryByText('Fila parada.')).not.toBeOnTheScreen());
  // `find` gives the first of the moves, the refused one. It sends a direction and no position.
  const movido = servico.pedidos.find(({ caminho }) => caminho.endsWith('/mover'));
  expect(movido?.corpo).toEqual({ direcao: 'descer' });
});

test('whoever leaves with rules that only look as if in force is asked first', async () => {
  abrirTela('/admin-lista-espera');
  fireEvent.press(await screen.findByText('Configurar'));
  const ativa = await screen.findByRole('switch', { name: /^Lista de espera ativa/ });
  fireEvent.press(ativa);
  // Waits until the switched-off state is drawn, so that there is an unsaved change when the
  // screen is left.
  await screen.findByText('Desligada');
  fireEvent.press(screen.getByRole('button', { name: 'Voltar para o painel' }));
  fireEvent.press(await screen.findByRole('button', { name: 'Sair sem salvar' }));
  await waitFor(() => expect(screen.queryByText('Desligada')).not.toBeOnTheScreen());
});

test('a queue that is off says so where the service writes 0', async () => {
  // Written into the local service's state before the screen opens. 0 is falsy without being
  // `false`, so a strict comparison would take the queue for active; `as never` gets the number
  // past the field's type.
  listaEspera(estadoDaEmpresa(servico.plataforma, 'studio-aurora')).config.ativo = 0 as never;
  abrirTela('/admin-lista-espera');
  expect(await screen.findByText('A lista de espera está desligada')).toBeOnTheScreen();
});
