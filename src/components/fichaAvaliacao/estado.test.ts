/*
 * Runs the form's reducer, its payload and its rules on plain data, with no rendering and no
 * server. Most tests fold a list of events into a state and look at the result: depois starts from
 * ESTADO_INICIAL, aberta from a form that was just opened. The fixtures are shared by the tests,
 * which works because the reducer returns new objects and leaves its input alone. The test of the
 * save queue is the exception: it uses real timers.
 */
import type { ConfiguracaoFichaServico, Ficha, ModeloFicha } from '@/services/fichas';

import {
  ESTADO_INICIAL,
  payloadRascunho,
  reduzirFicha,
  temEdicoesPorSalvar,
  type EventoFicha,
} from './estado';
import { gravacoes } from './gravacoes';
import {
  conferirDigitado,
  obrigatoriasRespondidas,
  servicosOferecidos,
  textoEstimativa,
  valorIlegivel,
} from './regras';

/**
 * Only the ids matter to these tests, hence the cast. Model 9, used further down, is missing on
 * purpose.
 */
const modelos = [{ id: 1 }, { id: 2 }] as ModeloFicha[];
/**
 * By default a service asks for no evaluation and has no model; mais overrides that.
 */
const config = (servico_id: number, mais: Partial<ConfiguracaoFichaServico>) =>
  ({
    servico_id,
    avaliacao_exigencia: 'nenhuma',
    ficha_modelo_id: null,
    ...mais,
  }) as ConfiguracaoFichaServico;
/**
 * Service 10 asks for nothing, 11 demands model 2, and 12 recommends it with 13 as its evaluation
 * service.
 */
const configServicos = [
  config(10, {}),
  config(11, { avaliacao_exigencia: 'obrigatoria', ficha_modelo_id: 2 }),
  config(12, { avaliacao_exigencia: 'recomendada', ficha_modelo_id: 2, servico_avaliacao_id: 13 }),
  // Its model was deactivated.
  config(14, { avaliacao_exigencia: 'obrigatoria', ficha_modelo_id: 9 }),
];
/**
 * Its service 11 is the one in catalogo, so opening this draft also brings in a price and a
 * duration.
 */
const rascunho: Ficha = { id: 5, status: 'rascunho', servico_id: 11, respostas: { '7': 'sim' } };
const catalogo = [{ id: 11, preco: '110.50', duracao_minutos: 45 }];

const depois = (...eventos: EventoFicha[]) => eventos.reduce(reduzirFicha, ESTADO_INICIAL);
const aberta = (ficha: Ficha, ...eventos: EventoFicha[]) =>
  depois({ tipo: 'aplicar', ficha, catalogo }, ...eventos);

test('a new form starts with the service and the model that the opener means', () => {
  const inicio = (servicoId: number | null) => {
    const abertura = { tipo: 'nova', clienteId: 1, clienteNome: '', servicoId } as const;
    // 'listas' has to come before 'preparar', which picks from the models and settings already in
    // the state.
    const { servicoSelecionado, modeloSelecionado } = depois(
      { tipo: 'listas', modelos, configServicos },
      { tipo: 'preparar', abertura, avaliadorId: 3 },
    );
    // The chosen service, the chosen model, and the first service on offer.
    return [
      servicoSelecionado,
      modeloSelecionado,
      servicosOferecidos(configServicos, abertura)[0]?.servico_id,
    ];
  };
  expect(inicio(11)).toEqual([11, 2, 11]);
  // 13 is the evaluation service of 12, so the choice lands on 12 with its model 2.
  expect(inicio(13)).toEqual([12, 2, 12]);
  // Service 10 asks for no evaluation: none is selected, the first model is taken, and the offer
  // begins with 11.
  expect(inicio(10)).toEqual([null, 1, 11]);
  expect(inicio(null)).toEqual([null, 1, 11]);
  // The service stays chosen although its model 9 is gone, and model 1 doesn't step in for it.
  expect(inicio(14)).toEqual([14, null, 11]);
});

