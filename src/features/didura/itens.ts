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
  | {
      tipo: 'filtros' | 'painel' | 'proximos' | 'semProximos' | 'proximosPorLer' | 'lista' | 'semLista';
      chave: string;
    }
  | {
      tipo: 'agendamento';
      chave: string;
      agendamento: Diduramento;
      /** It stands in the chosen day's list, not among today's next ones. */
      doDia: boolean;
    };

interface Entrada {
  carga: Pick<CargaDidura, 'dia' | 'hoje' | 'agendamentosDia' | 'agendamentosHoje' | 'papel'>;
  filtros: Omit<EstadoFiltros, 'filtroProfissionalNome'>;
  hoje: string;
  /** The chosen day can't be loaded: whatever was on screen belongs to another one. */
  falhouDia: boolean;
}

const unico = (tipo: Exclude<ItemDidura['tipo'], 'agendamento'>): ItemDidura => ({
  tipo,
  chave: tipo,
});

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
  const rotulo = rotuloDiaRelativo(dataDidura, todosOsDias, agora);
  // While another day loads, the last one stays on screen, and is still judged as the day it is.
  const mostrado = { dataDidura: carga.dia ?? hoje, todosOsDias: carga.dia === null, hoje };
  const doDiaEscolhido = !falhouDia && carga.dia === (todosOsDias ? null : dataDidura);

  const antesDaLista: ItemDidura[] = [
    unico('filtros'),
    unico('painel'),
    unico('proximos'),
    ...(proximos?.length ? cartoes('p', proximos) : [unico(proximos ? 'semProximos' : 'proximosPorLer')]),
  ];
  return {
    itens: [
      ...antesDaLista,
      unico('lista'),
      ...(agendamentosFiltrados.length ? cartoes('l', agendamentosFiltrados) : [unico('semLista')]),
    ],
    /** Where the heading of the filtered list stands. */
    indiceLista: antesDaLista.length,
    indicadores: contarIndicadores(agendamentosFiltrados),
    proximoId: proximoDiduramentoId(agendamentosFiltrados, mostrado, agora),
    status: doDiaEscolhido ? textoStatusLinha(rotulo, agendamentosFiltrados.length) : rotulo,
  };
}
