/*
 * Takes stored services through the whole path of the editor: `rascunhoDoServico` reads them into
 * a draft, `editarServico` changes it, `problemaDoServico` checks it, `montarServico` builds what
 * is sent and `comoListado` what the list shows. The real modules run together, so a change in how
 * one of them writes a number or a date shows up in the others. The fixtures build on one another:
 * `CORTE` is the service under `MECHAS`, whose groups `COM_OPCOES` uses in turn.
 */
import type { PersonalizacaoLida, Servico } from '@/services/admin/catalogo';
import type { Profissional } from '@/services/admin/equipe';

import { gerarConfiguracoes } from './configuracoes';
import { comoListado, montarServico } from './payload';
import { editarServico, rascunhoDoServico, rascunhoNovo, type RascunhoServico } from './rascunho';
import { problemaDoServico } from './validacao';

/**
 * Handed to the checks as today, so that their results don't depend on the clock.
 */
const HOJE = '2026-03-18';
/**
 * The active flag comes as a number or as text, and both have to count. Number 3 is the one who is
 * away.
 */
const EQUIPE = [
  { id: 1, ativo: 1 },
  { id: 2, ativo: '1' },
  { id: 3, ativo: 0 },
] as Profissional[];

/**
 * Amounts and numbers are text with decimals here, and the name has blanks around it. Number 1 is
 * active but not among the ids, so the choice can't shrink to "everybody".
 */
const CORTE: Servico = {
  id: 5,
  categoria_id: '2',
  nome: ' Corte ',
  preco: '1200.50',
  preco_promocional: '0.00',
  promocao_ativa_ate: '2026-12-31 00:00:00',
  duracao_minutos: '45.00',
  ordem_exibicao: '7',
  destaque: 1,
  sinal_tipo: 'fixo',
  sinal_valor: '5.00',
  profissionais_ids: [2, 3],
  ativo: 1,
};

test('a service opened and saved unchanged stays what it was', () => {
  // No stored service is passed along, so every number has to come out of the draft alone. The
  // promotion of 0.00 becomes an empty field and then null.
  expect(montarServico(rascunhoDoServico(CORTE, EQUIPE, null), '/foto.jpg')).toEqual({
    categoria_id: 2,
    foto_url: '/foto.jpg',
    nome: 'Corte',
    descricao: '',
    tipo_servico: 'simples',
    preco: 1200.5,
    preco_promocional: null,
    promocao_ativa_ate: '2026-12-31',
    duracao_minutos: 45,
    sinal_tipo: 'fixo',
    sinal_valor: 5,
    ordem_exibicao: 7,
    destaque: true,
    profissionais_ids: [2, 3],
    ativo: true,
    personalizacao: null,
  });
  expect(rascunhoDoServico(CORTE, EQUIPE, null)).toMatchObject({
    preco: '1200,50',
    duracao: '45',
    sinalValor: '5,00',
  });
  // An end that can't be read isn't "no end"; the fields cut what the record has behind the comma.
  const torto = { ...CORTE, promocao_ativa_ate: '0000-00-00', duracao_minutos: '30.50', ordem_exibicao: 1.5 };
  // The stored service has to go in as well: the field shows only 30, and the 30.5 can come back
  // only from the record.
  expect(montarServico(rascunhoDoServico(torto, EQUIPE, null), '', torto)).toMatchObject({
    promocao_ativa_ate: '0000-00-00',
    duracao_minutos: 30.5,
    ordem_exibicao: 1.5,
  });
  // 1 and 2 are all who are active, and 3 doesn't perform it, so the list shrinks to nobody
  // chosen.
  const todos = rascunhoDoServico({ ...CORTE, profissionais_ids: [2, 1] }, EQUIPE, null);
  expect(todos.profissionais).toEqual([]);
  // Who is away performs it too, and would lose it.
  const comAusente = rascunhoDoServico({ ...CORTE, profissionais_ids: [2, 1, 3] }, EQUIPE, null);
  expect(comAusente.profissionais).toEqual([2, 1, 3]);
});

/**
 * `sinal` is null, so the deposit is taken from the service, 5.00 fixed, and not from the
 * `sinal_tipo` that stands here. The final price of 0 beside a price of 300 reads as 300, and the
 * missing name and `ativo` have to be filled in.
 */
const OPCOES: PersonalizacaoLida = {
  tipo_servico: 'personalizavel',
  sinal_tipo: 'nenhum',
  sinal_valor: null,
  sinal: null,
  grupos: [{ id: 9, uid: 'g', nome: 'Cor', opcoes: [{ id: 8, uid: 'a', nome: 'Azul', cor: '#00f' }] }],
  configuracoes: [
    {
      id: 7,
      nome: '',
      opcoes_uids: ['a'],
      preco: 300,
      preco_final: 0,
      preco_promocional: '250.00',
      promocao_ativa_ate: '31/12/2026',
      duracao_minutos: '90',
    },
  ],
};
const lerMechas = (opcoes: PersonalizacaoLida) =>
  rascunhoDoServico({ ...CORTE, tipo_servico: 'personalizavel' }, EQUIPE, opcoes);
