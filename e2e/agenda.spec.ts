/*
 * Drives the agenda in the browser, once as an administrator and once as a professional, and
 * checks both what the screen says and which requests reached the local service. The
 * administrator's steps share one page and one set of data: what a step confirms, cancels or moves
 * stays so for the next, and the recorded requests add up, so the steps depend on their order.
 * Replies are held back or replaced before the tap that asks for them.
 */
import { entendi, entrar, expect, pausa, servico, test } from './apoio';

test('an administrator confirms, cancels, moves and finds appointments', async ({ page }) => {
  await entrar(page, 'admin', '/didura');
  await expect(page.getByText(/^Hoje · \d+ agendamentos$/)).toBeVisible();

  await test.step('no card moves while the agenda is read again', async () => {
    const cartoes = page.getByRole('button', { name: 'Ver detalhes do agendamento' });
    const lugares = () =>
      cartoes.evaluateAll((teclas) => teclas.slice(0, 3).map((tecla) => tecla.getBoundingClientRect().top));
    const antes = await lugares();
    // Held before the tap, so that the reading can't end before the places are measured. The
    // places are then compared twice: while the notice shows and after it has gone.
    const soltar = servico.segurar({ caminho: '/agendamentos$', metodo: 'GET' });
    await page.getByRole('button', { name: 'Atualizar agenda' }).click();
    const frase = page.getByText('Atualizando agenda...').last();
    await expect(frase).toBeInViewport();
    expect(await lugares()).toEqual(antes);
    soltar();
    await expect(frase).toBeHidden();
    expect(await lugares()).toEqual(antes);
  });

  await test.step('going back from the question changes nothing', async () => {
    // A request sent by mistake here would show up in the next step, which expects a single PATCH
    // since the journey began.
    await page.getByRole('button', { name: 'Confirmar', exact: true }).first().click();
    const dialogo = page.getByRole('alert').filter({ hasText: 'Confirmar agendamento' });
    await dialogo.getByRole('button', { name: 'Voltar', exact: true }).click();
    await expect(dialogo).toBeHidden();
  });

  await test.step('a double tap on a slow service confirms once', async () => {
    const soltar = servico.segurar({ caminho: '/status' });
    // Both keys get the double tap, the one on the card and the one in the dialog, while the reply
    // is still held back.
    await page.getByRole('button', { name: 'Confirmar', exact: true }).first().dblclick();
    const dialogo = page.getByRole('alert').filter({ hasText: 'Confirmar agendamento' });
    await dialogo.getByRole('button', { name: 'Confirmar', exact: true }).dblclick();
    // Another appointment that is opened meanwhile stays open.
    await page.getByRole('button', { name: 'Ver detalhes do agendamento' }).first().click();
    await expect(page.getByText('Chamar no WhatsApp')).toBeVisible();
    soltar();
    await expect(page.getByText('Diduramento confirmado com sucesso.')).toBeVisible();
    await entendi(page);
    expect(await servico.pedidos('/status', 'PATCH')).toHaveLength(1);
    await expect(page.getByText('Chamar no WhatsApp')).toBeVisible();
    await page.getByRole('button', { name: 'Fechar', exact: true }).click();
  });

  await test.step('a refused cancellation says why, and can be tried again', async () => {
    // Replaces one reply: the first round of the loop meets the refusal, the second gets the
    // service's own answer to the same taps.
    await servico.ajustar({ caminho: '/status', status: 409, corpo: { error: 'Agenda em atualização.' } });
    for (const resultado of ['Agenda em atualização.', 'Diduramento cancelado com sucesso.']) {
      await page.getByRole('button', { name: 'Cancelar', exact: true }).first().click();
      await page.getByText('Liberar horário').click();
      await expect(page.getByText(resultado)).toBeVisible();
      await entendi(page);
    }
    // The last two requests are the refused one and the accepted one. The second is checked:
    // "Liberar horário" has to arrive as bloqueia_horario false.
    const [, ultimo] = (await servico.pedidos('/status', 'PATCH')).slice(-2);
    expect(ultimo?.corpo).toMatchObject({ status: 'cancelado', bloqueia_horario: false });
  });

  await test.step('an appointment moves to another free day, also when only the answer got lost', async () => {
    // With feito the service carries out the move although the phone gets a 504, so the app has to
    // find out where the appointment stands now.
    await servico.ajustar({ caminho: '/reagendar', status: 504, feito: true });
    await page.getByRole('button', { name: 'Reagendar' }).first().click();
    await page.getByRole('button', { name: /^QUI 19,/ }).click();
    // Nobody saves a time that was chosen out of sight.
    const escolhida = page.getByRole('button', { name: /^\d\d:\d\d$/, pressed: true });
    await expect(escolhida).toBeInViewport({ ratio: 1 });
    // Read from the screen, so that the check holds whichever free time the app has proposed.
    const hora = await escolhida.innerText();
    await page.getByText('Confirmar reagendamento').click();
    await expect(page.getByText(`O atendimento está marcado para 19/03/2026 às ${hora}.`)).toBeVisible();
    await entendi(page);
    const [pedido] = await servico.pedidos('/reagendar', 'PATCH');
    expect(pedido?.corpo).toMatchObject({
      data_agendamento: '2026-03-19',
      permitir_horario_retroativo: false,
    });
  });

  await test.step('another day that fails to load never shows under the wrong name', async () => {
    await servico.ajustar({
      caminho: '/agendamentos',
      status: 500,
      corpo: { error: 'Fora do ar.' },
      vezes: 2,
    });
    await page.getByRole('button', { name: 'Amanhã' }).click();
    // Exactly one: the same failure must not be reported in two places at once.
    await expect(page.getByText('Fora do ar.')).toHaveCount(1);
    await expect(page.getByText('Não foi possível carregar')).toBeInViewport();
    await page.getByRole('button', { name: 'Tentar novamente' }).last().click();
    // Journeys begin on 18 March, so the 19th is the day that "Amanhã" asked for.
    await expect(page.getByText('19/03').first()).toBeVisible();
  });

  await test.step('the search narrows the list of every day', async () => {
    await page.getByRole('button', { name: 'Todos', exact: true }).click();
    await expect(page.getByText('Diduramentos', { exact: true })).toBeInViewport();
    // The wheel scrolls what lies under the pointer, so the pointer goes over the list first. From
    // far down, opening the filters has to bring them into view.
    await page.mouse.move(200, 500);
    await page.mouse.wheel(0, 3000);
    await page.getByRole('button', { name: 'Abrir filtros' }).click();
    await expect(page.getByText('Limpar filtros')).toBeInViewport();
    const campo = page.getByLabel('Buscar cliente, telefone ou serviço');
    // Surname first, mixed case and two spaces: the search has to find "Mariana Alves" regardless
    // of order, case and spacing.
    await campo.fill('alves  MARIANA');
    await campo.press('Enter');
    await expect(page.getByText(/^Todos os dias, “alves +MARIANA” · \d+ agendamentos?$/)).toBeAttached();
    await expect(page.getByText('Mariana Alves').last()).toBeVisible();
    // However few there are, nobody else's visits stand above them.
    await page.getByRole('button', { name: 'Amanhã' }).click();
    const titulo = page.getByText('Diduramentos', { exact: true });
    // boundingBox looks just once, and the page may still be scrolling, so the position is asked
    // for until the title stands near the top.
    await expect.poll(async () => (await titulo.boundingBox())?.y).toBeLessThan(120);
  });
});

test('a professional sees his own day, his commission and the way out', async ({ page }) => {
  // The administrator's home sends him to his own, and shows him none of its money.
  await entrar(page, 'profissional', '/admin');
  await expect(page).toHaveURL(/\/didura$/);
  await expect(page.getByText('Comissões')).toBeVisible();
  // Asked after the commissions are on the screen, when the page has had its chance to send
  // requests. Before that, an empty list would prove little.
  expect(await servico.pedidos('/mobile-admin/financeiro')).toEqual([]);
  await expect(page.getByText('Didurar cliente')).toBeVisible();
  await page.getByRole('button', { name: 'Ver detalhes do agendamento' }).first().click();
  await expect(page.getByText('Chamar no WhatsApp')).toBeVisible();
  await page.getByRole('button', { name: 'Fechar', exact: true }).click();
  // The dialog has just closed, and a tap that follows too quickly on such a change does nothing.
  await pausa(page);
  await page.getByRole('button', { name: 'Sair', exact: true }).click();
  // The page and the question both have a key named "Sair"; the search within the alert picks the
  // one that confirms.
  await page.getByRole('alert').getByRole('button', { name: 'Sair', exact: true }).click();
  await expect(page).toHaveURL(/\/login$/);
});
