import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/**
 * Calls `fn` whenever the keyboard has opened or changed its height, with that height and with where it begins,
 * from the top of the screen (compare with `medirNaTela`). The height starts above the system's navigation bar, so on
 * a screen that reaches behind that bar the keyboard covers both. Returns the function that stops listening.
 */
export function aoMostrarTeclado(fn: (altura: number, topo: number) => void): () => void {
  const assinatura = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
    fn(endCoordinates.height, endCoordinates.screenY),
  );
  return () => assinatura.remove();
}

export function aoEsconderTeclado(fn: () => void): () => void {
  const assinatura = Keyboard.addListener('keyboardDidHide', fn);
  return () => assinatura.remove();
}

export function esconderTeclado(): void {
  Keyboard.dismiss();
}

export const tecladoVisivel = (): boolean => Keyboard.isVisible();

interface Medivel {
  measure(
    fn: (x: number, y: number, largura: number, altura: number, xTela: number, yTela: number) => void,
  ): void;
}

/** Where an element stands on the screen. */
export function medirNaTela(
  elemento: Medivel | null | undefined,
  fn: (lugar: { y: number; altura: number }) => void,
): void {
  elemento?.measure((_x, _y, _largura, altura, _xTela, y) => fn({ y, altura }));
}

const FECHADO = { visivel: false, altura: 0, topo: 0 };

/** A new object for each opening and height. `altura` is 0 while the keyboard is closed. */
export function useTeclado(): typeof FECHADO {
  const [teclado, setTeclado] = useState(FECHADO);
  useEffect(() => {
    const pararDeVer = aoMostrarTeclado((altura, topo) => setTeclado({ visivel: true, altura, topo }));
    const pararDeEsconder = aoEsconderTeclado(() => setTeclado(FECHADO));
    return () => {
      pararDeVer();
      pararDeEsconder();
    };
  }, []);
  return teclado;
}
