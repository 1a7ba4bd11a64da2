import type { ReactElement } from 'react';

import { EsperaCarga } from '@/components/tela/EsperaCarga';
import { Pilha } from '@/ui/pagina/Pilha';
import { Tela } from '@/ui/pagina/Tela';

import type { Andamento } from './useCargaParceiro';

interface Props {
  carga: Andamento;
  hero: ReactElement;
  /** What is being loaded, where the page says it. */
  frase?: string;
  /** The shapes of what is coming, where they aren't a list of cards. */
  esqueleto?: ReactElement;
}

/** In place of a page that has nothing to show yet. */
export const Espera = ({ carga, hero, frase, esqueleto }: Props) => (
  <Tela noite hero={hero}>
    <Pilha style={{ paddingTop: 8 }}>
      <EsperaCarga carga={carga} frase={frase} esqueleto={esqueleto} />
    </Pilha>
  </Tela>
);
