/** A phone in its parts: "(31) 99999-9999" with 11 digits, "(31) 9999-9999" with 10. */
function separar(digitos: string): string {
  const corte = digitos.length - 4;
  return `(${digitos.slice(0, 2)}) ${digitos.slice(2, corte)}-${digitos.slice(corte)}`;
}

export function somenteDigitos(valor: unknown): string {
  return String(valor ?? '').replace(/\D/g, '');
}

/**
 * The digits without the country code. Only 12 or 13 digits can hold one: a number of area code 55 begins
 * with the same two digits.
 */
export function digitosTelefone(valor: unknown): string {
  return somenteDigitos(valor).replace(/^55(?=\d{10,11}$)/, '');
}

/**
 * A stored phone for display, without its country code. A value that has neither 10 nor 11 digits is shown
 * as it is, or as its digits alone with `outros: 'digitos'`.
 */
export function formatarTelefone(
  valor: unknown,
  { vazio = '', outros = 'original' }: { vazio?: string; outros?: 'original' | 'digitos' } = {},
): string {
  const digitos = digitosTelefone(valor);
  if (digitos.length === 10 || digitos.length === 11) return separar(digitos);
  return (outros === 'digitos' ? digitos : String(valor ?? '').trim()) || vazio;
}

/** What a phone is searched by: as it is stored, as it is shown, and without its marks. */
export const formasDoTelefone = (telefone: unknown) => [
  telefone,
  formatarTelefone(telefone),
  somenteDigitos(telefone),
];

/**
 * What a search looks for in a text with these forms. A phone goes by its last eight digits, as a country code, an area
 * code or the ninth digit may be missing on either side; as it was typed it may stand in a note.
 */
export function formasProcuradas(busca: string): string[] {
  const digitos = /^[\d\s+().-]+$/.test(busca) ? somenteDigitos(busca) : '';
  if (digitos.length < 8) return [busca];
  const final = digitos.slice(-8);
  return digitos === busca ? [final] : [final, busca];
}

/** A text as the mask left it, and perhaps a key more. */
const foiMascarado = (texto: string) => /^\([1-9]/.test(texto) && somenteDigitos(texto).length !== 13;

/** A phone field while it is typed; it takes 11 digits. What is pasted leaves its country code behind. */
export function mascararTelefone(texto: string): string {
  const digitos = somenteDigitos(texto);
  const n = (foiMascarado(texto) ? digitos : digitosTelefone(digitos.replace(/^0+/, ''))).slice(0, 11);
  if (n.length < 3) return n && `(${n}`;
  if (n.length < 7) return `(${n.slice(0, 2)}) ${n.slice(2)}`;
  if (n.length === 11) return separar(n);
  return `(${n.slice(0, 2)}) ${n.slice(2, 6)}-${n.slice(6)}`;
}

/** The international number: 55 goes in front unless 12 or 13 digits already start with it. */
export function numeroWhatsapp(numero: unknown): string {
  const digitos = somenteDigitos(numero).replace(/^0+/, '');
  return digitos && `55${digitosTelefone(digitos)}`;
}

/**
 * Why no message reaches a phone as it was typed: its area code is missing, or there are two in one field. No phone has
 * more than 15 digits, wherever it is from, and two have at least 16.
 */
export function falhaDoTelefone(valor: unknown): 'sem DDD' | 'mais de um' | null {
  const digitos = digitosTelefone(somenteDigitos(valor).replace(/^0+/, ''));
  if (digitos.length > 15) return 'mais de um';
  return /^(9\d{8}|[2-9]\d{7})$/.test(digitos) ? 'sem DDD' : null;
}

/**
 * The address that opens a WhatsApp chat, or an empty text when the number has no digits: a message written for
 * somebody must not go to whoever is picked. Where the user is meant to pick, `escolher` opens WhatsApp's own choice of
 * contacts in place of a missing number. `app` gives the app's own link in place of the web one. `internacional` numbers
 * are configured with their country code, whatever it is.
 */
export function linkWhatsapp(
  numero: unknown,
  texto = '',
  {
    app = false,
    internacional = false,
    escolher = false,
  }: { app?: boolean; internacional?: boolean; escolher?: boolean } = {},
): string {
  const destino = internacional ? somenteDigitos(numero) : numeroWhatsapp(numero);
  if (!destino && !escolher) return '';
  const mensagem = texto && `text=${encodeURIComponent(texto)}`;
  if (app) return `whatsapp://send?${[destino && `phone=${destino}`, mensagem].filter(Boolean).join('&')}`;
  return `https://wa.me/${destino}${mensagem && `?${mensagem}`}`;
}
