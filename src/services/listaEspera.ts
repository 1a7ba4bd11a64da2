import { formatarTelefone } from '@/lib/telefone';

import { criarModuloApi, segmento, type PedidoApi } from './nucleo/moduloApi';

export const PERIODOS_LISTA_ESPERA = [
  { value: 'qualquer', label: 'Qualquer' },
  { value: 'manha', label: 'Manhã' },
  { value: 'tarde', label: 'Tarde' },
  { value: 'noite', label: 'Noite' },
] as const;

/** A freed time offered to somebody who waits. */
export interface OfertaListaEspera {
  id: number;
  /** "aceita" once the client has taken it. */
  status?: string | null;
  /** Left of the reservation when the reply was made. */
  segundos_restantes?: number | null;
  profissional_nome?: string | null;
  profissional_foto_url?: string | null;
  data_agendamento?: string | null;
  hora_agendamento?: string | null;
}

/** Somebody who waits for a time, or did. */
export interface PedidoListaEspera {
  id: number;
  /** In the whole queue, and among those who wait for the same service. */
  posicao?: number;
  posicao_servico?: number;
  nome?: string | null;
  telefone?: string | null;
  cliente_id?: number | null;
  cliente_foto_url?: string | null;
  /** "site" when the client joined on the booking page. */
  origem?: string | null;
  servico_id?: number | null;
  servico_nome?: string | null;
  servico_foto_url?: string | null;
  servico_configuracao_id?: number | null;
  /** Null for any professional. */
  profissional_id?: number | null;
  profissional_nome?: string | null;
  profissional_foto_url?: string | null;
  data_inicio?: string | null;
  data_fim?: string | null;
  periodo?: string | null;
  /** The wanted days in words, as the server puts them. */
  quando?: string | null;
  observacao?: string | null;
  ofertas_sem_resposta?: number | null;
  oferta_atual?: OfertaListaEspera | null;
  /** Closed requests only: "atendido", "cancelado" or "expirado". */
  status?: string | null;
  ofertas?: OfertaListaEspera[] | null;
  motivo_encerramento?: string | null;
}

export interface PainelListaEspera {
  resumo?: {
    na_fila?: number;
    ofertas_em_andamento?: number;
    encaixados_30d?: number;
    ofertas_sem_resposta_30d?: number;
  } | null;
  /** In the queue's own order. */
  fila?: PedidoListaEspera[] | null;
  historico?: PedidoListaEspera[] | null;
}

export const MENSAGENS_LISTA_ESPERA = ['mensagem_entrada', 'mensagem_oferta', 'mensagem_expirada'] as const;
export type MensagemListaEspera = (typeof MENSAGENS_LISTA_ESPERA)[number];

/** The company's rules. They are sent back whole, with what the screen doesn't show. */
export interface ConfigListaEspera extends Partial<Record<MensagemListaEspera, string | null>> {
  ativo?: boolean;
  permitir_site?: boolean;
  tempo_reserva_minutos?: number | null;
  antecedencia_minima_minutos?: number | null;
  dias_maximos?: number | null;
  max_pedidos_por_cliente?: number | null;
  max_ofertas_sem_resposta?: number | null;
  [campo: string]: unknown;
}

/** What an edit can change. */
export interface EdicaoPedidoListaEspera {
  nome: string;
  profissional_id: number | null;
  data_inicio: string;
  data_fim: string;
  periodo: string;
  observacao: string;
}

export interface NovoPedidoListaEspera extends EdicaoPedidoListaEspera {
  cliente_id: number | null;
  telefone: string;
  servico_id?: number;
  servico_configuracao_id: number | null;
  /** Tells the client by WhatsApp that he is in the queue. */
  notificar: boolean;
}

interface Resposta {
  message?: string | null;
}

const modulo = criarModuloApi({ mensagens: ['error', 'message'], campos: ['status'] });

const chamar = <T = Resposta>(
  slug: string,
  token: string,
  resto = '',
  pedido: Omit<PedidoApi, 'caminho' | 'token'> = {},
) => modulo.chamar<T>(slug, token, `mobile-admin/lista-espera${resto}`, pedido);

const enviar = <T = Resposta>(slug: string, token: string, resto: string, corpo: object = {}) =>
  chamar<T>(slug, token, resto, { metodo: 'POST', corpo });

export const carregarPainelListaEspera = (slug: string, token: string) =>
  chamar<PainelListaEspera>(slug, token);

export const buscarConfigListaEspera = (slug: string, token: string) =>
  chamar<{ config?: ConfigListaEspera | null; padroes?: ConfigListaEspera | null }>(slug, token, '/config');

export const salvarConfigListaEspera = (slug: string, token: string, config: ConfigListaEspera) =>
  chamar<Resposta & { config?: ConfigListaEspera | null }>(slug, token, '/config', {
    metodo: 'PUT',
    corpo: config,
  });

export const incluirNaListaEspera = (slug: string, token: string, pedido: NovoPedidoListaEspera) =>
  enviar(slug, token, '', pedido);

export const editarPedidoListaEspera = (
  slug: string,
  token: string,
  id: number,
  pedido: EdicaoPedidoListaEspera,
) => chamar(slug, token, `/${segmento(id)}`, { metodo: 'PUT', corpo: pedido });

export const removerDaListaEspera = (slug: string, token: string, id: number) =>
  enviar(slug, token, `/${segmento(id)}/cancelar`);

export const moverNaListaEspera = (slug: string, token: string, id: number, direcao: 'subir' | 'descer') =>
  enviar(slug, token, `/${segmento(id)}/mover`, { direcao });

/** Looks for a free time for one request now, and offers it. */
export const procurarVagaPedido = (slug: string, token: string, id: number) =>
  enviar(slug, token, `/${segmento(id)}/ofertar`);

export const cancelarOfertaListaEspera = (slug: string, token: string, ofertaId: number) =>
  enviar(slug, token, `/ofertas/${segmento(ofertaId)}/cancelar`);

/** Runs the whole queue now. */
export const processarListaEspera = (slug: string, token: string) =>
  chamar<{ ativo?: boolean; ofertas?: unknown[] | null }>(slug, token, '/processar', {
    metodo: 'POST',
    corpo: {},
    repetivel: true,
  });

/** "18/12" of a day, with or without its time; empty unless all its parts are there. */
export function dataCurtaBR(valor: unknown): string {
  const [ano, mes, dia] = String(valor ?? '')
    .slice(0, 10)
    .split('-');
  return ano && mes && dia ? `${dia}/${mes}` : '';
}

/** "(31) 99999-9999", without its country code; a number of another length as its bare digits. */
export const telefoneBR = (valor: unknown): string => formatarTelefone(valor, { outros: 'digitos' });
