import { useState } from 'react';

interface Aberto<T> {
  valor: T;
  visivel: boolean;
  /** Another opening is another component: nothing of the last one reaches it. */
  numero: number;
}

/** What is open above the screen. It keeps its content while it leaves. */
export function useAberto<T>() {
  const [aberto, setAberto] = useState<Aberto<T> | null>(null);
  return {
    aberto,
    abrir: (valor: T) => setAberto((atual) => ({ valor, visivel: true, numero: (atual?.numero ?? 0) + 1 })),
    fechar: () => setAberto((atual) => atual && { ...atual, visivel: false }),
    /** Closes it only while it still shows what was worked on. */
    fecharSe: (condicao: (valor: T) => boolean) =>
      setAberto((atual) => (atual && condicao(atual.valor) ? { ...atual, visivel: false } : atual)),
    /** It has gone from view. */
    limpar: () => setAberto(null),
  };
}
