import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

import type { ChaveModelo } from '../modelos';
import type { ChavePublico } from '../publicos';

/** A campaign that one tap prepares: its template, and who it is for. */
export interface CampanhaRapida {
  titulo: string;
  icone: NomeIcone;
  tom: Tom;
  modelo: ChaveModelo;
  publico: ChavePublico;
}

interface Oportunidade extends CampanhaRapida {
  /** Why to write to them, for none, one and several. */
  texto: (quantos: number) => string;
}

const contado = (um: string, varios: string, nenhum: string) => (n: number) =>
  n === 0 ? nenhum : `${n} ${n === 1 ? um : varios}`;

export const OPORTUNIDADES: Oportunidade[] = [
  {
    titulo: 'Clientes sem retornar',
    icone: 'time-outline',
    tom: 'ambar',
    modelo: 'reativar_clientes',
    publico: 'inativos',
    texto: contado(
      'cliente há mais de 30 dias sem voltar.',
      'clientes há mais de 30 dias sem voltar.',
      'Nenhum cliente alcançável nesse grupo agora.',
    ),
  },
  {
    titulo: 'Aniversariantes do mês',
    icone: 'gift-outline',
    tom: 'rosa',
    modelo: 'aniversario',
    publico: 'aniversariantes',
    texto: contado(
      'cliente para receber uma mensagem de aniversário.',
      'clientes para receber uma mensagem de aniversário.',
      'Nenhum aniversariante alcançável neste mês.',
    ),
  },
  {
    titulo: 'Clientes de relacionamento',
    icone: 'star-outline',
    tom: 'violeta',
    modelo: 'agradecimento',
    publico: 'top_clientes',
    texto: contado(
      'cliente frequente para valorizar.',
      'clientes frequentes para valorizar.',
      'Nenhum cliente nesse grupo agora.',
    ),
  },
];

export const ACOES_RAPIDAS: CampanhaRapida[] = [
  { titulo: 'Promoção', icone: 'pricetag-outline', tom: 'ciano', modelo: 'promocao', publico: 'todos' },
  {
    titulo: 'Reativar',
    icone: 'refresh-outline',
    tom: 'ambar',
    modelo: 'reativar_clientes',
    publico: 'inativos',
  },
  {
    titulo: 'Aniversários',
    icone: 'gift-outline',
    tom: 'rosa',
    modelo: 'aniversario',
    publico: 'aniversariantes',
  },
  {
    titulo: 'Aviso',
    icone: 'alert-circle-outline',
    tom: 'petroleo',
    modelo: 'aviso_importante',
    publico: 'todos',
  },
];
