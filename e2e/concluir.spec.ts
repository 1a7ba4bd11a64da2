/*
 * Concludes visits from the agenda and checks that each is charged once, with the right amounts,
 * whatever goes wrong between the tap and the reply. The tests go from services to payment to the
 * last look, then compare the screen with the requests that the local service recorded. Some
 * troubles are set up as replies through `servico.ajustar`, one as a lost reply through
 * `page.route`, and some by changing the service's data directly. Amounts, retries and the path
 * used all depend on who is logged in and on what the page has already learned.
 */
import type { Page } from '@playwright/test';

import { agenda } from '../local-service/agenda/amostra';
import { estadoDaEmpresa } from '../local-service/plataforma/empresas';
import { entendi, entrar, expect, INICIO, LOGINS, servico, test } from './apoio';

const tecla = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Today's visit of that client, on another phone. */
function concluirEmOutroTelefone(cliente: string) {
  // Changes the service's own data without a request. The page isn't told, and the lists of
  // `/concluir` requests counted below stay free of it.
  const { agendamentos } = agenda(estadoDaEmpresa(servico.plataforma, LOGINS.admin.slug));
  const hoje = INICIO.slice(0, 10);
  // The `!` makes a name that has no visit today fail right here, instead of leaving the test to
  // go on with nothing concluded.
  agendamentos.find((a) => a.cliente_nome === cliente && a.data_agendamento === hoje)!.status = 'concluido';
}

test('an administrator adds a service, splits the payment and is charged once', async ({ page }) => {
  await entrar(page, 'admin', '/didura');
  // The agenda must be on the screen before the other phone acts; loaded later, it would show the
  // visit as concluded and there would be no old key to tap.
  await expect(tecla(page, 'Concluir')).not.toHaveCount(0);
  concluirEmOutroTelefone('João Pedro Martins');
  await tecla(page, 'Concluir').nth(1).click();
  await expect(page.getByText(/^Este atendimento já foi encerrado/)).toBeVisible();
  await entendi(page);

  await tecla(page, 'Concluir').first().click();
  await expect(page.getByText('Mariana Alves · Corte feminino · 10:30 · ainda não começou')).toBeVisible();
  const consultas = () => servico.pedidos('/fidelidade-beneficios').then((pedidos) => pedidos.length);
  // One look-up, for Mariana's visit: João's, refused on opening, asked for none.
  await expect.poll(consultas).toBe(1);

  // Other services may earn other benefits.
  await page.getByText('Adicionar serviço extra').click();
  await page.getByLabel('Buscar serviço extra').fill('hidrat');
  await page.getByRole('checkbox', { name: /^Hidratação/ }).click();
  await expect.poll(consultas).toBe(2);
  await tecla(page, 'Continuar').click();

  // A payment that has to be typed again opens for it.
  await page.getByLabel('Valor desta forma').fill('70.100');
  // The doubtful amount doesn't stop a second payment from being added. `Revisar` is what finds
  // it, and opens payment 1 again although payment 2 was the one in hand.
  await tecla(page, 'Adicionar').click();
  await tecla(page, 'Revisar').click();
  await entendi(page);
  await expect(page.getByText(/^Pagamento 1 \(Pix\): confira o valor/)).toBeInViewport();
  await page.getByLabel('Valor desta forma').fill('70,10');
  await tecla(page, /^Editar pagamento 2/).click();
  await page.getByLabel('Valor desta forma').fill('199,90');
  await page.getByRole('radio', { name: 'Crédito' }).click();
  await tecla(page, '2x').click();
  await expect(page.getByText('Cliente paga R$ 199,90 · líquido estimado R$ 192,12')).toBeVisible();

  // Back to the services: the split payment stays, and says what no longer fits.
  await tecla(page, 'Voltar').click();
  await tecla(page, 'Remover Hidratação').click();
  await tecla(page, 'Continuar').click();
  await tecla(page, 'Revisar').click();
  // 70,10 and 199,90 make 270,00. Without the extra service the visit costs 180,00, so 90,00 is
  // too much. The `\s` takes whatever kind of space stands after the currency sign.
  await expect(page.getByText(/excede o saldo do atendimento em R\$\s90,00/)).toBeVisible();
  await entendi(page);
  // 180,00 less the 70,10 in Pix. The card payment keeps its two instalments, which the body sent
  // at the end shows.
  await page.getByLabel('Valor desta forma').fill('109,90');
  await tecla(page, 'Revisar').click();

  await servico.ajustar({ caminho: '/concluir', status: 503, corpo: { error: 'Serviço em manutenção.' } });
  await tecla(page, 'Concluir atendimento').click();
  await expect(page.getByText('Serviço em manutenção.')).toBeVisible();
  await entendi(page);

  // The delay keeps the first tap waiting while the second lands; with a quick reply the double
  // tap might prove nothing.
  await servico.ajustar({ caminho: '/concluir', atraso: 800 });
  await tecla(page, 'Concluir atendimento').dblclick();
  await expect(page.getByText('Atendimento concluído', { exact: true })).toBeVisible();
  await entendi(page);
  await expect(page.getByText('Concluir atendimento')).toBeHidden();

  // One refused with 503 and one accepted, with no third from the double tap. Equal bodies show
  // that the failure changed nothing in what was typed.
  const [recusado, aceito, ...outros] = await servico.pedidos('/concluir', 'POST');
  expect(outros).toEqual([]);
  expect(aceito?.corpo).toEqual(recusado?.corpo);
  expect(aceito?.corpo).toMatchObject({
    valor_pago: 180,
    valor_servicos_realizados: 180,
    pagamentos: [
      { forma_pagamento: 'pix', valor: 70.1, parcelas: 1 },
      { forma_pagamento: 'cartao_credito', valor: 109.9, parcelas: 2 },
    ],
  });
});

