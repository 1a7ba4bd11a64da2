import path from 'node:path';

import type { HorarioFuncionamento } from '../src/services/configuracoesExtras';
import { entrar, expect, pausa, servico, test } from './apoio';

const FOTO = path.join(__dirname, '../assets/icon.png');
const onboarding = '/onboarding/';

test('a new company is taken by the hand from its name to its first booking link', async ({ page }) => {
  await entrar(page, 'nova');
  const continuar = page.getByRole('button', { name: /^(Salvar e c|C)ontinuar$/ });
  await page.getByRole('button', { name: 'Vamos começar' }).dblclick();
  await expect(page.getByRole('button', { name: 'Etapa 1: Boas-vindas, concluída' })).toBeVisible();
  await page.getByRole('checkbox', { name: /^Agenda online/ }).click();
  await continuar.click();

  const galeria = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Enviar foto: Logo' }).click();
  await (await galeria).setFiles(FOTO);
  await expect(page.getByText('Foto enviada! ✨')).toBeVisible();
  await continuar.click();
  await page.getByRole('switch', { name: 'Fecho para almoço' }).click();
  await expect(page.getByLabel('Início do almoço')).toBeInViewport({ ratio: 1 });
  await page.getByLabel('Início do almoço').fill('12');
  await continuar.click();
  await expect(page.getByText(/^Confira o horário de almoço/).first()).toBeVisible();
  await page.getByLabel('Início do almoço').fill('1200');
  await continuar.click();

  await expect(page.getByText('Agora o mais importante')).toBeVisible();

  // The service is created, but what comes after it fails: trying again creates no second one. Its photo comes
  // too late for it, and doesn't land in the next one.
  const soltar = servico.segurar({ caminho: 'upload/servico' });
  await servico.ajustar({ caminho: `${onboarding}status`, status: 503, corpo: { error: 'Volte já.' } });
  await page.getByRole('button', { name: 'Cabelo', exact: true }).click();
  await page.getByLabel('Nome do serviço').fill('Corte');
  await page.getByLabel('Preço (R$)').fill('8500');
  const outra = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Enviar foto: Foto do serviço' }).click();
  await (await outra).setFiles(FOTO);
  const salvar = page.getByRole('button', { name: /^Salvar( e adicionar outro)?$/ });
  await salvar.click();
  await expect(page.getByText('Volte já.')).toBeVisible();
  await salvar.click();
  await expect(page.getByText('“Corte” cadastrado! ✅')).toBeVisible();
  soltar();
  await expect(page.getByText('Corte · R$ 85,00 · 60 min')).toHaveCount(1);
  await expect(page.getByText(/^O cadastro foi salvo sem a foto/)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Enviar foto: Foto do serviço' })).toBeVisible();
  expect(await servico.pedidos(`${onboarding}servicos`, 'POST')).toHaveLength(1);
  expect(await servico.pedidos(`${onboarding}categorias`, 'POST')).toHaveLength(1);
  await continuar.click();

  await continuar.click();
  await expect(page.getByText(/^Cadastre pelo menos 1 profissional/)).toBeVisible();
  await page.getByLabel('Nome e sobrenome').fill('Lia Sampaio');
  await page.getByLabel('Senha para o app').fill('Lia#2025');
  await continuar.click();
  await expect(page.getByText('Sua agenda está no ar!')).toBeVisible();
  await page.getByRole('button', { name: 'Ver próximos passos' }).click();
  await page.getByRole('button', { name: 'Já fiz: Divulgue seu link' }).click();
  await expect(page.getByText(/^Uau, você concluiu tudo!/)).toBeVisible();
  await page.getByRole('button', { name: 'Concluir' }).click();
  await expect(page.getByText('Painel de Gestão')).toBeVisible();
  await expect(page.getByText('Deixe sua agenda completa')).toBeHidden();
});

test('the assistant never opens over another screen, and opens once', async ({ page }) => {
  await servico.ajustar({ caminho: 'mobile-atualizacoes/proxima', status: 200, corpo: {} });
  // Later than the page waits for it.
  const soltar = servico.segurar({ caminho: `${onboarding}status` });
  const situacao = page.waitForResponse(/onboarding\/status/);
  await entrar(page, 'nova', '/admin');
  await page.getByRole('button', { name: /^Mais/ }).click();
  await page.getByRole('button', { name: /^Suporte, / }).click();
  await expect(page.getByText('3 canais de atendimento disponíveis')).toBeVisible();
  soltar();
  await situacao;
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/admin-suporte/);
  await page.getByRole('button', { name: 'Voltar para o painel' }).click();
  await expect(page.getByText(/Eu sou a Nivi/)).toBeVisible();
  await pausa(page);
  await page.getByRole('button', { name: 'Continuar depois' }).dblclick();
  await expect(page.getByText('Deixe sua agenda completa')).toBeVisible();
  await page.getByRole('button', { name: 'Atualizar dados' }).click();
  await page.waitForTimeout(1_000);
  await page.getByRole('button', { name: 'Dispensar primeiros passos' }).click();
  await expect(page.getByText('Deixe sua agenda completa')).toBeHidden();
});

