import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { router } from 'expo-router';

import { carregarRelacionamento } from '@/services/relacionamento';
import { abrirTela, tudoLido } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';

const servico = usarServico({ quem: 'admin', agora: '2026-03-18T10:07' });

test('the campaigns’ page says which search it counts by, until that is cleared', async () => {
  abrirTela('/admin-campanhas');
  fireEvent.press(await screen.findByText('Base carregada'));
  await tocar(/^Adriana Dias/, 'checkbox');
  const busca = await screen.findByPlaceholderText('Buscar por nome ou telefone');
  fireEvent.changeText(busca, 'mariana al');
  const soltar = servico.segurar({ caminho: '/mobile-admin/clientes' });
  fireEvent(busca, 'submitEditing');
  // Its place is taken before the answer comes.
  await screen.findByText('Buscando: mariana al');
  soltar();
  await screen.findByText('Encontrados na busca');
  await tocar(/^Mariana Alves/, 'checkbox');
  fireEvent.press(screen.getByText('Concluir seleção'));

  // What is sent meanwhile stays the last campaign, also when all clients can't be read again.
  fireEvent.press(await screen.findByRole('button', { name: /revisar e enviar/ }));
  fireEvent.changeText(await screen.findByLabelText('Nome da campanha'), 'Só para duas');
  fireEvent.press(screen.getByText('Adicionar à fila (2)'));
  // Each was found with a phone, by a search of its own.
  await screen.findByText(/Com telefone: 2\sSem telefone aparente: 0/);
  fireEvent.press(await screen.findByText('Adicionar à fila'));
  fireEvent.press(await screen.findByText('Ok, entendi'));
  const limpar = () => screen.findByRole('button', { name: /^Filtro aplicado: mariana al/ });
  servico.ajustar({ caminho: '/mobile-admin/clientes', status: 503 });
  fireEvent.press(await limpar());
  await screen.findByText(/^Não foi possível buscar os clientes/);
  expect(screen.getByText('Só para duas')).toBeTruthy();
  fireEvent.press(await limpar());
  await screen.findByText('Base carregada');
  expect(screen.queryByText(/^Filtro aplicado/)).toBeNull();
});

test('a message that was written isn’t left behind unasked', async () => {
  abrirTela('/admin-campanhas');
  await tocar('Criar campanha');
  fireEvent.changeText(await screen.findByLabelText('Mensagem'), 'Amanhã abrimos às 10h.');
  // The template that is chosen already brings nothing new.
  await tocar(/^Mensagem livre/, 'radio');
  fireEvent.press(screen.getByLabelText('Fechar'));
  // The system's back calls the tap off: it chooses nobody.
  await tocar(/^Promoção/);
  fireEvent(await screen.findByText('Trocar a mensagem?'), 'requestClose');
  // It goes to those who were tapped last.
  for (const [publico, quantos] of [
    [/^Aniversários/, 12],
    [/^Reativar/, 20],
  ] as const) {
    await tocar(publico);
    await tocar('Manter a minha');
    await waitFor(() => expect(screen.queryAllByText('Trocar a mensagem?').length).toBe(0));
    expect(await screen.findByLabelText('Mensagem')).toHaveDisplayValue('Amanhã abrimos às 10h.');
    expect(screen.getByLabelText(`Adicionar à fila (${quantos})`)).toBeOnTheScreen();
    fireEvent.press(screen.getByLabelText('Fechar'));
  }
  fireEvent.press(await screen.findByLabelText('Voltar para o painel'));
  await screen.findByText('Sair sem salvar?');
});

test('clients picked by hand give way to a template’s whole audience only when asked', async () => {
  abrirTela('/admin-automacoes');
  await screen.findByRole('button', { name: /^Sentimos sua falta,/ });
  act(() => router.push('/admin-campanhas?origem=clientes&cliente_id=3&abrir=1'));
  await screen.findByLabelText('Adicionar à fila (1)');
  const trocar = async (resposta: string) => {
    await screen.findByText(/^1 cliente que você escolheu dá lugar a \d+\.$/);
    await tocar(resposta);
    await waitFor(() => expect(screen.queryAllByText('Trocar os clientes?').length).toBe(0));
  };
  await tocar(/^Promoção,/, 'radio');
  fireEvent(await screen.findByText('Trocar os clientes?'), 'requestClose');
  await waitFor(() => expect(screen.queryAllByText('Trocar os clientes?').length).toBe(0));
  expect(screen.getByRole('radio', { name: /^Mensagem livre,/ })).toBeChecked();
  // She gets the template's text.
  await tocar(/^Promoção,/, 'radio');
  await trocar('Manter o meu');
  expect(screen.getByRole('radio', { name: /^Promoção,/ })).toBeChecked();
  screen.getByLabelText('Adicionar à fila (1)');
  fireEvent.press(screen.getByLabelText('Fechar'));
  // On the page too; whom a template has chosen, the next one replaces unasked.
  await tocar(/^Aniversários/);
  await trocar('Trocar');
  await screen.findByLabelText('Adicionar à fila (12)');
  await tocar(/^Reativar clientes,/, 'radio');
  await screen.findByLabelText('Adicionar à fila (20)');
});

