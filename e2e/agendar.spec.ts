/*
 * Walks through the manual booking form, from the client to the service, the time and the last
 * step, and checks what the screen offers on the way. Where a booking is created, the POST
 * requests that reached the local service are checked too. Replies are held, refused or replaced
 * before the tap that asks for them, to reach states that a quick service would skip. The pauses
 * between taps are part of the journey: a key that has just appeared ignores a tap that comes too
 * soon.
 */
import type { Page } from '@playwright/test';

import { entendi, entrar, expect, pausa, servico, test } from './apoio';

/**
 * The exact name matters: "Voltar" would otherwise also match "Voltar para o serviço", and "Criar
 * agendamento" also "Criar agendamento manual".
 */
const tocar = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const continuar = (page: Page) => tocar(page, 'Continuar');
const etapa = (page: Page, titulo: string) =>
  expect(page.getByRole('heading', { name: titulo })).toBeVisible();
/**
 * The path is matched as a substring, so the default also counts POST requests to longer paths,
 * such as those ending in "/agendamentos/recorrencias".
 */
const criados = (caminho = '/agendamentos') => servico.pedidos(caminho, 'POST');

test('a known client books two services, one on package credit, with a coupon', async ({ page }) => {
  await entrar(page, 'admin', '/didura');
  await tocar(page, 'Criar agendamento manual');
  // Beatriz's packages answer only after Mariana has taken her place.
  const soltar = servico.segurar({ caminho: '/pacotes/clientes/' });
  // Mariana is client 1, as the request at the end shows, so hers is the reply that fails.
  // Beatriz's arrives late and must not be taken for Mariana's.
  await servico.ajustar({ caminho: '/pacotes/clientes/1$', status: 503 });
  for (const [busca, nome] of [
    ['beatriz nog', /^Selecionar Beatriz Nogueira/],
    ['mariana al', /^Selecionar Mariana Alves/],
  ] as const) {
    await page.getByLabel('Buscar cliente').fill(busca);
    await pausa(page);
    await page.getByRole('button', { name: nome }).click();
  }
  soltar();
  await continuar(page);

  await page.getByRole('checkbox', { name: /^Manicure,/ }).click();
  // Goes on without a professional on purpose: the app has to say what is lacking and bring the
  // choice into view.
  await continuar(page);
  await expect(page.getByText('Selecione o profissional responsável pelo atendimento.')).toBeVisible();
  await entendi(page);
  const juliana = page.getByRole('radio', { name: /^Juliana Prado/ });
  await expect(juliana).toBeInViewport();
  await juliana.click();
  // Hers couldn't be read: nobody is told that she has none, or charged before that is known.
  const soltarDela = servico.segurar({ caminho: '/pacotes/clientes/' });
  await tocar(page, 'Consultar novamente');
  await continuar(page);
  await expect(page.getByText(/^Os pacotes deste cliente ainda estão/)).toBeVisible();
  await page.getByRole('alert').getByRole('button', { name: 'Voltar' }).click();
  soltarDela();
  // On a narrow phone it stands where the dialog's key was.
  await pausa(page);
  const creditos = page.getByRole('radio', { name: /^Mãos e pés do mês/ });
  // One credit is taken here, for Manicure. The one for Pedicure is left alone, so the last step
  // has to mention it and the request carries a single coverage.
  await creditos.first().click();
  // She performs that one too: what it could be paid with comes into view before her form is even asked for, and stays,
  // on a phone too small for all that stands there.
  const tela = page.viewportSize()!;
  await page.setViewportSize({ width: 360, height: 640 });
  // The clock can't be paused in the past, so it jumps to ten seconds after the page's own time.
  // From then on timers fire just through runFor, which gives the credits 200 ms to come into
  // view.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 10_000);
  await page.getByRole('checkbox', { name: /^Pedicure,/ }).click();
  await expect(creditos).toHaveCount(2);
  await page.clock.runFor(200);
  await expect(creditos.last()).toBeInViewport({ ratio: 1 });
  await page.clock.resume();
  // The form's key marks the moment at which the evaluation has been asked for and drawn. Its
  // arrival must not push the credits out of view again.
  await expect(page.getByRole('button', { name: 'Registrar avaliação agora' })).toBeAttached();
  await pausa(page);
  await expect(creditos.last()).toBeInViewport({ ratio: 1 });
  await page.setViewportSize(tela);
  await continuar(page);

  // The first time still to come within her hours is proposed, after her break; the user's own choice stands on
  // the way to the last step.
  await expect(page.getByLabel('Hora: 14:00')).toBeVisible();
  await expect(page.getByText('Outros horários: confira a jornada')).toBeVisible();
  await page.getByRole('button', { name: /^QUI 19,/ }).click();
  const vaga = page.getByRole('button', { name: /^\d\d:\d\d$/ }).last();
  const hora = await vaga.innerText();
  await vaga.click();
  await continuar(page);
  await expect(page.getByText(`19/03/2026 · ${hora}`)).toBeVisible();
  await expect(page.getByText('Há crédito para Pedicure: escolha em “Atendimento”')).toBeVisible();
  // Goes back by the key of a finished step. A proposal worked out anew would replace the chosen
  // time here.
  await tocar(page, 'Etapa 3: Duzava, concluída');
  await expect(page.getByLabel(`Hora: ${hora}`)).toBeVisible();
  await continuar(page);

  // Typed in small letters with a space, and expected as UNHAS15 on the screen and in the request.
  await page.getByLabel('Cupom de desconto (opcional)').fill('unhas 15');
  await tocar(page, 'Aplicar');
  await expect(page.getByText(/^UNHAS15 \(.+Aplicado ao criar o agendamento\.$/)).toBeVisible();
  // The delay keeps the first request open while the second tap of the double tap arrives. Two
  // bookings would make the list below one entry too long.
  await servico.ajustar({ caminho: '/agendamentos', metodo: 'POST', atraso: 600 });
  await page.getByRole('button', { name: 'Criar usando 1 crédito' }).dblclick();
  await expect(page.getByText('Diduramento criado')).toBeVisible();
  await entendi(page);

  expect((await criados()).map(({ corpo }) => corpo)).toEqual([
    expect.objectContaining({
      cliente_id_admin: 1,
      profissional_id: 3,
      data_agendamento: '2026-03-19',
      hora_agendamento: hora,
      duracao_total_ajustada_minutos: 90,
      coberturas_pacote: [expect.objectContaining({ quantidade: 1 })],
      cupom_codigo: 'UNHAS15',
    }),
  ]);
});

test('the credits of a client who takes the place of another come into view once', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await entrar(page, 'admin', '/didura');
  await tocar(page, 'Criar agendamento manual');
  // Leads from the client step to the service step. The pauses let the search results and the new
  // step settle before the next tap or measurement.
  const escolher = async (busca: string, nome: RegExp) => {
    await page.getByLabel('Buscar cliente').fill(busca);
    await pausa(page);
    await page.getByRole('button', { name: nome }).click();
    await pausa(page);
    await continuar(page);
    await etapa(page, 'Defina o atendimento');
    await pausa(page);
  };
  await escolher('renata dua', /^Selecionar Renata Duarte/);
  await page.getByRole('checkbox', { name: /^Escova,/ }).click();
  await pausa(page);
  await page.getByRole('radio', { name: /^Ana Beatriz/ }).click();
  await tocar(page, 'Voltar');
  // Service and professional are not chosen again, so what was picked for Renata has to carry over
  // and bring up Mariana's credits without another tap.
  await escolher('mariana al', /^Selecionar Mariana Alves/);
  const creditos = page.getByRole('radio', { name: /^Escova da semana/ });
  await expect(creditos.last()).toBeInViewport({ ratio: 1 });
  // Leaves and comes back with the same client: this time the step must not scroll to the credits.
  await tocar(page, 'Voltar');
  await etapa(page, 'Identifique o cliente');
  await pausa(page);
  await continuar(page);
  await etapa(page, 'Defina o atendimento');
  // For as long as anything may still scroll.
  await page.clock.runFor(1500);
  // This check passes at the first look that finds them out of view, so without the wait a later
  // scroll would go unnoticed.
  await expect(creditos.last()).not.toBeInViewport();
});

