/*
 * Runs useFoto and useGaleriaFotos against a local service, with the phone's gallery mocked, and
 * checks where a picture ends up and what the user is told about it. `abrir` mounts useFoto and
 * collects its notices, `escolhas` queues one answer of the gallery, and `envioRetido` holds back
 * an upload's reply so that a test can save, switch drafts or remove the picture meanwhile.
 * Uploads really reach the service, so the addresses that come back are its own. The tests share
 * that service and its token, and each one mounts its own hook.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { ImageManipulator } from 'expo-image-manipulator';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

import { uploadFotoServicoAdminMobile } from '@/services/admin/imagens';
import { api } from '@/services/api';
import { loginMobile } from '@/services/auth';
import { comoEnviado } from '@/services/nucleo/moduloApi';
import { limparSessao, salvarSessao } from '@/services/session';
import { semEsperas } from '@/testes/semEsperas';

import { iniciarServico, type ServicoLocal } from '../../../local-service/servidor';
import type { AvisoFoto, OpcoesFoto } from './fotoDoRascunho';
import { perfisFoto } from './perfis';
import type { FotoPreparada } from './preparar';
import { useFoto } from './useFoto';
import { useGaleriaFotos } from './useGaleriaFotos';

const SLUG = 'studio-aurora';
/**
 * Resolved from the working directory, so the tests have to start in the folder that holds
 * `assets`.
 */
const arquivo = (nome: string) => pathToFileURL(resolve('assets', nome)).href;
const ANA = arquivo('icon.png');
const BIA = arquivo('favicon.png');

let servico: ServicoLocal;
let token: string;

beforeAll(async () => {
  // The order matters: the login goes through `api`, which has to point at the local service
  // before the token can be fetched from it.
  servico = await iniciarServico();
  api.defaults.baseURL = servico.url;
  token = String((await loginMobile('bia@studioaurora.com.br', 'Aurora#2025')).token);
});
afterAll(() => servico.fechar());

const enviar = (foto: FotoPreparada) => uploadFotoServicoAdminMobile(SLUG, token, foto);
/**
 * Answers a single opening of the gallery. A test that opens it again without calling this gets
 * the mock's standing answer.
 */
const escolhas = (...uris: string[]) =>
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({
    canceled: false,
    assets: uris.map((uri) => ({ uri, width: 3000, height: 2000 })),
  });

/** An upload whose reply is held back until the test lets it through. */
function envioRetido() {
  // The promise's executor runs at once and puts the real resolver here. The returned `soltar`
  // reads the variable when it is called, and its async `act` lets the waiting code go on before
  // the test does.
  let soltar = () => {};
  const porta = new Promise<void>((resolver) => (soltar = resolver));
  return {
    soltar: () => act(async () => soltar()),
    enviar: async (foto: FotoPreparada) => {
      // The picture is already on the service when the wait starts, so what is held back is the
      // news of it. Once released, the gate stays open for later uploads too.
      const resposta = await enviar(foto);
      await porta;
      return resposta;
    },
  };
}

/**
 * Options given here last for the whole test, while those given to `rerender` win over them and
 * replace the props of the render before.
 */
function abrir(opcoes: Partial<OpcoesFoto> & { rascunho?: string } = {}) {
  const avisos: AvisoFoto[] = [];
  const detalhes: string[] = [];
  const gancho = renderHook(
    (props: Partial<OpcoesFoto> & { rascunho?: string }) =>
      useFoto({
        rascunho: 'primeiro',
        perfil: perfisFoto.assistente,
        quando: 'escolher',
        enviar,
        aoAvisar: (aviso, detalhe) => {
          avisos.push(aviso);
          if (detalhe) detalhes.push(detalhe);
        },
        ...opcoes,
        ...props,
      }),
    { initialProps: {} },
  );
  // Read through a function because each render returns a new object; a copy kept by a test would
  // show the old state.
  const foto = () => gancho.result.current;
  return { ...gancho, foto, avisos, detalhes };
}

// Puts back functions that were spied on, so that a replacement made in one test doesn't reach the
// next.
afterEach(() => jest.restoreAllMocks());

