/*
 * Takes the admin through the pages where categories and services are made and edited, then checks
 * both what the screen says and what reached the service. The first test creates a category with
 * two services, compares the recorded request bodies and books one of them in the agenda; the
 * second opens a customisable service while answers are held back or refused. The tests steer the
 * service through `servico`: `segurar` holds an answer, `ajustar` changes one and `pedidos` reads
 * back what was sent. An adjustment must stand before the tap that sends its request.
 */
import type { Page } from '@playwright/test';

import { catalogo } from '../local-service/catalogo/amostra';
import { estadoDaEmpresa } from '../local-service/plataforma/empresas';
import { entendi, entrar, expect, LOGINS, pausa, servico, test } from './apoio';

/**
 * Several buttons may share a name; the last in the document is the one tapped.
 */
const tocar = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click();
/**
 * Exact, because 'Nome' would otherwise also match 'Nome do serviço', and 'Preço' would match
 * 'Preço final'.
 */
const campo = (page: Page, nome: string) => page.getByRole('textbox', { name: nome, exact: true });
/** The cursor has come to it, and what is typed replaces what it held: a moment after the key that led there. */
async function chegar(page: Page, nome: string) {
  await expect(campo(page, nome)).toBeFocused();
  // Runs inside the page, so it can use nothing of the test but its argument. A field holding '80'
  // passes with the selection from 0 to 2; an empty one passes too, as 0 - 0 equals its length.
  const marcado = (entrada: HTMLInputElement) =>
    entrada.selectionEnd! - entrada.selectionStart! === entrada.value.length;
  await expect.poll(() => campo(page, nome).evaluate(marcado)).toBe(true);
}
const enviados = async () =>
  (await servico.pedidos('/mobile-admin/servicos', 'POST')).map(({ corpo }) => corpo);

/**
 * Handed to the file chooser from memory, so the test needs no picture on disk.
 */
const FOTO = {
  name: 'corte.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAIAAAACCAIAAAD91JpzAAAAFklEQVR4nGO8ceMGAwMDEwMDAwMDAwAkfgJ3G0d1+AAAAABJRU5ErkJggg==',
    'base64',
  ),
};

test('a category and its services, one after the other, are booked in the agenda', async ({ page }) => {
  await entrar(page, 'admin', '/admin-servicos');
  await tocar(page, 'Nova categoria');
  await page.keyboard.type('Barba premium');
  await expect(page.getByText('Sugestão automática · Barba')).toBeVisible();
  await tocar(page, 'Spa');
  await tocar(page, 'Salvar categoria');
  await expect(page.getByText('Categoria cadastrada')).toBeVisible();
  await entendi(page, { porSi: true });

  // The cursor runs from the name to the price and the minutes.
  await tocar(page, 'Novo serviço');
  await tocar(page, 'Barba premium');
  await campo(page, 'Nome do serviço').fill('Barba real');
  await campo(page, 'Nome do serviço').press('Enter');
  await chegar(page, 'Preço');
  // With the dot alone, '1.200', saving is answered by a request to revise the price; '1.200,50',
  // filled in later, goes through and is sent as 1200.5.
  await page.keyboard.type('1.200');
  await page.keyboard.press('Enter');
  await chegar(page, 'Duração (min)');
  await page.keyboard.type('45');
  await tocar(page, 'Salvar serviço');
  await expect(page.getByText('Revise o preço')).toBeVisible();
  await entendi(page, { porSi: true });
  await campo(page, 'Preço').fill('1.200,50');
  // The wait is set up before the tap: a chooser that opened before anyone listened would be
  // missed.
  const galeria = page.waitForEvent('filechooser');
  await tocar(page, 'Escolher foto da galeria');
  await (await galeria).setFiles(FOTO);
  await expect(page.getByText(/^A nova imagem será enviada/)).toBeVisible();
  await entendi(page, { porSi: true });
  // Half a second of delay keeps the first request pending while the second click of the double
  // click lands. The comparison of all sent bodies further down would show a service created
  // twice.
  await servico.ajustar({ caminho: '/mobile-admin/servicos', metodo: 'POST', atraso: 500 });
  await page.getByRole('button', { name: 'Salvar serviço' }).dblclick();
  await expect(page.getByText('O novo serviço foi cadastrado com sucesso.')).toBeVisible();
  await entendi(page, { porSi: true });

  await tocar(page, 'Novo serviço');
  await tocar(page, 'Barba premium');
  await campo(page, 'Nome do serviço').fill('Barba à escolha');
  await page.getByRole('radio', { name: 'Personalizável' }).click();
  await campo(page, 'Nome').fill('Toalha');
  await campo(page, 'Opção 1').fill('Quente');
  await campo(page, 'Opção 1').press('Enter');
  // Enter in the only option adds no second one; that takes the button.
  await expect(campo(page, 'Opção 2')).toHaveCount(0);
  await tocar(page, 'Adicionar opção');
  await campo(page, 'Opção 2').fill('Fria');
  await tocar(page, 'Gerar combinações');
  await expect(page.getByText('Combinações geradas')).toBeVisible();
  await entendi(page, { porSi: true });
  // The cursor runs through Quente's price and minutes, then Fria's. A locator accepts a single
  // match, so the fields of one combination at a time may answer to these names.
  const seguidos = [
    ['Preço final', '80'],
    ['Duração', '40'],
    ['Preço final', '70'],
    ['Duração', '30'],
  ] as const;
  for (const [nome, digitado] of seguidos) {
    await chegar(page, nome);
    await page.keyboard.type(digitado);
    await page.keyboard.press('Enter');
  }
  // The cursor ended in the second combination, so the promotion belongs to Fria: in the body it
  // is expected in the second configuration.
  await campo(page, 'Promoção').fill('59,9');
  await campo(page, 'Promoção até').fill('31/12/2026');
  await tocar(page, 'Salvar serviço');
  await expect(page.getByText('O novo serviço foi cadastrado com sucesso.')).toBeVisible();
  await entendi(page, { porSi: true });
  await expect(page.getByText('33 serviços · 9 categorias')).toBeVisible();

  // The whole list is compared, so a third request would fail it. Category 9 is the one created
  // above, the date typed as 31/12/2026 travels as 2026-12-31, and the service given no photo
  // sends an empty address.
  expect(await enviados()).toEqual([
    expect.objectContaining({ nome: 'Barba real', categoria_id: 9, preco: 1200.5, duracao_minutos: 45 }),
    expect.objectContaining({
      categoria_id: 9,
      foto_url: '',
      personalizacao: expect.objectContaining({
        configuracoes: [
          expect.objectContaining({ nome: 'Quente', preco_final: 80, duracao_minutos: 40 }),
          expect.objectContaining({ preco_promocional: 59.9, promocao_ativa_ate: '2026-12-31' }),
        ],
      }),
    }),
  ]);

  await page.goto('/didura');
  await tocar(page, 'Criar agendamento manual');
  await page.getByRole('checkbox', { name: /^Cliente não identificado/ }).click();
  await tocar(page, 'Continuar');
  await page.getByLabel('Buscar serviço').fill('barba');
  await expect(page.getByRole('checkbox', { name: /^Barba real,/ })).toContainText('1.200,50');
  await page.getByRole('checkbox', { name: /^Barba à escolha,/ }).click();
  await page.getByRole('radio', { name: /^Fria/ }).click();
  await page.getByRole('radio', { name: /^Diego Sales/ }).click();
  await tocar(page, 'Continuar');
  await page.getByRole('button', { name: /^QUI 19,/ }).click();
  await tocar(page, 'Continuar');
  // The visit is charged at Fria's promotion, 59,90, and not at its final price of 70.
  await expect(page.getByText('R$ 59,90').first()).toBeVisible();
  await tocar(page, 'Criar agendamento');
  await expect(page.getByText('Diduramento criado')).toBeVisible();
});

