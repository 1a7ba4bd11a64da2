/*
 * Runs the landing and gallery sections as a user would, through the whole settings screen and
 * against the local test service. Each test opens a section, presses buttons by their visible
 * names, and then compares what the service has stored with what the screen says. Requests can be
 * held back or given a set answer, which is how overlapping uploads, late answers and lost answers
 * are brought about. The photo picker is a mock, so no test depends on a real gallery.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ImageManipulator } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

import {
  atualizarLandingConfigAdminMobile,
  buscarLandingConfigAdminMobile,
  buscarLandingTemaAdminMobile,
  listarLandingFotosAdminMobile,
} from '@/services/admin/landing';
import { abrirTela, tudoLido } from '@/testes/abrirTela';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../../local-service/paraTestes';

const SLUG = 'studio-aurora';
const servico = usarServico({ agora: '2026-03-18T10:07' });
const { token } = servico.sessao('admin');
/**
 * This and `fotos` ask the service anew at each call, so the checks see what was really saved and
 * not what the screen believes.
 */
const config = () => buscarLandingConfigAdminMobile(SLUG, token);
const fotos = () => listarLandingFotosAdminMobile(SLUG, token);

// Unless a test says otherwise, the picker returns one picture of 3000 by 2000. Its address points
// to a real file of the project, resolved from the working directory.
beforeEach(() => {
  const uri = pathToFileURL(resolve('assets', 'icon.png')).href;
  jest
    .mocked(launchImageLibraryAsync)
    .mockResolvedValue({ canceled: false, assets: [{ uri, width: 3000, height: 2000 }] });
});

/** The size that the last picture was given before it left. */
const ultimoTamanho = () =>
  jest.mocked(ImageManipulator.manipulate).mock.results.at(-1)?.value.resize.mock.lastCall?.[0];

/**
 * Takes the last button that matches, since the same name may be on screen more than once. The
 * pictures lie in folded groups, so `grupo` has to be opened before their buttons can be found.
 */
async function abrirSecao(secao: RegExp, grupo?: string) {
  abrirTela('/admin-configuracoes');
  fireEvent.press((await screen.findAllByRole('button', { name: secao })).at(-1)!);
  if (grupo) fireEvent.press(await screen.findByRole('button', { name: grupo }));
}

it('two pictures sent at once are both kept, and no text is hidden by them', async () => {
  await abrirSecao(/^Landing page/, 'Hero principal');
  await tocar('Imagens internas');
  const antes = await config();
  // Holds back the first save until the second picture has been picked, so that the two changes
  // overlap. A save built from an outdated copy of the settings would then undo the other one.
  const soltar = servico.segurar({ caminho: '/landing-config', metodo: 'PUT' });
  await tocar('Trocar imagem para computador');
  await servico.ajustesUsados();
  await tocar('Escolher e recortar: Contato');
  soltar();
  await waitFor(async () => {
    expect((await config()).hero_png_url).not.toBe(antes.hero_png_url);
    expect((await config()).contato_foto_id).toBeTruthy();
  });
  // The section nobody touched must keep its link.
  expect((await config()).sobre_foto_id).toBe(antes.sobre_foto_id);
  // Null means never set, while an empty string would hide the text on the page. Sending a picture
  // must not turn one into the other.
  expect((await buscarLandingTemaAdminMobile(SLUG, token)).hero_subtitulo).toBeNull();
});

it("the phone's own hero picture is not replaced by the one made from a computer's that arrives later", async () => {
  await abrirSecao(/^Landing page/, 'Hero principal');
  const { hero_mobile_url } = await config();
  // The phone version derived from the computer's picture is held until the user's own phone
  // picture is stored, which makes it the late one.
  const gerar = servico.segurar({ caminho: '/landing-hero/mobile-auto' });
  await tocar('Trocar imagem para computador');
  await tocar('Substituir imagem para celular');
  await waitFor(async () => expect((await config()).hero_mobile_url).not.toBe(hero_mobile_url));
  const propria = (await config()).hero_mobile_url;
  // The phone's picture was the last one resized, hence 1080 by 1200 and not the computer's size.
  expect(ultimoTamanho()).toEqual({ width: 1080, height: 1200 });
  await tocar('Ok, entendi');
  gerar();
  await screen.findByText(/a do celular continua a que você escolheu/);
  expect((await config()).hero_mobile_url).toBe(propria);
});

