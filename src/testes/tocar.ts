import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Modal, StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { caberNoTelefone } from './noTelefone';

/** The key of that name; what lies on top comes last. */
export const tecla = async (name: string | RegExp, papel = 'button') =>
  (await screen.findAllByRole(papel, { name })).at(-1)!;

/** What has only just come to its place takes no tap: it may be the rest of a double one. */
const descansa = (peca: ReactTestInstance | null): boolean =>
  peca !== null && (StyleSheet.flatten(peca.props.style)?.pointerEvents === 'none' || descansa(peca.parent));

/** Beneath an open window nobody presses anything. */
const aoAlcance = (peca: ReactTestInstance) =>
  screen
    .UNSAFE_queryAllByType(Modal)
    .at(-1)
    ?.findAll((dentro) => dentro === peca).length !== 0;

/** Presses it once it takes a tap, as a user would who waits for what has to come first. */
export async function tocar(name: string | RegExp, papel = 'button') {
  await tecla(name, papel);
  caberNoTelefone();
  await waitFor(() => {
    const peca = screen.getAllByRole(papel, { name }).at(-1)!;
    expect(peca).toBeEnabled();
    expect(descansa(peca)).toBe(false);
    expect(aoAlcance(peca)).toBe(true);
    fireEvent.press(peca);
  });
}

/** Until no key is busy: what was tapped has come to its end. */
export const tudoFeito = () =>
  waitFor(() =>
    expect(screen.queryAllByRole('button', { busy: true }).map((t) => t.props.accessibilityLabel)).toEqual(
      [],
    ),
  );

/** A key that rests for a moment when it has just come to its place: tapped until it has led there. */
export const seguir = (name: string | RegExp, ate: string | RegExp) =>
  waitFor(() => {
    if (screen.queryAllByText(ate).length) return;
    const peca = screen.getByRole('button', { name });
    if (aoAlcance(peca)) fireEvent.press(peca);
    throw new Error(`Not there yet: ${ate}`);
  });
