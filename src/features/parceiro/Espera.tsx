import type { ReactElement } from 'react';

import { EsqueletoLista } from '@/ui/Esqueleto';
import { EstadoFalha } from '@/ui/EstadoFalha';
import { Pilha } from '@/ui/Pilha';
import { Tela } from '@/ui/Tela';

import type { Andamento } from './useCargaParceiro';

interface Props {
  carga: Andamento;
  hero: ReactElement;
  /** The shapes of what is coming, where they aren't a list of cards. */
  esqueleto?: ReactElement;
}

/** In place of a page that has nothing to show yet: its shapes, then a way to try again. */
export const Espera = ({ carga, hero, esqueleto = <EsqueletoLista /> }: Props) => (
  <Tela noite hero={hero}>
    <Pilha style={{ paddingTop: 8 }}>
      {carga.primeiraCarga || !carga.mensagem ? (
        esqueleto
      ) : (
        <EstadoFalha
          texto={carga.mensagem.texto}
          aoTentar={() => void carga.atualizar()}
          tentando={carga.carregando}
        />
      )}
    </Pilha>
  </Tela>
);
