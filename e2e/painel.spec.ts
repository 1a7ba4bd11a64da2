import { entrar, expect, servico, test } from './apoio';

test('the administrator reads the day, changes the period in a hurry and goes through the menu', async ({
  page,
}) => {
  await entrar(page, 'admin');
  await expect(page.getByRole('button', { name: 'Diduramentos válidos: 13' })).toBeVisible();

  // Another period brings its own figures.
  await page.getByRole('button', { name: 'Mês atual' }).click();
  await expect(page.getByRole('button', { name: 'Diduramentos válidos: 13' })).toBeHidden();

  // The slow answer of the first choice must not replace the figures of the second.
  const soltar = servico.segurar({ caminho: '/mobile-admin/dashboard' });
  await page.getByRole('button', { name: 'Mês passado' }).click();
  await page.getByRole('button', { name: 'Amanhã' }).click();
  await expect(page.getByText(/^Amanhã · \d+ agendamentos$/)).toBeVisible();
  const amanha = await page.getByRole('button', { name: /^Diduramentos válidos/ }).getAttribute('aria-label');
  soltar();
  await page.waitForTimeout(500);
  await expect(page.getByRole('button', { name: amanha! })).toBeVisible();

  // A failed load says so and keeps what is shown; the next one clears it.
  await servico.ajustar({ caminho: '/mobile-didura', status: 500, corpo: { error: 'Agenda indisponível' } });
  await page.getByRole('button', { name: 'Atualizar dados' }).click();
  await expect(page.getByText('Agenda indisponível | HTTP 500')).toBeVisible();
  await expect(page.getByRole('button', { name: amanha! })).toBeVisible();
  await page.getByRole('button', { name: 'Atualizar dados' }).click();
  await expect(page.getByText('Agenda indisponível | HTTP 500')).toBeHidden();

  // A double tap opens one screen. Left while it is read, it is read for the next opening.
  const clientes = servico.segurar({ caminho: '/mobile-admin/clientes', metodo: 'GET' });
  await page.getByRole('button', { name: /^Novos clientes/ }).evaluate((cartao: HTMLElement) => {
    cartao.click();
    cartao.click();
  });
  await expect(page).toHaveURL(/admin-clientes/);
  await expect.poll(async () => (await servico.pedidos('/mobile-admin/clientes', 'GET')).length).toBe(1);
  await page.goBack();
  await expect(page.getByText('Painel de Gestão')).toBeVisible();

  await page.getByRole('button', { name: /^Mais/ }).click();
  await page.getByRole('button', { name: /^Clientes, / }).click();
  await expect(page).toHaveURL(/admin-clientes/);
  await expect(page.getByText(/clientes encontrados/)).toBeVisible();
  clientes();
  await page.goBack();
  await expect(page.getByText('Painel de Gestão')).toBeVisible();
  await page.getByRole('button', { name: /^Mais/ }).click();
  await page.getByRole('button', { name: /^Sair/ }).click();
  await expect(page).toHaveURL(/login/);
});

test('a page that could not be loaded stays while it is loaded again', async ({ page }) => {
  await servico.ajustar({ caminho: '/mobile-didura', status: 500, corpo: { error: 'Agenda indisponível' } });
  await entrar(page, 'admin', '/admin');
  await expect(page.getByText('Agenda indisponível | HTTP 500')).toBeVisible();
  const soltar = servico.segurar({ caminho: '/mobile-admin/dashboard' });
  await page.getByRole('button', { name: 'Atualizar dados' }).click();
  await expect(page.getByText('Atualizando dados...')).toBeVisible();
  soltar();
  await expect(page.getByRole('button', { name: 'Diduramentos válidos: 13' })).toBeVisible();
});

test('a notice on top of the page is there from the start, or shows when it comes', async ({ page }) => {
  const corpo = { disponivel: true, configurada: false };
  const aviso = page.getByText('Cadastre sua pergunta de segurança');
  const periodo = page.getByRole('button', { name: 'Mês atual' });
  await servico.ajustar({ caminho: '/seguranca-conta', metodo: 'GET', status: 200, corpo, atraso: 200 });
  await entrar(page, 'admin', '/admin');
  await periodo.waitFor();
  expect(await aviso.isVisible()).toBe(true);

  const soltar = servico.segurar({ caminho: '/seguranca-conta', metodo: 'GET', status: 200, corpo });
  await entrar(page, 'admin', '/admin');
  await periodo.waitFor();
  expect(await aviso.isVisible()).toBe(false);
  soltar();
  await expect(aviso).toBeVisible();
});

test('news from the platform is shown once, and counted as seen once', async ({ page }) => {
  const atualizacao = {
    id: 1,
    tipo: 'anuncio',
    titulo: 'Agenda nova',
    conteudo: 'Veja o que mudou.',
    link_url: '',
  };
  await servico.ajustar({ caminho: '/proxima', status: 200, corpo: { atualizacao } });
  await servico.ajustar({ caminho: '/visualizar', atraso: 600 });
  await entrar(page, 'admin', '/admin');
  await expect(page.getByText('Agenda nova')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Agenda nova')).toBeVisible();
  await page.getByRole('button', { name: 'Já vi' }).dblclick();
  await expect(page.getByText('Agenda nova')).toBeHidden();
  expect(await servico.pedidos('/visualizar')).toHaveLength(1);
  await page.getByRole('button', { name: 'Atualizar dados' }).click();
  await expect(page.getByText('Atualizando dados...')).toBeHidden();
  expect(await servico.pedidos('/proxima')).toHaveLength(1);
});
