/*
 * Follows coupons and gift cards from creation to use, as an administrator sees them. Each test
 * acts through the page, then compares the screen with the requests the service recorded. Replies
 * are delayed, held or replaced on purpose, so that double clicks, late reads and a colleague's
 * quicker action happen at a known moment. Within a test the order matters, because later steps
 * rely on the coupon, statement or name left by earlier ones.
 */
import { entendi, entrar, expect, pausa, servico, test } from './apoio';

test('a coupon is made, used in a booking, reported and switched off', async ({ page }) => {
  const tecla = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await entrar(page, 'admin', '/admin-cupons');
  await tecla('Novo cupom').click();
  // A locator is looked up anew at each use, so this one also serves for the edit dialog opened
  // after two page loads.
  const editor = page.getByRole('dialog');
  await editor.getByLabel('Código', { exact: true }).fill('festa 20');
  await editor.getByLabel('Desconto (%)').fill('20');
  // The slow reply leaves the first click's request open while the second click arrives; one
  // recorded POST shows that the second did nothing.
  await servico.ajustar({ caminho: '/cupons', metodo: 'POST', atraso: 600 });
  await editor.getByRole('button', { name: 'Salvar cupom' }).dblclick();
  await expect(editor).toBeHidden();
  // The code typed as 'festa 20' is sent without its space and in capitals. The limit of one use
  // per client was never typed, so it is the form's own default.
  expect((await servico.pedidos('/mobile-admin/cupons', 'POST')).map((p) => p.corpo)).toEqual([
    expect.objectContaining({ codigo: 'FESTA20', valor: 20, limite_por_cliente: 1 }),
  ]);

  await page.goto('/didura');
  await tecla('Criar agendamento manual').click();
  await page.getByLabel('Buscar cliente').fill('mariana al');
  await tecla(/^Selecionar Mariana Alves/).click();
  await tecla('Continuar').click();
  await page.getByRole('checkbox', { name: /^Corte feminino,/ }).click();
  await page.getByRole('radio', { name: /^Ana Beatriz/ }).click();
  await tecla('Continuar').click();
  // An hour must be on offer before going on, since the free times may still be loading.
  await expect(page.getByLabel(/^Hora: \d/)).toBeVisible();
  await tecla('Continuar').click();
  await page.getByLabel('Cupom de desconto (opcional)').fill('FESTA20');
  await tecla('Criar agendamento').click();
  await expect(page.getByText(/agendamento criado|criado com sucesso/i).first()).toBeVisible();

  await page.goto('/admin-cupons');
  // The search narrows the list, so that the Usos and Editar clicks below each find one button; a
  // click on several matches would fail.
  await page.getByLabel('Buscar pelo código ou descrição').fill('festa2');
  await tecla('Usos').click();
  await expect(page.getByRole('dialog').getByText('Mariana Alves')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Fechar' }).click();
  await tecla('Editar').click();
  await editor.getByLabel('Desconto (%)').fill('25');
  // What it takes off by now is told before the page was read again.
  const soltar = servico.segurar({ caminho: '/mobile-admin/cupons$', metodo: 'GET' });
  await editor.getByRole('button', { name: 'Salvar cupom' }).click();
  await expect(editor).toBeHidden();
  await expect(page.getByText('25% OFF')).toBeVisible();
  soltar();
  await page.getByRole('switch', { name: 'Cupom FESTA20 ativo' }).click();
  await expect(page.getByText('Desligado', { exact: true })).toBeVisible();
});

test('a gift card is sold, and an order of the site is confirmed once', async ({ page }) => {
  const tecla = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await entrar(page, 'admin', '/admin-cupons');
  await page.getByRole('radio', { name: /^Vale-presente/ }).click();
  await tecla('Vender vale-presente').click();
  const aberto = page.getByRole('dialog');
  await aberto.getByRole('button', { name: 'R$ 150' }).click();
  // The first try leaves out the buyer, and must be answered in the dialog without losing the
  // chosen amount.
  await aberto.getByRole('button', { name: 'Registrar venda' }).click();
  await expect(aberto.getByText('Informe quem está comprando.').first()).toBeVisible();
  await aberto.getByLabel('Nome', { exact: true }).fill('Ana Prado');
  await aberto.getByRole('button', { name: 'Registrar venda' }).click();
  await expect(aberto.getByText('Venda registrada')).toBeVisible();
  await expect(aberto.getByText('Comprado por: Ana Prado')).toBeVisible();
  await aberto.getByRole('button', { name: 'Fechar' }).click();

  // Its statement was looked at before: once confirmed, it opens without the old state.
  await page
    .getByRole('button', { name: /^Ver extrato/ })
    .filter({ hasText: 'Aguardando pagamento' })
    .click();
  await expect(aberto.getByText('Aguardando pagamento')).toBeVisible();
  await aberto.getByRole('button', { name: 'Fechar' }).click();
  await expect(aberto).toBeHidden();
  // The statement just viewed was the last read below /vales-presente/, so its path identifies
  // this very card. Holding that path makes the next opening wait for its reply.
  const { caminho } = (await servico.pedidos('/vales-presente/', 'GET')).at(-1)!;
  const soltar = servico.segurar({ caminho, metodo: 'GET' });

  await tecla('Confirmar pagamento').first().click();
  // The page can do without its gift cards: what was paid isn't offered for refusal all the same.
  await servico.ajustar({ caminho: '/vales-presente$', metodo: 'GET', status: 503 });
  await tecla('Confirmar').dblclick();
  await expect(page.getByText(/^Pagamento confirmado/).first()).toBeVisible();
  // Two quick clicks must confirm the payment once.
  expect(await servico.pedidos('/confirmar-pagamento', 'POST')).toHaveLength(1);
  await expect(aberto.getByText('Extrato', { exact: true })).toBeVisible();
  // count() looks once and does not retry. That is wanted here: with the read still held, a
  // retrying check could pass later and hide a moment in which the old state was shown.
  expect(await aberto.getByText('Aguardando pagamento').count()).toBe(0);
  soltar();
  await expect(aberto.getByText('Com saldo')).toBeVisible();
  // The list's reload was answered with 503, so the page has to drop the refusal key from what it
  // knows of the confirmation.
  await expect(page.getByText('Recusar', { exact: true })).toHaveCount(0);
});

test('a statement is read again when a colleague was quicker; a corrected name keeps its phone', async ({
  page,
}) => {
  await entrar(page, 'admin', '/admin-cupons');
  await page.getByRole('radio', { name: /^Vale-presente/ }).click();
  await page
    .getByRole('button', { name: /^Ver extrato/ })
    .filter({ hasText: 'Aguardando pagamento' })
    .click();
  const aberto = page.getByRole('dialog');
  const error = 'Este pedido não está aguardando pagamento.';
  // With feito the confirmation takes effect although the reply is a 409. To this page it looks as
  // if somebody else had confirmed the order a moment earlier.
  await servico.ajustar({ caminho: '/confirmar-pagamento', feito: true, status: 409, corpo: { error } });
  await aberto.getByRole('button', { name: 'Confirmar pagamento' }).click();
  await page.getByRole('button', { name: 'Confirmar', exact: true }).click();
  await expect(page.getByText(error)).toBeVisible();
  await entendi(page);
  // The refusal must lead to a new read: the open statement turns to its paid state, and the
  // refusal key goes with the old one.
  await expect(aberto.getByText('Com saldo')).toBeVisible();
  await expect(aberto.getByRole('button', { name: 'Recusar' })).toHaveCount(0);

  await aberto.getByRole('button', { name: 'Editar' }).click();
  const telefone = aberto.getByLabel('WhatsApp (opcional)');
  await expect(telefone).toHaveValue(/\d{4}$/);
  // The phone and name are kept as found, to compare with after each change below.
  const antes = await telefone.inputValue();
  const nome = aberto.getByLabel('Nome (opcional)');
  const dela = await nome.inputValue();
  // A chosen client's goes with her.
  await nome.fill('Outra pessoa');
  await expect(telefone).toHaveValue('');
  // A name that still begins with hers counts as a correction and brings the phone back, unlike
  // 'Outra pessoa', which emptied it.
  await nome.fill(`${dela} Prado`);
  await expect(telefone).toHaveValue(antes);
  await aberto.getByRole('button', { name: 'Salvar alterações' }).click();
  // The name field disappears once the edit is saved, so this waits for the save to finish.
  await expect(nome).toHaveCount(0);
  await pausa(page);
  await page
    .getByRole('button', { name: /^Ver extrato/ })
    .filter({ hasText: `${dela} Prado` })
    .click();
  // By now she is whoever was typed.
  await aberto.getByRole('button', { name: 'Editar' }).click();
  // A wholly different name emptied the phone before the save. Now the same kind of change leaves
  // it, because the name is no longer tied to a chosen client.
  await nome.fill('Outra grafia');
  await expect(telefone).toHaveValue(antes);
});
