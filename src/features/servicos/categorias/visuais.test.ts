/*
 * Pins down how category names are matched to visuals and how a category passes through its form
 * draft. One small catalogue serves the suggestion, search and choice tests, and its entries
 * overlap on purpose-made key words so that scores, ties and the default each decide a case.
 * Results are compared as lists of ids, so their order counts too.
 */
import type { VisualCatalogo } from '@/services/admin/catalogo';

import { montarCategoria, rascunhoDaCategoria } from './rascunhoCategoria';
import { filtrarVisuaisCatalogo, sugerirVisuaisCategoria, visualEfetivo } from './visuais';

const visual = (id: number, nome: string, palavras_chave = '', mais: Partial<VisualCatalogo> = {}) =>
  ({ id, nome, chave: nome, palavras_chave, ...mais }) as VisualCatalogo;

/**
 * Entries 3 and 4 share a key phrase. "limpeza de pele" scores 32 for entry 3 and 56 for entry 4,
 * whose name is in the text; "Limpeza" scores 23 for both, and the lower ordem puts 4 first.
 */
const CATALOGO = [
  visual(1, 'Cabelo', 'corte,penteado'),
  visual(2, 'Barba', 'barba, bigode, barbear', { grupo: 'Barbearia' }),
  visual(3, 'Estética', 'estetica,limpeza de pele', { ordem: 2 }),
  visual(4, 'Pele', 'limpeza de pele', { ordem: 1 }),
  visual(5, 'Geral', '', { fallback_global: 1 }),
];
const ids = (visuais: VisualCatalogo[]) => visuais.map(({ id }) => id);

test.each([
  ['Barba', [2]],
  ['ESTÉTICA', [3]],
  // As good as each other but for the name that the text holds.
  ['limpeza de pele', [4, 3]],
  ['Limpeza', [4, 3]],
  ['xyz', [5]],
  ['', [5]],
])('the name "%s" suggests its visuals, the best first', (nome, esperados) => {
  expect(ids(sugerirVisuaisCategoria(CATALOGO, nome))).toEqual(esperados);
});

// Id 99 isn't in the catalogue, so the name "Barba" decides and gives 2.
test('without a catalogue nothing is suggested; a choice that is gone gives way to the suggestion', () => {
  expect(sugerirVisuaisCategoria([], 'Barba')).toEqual([]);
  expect(visualEfetivo(CATALOGO, 1, 'Barba')?.id).toBe(1);
  expect(visualEfetivo(CATALOGO, 99, 'Barba')?.id).toBe(2);
});

// Unlike suggestions, a search keeps the catalogue's order and has no default: "péle" gives 3
// before 4, and "zz" gives nothing.
test.each([
  ['', [1, 2, 3, 4, 5]],
  ['be', [1, 2]],
  ['bigode de luxo', [2]],
  ['péle', [3, 4]],
  ['zz', []],
])('the search "%s"', (busca, esperados) => {
  expect(ids(filtrarVisuaisCatalogo(CATALOGO, busca))).toEqual(esperados);
});

test('a category goes back as it came, with the picture that it wears, if that is known', () => {
  const categoria = {
    id: 3,
    nome: 'Unhas',
    descricao: 'Mãos e pés',
    ordem_exibicao: '4.00',
    ativo: 0,
    visual_id: '14',
  };
  // The text "4.00" comes back as the number 4, and the stored 0 as false.
  const igual = { nome: 'Unhas', descricao: 'Mãos e pés', ordem_exibicao: 4, ativo: false };
  expect(montarCategoria(rascunhoDaCategoria(categoria))).toEqual({ ...igual, visual_id: 14 });
  expect(montarCategoria(rascunhoDaCategoria({ ...categoria, visual_id: undefined }))).toEqual({
    ...igual,
    visual_id: undefined,
  });
  // One that was taken away is told to the service.
  expect(
    montarCategoria({ ...rascunhoDaCategoria(categoria), visual: null }, categoria).visual_id,
  ).toBeNull();
});
