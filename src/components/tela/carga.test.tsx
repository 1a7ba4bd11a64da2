/*
 * Drives `useCargaPainel` with loads that the test settles by hand, so that replies can arrive
 * late, out of order or after their screen has closed. The access check `guarda` comes with each
 * load; what passes ends up in `dados`, with `deAntes`, `falhou` and `mensagem` telling how far it
 * can be relied on. Openings share one query client, as well as the session and the open windows,
 * so a later screen could meet what an earlier one left. Loads are numbered from 1 for each
 * `abrir`, and asking for a number also checks how many have begun.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { router, type Href } from 'expo-router';
import type { PropsWithChildren } from 'react';

import { clienteConsultas } from '@/lib/consultas';
import { comoEnviado } from '@/services/nucleo/moduloApi';
import { salvarSessao } from '@/services/session';
import { dialogos, filaDialogos } from '@/ui/dialogos/dialogos';
import { janelas } from '@/ui/base/janelas';

import { useCargaPainel } from './useCargaPainel';

jest.mock('expo-router', () => ({
  ...jest.requireActual<object>('expo-router'),
  useIsFocused: () => true,
}));

const entrar = (slug: string, id: number) => salvarSessao({ slug, token: `token-${id}`, usuario: { id } });
/**
 * One client for all renders, not one for each, so two openings in a test really share their
 * cached data.
 */
const Consultas = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={clienteConsultas}>{children}</QueryClientProvider>
);

/** The screen hears of a reply a moment after it came. */
const chegar = (resposta: () => void) =>
  act(async () => {
    resposta();
    // In turns, not in milliseconds: a busy machine takes longer, but keeps the order.
    for (let vez = 0; vez < 3; vez++) await new Promise((pronto) => setTimeout(pronto, 0));
  });

/** A screen whose replies come when the test lets them, in any order. */
function abrir({ mantemAnterior = false } = {}) {
  // One entry for each call of `carregar`, in the order they began, with the means to settle it
  // later.
  const pedidos: {
    filtro: string;
    responder: (texto: string) => Promise<void>;
    falhar: (falha?: Error) => Promise<void>;
  }[] = [];
  const { result, rerender, unmount } = renderHook(
    ({ filtro }: { filtro: string }) =>
      useCargaPainel({
        chave: ['area', filtro],
        guarda: async () => ({ liberado: true as const }),
        carregar: () =>
          new Promise<{ texto: string }>((resolver, recusar) =>
            pedidos.push({
              filtro,
              responder: (texto) => chegar(() => resolver({ texto })),
              falhar: (falha = new Error('Sem conexão.')) => chegar(() => recusar(falha)),
            }),
          ),
        falha: 'Erro ao carregar.',
        mantemAnterior,
      }),
    { wrapper: Consultas, initialProps: { filtro: 'a' } },
  );
  return {
    carga: () => result.current,
    filtrar: (filtro: string) => rerender({ filtro }),
    fechar: unmount,
    /** The load of that number, once it is under way. */
    pedido: async (numero: number) => {
      // The count has to match exactly: a load too many makes this fail just as a missing one
      // does.
      await waitFor(() => expect(pedidos.length).toBe(numero));
      return pedidos[numero - 1]!;
    },
  };
}

beforeEach(() => entrar('studio-aurora', 1));
// The cache outlives the unmounted screens, so without this the next test would start with data
// under the same keys.
afterEach(() => clienteConsultas.clear());

test('a late reply lands under its own filter; the data before are marked until the new ones come', async () => {
  const { carga, filtrar, pedido } = abrir({ mantemAnterior: true });
  await (await pedido(1)).responder('de a');
  filtrar('b');
  // Held back until the filter has moved on to c and c has its reply. When 'de b' comes last, it
  // must not replace 'de c'.
  const deB = await pedido(2);
  expect(carga()).toMatchObject({ dados: { texto: 'de a' }, deAntes: true });
  filtrar('c');
  await (await pedido(3)).responder('de c');
  await deB.responder('de b');
  expect(carga()).toMatchObject({ dados: { texto: 'de c' }, deAntes: false });
});

