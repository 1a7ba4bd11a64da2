import { aosPoucos } from '@/lib/aosPoucos';
import { digitosTelefone } from '@/lib/telefone';
import { lerPalavras, semAcentos } from '@/lib/texto';

import type { Cliente, TelefoneRelacionado } from './clientes';

interface NomeProcuravel {
  original: string;
  /** Without accents, in lower case. */
  nome: string;
  /** A text that sorts as pt-BR does by itself; null for a name that needs the collation. */
  ordem: string | null;
}

/** What a search reads of a person, worked out once a list. */
export interface Procuravel extends NomeProcuravel {
  /** Who shares it is one person, and found once. */
  chave: number;
  /** Digits without the country code. */
  telefones: readonly string[];
  google: boolean;
  email?: string;
}

interface OpcoesBusca {
  /** Who has a Google account comes no sooner, and a phone is never found by a longer number that holds it. */
  simples?: boolean;
}

interface Ficha extends Procuravel {
  cliente: Cliente;
}

interface Achado<T> {
  ficha: T;
  pontos: number;
}

const colacao = new Intl.Collator('pt-BR');
const indices = new WeakMap<readonly Cliente[], Ficha[]>();

const marcado = (valor: unknown) => Boolean(valor) && valor !== '0';
const telefoneDe = (item: TelefoneRelacionado) =>
  item && typeof item === 'object' ? item.telefone || item.numero : item;

export function prepararNome(valor: unknown): NomeProcuravel {
  const original = String(valor ?? '');
  const nome = semAcentos(original);
  // Of plain letters, digits and blanks the accent-free text has the collation's own order.
  const simples = original.length === nome.length && /^[a-z0-9 ]*$/.test(nome);
  return { original, nome, ordem: simples ? nome : null };
}

function preparar(cliente: Cliente): Ficha {
  const relacionados = Array.isArray(cliente.telefones_relacionados) ? cliente.telefones_relacionados : [];
  const telefones = [cliente.telefone, cliente.telefone_principal, ...relacionados.map(telefoneDe)];
  return {
    cliente,
    chave: Number(cliente.cliente_id_principal) || Number(cliente.id) || 0,
    ...prepararNome(cliente.nome),
    telefones: [...new Set(telefones.map(digitosTelefone))].filter(Boolean),
    google: marcado(cliente.google_id) || marcado(cliente.google_conectado),
    email: semAcentos(cliente.email),
  };
}

function indiceDe(clientes: readonly Cliente[]): Ficha[] {
  let indice = indices.get(clientes);
  if (!indice) {
    indice = clientes.map(preparar);
    indices.set(clientes, indice);
  }
  return indice;
}

/** Ahead of the first search, so that its first letters don't wait for a long list to be read. */
export async function adiantarBusca(clientes: readonly Cliente[]): Promise<void> {
  const indice: Ficha[] = [];
  await aosPoucos(clientes, (cliente) => indice.push(preparar(cliente)));
  indices.set(clientes, indice);
}

function comparar(a: Achado<Procuravel>, b: Achado<Procuravel>): number {
  if (a.pontos !== b.pontos) return b.pontos - a.pontos;
  const [x, y] = [a.ficha, b.ficha];
  if (x.ordem !== null && y.ordem !== null && x.ordem !== y.ordem) return x.ordem < y.ordem ? -1 : 1;
  return colacao.compare(x.original, y.original);
}

/** Keeps the best ones in order. Equals stay in the order in which they came. */
function guardar<T extends Procuravel>(melhores: Achado<T>[], achado: Achado<T>, limite: number) {
  const ultimo = melhores.at(-1);
  if (melhores.length >= limite && (!ultimo || comparar(achado, ultimo) >= 0)) return;
  let i = melhores.length;
  while (i > 0 && comparar(achado, melhores[i - 1]!) < 0) i--;
  melhores.splice(i, 0, achado);
  if (melhores.length > limite) melhores.pop();
}

/**
 * Those who fit what was typed, by name, by e-mail where it has an "@" or, from four digits on, by phone; the best
 * first, and whoever has its words alone after all others. It runs at every key pressed over all clients of a company.
 */
export function procurarPessoas<T extends Procuravel>(
  indice: readonly T[],
  busca: string,
  limite = 8,
  { simples = false }: OpcoesBusca = {},
): T[] {
  const texto = busca.trim();
  if (texto.length < 2) return [];
  const numero = digitosTelefone(texto);
  const porEmail = texto.includes('@');
  const porTelefone = !porEmail && numero.length >= 4;
  const final = numero.length >= 8 ? numero.slice(-8) : null;
  const nome = semAcentos(texto);
  const { longa, temOutras } = lerPalavras(texto);
  const soInteiro = porTelefone || !nome.includes(' ');

  const combina = (telefone: string) =>
    telefone.includes(numero) ||
    (!simples && numero.includes(telefone)) ||
    (final !== null && telefone.endsWith(final));

  const inteiros = { vistos: new Set<number>(), melhores: [] as Achado<T>[] };
  const porPalavras: typeof inteiros = { vistos: new Set(), melhores: [] };
  for (const ficha of indice) {
    const achou = porTelefone
      ? ficha.telefones.some(combina)
      : (ficha.nome.includes(longa) && (soInteiro || temOutras(ficha.nome))) ||
        (porEmail && ficha.email?.includes(nome));
    if (!achou) continue;
    const { vistos, melhores } = soInteiro || ficha.nome.includes(nome) ? inteiros : porPalavras;
    if (vistos.has(ficha.chave)) continue;
    vistos.add(ficha.chave);
    let pontos = porTelefone ? 80 : 20;
    if (ficha.nome.startsWith(nome)) pontos += (ficha.nome === nome ? 100 : 50) - (porTelefone ? 0 : 20);
    if (ficha.google && !simples) pontos += 3;
    guardar(melhores, { ficha, pontos }, limite);
  }
  const outros = porPalavras.melhores.filter(({ ficha }) => !inteiros.vistos.has(ficha.chave));
  return [...inteiros.melhores, ...outros].slice(0, limite).map(({ ficha }) => ficha);
}

/** The same over the clients as they are listed. */
export function filtrarClientesBusca(
  clientes: readonly Cliente[] | null | undefined,
  busca: string | null | undefined,
  limite = 8,
  opcoes?: OpcoesBusca,
): Cliente[] {
  if (!Array.isArray(clientes)) return [];
  return procurarPessoas(indiceDe(clientes), String(busca ?? ''), limite, opcoes).map(
    ({ cliente }) => cliente,
  );
}
