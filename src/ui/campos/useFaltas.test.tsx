/*
 * Follows a missing field from the check that finds it to its mark, its scrolling into view and
 * its clearing, with three kinds of field in a two-step form. Time is faked and every measured
 * view reports the same place, so the expected scrolling can be worked out from VISOR.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, View } from 'react-native';

import { AcimaDoTeclado, type Rolagem } from '../base/AcimaDoTeclado';
import { Campo } from './Campo';
import { CampoEscolha } from './CampoEscolha';
import { ParteFormulario } from './ParteFormulario';
import { ComFaltas, useFaltas } from './useFaltas';

const VISOR = { y: 100, altura: 400 };
/**
 * `measure` calls back with x, y, width, height, pageX and pageY; the last is the place on the
 * screen.
 */
const visor = { measure: (fn) => fn(0, 0, 412, VISOR.altura, 0, VISOR.y) } as Rolagem['visor'];
const rolar = jest.fn();

/** Two steps; what is missing lies in the second, which the check opens. */
function Formulario({ campo, dizer }: { campo: string; dizer?: () => Promise<void> }) {
  const faltas = useFaltas();
  const [etapa, setEtapa] = useState(1);
  const [valor, setValor] = useState('');
  // The mark is set before the field exists: it lies in the list under its name, and the field
  // finds it there when step 2 mounts.
  const salvar = () => {
    faltas.apontar({ campo, mensagem: `Informe: ${campo}` }, dizer);
    setEtapa(2);
  };
  return (
    <AcimaDoTeclado rolagem={() => ({ visor, rolar })}>
      <Text onPress={salvar}>Salvar</Text>
      <Text onPress={() => setValor('outro')}>Mudar</Text>
      <Text onPress={() => setEtapa(1)}>Voltar</Text>
      <Text>Falta: {faltas.mensagem || 'nada'}</Text>
      <ComFaltas de={faltas}>
        {etapa === 2 && (
          <>
            <Campo nome="nome" rotulo="Nome" valor={valor} aoMudar={setValor} />
            <CampoEscolha nome="dia" rotulo="Dia" texto={valor} />
            <ParteFormulario nome="servicos" valor={valor}>
              <Text>Serviços</Text>
            </ParteFormulario>
          </>
        )}
      </ComFaltas>
    </AcimaDoTeclado>
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  rolar.mockClear();
  // Every piece lies 60 high, beginning where the view ends.
  jest
    .spyOn(View.prototype as unknown as { measure: NonNullable<Rolagem['visor']>['measure'] }, 'measure')
    .mockImplementation((fn) => fn(0, 0, 412, 60, 0, VISOR.y + VISOR.altura));
});
afterEach(() => jest.useRealTimers());

// One `valor` feeds all three fields, so "Mudar" changes each of them, and the marked one takes
// its own mark away.
test.each(['nome', 'dia', 'servicos'])('a missing %s is marked and in view until it changes', (campo) => {
  render(<Formulario campo={campo} />);
  fireEvent.press(screen.getByText('Salvar'));
  expect(screen.getByText(`Informe: ${campo}`)).toBeTruthy();
  act(() => void jest.advanceTimersByTime(100));
  // The piece ends at 560, and the view at 500: 60 are out of sight, and the page is asked for 20
  // more.
  expect(rolar).toHaveBeenCalledWith(80);
  fireEvent.press(screen.getByText('Mudar'));
  expect(screen.queryByText(`Informe: ${campo}`)).toBeNull();
});

test('the page looks again at what it shows, until a finger comes down on it', () => {
  render(<Formulario campo="nome" />);
  fireEvent.press(screen.getByText('Salvar'));
  act(() => void jest.advanceTimersByTime(600));
  // `rolar` is a mock and moves nothing, so the second look finds the piece still out of view and
  // asks again.
  expect(rolar).toHaveBeenCalledTimes(2);
  fireEvent(screen.getByText('Informe: nome'), 'startShouldSetResponderCapture');
  act(() => void jest.advanceTimersByTime(1000));
  expect(rolar).toHaveBeenCalledTimes(2);
});

test('what a field misses goes with the field', () => {
  render(<Formulario campo="nome" />);
  fireEvent.press(screen.getByText('Salvar'));
  expect(screen.getByText('Falta: Informe: nome')).toBeTruthy();
  // Step 1 unmounts the field, whose cleanup calls `mudou`; the form's own message empties with
  // the list.
  fireEvent.press(screen.getByText('Voltar'));
  expect(screen.getByText('Falta: nada')).toBeTruthy();
});

test('a dialog is read first; told again, it is shown again', async () => {
  let fechar = () => {};
  // Each press makes a new promise, and `fechar` becomes the one that closes that dialog.
  render(<Formulario campo="nome" dizer={() => new Promise((pronto) => (fechar = pronto))} />);
  for (const vez of [1, 2]) {
    fireEvent.press(screen.getByText('Salvar'));
    expect(screen.queryByText('Informe: nome')).toBeNull();
    // The fields are marked in a `then`, so the act has to be async for that to run before the
    // next line. In the second round the mark is a fresh copy, which is why the page scrolls once
    // more.
    await act(async () => fechar());
    expect(screen.getByText('Informe: nome')).toBeTruthy();
    act(() => void jest.advanceTimersByTime(100));
    expect(rolar).toHaveBeenCalledTimes(vez);
  }
});
