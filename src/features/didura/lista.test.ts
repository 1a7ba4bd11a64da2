/*
 * Checks the appointment list from its ordering and filters up to the rows that the screen
 * receives, and the filter state that drives it. Everything runs against one fixed day and moment,
 * handed to the functions as arguments, so the results don't depend on the clock. Small records
 * built by a helper go in, and mostly their ids are compared, which makes the expected order
 * readable. Several times lie just on either side of a limit, so moving one can empty a test of
 * its meaning.
 */
import type { Diduramento } from '@/services/admin/agenda';

import { filtrosIniciais, reduzirFiltros, type EstadoFiltros, type EventoFiltros } from './filtros';
import { montarItens } from './itens';
import {
  contarIndicadores,
  filtrarDiduramentos,
  proximoDiduramentoId,
  proximosHorarios,
  rotuloDiaRelativo,
  type Filtros,
} from './lista';
import { ordenarPorPrioridade } from './ordem';

const HOJE = '2026-03-18';
/**
 * Months count from 0, so 2 is March and this is the day in `HOJE`. The odd 30 seconds tell rules
 * that count seconds from those that count whole minutes.
 */
const AGORA = new Date(2026, 2, 18, 10, 7, 30);
/**
 * `campos` comes last, so a test can replace the day as well as add fields.
 */
const em = (id: number, hora: string, campos: Partial<Diduramento> = {}): Diduramento => ({
  id,
  data_agendamento: HOJE,
  hora_agendamento: hora,
  ...campos,
});
/**
 * Derived from the parameter of `montarItens`, so the test data follows its type.
 */
type Carga = Parameters<typeof montarItens>[0]['carga'];
const ids = (lista: readonly Diduramento[]) => lista.map(({ id }) => id);

test('coming appointments stand first by time, then the others with the latest on top', () => {
  // Five minutes before the moment is 10:02:30, so 10:03 still counts as coming and 10:01 doesn't.
  // The cancelled 18:00 goes below although its time is ahead. Records 1 and 10 share a moment and
  // keep their given order; 7 has no day and ends last.
  const lista = [
    em(1, '09:00'),
    em(2, '18:00', { status: 'cancelado' }),
    em(3, '14:00:00'),
    em(4, '10:03'),
    em(5, '10:01'),
    em(6, '08:00', { data_agendamento: '2026-03-19 00:00:00' }),
    em(10, '09:00', { status: 'Concluído' }),
    em(7, '11:00', { data_agendamento: '' }),
  ];
  expect(ids(ordenarPorPrioridade(lista, AGORA))).toEqual([4, 3, 6, 2, 5, 1, 10, 7]);
});

test('an appointment goes down five minutes after its time, though the list is the same', () => {
  // The same records serve all three calls, so anything remembered about them must not freeze the
  // order. The 10:03 appointment keeps its place through 10:08:00 and loses it one second later.
  const lista = [em(1, '10:03'), em(2, '11:00')];
  const as = (minuto: number, segundo: number) =>
    ids(ordenarPorPrioridade(lista, new Date(2026, 2, 18, 10, minuto, segundo)));
  expect([as(7, 59), as(8, 0), as(8, 1)]).toEqual([
    [1, 2],
    [1, 2],
    [2, 1],
  ]);
});

test('filters and search narrow the list, and the figures follow', () => {
  const lista = [
    em(1, '11:00', { cliente_nome: 'Mariana Conceição', status: 'confirmado', profissional_id: 2 }),
    em(2, '12:00', { cliente_nome: 'João', forma_pagamento: 'cartao_credito', status: 'concluído' }),
    em(3, '13:00', { cliente_nome: 'Ana', status: '', profissional_id: '2' }),
    em(4, '14:00', { cliente_nome: 'Bia', status: 'pendente', cliente_telefone: '5511987654321' }),
  ];
  // Order is not what is tested here, so the ids are sorted; the default sort compares text, which
  // is right for single digits.
  const filtrar = (filtros: Partial<Filtros>) =>
    ids(
      filtrarDiduramentos(
        lista,
        { filtroStatus: 'todos', buscaDidura: '', filtroProfissionalId: '', ...filtros },
        AGORA,
      ),
    ).sort();
  // Stray spaces, capitals, a missing accent, reversed words and a word only begun must all still
  // find the client.
  expect(filtrar({ buscaDidura: '  conceicao  MARI ' })).toEqual([1]);
  expect(filtrar({ buscaDidura: 'cartao' })).toEqual([2]);
  // The stored number has the country code and no punctuation; it must be found with or without
  // either.
  for (const buscaDidura of ['98765-4321', '987654321', '+55 11 98765-4321'])
    expect(filtrar({ buscaDidura })).toEqual([4]);
  expect(filtrar({ buscaDidura: '   ' })).toEqual([1, 2, 3, 4]);
  // Record 3 has an empty status: it is not pending, yet it is open and appears under 'em_aberto'
  // on the next line.
  expect(filtrar({ filtroStatus: 'pendente' })).toEqual([4]);
  expect(filtrar({ filtroStatus: 'em_aberto' })).toEqual([1, 3, 4]);
  expect(filtrar({ filtroStatus: 'concluido' })).toEqual([2]);
  // One record holds the professional's id as a number, the other as text.
  expect(filtrar({ filtroProfissionalId: '2' })).toEqual([1, 3]);
  // Pending and empty statuses have no figure of their own, so the parts needn't add up to the
  // total.
  expect(contarIndicadores(lista)).toEqual({ total: 4, confirmados: 1, concluidos: 1, cancelados: 0 });
});