test('a logo that arrives after the step was saved is saved by itself, also when it is sent again', async ({
  page,
}) => {
  const soltar = servico.segurar({ caminho: 'upload/logo', status: 503, corpo: { error: 'Volte já.' } });
  await entrar(page, 'admin', '/admin-nivi?etapa=empresa');
  const galeria = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: /^(Enviar|Trocar) foto: Logo/ }).click();
  await (await galeria).setFiles(FOTO);
  await page.getByLabel('Nome da empresa').fill('Salão da Praça');
  await page.getByRole('button', { name: 'Salvar e continuar' }).click();
  await expect(page.getByRole('heading', { name: 'Horário de funcionamento' })).toBeVisible();
  soltar();
  await expect(page.getByText(/^O logo não foi salvo/)).toBeVisible();
  await page.getByRole('button', { name: /^Etapa 3/ }).click();
  await page.getByRole('button', { name: 'Tentar de novo: Logo' }).click();
  await expect(page.getByText('Foto enviada! ✨')).toBeVisible();
  const [guardado, novo, ...outras] = await servico.pedidos(`${onboarding}empresa`, 'PUT');
  // The stored one goes back as it was.
  expect(guardado?.corpo).toMatchObject({ nome: 'Salão da Praça', logo_url: expect.stringContaining('/') });
  expect(novo?.corpo).toMatchObject({ nome: 'Salão da Praça', logo_url: expect.stringContaining('/') });
  expect(novo?.corpo).not.toEqual(guardado?.corpo);
  expect(outras).toEqual([]);
});

test('an older company goes through its hours without changing them', async ({ page }) => {
  const situacao = page.waitForResponse(/onboarding\/status/);
  await entrar(page, 'admin', '/admin-nivi?etapa=horario');
  const { dados } = await (await situacao).json();
  await expect(page.getByLabel('Segunda fecha')).toHaveValue('20:00');
  await page.getByRole('button', { name: 'Salvar e continuar' }).click();
  await expect(page.getByText(/^Ótimo, você já tem serviço/)).toBeVisible();
  const [salva, ...outras] = await servico.pedidos('horarios-funcionamento', 'PUT');
  // The stored week, without its seconds.
  const faixas = ({ horarios }: { horarios: HorarioFuncionamento[] }) =>
    horarios.map((h) => `${h.dia_semana} ${h.hora_inicio.slice(0, 5)} ${h.hora_fim.slice(0, 5)}`).sort();
  expect(faixas(salva?.corpo as never)).toEqual(faixas({ horarios: dados.horarios_funcionamento }));
  expect(outras).toEqual([]);
});
