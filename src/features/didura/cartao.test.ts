/*
 * Checks what the user reads and is offered around one appointment: the card's pills, the message
 * to the client, the questions before a change of status, commission, evaluation forms and
 * rescheduling. The tests call plain functions with small partial records, without drawing a
 * screen. Dates and the present moment are passed in where the wording depends on them, so those
 * results don't change with the day of the run.
 */
import type { Diduramento } from '@/services/admin/agenda';
import type { ConfiguracaoFichaServico, Ficha } from '@/services/fichas';

import { pilulasDoCartao, rotuloServico } from './cartao';
import { lerComissao, mostraComissao } from './comissao';
import { criarFaixaDias } from './datasAgenda';
import {
  aberturaDaFicha,
  inicioAposAvaliacao,
  linhaAvaliacao,
  ofertaAposAvaliacao,
  servicosLigadosAFichas,
} from './fichas';
import { montarLinkWhatsapp, perguntaCancelar, perguntaConfirmar, textoStatusAlterado } from './mensagens';
import {
  contratoDoServico,
  escolhaInicial,
  horaNoDia,
  horaPorVer,
  montarReagendamento,
  resolverQuando,
} from './reagendar/escolha';

const agendamento = (campos: Partial<Diduramento>) => ({ id: 1, ...campos }) as Diduramento;

test('the card tells package, series, deposit and payment, each in its own words', () => {
  // Amounts are formatted with a non-breaking space. Turning each blank into a plain one lets the
  // expected texts be typed normally.
  const textos = (campos: Partial<Diduramento>) =>
    pilulasDoCartao(agendamento(campos)).map(({ texto }) => texto.replace(/\s/g, ' '));
  // A deposit of 0 gives no pill, even when its status says it is awaited. With a package the form
  // of payment isn't shown: "pix" leaves no trace. A package without a quantity counts as one
  // credit, and without a movement as reserved. A payment status that isn't recognised reads as
  // "Não informado".
  const casos: [Partial<Diduramento>, string[]][] = [
    [{}, []],
    [{ sinal_valor_calculado: 0, sinal_status: 'aguardando' }, []],
    [
      { pacote_utilizado: 1, pacote_movimento_tipo: 'consumo', pacote_quantidade: 2, forma_pagamento: 'pix' },
      ['Pacote de serviços · 2 créditos consumidos'],
    ],
    [{ cliente_pacote_id: 3, pacote_nome: 'Clube' }, ['Clube · 1 crédito reservado']],
    [
      {
        recorrencia_id: 9,
        recorrencia_numero: 2,
        recorrencia_total: 12,
        recorrencia_modelo_cobranca: 'pagamento_unico',
      },
      ['Recorrência 2/12', 'Recorrência · Pendente'],
    ],
    [{ sinal_valor_calculado: '80', sinal_status: 'cancelado' }, ['Sinal cancelado · R$ 80,00']],
    [{ forma_pagamento: 'cartao_credito' }, ['Pgto · Crédito']],
    [{ pagamento_status: 'PAGO' }, ['Pgto · Pago']],
    [{ pagamento_status: 'parcial' }, ['Pgto · Não informado']],
  ];
  for (const [campos, esperado] of casos) expect(textos(campos)).toEqual(esperado);
  // Names are trimmed and empty ones skipped, so no stray plus sign appears.
  const servicos = [{ nome: ' Corte ' }, { nome: '' }, { nome: 'Escova' }];
  expect(rotuloServico(agendamento({}), { didura_multi_servicos_v2: { servicos } })).toBe('Corte + Escova');
});

