/*
 * Times the client index and its searches on 10,000 generated records, whose values follow from
 * their position, so runs are comparable. The searches share one index built beforehand, which
 * keeps its cost out of their figures.
 */
import type { Cliente } from '@/services/admin/clientes';

import { buscarClientes, clientesDoTelefone, indexarClientes } from './clientes';

/**
 * Position 63 is a multiple of both 9 and 7, the lengths of these lists, which yields "Mariana
 * Alves 63", the full name searched for below.
 */
const NOMES = ['Mariana', 'João Pedro', 'Beatriz', 'Ana Lúcia', 'Antônio', 'Célia', 'Davi', 'Érica', 'Íris'];
const SOBRENOMES = ['Alves', 'Nogueira', 'da Conceição', 'Araújo', 'Ferrão', 'Magalhães', 'Simões'];

/** Every fifth client has a second record. */
const clientes: Cliente[] = Array.from({ length: 10_000 }, (_, i) => ({
  id: i + 1,
  nome: `${NOMES[i % NOMES.length]} ${SOBRENOMES[i % SOBRENOMES.length]} ${i}`,
  telefone: `(31) 9${String(10_000_000 + i * 7919).slice(-8, -4)}-${String(10_000 + i).slice(-4)}`,
  ...(i % 5 === 4 && { cliente_id_principal: i }),
}));

function mediana(acao: () => unknown, vezes = 15): number {
  const tempos = Array.from({ length: vezes }, () => {
    const inicio = performance.now();
    acao();
    return performance.now() - inicio;
  });
  // With 15 runs this takes position 7 of the sorted times, so a few slow runs don't shift the
  // result.
  return tempos.sort((a, b) => a - b)[Math.floor(vezes / 2)]!;
}

/** The booking's client search in a company with 10,000 clients. Median milliseconds. */
export function medir(): Record<string, number> {
  const indice = indexarClientes(clientes);
  return {
    'booking: index 10,000 clients (once per list)': mediana(() => indexarClientes([...clientes])),
    'booking: search them by two letters': mediana(() => buscarClientes(indice, 'an')),
    'booking: search them by full name': mediana(() => buscarClientes(indice, 'Mariana Alves 63')),
    'booking: search them by phone': mediana(() => buscarClientes(indice, '99999-1234')),
    'booking: who has this phone': mediana(() => clientesDoTelefone(indice, '31999991234')),
  };
}
