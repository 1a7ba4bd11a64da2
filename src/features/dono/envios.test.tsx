import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { addNotificationResponseReceivedListener } from 'expo-notifications';
import { getItemAsync } from 'expo-secure-store';

import { dentroDe } from '@/lib/dentroDe';
import { abrirLink } from '@/lib/device/links';
import { abrirTela, tudoLido } from '@/testes/abrirTela';
import { tecla, tocar } from '@/testes/tocar';

import { usarServico } from '../../../local-service/paraTestes';
import { comissoes, solicitacoes } from '../../../local-service/plataforma/repasses';
import { USUARIOS } from '../../../local-service/plataforma/usuarios';

jest.mock('@/lib/device/links');

const servico = usarServico({ quem: 'dono', agora: '2026-03-18T10:07' });

const enviados = (caminho: string, metodo: string) =>
  servico.pedidos.filter((p) => p.caminho.endsWith(caminho) && p.metodo === metodo);

/** A tapped notification leads out of a tab in which a window stands open: nothing else does. */
async function sairPelaNotificacao() {
  const request = { content: { data: { tipo: 'empresa_cadastrada', empresa_id: '4' } } };
  const [ouvir] = jest.mocked(addNotificationResponseReceivedListener).mock.lastCall!;
  act(() => ouvir({ notification: { request } } as never));
  await screen.findByText('Zona de risco');
  await tocar('Fechar');
}

test('a message goes to the audience that the question told of', async () => {
  abrirTela('/dono');
  await tocar(/^Cobrar/, 'tab');
  await tocar('Enviar', 'radio');
  await tecla('Enviar para 2 empresas');

  const soltar = servico.segurar({ caminho: '/mensagens/publico' });
  await tocar('Todas');
  // The count on show is the last audience's: it can't be sent with.
  expect(await tecla('Enviar')).toBeDisabled();
  soltar();
  await tocar('Enviar para 9 empresas');
  expect(await screen.findByText(/^9 empresas recebem pelo WhatsApp/)).toBeTruthy();
  const resumir = servico.segurar({ caminho: '/dashboard' });
  jest.mocked(dentroDe).mockResolvedValueOnce(undefined);
  await tocar('Enviar');
  await screen.findByText('9 mensagens programadas.');
  expect(enviados('/mensagens', 'POST').map(({ corpo }) => corpo)).toEqual([
    expect.objectContaining({ tipo: 'cobranca', filtro: { publico: 'todas', parceiro_id: null } }),
  ]);

  // The next one doesn't wait until the platform's figures were read again.
  await tocar('Fechar');
  await tocar('Enviar', 'radio');
  await tocar('Enviar para 9 empresas');
  await screen.findByText('Enviar cobrança?');
  resumir();
});

test('companies that are ticked as they were are left without a question', async () => {
  abrirTela('/dono');
  await tocar(/^Cobrar/, 'tab');
  await tocar('Enviar', 'radio');
  await tocar('Escolher');
  await tocar(/^Studio Aurora/, 'checkbox');
  await tocar(/^Salão da Lu/, 'checkbox');
  await tocar('Usar 2');
  await tocar('Alterar empresas (2)');
  await tocar(/^Studio Aurora/, 'checkbox');
  await tocar(/^Studio Aurora/, 'checkbox');
  fireEvent(screen.getByText('2 selecionadas'), 'requestClose');
  await waitFor(() => expect(screen.queryByText('2 selecionadas')).not.toBeOnTheScreen());
});

test('a message for one partner’s companies goes to them alone', async () => {
  abrirTela('/dono');
  await tocar(/^Cobrar/, 'tab');
  await tocar('Enviar', 'radio');
  await tocar('Todas');
  await tocar(USUARIOS.parceiro.nome);
  await tocar(/^Enviar para \d+ empresa/);
  await tocar('Enviar');
  await waitFor(() => expect(enviados('/mensagens', 'POST')).toHaveLength(1));
  expect(enviados('/mensagens', 'POST')[0]!.corpo).toMatchObject({ filtro: { parceiro_id: 7 } });
});

