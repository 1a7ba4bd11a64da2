import { aosPoucos } from '@/lib/aosPoucos';

import { especieDe as especiePeloNome, type Especie } from './especies';

/**
 * Every reply is read here before anybody uses it: the service's records are old, many and at times damaged. A
 * value of another kind than its field's name tells becomes undefined, as if it hadn't come, and a list keeps
 * what most of it is. Whatever is sound, null and missing included, stays exactly as it came.
 */
type Registro = Record<string, unknown>;

/** What a reply is read by. With `adiados` the records of its lists are put there, to be read later. */
interface Leitura {
  especieDe: typeof especiePeloNome;
  adiados?: Registro[];
}

/** Where a record stands: it is the reply itself, it is inside of it, or it belongs to a list. */
type Lugar = 'resposta' | 'dentro' | 'lista';

const LIMITE_CURTO = 300;
const CURTO = /(^|_)(nome|telefone|email|titulo|status|tipo|hora|data|codigo|categoria)$/;

export const ehRegistro = (valor: unknown): valor is Registro =>
  typeof valor === 'object' && valor !== null && !Array.isArray(valor);

/** The service has done nothing of what it was asked for, with whatever status it says so. */
export const dizQueNao = (corpo: unknown): boolean => ehRegistro(corpo) && corpo.success === false;

const DA_RECUSA = ['success', 'error', 'message', 'mensagem', 'code'];

/** It says no, and holds nothing beside the reason. */
export const soRecusa = (corpo: unknown): boolean =>
  ehRegistro(corpo) &&
  dizQueNao(corpo) &&
  Object.keys(corpo).every((campo) => DA_RECUSA.includes(campo) || (corpo[campo] ?? null) === null);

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
function lerCampo(nome: string, especie: Especie, valor: unknown, lugar: Lugar): unknown {
  switch (especie) {
    case 'texto':
      return lerTexto(nome, valor);
    case 'envelope':
      return lugar === 'resposta' ? valor : lerTexto(nome, valor);
    case 'longo':
      return typeof valor === 'number' ? String(valor) : typeof valor === 'string' ? valor : undefined;
    case 'valor':
      return typeof valor === 'object' ? undefined : valor;
    case 'registro':
      return ehRegistro(valor) ? valor : undefined;
    case 'lista':
    case 'simples':
    case 'mista':
      // A summary counts under the same names.
      return Array.isArray(valor) || (lugar === 'dentro' && typeof valor === 'number') ? valor : undefined;
    case 'contagem':
      return Array.isArray(valor) || (lugar !== 'resposta' && typeof valor !== 'object') ? valor : undefined;
    case 'colecao':
      return Array.isArray(valor) || (lugar !== 'lista' && typeof valor === 'object') ? valor : undefined;
    default:
      return valor;
  }
}

const avisados = new Set<string>();

/** A field that its developer has just added would else vanish without a word. */
function avisarDescarte(nome: string, especie: Especie, valor: unknown): void {
  if (avisados.has(nome) || process.env.NODE_ENV === 'test') return;
  avisados.add(nome);
  const veio = Array.isArray(valor) ? 'lista' : typeof valor === 'object' ? 'registro' : typeof valor;
  console.warn(
    `O campo "${nome}" de uma resposta foi descartado: é lido como "${especie}" e veio como "${veio}". ` +
      'A espécie de um campo é dita em `especies`, opção de criarModuloApi, ou em services/nucleo/especies.ts.',
  );
}

function lerRegistro(registro: Registro, lugar: Lugar, leitura: Leitura): void {
  for (const nome in registro) {
    const valor = registro[nome];
    if (valor === null) continue;
    const especie = leitura.especieDe(nome);
    const lido = lerCampo(nome, especie, valor, lugar);
    if (lido !== valor) registro[nome] = lido;
    if (__DEV__ && lido === undefined) avisarDescarte(nome, especie, valor);
    if (typeof lido !== 'object' || lido === null) continue;
    if (Array.isArray(lido)) lerLista(lido, leitura, ehConteudo(especie) ? especie : undefined);
    // `data` only wraps the reply.
    else {
      const dentro = lugar === 'resposta' && nome === 'data' ? lugar : proximo(lugar);
      lerRegistro(lido as Registro, dentro, leitura);
    }
  }
}

const proximo = (lugar: Lugar): Lugar => (lugar === 'lista' ? 'lista' : 'dentro');

/** What is kept of a list whose kind tells it; with `solta` everything. */
type Conteudo = 'simples' | 'mista' | 'solta';
const ehConteudo = (especie: Especie): especie is Conteudo => ['simples', 'mista', 'solta'].includes(especie);

/** Without `conteudo` the list keeps what most of it is. */
function lerLista(lista: unknown[], leitura: Leitura, conteudo?: 'registros' | Conteudo): void {
  let registros = 0;
  let outros = 0;
  for (const item of lista) {
    if (ehRegistro(item)) {
      registros++;
      if (leitura.adiados) leitura.adiados.push(item);
      else lerRegistro(item, 'lista', leitura);
    } else if (typeof item !== 'object') outros++;
  }
  if (
    conteudo === 'solta' ||
    outros === lista.length ||
    (registros === lista.length && conteudo !== 'simples')
  )
    return;
  const fica = conteudo ?? (registros >= outros ? 'registros' : 'simples');
  let ficaram = 0;
  for (const item of lista) {
    if (ehRegistro(item) ? fica !== 'simples' : typeof item !== 'object' && fica !== 'registros')
      lista[ficaram++] = item;
  }
  lista.length = ficaram;
}

function ler(corpo: unknown, leitura: Leitura): void {
  // Texts beside the records, as free start times: who wants records alone takes them by `comoRegistros`.
  if (Array.isArray(corpo)) lerLista(corpo, leitura, 'mista');
  else if (ehRegistro(corpo)) lerRegistro(corpo, 'resposta', leitura);
}

/** Makes a parsed reply sound, in place. */
export function lerResposta<T>(corpo: T, especieDe = especiePeloNome): T {
  ler(corpo, { especieDe });
  return corpo;
}

/** The same for a reply that may hold thousands of records. */
export async function lerRespostaLonga(corpo: unknown, especieDe = especiePeloNome): Promise<void> {
  const adiados: Registro[] = [];
  ler(corpo, { especieDe, adiados });
  await aosPoucos(adiados, (registro) => lerRegistro(registro, 'lista', { especieDe }));
}
