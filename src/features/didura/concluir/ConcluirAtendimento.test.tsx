/*
 * Drives the conclusion through the whole screen, from the list of visits to the request that is
 * sent, against a local service. The tests change that service's data before the screen opens, or
 * replace single answers with `ajustar` and hold them back with `segurar`. Such a change has to be
 * in place before the tap that causes the reading. `tudoLido` and `ajustesUsados` then let the
 * readings settle, without which a check that something is absent would prove nothing. What was
 * sent in the end is read from `servico.pedidos`.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { abrirTela, tudoLido } from '@/testes/abrirTela';
import type { Diduramento } from '@/services/admin/agenda';
import { seguir, tecla, tocar } from '@/testes/tocar';

import { agenda } from '../../../../local-service/agenda/amostra';
import { idDoServico } from '../../../../local-service/cadastros';
import { usarServico } from '../../../../local-service/paraTestes';
import { estadoDaEmpresa } from '../../../../local-service/plataforma/empresas';

const servico = usarServico({ agora: '2026-03-18T10:07' });

/**
 * Waits for the field, so it can follow directly on a tap that opens another step. The text
 * replaces what the field held; it isn't appended.
 */
const escrever = async (campo: string, texto: string) =>
  fireEvent.changeText(await screen.findByLabelText(campo), texto);

// One long walk with everything at once: an extra service, a changed value, a reward, a gift card,
// two forms of payment and a session that ends. The figures on the review and those in the request
// have to agree.
test('what the review shows is what is concluded, once the client’s credits are known', async () => {
  abrirTela('/didura');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Concluir' }))[0]!);
  await tocar('Adicionar serviço extra');
  await escrever('Buscar serviço extra', 'hidrat');
  await tudoLido();
  // Held before the extra is ticked, so that the reading of credits which follows the new
  // selection is the one that hangs. It stays open until `soltar()` on the last step.
  const soltar = servico.segurar({ caminho: '/abatimentos' });
  await tocar(/^Hidratação/, 'checkbox');
  await servico.ajustesUsados();
  await escrever('Valor do atendimento', '263,40');
  // A code that isn't found leaves the field in place with its error, and the next code can be
  // typed over it.
  await escrever('Código do vale', 'bemvindo10');
  await tocar('Aplicar');
  await screen.findByText(
    /^Vale-presente não encontrado\..* Cupom de desconto só entra ao criar o agendamento\.$/,
  );
  // Typed without hyphens here and in small letters with one hyphen in the next test; both are
  // accepted.
  await escrever('Código do vale', 'VPAURORA2025');
  await tocar('Aplicar');
  await escrever('Usar do vale', '41,30');
  await tocar(/^Escova por nossa conta/, 'checkbox');
  await seguir('Continuar', 'Informe profissional, forma e valor recebido.');
  await tocar(/^Diego Sales/, 'radio');
  // The first line is lowered to 70.05 and no amount is typed for the second. That one takes the
  // rest by itself: 153.81 - 70.05 = 83.76.
  await escrever('Valor desta forma', '70,05');
  await tocar('Adicionar');
  await tocar('Crédito', 'radio');
  await tocar('3x');
  await escrever('Observação do pagamento', 'Troco na gaveta');
  await seguir('Revisar', 'Revisar conclusão');
  // The credits are still held back, so the last key waits. It would otherwise conclude for an
  // amount that the answer may yet change.
  expect(await tecla('Calculando...')).toBeDisabled();
  soltar();
  await tocar(/^Avaliação no Google/, 'radio');
  // The sums follow each other: 263.40 - 68.29 for the reward gives 195.11, and less 41.30 from
  // the gift card 153.81 is left. `getAllByText` throws where a text is missing, so the bare call
  // is the check; it also allows an amount that appears more than once.
  for (const texto of [
    '3 selecionados',
    'R$ 263,40',
    '- R$ 68,29',
    'R$ 195,11',
    '- R$ 41,30',
    'R$ 70,05',
    '3x',
    'R$ 83,76',
    // The client bears the card's fee.
    'Passar na máquina',
    'R$ 87,70',
    'R$ 153,81',
  ])
    screen.getAllByText(texto);
  // The reward pays for the one service that she has a credit for.
  expect(screen.queryByText(/^Há crédito de pacote/)).toBeNull();
  // Where the login has ended nothing is read again, which would take all of this with it.
  await tudoLido();
  servico.ajustar({ caminho: '/concluir', status: 401, corpo: { error: 'Sessão expirada.' } });
  // Counted from here, the refused conclusion has to be the only request. Any reading after it
  // would make two or more.
  const antes = servico.pedidos.length;
  await tocar('Concluir atendimento');
  await screen.findByText('Sessão expirada.');
  await tudoLido();
  expect(servico.pedidos.slice(antes)).toHaveLength(1);
  await tocar('Ok, entendi');
  // The second attempt goes out with everything that was entered before, without a step being
  // filled in again.
  await tocar('Concluir atendimento');
  await screen.findByText('Atendimento concluído');
  // The last POST is the repeated attempt. `toEqual` fixes the whole body: the card's line carries
  // 83.76 and not the 87.70 charged on the machine, `valor_pago` is 70.05 + 83.76 = 153.81, and
  // two different forms are summed up as `outro`.
  expect(servico.pedidos.filter(({ metodo }) => metodo === 'POST').at(-1)?.corpo).toEqual({
    servicos_realizados_ids: [1, 2, 7],
    valor_servicos_realizados: 263.4,
    profissional_realizado_id: 5,
    vale_presente_codigo: 'VPAURORA2025',
    vale_presente_valor: 41.3,
    pagamentos: [
      { forma_pagamento: 'pix', valor: 70.05, parcelas: 1, data_vencimento: null },
      { forma_pagamento: 'cartao_credito', valor: 83.76, parcelas: 3, data_vencimento: null },
    ],
    forma_pagamento: 'outro',
    parcelas: 1,
    valor_pago: 153.81,
    observacao_pagamento: 'Troco na gaveta',
    pagamento_pacote: false,
    fidelidade_resgate_id: 1,
    fidelidade_resgates_ids: [1],
    abatimento_avaliacao_id: null,
    abatimento_avaliacao_valor: null,
    avaliacao_cobrar_junto: false,
    avaliacao_solicitar: true,
    avaliacao_tipo: 'google',
  });
});

