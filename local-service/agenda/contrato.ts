/*
 * Turns a list of service ids into priced, timed items and the totals of the booking. The first id
 * is the principal service: the deposit, the configuration id and the head of the snapshot come
 * from it, while price and minutes are summed over the items. Prices are read for the day in the
 * request, so the caller decides which day's price applies. Nothing in the state is changed here;
 * callers store the result.
 */
import type { PersonalizacaoSnapshot, ServicoSnapshot } from '@/services/admin/agenda';

import { catalogo, precoNoDia, type ServicoLocal } from '../catalogo/amostra';
import { centavos, somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { numero } from '../nucleo/registros';
import { falhar, exigir } from '../nucleo/rotas';

/** What a booking contracts: its services with their prices and minutes, and the deposit that it asks. */

interface PedidoContrato {
  servicos_ids: number[];
  servicos_configuracoes?: { servico_id: number; servico_configuracao_id: number }[];
  data: string;
  /** The minutes to reserve, when they aren't the services' own. */
  minutos?: number | null;
  /** What single services cost and take for this client, by service. */
  ajustes?: Map<number, { valor?: number; duracao?: number; acrescimo?: number }>;
  /** Books the evaluation that the service asks for, at its own price and length, in place of the service. */
  avaliacao?: { valor: number; duracao: number };
}

export interface Contrato {
  itens: ServicoSnapshot[];
  valor: number;
  duracao: number;
  sinal: number;
  configuracaoId: number | null;
  snapshot: PersonalizacaoSnapshot | null;
}

export interface ServicoPrestado {
  servico_id: number;
  nome: string;
  /** Its price, or its share of what the appointment bills. */
  valor: number;
}

export const itensDoContrato = ({ itens }: Contrato): ServicoPrestado[] =>
  itens.map(({ servico_id, nome, valor }) => ({
    servico_id: Number(servico_id),
    nome: String(nome),
    valor: Number(valor),
  }));

export const exigirServico = (estado: Estado, id: unknown): ServicoLocal =>
  exigir(catalogo(estado).servicos, id, 'Serviço não encontrado.');

/**
 * An evaluation wins over everything else, then the service's type decides where price and minutes
 * come from.
 */
function contratarServico(
  servico: ServicoLocal,
  pedido: PedidoContrato,
  principal: boolean,
): ServicoSnapshot {
  const configuracaoId = pedido.servicos_configuracoes?.find(
    (c) => c.servico_id === servico.id,
  )?.servico_configuracao_id;
  const base = { servico_id: servico.id, nome: servico.nome, principal };
  if (pedido.avaliacao) {
    const { valor, duracao } = pedido.avaliacao;
    return {
      ...base,
      nome: `Avaliação de ${servico.nome}`,
      tipo_servico: 'simples',
      valor,
      duracao_minutos: duracao,
    };
  }
  const ajuste = pedido.ajustes?.get(servico.id);
  const acrescimo = ajuste?.acrescimo ?? 0;
  if (servico.tipo_servico !== 'personalizavel') {
    // A set price replaces the day's price, and the surcharge comes on top: 120 set with 20 extra
    // gives 140. A duration of 0 falls back to the service's own minutes.
    return {
      ...base,
      tipo_servico: 'simples',
      valor: centavos((ajuste?.valor ?? precoNoDia(servico, pedido.data)) + acrescimo),
      duracao_minutos: ajuste?.duracao || servico.duracao_minutos,
      configuracao_id: null,
    };
  }
  // A customizable service is priced by its configuration; of the client's adjustment only the
  // surcharge counts here.
  const configuracao = servico.configuracoes.find((c) => c.id === configuracaoId);
  if (!configuracao) return falhar(422, `Escolha as opções do serviço ${servico.nome}.`);
  const valor = centavos(precoNoDia(configuracao, pedido.data) + acrescimo);
  const duracao_minutos = numero(configuracao.duracao_minutos);
  return {
    ...base,
    tipo_servico: 'personalizavel',
    valor,
    duracao_minutos,
    configuracao_id: configuracao.id,
    personalizacao_snapshot: {
      configuracao_id: configuracao.id,
      configuracao: configuracao.nome,
      servico: servico.nome,
      grupos: servico.grupos.flatMap((grupo) => {
        // Uids are compared as text, and a group with no chosen option is left out of the
        // snapshot.
        const opcoes = (grupo.opcoes ?? []).filter((o) => configuracao.opcoes_uids?.includes(String(o.uid)));
        return opcoes.length
          ? [{ grupo: grupo.nome, opcoes: opcoes.map((o) => ({ opcao: o.nome, referencia: o.referencia })) }]
          : [];
      }),
      preco_final: valor,
      duracao_minutos,
    },
  };
}

export function contratar(estado: Estado, pedido: PedidoContrato): Contrato {
  const servicos = pedido.servicos_ids.map((id) => exigirServico(estado, id));
  const [principal] = servicos;
  // An empty list of ids ends here, so the code below can count on a first item.
  if (!principal) return falhar(422, 'Informe o serviço.');
  const itens = servicos.map((servico, i) => contratarServico(servico, pedido, i === 0));
  const valor = somar(itens, (item) => item.valor);
  // Null or 0 minutes means the sum of the items: 30 and 45 reserve 75, while an explicit 60
  // reserves 60.
  const duracao = numero(pedido.minutos) || itens.reduce((t, item) => t + numero(item.duracao_minutos), 0);
  const sinalValor = numero(principal.sinal_valor);
  // A percentage applies to the first item's final price, surcharge included: 20 percent of 150
  // asks 30, whatever the other services cost.
  const sinal = pedido.avaliacao
    ? 0
    : principal.sinal_tipo === 'percentual'
      ? centavos((numero(itens[0]?.valor) * sinalValor) / 100)
      : principal.sinal_tipo === 'fixo'
        ? centavos(sinalValor)
        : 0;
  const personalizado = itens[0]?.personalizacao_snapshot;
  // Stays null for a single simple service. The totals are spread after the first item's snapshot,
  // so they replace that item's own price and minutes.
  const snapshot =
    personalizado || itens.length > 1
      ? {
          servico: principal.nome,
          ...personalizado,
          preco_final: valor,
          duracao_minutos: duracao,
          sinal: { valor_calculado: sinal },
          ...(itens.length > 1 ? { didura_multi_servicos_v2: { servicos: itens } } : {}),
        }
      : null;
  return {
    itens,
    valor,
    duracao,
    sinal,
    configuracaoId: numero(itens[0]?.configuracao_id) || null,
    snapshot,
  };
}
