import { fireEvent, screen, waitFor } from '@testing-library/react-native';

/** A busy machine takes long to open its first screen. */
const ESPERA = { timeout: 30_000, interval: 100 };

/** The key of that name; what lies on top comes last. */
export const tecla = async (name: string | RegExp, papel = 'button') =>
  (await screen.findAllByRole(papel, { name }, ESPERA)).at(-1)!;

/** Presses it once it is there and takes a tap: one that rests until something has come is waited for, as a user would. */
export async function tocar(name: string | RegExp, papel?: string) {
  await waitFor(async () => expect(await tecla(name, papel)).toBeEnabled(), ESPERA);
  fireEvent.press(await tecla(name, papel));
}

/** A key that rests for a moment when it has just come to its place: tapped until it has led there. */
export const seguir = (name: string | RegExp, ate: string | RegExp) =>
  waitFor(() => {
    if (screen.queryAllByText(ate).length) return;
    fireEvent.press(screen.getByRole('button', { name }));
    throw new Error(`Not there yet: ${ate}`);
  }, ESPERA);
