import { Fragment, type ReactNode } from 'react';

import type { Abertura } from './useAbertura';

/** What `Folha`, `EditorTelaCheia` and the wizards' frame need to come, leave and be gone. */
export interface PropsJanela {
  visivel: boolean;
  /** Closes this opening alone: late, it does nothing to the one that followed. */
  aoFechar: () => void;
  aoSumir: () => void;
}

interface Props<T> {
  de: Abertura<T>;
  children: (valor: T, janela: PropsJanela) => ReactNode;
}

/** Shows what a `useAbertura` has opened: a component of its own for each opening. */
export function Janela<T>({ de, children }: Props<T>) {
  const { aberta, fecharEsta, limparEsta } = de;
  if (!aberta) return null;
  const { valor, visivel, numero } = aberta;
  return (
    <Fragment key={numero}>
      {children(valor, {
        visivel,
        aoFechar: () => fecharEsta(numero),
        aoSumir: () => limparEsta(numero),
      })}
    </Fragment>
  );
}
