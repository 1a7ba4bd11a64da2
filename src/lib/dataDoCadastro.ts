import { dataParaISO, formatarData, hojeLocal, lerDia } from './datas';

const MESES_EM_INGLES = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];
const ISO = /^\d{4}-\d{2}-\d{2}/;
const DO_DIA = /^(\d{1,2})[/.-](\d{1,2})(?:[/.-](\d{4}|\d{2}))?(?:\s.*)?$/;
const SEM_SINAIS = /^(\d{2})(0\d|1[0-2])((?:19|20)\d{2})$/;
const dois = (numero: unknown) => String(numero).padStart(2, '0');

/**
 * A date of a client's record as "05/03/1990", in whichever of the forms of years of records it comes; empty without
 * one, and the text itself when it holds none.
 */
export function dataDoCadastro(valor: unknown, hoje?: string): string {
  const texto = String(valor ?? '').trim();
  if (!texto) return '';
  if (ISO.test(texto)) return formatarData(texto);
  // The platform would read these month first.
  const doDia = DO_DIA.exec(texto) ?? SEM_SINAIS.exec(texto);
  if (doDia) {
    const [dia, mes] = doDia.slice(1).map(dois);
    const ano = doDia[3];
    if (!ano) return `${dia}/${mes}`;
    return `${dia}/${mes}/${ano.length === 2 ? comSeculo(`${ano}-${mes}-${dia}`, hoje) : ano}`;
  }
  const ingles = /^[a-z]{3} ([a-z]{3}) (\d{1,2}) (\d{4})/i.exec(texto);
  const mes = ingles ? MESES_EM_INGLES.indexOf(ingles[1]!.toLowerCase()) + 1 : 0;
  if (ingles && mes) return `${dois(ingles[2])}/${dois(mes)}/${ingles[3]}`;
  const data = new Date(texto);
  return Number.isNaN(data.getTime()) ? texto : formatarData(dataParaISO(data));
}

/** The year of "90-03-05", in the latest century in which that day isn't still to come. */
function comSeculo(dia: string, hoje = hojeLocal()): string {
  const seculo = Number(hoje.slice(0, 2));
  return `${`${seculo}${dia}` > hoje ? seculo - 1 : seculo}${dia.slice(0, 2)}`;
}

/** The same date as it is sent, "1990-03-05"; empty where the record holds no whole one. */
export function diaDoCadastro(valor: unknown, hoje?: string): string {
  const iso = dataDoCadastro(valor, hoje).split('/').reverse().join('-');
  return lerDia(iso) ? iso : '';
}

/** The month of that date, 1 to 12; 0 without one. */
export function mesDoCadastro(valor: unknown): number {
  const texto = String(valor ?? '').trim();
  const mes = ISO.test(texto) ? texto.slice(5, 7) : /^\d{2}\/(\d{2})/.exec(dataDoCadastro(texto))?.[1];
  return Number(mes) || 0;
}
