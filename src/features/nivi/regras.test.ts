/*
 * Pins down the rules of the assistant without drawing a screen: which step it opens on, how
 * opening hours are read and written back, and what the service and professional forms accept.
 * Small builders at the top make a neutral status and its parts, and a test overrides just what it
 * is about. Most cases sit in tables whose first column or arguments name the case. The messages
 * are compared word for word, so rewording one in the code breaks a test here.
 */
import type { HorarioFuncionamento } from '@/services/configuracoesExtras';
import type { StatusOnboarding } from '@/services/onboarding';

import { etapaFeita, etapaInicial, ETAPAS_ONBOARDING } from './etapas';
import { prepararHorarios, rascunhoHorario, type RascunhoHorario } from './horario';
import { conferirProfissional, novoProf } from './profissional';
import { conferirServico, novoServico, resumoServico } from './servico';
import { telefoneGuardado } from './useFormularios';

const faixa = (dia_semana: number, hora_inicio: string, hora_fim: string): HorarioFuncionamento => ({
  dia_semana,
  hora_inicio,
  hora_fim,
});

const item = (id: string, feito: boolean, pulado = false) => ({ id, feito, pulado });

/**
 * The override is shallow: passing dados replaces the whole object, which is why later tests
 * spread status().dados first.
 */
function status(mudanca: Partial<StatusOnboarding> = {}): StatusOnboarding {
  return {
    mostrar_cartao: true,
    abrir_automaticamente: false,
    pronto: false,
    estado: { boas_vindas_vista: true, dispensado: false },
    essenciais: [],
    proximos: [],
    progresso: { percentual: 0, feitos: 0, total: 4 },
    interesses: [],
    recursos: [],
    empresa: {},
    dados: { horarios_funcionamento: [], categorias: [], servicos: [], profissionais: [] },
    links: {},
    ...mudanca,
  };
}

const tudo = ['empresa', 'horario', 'servico', 'profissional'].map((id) => item(id, true));

// Columns: case, status, step asked for, step expected. In the third row servico isn't among the
// essentials at all and is still opened, so an absent essential counts as not done. The last two
// rows differ in pronto alone.
test.each<[string, Partial<StatusOnboarding>, string | undefined, string]>([
  ['what was asked for, whatever the status', { pronto: false }, 'no_ar', 'no_ar'],
  [
    'the welcome until it was seen',
    { pronto: true, essenciais: tudo, estado: { boas_vindas_vista: false, dispensado: false } },
    'outra',
    'boas_vindas',
  ],
  [
    'the first that is neither done nor skipped',
    { essenciais: [item('empresa', false, true), item('horario', true), item('profissional', false)] },
    undefined,
    'servico',
  ],
  ['the service while something is still missing', { essenciais: tudo }, undefined, 'servico'],
  ['the next steps once the agenda is live', { essenciais: tudo, pronto: true }, undefined, 'proximos'],
])('the assistant opens on %s', (_nome, mudanca, pedida, etapa) => {
  // etapaInicial gives a position in ETAPAS_ONBOARDING, so the id is looked up before comparing.
  expect(ETAPAS_ONBOARDING[etapaInicial(status(mudanca), pedida)]?.id).toBe(etapa);
});

test('a skipped step is not done, a skipped next step is', () => {
  const pulado = status({ essenciais: [item('empresa', false, true)], proximos: [item('x', false, true)] });
  expect(etapaFeita(pulado, 'empresa')).toBe(false);
  expect(etapaFeita(pulado, 'proximos')).toBe(true);
  // An empty list of next steps doesn't count as a finished one.
  expect(etapaFeita(status(), 'proximos')).toBe(false);
});