const MECHAS = lerMechas(OPCOES);

test('a customisable service keeps its deposit, its identities and what nobody edits here', () => {
  // The same draft stands for both arguments, as when an editor has just been opened.
  expect(problemaDoServico(MECHAS, MECHAS, HOJE)).toBeNull();
  expect(montarServico(MECHAS, '')).toMatchObject({
    preco: 0,
    preco_promocional: null,
    promocao_ativa_ate: null,
    duracao_minutos: 1,
    sinal_tipo: 'fixo',
    sinal_valor: 5,
    personalizacao: {
      grupos: [
        {
          id: 9,
          uid: 'g',
          obrigatorio: true,
          selecao_multipla: false,
          ativo: true,
          opcoes: [{ id: 8, uid: 'a', nome: 'Azul', cor: '#00f', ativo: true, ordem_exibicao: 0 }],
        },
      ],
      configuracoes: [
        {
          id: 7,
          nome: 'Configuração 1',
          preco: 300,
          preco_final: 300,
          preco_promocional: 250,
          promocao_ativa_ate: '2026-12-31',
          duracao_minutos: 90,
          ativo: true,
        },
      ],
    },
  });
});

test('options and combinations are saved in the order in which clients see them, however they came', () => {
  // One place is text on purpose: sorted as text, 10 would come before 2. The same three items
  // then serve as groups, options and configurations.
  const lugares = [2, '10', 1].map((ordem_exibicao) => ({
    uid: `${ordem_exibicao}`,
    nome: `${ordem_exibicao}`,
    ordem_exibicao,
  }));
  const grupos = lugares.map((grupo) => ({ ...grupo, opcoes: lugares }));
  const { personalizacao } = montarServico(lerMechas({ ...OPCOES, grupos, configuracoes: lugares }), '');
  const nomes = (lista: readonly object[] | null | undefined) =>
    lista?.map((item) => 'nome' in item && item.nome);
  const emOrdem = ['1', '2', '10'];
  expect(nomes(personalizacao?.grupos)).toEqual(emOrdem);
  expect(nomes(personalizacao?.grupos[0]?.opcoes)).toEqual(emOrdem);
  expect(nomes(personalizacao?.configuracoes)).toEqual(emOrdem);
});

test('a combination’s older price goes back as it came, but where it would count again', () => {
  // Types a price into the only configuration and returns what would be sent for it.
  const comPreco = (preco: string) => {
    const editada = editarServico(MECHAS, { tipo: 'configuracao', posicao: 0, campos: { preco } });
    return montarServico(editada, '').personalizacao?.configuracoes;
  };
  // The old 300 stays beside a new final price. With a final price of 0 it has to become 0 too,
  // because 0 falls back to `preco`, as the 300 in `OPCOES` shows.
  expect(comPreco('350')).toMatchObject([{ preco: 300, preco_final: 350 }]);
  expect(comPreco('0')).toMatchObject([{ preco: 0, preco_final: 0 }]);
});

test('right after a save the list shows the lowest price that can be booked', () => {
  const [base] = MECHAS.configuracoes;
  // The first costs 300 with a promotion of 250, and without an end that holds on whatever day the
  // test runs, which matters because `comoListado` asks the clock itself. The second would win
  // with 0 if configurations that are off were counted.
  const configuracoes = [
    { ...base!, promocaoAte: '' },
    { ...base!, preco: '0,00', promocao: '', ativo: false },
  ];
  const salvo = montarServico({ ...MECHAS, configuracoes }, '');
  expect(comoListado(salvo, { categorias: [] }).preco_a_partir_de).toBe(250);
});

test('the deposit is the one that came with the options, where they tell one', () => {
  const comSinal = (sinal: PersonalizacaoLida['sinal']) => lerMechas({ ...OPCOES, sinal });
  expect(comSinal({ tipo: 'percentual', valor: '30.00' })).toMatchObject({
    sinalTipo: 'percentual',
    sinalValor: '30',
  });
  // A deposit that comes without a value takes the 5.00 of the service, while its type still comes
  // from the options.
  expect(comSinal({ tipo: 'fixo' })).toMatchObject({ sinalTipo: 'fixo', sinalValor: '5,00' });
});

/**
 * A draft that passes every check, so each row below breaks it in just the places it names.
 */
const SIMPLES = { ...rascunhoNovo(1), nome: 'Corte', preco: '1.234,56', duracao: '45' };
const GRUPOS = MECHAS.grupos;
const COM_OPCOES: RascunhoServico = {
  ...SIMPLES,
  tipo: 'personalizavel',
  grupos: GRUPOS,
  configuracoes: gerarConfiguracoes(GRUPOS, []),
};
/**
 * Changes the first configuration, which is also the only one: one group with one option gives one
 * combination.
 */
const comConfiguracao = (campos: object) =>
  editarServico(COM_OPCOES, { tipo: 'configuracao', posicao: 0, campos });