test('a picked picture is sent and lands in its draft; a cancelled gallery changes nothing', async () => {
  const { foto, avisos } = abrir();
  expect(foto().situacao).toBe('vazia');
  escolhas(ANA);
  await act(() => foto().escolher());
  expect(foto()).toMatchObject({ situacao: 'pronta', ocupado: false, pendente: false });
  const { url } = foto();
  expect((await api.get(url)).status).toBe(200);
  // No answer is queued for this opening, which therefore counts as cancelled: the address stays
  // and no notice is added to the two.
  await act(() => foto().escolher());
  expect(foto().url).toBe(url);
  expect(avisos).toEqual(['enviando', 'enviada']);
});

test('a picture that ends after its draft was saved never reaches the next one, and that is told', async () => {
  const retido = envioRetido();
  const { foto, avisos, rerender } = abrir({ enviar: retido.enviar });
  escolhas(ANA);
  let fim: Promise<void>;
  // `void` keeps the promise from `act`, which would otherwise wait for an upload that is released
  // only further down.
  act(() => void (fim = foto().escolher()));
  await waitFor(() => expect(foto().situacao).toBe('enviando'));

  const salvar = jest.fn(async (url: string) => url);
  await act(() => foto().gravar(salvar));
  // Saving doesn't wait for the upload here: the record is saved with an empty address, which is
  // what makes the picture late.
  expect(salvar).toHaveBeenCalledWith('');
  rerender({ rascunho: 'segundo' });
  await retido.soltar();
  await act(() => fim);
  expect(foto()).toMatchObject({ situacao: 'vazia', url: '', fonte: '' });
  expect(avisos).toEqual(['enviando', 'tarde']);
});

test('a picture that arrives while the save runs is late only if the save succeeds', async () => {
  // The same sequence runs twice: a save that succeeds makes the picture 'tarde', one that is
  // refused leaves it 'enviada'.
  for (const [salvou, aviso] of [
    [true, 'tarde'],
    [false, 'enviada'],
  ] as const) {
    const retido = envioRetido();
    const { foto, avisos, unmount } = abrir({ enviar: retido.enviar });
    escolhas(ANA);
    let fim: Promise<void>;
    act(() => void (fim = foto().escolher()));
    await waitFor(() => expect(foto().situacao).toBe('enviando'));
    // Replaced by the real switch once `gravar` runs its action; true fulfils the save, false
    // rejects it.
    let terminar = (_salvou: boolean) => {};
    const salvamento = foto().gravar(
      () => new Promise<void>((sim, nao) => (terminar = (deu) => (deu ? sim() : nao(new Error('recusado'))))),
    );
    // In the second round the save is rejected while nothing awaits it. Without this handler that
    // would be an unhandled rejection.
    salvamento.catch(() => undefined);
    await retido.soltar();
    // The reply is in, but whether the picture is late depends on the save, so the state doesn't
    // move until that ends.
    expect(foto().situacao).toBe('enviando');
    await act(async () => terminar(salvou));
    await act(() => fim);
    // The form is still there: the next save takes the picture along.
    expect(foto().url).toContain('/uploads/');
    expect(avisos).toEqual(['enviando', aviso]);
    unmount();
  }
});

test('of two picks the newer one counts, in whichever order they end', async () => {
  const retido = envioRetido();
  const { foto, avisos, rerender } = abrir({ enviar: retido.enviar });
  escolhas(ANA);
  let fim: Promise<void>;
  act(() => void (fim = foto().escolher()));
  await waitFor(() => expect(foto().situacao).toBe('enviando'));
  // Only the next pick uses the plain upload. The first is already inside the held one, so the
  // newer picture ends first.
  rerender({ enviar });
  escolhas(BIA);
  await act(() => foto().escolher());
  const { url } = foto();
  await retido.soltar();
  await act(() => fim);
  expect(foto()).toMatchObject({ situacao: 'pronta', url, fonte: BIA });
  // The older picture ends without a notice of its own: two starts, one 'enviada'.
  expect(avisos).toEqual(['enviando', 'enviando', 'enviada']);
});

