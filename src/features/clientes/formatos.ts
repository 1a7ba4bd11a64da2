import { dataParaISO, formatarData as formatarDia, lerDia } from '@/lib/datas';
import { formatarTelefone, somenteDigitos } from '@/lib/telefone';

export const NAO_INFORMADO = 'Não informado';

const MESES_EM_INGLES = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];
const dois = (numero: unknown) => String(numero).padStart(2, '0');

/** A stored date as day/month/year, in whichever of the forms of years of records it comes. */
export function formatarData(valor: unknown): string {
  const texto = String(valor ?? '').trim();
  if (!texto) return NAO_INFORMADO;
  if (/^\d{4}-\d{2}-\d{2}/.test(texto)) return formatarDia(texto);
  if (/^\d{2}\/\d{2}(\/\d{4})?$/.test(texto)) return texto;
  // The platform would read these month first.
  const doDia = /^(\d{1,2})[/.-](\d{1,2})[/.-](\d{4})$/.exec(texto);
  if (doDia) return `${dois(doDia[1])}/${dois(doDia[2])}/${doDia[3]}`;
  const ingles = /^[a-z]{3} ([a-z]{3}) (\d{1,2}) (\d{4})/i.exec(texto);
  const mes = ingles ? MESES_EM_INGLES.indexOf(ingles[1]!.toLowerCase()) + 1 : 0;
  if (ingles && mes) return `${dois(ingles[2])}/${dois(mes)}/${ingles[3]}`;
  const data = new Date(texto);
  return Number.isNaN(data.getTime()) ? texto : formatarDia(dataParaISO(data));
}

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
