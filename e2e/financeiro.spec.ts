import { readFile } from 'node:fs/promises';

import { entendi, entrar, expect, servico, test } from './apoio';

test('a bill in a series: typed in, paid in part, settled once, removed', async ({ page }) => {
  await entrar(page, 'admin', '/admin-financeiro');
  const aba = (nome: string) => page.getByRole('tab', { name: nome, exact: true });
  const aPagar = page.getByRole('button', { name: /^A pagar: / });
  const antes = await aPagar.getAttribute('aria-label');

  await page.getByRole('button', { name: 'Novo lançamento' }).click();
  await page.getByRole('radio', { name: /^A pagar/ }).click();
  await page.getByRole('button', { name: 'Salvar lançamento' }).click();
  await expect(page.getByText('Informe a descrição.')).toBeVisible();
  await entendi(page);
  await expect(page.getByLabel('Descrição')).toBeInViewport();
  await expect(page.getByLabel('Descrição')).toHaveAttribute('aria-invalid', 'true');
  await page.getByLabel('Descrição').fill('Faxina');
  await page.getByLabel('Valor', { exact: true }).fill('300');
  await page.getByLabel('Valor já pago').fill('100');
  await page.getByRole('button', { name: /^Vencimento/ }).click();
  await page.getByRole('button', { name: '19/03/2026' }).click();
  await page.getByRole('switch', { name: 'Lançamento recorrente' }).click();
  await page.getByRole('button', { name: 'Salvar lançamento' }).dblclick();
  await entendi(page);
  expect(await servico.pedidos('/contas-pagar', 'POST')).toHaveLength(1);
  await expect(aPagar).not.toHaveAccessibleName(antes!);

  await aba('A pagar').click();
  const cartao = page.getByTestId('Faxina');
  await cartao.scrollIntoViewIfNeeded();
  await expect(cartao).toContainText(
    /R\$\s200,00.*19\/03\/2026.*Parcial.*Pago: R\$\s100,00.*Total: R\$\s300,00/,
  );
  await servico.ajustar({ caminho: '/pagar', status: 503, corpo: { error: 'Caixa em manutenção.' } });
  await cartao.getByRole('button', { name: 'Marcar como paga' }).click();
  await page.getByRole('button', { name: 'Registrar pagamento' }).click();
  await expect(page.getByText(/^Caixa em manutenção\./)).toBeVisible();
  await entendi(page);
  await cartao.getByRole('button', { name: 'Marcar como paga' }).click();
  await page.getByRole('button', { name: 'Registrar pagamento' }).dblclick();
  await entendi(page);
  await expect(cartao).toHaveCount(0);
  expect(await servico.pedidos('/pagar', 'POST')).toHaveLength(2);
  await expect(aba('A pagar')).toBeVisible();

  // Settled, it stands among the expenses, and leads to the bill itself.
  await aba('Saídas').click();
  await cartao.first().getByRole('button', { name: 'Editar' }).click();
  await expect(page.getByLabel('Valor', { exact: true })).toHaveValue('300,00');
  const tambem = page.getByText(/^Este já foi pago, e muda também\./);
  await expect(tambem).toHaveCount(0);
  await page.getByRole('radio', { name: /^Este e próximos/ }).click();
  await expect(tambem).toBeInViewport();
  await page.getByRole('radio', { name: /^Toda série/ }).click();
  await page.getByRole('button', { name: 'Excluir lançamento' }).click();
  await page.getByRole('button', { name: 'Excluir toda a série' }).click();
  await entendi(page);
  await expect(cartao).toHaveCount(0);
  await aba('Resumo').click();
  await expect(aPagar).toHaveAccessibleName(antes!);
});

test("a period that can't be loaded shows no other period's figures", async ({ page }) => {
  await entrar(page, 'admin', '/admin-financeiro');
  const recebido = page.getByRole('button', { name: /^Recebido: / });
  const exportar = page.getByRole('button', { name: 'Exportar CSV' });
  const deMarco = await recebido.getAttribute('aria-label');
  async function escolher(periodo: string) {
    await page.getByRole('button', { name: /^Filtros/ }).click();
    await page.getByRole('button', { name: periodo, exact: true }).click();
    await page.getByRole('button', { name: 'Aplicar filtros' }).click();
  }

  await servico.ajustar({
    caminho: '/financeiro',
    status: 500,
    corpo: { error: 'Sem resposta.' },
    atraso: 400,
  });
  await escolher('Mês passado');
  await expect(page.getByText('01/02/2026 até 28/02/2026')).toBeVisible();
  await expect(recebido).toHaveCount(0);
  await expect(page.getByText('Sem resposta.').first()).toBeVisible();
  await expect(recebido).toHaveCount(0);
  await expect(exportar).toBeDisabled();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(recebido).not.toHaveAccessibleName(deMarco!);

  // The slow reply for "7 dias" comes after that for "Este mês", and changes nothing.
  const soltar = servico.segurar({ caminho: '/financeiro' });
  await escolher('7 dias');
  await escolher('Este mês');
  await expect(recebido).toHaveAccessibleName(deMarco!);
  soltar();
  await page.waitForTimeout(500);
  await expect(recebido).toHaveAccessibleName(deMarco!);

  const descida = page.waitForEvent('download');
  await exportar.click();
  const arquivo = await descida;
  expect(arquivo.suggestedFilename()).toMatch(/^financeiro-2026-03-18-\d{6}\.csv$/);
  const texto = await readFile(await arquivo.path(), 'utf8');
  expect(texto).toMatch(/^\ufeff"Data";"Tipo";/);
  expect(texto).toContain('"Aluguel do salão"');

  // On a phone that stays on overnight "Hoje" is the new day.
  await entendi(page);
  await escolher('Hoje');
  await expect(page.getByText('18/03/2026', { exact: true }).first()).toBeVisible();
  await page.clock.fastForward('14:00:00');
  await expect(page.getByText('19/03/2026', { exact: true }).first()).toBeVisible();
  await expect
    .poll(async () => (await servico.pedidos('/financeiro', 'GET')).at(-1)!.query)
    .toMatchObject({
      data_inicio: '2026-03-19',
      data_fim: '2026-03-19',
    });
});