// Two refusals in a row. After the first nothing can be read again, so every choice has to stay;
// after the second the readings show that the choices are gone, and they have to leave the request
// while form and note remain.
test('what a colleague has used meanwhile leaves the conclusion, and nothing else does', async () => {
  const credito = { agendamento_avaliacao_id: 31, servico_avaliacao_nome: 'Avaliação de Corte', valor: 9.5 };
  // The credit is answered for two readings, which covers the one at the opening and the one after
  // the extra service.
  servico.ajustar({ caminho: '/abatimentos', status: 200, corpo: { creditos: [credito] }, vezes: 2 });
  abrirTela('/didura');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Concluir' }))[0]!);
  await tocar(/^Escova por nossa conta/, 'checkbox');
  // Nor does an extra take the reward away where nobody can say what is offered with it.
  servico.ajustar({ caminho: '/fidelidade-beneficios', status: 500 });
  await tocar('Adicionar serviço extra');
  await escrever('Buscar serviço extra', 'hidrat');
  await tocar(/^Hidratação/, 'checkbox');
  await servico.ajustesUsados();
  await tudoLido();
  // The rewards couldn't be read for the new selection, and still the one chosen before is ticked.
  expect(await screen.findByRole('checkbox', { name: /^Escova por nossa conta/ })).toBeChecked();
  await escrever('Código do vale', 'vp-aurora2025');
  await tocar('Aplicar');
  await escrever('Usar do vale', '41,30');
  await seguir('Continuar', 'Informe profissional, forma e valor recebido.');
  await tocar('Dinheiro', 'radio');
  await escrever('Observação do pagamento', 'Troco na gaveta');
  await seguir('Revisar', 'Revisar conclusão');
  // Refused for something else, it keeps the reward, the credit and the gift card, also where these can't be read again.
  servico.ajustar({ caminho: '/concluir', status: 409, corpo: { error: 'Caixa fechado.' } });
  servico.ajustar({ caminho: '/fidelidade-beneficios', status: 500 });
  servico.ajustar({ caminho: '/abatimentos', status: 500 });
  // This answer is held and will be a failure when it is let go. In between, the gift card's state
  // is open, which is what the disabled key below depends on.
  const soltar = servico.segurar({ caminho: '/vales-presente/consultar/', status: 500 });
  await seguir('Concluir atendimento', 'Caixa fechado.');
  await servico.ajustesUsados();
  await tocar('Ok, entendi');
  // Until the gift card is known again, nobody concludes with it.
  await tudoLido();
  expect(await tecla('Calculando...')).toBeDisabled();
  // A payment that is typed anew meanwhile stays, too.
  await tocar('Voltar');
  const valor = () => screen.getByLabelText('Valor desta forma').props.value as string;
  // Kept so that the full amount can be put back later; with 30 alone the payment wouldn't cover
  // the balance and the review couldn't be reached.
  const tudo = valor();
  await escrever('Valor desta forma', '30');
  // The late failure arrives while the step shows the typed 30, and must not replace it with a
  // newly computed amount.
  soltar();
  await tudoLido();
  expect(valor()).toBe('30');
  await escrever('Valor desta forma', tudo);
  await seguir('Revisar', 'Revisar conclusão');
  // All three deductions have outlived the failed readings: reward, evaluation credit and gift
  // card.
  screen.getByText('Fidelidade · 1 benefício');
  screen.getByText('Avaliação abatida');
  screen.getByText('Vale-presente VP-AURO-RA2025');
  // This time the readings succeed in saying no: the list of rewards is empty and the gift card is
  // refused with 409. That is different from the 500 above, which says nothing about either.
  servico.ajustar({ caminho: '/concluir', status: 409, corpo: { error: 'Benefício já utilizado.' } });
  servico.ajustar({ caminho: '/fidelidade-beneficios', status: 200, corpo: { beneficios: [] } });
  servico.ajustar({ caminho: '/vales-presente/consultar/', status: 409, corpo: { error: 'Já foi usado.' } });
  await seguir('Concluir atendimento', 'Benefício já utilizado.');
  await tocar('Ok, entendi');
  // Nobody is charged another amount without having seen it.
  await screen.findByText('Informe profissional, forma e valor recebido.');
  await tudoLido();
  await seguir('Revisar', 'Revisar conclusão');
  await tocar('Concluir atendimento');
  await screen.findByText('Atendimento concluído');
  // `toMatchObject` checks the named fields alone. The three deductions are empty, while the form
  // of payment and the note are those entered before the first refusal.
  expect(servico.pedidos.filter(({ metodo }) => metodo === 'POST').at(-1)?.corpo).toMatchObject({
    forma_pagamento: 'dinheiro',
    observacao_pagamento: 'Troco na gaveta',
    fidelidade_resgates_ids: [],
    abatimento_avaliacao_id: null,
    vale_presente_codigo: null,
  });
});

