/*
 * Checks that `manterIguais` hands back the older objects wherever their content is the same, and
 * the newer value elsewhere.
 */
import { manterIguais } from './iguais';

type Dados = { lista: { id: number; nome: string; servicos: number[] }[]; total: { valor: number } };

test('what has not changed keeps its identity, also where records moved', () => {
  const antes: Dados = {
    lista: [
      { id: 1, nome: 'Ana', servicos: [1, 2] },
      { id: 2, nome: 'Bia', servicos: [] },
    ],
    total: { valor: 2 },
  };
  const copia = structuredClone(antes);
  expect(manterIguais(antes, copia)).toBe(antes);

  // Ana moves from index 0 to 1, so only the look-up by id finds her older object.
  const novo = manterIguais(antes, {
    ...copia,
    lista: [{ id: 3, nome: 'Caio', servicos: [] }, copia.lista[0], { ...copia.lista[1], servicos: [4] }],
  }) as Dados;
  expect(novo.total).toBe(antes.total);
  expect(novo.lista[1]).toBe(antes.lista[0]);
  expect(novo.lista[2]).toEqual({ id: 2, nome: 'Bia', servicos: [4] });
});

// Items without an id are compared by index; [1] still differs from [1, 2] in length.
test.each([
  [[1, 2], [1]],
  [{ a: undefined }, { b: undefined }],
  [null, { a: 1 }],
  [{ a: 1 }, null],
  [[], {}],
])('%j gives way to %j', (antes, depois) => expect(manterIguais(antes, depois)).toEqual(depois));
