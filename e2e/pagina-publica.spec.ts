import { type Page } from '@playwright/test';

import { entendi, entrar, expect, pausa, servico, test } from './apoio';

const tecla = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

async function abrir(page: Page, secao: RegExp) {
  await entrar(page, 'admin', '/admin-configuracoes');
  await tecla(page, secao).last().click();
}

/** Answers the phone's gallery with a picture. */
async function escolherFoto(page: Page, chave: string) {
  const galeria = page.waitForEvent('filechooser');
  await tecla(page, chave).click();
  await (await galeria).setFiles('assets/icon.png');
}

test('a ready-made page is made her own, with a new hero, and found again later', async ({ page }) => {
  await abrir(page, /^Landing page/);
  await tecla(page, /^Barbearia/).dblclick();
  // Nothing changes before the answer, nor by the system's back.
  await expect(tecla(page, 'Trocar textos')).toBeVisible();
  await pausa(page);
  await page.keyboard.press('Escape');
  await expect(tecla(page, 'Trocar textos')).toHaveCount(0);
  await expect(page.getByLabel(/^Barbearia,/)).not.toContainText('Ativo');
  await tecla(page, /^Barbearia/).click();
  await tecla(page, 'Trocar textos').click();
  await tecla(page, 'Hero principal').click();
  await expect(page.getByLabel('Título principal')).toHaveValue(/^Corte, barba e estilo/);
  await page.getByLabel('Título principal').fill('Barba feita, dia ganho');

  // The first attempt gets lost on its way.
  await servico.ajustar({ caminho: '/uploads/landing-foto', status: 0 });
  const antes = await page.getByLabel('Imagem para computador').last().getAttribute('src');
  await escolherFoto(page, 'Trocar imagem para computador');
  await expect(page.getByText('A imagem do computador foi salva e a do celular foi gerada')).toBeVisible();
  await entendi(page);
  await expect(page.getByLabel('Imagem para computador').last()).not.toHaveAttribute('src', antes ?? '');

  await page.getByRole('switch', { name: 'Produtos' }).click();
  await tecla(page, 'Salvar alterações').click();
  await expect(page.getByText('Configurações salvas')).toBeVisible();

  await page.reload();
  await tecla(page, /^Landing page/)
    .last()
    .click();
  await expect(page.getByRole('switch', { name: 'Produtos' })).toBeChecked();
  await tecla(page, 'Hero principal').click();
  await expect(page.getByLabel('Título principal')).toHaveValue('Barba feita, dia ganho');
});

test('a review is published, and a photo joins the gallery and goes up', async ({ page }) => {
  await abrir(page, /^Landing page/);
  await tecla(page, /Avaliações enviadas pela página/).click();
  await tecla(page, 'Aprovar e publicar: Íris Moraes').dblclick();
  await expect(page.getByText('Avaliação publicada na página.')).toBeVisible();
  await expect(tecla(page, 'Pendentes, 1')).toBeVisible();
  await tecla(page, /^Aprovadas/).click();
  await expect(tecla(page, 'Despublicar: Íris Moraes')).toBeVisible();
  await tecla(page, 'Cancelar').click();

  await tecla(page, /^Galeria/).click();
  await tecla(page, 'Resultado').click();
  await page.getByLabel('Título padrão opcional').fill('Loiro novo');
  await escolherFoto(page, 'Adicionar fotos');
  await entendi(page);
  await expect(page.getByText('resultado · Ordem 6')).toBeVisible();
  await tecla(page, 'Subir').last().click();
  await expect(page.getByText('resultado · Ordem 5')).toBeVisible();
});

test('the number is connected by a code, after a refusal, and disconnected', async ({ page }) => {
  await abrir(page, /^WhatsApp/);
  await servico.ajustar({
    caminho: '/pairing-code',
    status: 409,
    corpo: { error: 'Aguarde 2s para reconectar' },
  });
  await tecla(page, 'Gerar código de conexão').click();
  await expect(page.getByText('Aguarde para reconectar')).toBeVisible();
  await tecla(page, 'Gerar código de conexão').dblclick();
  await expect(page.getByLabel(/^Seu código de conexão: \w( \w){7}$/)).toBeVisible();
  expect(await servico.pedidos('/pairing-code')).toHaveLength(2);
  await expect(page.getByText('A sessão está ativa e pronta para envio de mensagens.')).toBeVisible();
  await pausa(page);
  await tecla(page, 'Desconectar WhatsApp').click();
  await tecla(page, 'Desconectar').last().click();
  await entendi(page);
  await expect(tecla(page, 'Gerar código de conexão')).toBeVisible();
  await expect(page.getByText('Digite o código acima.')).toBeHidden();
});