const SEM_FIM = lerMechas({
  ...OPCOES,
  configuracoes: [{ ...OPCOES.configuracoes[0], promocao_ativa_ate: '0000-00-00' }],
});
/**
 * Keeps the valid configuration that is on and adds a changed copy that is off. Without the first,
 * the check would stop at "no active configuration" and never reach the copy.
 */
const duas = (campos: object): RascunhoServico => ({
  ...COM_OPCOES,
  configuracoes: [...COM_OPCOES.configuracoes, ...comConfiguracao({ ativo: false, ...campos }).configuracoes],
});

// Some rows break two things to pin down the order: a missing category is told before a blank
// name, and a blank name before a missing duration.
test.each<[string, RascunhoServico, string | undefined]>([
  ['a whole service', SIMPLES, undefined],
  ['no category', { ...SIMPLES, categoria: null, nome: '' }, 'Selecione uma categoria'],
  ['a blank name', { ...SIMPLES, nome: ' ', duracao: '' }, 'Informe o nome'],
  ['no price at all', { ...SIMPLES, preco: ' ' }, 'Informe o preço'],
  ['a price of 0', { ...SIMPLES, preco: '0' }, undefined],
  ['a price with three decimals', { ...SIMPLES, preco: '1.200' }, 'Revise o preço'],
  ['a negative price', { ...SIMPLES, preco: '-5' }, 'Revise o preço'],
  ['a promotion that is no amount', { ...SIMPLES, precoPromocional: '9,9,9' }, 'Revise a promoção'],
  ['a whole percentage', { ...SIMPLES, sinalTipo: 'percentual', sinalValor: '100' }, undefined],
  ['more than all', { ...SIMPLES, sinalTipo: 'percentual', sinalValor: '100,5' }, 'Percentual inválido'],
  ['an unreadable deposit', { ...SIMPLES, sinalTipo: 'fixo', sinalValor: '1.200' }, 'Informe o sinal'],
  ['no duration', { ...SIMPLES, duracao: '' }, 'Informe a duração'],
  ['a duration that is no number', { ...SIMPLES, duracao: '30,5' }, 'Informe a duração'],
  ['options and their prices', COM_OPCOES, undefined],
  ['no combinations', { ...COM_OPCOES, configuracoes: [] }, 'Gere as combinações'],
  ['a configuration without minutes', comConfiguracao({ duracao: '' }), 'Revise preço e duração'],
  ['a configuration at "1.200"', comConfiguracao({ preco: '1.200' }), 'Revise preço e duração'],
  ['an unreadable one that is off', duas({ preco: 'x' }), 'Revise os valores'],
  ['30 February', comConfiguracao({ promocaoAte: '30/02/2026' }), 'Revise a data da promoção'],
  ['a stored end that nobody can read', SEM_FIM, undefined],
  ['every configuration off', comConfiguracao({ ativo: false }), 'Configuração ativa'],
])('a save is checked: %s', (_caso, rascunho, titulo) => {
  expect(problemaDoServico(rascunho, SIMPLES, HOJE)?.titulo).toBe(titulo);
});

test.each<[string, Partial<RascunhoServico>, boolean]>([
  ['nobody changed', { nome: 'Corte e barba', precoPromocional: '80' }, false],
  ['of another amount', { precoPromocional: '70' }, true],
  ['of another amount and end', { precoPromocional: '70', promocaoAte: HOJE }, false],
  ['taken away', { precoPromocional: '' }, false],
  ['of nothing', { precoPromocional: '0,00' }, false],
])(
  'a promotion that has ended stops a save only where a new price would count for nothing: one %s',
  (_, campos, para) => {
    // The promotion ended on 28 February and today is 18 March. Typing 80 over 80,00 is no change,
    // since amounts are compared and not texts. An end on the very day still counts, so that row
    // passes.
    const inicial = { ...SIMPLES, precoPromocional: '80,00', promocaoAte: '2026-02-28' };
    const problema = problemaDoServico({ ...inicial, ...campos }, inicial, HOJE);
    expect(problema?.mensagem).toBe(
      para ? 'Ela terminou em 28/02/2026. Escolha outra data para o novo preço valer.' : undefined,
    );
  },
);

test('a change of a group takes the prices away until they are generated anew; one of type alone does not', () => {
  const deVolta = editarServico(editarServico(COM_OPCOES, { tipo: 'tipo', valor: 'simples' }), {
    tipo: 'tipo',
    valor: 'personalizavel',
  });
  // The very same array, not an equal one: with a group already there, changing the type back adds
  // none and so touches no configuration.
  expect(deVolta.configuracoes).toBe(COM_OPCOES.configuracoes);
  // Renames the group twice. The first change moves the configuration with 350 to `anteriores`,
  // and the second, which finds none left to move, must not lose it.
  const mudada = ['Cores', 'Core'].reduce<RascunhoServico>(
    (antes, nome) =>
      editarServico(antes, { tipo: 'grupos', grupos: GRUPOS.map((grupo) => ({ ...grupo, nome })) }),
    comConfiguracao({ preco: '350' }),
  );
  expect(mudada.configuracoes).toEqual([]);
  expect(gerarConfiguracoes(mudada.grupos, mudada.anteriores)).toMatchObject([{ preco: '350' }]);
});
