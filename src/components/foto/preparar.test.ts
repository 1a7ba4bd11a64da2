/*
 * Pins down how a picked picture is cropped, resized and encoded before it is sent. The crop is
 * checked as plain arithmetic. The other cases run `prepararFoto` against a mocked
 * `ImageManipulator`, so they prove which calls and formats are chosen, not what the pixels look
 * like.
 */
import { ImageManipulator } from 'expo-image-manipulator';

import { perfisFoto } from './perfis';
import { prepararFoto, recorteCentral } from './preparar';

// For 3000 × 2000 into a square, the height stays and x is (3000 - 2000) / 2 = 500. At 1015 the
// margin of 7.5 is expected as 8, a whole pixel. No crop is expected for a 0.9% difference or a
// width of zero.
test.each([
  ['wider than the frame', [3000, 2000], [900, 900], { x: 500, y: 0, largura: 2000, altura: 2000 }],
  ['taller than the frame', [1000, 1000], [1600, 640], { x: 0, y: 300, largura: 1000, altura: 400 }],
  ['within one per cent', [1009, 1000], [900, 900], undefined],
  ['just beyond', [1015, 1000], [900, 900], { x: 8, y: 0, largura: 1000, altura: 1000 }],
  ['without a size', [0, 1000], [900, 900], undefined],
])('a picture %s', (_caso, [largura, altura], [alvoLargura, alvoAltura], esperado) => {
  expect(
    recorteCentral({ largura: largura!, altura: altura! }, { largura: alvoLargura!, altura: alvoAltura! }),
  ).toEqual(esperado);
});

test.each([
  ['image/jpeg', 'nova.jpg', 'image/jpeg'],
  [undefined, 'nova.jpg', 'image/jpeg'],
  ['image/png', 'escolhida', 'image/png'],
])(
  'a photo is written anew, without its place and time; a drawing stays as it is: %s',
  async (tipo, uri, type) => {
    const saveAsync = jest.fn(async () => ({ uri: 'nova.jpg' }));
    const manipular = ImageManipulator.manipulate as jest.Mock;
    // This stub has neither `crop` nor `resize`, so calling one would throw; `produto` has no
    // `preparo`, and its 0.86 comes from `qualidadeGaleria`.
    manipular.mockReturnValueOnce({ renderAsync: async () => ({ saveAsync }) });
    const escolhida = { uri: 'escolhida', largura: 3000, altura: 2000, tipo };
    expect(await prepararFoto(escolhida, perfisFoto.produto)).toEqual({ uri, type });
    if (uri === 'nova.jpg') expect(saveAsync).toHaveBeenCalledWith({ format: 'jpeg', compress: 0.86 });
  },
);

test.each([
  ['logo', 'image/png', 'png'],
  ['logo', 'image/jpeg', 'jpeg'],
  ['capa', 'image/png', 'jpeg'],
] as const)('%s picked as %s is sent as %s, in its size', async (perfil, tipo, formato) => {
  const saveAsync = jest.fn(async () => ({ uri: 'nova' }));
  const resize = jest.fn();
  const manipular = ImageManipulator.manipulate as jest.Mock;
  // The reset drops return values still queued by earlier cases.
  manipular
    .mockReset()
    .mockReturnValue({ crop: jest.fn(), resize, renderAsync: async () => ({ saveAsync }) });
  const foto = await prepararFoto(
    { uri: 'escolhida', largura: 3000, altura: 2000, tipo },
    perfisFoto[perfil],
  );
  expect(foto).toEqual({ uri: 'nova', type: `image/${formato}` });
  expect(saveAsync).toHaveBeenCalledWith(expect.objectContaining({ format: formato }));
  expect(resize).toHaveBeenCalledTimes(1);
});
