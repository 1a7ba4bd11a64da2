/** @jest-environment node */
import { usarServico } from '../../../local-service/paraTestes';
import {
  atualizarStatusDiduramentoAdminMobile,
  atualizarStatusDiduramentoDiduraProfissionalMobile,
  buscarBeneficiosFidelidadeConclusaoAdminMobile,
  concluirDiduramentoAdminMobile,
  criarDiduramentoAdminMobile,
  criarDiduramentoDiduraProfissionalMobile,
  criarRecorrenciaDiduraAdminMobile,
  listarClientesDiduraProfissionalMobile,
  listarDiduramentosAdminMobile,
  listarDiduramentosDiduraProfissionalMobile,
  listarPacotesClienteDiduraProfissionalMobile,
  listarProfissionaisDiduraProfissionalMobile,
  previsualizarRecorrenciaDiduraAdminMobile,
  reagendarDiduramentoAdminMobile,
  type ConclusaoDiduramento,
  type NovoDiduramento,
  type RecorrenciaDiduramento,
} from './agenda';
import {
  buscarDisponibilidadeDiduraAdminMobile,
  buscarDisponibilidadeDiduraProfissionalMobile,
  type ErroDisponibilidade,
} from './disponibilidade';

/**
 * The slashes on both sides are deliberate: the paths expected below have none doubled, so the
 * calls have to cope with them.
 */
const SLUG = '/studio-aurora/';
const HOJE = '2025-12-17';
const AMANHA = '2025-12-18';
const ADMIN = '/studio-aurora/mobile-admin';

/**
 * The service starts at 10:07 on `HOJE`, which makes the 16th a past day and `AMANHA` wholly in
 * the future.
 */
const servico = usarServico({ agora: '2025-12-17T10:07' });
const { token: admin } = servico.sessao('admin');
const { token: rafael } = servico.sessao('profissional');

// Gives back the console methods that the availability test silences, even when that test fails
// halfway.
afterEach(() => jest.restoreAllMocks());

/**
 * A complete, valid booking that the tests spread and override. Services 1 and 2 together are
 * expected to cost 180 and last 105 minutes.
 */
const NOVO: NovoDiduramento = {
  nome: 'Mariana Alves',
  telefone: '11987654321',
  data_nascimento: null,
  servico_id: 1,
  servicos_ids: [1, 2],
  duracao_total_ajustada_minutos: null,
  profissional_id: 1,
  data_agendamento: AMANHA,
  hora_agendamento: '09:00',
  observacoes: '',
  permitir_horario_retroativo: false,
  cliente_nao_identificado: false,
  notificar_cliente: true,
  cliente_id_admin: 1,
  servico_configuracao_id: null,
  servicos_configuracoes: [],
  cliente_pacote_id: null,
  coberturas_pacote: [],
  avaliacao_autodeclarada: false,
  avaliacao_para_servico_id: null,
};

/**
 * A conclusion that adds up: its one payment of 180 equals the value of the services done. Tests
 * replace `pagamentos` to break or split that sum.
 */
const CONCLUSAO: ConclusaoDiduramento = {
  forma_pagamento: 'pix',
  parcelas: 1,
  valor_pago: 180,
  pagamentos: [{ forma_pagamento: 'pix', valor: 180, parcelas: 1, data_vencimento: null }],
  observacao_pagamento: null,
  servicos_realizados_ids: [1, 2],
  valor_servicos_realizados: 180,
  profissional_realizado_id: 1,
  pagamento_pacote: false,
  fidelidade_resgate_id: null,
  fidelidade_resgates_ids: [],
  avaliacao_solicitar: true,
  avaliacao_tipo: 'google',
  abatimento_avaliacao_id: null,
  abatimento_avaliacao_valor: null,
  avaliacao_cobrar_junto: false,
  vale_presente_codigo: null,
  vale_presente_valor: null,
};

/**
 * Free starting times for service 1 with professional 1. The extras are spread last, so they can
 * add to the query or replace its fields.
 */