test('what is refused at the last key is not sent, nor what the service refused sent again', async ({
  page,
}) => {
  await entrar(page, 'admin', '/didura');
  await tecla(page, 'Concluir').first().click();
  await tecla(page, 'Continuar').click();
  await page.getByRole('radio', { name: 'Débito' }).click();
  await page.getByLabel('Valor desta forma').fill('80');
  await tecla(page, 'Adicionar').click();
  await page.getByRole('radio', { name: 'Crédito' }).click();
  // The amount of the second payment isn't typed: the rest of the 180,00, here 100,00, is already
  // there, so the check on the cards is what stops this conclusion.
  await tecla(page, 'Revisar').click();
  await tecla(page, 'Concluir atendimento').click();
  await expect(page.getByText('Cartão duplicado')).toBeVisible();
  await entendi(page);
  // The page itself refused the two cards, so the service has heard nothing yet.
  expect(await servico.pedidos('/concluir', 'POST')).toEqual([]);

  await tecla(page, 'Voltar').click();
  await page.getByRole('radio', { name: 'Pix' }).click();
  await tecla(page, 'Revisar').click();
  // Done after the last look is open, so the page still believes that the visit can be concluded
  // and the service has to refuse it.
  concluirEmOutroTelefone('Mariana Alves');
  await tecla(page, 'Concluir atendimento').click();
  await expect(page.getByText('Erro ao concluir atendimento')).toBeVisible();
  await entendi(page);
  // The agenda behind has been read again.
  await expect(page.getByLabel(/, concluídos: 4,/)).toBeAttached();
  await tecla(page, 'Concluir atendimento').click();
  await expect(page.getByText('Atendimento já concluído', { exact: true })).toBeVisible();
  // A second request would leave a moment after the message; counted at once, it could be missed.
  await page.waitForTimeout(500);
  expect(await servico.pedidos('/concluir', 'POST')).toHaveLength(1);
});

test('a slow or failed look-up of evaluation credits is seen to; a conclusion whose reply was lost is not sent again', async ({
  page,
}) => {
  const corpo = { creditos: [{ agendamento_avaliacao_id: 33, valor: 50, servico_nome: 'Corte' }] };
  await servico.ajustar({ caminho: '/abatimentos', status: 503 });
  // Answers come in the order they were set: the first look-up fails, and the later ones bring the
  // credit after 2.5 seconds. The steps that follow are tapped without waiting for it, and the
  // credit must still be in what is sent.
  await servico.ajustar({ caminho: '/abatimentos', status: 200, corpo, atraso: 2500, vezes: 9 });
  // Another day's visit: above its list stand today's.
  await entrar(page, 'admin', '/didura?data=2026-03-19');
  // Takes what comes after the heading in the document, since the keys of today's visits stand
  // before it and `first()` would pick one of those.
  const daLista = page.locator('xpath=//*[text()="Diduramentos"]/following::*');
  await tecla(page, 'Concluir').and(daLista).first().click();
  await expect(page.getByText(/ · \d\d:\d\d em 19\/03$/)).toBeVisible();
  await tecla(page, 'Consultar novamente').click();
  await tecla(page, 'Continuar').click();
  await tecla(page, 'Revisar').click();
  // The first try arrives, its reply doesn't; nor can the agenda tell.
  await servico.ajustar({ caminho: '/agendamentos$', metodo: 'GET', status: 503, vezes: 2 });
  // Passed on and then aborted, so the service concludes the visit and the page sees an error.
  // With `times: 1` a second try would get through undisturbed and be counted.
  await page.route(
    '**/concluir',
    async (rota) => {
      await rota.fetch({ url: servico.url + new URL(rota.request().url()).pathname });
      await rota.abort();
    },
    { times: 1 },
  );
  await tecla(page, 'Concluir atendimento').click();
  await expect(page.getByText('Erro ao concluir atendimento')).toBeVisible();
  await entendi(page);
  await tecla(page, 'Concluir atendimento').click();
  await expect(page.getByText('Atendimento já concluído', { exact: true })).toBeVisible();
  const [pedido, ...outros] = await servico.pedidos('/concluir', 'POST');
  expect(outros).toEqual([]);
  // The credit of 50 is sent beside the amount and not within it: 60 is what was still paid, 110
  // together.
  expect(pedido?.corpo).toMatchObject({
    abatimento_avaliacao_id: 33,
    abatimento_avaliacao_valor: 50,
    valor_pago: 60,
  });
});

