/*
 * Follows clients through search, card, form and deletion, mostly where a reply comes after the
 * user has moved on. `servico.segurar` holds a reply and gives back the function that lets it go,
 * so a test can open another form or card in between. What was opened later must then stay as it
 * is. The last test uses two pages as two phones and checks that saving one field doesn't bring
 * back old text in another.
 */
import type { Page } from '@playwright/test';

import { entendi, entrar, expect, servico, test } from './apoio';

const BUSCA = 'Buscar nome, telefone, serviço, CPF, endereço ou observação...';

test('a client is found by the end of her phone, gets an offer, a message and a booking', async ({
  page,
}) => {
  await entrar(page, 'admin', '/admin-clientes');
  const busca = page.getByLabel(BUSCA);
  // Key by key with a short delay, as a person types, so that the list is searched again while the
  // typing goes on; `fill` would put in all four digits at once.
  await busca.pressSequentially('4321', { delay: 60 });
  await expect(page.getByText('1 cliente encontrado')).toBeVisible();
  // What is found stands above the keyboard, however fast it was typed.
  await expect.poll(async () => (await busca.boundingBox())?.y).toBeLessThan(60);
  await page.getByRole('button', { name: 'Campanha', exact: true }).click();
  await expect(page).toHaveURL(/admin-campanhas/);
  // Going back has to find the page with its filter pressed, though this test hasn't tapped it
  // since.
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Recorrentes', exact: true })).toHaveAttribute(
    'aria-pressed',
    'true',
  );
  await page.getByText('Mariana Alves').click();

  const ficha = page.getByRole('dialog');
  await expect(ficha.getByText('Prefere água morna e não usa secador muito quente.')).toBeVisible();
  await ficha.getByRole('button', { name: 'WhatsApp', exact: true }).click();
  await page.getByRole('button', { name: /^Retorno, Boa opção/ }).click();
  await expect(page.getByText('Mensagem rápida')).toBeHidden();

  await ficha.getByRole('button', { name: 'Novo agendamento' }).click();
  await expect(page.getByText('Cliente selecionado: Mariana Alves')).toBeVisible();
});

test('a save that ends late leaves the form that was opened after it alone', async ({ page }) => {
  await entrar(page, 'admin', '/admin-clientes');
  const cadastrar = page.getByRole('button', { name: 'Cadastrar cliente' });
  const formulario = page.getByRole('dialog');
  await cadastrar.click();
  // The form is still empty, so this tap brings a message and adds no client; the count at the end
  // relies on it.
  await formulario.getByRole('button', { name: 'Cadastrar cliente' }).click();
  await entendi(page);

  await formulario.getByLabel('Nome', { exact: true }).fill('Ana Prado');
  // Held from before the tap, so the form can be cancelled and opened again while Ana is still
  // being saved.
  const soltar = servico.segurar({ caminho: '/clientes', metodo: 'POST' });
  await formulario.getByRole('button', { name: 'Cadastrar cliente' }).dblclick();
  await formulario.getByRole('button', { name: 'Cancelar cadastro' }).click();
  await expect(formulario).toBeHidden();

  await cadastrar.click();
  await formulario.getByLabel('Nome', { exact: true }).fill('Bia Prado');
  soltar();
  await expect(page.getByText('O cliente foi cadastrado com sucesso.')).toBeVisible();
  await entendi(page);
  // The success just shown was Ana's. Had it closed or emptied whatever form was open, Bia's name
  // would be lost here.
  await expect(formulario.getByLabel('Nome', { exact: true })).toHaveValue('Bia Prado');

  // The refusal is for the next save alone: the first tap shows `Nome repetido.`, and the second,
  // from the same form, goes through.
  await servico.ajustar({
    caminho: '/clientes',
    metodo: 'POST',
    status: 422,
    corpo: { error: 'Nome repetido.' },
  });
  await formulario.getByRole('button', { name: 'Cadastrar cliente' }).click();
  await expect(page.getByText('Nome repetido.')).toBeVisible();
  await entendi(page);
  await formulario.getByRole('button', { name: 'Cadastrar cliente' }).click();
  await entendi(page);
  await expect(formulario).toBeHidden();

  await page.getByLabel(BUSCA).fill('prado');
  // Ana and Bia, once each. A third would mean that the double tap saved Ana twice, or that the
  // empty or refused form was stored.
  await expect(page.getByText('2 clientes encontrados')).toBeVisible();
});