test('a reload that fails keeps the data and says so, until something newer is said; the next refresh clears both', async () => {
  const { carga, pedido } = abrir();
  await (await pedido(1)).responder('lido');
  let lida: Promise<boolean>;
  act(() => void (lida = carga().recarregar()));
  await (await pedido(2)).falhar();
  // A failed reload resolves to false instead of rejecting, so a caller can tell that the page is
  // old without catching anything.
  expect(await lida!).toBe(false);
  expect(carga()).toMatchObject({
    dados: { texto: 'lido' },
    falhou: true,
    mensagem: { texto: 'Sem conexão.', tipo: 'erro' },
  });
  act(() => carga().avisar('Salvo.'));
  expect(carga().mensagem).toMatchObject({ texto: 'Salvo.', tipo: 'ok' });

  // `atualizar` puts away the message of the action too, which is why `mensagem` is null here and
  // not 'Salvo.'.
  act(() => void carga().atualizar());
  await (await pedido(3)).responder('lido de novo');
  expect(carga()).toMatchObject({ dados: { texto: 'lido de novo' }, falhou: false, mensagem: null });
});

test('a tap puts away what shows alone: the failure behind it is told again, and so is the next one', async () => {
  const { carga, pedido } = abrir();
  await (await pedido(1)).responder('lido');
  act(() => void carga().recarregar());
  await (await pedido(2)).falhar();
  const falha = { texto: 'Sem conexão.', daCarga: true };
  // An editor that opens clears only what an action has said.
  act(() => carga().limparMensagem());
  expect(carga().mensagem).toMatchObject(falha);
  act(() => carga().avisar('Salvo.'));
  expect(carga().mensagem).toMatchObject({ texto: 'Salvo.' });
  // Messages are closed from the top: the first tap removes 'Salvo.' and uncovers the failure, the
  // second puts that away too. `falhou` stays true, because closing a message doesn't make the
  // data any newer.
  act(() => carga().fecharMensagem());
  expect(carga().mensagem).toMatchObject(falha);
  act(() => carga().fecharMensagem());
  expect(carga()).toMatchObject({ mensagem: null, falhou: true });
  act(() => void carga().recarregar());
  await (await pedido(3)).falhar();
  // The text is the same as the one put away, yet it is a new failure and so shows again.
  expect(carga().mensagem).toMatchObject(falha);
  act(() => void carga().recarregar());
  await (await pedido(4)).responder('lido');
  expect(carga().mensagem).toBeNull();
});

test('a failure is told above what is open over the page; what went well waits on the page', async () => {
  const { carga, pedido } = abrir();
  await (await pedido(1)).responder('lido');
  // Two windows over the page. While they are open, an error goes to a dialog and leaves
  // `mensagem` free for the success told after it.
  const fechar = ['telas', 'editor'].map(janelas.entrar);
  act(() => carga().avisar('Não deu.', 'erro'));
  act(() => carga().avisar('Feito.'));
  fechar.forEach((fim) => fim());
  expect(filaDialogos.ler()).toMatchObject([{ tipo: 'error', mensagem: 'Não deu.' }]);
  expect(carga().mensagem).toMatchObject({ texto: 'Feito.' });
  dialogos.limpar();
});

test('a first load that fails leaves nothing that could be saved over', async () => {
  const { carga, pedido } = abrir();
  expect(carga()).toMatchObject({ dados: null, primeiraCarga: true });
  await (await pedido(1)).falhar();
  // `primeiraCarga` ends with the failure as well, so it alone doesn't mean that there are data:
  // `dados` is still null.
  expect(carga()).toMatchObject({ dados: null, primeiraCarga: false, falhou: true });
});

