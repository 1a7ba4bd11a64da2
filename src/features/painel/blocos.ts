/*
 * Turns the dashboard reply and the calculated figures into the cards of three blocks: a quick
 * reading, the health of the business and the performance of packages. Each function builds its
 * cards as if the reply were there, with fallbacks for missing parts, and conhecidas then replaces
 * the values when there was no reply at all. Labels, hints and routes survive that replacement, so
 * the layout stays the same in both cases.
 */
import { formatarMoeda } from '@/lib/dinheiro';
import { numeroSeguro } from '@/lib/valores';
import type { DashboardAdmin } from '@/services/admin/painel';

import type { Figura } from './CartaoFigura';
import { DESCONHECIDO, formatarContagem, formatarPercentual, lista } from './formatos';
import type { Figuras } from './indicadores';

/**
 * Fields of the reply may be absent or of another type, so they go through numeroSeguro before
 * being formatted as money.
 */
const dinheiro = (valor: unknown) => formatarMoeda(numeroSeguro(valor));

/** What couldn't be read is unknown, not zero. */
const conhecidas = (dashboard: DashboardAdmin | null, figuras: Figura[]): Figura[] =>
  dashboard
    ? figuras
    : figuras.map((figura) => ({ ...figura, value: DESCONHECIDO, percentual: undefined, tom: undefined }));

/**
 * The invoiced amount stands outside conhecidas because it can also come from the finance reply:
 * textoFaturado already holds the dash when neither reply came. Wrapping it with the others would
 * hide a known amount whenever the dashboard is missing. The two spreads around it keep the order
 * of the cards.
 */
export const leituraRapida = (dashboard: DashboardAdmin | null, f: Figuras): Figura[] => [
  ...conhecidas(dashboard, [
    {
      label: '💰 Ticket médio de serviços',
      value: formatarMoeda(f.ticketMedioServicos),
      hint: 'Produção dos serviços / atendimentos concluídos',
    },
    {
      label: '🏆 Serviço destaque',
      value: dashboard?.top_servicos?.[0]?.nome || '-',
      hint: 'Maior volume no ranking atual',
      texto: true,
    },
    {
      label: '🎂 Aniversariantes',
      value: String(lista(dashboard?.aniversariantes_mes).length),
      hint: 'Clientes para campanha no período',
      rota: '/admin-campanhas',
    },
  ]),
  {
    label: '📆 Faturado líquido no período',
    value: f.textoFaturado,
    hint: 'Toque para financeiro',
    rota: '/admin-financeiro',
  },
  ...conhecidas(dashboard, [
    {
      label: '🛒 Produtos no período',
      value: dinheiro(dashboard?.produtos?.mes?.receita),
      hint: 'Faturamento de vendas confirmadas',
      rota: '/admin-produtos',
    },
  ]),
];

/**
 * The first two cards carry the rate twice, as a number in percentual and as text in value.
 * Without a dashboard conhecidas clears the number as well, so that no card shows a dash next to a
 * rate of 0.
 */
export function saudeNegocio(dashboard: DashboardAdmin | null, f: Figuras): Figura[] {
  // The empty object only keeps the reads below from failing. When the dashboard came without this
  // part, the day and the hour show "-" while the count goes through formatarContagem.
  const gestao = dashboard?.gestao ?? {};
  return conhecidas(dashboard, [
    {
      label: 'Ocupação no período',
      icone: 'hourglass-outline',
      percentual: f.ocupacaoPeriodo,
      value: formatarPercentual(f.ocupacaoPeriodo),
      hint: 'Minutos agendados sobre a jornada',
    },
    {
      label: 'Taxa de retorno',
      icone: 'repeat-outline',
      percentual: f.taxaRetorno,
      value: formatarPercentual(f.taxaRetorno),
      hint: 'Clientes atendidos no período com histórico',
    },
    {
      label: 'Sem retorno há 45+ dias (atual)',
      icone: 'person-remove-outline',
      value: formatarContagem(gestao.clientes_sem_retorno_45d),
      hint: 'Situação atual da base para recuperação',
      rota: '/admin-campanhas',
    },
    {
      label: 'Dia mais procurado',
      icone: 'today-outline',
      value: gestao.dia_mais_forte || '-',
      hint: 'Maior volume de agendas no período',
    },
    {
      label: 'Horário mais procurado',
      icone: 'time-outline',
      value: gestao.horario_mais_forte || '-',
      hint: 'Faixa com maior concentração de agendas',
    },
  ]);
}

/**
 * Receipts and sales are shown twice with their roles swapped: one card has the money as its value
 * and the count in its hint, the next the reverse.
 */
export function desempenhoPacotes(dashboard: DashboardAdmin | null): Figura[] {
  // mes holds the figures of the period; the fields read directly from pacotes describe the
  // present moment, as the labels with "agora" say.
  const pacotes = dashboard?.pacotes ?? {};
  const periodo = pacotes.mes ?? {};
  // conhecidas leaves hints alone, so the figures inside them need their own guard. Without a
  // dashboard the first hint reads "— venda(s) recebida(s)" rather than giving a count of 0.
  const lido = (texto: string) => (dashboard ? texto : DESCONHECIDO);
  return conhecidas(dashboard, [
    {
      label: 'Receita de pacotes no período',
      icone: 'cash-outline',
      value: dinheiro(periodo.receita),
      hint: `${lido(formatarContagem(periodo.vendas))} venda(s) recebida(s)`,
    },
    {
      label: 'Pacotes vendidos no período',
      icone: 'gift-outline',
      value: formatarContagem(periodo.vendas),
      hint: `${lido(dinheiro(periodo.receita))} recebidos`,
    },
    {
      label: 'Créditos usados no período',
      icone: 'ticket-outline',
      value: formatarContagem(periodo.creditos_consumidos),
      hint: `${lido(dinheiro(periodo.valor_rateado_consumido))} atribuídos`,
    },
    {
      label: 'Pacotes ativos agora',
      icone: 'people-outline',
      value: formatarContagem(pacotes.ativos),
      hint: `${lido(formatarContagem(pacotes.clientes_ativos))} cliente(s) com pacote`,
    },
    {
      label: 'Pagamentos pendentes agora',
      icone: 'card-outline',
      tom: numeroSeguro(pacotes.pendentes) > 0 ? 'ambar' : 'ciano',
      value: formatarContagem(pacotes.pendentes),
      hint: `${lido(dinheiro(pacotes.valor_pendente))} a receber`,
      rota: '/admin-financeiro',
    },
  ]);
}
