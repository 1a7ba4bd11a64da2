import { gravarTexto, lerTexto } from '@/lib/device/armazenamento';

import { lerPassos, limparPassos, mascararSegredos, registrarPasso } from './debugLogin';

jest.mock('@/lib/configuracao', () => ({ DEBUG_LOGIN: '1' }));

const CHAVE = '@qav_debug_login';
const json = JSON.stringify;

test.each([
  [json({ login: 'bia', senha: 'a"b\\"c' }), '{"login":"bia","senha":"***"}'],
  [json({ senha: 'fim\\', login: 'bia' }), '{"senha":"***","login":"bia"}'],
  [
    json({ corpo: json({ senha: 'a"b', login: 'bia' }) }),
    '{"corpo":"{\\"senha\\":\\"***\\",\\"login\\":\\"bia\\"}"}',
  ],
  [json({ expo_push_token: 'X[1]', tem_token: true }), '{"expo_push_token":"***","tem_token":true}'],
  ['Password = "x y" e mais', 'Password = "***" e mais'],
  ['{"token":"cortado', '{"token":"***'],
  ['falhou com Bearer abc.def-1 | HTTP 401', 'falhou com Bearer *** | HTTP 401'],
])('masks whole secrets in %s', (texto, esperado) => expect(mascararSegredos(texto)).toBe(esperado));

test('keeps the last 300 steps, those of the last run in front', async () => {
  await gravarTexto(CHAVE, json([{ t: '01/01 00:00:00.000', msg: 'antes' }]));
  registrarPasso('curto', 'x'.repeat(800));
  const laco: Record<string, unknown> = {};
  laco.eu = laco;
  registrarPasso('laço', laco);
  const passos = await lerPassos();
  expect(passos.map((p) => p.msg)).toEqual([
    'antes',
    `curto ${'x'.repeat(500)}`,
    'laço [dados não serializáveis]',
  ]);
  expect(passos[1]?.t).toMatch(/^\d\d\/\d\d \d\d:\d\d:\d\d\.\d{3}$/);

  for (let i = 0; i < 300; i++) registrarPasso(`passo ${i}`);
  expect((await lerPassos())[0]?.msg).toBe('passo 0');
});

test('cleared steps do not come back with a write that was under way', async () => {
  registrarPasso('some');
  await limparPassos();
  expect(await lerTexto(CHAVE)).toBeNull();
  expect(await lerPassos()).toEqual([]);
});

test.each([
  ['1', true],
  ['0', false],
  ['false', false],
  [0, false],
  [undefined, false],
])('a build with the setting %p keeps steps: %p', (DEBUG_LOGIN, ativo) => {
  jest.resetModules();
  jest.doMock('@/lib/configuracao', () => ({ DEBUG_LOGIN }));
  expect(jest.requireActual('./debugLogin').DEBUG_LOGIN_ATIVO).toBe(ativo);
});
