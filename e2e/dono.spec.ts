/*
 * Takes one company through its whole life in the owner's area: registration, welcome message,
 * deletion. The steps build on each other, as the company made first is opened, greeted and
 * removed later. Held and failing replies check that a double click acts once, that the window
 * with the new password can't be lost, and that a failed deletion can be repeated.
 */
import { entrar, expect, servico, test } from './apoio';

test('the owner registers a company, welcomes it, and deletes it behind its guard', async ({ page }) => {
  const folha = (name: string) => page.getByRole('dialog', { name });
  // Several dialogs can be open at once with keys of the same name; the second argument limits the
  // search to one, and without it the whole page is searched.
  const tecla = (name: string | RegExp, onde = page.locator('body')) =>
    onde.getByRole('button', { name, exact: true });
  await entrar(page, 'dono', '/dono');
  await page.getByRole('tab', { name: 'Empresas' }).click();
  await tecla('Nova empresa').click();
  const nova = folha('Nova empresa');
  await tecla('Barbearia', nova).click();
  await nova.getByLabel('Nome da empresa *').fill('Barbearia Bom Corte');
  await nova.getByLabel('Nome *', { exact: true }).fill('Marcos Antunes');
  await nova.getByLabel('WhatsApp *').fill('11999998888');
  await nova.getByLabel('E-mail *').fill('marcos@bomcorte.com.br');
  await tecla('Caio Ferraz', nova).click();
  await nova.getByLabel(/^Valor mensal/).fill('1.089,90');
  const soltar = servico.segurar({ caminho: '/empresas', metodo: 'POST' });
  await tecla('Cadastrar', nova).dblclick();
  // The password is on its way: nothing closes the window.
  await page.keyboard.press('Escape');
  soltar();
  const criada = folha('Empresa cadastrada');
  await expect(criada.getByText('Senha provisória')).toBeVisible();
  // One body for two clicks. The chosen partner goes as an id, and '1.089,90' as the text
  // '1089.9'.
  expect((await servico.pedidos('/mobile-dono/empresas', 'POST')).map((p) => p.corpo)).toEqual([
    expect.objectContaining({ parceiro_id: 7, valor_cliente_final: '1089.9' }),
  ]);
  await tecla('Concluir', criada).click();
  // The provisional password is on show, so closing asks once more.
  await tecla('Fechar mesmo assim').click();
  await expect(criada).toBeHidden();

  await tecla(/^Barbearia Bom Corte/).click();
  const detalhe = folha('Barbearia Bom Corte');
  await tecla('Enviar boas-vindas', detalhe).click();
  await expect(folha('Boas-vindas').getByText(/Marcos/)).toBeVisible();
  await tecla('Enviar', folha('Boas-vindas')).dblclick();
  await expect(page.getByText('Boas-vindas enviadas para a fila.')).toBeVisible();
  // The preview is also a POST below /boas-vindas; only the real sending is counted.
  const enviadas = (await servico.pedidos('/boas-vindas', 'POST')).filter(
    (p) => !p.caminho.endsWith('previa'),
  );
  expect(enviadas).toHaveLength(1);
  await expect(folha('Boas-vindas')).toBeHidden();

  await tecla('Excluir empresa', detalhe).click();
  const excluir = folha('Excluir empresa');
  // The guard accepts the name without its capitals and spaces.
  await excluir.getByLabel(/^Para confirmar/).fill('barbeariabomcorte');
  await servico.ajustar({
    caminho: '/empresas/',
    metodo: 'DELETE',
    status: 503,
    corpo: { error: 'Tente já.' },
  });
  await tecla('Excluir', excluir).click();
  await tecla('Excluir', folha('Excluir definitivamente?')).click();
  await expect(page.getByText('Tente já.')).toBeVisible();
  // The failed try leaves the dialog open with the name still typed, so the guard isn't filled in
  // again. The 503 served one request, and this one goes through.
  await tecla('Excluir', excluir).click();
  await tecla('Excluir', folha('Excluir definitivamente?')).click();
  await expect(page.getByText('Empresa excluída.')).toBeVisible();
  await expect(detalhe).toBeHidden();
  await expect(tecla(/^Barbearia Bom Corte/)).toHaveCount(0);
});
