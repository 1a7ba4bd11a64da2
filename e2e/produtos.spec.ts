import type { Page } from '@playwright/test';

import { entendi, entrar, expect, LOGINS, pausa, servico, test } from './apoio';

const PNG = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAIAAAACCAIAAAD91JpzAAAAFklEQVR4nGO8ceMGAwMDEwMDAwMDAwAkfgJ3G0d1+AAAAABJRU5ErkJggg==',
  'base64',
);
const foto = (n: number) => ({ name: `foto-${n}.png`, mimeType: 'image/png', buffer: PNG });

const tecla = (page: Page, nome: string, produto: number) =>
  page.getByRole('button', { name: nome }).nth(produto);

test('a sale of two products: a reward, two methods, a lost answer, and it is sold once', async ({
  page,
}) => {
  await entrar(page, 'admin', '/admin-produtos');
  await tecla(page, 'Vender', 0).click();
  const venda = page.getByRole('dialog');
  const continuar = () => venda.getByRole('button', { name: 'Continuar' }).click();
  await venda.getByRole('checkbox', { name: /^Creme de mãos/ }).click();
  await venda.getByRole('textbox', { name: 'Quantidade de Creme de mãos' }).fill('90');
  await continuar();
  await expect(page.getByText('"Creme de mãos" não possui estoque suficiente.')).toBeVisible();
  await entendi(page, { porSi: true });
  await venda.getByRole('textbox', { name: 'Quantidade de Creme de mãos' }).fill('2');
  const valor = venda.getByRole('textbox', { name: 'Valor unitário de Creme de mãos' });
  await valor.fill('1.200');
  await continuar();
  await expect(page.getByText(/^Valor unitário de "Creme de mãos": confira/)).toBeVisible();
  await entendi(page, { porSi: true });
  await valor.fill('1.200,00');
  await continuar();

  await venda.getByRole('radio', { name: /^Ana Beatriz/ }).click();
  await venda.getByRole('textbox', { name: /^Localizar cliente/ }).fill('beatriz nog');
  await venda.getByRole('button', { name: /^Selecionar Beatriz Nogueira/ }).click();
  await venda.getByRole('checkbox', { name: /^15% em produtos/ }).click();
  await expect(venda.getByText('R$ 2.090,91').first()).toBeVisible();
  await continuar();

  await venda.getByRole('checkbox', { name: 'Pix' }).click();
  await venda.getByRole('textbox', { name: 'Valor nesta forma' }).fill('1.200,00');
  await continuar();
  await expect(page.getByText('Falta R$ 890,91 para fechar a venda.')).toBeVisible();
  await entendi(page, { porSi: true });
  await expect(venda.getByText('Falta R$ 890,91 para fechar a venda.')).toBeVisible();
  await venda.getByRole('checkbox', { name: 'Crédito' }).click();
  await expect(venda.getByText(/^Líquido previsto/)).toBeVisible();
  await continuar();

  // The server sells, but its answer gets lost.
  await page.route('**/vendas/lote', async (rota) => {
    await rota.fetch({ url: servico.url + new URL(rota.request().url()).pathname });
    await rota.abort();
  });
  await venda.getByRole('button', { name: 'Confirmar venda' }).dblclick();
  await expect(page.getByText('Erro ao registrar venda', { exact: true })).toBeVisible();
  await entendi(page, { porSi: true });
  // Whoever looks at the payment again sells nothing twice.
  await venda.getByRole('button', { name: 'Voltar' }).click();
  await continuar();
  await venda.getByRole('button', { name: 'Confirmar venda' }).click();
  await expect(page.getByText(/Confira o histórico de vendas antes de repetir\./)).toBeVisible();
  await page.getByRole('alert').getByRole('button', { name: 'Voltar' }).click();
  await venda.getByRole('button', { name: 'Fechar' }).click();
  const [envio, ...outros] = await servico.pedidos('/vendas/lote', 'POST');
  expect(outros).toEqual([]);
  expect(envio!.corpo).toMatchObject({
    itens: [
      { produto_id: 1, quantidade: 1, valor_unitario: 59.9 },
      { quantidade: 2, valor_unitario: 1200 },
    ],
    forma_pagamento: 'multiplo',
    profissional_id: '1',
    pagamentos: [
      { forma_pagamento: 'pix', valor: 1200, parcelas: 1 },
      { forma_pagamento: 'cartao_credito', valor: 890.91, parcelas: 1 },
    ],
  });
  await expect(page.getByText(/Estoque\s13/)).toBeVisible();
  await page.getByRole('radio', { name: 'Histórico' }).click();
  await expect(page.getByText('Aguardando repasse').first()).toBeVisible();
});

