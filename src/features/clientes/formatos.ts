import { dataDoCadastro } from '@/lib/dataDoCadastro';
import { lerDia } from '@/lib/datas';
import { formatarTelefone, somenteDigitos } from '@/lib/telefone';

export const NAO_INFORMADO = 'Não informado';

/** A stored date as day/month/year, in whichever form it comes. */
export const formatarData = (valor: unknown): string => dataDoCadastro(valor) || NAO_INFORMADO;

/** Day and month alone; "-" without a date. */
export function formatarDataCurta(valor: unknown): string {
  if (!valor) return '-';
  return formatarData(valor).split('/').slice(0, 2).join('/');
}

export const formatarTelefoneVisual = (valor: unknown): string =>
  formatarTelefone(valor, { vazio: NAO_INFORMADO });

export const formatarHora = (valor: unknown): string => String(valor ?? '').slice(0, 5);

/** A birth date as it is sent; empty when there is none, or no such day. */
export function converterNascimentoParaApi(valor: string): string {
  const texto = valor.trim();
  if (/^\d{4}-\d{2}-\d{2}$/.test(texto)) return texto;
  const digitos = somenteDigitos(texto);
  if (digitos.length !== 8) return '';
  const dia = `${digitos.slice(4)}-${digitos.slice(2, 4)}-${digitos.slice(0, 2)}`;
  return Number(digitos.slice(4)) >= 100 && lerDia(dia) ? dia : '';
}

/** "123.456.789-01", as far as it has been typed. */
export const mascararCpf = (valor: unknown): string =>
  somenteDigitos(valor)
    .slice(0, 11)
    .replace(/^(\d{3})(\d)/, '$1.$2')
    .replace(/^(\d{3}\.\d{3})(\d)/, '$1.$2')
    .replace(/^(\d{3}\.\d{3}\.\d{3})(\d)/, '$1-$2');

export const mascararCep = (valor: unknown): string =>
  somenteDigitos(valor)
    .slice(0, 8)
    .replace(/^(\d{5})(\d)/, '$1-$2');

export const mascararUf = (texto: string): string =>
  texto
    .toUpperCase()
    .replace(/[^A-Z]/g, '')
    .slice(0, 2);