test('neither a lost answer about the number nor the storage stops a send, and the audience isn’t counted twice', async () => {
  servico.ajustar({ caminho: '/whatsapp/status', status: 0 });
  abrirTela('/dono');
  const [cobrar] = await Promise.all([
    screen.findByRole('tab', { name: /^Cobrar/ }),
    servico.ajustesUsados(),
  ]);
  expect(screen.queryByText(/desconectado/i)).toBeNull();
  const leitura = jest.mocked(getItemAsync);
  const original = leitura.getMockImplementation()!;
  leitura.mockRejectedValue(new Error('keystore'));
  try {
    const chegarTexto = servico.segurar({ caminho: '/mensagens/modelos' });
    fireEvent.press(cobrar);
    await tocar('Enviar', 'radio');
    // Once without the collection's text, and once with it.
    const contagens = () => enviados('/mensagens/publico', 'POST').length;
    await waitFor(() => expect(contagens()).toBe(1));
    chegarTexto();
    await waitFor(() => expect(contagens()).toBe(2));
    await tudoLido();
    await tocar('Enviar para 2 empresas');
    await screen.findByText(/^2 empresas recebem pelo/);
    expect(contagens()).toBe(2);
  } finally {
    leitura.mockImplementation(original);
  }
});

test('an audience changed while it is being counted is asked about no more', async () => {
  abrirTela('/dono');
  await tocar(/^Cobrar/, 'tab');
  await tocar('Enviar', 'radio');
  await tecla('Enviar para 2 empresas');
  const escrever = async (texto: string) =>
    fireEvent.changeText(await screen.findByLabelText('Mensagem *'), texto);
  await escrever('Oi!');
  let contar = servico.segurar({ caminho: '/mensagens/publico' });
  await tocar('Enviar para 2 empresas');
  await tocar('Todas');
  contar();
  await waitFor(async () => expect(await tecla('Enviar para 9 empresas')).toBeEnabled());
  expect(screen.queryByText('Enviar cobrança?')).toBeNull();

  // Whoever leaves has changed their mind too, also when they come back.
  await tudoLido();
  await escrever('Olá!');
  contar = servico.segurar({ caminho: '/mensagens/publico' });
  await tocar('Enviar para 9 empresas');
  await tocar('Histórico', 'radio');
  await tocar('Enviar', 'radio');
  contar();
  await waitFor(async () => expect(await tecla('Enviar para 9 empresas')).toBeEnabled());
  expect(screen.queryByText('Enviar cobrança?')).toBeNull();
});

test('after a bad connection the owner’s own WhatsApp still opens with the collection’s text', async () => {
  servico.ajustar({ caminho: '-dono/inadimplentes', status: 0 });
  servico.ajustar({ caminho: '-dono/inadimplentes', status: 0 });
  servico.ajustar({ caminho: '/mensagens/modelos', status: 0 });
  abrirTela('/dono');
  await tocar(/^Cobrar/, 'tab');
  await tocar('Tentar novamente');
  await screen.findAllByRole('button', { name: /^Cobrar .* pelo meu WhatsApp$/ });
  await tudoLido();
  fireEvent.press(screen.getAllByRole('button', { name: /pelo meu WhatsApp$/ })[0]!);
  expect(abrirLink).toHaveBeenCalledWith(expect.stringMatching(/text=.{20}/));
});

test('whoever answers for a company is called at the number that WhatsApp opens', async () => {
  abrirTela('/dono');
  await tocar(/^Empresas/, 'tab');
  await tocar(/^Clínica Vida Leve/);
  await tocar('Ligar');
  expect(abrirLink).toHaveBeenLastCalledWith('tel:+5511970415582');
});

