import type { Diduramento } from '@/services/admin/agenda';

import type { CargaDidura } from './carregar';
import type { EstadoFiltros } from './filtros';
import {
  contarIndicadores,
  filtrarDiduramentos,
  proximoDiduramentoId,
  proximosHorarios,
  rotuloDiaRelativo,
  textoStatusLinha,
} from './lista';

/** The rows of the screen's one long list, from the filters down. */
export type ItemDidura =
  | { tipo: 'filtros' | 'painel' | 'proximos' | 'proximosPorLer' | 'lista'; chave: string }
  | { tipo: 'semProximos' | 'semLista'; chave: string; texto: string }
  | {
      tipo: 'agendamento';
      chave: string;
      agendamento: Diduramento;
      /** It stands in the chosen day's list, not among today's next ones. */
      doDia: boolean;
    };

interface Entrada {
  carga: Pick<
    CargaDidura,
    'dia' | 'hoje' | 'agendamentosDia' | 'agendamentosHoje' | 'papel' | 'profissionais'
  >;
  filtros: Omit<EstadoFiltros, 'filtroProfissionalNome'>;
  hoje: string;
  /** The chosen day can't be loaded: whatever was on screen belongs to another one. */
  falhouDia: boolean;
}

type Unico = Exclude<ItemDidura['tipo'], 'agendamento' | 'semProximos' | 'semLista'>;
const unico = (tipo: Unico): ItemDidura => ({ tipo, chave: tipo });
const vazio = (tipo: 'semProximos' | 'semLista', texto: string): ItemDidura => ({ tipo, chave: tipo, texto });

/** On a lent phone somebody else's empty day would pass for one's own. */
function textoSemProximos({ papel, profissionais }: Entrada['carga']): string {
  const nome = papel === 'profissional' && profissionais[0]?.nome;
  return `Nenhum próximo horário encontrado para hoje${nome ? ` na agenda de ${nome}` : ''}.`;
}

/** Where else to look for whoever isn't found. */
function textoSemLista({ carga, filtros }: Entrada): string {
  const { buscaDidura, todosOsDias, filtroStatus } = filtros;
  const soNesteDia = buscaDidura.trim() && !todosOsDias && carga.papel !== 'generico';
  return [
    'Nenhum agendamento encontrado com esses filtros.',
    soNesteDia && 'Para procurar em todos os dias, toque em "Todos".',
    filtroStatus === 'pendente' && 'Os que faltam concluir estão no status "Em aberto".',
  ]
    .filter(Boolean)
    .join(' ');
}

/** Each card has its own key, also where a record comes twice or without an id: it would stay behind in the next list. */
function cartoes(secao: 'p' | 'l', lista: readonly Diduramento[]): ItemDidura[] {
  const chaves = new Set<string>();
  return lista.map((agendamento, i) => {
    const propria = `${secao}-${agendamento.id}`;
    const chave = chaves.has(propria) ? `${propria}-${i}` : propria;
    chaves.add(chave);
    return { tipo: 'agendamento', chave, agendamento, doDia: secao === 'l' };
  });
}

/** Today's appointments; null where they weren't read, as in the first moments of a new day. */
function agendamentosDeHoje({ carga, filtros, hoje }: Entrada): readonly Diduramento[] | null {
  if (carga.papel !== 'generico') {
    if (carga.hoje === hoje) return carga.agendamentosHoje;
  } else if (filtros.todosOsDias || filtros.dataDidura !== hoje) return [];
  return carga.dia === hoje ? carga.agendamentosDia : null;
}

/** What the screen shows of the loaded appointments, at this moment. */
export function montarItens(entrada: Entrada, agora: Date = new Date()) {
  const { carga, filtros, hoje, falhouDia } = entrada;
  const { dataDidura, todosOsDias } = filtros;
  const filtroProfissionalId = carga.papel === 'admin' ? filtros.filtroProfissionalId : '';
  const doDia = falhouDia ? [] : carga.agendamentosDia;
  const agendamentosFiltrados = filtrarDiduramentos(doDia, { ...filtros, filtroProfissionalId }, agora);
  const deHoje = agendamentosDeHoje(entrada);
  const proximos = deHoje && proximosHorarios(deHoje, filtroProfissionalId, agora);
  const busca = filtros.buscaDidura.trim();
  const dia = rotuloDiaRelativo(dataDidura, todosOsDias, agora);
  // A search whose field is folded away still narrows the list.
  const rotulo = busca ? `${dia}, “${busca}”` : dia;
  // While another day loads, the last one stays on screen, and is still judged as the day it is.
  const mostrado = { dataDidura: carga.dia ?? hoje, todosOsDias: carga.dia === null, hoje };
  const doDiaEscolhido = !falhouDia && carga.dia === (todosOsDias ? null : dataDidura);

  const daLista = agendamentosFiltrados.length
    ? cartoes('l', agendamentosFiltrados)
    : [vazio('semLista', textoSemLista(entrada))];
  const antesDaLista: ItemDidura[] = [
    unico('filtros'),
    unico('painel'),
    unico('proximos'),
    ...(proximos?.length
      ? cartoes('p', proximos)
      : [proximos ? vazio('semProximos', textoSemProximos(carga)) : unico('proximosPorLer')]),
  ];
  const itens = [...antesDaLista, unico('lista'), ...daLista];
  return {
    itens,
    /** What a finger may be on its way to: not the last day's cards, which rest until the chosen one has come. */
    ordem: (doDiaEscolhido || falhouDia ? itens : antesDaLista).map(({ chave }) => chave).join('\n'),
    /** Where the heading of the filtered list stands. */
    indiceLista: antesDaLista.length,
    indicadores: contarIndicadores(agendamentosFiltrados),
    proximoId: proximoDiduramentoId(agendamentosFiltrados, mostrado, agora),
    status: doDiaEscolhido ? textoStatusLinha(rotulo, agendamentosFiltrados.length) : rotulo,
  };
}
