import type { Href } from 'expo-router';
import type { ComponentProps } from 'react';

import { voltarOu } from '@/lib/navegacao';
import { useAcaoUnica } from '@/lib/useAcaoUnica';
import { Hero } from '@/ui/pagina/Hero';

export interface PropsHeroPainel extends Omit<
  ComponentProps<typeof Hero>,
  'aoVoltar' | 'aoAtualizar' | 'atualizando'
> {
  /** Where the back key leads when a link opened the screen. */
  voltarPara?: Href;
  /** The line below the title while anything is read again: the figures on the page are the old ones until then. */
  statusAtualizando?: string;
  /** Said only while the user's own refresh runs. */
  soAoPedir?: boolean;
  /** What the refresh key does in place of the page's own refresh, as to read without a word. */
  aoAtualizar?: () => Promise<unknown>;
}

export interface CargaDoHero {
  atualizando: boolean;
  carregando: boolean;
  atualizar: () => Promise<unknown>;
}

interface Props extends PropsHeroPainel {
  carga: CargaDoHero;
}

/** An area's hero, its back and refresh keys wired to the screen's load. */
export function HeroPainel({
  carga,
  voltarPara = '/admin',
  rotuloVoltar = 'Voltar para o painel',
  statusAtualizando,
  soAoPedir = false,
  aoAtualizar = carga.atualizar,
  ...hero
}: Props) {
  const [atualizar, ocupada] = useAcaoUnica(aoAtualizar);
  const lendo = carga.atualizando || (carga.carregando && !soAoPedir);
  // Its own colours belong to what it says otherwise.
  const linha = lendo &&
    statusAtualizando && {
      status: statusAtualizando,
      iconeStatus: 'sync' as const,
      corStatus: undefined,
      corIconeStatus: undefined,
    };
  return (
    <Hero
      {...hero}
      {...linha}
      rotuloVoltar={rotuloVoltar}
      aoVoltar={() => voltarOu(voltarPara)}
      aoAtualizar={atualizar}
      atualizando={carga.atualizando || ocupada}
    />
  );
}
