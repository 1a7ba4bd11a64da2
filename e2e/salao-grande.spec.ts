/*
 * Checks, with the service switched to its large mode before each test, that pages which need
 * scrolling bring the right thing into sight. The admin signs in, a tap or a key moves the page,
 * and the assertion measures where an element lies, by its visible share or its bounding box,
 * since mere presence in the document would prove nothing here. The first test also edits the
 * service's own agenda before signing in, so that the page loads the altered visit.
 */
import { agenda } from '../local-service/agenda/amostra';
import { estadoDaEmpresa } from '../local-service/plataforma/empresas';
import { entrar, expect, LOGINS, pausa, servico, test } from './apoio';

test.beforeEach(() => {
  servico.plataforma.grande = true;
});

test('a choice on a full day’s agenda leads to its cards, and a visit moves with whom it is booked', async ({
  page,
}) => {
  const { agendamentos } = agenda(estadoDaEmpresa(servico.plataforma, LOGINS.admin.slug));
  // The first card's visit: with somebody at the far end of her service's people.
  const visita = agendamentos.find(({ cliente_nome }) => cliente_nome === 'Mariana Alves')!;
  // Written straight into the record that the agenda holds, so it must come before the sign-in
  // that loads the page.
  visita.profissional_id = 13;
  await entrar(page, 'admin', '/didura');
  await page.getByRole('button', { name: 'Reagendar' }).first().click();
  const pessoas = page.getByRole('radiogroup', { name: 'Profissional' }).getByRole('radio');
  await expect(pessoas.and(page.getByRole('radio', { checked: true }))).toBeInViewport({ ratio: 1 });
  await page.keyboard.press('Escape');

  await page.getByRole('button', { name: 'Amanhã' }).click();
  const titulo = page.getByText('Diduramentos', { exact: true });
  // A title not yet laid out has no box: Infinity then fails the comparison and the poll tries
  // again until the scrolling has ended.
  await expect.poll(async () => (await titulo.boundingBox())?.y ?? Infinity).toBeLessThan(120);
});

test('below sixty packages stands what decides', async ({ page }) => {
  await entrar(page, 'admin', '/admin-pacotes');
  await page.getByText('Clientes', { exact: true }).click();
  await page.getByLabel('Nome, telefone ou e-mail').fill('beatriz nogueira');
  await page.getByRole('button', { name: /^Beatriz Nogueira/ }).click();
  await page.getByRole('button', { name: 'Vender pacote' }).click();
  // A locator is looked up at each use, so this means the radio checked after the click below, not
  // the one checked now.
  const escolhido = page.getByRole('dialog').getByRole('radio', { checked: true }).first();
  await page
    .getByRole('radio', { name: /, 10 vezes, / })
    .last()
    .click();
  await expect(escolhido).toBeInViewport({ ratio: 1 });
  await expect(page.getByLabel('Valor contratado')).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('Pendente', { exact: true })).toBeInViewport({ ratio: 1 });
});

test('whoever is taken out of a service again stays under the finger', async ({ page }) => {
  await entrar(page, 'admin', '/admin-servicos');
  await page.getByRole('button', { name: 'Novo serviço' }).click();
  const ultima = page.getByRole('button', { name: 'Lorena Pacheco' });
  await ultima.scrollIntoViewIfNeeded();
  const lugar = (await ultima.boundingBox())!;
  // The first tap puts her in, the second takes her out; after both, position and size must equal
  // the first box exactly.
  for (const escolhida of ['true', 'false']) {
    await pausa(page);
    await ultima.click();
    await expect(ultima).toHaveAttribute('aria-pressed', escolhida);
    await pausa(page);
    expect(await ultima.boundingBox()).toEqual(lugar);
  }
});
