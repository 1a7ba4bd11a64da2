import type { ReactElement } from 'react';

import { EsqueletoLista } from '@/ui/pagina/Esqueleto';
import { EstadoFalha } from '@/ui/pagina/EstadoFalha';

interface Props {
  carga: {
    falhou: boolean;
    carregando: boolean;
    mensagem: { texto: string } | null;
    atualizar: () => Promise<unknown>;
  };
  /** The shapes of what is coming, where they aren't a list of cards. */
  esqueleto?: ReactElement;
}

/** In place of what has never been read: its shapes while it loads, a way to try again once that failed. */
export function EsperaCarga({ carga, esqueleto = <EsqueletoLista /> }: Props) {
  if (!carga.falhou) return esqueleto;
  return (
    <EstadoFalha
      texto={carga.mensagem?.texto}
      aoTentar={() => void carga.atualizar()}
      tentando={carga.carregando}
    />
  );
}