test('a new client who lacks the evaluation gets it booked in place of the service', async ({ page }) => {
  await entrar(page, 'admin', '/didura');
  await tocar(page, 'Criar agendamento manual');
  await page.getByLabel('WhatsApp / telefone do cliente').fill('(11) 91234-0000');
  await expect(page.getByText(/^Cliente novo\. Não encontrei/)).toBeVisible();
  await page.getByRole('textbox', { name: 'Nome do cliente' }).fill('Paula Reis');
  await continuar(page);

  await page.getByLabel('Buscar serviço').fill('mechas');
  await page.getByRole('checkbox', { name: /^Mechas,/ }).click();
  await page.getByRole('radio', { name: 'Tradicional' }).click();
  await page.getByRole('radio', { name: /^Médio/ }).click();
  await expect(page.getByText('Tradicional + Médio')).toBeVisible();
  await page.getByRole('radio', { name: /^Ana Beatriz/ }).click();
  await continuar(page);
  await expect(page.getByLabel(/^Hora: \d/)).toBeVisible();
  await continuar(page);
  // This first attempt does reach the service and counts in the list at the end, but it leads to
  // the offer of an evaluation instead of a booking.
  await tocar(page, 'Criar agendamento');

  await tocar(page, 'Didurar como avaliação de Mechas');
  await etapa(page, 'Escolha quando será atendido');
  await expect(page.getByLabel(/^Hora: \d/)).toBeVisible();
  await continuar(page);
  await expect(page.getByText('Avaliação de Mechas')).toBeVisible();
  await tocar(page, 'Criar agendamento');
  await expect(page.getByText('Diduramento criado')).toBeVisible();

  // Two requests in order: the service with its options as configuration 92, then the evaluation,
  // which names service 9 and carries no configuration.
  const corpos = (await criados()).map(({ corpo }) => corpo);
  expect(corpos).toEqual([
    expect.objectContaining({ servico_configuracao_id: 92, avaliacao_para_servico_id: null }),
    expect.objectContaining({ servico_configuracao_id: null, avaliacao_para_servico_id: 9 }),
  ]);
});