test('the message to the client carries a readable date and reaches the right number', () => {
  const faixaDias = criarFaixaDias('2026-03-18');
  // Decoding the link lets the expected message be written as the client will read it.
  const mensagem = (campos: Partial<Diduramento>, dataDidura: string, todosOsDias = false) => {
    const alvo = agendamento({
      cliente_telefone: '(55) 99812-3047',
      data_agendamento: dataDidura,
      ...campos,
    });
    return decodeURIComponent(montarLinkWhatsapp(alvo, { dataDidura, todosOsDias, faixaDias }));
  };
  // The client's area code is 55, the same digits as the country code. The country code must still
  // be put in front, so the number starts with 5555.
  const base = { cliente_nome: 'Ana', servico_nome: 'Escova', hora_agendamento: '09:30:00' };
  expect(mensagem(base, '2026-03-20')).toBe(
    'https://wa.me/5555998123047?text=Olá Ana, tudo bem? Estou entrando em contato sobre seu agendamento de Escova ' +
      'em sexta-feira, 20 de março de 2026 às 09:30.',
  );
  // A date beyond the strip of days is written in short form, and so is any date while all days
  // are listed. A phone without digits gives no link at all.
  expect(mensagem(base, '2026-05-20')).toContain(' em 20/05/2026 às ');
  expect(mensagem(base, '2026-03-20', true)).toContain(' em 20/03/2026 às ');
  expect(mensagem({ cliente_telefone: 'sem' }, '2026-03-20')).toBe('');
});

test('a deposit is named only when one was asked for', () => {
  const comSinal = agendamento({ sinal_status: 'Aguardando', sinal_valor_calculado: 80 });
  // The status alone isn't enough: with an amount of 0 the wording is that of an appointment
  // without a deposit.
  const semValor = agendamento({ sinal_status: 'aguardando', sinal_valor_calculado: 0 });
  expect(perguntaConfirmar(comSinal).confirmarTexto).toBe('Sinal recebido');
  expect(perguntaConfirmar(semValor).mensagem).toBe(
    'Deseja confirmar o atendimento de este cliente?\n\n' +
      'Isso não registra o pagamento. Se já atendeu, toque em "Concluir".',
  );
  const deHoje = agendamento({ data_agendamento: '2026-03-18', hora_agendamento: '10:30:00' });
  // The appointment is at 10:30. Asked at 10:00, the question leaves out the hint about
  // concluding; asked at 11:00, it carries it. The moment is an argument so that both sides can be
  // tested.
  const perguntadoAs = (hora: number) => perguntaConfirmar(deHoje, new Date(2026, 2, 18, hora)).mensagem;
  expect([10, 11].map((hora) => perguntadoAs(hora).includes('Isso não registra'))).toEqual([false, true]);
  expect(perguntaConfirmar(comSinal).mensagem).not.toContain('Isso não registra');
  // The second argument is today. An appointment of the same day is cancelled without naming a
  // date, and one of another day gets "em 24/03".
  const cancelar = (campos: Partial<Diduramento>) =>
    perguntaCancelar(agendamento({ cliente_nome: 'Ana', ...campos }), '2026-03-18').mensagem;
  expect(
    cancelar({ sinal_status: 'aguardando', sinal_valor_calculado: 80, data_agendamento: '2026-03-18' }),
  ).toBe('Deseja cancelar o atendimento de Ana?\n\nEsse horário deve voltar para a agenda?');
  // A deposit already received is named with its amount, whereas the awaited one above isn't
  // mentioned. The escaped character is the non-breaking space that the currency format puts after
  // the symbol.
  expect(cancelar({ data_agendamento: '2026-03-24', sinal_status: 'pago', sinal_valor_calculado: 80 })).toBe(
    'Deseja cancelar o atendimento de Ana em 24/03?\n\n' +
      'Sinal já recebido: R$\u00a080,00.\n\n' +
      'Esse horário deve voltar para a agenda?',
  );
  expect(textoStatusAlterado('confirmado', comSinal)).toMatch(/^Sinal confirmado/);
  expect(textoStatusAlterado('confirmado', semValor)).toBe('Diduramento confirmado com sucesso.');
});

test('commission figures come from whichever field holds them', () => {
  // A received amount of 0 is a real figure: it wins over the 9 in pago_mes. The amount due is
  // missing from mes_atual, so it comes from pendente_mes.
  expect(
    lerComissao({ pendente_mes: { total: 80 }, mes_atual: { recebido: 0 }, pago_mes: { total: 9 } }),
  ).toEqual({
    aReceber: 80,
    recebido: 0,
  });
  expect(lerComissao({ pendente: { total: 5 }, pago: { total: 9 } })).toEqual({ aReceber: 5, recebido: 9 });
  // Commission stays hidden when nothing points to it. A flag, a percentage given as text or an
  // existing figure is each enough, and the figure counts even against a "não".
  expect(mostraComissao({}, null)).toBe(false);
  expect(mostraComissao({ comissao_produto_ativa: 'Sim' }, null)).toBe(true);
  expect(mostraComissao({}, { config: { comissaoServicoPercentual: '12' } })).toBe(true);
  expect(mostraComissao({ comissionado: 'não' }, { pendente: { total: 5 } })).toBe(true);
});