describe('opening hours', () => {
  const preparar = (guardados: HorarioFuncionamento[], mudar: (r: RascunhoHorario) => void = () => {}) => {
    const antes = rascunhoHorario(guardados);
    // The clone matters: mudar edits in place, and prepararHorarios needs the untouched antes to
    // tell which days were changed.
    const rascunho = structuredClone(antes);
    mudar(rascunho);
    return prepararHorarios(rascunho, antes, guardados);
  };
  // Opens just the given days, 0 being Sunday; without arguments it closes the whole week.
  const so =
    (...dias: number[]) =>
    (r: RascunhoHorario) =>
      r.dias.forEach((dia, i) => (dia.aberto = dias.includes(i)));

  // With seconds, out of order, and finer than the form can say.
  const PROPRIOS = [
    faixa(2, '13:30:00', '19:00:00'),
    faixa(2, '08:00:00', '12:00:00'),
    faixa(4, '18:00', '22:00'),
    faixa(4, '07:00', '09:00'),
    faixa(4, '10:00', '11:00'),
  ];

  test('a stored week is read by the clock; a company without one gets a common week', () => {
    const lido = rascunhoHorario(PROPRIOS);
    // The form knows one opening and one closing a day, so two stretches become 08:00 to 19:00,
    // and the gap between them, 12:00 to 13:30, becomes the lunch.
    expect(lido.dias[2]).toEqual({ aberto: true, inicio: '08:00', fim: '19:00' });
    expect(lido.almoco).toEqual({ ativo: true, inicio: '12:00', fim: '13:30' });
    expect(lido.dias.filter((dia) => dia.aberto)).toHaveLength(2);
    const comum = rascunhoHorario([]);
    // A closed day gives false and an open one its closing time: Sunday off, Monday to Friday
    // until 18:00, Saturday until 14:00.
    expect(comum.dias.map((dia) => dia.aberto && dia.fim)).toEqual([
      false,
      ...Array(5).fill('18:00'),
      '14:00',
    ]);
    expect(comum.almoco).toEqual({ ativo: false, inicio: '12:00', fim: '13:00' });
  });

  test('days that nobody changed keep their own openings, in an untouched week too', () => {
    const guardada = [
      faixa(2, '08:00', '12:00'),
      faixa(2, '13:30', '19:00'),
      faixa(4, '07:00', '09:00'),
      faixa(4, '10:00', '11:00'),
      faixa(4, '18:00', '22:00'),
    ];
    // The order is mended and the seconds are cut, yet Thursday keeps three stretches that the
    // form couldn't express.
    expect(preparar(PROPRIOS)).toEqual({ horarios: guardada });
    // Tuesday alone is rebuilt, its lunch kept, so just the stretch that ended at 19:00 moves to
    // 20:00.
    expect(preparar(PROPRIOS, (r) => (r.dias[2]!.fim = '20:00'))).toEqual({
      horarios: guardada.map((f) => (f.hora_fim === '19:00' ? faixa(2, '13:30', '20:00') : f)),
    });
    // The lunch is everybody's.
    expect(preparar(PROPRIOS, (r) => (r.almoco.ativo = false))).toEqual({
      horarios: [faixa(2, '08:00', '19:00'), faixa(4, '07:00', '22:00')],
    });
  });

  // Columns: case, opening hours, lunch, stretches expected. A lunch that ends at the opening or
  // at the closing splits nothing: 09:00 to 13:00 stays whole.
  test.each<[string, [string, string], [string, string], string[]]>([
    ['inside', ['09:00', '14:00'], ['12:00', '13:00'], ['09:00-12:00', '13:00-14:00']],
    ['before the opening', ['13:00', '18:00'], ['12:00', '13:00'], ['13:00-18:00']],
    ['up to the closing', ['09:00', '13:00'], ['12:00', '13:00'], ['09:00-13:00']],
  ])('a lunch %s', (_nome, [inicio, fim], [de, ate], faixas) => {
    // Closes the other days first, so that Saturday alone shows up in the result.
    const preparo = preparar([], (r) => {
      so(6)(r);
      r.dias[6] = { aberto: true, inicio, fim };
      r.almoco = { ativo: true, inicio: de, fim: ate };
    });
    // Each stretch is written "HH:MM-HH:MM": five characters, a dash at position 5, and the rest.
    expect(preparo).toEqual({ horarios: faixas.map((f) => faixa(6, f.slice(0, 5), f.slice(6))) });
  });

  const dia = (i: number, inicio: string, fim: string) => (r: RascunhoHorario) =>
    void (r.dias[i] = { aberto: true, inicio, fim });
  const confira = (nome: string) =>
    `Confira o horário de ${nome}: use HH:MM e o fechamento depois da abertura.`;
  // In the Sunday case both days are broken, and the message names the first in the order of the
  // array.
  test.each<[string, (r: RascunhoHorario) => void, string]>([
    ['closing at the opening', dia(1, '09:00', '09:00'), confira('Segunda')],
    ['an hour of 24', dia(2, '09:00', '24:00'), confira('Terça')],
    ['three digits', dia(3, '09:0', '18:00'), confira('Quarta')],
    ['Sunday before Monday', (r) => [0, 1].forEach((i) => dia(i, '', '')(r)), confira('Domingo')],
    ['no day at all', so(), 'Ligue pelo menos um dia de atendimento.'],
    [
      'half a lunch',
      (r) => (r.almoco = { ativo: true, inicio: '12', fim: '13:00' }),
      'Confira o horário de almoço: use HH:MM e o fim depois do início.',
    ],
  ])('%s is told, not saved', (_nome, mudar, mensagem) => {
    expect(preparar([], mudar)).toMatchObject({ falta: { mensagem } });
  });
});

