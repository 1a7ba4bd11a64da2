import { comOutroTelefone, escolher, telefoneDoNome } from './escolhida';

const dela = '(11) 97226-3108';

test.each([
  ['Clara Meneses', dela],
  ['Dona clara, minha mãe', dela],
  ['Clarice', ''],
  ['Filha da Clara', ''],
  ['', ''],
])('Clara Menezes becomes "%s": her phone is "%s"', (nome, telefone) => {
  const clara = escolher({ nome: 'Clara Menezes', telefone: dela });
  // On the way there the field was empty.
  expect(telefoneDoNome(nome, '', clara)).toBe(telefone);
  // One typed in its place stays, with whichever name; one typed for a client who has none is hers.
  expect(telefoneDoNome(nome, dela, comOutroTelefone(clara, dela, clara.nome))).toBe(dela);
  const semTelefone = escolher({ nome: 'Clara Menezes', telefone: '' });
  const digitado = comOutroTelefone(comOutroTelefone(semTelefone, '(11', 'Clara'), dela, 'Clara');
  expect(telefoneDoNome(nome, dela, digitado)).toBe(telefone);
  // Typed once another name stood there it isn't hers.
  expect(telefoneDoNome(nome, dela, comOutroTelefone(semTelefone, dela, 'Bianca'))).toBe(dela);
});
