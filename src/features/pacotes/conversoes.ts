import { formatarData, formatarDataHora } from '@/lib/datas';
import { formatarMoeda, numeroComVirgula, separarMilhares } from '@/lib/dinheiro';
import { formatarTelefone } from '@/lib/telefone';
import { plural, procurarNaLista, semAcentos } from '@/lib/texto';

/** A figure of the service's: 0 where it can't be read. */
export const numero = (valor: unknown): number => numeroComVirgula(valor) || 0;

/** A whole number, or the reserve: 2.5 is no count. */
export function inteiro(valor: unknown, reserva = 0): number {
  const lido = Number(valor);
  return Number.isInteger(lido) ? lido : reserva;
}

export const contagem = (valor: unknown): number => Math.max(0, inteiro(valor));

/** Points, as they are read: "1.225". */
export const pontos = (quantos: number): string => separarMilhares(String(quantos));

export const contarPontos = (quantos: number): string => `${pontos(quantos)} ${plural(quantos, 'ponto')}`;

export const minusculo = (valor: unknown): string => String(valor ?? '').toLowerCase();

/** Searches for services and products take the text as one piece, accents and all. */
export function contem(partes: readonly unknown[], busca: string): boolean {
  const texto = minusculo(busca).trim();
  return !texto || juntar(partes).includes(texto);
}

const juntar = (partes: readonly unknown[]) => minusculo(partes.map((parte) => parte ?? '').join(' '));

/** Searches people in a list of thousands: each record's text is put together once, not at every key. */
export function criarBusca<T extends object>(partesDe: (registro: T) => readonly unknown[]) {
  const textos = new WeakMap<T, { texto: string }>();
  const textosDe = (registro: T) => {
    let seus = textos.get(registro);
    if (!seus) textos.set(registro, (seus = { texto: semAcentos(juntar(partesDe(registro))) }));
    return seus;
  };
  return (lista: readonly T[], busca: string): T[] => procurarNaLista(lista, busca, textosDe);
}

/** How a client is reached, as people read it; empty for neither way. */
export const contatoDe = (cliente: { telefone?: unknown; email?: string | null }): string =>
  formatarTelefone(cliente.telefone) || cliente.email || '';

export const moeda = (valor: unknown): string => formatarMoeda(numero(valor));

export const dataOuSemValidade = (valor: unknown): string => formatarData(valor, { vazio: 'Sem validade' });

/** "09/03/2025 · 14:30" */
export const formatarDataHoraCompacta = (valor: unknown): string =>
  formatarDataHora(valor, { vazio: '', ligacao: ' · ' });

/** Letters of a person or a service without a picture: two people's middle names may be the same. */
export const INICIAIS = { vazio: '•', palavras: 'extremos', deUmaPalavra: 2 } as const;