test('what the check of the forms brings never comes under a finger', async ({ page }) => {
  await entrar(page, 'admin', '/didura');
  await tocar(page, 'Criar agendamento manual');
  await page.getByRole('checkbox', { name: /^Cliente não identificado/ }).click();
  await continuar(page);
  await page.getByLabel('Buscar serviço').fill('mechas');
  // Nine replies, so that repeated checks of the forms are held back as well.
  const soltar = servico.segurar({ caminho: '/elegibilidade', vezes: 9 });
  // Waiting starts before the tap, because a response that came earlier would be missed.
  const opcoes = page.waitForResponse(/personalizacao/);
  await page.getByRole('checkbox', { name: /^Mechas,/ }).click();
  await opcoes;
  // The options have arrived by now, but the app still shows them as loading while the check of
  // the forms is held back.
  await expect(page.getByText('Carregando opções do serviço...')).toBeVisible();
  // In the moment in which it comes, a tap may still be meant for what stood there. The page itself looks, at the
  // very change that brings it: whoever asks from outside may come when that moment is over.
  await page.evaluate(() => {
    const chegada = new Promise<string>((responder) => {
      const olheiro = new MutationObserver(() => {
        const teclas = [...document.querySelectorAll('[role=button]')];
        const nova = teclas.find(({ textContent }) => textContent?.startsWith('Didurar como avaliação'));
        if (!nova) return;
        // Just the first appearance counts; later changes to the page must not start the
        // measurement again.
        olheiro.disconnect();
        nova.scrollIntoView({ block: 'center' });
        const { x, y, width, height } = nova.getBoundingClientRect();
        // Asks what a finger would hit in the middle of the key: one at x 20 and 320 wide is
        // probed at x 180. The answer is null outside the window, and another element where the
        // key doesn't take taps yet.
        const tocado = document.elementFromPoint(x + width / 2, y + height / 2);
        responder(!tocado ? 'out of sight' : nova.contains(tocado) ? 'takes taps' : 'at rest');
      });
      olheiro.observe(document.body, { childList: true, subtree: true });
    });
    // Kept on the window instead of returned: evaluate would wait for the promise, which can't
    // resolve before the reply is released below.
    Object.assign(window, { chegada });
  });
  soltar();
  // The string is evaluated in the page, where it names the promise stored above, and its outcome
  // is awaited.
  expect(await page.evaluate('chegada')).toBe('at rest');
  const avaliar = page.getByRole('button', { name: /^Didurar como avaliação/ });
  await expect(avaliar).toBeVisible();

  // The way back from the evaluation brings the chosen options.
  await page.getByRole('radio', { name: 'Tradicional' }).click();
  await page.getByRole('radio', { name: /^Médio/ }).click();
  await avaliar.click();
  await expect(page.getByText(/^Este serviço possui sinal de/)).toBeHidden();
  await tocar(page, 'Voltar para o serviço');
  await expect(page.getByText('Tradicional + Médio')).toBeVisible();
  await expect(page.getByText(/^Este serviço possui sinal de/)).toBeVisible();
});