// The visit holds services of 110 and 70, and the reward makes the second one free. Taking that
// service out must drop its discount at once, without waiting for the rewards to be read.
test('a free service that was taken out lowers nothing, however late the next rewards are read', async () => {
  abrirTela('/didura');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Concluir' }))[0]!);
  await tocar(/^Escova por nossa conta/, 'checkbox');
  const soltar = servico.segurar({ caminho: '/fidelidade-beneficios' });
  await tocar('Remover Escova');
  await seguir('Continuar', 'Informe profissional, forma e valor recebido.');
  // 110 and not 40: the 70 left together with its service and isn't deducted a second time.
  expect(screen.getByLabelText('Valor desta forma').props.value).toBe('110,00');
  // Lets the held answer go, so that no request is left hanging at the end of the test.
  soltar();
});

// Emptying the value takes the offer off the screen for a while. The choice has to survive this
// and be ticked again as soon as there is a value.
test('a chosen reward stays while the value is typed anew; one that is left unused is told', async () => {
  abrirTela('/didura');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Concluir' }))[0]!);
  await tocar(/^Escova por nossa conta/, 'checkbox');
  await escrever('Valor do atendimento', '');
  await tudoLido();
  await waitFor(() => expect(screen.queryByRole('checkbox', { name: /^Escova por nossa conta/ })).toBeNull());
  // Also where nobody can say what is offered by now.
  servico.ajustar({ caminho: '/fidelidade-beneficios', status: 500 });
  for (const valor of ['170', '180']) {
    // Two values in a row, each checked before and after the readings settle, since either moment
    // could lose the choice.
    await escrever('Valor do atendimento', valor);
    expect(await screen.findByRole('checkbox', { name: /^Escova por nossa conta/ })).toBeChecked();
    await tudoLido();
  }
  // Unticked by hand this time, so the review has a reason to mention it.
  await tocar(/^Escova por nossa conta/, 'checkbox');
  await seguir('Continuar', 'Informe profissional, forma e valor recebido.');
  await seguir('Revisar', 'Recompensa não usada: Escova por nossa conta. Para usá-la, volte a “Serviços”.');
});