test('a company is never welcomed twice unasked', async () => {
  const falhar = () => servico.ajustar({ caminho: '/boas-vindas/previa', status: 500 });
  falhar();
  abrirTela('/dono');
  await tocar(/^Empresas/, 'tab');
  await tocar(/^Clínica Vida Leve/);
  await tocar('Enviar boas-vindas');
  await waitFor(() => expect(enviados('/previa', 'POST')).toHaveLength(1));
  // The service is asked again at the tap, and may fail again.
  falhar();
  await tocar('Enviar');
  await screen.findByText('Não foi possível verificar se esta empresa já recebeu boas-vindas.');
  await tocar('Cancelar');
  const ultima = { em: '2026-03-02 09:00:00' };
  servico.ajustar({ caminho: '/boas-vindas/previa', atraso: 300, status: 200, corpo: { ultima } });
  await tocar('Enviar');
  await screen.findByText('Esta empresa já recebeu boas-vindas em 02/03/2026 às 09:00.');
  await tocar('Cancelar');
  expect(enviados('/boas-vindas', 'POST')).toEqual([]);
});

test('a welcome is seen before it can be sent, and a slow check of the number stops nobody', async () => {
  servico.segurar({ caminho: '-dono/whatsapp' });
  const soltar = servico.segurar({ caminho: '/boas-vindas/previa' });
  abrirTela('/dono');
  await tocar(/^Empresas/, 'tab');
  await tocar(/^Clínica Vida Leve/);
  await tocar('Enviar boas-vindas');
  expect(await tecla('Enviar')).toBeDisabled();
  soltar();
  await screen.findByLabelText('Mensagem');
  await tocar('Enviar');
  await screen.findByText('Boas-vindas enviadas para a fila.');

  // The next opening waits for the text as it is by then.
  const corpo = { config: { boas_vindas_modelo: 'Bem-vinda de novo!' } };
  const soltarModelo = servico.segurar({ caminho: '-dono/automacoes', status: 200, corpo });
  await tocar('Enviar boas-vindas');
  await waitFor(() => expect(screen.queryByLabelText('Mensagem')).not.toBeOnTheScreen());
  expect(await tecla('Enviar')).toBeDisabled();
  soltarModelo();
  expect(await screen.findByDisplayValue('Bem-vinda de novo!')).toBeTruthy();
});

test('a welcome written anew while its check is on its way isn’t sent as it was', async () => {
  servico.ajustar({ caminho: '/boas-vindas/previa', status: 500 });
  abrirTela('/dono');
  await tocar(/^Empresas/, 'tab');
  await tocar(/^Clínica Vida Leve/);
  await tocar('Enviar boas-vindas');
  await screen.findByText(/^A prévia não carregou/);
  const soltar = servico.segurar({ caminho: '/boas-vindas/previa' });
  await tocar('Enviar');
  fireEvent.changeText(screen.getByLabelText('Mensagem'), 'Oi, {responsavel}!');
  soltar();
  await screen.findByText('Oi, Otávio!');
  await waitFor(async () => expect(await tecla('Enviar')).toBeEnabled());
  expect(enviados('/boas-vindas', 'POST')).toEqual([]);
});

test('a preview that didn’t come says so, and is asked for again', async () => {
  abrirTela('/dono');
  await tocar(/^Empresas/, 'tab');
  await tocar(/^Clínica Vida Leve/);
  await tocar('Enviar boas-vindas');
  await screen.findByText(/^Olá, Otávio/);
  servico.ajustar({ caminho: '/boas-vindas/previa', status: 0 });
  fireEvent.changeText(await screen.findByLabelText('Mensagem'), 'Oi, {responsavel}!');
  await tocar(/^A prévia não carregou/);
  expect(await screen.findByText('Oi, Otávio!')).toBeTruthy();
  expect(await tecla('Enviar pelo meu WhatsApp')).toBeEnabled();
});

