import { formatarMoeda } from '@/lib/dinheiro';

import { criarModuloApi, segmento } from './nucleo/moduloApi';
import { comoRegistros } from './nucleo/respostas';

const modulo = criarModuloApi({ mensagens: ['error', 'message'], campos: [] });

/** A discount coupon. The fields after `ativo` are worked out by the service. */
export interface Cupom {
  id: number;
  codigo: string;
  descricao?: string | null;
  /** "percentual" or "valor". */
  tipo: string;
  valor: number | string;
  valor_minimo?: number | string | null;
  validade_inicio?: string | null;
  validade_fim?: string | null;
  limite_total?: number | null;
  limite_por_cliente?: number | null;
  canal?: string | null;
  /** Empty: every service. */
  servicos_ids?: number[] | null;
  somente_primeira_visita?: boolean | number;
  ativo?: boolean | number;
  situacao?: string | null;
  rotulo_desconto?: string | null;
  usos?: number;
  usos_concluidos?: number;
  desconto_total?: number | string;
  /** "automatica" for a coupon that the relationship automations made. */
  origem?: string | null;
  cliente_nome?: string | null;
}

/** What is sent to create or change a coupon: all of the record but what the service works out. */
export interface CupomPayload extends Required<
  Omit<
    Cupom,
    | 'id'
    | 'situacao'
    | 'rotulo_desconto'
    | 'usos'
    | 'usos_concluidos'
    | 'desconto_total'
    | 'origem'
    | 'cliente_nome'
  >
> {
  codigo: string;
  descricao: string;
  tipo: 'percentual' | 'valor';
  valor: number;
  valor_minimo: number | null;
  validade_inicio: string | null;
  validade_fim: string | null;
  limite_total: number | null;
  limite_por_cliente: number | null;
  canal: string;
  servicos_ids: number[];
  somente_primeira_visita: boolean;
  ativo: boolean;
}

/** One booking that used a coupon. */
export interface UsoCupom {
  id: number;
  cliente_nome?: string | null;
  servico_nome?: string | null;
  data_agendamento?: string | null;
  hora_agendamento?: string | null;
  /** "equipe" when the staff booked it; else the company's site. */
  canal?: string | null;
  desconto?: number | string;
  /** The booking was cancelled and the use given back. */
  devolvido?: boolean | number;
  agendamento_status?: string | null;
}

export interface ResumoCupons {
  ativos?: number;
  usos?: number;
  concluidos?: number;
  desconto_total?: number | string;
}

export interface ConsultaCupom {
  codigo: string;
  cliente_id: number | null;
  telefone: string;
  servicos: { servico_id: number; servico_configuracao_id: number | null; coberto: boolean }[];
}

export interface PreviaCupom {
  cupom: Pick<Cupom, 'codigo'>;
  rotulo: string;
  desconto: number;
  valor_final: number;
}

/** How a coupon's or a gift card's state is shown. */
export interface Situacao {
  rotulo: string;
  cor: string;
  fundo: string;
}

export const SITUACOES_CUPOM: Record<string, Situacao> = {
  ativo: { rotulo: 'Ativo', cor: '#047857', fundo: '#ecfdf5' },
  inativo: { rotulo: 'Desligado', cor: '#475569', fundo: '#f1f5f9' },
  vencido: { rotulo: 'Vencido', cor: '#b45309', fundo: '#fffbeb' },
  agendado: { rotulo: 'Começa em breve', cor: '#1d4ed8', fundo: '#eff6ff' },
  esgotado: { rotulo: 'Esgotado', cor: '#b91c1c', fundo: '#fef2f2' },
};

export const CANAIS_CUPOM: [valor: string, rotulo: string][] = [
  ['todos', 'Site e equipe'],
  ['site', 'Só site'],
  ['equipe', 'Só equipe'],
];

export const moedaCupom = formatarMoeda;

interface Confirmacao {
  message?: string | null;
}

const chamar = <T>(slug: string, token: string, recurso = '', pedido?: Parameters<typeof modulo.chamar>[3]) =>
  modulo.chamar<T>(slug, token, `mobile-admin/cupons${recurso}`, pedido);

export async function listarCupons(slug: string, token: string) {
  const corpo = await chamar<{ cupons?: unknown; resumo?: ResumoCupons | null }>(slug, token);
  const cupons = comoRegistros<Cupom>(corpo.cupons);
  return { ...corpo, cupons: cupons.map((cupom) => ({ ...cupom, codigo: cupom.codigo ?? '' })) };
}

export const criarCupom = (slug: string, token: string, cupom: CupomPayload) =>
  chamar<Confirmacao>(slug, token, '', { metodo: 'POST', corpo: cupom });

export const atualizarCupom = (slug: string, token: string, id: number, cupom: CupomPayload) =>
  chamar<Confirmacao>(slug, token, `/${segmento(id)}`, { metodo: 'PUT', corpo: cupom });

export const alterarStatusCupom = (slug: string, token: string, id: number, ativo: boolean) =>
  chamar<Confirmacao>(slug, token, `/${segmento(id)}/status`, { metodo: 'PATCH', corpo: { ativo } });

/** A coupon that was used is only switched off, so that its uses stay on record. */
export const excluirCupom = (slug: string, token: string, id: number) =>
  chamar<Confirmacao>(slug, token, `/${segmento(id)}`, { metodo: 'DELETE' });

export const listarUsosCupom = (slug: string, token: string, id: number) =>
  chamar<{ usos?: UsoCupom[] | null }>(slug, token, `/${segmento(id)}/usos`);

/** What a code would take off a booking. The coupon is applied when the booking is created. */
export const previaCupomDidura = (slug: string, token: string, consulta: ConsultaCupom) =>
  chamar<PreviaCupom>(slug, token, '/validar', { metodo: 'POST', corpo: consulta, le: true });
