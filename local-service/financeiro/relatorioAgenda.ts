/*
 * Turns a list of appointments into the rows of five tables: by status, professional, service,
 * client, and day with status. Each table splits the list into groups by a key and makes one row
 * of each group. Amounts of whole appointments come from faturado, amounts per service from the
 * entries that prestados yields, and only the status 'concluido' counts as income. The state is
 * read just for names and contact data.
 */
import type {
  LinhaCliente,
  LinhaProfissional,
  LinhaSerieStatus,
  LinhaServico,
  LinhaStatus,
} from '@/services/admin/financeiro';

import { porAtender, type DiduramentoLocal } from '../agenda/amostra';
import { faturado, prestados } from '../agenda/prestados';
import { cliente, pessoaDe, profissional, servico } from '../cadastros';
import { centavos, somar } from '../nucleo/dinheiro';
import type { Estado } from '../nucleo/estado';
import { numero, agrupar } from '../nucleo/registros';

/** The finance report's tables about the appointments of its period. */

type Lista = readonly DiduramentoLocal[];

/**
 * The rows read grupo[0]! unchecked, which relies on agrupar yielding no empty group.
 */
const grupos = <T>(lista: readonly T[], chave: (item: T) => string | number): T[][] => [
  ...agrupar(lista, chave).values(),
];

/**
 * Serves appointments and service entries alike, since servicosPrestados copies the status onto
 * each entry.
 */
const com = <T extends { status: string }>(lista: readonly T[], status: string) =>
  lista.filter((a) => a.status === status);
const valor = (lista: Lista) => somar(lista, faturado);
const media = (total: number, vezes: number) => (vezes ? centavos(total / vezes) : 0);

export const porStatus = (lista: Lista): LinhaStatus[] =>
  grupos(lista, (a) => a.status).map((grupo) => ({
    status: grupo[0]!.status,
    quantidade: grupo.length,
    total: valor(grupo),
  }));

/** One entry for each service of each appointment, with its share of what the appointment bills. */
const servicosPrestados = (lista: Lista) =>
  lista.flatMap((a) => prestados(a).map((s) => ({ ...s, status: a.status })));

const total = (lista: readonly { valor: number }[]) => somar(lista, (s) => s.valor);

/**
 * An appointment counts for whoever performed it, or for the planned professional where none is
 * recorded: planned for 3 and done by 5, it lands in the row of 5. quantidade covers all statuses,
 * while the average divides completed income by completed visits.
 */
export const porProfissional = (estado: Estado, lista: Lista): LinhaProfissional[] =>
  grupos(lista, (a) => numero(a.profissional_realizado_id) || a.profissional_id)
    .map((grupo) => {
      const { profissional_realizado_id: feito, profissional_id: id } = grupo[0]!;
      const concluidos = com(grupo, 'concluido');
      const entrada = valor(concluidos);
      return {
        nome: profissional(estado, numero(feito) || id)?.nome ?? grupo[0]!.profissional_nome,
        quantidade: grupo.length,
        qtd_concluidos: concluidos.length,
        entrada_consolidada: entrada,
        valor_previsto: valor(grupo.filter(porAtender)),
        valor_cancelado: valor(com(grupo, 'cancelado')),
        ticket_medio: media(entrada, concluidos.length),
        top_servicos: grupos(servicosPrestados(grupo), (s) => s.servico_id)
          .map((mesmos) => ({
            id: mesmos[0]!.servico_id,
            nome: mesmos[0]!.nome,
            quantidade: mesmos.length,
          }))
          .sort((a, b) => b.quantidade - a.quantidade)
          .slice(0, 3),
      };
    })
    .sort((a, b) => b.entrada_consolidada - a.entrada_consolidada);

export function porServico(estado: Estado, lista: Lista): LinhaServico[] {
  const feitos = servicosPrestados(lista);
  // The base of the percentages spans all services, so it is summed before grouping: 50 out of 200
  // gives 25. With nothing completed it is 0, and the rows then show 0 instead of dividing.
  const faturamento = total(com(feitos, 'concluido'));
  return grupos(feitos, (s) => s.servico_id)
    .map((grupo) => {
      const item = servico(estado, grupo[0]!.servico_id);
      const concluidos = com(grupo, 'concluido');
      const entrada = total(concluidos);
      return {
        nome: item?.nome ?? grupo[0]!.nome,
        categoria_nome: item?.categoria_nome,
        quantidade: grupo.length,
        entrada_consolidada: entrada,
        percentual_faturamento: faturamento ? centavos((entrada / faturamento) * 100) : 0,
        valor_previsto: total(grupo.filter(porAtender)),
        valor_cancelado: total(com(grupo, 'cancelado')),
        ticket_medio: media(entrada, concluidos.length),
      };
    })
    .sort((a, b) => b.entrada_consolidada - a.entrada_consolidada);
}

/**
 * Visits are grouped by person, or by the written name where pessoaDe gives none. The cut to 20
 * must follow the sort, or it would not keep the biggest spenders.
 */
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

/**
 * A day without appointments gets no row. The sort is stable, so rows of one day keep the order of
 * their groups.
 */
export const serieStatus = (lista: Lista): LinhaSerieStatus[] =>
  grupos(lista, (a) => `${a.data_agendamento}|${a.status}`)
    .map((grupo) => ({
      data: grupo[0]!.data_agendamento,
      status: grupo[0]!.status,
      quantidade: grupo.length,
    }))
    .sort((a, b) => a.data.localeCompare(b.data));
