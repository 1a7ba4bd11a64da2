/*
 * Runs the onboarding calls against a local test service signed in as `nova`. The tests mostly
 * follow one pattern: `ajustar` sets the answer for a path, a call from `onboarding` is made, and
 * then its result, its error or the requests kept in `pedidos` are checked. The cases centre on
 * answers that are incomplete or oddly typed, as the assistant's forms start from what was read.
 */
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';

import { usarServico } from '../../local-service/paraTestes';
import {
  aplicarHorarioProfissionalOnboarding,
  buscarStatusOnboarding,
  enviarFotoOnboarding,
  jornadasPadrao,
  moedaBR,
} from './onboarding';

const servico = usarServico({ quem: 'nova' });
/**
 * Read at each use and returned as a tuple, so that it can be spread as the first two arguments of
 * any call.
 */
const acesso = () => {
  const { slug, token } = servico.sessao('nova');
  return [String(slug), token] as const;
};

test('a call needs a company and a token, and a professional is refused', async () => {
  const [slug, token] = acesso();
  await expect(buscarStatusOnboarding(' / ', token)).rejects.toThrow('Slug do salão não informado.');
  await expect(buscarStatusOnboarding(slug, '  ')).rejects.toThrow('Token não informado.');
  // Both refusals come before anything is sent. The next call shows that blanks and slashes around
  // a good slug are stripped instead.
  expect(servico.pedidos).toEqual([]);
  expect(await buscarStatusOnboarding(` /${slug}/ `, token)).toMatchObject({ abrir_automaticamente: true });
  const profissional = servico.sessao('profissional');
  await expect(buscarStatusOnboarding(String(profissional.slug), profissional.token)).rejects.toThrow(
    'Seu usuário não tem acesso a este recurso.',
  );
});

test('a status without its opening hours is a failure: an empty week would be saved over them', async () => {
  // Starts from a real status and empties only `dados`, so the missing week alone causes the
  // rejection.
  const corpo = { ...(await buscarStatusOnboarding(...acesso())), dados: {} };
  servico.ajustar({ caminho: 'status', status: 200, corpo });
  await expect(buscarStatusOnboarding(...acesso())).rejects.toThrow('não enviou os primeiros passos');
});

test('a welcome that was seen doesn’t come again where flags are 1 and 0', async () => {
  const estado = { boas_vindas_vista: 1, dispensado: 0 };
  const corpo = { ...(await buscarStatusOnboarding(...acesso())), estado };
  servico.ajustar({ caminho: 'status', status: 200, corpo });
  const lido = await buscarStatusOnboarding(...acesso());
  expect(lido.estado).toEqual({ boas_vindas_vista: true, dispensado: false });
});

test('a professional gets the company’s hours unless a week is told', async () => {
  // `vezes: 2` covers both calls below.
  servico.ajustar({ caminho: 'horarios', status: 200, corpo: {}, vezes: 2 });
  await aplicarHorarioProfissionalOnboarding(...acesso(), 4);
  await aplicarHorarioProfissionalOnboarding(...acesso(), 4, jornadasPadrao());
  const [semSemana, comSemana] = servico.pedidos.map((p) => p.corpo as { jornadas?: object[] });
  expect(semSemana).toEqual({});
  expect(comSemana?.jornadas).toHaveLength(7);
  expect(comSemana?.jornadas?.[0]).toEqual({ dia_semana: 0, ativo: 0 });
});

test.each([
  [500, {}, 'Erro ao enviar a foto (código 500).'],
  [413, { message: 'Foto grande demais.' }, 'Foto grande demais.'],
  [200, {}, 'O servidor não devolveu a foto.'],
])('a photo answered with %i %j', async (status, corpo, texto) => {
  // An empty object still counts as a body, so the 200 case gets as far as the check for a missing
  // `url`.
  servico.ajustar({ caminho: 'upload', status, corpo });
  const uri = pathToFileURL(resolve('assets', 'icon.png')).href;
  await expect(enviarFotoOnboarding(...acesso(), 'logo', uri)).rejects.toThrow(texto);
});

test.each([
  [undefined, 'R$ 0,00'],
  ['50.00', 'R$ 50,00'],
  [1234567.891, 'R$ 1.234.567,89'],
])('money %s', (valor, texto) => {
  expect(moedaBR(valor)).toBe(texto);
});
