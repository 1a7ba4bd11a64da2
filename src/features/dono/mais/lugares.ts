import type { ComponentType } from 'react';

import type { NomeIcone } from '@/ui/Icone';
import type { PropsJanela } from '@/ui/Janela';
import type { Tom } from '@/ui/tema';

import { SenhaFolha } from './SenhaFolha';

export interface Lugar {
  /** What a request names in `abrir`. */
  id: 'whatsapp' | 'automacoes' | 'comunicacoes' | 'destaques' | 'senha';
  titulo: string;
  texto: string;
  icone: NomeIcone;
  tom: Tom;
  Folha: ComponentType<PropsJanela>;
}

/** What the "Mais" tab opens, top to bottom. */
export const LUGARES: readonly Lugar[] = [
  {
    id: 'senha',
    titulo: 'Alterar senha',
    texto: 'Troque a senha do seu acesso de dono.',
    icone: 'lock-closed-outline',
    tom: 'cinza',
    Folha: SenhaFolha,
  },
];
