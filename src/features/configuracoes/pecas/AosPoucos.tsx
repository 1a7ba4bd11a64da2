import { useState, type ReactNode } from 'react';

import { Botao } from '@/ui/Botao';

interface Props<T> {
  itens: readonly T[];
  /** One item, with a key. */
  children: (item: T) => ReactNode;
}

const PAGINA = 20;

/** A list within a section's page: a long one is drawn a part at a time. */
export function AosPoucos<T>({ itens, children }: Props<T>) {
  const [mostrados, setMostrados] = useState(PAGINA);
  const escondidos = itens.length - mostrados;
  return (
    <>
      {itens.slice(0, mostrados).map(children)}
      {escondidos > 0 && (
        <Botao
          variante="link"
          texto={`Mostrar mais ${Math.min(PAGINA, escondidos)}`}
          aoTocar={() => setMostrados(mostrados + PAGINA)}
        />
      )}
    </>
  );
}