test('a collection takes the place of the owner’s own message only when they say so', async () => {
  abrirTela('/dono');
  await tocar(/^Cobrar/, 'tab');
  await tocar('Enviar', 'radio');
  fireEvent.changeText(await screen.findByDisplayValue(/^Olá, \{responsavel\}/), 'Oi!');
  const cobrar = async () => {
    await tocar(/^Empresas/, 'tab');
    await tocar(/^Clínica Vida Leve/);
    await tocar('Cobrar');
  };
  await cobrar();
  await tocar('Manter a minha');
  await tecla('Enviar para 1 empresa');
  expect(screen.getByLabelText('Mensagem *')).toHaveDisplayValue('Oi!');
  await cobrar();
  await tocar('Trocar');
  expect(await screen.findByDisplayValue(/^Olá, \{responsavel\}/)).toBeTruthy();
});

test('a company that is deleted leaves the message that was being written to it', async () => {
  abrirTela('/dono');
  await tocar(/^Empresas/, 'tab');
  await tocar(/^Clínica Vida Leve/);
  await tocar('Cobrar');
  await tecla('Enviar para 1 empresa');
  await tocar(/^Empresas/, 'tab');
  await tocar(/^Clínica Vida Leve/);
  await tocar('Excluir empresa');
  fireEvent.changeText(await screen.findByLabelText(/^Para confirmar, digite/), 'clinica-vida-leve');
  await tocar('Excluir');
  await screen.findByText('Excluir definitivamente?');
  await tocar('Excluir');
  await screen.findByText('Empresa excluída.');
  await tocar(/^Cobrar/, 'tab');
  await tecla('Escolher empresas');
  expect(await tecla('Enviar')).toBeDisabled();
});

test('a send without an answer is asked about before it goes to everybody again, also after a change of tab', async () => {
  abrirTela('/dono');
  await tocar(/^Cobrar/, 'tab');
  await tocar('Enviar', 'radio');
  await tocar('Enviar para 2 empresas');
  await screen.findByText(/^2 empresas recebem pelo/);
  servico.ajustar({ caminho: '-dono/mensagens$', metodo: 'POST', status: 504, feito: true });
  await tocar('Enviar');
  expect(await screen.findByText(/Antes de repetir, confira o histórico de envios\./)).toBeTruthy();
  await tocar('Histórico', 'radio');
  await tocar('Enviar', 'radio');
  await tocar('Enviar para 2 empresas');
  await screen.findByText(/^2 empresas recebem pelo/);
  await tocar('Enviar');
  expect(await screen.findByText('Tentar de novo?')).toBeTruthy();
  await tocar('Voltar');
  expect(screen.queryByText('2 mensagens programadas.')).toBeNull();
  expect(
    enviados('-dono/mensagens', 'POST').filter(({ caminho }) => caminho.endsWith('/mensagens')),
  ).toHaveLength(1);
});

test('a new password stays with its partner, and the sheet until it has come', async () => {
  abrirTela('/dono');
  await tocar('Comercial', 'tab');
  await tocar('Redefinir a senha de Lúcia Ramos');
  servico.ajustar({ caminho: '/redefinir-senha', feito: true });
  await tocar('Redefinir');
  await screen.findByText(/A senha antiga pode não valer mais/);
  const soltar = servico.segurar({ caminho: '/redefinir-senha' });
  await tocar('Redefinir');
  await tocar('Fechar');
  soltar();
  expect(await screen.findByText('Senha redefinida.')).toBeTruthy();
  // On her card, and on the sheet.
  await waitFor(() => expect(screen.getAllByText('lucia.ramos@exemplo.com.br').length).toBe(2));
  expect(enviados('/parceiros/8/redefinir-senha', 'POST').map(({ corpo }) => corpo)).toEqual([{}, {}]);
});

