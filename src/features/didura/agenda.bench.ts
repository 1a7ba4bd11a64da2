/*
 * Measures how long the agenda takes to build its items, on made-up appointments. Sorted lists are
 * prepared outside the clock for the search figures, while the figure for a fresh load includes
 * the sorting. Each figure is a median in milliseconds, returned under a readable label.
 */
import { somarDias } from '@/lib/datas';
import type { Diduramento } from '@/services/admin/agenda';

import { filtrosIniciais } from './filtros';
import { montarItens } from './itens';
import { ordenarPorPrioridade } from './ordem';

const HOJE = '2026-03-18';
/**
 * Months count from 0 here, so 2 is March: this moment has to fall on HOJE.
 */
const AGORA = new Date(2026, 2, 18, 10, 7);
const NOMES = ['Mariana Alves', 'João Pedro Martins', 'Beatriz Conceição', 'Otávio Gomes', 'Lívia Moura'];
const STATUS = ['confirmado', 'agendado', 'concluido', 'cancelado'];

/**
 * Everything derives from the index, so each run gets the same data. With 180 days the dates go
 * from 90 days before HOJE to 89 after it; with 1 day they all fall on HOJE. Hours cycle from 08
 * to 18.
 */
const agenda = (quantidade: number, dias: number): Diduramento[] =>
  Array.from({ length: quantidade }, (_, i) => ({
    id: i + 1,
    data_agendamento: somarDias(HOJE, (i % dias) - Math.floor(dias / 2)),
    hora_agendamento: `${String(8 + (i % 11)).padStart(2, '0')}:${i % 2 ? '30' : '00'}`,
    status: STATUS[i % STATUS.length],
    cliente_nome: `${NOMES[i % NOMES.length]} ${i}`,
    cliente_telefone: `(11) 9${String(i).padStart(4, '0')}-4321`,
    servico_nome: 'Corte feminino',
    profissional_nome: 'Ana Beatriz',
    observacoes: 'Prefere água morna e secador frio.',
  }));

function mediana(executar: (vez: number) => unknown, vezes = 31): number {
  const tempos = Array.from({ length: vezes }, (_, vez) => {
    const inicio = performance.now();
    executar(vez);
    return performance.now() - inicio;
  });
  // The middle of the sorted times keeps one slow run from distorting the figure: index 15 of 31,
  // or 4 of 9. `vezes` must be at least 1, or there is no element to return.
  return tempos.sort((a, b) => a - b)[Math.floor(vezes / 2)]!;
}

/** What every keystroke of the search and every filter costs, and what the first draw of a load costs. */
export function medir(): Record<string, number> {
  const montar = (lista: readonly Diduramento[], buscaDidura: string) =>
    montarItens(
      {
        carga: {
          dia: HOJE,
          hoje: HOJE,
          agendamentosDia: lista,
          agendamentosHoje: lista.slice(0, 300),
          papel: 'admin',
          profissionais: [],
        },
        filtros: {
          ...filtrosIniciais({ data: '', profissionalId: '', profissionalNome: '' }, HOJE),
          buscaDidura,
        },
        hoje: HOJE,
        falhouDia: false,
      },
      AGORA,
    );
  const dia = ordenarPorPrioridade(agenda(300, 1), AGORA);
  const todos = ordenarPorPrioridade(agenda(5_000, 180), AGORA);
  // One separate list for each of the nine runs, so that no run gets appointment objects that an
  // earlier one has already handled.
  const novas = Array.from({ length: 9 }, () => agenda(5_000, 180));
  // The 7 in `i % 7` below is this list's length, and both must change together. The empty text
  // measures a cleared search.
  const buscas = ['c', 'co', 'con', 'conc', 'conceicao', 'ana corte', ''];
  return {
    'agenda: a key typed in the search, 300 appointments': mediana((i) => montar(dia, buscas[i % 7]!)),
    'agenda: a key typed in the search, 5,000 appointments': mediana((i) => montar(todos, buscas[i % 7]!)),
    'agenda: 5,000 appointments just loaded': mediana(
      (i) => montar(ordenarPorPrioridade(novas[i]!, AGORA), 'conceicao'),
      novas.length,
    ),
  };
}