test('what a save answered is not undone by a load that began before it', async () => {
  const { carga, filtrar, pedido } = abrir({ mantemAnterior: true });
  await (await pedido(1)).responder('velho');
  // Held since the tap, as by an action that is under way.
  const { trocar, recarregar } = carga();
  act(() => void recarregar());
  const antiga = await pedido(2);
  // Load 2 began before this save, so its 'velho' is dropped when it comes. A third load starts
  // without being asked for, to read what the save left.
  act(() => trocar(() => ({ texto: 'salvo' })));
  await antiga.responder('velho');
  expect(carga().dados).toEqual({ texto: 'salvo' });
  const nova = await pedido(3);
  // An action reads the page again by itself: it asks for that once.
  act(() => {
    trocar(() => ({ texto: 'salvo de novo' }));
    // Right after `trocar`, this shares the load which that needs anyway. One load follows, number
    // 4, and the next filter gets number 5. Load 3 is older than the second save and is dropped in
    // turn.
    void recarregar();
  });
  await nova.responder('salvo');
  await (await pedido(4)).responder('salvo e lido');
  expect(carga().dados).toEqual({ texto: 'salvo e lido' });
  // Nor is it missing from what was chosen meanwhile.
  filtrar('b');
  const semEla = await pedido(5);
  // Held since filter a, but it reads the filter chosen now. Load 5 began before it and can't
  // count any more; what load 6 brings is shown.
  act(() => void recarregar());
  const comEla = await pedido(6);
  await semEla.responder('sem ela');
  await comEla.responder('com ela');
  expect(carga().dados).toEqual({ texto: 'com ela' });
});

test.each([{ mantemAnterior: false }, { mantemAnterior: true }])(
  'an opening begins with nothing, neither what an earlier one has read nor what that had asked for: %j',
  async (opcoes) => {
    const primeira = abrir(opcoes);
    await (await primeira.pedido(1)).responder('velho');
    const { trocar, recarregar } = primeira.carga();
    act(() => void recarregar());
    const daPrimeira = await primeira.pedido(2);
    primeira.fechar();

    // Also where the phone's clock was set back meanwhile.
    const { now } = Date;
    // An hour back, so anything from the first opening bears a later time than the second. Telling
    // the openings apart by comparing times would take the old data for the newer.
    const relogio = jest.spyOn(Date, 'now').mockImplementation(() => now() - 3_600_000);
    const { carga, pedido } = abrir(opcoes);
    const daSegunda = await pedido(1);
    await daPrimeira.responder('pedido antes');
    // A save of the earlier one ends.
    act(() => {
      // These belong to the closed screen. The saved text doesn't show in the new opening, but the
      // reload reaches it: load 2 replaces load 1, which began before the save ended and so brings
      // nothing to show.
      trocar(() => ({ texto: 'velho e salvo' }));
      void recarregar();
    });
    const comEla = await pedido(2);
    await daSegunda.responder('sem o que foi salvo');
    expect(carga()).toMatchObject({ dados: null, primeiraCarga: true });
    await comEla.responder('novo');
    expect(carga()).toMatchObject({ dados: { texto: 'novo' }, primeiraCarga: false });
    relogio.mockRestore();
  },
);

test('a day chosen again shows its own list, marked until it has been read again, also when that fails', async () => {
  const { carga, filtrar, pedido } = abrir({ mantemAnterior: true });
  await (await pedido(1)).responder('de a');
  filtrar('b');
  await (await pedido(2)).responder('de b');
  filtrar('a');
  const deNovo = await pedido(3);
  // The list comes from the cache, so `carregadoEm` is 0 until it has been read again; a failed
  // read leaves both marks as they are.
  const marcada = { dados: { texto: 'de a' }, deAntes: true, carregadoEm: 0 };
  expect(carga()).toMatchObject(marcada);
  await deNovo.falhar();
  expect(carga()).toMatchObject({ ...marcada, falhou: true });
  act(() => void carga().recarregar());
  await (await pedido(4)).responder('de a');
  expect(carga()).toMatchObject({ dados: { texto: 'de a' }, deAntes: false });
});

