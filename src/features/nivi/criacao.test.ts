import { criarUmaVez } from './criacao';

/** A server's list, and a form's save against it; `perdida` answers are lost after the record was made. */
function cenario() {
  const lista = [{ id: 1, nome: 'Corte' }];
  const criacao = criarUmaVez();
  const salvar = (rascunho: { nome: string }, resultado: 'ok' | 'perdida' | 'recusada' = 'ok') =>
    criacao.criar({
      rascunho,
      nome: rascunho.nome,
      conhecidos: [{ id: 1, nome: 'Corte' }],
      reler: async () => [...lista],
      criar: async () => {
        if (resultado === 'recusada') throw new Error('Recusado');
        const novo = { id: lista.length + 1, nome: rascunho.nome };
        lista.push(novo);
        if (resultado === 'perdida') throw new Error('Sem conexão');
        return novo;
      },
    });
  return { lista, criacao, salvar };
}

test('a save tried again goes on after its creation, also when the reply was lost', async () => {
  const { lista, salvar } = cenario();
  await salvar({ nome: 'Barba' });
  expect(await salvar({ nome: 'Barba' })).toEqual({ id: 2, nome: 'Barba' });
  // "Corte" was there before: this one is another.
  await expect(salvar({ nome: 'Corte' }, 'perdida')).rejects.toThrow('Sem conexão');
  expect(await salvar({ nome: 'Corte' })).toEqual({ id: 3, nome: 'Corte' });
  expect(lista).toHaveLength(3);
});

test('a refused creation, a changed form and the next form are created anew', async () => {
  const { lista, criacao, salvar } = cenario();
  await expect(salvar({ nome: 'Barba' }, 'recusada')).rejects.toThrow('Recusado');
  await salvar({ nome: 'Barba' });
  await salvar({ nome: 'Barba completa' });
  criacao.concluir();
  await salvar({ nome: 'Barba completa' });
  expect(lista.map((r) => r.nome)).toEqual(['Corte', 'Barba', 'Barba completa', 'Barba completa']);
});
