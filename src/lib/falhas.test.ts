/*
 * Checks that `textoFalha` passes on a message written for people and puts the caller's reserve in
 * place of a machine's wording.
 */
import { textoFalha } from './falhas';

// The rejected call is caught twice over, by its opening words and by "Caused by:".
test.each([
  ['Sem espaço no aparelho.', 'Sem espaço no aparelho.'],
  [
    "Call to function 'ImageManipulatorContext.renderAsync' has been rejected.\n→ Caused by: Could not load the image",
    'Não foi possível enviar a foto.',
  ],
  // The same faults as the phone's engine words them.
  ...[
    'iterator method is not callable',
    "Property 'foto' doesn't exist",
    'JSON Parse error: Unexpected character: o',
    'Date value out of bounds',
    'Maximum call stack size exceeded (native stack depth)',
  ].map((mensagem) => [mensagem, 'Não foi possível enviar a foto.']),
])('people read what was written for them: %s', (mensagem, lido) => {
  expect(textoFalha(new Error(mensagem), 'Não foi possível enviar a foto.')).toBe(lido);
});