const livres = async (data: string, extras = {}) =>
  (
    await buscarDisponibilidadeDiduraAdminMobile(SLUG, admin, {
      data,
      servico_id: 1,
      profissional_id: 1,
      ...extras,
    })
  ).horarios;

/** Tomorrow without its sample appointments. */
const limparAmanha = async () => {
  for (const a of await listarDiduramentosAdminMobile(SLUG, admin, AMANHA)) {
    // Only appointments still open are cancelled. The flag sent along matters: a cancelled
    // appointment can go on holding its slot, and the tests need the day free.
    if (!['cancelado', 'concluido'].includes(String(a.status))) {
      await atualizarStatusDiduramentoAdminMobile(SLUG, admin, a.id, 'cancelado', {
        bloqueia_horario: false,
      });
    }
  }
};

// Follows one appointment through its life: booked at 09:00, moved to 15:00 while the old time
// stays blocked, then cancelled with its time given back. Each step relies on the one before.
test('a booking takes its whole length, and frees or keeps it when it is moved or cancelled', async () => {
  await limparAmanha();
  expect(await livres(AMANHA)).toEqual(expect.arrayContaining(['08:00', '09:00', '10:30', '13:30']));
  expect(await livres(AMANHA)).not.toContain('12:00');

  const { agendamento } = await criarDiduramentoAdminMobile(SLUG, admin, NOVO);
  // `NOVO` names no origin, so the "admin_manual" in the request body was filled in by the
  // creating function.
  expect(servico.pedidos.at(-1)?.corpo).toMatchObject({
    origem_agendamento: 'admin_manual',
    permitir_horario_retroativo: false,
  });
  expect(agendamento).toMatchObject({
    cliente_id: 1,
    valor_servico: 180,
    duracao_contratada_minutos: 105,
    status: 'agendado',
  });
  // The assertion above has already failed if there is no appointment; the 0 merely satisfies the
  // type.
  const id = agendamento?.id ?? 0;
  // The booking runs 105 minutes from 09:00 to 10:45. A start at 08:30 is expected to be gone as
  // well, although it lies before the booking, while 11:00 comes after its end.
  expect(await livres(AMANHA)).not.toEqual(expect.arrayContaining(['08:30']));
  expect(await livres(AMANHA)).toContain('11:00');
  // Leaving the appointment itself out of the count offers its own time again, which is what
  // moving it requires.
  expect(await livres(AMANHA, { ignorar_agendamento_id: id })).toContain('09:00');
  // 10:00 falls inside 09:00 to 10:45, so the service has to refuse it as a conflict.
  await expect(
    criarDiduramentoAdminMobile(SLUG, admin, { ...NOVO, hora_agendamento: '10:00' }),
  ).rejects.toMatchObject({ status: 409 });

  // With `bloquear_horario_anterior` the time that is left stays taken, so 09:00 must still be
  // missing after the move.
  const novo = { servico_id: 1, profissional_id: 1, data_agendamento: AMANHA, hora_agendamento: '15:00' };
  await reagendarDiduramentoAdminMobile(SLUG, admin, id, {
    ...novo,
    bloquear_horario_anterior: true,
    permitir_horario_retroativo: false,
  });
  expect(await livres(AMANHA)).not.toContain('09:00');
  // Cancelling without blocking frees the time the appointment holds now, 15:00.
  await atualizarStatusDiduramentoAdminMobile(SLUG, admin, id, 'cancelado', { bloqueia_horario: false });
  expect(await livres(AMANHA)).toContain('15:00');
});