test('a customisable service opens whole: without its options it stays closed, and nothing moves in it', async ({
  page,
}) => {
  await entrar(page, 'admin', '/admin-servicos');
  await tocar(page, 'Ver detalhes de Mechas');
  // Holds the options of Mechas until `soltar` is called, so that its details can be closed while
  // they are still on the way.
  const soltar = servico.segurar({ caminho: '/servicos/9/personalizacao' });
  const atrasada = page.waitForResponse((resposta) => resposta.url().includes('/servicos/9/personalizacao'));
  await tocar(page, 'Editar');
  await tocar(page, 'Fechar');

  await page.getByRole('button', { name: /^Unhas,/ }).click();
  // The failure serves one request: the second tap on 'Editar' below gets the options and opens
  // the editor.
  await servico.ajustar({
    caminho: '/servicos/17/personalizacao',
    status: 500,
    corpo: { error: 'Fora do ar.' },
  });
  await tocar(page, 'Ver detalhes de Alongamento de unhas');
  await tocar(page, 'Editar');
  await expect(page.getByText('Erro ao carregar personalizações')).toBeVisible();
  await expect(page.getByText('Fora do ar.')).toBeVisible();
  await entendi(page, { porSi: true });
  // The answer for Mechas arrives only now, long after it was closed, and must not open an editor
  // over the other service.
  soltar();
  await atrasada;
  await expect(page.getByText('Editar serviço')).toHaveCount(0);
  await tocar(page, 'Editar');
  await expect(page.getByText('Editar serviço')).toBeVisible();
  // `isVisible` looks once and does not wait, so the options must already be there when the editor
  // appears. An expectation that retries would also pass if they came later.
  expect(await page.getByText('Gel · Fibra de vidro').isVisible()).toBe(true);
  await expect(page.getByText('Técnica')).toHaveCount(0);
  await servico.ajustar({
    caminho: '/servicos/17',
    metodo: 'PUT',
    status: 503,
    corpo: { error: 'Tente já.' },
  });
  // A colleague deletes its category meanwhile.
  const { categorias } = catalogo(estadoDaEmpresa(servico.plataforma, LOGINS.admin.slug));
  // Cuts the third category out of the service's live list, while the open editor still holds what
  // it loaded before.
  categorias.splice(2, 1);
  await pausa(page);
  await tocar(page, 'Atualizar serviço');
  await expect(page.getByText('Tente já.')).toBeVisible();
  await entendi(page, { porSi: true });
  await tocar(page, 'Atualizar serviço');
  await expect(page.getByText('Serviço atualizado')).toBeVisible();
  // The last request is the retry, which was accepted after the 503.
  const salvo = (await servico.pedidos('/servicos/17', 'PUT')).at(-1);
  const corpo = salvo?.corpo as { categoria_id: number; personalizacao: { configuracoes: unknown[] } };
  // With its category gone, the service is saved under the first one left, and its four
  // configurations are kept.
  expect(corpo.categoria_id).toBe(categorias[0]?.id);
  expect(corpo.personalizacao.configuracoes).toHaveLength(4);
});
