/*
 * Lists the windows that the "Mais" tab can open, pairing each one's id, texts, icon and colour
 * with its component. The array order is the display order. Every component receives only
 * `PropsJanela`, so a window has to get anything else it needs by itself, as `DestaquesFolha` does
 * with its token and list.
 */
import type { ComponentType } from 'react';

import type { NomeIcone } from '@/ui/Icone';
import type { PropsJanela } from '@/ui/janelas/Janela';
import type { Tom } from '@/ui/tema';

import { AutomacoesFolha } from './automacoes/AutomacoesFolha';
import { ComunicacoesFolha } from './comunicacoes/ComunicacoesFolha';
import { DestaquesFolha } from './destaques/DestaquesFolha';
import { SenhaFolha } from './SenhaFolha';
import { WhatsappFolha } from './whatsapp/WhatsappFolha';

/**
 * A new place needs its id in this union and an entry in `LUGARES`. The compiler catches a
 * mistyped id, but not a missing or repeated entry.
 */
export interface Lugar {
  /** What a request names in `abrir`. */
  id: 'whatsapp' | 'automacoes' | 'comunicacoes' | 'destaques' | 'senha';
  titulo: string;
  texto: string;
  icone: NomeIcone;
  tom: Tom;
  /**
   * The component itself, not an element, so nothing of it runs until a caller renders it.
   */
  Folha: ComponentType<PropsJanela>;
}

/** What the "Mais" tab opens, top to bottom. */
export const LUGARES: readonly Lugar[] = [
  {
    id: 'whatsapp',
    titulo: 'WhatsApp da plataforma',
    texto: 'Número usado para cobranças e campanhas.',
    icone: 'logo-whatsapp',
    tom: 'verde',
    Folha: WhatsappFolha,
  },
  {
    id: 'automacoes',
    titulo: 'Automações',
    texto: 'Aviso de empresa nova e boas-vindas automáticas pelo WhatsApp.',
    icone: 'flash-outline',
    tom: 'violeta',
    Folha: AutomacoesFolha,
  },
  {
    id: 'comunicacoes',
    titulo: 'Comunicações',
    texto: 'Novidades e anúncios no painel WEB e no APP das empresas.',
    icone: 'megaphone-outline',
    tom: 'ciano',
    Folha: ComunicacoesFolha,
  },
  {
    id: 'destaques',
    titulo: 'Destaques do login',
    texto: 'Artes exibidas no APP logo após o login.',
    icone: 'images-outline',
    tom: 'violeta',
    Folha: DestaquesFolha,
  },
  {
    id: 'senha',
    titulo: 'Alterar senha',
    texto: 'Troque a senha do seu acesso de dono.',
    icone: 'lock-closed-outline',
    tom: 'cinza',
    Folha: SenhaFolha,
  },
];
