import { digitosTelefone } from '@/lib/telefone';
import { semAcentos } from '@/lib/texto';

import type { Cliente, TelefoneRelacionado } from './admin/clientes';

/** What a search reads of a client, worked out once a list. */
interface Ficha {
  cliente: Cliente;
  chave: number;
  nome: string;
  /** A text that sorts as pt-BR does by itself; null for a name that needs the collation. */
  ordem: string | null;
  telefones: string[];
  google: boolean;
}

interface Achado {
  ficha: Ficha;
  pontos: number;
}

const colacao = new Intl.Collator('pt-BR');
const indices = new WeakMap<readonly Cliente[], Ficha[]>();

const marcado = (valor: unknown) => Boolean(valor) && valor !== '0';
const telefoneDe = (item: TelefoneRelacionado) =>
  item && typeof item === 'object' ? item.telefone || item.numero : item;

function preparar(cliente: Cliente): Ficha {
  const original = String(cliente.nome ?? '');
  const nome = semAcentos(original);
  const relacionados = Array.isArray(cliente.telefones_relacionados) ? cliente.telefones_relacionados : [];
  const telefones = [cliente.telefone, cliente.telefone_principal, ...relacionados.map(telefoneDe)];
  return {
    cliente,
    chave: Number(cliente.cliente_id_principal) || Number(cliente.id) || 0,
    nome,
    // Of plain letters, digits and blanks the accent-free text has the collation's own order.
    ordem: original === original.trim() && /^[a-z0-9 ]*$/.test(nome) ? nome : null,
    telefones: [...new Set(telefones.map(digitosTelefone))].filter(Boolean),
    google: marcado(cliente.google_id) || marcado(cliente.google_conectado),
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

function comparar(a: Achado, b: Achado): number {
  if (a.pontos !== b.pontos) return b.pontos - a.pontos;
  const [x, y] = [a.ficha, b.ficha];
  if (x.ordem !== null && y.ordem !== null && x.ordem !== y.ordem) return x.ordem < y.ordem ? -1 : 1;
  return colacao.compare(x.cliente.nome ?? '', y.cliente.nome ?? '');
}

/** Keeps the best ones in order. Equals stay in the order in which they came. */
function guardar(melhores: Achado[], achado: Achado, limite: number) {
  const ultimo = melhores.at(-1);
  if (melhores.length >= limite && (!ultimo || comparar(achado, ultimo) >= 0)) return;
  let i = melhores.length;
  while (i > 0 && comparar(achado, melhores[i - 1] as Achado) < 0) i--;
  melhores.splice(i, 0, achado);
  if (melhores.length > limite) melhores.pop();
}

/**
 * The clients that fit what was typed, by name or, from four digits on, by phone; the best first. It runs at
 * every key pressed over all clients of a company.
 */
export function filtrarClientesBusca(
  clientes: readonly Cliente[] | null | undefined,
  busca: string | null | undefined,
  limite = 8,
): Cliente[] {
  const texto = String(busca ?? '').trim();
  if (!Array.isArray(clientes) || texto.length < 2) return [];
  const numero = digitosTelefone(texto);
  const porTelefone = numero.length >= 4;
  const final = numero.length >= 8 ? numero.slice(-8) : null;
  const nome = semAcentos(texto);

  const combina = (telefone: string) =>
    telefone.includes(numero) || numero.includes(telefone) || (final !== null && telefone.endsWith(final));

  const vistos = new Set<number>();
  const melhores: Achado[] = [];
  for (const ficha of indiceDe(clientes)) {
    const achou = porTelefone ? ficha.telefones.some(combina) : ficha.nome.includes(nome);
    if (!achou || vistos.has(ficha.chave)) continue;
    vistos.add(ficha.chave);
    let pontos = porTelefone ? 80 : 20;
    if (ficha.nome.startsWith(nome)) pontos += (ficha.nome === nome ? 100 : 50) - (porTelefone ? 0 : 20);
    if (ficha.google) pontos += 3;
    guardar(melhores, { ficha, pontos }, limite);
  }
  return melhores.map(({ ficha }) => ficha.cliente);
}
