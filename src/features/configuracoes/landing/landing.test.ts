/*
 * Checks the pure functions behind the page's editor, without a screen or a service. The first
 * half reads a stored theme, lays edits over it and looks at the payload; the second half covers
 * which photo a section shows, the order of the gallery, and which picture addresses are sent.
 */
import type { ConfiguracaoLanding, FotoLanding, TemaLanding } from '@/services/admin/landing';

import {
  lerConfiguracaoLanding,
  ligarImagem,
  montarLandingConfigPayload,
  previasDasSecoes,
} from './configuracao';
import { encontrarFotoInternaLanding, fotosDaGaleria } from './fotos';
import { aplicarTemaSegmento, lerTemaLanding, montarPayloadLandingTemaApp, temTextoProprio } from './tema';
import { TEXTOS_TEMA } from './textosTemas';

const CORES = { cor_primaria: '#111111', cor_secundaria: '#222222' };
/**
 * Goes the same way as a save: read, edit, build. Passing null as `cores` stands for booking
 * colours that aren't known.
 */
const salvo = (tema: TemaLanding, edicoes = {}, cores: typeof CORES | null = CORES) =>
  montarPayloadLandingTemaApp({ ...lerTemaLanding(tema), ...edicoes }, cores);

describe('the theme that is sent', () => {
  // Null and an empty string are different answers: null was never set, an empty string is hidden
  // on purpose. Typing and clearing therefore has to give '' even where there was nothing before,
  // and blanks count as cleared.
  test.each([
    ['never had, never typed', undefined, {}, null],
    ['never had, typed and cleared', null, { hero_titulo: '' }, ''],
    ['hidden before', '', {}, ''],
    ['only blanks', 'Oi', { hero_titulo: '  ' }, ''],
    ['typed', null, { hero_titulo: ' Oi ' }, 'Oi'],
  ])('a text %s', (_caso, hero_titulo, edicoes, esperado) => {
    expect(salvo({ hero_titulo }, edicoes).hero_titulo).toBe(esperado);
  });

  // The order of choice is the page's own colour, then the booking page's, then null. 'B76E79'
  // also shows that a missing # is added and the letters are made small.
  test.each([
    ['its own', 'B76E79', CORES, '#b76e79'],
    ["the booking page's", '', CORES, '#111111'],
    ["the booking page's for one that can't be read", 'rosa', CORES, '#111111'],
    ['unset while neither is known', null, null, null],
  ])('the main colour is %s', (_caso, cor_primaria, cores, esperada) => {
    expect(salvo({ cor_primaria }, {}, cores).cor_primaria).toBe(esperada);
  });

  it('keeps its layers and switches, whatever form they came in', () => {
    const { hero_overlay_opacidade, hero_sombra_inferior_opacidade, mostrar_galeria, mostrar_produtos } =
      salvo({
        hero_overlay_opacidade: 0,
        hero_sombra_inferior_opacidade: '1.4',
        mostrar_galeria: '0',
      });
    // A stored 0 is a real value and must not be replaced by a default, and '1.4' is cut to the
    // upper limit of 1.
    expect([hero_overlay_opacidade, hero_sombra_inferior_opacidade]).toEqual([0, 1]);
    // The text '0' counts as off, while a switch that was never stored counts as on.
    expect([mostrar_galeria, mostrar_produtos]).toEqual([false, true]);
  });

  it('takes a ready-made look without its layers, pictures and sections', () => {
    const antes = {
      hero_overlay_color: '#000000',
      hero_bg_url: 'a.jpg',
      mostrar_sobre: 0,
      hero_titulo: 'Meu',
    };
    // The look brings its own texts and corners, but overlay colour, background picture and the
    // hidden section stay as the page had them.
    expect(salvo(antes, aplicarTemaSegmento('barbearia'))).toMatchObject({
      tema_base: 'barbearia',
      hero_titulo: 'Corte, barba e estilo com atendimento profissional',
      raio_borda: '26px',
      hero_overlay_color: '#000000',
      hero_bg_url: 'a.jpg',
      mostrar_sobre: false,
    });
    // Whoever wants to keep their texts gets the look alone.
    const soVisual = salvo(antes, aplicarTemaSegmento('barbearia', false));
    // With false as second argument the base changes, the title 'Meu' stays, and a text that was
    // never set remains null.
    expect(soVisual).toMatchObject({ tema_base: 'barbearia', hero_titulo: 'Meu', sobre_texto: null });
  });

  // True means that there is a text which a new look would destroy. Texts of the current look
  // don't count, nor does a blanked one, but those of another look do.
  test.each([
    ['none', {}, false],
    ["its look's", { tema_base: 'beleza', ...TEXTOS_TEMA.beleza }, false],
    ["another look's", { tema_base: 'neutro', ...TEXTOS_TEMA.beleza }, true],
    ['hidden ones', { tema_base: 'beleza', ...TEXTOS_TEMA.beleza, hero_titulo: ' ' }, false],
    ['one of its own', { tema_base: 'beleza', ...TEXTOS_TEMA.beleza, contato_texto: 'Venha' }, true],
  ])('a page with %s: its texts are replaced unasked or not', (_textos, tema, propria) => {
    expect(temTextoProprio(lerTemaLanding(tema))).toBe(propria);
  });
});