test('nothing lands or is said once the session has ended, the draft was closed, or the picture removed', async () => {
  // Each entry ends the draft's claim to the picture in another way while the upload is still
  // held.
  const finais = {
    fechou: ({ unmount }: ReturnType<typeof abrir>) => unmount(),
    trocou: ({ rerender }: ReturnType<typeof abrir>) => rerender({ rascunho: 'outro' }),
    removeu: ({ foto }: ReturnType<typeof abrir>) => act(() => void foto().remover()),
    saiu: () => act(() => limparSessao()),
  };
  for (const final of Object.values(finais)) {
    // Saved again in every round, since `saiu` clears the session.
    await salvarSessao({ slug: SLUG, token, usuario: { id: 1 } });
    const retido = envioRetido();
    const aberta = abrir({ enviar: retido.enviar });
    escolhas(ANA);
    let fim: Promise<void>;
    act(() => void (fim = aberta.foto().escolher()));
    await waitFor(() => expect(aberta.foto().situacao).toBe('enviando'));
    await final(aberta);
    await retido.soltar();
    await act(() => fim);
    expect(aberta.avisos).toEqual(['enviando']);
    // After an unmount this still reads the last render, which had no address yet.
    expect(aberta.foto().url).toBe('');
  }
});

test('three tries with growing waits; then the earlier picture stays, and trying again sends the new one', async () => {
  const esperas = semEsperas();
  const inicial = 'https://exemplo.com.br/antiga.jpg';
  const { foto, avisos, detalhes } = abrir({ inicial, perfil: perfisFoto.logo });
  servico.ajustar({ caminho: '/uploads/', status: 500, corpo: { error: 'Disco cheio.' }, vezes: 3 });
  escolhas(ANA);
  await act(() => foto().escolher());
  // The wait is 1200 ms times the number of the failed try: 1200 after the first and 2400 after
  // the second. The third failure is thrown without a wait, hence two entries for three tries.
  expect(esperas).toEqual([1200, 2400]);
  expect(foto()).toMatchObject({ situacao: 'falhou', url: inicial, fonte: inicial });
  // The detail is the `error` text from the service's reply, handed on with the notice.
  expect([avisos, detalhes]).toEqual([['enviando', 'falhou'], ['Disco cheio.']]);

  servico.ajustar({ caminho: '/uploads/', status: 0 });
  // No new answer of the gallery is queued: the picture that failed is kept and sent from there.
  await act(() => foto().tentarDeNovo());
  expect(foto().situacao).toBe('pronta');
  expect(foto().url).toContain('/uploads/');
});

test('a picture that waits for the save: sent by it, again after a refusal, and only once when it worked', async () => {
  const enviadas = jest.fn(enviar);
  const { foto, avisos } = abrir({ perfil: perfisFoto.servico, quando: 'salvar', enviar: enviadas });
  escolhas(ANA);
  await act(() => foto().escolher());
  expect(foto()).toMatchObject({ situacao: 'pronta', pendente: true, url: '', fonte: ANA });
  expect(enviadas).not.toHaveBeenCalled();

  const recusar = () => Promise.reject(new Error('Nome repetido.'));
  // The upload works and the record is refused. The picture stays pending, so the next save sends
  // it again.
  await act(() => expect(foto().gravar(recusar)).rejects.toThrow('Nome repetido.'));
  expect(foto().pendente).toBe(true);
  const salvar = jest.fn(async (url: string) => url);
  const url = await act(() => foto().gravar(salvar));
  expect(url).toContain('/uploads/servicos/');
  expect(foto()).toMatchObject({ pendente: false, url });
  await act(() => foto().gravar(salvar));
  expect(salvar.mock.calls).toEqual([[url], [url]]);
  // One upload for the refused save and one for the first that worked; the last save reuses the
  // address.
  expect(enviadas).toHaveBeenCalledTimes(2);

  // A second picture that the phone can't read leaves the first.
  jest.mocked(ImageManipulator.manipulate).mockImplementationOnce(() => {
    // Thrown while the picture is being prepared, before there is anything to send.
    throw new Error('Cannot decode');
  });
  escolhas(BIA);
  await act(() => foto().escolher());
  expect(foto()).toMatchObject({ situacao: 'pronta', url, fonte: ANA });
  expect(avisos).toEqual(['escolhida', 'falhou']);
});