test('a professional books a series for an unidentified client while the free times fail', async ({
  page,
}) => {
  // Far more replies than one query needs, so that asking again fails too and the journey has to
  // go on without free times.
  await servico.ajustar({ caminho: '/disponibilidade', status: 500, vezes: 200 });
  await entrar(page, 'profissional', '/didura');
  await tocar(page, 'Criar agendamento manual');
  await page.getByRole('checkbox', { name: /^Cliente não identificado/ }).click();
  await continuar(page);
  await page.getByRole('checkbox', { name: /^Barba,/ }).click();
  await continuar(page);

  await expect(page.getByText(/^A consulta ao servidor falhou em parte/)).toBeVisible();
  await page.getByRole('switch', { name: 'Este horário se repete?' }).click();
  await page.getByLabel('Nº atendimentos').fill('4');
  await continuar(page);
  await tocar(page, 'Validar recorrência');
  const conflito = page.getByRole('switch', { name: 'Criar somente horários disponíveis' });
  await expect(page.getByText(/ disponíve(l|is) · /)).toBeVisible();
  // isVisible looks once and doesn't wait, so it has to come after the line with the result. The
  // switch is needed just when some of the dates are taken.
  if (await conflito.isVisible()) await conflito.click();
  // Every one of its times was taken meanwhile.
  const corpo = { success: true, ocorrencias_criadas: [] };
  // A success that created nothing: the app has to go by the empty list, not by the status. The
  // next attempt gets the service's own answer.
  await servico.ajustar({ caminho: '/recorrencias$', metodo: 'POST', status: 200, corpo });
  await tocar(page, 'Criar agendamento recorrente');
  await expect(page.getByText('Nenhum atendimento foi criado.')).toBeVisible();
  await entendi(page);
  await tocar(page, 'Criar agendamento recorrente');
  await expect(page.getByText('Recorrência criada')).toBeVisible();
  // The validation and the two attempts to create make three, since the path is matched as a
  // substring.
  expect(await criados('/mobile-didura/manual/agendamentos/recorrencias')).toHaveLength(3);
});

test('a time that was taken meanwhile is not offered again', async ({ page }) => {
  await entrar(page, 'admin', '/didura');
  await tocar(page, 'Criar agendamento manual');
  await page.getByRole('checkbox', { name: /^Cliente não identificado/ }).click();
  await continuar(page);
  await page.getByRole('checkbox', { name: /^Corte feminino,/ }).click();
  await page.getByRole('radio', { name: /^Ana Beatriz/ }).click();
  await continuar(page);
  await page.getByRole('button', { name: /^QUI 19,/ }).click();
  await continuar(page);

  const error = 'Este horário não está mais disponível. Escolha outro horário.';
  await servico.ajustar({ caminho: '/agendamentos', metodo: 'POST', status: 409, corpo: { error } });
  // Set before the tap, so that whatever the app asks after the refusal already finds no free
  // time.
  await servico.ajustar({ caminho: '/disponibilidade', status: 200, corpo: { horarios: [] }, vezes: 200 });
  await tocar(page, 'Criar agendamento');
  await expect(page.getByText(error)).toBeVisible();
  await entendi(page);
  await tocar(page, 'Voltar');
  // The refused time is gone and, with no free time left, no other has taken its place.
  await expect(page.getByLabel('Hora: Selecione')).toBeVisible();
});
