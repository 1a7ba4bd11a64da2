import { entrar, expect, servico, test } from './apoio';

const FOTO = {
  name: 'mao.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAIAAAACCAIAAAD91JpzAAAAFklEQVR4nGO8ceMGAwMDEwMDAwMDAwAkfgJ3G0d1+AAAAABJRU5ErkJggg==',
    'base64',
  ),
};

test('a professional evaluates a client from the agenda, through a failed save', async ({ page }) => {
  await entrar(page, 'manicure', '/didura');

  await test.step('a form that takes long to come never covers what was opened meanwhile', async () => {
    const tecla = page.getByRole('button', { name: 'Ficha de avaliação' }).first();
    await expect(tecla).toBeVisible();
    const soltar = servico.segurar({ caminho: '/fichas-avaliacao', metodo: 'GET' });
    const chegou = page.waitForResponse((resposta) => resposta.url().includes('agendamento_id='));
    await tecla.click();
    await page.getByRole('button', { name: 'Criar agendamento manual' }).click();
    await expect(page.getByRole('dialog')).toHaveCount(1);
    soltar();
    await chegou;
    await page.waitForTimeout(500);
    await expect(page.getByRole('dialog')).toHaveCount(1);
    await page.getByRole('button', { name: 'Fechar', exact: true }).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  });

  await page.getByRole('button', { name: 'Ficha de avaliação' }).first().click();
  const ficha = page.getByRole('dialog');
  await expect(ficha.getByText('Beatriz Nogueira')).toBeVisible();
  await expect(ficha.getByRole('radio', { name: 'Juliana Prado' })).toBeChecked();
  await expect(ficha.getByRole('radio', { name: 'Ana Beatriz' })).toHaveCount(0);
  await ficha.getByRole('button', { name: 'Começar avaliação' }).dblclick();

  await ficha.getByRole('radio', { name: 'Não' }).first().click();
  await ficha.getByRole('radio', { name: 'Não' }).last().click();
  await expect(ficha.getByText('2 de 2 obrigatórias respondidas')).toBeVisible();
  const inicios = await servico.pedidos('/fichas-avaliacao', 'POST');
  expect(inicios.map((pedido) => pedido.corpo)).toEqual([
    expect.objectContaining({ profissional_id: 3, agendamento_id: expect.any(Number) }),
  ]);

  const continuar = ficha.getByRole('button', { name: 'Continuar' });
  await servico.ajustar({
    caminho: '/fichas-avaliacao/',
    metodo: 'PUT',
    status: 503,
    corpo: { error: 'Tente em instantes.' },
  });
  await continuar.click();
  await expect(ficha.getByText('Tente em instantes.')).toBeVisible();
  await expect(ficha.getByText('2 de 2 obrigatórias respondidas')).toBeVisible();
  await continuar.click();

  const galeria = page.waitForEvent('filechooser');
  await ficha.getByRole('button', { name: 'Adicionar fotos' }).click();
  await (await galeria).setFiles([FOTO, FOTO]);
  await expect(ficha.getByText('Fotos enviadas.')).toBeVisible();
  await continuar.click();

  const finalizar = ficha.getByRole('button', { name: 'Finalizar avaliação' });
  await finalizar.click();
  await expect(ficha.getByText('Escolha o resultado da avaliação.').first()).toBeVisible();
  await ficha.getByRole('radio', { name: 'Aprovado para o serviço' }).click();
  await finalizar.click();
  await expect(ficha.getByText('Avaliação finalizada.')).toBeVisible();
  await expect(ficha.getByText('Fotos (2)')).toBeVisible();
});

test("a late reply never reaches another client's form", async ({ page }) => {
  await entrar(page, 'admin', '/admin-fichas');
  await page.getByRole('radio', { name: 'Fichas' }).click();
  const ficha = page.getByRole('dialog');
  const abrir = (cliente: string) =>
    page.getByRole('button', { name: `Abrir a ficha de ${cliente}` }).click();

  await abrir('Clara Menezes');
  await ficha.getByRole('radio', { name: 'Não' }).last().click();
  const soltar = servico.segurar({ caminho: 'fichas-avaliacao/', metodo: 'PUT' });
  await ficha.getByRole('button', { name: 'Continuar' }).click();
  await ficha.getByRole('button', { name: 'Fechar', exact: true }).click();
  await page.getByRole('button', { name: 'Fechar sem salvar' }).click();

  // The list behind is refreshed once the save has landed.
  const salvo = page.waitForResponse((resposta) => resposta.url().includes('limite=100'));
  await abrir('Renata Duarte');
  await expect(ficha.getByText('R$ 420,00')).toBeVisible();
  soltar();
  await salvo;
  await expect(ficha.getByText('Renata Duarte')).toBeVisible();
  await expect(ficha.getByText('Avaliação para Mechas')).toBeVisible();
  await ficha.getByRole('button', { name: 'Fechar', exact: true }).last().click();

  await abrir('Clara Menezes');
  await expect(ficha.getByRole('radio', { name: 'Não' }).last()).toBeChecked();
});

