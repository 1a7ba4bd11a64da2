/*
 * Runs the campaigns page and the automations page against the local service, with replies that
 * fail, get lost or come late. Each test logs in as the administrator, sets up the trouble with
 * `servico` or `page.route` just before the tap that meets it, and then looks at the screen. Where
 * a repeated or dropped request wouldn't show on the screen, the service's own list of requests
 * decides. The order matters: a failure set too early would be used up by another request.
 */
import { entendi, entrar, expect, pausa, servico, test } from './apoio';

test('a campaign is written, sent once although its answer gets lost and it is corrected, and found in the history', async ({
  page,
}) => {
  // The name is matched whole, because `Adicionar à fila` is also the start of `Adicionar à fila
  // (1)`: one opens the confirmation, the other stands in it.
  const tecla = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await entrar(page, 'admin', '/admin-campanhas');
  await page.getByRole('button', { name: /^Aniversários/ }).click();
  const editor = page.getByRole('dialog', { name: 'Criar mensagem' });
  await expect(editor.getByRole('radio', { name: /^Aniversário,/ })).toBeChecked();
  await editor.getByLabel('Nome da campanha').fill('Parabéns de março');
  const mensagem = editor.getByLabel('Mensagem', { exact: true });
  await mensagem.fill('Parabéns,');
  await editor.getByRole('button', { name: 'Inserir Nome' }).click();
  await expect(mensagem).toHaveValue('Parabéns, {nome}');
  // Her own words stay when she only looks at the subject.
  await editor.getByLabel('Assunto ou tema').fill('outro assunto');
  await mensagem.focus();
  await expect(mensagem).toHaveValue('Parabéns, {nome}');

  // A search that fails leaves the list and its filter as they were.
  await editor.getByRole('button', { name: /^Selecionar clientes/ }).click();
  const clientes = page.getByRole('dialog', { name: 'Selecionar clientes' });
  // One failure is enough: the first tap on `Buscar` gets the 503, and the second, with the text
  // left as it was, finds the client.
  await servico.ajustar({ caminho: '/mobile-admin/clientes', status: 503 });
  await clientes.getByLabel('Buscar por nome ou telefone').fill('mariana al');
  await clientes.getByRole('button', { name: 'Buscar', exact: true }).click();
  await expect(clientes.getByText('Não foi possível buscar os clientes.')).toBeVisible();
  await clientes.getByRole('button', { name: 'Buscar', exact: true }).click();
  await expect(clientes.getByText('Filtro aplicado: mariana al')).toBeVisible();
  await clientes
    .getByRole('radio', { name: 'Todos' })
    .or(clientes.getByRole('button', { name: 'Todos' }))
    .first()
    .click();
  await clientes.getByRole('button', { name: 'Selecionar todos' }).click();
  await clientes.getByRole('button', { name: 'Concluir seleção' }).click();

  // The server takes it, and its answer never comes.
  await page.route('**/campanhas/enviar', async (rota) => {
    // The request is passed on to the service by hand, so the campaign is really taken and counted
    // there. The abort after it leaves the page with nothing but a network error. In the other
    // order nothing would have been sent, and the history would stay empty.
    await rota.fetch({ url: servico.url + new URL(rota.request().url()).pathname });
    await rota.abort();
  });
  await pausa(page);
  await tecla('Adicionar à fila (1)').click();
  await tecla('Adicionar à fila').dblclick();
  await expect(page.getByText(/Antes de repetir, confira o histórico de campanhas\./)).toBeVisible();
  await entendi(page);
  // Corrected and sent again, everybody would get it twice.
  await editor.getByLabel('Nome da campanha').fill('Parabéns de abril');
  await tecla('Adicionar à fila (1)').click();
  await tecla('Adicionar à fila').click();
  await expect(page.getByText('Tentar de novo?')).toBeVisible();
  await pausa(page);
  await page.getByRole('alert').getByRole('button', { name: 'Voltar' }).click();
  // Still one: neither the double tap, nor the corrected name, nor the question that was answered
  // with `Voltar` sent another.
  expect(await servico.pedidos('/campanhas/enviar', 'POST')).toHaveLength(1);

  // The question has to be gone first, or Escape could be taken by it and leave the editor open.
  await expect(page.getByRole('alert')).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(editor).toBeHidden();
  // The page goes on counting only whom the search found, and says so.
  await page.getByRole('button', { name: /^Filtro aplicado: mariana al/ }).click();
  await expect(page.getByText('Base carregada')).toBeVisible();
  await tecla('Histórico').click();
  // The history has the name that was sent, `março`, since `abril` was typed after the service had
  // taken the campaign.
  await expect(page.getByRole('dialog').getByText('Parabéns de março')).toBeVisible();
});