test('a picture linked at once: a failed link goes on without a second upload; a failed removal puts it back', async () => {
  const enviadas = jest.fn(enviar);
  const vincular = jest.fn().mockRejectedValueOnce(new Error('Sem vínculo.'));
  const { foto, avisos } = abrir({ enviar: enviadas, vincular });
  escolhas(ANA);
  await act(() => foto().escolher());
  expect(foto()).toMatchObject({ situacao: 'falhou', url: '' });
  await act(() => foto().tentarDeNovo());
  // The address from the first upload is kept when linking fails, so trying again repeats the link
  // alone.
  expect([enviadas.mock.calls.length, vincular.mock.calls.length]).toEqual([1, 2]);
  const antes = foto();
  await act(() => foto().remover(() => Promise.reject(new Error('Não deu.'))));
  expect(foto()).toMatchObject({ situacao: 'pronta', url: antes.url, fonte: antes.fonte });
  await act(() => foto().remover(() => Promise.resolve()));
  expect(foto().situacao).toBe('vazia');
  // The second 'enviando' comes from trying again, although nothing is uploaded then. A removal
  // that works adds no notice.
  expect(avisos).toEqual(['enviando', 'falhou', 'enviando', 'enviada', 'naoRemovida']);
});

test('a gallery is saved in its order; when a picture fails, those already sent are given up and all stay new', async () => {
  const descartar = jest.fn().mockResolvedValue(undefined);
  const antiga = 'https://exemplo.com.br/antiga.jpg';
  const { result } = renderHook(() =>
    useGaleriaFotos({
      rascunho: 1,
      iniciais: [antiga, antiga, null],
      limite: 3,
      perfil: perfisFoto.produto,
      enviar,
      descartar,
      textoSemEndereco: 'Sem endereço.',
    }),
  );
  // `escolher` and `gravar` work with the `fotos` of their own render, so each step has to take
  // them from the latest one.
  const galeria = () => result.current;
  // The phone keeps the second one under another name as it writes it anew.
  const preparada = arquivo('splash.png');
  // Kept so that the second call can run the usual mock with another file name.
  const preparar = jest.mocked(ImageManipulator.manipulate).getMockImplementation()!;
  jest
    .mocked(ImageManipulator.manipulate)
    .mockImplementationOnce(preparar)
    .mockImplementationOnce(() => preparar(preparada));
  escolhas(ANA, BIA, arquivo('notification.png'));
  // The repeated address and the null leave one picture of the three allowed. Two places are free,
  // so the third pick is dropped.
  expect(await act(() => galeria().escolher())).toEqual({ resultado: 'escolhidas', quantas: 2 });
  expect(await act(() => galeria().escolher())).toEqual({ resultado: 'cheia' });
  act(() => galeria().usarComoCapa(2));
  // Before the move the order was antiga, ANA, preparada; taking index 2 to the front shifts the
  // others back by one.
  expect(galeria().fotos.map(({ url }) => url)).toEqual([preparada, antiga, ANA]);

  const salvar = jest.fn(async (urls: string[]) => urls);
  servico.ajustar({ caminho: '/uploads/', atraso: 0 });
  servico.ajustar({ caminho: '/uploads/', status: 500 });
  await act(() => expect(galeria().gravar(salvar)).rejects.toThrow('500'));
  expect(salvar).not.toHaveBeenCalled();
  // `gravar` gives pictures up only if at least one address came back, so this call shows that one
  // upload got through before the failure.
  expect(descartar).toHaveBeenCalledTimes(1);
  expect(galeria()).toMatchObject({ pendentes: 2, enviando: null });
  // Without an answer the record may have been saved, with the pictures that were sent for it.
  const perdida = async () => Promise.reject(comoEnviado(new Error('Tempo esgotado.')));
  await act(() => expect(galeria().gravar(perdida)).rejects.toThrow('Tempo esgotado.'));
  // Still one call: `gravar` empties its list of sent addresses when the save got no answer.
  expect(descartar).toHaveBeenCalledTimes(1);

  const urls = await act(() => galeria().gravar(salvar));
  expect(urls).toEqual([expect.stringContaining('/uploads/'), antiga, expect.stringContaining('/uploads/')]);
  // The addresses differ, which matters because `gravar` leaves out one that is already in the
  // list.
  expect(new Set(urls).size).toBe(3);
  expect(galeria().pendentes).toBe(0);
});
