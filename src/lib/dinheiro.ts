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

/** Before a decimal comma, points in groups of three separate thousands; a lone point is the decimal one. */
function ler(texto: string, forma: RegExp): number | null {
  const limpo = texto.replace(/R\$|\s/gi, '');
  if (!limpo) return null;
  const numero = (COM_MILHARES.test(limpo) ? limpo.replaceAll('.', '') : limpo).replace(',', '.');
  return forma.test(numero) ? lerFinito(numero) : NaN;
}

/** Stops a form at money that `lerDinheiro` can't read, and says in which field it is. */
export const confiraDinheiro = (campo: string): string =>
  `${campo}: confira o valor digitado. Use a vírgula para os centavos, como em 1.200,00.`;

/*
 * Older readers, by the rules of single fields: new code takes the two above. The same text can give different numbers, and the same text can give different numbers:
 *
 *                         "1.234,56"  "1,234.56"  "12.5"  "R$ 80"  ""       "abc"
 * numeroTexto             1234.56     1.23456     12.5    NaN      null     NaN
 * numeroTextoReais        1234.56     1.23456     12.5    80       null     NaN
 * valorTextoParaNumero    1234.56     1.23        12.5    80       0        0
 * numeroDecimal           1234.56     NaN         12.5    80       0        NaN
 * numeroComVirgula        NaN         NaN         12.5    NaN      0        NaN
 * numeroOuPadrao(_, p)    p           p           12.5    p        p        p
 */

/**
 * Money that must be typed again before it is saved: nobody means R$ 1,20 by "1.200", and "1.2.3" or "abc" may be
 * anything. An empty field is no such text.
 */
export function dinheiroIlegivel(texto: string): boolean {
  const limpo = texto.replace(/R\$|\s/gi, '');
  return limpo !== '' && !/^-?(\d+\.?\d{0,2}|\.\d{1,2})$/.test(pontuacaoBrasileira(limpo));
}

/** What is said of it. */
export const CONFIRA_DINHEIRO = 'Confira o valor digitado: use a vírgula para os centavos, como em 1.200,00.';

/** A point before a decimal comma separates thousands; without a comma it is the decimal point itself. */
function pontuacaoBrasileira(texto: string): string {
  return texto.includes(',') ? texto.replaceAll('.', '').replace(',', '.') : texto;
}

function lerFinito(texto: string): number {
  const numero = Number(texto);
  return Number.isFinite(numero) ? numero : NaN;
}

/** A decimal of the evaluation forms' models: null when empty, NaN when it is no number. */
export function numeroTexto(valor: unknown): number | null {
  const texto = String(valor ?? '').replace(/\s/g, '');
  return texto ? lerFinito(pontuacaoBrasileira(texto)) : null;
}

/** The same for coupons and gift cards, where the sign "R$" may be typed too. */
export function numeroTextoReais(valor: unknown): number | null {
  return numeroTexto(String(valor ?? '').replace(/[R$]/g, ''));
}

/** An amount of money of the agenda's conclusion and of the finance forms: always a number, in whole cents. */
export function valorTextoParaNumero(valor: unknown): number {
  const texto = String(valor || '').replace(/R\$|\s/gi, '');
  const numero = lerFinito(pontuacaoBrasileira(texto).replace(/[^\d.-]/g, ''));
  return arredondarCentavos(numero || 0);
}

/** Writes an amount into its field as people read it: 1234.5 gives "1234,50". Empty where a record holds none. */
export function numeroParaValorTexto(valor: number | string | null | undefined): string {
  const numero = typeof valor === 'string' ? numeroOuPadrao(valor, null) : valor;
  if (numero === null || numero === undefined) return '';
  return Number.isFinite(numero) ? numero.toFixed(2).replace('.', ',') : '0,00';
}

/** A price of the service editor: 0 when empty, NaN when it is no amount, as "1.200" with its three decimals. */
export function numeroDecimal(valor: unknown): number {
  const digitado = String(valor ?? '').trim();
  if (!digitado) return 0;
  const texto = pontuacaoBrasileira(digitado.replace(/[^\d,.-]/g, ''));
  return /^-?(\d+(\.\d{0,2})?|\.\d{1,2})$/.test(texto) ? Number(texto) : NaN;
}

/** Only the first comma becomes the decimal point: NaN when that gives no number, 0 for an empty text. */
export function numeroComVirgula(valor: unknown): number {
  return lerFinito(String(valor ?? '').replace(',', '.'));
}

/** The same for products and packages, with a fallback for an empty or unreadable value. */
export function numeroOuPadrao<P>(valor: unknown, padrao: P): number | P {
  if (valor === null || valor === undefined || valor === '') return padrao;
  const numero = numeroComVirgula(valor);
  return Number.isNaN(numero) ? padrao : numero;
}

/** Prepares a typed amount for `numeroOuPadrao`: digits and marks only, the first comma as the point. */
export function limparNumeroInput(valor: unknown): string {
  return String(valor ?? '')
    .replace(/[^\d.,]/g, '')
    .replace(',', '.');
}

/** A money field that is typed from the left: a point counts as the comma, and two decimals stay. */
export function mascaraMoedaInput(texto: string): string {
  const [inteiros = '', ...decimais] = texto
    .replaceAll('.', ',')
    .replace(/[^\d,]/g, '')
    .split(',');
  return decimais.length ? `${inteiros},${decimais.join('').slice(0, 2)}` : inteiros;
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
 * semicolon parts them, every comma does: "50,100,150".
 */
export function separarValores(texto: string): string[] {
  const limpo = texto.replace(/R\$/gi, ' ').trim();
  const partes = limpo.split(/[;\s]/.test(limpo) ? /,*[;\s]+,*/ : ',');
  return partes.map((parte) => parte.replace(/,$/, '')).filter(Boolean);
}