test('a partner’s new price and a payment count at once, also when nothing can be read again', async () => {
  abrirTela('/dono');
  await tocar('Empresas', 'tab');
  await screen.findByRole('button', { name: 'Salão da Lu, Ativa, Lúcia Ramos' });
  await tocar('Comercial', 'tab');
  await tocar('Editar Lúcia Ramos');
  fireEvent.changeText(await screen.findByLabelText('Nome do parceiro *'), 'Lúcia Prado');
  fireEvent.changeText(await screen.findByLabelText(/^Base da plataforma/), '35');
  const falhar = (lista: string) => servico.ajustar({ caminho: `-dono/${lista}$`, status: 500 });
  falhar('parceiros');
  await tocar('Salvar');
  await screen.findByText('Parceiro atualizado.');
  expect(await screen.findByText(/^Base R\$ 35,00/)).toBeTruthy();
  // That the list couldn't be read again is told, as everywhere.
  expect(await screen.findByRole('button', { name: 'Tentar novamente' })).toBeTruthy();

  await tocar('Comissões', 'radio');
  const aPagar = async () => (await screen.findAllByRole('button', { name: /^Marcar como paga/ })).length;
  const antes = await aPagar();
  await tocar(/^Marcar como paga/);
  const pagar = servico.segurar({ caminho: '/marcar-paga', feito: true, status: 200, corpo: {} });
  await tocar('Confirmar');
  await servico.ajustesUsados();
  falhar('comissoes');
  pagar();
  await screen.findByText('Pagamento registrado.');
  await waitFor(async () => expect(await aPagar()).toBe(antes - 1));

  // A tab that was open before knows the partner's new name too.
  await tocar('Empresas', 'tab');
  await screen.findByRole('button', { name: 'Salão da Lu, Ativa, Lúcia Prado' });
});

test('what was paid or asked for meanwhile isn’t paid a second time', async () => {
  abrirTela('/dono');
  await tocar('Comercial', 'tab');
  await tocar('Comissões', 'radio');
  await screen.findAllByRole('button', { name: /^Marcar como paga/ });
  await tudoLido();
  const [pedido] = solicitacoes(servico.plataforma).filter(({ status }) => status === 'solicitado');
  for (const comissao of comissoes(servico.plataforma)) comissao.solicitacao_id ??= pedido!.id;
  await tocar(/^Marcar como paga/);
  // On the toast, and on the cards.
  expect((await screen.findAllByText(/pague pela aba Repasses/)).length).toBeGreaterThan(1);
  await waitFor(() => expect(screen.queryByText('Marcar comissão como paga')).not.toBeOnTheScreen());

  await tocar('Repasses', 'radio');
  await screen.findByRole('button', { name: /^Marcar como pago/ });
  await tudoLido();
  for (const pedido of solicitacoes(servico.plataforma)) pedido.status = 'pago';
  await tocar(/^Marcar como pago/);
  expect(await screen.findByText('Este pagamento já consta como feito.')).toBeTruthy();
  await waitFor(() => expect(screen.queryByText('Confirmar repasse')).not.toBeOnTheScreen());
});

test('a partner is paid what the sheet shows, at its key, or not at all', async () => {
  abrirTela('/dono');
  await tocar('Comercial', 'tab');
  await tocar('Repasses', 'radio');
  await tocar(/^Marcar como pago/);
  await screen.findByText('Chave Pix do parceiro');
  const pedido = solicitacoes(servico.plataforma).find(({ status }) => status === 'solicitado')!;
  // Said until it was read.
  const mudou = async () => {
    await screen.findByText('Os dados deste pagamento mudaram');
    await tocar('Ok, entendi');
  };
  pedido.valor = 1234.5;
  await tocar('Confirmar');
  await mudou();
  await screen.findByText(/^R\$\s1\.234,50 para /);
  pedido.pix_chave = 'nova@exemplo.com';
  await tocar('Confirmar');
  await mudou();
  // On the card, and on the sheet.
  expect(await screen.findAllByText(/nova@exemplo\.com/)).toHaveLength(2);
  await tudoLido();
  servico.ajustar({ caminho: '/solicitacoes-pagamento$', status: 500, corpo: { error: 'Fora do ar.' } });
  await tocar('Confirmar');
  await screen.findByText('Fora do ar.');
  await tudoLido();

  // Whoever leaves before it was sent has changed their mind.
  const ler = servico.segurar({ caminho: '/solicitacoes-pagamento$' });
  await tocar('Confirmar');
  await tocar('Cancelar');
  ler();
  await screen.findByText(/para .*: Pagamento não registrado\.$/);
  expect(enviados('/marcar-paga', 'POST')).toEqual([]);

  await tocar(/^Marcar como pago/);
  await screen.findByText('Chave Pix do parceiro');
  pedido.status = 'cancelado';
  await tocar('Confirmar');
  await screen.findByText(/Este pagamento não está mais em aberto\.$/);
  await waitFor(() => expect(screen.queryByText('Confirmar repasse')).not.toBeOnTheScreen());
  expect(enviados('/marcar-paga', 'POST')).toEqual([]);
});

