import type { Href } from 'expo-router';
import type { ComponentProps } from 'react';

import { voltarOu } from '@/lib/navegacao';
import { Hero } from '@/ui/pagina/Hero';

export interface PropsHeroPainel extends Omit<
  ComponentProps<typeof Hero>,
  'aoVoltar' | 'aoAtualizar' | 'atualizando'
> {
  /** Where the back key leads when a link opened the screen. */
  voltarPara?: Href;
  /** The line below the title while a refresh runs. */
  statusAtualizando?: string;
}

interface Props extends PropsHeroPainel {
  carga: { atualizando: boolean; atualizar: () => Promise<unknown> };
}

/** An area's hero, its back and refresh keys wired to the screen's load. */
export function HeroPainel({
  carga,
  voltarPara = '/admin',
  rotuloVoltar = 'Voltar para o painel',
  statusAtualizando,
  ...hero
}: Props) {
  const comStatus = carga.atualizando && statusAtualizando;
  return (
    <Hero
      {...hero}
      status={comStatus ? statusAtualizando : hero.status}
      iconeStatus={comStatus ? 'sync' : hero.iconeStatus}
      rotuloVoltar={rotuloVoltar}
      aoVoltar={() => voltarOu(voltarPara)}
      aoAtualizar={carga.atualizar}
      atualizando={carga.atualizando}
    />
  );
}
