/*
 * Turns a client's balance, available rewards and next reward into filters and short texts, and
 * checks the points typed for a manual adjustment. Counts from the service go through inteiro or
 * contagem before they are compared, and the fallback given there decides what an unreadable one
 * means. Nearness has a single rule, chega, which the card and the filter call with different
 * fallbacks. filtrarPontos narrows the list by filter first and then searches what is left.
 */
import { acharFalta, type Falta } from '@/lib/falta';
import { formasDoTelefone } from '@/lib/telefone';
import { plural } from '@/lib/texto';
import type {
  ClienteFidelidade,
  ContaFidelidade,
  PeriodoFidelidade,
  ProximaRecompensa,
} from '@/services/admin/fidelidade';
import type { NomeIcone } from '@/ui/Icone';
import type { Tom } from '@/ui/tema';

import { contagem, contarPontos, criarBusca, inteiro, minusculo, pontos } from '../conversoes';

/** Who has points, and how far they reach. */

export type FiltroPontos = 'todos' | 'com_pontos' | 'premio' | 'perto' | 'sem_pontos';

/**
 * Shared by the card's nearness and by textoSituacao, so both work from the same count.
 */
export const faltamPontos = (proxima: ProximaRecompensa): number => contagem(proxima.faltam_pontos);

/** At most two points missing, or a fifth of what the reward takes. */
function chega(proxima: ProximaRecompensa, faltam: number): boolean {
  const precisa = Math.max(1, inteiro(proxima.pontos_necessarios, 1));
  // The fifth is rounded up: 50 points allow 10 missing and 12 allow 3. Up to 5 points it would
  // give only 1, and the floor raises that to 2.
  return faltam <= Math.max(2, Math.ceil(precisa / 5));
}

/** For the card: points missing that can't be read pass for none. */
export const pertoDoPremio = ({ proxima_recompensa: proxima }: ClienteFidelidade): boolean =>
  Boolean(proxima) && chega(proxima!, faltamPontos(proxima!));

/** For the filter: points missing that can't be read leave the client out. */
const pertoNoFiltro = ({ proxima_recompensa: proxima }: ClienteFidelidade): boolean =>
  Boolean(proxima) && chega(proxima!, inteiro(proxima!.faltam_pontos ?? undefined, 999999));

/**
 * Keyed by the filter type, so a new filter without its condition doesn't compile.
 */
const FILTROS: Record<FiltroPontos, (cliente: ClienteFidelidade) => boolean> = {
  todos: () => true,
  com_pontos: (cliente) => inteiro(cliente.saldo_pontos) > 0,
  premio: (cliente) => inteiro(cliente.recompensas_disponiveis) > 0,
  perto: pertoNoFiltro,
  // The exact opposite of com_pontos: a negative balance lands here, and no client is in both.
  sem_pontos: (cliente) => inteiro(cliente.saldo_pontos) <= 0,
};

const buscarCliente = criarBusca(({ nome, telefone, email }: ClienteFidelidade) => [
  nome,
  ...formasDoTelefone(telefone),
  email,
]);

export function filtrarPontos(
  clientes: readonly ClienteFidelidade[],
  filtro: FiltroPontos,
  busca: string,
): ClienteFidelidade[] {
  return buscarCliente(filtro === 'todos' ? clientes : clientes.filter(FILTROS[filtro]), busca);
}

export function textoSituacao(cliente: ClienteFidelidade): string {
  // The order sets the priority: rewards available now, then the next one, then the bare balance.
  // A client with 7 points who is 3 short of a reward reads "Faltam 3 pts", not "7 pontos ativos".
  const premios = inteiro(cliente.recompensas_disponiveis);
  if (premios > 1) return `Escolhe entre ${premios} recompensas`;
  if (premios === 1) return '1 recompensa disponível agora';
  const proxima = cliente.proxima_recompensa;
  if (proxima) return `Faltam ${pontos(faltamPontos(proxima))} pts para ${proxima.nome ?? ''}`;
  return `${pontos(inteiro(cliente.saldo_pontos))} pontos ativos`;
}

/**
 * The account's balance wins once there is one. A balance of 0 there is kept, as only null or
 * undefined falls back to the client's own.
 */
export const saldoDaConta = (conta: ContaFidelidade | undefined, cliente: ClienteFidelidade): number =>
  inteiro(conta?.saldo?.saldo_pontos ?? cliente.saldo_pontos);

export const textoPontosDisponiveis = (saldo: number): string =>
  `${contarPontos(saldo)} ${plural(saldo, 'disponível', 'disponíveis')}`;

/**
 * The first source that isn't null or undefined decides, and the result is never below 1: a 0 from
 * the account becomes 1 without the later sources being asked.
 */
export const cadastrosRelacionados = (cliente: ClienteFidelidade, conta?: ContaFidelidade): number =>
  Math.max(
    1,
    inteiro(
      conta?.identidade?.registros_relacionados ??
        conta?.cliente?.registros_relacionados ??
        cliente.registros_relacionados ??
        1,
      1,
    ),
  );

export const PERIODOS: readonly { valor: PeriodoFidelidade; texto: string }[] = [
  { valor: 'mes_atual', texto: 'Mês atual' },
  { valor: 'mes_anterior', texto: 'Mês anterior' },
  { valor: '6_meses', texto: 'Últimos 6 meses' },
  { valor: 'todos', texto: 'Tudo' },
];

/** What a movement's icon says of it. */
export function grupoDoMovimento(tipo: unknown): { icone: NomeIcone; tom: Tom } {
  // A reversal shares the icon of what it reverses; any other kind, known or not, gets the neutral
  // one.
  switch (minusculo(tipo)) {
    case 'credito_atendimento':
    case 'estorno_atendimento':
      return { icone: 'calendar-outline', tom: 'azul' };
    case 'resgate':
    case 'estorno_resgate':
      return { icone: 'gift-outline', tom: 'petroleo' };
    default:
      return { icone: 'options-outline', tom: 'cinza' };
  }
}

/** Nothing else passes for a number: "2.5" is no 25, and "1.000" no 1. */
export const lerPontos = (quantos: string): number => (/^\d+$/.test(quantos.trim()) ? Number(quantos) : 0);

/** Why an adjustment can't be made; null when it can. */
export const problemaDoAjuste = (quantos: string, motivo: string): Falta | null =>
  acharFalta([
    [!lerPontos(quantos), 'pontos', 'Informe uma quantidade de pontos maior que zero.'],
    [!motivo.trim(), 'motivo', 'Informe o motivo do ajuste para auditoria.'],
  ]);