test('what has passed without its conclusion stands above what is to come, the latest on top', () => {
  const lista = [em(1, '09:00'), em(2, '18:00'), em(3, '08:00', { status: 'concluido' }), em(4, '09:30')];
  const abertos = (agora: Date) =>
    ids(
      filtrarDiduramentos(
        lista,
        { filtroStatus: 'em_aberto', buscaDidura: '', filtroProfissionalId: '' },
        agora,
      ),
    );
  // At 10:07 both 09:30 and 09:00 have passed, so they lead with the later one first, and 18:00
  // follows. At 07:00 nothing has passed and plain time order returns.
  expect(abertos(AGORA)).toEqual([4, 1, 2]);
  expect(abertos(new Date(2026, 2, 18, 7))).toEqual([1, 4, 2]);
});

/**
 * The sentences are written out here rather than imported, so a change of wording on the screen
 * shows up as a failure.
 */
const FORA = 'Nenhum agendamento encontrado com esses filtros.';
const TODOS = 'Para procurar em todos os dias, toque em "Todos".';
const ABERTO = 'Os que faltam concluir estão no status "Em aberto".';
// Each row gives the role, the filters that differ from the initial ones, the expected label and
// the expected text. The hint about all days needs a search within a single day; the hint about
// open ones needs the status 'pendente'.
test.each([
  ['admin', {}, 'Hoje', FORA],
  ['admin', { buscaDidura: ' joao ' }, 'Hoje, “joao”', `${FORA} ${TODOS}`],
  ['admin', { buscaDidura: 'joao', todosOsDias: true }, 'Todos os dias, “joao”', FORA],
  ['admin', { filtroStatus: 'pendente' }, 'Hoje', `${FORA} ${ABERTO}`],
  ['profissional', {}, 'Hoje', FORA],
  // Without that key.
  ['generico', { buscaDidura: 'joao' }, 'Hoje, “joao”', FORA],
] as [Carga['papel'], Partial<EstadoFiltros>, string, string][])(
  'an empty list says what narrows it, and where else to look: %s, %j',
  (papel, escolhidos, rotulo, texto) => {
    const filtros = {
      ...filtrosIniciais({ data: '', profissionalId: '', profissionalNome: '' }, HOJE),
      ...escolhidos,
    };
    // `dia` must be null when all days are chosen: otherwise the loaded day would not match the
    // choice, and the status would lack its count.
    const carga: Carga = {
      dia: filtros.todosOsDias ? null : HOJE,
      hoje: HOJE,
      agendamentosDia: [],
      agendamentosHoje: [],
      papel,
      profissionais: [{ id: 7, nome: 'Tiago Nunes' }],
    };
    const { itens, status } = montarItens({ carga, filtros, hoje: HOJE, falhouDia: false }, AGORA);
    // Each role gets the same professional in its data, but only the role 'profissional' may see
    // the name in the text.
    const dele = papel === 'profissional' ? ' na agenda de Tiago Nunes' : '';
    expect(status).toBe(`${rotulo} · 0 agendamentos`);
    expect(itens).toContainEqual(expect.objectContaining({ tipo: 'semLista', texto }));
    expect(itens).toContainEqual(
      expect.objectContaining({ texto: `Nenhum próximo horário encontrado para hoje${dele}.` }),
    );
  },
);

test('the next times keep those of the last five minutes, and those without a time', () => {
  const lista = [
    em(1, '10:02'),
    em(2, '10:01'),
    em(3, '15:00'),
    em(4, ''),
    em(5, '11:00', { status: 'cancelado' }),
  ];
  // The limit here counts whole minutes: 10:07 less five is 10:02, which stays, while 10:01 goes.
  // An empty time sorts before every other text and so comes first.
  expect(ids(proximosHorarios(lista, '', AGORA))).toEqual([4, 1, 3]);
});

test('the highlighted appointment is the next open one, without grace', () => {
  const lista = [
    em(1, '10:06'),
    em(2, '10:07', { status: 'concluido' }),
    em(3, '12:00'),
    em(4, '11:00'),
    em(5, '08:00', { data_agendamento: '2026-03-17' }),
  ];
  const proximo = (dataDidura: string, todosOsDias = false) =>
    proximoDiduramentoId(lista, { dataDidura, todosOsDias, hoje: HOJE }, AGORA);
  // 10:06 is already past, 10:07 is concluded, and 11:00 beats 12:00 although it stands later in
  // the list.
  expect(proximo(HOJE)).toBe(4);
  // For a future day only the times are compared, not the records' own days, so 08:00 wins. With
  // all days shown, two lines down, the day counts and that same record is past.
  expect(proximo('2026-03-19')).toBe(5);
  expect(proximo('2026-03-17')).toBeNull();
  expect(proximo('2026-03-17', true)).toBe(4);
});

