/*
 * Defines the filters and orders for the client list: their codes, the rule behind each filter and
 * the options shown. A chosen code leads to its rule in `REGRAS`, which judges one person at a
 * time against `hoje`. The page and the whole list offer different chips but share the codes, so
 * `filtrosDaPagina` brings in a choice that the page lacks.
 */
import type { NomeIcone } from '@/ui/Icone';

import {
  aniversarioNoMes,
  clienteParadoHa,
  clienteRecorrente,
  clienteSemVisita,
  clienteTemProximoDiduramento,
  clienteTemTelefone,
  clienteTop,
  type Hoje,
  type Pessoa,
} from './pessoa';

/**
 * Some codes share a rule: "sem_historico" with "sem_visita", and "inativos" with "parados_30".
 * They remain separate because a chip is matched by its code, not by whom it lets through.
 */
export type FiltroClientes =
  | 'todos'
  | 'com_whatsapp'
  | 'recorrentes'
  | 'com_historico'
  | 'sem_historico'
  | 'sem_visita'
  | 'inativos'
  | 'parados_30'
  | 'parados_60'
  | 'parados_90'
  | 'aniversariantes'
  | 'com_proximo_agendamento'
  | 'sem_telefone'
  | 'top_clientes';

export type OrdenacaoClientes = 'recentes' | 'maior_gasto' | 'mais_agendamentos' | 'nome';

type Regra = (pessoa: Pessoa, hoje: Hoje) => boolean;
/**
 * Fixes the number of days and returns a rule, so one function serves 30, 60 and 90.
 */
const paradoHa =
  (dias: number): Regra =>
  (pessoa, hoje) =>
    clienteParadoHa(pessoa, dias, hoje);

/** Who passes each filter. */
export const REGRAS: Record<FiltroClientes, Regra> = {
  todos: () => true,
  com_whatsapp: clienteTemTelefone,
  recorrentes: clienteRecorrente,
  com_historico: (pessoa) => pessoa.agendamentos > 0,
  sem_historico: clienteSemVisita,
  sem_visita: clienteSemVisita,
  inativos: paradoHa(30),
  parados_30: paradoHa(30),
  parados_60: paradoHa(60),
  parados_90: paradoHa(90),
  aniversariantes: aniversarioNoMes,
  com_proximo_agendamento: clienteTemProximoDiduramento,
  // The exact opposite of "com_whatsapp": each person passes one of the two and not the other.
  sem_telefone: (pessoa) => !clienteTemTelefone(pessoa),
  top_clientes: clienteTop,
};

/**
 * The type parameter rejects a code outside the union, but doesn't require every code to have an
 * option. `REGRAS`, being a `Record`, does require a rule for each filter.
 */
interface Opcao<T> {
  valor: T;
  texto: string;
  icone: NomeIcone;
}

/** The page's chips. */
export const FILTROS_PAGINA: Opcao<FiltroClientes>[] = [
  { valor: 'todos', texto: 'Todos', icone: 'people' },
  { valor: 'com_whatsapp', texto: 'WhatsApp', icone: 'logo-whatsapp' },
  { valor: 'recorrentes', texto: 'Recorrentes', icone: 'repeat' },
  { valor: 'sem_visita', texto: 'Sem visita', icone: 'sparkles' },
  { valor: 'parados_30', texto: '30+ dias', icone: 'time-outline' },
  { valor: 'parados_60', texto: '60+ dias', icone: 'time-outline' },
  { valor: 'parados_90', texto: '90+ dias', icone: 'time-outline' },
  { valor: 'aniversariantes', texto: 'Aniversariantes', icone: 'gift' },
  { valor: 'com_proximo_agendamento', texto: 'Com retorno', icone: 'calendar' },
  { valor: 'sem_telefone', texto: 'Sem telefone', icone: 'call-outline' },
  { valor: 'top_clientes', texto: 'Top clientes', icone: 'star' },
];

/** Those of the whole list, which names the relationship. */
export const FILTROS_LISTA: Opcao<FiltroClientes>[] = [
  { valor: 'todos', texto: 'Todos', icone: 'people' },
  { valor: 'com_historico', texto: 'Com histórico', icone: 'calendar' },
  { valor: 'sem_historico', texto: 'Novos', icone: 'sparkles' },
  { valor: 'inativos', texto: 'Inativos', icone: 'time-outline' },
  { valor: 'aniversariantes', texto: 'Aniversariantes', icone: 'gift' },
  { valor: 'sem_telefone', texto: 'Sem telefone', icone: 'call-outline' },
  { valor: 'top_clientes', texto: 'Relacionamento', icone: 'star' },
];

/** The page's, with one that only the whole list offers beside "Todos" while it holds: it narrows the page too. */
export function filtrosDaPagina(escolhido: FiltroClientes) {
  // True for "com_historico", "sem_historico" and "inativos", which have no chip on the page.
  const fora = FILTROS_PAGINA.every(({ valor }) => valor !== escolhido);
  // "top_clientes" is in both sets, so it adds nothing here and keeps the page's label, "Top
  // clientes", rather than "Relacionamento".
  const daLista = fora ? FILTROS_LISTA.filter(({ valor }) => valor === escolhido) : [];
  return [...FILTROS_PAGINA.slice(0, 1), ...daLista, ...FILTROS_PAGINA.slice(1)];
}

export const ORDENS: Opcao<OrdenacaoClientes>[] = [
  { valor: 'recentes', texto: 'Recentes', icone: 'time-outline' },
  { valor: 'maior_gasto', texto: 'Maior gasto', icone: 'cash-outline' },
  { valor: 'mais_agendamentos', texto: 'Mais agendas', icone: 'calendar-outline' },
  { valor: 'nome', texto: 'Nome', icone: 'text' },
];
