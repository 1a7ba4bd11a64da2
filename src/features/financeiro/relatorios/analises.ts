/*
 * Holds the wording, icon and tone of four breakdowns, each tied by its lista field to the name of
 * one list of figures. The table is fixed data with no logic: a screen picks an entry by its key
 * and reads everything it has to show from it. The key type is derived from the table itself, so
 * the two can't drift apart.
 */
import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

interface Analise {
  icone: NomeIcone;
  tom: Tom;
  /** In the menu, and in the sheet that it opens. */
  titulo: string;
  apoioMenu: string;
  sobretitulo: string;
  apoio: string;
  /**
   * A closed set of names, so a misspelt list in the table fails to compile. Each entry in
   * ANALISES uses a different one.
   */
  lista: 'por_status' | 'por_profissional' | 'por_servico' | 'top_clientes';
  vazio: string;
}

/** The four views of figures that the server counted for the period. */
export const ANALISES = {
  status: {
    icone: 'bar-chart-outline',
    tom: 'ciano',
    titulo: 'Resumo por status',
    apoioMenu: 'Valores por agendado, confirmado, concluído e cancelado.',
    sobretitulo: 'Status da agenda',
    apoio: 'Acompanhe os valores agrupados por agendado, confirmado, concluído e cancelado.',
    lista: 'por_status',
    vazio: 'Nenhum dado encontrado.',
  },
  profissionais: {
    icone: 'people-outline',
    tom: 'verde',
    titulo: 'Resumo por profissional',
    apoioMenu: 'Entrada, previsto, cancelado e ticket por membro da equipe.',
    sobretitulo: 'Equipe',
    apoio: 'Veja recebido, concluídos, previsto, cancelado, ticket e top itens por profissional.',
    lista: 'por_profissional',
    vazio: 'Nenhum profissional encontrado.',
  },
  servicos: {
    icone: 'cut-outline',
    tom: 'violeta',
    titulo: 'Ganho por item',
    apoioMenu: 'Veja quais itens mais contribuem para o faturamento.',
    sobretitulo: 'Serviços',
    apoio: 'Entenda quais itens geram mais faturamento no período selecionado.',
    lista: 'por_servico',
    vazio: 'Nenhum item encontrado.',
  },
  clientes: {
    icone: 'star-outline',
    tom: 'ambar',
    titulo: 'Top clientes',
    apoioMenu: 'Clientes que mais gastaram dentro do período selecionado.',
    sobretitulo: 'Clientes',
    apoio: 'Clientes que mais gastaram dentro do filtro financeiro atual.',
    lista: 'top_clientes',
    vazio: 'Nenhum cliente encontrado.',
  },
} as const satisfies Record<string, Analise>;
/**
 * Comes out as the union 'status' | 'profissionais' | 'servicos' | 'clientes', because satisfies
 * checks the entries without widening the keys. Annotating the table as Record<string, Analise>
 * instead would turn this into plain string.
 */
export type AnaliseAberta = keyof typeof ANALISES;
