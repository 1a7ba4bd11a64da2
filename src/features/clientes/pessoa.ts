import { mesDoCadastro } from '@/lib/dataDoCadastro';
import { somenteDigitos } from '@/lib/telefone';
import { ligado, numeroSeguro } from '@/lib/valores';
import type { Cliente } from '@/services/clientes';

/** What filters, cards and hand-offs ask of a client, worked out once a load. */
export interface Pessoa {
  cliente: Cliente;
  /** The person's main record: whatever is done to them goes by it. */
  id: number;
  agendamentos: number;
  gasto: number;
  /** Days are counted from one fixed day; null without a visit. */
  ultimaVisita: number | null;
  /** 1 to 12; 0 without a birth date. */
  mesNascimento: number;
  temTelefone: boolean;
  temProximo: boolean;
}

/** What "idle since" and "birthday this month" are measured from. */
export interface Hoje {
  dia: number;
  mes: number;
}

const UM_DIA = 86_400_000;

/** A day as a number, without any zone or clock change; before all others when it can't be read. */
function numeroDoDia(valor: string): number {
  const partes = valor.slice(0, 10).split('-');
  const dia =
    partes.length === 3 ? Date.UTC(Number(partes[0]), Number(partes[1]) - 1, Number(partes[2])) : NaN;
  return Number.isNaN(dia) ? -Infinity : Math.round(dia / UM_DIA);
}

export const lerHoje = (hoje: string): Hoje => ({ dia: numeroDoDia(hoje), mes: Number(hoje.slice(5, 7)) });

const presente = (valor: unknown) => Boolean(valor) && valor !== '0';

export function lerPessoa(cliente: Cliente): Pessoa {
  const { ultima_visita: visita } = cliente;
  return {
    cliente,
    id: Number(cliente.cliente_id_principal) || Number(cliente.id),
    agendamentos: numeroSeguro(cliente.total_agendamentos),
    gasto: numeroSeguro(cliente.total_gasto),
    ultimaVisita: visita ? numeroDoDia(String(visita)) : null,
    mesNascimento: mesDoCadastro(cliente.data_nascimento),
    temTelefone: somenteDigitos(cliente.telefone).length >= 10,
    temProximo: presente(cliente.proximo_agendamento_data) || presente(cliente.proxima_visita),
  };
}

/** What the newer record tells of a person lies over what was known. */
export function comLido({ cliente }: Pessoa, novo: Cliente): Pessoa {
  const lidos = Object.entries(novo).filter(([, valor]) => valor !== undefined);
  return lerPessoa({ ...cliente, ...Object.fromEntries(lidos) });
}

export const clienteTemTelefone = (pessoa: Pessoa) => pessoa.temTelefone;

export const clienteRecorrente = (pessoa: Pessoa) => pessoa.agendamentos >= 2;

export const clienteTop = (pessoa: Pessoa) => pessoa.agendamentos >= 2 || pessoa.gasto > 0;

export const clienteTemProximoDiduramento = (pessoa: Pessoa) => pessoa.temProximo;

export const clienteSemVisita = (pessoa: Pessoa) => pessoa.agendamentos <= 0 || pessoa.ultimaVisita === null;

export const aniversarioNoMes = (pessoa: Pessoa, hoje: Hoje) => pessoa.mesNascimento === hoje.mes;

/** Has been here, and not for so many days. A visit on an unreadable day counts as long ago. */
export const clienteParadoHa = (pessoa: Pessoa, dias: number, hoje: Hoje) =>
  pessoa.agendamentos > 0 && pessoa.ultimaVisita !== null && hoje.dia - pessoa.ultimaVisita >= dias;

export const relacionados = ({ registros_relacionados }: Cliente): number =>
  numeroSeguro(registros_relacionados ?? 1);

export const temGoogle = ({ google_conectado }: Cliente): boolean => ligado(google_conectado);
