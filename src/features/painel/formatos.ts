import { formatarData as formatarDia } from '@/lib/datas';
import { formatarTelefone as formatarDigitos, somenteDigitos } from '@/lib/telefone';
import { numeroSeguro } from '@/lib/valores';

/** In place of what couldn't be read. */
export const DESCONHECIDO = '—';

/** The first value that is present; a present 0 counts. */
export function primeiroPresente(...valores: unknown[]): number {
  return numeroSeguro(valores.find((valor) => valor !== null && valor !== undefined));
}

/** A list of a reply; empty when it is anything else. */
export const lista = <T>(valor: readonly T[] | null | undefined): readonly T[] =>
  Array.isArray(valor) ? valor : [];

/** The calendar date of a value as YYYY-MM-DD; empty when there is none. */
export function diaDoValor(valor: unknown): string {
  const texto = String(valor || '');
  if (/^\d{4}-\d{2}-\d{2}/.test(texto)) return texto.slice(0, 10);
  const data = new Date(valor instanceof Date ? valor : texto);
  return texto && !Number.isNaN(data.getTime()) ? data.toISOString().slice(0, 10) : '';
}

export function formatarData(valor: unknown): string {
  return formatarDia(diaDoValor(valor), { vazio: '-' });
}

export function formatarTelefone(valor: unknown): string {
  let digitos = somenteDigitos(valor);
  while (digitos.startsWith('55') && digitos.length > 11) digitos = digitos.slice(2);
  return formatarDigitos(digitos.slice(-11), { vazio: 'Telefone não informado', outros: 'digitos' });
}

/** "12,5%" or "13%": one decimal only when it lies at least 0.05 away from the whole number. */
export function formatarPercentual(valor: number): string {
  const inteiro = Math.round(valor);
  const texto = Math.abs(valor - inteiro) >= 0.05 ? valor.toFixed(1).replace('.', ',') : String(inteiro);
  return `${texto}%`;
}

export const formatarContagem = (valor: unknown): string => String(Math.trunc(numeroSeguro(valor)));