test('a deactivated model is replaced by none, until one is chosen', () => {
  const escolher = (escolhas: Extract<EventoFicha, { tipo: 'escolher' }>['escolhas']) =>
    ({ tipo: 'escolher', escolhas }) as const;
  const listas = { tipo: 'listas', modelos, configServicos } as const;
  const semModelo = depois(listas, escolher({ servicoSelecionado: 14 }));
  expect(semModelo.modeloSelecionado).toBeNull();
  // Each call starts again from semModelo, so the sequences don't affect each other.
  const seguir = (...eventos: EventoFicha[]) => eventos.reduce(reduzirFicha, semModelo).modeloSelecionado;
  // Choosing only an evaluator must not bring a model back by itself.
  expect(seguir(escolher({ avaliadorSelecionado: 3 }))).toBeNull();
  expect(seguir(escolher({ modeloSelecionado: 1 }), escolher({ avaliadorSelecionado: 3 }))).toBe(1);
  expect(seguir(escolher({ servicoSelecionado: 11 }))).toBe(2);

  const antiga: Ficha = { ...rascunho, status: 'concluida', modelo_id: 9 };
  const reavaliar = { tipo: 'reavaliar', profissionalLogado: null, modoProfissional: false } as const;
  expect(aberta(antiga, listas, reavaliar).modeloSelecionado).toBeNull();
  // With the settings missing, the re-evaluation keeps the raw id 9, and so does a second failed
  // read. Only the complete lists at the end can show that 9 is gone and turn it into null.
  const semConfigs = { ...listas, configServicos: null };
  expect(aberta(antiga, semConfigs, reavaliar, semConfigs, listas).modeloSelecionado).toBeNull();
});

// For a simple service the wording depends on whether the result is approved; for a customisable
// one it is the same either way.
test.each([
  ['nothing chosen', null, 'simples', /passam a valer nos próximos agendamentos de Mechas para esta cliente/],
  ['approved', 'aprovado', 'simples', /passam a valer nos próximos/],
  ['not approved', 'aguardando_cliente', 'simples', /só uma ficha aprovada muda os próximos/],
  ['approved, with options', 'aprovado', 'personalizavel', /de Mechas seguem as opções escolhidas/],
  ['not approved, with options', 'nao_recomendado', 'personalizavel', /seguem as opções escolhidas/],
] as const)('what becomes of the estimate: %s', (_caso, resultado, tipo_servico, texto) => {
  const ficha: Ficha = { ...rascunho, servico_nome: 'Mechas' };
  expect(textoEstimativa(ficha, resultado, [{ id: 11, tipo_servico }])).toMatch(texto);
});

test('a simple service gives the first estimate, which its drafts then carry', () => {
  // The draft has no result and no note. The outcome fields are sent because opening filled in the
  // catalogue's '110.50', which goes out as the number 110.5.
  expect(payloadRascunho(aberta({ ...rascunho, profissional_recomendado_id: 3 }))).toEqual({
    respostas: { '7': 'sim' },
    resultado: null,
    observacao_final: '',
    valor_estimado: 110.5,
    duracao_estimada_minutos: 45,
    profissional_recomendado_id: 3,
  });
  // A saved 0 is an estimate of its own and isn't replaced by the catalogue's price.
  expect(aberta({ ...rascunho, valor_estimado: 0 }).valorTexto).toBe('0,00');
  // Without a service there is nothing to estimate from, so the outcome fields stay empty and only
  // the answers go out.
  expect(payloadRascunho(aberta({ ...rascunho, servico_id: null }))).toEqual({ respostas: { '7': 'sim' } });
});

test('a number that is asked for keeps its text while it is typed, and is sent with a point', () => {
  const pergunta = { id: 7, titulo: 'Peso', ajuda: '', tipo: 'numero', obrigatoria: true, opcoes: [] };
  const salva = aberta({ ...rascunho, perguntas: [pergunta], respostas: { '7': '58.5' } });
  expect(salva.respostas['7']).toBe('58,5');
  // Gives what would be sent for the answer, and the step that the check before finishing points
  // to, undefined when nothing is wrong.
  const responder = (resposta: string) => {
    const { ficha, respostas, valorTexto, ...resto } = reduzirFicha(salva, {
      tipo: 'responder',
      perguntaId: '7',
      resposta,
    });
    expect(respostas['7']).toBe(resposta);
    return [
      payloadRascunho({ ficha, respostas, valorTexto, ...resto }).respostas['7'],
      conferirDigitado(ficha, respostas, valorTexto)?.etapa,
    ];
  };
  expect(responder('62,350')).toEqual(['62.350', undefined]);
  expect(responder('62,')).toEqual(['62', undefined]);
  // With ',00' behind it the point is read as a thousands mark; '1.200' alone, below, can't be
  // read.
  expect(responder('1.200,00')).toEqual(['1200.00', undefined]);
  // The leading zero survives, so the answer is sent as text and doesn't pass through a number.
  expect(responder('01234567890')).toEqual(['01234567890', undefined]);
  expect(responder('')).toEqual(['', undefined]);
  // What can't be read leaves the saved answer alone, and stops the finalisation.
  expect(responder('1.200')).toEqual(['58.5', 'perguntas']);
  expect(responder('abc')).toEqual(['58.5', 'perguntas']);
});

