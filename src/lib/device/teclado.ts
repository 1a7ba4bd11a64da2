import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/**
 * Calls `fn` with the keyboard's height whenever it has opened. The height starts above the system's
 * navigation bar, so on a screen that reaches behind that bar the keyboard covers both. Returns the function
 * that stops listening.
 */
export function aoMostrarTeclado(fn: (altura: number) => void): () => void {
  const assinatura = Keyboard.addListener('keyboardDidShow', (evento) => fn(evento.endCoordinates.height));
  return () => assinatura.remove();
}

export function aoEsconderTeclado(fn: () => void): () => void {
  const assinatura = Keyboard.addListener('keyboardDidHide', fn);
  return () => assinatura.remove();
}

export function esconderTeclado(): void {
  Keyboard.dismiss();
}

/** `altura` is 0 while the keyboard is closed. */
export function useTeclado(): { visivel: boolean; altura: number } {
  const [altura, setAltura] = useState(0);
  useEffect(() => {
    const pararDeVer = aoMostrarTeclado(setAltura);
    const pararDeEsconder = aoEsconderTeclado(() => setAltura(0));
    return () => {
      pararDeVer();
      pararDeEsconder();
    };
  }, []);
  return { visivel: altura > 0, altura };
}