test('evaluation forms: which appointments have one, and which form opens', () => {
  // Service 1 demands no form, but its evaluation is done as service 7. Service 2 demands one and
  // has no separate evaluation service. The cases below turn on this difference.
  const exigencias = [
    { servico_id: 1, avaliacao_exigencia: 'nenhuma', servico_avaliacao_id: 7 },
    { servico_id: 2, avaliacao_exigencia: 'obrigatoria', servico_avaliacao_id: null },
  ] as ConfiguracaoFichaServico[];
  const ligados = servicosLigadosAFichas(exigencias);
  const linha = (campos: Partial<Diduramento>) =>
    linhaAvaliacao(agendamento({ cliente_id: 3, ...campos }), ligados);
  // The evaluation service itself offers the form. A validated evaluation still has its line but
  // nothing left to do, and without a client there is no line, since cliente_id is 0.
  expect(linha({ servico_id: 7 })).toEqual({ selo: null, acao: 'Ficha de avaliação' });
  expect(linha({ servico_id: 1, avaliacao_status: 'validada' })).toMatchObject({ acao: null });
  expect(linha({ servico_id: 1, avaliacao_status: 'outro' })).toBeNull();
  expect(linha({ servico_id: 1, avaliacao_para_servico_id: 2 })?.acao).toBe('Preencher ficha');
  expect(linha({ servico_id: 7, cliente_id: 0 })).toBeNull();

  // Two services are booked and only the second demands a form, so the new form has to be for
  // service 2 although the appointment's main service is 1.
  const varios = { didura_multi_servicos_v2: { servicos: [{ servico_id: 1 }, { servico_id: 2 }] } };
  const alvo = agendamento({ cliente_id: 3, servico_id: 1, personalizacao_snapshot_json: varios });
  const fichas = [
    { id: 1, status: 'cancelada' },
    { id: 2, status: 'concluida' },
    { id: 3, status: 'rascunho' },
  ] as Ficha[];
  // The draft is opened rather than the concluded form before it. When the cancelled one is all
  // there is, a new form is started.
  expect(aberturaDaFicha(alvo, fichas, exigencias)).toEqual({ tipo: 'abrir', fichaId: 3 });
  expect(aberturaDaFicha(alvo, fichas.slice(0, 1), exigencias)).toMatchObject({ tipo: 'nova', servicoId: 2 });
  const reprovada = { id: 1, status: 'concluida', resultado: 'necessita_preparo' } as Ficha;
  const oferta = (avaliacao_exigencia: string) => {
    // The same failed result is tried with both levels of requirement: "obrigatoria" ends with the
    // self-declaration, while "recomendada" says that the service may be booked all the same.
    const dela = [{ servico_id: 9, avaliacao_exigencia }] as ConfiguracaoFichaServico[];
    return ofertaAposAvaliacao({ ...alvo, avaliacao_para_servico_id: 9 }, reprovada, 'Mechas', dela).mensagem;
  };
  expect(oferta('obrigatoria')).toMatch(
    /Resultado: Necessita preparo\.\n\nO resultado não .*a autodeclaração\.$/,
  );
  expect(oferta('recomendada')).toMatch(
    / A avaliação é só recomendada: o serviço pode ser agendado assim mesmo\.$/,
  );
  // With whoever did the evaluation, not with whom it was booked.
  expect(inicioAposAvaliacao({ ...alvo, profissional_id: 2 }, 9).profissionalId).toBe(9);
});