// The refused attempt comes first on purpose: the same appointment must still be open for the
// valid conclusion after it, and closed for the third.
test('a conclusion books the money once and can be neither short nor repeated', async () => {
  const daMariana = (await listarDiduramentosAdminMobile(SLUG, admin, HOJE)).find((a) => a.cliente_id === 1);
  const id = daMariana?.id ?? 0;
  // 100 paid against services worth 180 is too little, hence the 422.
  const curto = [{ forma_pagamento: 'pix', valor: 100, parcelas: 1, data_vencimento: null }];
  await expect(
    concluirDiduramentoAdminMobile(SLUG, admin, id, { ...CONCLUSAO, pagamentos: curto }),
  ).rejects.toMatchObject({ status: 422 });

  // The 80 missing from the 100 go on credit, so both parts make up 180. The due date has to come
  // back on the receivable that the service opens for this part.
  const fiado = { forma_pagamento: 'fiado', valor: 80, parcelas: 1, data_vencimento: '2026-01-10' };
  const resposta = await concluirDiduramentoAdminMobile(SLUG, admin, id, {
    ...CONCLUSAO,
    pagamentos: [...curto, fiado],
  });
  expect(resposta).toMatchObject({
    pagamento: { valor_fiado: 80, contas_receber_fiado: [{ data_vencimento: '2026-01-10' }] },
    avaliacao: { disponivel: true, tipo: 'google' },
  });
  // The body is valid by itself; what is refused is concluding the same appointment a second time.
  await expect(concluirDiduramentoAdminMobile(SLUG, admin, id, CONCLUSAO)).rejects.toMatchObject({
    status: 409,
  });
});

// Runs from the refusal to a paid deposit: the booking fails without an evaluation, passes once
// the client declares one, and its deposit counts as paid when the appointment is confirmed.
test('a service that asks for an evaluation is refused with what is pending', async () => {
  const mechas = {
    ...NOVO,
    servico_id: 9,
    servicos_ids: [9],
    servico_configuracao_id: 91,
    cliente_id_admin: 60,
  };
  // The error carries a code and the pending services as data, so a caller can tell this refusal
  // from others without reading its message.
  await expect(criarDiduramentoAdminMobile(SLUG, admin, mechas)).rejects.toMatchObject({
    code: 'AVALIACAO_OBRIGATORIA_PENDENTE',
    data: { avaliacao: { itens: [{ servico_id: 9 }] } },
  });
  await limparAmanha();
  const declarado = { ...mechas, avaliacao_autodeclarada: true };
  const { agendamento } = await criarDiduramentoAdminMobile(SLUG, admin, declarado);
  expect(agendamento).toMatchObject({ sinal_valor_calculado: 80, sinal_status: 'aguardando' });
  // An object would turn into "[object Object]" here, so this also pins down that the snapshot
  // arrives as text.
  expect(String(agendamento?.personalizacao_snapshot_json)).toContain('Técnica');
  await atualizarStatusDiduramentoAdminMobile(SLUG, admin, agendamento?.id ?? 0, 'confirmado');
  // Read again from the list, because `agendamento` is still the record as it was when created,
  // with its deposit awaited.
  const [depois] = (await listarDiduramentosAdminMobile(SLUG, admin, AMANHA)).filter(
    (a) => a.cliente_id === 60,
  );
  expect(depois).toMatchObject({ status: 'confirmado', sinal_status: 'pago' });
});

