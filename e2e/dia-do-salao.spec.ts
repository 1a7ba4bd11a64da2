/*
 * Plays two working days through the whole app and checks that each action moves the home's
 * indicators by the right amount. The figures are read once at the start; from then on an expected
 * set is carried forward, and after a step the home is polled until it agrees. Steps therefore
 * depend on their order, and an error in one shows in those after it. The second test also signs
 * out and in as a professional, to compare the commission before and after.
 */
import type { Page } from '@playwright/test';

import { entendi, entrar, expect, LOGINS, pausa, servico, test } from './apoio';

/**
 * Clicks need a single match, so elements that aren't visible are dropped first. With a text name
 * the whole label must match; a regular expression decides for itself how much it covers.
 */
const tecla = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
const opcao = (page: Page, name: string | RegExp) =>
  page.getByRole('radio', { name, exact: true }).filter({ visible: true });
/** The home's keys to the other areas stand in its bottom bar, after all that the page shows. */
const abrir = (page: Page, area: string) =>
  tecla(page, new RegExp(`^${area}`))
    .last()
    .click();

/** An indicator card's figure, in cents where it is money. */
async function figura(page: Page, nome: string): Promise<number> {
  // The \S makes the lookup wait for a label that already has a figure after the colon. For 'A
  // receber: R$ 1.120,00' the name is cut off and the digits left are 112000, that is, cents;
  // 'Diduramentos válidos: 13' gives plain 13.
  const rotulo = await tecla(page, new RegExp(`^${nome}: \\S`)).getAttribute('aria-label');
  return Number(rotulo!.slice(nome.length).replace(/\D/g, ''));
}

/** What the home shows of today, which every step then changes by so much. */
const NO_PAINEL = ['Diduramentos válidos', 'Faturado líquido', 'Recebido', 'A receber', 'Previsto na agenda', 'Saldo em caixa']; // prettier-ignore
type Mudanca = Partial<Record<(typeof NO_PAINEL)[number], number>>;

async function lerPainel(page: Page): Promise<Record<string, number>> {
  // The cards are read side by side, so a reading may catch the home halfway through an update.
  // Callers that expect a change poll until the whole set fits.
  const lidas = await Promise.all(NO_PAINEL.map(async (nome) => [nome, await figura(page, nome)] as const));
  return Object.fromEntries(lidas);
}

/** Whoever goes back to the home finds there by itself what was done meanwhile. */
function acompanhar(page: Page, inicio: Record<string, number>) {
  // The running expectation lives in this closure. It grows from the first reading and the stated
  // changes, never from later readings, so a wrong figure can't become the new base.
  let esperado = inicio;
  return async (mudanca: Mudanca) => {
    // A card that the change doesn't name gets 0 and must stay as it was. Each call thus also
    // checks that nothing else moved.
    const proximo = Object.entries(esperado).map(([nome, antes]) => [nome, antes + (mudanca[nome] ?? 0)]);
    esperado = Object.fromEntries(proximo);
    await expect.poll(() => lerPainel(page)).toEqual(esperado);
  };
}

