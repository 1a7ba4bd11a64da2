const semMarcas = new Map<string, string>();

/** Asked of the platform once for each letter: over thousands of names it would take a phone seconds. */
function tirarMarcas(letra: string): string {
  let simples = semMarcas.get(letra);
  if (simples === undefined) {
    simples = letra.normalize('NFD').replace(/[\u0300-\u036f]/g, '');
    semMarcas.set(letra, simples);
  }
  return simples;
}

/** The text by which names are compared and searched: no accents, lower case, no blanks around it. */
export const semAcentos = (valor: unknown): string =>
  String(valor ?? '')
    .replace(/[^\u0000-\u007f]/g, tirarMarcas)
    .toLowerCase()
    .trim();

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
