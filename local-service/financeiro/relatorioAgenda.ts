import type {
  LinhaCliente,
  LinhaProfissional,
  LinhaSerieStatus,
  LinhaServico,
  LinhaStatus,
} from '@/services/admin/financeiro';

import type { DiduramentoLocal } from '../agenda/amostra';
import { cliente, pessoaDe, precoServico, profissional, servico } from '../cadastros';
import { centavos, dividir, somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { numero, agrupar } from '../nucleo/registros';

/** The finance report's tables about the appointments of its period. */

type Lista = readonly DiduramentoLocal[];

const grupos = <T>(lista: readonly T[], chave: (item: T) => string | number): T[][] => [
  ...agrupar(lista, chave).values(),
];

const com = (lista: Lista, status: string) => lista.filter((a) => a.status === status);
const valor = (lista: Lista) => somar(lista, (a) => a.valor_servico);
const previstos = (lista: Lista) =>
  lista.filter((a) => !['concluido', 'cancelado', 'no_show'].includes(a.status));
const media = (total: number, vezes: number) => (vezes ? centavos(total / vezes) : 0);

export const porStatus = (lista: Lista): LinhaStatus[] =>
  grupos(lista, (a) => a.status).map((grupo) => ({
    status: grupo[0]!.status,
    quantidade: grupo.length,
    total: valor(grupo),
  }));

/** One entry for each service of each appointment, with its share of the appointment's value. */
function servicosPrestados(estado: Estado, lista: Lista) {
  return lista.flatMap((a) => {
    const precos = a.servicos_ids.map((id) => precoServico(estado, id));
    const total = somar(precos);
    const partes = total
      ? precos.map((preco) => centavos((a.valor_servico * preco) / total))
      : dividir(a.valor_servico, precos.length);
    // The last one takes what the rounding left over.
    partes[partes.length - 1] = centavos(a.valor_servico - somar(partes.slice(0, -1)));
    return a.servicos_ids.map((id, i) => ({ ...a, servico_id: id, valor_servico: partes[i] ?? 0 }));
  });
}

export const porProfissional = (estado: Estado, lista: Lista): LinhaProfissional[] =>
  grupos(lista, (a) => numero(a.profissional_realizado_id) || a.profissional_id)
    .map((grupo) => {
      const { profissional_realizado_id: feito, profissional_id: id } = grupo[0]!;
      const concluidos = com(grupo, 'concluido');
      const entrada = valor(concluidos);
      return {
        nome: profissional(estado, numero(feito) || id)?.nome,
        quantidade: grupo.length,
        qtd_concluidos: concluidos.length,
        entrada_consolidada: entrada,
        valor_previsto: valor(previstos(grupo)),
        valor_cancelado: valor(com(grupo, 'cancelado')),
        ticket_medio: media(entrada, concluidos.length),
        top_servicos: grupos(servicosPrestados(estado, grupo), (a) => a.servico_id)
          .map((mesmos) => {
            const servicoId = mesmos[0]!.servico_id;
            return { id: servicoId, nome: servico(estado, servicoId)?.nome, quantidade: mesmos.length };
          })
          .sort((a, b) => b.quantidade - a.quantidade)
          .slice(0, 3),
      };
    })
    .sort((a, b) => b.entrada_consolidada - a.entrada_consolidada);

export function porServico(estado: Estado, lista: Lista): LinhaServico[] {
  const total = valor(com(lista, 'concluido'));
  return grupos(servicosPrestados(estado, lista), (a) => a.servico_id)
    .map((grupo) => {
      const item = servico(estado, grupo[0]!.servico_id);
      const concluidos = com(grupo, 'concluido');
      const entrada = valor(concluidos);
      return {
        nome: item?.nome,
        categoria_nome: item?.categoria_nome,
        quantidade: grupo.length,
        entrada_consolidada: entrada,
        percentual_faturamento: total ? centavos((entrada / total) * 100) : 0,
        valor_previsto: valor(previstos(grupo)),
        valor_cancelado: valor(com(grupo, 'cancelado')),
        ticket_medio: media(entrada, concluidos.length),
      };
    })
    .sort((a, b) => b.entrada_consolidada - a.entrada_consolidada);
}

export const porCliente = (estado: Estado, lista: Lista): LinhaCliente[] =>
  grupos(
    com(lista, 'concluido') as DiduramentoLocal[],
    (a) => pessoaDe(estado, a.cliente_id) || `${a.cliente_nome}`,
  )
    .map((grupo) => {
      const pessoa = cliente(estado, pessoaDe(estado, grupo[0]!.cliente_id));
      return {
        nome: pessoa?.nome ?? grupo[0]!.cliente_nome,
        telefone: pessoa?.telefone ?? String(grupo[0]!.cliente_telefone ?? ''),
        quantidade: grupo.length,
        ultima_visita: grupo
          .map((a) => a.data_agendamento)
          .sort()
          .at(-1),
        total_gasto: valor(grupo),
      };
    })
    .sort((a, b) => b.total_gasto - a.total_gasto)
    .slice(0, 20);

export const serieStatus = (lista: Lista): LinhaSerieStatus[] =>
  grupos(lista, (a) => `${a.data_agendamento}|${a.status}`)
    .map((grupo) => ({
      data: grupo[0]!.data_agendamento,
      status: grupo[0]!.status,
      quantidade: grupo.length,
    }))
    .sort((a, b) => a.data.localeCompare(b.data));