test('eight photos in order by dragging; sales made meanwhile stay; a failed read saves nothing', async ({
  page,
}) => {
  await entrar(page, 'admin', '/admin-produtos');
  await tecla(page, 'Editar', 0).click();
  await page.getByRole('textbox', { name: 'Nome do produto' }).fill('Shampoo novo');
  await page.getByRole('button', { name: 'Editar galeria de fotos' }).click();
  const galeria = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Adicionar mais fotos' }).click();
  await (await galeria).setFiles([1, 2, 3, 4, 5, 6, 7].map(foto));
  await expect(page.getByText('Fotos adicionadas à galeria')).toBeVisible();
  await entendi(page, { porSi: true });
  await expect(page.getByRole('button', { name: 'Adicionar mais fotos' })).toBeDisabled();

  const alca = page.getByLabel('Ordem da foto 1');
  // Waits until it stands still, with nothing over it.
  await alca.hover();
  const { x, y } = (await alca.boundingBox())!;
  await page.mouse.move(x + 20, y + 20);
  await page.mouse.down();
  await page.mouse.move(x + 20, y + 100, { steps: 4 });
  await page.mouse.move(x + 20, y + 172, { steps: 4 });
  // The next one makes room in the layout: Android wouldn't show a transform on a photo that was dragged before.
  const lugar = (n: number) =>
    page.getByLabel(`Ordem da foto ${n}`).evaluate((alca) => alca.parentElement!.offsetTop);
  await expect.poll(() => lugar(2)).toBe(await lugar(1));
  await page.mouse.up();
  await page.getByRole('button', { name: 'Concluir galeria' }).click();
  await expect(page.getByText('7 imagem(ns) será(ão) enviada(s) ao salvar.')).toBeVisible();

  const salvar = () => page.getByRole('button', { name: 'Salvar alterações' }).click();
  await servico.ajustar({
    caminho: '/mobile-admin/produtos',
    metodo: 'GET',
    status: 503,
    corpo: { error: 'Em manutenção.' },
  });
  await pausa(page);
  await salvar();
  await expect(page.getByText('Em manutenção.')).toBeVisible();
  await entendi(page, { porSi: true });
  expect(await servico.pedidos('/mobile-admin/produtos/1', 'PUT')).toEqual([]);

  await vender(1, 4);
  await salvar();
  await expect(page.getByText('As alterações e a galeria foram salvas com sucesso.')).toBeVisible();
  await entendi(page, { porSi: true });
  const [envio] = await servico.pedidos('/mobile-admin/produtos/1', 'PUT');
  const { fotos, ...campos } = envio!.corpo as { fotos: string[] };
  expect(fotos.map((url) => /shampoo/.test(url))).toEqual([
    false,
    false,
    true,
    false,
    false,
    false,
    false,
    false,
  ]);
  expect(campos).toMatchObject({ nome: 'Shampoo novo', estoque_atual: 10 });
});

/** Somebody else sells in the meantime. */
async function vender(produto_id: number, quantidade: number) {
  const entrada = await fetch(`${servico.url}/mobile-auth/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(LOGINS.admin),
  });
  const { token, empresa } = await entrada.json();
  const resposta = await fetch(`${servico.url}/${empresa.slug}/mobile-admin/produtos/vendas/lote`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
    body: JSON.stringify({ itens: [{ produto_id, quantidade, valor_unitario: 10 }], forma_pagamento: 'pix' }),
  });
  expect(resposta.ok).toBe(true);
}

test('a slow restock leaves the sale alone that was begun meanwhile; orders are confirmed and cancelled once', async ({
  page,
}) => {
  await entrar(page, 'admin', '/admin-produtos');
  const repor = servico.segurar({ caminho: '/reposicao' });
  await tecla(page, '+ Estoque', 1).click();
  await page.getByRole('textbox', { name: 'Quantidade comprada' }).fill('3');
  await page.getByRole('textbox', { name: 'Custo por unidade' }).fill('63');
  await page.getByRole('button', { name: 'Atualizar estoque' }).dblclick();
  await page.getByRole('button', { name: 'Fechar', exact: true }).first().click();
  await page.getByRole('button', { name: 'Registrar venda' }).click();
  const janela = page.getByRole('dialog');
  await janela.getByRole('checkbox', { name: /^Esmalte nude/ }).click();
  repor();
  await expect(page.getByText('3 unidades adicionadas ao produto. Novo custo médio: R$ 47,25')).toBeVisible();
  await entendi(page, { porSi: true });
  await expect(janela.getByText('Estoque disponível: 31')).toBeVisible();
  await janela.getByRole('button', { name: 'Cancelar' }).click();
  expect(await servico.pedidos('/reposicao', 'POST')).toHaveLength(1);

  await page.getByRole('radio', { name: /^Pedidos/ }).click();
  const soltar = servico.segurar({ caminho: '/cancelar' });
  await page
    .getByRole('button', { name: /^Cancelar pedido/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Cancelar pedido', exact: true }).dblclick();
  await expect(page.getByRole('button', { name: /^Confirmar pedido/ }).first()).toBeDisabled();
  soltar();
  await expect(page.getByText('O pedido foi cancelado e o estoque foi devolvido.')).toBeVisible();
  await entendi(page, { porSi: true });
  expect(await servico.pedidos('/cancelar', 'POST')).toHaveLength(1);

  await page
    .getByRole('button', { name: /^Confirmar pedido/ })
    .first()
    .click();
  for (const etapa of [1, 2]) {
    await expect(janela.getByText(`Etapa ${etapa}`, { exact: true })).toBeVisible();
    await janela.getByRole('button', { name: 'Continuar' }).click();
  }
  await janela.getByRole('checkbox', { name: 'Dinheiro' }).click();
  await janela.getByRole('button', { name: 'Continuar' }).click();
  await janela.getByRole('button', { name: 'Confirmar pedido' }).dblclick();
  await expect(page.getByText(/^1 forma\(s\) de pagamento registrada\(s\)/)).toBeVisible();
  expect(await servico.pedidos('/confirmar', 'POST')).toHaveLength(1);
  await expect(page.getByText('7 ativos · 1 pedido')).toBeVisible();
});
