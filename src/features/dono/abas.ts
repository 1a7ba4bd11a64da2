/*
 * Ties each tab's id to its label, its two icon names and the component that draws it, in one
 * constant list. `Tela` holds the component itself, not an element, so whoever reads the list
 * creates the element and passes it the props.
 */
import type { ComponentType } from 'react';

import type { NomeIcone } from '@/ui/Icone';

import { CobrarAba } from './cobrar/CobrarAba';
import { ComercialAba } from './comercial/ComercialAba';
import type { IdAba, PropsAba } from './contexto';
import { EmpresasAba } from './empresas/EmpresasAba';
import { InicioAba } from './inicio/InicioAba';
import { MaisAba } from './mais/MaisAba';

interface Aba {
  id: IdAba;
  rotulo: string;
  icone: NomeIcone;
  iconeAtual: NomeIcone;
  /**
   * A component that requires more than `PropsAba` offers won't compile in the list below.
   */
  Tela: ComponentType<PropsAba>;
}

/** The console's tabs, left to right. */
export const ABAS: readonly Aba[] = [
  { id: 'inicio', rotulo: 'Início', icone: 'home-outline', iconeAtual: 'home', Tela: InicioAba },
  {
    id: 'empresas',
    rotulo: 'Empresas',
    icone: 'business-outline',
    iconeAtual: 'business',
    Tela: EmpresasAba,
  },
  {
    id: 'cobrar',
    rotulo: 'Cobrar',
    icone: 'chatbubbles-outline',
    iconeAtual: 'chatbubbles',
    Tela: CobrarAba,
  },
  {
    id: 'comercial',
    rotulo: 'Comercial',
    icone: 'people-outline',
    iconeAtual: 'people',
    Tela: ComercialAba,
  },
  { id: 'mais', rotulo: 'Mais', icone: 'grid-outline', iconeAtual: 'grid', Tela: MaisAba },
];
