import { useState, type ReactNode } from 'react';

import { Botao } from '../teclas/Botao';

interface Props<T> {
  itens: readonly T[];
  /** One item, with a key. */
  children: (item: T) => ReactNode;
}

const PAGINA = 20;

/** A list within a page or a form, which can't draw only what is in sight: a long one comes a part at a time. */
export function AosPoucos<T>({ itens, children }: Props<T>) {
  const [mostrados, setMostrados] = useState(PAGINA);
  const escondidos = itens.length - mostrados;
  return (
    <>
      {itens.slice(0, mostrados).map(children)}
      {escondidos > 0 && (
        <Botao
          variante="link"
          icone="chevron-down"
          texto={`Ver mais ${escondidos}`}
          // Whoever goes on wants to see it all: each part is larger than the one before.
          aoTocar={() => setMostrados(mostrados * 3)}
        />
      )}
    </>
  );
}