const foto = (id: number, campos: Partial<FotoLanding> = {}): FotoLanding => ({
  id,
  imagem_url: `${id}.jpg`,
  ...campos,
});
const ids = (fotos: FotoLanding[]) => fotos.map(({ id }) => id);

// Photo 2 has its purpose in odd case with blanks around it, and photo 4 has only a blank address,
// so it can't be shown although it is the newest.
test('a section shows its linked photo, else the newest one made for it', () => {
  const fotos = [
    foto(1),
    foto(2, { finalidade: ' Imagem_Sobre ' }),
    foto(3, { finalidade: 'imagem_sobre' }),
    foto(4, { finalidade: 'imagem_sobre', imagem_url: ' ' }),
  ];
  const achada = (id: unknown) => encontrarFotoInternaLanding(fotos, id, 'imagem_sobre')?.id;
  // '1' finds photo 1 although it has no purpose and its id is a number. 99 is no photo and null
  // is no link, so both fall back to 3, the highest usable id.
  expect([achada('1'), achada(99), achada(null)]).toEqual([1, 3, 3]);
});

test('the gallery in its order, with hidden and older photos, without those of the sections', () => {
  const fotos = [
    foto(7, { ordem: 2, finalidade: 'galeria_publica', ativa: 0 }),
    foto(3, { ordem: 1, finalidade: 'Galeria_publica' }),
    foto(9, { ordem: '1', tipo: 'Fachada' }),
    foto(10, { tipo: 'banner' }),
    foto(11, { tipo: 'outro', finalidade: 'imagem_sobre' }),
  ];
  // 9 and 3 share place 1 and the higher id goes first; 7 is hidden but still listed. 10 has no
  // purpose and an unlisted type, and 11 belongs to a section, so both are left out.
  expect(ids(fotosDaGaleria(fotos))).toEqual([9, 3, 7]);
});

describe("the sections' pictures", () => {
  const LEMBRADAS = { sobre: 'https://x/lembrada.jpg', contato: '' };
  // Cuts the address down to its file name, so that the cases don't depend on the base address put
  // before it.
  const previa = (config: ConfiguracaoLanding, fotos: FotoLanding[] = []) =>
    previasDasSecoes(lerConfiguracaoLanding(config), fotos, LEMBRADAS).sobre.replace(/.*\//, '');

  // Each case drops the source that won in the one before, down to the remembered address. The
  // last shows that a removed picture stays away even though one is remembered.
  test.each([
    ['the photo', { sobre_imagem_url: 'config.jpg' }, [foto(1, { finalidade: 'imagem_sobre' })], '1.jpg'],
    ["the settings' own", { imagem_sobre_url: 'config.jpg' }, [], 'config.jpg'],
    ['the remembered one', {}, [], 'lembrada.jpg'],
    ['none once it was taken away', { sobre_imagem_origem: 'nenhuma' }, [], ''],
  ])('%s', (_caso, config, fotos, esperada) => {
    expect(previa(config, fotos)).toBe(esperada);
  });

  it('are left out of what is sent when there is none, unlike the hero', () => {
    const config = {
      ...lerConfiguracaoLanding({ sobre_imagem_url: 'a.jpg' }),
      ...ligarImagem('sobre', null),
    };
    // Passing through JSON drops the undefined fields, so the check is on what would really be
    // sent.
    const corpo = JSON.parse(
      JSON.stringify(montarLandingConfigPayload(config, { sobre: '', contato: 'c.jpg' })),
    );
    // The hero's address is sent though empty, and one preview fills both names of the contact
    // picture.
    expect(corpo).toMatchObject({
      hero_png_url: '',
      sobre_imagem_origem: 'nenhuma',
      sobre_foto_id: null,
      contato_imagem_url: 'c.jpg',
      imagem_contato_url: 'c.jpg',
    });
    // With a single name in the list, the negation means that this very key is absent.
    expect(Object.keys(corpo)).not.toEqual(expect.arrayContaining(['sobre_imagem_url']));
    expect(Object.keys(corpo)).not.toEqual(expect.arrayContaining(['hero_mobile_url']));
  });
});
