/*
 * Serves the loyalty programme to the company's administrator: its settings, its rewards, and each
 * client's points, redemptions and statement. Points change by adding movements through `mover`,
 * and the balance is asked of `saldoPontos` again after a change rather than adjusted here. Routes
 * that name a client first go from the record in the path to the person it belongs to, because
 * movements and redemptions are filed under that person's id. Handlers that may refuse a request
 * do so before they write, so a refusal leaves the state as it was.
 */
import { dataParaISO } from '@/lib/datas';

import { clientes, exigirCliente, pessoas } from '../cadastros';
import { registrosDaPessoa } from '../clientes/amostra';
import { dataHora, dia } from '../nucleo/datas';
import { somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { agrupar, incluir, numero } from '../nucleo/registros';
import { ADMIN, falhar, rotas, type Pedido, type Rota, exigir, exigirTexto } from '../nucleo/rotas';
import { fidelidade, mover, type RecompensaLocal } from './amostra';
import { disponiveis, registroRecompensa, registroResgate, saldoPontos } from './beneficios';

/**
 * Looks through inactive rewards too, so a caller that needs an active one must check `ativo`
 * itself.
 */
const exigirRecompensa = (estado: Estado, id: unknown): RecompensaLocal =>
  exigir(fidelidade(estado).recompensas, id, 'Recompensa não encontrada.');

/** Points belong to the person, whichever of the person's records is named. */
const exigirPessoa = (estado: Estado, id: unknown) =>
  exigirCliente(estado, exigirCliente(estado, id).cliente_id_principal);

/**
 * Checks a reward sent by the app, for creating and for editing alike, so an edit has to send the
 * name and the points again even if they stay the same.
 */
function lerRecompensa(corpo: Pedido['corpo']): Omit<RecompensaLocal, 'id'> {
  exigirTexto(corpo.nome, 'Informe o nome da recompensa.');
  if (numero(corpo.pontos_necessarios) <= 0) falhar(422, 'Informe quantos pontos a recompensa exige.');
  // Anything but an explicit false counts as active, so a body that leaves `ativo` out gives an
  // active reward.
  return { ...corpo, ativo: corpo.ativo !== false } as Omit<RecompensaLocal, 'id'>;
}

/**
 * The points columns of one person, shared by the summary and the client list so that both count
 * from the same figures.
 */
function linhaCliente(estado: Estado, clienteId: number) {
  const { saldo, recompensas, proxima } = disponiveis(estado, clienteId);
  return {
    saldo_pontos: saldo,
    recompensas_disponiveis: recompensas.length,
    proxima_recompensa: proxima ?? null,
  };
}

/** The months of a statement, as the beginnings of their days. */
function mesesDoPeriodo(estado: Estado, periodo: string): string[] | null {
  // How many months back each period reaches, with 0 as the current one. A name that isn't in the
  // table gives null, which the statement takes as no limit.
  const quantos = { mes_atual: [0], mes_anterior: [1], '6_meses': [0, 1, 2, 3, 4, 5] }[periodo];
  if (!quantos) return null;
  const hoje = estado.agora();
  // The Date constructor carries a negative month into the year before: in January, one month back
  // is month -1, which is December. Day 1 exists in each month, whereas a 31st would spill over
  // into the next.
  return quantos.map((atras) =>
    dataParaISO(new Date(hoje.getFullYear(), hoje.getMonth() - atras, 1)).slice(0, 7),
  );
}

/**
 * Newest first, and by the higher id when two were made at the same moment. The filter makes a new
 * list, so sorting leaves the stored order alone.
 */
const movimentosDe = (estado: Estado, clienteId: number) =>
  fidelidade(estado)
    .movimentos.filter((m) => m.cliente_id === clienteId)
    .sort((a, b) => b.criado_em.localeCompare(a.criado_em) || b.id - a.id);

export const rotasFidelidade: Rota[] = rotas(ADMIN, '/:slug/mobile-admin/pacotes/fidelidade', {
  'GET /resumo': ({ estado }) => {
    const contas = pessoas(estado).map((c) => linhaCliente(estado, c.id));
    // Year and month, the prefix that a redemption's day of use is compared with. One not used yet
    // has null there and isn't counted.
    const mes = dia(estado).slice(0, 7);
    return {
      clientes_com_saldo: contas.filter((c) => c.saldo_pontos > 0).length,
      pontos_ativos: somar(contas, (c) => Math.max(0, c.saldo_pontos)),
      premios_prontos: contas.filter((c) => c.recompensas_disponiveis > 0).length,
      resgates_mes: fidelidade(estado).resgates.filter((r) => r.utilizado_em?.startsWith(mes)).length,
    };
  },
  'GET /programa': ({ estado }) => {
    const { programa, servicos_pontos } = fidelidade(estado);
    return { programa, servicos_pontos };
  },
  'PUT /programa': ({ estado, corpo }) => {
    // The points of each service are kept beside the programme, not in it. Both are replaced
    // whole, so a body without `servicos_pontos` empties that list.
    const { servicos_pontos = [], ...programa } = corpo;
    exigirTexto(programa.nome, 'Informe o nome do programa.');
    Object.assign(fidelidade(estado), { programa, servicos_pontos });
    return { success: true };
  },
  'GET /recompensas': ({ estado, query }) =>
    fidelidade(estado)
      .recompensas.filter((r) => r.ativo || query.incluir_inativas !== '0')
      .map((r) => registroRecompensa(estado, r)),
  'POST /recompensas': ({ estado, corpo }) => incluir(fidelidade(estado).recompensas, lerRecompensa(corpo)),
  'PUT /recompensas/:id': ({ estado, params, corpo }) =>
    Object.assign(exigirRecompensa(estado, params.id), lerRecompensa(corpo)),
  'DELETE /recompensas/:id': ({ estado, params }) => {
    // Deleting only switches the reward off. It stays in the list, where its id can still be found
    // to reactivate it.
    exigirRecompensa(estado, params.id).ativo = false;
    return { success: true };
  },
  'POST /recompensas/:id/reativar': ({ estado, params }) => {
    exigirRecompensa(estado, params.id).ativo = true;
    return { success: true };
  },
  'GET /clientes': ({ estado }) => {
    // Keyed by the person's id. The lookup below relies on each person being the principal of at
    // least one record, their own.
    const registros = agrupar(clientes(estado), (c) => c.cliente_id_principal);
    return pessoas(estado).map(({ id, nome, telefone, email, foto_url }) => ({
      id,
      nome,
      telefone,
      email,
      foto_url,
      registros_relacionados: registros.get(id)!.length,
      ...linhaCliente(estado, id),
    }));
  },
  'GET /clientes/:id': ({ estado, params }) => {
    const pessoa = exigirPessoa(estado, params.id);
    const { saldo, recompensas, proxima } = disponiveis(estado, pessoa.id);
    // The filter has made a new list, so reversing it in place doesn't disturb the stored one.
    const resgates = fidelidade(estado)
      .resgates.filter((r) => r.cliente_id === pessoa.id)
      .reverse();
    // A benefit can be used while it is `resgatado` or `reservado`; the others appear only among
    // `resgates`. The movements stop at the latest ten, and the statement route gives the rest.
    return {
      cliente: pessoa,
      identidade: { registros_relacionados: registrosDaPessoa(estado, pessoa.id).length },
      saldo: { saldo_pontos: saldo },
      recompensas_disponiveis: recompensas.map((r) => registroRecompensa(estado, r)),
      proxima_recompensa: proxima ?? null,
      resgates: resgates.map((r) => registroResgate(estado, r)),
      beneficios_utilizaveis: resgates
        .filter((r) => ['resgatado', 'reservado'].includes(r.status))
        .map((r) => registroResgate(estado, r)),
      movimentos: movimentosDe(estado, pessoa.id).slice(0, 10),
    };
  },
  'GET /clientes/:id/historico': ({ estado, params, query }) => {
    const periodo = query.periodo ?? 'mes_atual';
    const meses = mesesDoPeriodo(estado, periodo);
    const movimentos = movimentosDe(estado, exigirPessoa(estado, params.id).id).filter(
      (m) => !meses || meses.includes(m.criado_em.slice(0, 7)),
    );
    // Both totals come out positive: movements of 50, -30 and 10 give credits of 60, debits of 30
    // and a period balance of 30, which isn't the client's whole balance.
    const creditos = somar(movimentos, (m) => Math.max(0, m.pontos));
    const debitos = somar(movimentos, (m) => Math.max(0, -m.pontos));
    return {
      periodo,
      total_movimentos: movimentos.length,
      total_creditos: creditos,
      total_debitos: debitos,
      saldo_periodo: creditos - debitos,
      movimentos,
    };
  },
  'POST /clientes/:id/ajustes': ({ estado, params, corpo }) => {
    const { id } = exigirPessoa(estado, params.id);
    // Fractions are cut before the check, so 0.9 becomes 0 and is refused. The sign comes from
    // `tipo` alone, and anything but `debito` adds points.
    const pontos = Math.trunc(numero(corpo.pontos));
    if (pontos <= 0) return falhar(422, 'Informe uma quantidade de pontos maior que zero.');
    const debito = corpo.tipo === 'debito';
    // Only a removal is held against the balance, and taking exactly what is left is allowed.
    if (debito && pontos > saldoPontos(estado, id))
      return falhar(409, 'O cliente não tem pontos suficientes.');
    const titulo = debito ? 'Pontos removidos' : 'Pontos adicionados';
    const motivo = String(corpo.observacao ?? '');
    mover(
      fidelidade(estado).movimentos,
      id,
      debito ? -pontos : pontos,
      'ajuste',
      titulo,
      motivo,
      dataHora(estado),
    );
    return { success: true, saldo_pontos: saldoPontos(estado, id) };
  },
  'POST /clientes/:id/resgates': ({ estado, params, corpo }) => {
    const { id } = exigirPessoa(estado, params.id);
    const recompensa = exigirRecompensa(estado, corpo.recompensa_id);
    if (!recompensa.ativo) return falhar(409, 'Esta recompensa está desativada.');
    if (recompensa.pontos_necessarios > saldoPontos(estado, id)) {
      return falhar(409, 'O cliente não tem pontos suficientes para esta recompensa.');
    }
    // One moment for both the redemption and its movement, so that they agree.
    const criado_em = dataHora(estado);
    const { resgates, movimentos } = fidelidade(estado);
    // The reward is copied as it is now, so later edits to it change neither this redemption nor
    // the points that a cancellation gives back.
    const resgate = incluir(resgates, {
      cliente_id: id,
      recompensa: structuredClone(recompensa),
      status: 'resgatado' as const,
      criado_em,
      utilizado_em: null,
      agendamento_id: null,
    });
    const titulo = 'Resgate de recompensa';
    // The points leave at redemption, not at use: a reward of 100 points adds a movement of -100.
    mover(movimentos, id, -recompensa.pontos_necessarios, 'resgate', titulo, recompensa.nome, criado_em);
    return { success: true, resgate: registroResgate(estado, resgate) };
  },
  'POST /resgates/:id/cancelar': ({ estado, params }) => {
    const { resgates, movimentos } = fidelidade(estado);
    const resgate = exigir(resgates, params.id, 'Resgate não encontrado.');
    // A reserved redemption is refused here, and so is one already cancelled, which keeps the
    // points from being given back twice.
    if (resgate.status !== 'resgatado') return falhar(409, 'Este resgate não pode mais ser estornado.');
    resgate.status = 'cancelado';
    // Taken from the copy kept in the redemption, so what returns is what was charged even if the
    // reward costs more points today.
    const { nome, pontos_necessarios: pontos } = resgate.recompensa;
    mover(
      movimentos,
      resgate.cliente_id,
      pontos,
      'estorno_resgate',
      'Estorno de resgate',
      nome,
      dataHora(estado),
    );
    return { success: true };
  },
});