test('days are named as seen from today', () => {
  const nomes = {
    '2026-03-18': 'Hoje',
    '2026-03-17': 'Ontem',
    '2026-03-19': 'Amanhã',
    '2026-03-16': '2 dias atrás',
  };
  for (const [dia, nome] of Object.entries(nomes)) expect(rotuloDiaRelativo(dia, false, AGORA)).toBe(nome);
  expect(rotuloDiaRelativo('2026-03-21', false, AGORA)).toBe('Em 3 dias');
  expect(rotuloDiaRelativo(HOJE, true, AGORA)).toBe('Todos os dias');
});

test('a record that comes twice has two cards of its own', () => {
  // Today's rows and the day's list both receive the record twice, so id 5 alone needs four
  // different keys.
  const agendamentosDia = [em(5, '11:00'), em(5, '11:00'), em(6, '12:00')];
  const carga = {
    dia: HOJE,
    hoje: HOJE,
    agendamentosDia,
    agendamentosHoje: agendamentosDia,
    papel: 'admin',
    profissionais: [],
  } satisfies Carga;
  const filtros = filtrosIniciais({ data: '', profissionalId: '', profissionalNome: '' }, HOJE);
  const { itens } = montarItens({ carga, filtros, hoje: HOJE, falhouDia: false }, AGORA);
  expect(new Set(itens.map(({ chave }) => chave)).size).toBe(itens.length);
});

// The columns are the role, a title, the date that counted as today when the data was read, the
// day loaded, and the expected ids. Null means that today's appointments aren't known yet, which
// must not look like an empty day.
test.each([
  ['admin', 'its own list of today', HOJE, '2026-03-19', [1]],
  ['admin', "the chosen day's list, read as tomorrow's", '2026-03-17', HOJE, [2]],
  ['admin', "never yesterday's", '2026-03-17', '2026-03-17', null],
  ['generico', "the chosen day's list", HOJE, HOJE, [2]],
  ['generico', 'another day chosen: not yet read', HOJE, '2026-03-19', null],
] as const)('%s, under today: %s', (papel, _, lidaComo, dia, esperados) => {
  const carga = {
    dia,
    hoje: lidaComo,
    agendamentosDia: [em(2, '12:00')],
    agendamentosHoje: [em(1, '11:00')],
    papel,
    profissionais: [],
  };
  // The chosen day is today in each case; `dia` is only what has been loaded so far.
  const filtros = filtrosIniciais({ data: '', profissionalId: '', profissionalNome: '' }, HOJE);
  const { itens, indiceLista } = montarItens({ carga, filtros, hoje: HOJE, falhouDia: false }, AGORA);
  // Three fixed rows come first: the filters, the panel and the heading of the next times. What
  // lies between them and the list's heading is under test.
  const proximos = itens.slice(3, indiceLista);
  if (!esperados) expect(proximos).toEqual([expect.objectContaining({ tipo: 'proximosPorLer' })]);
  else expect(proximos.map((item) => item.tipo === 'agendamento' && item.agendamento.id)).toEqual(esperados);
});

test('the route opens a real day only, and every control leaves the list where it says', () => {
  const rota = { data: '2026-04-02 10:00', profissionalId: '2', profissionalNome: 'Rafael' };
  const inicio = filtrosIniciais(rota, HOJE);
  expect(inicio.dataDidura).toBe('2026-04-02');
  // A word, a day that no calendar has, and nothing at all each fall back to today.
  for (const data of ['amanhã', '2026-02-31', ''])
    expect(filtrosIniciais({ ...rota, data }, HOJE).dataDidura).toBe(HOJE);

  // Plays the events in order, starting from the state that the route gave.
  const depois = (...eventos: EventoFiltros[]): EstadoFiltros => eventos.reduce(reduzirFiltros, inicio);
  const todos: EventoFiltros = { tipo: 'atalho', atalho: 'todos', hoje: HOJE };
  expect(depois(todos)).toMatchObject({
    todosOsDias: true,
    dataDidura: '2026-04-02',
    filtroProfissionalId: '2',
  });
  // Even picking the day already kept must leave the view of all days.
  expect(depois(todos, { tipo: 'dia', data: '2026-04-02' }).todosOsDias).toBe(false);
  expect(depois(todos, { tipo: 'atalho', atalho: 'pendente', hoje: HOJE })).toMatchObject({
    todosOsDias: true,
    filtroStatus: 'pendente',
  });
  // The comparison is with an empty route, so the route's day and professional must be gone too.
  expect(depois(todos, { tipo: 'limpar', hoje: HOJE })).toEqual(
    filtrosIniciais({ data: '', profissionalId: '', profissionalNome: '' }, HOJE),
  );
});
