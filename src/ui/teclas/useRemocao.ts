import { useRef } from 'react';

/** Milliseconds within which a second tap belongs to the first. */
const TOQUE_DUPLO = 350;

/**
 * For keys that take their own row away: the next row moves up under the finger, and the rest of a double tap must
 * not remove it too.
 */
export function useRemocao() {
  const ultima = useRef(0);
  return (remover: () => void) => {
    const agora = Date.now();
    if (agora - ultima.current > TOQUE_DUPLO) remover();
    ultima.current = agora;
  };
}
