/*
 * Runs the settings screen against the local service to check how a save and a logo upload
 * overlap. Both tests hold the upload back, press save while it is under way and then let it
 * succeed or fail. Results are read from the service again, so they show what was stored and not
 * just what the screen displays.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

import { buscarConfiguracoesEmpresaAdminMobile } from '@/services/admin/empresa';
import { abrirTela } from '@/testes/abrirTela';
import { semEsperas } from '@/testes/semEsperas';
import { tocar } from '@/testes/tocar';

import { usarServico } from '../../../../local-service/paraTestes';

const servico = usarServico({ quem: 'admin', agora: '2026-03-18T10:07' });
const empresa = () => buscarConfiguracoesEmpresaAdminMobile('studio-aurora', servico.sessao('admin').token);
/**
 * Counts only PUT requests, so reads and the upload's own request don't disturb the check as long
 * as they use other methods.
 */
const salvos = () => servico.pedidos.filter(({ metodo }) => metodo === 'PUT');

/** Picks a new logo and saves at once, with another change beside it. */
async function trocarLogoESalvar() {
  const uri = pathToFileURL(resolve('assets', 'icon.png')).href;
  jest
    .mocked(launchImageLibraryAsync)
    .mockResolvedValue({ canceled: false, assets: [{ uri, width: 900, height: 900 }] });
  abrirTela('/admin-configuracoes');
  await tocar(/^Diduramento: /);
  fireEvent.changeText(await screen.findByLabelText('Texto de boas-vindas'), 'Oi!');
  await tocar('Recortar / trocar: Logo');
  // The button is disabled while the logo is on its way; waiting for that makes sure the save is
  // pressed during the upload and not before it.
  await waitFor(() => expect(screen.getByLabelText('Recortar / trocar: Logo')).toBeDisabled());
  await tocar('Salvar alterações');
}

it('a save waits for the logo that is still being sent, also when the section closes', async () => {
  const { logo_url } = await empresa();
  // Must come before the picture is picked, or the upload could finish before the save is pressed.
  const soltar = servico.segurar({ caminho: '/uploads/' });
  await trocarLogoESalvar();
  await tocar('Cancelar');
  // Neither the welcome text nor the logo may be written yet, even with the section closed.
  expect(salvos()).toHaveLength(0);
  soltar();
  expect(await screen.findByText(/^Suas alterações foram salvas/)).toBeOnTheScreen();
  const salva = await empresa();
  expect(salva).toMatchObject({ texto_boas_vindas: 'Oi!', logo_url: expect.stringContaining('/uploads/') });
  // The earlier address could also contain "/uploads/", so the match above alone wouldn't prove
  // that the logo changed.
  expect(salva.logo_url).not.toBe(logo_url);
  // The save's own message is the only one expected; the separate upload notice must not appear
  // beside it.
  expect(screen.queryByText('Imagem enviada')).toBeNull();
});

it('a logo that could not be sent is named, and everything else is saved', async () => {
  const { logo_url } = await empresa();
  semEsperas();
  // Three answers with status 500 are prepared, so repeated attempts at the upload fail too.
  const falhar = servico.segurar({ caminho: '/uploads/', status: 500, vezes: 3 });
  await trocarLogoESalvar();
  falhar();
  await tocar('Ok, entendi');
  expect(await screen.findByText(/^A imagem “Logo” não foi enviada e ficou de fora/)).toBeOnTheScreen();
  // The text is the new one and the logo address the one read at the start: the failed picture
  // holds back only itself.
  expect(await empresa()).toMatchObject({ texto_boas_vindas: 'Oi!', logo_url });
});