test('a reward that was taken off at the booking isn’t urged', async () => {
  const { agendamentos } = agenda(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  // Any discount above zero on the booking is enough to silence the reminder; the amount of 20 has
  // no further meaning here.
  for (const visita of agendamentos) visita.fidelidade_valor_desconto = 20;
  abrirTela('/didura');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Concluir' }))[0]!);
  // Waits until the reward is really on offer. Without this, the missing reminder at the end could
  // simply mean that no reward had been read.
  await tecla(/^Escova por nossa conta/, 'checkbox');
  await seguir('Continuar', 'Informe profissional, forma e valor recebido.');
  await seguir('Revisar', 'Revisar conclusão');
  await tudoLido();
  expect(screen.queryByText(/^Recompensa não usada/)).toBeNull();
});

test('a visit that a colleague has concluded asks for no more, though its reward is used by now', async () => {
  abrirTela('/didura');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Concluir' }))[0]!);
  await tocar(/^Escova por nossa conta/, 'checkbox');
  await seguir('Continuar', 'Informe profissional, forma e valor recebido.');
  await seguir('Revisar', 'Revisar conclusão');
  await tudoLido();
  const { agendamentos } = agenda(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  // Changed in the service's own data while the review is open, so the screen still believes that
  // the visit can be concluded.
  for (const visita of agendamentos) visita.status = 'concluido';
  servico.ajustar({ caminho: '/fidelidade-beneficios', status: 200, corpo: { beneficios: [] } });
  await seguir('Concluir atendimento', 'Este agendamento já foi encerrado.');
  await tocar('Ok, entendi');
  await tudoLido();
  // The reward is no longer offered, but the screen must not send the user back to the payment
  // step for it. The same key is pressed again and now leads to the message that the visit is
  // already concluded.
  await tocar('Concluir atendimento');
  await screen.findByText('Atendimento já concluído');
});

// Each case lists up to three texts, one for each step in order. In the second, credits of 110 and
// 70 cover the whole visit, so nothing is due and the deposit of 80 is too much. In the third
// nothing is changed; its first two patterns merely lead to the review.
test.each<[string, Partial<Diduramento>, RegExp[]]>([
  [
    'a deposit that was not confirmed',
    { sinal_status: 'aguardando', sinal_valor_calculado: 80, status: 'agendado' },
    [/^Sinal ainda não confirmado\. R\$\s80,00 .* toque em "Confirmar sinal"\.$/],
  ],
  [
    'a deposit for what a package covers by now',
    { sinal_status: 'pago', sinal_valor_calculado: 80, pacote_coberturas_reservadas: '1:110,2:70' },
    [
      /^R\$\s80,00 já foi confirmado · saldo a receber agora: R\$\s0,00$/,
      /^R\$\s80,00 já foi confirmado · R\$\s80,00 a mais: combine a devolução$/,
    ],
  ],
  [
    'a credit that the visit has not reserved',
    {},
    [/^Calculado/, /^Divida/, /^Há crédito de pacote para Escova\. /],
  ],
])('%s is told', async (_caso, campos, textos) => {
  const { agendamentos } = agenda(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  // The fields are laid over one client's visit before the screen opens, so that they are there at
  // the first reading.
  for (const visita of agendamentos)
    if (visita.cliente_nome === 'Mariana Alves') Object.assign(visita, campos);
  abrirTela('/didura');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Concluir' }))[0]!);
  const [servicos, pagamento, revisao] = textos;
  await screen.findByText(servicos!);
  // A case with fewer texts ends earlier: without a pattern for a step, the test doesn't go there.
  if (pagamento) await seguir('Continuar', pagamento);
  if (revisao) await seguir('Revisar', revisao);
});

test('a client without a phone is asked for no review', async () => {
  const { agendamentos } = agenda(estadoDaEmpresa(servico.plataforma, 'studio-aurora'));
  for (const visita of agendamentos) visita.cliente_telefone = '';
  abrirTela('/didura');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Concluir' }))[0]!);
  await seguir('Continuar', 'Informe profissional, forma e valor recebido.');
  await seguir('Revisar', 'Revisar conclusão');
  // Everything has to be read before the request for a review can be called absent.
  await tudoLido();
  expect(screen.queryByText('Avaliação do atendimento')).toBeNull();
  await tocar('Concluir atendimento');
  await screen.findByText('Atendimento concluído');
  // The request says so explicitly, with `false` and `null`, and doesn't leave the two fields out.
  expect(servico.pedidos.filter(({ metodo }) => metodo === 'POST').at(-1)?.corpo).toMatchObject({
    avaliacao_solicitar: false,
    avaliacao_tipo: null,
  });
});

// The same evaluation twice: once with the services' configuration at hand, and once with that
// reading failing, where the text must not mention the service that follows.
test.each([
  [
    'what it charges now',
    '',
    /^Cobra R\$\s80,00 agora\. Pedicure será cobrado à parte/,
    /^Nada .* Os R\$\s180,00 /,
  ],
  ['no more than is known', '/servicos-config', /^Cobra R\$\s80,00 agora\.$/, /^Nada é cobrado agora\.$/],
])('an evaluation tells %s', async (_caso, caminho, cobra, nada) => {
  // The high count makes the reading fail however often the screen repeats it during the test.
  if (caminho) servico.ajustar({ caminho, status: 500, vezes: 99 });
  const estado = estadoDaEmpresa(servico.plataforma, 'studio-aurora');
  const avaliacao_para_servico_id = idDoServico(estado, 'Pedicure');
  for (const visita of agenda(estado).agendamentos) Object.assign(visita, { avaliacao_para_servico_id });
  abrirTela('/didura');
  fireEvent.press((await screen.findAllByRole('button', { name: 'Concluir' }))[0]!);
  await escrever('Valor do atendimento', '80');
  await screen.findByText(cobra);
  // Ticking this turns the charge of 80 into none for now, and the text has to follow.
  await tocar('Cobrar junto com o serviço', 'checkbox');
  await screen.findByText(nada);
});
