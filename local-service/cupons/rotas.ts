/*
 * Manages the coupons and decides what a code takes off a booking. avaliarCupom holds the rules:
 * /validar calls it for a preview, and usarCupom calls it again before it records a use, which
 * devolverCupom can later mark as given back. A coupon's condition is not stored but worked out by
 * situacao from its switch, its dates and the uses still standing, so a returned use can open an
 * exhausted coupon again.
 */
import { somenteDigitos } from '@/lib/telefone';
import type { ConsultaCupom, CupomPayload } from '@/services/cupons';

import { agendamento, agendamentos, cliente, precoServico, servicos } from '../cadastros';
import { dia } from '../nucleo/datas';
import { centavos, somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { incluir, numero } from '../nucleo/registros';
import { ADMIN, falhar, rotas, type Pedido, type Rota, exigir } from '../nucleo/rotas';
import { cupons, type CupomLocal } from './amostra';

/** Discount coupons and the bookings that used them. */

const usosDe = (estado: Estado, cupom: CupomLocal) =>
  cupons(estado).usos.filter((u) => u.cupom_id === cupom.id && !u.devolvido);

/**
 * The order decides which reason wins: a coupon that is both switched off and past its date is
 * reported as inativo.
 */
function situacao(estado: Estado, cupom: CupomLocal): string {
  const hoje = dia(estado);
  if (!cupom.ativo) return 'inativo';
  // Cutting to ten characters drops a time of day, so plain text comparison works on the dates.
  // The last day itself still counts as valid.
  if (cupom.validade_fim && cupom.validade_fim.slice(0, 10) < hoje) return 'vencido';
  // A limit of null or 0 means no limit.
  if (cupom.limite_total && usosDe(estado, cupom).length >= cupom.limite_total) return 'esgotado';
  return cupom.validade_inicio && cupom.validade_inicio.slice(0, 10) > hoje ? 'agendado' : 'ativo';
}

/**
 * Brazilian notation without empty cents: 20 becomes "20" and 12.5 becomes "12,50".
 */
const emReais = (valor: number) => valor.toFixed(2).replace('.', ',').replace(',00', '');

const rotulo = ({ tipo, valor }: CupomLocal) =>
  tipo === 'percentual' ? `${emReais(valor)}% OFF` : `R$ ${emReais(valor)} OFF`;

/**
 * What the panel shows of a coupon. The counts and the sum leave out uses given back, and a use
 * whose booking can't be found counts as a use but not as a completed one.
 */
function registro(estado: Estado, cupom: CupomLocal) {
  const usos = usosDe(estado, cupom);
  return {
    ...cupom,
    situacao: situacao(estado, cupom),
    rotulo_desconto: rotulo(cupom),
    usos: usos.length,
    usos_concluidos: usos.filter((u) => agendamento(estado, u.agendamento_id)?.status === 'concluido').length,
    desconto_total: somar(usos, (u) => u.desconto),
    cliente_nome: cliente(estado, cupom.cliente_id)?.nome ?? null,
  };
}

/**
 * There is no entry for ativo, so the lookup in avaliarCupom finds nothing and the coupon goes on
 * to the other checks.
 */
const RECUSAS: Record<string, string> = {
  inativo: 'Este cupom está desligado.',
  vencido: 'Este cupom já venceu.',
  agendado: 'Este cupom ainda não começou a valer.',
  esgotado: 'Este cupom já foi usado todas as vezes permitidas.',
};

/** What a code takes off a booking made by the staff; refuses a code that doesn't apply. */
export function avaliarCupom(estado: Estado, consulta: Partial<ConsultaCupom>) {
  // lerCupom stores codes trimmed and in capitals; the typed code gets the same treatment, so "
  // aurora20 " finds AURORA20.
  const codigo = String(consulta.codigo ?? '')
    .trim()
    .toUpperCase();
  const cupom = cupons(estado).lista.find((c) => c.codigo === codigo);
  if (!cupom) return falhar(404, 'Cupom não encontrado.');
  const recusa = RECUSAS[situacao(estado, cupom)];
  if (recusa) return falhar(422, recusa);
  if (cupom.canal === 'site') return falhar(422, 'Este cupom vale só para agendamentos pelo site.');

  const clienteId = numero(consulta.cliente_id);
  const telefone = somenteDigitos(consulta.telefone);
  // A personal coupon needs the matching client id; a phone number alone doesn't do.
  if (cupom.cliente_id && cupom.cliente_id !== clienteId)
    return falhar(422, 'Este cupom é pessoal de outro cliente.');
  // With a client id, only the id decides. Without one, the last eight digits of the phone are
  // compared, so 5511987654321 and 11987654321 are the same person. With neither, nobody matches,
  // and the checks for earlier use and earlier visits find nothing.
  const mesmaPessoa = (u: { cliente_id?: unknown; telefone?: unknown }) =>
    clienteId
      ? numero(u.cliente_id) === clienteId
      : !!telefone && somenteDigitos(u.telefone).endsWith(telefone.slice(-8));
  if (
    cupom.limite_por_cliente &&
    usosDe(estado, cupom).filter(mesmaPessoa).length >= cupom.limite_por_cliente
  ) {
    return falhar(422, 'Este cliente já usou este cupom.');
  }
  // Only completed bookings count as a visit; open and cancelled ones leave a first-visit coupon
  // usable.
  const visitou = agendamentos(estado).some(
    (a) =>
      a.status === 'concluido' && mesmaPessoa({ cliente_id: a.cliente_id, telefone: a.cliente_telefone }),
  );
  if (cupom.somente_primeira_visita && visitou) return falhar(422, 'Este cupom vale só na primeira visita.');

  // Services marked coberto are left out of both the total and the discount's base.
  const cobrados = (consulta.servicos ?? [])
    .filter((s) => !s.coberto)
    .map((s) => ({
      id: numero(s.servico_id),
      valor: precoServico(estado, s.servico_id, s.servico_configuracao_id),
    }));
  // The total covers all charged services, the base below only those the coupon is for. With
  // services of 50 and 30 and 15% on the first, the base is 50, the discount 7.50 and the final
  // value 72.50.
  const total = somar(cobrados, (s) => s.valor);
  const elegiveis = cobrados.filter((s) => !cupom.servicos_ids.length || cupom.servicos_ids.includes(s.id));
  const base = somar(elegiveis, (s) => s.valor);
  // Zero when no chosen service is eligible, and also when the eligible ones have no price.
  if (!base) return falhar(422, 'Este cupom não vale para os serviços escolhidos.');
  // The minimum is measured on the base, not on the total, and reaching it exactly is enough.
  if (cupom.valor_minimo && base < cupom.valor_minimo) {
    return falhar(422, `Este cupom exige um valor mínimo de R$ ${emReais(cupom.valor_minimo)}.`);
  }
  // A fixed amount stops at the base, so 20 off a base of 15 takes 15 and the final value doesn't
  // go below zero.
  const desconto =
    cupom.tipo === 'valor' ? Math.min(base, cupom.valor) : centavos((base * cupom.valor) / 100);
  return { cupom, rotulo: rotulo(cupom), desconto, valor_final: centavos(total - desconto) };
}

/** Applies a code to an appointment that is being created; gives what the creation's reply tells of it. */
export function usarCupom(estado: Estado, agendamentoId: number, consulta: Partial<ConsultaCupom>) {
  // No code is a normal case and gives null; only a code that was typed can be refused.
  if (!String(consulta.codigo ?? '').trim()) return null;
  // Has to run before the use is recorded: a refusal here leaves no use behind, and a use already
  // on the list would count against the limits.
  const { cupom, desconto } = avaliarCupom(estado, consulta);
  incluir(cupons(estado).usos, {
    cupom_id: cupom.id,
    agendamento_id: agendamentoId,
    cliente_id: numero(consulta.cliente_id) || null,
    telefone: String(consulta.telefone ?? ''),
    canal: 'equipe' as const,
    desconto,
    devolvido: false,
  });
  return { codigo: cupom.codigo, desconto };
}

/** A cancelled appointment gives its use back. */
export function devolverCupom(estado: Estado, agendamentoId: number) {
  // The use is marked rather than removed, so it stays in the history while usosDe stops counting
  // it.
  for (const uso of cupons(estado).usos) if (uso.agendamento_id === agendamentoId) uso.devolvido = true;
}

const exigirCupom = (estado: Estado, id: unknown): CupomLocal =>
  exigir(cupons(estado).lista, id, 'Cupom não encontrado.');

/**
 * Checks the body for both creating and changing. On a change, id is the coupon's own, so that
 * keeping its code isn't taken for a duplicate. The checks are bare statements and rely on falhar
 * not returning.
 */
function lerCupom(estado: Estado, corpo: Pedido['corpo'], id?: number): Omit<CupomLocal, 'id'> {
  const codigo = String(corpo.codigo ?? '')
    .trim()
    .toUpperCase();
  if (codigo.length < 3) falhar(422, 'O código precisa ter pelo menos 3 caracteres.');
  if (cupons(estado).lista.some((c) => c.codigo === codigo && c.id !== id)) {
    falhar(409, 'Já existe um cupom com este código.');
  }
  if (numero(corpo.valor) <= 0) falhar(422, 'Informe o desconto do cupom.');
  // Unknown service ids are dropped without a message. avaliarCupom takes an empty list as valid
  // for every service.
  const conhecidos = servicos(estado).map((s) => s.id);
  const servicos_ids = (corpo.servicos_ids ?? []).map(numero).filter((s: number) => conhecidos.includes(s));
  // The body is spread first so that the cleaned values after it win.
  return { ...(corpo as CupomPayload), codigo, servicos_ids, valor: numero(corpo.valor) };
}

export const rotasCupons: Rota[] = rotas(ADMIN, '/:slug/mobile-admin/cupons', {
  'GET ': ({ estado }) => {
    // The map makes a new array, so reversing it for the reply leaves the stored order alone; the
    // sums don't depend on order.
    const lista = cupons(estado).lista.map((c) => registro(estado, c));
    return {
      cupons: lista.reverse(),
      resumo: {
        ativos: lista.filter((c) => c.situacao === 'ativo').length,
        usos: somar(lista, (c) => c.usos),
        concluidos: somar(lista, (c) => c.usos_concluidos),
        desconto_total: somar(lista, (c) => c.desconto_total),
      },
    };
  },
  'POST ': ({ estado, corpo }) => {
    const cupom = incluir(cupons(estado).lista, lerCupom(estado, corpo));
    return { success: true, message: 'Cupom criado.', cupom: registro(estado, cupom) };
  },
  'PUT /:id': ({ estado, params, corpo }) => {
    const cupom = exigirCupom(estado, params.id);
    // Changes the stored object in place, so fields that the body doesn't send, such as origem or
    // cliente_id, are kept.
    Object.assign(cupom, lerCupom(estado, corpo, cupom.id));
    return { success: true, message: 'Cupom atualizado.' };
  },
  'PATCH /:id/status': ({ estado, params, corpo }) => {
    exigirCupom(estado, params.id).ativo = corpo.ativo === true;
    return { success: true, message: corpo.ativo === true ? 'Cupom ligado.' : 'Cupom desligado.' };
  },
  'DELETE /:id': ({ estado, params }) => {
    const cupom = exigirCupom(estado, params.id);
    const dados = cupons(estado);
    // Uses given back count here too, unlike in usosDe: deleting the coupon would leave them
    // pointing at nothing.
    if (dados.usos.some((u) => u.cupom_id === cupom.id)) {
      cupom.ativo = false;
      return {
        success: true,
        message: 'O cupom já foi usado e ficou desligado, com o histórico preservado.',
      };
    }
    // Puts a new array in the slice, so read the list through cupons(estado) each time instead of
    // holding on to it.
    dados.lista = dados.lista.filter((c) => c !== cupom);
    return { success: true, message: 'Cupom excluído.' };
  },
  'GET /:id/usos': ({ estado, params }) => {
    const { id } = exigirCupom(estado, params.id);
    // The full history, including uses given back, newest first.
    const usos = cupons(estado).usos.filter((u) => u.cupom_id === id);
    return {
      usos: usos.reverse().map((uso) => {
        // The booking may be missing, hence the optional reads. The client's name comes from the
        // client's record if there is one, else from the booking.
        const a = agendamento(estado, uso.agendamento_id);
        return {
          ...uso,
          cliente_nome: cliente(estado, uso.cliente_id)?.nome ?? a?.cliente_nome ?? null,
          servico_nome: a?.servico_nome,
          data_agendamento: a?.data_agendamento,
          hora_agendamento: a?.hora_agendamento.slice(0, 5),
          agendamento_status: a?.status,
        };
      }),
    };
  },
  'POST /validar': ({ estado, corpo }) => {
    // The full coupon is taken out of the preview, and only its id and code are sent.
    const { cupom, ...previa } = avaliarCupom(estado, corpo);
    return { success: true, cupom: { id: cupom.id, codigo: cupom.codigo }, ...previa };
  },
});