test('an automation’s coupon that can’t be read is marked and not sent, and none is left unsaved unasked', async () => {
  abrirTela('/admin-automacoes');
  fireEvent.press(await screen.findByRole('button', { name: /^Sentimos sua falta,/ }));
  fireEvent.changeText(await screen.findByDisplayValue('15,00'), '1.200');
  fireEvent.press(screen.getByText('Salvar sentimos sua falta'));
  await screen.findByText(/^Valor do cupom: confira o valor digitado/);
  fireEvent.changeText(screen.getByDisplayValue('1.200'), '1.200,00');
  fireEvent.press(screen.getByText('Salvar sentimos sua falta'));
  await screen.findByText('Automação salva.');
  const salvos = servico.pedidos.filter(({ metodo }) => metodo === 'PUT');
  expect(salvos.map(({ corpo }) => corpo)).toEqual([
    expect.objectContaining({ cupom: { gerar: true, tipo: 'valor', valor: 1200, validade_dias: 15 } }),
  ]);
  fireEvent.changeText(screen.getByLabelText('Mensagem'), 'Oi!');
  fireEvent.press(screen.getByLabelText('Voltar'));
  await screen.findByText('Sair sem salvar?');
});

test('a switch that is put off while its card’s save reads stays off; a day ticked and unticked is no change', async () => {
  abrirTela('/admin-automacoes');
  fireEvent.press(await screen.findByRole('button', { name: /^Regras de envio/ }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Seg' }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Seg' }));
  fireEvent.press(screen.getByRole('button', { name: /^Sentimos sua falta,/ }));
  expect(screen.queryByText('Alterações não salvas')).toBeNull();
  fireEvent.changeText(screen.getByLabelText('Mensagem'), 'Oi!');
  const ler = () => carregarRelacionamento('studio-aurora', servico.sessao('admin').token);
  const corpo = await ler();
  const lida = servico.segurar({ caminho: '/relacionamento$', metodo: 'GET', status: 200, corpo });
  fireEvent.press(screen.getByText('Salvar sentimos sua falta'));
  await servico.ajustesUsados();
  // Sent now, it could still be the old text.
  expect(screen.getByRole('button', { name: 'Enviar agora' })).toBeDisabled();
  fireEvent.press(screen.getByRole('switch', { name: /Sentimos sua falta/ }));
  const salvos = () => servico.pedidos.filter(({ metodo }) => metodo === 'PUT').map(({ corpo }) => corpo);
  await waitFor(() => expect(salvos()).toEqual([{ ativo: false }]));
  lida();
  await waitFor(() => expect(salvos()).toHaveLength(2));
  expect(salvos()[1]).toMatchObject({ ativo: false, mensagem: 'Oi!' });
  await waitFor(() => expect(screen.getByRole('button', { name: /^Salvar sentimos/ })).toBeEnabled());
  await tudoLido();

  // Tapped while the card is being written, it is sent after that: the card still holds where it stood.
  fireEvent.changeText(screen.getByLabelText('Mensagem'), 'Olá!');
  const gravada = servico.segurar({ caminho: '/automacoes/sumido', metodo: 'PUT' });
  fireEvent.press(screen.getByText('Salvar sentimos sua falta'));
  await servico.ajustesUsados();
  fireEvent.press(screen.getByRole('switch', { name: /Sentimos sua falta/ }));
  // By then it would have been sent, however slow the machine.
  for (let vez = 0; vez < 9; vez++) await ler();
  expect(salvos()).toHaveLength(3);
  gravada();
  await waitFor(() => expect(salvos()[3]).toEqual({ ativo: true }));
});

test('what was sent leaves nobody selected for the next campaign, and may have been sent without an answer', async () => {
  const enviadas = () => servico.pedidos.filter(({ metodo }) => metodo === 'POST').map(({ corpo }) => corpo);
  const paraUm = expect.objectContaining({ cliente_ids: [3] });
  const enviar = async () => {
    act(() => router.push('/admin-campanhas?origem=clientes&cliente_id=3&abrir=1'));
    await tocar('Adicionar à fila (1)');
    await tocar('Adicionar à fila');
  };
  abrirTela('/admin-automacoes');
  await screen.findByRole('button', { name: /^Sentimos sua falta,/ });
  servico.ajustar({ caminho: '/campanhas', metodo: 'POST', status: 504, feito: true });
  await enviar();
  await tocar('Ok, entendi');
  act(() => router.back());
  await enviar();
  await screen.findByText('Tentar de novo?');
  expect(enviadas()).toEqual([paraUm]);
  await tocar('Repetir');
  await waitFor(() => expect(enviadas()).toEqual([paraUm, paraUm]));
  // Told by a number: printing what is still there would take seconds.
  await waitFor(() => expect(screen.queryAllByText(/selecionado · toque para revisar/).length).toBe(0));
});
