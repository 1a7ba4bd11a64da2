/*
 * Pins down how typed, pasted or stored text becomes a handle, and how a handle becomes the link
 * that is saved. The tables feed raw text to the normaliser; the later cases pass handles and
 * links on to the link builder and to the function that chooses between the stored link and a new
 * one.
 */
import { linkDaRede, montarUrlRedeSocial, normalizarHandleRedeSocial } from './redes';

// An address outside the known networks isn't cut after its host, so the first piece of
// outra.com/loja is the host itself.
it.each([
  ['@', ''],
  ['minha loja', '@minhaloja'],
  ['café_bar!', '@caf_bar'],
  ['MinhaLoja', '@MinhaLoja'],
  ['https://www.instagram.com/studioaurora/?hl=pt#x', '@studioaurora'],
  ['HTTP://WWW.Facebook.com/studio.aurora//', '@studio.aurora'],
  ['https://m.youtube.com/@Canal?si=x', '@Canal'],
  ['pt-br.facebook.com/studio.aurora/photos', '@studio.aurora'],
  ['youtube.com/c/Canal', '@Canal'],
  ['https://youtube.com/@Canal', '@Canal'],
  ['https://youtu.be/Canal', '@Canal'],
  ['tiktok.com/@loja/video/123', '@loja'],
  ['https://outra.com/loja', '@outra.com'],
  ['a'.repeat(100), `@${'a'.repeat(80)}`],
  [null, ''],
])('%s is the handle %s', (valor, handle) => {
  expect(normalizarHandleRedeSocial(valor)).toBe(handle);
});

it('a handle becomes its network’s link, and a link stays the one of its handle', () => {
  expect(montarUrlRedeSocial('youtube', '@Canal')).toBe('https://www.youtube.com/@Canal');
  expect(montarUrlRedeSocial('facebook', '@Canal')).toBe('https://www.facebook.com/Canal');
  expect(montarUrlRedeSocial('facebook', 'https://www.facebook.com/Canal')).toBe(
    'https://www.facebook.com/Canal',
  );
  // The sign alone cleans down to an empty name, so no bare network address is built.
  expect(montarUrlRedeSocial('instagram', '@')).toBe('');
});

it.each([
  [
    'https://www.facebook.com/profile.php?id=100012&mibextid=x',
    'https://www.facebook.com/profile.php?id=100012',
  ],
  ['m.facebook.com/people/Studio-Aurora/100012/?x=1', 'https://m.facebook.com/people/Studio-Aurora/100012/'],
  ['https://www.facebook.com/share/1AbC/', 'https://www.facebook.com/share/1AbC/'],
  ['youtube.com/channel/UC123/videos', 'https://youtube.com/channel/UC123'],
  ['https://vm.tiktok.com/ZM123/', 'https://vm.tiktok.com/ZM123'],
])('%s has no handle: the link itself is kept and saved', (colado, link) => {
  expect(normalizarHandleRedeSocial(colado)).toBe(link);
  // A second pass must change nothing, because a kept link goes through the normaliser again
  // whenever a link is built from it.
  expect(normalizarHandleRedeSocial(link)).toBe(link);
  expect(montarUrlRedeSocial('facebook', link)).toBe(link);
});

it('a stored link of another form is only replaced by another handle', () => {
  const canal = 'https://www.youtube.com/user/UC123';
  const perfil = 'https://www.facebook.com/profile.php?id=1000&x=1';
  expect(linkDaRede('youtube', '@UC123', canal)).toBe(canal);
  expect(linkDaRede('facebook', normalizarHandleRedeSocial(perfil), perfil)).toBe(perfil);
  expect(linkDaRede('youtube', '@Novo', canal)).toBe('https://www.youtube.com/@Novo');
  expect(linkDaRede('youtube', '', canal)).toBe('');
  // Without its protocol the stored text doesn't count as a link, so it is built anew even though
  // the handle is the same.
  expect(linkDaRede('instagram', '@loja', 'instagram.com/loja')).toBe('https://www.instagram.com/loja');
});
