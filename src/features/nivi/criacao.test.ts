import { ErroApi, comoEnviado } from '@/services/nucleo/moduloApi';
import { dialogos, filaDialogos } from '@/ui/dialogos/dialogos';

import { criarUmaVez } from './criacao';

/** A form's save; `perdida` answers are lost after the record was made. */
function cenario() {
  const lista: string[] = [];
  const criacao = criarUmaVez<{ nome: string }>();
  const salvar = (nome: string, resultado: 'ok' | 'perdida' | 'recusada' = 'ok') =>
    criacao.criar({
      registro: nome,
      rascunho: { nome },
      reler: async () => undefined,
      criar: async () => {
        if (resultado === 'recusada') throw new Error('Recusado');
        lista.push(nome);
        if (resultado === 'perdida') throw comoEnviado(new ErroApi('Sem conexão. Tente novamente.'));
        return { nome };
      },
    });
  return { lista, criacao, salvar };
}
const responder = async (valor: string) => {
  await Promise.resolve();
  const [pedido] = filaDialogos.ler();
  filaDialogos.concluir(pedido!, valor);
};
beforeEach(() => dialogos.limpar());

test('a save tried again goes on after its creation; the next form is created anew', async () => {
  const { lista, criacao, salvar } = cenario();
  await expect(salvar('Barba', 'recusada')).rejects.toThrow('Recusado');
  await salvar('Barba');
  expect(await salvar('Barba')).toEqual({ nome: 'Barba' });
  expect(criacao.concluir()).toBe('Barba');
  await salvar('Barba');
  expect(lista).toEqual(['Barba', 'Barba']);
});

test.each([
  ['voltar', 'voltar', 1],
  ['estava', 'estava', 1],
  ['repetir', { nome: 'Barba' }, 2],
])('after a lost answer its user says what there is: %s', async (escolha, resultado, quantos) => {
  const { lista, salvar } = cenario();
  await expect(salvar('Barba', 'perdida')).rejects.toThrow('Sem conexão. Antes de repetir, confira');
  const salva = salvar('Barba');
  await responder(escolha);
  expect(await salva).toEqual(resultado);
  expect(lista).toHaveLength(quantos);
});

test('“Já está lá” holds for the form until its save has ended', async () => {
  const { lista, criacao, salvar } = cenario();
  await expect(salvar('Barba', 'perdida')).rejects.toThrow();
  const salva = salvar('Barba');
  await responder('estava');
  await salva;
  expect(await salvar('Barba')).toBe('estava');
  criacao.concluir();
  await salvar('Barba');
  expect(lista).toHaveLength(2);
});

test.each([
  ['voltar', 'voltar', 1],
  ['estava', { nome: 'Barba' }, 1],
  ['repetir', { nome: 'Barba completa' }, 2],
])(
  'a form changed after its creation makes another only if that is wanted: %s',
  async (escolha, resultado, quantos) => {
    const { lista, salvar } = cenario();
    await salvar('Barba');
    const salva = salvar('Barba completa');
    await responder(escolha);
    expect(await salva).toEqual(resultado);
    expect(lista).toHaveLength(quantos);
  },
);