// Uses one series three ways: previewed, refused as a whole, then created in part. The monthly
// rule is only previewed.
test('a series tells its conflicts first and creates only what is free when asked to', async () => {
  await limparAmanha();
  // The custom dates decide how many occurrences there are: three are counted below although
  // `quantidade_ocorrencias` says 12. The total is sent as text with a decimal comma and comes
  // back as the number 300.
  const serie: RecorrenciaDiduramento = {
    ...NOVO,
    servicos_ids: [1],
    tipo_recorrencia: 'personalizada',
    data_inicio: AMANHA,
    hora_padrao: '09:00',
    intervalo: 1,
    quantidade_ocorrencias: 12,
    data_fim: null,
    dia_mes: null,
    dias_semana: [],
    ocorrencias_personalizadas: [
      { data: AMANHA, hora: '09:00' },
      { data: AMANHA, hora: '12:30' },
      { data: AMANHA, hora: '16:00' },
    ],
    modelo_valor: 'personalizado',
    modelo_cobranca: 'por_atendimento',
    nome_plano: null,
    valor_total_contratado: '300,00',
    data_vencimento: AMANHA,
    criar_apenas_disponiveis: false,
    pacote_creditos_usar: 0,
  };
  expect(await previsualizarRecorrenciaDiduraAdminMobile(SLUG, admin, serie)).toMatchObject({
    total_solicitado: 3,
    total_disponivel: 2,
    total_conflitos: 1,
    valores: { valor_total_contratado: 300 },
  });
  // Without `criar_apenas_disponiveis` a single conflict refuses the whole series.
  await expect(criarRecorrenciaDiduraAdminMobile(SLUG, admin, serie)).rejects.toMatchObject({ status: 409 });
  const criada = await criarRecorrenciaDiduraAdminMobile(SLUG, admin, {
    ...serie,
    criar_apenas_disponiveis: true,
  });
  // Two created occurrences also show that the refused attempt left nothing behind, since it would
  // have taken these very times.
  expect(criada.ocorrencias_criadas).toHaveLength(2);
  // Day 31 doesn't exist in February, so the third date falls back to the 28th instead of running
  // over into March.
  const mensal = {
    ...serie,
    tipo_recorrencia: 'mensal',
    data_inicio: '2025-12-31',
    dia_mes: 31,
    quantidade_ocorrencias: 3,
  };
  expect(await previsualizarRecorrenciaDiduraAdminMobile(SLUG, admin, mensal)).toMatchObject({
    ocorrencias: [{ data: '2025-12-31' }, { data: '2026-01-31' }, { data: '2026-02-28' }],
  });
});

// The limits come from the session: the token decides whose agenda is read and written, whatever
// the body says.
test('a professional sees and books their own agenda alone', async () => {
  const meus = await listarDiduramentosDiduraProfissionalMobile(SLUG, rafael, HOJE);
  expect(meus.map((a) => a.cliente_nome)).toContain('João Pedro Martins');
  // Comparing sets asks for professional 2 alone and also fails on an empty list.
  expect(new Set(meus.map((a) => a.profissional_id))).toEqual(new Set([2]));
  const [eu] = await listarProfissionaisDiduraProfissionalMobile(SLUG, rafael);
  expect(eu?.foto_url).toBe(`${servico.url}/studio-aurora/assets/uploads/profissionais/rafael-lima.svg`);

  // The 16th is already past and `NOVO` doesn't allow past times, so this passes only because the
  // professional's function sets that permission itself.
  const retroativo = { ...NOVO, servico_id: 4, servicos_ids: [4], data_agendamento: '2025-12-16' };
  const { agendamento } = await criarDiduramentoDiduraProfissionalMobile(SLUG, rafael, {
    ...retroativo,
    hora_agendamento: '06:00',
  });
  // The body asked for professional 1, yet the booking belongs to the one signed in.
  expect(agendamento?.profissional_id).toBe(2);
  const deOutro = (await listarDiduramentosAdminMobile(SLUG, admin, HOJE)).find(
    (a) => a.profissional_id === 1,
  );
  // Another's appointment is answered like one that doesn't exist, with 404 rather than a refusal.
  await expect(
    atualizarStatusDiduramentoDiduraProfissionalMobile(SLUG, rafael, deOutro?.id ?? 0, 'confirmado'),
  ).rejects.toMatchObject({ status: 404 });
});

