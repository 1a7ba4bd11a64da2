/*
 * Holds the three text fields to the same behaviour: what a screen reader says of them, and how
 * they clean pasted text. The last test is about `Campo` alone, whose selecting on focus depends
 * on its own focus state.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { Busca } from './Busca';
import { Campo } from './Campo';
import { CampoSimples } from './CampoSimples';

const ROTULO = 'Segunda: abre às';
const escrito = { rotulo: ROTULO, dica: '09:00', aoMudar: jest.fn() };

/** As Android's screen reader does: a field's text or example comes in the label's place, and a hint that repeats the label not at all. */
function ouvir(): string {
  const { value, placeholder, accessibilityHint: dica } = screen.getByLabelText(ROTULO).props;
  return [value || placeholder, dica !== ROTULO && dica].filter(Boolean).join(', ');
}

// With "08:00" the value is read, when empty the example "09:00". Either differs from the label,
// so `nomeDepois` adds it with a full stop: "08:00, Segunda: abre às."
test.each([
  ['08:00', '08:00'],
  ['', '09:00'],
])('a field that holds "%s" and shows no label tells what it is for', (valor, dito) => {
  for (const campo of [
    <Campo key="campo" compacto valor={valor} {...escrito} />,
    <CampoSimples key="simples" valor={valor} {...escrito} />,
    <Busca key="busca" valor={valor} {...escrito} />,
  ]) {
    // One field at a time: they share a label, and `getByLabelText` fails when it finds several.
    const { unmount } = render(campo);
    expect(ouvir()).toBe(`${dito}, ${ROTULO}.`);
    unmount();
  }
});

test('what is pasted is taken as it would have been typed, but in passwords and texts of several lines', () => {
  const colado = '\u202a+55\u00a011 98765\u20114321\u202c ';
  const aoMudar = jest.fn();
  for (const campo of [
    <Campo key="campo" rotulo={ROTULO} valor="" aoMudar={aoMudar} />,
    <CampoSimples key="simples" rotulo={ROTULO} valor="" aoMudar={aoMudar} />,
    <Busca key="busca" rotulo={ROTULO} dica="" valor="" aoMudar={aoMudar} />,
    <Campo key="secreto" secreto rotulo={ROTULO} valor="" aoMudar={aoMudar} />,
    <Campo key="linhas" multilinha rotulo={ROTULO} valor="" aoMudar={aoMudar} />,
  ]) {
    const { unmount } = render(campo);
    fireEvent.changeText(screen.getByLabelText(ROTULO), colado);
    unmount();
  }
  const digitado = '+55 11 98765-4321 ';
  // One mock serves the five fields, so its calls stand in their order: three cleaned texts, then
  // the password and the multiline text just as pasted. The space at the end stays, or nobody
  // could type a second word.
  expect(aoMudar.mock.calls.flat()).toEqual([digitado, digitado, digitado, colado, colado]);
});

test('a field that selects its text when it is tapped asks for it no more while it is typed in', () => {
  render(<Campo rotulo={ROTULO} valor="10,00" aoMudar={jest.fn()} selectTextOnFocus />);
  const campo = screen.getByLabelText(ROTULO);
  const pede = () => campo.props.selectTextOnFocus;
  expect(pede()).toBe(true);
  fireEvent(campo, 'focus');
  expect(pede()).toBe(false);
  fireEvent(campo, 'blur');
  expect(pede()).toBe(true);
});
