/**
 * "R$ 1.234,50", with a no-break space after the sign. Anything that is no number, or too large to be written
 * in digits, counts as zero.
 * The platform's own formatter writes the same, but it shows 1.005 as 1,01 where the amount counts as 1.00,
 * and it is slow on the phone.
 */
export function formatarMoeda(valor: unknown): string {
  const numero = Number(valor || 0);
  const centavos = Math.abs(numero) < 1e21 ? arredondarCentavos(numero) : 0;
  const [inteiros = '', decimais] = Math.abs(centavos).toFixed(2).split('.');
  return `${centavos < 0 ? '-' : ''}R$\u00a0${separarMilhares(inteiros)},${decimais}`;
}

/** "1225" gives "1.225". */
export function separarMilhares(digitos: string): string {
  return digitos.replace(/\B(?=(\d{3})+$)/g, '.');
}

/**
 * Rounds to cents from the exact value: 1.005 is stored as a little less, and gives 1.00. Multiplying by 100
 * first would round that little away and charge a cent too much.
 */
export function arredondarCentavos(valor: number): number {
  return Number(valor.toFixed(2)) || 0;
}

/**
 * A typed amount of money: null when the field is empty, NaN when it has to be typed again. Nobody means R$ 1,20 by
 * "1.200", so money has two decimals at most.
 */
export const lerDinheiro = (texto: string): number | null => ler(texto, /^-?(\d+\.?\d{0,2}|\.\d{1,2})$/);

/** A typed percentage, read in the same way, with any number of decimals. */
export const lerPercentual = (texto: string): number | null => ler(texto, /^-?(\d+\.?\d*|\.\d+)$/);

const COM_MILHARES = /^-?\d{1,3}(\.\d{3})+,\d*$/;

/**
 * A typed number less what only helps the eye, as it is sent where the text itself counts. Before a decimal comma, points
 * in groups of three separate thousands; a lone point is the decimal one.
 */
export function semEnfeite(texto: string): string {
  const limpo = texto.replace(/R\$|\s/gi, '');
  return COM_MILHARES.test(limpo) ? limpo.replaceAll('.', '') : limpo;
}

function ler(texto: string, forma: RegExp): number | null {
  const limpo = semEnfeite(texto);
  if (!limpo) return null;
  const numero = limpo.replace(',', '.');
  return forma.test(numero) ? lerFinito(numero) : NaN;
}

/** Stops a form at money that `lerDinheiro` can't read, and says in which field it is. */
export const confiraDinheiro = (campo: string): string =>
  `${campo}: confira o valor digitado. Use a vírgula para os centavos, como em 1.200,00.`;

function lerFinito(texto: string): number {
  const numero = Number(texto);
  return Number.isFinite(numero) ? numero : NaN;
}

/** Writes an amount into its field as people read it: 1234.5 gives "1234,50". Empty where a record holds none. */
export function numeroParaValorTexto(valor: number | string | null | undefined): string {
  const numero = typeof valor === 'string' ? numeroOuPadrao(valor, null) : valor;
  if (numero === null || numero === undefined) return '';
  return Number.isFinite(numero) ? numero.toFixed(2).replace('.', ',') : '0,00';
}

/**
 * A record's number, never a typed one. Only the first comma becomes the decimal point: NaN when that gives no number, 0
 * for an empty text.
 */
export function numeroComVirgula(valor: unknown): number {
  return lerFinito(String(valor ?? '').replace(',', '.'));
}

/** The same for products and packages, with a fallback for an empty or unreadable value. */
export function numeroOuPadrao<P>(valor: unknown, padrao: P): number | P {
  if (valor === null || valor === undefined || valor === '') return padrao;
  const numero = numeroComVirgula(valor);
  return Number.isNaN(numero) ? padrao : numero;
}

/** A money field that fills from the cents: "123456" gives "1.234,56". */
export function mascaraMoeda(texto: string): string {
  const digitos = texto.replace(/\D/g, '').replace(/^0+(?=\d)/, '');
  if (!digitos) return '';
  const centavos = digitos.padStart(3, '0');
  return `${separarMilhares(centavos.slice(0, -2))},${centavos.slice(-2)}`;
}

/**
 * The amounts of a text, each still as typed: "25.5, 100", "25,50; 100". Where neither a blank nor a
 * semicolon parts them, every comma does: "50,100,150"; but "150,00" and "1.200,50" are one amount.
 */
export function separarValores(texto: string): string[] {
  const limpo = texto.replace(/R\$/gi, ' ').trim();
  if (/^(\d+,00|\d{1,3}(\.\d{3})+,\d{2})$/.test(limpo)) return [limpo];
  const partes = limpo.split(/[;\s]/.test(limpo) ? /,*[;\s]+,*/ : ',');
  return partes.map((parte) => parte.replace(/,$/, '')).filter(Boolean);
}
