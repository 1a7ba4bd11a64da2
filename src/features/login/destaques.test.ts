/*
 * Runs raw items through reading and merging and checks the slides that come out.
 */
import { lerDestaques, mesclarDestaques } from './destaques';

test('published highlights replace their slot once, and others come first', () => {
  const item = (id: number, slot_original: string | null, mais = {}) => {
    return { id, imagem_url: `https://x/${id}.jpg`, slot_original, ...mais };
  };
  // Item 1 beats item 2 for the same slot, the capital in item 3 makes it an extra, and item 4 is
  // dropped because its picture address is only spaces.
  const destaques = [
    item(1, 'gestao', { titulo: 'seu negocio NA palma da mao', texto: 'Novidade' }),
    item(2, 'gestao'),
    item(3, 'Didura', { titulo: 'Extra' }),
    item(4, null, { imagem_url: '  ' }),
  ];
  const slides = mesclarDestaques(lerDestaques({ destaques }));
  // The empty title comes from a text that differs from the built-in one only in accents and
  // capitals.
  expect(slides.map((slide) => [slide.id, slide.titulo, slide.texto, slide.icone])).toEqual([
    ['remoto-3', 'Extra', '', 'sparkles-outline'],
    ['didura', 'Sua agenda trabalhando por você', expect.any(String), 'calendar-outline'],
    ['personalizado-gestao-remoto-1', '', 'Novidade', 'stats-chart-outline'],
  ]);
  expect(mesclarDestaques([]).map((slide) => slide.id)).toEqual(['didura', 'gestao']);
});
