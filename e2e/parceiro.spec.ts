import type { Page } from '@playwright/test';

import { entendi, entrar, expect, LOGINS, servico, test } from './apoio';

/** What the app would have handed to another one: WhatsApp, the browser. */
async function guardarLinks(page: Page) {
  const links: string[] = [];
  await page.exposeFunction('guardarLink', (link: string) => links.push(link));
  await page.addInitScript(() => {
    window.open = (link) => {
      void (window as unknown as { guardarLink: (link: string) => void }).guardarLink(String(link));
      return window;
    };
  });
  return links;
}

test('a partner registers a company, sends the access, and finds it in the portfolio', async ({ page }) => {
  const links = await guardarLinks(page);
  await entrar(page, 'parceiro');
  await page.getByRole('button', { name: 'Nova empresa' }).first().click();
  const folha = page.getByRole('dialog').first();
  const tecla = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await folha.getByLabel('Nome da empresa').fill('Salão Íris');
  await folha.getByLabel('Nome e sobrenome').fill('Íris Lemos');
  await folha.getByLabel('E-mail').fill('Iris@salao.com.br');
  await folha.getByLabel('Telefone').fill('55991234567');
  await folha.getByLabel('Documento').fill('123.456.789-09');
  await folha.getByLabel('Valor vendido').fill('1.089,90');
  await expect(folha.getByText('Seu ganho mensal: R$ 1.069,90')).toBeVisible();

  // A slip beside the sheet throws nothing away.
  await page.mouse.click(200, 12);

  // What is missing is asked for, and the list of segments opens by itself.
  await tecla('Cadastrar empresa').last().click();
  await expect(page.getByText('Selecione um segmento cadastrado para continuar.')).toBeVisible();
  await entendi(page);
  await page.getByPlaceholder('Buscar segmento...').fill('salao');
  await page.getByRole('radio', { name: /^Salão de beleza/ }).click();

  await servico.ajustar({ caminho: '/mobile-parceiro/empresas', atraso: 400 });
  const lerCarteira = servico.segurar({ caminho: '/dashboard' });
  await tecla('Cadastrar empresa').last().dblclick();
  await tecla('Ver credenciais').click();
  const pedidos = await servico.pedidos('/mobile-parceiro/empresas', 'POST');
  expect(pedidos.map(({ corpo }) => corpo)).toEqual([
    expect.objectContaining({
      valor_cliente_final: 1089.9,
      admin_login: 'iris@salao.com.br',
      segmento_id: 1,
    }),
  ]);

  // The password shows here alone: nobody leaves without it by mistake.
  await tecla('Fechar').first().click();
  await tecla('Voltar às credenciais').click();
  await tecla('Enviar credenciais pelo WhatsApp').click();
  await expect.poll(() => links).toHaveLength(1);
  lerCarteira();
  expect(links[0]).toContain('wa.me/5555991234567?text=');
  const senha = /Senha provisória:\n(\S+)/.exec(decodeURIComponent(links[0]!))?.[1];
  const entrada = await fetch(`${servico.url}/mobile-auth/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ login: 'iris@salao.com.br', senha }),
  });
  expect(entrada.ok).toBe(true);

  await tecla('Fechar').first().click();
  await tecla('Ver todas as empresas').click();
  await page.getByPlaceholder('Buscar empresa, responsável, telefone...').fill('iris');
  await page.getByRole('button', { name: 'Abrir detalhes de Salão Íris' }).click();
  await tecla('Chamar no WhatsApp').click();
  await expect.poll(() => links[1]).toContain('whatsapp://send?phone=5555991234567');
});

test('commissions are asked for once, paid by the owner, and confirmed', async ({ page }) => {
  const tecla = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  const links = await guardarLinks(page);
  await entrar(page, 'parceiro', '/parceiro');
  const foraDoAr = { status: 500, corpo: { error: 'Fora do ar.' } };
  await servico.ajustar({ caminho: '/comissoes-disponiveis', ...foraDoAr });
  await tecla('Escolher comissões para pagamento').click();
  await expect(page.getByText('Fora do ar. | HTTP 500')).toBeVisible();
  await entendi(page);
  await tecla('Escolher comissões para pagamento').click();
  await page.getByRole('checkbox', { name: /^Studio Aurora/ }).click();
  await expect(page.getByText('4 de 5 comissões')).toBeVisible();

  // A refusal keeps the choice.
  const corpo = { error: 'Tente já.' };
  await servico.ajustar({ caminho: '/solicitar-pagamento', status: 503, corpo });
  await tecla(/^Solicitar R/).click();
  await page.getByRole('alert').getByRole('button', { name: 'Solicitar', exact: true }).click();
  await expect(page.getByText('Tente já. | HTTP 503')).toBeVisible();
  await entendi(page);
  await expect(page.getByText('4 de 5 comissões')).toBeVisible();
  await tecla(/^Solicitar R/).click();
  await page.getByRole('alert').getByRole('button', { name: 'Solicitar', exact: true }).dblclick();
  await entendi(page);
  const [recusado, feito, ...outros] = await servico.pedidos('/solicitar-pagamento', 'POST');
  expect(feito?.corpo).toEqual(recusado?.corpo);
  expect(outros).toEqual([]);

  const dono = async (caminho: string, corpo: object, token = '') =>
    (
      await fetch(`${servico.url}${caminho}`, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${token}` },
        body: JSON.stringify(corpo),
      })
    ).json();
  const { token } = await dono('/mobile-auth/login', LOGINS.dono);
  await dono(
    '/api/mobile-dono/solicitacoes-pagamento/4/marcar-paga',
    { observacao_admin: 'Pix feito.' },
    token,
  );

  await tecla(/^Histórico de solicitações/).click();
  await page.getByRole('button', { name: 'Confirmar recebimento', exact: true }).first().click();
  await expect(page.getByText('Pix feito.')).toBeVisible();
  await tecla('Confirmar PIX recebido').first().click();
  await page.getByRole('alert').getByRole('button', { name: 'Confirmar recebimento' }).click();
  await expect(page.getByText('Registramos que o PIX foi recebido por você.')).toBeVisible();
  await entendi(page);
  await expect(page.getByText('Solicitação #4')).toBeHidden();
  await tecla('Ver comprovante').click();
  await tecla('Visualizar').click();
  await expect.poll(() => links).toHaveLength(1);
  const recibo = await fetch(servico.url + new URL(links[0]!).pathname);
  expect(await recibo.text()).toContain('Comprovante de Pix');
});
