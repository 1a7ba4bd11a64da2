import type { ComponentProps, ReactNode } from 'react';

import { CabecaPetala } from '@/ui/pagina/CabecaPetala';
import { Cartao } from '@/ui/pagina/Cartao';

type Props = Omit<ComponentProps<typeof CabecaPetala>, 'palida'> & { children?: ReactNode };

/** A white card headed by a petal, its title and what it is about. */
export const Painel = ({ tom = 'ciano', children, ...cabeca }: Props) => (
  <Cartao>
    <CabecaPetala palida tom={tom} {...cabeca} />
    {children}
  </Cartao>
);
