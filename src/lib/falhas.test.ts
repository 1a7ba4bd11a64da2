import { textoFalha } from './falhas';

test.each([
  ['Sem espaço no aparelho.', 'Sem espaço no aparelho.'],
  [
    "Call to function 'ImageManipulatorContext.renderAsync' has been rejected.\n→ Caused by: Could not load the image",
    'Não foi possível enviar a foto.',
  ],
])('people read what was written for them: %s', (mensagem, lido) => {
  expect(textoFalha(new Error(mensagem), 'Não foi possível enviar a foto.')).toBe(lido);
});