test('from the first booking to the till, every screen tells the same figures', async ({ page }) => {
  // Triples the time limit, as the steps run one after another in a single test.
  test.slow();
  await entrar(page, 'admin', '/admin');
  // The first reading is the base for all the others, so it waits until the day's bookings are on
  // screen.
  await expect(tecla(page, 'Diduramentos válidos: 13')).toBeVisible();
  const painelMudou = acompanhar(page, await lerPainel(page));

  await test.step('a new client books a haircut', async () => {
    await abrir(page, 'Duzava');
    await tecla(page, 'Criar agendamento manual').click();
    await page.getByLabel('WhatsApp / telefone do cliente').fill('(11) 91234-0000');
    await expect(page.getByText(/^Cliente novo\./)).toBeVisible();
    await page.getByRole('textbox', { name: 'Nome do cliente' }).fill('Paula Reis');
    await tecla(page, 'Continuar').click();
    await page.getByRole('checkbox', { name: /^Corte feminino,/ }).click();
    await opcao(page, /^Ana Beatriz/).click();
    await tecla(page, 'Continuar').click();
    await expect(page.getByLabel(/^Hora: \d/)).toBeVisible();
    await tecla(page, 'Continuar').click();
    await tecla(page, 'Criar agendamento').click();
    await expect(page.getByText('Diduramento criado')).toBeVisible();
    await entendi(page);
    await page.goBack();
    // Amounts are in cents, written with the separator at the decimal point: 110_00 is R$ 110,00.
    // A booking is only a forecast, so nothing is billed or received yet.
    await painelMudou({ 'Diduramentos válidos': 1, 'Previsto na agenda': 110_00 });
  });

  await test.step('a visit is paid in part by Pix, and in part later', async () => {
    await abrir(page, 'Duzava');
    await tecla(page, 'Concluir').first().click();
    await expect(page.getByText('Mariana Alves · Corte feminino · 10:30')).toBeVisible();
    await tecla(page, 'Continuar').click();
    // The visit costs 180,00. With 60,00 entered here, the remaining 120,00 falls to the second
    // form, Fiado, which asks for the day it will be paid.
    await page.getByLabel('Valor desta forma').fill('60');
    await tecla(page, 'Adicionar').click();
    await opcao(page, 'Fiado').click();
    await tecla(page, /^Data prevista para pagamento/).click();
    await page.locator('input[type=date]').fill('2026-03-20');
    await page.getByText('Confirmar', { exact: true }).last().click();
    await tecla(page, 'Revisar').click();
    await tecla(page, 'Concluir atendimento').click();
    await expect(page.getByText(/R\$\s120,00 lançado em A receber/)).toBeVisible();
    await entendi(page);
    await page.goBack();
    // The visit moves from forecast to billed in full, 180,00. Of that, 60,00 is received and in
    // the till, and 120,00 is still owed, so the two parts add up to the billed amount.
    await painelMudou({
      'Faturado líquido': 180_00,
      Recebido: 60_00,
      'A receber': 120_00,
      'Previsto na agenda': -180_00,
      'Saldo em caixa': 60_00,
    });
  });

  await test.step('the debt is settled in finance', async () => {
    // Read again here, because finance must show the same debt as the home does now, not as it did
    // at the start.
    const noPainel = await lerPainel(page);
    await abrir(page, 'Financeiro');
    await expect.poll(() => figura(page, 'A receber')).toBe(noPainel['A receber']);
    await page.getByRole('tab', { name: 'A receber', exact: true }).click();
    // The due date entered in the step before tells this debt from others with the same service
    // name.
    const divida = page.getByTestId('Corte feminino (fiado)').filter({ hasText: '20/03/2026' });
    await divida.getByRole('button', { name: 'Marcar como recebida' }).click();
    // Nobody waits for a slow service: the home is there first, and follows.
    await servico.ajustar({ caminho: '/receber', atraso: 1500 });
    // A second payment would show at once in the figures: the home must move by 120,00, not
    // 240,00.
    await tecla(page, 'Receber agora').dblclick();
    await page.goBack();
    await entendi(page);
    // The visit was billed when it was concluded, so settling it only turns debt into received
    // money; the billed figure stays.
    await painelMudou({ Recebido: 120_00, 'A receber': -120_00, 'Saldo em caixa': 120_00 });
  });

  await test.step('a product leaves the shelf', async () => {
    await abrir(page, 'Produtos');
    await expect(page.getByText(/Estoque\s14/)).toBeVisible();
    await tecla(page, 'Vender').first().click();
    const venda = page.getByRole('dialog');
    // Both stages have a key of the same name. Waiting for the stage's title makes sure that the
    // second click doesn't land on the first stage again.
    for (const etapa of [1, 2]) {
      await expect(venda.getByText(`Etapa ${etapa}`, { exact: true })).toBeVisible();
      await venda.getByRole('button', { name: 'Continuar' }).click();
    }
    await venda.getByRole('checkbox', { name: 'Pix' }).click();
    await venda.getByRole('button', { name: 'Continuar' }).click();
    await venda.getByRole('button', { name: 'Confirmar venda' }).click();
    await expect(page.getByText('Produto vendido')).toBeVisible();
    await entendi(page, { porSi: true });
    await expect(page.getByText(/Estoque\s13/)).toBeVisible();
    await page.goBack();
    // The sale counts as received and in the till, but leaves the billed figure unchanged.
    await painelMudou({ Recebido: 59_90, 'Saldo em caixa': 59_90 });
  });
});

/**
 * Waits for the login page first, since it is used right after a logout, while the old screen may
 * still be leaving.
 */
async function entrarComo(page: Page, { login, senha }: { login: string; senha: string }) {
  await expect(page).toHaveURL(/login/);
  await page.getByLabel('E-mail ou telefone').fill(login);
  await page.getByLabel('Senha', { exact: true }).fill(senha);
  await tecla(page, 'Entrar').click();
}

/** What a professional is still owed, in cents. */
async function comissao(page: Page): Promise<number> {
  // The label and the amount are separate texts under one parent, so the parent is read. The label
  // has no digits, and only the amount's remain.
  const aReceber = page.getByText('A receber', { exact: true }).locator('..');
  await expect(aReceber).toContainText(/R\$/);
  return Number((await aReceber.innerText()).replace(/\D/g, ''));
}

