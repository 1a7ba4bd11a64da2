import { startTransition, useEffect, useState, type ReactNode } from 'react';

interface Props {
  /** Milliseconds more, for one of several that would together take too long. */
  atraso?: number;
  /** Keeps its place meanwhile. */
  enquanto?: ReactNode;
  children: ReactNode;
}

/** What lies further down a long page is drawn a step later: the first figures needn't wait for it. */
export function Depois({ atraso = 0, enquanto = null, children }: Props) {
  const [agora, setAgora] = useState(false);
  useEffect(() => {
    let quadro = 0;
    const mostrar = () => {
      quadro = requestAnimationFrame(() => startTransition(() => setAgora(true)));
    };
    const espera = atraso ? setTimeout(mostrar, atraso) : mostrar();
    return () => {
      clearTimeout(espera ?? undefined);
      cancelAnimationFrame(quadro);
    };
    // Counted from when it came, whatever is asked for later.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  return agora ? children : enquanto;
}
