import { mesDoCadastro } from '@/lib/dataDoCadastro';
import { diasEntre, lerDia } from '@/lib/datas';
import { somenteDigitos } from '@/lib/telefone';
import type { Cliente } from '@/services/admin/clientes';
import type { NomeIcone } from '@/ui/Icone';

import type { ChaveModelo } from './modelos';

export type ChavePublico =
  | 'todos'
  | 'com_historico'
  | 'sem_historico'
  | 'inativos'
  | 'aniversariantes'
  | 'sem_telefone'
  | 'top_clientes';

export const FILTROS_PUBLICO_CAMPANHA: { valor: ChavePublico; texto: string; icone: NomeIcone }[] = [
  { valor: 'todos', texto: 'Todos', icone: 'people-outline' },
  { valor: 'com_historico', texto: 'Com histórico', icone: 'calendar-outline' },
  { valor: 'sem_historico', texto: 'Novos', icone: 'sparkles-outline' },
  { valor: 'inativos', texto: 'Inativos', icone: 'time-outline' },
  { valor: 'aniversariantes', texto: 'Aniversariantes', icone: 'gift-outline' },
  { valor: 'sem_telefone', texto: 'Sem telefone', icone: 'call-outline' },
  { valor: 'top_clientes', texto: 'Relacionamento', icone: 'star-outline' },
];

export const clienteTemTelefone = ({ telefone }: Cliente): boolean => somenteDigitos(telefone).length >= 10;

const visitas = ({ total_agendamentos }: Cliente) => Number(total_agendamentos) || 0;

/** Whole days since a day; infinite when it can't be read. */
export function diasDesde(valor: unknown, hoje: string): number {
  const dias = diasEntre(String(valor ?? '').slice(0, 10), hoje);
  return Number.isNaN(dias) ? Infinity : dias;
}

const dataNoMesAtual = (valor: unknown, hoje: string): boolean =>
  String(valor).trim().startsWith(hoje.slice(0, 7)) && lerDia(valor) !== null;

const fazAniversario = ({ data_nascimento }: Cliente, hoje: string): boolean =>
  mesDoCadastro(data_nascimento) === Number(hoje.slice(5, 7));

const vaiVoltar = ({ proximo_agendamento_data, proxima_visita }: Cliente): boolean =>
  [proximo_agendamento_data, proxima_visita].some((valor) => Boolean(valor) && valor !== '0');

/** Has been here, and not for a month: nobody who never came, or comes tomorrow, is told that it has been a while. */
const inativo = (cliente: Cliente, hoje: string): boolean =>
  visitas(cliente) > 0 &&
  Boolean(cliente.ultima_visita) &&
  diasDesde(cliente.ultima_visita, hoje) > 30 &&
  !vaiVoltar(cliente);

type Regra = (cliente: Cliente, hoje: string) => boolean;

const REGRAS: Record<ChavePublico, Regra> = {
  todos: () => true,
  com_historico: (cliente) => visitas(cliente) > 0,
  sem_historico: (cliente) => visitas(cliente) <= 0,
  inativos: inativo,
  aniversariantes: fazAniversario,
  sem_telefone: (cliente) => !clienteTemTelefone(cliente),
  top_clientes: (cliente, hoje) => visitas(cliente) >= 2 && dataNoMesAtual(cliente.ultima_visita, hoje),
};

/** What the clients page means by the same word is wider than what this one does. */
export const topNaEntrega: Regra = (cliente) => visitas(cliente) >= 2 || Number(cliente.total_gasto) > 0;

export type Publicos = Record<ChavePublico, Cliente[]> & {
  /** With a phone, of every audience. */
  alcancaveis: Record<ChavePublico, Cliente[]>;
  /** How many people are a reason to write right now. */
  oportunidades: number;
};

/** Every audience, worked out once for each list that is loaded. */
export function calcularPublicos(clientes: readonly Cliente[], hoje: string): Publicos {
  const chaves = Object.keys(REGRAS) as ChavePublico[];
  const vazios = () => Object.fromEntries(chaves.map((chave) => [chave, [] as Cliente[]]));
  const publicos = vazios() as Record<ChavePublico, Cliente[]>;
  const alcancaveis = vazios() as Record<ChavePublico, Cliente[]>;
  for (const cliente of clientes) {
    const alcancavel = clienteTemTelefone(cliente);
    for (const chave of chaves) {
      if (!REGRAS[chave](cliente, hoje)) continue;
      publicos[chave].push(cliente);
      if (alcancavel) alcancaveis[chave].push(cliente);
    }
  }
  const { inativos, aniversariantes, top_clientes } = alcancaveis;
  const pessoas = new Set([...inativos, ...aniversariantes, ...top_clientes].map(({ id }) => Number(id)));
  return { ...publicos, alcancaveis, oportunidades: pessoas.size };
}

/** Whom a template selects; none leaves the selection as it is. */
export const PUBLICO_DO_MODELO: Record<ChaveModelo, ChavePublico | null> = {
  promocao: 'todos',
  reativar_clientes: 'inativos',
  aviso_importante: 'todos',
  agradecimento: 'top_clientes',
  aniversario: 'aniversariantes',
  data_especial: 'todos',
  manual: null,
};

export const idsDe = (clientes: readonly Cliente[]): number[] => clientes.map(({ id }) => Number(id));
