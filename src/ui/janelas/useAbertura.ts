import { useState } from 'react';

interface Aberta<T> {
  valor: T;
  visivel: boolean;
  /** Another opening is another component: nothing of the last one reaches it. */
  numero: number;
}

let aberturas = 0;

/**
 * What is open above a screen: an editor, a sheet, a wizard. `Janela` shows it, mounted anew for each opening,
 * and it keeps its content while it leaves.
 */
export function useAbertura<T = true>() {
  const [aberta, setAberta] = useState<Aberta<T> | null>(null);
  return {
    aberta,
    abrir: (valor: T) => setAberta({ valor, visivel: true, numero: ++aberturas }),
    /** For what took long to come: it never covers what was opened meanwhile. */
    abrirSeLivre: (valor: T) => {
      const numero = ++aberturas;
      setAberta((atual) => (atual?.visivel ? atual : { valor, visivel: true, numero }));
    },
    fechar: () => setAberta((atual) => atual && { ...atual, visivel: false }),
    /** Closes it only while it still shows what was worked on. */
    fecharSe: (condicao: (valor: T) => boolean) =>
      setAberta((atual) => (atual && condicao(atual.valor) ? { ...atual, visivel: false } : atual)),
    /** One opening's own two: they do nothing to the one after it. */
    fecharEsta: (numero: number) =>
      setAberta((atual) => (atual?.numero === numero ? { ...atual, visivel: false } : atual)),
    limparEsta: (numero: number) => setAberta((atual) => (atual?.numero === numero ? null : atual)),
  };
}

export type Abertura<T> = ReturnType<typeof useAbertura<T>>;
