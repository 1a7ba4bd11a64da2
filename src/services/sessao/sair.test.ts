/*
 * Runs `sair` against the local service and looks in turn at the secure storage, the session in
 * memory and the navigation. The service holds back its reply to `/logout`, which leaves room to
 * check the state in between and to let something else happen there.
 */
import * as armazenamento from '@/lib/device/armazenamento';
import { lerSeguro } from '@/lib/device/armazenamentoSeguro';
import { alertar } from '@/lib/device/alertas';
import { recomecarEm } from '@/lib/navegacao';

import { usarServico } from '../../../local-service/paraTestes';
import { carregarSessao, encerrarSessaoDe, salvarSessao, sessaoAtual } from '../session';
import { sair } from './sair';

jest.mock('@/lib/navegacao');
jest.mock('@/lib/device/alertas');

const servico = usarServico();
const guardada = () => lerSeguro('@didura_profissional_mobile_jwt');
const outra = { slug: 'outra', token: 'b', usuario: { id: 2 } };

test.each([
  ['nothing', async () => undefined, null],
  ['her login ends', () => encerrarSessaoDe(sessaoAtual()!.token), null],
  ['somebody else signs in', () => salvarSessao(outra), outra],
])(
  'the phone forgets her before the server is told, the open app after it; meanwhile %s',
  async (_o, acontece, fica) => {
    jest.mocked(recomecarEm).mockClear();
    const { token } = servico.sessao('admin');
    const sessao = { slug: 'studio-aurora', token, usuario: { id: 1 } };
    await salvarSessao(sessao);
    await armazenamento.gravarTexto('@qav_didura_expo_push_token', 'push-1');
    const soltar = servico.segurar({ caminho: '/logout' });
    const saida = sair();
    // Once the request has arrived, `soltarSessao` is done, since `sair` turns to the server only
    // after it.
    while (!servico.pedidos.length) await new Promise((pronto) => setTimeout(pronto, 5));
    expect(await guardada()).toBeNull();
    // The storage is empty by now: this answer comes from `deSaida`.
    expect(await carregarSessao()).toEqual(sessao);
    expect(recomecarEm).not.toHaveBeenCalled();
    await acontece();
    soltar();
    await saida;
    expect(await carregarSessao()).toEqual(fica);
    // With `outra` signed in, `sair` returns early. A login that merely ended leaves no token, so
    // the way to the login page stays open.
    expect(jest.mocked(recomecarEm).mock.calls).toEqual(fica ? [] : [['/login']]);
  },
);

test('a phone that can’t forget her says so, and she stays', async () => {
  await salvarSessao(outra);
  jest.mocked(recomecarEm).mockClear();
  // One failing half is enough for `apagar` to reject, and `sair` stops before any request.
  jest.spyOn(armazenamento, 'removerTexto').mockRejectedValueOnce(new Error('disco'));
  await sair();
  expect(alertar).toHaveBeenCalledWith('Não foi possível sair', expect.any(String));
  expect(await carregarSessao()).toEqual(outra);
  expect(recomecarEm).not.toHaveBeenCalled();
  expect(servico.pedidos).toEqual([]);
});
