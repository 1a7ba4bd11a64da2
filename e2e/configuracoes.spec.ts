/*
 * Drives the company settings page through the browser and checks both what it shows and which PUT
 * requests reach the service. One test mixes a part that saves on its own with drafts that wait
 * for the common save, lets that save fail once, and reloads to see what was kept. The other feeds
 * the card fee field bad, excessive and valid input in turn.
 */
import { entendi, entrar, expect, servico, test } from './apoio';

test('the company is changed here and there, saved once, and found again', async ({ page }) => {
  const tecla = (name: string | RegExp) => page.getByRole('button', { name });
  await entrar(page, 'admin', '/admin-configuracoes');
  await tecla(/^Empresa: /).click();
  await page.getByLabel('Nome da empresa').fill('Aurora Beleza');
  await page.getByRole('switch', { name: 'Domingo: fechado' }).click();
  await tecla('Salvar horários').click();
  await expect(page.getByText('Horários salvos.')).toBeVisible();
  // The hours are already stored by their own button. Cancelar leaves the section but keeps the
  // typed name as a draft, which the later common save must still send.
  await tecla('Cancelar').click();

  await tecla(/^Diduramento: /).click();
  await tecla('Tema Beauty').click();
  await tecla('Adicionar lembrete').click();
  await servico.ajustar({
    caminho: '/mobile-admin/configuracoes',
    metodo: 'PUT',
    status: 500,
    corpo: { error: 'Tente já' },
  });
  await tecla('Salvar alterações').click();
  await expect(page.getByText('Tente já')).toBeVisible();
  await entendi(page);
  await servico.ajustar({ caminho: '/mobile-admin/configuracoes', metodo: 'PUT', atraso: 400 });
  await tecla('Salvar alterações').dblclick();
  await expect(page.getByText('Configurações salvas')).toBeVisible();
  // Only paths ending in /configuracoes count: the save refused with 500 and a single one for the
  // double click make two. The 400 ms delay keeps that save under way when the second click lands.
  const enviados = await servico.pedidos('/mobile-admin/configuracoes', 'PUT');
  expect(enviados.filter(({ caminho }) => caminho.endsWith('/configuracoes'))).toHaveLength(2);

  // Loading the page anew drops its memory, so what follows must come from the service.
  await page.goto('/admin-configuracoes');
  await expect(tecla(/^Empresa: Aurora Beleza/)).toBeVisible();
  await expect(tecla(/^Diduramento: .*3 lembretes/)).toBeVisible();
  await tecla(/^Empresa: /).click();
  await expect(page.getByRole('switch', { name: 'Domingo: aberto' })).toBeVisible();
  await expect(page.getByLabel('Domingo: abre às')).toHaveValue('09:00');
});

test('card fees are saved by themselves, and are there for the next payment', async ({ page }) => {
  const tecla = (name: string | RegExp) => page.getByRole('button', { name });
  await entrar(page, 'admin', '/admin-configuracoes');
  await tecla(/^Cartões e recebimentos: /).click();
  await page.getByLabel('Taxa da máquina em 2x').fill('x');
  await tecla('Salvar alterações').click();
  await expect(page.getByText(/Taxa da máquina, crédito em 2x/)).toBeVisible();
  await entendi(page);
  // Beyond its range it shows at once what would be saved.
  await page.getByLabel('Taxa da máquina em 2x').fill('525');
  await expect(page.getByLabel('Taxa da máquina em 2x')).toHaveValue('99.99');
  await page.getByLabel('Taxa da máquina em 2x').fill('5,25');
  await tecla('Salvar alterações').click();
  await expect(page.getByText('Regras salvas')).toBeVisible();
  // The list must hold exactly one body, so the try with 'x' sent nothing. The typed 5,25 arrives
  // as the number 5.25.
  const enviados = await servico.pedidos('/mobile-admin/configuracoes', 'PUT');
  expect(enviados.map(({ corpo }) => corpo)).toEqual([
    {
      regras: expect.arrayContaining([
        expect.objectContaining({ parcelas: 2, taxa_operadora_percentual: 5.25 }),
      ]),
    },
  ]);
});
