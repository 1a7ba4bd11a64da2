/*
 * Builds the starting coupons and a history of their use, or two empty lists when the state has no
 * sample data. Validity dates are offsets from the state's current day, so a coupon's condition
 * doesn't depend on when the service runs. The coupons come first, because the uses are then
 * derived from past bookings with the amounts and rules of the coupon each one refers to.
 */
import { somarDias } from '@/lib/datas';
import type { CupomPayload } from '@/services/cupons';

import type { DiduramentoLocal } from '../agenda/amostra';
import { agendamentos, clientes, idDoServico } from '../cadastros';
import { maisCupons, seGrande } from '../grande';
import { dia } from '../nucleo/datas';
import { centavos } from '../nucleo/dinheiro';
import { fatia } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';

/** The company's coupons, one in each state, and the bookings that used them. */

export interface CupomLocal extends CupomPayload {
  id: number;
  origem?: 'automatica';
  /** The one client that a personal coupon belongs to. */
  cliente_id?: number;
}

/**
 * One use of a coupon on a booking. The discount is stored as an amount, so it doesn't follow
 * later changes to the coupon, and a use that was given back stays here with devolvido set.
 */
interface UsoLocal {
  id: number;
  cupom_id: number;
  agendamento_id: number;
  cliente_id: number | null;
  telefone: string;
  canal: 'equipe' | 'site';
  desconto: number;
  devolvido: boolean;
}

/**
 * Defaults that a sample coupon overrides where it differs; null stands for no restriction. The
 * servicos_ids array is shared by the coupons that don't bring their own, so replace it and never
 * push into it.
 */
const CUPOM = {
  valor_minimo: null,
  validade_inicio: null,
  validade_fim: null,
  limite_total: null,
  limite_por_cliente: 1,
  canal: 'todos',
  servicos_ids: [] as number[],
  somente_primeira_visita: false,
  ativo: true,
};

export const cupons = fatia((estado): { lista: CupomLocal[]; usos: UsoLocal[] } => {
  if (!estado.amostra) return { lista: [], usos: [] };
  // Negative numbers lie in the past: em(-5) is five days ago, which makes an end date expired.
  const em = (dias: number) => somarDias(dia(estado), dias);
  const cupom = (
    dados: Partial<CupomLocal> & Pick<CupomLocal, 'id' | 'codigo' | 'descricao' | 'tipo' | 'valor'>,
  ) => ({
    ...CUPOM,
    ...dados,
  });
  // Coupon n has to stand at position n - 1, since the uses below look it up as lista[cupomId -
  // 1].
  const lista: CupomLocal[] = [
    cupom({
      id: 1,
      codigo: 'BEMVINDA10',
      descricao: 'Primeira visita',
      tipo: 'percentual',
      valor: 10,
      somente_primeira_visita: true,
    }),
    cupom({
      id: 2,
      codigo: 'AURORA20',
      descricao: 'Para quem gasta mais de R$ 80',
      tipo: 'valor',
      valor: 20,
      valor_minimo: 80,
      limite_por_cliente: null,
      validade_fim: em(40),
    }),
    cupom({
      id: 3,
      codigo: 'UNHAS15',
      descricao: 'Semana das unhas',
      tipo: 'percentual',
      valor: 15,
      servicos_ids: [idDoServico(estado, 'Manicure'), idDoServico(estado, 'Pedicure')],
      limite_total: 50,
      validade_inicio: em(-10),
      validade_fim: em(20),
      limite_por_cliente: null,
    }),
    cupom({
      id: 4,
      codigo: 'RELAMPAGO',
      descricao: 'Três primeiras',
      tipo: 'valor',
      valor: 30,
      limite_total: 3,
    }),
    cupom({
      id: 5,
      codigo: 'VERAO25',
      descricao: 'Campanha de verão',
      tipo: 'percentual',
      valor: 25,
      validade_fim: em(-5),
    }),
    cupom({
      id: 6,
      codigo: 'FESTAS',
      descricao: 'Fim de ano',
      tipo: 'valor',
      valor: 15,
      validade_inicio: em(15),
      validade_fim: em(45),
    }),
    cupom({ id: 7, codigo: 'SITE5', descricao: '', tipo: 'valor', valor: 5, canal: 'site', ativo: false }),
    cupom({
      id: 8,
      codigo: 'VOLTE-7K2',
      descricao: 'Sentimos sua falta',
      tipo: 'percentual',
      valor: 20,
      limite_total: 1,
      origem: 'automatica',
      cliente_id: clientes(estado)[3]?.id,
      validade_fim: em(12),
    }),
    ...seGrande(estado, () => maisCupons(em)).map((dados, i) => cupom({ id: 9 + i, ...dados })),
  ];
  const usos: UsoLocal[] = [];
  // Newest first. The filter makes a new array, so sorting it leaves the order of the stored
  // bookings alone.
  const passados = agendamentos(estado)
    .filter((a) => a.data_agendamento < dia(estado))
    .sort((a, b) => b.data_agendamento.localeCompare(a.data_agendamento));
  // Records one use, or nothing when no booking was found. A fixed amount is capped at the price:
  // 30 off a service of 25 takes 25, while 15% of 45 takes 6.75.
  const usar = (cupomId: number, a: DiduramentoLocal | undefined) => {
    if (!a) return;
    const { tipo, valor } = lista[cupomId - 1]!;
    incluir(usos, {
      cupom_id: cupomId,
      agendamento_id: a.id,
      cliente_id: numero(a.cliente_id) || null,
      telefone: String(a.cliente_telefone ?? ''),
      canal: a.id % 3 ? ('equipe' as const) : ('site' as const),
      desconto: centavos(
        tipo === 'valor' ? Math.min(a.valor_servico, valor) : (a.valor_servico * valor) / 100,
      ),
      devolvido: a.status === 'cancelado',
    });
  };
  const concluidos = passados.filter((a) => a.status === 'concluido');
  // Coupon 4 stands here three times, which is its total limit, so it ends up exhausted if each of
  // its searches finds a booking.
  [4, 2, 4, 3, 2, 4, 5, 3, 2, 5].forEach((cupomId, i) => {
    // Picks only bookings that meet the coupon's minimum price and, if it names services, are for
    // one of them.
    const { valor_minimo, servicos_ids } = lista[cupomId - 1]!;
    const serve = (a: DiduramentoLocal) =>
      a.valor_servico >= numero(valor_minimo) &&
      (!servicos_ids.length || servicos_ids.includes(a.servico_id));
    // Each entry starts three bookings further back than the one before, which spreads the uses
    // over time: i = 4 skips the twelve newest.
    usar(cupomId, concluidos.slice(i * 3).find(serve));
  });
  // A cancelled booking gives a use with devolvido set, which takes nothing from the coupon's
  // limits.
  usar(
    2,
    passados.find((a) => a.status === 'cancelado'),
  );
  return { lista, usos };
});