test('availability takes the older path after a 404 alone, and tells what failed without the token', async () => {
  const aviso = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const nota = jest.spyOn(console, 'info').mockImplementation(() => {});
  const consulta = { data: AMANHA, servico_id: 1, profissional_id: 1, servico_configuracao_id: 7 };
  const pedir = () => buscarDisponibilidadeDiduraAdminMobile(SLUG, admin, consulta);
  const caminhos = () => servico.pedidos.map((p) => p.caminho.replace(ADMIN, ''));

  servico.ajustar({ caminho: '/disponibilidade', status: 404 });
  // The accepted shapes are a text with seconds and an object with `hora` or `horario`. "9:00"
  // without its leading zero and null are dropped, which leaves three times.
  const vagas = ['09:00:00', { hora: '09:30' }, { horario: '10:00:00' }, '9:00', null];
  const horarios = ['09:00', '09:30', '10:00'];
  servico.ajustar({ caminho: '/didura-disponibilidade', status: 200, corpo: vagas });
  await expect(pedir()).resolves.toMatchObject({ horarios, servico_id: 1, data: AMANHA });
  expect(caminhos()).toEqual(['/disponibilidade', '/didura-disponibilidade']);
  // The ids also travel under camel-case names, and as text, as anything in a query does.
  expect(servico.pedidos[0]?.query).toMatchObject({
    servicoId: '1',
    profissionalId: '1',
    configuracaoId: '7',
  });
  expect(nota).toHaveBeenCalledTimes(1);

  // Emptied so that the paths compared next belong to the following request alone.
  servico.pedidos = [];
  servico.ajustar({ caminho: '/disponibilidade', status: 500, corpo: { error: 'Fora do ar' } });
  // A call that succeeds by mistake gives null here, and the assertion on the error then fails.
  const erro: ErroDisponibilidade = await pedir().then(
    () => null as never,
    (e) => e,
  );
  expect(erro).toMatchObject({ message: 'Fora do ar', status: 500, endpoint: `${ADMIN}/disponibilidade` });
  // A 500 is no sign of a missing path, so the older one must not be tried.
  expect(caminhos()).toEqual(['/disponibilidade']);
  expect(JSON.stringify([erro, aviso.mock.calls])).not.toContain(admin);

  servico.ajustar({ caminho: '/disponibilidade', status: 404 });
  await expect(
    buscarDisponibilidadeDiduraProfissionalMobile(SLUG, rafael, { data: AMANHA, servico_id: 3 }),
  ).rejects.toMatchObject({ status: 404 });
  // The exact match shows that a professional and a configuration that weren't given leave no
  // empty entries in the query.
  expect(servico.pedidos.at(-1)?.query).toEqual({ data: AMANHA, servico_id: '3', servicoId: '3' });
  // The list may also come wrapped in an object, under `disponiveis`.
  servico.ajustar({ caminho: '/disponibilidade', status: 200, corpo: { disponiveis: vagas } });
  await expect(
    buscarDisponibilidadeDiduraProfissionalMobile(SLUG, rafael, { data: AMANHA, servico_id: 3 }),
  ).resolves.toMatchObject({ horarios });
});

test('optional values are left out of requests', async () => {
  const { id = 0 } =
    (await listarDiduramentosAdminMobile(SLUG, admin, HOJE)).find((a) => a.cliente_id === 1) ?? {};
  const beneficios = (valor?: number) =>
    buscarBeneficiosFidelidadeConclusaoAdminMobile(SLUG, admin, id, [1], valor);
  // -1 is no price and is left out like a missing value, while 0 is a real one and has to be sent.
  await beneficios(-1);
  await beneficios();
  await beneficios(0);
  // A search of blanks alone counts as no search.
  await listarClientesDiduraProfissionalMobile(SLUG, rafael, '  ');
  await listarPacotesClienteDiduraProfissionalMobile(SLUG, rafael, 1, false);
  // The last five requests stand in the order of the calls above, each awaited before the next.
  // `false` must arrive as "0", not vanish like an absent value.
  expect(servico.pedidos.slice(-5).map((p) => [p.corpo, p.query])).toEqual([
    [{ servicos_realizados_ids: [1] }, {}],
    [{ servicos_realizados_ids: [1] }, {}],
    [{ servicos_realizados_ids: [1], valor_servicos_realizados: 0 }, {}],
    [{}, {}],
    [{}, { incluir_encerrados: '0' }],
  ]);
});
