/*
 * Runs enviarUmaVez against the local service, with a 504 standing for a lost answer and a 409 for
 * a refusal, and reduces each ending to done, not done or unknown.
 */
import { usarServico } from '../../../local-service/paraTestes';
import { conferirNaLista, enviarUmaVez, type Conferido } from './enviarUmaVez';
import { criarModuloApi, fariaDeNovo } from './moduloApi';

const servico = usarServico();
const { chamar } = criarModuloApi();

test('after a lost answer only the record itself says whether it was done; unread, its user is asked', async () => {
  const lista = async () => [
    { id: 8, ativo: true },
    { id: 7, ativo: false },
  ];
  const ativo = (registro: { ativo: boolean }) => registro.ativo;
  // Id 9 is absent from the list, and '7' as text must still match the number 7. An empty list
  // proves no deletion, since it may simply have failed to fill.
  const casos: [string, number, () => Promise<Conferido>, string][] = [
    ['it is gone from its list', 504, conferirNaLista(9, lista), 'feito'],
    ['it is still there', 504, conferirNaLista('7', lista), 'não feito'],
    ['it is gone with all others', 504, conferirNaLista(7, async () => []), 'ninguém sabe'],
    ['it stands there as it was sent', 504, conferirNaLista(8, lista, ativo), 'feito'],
    ['it stands there as before', 504, conferirNaLista(7, lista, ativo), 'não feito'],
    ['it is missing where it should stand', 504, conferirNaLista(9, lista, ativo), 'ninguém sabe'],
    ['it may have gone as well', 504, conferirNaLista(9, lista, ativo, { some: true }), 'feito'],
    ['it can’t be read', 504, () => Promise.reject(new Error()), 'ninguém sabe'],
    ['a refusal is believed', 409, async () => true, 'não feito'],
  ];
  for (const [nome, status, jaFeito, esperado] of casos) {
    servico.ajustar({ caminho: '/cancelar', status });
    // Resolving means done; a rejection counts as unknown while fariaDeNovo still holds for it,
    // and as not done otherwise.
    const fim = await enviarUmaVez(() => chamar('aurora', 'a', 'cancelar', { metodo: 'POST' }), jaFeito).then(
      () => 'feito',
      (falha: unknown) => (fariaDeNovo(falha) ? 'ninguém sabe' : 'não feito'),
    );
    // The name is compared along with the result so that a failing case shows which one it was.
    expect([nome, fim]).toEqual([nome, esperado]);
  }
});
