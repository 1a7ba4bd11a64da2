/*
 * Covers what the owner sends out: charges to selected companies, a payout with its receipt, and
 * an announcement with a picture. The last two share an in-memory image and the helper that hands
 * it to the file chooser. Slow or held replies give double clicks and early publishing a chance to
 * go wrong, and the recorded requests show what was really sent.
 */
import type { Page } from '@playwright/test';

import { entrar, expect, servico, test } from './apoio';

/**
 * Kept in memory, so that the tests need no file on disk. The name matters, as the payout test
 * looks for it on the screen.
 */
const IMAGEM = {
  name: 'imagem.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

async function escolherImagem(page: Page, tecla: string | RegExp) {
  // The wait has to start before the click, and isn't awaited until after it. Awaiting it first
  // would block for ever, and starting it later could miss the chooser.
  const galeria = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: tecla }).click();
  await (await galeria).setFiles(IMAGEM);
}

test('the owner charges a selection, follows it and stops the rest', async ({ page }) => {
  const tecla = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await entrar(page, 'dono', '/dono');
  await page.getByRole('tab', { name: /^Cobrar/ }).click();
  await page.getByRole('checkbox', { name: /^Selecionar todas/ }).click();
  await tecla('Cobrar empresas selecionadas').click();
  await expect(page.getByText('Como Clínica Vida Leve vai receber')).toBeVisible();
  await tecla('Enviar para 2 empresas').dblclick();
  await expect(page.getByText(/^2 empresas recebem pelo WhatsApp/)).toBeVisible();
  // The confirmation stands over a page with similar keys, so the last one is taken. Like the step
  // before, it is clicked twice.
  await tecla('Enviar').last().dblclick();

  const envio = page.getByRole('dialog', { name: 'Cobrança' });
  // Two companies were charged; the first message is already on its way, so just one is left in
  // the queue to cancel.
  await tecla('Cancelar 1 na fila').click();
  await tecla('Cancelar envio').click();
  await expect(page.getByText('1 mensagem cancelada.')).toBeVisible();
  await envio.getByRole('button', { name: /^Tinta Viva Tattoo, Cancelado/ }).click();
  await expect(envio.getByText(/^Olá, Igor! A mensalidade de Tinta Viva/)).toBeVisible();
  // Longer paths that merely contain /mensagens are left out. One request carries the whole
  // selection, so two companies and the double clicks still make one.
  const enviadas = (await servico.pedidos('/mensagens', 'POST')).filter((p) =>
    p.caminho.endsWith('/mensagens'),
  );
  expect(enviadas).toHaveLength(1);
});

test('a partner’s payout is paid once, with a receipt', async ({ page }) => {
  await entrar(page, 'dono', '/dono');
  await page.getByRole('button', { name: /^Repasses aguardando pagamento/ }).click();
  await page.getByRole('button', { name: /^Marcar como pago/ }).click();
  await escolherImagem(page, 'Foto ou print');
  await expect(page.getByText('imagem.png')).toBeVisible();
  // Half a second keeps the payment under way during the second click, which must not register it
  // again.
  await servico.ajustar({ caminho: '/marcar-paga', atraso: 500 });
  await page.getByRole('button', { name: 'Confirmar' }).dblclick();
  await expect(page.getByText('Pagamento registrado.')).toBeVisible();
  expect(await servico.pedidos('/marcar-paga', 'POST')).toHaveLength(1);
  await page.getByRole('button', { name: 'Encerradas' }).click();
  // The last digit is left open, so any minute from 10:00 to 10:09 passes, however long the steps
  // before took.
  await expect(page.getByText(/^Pago em 18\/03\/2026 às 10:0\d$/)).toBeVisible();
});

test('an announcement waits for its picture, and shows in the company’s home', async ({ page, context }) => {
  await entrar(page, 'dono', '/dono');
  await page.getByRole('tab', { name: 'Mais' }).click();
  await page.getByRole('button', { name: /^Comunicações/ }).click();
  await page.getByRole('button', { name: 'Nova comunicação' }).click();
  await page.getByRole('radio', { name: 'Anúncio' }).click();
  await page.getByRole('textbox', { name: 'Título', exact: true }).fill('Semana da beleza');
  // The upload is held before the picture is chosen, so the announcement is sure to be looked at
  // while its picture has no address yet. Publishing must stay shut until the release.
  const soltar = servico.segurar({ caminho: '/upload-imagem' });
  await escolherImagem(page, /^Escolher imagem/);
  await expect(page.getByRole('button', { name: 'Publicar' })).toBeDisabled();
  soltar();
  await page.getByRole('button', { name: 'Publicar' }).click();
  await expect(page.getByText('Comunicação publicada.')).toBeVisible();

  // A second tab plays the company, while the owner's stays open.
  const empresa = await context.newPage();
  await entrar(empresa, 'admin', '/admin');
  await expect(empresa.getByText('Semana da beleza')).toBeVisible();
  const [publicada] = await servico
    .pedidos('/mobile-dono/comunicacoes', 'POST')
    .then((todos) => todos.filter(({ caminho }) => caminho.endsWith('/comunicacoes')));
  // The announcement must carry the address the upload gave back. If none was sent, the optional
  // access yields undefined and the check fails with a readable message.
  expect(publicada?.corpo).toMatchObject({ imagem_url: expect.stringContaining('/assets/uploads/') });
});
