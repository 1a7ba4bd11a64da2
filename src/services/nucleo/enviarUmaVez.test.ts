import { usarServico } from '../../../local-service/paraTestes';
import { conferirNaLista, enviarUmaVez } from './enviarUmaVez';
import { criarModuloApi, fariaDeNovo } from './moduloApi';

const servico = usarServico();
const { chamar } = criarModuloApi();

test('after a lost answer only the record itself says whether it was done; unread, its user is asked', async () => {
  const ativo = conferirNaLista(
    7,
    async () => [
      { id: 8, ativo: true },
      { id: 7, ativo: false },
    ],
    (registro) => registro?.ativo === true,
  );
  const casos: [string, number, () => Promise<boolean>, string][] = [
    ['it is gone from its list', 504, conferirNaLista(7, async () => [{ id: 8 }]), 'feito'],
    ['it is still there', 504, conferirNaLista(7, async () => [{ id: '7' }]), 'não feito'],
    ['it stands there as before', 504, ativo, 'não feito'],
    ['it can’t be read', 504, () => Promise.reject(new Error()), 'ninguém sabe'],
    ['a refusal is believed', 409, async () => true, 'não feito'],
  ];
  for (const [nome, status, jaFeito, esperado] of casos) {
    servico.ajustar({ caminho: '/cancelar', status });
    const fim = await enviarUmaVez(() => chamar('aurora', 'a', 'cancelar', { metodo: 'POST' }), jaFeito).then(
      () => 'feito',
      (falha: unknown) => (fariaDeNovo(falha) ? 'ninguém sabe' : 'não feito'),
    );
    expect([nome, fim]).toEqual([nome, esperado]);
  }
});