test('what was typed while a save ran stays typed and still has to be saved', () => {
  const digitada = aberta(rascunho, { tipo: 'responder', perguntaId: '7', resposta: 'nao' });
  // The count is 1 when the save leaves; the second answer raises it to 2. The reply confirms only
  // 1, so one edit is still open, and the old 'sim' in the reply doesn't undo 'nao'.
  const aoEnviar = digitada.edicoes;
  const seguinte = reduzirFicha(digitada, { tipo: 'responder', perguntaId: '8', resposta: 'Loiro' });
  const salva = reduzirFicha(seguinte, { tipo: 'salvo', ficha: rascunho, edicoes: aoEnviar });
  expect(salva.respostas).toEqual({ '7': 'nao', '8': 'Loiro' });
  expect(temEdicoesPorSalvar(salva)).toBe(true);
  expect(
    temEdicoesPorSalvar(reduzirFicha(salva, { tipo: 'salvo', ficha: rascunho, edicoes: salva.edicoes })),
  ).toBe(false);
});

test('saves of one form land in the order in which they were made, however long each takes', async () => {
  const ordem: number[] = [];
  // All three saves use key 5, the form's id, and so share one queue.
  const salvar = (qual: number, ms: number) =>
    gravacoes.naVez(5, async () => {
      await new Promise((pronto) => setTimeout(pronto, ms));
      ordem.push(qual);
    });
  const primeira = salvar(1, 5);
  const segunda = salvar(2, 30);
  await primeira;
  // The third save is added when the first has ended and the second still runs for about 30 ms. It
  // takes 0 ms itself, so it would overtake the second if the end of the first had emptied the
  // queue.
  await new Promise((pronto) => setTimeout(pronto, 1));
  await Promise.all([segunda, salvar(3, 0)]);
  expect(ordem).toEqual([1, 2, 3]);
});

test('a re-evaluation keeps client, service and model; in professional mode he evaluates himself', () => {
  const concluida: Ficha = {
    ...rascunho,
    status: 'concluida',
    modelo_id: 2,
    profissional_id: 9,
    cliente_id: 4,
  };
  const listas = { tipo: 'listas', modelos, configServicos } as const;
  // The form was evaluated by 9, while 3 is logged in, so the two modes give different evaluators.
  const reavaliar = (modoProfissional: boolean) =>
    aberta(concluida, listas, { tipo: 'reavaliar', profissionalLogado: 3, modoProfissional });
  expect(reavaliar(false)).toMatchObject({
    etapa: 'inicio',
    ficha: null,
    modeloSelecionado: 2,
    servicoSelecionado: 11,
    avaliadorSelecionado: 9,
    contextoReavaliacao: { clienteId: 4, fichaAnteriorId: 5 },
  });
  expect(reavaliar(true).avaliadorSelecionado).toBe(3);
});

test('photos and saves that come late find only their own form', () => {
  // Form 6 stands for a late reply, while form 5 is the one open.
  const outra: Ficha = { ...rascunho, id: 6, fotos: [{ id: 1 }] };
  expect(aberta(rascunho, { tipo: 'fotos', ficha: outra }).ficha?.fotos).toBeUndefined();
  expect(aberta(rascunho, { tipo: 'salvo', ficha: outra, edicoes: 0 }).ficha?.id).toBe(5);
  expect(aberta(rascunho, { tipo: 'fotos', ficha: { ...outra, id: 5 } }).ficha?.fotos).toHaveLength(1);
});

test('an estimate that can not be read never replaces the saved one', () => {
  const salva = aberta(
    { ...rascunho, valor_estimado: 90 },
    { tipo: 'editar', campos: { valorTexto: '45,,5' } },
  );
  // '45,,5' can't be read, so the saved 90 is sent again.
  expect(payloadRascunho(salva)).toMatchObject({ valor_estimado: 90 });
  // Blank text isn't unreadable, it means no estimate; a negative amount is.
  expect(['45,,5', '-30', 'abc', '', ' ', '45,5'].map(valorIlegivel)).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
  ]);
});

test('only given answers count towards the mandatory questions', () => {
  // Questions 1 to 3 are mandatory, 4 is not.
  const perguntas = [1, 2, 3, 4].map((id) => ({
    id,
    titulo: '',
    ajuda: '',
    tipo: 'selecao_multipla',
    obrigatoria: id < 4,
    opcoes: [],
  }));
  // The empty list and the empty text don't count, and 'x' belongs to the optional question, which
  // leaves 1 of 3.
  expect(
    obrigatoriasRespondidas({ ...rascunho, perguntas }, { '1': [], '2': '', '3': ['a'], '4': 'x' }),
  ).toEqual({
    ok: 1,
    total: 3,
  });
});