test('the clients page hands over one client, who gets the campaign', async ({ page }) => {
  await entrar(page, 'admin', '/admin-clientes');
  // Everything comes from the address: `cliente_id=3` gives the one client counted on the key, and
  // the choice of `Reativar clientes` is made without a tap.
  await page.goto(
    '/admin-campanhas?origem=clientes&filtro=inativos&cliente_id=3&abrir=1&assunto=sua%20volta',
  );
  const editor = page.getByRole('dialog', { name: 'Criar mensagem' });
  await expect(editor.getByRole('button', { name: 'Adicionar à fila (1)' })).toBeVisible();
  await expect(editor.getByRole('radio', { name: /^Reativar clientes/ })).toBeChecked();
  await page.keyboard.press('Escape');
  await expect(editor).toBeHidden();
  await expect(page.getByText('1 selecionado · toque para revisar e enviar')).toBeVisible();
});

test('an automation is edited while another is switched, and only what was saved is given up', async ({
  page,
}) => {
  await entrar(page, 'admin', '/admin-automacoes');
  await page.getByRole('button', { name: /^Sentimos sua falta,/ }).click();
  await page.getByLabel('Dias sem visita').fill('60');
  const salvar = page.getByRole('button', { name: 'Salvar sentimos sua falta' });
  // With a point and three digits the amount is held to be doubtful and has to be typed again. The
  // message must also be scrolled into view, as the field may be far from the key.
  await page.getByLabel('Valor', { exact: true }).fill('1.200');
  await salvar.click();
  await expect(page.getByText(/^Valor do cupom: confira o valor digitado/)).toBeInViewport();
  await page.getByLabel('Valor', { exact: true }).fill('12,50');
  // Two keys have this name once the question is open: the first is the page's, the last is the
  // question's. Answering with the last one keeps the edits, which are looked at again further
  // down.
  await page.getByRole('button', { name: 'Voltar', exact: true }).first().click();
  await expect(page.getByText('Sair sem salvar?')).toBeVisible();
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click();
  await expect(page.getByText('Sair sem salvar?')).toHaveCount(0);

  // A switch that fails goes back; one that works leaves the edits alone.
  const aniversario = page.getByRole('switch', { name: 'Aniversário ativo' });
  // The reply is held until `soltar` is called, so the switch can be seen already off while the
  // service hasn't answered. The 500 then has to turn it on again.
  const soltar = servico.segurar({ caminho: '/automacoes/aniversario', metodo: 'PUT', status: 500 });
  await aniversario.click();
  await expect(aniversario).not.toBeChecked();
  // Until the service knows, what was just put off would still be sent.
  await expect(page.getByRole('button', { name: 'Enviar agora' })).toBeDisabled();
  // Set before the release, because the page may read itself again as soon as the held reply
  // comes.
  await servico.ajustar({ caminho: '/relacionamento/previa', status: 500 });
  soltar();
  await expect(aniversario).toBeChecked();
  // Also where the page couldn't be read again, the next tap is sent.
  await aniversario.click();
  await expect(page.getByText('Automação desligada.')).toBeVisible();
  // Whoever changes her mind on the way has the last word.
  const responder = servico.segurar({ caminho: '/automacoes/aniversario', metodo: 'PUT' });
  await aniversario.click();
  await expect(aniversario).toBeChecked();
  await aniversario.click();
  await expect(aniversario).not.toBeChecked();
  responder();
  // Four taps, four requests: off (refused with 500), off (saved), on (held) and off (tapped
  // during the wait). Polled, since the last one may leave only after the held one is answered.
  await expect
    .poll(async () => (await servico.pedidos('/automacoes/aniversario', 'PUT')).map(({ corpo }) => corpo))
    .toEqual([false, false, true, false].map((ativo) => ({ ativo })));
  await expect(aniversario).not.toBeChecked();
  await expect(page.getByLabel('Dias sem visita')).toHaveValue('60');

  await salvar.dblclick();
  await expect(page.getByText('Automação salva.')).toBeVisible();
  // The double tap saves once, or the list would have two entries. `12,50` arrives as the number
  // 12.5, and the switching of the other automation hasn't touched the 60 days.
  const salvos = await servico.pedidos('/automacoes/sumido', 'PUT');
  expect(salvos.map((p) => p.corpo)).toEqual([
    expect.objectContaining({
      ativo: true,
      parametros: { dias: 60, max_dias: 120 },
      cupom: expect.objectContaining({ valor: 12.5 }),
    }),
  ]);

  // The field goes by one of two labels, and `fill` wants exactly one match, so both at once would
  // fail here.
  await page
    .getByLabel('Buscar cliente para adicionar')
    .or(page.getByLabel('Adicionar cliente'))
    .fill('mariana al');
  await page.getByRole('button', { name: /^Selecionar Mariana Alves/ }).click();
  await expect(page.getByRole('button', { name: 'Voltar a receber, Mariana Alves' })).toBeVisible();
  // Put away first: it would move the page under the next tap.
  await page.getByText('Cliente não receberá mensagens automáticas.').click();
  await page.getByRole('button', { name: 'Enviar agora' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Enviar', exact: true }).click();
  await expect(page.getByText(/^\d+ mensagem\(ns\) na fila do WhatsApp\.$/)).toBeVisible();
});
