import { useEffect, useRef } from 'react';
import { AccessibilityInfo, AppState } from 'react-native';
import { navegador } from './plataforma';

/** Calls once `ms` have passed with the app in front: nobody reads a message in the background. Gives the way to stop it. */
export function contarPrazo(ms: number, aoVencer: () => void): () => void {
  let restante = ms;
  let desde = 0;
  let relogio: ReturnType<typeof setTimeout> | undefined;

  const pausar = () => {
    if (relogio === undefined) return;
    clearTimeout(relogio);
    relogio = undefined;
    restante -= performance.now() - desde;
  };
  const andar = () => {
    if (relogio !== undefined) return;
    desde = performance.now();
    relogio = setTimeout(() => {
      parar();
      aoVencer();
    }, restante);
  };
  const assinatura = AppState.addEventListener('change', (estado) =>
    estado === 'active' ? andar() : pausar(),
  );
  const parar = () => {
    pausar();
    assinatura?.remove();
  };
  if (AppState.currentState !== 'background') andar();
  return parar;
}

/**
 * Closes a dialog by itself after `duracao`; undefined leaves it open. With a screen reader on it waits for the
 * user: closing would cut the reader off in the middle of the message.
 */
export function useFecharSozinho(duracao: number | undefined, fechar: () => void) {
  const aoVencer = useRef(fechar);
  useEffect(() => {
    aoVencer.current = fechar;
  });
  useEffect(() => {
    if (duracao === undefined) return;
    const parar = contarPrazo(duracao, () => aoVencer.current());
    // The browser can't tell whether there is one, and says that there is.
    if (!navegador) void AccessibilityInfo.isScreenReaderEnabled().then((leitor) => leitor && parar());
    return parar;
  }, [duracao]);
}
