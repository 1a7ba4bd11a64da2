import { useId } from 'react';
import type { GestureResponderEvent, PressableProps } from 'react-native';

/** Milliseconds and points within which a second tap belongs to the first. */
const TOQUE_DUPLO = { tempo: 350, lugar: 24 };

interface Aperto {
  em: number;
  x: number;
  y: number;
}

/** The last press that counted, and the key that took it. */
let ultimo: (Aperto & { tecla: string }) | undefined;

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
  ultimo = { ...aperto, tecla };
  return false;
}

/**
 * An `onPress` that the second half of a double tap on another key doesn't reach: this one has only just come under the
 * finger. The same key goes on taking quick taps.
 */
export function useToqueInteiro(aoTocar: PressableProps['onPress']): PressableProps['onPress'] {
  const tecla = useId();
  return (
    aoTocar &&
    ((evento) => {
      if (!sobraDeOutra(tecla, evento)) aoTocar(evento);
    })
  );
}
