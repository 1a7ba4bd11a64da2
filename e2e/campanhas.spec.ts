import { entrar, expect, servico, test } from './apoio';

test('a campaign is written, sent once although its answer gets lost, and found in the history', async ({
  page,
}) => {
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
    await rota.fetch({ url: servico.url + new URL(rota.request().url()).pathname });
    await rota.abort();
  });
  await tecla('Adicionar à fila (1)').click();
  await tecla('Adicionar à fila').dblclick();
  await expect(page.getByText('1 mensagem(ns) adicionada(s) à fila do WhatsApp.')).toBeVisible();
  await tecla('Ok, entendi').click();
  await expect(editor).toBeHidden();
  expect(await servico.pedidos('/campanhas/enviar', 'POST')).toHaveLength(1);

  await tecla('Histórico').click();
  await expect(page.getByRole('dialog').getByText('Parabéns de março')).toBeVisible();
});

test('the clients page hands over one client, who gets the campaign', async ({ page }) => {
  await entrar(page, 'admin', '/admin-clientes');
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
