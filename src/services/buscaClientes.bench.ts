/*
 * Times the client search on 10,000 made-up clients and gives the medians by label. The first
 * figure includes building the search index; the others repeat a search on one list whose index is
 * kept.
 */
import type { Cliente } from './admin/clientes';
import { filtrarClientesBusca } from './buscaClientes';

const NOMES = [
  'Mariana',
  'João',
  'Beatriz',
  'Márcia',
  'Tomás',
  'Íris',
  'Ana Clara',
  "D'Ávila",
  'Renata',
  'Marcelo',
];
const SOBRENOMES = [
  'Alves',
  'Araújo',
  'Martins',
  'Nogueira',
  'Souza',
  'Gonçalves',
  'Lima-Prado',
  'Moura',
  'Reis',
];

/**
 * Everything derives from the index, so each run gets the same clients. For i = 1 that is "João
 * Moura Alves" with "(11) 91000-1001".
 */
const criarClientes = (quantidade: number): Cliente[] =>
  Array.from({ length: quantidade }, (_, i) => ({
    id: i + 1,
    nome: `${NOMES[i % 10]} ${SOBRENOMES[(i * 7) % 9]} ${SOBRENOMES[(i >> 3) % 9]}`,
    telefone: `(11) 9${String(10000000 + ((i * 7919) % 89999999)).slice(0, 4)}-${String(1000 + (i % 9000))}`,
    telefones_relacionados: i % 5 ? [] : [{ numero: `5511${900000000 + i}` }],
    google_id: i % 4 ? null : `g${i}`,
  }));

/**
 * Sorts the times and takes the middle one, the 26th of 51, so a few slow runs don't move the
 * result.
 */
function mediana(vezes: number, medida: () => void): number {
  const tempos = Array.from({ length: vezes }, () => {
    const inicio = performance.now();
    medida();
    return performance.now() - inicio;
  });
  return tempos.sort((a, b) => a - b)[vezes >> 1] ?? 0;
}

/** Median milliseconds of one search among 10,000 clients. */
export function medir(): Record<string, number> {
  const clientes = criarClientes(10_000);
  // The index is kept by array identity, so the copy forces a new one each time.
  const tempos: Record<string, number> = {
    'buscaClientes: primeira busca da lista': mediana(9, () => filtrarClientesBusca([...clientes], 'ma')),
  };
  for (const busca of ['ma', 'ar', 'alves', '1191', '11987654321']) {
    tempos[`buscaClientes: "${busca}"`] = mediana(51, () => filtrarClientesBusca(clientes, busca));
  }
  return tempos;
}