test('a payment without an answer is asked about by its own name', async () => {
  abrirTela('/dono');
  await tocar('Comercial', 'tab');
  await tocar('Repasses', 'radio');
  await tocar(/^Marcar como pago/);
  const pagar = servico.segurar({ caminho: '/marcar-paga', status: 504 });
  await tocar('Confirmar');
  await servico.ajustesUsados();
  servico.ajustar({ caminho: '/solicitacoes-pagamento$', status: 500, vezes: 2 });
  pagar();
  await screen.findByText(/Antes de repetir/);
  await tocar('Confirmar');
  await screen.findByText(/tentativa anterior \(“R\$.* para .*”\)/);
  await tocar('Repetir');
  await screen.findByText('Pagamento registrado.');
});

test('a payment under way keeps its sheet until its own end, whatever is read meanwhile', async () => {
  abrirTela('/dono');
  await tocar('Comercial', 'tab');
  await tocar('Repasses', 'radio');
  await tocar(/^Marcar como pago/);
  const pagar = servico.segurar({ caminho: '/marcar-paga', feito: true });
  await tocar('Confirmar');
  await waitFor(() =>
    expect(solicitacoes(servico.plataforma).every(({ status }) => status === 'pago')).toBe(true),
  );
  await sairPelaNotificacao();
  await tocar('Comercial', 'tab');
  await screen.findByText('Nenhum repasse aqui');
  expect(screen.getByText('Confirmar repasse')).toBeTruthy();
  pagar();
  expect(await screen.findByText(/^Pagamento registrado\./)).toBeTruthy();
});

test('a partner whose access didn’t come is registered all the same', async () => {
  abrirTela('/dono');
  await tocar('Comercial', 'tab');
  await tocar('Novo parceiro');
  fireEvent.changeText(await screen.findByLabelText('Nome do parceiro *'), 'Ana');
  fireEvent.changeText(await screen.findByLabelText('E-mail de acesso *'), 'ana@exemplo.com');
  servico.ajustar({ caminho: '/parceiros', metodo: 'POST', status: 200, corpo: { success: true } });
  await tocar('Cadastrar');
  expect(await screen.findByText('Parceiro cadastrado')).toBeTruthy();
});

test('settings that weren’t read can’t be saved', async () => {
  servico.ajustar({ caminho: '/automacoes', status: 500, corpo: { error: 'Fora do ar.' } });
  abrirTela('/dono');
  await tocar('Mais', 'tab');
  await tocar(/^Automações/);
  expect(await screen.findByText('Fora do ar.')).toBeTruthy();
  expect(await tecla('Salvar')).toBeDisabled();
  await tocar('Tentar novamente');
  await tocar('Na hora');
  await tocar('Salvar');
  await waitFor(() =>
    expect(enviados('/automacoes', 'PUT').map(({ corpo }) => corpo)).toEqual([
      expect.objectContaining({ boas_vindas_atraso_min: 0, notificar_cadastro: true }),
    ]),
  );
});

