import { useEffect, useId } from 'react';
import type { GestureResponderEvent, PressableProps } from 'react-native';

/** Milliseconds and points within which a second tap belongs to the first. */
const TOQUE_DUPLO = { tempo: 350, lugar: 24 };

interface Aperto {
  em: number;
  x: number;
  y: number;
}

interface Tecla {
  id: string;
  rotulo?: string;
}

/**
 * The last press that counted, and the key that took it. `atraso` is how far the finger's time is behind the clock that
 * stands still with it while the phone sleeps, and that nobody sets. After its work (`acabou`) a key may mean something
 * else: "Concluir" in the place of "Cadastrar".
 */
let ultimo: (Aperto & Tecla & { atraso: number; acabou?: boolean }) | undefined;

/** The last key's work has ended, or the key has gone: what takes its place has only just come. */
function contarDeNovo(id: string) {
  if (ultimo?.id === id) ultimo = { ...ultimo, em: performance.now() - ultimo.atraso, acabou: true };
}

/** Where and when the finger came; nothing for a keyboard or a screen reader, which have no place. */
function lerAperto(evento: GestureResponderEvent | undefined): Aperto | undefined {
  const { pageX, pageY, timestamp } = evento?.nativeEvent ?? {};
  if (typeof pageX !== 'number' || typeof pageY !== 'number') return undefined;
  // The finger's own time: a busy phone hands a tap on late.
  return { em: timestamp ?? evento?.timeStamp ?? performance.now(), x: pageX, y: pageY };
}

/** Whether another key has just taken a press at this place; else this one is the last that counts. */
function sobraDeOutra(tecla: Tecla, evento: GestureResponderEvent): boolean {
  const aperto = lerAperto(evento);
  if (!aperto) return false;
  if (
    ultimo &&
    (ultimo.id !== tecla.id || (ultimo.acabou && ultimo.rotulo !== tecla.rotulo)) &&
    aperto.em - ultimo.em < TOQUE_DUPLO.tempo &&
    Math.hypot(aperto.x - ultimo.x, aperto.y - ultimo.y) < TOQUE_DUPLO.lugar
  ) {
    return true;
  }
  ultimo = { ...aperto, ...tecla, atraso: performance.now() - aperto.em };
  return false;
}

/**
 * An `onPress` that isn't reached by a tap meant for another key, whose place this one has just taken: by the second half
 * of a double tap, or by an impatient one when that key's work ends (`ocupada`). The same key goes on taking quick taps.
 */
export function useToqueInteiro(
  aoTocar: PressableProps['onPress'],
  ocupada = false,
  rotulo?: string,
): PressableProps['onPress'] {
  const id = useId();
  useEffect(() => () => contarDeNovo(id), [id, ocupada]);
  return (
    aoTocar &&
    ((evento) => {
      if (!sobraDeOutra({ id, rotulo }, evento)) aoTocar(evento);
    })
  );
}
