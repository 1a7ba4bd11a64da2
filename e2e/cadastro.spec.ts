/*
 * Walks two sign-ups through the browser, a company's and a partner's, and compares what the page
 * shows with what the local service received. The company's run meets a missing choice, an e-mail
 * already in use and a lost connection, and has to come out of them with the earlier text still in
 * the form. Messages are put away with `entendi` before the next tap, and `servico.pedidos` counts
 * the sign-ups that arrived.
 */
import { entendi, expect, LOGINS, pausa, servico, test } from './apoio';

const cadastro = '/auto-cadastro';

test('a company signs up without losing a word, and Nivi is waiting', async ({ page }) => {
  await page.goto('/login');
  await page.getByRole('button', { name: 'Criar conta' }).click();
  await page.getByRole('button', { name: /Criar minha agenda/ }).dblclick();
  const continuar = page.getByRole('button', { name: 'Continuar' });
  await page.getByLabel('Nome da empresa').fill('Studio Flor');
  await continuar.click();
  await expect(page.getByText('Selecione o segmento da empresa para continuar.')).toBeVisible();
  await entendi(page);
  // Typed in capitals and without the accent, it still has to find `Salão de beleza`.
  await page.getByLabel('Buscar segmento...').fill('SALAO');
  await pausa(page);
  await page.getByRole('button', { name: 'Salão de beleza' }).click();
  await continuar.dblclick();
  await page.getByLabel('Nome do responsável').fill('Flora Dias');
  const email = page.getByLabel('E-mail', { exact: true });
  // The administrator's login is taken already, but the refusal comes later, at the last key, when
  // there is more text to lose.
  await email.fill(LOGINS.admin.login);
  await page.getByLabel('WhatsApp').fill('11 98888-7777');
  await continuar.click();
  await page.getByRole('button', { name: 'Escolher pergunta de segurança' }).click();
  await page.getByText('Em que cidade seus pais se conheceram?').click();
  await page.getByLabel('Resposta').fill('Lins');

  // An e-mail that is taken, then no connection: everything typed is still there.
  const criar = page.getByRole('button', { name: 'Criar e entrar' });
  await criar.click();
  await expect(page.getByText(/^Este e-mail já tem cadastro.*\| HTTP 409$/)).toBeVisible();
  await entendi(page);
  await page.getByRole('button', { name: 'Voltar', exact: true }).click();
  await email.fill('flora@exemplo.com.br');
  await continuar.click();
  await expect(page.getByLabel('Resposta')).toHaveValue('Lins');
  await page.context().setOffline(true);
  await criar.click();
  await expect(page.getByText(/^Sem conexão/)).toBeVisible();
  await page.context().setOffline(false);
  await entendi(page);
  await criar.dblclick();
  await expect(page.getByText(/^Olá, Studio Flor! Eu sou a Nivi/)).toBeVisible();
  // Two arrived: the one answered with 409 and one from the double tap. The try made offline never
  // got there, so a third would mean that the double tap signed up twice.
  expect(await servico.pedidos(cadastro, 'POST')).toHaveLength(2);
  await page.getByRole('button', { name: 'Continuar depois' }).click();
  await expect(page.getByText('Painel de Gestão')).toBeVisible();
});

test('a partner signs up and lands on their own home', async ({ page }) => {
  await page.goto('/cadastrar');
  await page.getByRole('button', { name: /Quero revender/ }).click();
  const continuar = page.getByRole('button', { name: 'Continuar' });
  await page.getByLabel('Seu nome').fill('Gil Prado');
  await continuar.click();
  await page.getByLabel('E-mail', { exact: true }).fill('gil@exemplo.com.br');
  await page.getByLabel('WhatsApp').fill('11988887777');
  // A state has two letters: of `SPX` the next step shows `SP`.
  await page.getByLabel('UF').fill('SPX');
  await continuar.click();
  await expect(page.getByText('SP', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: 'Criar cadastro' }).click();
  await expect(page).toHaveURL(/\/parceiro$/);
});