test('a debt that the server has not booked is reported, and not concluded again', async ({ page }) => {
  await entrar(page, 'profissional', '/didura');
  await tecla(page, 'Concluir').first().click();
  await tecla(page, 'Continuar').click();
  await page.getByRole('radio', { name: 'Fiado' }).click();
  await tecla(page, /^Data prevista para pagamento/).click();
  await page.locator('input[type=date]').fill('2026-04-10');
  await page.getByText('Confirmar', { exact: true }).last().click();
  await tecla(page, 'Revisar').click();
  await expect(page.getByText('Vence 10/04/2026')).toBeVisible();
  // The whole amount is owed, so nothing counts as received today. The value is found as the
  // element right after its label.
  await expect(page.locator('xpath=//*[text()="Recebido agora"]/following::*[1]')).toHaveText('R$ 0,00');

  // The reply says success and a debt of 95, but its list of accounts is empty. The page has to
  // notice that the two don't agree and not trust the status alone.
  await servico.ajustar({
    caminho: '/concluir',
    feito: true,
    status: 200,
    corpo: { pagamento: { valor_fiado: 95, contas_receber_fiado: [] } },
  });
  await tecla(page, 'Concluir atendimento').click();
  await expect(page.getByText(/não confirmou a criação da conta a receber/)).toBeVisible();
  await entendi(page);
  // Somebody books it by hand now, by what stands here.
  await expect(page.getByText('Vence 10/04/2026')).toBeVisible();
  await tecla(page, 'Concluir atendimento').click();
  await expect(page.getByText('Atendimento já concluído', { exact: true })).toBeVisible();
  await entendi(page);
  await expect(page.getByText('Revisar conclusão')).toBeHidden();
  // By the professional's own path.
  const caminhos = (await servico.pedidos('/concluir', 'POST')).map((pedido) => pedido.caminho);
  // A list of one also shows that the second tap on the last key sent nothing.
  expect(caminhos).toEqual([expect.stringContaining('/mobile-didura/manual/')]);
});

test('a role that concludes by a plain status change is offered only what that change can carry', async ({
  page,
}) => {
  const usuario = { id: 1, nome: 'Recepção', tipo_acesso: 'recepcao' };
  const corpo = { autenticado: true, usuario };
  // The login is the administrator's; what the page is told about the user makes it a
  // receptionist. Nine times, because the page may ask more than once, and a single true answer
  // would give the wider role back.
  await servico.ajustar({ caminho: '/mobile-auth/me', status: 200, corpo, vezes: 9 });
  await entrar(page, 'admin', '/didura');
  await tecla(page, 'Concluir').first().click();
  await tecla(page, 'Continuar').click();
  await page.getByRole('radio', { name: 'Fiado' }).click();
  await expect(page.getByText(/^Só um administrador ou o profissional/)).toBeVisible();
  await entendi(page);

  // A double tap removes one payment, not also the one that takes its place.
  for (const valor of ['50', '60']) {
    await page.getByLabel('Valor desta forma').fill(valor);
    await tecla(page, 'Adicionar').click();
  }
  // Once payment 1 is gone, the next one becomes payment 1 and its key lies under the finger. Of
  // the three, 50, 60 and the one just opened, two have to be left.
  await tecla(page, 'Remover pagamento 1').dblclick();
  await expect(page.getByText('Restante para distribuir')).toBeVisible();
  await expect(page.getByText(/^Pagamento \d$/)).toHaveCount(2);
  // With the 60 that stayed this makes 180 again, the full price.
  await page.getByLabel('Valor desta forma').fill('120');
  await tecla(page, 'Revisar').click();
  await servico.ajustar({ caminho: '/status', status: 503, corpo: { error: 'Serviço em manutenção.' } });
  await tecla(page, 'Concluir atendimento').click();
  await expect(page.getByText('Serviço em manutenção.')).toBeVisible();
  await entendi(page);
  await tecla(page, 'Concluir atendimento').click();
  await expect(page.getByText('Atendimento concluído com sucesso.')).toBeVisible();

  // No benefit was offered: it would have lowered the amount without being booked.
  expect(await servico.pedidos('/fidelidade-beneficios')).toEqual([]);
  const corpos = (await servico.pedidos('/status', 'PATCH')).map((pedido) => pedido.corpo);
  const pago = expect.objectContaining({ valor_pago: 180, valor_servicos_realizados: 180 });
  // The refused try and the one that worked, both for the full 180 and neither lowered.
  expect(corpos).toEqual([pago, pago]);
});
