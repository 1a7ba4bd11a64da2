import type { Page } from '@playwright/test';

import { entrar, expect, servico, test } from './apoio';

/** Pages that wait behind keep their texts. */
const aVista = (page: Page, texto: string | RegExp) =>
  expect(page.getByText(texto).filter({ visible: true }).first()).toBeVisible();

const FOTO = {
  name: 'clube.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAIAAAACCAIAAAD91JpzAAAAFklEQVR4nGO8ceMGAwMDEwMDAwMDAwAkfgJ3G0d1+AAAAABJRU5ErkJggg==',
    'base64',
  ),
};

test('a package is created with a photo, sold, received by card, renewed and offered again', async ({
  page,
}) => {
  await entrar(page, 'admin', '/admin-pacotes');
  const botao = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const dialogo = page.getByRole('dialog').last();

  await botao('Novo pacote').click();
  const galeria = page.waitForEvent('filechooser');
  await dialogo.getByRole('button', { name: /^Escolher foto/ }).click();
  await (await galeria).setFiles(FOTO);
  await dialogo.getByLabel('Nome *').fill('Clube da Hidratação');
  await dialogo.getByLabel('Valor *').fill('1.200');
  await dialogo.getByText('Selecionar serviços').click();
  await dialogo.getByRole('checkbox', { name: /^Hidratação/ }).click();
  await dialogo.getByRole('button', { name: 'Concluir seleção · 1' }).click();
  await dialogo.getByRole('button', { name: 'Salvar pacote' }).click();
  await expect(dialogo.getByText('Informe um valor válido para o pacote.').first()).toBeVisible();
  await dialogo.getByLabel('Valor *').fill('1.200,00');
  await dialogo.getByRole('button', { name: 'Salvar pacote' }).dblclick();
  await aVista(page, 'Pacote criado com sucesso.');
  const [criado, ...outros] = await servico.pedidos('/mobile-admin/pacotes', 'POST');
  expect(outros).toEqual([]);
  expect(criado!.corpo).toMatchObject({ valor: 1200, foto_url: expect.stringContaining('/') });

  await botao('Clientes').click();
  await page.getByLabel('Nome, telefone ou e-mail').fill('clara men');
  await botao(/^Clara Menezes/).click();
  await botao('Vender pacote').click();
  await dialogo.getByRole('radio', { name: /^Clube da Hidratação/ }).click();
  await dialogo.getByRole('button', { name: 'Confirmar venda' }).dblclick();
  await aVista(page, 'Pacote vendido para o cliente.');

  await botao(/^Confirmar pagamento · R\$\s1\.200,00/).click();
  await expect(dialogo.getByText('Clara Menezes')).toBeVisible();
  await dialogo.getByRole('radio', { name: 'Crédito' }).click();
  await dialogo.getByRole('button', { name: '3x' }).click();
  await expect(dialogo.getByText(/3 repasses em "A receber"/)).toBeVisible();
  await dialogo.getByRole('button', { name: 'Confirmar recebimento' }).dblclick();
  await aVista(page, 'Pagamento confirmado e sincronizado com o Financeiro.');
  await aVista(page, 'Renovação sugerida');

  await botao('WhatsApp').click();
  await aVista(page, /Clara Menezes adicionada à fila do WhatsApp/);
  await botao('Renovar agora').click();
  await dialogo.getByRole('radio', { name: 'Pago' }).click();
  await dialogo.getByRole('button', { name: 'Confirmar renovação' }).click();
  await aVista(page, /^Pacote renovado\./);
  await aVista(page, '2 compras registradas');
  expect((await servico.pedidos('/receber', 'POST')).map(({ corpo }) => corpo)).toEqual([
    { valor_recebido: 1200, forma_pagamento: 'cartao_credito', parcelas: 3 },
  ]);
});

test('points are redeemed, taken back and adjusted for the client on the screen, through a slow reply', async ({
  page,
}) => {
  await entrar(page, 'admin', '/admin-pacotes');
  const botao = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const dialogo = page.getByRole('dialog').last();
  await page.getByRole('radio', { name: 'Fidelidade' }).click();
  await botao('Clientes').click();
  await botao(/^Mariana Alves/).click();
  await aVista(page, '15 pontos disponíveis');

  await botao('Resgatar R$ 20 de desconto').dblclick();
  await aVista(page, '10 pontos disponíveis');
  await botao('Estornar resgate').first().click();
  await dialogo.getByRole('button', { name: 'Estornar', exact: true }).click();
  await aVista(page, /estornado e pontos devolvidos ao cliente/);
  await aVista(page, '15 pontos disponíveis');

  // An adjustment that ends late, after its sheet was closed and another client opened.
  await botao('Ajustar pontos').click();
  await dialogo.getByLabel('Pontos *').fill('5');
  await dialogo.getByLabel('Motivo *').fill('Cortesia');
  const soltar = servico.segurar({ caminho: '/ajustes' });
  await dialogo.getByRole('button', { name: 'Confirmar ajuste' }).click();
  await dialogo.getByRole('button', { name: 'Fechar', exact: true }).click();
  await botao('Todos os clientes').click();
  await botao(/^João Pedro Martins/).click();
  await botao('Ajustar pontos').click();
  await expect(dialogo.getByText(/^João Pedro Martins · /)).toBeVisible();
  await expect(dialogo.getByLabel('Motivo *')).toHaveValue('');
  soltar();
  await expect(page.getByText(/^Mariana Alves: Saldo de fidelidade ajustado\./).first()).toBeAttached();
  await expect(dialogo.getByText(/^João Pedro Martins · /)).toBeVisible();
  await dialogo.getByRole('button', { name: 'Fechar', exact: true }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await botao('Todos os clientes').click();
  await botao(/^Mariana Alves/).click();
  await aVista(page, '20 pontos disponíveis');
  await botao('Abrir histórico de fidelidade').click();
  await expect(dialogo.getByText('Pontos adicionados')).toBeVisible();
  await expect(dialogo.getByText('Cortesia')).toBeVisible();
});