test('what was paid beforehand is money once, and the professional earns on the visit', async ({ page }) => {
  test.slow();
  await entrar(page, 'profissional', '/didura');
  // The professional's balance is taken before anything is sold, as the base for the last check.
  const antes = await comissao(page);
  await tecla(page, 'Sair').click();
  // The question asked before leaving has a key with the same name as the one behind it, so the
  // search is limited to the alert.
  await page.getByRole('alert').getByRole('button', { name: 'Sair', exact: true }).click();
  await entrarComo(page, LOGINS.admin);
  await expect(tecla(page, 'Diduramentos válidos: 13')).toBeVisible();
  const painelMudou = acompanhar(page, await lerPainel(page));

  await test.step('a package is sold, and one of its credits is held for a booking', async () => {
    await abrir(page, 'Pacotes');
    await tecla(page, 'Clientes').click();
    await page.getByLabel('Nome, telefone ou e-mail').fill('clara men');
    await tecla(page, /^Clara Menezes/).click();
    await tecla(page, 'Vender pacote').click();
    await opcao(page, /^Escova da semana/).click();
    await opcao(page, 'Pago').click();
    await tecla(page, 'Confirmar venda').click();
    await expect(page.getByText('Pacote vendido para o cliente.').first()).toBeVisible();
    await page.goBack();
    // The package is money on the day it is sold. It isn't billed, as no visit has taken place.
    await painelMudou({ Recebido: 200_00, 'Saldo em caixa': 200_00 });

    await abrir(page, 'Duzava');
    await tecla(page, 'Criar agendamento manual').click();
    await page.getByLabel('Buscar cliente').fill('clara men');
    await tecla(page, /^Selecionar Clara Menezes/).click();
    await tecla(page, 'Continuar').click();
    await page.getByRole('checkbox', { name: /^Escova,/ }).click();
    await opcao(page, /^Ana Beatriz/).click();
    // Her client's credits come into view where she stood.
    await pausa(page);
    await opcao(page, /^Escova da semana/).click();
    await tecla(page, 'Continuar').click();
    await expect(page.getByLabel(/^Hora: \d/)).toBeVisible();
    await tecla(page, 'Continuar').click();
    await tecla(page, 'Criar usando 1 crédito').click();
    await expect(page.getByText(/Crédito do pacote reservado/)).toBeVisible();
    await entendi(page);
    await page.goBack();
    // The booking adds to the count but not to the forecast: its credit was paid for with the
    // package, and counting it again would double the money.
    await painelMudou({ 'Diduramentos válidos': 1 });
  });

  await test.step('a gift card is sold, and pays for a visit', async () => {
    await tecla(page, /^Mais/).click();
    await tecla(page, /^Cupons/).click();
    await opcao(page, /^Vale-presente/).click();
    await tecla(page, 'Vender vale-presente').click();
    const venda = page.getByRole('dialog');
    await venda.getByRole('button', { name: 'R$ 100' }).click();
    await venda.getByLabel('Nome', { exact: true }).fill('Ana Prado');
    await venda.getByRole('button', { name: 'Registrar venda' }).click();
    // The code is made at the sale, so it is read off the dialog to be typed in at the visit
    // below.
    const codigo = await venda.getByText(/^VP-\w{4}-\w{4}$/).innerText();
    await venda.getByRole('button', { name: 'Fechar' }).click();
    await page.goBack();
    await painelMudou({ Recebido: 100_00, 'Saldo em caixa': 100_00 });

    await abrir(page, 'Duzava');
    await tecla(page, 'Concluir').nth(1).click();
    await expect(page.getByText('João Pedro Martins · Corte · 11:00')).toBeVisible();
    await page.getByLabel('Código do vale').fill(codigo);
    await tecla(page, 'Aplicar').click();
    // The card was sold for 100,00 and the visit costs 95,00, which leaves 5,00 on it.
    await expect(page.getByText(/o vale fica com R\$\s5,00/)).toBeVisible();
    await tecla(page, 'Continuar').click();
    await tecla(page, 'Revisar').click();
    await tecla(page, 'Concluir atendimento').click();
    await expect(page.getByText('Atendimento concluído', { exact: true })).toBeVisible();
    await entendi(page);
    await page.goBack();
    // The visit is billed and leaves the forecast, while received and till stand still: that money
    // came in with the card.
    await painelMudou({ 'Faturado líquido': 95_00, 'Previsto na agenda': -95_00 });
  });

  await tecla(page, /^Mais/).click();
  await tecla(page, /^Sair/).click();
  await entrarComo(page, LOGINS.profissional);
  // Only the concluded visit earns: 38,00 is 40% of its 95,00. The package sale, the reserved
  // credit and the card sale add nothing. Polling allows for a balance that loads late.
  await expect.poll(() => comissao(page)).toBe(antes + 38_00);
});