test('a login that is refused again where its user has tried again is left to the start screen', async () => {
  const trocarRota = jest.spyOn(router, 'replace').mockImplementation();
  const { carga, pedido } = abrir();
  // An error that carries the status 401, as a refused request would give it.
  const semLogin = () => comoEnviado(new Error('Sessão expirada.'), 401);
  await (await pedido(1)).falhar(semLogin());
  // A second refusal after `recarregar` doesn't lead out yet; below, `atualizar` is used, and
  // there it does.
  act(() => void carga().recarregar());
  await (await pedido(2)).falhar(semLogin());
  expect(trocarRota).not.toHaveBeenCalled();

  // What is filled in above the page is lost only knowingly.
  const fechar = ['telas', 'editor'].map(janelas.entrar);
  // Marks the editor as changed, which is what brings up the question before leaving. With "no"
  // the route stays; the next refusal asks again, and "yes" goes to '/'.
  janelas.mexer('editor');
  for (const [vez, sai] of [false, true].entries()) {
    act(() => void carga().atualizar());
    // `vez` is 0 and then 1, so these are loads 3 and 4.
    await (await pedido(3 + vez)).falhar(semLogin());
    const [pergunta] = filaDialogos.ler();
    expect(pergunta).toMatchObject({ titulo: 'Sair sem salvar?' });
    await act(async () => filaDialogos.concluir(pergunta!, sai));
    expect(trocarRota.mock.calls).toEqual(sai ? [['/']] : []);
  }
  janelas.esquecer('editor');
  fechar.forEach((sair) => sair());
});

test('what was asked for beside the access check counts only once that has passed, for whoever it names', async () => {
  const trocarRota = jest.spyOn(router, 'replace').mockImplementation();
  type Visto = { liberado: true; papel: string } | { liberado: false; destino: Href };
  const quem = (papel: string) => ({ liberado: true as const, papel });
  const verificacoes: { passar: (visto: Visto) => void; falhar: (falha: Error) => void }[] = [];
  const pedidos: string[] = [];
  const { result } = renderHook(
    () =>
      useCargaPainel({
        chave: ['area'],
        guarda: () =>
          Object.assign(new Promise<Visto>((passar, falhar) => verificacoes.push({ passar, falhar })), {
            lembrado: quem('admin'),
          }),
        carregar: async ({ papel }) => {
          pedidos.push(papel);
          // Only the first load fails. That isn't told while the check is open, and once the check
          // fails, its own message shows instead of this one.
          if (pedidos.length === 1) throw new Error('Lista recusada.');
          return { de: papel };
        },
        falha: 'Erro ao carregar.',
      }),
    { wrapper: Consultas },
  );
  await waitFor(() => expect(pedidos).toEqual(['admin']));
  expect(result.current).toMatchObject({ acesso: null, dados: null, falhou: false });
  await chegar(() => verificacoes[0]!.falhar(new Error('Sem acesso.')));
  expect(result.current).toMatchObject({ acesso: null, dados: null, mensagem: { texto: 'Sem acesso.' } });

  const reler = async (visto: Visto) => {
    await chegar(() => void result.current.recarregar());
    // The newest check, which the `recarregar` above has just started.
    await chegar(() => verificacoes.at(-1)!.passar(visto));
  };
  await reler(quem('admin'));
  expect(result.current).toMatchObject({ acesso: quem('admin'), dados: { de: 'admin' } });
  // The check confirmed the remembered 'admin', so the load that ran beside it counts and none is
  // added.
  expect(pedidos).toHaveLength(2);
  await reler(quem('gerente'));
  expect(result.current).toMatchObject({ acesso: quem('gerente'), dados: { de: 'gerente' } });
  // Two more this time: the one beside the check ran for 'admin', but the check named 'gerente',
  // so it had to be loaded again for that role.
  expect(pedidos).toHaveLength(4);
  await reler({ liberado: false, destino: '/didura' });
  expect(result.current.dados).toBeNull();
  expect(trocarRota).toHaveBeenCalledWith('/didura');
  // The fifth ran beside a check that refused access. Its data are thrown away and the user is
  // sent to `destino`.
  expect(pedidos).toHaveLength(5);
});

test('a reply for the company before never shows under the next one', async () => {
  const { carga, pedido } = abrir({ mantemAnterior: true });
  await (await pedido(1)).responder('da Aurora');
  act(() => void carga().recarregar());
  const antiga = await pedido(2);
  await act(() => entrar('outra', 2));
  // The change of session starts this load by itself. Although `mantemAnterior` is set, the data
  // of the company before are not kept meanwhile, and its late reply is not shown.
  const nova = await pedido(3);
  await antiga.responder('da Aurora, tarde');
  expect(carga().dados).toBeNull();
  await nova.responder('da outra');
  expect(carga().dados).toEqual({ texto: 'da outra' });
});