test('rescheduling proposes a day and a time until the user has chosen', () => {
  const alvo = agendamento({
    servico_id: 4,
    profissional_id: 2,
    data_agendamento: '2026-03-19',
    hora_agendamento: '14:00:00',
    duracao_contratada_minutos: 75,
    personalizacao_snapshot_json: '{"configuracao_id":8}',
  });
  // The number and the weekday are display texts that these cases don't check, so they stay empty.
  const dia = (iso: string, ...horarios: string[]) => ({ iso, numero: '', semana: '', horarios });
  const dias = [dia('2026-03-18', '16:00'), dia('2026-03-19', '09:00', '14:00')];
  const contexto = { papel: 'admin', profissionalId: 0, dataDidura: '2026-03-18' } as const;
  const escolha = escolhaInicial(alvo, { ...contexto, profissionais: [{ id: 2 }] });
  // Nobody who has left the team is proposed.
  expect(escolhaInicial(alvo, { ...contexto, profissionais: [{ id: 3 }] }).profissionalId).toBeNull();

  // The appointment's own day and time are proposed while they are on offer. If its day isn't
  // among those found, the first day and its first time are.
  expect(resolverQuando(escolha, dias, alvo)).toEqual({ data: '2026-03-19', hora: '14:00' });
  expect(resolverQuando(escolha, dias.slice(0, 1), alvo)).toEqual({ data: '2026-03-18', hora: '16:00' });
  // "Thursday, same time".
  expect(horaNoDia(dia('2026-03-26', '09:00', '14:00'), alvo)).toBe('14:00');
  // While the search goes on, no other day stands in for one that it may still find.
  const outra = { ...escolha, data: '2026-03-17' };
  // With the 18th as the last argument and only that day found, no time is proposed yet. With the
  // 20th, and both days found, the appointment's own 19th comes up at 14:00.
  expect(resolverQuando(outra, dias.slice(0, 1), alvo, '2026-03-18').hora).toBe('');
  expect(resolverQuando(outra, dias, alvo, '2026-03-20')).toEqual({ data: '2026-03-19', hora: '14:00' });
  // What the app has chosen comes into view, unless it is the appointment's own time; the user's own choice scrolls nothing.
  const porVer = (mais: object, data: string, hora: string) =>
    horaPorVer({ ...escolha, ...mais }, { data, hora }, alvo);
  expect(porVer({}, '2026-03-19', '14:00')).toBe('');
  expect(porVer({}, '2026-03-19', '09:00')).not.toBe('');
  // Here the touched day is the one shown, so its 09:00 was picked by the app and is brought into
  // view. In the next case no day was touched, and the time counts as the user's.
  expect(porVer({ hora: '09:00', diaTocado: '2026-03-20' }, '2026-03-20', '09:00')).not.toBe('');
  expect(porVer({ hora: '10:00', diaTocado: '' }, '2026-03-20', '10:00')).toBe('');
  // A day outside the list is kept as chosen. The empty text means that no time is chosen, so none
  // is filled in and no rescheduling can be built from it.
  const outroDia = { ...escolha, data: '2026-05-02', hora: '' };
  expect(resolverQuando(outroDia, dias, alvo)).toEqual({ data: '2026-05-02', hora: '' });
  expect(montarReagendamento(outroDia, { data: '2026-05-02', hora: '' })).toBeNull();
  // Also there its own time counts again once another service or professional was chosen.
  const doCalendario = { ...outroDia, hora: null, diaTocado: '2026-05-02' };
  for (const achados of [dias, []]) expect(resolverQuando(doCalendario, achados, alvo).hora).toBe('14:00');
  const bloqueando = { ...escolha, bloquearAnterior: true };
  // Blocking the old time is passed on as chosen, and a time in the past isn't allowed unless
  // asked for.
  expect(montarReagendamento(bloqueando, { data: '2026-03-19', hora: '14:00' })).toMatchObject({
    servico_id: 4,
    profissional_id: 2,
    bloquear_horario_anterior: true,
    permitir_horario_retroativo: false,
  });
  // The same service keeps its contracted configuration and its 75 minutes, even with an empty
  // catalogue. Another service drops the configuration, which belonged to the old one, and takes
  // its 45 minutes from the catalogue.
  expect(contratoDoServico(alvo, 4, [])).toEqual({ configuracaoId: 8, duracaoMinutos: 75 });
  expect(contratoDoServico(alvo, 5, [{ id: 5, duracao_minutos: 45 }])).toEqual({
    configuracaoId: null,
    duracaoMinutos: 45,
  });
});