it("a section's picture never changes the gallery photo that it borrowed", async () => {
  // Photo 1 is linked to the section first, so that gallery and section share one record before
  // the picture is replaced.
  await atualizarLandingConfigAdminMobile(SLUG, token, { ...(await config()), sobre_foto_id: 1 });
  const daGaleria = (await fotos()).find(({ id }) => id === 1);
  await abrirSecao(/^Landing page/, 'Imagens internas');
  await tocar('Recortar / trocar: Sobre nós');
  await screen.findByText('Imagem substituída');
  // The whole record is compared, so a changed address, purpose or place would fail here as well.
  // The section has to point to another photo instead.
  expect(await fotos()).toContainEqual(daGaleria);
  expect((await config()).sobre_foto_id).not.toBe(1);
});

it('a picture that could not be removed is still there, and is said to be; one whose answer was lost is gone', async () => {
  await abrirSecao(/^Landing page/, 'Imagens internas');
  // First round: the service refuses the deletion, so link and origin must stay as they were and
  // the button to replace the picture must still be there.
  servico.ajustar({ caminho: '/landing-fotos/5', metodo: 'DELETE', status: 500, corpo: { error: 'Em uso' } });
  await tocar('Remover a imagem de Sobre nós');
  await screen.findByText('Erro ao remover imagem');
  await screen.findByRole('button', { name: 'Recortar / trocar: Sobre nós' });
  expect(await config()).toMatchObject({ sobre_foto_id: 5, sobre_imagem_origem: 'auto' });
  await tocar('Ok, entendi');
  // Second round: the deletion is carried out but its answer never arrives. The app has to report
  // success, and the section ends with no photo and the origin 'nenhuma'.
  servico.ajustar({ caminho: '/landing-fotos/5', metodo: 'DELETE', status: 0, feito: true });
  await tocar('Remover a imagem de Sobre nós');
  await screen.findByText('Imagem removida');
  expect(await config()).toMatchObject({ sobre_foto_id: null, sobre_imagem_origem: 'nenhuma' });
});

it('photos that were added before one failed are in the gallery', async () => {
  await abrirSecao(/^Galeria/);
  const uri = pathToFileURL(resolve('assets', 'icon.png')).href;
  const foto = { uri, width: 3000, height: 2000 };
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets: [foto, foto] });
  servico.ajustar({ caminho: '/uploads/' });
  const soltar = servico.segurar({ caminho: '/uploads/' });
  await tocar('Adicionar fotos');
  await screen.findByText('Foto da galeria 6');
  expect(ultimoTamanho()).toEqual({ width: 1600, height: 640 });
  // Set after the first photo has appeared and before the held upload is let go, so the refusal
  // hits the second photo only. The first must survive the error message.
  servico.ajustar({ caminho: '/landing-fotos', metodo: 'POST', status: 500, corpo: { error: 'Sem espaço' } });
  soltar();
  await screen.findByText('Erro ao adicionar foto');
  expect(screen.getByText('Foto da galeria 6')).toBeTruthy();
});

it('a gallery closed without a choice was no action, and one that doesn’t open says so', async () => {
  await abrirSecao(/^Galeria/);
  // Waits for the opening reads to end; otherwise they would raise the count of requests that is
  // compared at the end.
  await tudoLido();
  const antes = servico.pedidos.length;
  const galeria = jest.mocked(launchImageLibraryAsync);
  galeria.mockClear();
  galeria.mockResolvedValue({ canceled: true, assets: null });
  await tocar('Adicionar fotos');
  await waitFor(() => expect(galeria).toHaveBeenCalledTimes(1));
  galeria.mockRejectedValue(new Error('Missing photo permission'));
  await tocar('Adicionar fotos');
  await screen.findByText('Permissão necessária');
  // Neither a cancelled picker nor one that fails to open may send anything.
  expect(servico.pedidos).toHaveLength(antes);
});

it('a photo that was hidden before the answer got lost is told as no failure', async () => {
  await abrirSecao(/^Galeria/);
  await tudoLido();
  // The change is stored but the answer is lost, so the app can't take the missing answer for a
  // failure.
  servico.ajustar({ caminho: '/landing-fotos/', metodo: 'PUT', status: 0, feito: true });
  const ocultas = () => screen.queryAllByText('Oculta').length;
  const antes = ocultas();
  fireEvent.press((await screen.findAllByText('Ocultar'))[0]!);
  // Counted relative to before, because the service's photos may include hidden ones already.
  await waitFor(() => expect(ocultas()).toBe(antes + 1));
  await tudoLido();
  expect(screen.queryAllByText('Erro ao atualizar foto').length).toBe(0);
});
