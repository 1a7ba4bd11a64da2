import type { ReactElement } from 'react';

import { EsqueletoLista } from '@/ui/Esqueleto';
import { EstadoFalha } from '@/ui/EstadoFalha';
import { Pilha } from '@/ui/Pilha';
import { Tela } from '@/ui/Tela';

import type { Andamento } from './useCargaParceiro';

/** In place of a page that has nothing to show yet: its shapes, then a way to try again. */
export const Espera = ({ carga, hero }: { carga: Andamento; hero: ReactElement }) => (
  <Tela noite hero={hero}>
    <Pilha style={{ paddingTop: 8 }}>
      {carga.primeiraCarga || !carga.mensagem ? (
        <EsqueletoLista />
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
