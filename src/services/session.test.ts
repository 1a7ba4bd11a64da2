/*
 * Pins down how the stored session behaves: it lives in the secure storage, a copy in the plain
 * storage is moved across on reading, and broken text is told apart from a storage that fails. The
 * tests start signed out and plant text or a failure under the same key.
 */
import * as SecureStore from 'expo-secure-store';

import { gravarTexto, lerTexto } from '@/lib/device/armazenamento';

import { carregarSessao, limparSessao, salvarSessao, type Sessao } from './session';

const CHAVE = '@didura_profissional_mobile_jwt';
const sessao: Sessao = { slug: 'studio-aurora', token: 'abc', usuario: { tipo_acesso: 'admin' } };

beforeEach(async () => {
  await limparSessao();
});

test('a session with large records comes back whole, and not from the plain storage', async () => {
  // These are 9,000 characters but 15,000 bytes in UTF-8, so a size counted in characters would
  // fall short.
  const grande = { ...sessao, parceiro: { observacao: 'ção'.repeat(3_000) } };
  await salvarSessao(grande);
  expect(await carregarSessao()).toEqual(grande);
  expect(await lerTexto(CHAVE)).toBeNull();
  // One that never moved out of the plain storage ends too.
  await gravarTexto(CHAVE, JSON.stringify(sessao));
  await limparSessao();
  expect(await carregarSessao()).toBeNull();
});

test('a session of the plain storage moves, and leaves it only once the secure copy stands', async () => {
  await gravarTexto(CHAVE, JSON.stringify(sessao));
  // The write of the move fails once, so `moverSessaoAntiga` returns before it removes the plain
  // copy.
  jest.mocked(SecureStore.setItemAsync).mockRejectedValueOnce(new Error('cheio'));
  expect(await carregarSessao()).toEqual(sessao);
  expect(await lerTexto(CHAVE)).not.toBeNull();

  expect(await carregarSessao()).toEqual(sessao);
  expect(await lerTexto(CHAVE)).toBeNull();
  expect(await carregarSessao()).toEqual(sessao);
});

test('text that is not a session counts as none; only an unreadable storage is a failure', async () => {
  await gravarTexto(CHAVE, '{quebrado');
  expect(await carregarSessao()).toBeNull();
  expect(await lerTexto(CHAVE)).toBeNull();

  const ler = jest.mocked(SecureStore.getItemAsync);
  // This wording has to arrive as `ErroDecifrar`, which counts as no session; 'disco' below is
  // passed on.
  ler.mockRejectedValueOnce(new Error('Could not decrypt the value for key'));
  expect(await carregarSessao()).toBeNull();
  ler.mockRejectedValueOnce(new Error('disco'));
  await expect(carregarSessao()).rejects.toThrow('disco');
});
