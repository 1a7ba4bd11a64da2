/*
 * Two browser tests take an admin through the screens for professionals and check the outcome
 * beyond the form itself. The first carries one new colleague through sign-up, two blocks and a
 * manual booking, so each stage needs what the earlier one saved under her name. The second
 * changes a password, edits the same person's phone and then logs in over plain HTTP. Through
 * `servico` the tests both steer replies and read back what the page sent.
 */
import type { Page } from '@playwright/test';

import { entendi, entrar, expect, servico, test } from './apoio';

/**
 * Takes the last match in document order, so several buttons of one name don't stop the click. A
 * string must match the whole name; `exact` has no effect on a regular expression.
 */
const tocar = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click();
/**
 * Flips the switch whatever its state, so the outcome depends on how the form starts.
 */
const chave = (page: Page, name: string) => page.getByRole('switch', { name, exact: true }).last().click();
const campo = (page: Page, nome: string) => page.getByRole('textbox', { name: nome, exact: true }).last();

/**
 * Waits for the exact title before dismissing, so a different message fails here instead of being
 * closed unread.
 */
async function entender(page: Page, titulo: string) {
  await expect(page.getByRole('heading', { name: titulo, exact: true })).toBeVisible();
  await entendi(page, { porSi: true });
}

const FOTO = {
  name: 'lia.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAIAAAACCAIAAAD91JpzAAAAFklEQVR4nGO8ceMGAwMDEwMDAwMDAwAkfgJ3G0d1+AAAAABJRU5ErkJggg==',
    'base64',
  ),
};

test('a new colleague can be booked within her hours, not on her holiday nor on her morning off', async ({
  page,
}) => {
  await entrar(page, 'admin', '/admin-profissionais');
  await tocar(page, 'Novo');
  // Starts listening before the tap; the event could otherwise be over before anyone waits for it.
  const galeria = page.waitForEvent('filechooser');
  await tocar(page, /^Escolher foto/);
  await (await galeria).setFiles(FOTO);
  await entender(page, 'Foto selecionada');
  await campo(page, 'Nome e sobrenome').fill('Lia Prado');
  await campo(page, 'Especialidade').fill('Manicure');
  await tocar(page, 'Continuar');

  // Thursday: from nine, with lunch. Four digits are a time.
  await tocar(page, /^Quinta,/);
  await campo(page, 'Início').fill('0900');
  await chave(page, 'Sem intervalo');
  await tocar(page, 'Continuar');

  await tocar(page, /^Selecionar serviços/);
  await page.getByRole('checkbox', { name: /^Manicure/ }).click();
  await tocar(page, 'OK');
  await chave(page, 'Serviços');
  // The percent sign gets the value refused and the form stays on this step. Without it, "12,5"
  // goes out as the number 12.5.
  await campo(page, 'Comissão de serviços').fill('12,5%');
  await tocar(page, 'Continuar');
  await entender(page, 'Comissão inválida');
  await campo(page, 'Comissão de serviços').fill('12,5');
  await tocar(page, 'Continuar');

  // Nobody typed this: the form derives it from "Lia Prado".
  await expect(campo(page, 'Login')).toHaveValue('lia.prado');
  await campo(page, 'Senha inicial').fill('segredo');
  // The delay keeps the first request open while the second click of the double click lands.
  await servico.ajustar({ caminho: '/mobile-admin/profissionais', metodo: 'POST', atraso: 500 });
  await page.getByRole('button', { name: 'Concluir cadastro' }).dblclick();
  await entender(page, 'Profissional cadastrado');
  const criados = (await servico.pedidos('/mobile-admin/profissionais', 'POST')).map(({ corpo }) => corpo);
  expect(criados[0]).toMatchObject({
    login: 'lia.prado',
    foto_url: expect.stringContaining('/profissionais/'),
    comissao_servico_percentual: 12.5,
  });
  // Bodies without a `nome` don't count; a sign-up sent twice would give 2.
  expect(criados.filter((corpo) => (corpo as { nome?: string }).nome)).toHaveLength(1);

  await tocar(page, 'Bloqueio');
  await tocar(page, 'Lia Prado');
  await tocar(page, 'Feriado');
  await campo(page, 'Data início').fill('2026-03-20');
  await campo(page, 'Data fim').fill('2026-03-20');
  await tocar(page, 'Salvar bloqueio');
  await entender(page, 'Bloqueio criado');
  await tocar(page, 'Bloqueio');
  await tocar(page, 'Lia Prado');
  await campo(page, 'Data início').fill('2026-03-19');
  await campo(page, 'Data fim').fill('2026-03-19');
  // Turned off to block hours only: 08:00 to 11:00 rules out 09:30 and leaves 11:00 free.
  await chave(page, 'Dia inteiro');
  await campo(page, 'Hora início').fill('0800');
  await campo(page, 'Hora fim').fill('1100');
  await tocar(page, 'Salvar bloqueio');
  await entender(page, 'Bloqueio criado');

  await page.goto('/didura');
  await tocar(page, 'Criar agendamento manual');
  await page.getByText('Cliente não identificado').click();
  await tocar(page, 'Continuar');
  await page.getByRole('checkbox', { name: /^Manicure,/ }).click();
  await page.getByText('Lia Prado').last().click();
  await tocar(page, 'Continuar');
  // Thursday keeps what is left after the morning off, without lunch; the holiday isn't offered.
  await page.getByRole('button', { name: /^QUI 19,/ }).click();
  const hora = (texto: string) => page.getByRole('button', { name: texto, exact: true });
  // The hours that must show come first: a count of zero would also pass before the list is drawn.
  await expect(hora('11:00')).toBeVisible();
  await expect(hora('13:00')).toBeVisible();
  await expect(hora('09:30')).toHaveCount(0);
  await expect(hora('12:30')).toHaveCount(0);
  await expect(page.getByRole('button', { name: /^SEG 23,/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /^SEX 20,/ })).toHaveCount(0);
});

test('a new password lets its owner in, and a corrected phone leaves it alone', async ({ page }) => {
  await entrar(page, 'admin', '/admin-profissionais');
  await tocar(page, 'Opções de Rafael Lima');
  await tocar(page, 'Mudar senha');
  await campo(page, 'Nova senha').fill('Navalha#2026');
  await campo(page, 'Confirmar nova senha').fill('Navalha#2026');
  // Fails one save only. The second tap succeeds without refilling, so the form must keep both
  // passwords after the error.
  await servico.ajustar({ caminho: '/mobile-admin/profissionais/2', status: 503 });
  await tocar(page, 'Salvar nova senha');
  await entender(page, 'Erro ao alterar senha');
  await tocar(page, 'Salvar nova senha');
  await entender(page, 'Senha atualizada');

  await tocar(page, 'Opções de Rafael Lima');
  await tocar(page, 'Editar dados');
  await campo(page, 'Telefone').fill('(11) 91234-5678');
  await tocar(page, /^Etapa 4/);
  await tocar(page, 'Concluir cadastro');
  await entender(page, 'Profissional atualizado');

  // Asks the service from outside the browser, so the admin's session plays no part. Coming after
  // the phone edit, it fails if that edit touched the password.
  const resposta = await fetch(`${servico.url}/mobile-auth/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ login: 'rafael@studioaurora.com.br', senha: 'Navalha#2026' }),
  });
  expect((await resposta.json()).usuario).toMatchObject({ tipo_acesso: 'profissional' });
});
