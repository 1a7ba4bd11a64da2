import type { Page } from '@playwright/test';

import { entrar, expect, servico, test } from './apoio';

/** Every screen at phone size, whole pages where they are longer. */
const telas: {
  nome: string;
  quem: 'admin' | 'profissional' | 'parceiro';
  rota: string;
  espera: string | RegExp;
}[] = [
  { nome: 'painel', quem: 'admin', rota: '/admin', espera: 'Painel de Gestão' },
  { nome: 'agenda', quem: 'admin', rota: '/didura', espera: 'Próximos horários' },
  { nome: 'agenda-profissional', quem: 'profissional', rota: '/didura', espera: 'Próximos horários' },
  { nome: 'fichas', quem: 'admin', rota: '/admin-fichas', espera: 'Fichas' },
  { nome: 'seguranca', quem: 'admin', rota: '/admin-seguranca', espera: /segurança/i },
  { nome: 'area-em-construcao', quem: 'admin', rota: '/admin-clientes', espera: 'Esta área está chegando' },
];

for (const { nome, quem, rota, espera } of telas) {
  test(nome, async ({ page }) => {
    await entrar(page, quem, rota);
    await expect(page.getByText(espera).first()).toBeVisible();
    await page.waitForLoadState('networkidle');
    await page.screenshot({ path: `telas/${nome}.png` });
    // The page scrolls inside the window: a tall window shows it whole.
    await page.setViewportSize({ width: page.viewportSize()!.width, height: 4200 });
    await page.screenshot({ path: `telas/${nome}-inteira.png` });
  });
}

for (const [rota, espera] of [
  ['/login', 'Entrar'],
  ['/recuperar-senha', 'Confirmar'],
] as const) {
  test(rota, async ({ page }) => {
    await page.goto(rota);
    await expect(page.getByRole('button', { name: espera, exact: true })).toBeVisible();
    await page.screenshot({ path: `telas${rota}.png` });
  });
}

const tocar = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).first().click();

/** A picture once what was opened stands still and has its data. */
async function retratar(page: Page, nome: string) {
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(400);
  await page.screenshot({ path: `telas/${nome}.png` });
}

test('agendar', async ({ page }) => {
  await entrar(page, 'admin', '/didura');
  await tocar(page, 'Criar agendamento manual');
  await page.getByLabel('Buscar cliente').fill('mariana al');
  await page.getByRole('button', { name: /^Selecionar Mariana Alves/ }).click();
  await retratar(page, 'agendar-1-cliente');
  await tocar(page, 'Continuar');
  await page.getByRole('checkbox', { name: /^Corte feminino,/ }).click();
  await page.getByRole('radio', { name: /^Ana Beatriz/ }).click();
  await retratar(page, 'agendar-2-atendimento');
  await tocar(page, 'Continuar');
  await expect(page.getByLabel(/^Hora: \d/)).toBeVisible();
  await retratar(page, 'agendar-3-quando');
  await tocar(page, 'Continuar');
  await retratar(page, 'agendar-4-confirmar');
});

test('concluir', async ({ page }) => {
  await entrar(page, 'admin', '/didura');
  await tocar(page, 'Concluir');
  await retratar(page, 'concluir-1-servicos');
  await tocar(page, 'Continuar');
  await page.getByLabel('Valor desta forma').fill('80');
  await tocar(page, 'Adicionar');
  await page.getByRole('radio', { name: 'Crédito' }).click();
  await retratar(page, 'concluir-2-pagamento');
  await tocar(page, 'Revisar');
  await retratar(page, 'concluir-3-revisao');
});

test('agenda, o que ela abre', async ({ page }) => {
  await entrar(page, 'admin', '/didura');
  await tocar(page, 'Reagendar');
  await retratar(page, 'agenda-reagendar');
  await tocar(page, /^Fechar/);
  await tocar(page, 'Ver detalhes do agendamento');
  await retratar(page, 'agenda-detalhe');
  await tocar(page, 'Fechar');
  await tocar(page, 'Cancelar');
  await retratar(page, 'agenda-cancelar');
  await page.keyboard.press('Escape');
  await tocar(page, 'Abrir filtros');
  await retratar(page, 'agenda-filtros');
});

test('painel, o menu', async ({ page }) => {
  await entrar(page, 'admin', '/admin');
  await tocar(page, /^Mais/);
  await retratar(page, 'painel-mais');
});

test('fichas, o que elas abrem', async ({ page }) => {
  await entrar(page, 'admin', '/admin-fichas');
  await tocar(page, /^Editar/);
  await retratar(page, 'fichas-modelo');
  await entrar(page, 'manicure', '/didura');
  await tocar(page, 'Ficha de avaliação');
  await retratar(page, 'fichas-preencher');
});

test('o serviço fora do ar', async ({ page }) => {
  await servico.ajustar({ caminho: '/me', status: 503 });
  await entrar(page, 'admin');
  await expect(page.getByText('QAV-SERVIDOR-503')).toBeVisible();
  await retratar(page, 'inicio-falha');
});
