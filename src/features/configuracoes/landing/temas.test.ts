/*
 * Checks the texts of each ready-made look for length and closing punctuation, and the fallback
 * for an unknown id.
 */
import { TEMAS_SEGMENTO, presetDoTema } from './temas';

const presets = TEMAS_SEGMENTO.map(({ id }) => [id, presetDoTema(id)] as const);

test.each(presets)('the texts of "%s" fit their places on the page', (_id, preset) => {
  for (const [campo, texto] of Object.entries(preset)) {
    // The underscore before "titulo" keeps hero_subtitulo out of this branch; fonte_titulo holds a
    // font's name, not a text.
    if (/_(kicker|titulo)$/.test(campo) && !campo.startsWith('fonte')) {
      // The field's name is part of the compared value so that a failure shows which text broke
      // the rule.
      expect([campo, texto.length <= 50, /[.!]$/.test(texto)]).toEqual([campo, true, false]);
    }
    if (/_(subtitulo|texto)$/.test(campo) && !/^(cor|fonte)/.test(campo)) {
      expect([campo, texto.length <= 145, /[.]$/.test(texto)]).toEqual([campo, true, true]);
    }
  }
});

test('an unknown theme looks like the general one', () => {
  // "constructor" is inherited by plain objects, so a lookup that didn't ask for own keys would
  // find a function.
  expect(presetDoTema('constructor')).toBe(presetDoTema('auto'));
});