test('a deletion that ends late closes nobody else, and a late history tells nobody else', async ({
  page,
}) => {
  await entrar(page, 'admin', '/admin-clientes');
  const ficha = page.getByRole('dialog');
  const abrir = async (nome: string) => {
    const busca = page.getByLabel(BUSCA);
    await busca.fill(nome);
    await expect(page.getByText('1 cliente encontrado')).toBeVisible();
    // A page that scrolls between a finger's coming down and its going up takes the tap for a drag.
    await expect.poll(async () => (await busca.boundingBox())?.y).toBeLessThan(60);
    await page.getByText(nome).click();
  };
  await page.getByRole('button', { name: 'Cadastrar cliente' }).click();
  await ficha.getByLabel('Nome', { exact: true }).fill('Ana Prado');
  await ficha.getByRole('button', { name: 'Cadastrar cliente' }).click();
  await entendi(page);

  // Both holds are set before Ana's card is opened, so it is her history and her deletion that are
  // late, not those of the card opened next.
  const falharHistorico = servico.segurar({
    caminho: '/historico',
    status: 500,
    corpo: { error: 'Caiu.' },
  });
  const excluir = servico.segurar({ caminho: '/clientes/', metodo: 'DELETE' });
  await abrir('Ana Prado');
  await ficha.getByRole('button', { name: 'Excluir' }).click();
  // The card and the question have a key of the same name; the last one on the page is the
  // question's.
  await page.getByRole('button', { name: 'Excluir' }).last().click();
  await ficha.getByRole('button', { name: 'Fechar' }).click();
  await expect(ficha).toBeHidden();

  await abrir('Clara Menezes');
  excluir();
  await expect(page.getByText('Cliente excluído com sucesso.')).toBeVisible();
  await entendi(page);
  // Clara's phone number proves that her card outlived the end of Ana's deletion.
  await expect(ficha.getByText('(11) 97226-3108').first()).toBeVisible();
  // Not awaited yet: the wait has to begin before the reply is released, or the reply could pass
  // unseen. Without it, the check for no message would succeed before the failure had even
  // arrived.
  const historicoFalhou = page.waitForResponse((resposta) => resposta.status() === 500);
  falharHistorico();
  await historicoFalhou;
  await expect(page.getByText('Histórico indisponível')).toHaveCount(0);
  await ficha.getByRole('button', { name: 'Fechar' }).click();
  await page.getByLabel(BUSCA).fill('prado');
  // The deletion did happen, although its card was closed before the reply: Ana was the one
  // `prado` here.
  await expect(page.getByText('Nenhum cliente para este filtro.')).toBeVisible();
});

test('what one phone writes about a client survives what another saves', async ({
  page: daqui,
  outroTelefone: deLa,
}) => {
  // Ends only when no dialog is left, so that the next step can't tap into a card that is still
  // closing.
  const salvar = async (page: Page, campo: string, texto: string) => {
    const ficha = page.getByRole('dialog');
    await ficha.getByRole('button', { name: 'Editar', exact: true }).click();
    await ficha.getByLabel(campo, { exact: true }).fill(texto);
    await ficha.getByRole('button', { name: 'Salvar alterações' }).click();
    await entendi(page);
    await expect(ficha).toHaveCount(0);
  };
  // Both have her open, as she was.
  for (const page of [daqui, deLa]) {
    await entrar(page, 'admin', '/admin-clientes');
    await page.getByLabel(BUSCA).fill('Mariana Alves');
    await page.getByText('Mariana Alves').click();
    await expect(page.getByText('Prefere água morna e não usa secador muito quente.')).toBeVisible();
  }
  await salvar(deLa, 'Observações', 'ALERGIA A AMÔNIA');

  // Where she can't be read, nobody gets an old form.
  await servico.ajustar({ caminho: '/historico', status: 503, corpo: { error: 'Fora do ar.' } });
  await daqui.getByRole('button', { name: 'Editar', exact: true }).click();
  await expect(daqui.getByText('Fora do ar.')).toBeVisible();
  await entendi(daqui);
  // This phone opened the card before the allergy was noted. Its form has to be filled with what
  // the service has now, or saving the e-mail would write the old notes over the new ones.
  await salvar(daqui, 'E-mail', 'mariana@nova.com.br');

  await daqui.getByText('Mariana Alves').click();
  await expect(daqui.getByText('ALERGIA A AMÔNIA')).toBeVisible();
  await expect(daqui.getByText('mariana@nova.com.br').first()).toBeVisible();
});
