import { fireEvent, screen, waitFor } from '@testing-library/react-native';

/** A busy machine takes long to open its first screen. */
const ESPERA = { timeout: 30_000, interval: 100 };

/** Presses the first of that name, once it is there and takes a tap. */
export async function tocar(name: string | RegExp, papel = 'button') {
  await waitFor(() => expect(screen.getAllByRole(papel, { name })[0]).toBeEnabled(), ESPERA);
  fireEvent.press(screen.getAllByRole(papel, { name })[0]!);
}

/** A key that rests for a moment when it has just come to its place: tapped until it has led there. */
export const seguir = (name: string | RegExp, ate: string | RegExp) =>
  waitFor(() => {
    if (screen.queryAllByText(ate).length) return;
    fireEvent.press(screen.getByRole('button', { name }));
    throw new Error(`Not there yet: ${ate}`);
  }, ESPERA);