// A leading 55 is dropped as the country code when a full number remains after it. In "55
// 99999-8888" and "5599998888" it has to stay, being the area code of an 11 or 10 digit number.
test.each([
  ['+55 31 99999-8888', '(31) 99999-8888'],
  ['055 31 3333-4444', '(31) 3333-4444'],
  ['55 99999-8888', '(55) 99999-8888'],
  ['5599998888', '(55) 9999-8888'],
  [null, ''],
])('the stored number %s is shown as %s', (guardado, mostrado) => {
  expect(telefoneGuardado(guardado)).toBe(mostrado);
});

describe('a new service', () => {
  const categorias = [
    { id: 7, nome: 'Estética' },
    { id: 8, nome: 'Unhas' },
  ];
  const com = (lista: typeof categorias) => status({ dados: { ...status().dados, categorias: lista } });
  // Built from a status without categories, so categoriaId is null and the typed name decides. The
  // rows below spoil one thing each in this otherwise valid draft.
  const pronto = { ...novoServico(status()), nome: ' Limpeza ', preco: '0,00', categoriaNova: 'estética' };

  test.each([
    [{ nome: '  ' }, categorias, 'nome', 'Informe o nome do serviço.'],
    [{ preco: '' }, categorias, 'preco', 'Informe o preço do serviço (pode ser 0,00).'],
    [
      { outraAtiva: true, duracaoOutra: '4' },
      categorias,
      'minutos',
      'Informe a duração do serviço em minutos.',
    ],
    [{ categoriaNova: ' ' }, categorias, 'categoria', 'Escolha a categoria do serviço.'],
    [{ categoriaNova: '' }, [], 'categoria', 'Escolha ou digite uma categoria.'],
  ])('%j is refused', (mudanca, lista, campo, mensagem) => {
    // Four minutes fall just short of the minimum of 5. The last two rows both lack a category,
    // but the message depends on whether the company has any to choose from.
    expect(conferirServico({ ...pronto, ...mudanca }, com(lista))).toEqual({ falta: { campo, mensagem } });
  });

  test('a category is known by its name, accents included; the only one comes chosen', () => {
    const dados = { nome: 'Limpeza', preco: '0,00', duracao_minutos: 60 };
    expect(conferirServico(pronto, com(categorias))).toEqual({ categoria: { id: 7 }, dados });
    // Case is ignored but accents aren't, so this spelling asks for a new category instead of
    // finding id 7.
    expect(conferirServico({ ...pronto, categoriaNova: 'Estetica' }, com(categorias))).toEqual({
      categoria: { nome: 'Estetica' },
      dados,
    });
    expect(novoServico(com(categorias.slice(0, 1))).categoriaId).toBe(7);
    expect(novoServico(com(categorias)).categoriaId).toBeNull();
  });
});

test('a new professional needs two names, a password of six and a service that still exists', () => {
  const servicos = [{ id: 3 }, { id: 4 }];
  const agora = status({ dados: { ...status().dados, servicos } });
  const conferir = (nome: string, senha: string, ids: number[]) =>
    conferirProfissional({ nome, senha, servicos: ids }, agora);
  expect(novoProf(agora).servicos).toEqual([3, 4]);
  expect(conferir(' Ana ', '123456', [3])).toMatchObject({ falta: { campo: 'nome' } });
  expect(conferir('Ana Lima', ' 12345 ', [3])).toMatchObject({ falta: { campo: 'senha' } });
  // Service 9 doesn't exist, so filtering leaves nothing and the form is refused.
  expect(conferir('Ana Lima', '123456', [9])).toMatchObject({ falta: { campo: 'servicos' } });
  // With 4 marked as well, the unknown 9 is dropped silently and the rest goes through, names and
  // password tidied.
  expect(conferir(' Ana   Lima ', ' 123456', [9, 4])).toEqual({
    dados: { nome: 'Ana Lima', senha: '123456', servicos_ids: [4] },
  });
});

test.each([
  [{ preco: '45.00', duracao_minutos: 30 }, 'Corte · R$ 45,00 · 30 min'],
  [{ preco: '0.00', duracao_minutos: 1 }, 'Corte'],
  [{ preco: 20 }, 'Corte · R$ 20,00'],
])('a service says only what it holds: %j', (campos, texto) => {
  // A duration of one minute hides the price too; a missing duration hides just itself. The price
  // may be text or a number.
  expect(resumoServico({ id: 1, nome: 'Corte', ...campos })).toBe(texto);
});