test('a form stays until it is saved, and until its discard is confirmed', async ({ page }) => {
  await entrar(page, 'admin', '/admin-fichas');
  await page.getByRole('radio', { name: 'Fichas' }).click();
  const ficha = page.getByRole('dialog');
  await page.getByRole('button', { name: 'Abrir a ficha de Clara Menezes' }).click();
  await ficha.getByRole('radio', { name: 'Não' }).last().click();

  await ficha.getByRole('button', { name: 'Descartar' }).click();
  const pergunta = page.getByRole('alert').filter({ hasText: 'Descartar ficha' });
  await pergunta.getByRole('button', { name: 'Voltar', exact: true }).click();
  await expect(pergunta).toBeHidden();

  const fechar = async () => {
    await ficha.getByRole('button', { name: 'Fechar', exact: true }).first().click();
    await page.getByRole('button', { name: 'Salvar e fechar' }).click();
  };
  const corpo = { error: 'Tente em instantes.' };
  await servico.ajustar({ caminho: 'fichas-avaliacao/', metodo: 'PUT', status: 503, corpo });
  await fechar();
  await expect(ficha.getByText('Tente em instantes.')).toBeVisible();
  await fechar();
  await expect(ficha).toBeHidden();
  const pedidos = await servico.pedidos('/fichas-avaliacao/');
  expect(pedidos.filter(({ metodo }) => !['GET', 'PUT'].includes(metodo))).toEqual([]);
});

test('photos still on their way reach their own form, also when it is finalised from a new opening', async ({
  page,
}) => {
  await entrar(page, 'admin', '/admin-fichas');
  await page.getByRole('radio', { name: 'Fichas' }).click();
  const ficha = page.getByRole('dialog');
  const abrir = (cliente: string) =>
    page.getByRole('button', { name: `Abrir a ficha de ${cliente}` }).click();
  const fechar = () => ficha.getByRole('button', { name: 'Fechar', exact: true }).first().click();

  await abrir('Clara Menezes');
  await ficha.getByRole('radio', { name: 'Não' }).last().click();
  await ficha.getByRole('button', { name: /^Etapa 2/ }).click();
  await servico.ajustar({ caminho: '/fotos', metodo: 'POST' });
  const soltar = servico.segurar({ caminho: '/fotos', metodo: 'POST', vezes: 2 });
  const galeria = page.waitForEvent('filechooser');
  await ficha.getByRole('button', { name: 'Adicionar fotos' }).click();
  await (await galeria).setFiles([FOTO, FOTO, FOTO]);
  await expect(ficha.getByText('Enviando foto 2 de 3...')).toBeVisible();
  await fechar();

  await abrir('Renata Duarte');
  await expect(ficha.getByText('Fotos (2)')).toBeVisible();
  await fechar();

  await abrir('Clara Menezes');
  await ficha.getByRole('button', { name: /^Etapa 3/ }).click();
  await ficha.getByRole('radio', { name: 'Aprovado para o serviço' }).click();
  await ficha.getByRole('button', { name: 'Finalizar avaliação' }).click();
  soltar();
  await expect(ficha.getByText('Avaliação finalizada.')).toBeVisible();
  await expect(ficha.getByText('Fotos (3)')).toBeVisible();
});

test('a new model whose reply got lost is asked about, with what there is by now', async ({ page }) => {
  await entrar(page, 'admin', '/admin-fichas');
  await page.getByRole('button', { name: 'Novo modelo de ficha' }).click();
  await page.getByLabel('Nome da ficha').fill('Química');
  await page.getByLabel('Enunciado da pergunta').fill('Usou henna?');
  await servico.ajustar({ caminho: '/modelos$', metodo: 'POST', status: 504, feito: true });
  await page.getByRole('button', { name: 'Salvar modelo' }).click();
  await expect(page.getByText(/Antes de repetir, confira a lista de modelos\./)).toBeVisible();
  await page.getByRole('button', { name: 'Salvar modelo' }).click();
  await expect(page.getByText(/Já existe: Química/)).toBeVisible();
  await page.getByRole('alert').getByRole('button', { name: 'Voltar' }).click();
  await page.getByRole('button', { name: 'Cancelar', exact: true }).click();
  await expect(page.getByText('Química', { exact: true })).toHaveCount(1);
  expect(await servico.pedidos('/modelos', 'POST')).toHaveLength(1);
});
