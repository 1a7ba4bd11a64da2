import { entrar, expect, pausa, servico, test } from './apoio';

test('a client joins the queue, an offer is made, taken and kept in the history', async ({ page }) => {
  const tecla = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const painel = page.waitForResponse((r) => r.url().endsWith('/lista-espera') && r.ok());
  await entrar(page, 'admin', '/admin-lista-espera');
  const [clara] = (await (await painel).json()).fila;

  await tecla('Incluir cliente na fila').click();
  const editor = page.getByRole('dialog');
  await editor.getByRole('button', { name: 'Incluir na fila' }).click();
  await expect(editor.getByText('Informe o nome.').first()).toBeVisible();
  await editor.getByLabel('Buscar cliente cadastrado (opcional)').fill('helena pra');
  await editor.getByRole('button', { name: /^Selecionar Helena Prates/ }).click();
  // The first reply is lost; the form stays, and nothing is sent twice by a hasty finger.
  await servico.ajustar({
    caminho: '/lista-espera',
    metodo: 'POST',
    status: 503,
    corpo: { error: 'Fila parada.' },
  });
  await editor.getByRole('button', { name: 'Incluir na fila' }).click();
  await expect(editor.getByText('Fila parada. Antes de repetir, confira a fila.')).toBeVisible();
  await editor.getByRole('button', { name: 'Incluir na fila' }).click();
  await tecla('Repetir').dblclick();
  await expect(page.getByText('Helena Prates entrou na lista de espera.')).toBeVisible();
  expect(await servico.pedidos('/lista-espera', 'POST')).toHaveLength(2);

  // What is typed in the rules outlives an action on the queue.
  await page.getByRole('radio', { name: 'Configurar' }).click();
  await page.getByLabel('Tempo de reserva da vaga').fill('45');
  await page.getByRole('radio', { name: 'Fila' }).click();
  await tecla('Procurar vagas').click();
  await expect(page.getByText(/ainda não foi salvo, e não vale para elas/)).toBeVisible();
  await pausa(page);
  await tecla('Procurar').click();
  await expect(page.getByText(/vaga\(s\) oferecida\(s\) pelo WhatsApp/)).toBeVisible();
  await page.getByRole('radio', { name: 'Configurar' }).click();
  await expect(page.getByLabel('Tempo de reserva da vaga')).toHaveValue('45');

  // The client takes the time on her own phone.
  const oferta = `/api/publico/studio-aurora/lista-espera/ofertas/${clara.oferta_atual.id}/aceitar`;
  expect((await fetch(servico.url + oferta, { method: 'POST' })).ok).toBe(true);
  await page.getByRole('radio', { name: 'Histórico' }).click();
  await tecla('Atualizar').click();
  await expect(page.getByText('Clara Menezes')).toBeVisible();
  await expect(page.getByText(/^Encaixado em 18\/03 às \d\d:\d\d com Ana Beatriz/)).toBeVisible();
});
