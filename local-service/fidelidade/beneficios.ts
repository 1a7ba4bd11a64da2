/*
 * Works out a client's point balance, the rewards it can reach, and the discount a redeemed reward
 * gives on services or products. Listing and using redemptions share the same filter and the same
 * discount calculation, so what beneficios shows as applicable is judged by the rule that
 * usarResgates applies. A conclusion turns points into new movements through creditarPontos, while
 * a released appointment frees its reserved rewards. All of it reads and changes the state kept by
 * fidelidade(estado).
 */
import type { BeneficioFidelidade, RecompensaFidelidade } from '@/services/admin/fidelidade';

import { pessoaDe, servico } from '../cadastros';
import { dataHora } from '../nucleo/datas';
import { centavos, somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { numero } from '../nucleo/registros';
import { falhar } from '../nucleo/rotas';
import { produtos } from '../produtos/amostra';
import { fidelidade, mover, type RecompensaLocal, type ResgateLocal } from './amostra';

/** What points are worth: the rewards within reach, and what a redeemed one takes off. */

export const saldoPontos = (estado: Estado, clienteId: number): number =>
  somar(
    fidelidade(estado).movimentos.filter((m) => m.cliente_id === clienteId),
    (m) => m.pontos,
  );

/**
 * Gives the name in the present catalogue, or null when the product is not in it.
 */
const nomeDoProduto = (estado: Estado, id: unknown): string | null =>
  produtos(estado).catalogo.find((p) => p.id === numero(id))?.nome ?? null;

/** A redemption as the client's loyalty account shows it. */
export const registroResgate = (estado: Estado, r: ResgateLocal): BeneficioFidelidade => ({
  id: r.id,
  resgate_id: r.id,
  status: r.status,
  recompensa_id: r.recompensa.id,
  recompensa_nome_snapshot: r.recompensa.nome,
  recompensa_tipo_snapshot: r.recompensa.tipo,
  beneficio_snapshot: registroRecompensa(estado, r.recompensa),
  contexto_utilizacao: r.status === 'reservado' ? 'agendamento' : null,
  pontos_utilizados: r.recompensa.pontos_necessarios,
  criado_em: r.criado_em,
  agendamento_id: r.agendamento_id,
});

/**
 * The reward's own fields come from the record passed in, but the service and product names are
 * looked up now. In a redemption the reward's name therefore stays as redeemed, while these two
 * follow later renaming.
 */
export const registroRecompensa = (estado: Estado, r: RecompensaLocal): RecompensaFidelidade => ({
  ...r,
  servico_nome: servico(estado, r.servico_id)?.nome ?? null,
  produto_nome: nomeDoProduto(estado, r.produto_id),
});

export const disponiveis = (estado: Estado, clienteId: number) => {
  const saldo = saldoPontos(estado, clienteId);
  const ativas = fidelidade(estado).recompensas.filter((r) => r.ativo);
  // The cheapest active reward still out of reach, or undefined when the balance covers them all.
  // With rewards at 10, 5, 4 and 8 points and a balance of 4, the one at 4 is available and the
  // next is the one at 5, one point away.
  const proxima = ativas
    .filter((r) => r.pontos_necessarios > saldo)
    .sort((a, b) => a.pontos_necessarios - b.pontos_necessarios)[0];
  return {
    saldo,
    recompensas: ativas.filter((r) => r.pontos_necessarios <= saldo),
    proxima: proxima && {
      nome: proxima.nome,
      pontos_necessarios: proxima.pontos_necessarios,
      faltam_pontos: proxima.pontos_necessarios - saldo,
    },
  };
};

/** Something that a reward can apply to: a service performed, or a product sold. */
export interface ItemBeneficio {
  /**
   * A service id or a product id, depending on the tipo passed along with the items.
   */
  id: number;
  /**
   * The value of the whole line, not of one unit.
   */
  valor: number;
  quantidade?: number;
}

/** What a redeemed reward takes off these items. */
function descontoDoResgate(
  r: RecompensaLocal,
  tipo: 'servicos' | 'produtos',
  itens: readonly ItemBeneficio[],
) {
  const aplica = tipo === 'servicos' ? r.aplica_servicos : r.aplica_produtos;
  const todos = tipo === 'servicos' ? r.todos_servicos : r.todos_produtos;
  const ids = tipo === 'servicos' ? r.servicos_ids : r.produtos_ids;
  if (!aplica) return { cobertos: [], desconto: 0 };
  // Items worth nothing are left out, so a free line cannot be picked as the one a reward pays
  // for.
  const cobertos = itens.filter((item) => item.valor > 0 && (todos || ids.includes(item.id)));
  const total = somar(cobertos, (item) => item.valor);
  const [primeiro] = cobertos;
  let desconto = 0;
  // A fixed discount never exceeds the covered items: 20 off a total of 15 takes off 15. A
  // percentage applies to the covered total only, so 15% of 80 gives 12.
  if (r.tipo === 'desconto_fixo') desconto = Math.min(total, numero(r.valor_desconto));
  else if (r.tipo === 'desconto_percentual') desconto = (total * numero(r.percentual_desconto)) / 100;
  else if (primeiro) {
    // Free services and gifts cover only the first matching item, never more units than it has. A
    // line of 3 units worth 90 has a unit value of 30: a free service takes off 30, a gift with a
    // benefit quantity of 2 takes off 60.
    const unidades = Math.min(primeiro.quantidade ?? 1, r.tipo === 'brinde' ? r.quantidade_beneficio : 1);
    desconto = (primeiro.valor / (primeiro.quantidade ?? 1)) * unidades;
  }
  return { cobertos, desconto: centavos(desconto) };
}

/** A reserved reward is for its own appointment only. */
const utilizaveis = (estado: Estado, clienteId: unknown, agendamentoId: number | null = null) =>
  fidelidade(estado).resgates.filter(
    (r) =>
      r.cliente_id === pessoaDe(estado, clienteId) &&
      (r.status === 'resgatado' || (r.status === 'reservado' && r.agendamento_id === agendamentoId)),
  );

/** Gives back what a cancelled appointment had reserved. */
export function soltarResgates(estado: Estado, agendamentoId: number) {
  for (const r of fidelidade(estado).resgates) {
    // Only the reservation is undone. No points are returned, because the client keeps the
    // redemption and can use it elsewhere. Rewards already used on the appointment stay used.
    if (r.status === 'reservado' && r.agendamento_id === agendamentoId) {
      Object.assign(r, { status: 'resgatado', agendamento_id: null });
    }
  }
}

/** The redeemed rewards of a client as a conclusion or a sale can use them. */
export function beneficios(
  estado: Estado,
  clienteId: unknown,
  tipo: 'servicos' | 'produtos',
  itens: readonly ItemBeneficio[],
  agendamentoId: number | null = null,
): (BeneficioFidelidade & { produto_id: number | null; produto_nome: string | null })[] {
  // Rewards that do not apply are listed too, with a zero discount and the reason, so the caller
  // can show them as unavailable.
  return utilizaveis(estado, clienteId, agendamentoId).map((r) => {
    const { cobertos, desconto } = descontoDoResgate(r.recompensa, tipo, itens);
    // A reward without a service of its own names the first covered service instead. For products
    // no service is named.
    const alvo = tipo === 'servicos' ? (r.recompensa.servico_id ?? cobertos[0]?.id) : null;
    return {
      resgate_id: r.id,
      recompensa_tipo: r.recompensa.tipo,
      recompensa_nome: r.recompensa.nome,
      produto_id: r.recompensa.produto_id,
      produto_nome: nomeDoProduto(estado, r.recompensa.produto_id),
      servico_id: alvo ?? null,
      servico_nome: servico(estado, alvo)?.nome ?? null,
      quantidade_beneficio: r.recompensa.quantidade_beneficio,
      percentual_desconto: r.recompensa.percentual_desconto,
      valor_desconto_configurado: r.recompensa.valor_desconto,
      valor_desconto_aplicavel: desconto,
      elegivel: desconto > 0,
      motivo_inelegivel: desconto > 0 ? null : 'Nenhum item desta lista entra nesta recompensa.',
    };
  });
}

/** The services performed as reward items; the closing value caps what they are worth together. */
export function itensDosServicos(
  servicos: readonly { servico_id: number; valor: number }[],
  valor?: unknown,
): ItemBeneficio[] {
  const itens = servicos.map((s) => ({ id: s.servico_id, valor: s.valor }));
  const total = somar(itens, (item) => item.valor);
  // Nothing is scaled when there is no closing value or when it reaches the sum of the services. A
  // zero sum also stops here, which avoids dividing by it below.
  if (valor === undefined || valor === null || !total || numero(valor) >= total) return itens;
  // Shares the lower closing value in proportion: services of 60 and 40 closed at 80 count as 48
  // and 32. Discounts are thus worked out on what is really charged.
  return itens.map((item) => ({ ...item, valor: centavos((item.valor * numero(valor)) / total) }));
}

/** Uses redeemed rewards; gives what each took off. */
export function usarResgates(
  estado: Estado,
  clienteId: unknown,
  resgates: readonly unknown[],
  tipo: 'servicos' | 'produtos',
  itens: readonly ItemBeneficio[],
  agendamentoId: number | null = null,
) {
  // First pass: every chosen redemption is looked up and priced before any is marked, so a refusal
  // on the second leaves the first unused. Entries without a usable id are skipped.
  const escolhidos = resgates
    .map(numero)
    .filter(Boolean)
    .map((id) => {
      // Searching among the usable ones also refuses a redemption that belongs to another person,
      // is already used, or is reserved for a different appointment.
      const resgate = utilizaveis(estado, clienteId, agendamentoId).find((r) => r.id === id);
      if (!resgate) return falhar(409, 'Este benefício de Fidelidade não está mais disponível.');
      const { desconto } = descontoDoResgate(resgate.recompensa, tipo, itens);
      if (!desconto) return falhar(422, 'Este benefício não se aplica aos itens escolhidos.');
      return { resgate, desconto };
    });
  // Second pass: marks the stored redemptions themselves. The points were taken off when the
  // reward was redeemed, so no movement is added here.
  return escolhidos.map(({ resgate, desconto }) => {
    const usado = { status: 'utilizado', utilizado_em: dataHora(estado), agendamento_id: agendamentoId };
    const { id, recompensa } = Object.assign(resgate, usado);
    return { resgate_id: id, recompensa_nome: recompensa.nome, valor_desconto_aplicado: desconto };
  });
}

/** Credits the points of a concluded appointment. */
export function creditarPontos(estado: Estado, clienteId: unknown, servicosIds: readonly unknown[]): number {
  const { programa, servicos_pontos, movimentos } = fidelidade(estado);
  const pessoa = pessoaDe(estado, clienteId);
  // No active programme, or no person to credit, means no points and no movement.
  if (!programa?.ativo || !pessoa) return 0;
  // By service, the points of each id are added, so services worth 3 and 4 give 7. In any other
  // mode the appointment earns the fixed amount, however many services it had.
  const pontos =
    programa.modo_pontuacao === 'por_servico'
      ? somar(servicosIds, (id) => servicos_pontos.find((s) => s.servico_id === numero(id))?.pontos)
      : numero(programa.pontos_por_atendimento);
  const nomes = servicosIds
    .map((id) => servico(estado, id)?.nome)
    .filter(Boolean)
    .join(', ');
  // A zero score leaves no entry in the client's history, but is still returned to the caller.
  if (pontos > 0) {
    mover(
      movimentos,
      pessoa,
      pontos,
      'credito_atendimento',
      'Atendimento concluído',
      nomes,
      dataHora(estado),
    );
  }
  return pontos;
}
