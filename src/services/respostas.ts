import { aosPoucos } from '@/lib/aosPoucos';

import { especieDe } from './especies';

/**
 * Every reply is read here before anybody uses it: the service's records are old, many and at times damaged. A
 * value of another kind than its field's name tells becomes undefined, as if it hadn't come, and a list keeps
 * what most of it is. Whatever is sound, null and missing included, stays exactly as it came.
 */
type Registro = Record<string, unknown>;

/** Where a record stands: it is the reply itself, it is inside of it, or it belongs to a list. */
type Lugar = 'resposta' | 'dentro' | 'lista';

const LIMITE_CURTO = 300;
const CURTO = /(^|_)(nome|telefone|email|titulo|status|tipo|hora|data|codigo|categoria)$/;

export const ehRegistro = (valor: unknown): valor is Registro =>
  typeof valor === 'object' && valor !== null && !Array.isArray(valor);

/** The records of a list; none when something else came. */
export const comoRegistros = <T extends object>(valor: unknown): T[] =>
  Array.isArray(valor) ? (valor.filter(ehRegistro) as T[]) : [];

/** The record, or an empty one when something else came. */
export const comoRegistro = <T extends object>(valor: unknown): T => (ehRegistro(valor) ? valor : {}) as T;

function lerTexto(nome: string, valor: unknown): string | undefined {
  if (typeof valor === 'number') return String(valor);
  if (typeof valor !== 'string') return undefined;
  return valor.length > LIMITE_CURTO && CURTO.test(nome) ? valor.slice(0, LIMITE_CURTO) : valor;
}

/** The value itself when it is sound. */
function lerCampo(nome: string, valor: unknown, lugar: Lugar): unknown {
  switch (especieDe(nome)) {
    case 'texto':
      return lerTexto(nome, valor);
    case 'envelope':
      return lugar === 'resposta' ? valor : lerTexto(nome, valor);
    case 'valor':
      return typeof valor === 'object' ? undefined : valor;
    case 'lista':
    case 'mista':
      // A summary counts under the same names.
      return Array.isArray(valor) || (lugar === 'dentro' && typeof valor === 'number') ? valor : undefined;
    case 'contagem':
      return Array.isArray(valor) || lugar !== 'resposta' ? valor : undefined;
    case 'colecao':
      return Array.isArray(valor) || (lugar !== 'lista' && typeof valor === 'object') ? valor : undefined;
    default:
      return valor;
  }
}

/** With `adiados` the records of its lists are put there, to be read later. */
function lerRegistro(registro: Registro, lugar: Lugar, adiados?: Registro[]): void {
  for (const nome in registro) {
    const valor = registro[nome];
    if (valor === null) continue;
    const lido = lerCampo(nome, valor, lugar);
    if (lido !== valor) registro[nome] = lido;
    if (typeof lido !== 'object' || lido === null) continue;
    if (Array.isArray(lido)) lerLista(lido, especieDe(nome) === 'mista' ? 'mista' : undefined, adiados);
    // `data` only wraps the reply.
    else {
      const dentro = lugar === 'resposta' && nome === 'data' ? lugar : proximo(lugar);
      lerRegistro(lido as Registro, dentro, adiados);
    }
  }
}

const proximo = (lugar: Lugar): Lugar => (lugar === 'lista' ? 'lista' : 'dentro');

function lerLista(lista: unknown[], conteudo?: 'registros' | 'mista', adiados?: Registro[]): void {
  let registros = 0;
  let outros = 0;
  for (const item of lista) {
    if (ehRegistro(item)) {
      registros++;
      if (adiados) adiados.push(item);
      else lerRegistro(item, 'lista');
    } else if (typeof item !== 'object') outros++;
  }
  if (registros === lista.length || outros === lista.length) return;
  const deRegistros = conteudo !== 'mista' && (conteudo === 'registros' || registros >= outros);
  const fica = (item: unknown) =>
    ehRegistro(item) ? deRegistros || conteudo === 'mista' : typeof item !== 'object' && !deRegistros;
  let ficaram = 0;
  for (const item of lista) if (fica(item)) lista[ficaram++] = item;
  lista.length = ficaram;
}

function ler(corpo: unknown, adiados?: Registro[]): void {
  if (Array.isArray(corpo)) lerLista(corpo, 'registros', adiados);
  else if (ehRegistro(corpo)) lerRegistro(corpo, 'resposta', adiados);
}

/** Makes a parsed reply sound, in place. */
export function lerResposta<T>(corpo: T): T {
  ler(corpo);
  return corpo;
}

/** The same for a reply that may hold thousands of records. */
export async function lerRespostaLonga(corpo: unknown): Promise<void> {
  const registros: Registro[] = [];
  ler(corpo, registros);
  await aosPoucos(registros, (registro) => lerRegistro(registro, 'lista'));
}