test('a sale isn’t taken for the platform’s own while the partners couldn’t be read', async () => {
  const falhar = () => servico.ajustar({ caminho: '-dono/parceiros$', status: 500 });
  falhar();
  abrirTela('/dono');
  await tocar(/^Empresas/, 'tab');
  await screen.findByText(/empresas na plataforma/);
  await tudoLido();
  falhar();
  await tocar('Nova empresa');
  await servico.ajustesUsados();
  await tecla('Carregar os parceiros de novo');
  await tocar('Cadastrar');
  expect(await screen.findByText('Escolha o parceiro, ou toque em "Venda direta".')).toBeTruthy();
  await tocar('Carregar os parceiros de novo');
  await waitFor(async () => expect(await tecla('Venda direta')).toBeSelected());
});

test('text written in the automations isn’t lost on the way to the connection', async () => {
  abrirTela('/dono');
  await tocar('Mais', 'tab');
  await tocar(/^WhatsApp da plataforma/);
  await tocar('Desconectar');
  await tocar('Desconectar');
  await tocar('Fechar');
  await tocar(/^Automações/);
  fireEvent(await screen.findByLabelText('Enviar boas-vindas automaticamente'), 'press');
  fireEvent.changeText(await screen.findByLabelText('Mensagem de boas-vindas *'), 'Oi, {responsavel}!');
  await tocar('Conectar');
  await screen.findByText('Sair sem salvar?');
  await tocar('Voltar');
  expect(screen.getByDisplayValue('Oi, {responsavel}!')).toBeTruthy();
});

test('what was left open in a tab is asked about only where something was written', async () => {
  abrirTela('/dono');
  const conexao = async () => {
    await sairPelaNotificacao();
    await tocar('Início', 'tab');
    await tocar(/^WhatsApp da plataforma/);
  };
  await tocar('Mais', 'tab');
  await tocar(/^Alterar senha/);
  await screen.findByLabelText('Senha atual *');
  await conexao();
  await screen.findByText(/^Número que envia/);
  await tocar('Fechar');
  await tocar(/^Alterar senha/);
  fireEvent.changeText(await screen.findByLabelText('Senha atual *'), 'Dono');
  await conexao();
  expect(await screen.findByText('Sair sem salvar?')).toBeTruthy();
});

test('an announcement for one company never goes to all for want of a tap', async () => {
  abrirTela('/dono');
  await tocar('Mais', 'tab');
  await tocar(/^Comunicações/);
  await tocar('Nova comunicação');
  fireEvent.changeText(await screen.findByLabelText('Título *'), 'Sua fatura');
  fireEvent.changeText(await screen.findByLabelText('Todas as empresas (ou busque uma)'), 'vida leve');
  await tocar('Publicar');
  expect(await screen.findByText('Escolha a empresa na lista ou apague a busca.')).toBeTruthy();
  await tocar('Só para Clínica Vida Leve');
  await tocar('Publicar');
  await screen.findByText('Comunicação publicada.');
  expect(enviados('/comunicacoes', 'POST').map(({ corpo }) => corpo)).toEqual([
    expect.objectContaining({ titulo: 'Sua fatura', empresa_id: expect.any(Number) }),
  ]);
});

test('the QR code stays while it is being read', async () => {
  abrirTela('/dono');
  await tocar('Mais', 'tab');
  await tocar(/^WhatsApp da plataforma/);
  await tocar('Desconectar');
  await tocar('Desconectar');
  await tocar('QR Code', 'radio');
  const relogios = jest.spyOn(globalThis, 'setInterval');
  await tocar('Gerar QR Code');
  await screen.findByLabelText('QR Code do WhatsApp');
  servico.ajustar({ caminho: '/whatsapp/status', status: 200, corpo: { status_conexao: 'erro' } });
  // The next state, without the picture.
  const consultar = relogios.mock.calls.find(([, ms]) => ms === 4_000)![0];
  relogios.mockRestore();
  await act(async () => consultar());
  expect(await screen.findByText('Conexão com erro')).toBeTruthy();
  expect(screen.getByLabelText('QR Code do WhatsApp')).toBeTruthy();
});
