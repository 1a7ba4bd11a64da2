import { useEffect, useId } from 'react';
import type { GestureResponderEvent, PressableProps } from 'react-native';

/** Milliseconds and points within which a second tap belongs to the first. */
const TOQUE_DUPLO = { tempo: 350, lugar: 24 };

interface Aperto {
  em: number;
  x: number;
  y: number;
}

/** The last press that counted, and the key that took it. `atraso` is how far the finger's time is behind the clock. */
let ultimo: (Aperto & { tecla: string; atraso: number }) | undefined;

/** The last key's work has ended, or the key has gone: what takes its place has only just come. */
function contarDeNovo(tecla: string) {
  if (ultimo?.tecla === tecla) ultimo.em = Date.now() - ultimo.atraso;
}

/** Where and when the finger came; nothing for a keyboard or a screen reader, which have no place. */
function lerAperto(evento: GestureResponderEvent | undefined): Aperto | undefined {
  const { pageX, pageY, timestamp } = evento?.nativeEvent ?? {};
  if (typeof pageX !== 'number' || typeof pageY !== 'number') return undefined;
  // The finger's own time: a busy phone hands a tap on late.
  return { em: timestamp ?? evento?.timeStamp ?? Date.now(), x: pageX, y: pageY };
}

/** Whether another key has just taken a press at this place; else this one is the last that counts. */
function sobraDeOutra(tecla: string, evento: GestureResponderEvent): boolean {
  const aperto = lerAperto(evento);
  if (!aperto) return false;
  if (
    ultimo &&
    ultimo.tecla !== tecla &&
    aperto.em - ultimo.em < TOQUE_DUPLO.tempo &&
    Math.hypot(aperto.x - ultimo.x, aperto.y - ultimo.y) < TOQUE_DUPLO.lugar
  ) {
    return true;
  }
  ultimo = { ...aperto, tecla, atraso: Date.now() - aperto.em };
  return false;
}

/**
 * An `onPress` that isn't reached by a tap meant for another key, whose place this one has just taken: by the second half
 * of a double tap, or by an impatient one when that key's work ends (`ocupada`). The same key goes on taking quick taps.
 */
export function useToqueInteiro(
  aoTocar: PressableProps['onPress'],
  ocupada = false,
): PressableProps['onPress'] {
  const tecla = useId();
  useEffect(() => (ocupada ? () => contarDeNovo(tecla) : undefined), [tecla, ocupada]);
  useEffect(() => () => contarDeNovo(tecla), [tecla]);
  return (
    aoTocar &&
    ((evento) => {
      if (!sobraDeOutra(tecla, evento)) aoTocar(evento);
    })
  );
}
