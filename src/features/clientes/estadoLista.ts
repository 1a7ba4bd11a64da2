import type { FiltroClientes, OrdenacaoClientes } from './filtros';

export const CLIENTES_POR_PAGINA = 10;

/** What the page and the whole list show: both share it. */
export interface EstadoLista {
  /** As typed; the whole list's box applies it only when asked to. */
  buscaTexto: string;
  buscaAplicada: string;
  filtro: FiltroClientes;
  ordenacao: OrdenacaoClientes;
  pagina: number;
}

export const LISTA_INICIAL: EstadoLista = {
  buscaTexto: '',
  buscaAplicada: '',
  filtro: 'todos',
  ordenacao: 'recentes',
  pagina: 1,
};

export type EventoLista =
  | { tipo: 'digitar'; texto: string; aplicar: boolean }
  | { tipo: 'buscar' }
  | { tipo: 'limpar' }
  | { tipo: 'escolher'; filtro?: FiltroClientes; ordenacao?: OrdenacaoClientes }
  | { tipo: 'pagina'; pagina: number };

/** Whatever changes the list begins again on its first page. */
export function reduzirLista(estado: EstadoLista, evento: EventoLista): EstadoLista {
  switch (evento.tipo) {
    case 'digitar':
      return evento.aplicar
        ? { ...estado, buscaTexto: evento.texto, buscaAplicada: evento.texto.trim(), pagina: 1 }
        : { ...estado, buscaTexto: evento.texto };
    case 'buscar':
      return { ...estado, buscaAplicada: estado.buscaTexto.trim(), pagina: 1 };
    case 'limpar':
      return { ...estado, buscaTexto: '', buscaAplicada: '', pagina: 1 };
    case 'escolher': {
      const { filtro = estado.filtro, ordenacao = estado.ordenacao } = evento;
      return { ...estado, filtro, ordenacao, pagina: 1 };
    }
    case 'pagina':
      return { ...estado, pagina: evento.pagina };
  }
}

/** The page shown: a list that has become shorter shows the last one that it still has. */
export function paginar<T>(lista: readonly T[], pagina: number) {
  const totalPaginas = Math.max(1, Math.ceil(lista.length / CLIENTES_POR_PAGINA));
  const paginaAtual = Math.min(pagina, totalPaginas);
  const inicio = (paginaAtual - 1) * CLIENTES_POR_PAGINA;
  const fim = Math.min(inicio + CLIENTES_POR_PAGINA, lista.length);
  return {
    totalPaginas,
    paginaAtual,
    clientesDaPagina: lista.slice(inicio, fim),
    faixa: `${inicio + 1}–${fim} de ${lista.length}`,
  };
}
