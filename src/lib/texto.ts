import { formasProcuradas } from './telefone';

const semMarcas = new Map<string, string>();

/** Asked of the platform once for each letter: over thousands of names it would take a phone seconds. */
function tirarMarcas(letra: string): string {
  let simples = semMarcas.get(letra);
  if (simples === undefined) {
    simples = letra
      .normalize('NFD')
      .replace(/[\u0300-\u036f]/g, '')
      .replace(/\s/, ' ')
      // Keyboards and other apps write their own apostrophes and dashes.
      .replace(/[\u00b4\u2018\u2019]/, "'")
      .replace(/[\u2010-\u2015]/, '-');
    semMarcas.set(letra, simples);
  }
  return simples;
}

/** The text by which names are compared and searched: no accents, lower case, plain marks, one blank between words. */
export const semAcentos = (valor: unknown): string =>
  String(valor ?? '')
    .replace(/[^\u0000-\u007f]/g, tirarMarcas)
    .replace(/\s{2,}/g, ' ')
    .toLowerCase()
    .trim();

/**
 * What was pasted, as it would have been typed: other apps put unseen marks around a phone, and write its hyphens and
 * blanks so that no line ends there. What holds an emoji together stays.
 */
export const comoDigitado = (texto: string): string =>
  texto
    .replace(/[\u00ad\u200b\u200c\u200e\u200f\u202a-\u202e\u2060-\u206f\ufeff]/g, '')
    .replace(/[\u2010-\u2012]/g, '-')
    .replace(/[\u00a0\u2000-\u200a\u202f]/g, ' ');

const LIGACOES = ['da', 'de', 'do', 'das', 'dos'];

/**
 * The words of a search, which a text without accents may hold in any order. Most people leave out middle names, and a
 * "de" between two others doesn't count. The longest one tells the most texts apart: most are read for it alone.
 */
export function lerPalavras(busca: string) {
  const [longa = '', ...outras] = semAcentos(busca)
    .split(' ')
    .filter((palavra, i) => i === 0 || !LIGACOES.includes(palavra))
    .sort((a, b) => b.length - a.length);
  return { longa, temOutras: (texto: string) => outras.every((palavra) => texto.includes(palavra)) };
}

/**
 * The people of a list whom a search finds: first those whose text, without accents, holds it as one piece or as a
 * phone, then those whose name has its words alone. Without a name of its own the text stands for it.
 */
export function procurarNaLista<T>(
  lista: readonly T[],
  busca: string,
  textosDe: (item: T) => { texto: string; nome?: string },
): T[] {
  const procurado = semAcentos(busca);
  if (!procurado) return [...lista];
  const [forma = '', digitada] = formasProcuradas(procurado);
  const { longa, temOutras } = lerPalavras(busca);
  const porPalavras: T[] = [];
  const inteiros = lista.filter((item) => {
    const { texto, nome = texto } = textosDe(item);
    if (forma !== procurado) return texto.includes(forma) || (digitada && texto.includes(digitada));
    if (!texto.includes(longa)) return false;
    if (longa === procurado || texto.includes(forma)) return true;
    if (nome.includes(longa) && temOutras(nome)) porPalavras.push(item);
    return false;
  });
  return [...inteiros, ...porPalavras];
}

/**
 * Whether one of the texts holds what was searched for: as one piece, in any case, with its accents. Searches that
 * find "João" by "joao" compare `semAcentos` of both.
 */
export function algumContem(textos: readonly unknown[], busca: string): boolean {
  const procurado = busca.trim().toLowerCase();
  return (
    !procurado ||
    textos.some((texto) =>
      String(texto ?? '')
        .toLowerCase()
        .includes(procurado),
    )
  );
}

export interface RegraIniciais {
  /** Shown when the name has no word. */
  vazio?: string;
  /** Which words give a letter each: the first two, the first and the last, or the first alone. */
  palavras?: 'primeiras' | 'extremos' | 'uma';
  /** How many letters a single word gives. */
  deUmaPalavra?: 1 | 2;
}

/** "Ana Lima Souza" gives "AL", or "AS" with `palavras: 'extremos'`. */
export function iniciais(
  nome: unknown,
  { vazio = '?', palavras = 'primeiras', deUmaPalavra = 1 }: RegraIniciais = {},
): string {
  const lista = String(nome ?? '')
    .split(/\s+/)
    .filter(Boolean);
  const [primeira] = lista;
  if (!primeira) return vazio;
  const outras = lista.slice(1);
  const segunda = { primeiras: outras[0], extremos: outras.at(-1), uma: undefined }[palavras];
  const letras = segunda ? [[...primeira][0], [...segunda][0]] : [...primeira].slice(0, deUmaPalavra);
  return letras.join('').toUpperCase();
}

/** The word for a count: only exactly 1 takes the singular, so 0 takes the plural. */
export function plural(quantidade: number, um: string, varios = `${um}s`): string {
  return quantidade === 1 ? um : varios;
}

/**
 * Who or what goes by a name already, each in a line with what tells it apart: "Ana Lima · (21) 98888-0000". The first
 * three.
 */
export const comEsseNome = <T extends { nome?: string | null }>(
  lista: readonly T[] | null | undefined,
  nome: string,
  detalhe: (registro: T) => string | null | undefined = () => '',
): string[] =>
  (lista ?? [])
    .filter((registro) => semAcentos(registro.nome) === semAcentos(nome))
    .slice(0, 3)
    .map((registro) => [registro.nome?.trim(), detalhe(registro)].filter(Boolean).join(' · '));

/** A code or a phone that no line ends within. */
export const semQuebra = (codigo: string): string =>
  codigo.replaceAll('-', '-\u2060').replaceAll(' ', '\u00a0');

/** With a capital first letter, as a word that stands alone: "Em análise". */
export const comMaiuscula = (texto: string): string => texto.charAt(0).toUpperCase() + texto.slice(1);

/** The server's own words may end without a stop: for a sentence that comes after them. */
export const comPonto = (texto: string): string => texto.replace(/[^.!?…]$/, '$&.');

/** "1 serviço", "3 serviços". */
export function contar(quantidade: number, um: string, varios?: string): string {
  return `${quantidade} ${plural(quantidade, um, varios)}`;
}

/** The first two names, and how many more there are: "Ana, Diego +2". */
export const resumirNomes = (nomes: readonly string[], total = nomes.length): string =>
  nomes.slice(0, 2).join(', ') + (total > 2 ? ` +${total - 2}` : '');
