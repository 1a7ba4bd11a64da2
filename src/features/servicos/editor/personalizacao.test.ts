/*
 * Pins down how groups of options become combinations and how regenerated configurations inherit
 * what was typed in earlier ones. A table runs `combinacoesDosGrupos` over small groups built by
 * `grupo`, and a second test feeds edited configurations back into `gerarConfiguracoes`.
 */
import { gerarConfiguracoes } from './configuracoes';
import { combinacoesDosGrupos, criarGrupoPersonalizacaoVazio, type GrupoRascunho } from './grupos';

/**
 * Counts the groups built so far, so that options with the same name in different groups still get
 * different uids, such as g1o0 and g2o0.
 */
let feitos = 0;
const grupo = (opcoes: number | string[], mais: Partial<GrupoRascunho> = {}): GrupoRascunho => {
  const g = ++feitos;
  const nomes = typeof opcoes === 'number' ? Array.from({ length: opcoes }, (_, i) => `${i + 1}`) : opcoes;
  return {
    ...criarGrupoPersonalizacaoVazio(),
    nome: `Grupo`,
    opcoes: nomes.map((nome, i) => ({ uid: `g${g}o${i}`, nome, ativo: true })),
    ...mais,
  };
};
const opcional = { obrigatorio: false };
const multipla = { selecao_multipla: true };

const MUITAS = 'As opções geraram mais de 200 combinações. Reduza as opções ou divida o serviço.';
// A number is the expected count, a text the expected error. Seven options in a set give 2^7 - 1 =
// 127, as choosing none is no combination. Three choices beside an optional set of two give 3 * 4
// = 12, since there the empty set counts.
test.each<[string, GrupoRascunho[], number | string]>([
  ['no group', [], 0],
  ['one choice of three', [grupo(3)], 3],
  ['an optional choice: nothing chosen is no combination', [grupo(2, opcional)], 2],
  ['a choice and an optional set', [grupo(3), grupo(2, { ...opcional, ...multipla })], 12],
  ['a set of seven', [grupo(7, multipla)], 127],
  ['a set of eight', [grupo(8, multipla)], 'Uma personalização com múltiplas escolhas pode ter no máximo 7 opções.'],
  ['a set of eight, one of them blank', [grupo(['1', '2', '3', '4', '5', '6', '7', ' '], multipla)], 127],
  ['exactly two hundred', [grupo(20), grupo(10)], 200],
  ['more than two hundred', [grupo(67), grupo(3)], MUITAS],
  ['a group switched off', [grupo(3), grupo(9, { ativo: false })], 3],
  ['a required group without options', [grupo([' '], { nome: 'Cor' })], 'Cadastre pelo menos uma opção ativa em "Cor".'],
  ['an optional group without options', [grupo(2), grupo([''], opcional)], 2],
])('combinations of %s', (_caso, grupos, esperado) => {
  if (typeof esperado === 'string') expect(() => combinacoesDosGrupos(grupos)).toThrow(esperado);
  else expect(combinacoesDosGrupos(grupos)).toHaveLength(esperado);
}); // prettier-ignore

test('generating again keeps what was typed for the same options, and drops the old identity', () => {
  const grupos = [grupo(['Curto', 'Longo']), grupo(['Gel', 'Fibra'], { ...opcional, ...multipla })];
  const antes = gerarConfiguracoes(grupos, []);
  expect(antes.slice(0, 4).map(({ nome }) => nome)).toEqual([
    'Curto',
    'Curto + Gel',
    'Curto + Fibra',
    'Curto + Gel + Fibra',
  ]);
  expect(antes[0]).toMatchObject({ preco: '0,00', duracao: '30', promocao: '', ativo: true });

  // Reversing the options shows that they are matched whatever their order. The price and the
  // switch survive, the duration of 0 falls back to 30, and `registro` is gone.
  const editadas = antes.map((c, i) =>
    i === 3
      ? {
          ...c,
          opcoes: [...c.opcoes].reverse(),
          preco: '1.200',
          duracao: '0',
          ativo: false,
          registro: { id: 7 },
        }
      : c,
  );
  expect(gerarConfiguracoes(grupos, editadas)[3]).toEqual({
    ...antes[3],
    preco: '1.200',
    ativo: false,
  });
});
