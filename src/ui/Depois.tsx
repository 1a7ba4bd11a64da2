import { startTransition, useEffect, useState, type ReactNode } from 'react';

/** What lies further down a long page is drawn a step later: the first figures needn't wait for it. */
export function Depois({ children }: { children: ReactNode }) {
  const [agora, setAgora] = useState(false);
  useEffect(() => {
    const quadro = requestAnimationFrame(() => startTransition(() => setAgora(true)));
    return () => cancelAnimationFrame(quadro);
  }, []);
  return agora ? children : null;
}
